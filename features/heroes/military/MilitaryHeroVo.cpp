/*
 * Turns an entry of the army into what the screens need: the hero's card, his six equipment places
 * and a hint at what could be done about each. MilitaryHeroVo takes the hero from the ally's
 * helper or from the bag, and equipList() spreads the worn pieces over the fixed places. Each
 * MilitaryEquipVo then looks up its piece by id. Nothing is cached, so every call reflects the bag
 * as it is then.
 */
#include "features/heroes/military/MilitaryHeroVo.h"

#include <algorithm>

#include "game/core/StringTool.h"
#include "game/goods/AttrCount.h"
#include "game/goods/BagManager.h"
#include "game/goods/HeroEquipManager.h"
#include "game/tables/Attributes.h"
#include "game/window/SystemOpen.h"

int MilitaryEquipType::getTipsByIndex(int type) {
  switch (type) {
    case ItemType::ARTS: return systemOpen.iconOpenLev(SystemOpenType::DRESS_ORNAMENT);
    case ItemType::BOOK: return systemOpen.iconOpenLev(SystemOpenType::DRESS_BOOK);
    case ItemType::TREASURE: return systemOpen.iconOpenLev(SystemOpenType::DRESS_TREASURE);
    default: return 0;
  }
}

Ref<GoodsItemVo> MilitaryEquipVo::equipVo() const { return bagManager.equipDic.get(id); }

// Empty for an open place, and for a closed one whose type has no opening level. A closed book
// place with level 30 gives the text with 30 in it; a closed weapon place gives none.
std::string MilitaryEquipVo::character() const {
  const int level = isOpen ? 0 : MilitaryEquipType::getTipsByIndex(type);
  return level ? StringTool::changeTxt("主城\n{0}级\n开启", level) : "";
}

// Pieces are compared by what their kind gives the most of.
MilitaryEquipShowType MilitaryEquipVo::addType() const {
  using enum MilitaryEquipShowType;
  const Ref<GoodsItemVo> worn = equipVo();
  if (!worn) {
    // For an empty place, a finished piece that can be worn at once goes before chips that must be
    // combined first.
    if (HeroEquipManager::getIsHadEquipByType(type)) return DRESS;
    return HeroEquipManager::getIsHadEquipChipCombine(type) ? COMBINE : NONE;
  }
  const GoodsAttrVo attr = EquipAttrCount::getEquipAttr(*worn);
  const Factors& shares = attrEquip.row(worn->goodsType).factors;
  GoodsAttrVo::Member main = nullptr;
  for (const GoodsAttrVo::Member member : GoodsAttrVo::all) {
    // Attributes that the piece doesn't give are passed over, and on equal shares the later one
    // wins. With shares 10, 30, 30 and all three given, the third is taken; if its value is 0, the
    // second.
    if (attr.*member > 0 && (!main || shares.*member >= shares.*main)) main = member;
  }
  // A piece that gives nothing has no attribute to be compared by.
  if (!main) return NONE;
  if (HeroEquipManager::getIsBetterEquip(worn->goodsType, main, attr.*main)) return BETTER;
  return HeroEquipManager::getIsBetterEquipChip(worn->goodsType, main, attr.*main) ? COMBINE : NONE;
}

const U11500Army& MilitaryHeroVo::army() const {
  // Static, so that the returned reference outlives the call. A reference to a real entry lasts
  // only as long as this object.
  static const U11500Army nobody;
  return entry ? *entry : nobody;
}

Ref<GoodsItemVo> MilitaryHeroVo::goodsVo() const {
  return helper ? helper : bagManager.heroDic.get(static_cast<int32_t>(army().cardId));
}

std::array<MilitaryEquipVo, 6> MilitaryHeroVo::equipList() const {
  std::array<MilitaryEquipVo, 6> places;
  for (size_t i = 0; i < places.size(); ++i) places[i].type = MilitaryEquipType::all[i];
  // Places start closed, and only those named in the entry open: a listed book with id 0 is open
  // but empty. Types outside the six are skipped.
  for (const U11500Equip& worn : army().equip) {
    const auto place = std::ranges::find(places, static_cast<int>(worn.type), &MilitaryEquipVo::type);
    if (place != places.end()) *place = {place->type, true, static_cast<int32_t>(worn.id)};
  }
  return places;
}
