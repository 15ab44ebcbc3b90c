#include "features/battle/BattleFacade.h"

#include "features/battle/BattleInitManager.h"
#include "features/battle/BattleMsg.h"
#include "features/battle/embattle/EmbattleView.h"
#include "features/battle/grid/Grid.h"
#include "features/battle/play/BattlePlayManager.h"
#include "features/battle/scene/BattleSceneView.h"
#include "features/battle/settlement/Settlement.h"
#include "features/battle/throughEmbattle/ThroughEmbattleAlert.h"
#include "features/battle/throughEmbattle/ThroughEmbattlePanel.h"
#include "game/core/GameEvent.h"
#include "game/protocol/TreasurePlunder.h"
#include "game/socket/GameSocketManager.h"
#include "game/sound/GameSoundManager.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/Alert.h"
#include "game/window/LoadingWindow.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

namespace {
BattleDataManager& data() { return BattleFacade::dataManager; }

void leaveBattle() {
  const bool wasShown = data().isBattleScene;
  WindowManager::closeWindow(WindowName::BATTLE_SCENE_VIEW);
  WindowManager::closeWindow(WindowName::EMBATTEL_VIEW);
  if (wasShown) WindowManager::disposeWindow();
}

// A battle that is still shown makes room for the next one.
void headerCame(const U10510& header) {
  App::gameBus.sendMsg(WorldBossMsg::WORLD_BOSS_END_STOP);
  BattleUtils::battleEnd();
  if (data().isBattleScene) leaveBattle();
  data().clear();
  data().u10510 = header;
  data().isBattle = true;
  data().backWindow = BattleRequest::takeBack();
  if (data().backWindow.empty()) data().backWindow = BattleKinds::current().back;
  BattleFacade::embattle.setData(header);
  App::gameBus.sendMsg(BattleMsg::RECEIVE_ONE_BATTLE_DATA);
}

void battleOver(const U10530& result) {
  enum { LOST, WON, LEFT };
  const bool hasHeader = data().u10510.has_value();
  BattleUtils::battleEnd();
  if (!hasHeader || result.ret >= LEFT) {
    GameSoundManager::getInstance().playBgSound();
    return App::gameBus.sendMsg(BattleMsg::EXIT_BATTLE);
  }
  SettlementFacade::dataManager.setData(result);
  const BattleKind& kind = BattleKinds::current();
  if (kind.ended) return kind.ended(result);
  BattleUtils::showResult(result.ret == LOST && kind.defeat ? kind.defeat : kind.result);
}

// A replay ends here, since the server has told its result already.
void stepEnded(int playIdx) {
  const bool isLast = data().isReplay() && data().isResultKnown;
  isLast ? BattleUtils::endReplay() : BattleRequest::battlePlayList(playIdx);
}

// Tells the player why the server has refused.
template <class Reply>
void toastRefusals() {
  App::socket.addCMD<Reply>([](const Reply& reply) {
    if (reply.ret == 1) return;
    LoadingWindow::close();
    Message::show(reply.msg);
  });
}

template <class PlayedMessage>
void queue() {
  App::socket.addCMD<PlayedMessage>(
      [](const PlayedMessage& message) { App::gameBus.sendMsg(BattleMsg::SERVER_ATTACK_LIST, PlayMessage(message)); });
}

void registerRequests() {
  toastRefusals<U10505>();
  toastRefusals<U10518>();
  toastRefusals<U10549>();
  App::socket.addCMD<U10506>([](const U10506& reply) {
    if (reply.ret == 1) return;
    LoadingWindow::close();
    Message::show(reply.msg);
    Alert::showMsg(reply.msg);
  });
  App::socket.addCMD<U10545>([](const U10545& reply) {
    LoadingWindow::close();
    if (reply.ret != 1) Alert::showMsg(reply.msg);
  });
  App::socket.addCMD<U10544>([](const U10544& reply) {
    LoadingWindow::close();
    if (reply.ret == 1) return;
    Message::show(reply.msg);
    BattleUtils::battleEnd();
  });
  App::socket.addCMD<U11810>([](const U11810& notice) {
    if (notice.ret) data().backWindow = WindowName::SNATCH_VIEW;
  });
}

void registerBattle() {
  App::socket.addCMD<U10510>(&headerCame);
  App::socket.addCMD<U10511>([](const U10511& lineUp) {
    if (!data().isBattle) return;
    BattleFacade::embattle.attackList(lineUp);
    battleInitManager.prepareBattle();
  });
  App::socket.addCMD<U10519>([](const U10519& armed) {
    App::gameBus.sendMsg(BattleUiMsg::UNIQUE_SKILL_SELECT, static_cast<int>(armed.unitId), static_cast<int>(armed.fury));
  });
  App::socket.addCMD<U10528>([](const U10528& pool) {
    data().setFuryTotal(static_cast<int>(pool.atkFury));
    if (data().isAutoSkill) App::gameBus.sendMsg(BattleUiMsg::BATTLE_AUTO_SKILL);
  });
  App::socket.addCMD<U10530>(&battleOver);
  App::socket.addCMD<U10531>([](const U10531& result) {
    data().isResultKnown = true;
    SettlementFacade::dataManager.setData(result);
  });
}
}  // namespace

void BattleFacade::init() {
  registerRequests();
  registerBattle();
  queue<U10513>(), queue<U10521>(), queue<U10522>(), queue<U10523>(), queue<U10526>(), queue<U10527>(), queue<U10529>();

  App::gameBus.registerMsg(BattleMsg::RECEIVE_ONE_BATTLE_DATA, {&battleInitManager, &BattleInitManager::initBattle});
  App::gameBus.registerMsg(BattleMsg::EXIT_BATTLE, &leaveBattle);
  App::gameBus.registerMsg(BattleMsg::ONE_STEP_END, &stepEnded);
  App::gameBus.registerMsg(BattleMsg::START_A_PATH, &Grid::startAStarMove);
  App::gameBus.registerMsg(GameEvent::CONNECTION_LOST, &BattleUtils::battleEnd);
  BattleSceneView::regist();  // before the queue, so that the controls hear of the start first
  battlePlayManager.registerEvent();
  WindowManager::bind<EmbattleView>(WindowName::EMBATTEL_VIEW);
  WindowManager::bind<ThroughEmbattlePanel>(WindowName::THROUGH_EMBATTLE_PANEL);
  WindowManager::bind<ThroughEmbattleAlert>(WindowName::THROUGH_EMBATTLE_ALERT);
  BattleKinds::bind(BattleType::PVS, {.linesUp = false});
}
