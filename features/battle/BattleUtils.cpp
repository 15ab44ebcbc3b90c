#include "features/battle/BattleFacade.h"
#include "features/battle/BattleInitManager.h"
#include "features/battle/BattleMsg.h"
#include "features/battle/play/BattlePlayManager.h"
#include "features/battle/settlement/Settlement.h"
#include "features/city/barrack/Barrack.h"
#include "features/daily/dailyReward/DailyReward.h"
#include "features/story/DialogueManager.h"
#include "features/story/GameStoryManager.h"
#include "game/assets/ArmyAssetManager.h"
#include "game/assets/HeadAssetManager.h"
#include "game/core/GameManager.h"
#include "game/goods/Army.h"
#include "game/sound/GameSoundManager.h"
#include "game/tips/TipsManager.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"
#include "game/window/names/Battle.h"
#include "game/window/names/City.h"

namespace {
int64_t armyTroops() {
  int64_t troops = 0;
  for (const U11500Army& hero : armyStore.u11500->army) troops += hero.hpMax;
  return troops;
}

void offerLargerBarracks(const std::string& window) {
  const auto go = [window] {
    WindowManager::closeWindow(window);
    WindowManager::openWindow(WindowName::BUILDLIST_VIEW, 0, window);
  };
  Alert::showMsg("当前兵力已超过兵营上限,是否前往升级兵营?", {&BattleFacade::dataManager, go});
}

void offerTroops(const std::string& window) {
  const auto recruit = [window] {
    WindowManager::closeWindow(window);
    WindowManager::openWindow(WindowName::BARRACK_PANEL, {}, window);
  };
  Alert::showMsg("当前兵力不足无法出战,是否前往兵营征兵", {&BattleFacade::dataManager, recruit},
                 {.cancelLabel = "一键补满", .cancel = [] { BarrackFacade::fill(); }});
}
}  // namespace

bool BattleUtils::barrackNumIfEnough() { return armyStore.u11500 && armyTroops() <= GameManager::playerVo->barrackNum; }

bool BattleUtils::getByBarrackNum(const std::string& window) {
  if (armyStore.u11500 && armyTroops() > GameManager::playerVo->barrackMax) return offerLargerBarracks(window), false;
  return getByBarrackFill(window);
}

bool BattleUtils::getByBarrackFill(const std::string& window) {
  if (!armyStore.u11500) return false;
  if (GameManager::playerVo->barrackNum < std::min<int64_t>(armyTroops(), GameManager::playerVo->barrackMax))
    return offerTroops(window), false;
  return true;
}

bool BattleUtils::isRestrain(int attackId, int targetId) {
  const Ref<ArmyVo> attacker = BattleFacade::armyData.getOneArmyVo(attackId),
                    target = BattleFacade::armyData.getOneArmyVo(targetId);
  if (!attacker || !target || attacker->belongType == target->belongType) return false;
  const int beaten = attacker->petConfig().restrainArmyType;
  return beaten && beaten == target->petConfig().baseArmyType;
}

void BattleUtils::battleEnd() {
  BattleFacade::answered();
  battleInitManager.stop();
  battlePlayManager.clear();
  BattleFacade::dataManager.isStartBattle = false;
  if (std::exchange(BattleFacade::dataManager.isBattle, false)) {  // else whoever speaks has nothing to do with it
    GameStoryManager::clear();
    DialogueManager::dispose();
  }
  App::gameBus.sendMsg(BattleMsg::CLEAR_SCENE_ARMY);
}

void BattleUtils::endReplay() {
  battleEnd();
  showResult(WindowName::SETTLEMENT_VIEW);
}

void BattleUtils::showResult(const std::string& window) {
  if (!WindowManager::canOpen(window)) return leave();
  BattleFacade::dataManager.hasResult = true;
  WindowManager::openWindow(window, SettlementFacade::dataManager.result());
}

void BattleUtils::leave() { App::gameBus.sendMsg(BattleMsg::EXIT_BATTLE); }

void BattleUtils::goBack() {
  const std::string back = BattleFacade::dataManager.backWindow;
  leave();
  if (!DailyRewardFacade::dataManager.tryToGetReward()) WindowManager::openBackWindow(back);
}

void BattleUtils::exitBattleScene() {
  battleEnd();
  GameSoundManager::getInstance().stopAll();
  GameSoundManager::getInstance().playBgSound();
  TipsManager::closeTips();
  BattleFacade::armyData.dispose();
  BattleFacade::dataManager.clear();
  BattleFacade::dataManager.isBattleScene = false;
  HeadAssetManager::instance().purge();
  ArmyAssetManager::instance().disposeMaxLimit();
}
