/*
 * Grants heroes and goods, passes the loop, then opens the upgrade and star views for two heroes.
 */
#include <algorithm>

#include "game/goods/BagManager.h"
#include "game/window/names/Growth.h"
#include "tests/support/World.h"

static const World::Part levels{[](World& world) {
  for (const char* line : {"buildings 60", "item 10001 5", "item 10014", "item 15700 9", "give 16 500"}) world.tell(line);
  Loop::pass(0.1);
  for (const int32_t baseId : {10001, 10014}) {
    // The result is dereferenced with no end check, so both heroes must already be in heroDic.
    const auto found = std::ranges::find(bagManager.heroDic, baseId, [](const auto& entry) { return entry.second->baseId; });
    const Ref<GoodsItemVo> hero = found->second;
    // Raised before the views open, so they receive the hero at level 150 with ten stars.
    if (baseId == 10014) hero->stored.lev = 150, hero->starLev = 10;  // there is nothing more to gain
    world.opens(WindowName::HERO_UPGRADE_VIEW, hero);
    world.opens(WindowName::UPSTAR_VIEW, hero);
  }
}};
