/*
 * Works out attributes by running one formula over each member of GoodsAttrVo::all, with the table
 * rows fetched beforehand. Heroes and equipment differ in their formulas; both end in whole(),
 * which rounds down and keeps the result within int32_t.
 */
#include "game/goods/AttrCount.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "game/core/StringTool.h"
#include "game/tables/Growth.h"

namespace {
// Rounds towards minus infinity, so -1.5 becomes -2. The clamp comes before the cast, which is
// undefined for values out of range.
int32_t whole(double value) {
  return static_cast<int32_t>(
      std::clamp<double>(std::floor(value), std::numeric_limits<int32_t>::min(), std::numeric_limits<int32_t>::max()));
}

GoodsAttrVo each(auto formula) {
  GoodsAttrVo result;
  for (const auto attribute : GoodsAttrVo::all) result.*attribute = whole(formula(attribute));
  return result;
}

GoodsAttrVo strengthAt(const GoodsItemVo& equip, int32_t lev) {
  const GoodsAttrVo& points = attrEquipLev.row(lev).points;
  const Factors& quality = attrQuality.row(equip.quality).factors;
  const Factors& type = attrEquip.row(equip.goodsType).factors;
  return each([&](auto x) { return points.*x * quality.of(x) * type.of(x); });
}

const GoodsAttrVo& refineAt(const GoodsItemVo& equip, int32_t lev) {
  return attrEquipRe.row(equip.goodsType, equip.quality, lev).points;
}
}  // namespace

GoodsAttrVo HeroAttrCount::getHeroAttr(const GoodsItemVo& hero) {
  const GoodsAttrVo& level = attrLev.row(hero.lev()).points;
  const GoodsAttrVo& advance = attrAdvance.row(hero.extLev).points;
  const Factors& quality = attrQuality.row(hero.quality).factors;
  const Factors& troop = attrTroop.row(hero.subTroop()).factors;
  const GoodsAttrVo& star = attrUpstar.row(hero.starLev).points;
  const GoodsAttrVo& own = attrRevise.row(hero.baseId, hero.lev()).points;
  // Only level and advance are scaled; star and own points are added as they stand. With 100 + 50
  // points and factors 1.5 and 1.25, 281.25 becomes 281, and 10 + 5 more make 296. The leading 0.0
  // makes the sum a double, so it can't overflow int32_t.
  return each([&](auto x) { return std::floor((0.0 + level.*x + advance.*x) * quality.of(x) * troop.of(x)) + star.*x + own.*x; });
}

GoodsAttrVo EquipAttrCount::getEquipAttr(const GoodsItemVo& equip) {
  if (equip.isPiece()) return {};
  const GoodsAttrVo strength = strengthAt(equip, equip.lev());
  // Refine level 0 adds nothing and looks up no row.
  const GoodsAttrVo refine = equip.extLev > 0 ? refineAt(equip, equip.extLev) : GoodsAttrVo();
  return each([&](auto x) { return 0.0 + strength.*x + refine.*x; });
}

std::string EquipAttrCount::lines(const GoodsItemVo& equip) {
  constexpr const char* names[] = {"兵力", "攻击", "防御", "暴击", "格挡"};  // as GoodsAttrVo has them
  const GoodsAttrVo attr = getEquipAttr(equip);
  std::string text;
  for (size_t i = 0; i < GoodsAttrVo::all.size(); ++i) {
    if (const int value = attr.*GoodsAttrVo::all[i]; value > 0) text += StringTool::changeTxt("{0} + {1}\n", names[i], value);
  }
  return text;
}
