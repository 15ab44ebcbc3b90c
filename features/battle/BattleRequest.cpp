#include "features/battle/BattleFacade.h"
#include "game/protocol/BattleEnd.h"
#include "game/protocol/BattlePlay.h"
#include "game/socket/GameSocketManager.h"
#include "game/window/LoadingWindow.h"

namespace {
void ask(const auto& request, std::string_view meanwhile = LoadingWindow::loadingText) {
  LoadingWindow::open(meanwhile);
  App::socket.send(request);
}
}  // namespace

void BattleRequest::requestPveBattle(int stageId) { ask(P10505{.levelId = static_cast<uint32_t>(stageId)}); }

void BattleRequest::requestPvpMatching(int rid, const std::string& platform, int srvId) {
  P10506 request;
  request.rid = rid, request.platform = platform, request.srvId = srvId;
  ask(request, "正在发起战斗...");
}

void BattleRequest::requestReplay(int logId) {
  BattleFacade::embattle.initiator = InitiatorType::REPLAY;
  ask(P10545{.logId = static_cast<uint32_t>(std::max(0, logId))});
}

void BattleRequest::revengeTo(int id, const std::string& platform, int srvId, int logId) {
  P10549 request;
  request.logId = logId, request.id = id, request.platform = platform, request.srvId = srvId;
  ask(request);
}

void BattleRequest::saveEmbattleList(const std::vector<P10511List>& list) { App::socket.send(P10511{.List = list}); }
void BattleRequest::autoBattle() { App::socket.send(P10516()); }
void BattleRequest::informServerBattleEnd() { App::socket.send(P10530()); }
void BattleRequest::replayComplete() { ask(P10544()); }
void BattleRequest::battlePlayList(int playIdx) { App::socket.send(P10525{.playIdx = static_cast<uint32_t>(playIdx)}); }
void BattleRequest::playUniqueSkill(int unitId) { App::socket.send(P10519{.unitId = static_cast<uint32_t>(unitId)}); }
