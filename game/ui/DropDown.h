#pragma once
#include "game/ui/WayBack.h"
#include "runtime/display/Sprite.h"

// What opens over the rest to choose from. A touch beside it closes it, and is for nothing else.
class DropDown : public Sprite, public WayBack {
 public:
  virtual void close() { removeFromParent(); }
  DisplayObject* hit(Point own) override {
    DisplayObject* found = Sprite::hit(own);
    return found ? found : this;
  }
  void touch(Touch& touch) override {
    if (touch.phase == Touch::Ended && !touch.dragged && touch.target == this) close();
  }
  bool stepBack() override { return close(), true; }
};
