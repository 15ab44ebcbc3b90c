/*
 * Sets out what the devoured heroes would give and cost, and plays the rise once it has been
 * granted. update() works out now_, next_ and fed_; the blinking and upgradeSucceed() live on
 * these, so it has to come first. nextLevel() calls itself by timer until now_ has caught up with
 * next_.
 */
#include "features/growth/upGrade/UpGradeInfoPanel.h"

#include <algorithm>

#include "game/core/GameManager.h"
#include "game/tables/Growth.h"

namespace {
constexpr int maxLevel = GoodsRule::HERO_LEV_MAX;
constexpr Seconds untilBlink = 1, fade = 0.667, aLevel = 0.8;
constexpr int mostSteps = 10;

std::string levelText(int lev) { return std::to_string(lev) + "/" + std::to_string(maxLevel); }
}  // namespace

void UpGradeInfoPanel::update(const Ref<GoodsItemVo>& hero, const UpGradeDataManager::Heroes& devoured) {
  timeClear();
  hero_ = hero;
  now_ = {hero->lev(), hero->hadExp};
  next_ = UpGradeDataManager::getUpgradeMaxLevel(*hero, devoured);
  const int gained = UpGradeDataManager::getSwallowExp(devoured), missing = UpGradeDataManager::getFullLevelExp(*hero);
  const int price = now_.lev < maxLevel ? HeroLevels::price(hero->quality, now_.lev, next_.lev) : 0;
  const Amount coin = GameManager::playerVo->coinNum;
  ui_.expendCoin.setText(std::to_string(price));
  ui_.hadCoin.setText(std::to_string(coin));
  ui_.hadCoin.setColour(price > coin ? ColorUtils::RED : ColorUtils::WHITE);
  ui_.hadExp.setText(std::to_string(gained));
  ui_.fullExp.setText(missing > 0 ? std::to_string(missing) : "已达等级上限");
  fed_ = {now_.lev, now_.exp + gained};
  show(fed_);
  if (next_.lev != now_.lev) blink();
}

// The highest level asks for nothing more, and the table is not consulted for it; show() then cuts
// the bar to 0.
int UpGradeInfoPanel::needOf(int lev) const { return lev < maxLevel ? cardUp.row(hero_->quality, lev).exp : 0; }

void UpGradeInfoPanel::show(const HeroLevel& level) {
  const int need = needOf(level.lev);
  ui_.intensifyLevel.setText(levelText(level.lev));
  ui_.expBar.setMaxNum(need);
  // fed_ may hold more than its level needs: 130 of 100 shows as a full bar.
  ui_.expBar.jumpTo(std::min(level.exp, need));
}

void UpGradeInfoPanel::blink() {
  const auto turn = [this](float alpha) { return Tween::to(ui_.levContent, fade, {.alpha = alpha}).ease(Ease::linear); };
  const auto then = [this](const HeroLevel& level) { return Callback<>{this, [this, level] { show(level); }}; };
  blink_ = Tween::sequence({turn(0).onComplete(then(next_)), turn(1), turn(0).onComplete(then(fed_)), turn(1)});
  blink_.delay(untilBlink).repeat();
}

void UpGradeInfoPanel::upgradeSucceed() {
  timeClear();
  // Ten steps at most: a gain of 10 levels goes by 1, 11 goes by 2 in 6 steps, 25 goes by 3 in 9.
  stride_ = 1 + (next_.lev - now_.lev - 1) / mostSteps;
  nextLevel();
}

void UpGradeInfoPanel::nextLevel() {
  const bool last = now_.lev >= next_.lev;
  show({now_.lev, 0});
  ui_.expBar.setValue(last ? hero_->hadExp : needOf(now_.lev));
  if (last) return onComplete();
  now_.lev = std::min(now_.lev + stride_, next_.lev);
  onLevel();
  steps_ = after(aLevel, {this, &UpGradeInfoPanel::nextLevel});
}

void UpGradeInfoPanel::timeClear() {
  // The blinking may have left next_ on show. This still needs the old hero_, so update() comes
  // here before it takes the new one.
  if (blink_.running()) show(fed_);
  blink_.stop(), steps_.stop();
  ui_.levContent.setAlpha(1);
}
