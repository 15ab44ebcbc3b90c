/*
 * Plays an opening as a chain of steps and then calls back. The bands slide in, after 400 ms the
 * plate follows, its arrival sets off the burst, the burst's end lets the bands part, and end
 * disposes and calls the callback. dispose clears the timers and forgets the callback, so a run
 * broken off from outside does not report back.
 */
#include "features/battle/scene/BattleThroughEffect.h"

#include "game/effects/ParticleType.h"
#include "game/ui/NumberLabel.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr Seconds slide = 0.2;

Ref<Quad> band(float width, float height) {
  const auto dark = make<Quad>(width, height, 0x000000);
  dark->setAlpha(0.5f);
  return dark;
}
}  // namespace

BattleThroughEffect::BattleThroughEffect(const char* banner, int level, Callback<> complete)
    : plate_(plate(level)), complete_(std::move(complete)) {
  upper_.add(band(width_, half_));
  Image& what = upper_.add(UITools::createImage(banner));
  what.moveTo(std::floor((width_ - what.width()) / 2), half_ - what.height() + 20);
  lower_.add(band(width_, half_));
  lower_.add(plate_);
  // The upper band starts just above the screen and the lower one just beneath it; with a height
  // of 720 they go from -360 to 0 and from 720 to 360.
  upper_.setY(-half_), lower_.setY(2 * half_);
  plate_->moveTo(-plate_->width(), 50);
  Tween::to(upper_, slide, {.y = 0});
  Tween::to(lower_, slide, {.y = half_});
  timer_.start();
  timer_.doOnce(400, {this, &BattleThroughEffect::showPlate});
}

Ref<Sprite> BattleThroughEffect::plate(int level) const {
  const auto plate = make<Sprite>();
  plate->add(UITools::createImage("battle/throughEffect/chapter_bg"));
  plate->add(UITools::createImage("battle/throughEffect/chapter_1"));
  plate->add(UITools::createImage("battle/throughEffect/chapter_2", {.x = 190}));
  // Measured before the number is added, so that the number is placed by the plate's pictures
  // alone.
  const float width = plate->width(), height = plate->height();
  const auto number = UITools::createNumber("battle/throughEffect/num_");
  number->setNumber(level);
  if (level >= 100) number->setScale(0.7f);
  number->moveTo(std::floor((width - number->width()) / 2) - 11, level >= 100 ? std::floor((height - number->height()) / 2) : 0);
  plate->add(number);
  return plate;
}

void BattleThroughEffect::showPlate() {
  const float middle = std::floor((width_ - plate_->width()) / 2);
  Tween::to(*plate_, slide, {.x = middle}).ease(Ease::outBack).onComplete({this, &BattleThroughEffect::burst});
}

void BattleThroughEffect::burst() {
  burst_ = make<ParticleEffectNew>(ParticleType::BATTLE_THROUGH_START);
  burst_->moveTo(width_ / 2, half_ + 30);
  add(burst_);
  burst_->createParticle({this, &BattleThroughEffect::part});
}

void BattleThroughEffect::part() {
  burst_->dispose();
  Tween::to(upper_, slide, {.y = -half_});
  Tween::to(lower_, slide, {.y = 2 * half_});
  timer_.doOnce(Milliseconds(slide), {this, &BattleThroughEffect::end});
}

void BattleThroughEffect::end() {
  // dispose empties complete_, hence the copy. It is called last because its receiver may let go
  // of this object, and nothing here is touched afterwards.
  const Callback<> complete = complete_;
  dispose();
  complete();
}

void BattleThroughEffect::dispose() {
  timer_.clearAllTimer();
  timer_.stop();
  complete_ = {};
  if (burst_) burst_->dispose();
  removeFromParent();
}
