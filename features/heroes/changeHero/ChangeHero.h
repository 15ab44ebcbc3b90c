#pragma once
#include "features/heroes/heroHome/HeroHome.h"

// Whom the player may send to a place of his army.
struct ChangeHeroDataManager : IDataManager {
  HeroHomeDataManager::List changeHeroList() const;  // who is neither there nor a deputy
  Ref<GoodsItemVo> currentChooseHero;
  bool isMilitary = false;  // the same hero can't serve twice
  void dispose() override { currentChooseHero.reset(), isMilitary = false; }
};

struct ChangeHeroFacade {
  static inline ChangeHeroDataManager dataManager;
};
