/*
 * Turns an item's values into the texts of a tip. Attributes and polish results share addLine, so
 * both leave out values that are not above zero. Bonds come as markup from the tables of heroes or
 * of equipment, depending on the kind of item.
 */
#include "game/tips/TipsTexts.h"

#include "game/core/StringTool.h"
#include "game/goods/HeroesManager.h"
#include "game/tables/Battle.h"
#include "game/tables/TypeCodes.h"

using StringTool::changeTxt;

namespace {
constexpr const char* names[] = {"兵力", "攻击", "防御", "暴击", "格挡"};  // as GoodsAttrVo has them
// Indexes in the order of display; the last two are swapped, so 格挡 comes before 暴击.
constexpr int shown[] = {0, 1, 2, 4, 3};

void addLine(std::vector<std::string>& lines, size_t attribute, int64_t value) {
  if (value > 0) lines.push_back(changeTxt("{0} : {1}", names[attribute], value));
}

Html heroBonds(const GoodsItemVo& hero) {
  Html text;
  for (const UnionHeroRow* bond : unionHero.where(&UnionHeroRow::heroId, hero.baseId))
    text += StringTool::changeHtml("<br>【{0}】{1}", bond->skillName, Html::markup(bond->skillDesc));
  // Each bond begins with a line break, so the heading gets a line of its own. Without bonds the
  // heading is left out too.
  return text.empty() ? text : "武将联携：" + text;
}

// Several heroes may share a bond, but each line is said once.
Html equipBonds(const GoodsItemVo& equip) {
  Html text;
  for (const UnionEqmRow* bond : unionEqm.where(&UnionEqmRow::equipId, equip.baseId)) {
    const Html line = StringTool::changeHtml("<br>【{0}】{1} {2}", unitData.row(bond->heroId).name, bond->skillName,
                                             Html::markup(bond->skillDesc));
    // The hero's name is part of what is compared, so one skill shared by two heroes of different
    // names still gives two lines.
    if (text.markup().find(line.markup()) == std::string::npos) text += line;
  }
  return text.empty() ? text : "装备联携：" + text;
}
}  // namespace

std::vector<std::string> TipsTexts::attributes(const GoodsItemVo& item) {
  const GoodsAttrVo attr = item.attr();
  std::vector<std::string> lines;
  for (const int i : shown) addLine(lines, i, attr.*GoodsAttrVo::all[i]);
  return lines;
}

std::vector<std::string> TipsTexts::polish(const GoodsItemVo& item) {
  std::vector<std::string> lines;
  for (const GoodsPolishVo& polish : item.currentPolishVo) {
    // Types count from 1 and names from 0: type 2 is 攻击. Types outside 1 to 5 are skipped.
    if (polish.type >= 1 && polish.type <= std::size(names)) addLine(lines, polish.type - 1, polish.value);
  }
  std::ranges::reverse(lines);
  return lines;
}

Html TipsTexts::bonds(const GoodsItemVo& item) {
  // Pieces are sorted out first, because a piece can be a card as well.
  return item.isPiece() ? "" : item.isCard() ? heroBonds(item) : equipBonds(item);
}

std::string TipsTexts::title(const GoodsItemVo& item) {
  std::string text = item.name;
  // With extLev 3 and starLev 2 the name is followed by " +3 （2星）"; a level of 0 adds nothing.
  if (item.extLev > 0) text += changeTxt(" +{0}", item.extLev);
  if (item.starLev > 0) text += changeTxt(" （{0}星）", item.starLev);
  return text;
}

std::string TipsTexts::kind(const GoodsItemVo& item) {
  if (item.isCard()) return "兵种类型: " + HeroesManager::getArmyTypeName(item.subTroop());
  return std::string("类型: ") + ItemType::getDescByGoodsType(item.goodsType);
}
