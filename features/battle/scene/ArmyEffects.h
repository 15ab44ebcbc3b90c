#pragma once
#include "features/battle/FieldUnit.h"
#include "features/battle/scene/ActionRule.h"
#include "game/effects/BaseEffect.h"
#include "game/effects/ParticleEffectNew.h"

// What skills and buffs show on one unit, below and above its figures.
class ArmyEffects : public Object {
 public:
  ArmyEffects(Sprite& below, Sprite& above) : below_(below), above_(above) {}

  bool playSkill(const SkillRow& skill, FieldUnit::SkillEffect kind, DirectionType direction);  // false: it has none
  Callback<> hitPlayed;  // by each hit, also by those that end with the unit
  void addBuff(int buffId);
  void keepBuffs(const std::vector<U10521CBuffs>& ids);  // the others end
  void step(Milliseconds passed);
  void clear();

 private:
  void ended(const Ref<ParticleEffectNew>& effect, bool isHit);

  Sprite& below_;
  Sprite& above_;
  std::vector<Ref<ParticleEffectNew>> hits_, others_;  // that play
  std::map<int, Ref<BaseEffect>> buffs_;               // by buff id
};
