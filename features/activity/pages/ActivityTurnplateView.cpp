#include "features/activity/pages/ActivityTurnplateView.h"

#include "game/effects/ParticleType.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/GetAssetsManager.h"

using ActivityType::TURNPLATE;

namespace {
constexpr Seconds single = 3, several = 1, untilSheet = 0.62;
constexpr Point counter{120, ActivityPageUi::height - 120};  // where prizes fly to

ActivityDataManager& data() { return ActivityFacade::dataManager; }

std::vector<RewardTuple> won() {
  std::vector<RewardTuple> prizes;
  for (const U12814GainList& gain : data().luckyResult)
    if (!gain.list.empty()) prizes.push_back(gain.list[0]);
  return prizes;
}

// Once; after the log-off there is nothing left to show.
void showGains() {
  const std::vector<RewardTuple> prizes = won();
  GetAssetsManager::showGetAssetsEffect(prizes);
  if (prizes.size() == 1 && prizes[0].type == GoodsType::ITEM)  // ten have had a sheet
    Message::show("恭喜获得" + GoodsType::getRewardName(GoodsType::ITEM, static_cast<int>(prizes[0].val1)), 1);
  data().luckyResult.clear();
}
}  // namespace

NumberLabel& ActivityTurnplateViewUi::addPrice(float y) {
  paid.add(UITools::createImage("activitys/turnplate/text", {.x = 39, .y = y}));
  return paid.add(UITools::createNumber("common/number/small_", {.x = 141, .y = y + 4}));
}

ActivityTurnplateView::ActivityTurnplateView() {
  ui_.wheel.moveTo(252, 74);
  ui_.activityDesc.setSize(248, 72);
  const auto wheel = [] { return data().luckies[TURNPLATE]; };
  ui_.take.onClick = [this] { spin(1, 0, ui_.take); };
  ui_.once.onClick = [this, wheel] { spin(1, wheel().price, ui_.once); };
  ui_.ten.onClick = [this, wheel] { spin(10, wheel().priceTen, ui_.ten); };
  tenView_->onConfirm = [this] { ended(); };
  App::gameBus.registerMsg(ActivityMsg::TURN_RESULT_SUCCEED, {this, [this] { onStage() ? startTurn() : showGains(); }});
}

void ActivityTurnplateView::panelRefresh() {
  showWaiting();
  const auto found = data().luckies.find(TURNPLATE);
  const U12813* wheel = found == data().luckies.end() ? nullptr : &found->second;
  ui_.take.setVisible(wheel && !wheel->hasOpen);
  ui_.paid.setVisible(wheel && wheel->hasOpen);
  if (const ActivitySubVo* sub = data().getActivitySubVo(TURNPLATE)) ui_.show(*sub);
  if (!wheel) return;
  ui_.wheel.update(*wheel);
  ui_.price.setNumber(wheel->price);
  ui_.priceTen.setNumber(wheel->priceTen);
}

void ActivityTurnplateView::spin(uint32_t times, uint32_t price, BitmapButton& button) {
  if (turning_ || ActivityFacade::spin || !ClientTools::canBuy(price, GoodsType::GOLD)) return;
  ActivityFacade::spin.send({.subType = TURNPLATE, .openNum = times}, &button);
  showWaiting();
}

void ActivityTurnplateView::lock(bool locked) {
  turning_ = locked;
  showWaiting();
}

void ActivityTurnplateView::showWaiting() {
  for (BitmapButton* button : {&ui_.take, &ui_.once, &ui_.ten}) button->setWaiting(turning_ || ActivityFacade::spin);
}

ParticleEffectNew& ActivityTurnplateView::play(const char* effect, Point at) {
  if (effect_) effect_->dispose();
  effect_ = make<ParticleEffectNew>(effect);
  effect_->setTouchable(false);
  effect_->moveTo(at.x, at.y);
  effect_->createParticle();
  return add(effect_);
}

// It stops at the last prize. What the wheel doesn't have is simply given.
void ActivityTurnplateView::startTurn() {
  const auto& prizes = data().luckyResult;
  const bool isTen = prizes.size() == 10;
  const uint32_t id = prizes.empty() ? 0 : prizes.back().id;
  if ((prizes.size() != 1 && !isTen) || id < 1 || id > ActivityTurnplate::CNT) return showWaiting(), showGains();
  sector_ = static_cast<int>(id) - 1;
  lock(true);
  constexpr float middle = ActivityTurnplate::side / 2;
  const Point hub{ui_.wheel.x() + middle, ui_.wheel.y() + middle};
  ParticleEffectNew& light = play(isTen ? ParticleType::TURN_TEN_PEX_20069 : ParticleType::TURN_ONCE_PEX_20070, hub);
  if (isTen) {
    ui_.wheel.turnTo(sector_, several, Ease::linear,
                     {this, [this] { after(untilSheet, {this, &ActivityTurnplateView::openSheet}); }});
  } else {
    ui_.wheel.turnTo(sector_, single, Ease::inOutSine, {this, &ActivityTurnplateView::flyOut});
    Tween::to(light, 1, {.alpha = 0}).delay(single - 1);
  }
}

void ActivityTurnplateView::flyOut() {
  const Point from = ui_.wheel.placeOf(sector_) + Point{ui_.wheel.x(), ui_.wheel.y()};
  flying_ = make<ParticleEffectNew>(ParticleType::TURN_ITEM_PEX_20068);
  flying_->setTouchable(false);
  flying_->moveTo(from.x, from.y);
  add(flying_);
  flying_->createParticle();
  Tween::to(*flying_, 0.9, {.through = {Point{from.x / 2 + 60, from.y / 2}, counter}})
      .ease(Ease::inQuad)
      .onComplete({this, &ActivityTurnplateView::ended});
}

void ActivityTurnplateView::openSheet() { tenView_->open(won()); }

void ActivityTurnplateView::ended() {
  finish();
  showGains();
}

void ActivityTurnplateView::finish() {
  Tween::stopAll(*this);
  ui_.wheel.stopTurning();
  tenView_->removeFromParent();
  for (Ref<ParticleEffectNew>* effect : {&effect_, &flying_})
    if (*effect) (*effect)->dispose(), effect->reset();
  lock(false);
}

// Whoever looks away sees his gain at once; who has logged off has none by then.
void ActivityTurnplateView::removedFromStage() {
  TabPanel::removedFromStage();
  if (!turning_) return;
  finish();
  App::timer.doOnce(1, &showGains);
}
