/*
 * Makes a picture hop on a one-shot timer: coming onto the stage starts the first wait, each jump
 * books the next, and keepStill() breaks the chain.
 */
#include "game/ui/TanIcon.h"

#include "game/core/App.h"
#include "game/ui/UITools.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr Milliseconds rest = 5000;
constexpr float leap = 30;
}  // namespace

TanIcon::TanIcon(float x, float y) : notice_(UITools::createImage("common/task/tanIcon")) {
  add(notice_);
  moveTo(x, y);
  setTouchable(false);
}

void TanIcon::addedToStage() { App::timer.doOnce(rest, {this, &TanIcon::jump}); }

void TanIcon::keepStill() {
  App::timer.clearTimer({this, &TanIcon::jump});
  Tween::stopAll(*notice_);
  // A tween stopped halfway leaves the picture in the air.
  notice_->setY(0);
}

void TanIcon::jump() {
  notice_->setY(-leap);
  Tween::to(*notice_, 1, {.y = 0}).ease(Ease::outBounce);
  App::timer.doOnce(rest, {this, &TanIcon::jump});
}
