/*
 * Keeps the festival boss's state as the server tells it and leads the player through its windows.
 * The socket handlers store what has come in the one data manager, then announce it on the game
 * bus, which makes the panel redraw, or open a window. The end of a battle and its result arrive
 * separately and in either order, so battleEnded and resultCame each allow for the other having
 * come first. How the event ended waits in `over` until the player confirms it.
 */
#include <algorithm>

#include "features/battle/BattleFacade.h"
#include "features/boss/BossRankItem.h"
#include "features/boss/festivalBoss/FestivalBoss.h"
#include "features/boss/festivalBoss/FestivalBossPanel.h"
#include "features/boss/festivalBoss/FestivalBossResults.h"
#include "features/hud/MainFacade.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/core/ServerClock.h"
#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Boss.h"

namespace {
constexpr Milliseconds patience = 3000;  // with the result of a fight
constexpr int icons[] = {MainIconId::FESTIVAL_BOSS1, MainIconId::FESTIVAL_BOSS2, MainIconId::FESTIVAL_BOSS3};

FestivalBossDataManager& data() { return FestivalBossFacade::dataManager; }
Request<P12610, U10510, U12610> request{{.covered = true}};

void removeIcons() {
  for (const int icon : icons) {
    App::gameBus.sendMsg(MainIconMsg::REMOVE_ONE_ICON, icon);
    App::gameBus.sendMsg(MainIconMsg::REMOVE_ICON_EFFECT, icon);
  }
}

void watchTime() {
  // Runs once a second and does nothing while the end lies ahead; the first tick at or after `ts`
  // stops the loop, so the window is closed once.
  if (data().event.ts > ServerClock::now) return;
  App::timer.clearTimer(&watchTime);
  WindowManager::closeWindow(WindowName::FESTIVAL_BOSS);
  removeIcons();
}

void eventCame(const U12600& event) {
  // Compares the stored event with the new one, so it has to stand before the assignment. News of
  // an event that is already running keeps the ranking and the player's figures.
  if (event.isOpen && !data().isOpen()) data().dispose();  // of the last one nothing counts any more
  data().event = event;
  removeIcons();
  // Types count from 1, the array from 0: type 2 takes icons[1]. A type outside the array gets no
  // icon, and all three were removed before, so no other type's icon stays behind.
  if (event.ts > ServerClock::now && event.type >= 1 && event.type <= std::size(icons)) {
    App::gameBus.sendMsg(MainIconMsg::ADD_ONE_ICON, icons[event.type - 1]);
    App::gameBus.sendMsg(MainIconMsg::ADD_ICON_EFFECT, icons[event.type - 1]);
  }
  App::timer.doLoop(1000, &watchTime);
  App::gameBus.sendMsg(FestivalBossMsg::ACT_INFO_LOADED);
}

void bossCame(const U12601& boss) {
  data().bossHp = boss.nowHp, data().bossMax = boss.allHp;
  const auto own = std::ranges::find(boss.list, GameManager::self(), &U12601List::player);
  // When the list doesn't hold the player, his earlier figures stay.
  if (own != boss.list.end()) data().own = *own;
  App::gameBus.sendMsg(FestivalBossMsg::BOSS_LOADED);
}

void rankingCame(const U12620& ranking) {
  data().rankArray = bestTen(ranking.roleList, 10);
  App::gameBus.sendMsg(FestivalBossMsg::RANK_LOADED);
}

// No result comes: the player is let out all the same.
void nothingCame() {
  if (BattleFacade::dataManager.hasResult) FestivalBossFacade::leaveFight();
}

void resultCame(const U12602& fight) {
  // Calls off the wait that battleEnded may have begun; otherwise nothingCame would take the
  // player out while he reads his reward.
  App::timer.clearTimer(&nothingCame);
  data().lastFight = fight;
  WindowManager::openWindow(WindowName::FESTIVAL_BOSS_REWARD);
}

void eventOver(const U12603& over) {
  data().event.isOpen = over.isOpen;
  data().bossHp = over.nowHp;
  data().over = over;
  App::gameBus.sendMsg(FestivalBossMsg::ACT_INFO_LOADED);
  // During a battle the window would cut in, so `over` is merely kept; battleEnded or leaveFight
  // shows it afterwards.
  if (!BattleFacade::dataManager.isBattle && !BattleFacade::dataManager.isBattleScene)
    WindowManager::openWindow(WindowName::FESTIVAL_BOSS_END);
}

void battleEnded() {
  BattleFacade::dataManager.hasResult = true;
  if (data().lastFight) return;  // it came first, and its window leads on
  // Without a result but with the event over, the end is shown at once instead of waiting for
  // `patience`.
  if (data().over && !data().isOpen()) return WindowManager::openWindow(WindowName::FESTIVAL_BOSS_END);
  App::timer.doOnce(patience, &nothingCame);
}
}  // namespace

std::string FestivalBossDataManager::overDescribe() const {
  if (!over) return {};
  // Health left over means that the boss has survived, so the same test picks the failure text
  // here and the failure reward in actOverReward.
  return StringTool::changeTxt(over->nowHp ? "很遗憾，您所在服务器没有在规定时间内击败{0}。{0}的实力已经重新恢复。"
                                           : "恭喜您所在的服务器成功击败了{0}。全服玩家可以获得以下奖励：",
                               actBossData.row(static_cast<int>(over->type)).name);
}

std::vector<RewardTuple> FestivalBossDataManager::actOverReward() const {
  if (!over) return {};
  const FestivalBossRewardConfig& rewards = actBossReward.row(static_cast<int>(over->type));
  return (over->nowHp ? rewards.failReward : rewards.winReward).list();
}

void FestivalBossFacade::init() {
  App::gameBus.registerMsg(GameEvent::GAME_START, [] {
    App::socket.send(P12600());
    removeIcons();
  });
  App::socket.addCMD<U12600>(&eventCame);
  App::socket.addCMD<U12601>(&bossCame);
  App::socket.addCMD<U12602>(&resultCame);
  App::socket.addCMD<U12603>(&eventOver);
  App::socket.addCMD<U12620>(&rankingCame);
  WindowManager::bind<FestivalBossPanel>(WindowName::FESTIVAL_BOSS);
  WindowManager::bind<FestivalBossRewardPanel>(WindowName::FESTIVAL_BOSS_REWARD);
  WindowManager::bind<FestivalBossEndPanel>(WindowName::FESTIVAL_BOSS_END);
  BattleKinds::bind(BattleType::FESTIVAL_BOSS, {.ended = &battleEnded, .linesUp = false});
}

void FestivalBossFacade::fight(BitmapButton* button) {
  if (!dataManager.isOpen()) return Message::show("今天的神兽已经被击败，请待明日神兽恢复元气再次挑战。");
  // Forgets the previous result: battleEnded would take it for this fight's and never start its
  // wait.
  request.send({}, button, [] { dataManager.lastFight.reset(); });
}

// The way out closes every window, also an end that was shown beneath.
void FestivalBossFacade::leaveFight() {
  BattleUtils::leave();
  WindowManager::closeWindow(WindowName::FESTIVAL_BOSS_REWARD);
  // Whatever is still in `over` hasn't been confirmed, so its window comes up again after the way
  // out.
  if (dataManager.over && !WindowManager::isOpen(WindowName::FESTIVAL_BOSS_END))
    WindowManager::openWindow(WindowName::FESTIVAL_BOSS_END);
}

void FestivalBossFacade::endSeen() {
  dataManager.over.reset();
  BattleUtils::leave();
  WindowManager::closeWindow(WindowName::FESTIVAL_BOSS_END);
}
