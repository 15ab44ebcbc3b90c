#pragma once
#include <map>
#include <vector>

#include "features/battle/FieldUnit.h"
#include "game/core/GameDataManager.h"

// The units on the field, and the records of both sides, which stay when a unit has fallen.
class BattleArmyDataManager : public IDataManager {
 public:
  using Units = std::map<int, Ref<FieldUnit>>;  // by unit id
  using Records = std::map<int, Ref<ArmyVo>>;

  void addOneArmy(const Ref<FieldUnit>& unit);  // in the place of one that has its id
  void removeOneArmy(const FieldUnit& unit);    // it leaves the field
  void removeOneArmy2(int id);                  // it has died: no longer sorted, nobody's obstacle
  Ref<FieldUnit> getOneArmy(int id) const;      // null when it isn't on the field
  Ref<ArmyVo> getOneArmyVo(int id) const;       // of both sides; null when there is none
  void setToOrder() const;                      // numbers the turns

  const Units& allArmies() const { return units_; }
  const Records& selfAllDic() const { return selfRecords_; }
  const Records& enemyAllDic() const { return enemyRecords_; }
  std::vector<Ref<FieldUnit>> armyLists;  // the living, as they are drawn

  void removeAllArmy();
  void dispose() override;

 private:
  Units units_;
  Records selfRecords_, enemyRecords_;
};
