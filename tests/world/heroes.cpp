/*
 * Builds a World::Part that tells the world of eight items, then opens the hero views: each home
 * tab, one hero's details, two combine results and the smelt and rebirth alerts. The details view
 * gets the hero that mostBound() picks by measuring bond texts.
 */
#include "game/window/names/Heroes.h"
#include "features/heroes/heroHome/HeroHome.h"
#include "features/heroes/rebornAlert/RebornAlert.h"
#include "features/heroes/smeltAlert/SmeltAlert.h"
#include "game/goods/BagManager.h"
#include "game/goods/GoodsUtils.h"
#include "game/tables/Battle.h"
#include "game/window/names/Forging.h"
#include "game/window/names/Growth.h"
#include "tests/support/World.h"

namespace {
// The hero of whose bonds there is most to say.
int32_t mostBound() {
  // Adds up the skillDesc sizes of the bonds whose heroId matches; a hero without bonds scores 0.
  const auto told = [](int32_t baseId) {
    size_t length = 0;
    for (const UnionHeroRow* bond : unionHero.where(&UnionHeroRow::heroId, baseId)) length += bond->skillDesc.size();
    return length;
  };
  // The scores serve as the projection, so the result is a base id, not a length. On a tie the
  // first in heroSortArr() wins, and the list must not be empty.
  return *std::ranges::max_element(goodsData.heroSortArr(), {}, told);
}
}  // namespace

static const World::Part heroes{[](World& world) {
  for (const char* item : {"10001", "10013", "10014", "10030", "31020", "31050", "32040", "37040"})
    world.tell(std::string("item ") + item);
  // Stepping through the integers opens every value from HERO to REBORN, both ends included.
  for (int tab = HeroHomeTabType::HERO; tab <= HeroHomeTabType::REBORN; ++tab) world.opens(WindowName::HEROHOME_VIEW, tab);
  world.opens(WindowName::HEROES_INFO_VIEW, GoodsUtils::getItemVoByBaseId(mostBound()));
  world.opens(WindowName::COMBINE_SUCCEED_VIEW, GoodsUtils::getItemVoByBaseId(10001));
  world.opens(WindowName::COMBINE_SUCCEED_VIEW, GoodsUtils::getItemVoByBaseId(31050));
  const std::vector<RewardTuple> rewards{{10, 15700, 5, 12}, {10, 15703, 35, 3}, {12, 480}, {16, 1200}, {10, 10001, 1, 14}};
  world.opens(WindowName::HEROHOME_REFINING_ALERT_VIEW, SmeltAlert{.coin = 1234567,
                                                                   .extra = 480,
                                                                   .extraIcon = "common/goods/medium_advance",
                                                                   .note = "(只有紫、橙色武将炼化才能获得进阶令)"});
  world.opens(WindowName::REBORNALERT_PANEL, RebornAlert{RebornAlert::HERO, rewards, "本次武将重生获得以下返还", {}});
}};
