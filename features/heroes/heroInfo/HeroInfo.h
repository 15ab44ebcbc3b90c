#pragma once
#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"

// Whom WindowName::HEROES_INFO_VIEW shows: it is opened with him, or with nothing for the one it last showed. Opened with `false`
// it only tells, and leads nowhere.
struct HeroInfoDataManager : DataManager<HeroInfoDataManager> {
  Ref<GoodsItemVo> targetHeroVo;
};

struct HeroInfoFacade {
  static inline HeroInfoDataManager dataManager;
};
