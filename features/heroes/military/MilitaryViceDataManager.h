#pragma once
#include <array>

#include "game/goods/GoodsItemVo.h"

struct U12300;

// One of the six places for deputies: heroes who don't fight themselves, but keep bonds at work.
struct MilitaryViceHeroVo {
  int idx;       // 1 to 6
  int minLevel;  // of the player, which opens it
  bool isOpen;
  Ref<GoodsItemVo> goodsVo;
  std::string character() const;  // what opens a closed one
};

struct MilitaryViceDataManager {
  void setViceData(const U12300& told);  // places that it doesn't name stay as they were
  std::array<MilitaryViceHeroVo, 6> heroList() const;
  bool isEqualHeroInVice(int32_t baseId) const;  // this hero, on whichever card
};
