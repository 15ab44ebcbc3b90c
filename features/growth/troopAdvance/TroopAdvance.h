#pragma once
#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"
#include "game/protocol/Arsenal.h"
#include "game/window/Request.h"

struct TroopAdvanceDataManager : DataManager<TroopAdvanceDataManager> {
  int32_t currentChooseHero = 0;  // his id
  int currentChooseAdvance = 0;   // the troops that are chosen for him
  void choose(int32_t hero);
  Ref<GoodsItemVo> heroVo() const;  // as the bag has him; null when he is gone
};

struct TroopAdvanceFacade {
  static void init();
  static inline TroopAdvanceDataManager dataManager;
  static Request<P10202, U10202> advance;
  static Request<P10220, U10220> reset;
};
