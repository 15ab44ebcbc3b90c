#pragma once
#include "game/tables/Attributes.h"
#include "standin/Player.h"

namespace standin {
GoodsAttrVo talesBonus(Player& player, int troop);  // what his achievements add to each hero who leads such troops
}
