#include "features/battle/BattleFacade.h"
#include "game/protocol/BattleEnd.h"
#include "game/protocol/BattlePlay.h"
#include "game/socket/GameSocketManager.h"
#include "game/window/Alert.h"
#include "game/window/LoadingWindow.h"
#include "game/window/Request.h"

namespace {
std::string wantedBack;
void forget() { wantedBack.clear(); }
void warn(const auto& refusal) { forget(), Alert::showMsg(refusal.msg); }

// These are answered by a refusal or by the header of a battle.
Request<P10505, U10505> stage{{.refused = forget, .unanswered = forget, .covered = true}};
Request<P10506, U10506> plunder{{.refused = warn<U10506>, .unanswered = forget, .covered = true}};
Request<P10545, U10545> replay{{.refused = warn<U10545>, .unanswered = forget, .covered = true}};
Request<P10549, U10549> revenge{{.refused = forget, .unanswered = forget, .covered = true}};

// And these belong to a battle that has begun. Who has lined up himself may try again.
Request<P10511, U10511> lineUp{
    {.unanswered = [](const P10511& asked) { return asked.List.empty() ? BattleUtils::goBack() : void(); }, .covered = true}};
Request<P10544, U10544> ready{{.refused = BattleUtils::leave, .unanswered = BattleUtils::leave, .covered = true}};
Request<P10518, U10518> skipping;

void ask(auto& request, const auto& what, const std::string& back) {
  if (request.send(what)) wantedBack = back;
}
}  // namespace

std::string BattleRequest::begun() {
  for (AwaitedAnswer* request : std::initializer_list<AwaitedAnswer*>{&stage, &plunder, &replay, &revenge}) request->end();
  return std::exchange(wantedBack, "");
}

void BattleRequest::answered() {
  for (AwaitedAnswer* request : std::initializer_list<AwaitedAnswer*>{&lineUp, &ready, &skipping}) request->end();
}

void BattleRequest::requestPveBattle(int stageId, const std::string& back) {
  ask(stage, P10505{.levelId = static_cast<uint32_t>(stageId)}, back);
}

void BattleRequest::requestPvpMatching(const PlayerId& rival) {
  P10506 request;
  request.player = rival;
  ask(plunder, request, {});
  LoadingWindow::open("正在发起战斗...");
}

void BattleRequest::requestReplay(int logId, const std::string& back) {
  ask(replay, P10545{.logId = static_cast<uint32_t>(std::max(0, logId))}, back);
}

void BattleRequest::revengeTo(const PlayerId& raider, int logId, const std::string& back) {
  ask(revenge, P10549{.logId = static_cast<uint32_t>(logId), .player = raider}, back);
}

void BattleRequest::saveEmbattleList(const std::vector<P10511List>& list) {
  if (lineUp.send(P10511{.List = list}) && !list.empty()) LoadingWindow::open("正在提交布阵数据...");
}

void BattleRequest::autoBattle() { App::socket.send(P10516()); }
void BattleRequest::skip(BitmapButton& button) { skipping.send({}, &button); }
void BattleRequest::informServerBattleEnd() { App::socket.send(P10530()); }
void BattleRequest::replayComplete() { ready.send({}); }
void BattleRequest::battlePlayList(int playIdx) { App::socket.send(P10525{.playIdx = static_cast<uint32_t>(playIdx)}); }
void BattleRequest::playUniqueSkill(int unitId) { App::socket.send(P10519{.unitId = static_cast<uint32_t>(unitId)}); }
