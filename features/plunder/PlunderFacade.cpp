#include "features/battle/BattleFacade.h"
#include "features/plunder/Plunder.h"
#include "features/plunder/PvpMatchInfoView.h"
#include "features/plunder/PvpMatchView.h"
#include "game/core/GameEvent.h"
#include "game/window/Request.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

namespace {
PvpMatchDataManager& data() { return PvpMatchFacade::dataManager; }

void detailsCame(const U10021& rival) {
  if (!WindowManager::isOpen(WindowName::PVPMATCH_VIEW)) return;
  App::gameBus.sendMsg(PvpMatchMsg::EXITE_PVP_MATCH);
  WindowManager::openWindow(WindowName::PVPMATCH_INFO_VIEW, PvpMatchInfoVo{rival});
}

Request<P10508, U10508> batch{{.covered = true}};
Request<P10021, U10021> details{{.succeeded = detailsCame, .covered = true}};
}  // namespace

void PvpMatchFacade::requestBatchPvp(uint32_t flag) { batch.send({.flag = flag}); }

void PvpMatchFacade::requestInfo(const PlayerId& rival) {
  P10021 request;
  request.player = rival;
  details.send(request);
}

void PvpMatchFacade::init() {
  App::gameBus.registerMsg(GameEvent::GAME_START, [] { data().firstRequest = true; });
  App::socket.addCMD<U10508>([](const U10508& cities) {
    data().setData(cities);
    App::gameBus.sendMsg(PvpMatchMsg::PVP_UPDATE);
  });
  WindowManager::bind<PvpMatchView>(WindowName::PVPMATCH_VIEW);
  WindowManager::bind<PvpMatchInfoView>(WindowName::PVPMATCH_INFO_VIEW);
  BattleKinds::bind(BattleType::PVP, {.back = WindowName::PVPMATCH_VIEW});
}
