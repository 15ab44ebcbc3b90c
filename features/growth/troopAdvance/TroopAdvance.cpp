#include "features/growth/troopAdvance/TroopAdvance.h"

#include "features/growth/troopAdvance/TroopAdvanceView.h"
#include "game/goods/BagManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Growth.h"

Request<P10202, U10202> TroopAdvanceFacade::advance;
Request<P10220, U10220> TroopAdvanceFacade::reset;

Ref<GoodsItemVo> TroopAdvanceDataManager::heroVo() const { return bagManager.heroDic.get(currentChooseHero); }

// Who has been sent to gain levels first comes back to what he has chosen.
void TroopAdvanceDataManager::choose(int32_t hero) {
  if (std::exchange(currentChooseHero, hero) != hero) currentChooseAdvance = 0;
}

void TroopAdvanceFacade::init() { WindowManager::bind<TroopAdvanceView>(WindowName::TROOP_ADVANCED_VIEW); }
