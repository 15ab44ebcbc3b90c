#pragma once
#include "features/battle/FieldUnit.h"

// Plays one attack: the cut-in of a fury skill, the strike, and each target's hit. It has ended when every hit has been taken and
// its effect has played.
class BattleSkillPlay : public Object {
 public:
  void play(const Ref<FieldUnit>& actor, const U10521AtkPlay& attack, Callback<> complete);
  void hitEffectEnded();
  void clear() { complete_ = {}; }

 private:
  void strike();
  void faceTargets();
  void flash();
  void land();
  void checkEnd();
  void end();
  void forEachTarget(auto&& act) const;

  WeakRef<FieldUnit> actor_;
  U10521AtkPlay attack_;
  Callback<> complete_;  // empty: nothing plays
  int playing_ = 0;      // hit effects
  bool landed_ = false;
};
