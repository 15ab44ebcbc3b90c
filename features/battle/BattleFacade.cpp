/*
 * Ties the server's battle messages to the client's parts. A header replaces the former battle and
 * is announced on the bus, which starts the loading; the confirmed line-up lets that go on to the
 * field. The blows then pass to the player of the fight as one kind of message, and each finished
 * step is reported back, until a result ends the battle. The state that all of this shares lies in
 * BattleFacade::dataManager.
 */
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
#include "game/protocol/BattlePlay.h"
#include "game/protocol/TreasurePlunder.h"
#include "game/socket/GameSocketManager.h"
#include "game/sound/GameSoundManager.h"
#include "game/tables/TypeCodes.h"
#include "game/tips/TipsManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Battle.h"
#include "game/window/names/Contests.h"

namespace {
BattleDataManager& data() { return BattleFacade::dataManager; }

// Whoever leaves a battle that still goes on gives it up.
void leaveBattle() {
  if (data().isBattle) App::socket.send(P10530());
  BattleUtils::battleEnd();
  // Read before the scene closes and before clear(), which resets hasResult.
  const bool wasShown = data().isBattleScene || data().hasResult;
  WindowManager::closeWindow(WindowName::BATTLE_SCENE_VIEW);
  WindowManager::closeWindow(WindowName::EMBATTLE_VIEW);
  if (wasShown) WindowManager::disposeWindow();
  data().clear();
}

// A battle that is still shown makes room for the next one.
void headerCame(const U10510& header) {
  const std::string back = BattleFacade::begun();
  App::gameBus.sendMsg(WorldBossMsg::WORLD_BOSS_END_STOP);
  BattleUtils::battleEnd();
  leaveBattle();
  // Stored only after leaveBattle(), whose clear() would drop it again.
  data().u10510 = header;
  data().isBattle = true;
  // current() finds the kind by the type in the stored header, so the header has to be in place by
  // now.
  data().backWindow = back.empty() ? BattleKinds::current().back : back;
  BattleFacade::embattle.setData(header);
  // Comes last: initBattle(), which it calls, goes through the units that setData() has just been
  // given.
  App::gameBus.sendMsg(BattleMsg::RECEIVE_ONE_BATTLE_DATA);
}

void battleOver(const U10530& result) {
  enum { LOST, WON, LEFT };
  const bool hasHeader = data().u10510.has_value();
  BattleUtils::battleEnd();
  // A result without a header, or with a ret of 2 or more, shows no window: the music returns and
  // the battle is left.
  if (!hasHeader || result.ret >= LEFT) {
    GameSoundManager::getInstance().playBgSound();
    return BattleUtils::leave();
  }
  // Set before the mode takes over or a window opens, so that either finds the result there.
  SettlementFacade::dataManager.setData(result);
  const BattleKind& kind = BattleKinds::current();
  if (kind.ended) return kind.ended(result);
  // A defeat falls back to the usual result window when its kind names none of its own.
  BattleUtils::showResult(result.ret == LOST && kind.defeat ? kind.defeat : kind.result);
}

// A replay ends here, since the server has told its result already.
void stepEnded(int playIdx) {
  const bool isLast = data().isReplay() && data().isResultKnown;
  isLast ? BattleUtils::endReplay() : App::socket.send(P10525{.playIdx = static_cast<uint32_t>(playIdx)});
}

// Wraps one type of message into the variant, so that all types share one bus message and reach
// the listeners in the order of arrival. The type must be one of PlayMessage's, or this doesn't
// compile.
template <class PlayedMessage>
void queue() {
  App::socket.addCMD<PlayedMessage>(
      [](const PlayedMessage& message) { App::gameBus.sendMsg(BattleMsg::SERVER_ATTACK_LIST, PlayMessage(message)); });
}

void registerBattle() {
  App::socket.addCMD<U10510>(&headerCame);
  App::socket.addCMD<U10511>([](const U10511& lineUp) {
    // Waiting ends with any line-up that comes in, but one that arrives after the battle's end is
    // otherwise dropped.
    BattleFacade::answered();
    if (!data().isBattle) return;
    BattleFacade::embattle.attackList(lineUp);
    battleInitManager.prepareBattle();
  });
  App::socket.addCMD<U10515>([](const U10515& reply) {
    if (reply.ret != 1) Message::answer(reply);
  });
  App::socket.addCMD<U10516>([] {});
  App::socket.addCMD<U10519>([](const U10519& armed) {
    App::gameBus.sendMsg(BattleUiMsg::UNIQUE_SKILL_SELECT, static_cast<int>(armed.unitId), static_cast<int>(armed.fury));
  });
  App::socket.addCMD<U10528>([](const U10528& pool) {
    // The total is set before skills are asked for, so that whoever hears the second message reads
    // the new pool.
    data().setFuryTotal(static_cast<int>(pool.atkFury));
    if (data().isAutoSkill) App::gameBus.sendMsg(BattleUiMsg::BATTLE_AUTO_SKILL);
  });
  App::socket.addCMD<U10530>(&battleOver);
  App::socket.addCMD<U10531>([](const U10531& result) {
    // From now on stepEnded() closes a replay instead of reporting the step. The result is stored
    // before awaitLast(), which may lead to that end.
    data().isResultKnown = true;
    SettlementFacade::dataManager.setData(result);
    battlePlayManager.awaitLast();
  });
  App::socket.addCMD<U11810>([](const U11810& notice) {
    if (notice.ret) data().backWindow = WindowName::SNATCH_VIEW;
  });
}
}  // namespace

void BattleFacade::init() {
  registerBattle();
  // The same seven types as in PlayMessage; one that is added there needs its call here.
  queue<U10513>(), queue<U10521>(), queue<U10522>(), queue<U10523>(), queue<U10526>(), queue<U10527>(), queue<U10529>();

  App::gameBus.registerMsg(BattleMsg::RECEIVE_ONE_BATTLE_DATA, {&battleInitManager, &BattleInitManager::initBattle});
  App::gameBus.registerMsg(BattleMsg::EXIT_BATTLE, &leaveBattle);
  App::gameBus.registerMsg(BattleMsg::ONE_STEP_END, &stepEnded);
  App::gameBus.registerMsg(BattleMsg::START_A_PATH, &Grid::startAStarMove);
  App::gameBus.registerMsg(GameEvent::CONNECTION_LOST, &BattleUtils::battleEnd);
  BattleSceneView::regist();  // before the queue, so that the controls hear of the start first
  battlePlayManager.registerEvent();
  WindowManager::bind<EmbattleView>(WindowName::EMBATTLE_VIEW);
  WindowManager::bind<ThroughEmbattlePanel>(WindowName::THROUGH_EMBATTLE_PANEL);
  WindowManager::bind<ThroughEmbattleAlert>(WindowName::THROUGH_EMBATTLE_ALERT);
  // The editor works on the units of a header, so it is held back while there is none.
  WindowManager::setGuard(WindowName::EMBATTLE_VIEW, [] { return dataManager.u10510.has_value(); });
  TipsManager::leaveScene = &BattleUtils::leave;
  // Has no editor: once its units are loaded, an empty line-up goes out and the server's places
  // hold.
  BattleKinds::bind(BattleType::PVS, {.linesUp = false});
}
