/*
 * Lays a see-through diamond on every cell that belongs to a zone, once at construction;
 * BattleMoveLayer::show makes the marks visible and BattleSceneView hides them after the opening.
 */
#pragma once
#include "features/battle/grid/Grid.h"
#include "runtime/display/Shapes.h"

// Marks the cells, and where the armies have lined up. Shown until the first blow.
class GridLayer : public Sprite {
 public:
  GridLayer() {
    for (int x = 0; x < Grid::columns; ++x) {
      for (int y = 0; y < Grid::rows; ++y) addMark({x, y});
    }
    setTouchable(false);
  }

 private:
  void addMark(TileVo cell) {
    constexpr float w = Grid::cellWidth, h = Grid::cellHeight;
    const Grid::Zone zone = Grid::zone(cell);
    if (zone == Grid::Zone::NONE) return;
    // Left, top, right and bottom point of the cell's box, whose upper left corner is put at
    // getPoint.
    const std::vector<Point> corners{{0, h / 2}, {w / 2, 0}, {w, h / 2}, {w / 2, h}};
    Polygon& mark = add(make<Polygon>(corners, zone == Grid::Zone::SELF ? 0x00FF00 : 0xFF0000));
    mark.setOutline(1, 0x00FFCC);
    mark.setAlpha(0.2f);
    const Point at = Grid::getPoint(cell);
    mark.moveTo(at.x, at.y);
  }
};
