/*
 * Applies the server's bag messages to the stores of bagManager, then announces the result on the
 * bus. New records become fresh items through add(), while changed ones are written into the
 * existing objects through update(). Events go out after the whole message has been applied, so
 * listeners don't see it half done.
 */
#include "game/goods/BagController.h"

#include "game/core/App.h"
#include "game/core/GameEvent.h"
#include "game/goods/BagManager.h"
#include "game/protocol/Bag.h"
#include "game/tables/TypeCodes.h"
#include "runtime/core/Log.h"

namespace {
// An item that the table doesn't know is still the player's: it keeps its place and shows what the message says.
BaseGoodsItem rowOf(const U10100Items& from, uint32_t packageType) {
  const auto baseId = static_cast<int32_t>(from.baseId);
  if (const BaseGoodsItem* row = goodsData.find(baseId)) return *row;
  Log::once("item " + std::to_string(baseId) + " is not in the item table");
  constexpr int kinds[] = {ItemType::HERO, ItemType::SOUL, ItemType::WEAPON, ItemType::CHIP};
  BaseGoodsItem row;
  row.baseId = baseId;
  // Needs the four package codes to be consecutive, in the order of kinds. Both callers run only
  // after package() has found a store, which keeps other codes from indexing past the array.
  row.goodsType = kinds[packageType - PackageType::HERO];
  row.quality = from.quality;
  return row;
}

// The part that new and changed records share; polishAttr stays outside, as update() takes it for
// equipment only.
void takeValues(GoodsItemVo& item, const U10100Items& from) {
  item.take(from);
  item.num = from.num;
  item.hadExp = from.hasSoul;
  item.setExtra(from.extra);
}

void add(uint32_t packageType, const std::vector<U10100Items>& items) {
  GoodsStore* store = bagManager.package(packageType);
  if (!store) return;
  for (const U10100Items& from : items) {
    const auto item = make<GoodsItemVo>(rowOf(from, packageType));
    item->id = from.id;
    item->packagesType = packageType;
    item->currentPolishVo = from.polishAttr;
    takeValues(*item, from);
    (*store)[item->id] = item;
    // The player's own card is an ordinary entry of the hero store as well; this second reference
    // spares a search for it.
    if (packageType == PackageType::HERO && item->goodsType == ItemType::PLAYER) bagManager.playerItemVo = item;
  }
}

void update(GoodsItemVo& item, uint32_t packageType, const U10100Items& from) {
  // A hero can turn into another base item under the same id, so its table data are filled in
  // again. This comes before the lines below, which let the message's own quality and values win.
  if (packageType == PackageType::HERO && item.baseId != static_cast<int32_t>(from.baseId)) item.fill(rowOf(from, packageType));
  if (packageType == PackageType::EQUIP) item.currentPolishVo = from.polishAttr;
  item.quality = from.quality;
  takeValues(item, from);
}
}  // namespace

void BagController::onBag(const U10100& message) {
  // Emptied first, so that items the message no longer lists disappear.
  bagManager.cleanHeroAllDic();
  for (const U10100Packages& package : message.packages) add(package.type, package.items);
  App::gameBus.sendMsg(GameEvent::BAG_UPDATE);
  App::gameBus.sendMsg(GameEvent::BAG_ALL_UPDATE);
}

void BagController::onAdd(const U10101& message) {
  for (const U10101AddList& package : message.addList) add(package.type, package.items);
  App::gameBus.sendMsg(GameEvent::BAG_UPDATE);
}

void BagController::onDelete(const U10102& message) {
  for (const U10102DelList& package : message.delList) {
    GoodsStore* store = bagManager.package(package.type);
    if (!store) continue;
    for (const U10102Items& item : package.items) store->erase(static_cast<int32_t>(item.id));
  }
  App::gameBus.sendMsg(GameEvent::BAG_UPDATE);
  App::gameBus.sendMsg(GameEvent::BAG_REMOVE_UPDATE);
}

void BagController::onUpdate(const U10103& message) {
  for (const U10103UpList& package : message.upList) {
    const GoodsStore* store = bagManager.package(package.type);
    if (!store) continue;
    for (const U10103Items& from : package.items) {
      // An id that isn't in the store is skipped, not added.
      if (const Ref<GoodsItemVo> item = store->get(static_cast<int32_t>(from.id))) update(*item, package.type, from);
    }
  }
  App::gameBus.sendMsg(GameEvent::BAG_UPDATE);
}
