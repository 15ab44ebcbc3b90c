#pragma once
#include "game/ui/UITools.h"
#include "runtime/motion/Tween.h"

// A finger that moves from one place to another, again and again.
class ArmingGuidHand : public Sprite {
 public:
  ArmingGuidHand() { setTouchable(false); }
  void guidStart(Point from, Point to);
  void clear();
  const char* kind() const override { return "ArmingGuidHand"; }

 private:
  Image& note_ = add(UITools::createImage("arming/guide_Note", {.x = -244, .y = 30}));
  Image& finger_ = add(UITools::createImage("arming/guide_Finger"));
  Tween way_;
};
