/*
 * Shows one choice of troops with its attack range and a text of needs and gains. The constructor
 * asks for a preview of the hero with these troops, unless there is nothing higher, and shows the
 * estimate from the tables until the preview has come.
 */
#include "features/growth/troopAdvance/TroopAdvanceItem.h"

TroopAdvanceItem::TroopAdvanceItem(const TroopAdvanceVo& option) : option_(option) {
  ui_.fightRect.moveTo(180, 35);
  ui_.fightRect.setScale(0.8f);
  ui_.fightRect.setData(option.attackType());
  ui_.light.setTouchable(false);
  UITools::setTexture(ui_.troop, "common/troop/icon_Troop_" + std::to_string(option.advanceType()));
  if (!option.isHighest()) {
    HeroStage next = HeroStage::of(*option.heroVo);
    next.subTroop = option.advanceType();
    preview_.ask(*option.heroVo, next);
  }
  updateItem();
}

void TroopAdvanceItem::updateItem() {
  GoodsAttrVo gain = option_.estimate();
  if (const Ref<GoodsItemVo>& next = preview_.hero()) {
    const GoodsAttrVo now = option_.heroVo->attr(), then = next->attr();
    // A preview replaces the whole estimate: an attack of 100 now and 130 then gives 30.
    for (const GoodsAttrVo::Member x : GoodsAttrVo::all) gain.*x = then.*x - now.*x;
  }
  ui_.content.setHtml(option_.getContent(gain));
  // The new text may differ in height, so the scroll is laid out again after it.
  ui_.scroll.stack();
}
