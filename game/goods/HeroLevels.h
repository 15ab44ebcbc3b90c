#pragma once
#include "game/goods/GoodsItemVo.h"

// How far devoured heroes take another. The client foretells by this what the server does.
struct HeroLevel {
  int lev = 1, exp = 0;  // exp: gathered for the next level
  bool operator==(const HeroLevel&) const = default;
};

namespace HeroLevels {
int worth(int quality, int lev);  // the experience that such a hero gives
// Nobody passes `highest`: what he gains there beyond the need of its level is lost.
HeroLevel after(int quality, HeroLevel now, int gained, int highest);
int price(int quality, int from, int to);  // silver for the levels passed; for one when he passes none
}  // namespace HeroLevels
