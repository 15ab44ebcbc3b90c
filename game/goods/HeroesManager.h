#pragma once
#include "game/goods/BagManager.h"

// The names of the troops, and the player's heroes in the army.
namespace HeroesManager {
std::string getArmyTypeName(int troop, bool spaced = false);  // "刀兵", spaced "刀 兵"; "" for no troop
bool getIsExistMilitaryByBaseId(int32_t baseId);
std::vector<Ref<GoodsItemVo>> getInMilitaryTroop();  // in the army's order
}  // namespace HeroesManager
