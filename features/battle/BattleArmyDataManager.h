#pragma once
#include <map>
#include <vector>

#include "features/battle/FieldUnit.h"
#include "game/core/GameDataManager.h"

// The units on the field: their sprites, and the records of both sides, which stay when a unit has fallen.
class BattleArmyDataManager : public IDataManager {
 public:
  using Units = std::map<int, Ref<FieldUnit>>;  // by unit id
  using Records = std::map<int, Ref<ArmyVo>>;

  void addOneArmy(const Ref<FieldUnit>& unit);
  void removeOneArmy(const Ref<FieldUnit>& unit);   // it leaves the field
  void removeOneArmy2(const Ref<FieldUnit>& unit);  // it has died: no longer sorted, nobody's obstacle
  Ref<FieldUnit> getOneArmy(int id) const;          // null when it isn't on the field
  Ref<ArmyVo> getOneArmyVo(int id) const;           // of both sides; null when there is none
  void setToOrder();                                // numbers the turns

  const Units& self() const { return self_; }
  const Units& enemy() const { return enemy_; }
  const Units& armyAlls() const { return armyAlls_; }
  const Records& selfAllDic() const { return selfRecords_; }
  const Records& enemyAllDic() const { return enemyRecords_; }
  std::vector<Ref<FieldUnit>> armyLists;  // the living, as they are drawn

  void removeAllArmy();
  void clearData();
  void dispose() override;

 private:
  Units self_, enemy_, armyAlls_;
  Records selfRecords_, enemyRecords_;
};
