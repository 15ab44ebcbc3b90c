#include "game/goods/GoodsItemVo.h"

#include <algorithm>
#include <cmath>

#include "game/goods/Army.h"
#include "game/goods/AttrCount.h"
#include "game/tables/TypeCodes.h"

// Every bag numbers its own things, so a weapon may bear the number of a hero.
const U11500Army* GoodsItemVo::place() const { return goodsType <= ItemType::HERO ? armyStore.find(id) : nullptr; }
bool GoodsItemVo::inVice() const { return goodsType <= ItemType::HERO && armyStore.inVice(id); }

int32_t GoodsItemVo::lev() const {
  if (goodsType == ItemType::SOUL || goodsType == ItemType::CHIP) return 0;
  return stored.lev ? stored.lev : 1;
}

GoodsAttrVo GoodsItemVo::attr() const {
  if (isClone) return stored.attr;
  if (const U11500Army* at = place()) {
    const auto number = [](uint32_t value) { return static_cast<int32_t>(std::min<uint32_t>(value, INT32_MAX)); };
    return {number(at->hpMax), number(at->atk), number(at->def), number(at->critpoint), number(at->blockpoint)};
  }
  GoodsAttrVo shown = stored.attr;
  const auto missing = [&shown](GoodsAttrVo::Member attribute) { return !(shown.*attribute); };
  if (std::ranges::none_of(GoodsAttrVo::all, missing)) return shown;
  const GoodsAttrVo computed = attrVo();
  for (const auto attribute : GoodsAttrVo::all) {
    if (missing(attribute)) shown.*attribute = computed.*attribute;
  }
  return shown;
}

GoodsAttrVo GoodsItemVo::attrVo() const {
  if (goodsType == ItemType::PLAYER || goodsType == ItemType::HERO) return HeroAttrCount::getHeroAttr(*this);
  return EquipAttrCount::getEquipAttr(*this);
}

Amount GoodsItemVo::fight() const {
  if (const U11500Army* at = isClone ? nullptr : place()) return at->fight;
  if (stored.fight) return stored.fight;
  return static_cast<Amount>(std::floor(attr().fight()));
}

const std::vector<WornEquip>& GoodsItemVo::equip() const {
  const U11500Army* at = isClone ? nullptr : place();
  return at ? at->equip : stored.equip;
}
const std::vector<ActiveUnion>& GoodsItemVo::extraEquip() const {
  const U11500Army* at = isClone ? nullptr : place();
  return at ? at->unionEqmIdx : stored.extraEquip;
}
const std::vector<ActiveUnion>& GoodsItemVo::unionIdx() const {
  const U11500Army* at = isClone ? nullptr : place();
  return at ? at->unionCardIdx : stored.unionIdx;
}

void GoodsItemVo::setExtra(std::vector<ExtraValue> extra) {
  extra_ = std::move(extra);
  setReadyPolishVo(extra_);
}

void GoodsItemVo::setReadyPolishVo(const std::vector<ExtraValue>& extra) {
  readyPolishVo.clear();
  for (const ExtraValue& value : extra) {
    if (value.name < 101 || value.name > 105) continue;
    const uint32_t type = value.name - 100;
    auto polish = std::ranges::find(readyPolishVo, type, &GoodsPolishVo::type);
    if (polish == readyPolishVo.end()) polish = readyPolishVo.insert(polish, {.type = type});
    if (value.str == "p_attr") polish->value = value.value;
    if (value.str == "p_star") polish->star = value.value;
  }
}

void GoodsItemVo::clone(GoodsItemVo& target) const {
  GoodsItemVo copy = *this;
  copy.isClone = true;
  copy.currentPolishVo = target.currentPolishVo;
  copy.stored.extraEquip = target.stored.extraEquip;
  copy.stored.unionIdx = target.stored.unionIdx;
  target = std::move(copy);
}
