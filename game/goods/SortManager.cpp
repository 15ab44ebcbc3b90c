#include "game/goods/SortManager.h"

#include <algorithm>

#include "game/tables/TypeCodes.h"

namespace {
// Smaller comes first. Attributes may have to be computed, so each is asked for once.
std::pair<int64_t, int> rank(const GoodsItemVo& item, int order) {
  switch (order) {
    case SortManager::LEV_HIGH:
      return {-item.lev(), -item.quality};
    case SortManager::LEV_LOW:
      return {item.lev(), -item.quality};
    case SortManager::QUALITY_HIGH:
      return {-item.quality, 0};
    case SortManager::QUALITY_LOW:
      return {item.quality, 0};
    case SortManager::ATK_HIGH:
      return {-int64_t{item.atk()}, -item.quality};
    case SortManager::ATK_LOW:
      return {item.atk(), -item.quality};
    case SortManager::HP_HIGH:
      return {-int64_t{item.maxHp()}, -item.quality};
    case SortManager::HP_LOW:
      return {item.maxHp(), -item.quality};
    default:
      return {0, 0};  // as the bag holds them: by id
  }
}
}  // namespace

SortManager::List SortManager::choose(const GoodsStore& store, int order, int quality, auto passes) const {
  if (order == CURRENT) order = index1;
  if (quality == CURRENT) quality = index2;
  std::vector<std::pair<std::pair<int64_t, int>, Ref<GoodsItemVo>>> ranked;
  for (const auto& [id, item] : store) {
    if ((!quality || item->quality == quality) && passes(*item)) ranked.emplace_back(rank(*item, order), item);
  }
  std::ranges::stable_sort(ranked, {}, [](const auto& entry) { return entry.first; });
  List list;
  for (auto& [key, item] : ranked) list.push_back(std::move(item));
  return list;
}

SortManager::List SortManager::getChooseHeroSortList(const GoodsStore& store, int order, int quality, int troop) const {
  if (troop == CURRENT) troop = index3;
  const bool souls = (order == CURRENT ? index1 : order) == SOULS;
  return choose(store, order, quality, [=](const GoodsItemVo& item) {
    return (!troop || item.baseArmyType == troop) && (!souls || item.goodsType == ItemType::SOUL);
  });
}

SortManager::List SortManager::getHerosViewSortList(int order, int quality, int troop) const {
  if (troop == CURRENT) troop = index3;
  return choose(bagManager.heroDic, order, quality,
                [=](const GoodsItemVo& item) { return !troop || item.baseArmyType == troop; });
}

SortManager::List SortManager::getEquipViewSortList(int order, int quality, int slot) const {
  if (slot == CURRENT) slot = index3;
  return choose(bagManager.equipDic, order, quality,
                [=](const GoodsItemVo& item) { return !slot || item.goodsType == slot + 2; });
}
