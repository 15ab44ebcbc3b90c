/*
 * Works out which troops a hero may rise to, what that costs and what it brings, from the game's
 * tables. troopsList pairs the hero with each fitting row, and the other methods read from that
 * pair. An option without a row marks the highest level: its price is empty and its text fixed.
 * The caller hands getContent the gains, so they can come from estimate or from a better source.
 */
#include "features/growth/troopAdvance/TroopAdvanceVo.h"

#include <algorithm>
#include <cmath>

#include "game/core/StringTool.h"
#include "game/goods/GoodsUtils.h"
#include "game/ui/ColorUtils.h"
#include "game/ui/TextUtils.h"

using StringTool::changeTxt;

namespace {
// One below the other beside their label.
Html beside(const std::vector<Html>& lines) {
  Html text;
  // The five wide spaces are as long as a label such as 属性提升：, so further lines start under the
  // first.
  for (const Html& line : lines) text += (text.empty() ? "" : "\n　　　　　") + line;
  return lines.empty() ? text : text + "\n";
}

std::vector<Html> gains(const GoodsAttrVo& gain) {
  constexpr const char* names[] = {"兵力", "攻击", "防御", "暴击", "格挡"};  // as GoodsAttrVo has them
  std::vector<Html> lines;
  for (size_t i = 0; i < GoodsAttrVo::all.size(); ++i) {
    // Attributes that don't change are left out. Names and attributes are matched by index, so the
    // two lists must keep the same order and length.
    if (const int value = gain.*GoodsAttrVo::all[i]) lines.push_back(changeTxt("{0}: + {1}", names[i], value));
  }
  return lines;
}

std::vector<Html> skills(const GoodsItemVo& hero, int troop) {
  const std::vector<const SkillRow*> known = GoodsUtils::getHeroSkillList(hero);
  std::vector<Html> lines;
  for (const SkillRow* skill : GoodsUtils::getHeroSkillListBy(hero.baseHeroid, troop)) {
    // The rows are compared by address, which works as long as both lists point into the same
    // table.
    const bool isNew = std::ranges::find(known, skill) == known.end();
    lines.push_back(skill->name + (isNew ? TextUtils::getColorHtml(ColorUtils::HTML_GREEN, "(新增技能)") : ""));
  }
  return lines;
}
}  // namespace

std::vector<TroopAdvanceVo> TroopAdvanceVo::troopsList(const Ref<GoodsItemVo>& hero) {
  std::vector<TroopAdvanceVo> options;
  // The next steps are the rows that start from the troops he has now, so each advance leads to
  // other options.
  for (const TroopAdvanceRow* row : troopAdvance.where(&TroopAdvanceRow::troopType, hero->subTroop()))
    options.push_back({hero, row});
  std::ranges::sort(options, {}, &TroopAdvanceVo::advanceType);
  if (options.empty()) options.push_back({hero});
  return options;
}

GrowthPrice TroopAdvanceVo::price() const {
  if (!configs) return {};
  return {.food = configs->needFood, .coin = configs->needCoin, .jtoken = configs->needJToken};
}

int TroopAdvanceVo::attackType() const {
  const AtkRow* attack = atkData.find(heroVo->baseId, advanceType());
  // Without a row for this hero and these troops, his basic type decides.
  return attack ? attack->attackType : heroVo->baseArmyType;
}

GoodsAttrVo TroopAdvanceVo::estimate() const {
  const AttrLevRow* level = attrLev.find(heroVo->lev());
  // The quality comes from the hero's row in the goods table, not from the hero himself.
  const AttrQualityRow* quality = attrQuality.find(goodsData.row(heroVo->baseId).quality);
  const auto with = [&](int troop, GoodsAttrVo::Member x) {
    const AttrTroopRow* row = attrTroop.find(troop);
    if (!level || !quality || !row) return 0;
    // Both sides are rounded down before they are subtracted. With 105 points, factors 1.1 and 1.3
    // and a quality factor of 1, 115.5 becomes 115 and 136.5 becomes 136, a gain of 21.
    return static_cast<int>(std::floor(level->points.*x * row->factors.of(x) * quality->factors.of(x)));
  };
  GoodsAttrVo gain;
  for (const GoodsAttrVo::Member x : GoodsAttrVo::all) gain.*x = with(advanceType(), x) - with(heroVo->subTroop(), x);
  return gain;
}

Html TroopAdvanceVo::getContent(const GoodsAttrVo& gain) const {
  if (!configs) return "等级需求：当前最高级\n属性提升：当前最高级\n技能描述：当前最高级\n进阶描述：当前最高级";
  return StringTool::changeHtml("等级需求：{0}级/{1}级\n属性提升：{2}技能描述：{3}进阶描述：{4}", heroVo->lev(), configs->needLev,
                                beside(gains(gain)), beside(skills(*heroVo, advanceType())), Html::markup(configs->content));
}
