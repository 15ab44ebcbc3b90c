#pragma once
#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"

// The hero whom WindowName::HEROS_INFO_VIEW shows: set before it opens. Opened with `false` it only tells, and leads nowhere.
struct HeroInfoDataManager : IDataManager {
  Ref<GoodsItemVo> targetHeroVo;
  void dispose() override { targetHeroVo.reset(); }
};

struct HeroInfoFacade {
  static inline HeroInfoDataManager dataManager;
};
