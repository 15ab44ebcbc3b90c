/*
 * Runs the stage of a battle from its opening to its clearing. open lays out field and controls,
 * and two frames later playOpening shows an intro or a particle; either one ends in openingPlayed,
 * which hides the grid marks and marks the battle as started. While the window is shown, bus
 * messages add and remove units, reorder them and shake the view, and step drives the units with
 * the frames. clearArmy and clear take it all down.
 */
#include "features/battle/scene/BattleSceneView.h"

#include "features/battle/BattleFacade.h"
#include "features/battle/BattleMsg.h"
#include "features/battle/scene/BattleSkillPools.h"
#include "game/effects/ParticleType.h"
#include "game/sound/GameSoundManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Battle.h"
#include "runtime/core/Random.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr Milliseconds betweenShakes = 1000;
}  // namespace

void BattleSceneView::regist() {
  WindowManager::bind<BattleSceneView>(WindowName::BATTLE_SCENE_VIEW);
  WindowManager::setGuard(WindowName::BATTLE_SCENE_VIEW, [] { return BattleFacade::dataManager.isBattle; });
}

BattleSceneView::BattleSceneView() {
  BattleElementLayer& elements = field_.elements();
  BattleFacade::dataManager.elementLayer = elements;
  hearWhileShown(BattleMsg::SCENE_SHAKE, {this, &BattleSceneView::shake});
  hearWhileShown(BattleUiMsg::BATTLE_INFO_SWITCH, {this, &BattleSceneView::battleInfoSwitch});
  hearWhileShown(BattleMsg::ADD_ELEMENT, {&elements, &BattleElementLayer::addElement});
  hearWhileShown(BattleMsg::ARMY_DEAD, {&BattleFacade::armyData, &BattleArmyDataManager::removeOneArmy2});
  hearWhileShown(BattleMsg::CLEAR_SCENE_ARMY, {this, &BattleSceneView::clearArmy});
  hearWhileShown(BattleLayerMsg::UPDATE_DROP_ITEM, {&elements, &BattleElementLayer::playDropItemEffect});
  hearWhileShown(BattleLayerMsg::ARMY_SEQUENCE_DEPTH, {&elements, &BattleElementLayer::sequenceDepth});
}

void BattleSceneView::open() {
  GameSoundManager::getInstance().playBgSound(Random::unit() > 0.5 ? SoundType::battle_fight : SoundType::battle_fight2);
  field_.show(BattleFacade::dataManager.mapData.value_or(MapData()));
  field_.elements().update();
  uiLayer_.update();
  App::timer.doFrameOnce(2, {this, &BattleSceneView::playOpening});
  App::timer.doFrameLoop(1, {this, &BattleSceneView::step});
  BattleFacade::dataManager.isBattleScene = true;
}

void BattleSceneView::playOpening() {
  // A kind of battle with a gate picture gets the banner with its level, so u10510 must be set by
  // then; the others get the start particle.
  if (const char* gate = BattleKinds::current().gate) {
    const auto level = static_cast<int>(BattleFacade::dataManager.u10510->levelId);
    intro_ = make<BattleThroughEffect>(gate, level, Callback<>{this, &BattleSceneView::openingPlayed});
    add(intro_);
    return;
  }
  startParticle_ = make<ParticleEffectNew>(ParticleType::BATTLE_START_20023);
  startParticle_->moveTo(GameManager::viewRect.w / 2, GameManager::viewRect.h / 2);
  add(startParticle_);
  startParticle_->createParticle({this, &BattleSceneView::openingPlayed});
}

void BattleSceneView::openingPlayed() {
  if (startParticle_) startParticle_->dispose();
  startParticle_.reset(), intro_.reset();
  field_.grid().setVisible(false);
  // The battle may have ended while the opening ran; then the fight must not be started.
  if (!BattleFacade::dataManager.isBattle) return;
  BattleFacade::dataManager.isStartBattle = true;
  App::gameBus.sendMsg(BattleMsg::ATTACK_SET_END);
}

void BattleSceneView::step(Seconds passed) { field_.elements().step(Milliseconds(passed)); }

void BattleSceneView::shake() {
  // A shake less than 1000 ms after the last one that ran is dropped. Dropped ones leave shaken_
  // alone, so they do not prolong the wait.
  if (shaken_ && Clock::now() - *shaken_ < betweenShakes) return;
  shaken_ = Clock::now();
  Tween::to(*this, 0.07, {.x = -BattleMoveLayer::shake.x, .y = -BattleMoveLayer::shake.y}).ease(Ease::outSine).yoyo().repeat(3);
}

void BattleSceneView::battleInfoSwitch() {
  const bool show = BattleFacade::dataManager.battleInfoSwitch();
  for (const Ref<FieldUnit>& unit : BattleFacade::armyData.armyLists) unit->setInfoSwitch(show);
}

// The field stays beneath the result.
void BattleSceneView::clearArmy() {
  // Both timers go first, or the opening could still start and step could run on after the units
  // are removed. Disposing the intro drops its callback, so it no longer leads to openingPlayed.
  App::timer.clearTimer({this, &BattleSceneView::step});
  App::timer.clearTimer({this, &BattleSceneView::playOpening});
  if (intro_) intro_->dispose();
  if (startParticle_) startParticle_->dispose();
  startParticle_.reset(), intro_.reset();
  BattleFacade::armyData.removeAllArmy();
  uiLayer_.clear();
}

void BattleSceneView::clear() {
  // clearArmy may have run before on CLEAR_SCENE_ARMY; the references are empty then, so the
  // second run finds no opening to dispose.
  clearArmy();
  BattleUtils::exitBattleScene();
  BattleSkillPools::clearVo();
}
