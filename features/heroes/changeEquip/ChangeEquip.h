#pragma once
#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"

// Whose equipment is being changed, and in which of his places: WindowName::CHANGE_EQUIP_VIEW is opened with it, or with nothing
// for what it last showed.
struct ChangeEquip {
  Ref<GoodsItemVo> hero;
  int type = 0;  // ItemType
};

struct ChangeEquipDataManager : DataManager<ChangeEquipDataManager> {
  Ref<GoodsItemVo> currentChooseHero;
  int currentEquipType = 0;  // ItemType
};

struct ChangeEquipFacade {
  static inline ChangeEquipDataManager dataManager;
};
