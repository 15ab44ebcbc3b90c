#include "features/battle/arming/ArmingGuideHand.h"

void ArmingGuideHand::guideStart(Point from, Point to) {
  clear();
  const float middle = finger_.width() / 2;
  moveTo(from.x - middle, from.y);
  setAlpha(0);
  way_ = Tween::sequence({Tween::to(*this, 1, {.alpha = 1}), Tween::to(*this, 1, {.x = to.x - middle, .y = to.y}),
                          Tween::to(*this, 1, {.alpha = 0})})
             .onComplete({this, [this, from, to] { guideStart(from, to); }});
}

void ArmingGuideHand::clear() { way_.stop(); }
