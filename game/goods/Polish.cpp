#include "game/goods/Polish.h"

#include <cmath>

const char* PolishType::getPolishName(uint32_t type) {
  constexpr const char* names[] = {"", "兵力", "攻击", "防御", "暴击", "格挡"};
  return type < std::size(names) ? names[type] : "";
}

double PolishUtils::weight(uint32_t type) {
  return type >= 1 && type <= std::size(GoodsAttrVo::worth) ? GoodsAttrVo::worth[type - 1] : 0;
}

Amount PolishUtils::getPolishScore(const std::vector<GoodsPolishVo>& list) {
  double score = 0;
  for (const GoodsPolishVo& polish : list) score += polish.value * weight(polish.type);
  return static_cast<Amount>(std::floor(score));
}
