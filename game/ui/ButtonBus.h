#pragma once
#include "game/ui/SpriteButton.h"
#include "runtime/core/Time.h"

// Turns presses into clicks, for the whole stage: a press that ends on the button where it began. A quick swipe that stays on
// one button clicks too, marked as a drag.
class ButtonBus : public Object {
 public:
  static void start();

 private:
  void onTouch(Touch& touch);
  void decideDrag();
  void forget() { pressed_ = {}, released_ = {}, hasDrag_ = false; }

  WeakRef<SpriteButton> pressed_, released_;
  Point releasedAt_;
  Milliseconds began_;
  bool hasDrag_ = false;
};
