/*
 * Shows the units of a report as cards in a row that scrolls sideways when they do not fit.
 */
#include "game/list/ReportUnits.h"

#include "game/goods/GoodsUtils.h"

ReportUnits::ReportUnits(float width)
    : list_(add(UITools::createList<CommonItemGrid>({.w = width, .h = 112},
                                                    {.layout = ScrollType::HORIZONTAL, .stillIfFits = true}))) {}

void ReportUnits::show(const std::vector<U10546AtkUnits>& units) {
  std::vector<Ref<GoodsItemVo>> cards;
  for (const U10546AtkUnits& unit : units) {
    const Ref<GoodsItemVo> card = GoodsUtils::getItemVoByBaseId(static_cast<int>(unit.baseId));
    // A unit whose baseId yields no card is left out, so the row can be shorter than the report.
    if (!card) continue;
    card->isClone = true;
    card->take(unit);
    cards.push_back(card);
  }
  list_.setDataSource(cards);
}
