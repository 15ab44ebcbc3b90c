#include "features/growth/HeroCopy.h"

Ref<GoodsItemVo> HeroCopy::keep(const GoodsItemVo& hero) {
  const auto copy = make<GoodsItemVo>();
  hero.clone(*copy);
  copy->stored.attr = hero.attr();
  copy->stored.fight = hero.fight();
  return copy;
}
