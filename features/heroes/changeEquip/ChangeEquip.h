#pragma once
#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"

// Whose equipment is being changed, and in which of his places.
struct ChangeEquipDataManager : IDataManager {
  Ref<GoodsItemVo> currentChooseHero;
  int currentEquipType = 0;  // ItemType
  void dispose() override { currentChooseHero.reset(), currentEquipType = 0; }
};

struct ChangeEquipFacade {
  static inline ChangeEquipDataManager dataManager;
};
