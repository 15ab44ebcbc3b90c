#include "features/boss/worldBoss/WorldBossArmyLayer.h"

#include "features/boss/worldBoss/WorldBoss.h"
#include "game/core/GameManager.h"
#include "game/core/ScreenType.h"
#include "game/effects/ParticleType.h"
#include "game/window/Alert.h"
#include "runtime/core/Random.h"

namespace {
constexpr Seconds betweenArmies = 0.2, betweenBursts = 1.5, never = -1;

// True once each time that it runs out. However long nobody has looked, nothing is made up for.
bool runsOut(Seconds& left, Seconds passed) {
  if (left.count <= 0) return false;
  left = left - passed;
  return left.count <= 0;
}

template <class T>
Ref<T> takeFrom(std::vector<Ref<T>>& idle) {
  if (idle.empty()) return {};
  const Ref<T> taken = idle.back();
  idle.pop_back();
  return taken;
}
}  // namespace

void WorldBossArmyLayer::setFigures(const std::vector<Ref<Texture>>& figures) {
  figures_ = figures;
  for (const auto* armies : {&armyList_, &idle_})
    for (const auto& army : *armies) army->setFigures(figures_);
  if (roleItem_) roleItem_->setFigures(figures_);
}

void WorldBossArmyLayer::update() {
  for (const auto& army : armyList_) send(*army);
  nextArmy_ = betweenArmies, nextBurst_ = betweenBursts, echo_ = never;
  if (armyList_.size() < WorldBossRule::ARMY_MAX_NUM) addArmy();
  mainRoleReviving();
}

Ref<WorldBossArmy> WorldBossArmyLayer::newFigure() {
  if (Ref<WorldBossArmy> army = takeFrom(idle_)) return army;
  auto army = make<WorldBossArmy>();
  army->setFigures(figures_);
  return army;
}

void WorldBossArmyLayer::addArmy() {
  armyList_.push_back(newFigure());
  send(add(armyList_.back()));
}

void WorldBossArmyLayer::send(WorldBossArmy& army) {
  army.update(WorldBossRule::getRandomPath(), WorldBossFacade::dataManager.randomName(), ColorUtils::YELLOW);
  army.startRun();
}

WorldBossArmy& WorldBossArmyLayer::roleItem() {
  if (!roleItem_) {
    roleItem_ = newFigure();
    roleItem_->update(WorldBossRule::getMainRolePath(), GameManager::playerVo->playerName, ColorUtils::GREEN);
    add(roleItem_);
  }
  return *roleItem_;
}

void WorldBossArmyLayer::mainRoleReviving() {
  roleItem().backToStart();
  roleItem().startStand(static_cast<double>(WorldBossFacade::dataManager.worldBossInfo.reviveTime()));
}

void WorldBossArmyLayer::mainRoleStartMove() {
  if (!roleItem().isRunning() && !roleItem().isEndPoint()) roleItem().startRun();
}

void WorldBossArmyLayer::step(Seconds passed) {
  for (const auto& army : armyList_) army->step(passed);
  std::erase_if(armyList_, [this](const Ref<WorldBossArmy>& army) {
    if (!army->isEndPoint()) return false;
    army->removeFromParent();
    idle_.push_back(army);
    return true;
  });
  if (runsOut(nextArmy_, passed)) nextArmy_ = betweenArmies, addArmy();
  if (runsOut(echo_, passed)) burst();
  if (runsOut(nextBurst_, passed)) nextBurst_ = betweenBursts, echo_ = Random::between(0.1, 0.4), burst();
  if (!roleItem_) return;
  roleItem_->step(passed);
  if (roleItem_->isRunning() && roleItem_->isEndPoint()) arrive();
}

// What follows is the server's: a battle, or at once the next time to wait.
void WorldBossArmyLayer::arrive() {
  roleItem_->startStand(0);
  Alert::closeAlert();
  WorldBossFacade::attack();
}

void WorldBossArmyLayer::burst() {
  Ref<ParticleEffectNew> effect = takeFrom(idleBursts_);
  if (!effect) effect = make<ParticleEffectNew>(ParticleType::WORLDBOSS_SKILL_32700, true);
  const float scale = ScreenType::scale_1138_640();
  effect->moveTo(static_cast<float>(Random::unit()) * 880 * scale, (226 + static_cast<float>(Random::unit()) * 410) * scale);
  add(effect);
  effect->createParticle({this, [this, played = WeakRef<ParticleEffectNew>(effect)] { burstPlayed(played.lock()); }});
}

void WorldBossArmyLayer::burstPlayed(const Ref<ParticleEffectNew>& effect) {
  if (!effect) return;
  effect->removeFromParent();
  idleBursts_.push_back(effect);
}
