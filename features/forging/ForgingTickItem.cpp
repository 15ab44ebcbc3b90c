/*
 * Draws one piece of a tick list and swaps the check box picture by the given state; the entry
 * must hold an item, since its type is read through equipVo.
 */
#include "features/forging/ForgingTickItem.h"

#include "game/tables/TypeCodes.h"

void ForgingTickItem::show(const ForgingEquipVo& entry, bool selected) {
  ui_.equip.show(entry.equipVo);
  ui_.typeText.setText(std::string("类型: ") + ItemType::getDescByGoodsType(entry.equipVo->goodsType));
  ui_.attrText.setText(entry.attr());
  UITools::setTexture(ui_.checkBox, selected ? "common/window/gouHas" : "common/window/gouNone");
}
