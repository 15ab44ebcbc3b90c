/*
 * Defines the seven tables of returned goods, all read at start, and turns the count columns of
 * two of them into reward lists.
 */
#include "game/tables/Reborn.h"

#include "game/tables/TypeCodes.h"

decltype(rebornAdvance) rebornAdvance{"reborn_advance"};
decltype(rebornStrength) rebornStrength{"reborn_strength"};
decltype(rebornReEqm) rebornReEqm{"reborn_re_eqm"};
decltype(rebornCard) rebornCard{"reborn_card"};
decltype(rebornTreasure) rebornTreasure{"reborn_treasure"};
decltype(rebornTroop) rebornTroop{"reborn_troop"};
decltype(rebornUpstar) rebornUpstar{"reborn_upstar"};

namespace {
struct Item {
  uint32_t baseId, level;
  int32_t count;
};

std::vector<RewardTuple> rewards(std::initializer_list<Item> items) {
  std::vector<RewardTuple> given;
  for (const Item& item : items) {
    // Counts of zero or less are left out, which also keeps a negative one from becoming a huge
    // unsigned number.
    if (item.count > 0) given.push_back({GoodsType::ITEM, item.baseId, item.level, static_cast<uint32_t>(item.count)});
  }
  return given;
}
}  // namespace

std::vector<RewardTuple> RebornCardRow::expCard() const {
  // With card5 = 3 and the other counts 0, the list is the single reward {ITEM, 15700, 5, 3}.
  return rewards({{15700, 5, card5}, {15701, 10, card10}, {15702, 15, card15}, {15703, 35, card35}});
}

std::vector<RewardTuple> RebornTreasureRow::expEquip() const {
  return rewards({{36000, 10, treasure10}, {36001, 35, treasure35}});
}
