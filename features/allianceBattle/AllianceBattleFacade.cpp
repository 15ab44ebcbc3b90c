/*
 * Takes in the server's messages about the war and binds its windows to their names. Each handler
 * stores the news in one of the two data managers first and announces it on the game bus
 * afterwards, so that listeners find the new state. The summary does more: by comparing the old
 * status with the new one it notices the start and end of a war, forgets old rankings and shows
 * the result.
 */
#include "features/allianceBattle/AllianceBattle.h"
#include "features/allianceBattle/AllianceBattleOverType.h"
#include "features/allianceBattle/chat/AllianceBattleChatPanel.h"
#include "features/allianceBattle/clash/AllianceBattleClanClashPanel.h"
#include "features/allianceBattle/clash/AllianceBattleClashPanel.h"
#include "features/allianceBattle/lobby/AllianceBattleApplyClanPanel.h"
#include "features/allianceBattle/lobby/AllianceBattleIntroPanel.h"
#include "features/allianceBattle/lobby/AllianceBattlePanel.h"
#include "features/allianceBattle/map/AllianceBattleProceedPanel.h"
#include "features/allianceBattle/result/AllianceBattleOverPanel.h"
#include "features/battle/BattleFacade.h"
#include "features/chat/Chat.h"
#include "features/hud/MainFacade.h"
#include "game/protocol/Chat.h"
#include "game/window/SystemOpen.h"
#include "game/window/WindowManager.h"
#include "game/window/names/AllianceWar.h"

namespace {
using namespace WindowName;
AllianceBattleDataManager& data() { return AllianceBattleFacade::dataManager; }
AllianceBattleProceedDataManager& war() { return AllianceBattleFacade::proceedDataManager; }

void post(std::initializer_list<const Msg<>*> messages) {
  for (const Msg<>* message : messages) App::gameBus.sendMsg(*message);
}

// Only who is about the war is shown how it has ended, and not over a clash that he watches.
void showResult(uint32_t winner) {
  constexpr const char* windows[] = {ALLIANCE_BATTLE_CLANCLASH, ALLIANCE_BATTLE_PANEL, ALLIANCE_BATTLE_INTRO,
                                     ALLIANCE_BATTLE_CLASH, ALLIANCE_BATTLE_CHAT};
  const bool looksOn =
      WindowManager::isOpen(ALLIANCE_BATTLE_PROCEED) || std::ranges::count(windows, WindowManager::targetWindow());
  if (!looksOn || BattleFacade::dataManager.isBattle || BattleFacade::dataManager.isBattleScene) return;
  // Without a role there is no side from which to judge the result. A player on the map is led
  // back to the lobby; one in another window stays there.
  if (!war().myJoinRoleVo) {  // it ended before he had a part in it
    if (!WindowManager::isOpen(ALLIANCE_BATTLE_PROCEED)) return;
    WindowManager::closeWindow(ALLIANCE_BATTLE_PROCEED);
    return WindowManager::openWindow(ALLIANCE_BATTLE_PANEL);
  }
  const AllianceBattleBuildVo* base = war().campVo(WarRealm::ATTACK);
  // If the table has no such base, NONE is passed on, which counts as a base that wasn't lost.
  WindowManager::openWindow(ALLIANCE_BATTLE_OVER,
                            AllianceBattleOverType::of(winner, war().myJoinRoleVo->realm, base ? base->realm() : WarRealm::NONE));
}

void summaryCame(const U13000& summary) {
  // The old status has to be read before the summary is stored below. For the very first summary
  // ran is false, so a player who logs in during a war passes through its start, and one who logs
  // in after it sees no result.
  const bool ran = data().isRunning(), runs = summary.status == 1;
  // Rankings belong to one phase, so a start or an end makes them stale.
  if (ran != runs) data().forgetRankings();
  if (runs && !ran) war().warBegins();
  data().u13000 = summary;
  // Just a change from 1 to 0 is an end; another status after 1 shows no result.
  if (ran && summary.status == 0) {
    App::gameBus.sendMsg(AllianceBattleMsg::CLEAR_MOVE_DOT);
    showResult(summary.lastWinRealm);  // as the war stood: what follows forgets it
  }
  // With status 0 this clears the cities and roles, even if no war was running before.
  war().setJoinAllianceData(summary);
  post({&AllianceBattleMsg::UPDATE_PANEL, &AllianceBattleMsg::CLASH_PANEL_UPDATE});
  App::gameBus.sendMsg(runs ? MainIconMsg::ADD_ICON_EFFECT : MainIconMsg::REMOVE_ICON_EFFECT, MainIconId::ALLIANCE_BATTLE);
}

void citiesCame(const U13003& cities) {
  war().setCityBuildData(cities);
  post({&AllianceBattleMsg::CLASH_PANEL_UPDATE});
  // News of a single city goes out with its id, so that one alone can be redrawn; several cause a
  // general update. An empty message reaches only the clash panels.
  if (cities.cityList.size() == 1)
    App::gameBus.sendMsg(AllianceBattleMsg::UPDATE_ONE_BUILD, static_cast<int>(cities.cityList.front().id));
  else if (!cities.cityList.empty()) App::gameBus.sendMsg(AllianceBattleMsg::UPDATE_BUILD);
}

template <class Ranking>
void keep(std::optional<Ranking>& ranking) {
  // The handler keeps a reference to the slot, which works because the slot belongs to a static
  // data manager and outlives the call to keep().
  App::socket.addCMD<Ranking>({&data(), [&ranking](const Ranking& told) {
                                 ranking = told;
                                 post({&AllianceBattleMsg::UPDATE_PANEL});
                               }});
}

void registerCmd() {
  App::socket.addCMD<U13000>(&summaryCame);
  App::socket.addCMD<U13001>([](const U13001& alliances) {
    war().setJoinAllianceData(alliances);
    post({&AllianceBattleMsg::UPDATE_PANEL, &AllianceBattleMsg::CLASH_PANEL_UPDATE});
  });
  App::socket.addCMD<U13002>([](const U13002& roles) {
    war().setJoinRoleData(roles);
    // UPDATE_BUILD is sent as well because the player's own city is part of his role.
    post({&AllianceBattleMsg::CLASH_PANEL_UPDATE, &AllianceBattleMsg::UPDATE_BUILD});
  });
  App::socket.addCMD<U13003>(&citiesCame);
  keep(data().u13050), keep(data().u13051), keep(data().u13052);
  App::socket.addCMD<U13020>(&Message::answer<U13020>);
  App::socket.addCMD<U9902>([](const U9902& notice) {
    if (notice.channel == ChatChannel::ALLIANCE_BATTLE_SYSTEM)
      App::gameBus.sendMsg(AllianceBattleMsg::SHOW_SYSTEM_MSG, notice.msg);
  });
}
}  // namespace

void AllianceBattleFacade::ask() { App::socket.send(P13000()); }

void AllianceBattleFacade::init() {
  // The handlers come first, so that the answer to ask() finds one whenever the feature opens.
  registerCmd();
  systemOpen.whenOpen(SystemOpenType::ALLIANCE_BATTLE, &ask);
  WindowManager::bind<AllianceBattlePanel>(ALLIANCE_BATTLE_PANEL);
  WindowManager::bind<AllianceBattleApplyClanPanel>(ALLIANCE_BATTLE_APPLY_CLAN);
  WindowManager::bind<AllianceBattleIntroPanel>(ALLIANCE_BATTLE_INTRO);
  WindowManager::bind<AllianceBattleProceedPanel>(ALLIANCE_BATTLE_PROCEED);
  WindowManager::bind<AllianceBattleClashPanel>(ALLIANCE_BATTLE_CLASH);
  WindowManager::bind<AllianceBattleClanClashPanel>(ALLIANCE_BATTLE_CLANCLASH);
  WindowManager::bind<AllianceBattleChatPanel>(ALLIANCE_BATTLE_CHAT);
  WindowManager::bind<AllianceBattleOverPanel>(ALLIANCE_BATTLE_OVER);
}
