#pragma once
#include "features/boss/worldBoss/WorldBossArmy.h"
#include "game/effects/ParticleEffectNew.h"

// The players' armies on the map, and where their blows fall. Only the player's own is what it seems: it attacks when it arrives.
class WorldBossArmyLayer : public Sprite {
 public:
  void setFigures(const std::vector<Ref<Texture>>& figures);
  void update();  // the map opens
  void step(Seconds passed);
  void mainRoleStartMove();
  void mainRoleReviving();  // it stands at its start until it may march
  bool isUnderWay() const { return roleItem_ && roleItem_->isUnderWay(); }
  size_t armies() const { return armyList_.size(); }
  const char* kind() const override { return "WorldBossArmyLayer"; }

 private:
  WorldBossArmy& roleItem();
  Ref<WorldBossArmy> newFigure();
  void addArmy();
  void send(WorldBossArmy& army);
  void arrive();
  void burst();
  void burstPlayed(const Ref<ParticleEffectNew>& effect);

  std::vector<Ref<Texture>> figures_;
  std::vector<Ref<WorldBossArmy>> armyList_, idle_;
  std::vector<Ref<ParticleEffectNew>> idleBursts_;
  Ref<WorldBossArmy> roleItem_;
  Seconds nextArmy_, nextBurst_, echo_;
};
