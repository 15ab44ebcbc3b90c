#pragma once
#include <vector>

#include "features/battle/FieldUnit.h"

// The field: diamonds in boxes of 148 × 74. Columns run up and to the right, rows down and to the right.
namespace Grid {
inline constexpr int columns = 11, rows = 6;
inline constexpr float cellWidth = 148, cellHeight = 74, height = 629;

constexpr bool contains(TileVo cell) { return cell.ix >= 0 && cell.ix < columns && cell.iy >= 0 && cell.iy < rows; }
constexpr Point getPoint(TileVo cell) {  // the corner of its box; as good for cells that there aren't
  const float x = static_cast<float>(cell.ix), y = static_cast<float>(cell.iy);
  return {cellWidth / 2 * (x + y), cellHeight / 2 * (10 - x + y)};
}
constexpr Point centre(TileVo cell) { return getPoint(cell) + Point{cellWidth / 2, cellHeight / 2}; }

enum class Zone { NONE, SELF, ENEMY };
constexpr Zone zone(TileVo cell) {  // where the armies line up
  if (cell.iy < 1 || cell.iy > 4) return Zone::NONE;
  return cell.ix >= 1 && cell.ix <= 3 ? Zone::SELF : cell.ix >= 7 && cell.ix <= 9 ? Zone::ENEMY : Zone::NONE;
}

// From one cell to the next, both ends included; empty when there is no road.
std::vector<TileVo> seekRoad(const std::vector<TileVo>& blocked, TileVo start, TileVo target);

// Lets the unit walk there, round its enemies. MOVE_END follows, also when it can't or needn't.
void startAStarMove(const Ref<FieldUnit>& unit, int x, int y);
}  // namespace Grid
