/*
 * Draws the cells an attack type reaches as a grid of small squares around the hero. Each
 * setData() replaces the squares of the one before.
 */
#include "game/card/FightRectView.h"

#include "game/tables/BattleCodes.h"

namespace {
constexpr int reach = 4;  // no attack goes further
// Leaves a gap of 1 between cells; nine of them take 8 * 16 + 15 = 143.
constexpr float cell = 15, pitch = 16;
}  // namespace

FightRectView::FightRectView() {
  ground_.moveTo(1, 1);
  cells_.moveTo(2, 2);
}

void FightRectView::setData(int attackType) {
  cells_.removeAll();
  for (int column = -reach; column <= reach; ++column) {
    for (int row = -reach; row <= reach; ++row) {
      // The hero's own cell is drawn without asking attackReaches(). It stands at 4 * 16 = 64 both
      // ways.
      const bool own = !column && !row;
      if (!own && !attackReaches(attackType, column, row)) continue;
      cells_.add(make<Quad>(cell, cell, own ? ColorUtils::RED : 0x48E274))
          .moveTo(static_cast<float>(column + reach) * pitch, static_cast<float>(row + reach) * pitch);
    }
  }
}
