#include "game/goods/HeroEquipManager.h"

#include <algorithm>

#include "game/goods/Army.h"
#include "game/goods/AttrCount.h"
#include "game/tables/Growth.h"

namespace {
Ref<GoodsItemVo> wearerAt(const U11500Army& place) {
  const Ref<GoodsItemVo> hero = bagManager.heroDic.get(static_cast<int32_t>(place.cardId));
  return hero && !hero->name.empty() ? hero : nullptr;
}

bool anyFree(int slot, auto wanted) {
  const std::set<int32_t> worn = HeroEquipManager::worn();
  return std::ranges::any_of(bagManager.equipDic, [&](const auto& owned) {
    const GoodsItemVo& equip = *owned.second;
    return equip.goodsType == slot && !worn.contains(equip.id) && wanted(equip);
  });
}

bool anyFromChips(int slot, auto wanted) {
  return std::ranges::any_of(bagManager.equipChipDic, [&](const auto& owned) {
    const EquipCombineRow* recipe = equipCombine.find(owned.second->baseId);
    if (!recipe || owned.second->num < recipe->num) return false;
    const BaseGoodsItem* made = goodsData.find(recipe->eqm_id);
    return made && made->goodsType == slot && wanted(GoodsItemVo(*made));
  });
}

auto better(GoodsAttrVo::Member attr, int32_t attrNum) {
  return [=](const GoodsItemVo& equip) { return EquipAttrCount::getEquipAttr(equip).*attr > attrNum; };
}

constexpr auto any = [](const GoodsItemVo&) { return true; };
}  // namespace

Ref<GoodsItemVo> HeroEquipManager::getEquipByWhoDress(const GoodsItemVo& equip) {
  if (!armyStore.u11500) return nullptr;
  for (const U11500Army& place : armyStore.u11500->army) {
    const auto worn = std::ranges::find(place.equip, static_cast<uint32_t>(equip.id), &U11500Equip::id);
    const Ref<GoodsItemVo> hero = worn == place.equip.end() ? nullptr : wearerAt(place);
    if (hero) return hero;
  }
  return nullptr;
}

std::set<int32_t> HeroEquipManager::worn() {
  std::set<int32_t> ids;
  if (!armyStore.u11500) return ids;
  for (const U11500Army& place : armyStore.u11500->army) {
    if (!wearerAt(place)) continue;
    for (const U11500Equip& equip : place.equip) ids.insert(static_cast<int32_t>(equip.id));
  }
  return ids;
}

bool HeroEquipManager::getIsHadEquipByType(int slot) { return anyFree(slot, any); }
bool HeroEquipManager::getIsBetterEquip(int slot, GoodsAttrVo::Member attr, int32_t attrNum) {
  return anyFree(slot, better(attr, attrNum));
}
bool HeroEquipManager::getIsHadEquipChipCombine(int slot) { return anyFromChips(slot, any); }
bool HeroEquipManager::getIsBetterEquipChip(int slot, GoodsAttrVo::Member attr, int32_t attrNum) {
  return anyFromChips(slot, better(attr, attrNum));
}
