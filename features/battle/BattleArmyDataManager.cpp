/*
 * Keeps the field's units by id and, apart from that, in a list of those still sorted and drawn.
 * The records of both sides are filled as units are added and emptied only by dispose(), so they
 * still answer once a unit is gone. Turn numbers are worked out from the units on the field.
 */
#include "features/battle/BattleArmyDataManager.h"

#include <algorithm>

#include "features/battle/BattleMsg.h"
#include "game/core/App.h"

void BattleArmyDataManager::addOneArmy(const Ref<FieldUnit>& unit) {
  const Ref<ArmyVo>& record = unit->armyVo();
  // Without this the former unit would lose its entry in the map but stay in the list.
  if (const Ref<FieldUnit> former = getOneArmy(record->id)) removeOneArmy(*former);
  units_[record->id] = unit;
  armyLists.push_back(unit);
  // A unit of neither side is on the field but gets no record, and no change of hit points is
  // announced.
  if (record->belongType != ATTACK_SIDE && record->belongType != DEFEND_SIDE) return;
  (record->belongType == ATTACK_SIDE ? selfRecords_ : enemyRecords_)[record->id] = record;
  App::gameBus.sendMsg(BattleUiMsg::HP_CHANGE);
}

void BattleArmyDataManager::removeOneArmy(const FieldUnit& unit) {
  const auto found = units_.find(unit.armyVo()->id);
  // Only the very unit that holds the id is removed; one that has been replaced can't take its
  // successor away.
  if (found == units_.end() || !(found->second == &unit)) return;
  // This reference keeps the unit alive while both containers let go of it.
  const Ref<FieldUnit> gone = found->second;
  units_.erase(found);
  std::erase(armyLists, gone);
  gone->removeFromParent();
  gone->dispose();
}

void BattleArmyDataManager::removeOneArmy2(int id) {
  std::erase_if(armyLists, [&](const Ref<FieldUnit>& unit) { return unit->armyVo()->id == id; });
}

Ref<FieldUnit> BattleArmyDataManager::getOneArmy(int id) const {
  const auto found = units_.find(id);
  return found == units_.end() ? nullptr : found->second;
}

Ref<ArmyVo> BattleArmyDataManager::getOneArmyVo(int id) const {
  for (const Records* side : {&selfRecords_, &enemyRecords_}) {
    if (const auto found = side->find(id); found != side->end()) return found->second;
  }
  return nullptr;
}

// By the places of the line-up, one side after the other. Buildings and units without a place have no turn.
void BattleArmyDataManager::setToOrder() const {
  std::vector<Ref<ArmyVo>> sides[2];
  for (const auto& [id, unit] : units_) {
    const Ref<ArmyVo>& record = unit->armyVo();
    // The index needs the two sides to be numbered 1 and 2.
    if (record->belongType == ATTACK_SIDE || record->belongType == DEFEND_SIDE) sides[record->belongType - 1].push_back(record);
  }
  for (auto& side : sides) std::ranges::stable_sort(side, {}, [](const Ref<ArmyVo>& unit) { return unit->posIdx; });
  int number = 0;
  // The sides take turns until the longer one is through: a, b, c against d gives a = 1, d = 2, b
  // = 3, c = 4. Who doesn't act gets 0 and uses up no number.
  for (size_t i = 0; i < std::max(sides[0].size(), sides[1].size()); ++i) {
    for (const auto& side : sides) {
      if (i >= side.size()) continue;
      const bool acts = side[i]->elementType == UnitType::FIGHT && side[i]->posIdx > 0;
      units_.at(side[i]->id)->setToOrder(acts ? ++number : 0);
    }
  }
}

void BattleArmyDataManager::removeAllArmy() {
  // Goes through a copy, since removeOneArmy() erases from the map itself.
  for (const auto& [id, unit] : Units(units_)) removeOneArmy(*unit);
}

void BattleArmyDataManager::dispose() {
  removeAllArmy();
  selfRecords_.clear(), enemyRecords_.clear();
}
