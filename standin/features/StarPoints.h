#pragma once
#include "game/tables/Attributes.h"
#include "standin/Player.h"

namespace standin {

GoodsAttrVo starBonus(Player& player);  // what the stars that the lord has lit add to him

}  // namespace standin
