#pragma once
#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"

class BitmapButton;

struct TroopAdvanceDataManager : DataManager<TroopAdvanceDataManager> {
  int32_t currentChooseHero = 0;  // his id
  int currentChooseAdvance = 0;   // the troops that are chosen for him
  void choose(int32_t hero);
  Ref<GoodsItemVo> heroVo() const;  // as the bag has him; null when he is gone
};

struct TroopAdvanceFacade {
  static void init();
  static inline TroopAdvanceDataManager dataManager;
};

namespace TroopAdvanceRequest {
void requestAdvance(const GoodsItemVo& hero, int toTroop, BitmapButton& button);
void requestReborn(int32_t id, int troop);
}  // namespace TroopAdvanceRequest
