#include "features/forging/Forging.h"

#include <algorithm>

#include "features/forging/CombineSucceedView.h"
#include "game/core/StringTool.h"
#include "game/goods/AttrCount.h"
#include "game/goods/BagManager.h"
#include "game/goods/HeroEquipManager.h"
#include "game/tables/TypeCodes.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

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

std::string ForgingEquipVo::attr() const {
  constexpr const char* names[] = {"兵力", "攻击", "防御", "暴击", "格挡"};  // as GoodsAttrVo has them
  if (!equipVo) return {};
  const GoodsAttrVo attr = EquipAttrCount::getEquipAttr(*equipVo);
  std::string text;
  for (size_t i = 0; i < GoodsAttrVo::all.size(); ++i) {
    if (const int value = attr.*GoodsAttrVo::all[i]; value > 0) text += StringTool::changeTxt("{0} + {1}\n", names[i], value);
  }
  return text;
}

Ref<GoodsItemVo> ForgingEquipVo::dressHero() const { return equipVo ? HeroEquipManager::getEquipByWhoDress(*equipVo) : nullptr; }

std::string ForgingEquipVo::whoDress() const {
  const Ref<GoodsItemVo> hero = dressHero();
  return hero ? StringTool::changeTxt("已被“{0}”装备", hero->name) : "";
}

int ForgingEquipVo::isDress(int32_t heroId) const {
  const Ref<GoodsItemVo> hero = heroId ? dressHero() : nullptr;
  return !hero ? 0 : hero->id == heroId ? 2 : 1;
}

int ForgingEquipVo::sortNum() const {
  constexpr int bases[] = {0, 0, 0, 301, 501, 701}, worn = 700;
  if (!equipVo) return 0;
  const bool ranked = equipVo->quality >= QualityType::BLUE_QUALITY && equipVo->quality <= QualityType::ORANGE_QUALITY;
  return (dressHero() ? worn : 0) + (ranked ? bases[equipVo->quality] + equipVo->extLev + equipVo->lev() : 0);
}

std::vector<ForgingEquipVo> ForgingDataManager::getEquipListByType(int equipType, bool isFiltration) const {
  std::vector<std::pair<int, ForgingEquipVo>> found;
  for (const auto& [id, equip] : bagManager.equipDic) {
    const ForgingEquipVo entry{equip};
    if (equip->goodsType == equipType && !(isFiltration && entry.dressHero())) found.emplace_back(entry.sortNum(), entry);
  }
  std::ranges::stable_sort(found, std::greater(), &std::pair<int, ForgingEquipVo>::first);
  std::vector<ForgingEquipVo> list;
  for (auto& [rank, entry] : found) list.push_back(std::move(entry));
  return list;
}

void ForgingFacade::init() { WindowManager::bind<CombineSucceedView>(WindowName::COMBINE_SUCCEED_VIEW); }
