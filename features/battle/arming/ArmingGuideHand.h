#pragma once
#include "game/ui/UITools.h"
#include "runtime/motion/Tween.h"

// A finger that moves from one place to another, again and again.
class ArmingGuideHand : public Sprite {
 public:
  ArmingGuideHand() { setTouchable(false); }
  void guideStart(Point from, Point to);
  void clear();
  const char* kind() const override { return "ArmingGuideHand"; }

 private:
  Image& note_ = add(UITools::createImage("arming/guide_Note", {.x = -244, .y = 30}));
  Image& finger_ = add(UITools::createImage("arming/guide_Finger"));
  Tween way_;
};
