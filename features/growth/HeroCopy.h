#pragma once
#include "game/goods/GoodsItemVo.h"

namespace HeroCopy {
Ref<GoodsItemVo> keep(const GoodsItemVo& hero);  // a copy that stays as he is now, to be compared with him later
}
