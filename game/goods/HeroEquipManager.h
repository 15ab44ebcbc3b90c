#pragma once
#include <set>

#include "game/goods/BagManager.h"

// Who wears what, and whether the player has something free or better for a slot. A slot is an ItemType, WEAPON to RIDE.
namespace HeroEquipManager {
Ref<GoodsItemVo> getEquipByWhoDress(const GoodsItemVo& equip);  // the hero of the army, or null
std::set<int32_t> worn();                                       // the ids of all that the army wears
bool getIsHadEquipByType(int slot);
bool getIsBetterEquip(int slot, GoodsAttrVo::Member attr, int32_t attrNum);
bool getIsHadEquipChipCombine(int slot);  // enough chips for a piece
bool getIsBetterEquipChip(int slot, GoodsAttrVo::Member attr, int32_t attrNum);
}  // namespace HeroEquipManager
