/*
 * Puts the battle's units on the field and keeps the nearer ones drawn over the farther. Units
 * enter through addElement, for a whole battle by way of update, and are registered in
 * BattleFacade::armyData, whose armyLists gives sequenceDepth the drawing order. They take the
 * child places from 0 up, so the signs and the spoils, which are children from the start, stay
 * above them.
 */
#include "features/battle/scene/BattleElementLayer.h"

#include <algorithm>

#include "features/battle/BattleFacade.h"
#include "features/battle/BattleMsg.h"
#include "features/battle/grid/Grid.h"
#include "features/battle/scene/Army.h"
#include "game/tables/Goods.h"
#include "game/tables/TypeCodes.h"
#include "runtime/motion/Tween.h"

namespace {
std::string pictureOf(const U10521Drop& drop) {
  if (drop.type != GoodsType::ITEM) return "battle/drop/dropBox" + std::to_string(drop.type);
  return "battle/drop/drop" + std::to_string(std::clamp(goodsData.row(static_cast<int>(drop.val1)).quality, 1, 5));
}

// Around the first one, right and left in turn.
Point besideOthers(size_t others) {
  // For 0 others the step is 0, so the picture sits on the cell's centre; 1 gives (62, 16), 2
  // gives (-62, 16) and 3 gives (124, 32).
  const float step = static_cast<float>((others + 1) / 2), side = others % 2 ? 1 : -1;
  return Point{side * 62, 16} * step;
}
}  // namespace

void BattleElementLayer::update() {
  for (const Ref<ArmyVo>& record : BattleFacade::embattle.allArmyVo()) addElement(record);
  BattleFacade::armyData.setToOrder();
}

void BattleElementLayer::addElement(const Ref<ArmyVo>& record) {
  const Ref<Army> unit = make<Army>(record);
  BattleFacade::armyData.addOneArmy(unit);
  addAt(unit, 0);
  signs_.add(unit->signs());
  sequenceDepth();
}

void BattleElementLayer::playDropItemEffect(const U10521Drop& drop, TileVo cell) {
  const Point at = Grid::centre(cell) + besideOthers(spoils_.count());
  Image& spoils = spoils_.add(UITools::createImage(pictureOf(drop)));
  spoils.setPivot(spoils.width() / 2, spoils.height() / 2);
  spoils.moveTo(at.x, at.y);
  Tween::to(spoils, 1.5, {.y = at.y - 50, .alpha = 0}).ease(Ease::inQuad).onComplete({&spoils, &Image::removeFromParent});
}

void BattleElementLayer::step(Milliseconds passed) {
  for (const auto& [id, unit] : BattleArmyDataManager::Units(BattleFacade::armyData.allArmies())) unit->step(passed);
}

void BattleElementLayer::sequenceDepth() {
  std::vector<Ref<FieldUnit>>& units = BattleFacade::armyData.armyLists;
  const auto depth = [](const Ref<FieldUnit>& unit) { return std::pair(unit->y(), unit->x()); };
  // If the units are sorted by y, then x, and the children stand in that same order, nothing has
  // to move. The count is checked beforehand so that child(i) stays within range.
  if (std::ranges::is_sorted(units, {}, depth) && count() >= units.size()) {
    size_t i = 0;
    while (i < units.size() && &child(i) == units[i].get()) ++i;
    if (i == units.size()) return;
  }
  std::ranges::stable_sort(units, {}, depth);
  for (size_t i = 0; i < units.size(); ++i) addAt(units[i], i);
}
