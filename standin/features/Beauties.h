#pragma once
#include "game/tables/Attributes.h"
#include "standin/Player.h"

namespace standin {
GoodsAttrVo beautyBonus(Player& player);  // what his beauties add to each hero of the army
}
