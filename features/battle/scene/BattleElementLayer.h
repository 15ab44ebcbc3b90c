#pragma once
#include "features/battle/FieldUnit.h"

// The units on the field, in front of each other as they stand.
class BattleElementLayer : public Sprite {
 public:
  void update();  // all of a new battle
  void addElement(const Ref<ArmyVo>& record);
  void playDropItemEffect(const U10521Drop& drop, TileVo cell);
  void step(Milliseconds passed);
  void sequenceDepth();
  const char* kind() const override { return "BattleElementLayer"; }

 private:
  Sprite& signs_ = add(make<Sprite>());  // what is to be read of the units
  Sprite& spoils_ = add(make<Sprite>());
};
