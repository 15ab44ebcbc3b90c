#include "features/battle/BattleFacade.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"

namespace {
std::string wantedBack, leftWindow;
constexpr auto* forget = &BattleFacade::notBegun;
void warn(const auto& refusal) { forget(), Alert::showMsg(Html::markup(refusal.msg)); }

// These are answered by the header of a battle.
Request<P10505, U10510, U10505> stages{{.refused = forget, .unanswered = forget, .covered = true, .quiet = true}};
Request<P10506, U10510, U10506> plunders{{.refused = warn<U10506>,
                                          .unanswered = forget,
                                          .covered = true,
                                          .overlay = "正在发起战斗...",
                                          .anyButZero = true,
                                          .quiet = true}};
Request<P10545, U10510, U10545> replays{
    {.refused = warn<U10545>, .unanswered = forget, .covered = true, .quiet = true, .alerts = true}};
Request<P10549, U10510, U10549> revenges{
    {.refused = forget, .unanswered = forget, .covered = true, .anyButZero = true, .quiet = true}};

// And this belongs to a battle that has begun. Who has lined up himself may try again.
Request<P10511, U10511> lineUps{
    {.unanswered = [](const P10511& asked) { return asked.List.empty() ? BattleUtils::goBack() : void(); }, .covered = true}};

void ask(auto& request, const auto& what, const std::string& back) {
  request.send(what, nullptr, [back] { wantedBack = back; });
}
}  // namespace

Request<P10544, U10544> BattleFacade::ready{
    {.refused = BattleUtils::leave, .unanswered = BattleUtils::leave, .covered = true, .quiet = true}};
Request<P10518, U10518> BattleFacade::skip{{.quiet = true}};

std::string BattleFacade::begun() {
  leftWindow.clear();
  return std::exchange(wantedBack, "");
}

void BattleFacade::leftFor(const std::string& back) { leftWindow = back; }

void BattleFacade::notBegun() {
  wantedBack.clear();
  const std::string back = std::exchange(leftWindow, "");
  if (WindowManager::targetWindow().empty()) WindowManager::openBackWindow(back);
}

void BattleFacade::answered() {
  for (AwaitedAnswer* request : std::initializer_list<AwaitedAnswer*>{&lineUps, &ready, &skip}) request->end();
}

void BattleFacade::attackStage(int stageId, const std::string& back) {
  ask(stages, P10505{.levelId = static_cast<uint32_t>(stageId)}, back);
}

void BattleFacade::plunder(const PlayerId& rival) { ask(plunders, P10506{.player = rival}, {}); }

void BattleFacade::replay(int logId, const std::string& back) {
  ask(replays, P10545{.logId = static_cast<uint32_t>(std::max(0, logId))}, back);
}

void BattleFacade::avenge(const PlayerId& raider, int logId, const std::string& back) {
  ask(revenges, P10549{.logId = static_cast<uint32_t>(logId), .player = raider}, back);
}

void BattleFacade::lineUp(const std::vector<P10511List>& list) {
  if (lineUps.send({.List = list}) && !list.empty()) LoadingWindow::open("正在提交布阵数据...");
}
