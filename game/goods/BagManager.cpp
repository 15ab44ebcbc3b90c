/*
 * Finds items by id or base id, and maps package codes to the four stores.
 */
#include "game/goods/BagManager.h"

Ref<GoodsItemVo> GoodsStore::get(int32_t id) const {
  const auto found = find(id);
  return found == end() ? nullptr : found->second;
}

// Walks the store, so with several items of one base id the first in its order is returned.
Ref<GoodsItemVo> GoodsStore::getByBaseId(int32_t baseId) const {
  for (const auto& [id, item] : *this) {
    if (item->baseId == baseId) return item;
  }
  return nullptr;
}

GoodsStore* BagManager::package(uint32_t type) {
  switch (type) {
    case PackageType::HERO: return &heroDic;
    case PackageType::SOUL: return &heroGhostDic;
    case PackageType::EQUIP: return &equipDic;
    case PackageType::CHIP: return &equipChipDic;
    // Callers must test for null, as an unknown code has no store.
    default: return nullptr;
  }
}

void BagManager::cleanHeroAllDic() {
  for (GoodsStore* store : {&heroDic, &heroGhostDic, &equipDic, &equipChipDic}) store->clear();
}
