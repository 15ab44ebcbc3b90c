/*
 * Connects the plundering map to the server, the windows and the battles. Incoming cities are
 * stored first and then announced, so listeners find the new data; a rival's details open his
 * window directly.
 */
#include "features/battle/BattleFacade.h"
#include "features/plunder/Plunder.h"
#include "features/plunder/PvpMatchInfoView.h"
#include "features/plunder/PvpMatchView.h"
#include "game/core/GameEvent.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Contests.h"

namespace {
PvpMatchDataManager& data() { return PvpMatchFacade::dataManager; }

void detailsCame(const U10021& rival) {
  // The answer may come after the player has left the map, and then no window should open.
  if (!WindowManager::isOpen(WindowName::PVPMATCH_VIEW)) return;
  App::gameBus.sendMsg(PvpMatchMsg::EXIT_PVP_MATCH);
  WindowManager::openWindow(WindowName::PVPMATCH_INFO_VIEW, PvpMatchInfoVo{rival});
}
}  // namespace

Request<P10508, U10508> PvpMatchFacade::askCities{{.covered = true}};
Request<P10021, U10021> PvpMatchFacade::askRival{{.succeeded = detailsCame, .covered = true}};

void PvpMatchFacade::init() {
  // Each start of the game makes the map ask for its cities anew.
  App::gameBus.registerMsg(GameEvent::GAME_START, [] { data().firstRequest = true; });
  App::socket.addCMD<U10508>([](const U10508& cities) {
    data().setData(cities);
    App::gameBus.sendMsg(PvpMatchMsg::PVP_UPDATE);
  });
  WindowManager::bind<PvpMatchView>(WindowName::PVPMATCH_VIEW);
  WindowManager::bind<PvpMatchInfoView>(WindowName::PVPMATCH_INFO_VIEW);
  BattleKinds::bind(BattleType::PVP, {.back = WindowName::PVPMATCH_VIEW});
}
