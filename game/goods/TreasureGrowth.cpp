/*
 * Looks up in one growth table what a swallowed treasure is worth and what a level costs, and
 * turns gained experience into levels.
 */
#include "game/goods/TreasureGrowth.h"

#include "game/tables/Growth.h"

int TreasureGrowth::expOf(const GoodsItemVo& swallowed) {
  return equipUpGem.row(swallowed.goodsType, swallowed.quality, swallowed.lev()).soulExp;
}

int TreasureGrowth::expNeed(const GoodsItemVo& treasure, int level) {
  return equipUpGem.row(treasure.goodsType, treasure.quality, level).expNeed;
}

TreasureGrowth TreasureGrowth::after(const GoodsItemVo& treasure, int gained) const {
  TreasureGrowth grown = *this;
  if (gained <= 0) return grown;
  grown.exp += gained;
  // If the next two levels need 100 and 150, a gain of 260 from 0 gives both and leaves 10. A need
  // of 0 ends the climb, and what is left stays in exp.
  for (int need = 0; (need = expNeed(treasure, grown.level)) > 0 && grown.exp >= need; ++grown.level) grown.exp -= need;
  return grown;
}
