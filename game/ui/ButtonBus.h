#pragma once
#include "game/ui/SpriteButton.h"
#include "runtime/core/Time.h"

// Turns presses into clicks, for the whole stage: only a finger that goes down presses, and only where it is lifted from the same
// button, which still stands for the same thing, does that click. A quick swipe that stays on one button clicks too, marked as a
// drag.
class ButtonBus : public Object {
 public:
  static void start();
  // Does it stand for something else than then, by itself or with what holds it?
  static bool hasChanged(const DisplayObject* object, Milliseconds since);

 private:
  void beforeTouch(Touch& touch);
  void onTouch(Touch& touch);
  void lift(const Touch& touch);
  void clickSwiped();

  WeakRef<SpriteButton> pressed_, swiped_;
  Point swipedAt_;
  Milliseconds began_;
  bool hasDrag_ = false;
};
