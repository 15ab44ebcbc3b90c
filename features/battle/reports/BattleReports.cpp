/*
 * Receives raid reports and battle statistics from the server and passes them to their windows.
 * init() binds the windows and registers the handlers, so it has to run before messages arrive. A
 * raid report goes through tellOfRaids, which puts it off while a battle is on, and then to
 * openNotice, which opens the window. Statistics are kept in battleStats, which the windows read.
 */
#include "features/battle/reports/BattleReports.h"

#include <algorithm>

#include "features/battle/BattleFacade.h"
#include "features/battle/reports/BattleSneakPanel.h"
#include "features/battle/reports/BattleStatsPanel.h"
#include "game/core/GameEvent.h"
#include "game/core/ServerClock.h"
#include "game/socket/GameSocketManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Battle.h"

namespace {
constexpr uint32_t defences = 2;

// Whoever has left the game open finds all that came since he went away.
void openNotice(U10546 reports) {
  if (WindowManager::isOpen(WindowName::BATTLE_SNEAK_PANEL)) {
    // Reports not yet dismissed are carried over: if the open window told of 2 and 1 more arrives,
    // it opens again with 3. Its data has to be read before it is closed.
    reports.newCnt += WindowManager::getWindowView(WindowName::BATTLE_SNEAK_PANEL)->openData().to<U10546>().newCnt;
    WindowManager::closeWindow(WindowName::BATTLE_SNEAK_PANEL);
  }
  WindowManager::openWindow(WindowName::BATTLE_SNEAK_PANEL, reports);
}

// After everybody else has heard of the reports, and never over a fight, where he has his hands full.
void tellOfRaids(const U10546& reports) {
  if (reports.type != defences || !reports.newCnt || !std::ranges::any_of(reports.list, isOwnDefence)) return;
  const bool fights = BattleFacade::dataManager.isBattle || BattleFacade::dataManager.isBattleScene;
  // During a fight this calls tellOfRaids again after a second, which looks at the battle afresh,
  // so the notice keeps waiting for as long as the fight lasts.
  const auto tell = [reports, fights] { fights ? tellOfRaids(reports) : openNotice(reports); };
  App::timer.doOnce(fights ? 1000 : 1, {&battleStats, tell}, false);
}
}  // namespace

bool isOwnDefence(const U10546List& report) {
  // Goes by the first defender alone; a report without defenders is nobody's own.
  return !report.defender.empty() && GameManager::isSelf(report.defender.front().player);
}

void BattleReports::init() {
  WindowManager::bind<BattleSneakPanel>(WindowName::BATTLE_SNEAK_PANEL);
  WindowManager::bind<BattleStatsPanel>(WindowName::SETTING_BATTLE_STATS_PANEL);
  // Remembers when the session began, so that the raid window can tell raids during it from
  // earlier ones.
  App::gameBus.registerMsg(GameEvent::GAME_START, [] { battleStats.since = ServerClock::now; });
  App::socket.addCMD<U10546>(&tellOfRaids);
  App::socket.addCMD<U10019>([](const U10019& record) {
    // Stored before LOADED is sent, so that listeners find the new record.
    battleStats.record = record;
    App::gameBus.sendMsg(BattleStatsMsg::LOADED);
  });
}

void BattleReports::askStatistics() { App::socket.send(P10019{.player = GameManager::self()}); }
