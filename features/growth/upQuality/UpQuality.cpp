/*
 * Keeps the stars' state as the server tells it and reckons what the next star costs. Both answers
 * go through take(), which overwrites the figures in the shared manager before the message goes
 * out, so hearers read the new values. init() binds the window and registers the handler without
 * which a state would not be taken in.
 */
#include "features/growth/upQuality/UpQuality.h"

#include "features/growth/HeroCopy.h"
#include "features/growth/upQuality/UpQualityView.h"
#include "features/heroes/military/Military.h"
#include "game/goods/BagManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Growth.h"

namespace {
UpQualityDataManager& data() { return UpQualityFacade::dataManager; }

void take(const auto& told) {
  const auto number = [](uint32_t value) { return static_cast<int32_t>(value); };
  data().copyStarLevel = number(told.copyAllStar), data().upQualityLevel = number(told.curStar);
  data().advanceAdd = number(told.tokenLoss), data().coinCostAdd = number(told.silverLoss);
  data().nextProAddVo = {number(told.qualHp), number(told.qualAtk), number(told.qualDef), number(told.qualCrit),
                         number(told.qualBlock)};
  data().proTotalAddVo = {number(told.starHp), number(told.starAtk), number(told.starDef), number(told.starCrit),
                          number(told.starBlock)};
}

void stateCame(const U12000& told) {
  take(told);
  data().keepTargetHero();
  App::gameBus.sendMsg(UpQualityMsg::INIT_DATA_RECEIVED);
}

void resultCame(const U12001& told) {
  // Either kind of rise counts as success. A refusal leaves the figures alone and passes on the
  // server's words.
  const bool done = told.upQuality || told.upStar;
  if (done) take(told);
  else MilitaryFacade::dataManager.choose(0);
  App::gameBus.sendMsg(UpQualityMsg::UP_QUALITY_RESULT_RECEIVED, {done, done ? "" : told.msg});
}
}  // namespace

Request<P12000, U12000> UpQualityFacade::state{{.unanswered = [] { state.send({}); }}};
// Without an answer it is unknown whether the star was lit, so the state is asked for.
Request<P12001, U12001> UpQualityFacade::light{{.succeeded = resultCame, .unanswered = [] { state.send({}); }}};

void UpQualityFacade::init() {
  WindowManager::bind<UpQualityView>(WindowName::HERO_UP_QUALITY_VIEW);
  App::socket.addCMD<U12000>(&stateCame);
}

Ref<GoodsItemVo> UpQualityDataManager::targetHero() {
  // Looked up at first need; while the target is null, each call looks again.
  if (!target_) target_ = bagManager.playerItemVo;
  return target_;
}

void UpQualityDataManager::setTargetHero(const Ref<GoodsItemVo>& hero) {
  if (hero == target_) return;
  target_ = hero;
  App::gameBus.sendMsg(UpQualityMsg::HERO_CHANGED);
}

void UpQualityDataManager::keepTargetHero() {
  const Ref<GoodsItemVo> hero = targetHero();
  lastTargetUpHero = hero ? HeroCopy::keep(*hero) : nullptr;
}

UpQualityDataManager::Cost UpQualityDataManager::nextCost() const {
  const StarDataRow* star = nextPoint();
  if (!star) return {};
  if (!star->isQualityStep()) return {star->starCost, star->coinCost};
  // With a coinCost of 1000 and a coinCostAdd of 500 the step asks for 1500, and tokens besides;
  // ordinary stars ask for no tokens.
  return {star->starCost, star->coinCost + coinCostAdd, advanceAdd};
}

int UpQualityDataManager::nextQualityStep() const {
  // With 4 lit and the next step at 9 it tries 5 to 9. A missing id ends the search, so the
  // table's ids must have no gaps.
  for (int id = upQualityLevel + 1;; ++id) {
    const StarDataRow* star = starData.find(id);
    if (!star) return 0;
    if (star->isQualityStep()) return id;
  }
}
