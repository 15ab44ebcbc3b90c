#include "features/growth/troopAdvance/TroopAdvance.h"

#include "features/growth/troopAdvance/TroopAdvanceView.h"
#include "game/goods/BagManager.h"
#include "game/protocol/Arsenal.h"
#include "game/window/Request.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

namespace {
Request<P10202, U10202> rise;
Request<P10220, U10220> reset;
}  // namespace

Ref<GoodsItemVo> TroopAdvanceDataManager::heroVo() const { return bagManager.heroDic.get(currentChooseHero); }

// Who has been sent to gain levels first comes back to what he has chosen.
void TroopAdvanceDataManager::choose(int32_t hero) {
  if (std::exchange(currentChooseHero, hero) != hero) currentChooseAdvance = 0;
}

void TroopAdvanceFacade::init() {
  WindowManager::bind<TroopAdvanceView>(WindowName::TROOP_ADVANCED_VIEW);
}

void TroopAdvanceRequest::requestAdvance(const GoodsItemVo& hero, int toTroop, BitmapButton& button) {
  P10202 request;
  request.id = hero.id, request.troop = hero.subTroop(), request.toTroop = toTroop;
  rise.send(request, &button);
}

void TroopAdvanceRequest::requestReborn(int32_t id, int troop) {
  P10220 request;
  request.id = id, request.troop = troop;
  reset.send(request);
}
