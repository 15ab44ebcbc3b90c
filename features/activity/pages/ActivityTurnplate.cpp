#include "features/activity/pages/ActivityTurnplate.h"

#include <numbers>

#include "game/protocol/Activity.h"

namespace {
constexpr int rounds = 7, stars = 7;
constexpr float middle = ActivityTurnplate::side / 2, toPrize = 132, toStar = 216, prizeSide = 78, belowHub = 65;

double radians(double degrees) { return degrees * std::numbers::pi / 180; }
Point around(double degrees, float reach) {
  const double angle = radians(degrees);
  return {middle + reach * static_cast<float>(std::sin(angle)), middle - reach * static_cast<float>(std::cos(angle))};
}
}  // namespace

ActivityTurnplate::ActivityTurnplate() {
  for (int i = 0; i < stars; ++i) {
    stars_.push_back(UITools::createImage("activitys/turnplate/star"));
    Image& star = add(stars_.back());
    star.setPivot(star.width() / 2, star.height() / 2);
    const Point at = around(360.0 * i / stars, toStar);
    star.moveTo(at.x, at.y);
    star.setTouchable(false);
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
  constexpr double apart = 0.4;
  for (int i = 0; i < stars; ++i) {
    stars_[i]->setAlpha(0.15f);
    twinkling_.push_back(Tween::to(*stars_[i], 0.7, {.alpha = 1}).delay(i * apart).repeat().yoyo());
  }
}

void ActivityTurnplate::removedFromStage() {
  for (Tween& tween : std::exchange(twinkling_, {})) tween.stop();
  Sprite::removedFromStage();
}
