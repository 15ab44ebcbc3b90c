#pragma once
#include "game/goods/GoodsItemVo.h"

// The attributes that the tables give a hero or a piece of equipment.
namespace HeroAttrCount {
GoodsAttrVo getHeroAttr(const GoodsItemVo& hero);
}

namespace EquipAttrCount {
GoodsAttrVo getEquipAttr(const GoodsItemVo& equip);  // by its level and its refine level
std::string lines(const GoodsItemVo& equip);         // one for each attribute that it gives
}  // namespace EquipAttrCount
