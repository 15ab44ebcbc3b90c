/*
 * Shows heroes at several stages of their growth: two given by the server, one of them raised
 * almost to the top by hand, and the lord himself. The windows of success get a pair instead, the
 * hero before and after.
 */
#include "features/growth/HeroCopy.h"
#include "game/goods/BagManager.h"
#include "game/goods/GoodsUtils.h"
#include "game/window/names/Growth.h"
#include "game/window/names/Heroes.h"
#include "sample/tables/Curves.h"
#include "tests/support/World.h"

namespace {
// The hero as he is, and as he was before he became so strong.
Value::List grown(int32_t before, int32_t after, int extLev) {
  const Ref<GoodsItemVo> weak = GoodsUtils::getItemVoByBaseId(before), strong = GoodsUtils::getItemVoByBaseId(after);
  weak->stored.lev = strong->stored.lev = 100;
  // With 9 the earlier hero has 8. With 0 both have 0, and the pair differs by its baseIds.
  strong->extLev = extLev, weak->extLev = std::max(0, extLev - 1);
  return {HeroCopy::keep(*weak), strong};
}

// The hero must be in the bag already.
const Ref<GoodsItemVo>& owned(int32_t baseId) {
  return std::ranges::find(bagManager.heroDic, baseId, [](const auto& entry) { return entry.second->baseId; })->second;
}
}  // namespace

static const World::Part advance{[](World& world) {
  for (const char* item : {"item 10001", "item 10002"}) world.tell(item);
  // Lets both heroes arrive, as owned looks for them next.
  Loop::pass(0.1);
  const Ref<GoodsItemVo> highest = owned(10002);
  // Changed in the client alone; the server knows nothing of it.
  highest->extLev = 10, highest->stored.subTroop = Curves::troopId(highest->baseArmyType, 121);
  for (const Ref<GoodsItemVo>& hero : {owned(10001), highest, bagManager.playerItemVo}) {
    world.opens(WindowName::HEROADVANCE_VIEW, hero);
    world.opens(WindowName::TROOP_ADVANCED_VIEW, hero);
  }
  for (const Ref<GoodsItemVo>& hero : {highest, bagManager.playerItemVo}) world.opens(WindowName::HEROES_INFO_VIEW, hero);
  world.opens(WindowName::HEROADVANCE_SUCCEED_VIEW, grown(10001, 10001, 9));
  world.opens(WindowName::HERO_UP_QUALITY_SUCCESS_VIEW, grown(19100, 19102, 0));
}};
