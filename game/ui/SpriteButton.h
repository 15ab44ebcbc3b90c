#pragma once
#include "runtime/core/Action.h"
#include "runtime/display/Sprite.h"
#include "runtime/motion/Tween.h"

struct ButtonEvent {
  bool hasDrag = false;  // the finger moved on the way
  Point at;              // where it was lifted, in stage units
};

// What can be clicked: anything derived from it, with all that lies inside.
class SpriteButton : public Sprite {
 public:
  Action<const ButtonEvent&> onClick;
  void click(const ButtonEvent& event);
  const char* kind() const override { return "SpriteButton"; }

 protected:
  virtual void clicked(const ButtonEvent& event);
  void shrink();     // under the finger
  Tween growBack();  // when it is lifted
  void stayWhole();  // when it never will be
};
