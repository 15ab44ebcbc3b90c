/*
 * Changes the battle's shared state and tells the controls of it over the game bus. The fury shown
 * is recounted from the attackers' units whenever some is spent.
 */
#include "features/battle/BattleDataManager.h"

#include "features/battle/BattleFacade.h"
#include "features/battle/BattleMsg.h"

void BattleDataManager::setBattleInfoSwitch(bool show) {
  battleInfo_ = show;
  App::gameBus.sendMsg(BattleUiMsg::BATTLE_INFO_SWITCH);
}

void BattleDataManager::setFuryTotal(int fury) {
  furyTotal_ = fury;
  App::gameBus.sendMsg(BattleUiMsg::FURY_CHANGE, fury);
}

void BattleDataManager::countFuryTotal() {
  int64_t held = 0;
  for (const Ref<ArmyVo>& unit : BattleFacade::embattle.attackArmyVos) held += unit->fury;
  // Subtracted in 64 bits and clamped before the cast: 300 held and 120 spent show 180.
  setFuryTotal(static_cast<int>(std::clamp<int64_t>(held - consumed_, INT32_MIN, INT32_MAX)));
}

void BattleDataManager::addConsumptionFury(int value) {
  consumed_ += value;
  countFuryTotal();
}

void BattleDataManager::clear() {
  u10510.reset(), mapData.reset();
  isResultKnown = hasResult = false;
  backWindow.clear();
  consumed_ = 0;
}

void BattleDataManager::dispose() {
  BattleUtils::battleEnd();
  clear();
}
