/*
 * Shows a piece's picture with its name on a plate that is fitted to the text. showName() is
 * static, so a view with a name and plate of its own can style them alike.
 */
#include "features/forging/PieceHead.h"

// The name box is centred on the picture: when nameWidth is more than GoodsHead::side, x turns
// negative and the box hangs over equally on both sides.
PieceHead::PieceHead(Point at, float nameWidth, const GoodsHead::Options& options)
    : head_(add(UITools::createHead({}, options))),
      name_(add(UITools::createTxt("", {.x = (GoodsHead::side - nameWidth) / 2, .y = 110, .w = nameWidth, .h = 28},
                                   Style::name.middle()))) {
  moveTo(at.x, at.y);
}

void PieceHead::show(const Ref<GoodsItemVo>& piece) {
  head_.setItemVo(piece);
  showName(name_, nameBg_, 120, *piece);
}

void PieceHead::showName(GameText& name, Image& plate, float shortest, const GoodsItemVo& piece) {
  name.setText(piece.extLev > 0 ? piece.name + "+" + std::to_string(piece.extLev) : piece.name);
  name.setColour(ColorUtils::getQualityColor(piece.quality));
  // Measured after setText(), as the width depends on the new name: a text of 150 gets a plate of
  // 174, one of 60 gets the shortest.
  plate.setWidth(std::max(shortest, name.textWidth() + 24));
  plate.setX(name.x() + (name.width() - plate.width()) / 2);
}
