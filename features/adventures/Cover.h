#pragma once
#include "game/ui/UITools.h"

// Lies over a window, in the middle of the screen, until it is closed. Nothing beneath it can be touched meanwhile.
class Cover : public Sprite, public WayBack {
 public:
  explicit Cover(float darkness);
  virtual void close() { removeFromParent(); }
  bool stepBack() override { return close(), true; }
  const char* kind() const override { return "Cover"; }

 protected:
  void show();  // on top of the windows
  Sprite& middle() { return middle_; }

 private:
  Sprite& middle_ = add(make<Sprite>());
};
