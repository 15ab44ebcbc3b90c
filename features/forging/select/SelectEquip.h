#pragma once
#include <set>

#include "features/forging/select/SelectEquipVo.h"
#include "game/core/GameDataManager.h"

// What the two pickers are asked for and what is ticked in them, for their cards.
struct SelectEquipDataManager : DataManager<SelectEquipDataManager> {
  SelectEquipVo selectEquipVo;
  std::set<int32_t> treasures;
};

struct SelectEquipFacade {
  static void init();
  static inline SelectEquipDataManager dataManager;
};
