#pragma once
#include "features/battle/controls/BattleActionItem.h"
#include "game/ui/ProgressBar.h"

// The own heroes above their common fury. On the screen they keep their places; in the list who has acted goes to the end, so
// that skills are let go in turn.
class BattleActionView : public Sprite {
 public:
  BattleActionView();
  void update();                                               // a battle opens
  std::optional<Point> getBattleActionPoint(int index) const;  // the middle of a hero in the list
  float heroScale() const { return row_.scaleX(); }
  void clear();
  const char* kind() const override { return "BattleActionView"; }

 private:
  void sellItemChange(int unitId);
  void furyChange(int fury);
  void uniqueSkillSelect(int unitId, int fury);
  void autoSkill();
  void armyDeath(int unitId);
  void placeHeroes();
  Ref<BattleActionItem> getOneItem(int unitId) const;

  ProgressBar& furyBar_;
  Sprite& row_ = add(make<Sprite>());
  std::vector<Ref<BattleActionItem>> items_;
  Ref<BattleActionItem> current_;
};
