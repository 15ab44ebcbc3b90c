/*
 * Fills a tall card from its list entry: either the picture for an empty place, or the piece with
 * its type, attributes and wearer. Derived cards decide in chosen() what the button does.
 */
#include "features/forging/ForgingBaseItem.h"

#include "game/tables/TypeCodes.h"

ForgingBaseItem::ForgingBaseItem(const std::string& atlas, const std::string& button)
    : ui_{*this, atlas}, button_(ui_.piece.add(UITools::createBitmapButton(atlas + "/" + button, {.x = 40, .y = 370}))) {
  // The entry is read at the click, so a card that has meanwhile been given another piece passes
  // on the current one. The button is part of ui_.piece and is hidden with it for an empty place.
  button_.onClick = [this] { chosen(data<ForgingEquipVo>()); };
}

void ForgingBaseItem::update() {
  const ForgingEquipVo& entry = data<ForgingEquipVo>();
  ui_.none.setVisible(!entry.equipVo);
  ui_.piece.setVisible(static_cast<bool>(entry.equipVo));
  if (!entry.equipVo) return;
  ui_.equip.show(entry.equipVo);
  ui_.typeText.setText(std::string("类型: ") + ItemType::getDescByGoodsType(entry.equipVo->goodsType));
  ui_.attrText.setText(entry.attr());
  ui_.whoDressText.setText(entry.whoDress());
}
