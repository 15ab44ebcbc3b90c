#pragma once
#include "features/heroes/heroHome/HeroHome.h"

// Whom the player may send to a place of his army.
struct ChangeHeroDataManager : DataManager<ChangeHeroDataManager> {
  HeroHomeDataManager::List changeHeroList() const;  // who is neither there nor a deputy
  Ref<GoodsItemVo> currentChooseHero;
};

struct ChangeHeroFacade {
  static inline ChangeHeroDataManager dataManager;
};
