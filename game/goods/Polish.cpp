#include "game/goods/Polish.h"

#include <cmath>

const char* PolishType::getPolishName(uint32_t type) {
  constexpr const char* names[] = {"", "兵力", "攻击", "防御", "暴击", "格挡"};
  return type < std::size(names) ? names[type] : "";
}

double PolishUtils::weight(uint32_t type) {
  constexpr double weights[] = {0, 1, 1.96, 1.5, 2.1, 2.1};
  return type < std::size(weights) ? weights[type] : 0;
}

int PolishUtils::getPolishScore(const std::vector<GoodsPolishVo>& list) {
  double score = 0;
  for (const GoodsPolishVo& polish : list) score += polish.value * weight(polish.type);
  return static_cast<int>(std::floor(score));
}
