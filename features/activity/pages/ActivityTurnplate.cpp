#include "features/activity/pages/ActivityTurnplate.h"

#include <numbers>

#include "game/core/App.h"
#include "game/protocol/Activity.h"

namespace {
constexpr int rounds = 7, stars = 7;
constexpr float middle = ActivityTurnplate::side / 2, toPrize = 132, toStar = 216, prizeSide = 78, belowHub = 65, starSide = 30;

double radians(double degrees) { return degrees * std::numbers::pi / 180; }
Point around(double degrees, float reach) {
  const double angle = radians(degrees);
  return {middle + reach * static_cast<float>(std::sin(angle)), middle - reach * static_cast<float>(std::cos(angle))};
}
}  // namespace

ActivityTurnplate::ActivityTurnplate() {
  for (int i = 0; i < stars; ++i) {
    stars_.push_back(make<EffectMark>("light", 70));
    const Point at = around(360.0 * i / stars, toStar);
    add(stars_.back()).moveTo(at.x - starSide / 2, at.y - starSide / 2);
  }
  for (int i = 0; i < CNT; ++i) {
    const Point at = placeOf(i);
    prizes_[i] = UITools::createHead({.x = at.x - prizeSide / 2, .y = at.y - prizeSide / 2, .w = prizeSide},
                                     {.showName = false, .openTips = true, .isShowGet = false});
    add(prizes_[i]).setVisible(false);
  }
  pointer_->setPivot(pointer_->width() / 2, pointer_->height() - belowHub);
  pointer_->moveTo(middle, middle);
  pointer_->setTouchable(false);
  pointer_->setName("pointer");
  add(pointer_);
}

Point ActivityTurnplate::placeOf(int sector) const { return around(angleOf(sector), toPrize); }

void ActivityTurnplate::update(const U12813& wheel) {
  for (size_t i = 0; i < CNT && i < wheel.shopList.size(); ++i) {
    if (wheel.shopList[i].list.empty()) continue;
    prizes_[i]->setReward(wheel.shopList[i].list[0]);
    prizes_[i]->setVisible(true);
  }
}

void ActivityTurnplate::turnTo(int sector, Seconds time, Easing ease, Callback<> done) {
  stopTurning();
  const auto target = static_cast<float>(radians(360 * rounds + angleOf(sector)));
  turning_ = Tween::to(*pointer_, time, {.rotation = target}).ease(ease).onComplete(std::move(done));
}

void ActivityTurnplate::stopTurning() {
  turning_.stop();
  pointer_->setRotation(std::remainder(pointer_->rotation(), 2 * std::numbers::pi_v<float>));
}

void ActivityTurnplate::addedToStage() {
  Sprite::addedToStage();
  constexpr int apart = 400;
  for (int i = 0; i < stars; ++i) App::timer.doOnce(i * apart, {this, [this, i] { stars_[i]->show(onStage()); }});
}

void ActivityTurnplate::removedFromStage() {
  for (const auto& star : stars_) star->show(false);
  Sprite::removedFromStage();
}
