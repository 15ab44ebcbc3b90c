#pragma once
#include "game/goods/GoodsItemVo.h"

// How treasures rise: by the experience of others that they swallow.
struct TreasureGrowth {
  int level = 0, exp = 0;  // exp: towards the next level

  static int expOf(const GoodsItemVo& swallowed);
  static int expNeed(const GoodsItemVo& treasure, int level);           // for the next one; 0 when it is the highest
  TreasureGrowth after(const GoodsItemVo& treasure, int gained) const;  // whatever its cap
};
