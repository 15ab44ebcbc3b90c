#include "features/battle/BattleFacade.h"
#include "game/protocol/BattleEnd.h"
#include "game/protocol/BattlePlay.h"
#include "game/socket/GameSocketManager.h"
#include "game/window/LoadingWindow.h"

namespace {
std::string wantedBack;

void ask(const auto& request, std::string_view meanwhile = LoadingWindow::loadingText) {
  LoadingWindow::open(meanwhile);
  App::socket.send(request);
}
}  // namespace

std::string BattleRequest::takeBack() { return std::exchange(wantedBack, ""); }

void BattleRequest::requestPveBattle(int stageId, const std::string& back) {
  wantedBack = back;
  ask(P10505{.levelId = static_cast<uint32_t>(stageId)});
}

void BattleRequest::requestPvpMatching(const PlayerId& rival) {
  P10506 request;
  request.player = rival;
  ask(request, "正在发起战斗...");
}

void BattleRequest::requestReplay(int logId, const std::string& back) {
  wantedBack = back;
  ask(P10545{.logId = static_cast<uint32_t>(std::max(0, logId))});
}

void BattleRequest::revengeTo(const PlayerId& raider, int logId, const std::string& back) {
  wantedBack = back;
  ask(P10549{.logId = static_cast<uint32_t>(logId), .player = raider});
}

void BattleRequest::saveEmbattleList(const std::vector<P10511List>& list) { App::socket.send(P10511{.List = list}); }
void BattleRequest::autoBattle() { App::socket.send(P10516()); }
void BattleRequest::informServerBattleEnd() { App::socket.send(P10530()); }
void BattleRequest::replayComplete() { ask(P10544()); }
void BattleRequest::battlePlayList(int playIdx) { App::socket.send(P10525{.playIdx = static_cast<uint32_t>(playIdx)}); }
void BattleRequest::playUniqueSkill(int unitId) { App::socket.send(P10519{.unitId = static_cast<uint32_t>(unitId)}); }
