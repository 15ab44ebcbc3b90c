#include "game/card/FightRectView.h"

#include "game/tables/BattleCodes.h"

namespace {
constexpr int reach = 4;  // no attack goes further
constexpr float cell = 15, pitch = 16;
}  // namespace

FightRectView::FightRectView()
    : cells_((add(make<Quad>(145.f, 145.f, 0xA9A580)).moveTo(1, 1), add(UITools::createImage("common/public/rectBg")),
              add(make<Sprite>()))) {
  cells_.moveTo(2, 2);
}

void FightRectView::setData(int attackType) {
  cells_.removeAll();
  for (int column = -reach; column <= reach; ++column) {
    for (int row = -reach; row <= reach; ++row) {
      const bool own = !column && !row;
      if (!own && !attackReaches(attackType, column, row)) continue;
      cells_.add(make<Quad>(cell, cell, own ? ColorUtils::RED : 0x48E274))
          .moveTo(static_cast<float>(column + reach) * pitch, static_cast<float>(row + reach) * pitch);
    }
  }
}
