#pragma once
#include "game/goods/GoodsItemVo.h"

// The attributes that polishing gives a piece of equipment.
namespace PolishType {
inline constexpr int HEALTH = 1, ATTACK = 2, DEFENCE = 3, CRITICAL = 4, BLOCK = 5;
const char* getPolishName(uint32_t type);  // "" for any other
}  // namespace PolishType

namespace PolishUtils {
double weight(uint32_t type);  // of one point in the score
Amount getPolishScore(const std::vector<GoodsPolishVo>& list);
}  // namespace PolishUtils
