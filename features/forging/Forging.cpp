#include "features/forging/Forging.h"

#include <algorithm>

#include "features/forging/CombineSucceedView.h"
#include "game/core/StringTool.h"
#include "game/goods/AttrCount.h"
#include "game/goods/BagManager.h"
#include "game/goods/CardBook.h"
#include "game/goods/HeroEquipManager.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Forging.h"

namespace {
using List = ForgingDataManager::List;

int rank(const GoodsItemVo& equip, bool isWorn) {
  constexpr int bases[] = {0, 0, 0, 301, 501, 701}, worn = 700;
  const bool ranked = equip.quality >= QualityType::BLUE_QUALITY && equip.quality <= QualityType::ORANGE_QUALITY;
  return (isWorn ? worn : 0) + (ranked ? bases[equip.quality] + equip.extLev + equip.lev() : 0);
}

const EquipSaleRow& saleOf(const GoodsItemVo& equip) { return equipSale.row(equip.goodsType, equip.quality, equip.lev()); }

// The army is searched once, not for each piece.
List sorted(const GoodsStore& store, auto wanted, bool onlyFree = false) {
  const std::set<int32_t> worn = HeroEquipManager::worn();
  std::vector<std::pair<int, Ref<GoodsItemVo>>> found;
  for (const auto& [id, equip] : store) {
    const bool isWorn = worn.contains(id);
    if (wanted(*equip) && !(onlyFree && isWorn)) found.emplace_back(rank(*equip, isWorn), equip);
  }
  std::ranges::stable_sort(found, std::greater(), &std::pair<int, Ref<GoodsItemVo>>::first);
  List list;
  list.reserve(found.size());
  for (auto& [number, equip] : found) list.push_back({std::move(equip)});
  return list;
}

List ofGroup(int group, bool onlyFree = false) {
  return sorted(
      bagManager.equipDic, [=](const GoodsItemVo& equip) { return ForgingTabType::getBelongByEquip(equip.goodsType) == group; },
      onlyFree);
}

List filledUp(List list) {
  list.resize(std::max(list.size(), ForgingDataManager::shown));
  return list;
}

bool hadBefore(int32_t baseId) { return cardBook.equipAllCardHadDic.contains(baseId); }
bool isInBook(int32_t baseId) { return !goodsData.row(baseId).isPiece(); }
bool isOpen(int32_t baseId) { return isInBook(baseId) && hadBefore(baseId); }
}  // namespace

int ForgingTabType::getBelongByEquip(int goodsType) {
  switch (goodsType) {
    case ItemType::WEAPON:
    case ItemType::ARMOR:
    case ItemType::RIDE: return EQUIP;
    case ItemType::ARTS:
    case ItemType::BOOK:
    case ItemType::TREASURE: return TREASURES;
    case ItemType::CHIP: return CHIP;
    default: return NONE;
  }
}

std::string ForgingEquipVo::attr() const { return equipVo ? EquipAttrCount::lines(*equipVo) : ""; }

Ref<GoodsItemVo> ForgingEquipVo::dressHero() const { return equipVo ? HeroEquipManager::getEquipByWhoDress(*equipVo) : nullptr; }

std::string ForgingEquipVo::whoDress() const {
  const Ref<GoodsItemVo> hero = dressHero();
  return hero ? StringTool::changeTxt("已被“{0}”装备", hero->name) : "";
}

int ForgingEquipVo::isDress(int32_t heroId) const {
  const Ref<GoodsItemVo> hero = heroId ? dressHero() : nullptr;
  return !hero ? 0 : hero->id == heroId ? 2 : 1;
}

int ForgingEquipVo::sellPrice() const { return equipVo ? saleOf(*equipVo).saleCoin : 0; }
int ForgingEquipVo::sellAppend() const { return equipVo ? saleOf(*equipVo).salePstone : 0; }
const EquipCombineRow* ForgingEquipVo::combineVo() const { return equipVo ? equipCombine.find(equipVo->baseId) : nullptr; }

ForgingDataManager::List ForgingDataManager::equipList() const { return filledUp(ofGroup(ForgingTabType::EQUIP)); }
ForgingDataManager::List ForgingDataManager::treasuresList() const { return filledUp(ofGroup(ForgingTabType::TREASURES)); }

ForgingDataManager::List ForgingDataManager::equipChipList() const {
  List list = sorted(bagManager.equipChipDic, [](const GoodsItemVo& chip) { return chip.goodsType == ItemType::CHIP; });
  for (ForgingEquipVo& entry : list) entry.bookShow = true;
  return list;
}

ForgingDataManager::List ForgingDataManager::getEquipListByType(int equipType, bool isFiltration) const {
  return sorted(bagManager.equipDic, [=](const GoodsItemVo& equip) { return equip.goodsType == equipType; }, isFiltration);
}

ForgingDataManager::List ForgingDataManager::getAllEquipList(int type, bool isFiltration) const {
  switch (type) {
    case ForgingEquipType::ALLEQUIP: return sorted(bagManager.equipDic, [](const GoodsItemVo&) { return true; }, isFiltration);
    case ForgingEquipType::EQUIP: return ofGroup(ForgingTabType::EQUIP, isFiltration);
    case ForgingEquipType::TREASURES: return ofGroup(ForgingTabType::TREASURES, isFiltration);
    default: return {};
  }
}

ForgingEquipVo ForgingDataManager::getForgingEquipVo(int32_t id) const { return {bagManager.equipDic.get(id)}; }

ForgingDataManager::List ForgingDataManager::getBookListByGoodType(int goodsType) const {
  List list;
  for (const int32_t baseId : goodsData.equipSortArr()) {
    const BaseGoodsItem& row = goodsData.row(baseId);
    if (row.goodsType == goodsType && !row.isPiece()) list.push_back({make<GoodsItemVo>(row), hadBefore(baseId)});
  }
  return list;
}

int ForgingDataManager::openNum() const { return static_cast<int>(std::ranges::count_if(goodsData.equipSortArr(), isOpen)); }
int ForgingDataManager::totalNum() const { return static_cast<int>(std::ranges::count_if(goodsData.equipSortArr(), isInBook)); }

void ForgingFacade::init() { WindowManager::bind<CombineSucceedView>(WindowName::COMBINE_SUCCEED_VIEW); }
