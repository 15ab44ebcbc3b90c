/*
 * Prepares one piece of equipment with current and ready polish values, makes it the target and
 * opens the four promote tabs on it.
 */
#include "features/forging/promote/EquipPromote.h"
#include "game/goods/GoodsUtils.h"
#include "game/window/names/Forging.h"
#include "tests/support/World.h"

static const World::Part promote{[](World& world) {
  const Ref<GoodsItemVo> piece = GoodsUtils::getItemVoByBaseId(32080);
  piece->stored.lev = 149, piece->extLev = 14;
  for (uint32_t type = 1; type <= 5; ++type) {
    piece->currentPolishVo.push_back({type, 3200, 10});
    // Each type differs from its current entry only in the last number, 9 against 10.
    piece->readyPolishVo.push_back({type, 3200, 9});
  }
  EquipPromoteFacade::dataManager.setTargetForgingEquip({piece});
  for (const int tab : {0, 1, 2, 3}) world.opens(WindowName::EQUIP_PROMOTE_VIEW, tab);
}};
