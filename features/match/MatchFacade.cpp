/*
 * Connects the campaign to the server, the windows and the battles. init() routes the server's
 * stage, chest and refill lists into the two data managers, binds the three windows and hands the
 * battle code its callbacks for stages. Claims and sweeps go out through Request objects, whose
 * callbacks show the result: the reward's effect, or the sweep window filled with the reply.
 */
#include "features/match/MatchFacade.h"

#include "features/battle/BattleFacade.h"
#include "features/match/MatchPanel.h"
#include "features/match/MatchStepPanel.h"
#include "features/match/MatchWipeOutPanel.h"
#include "features/reward/GetReward.h"
#include "game/core/GameEvent.h"
#include "game/protocol/BattleStart.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/Campaign.h"
#include "game/tips/TipsManager.h"
#include "game/ui/GetAssetsManager.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"
#include "game/window/names/Match.h"

namespace {
// By now the player may look at another chest's reward.
void boxOpened(const U10410&, const P10410& asked) {
  // The reply isn't read: the chest is rebuilt from what was asked. The window closes only if it
  // still shows this chest; the effect plays either way.
  const MatchBoxVo box{static_cast<int>(asked.id), static_cast<int>(asked.type), static_cast<int>(asked.star)};
  if (box.isSame(MatchFacade::rewardData.shownBox)) WindowManager::closeWindow(WindowName::GETREWARD_VIEW);
  if (box.config()) GetAssetsManager::showGetAssetsEffect(box.config()->reward.list());
}
Request<P10410, U10410> boxes{{.done = "领取成功", .succeeded = &boxOpened}};
Request<P10509, U10509> sweeps{
    {.succeeded = [](const U10509& reply) { WindowManager::openWindow(WindowName::MATCH_WIPE_OUT_VIEW, reply); },
     .anyButZero = true,
     .quiet = true}};

// A known stage answers for itself, an unknown one falls back on the player's general right. A
// refusal also shows a message, so a call made just to test is visible to the player.
bool canSkip(const U10510& battle) {
  const Ref<MatchStepVo> step = MatchFacade::dataManager.getMatchStepVo(static_cast<int>(battle.levelId));
  if (step ? step->isSkip() : MatchStepVo::skipsAll()) return true;  // hidden ones are in no list
  Message::show("VIP8或者主城等级达到60，才可跳过未通关关卡");
  return false;
}

bool again(const U10510& battle) {
  BattleFacade::attackStage(static_cast<int>(battle.levelId), BattleFacade::dataManager.backWindow);
  return true;
}

void registerCmd() {
  App::socket.addCMD<U10400>([](const U10400& reply) { MatchFacade::dataManager.setMatchStepList(reply.levelList); });
  App::socket.addCMD<U10405>([](const U10405& reply) { MatchFacade::dataManager.changeMatchStepList(reply.levelList); });
  App::socket.addCMD<U10401>({&MatchFacade::rewardData, &MatchRewardDataManager::setMatchRewardList});
  App::socket.addCMD<U10402>([](const U10402& reply) { MatchFacade::dataManager.setMatchBuyData(reply.list); });
}
}  // namespace

// Built on first use and never destroyed, so references handed to portraits and effects stay valid
// until the process ends.
MatchAssetManager& MatchFacade::assetManager() {
  static auto& manager = *new MatchAssetManager;
  return manager;
}

void MatchFacade::init() {
  registerCmd();
  WindowManager::bind<MatchPanel>(WindowName::MATCH_VIEW);
  WindowManager::bind<MatchStepPanel>(WindowName::MATCH_STEP_VIEW);
  WindowManager::bind<MatchWipeOutPanel>(WindowName::MATCH_WIPE_OUT_VIEW);
  // The chest list isn't asked for here: MatchPanel::open() does that.
  App::gameBus.registerMsg(GameEvent::GAME_START, [] {
    App::socket.send(P10400());
    App::socket.send(P10402());
  });
  // An empty box equals no real chest, so a reply that arrives after the window was closed closes
  // nothing in boxOpened().
  App::gameBus.registerMsg(GetRewardMsg::CLOSE_GETREWARD, [] { rewardData.shownBox = {}; });
  TipsManager::isStageOpen = [](int stageId) { return dataManager.getMatchStepVo(stageId) != nullptr; };
  BattleKinds::bind(BattleType::PVE, {.canSkip = canSkip, .again = again, .back = WindowName::MATCH_VIEW});
}

Request<P10411, U10411> MatchFacade::buyAttempts{{.done = "购买成功"}};

void MatchFacade::openBox(const MatchBoxVo& box, BitmapButton* button) {
  P10410 request;
  request.id = box.chapterId, request.type = box.type, request.star = box.star;
  boxes.send(request, button);
}

void MatchFacade::sweep(int stepId, bool all) { sweeps.send({.levelId = static_cast<uint32_t>(stepId), .type = all ? 2u : 1u}); }
