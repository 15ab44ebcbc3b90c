/*
 * Finds a way across the field for a unit and sets it walking. startAStarMove gathers the cells of
 * the mover's opponents, seekRoad searches around them with A* over the four neighbours of a cell,
 * and trace turns the result into a list of cells. Units of the mover's own side don't block the
 * search, so a road may lead through them.
 */
#include "features/battle/grid/Grid.h"

#include <algorithm>
#include <cstdlib>

#include "features/battle/BattleFacade.h"
#include "features/battle/BattleMsg.h"
#include "game/core/App.h"
#include "game/platform/AneFace.h"

namespace {
struct Sign {
  TileVo cell;
  size_t parent;
  int steps, estimate;
  bool closed = false;
};

bool opposed(int side, int other) {
  return (side == ATTACK_SIDE && other == DEFEND_SIDE) || (side == DEFEND_SIDE && other == ATTACK_SIDE);
}

// Follows the parents from the last cell back to the start, then reverses. The loop stops at index
// 0, so the start must be the first entry of signs.
std::vector<TileVo> trace(const std::vector<Sign>& signs, size_t last) {
  std::vector<TileVo> road{signs[last].cell};
  while (last) road.push_back(signs[last = signs[last].parent].cell);
  std::ranges::reverse(road);
  return road;
}
}  // namespace

std::vector<TileVo> Grid::seekRoad(const std::vector<TileVo>& blocked, TileVo start, TileVo target) {
  const auto isFree = [&](TileVo cell) { return contains(cell) && std::ranges::find(blocked, cell) == blocked.end(); };
  // The start may itself be blocked; a blocked target gives no road.
  if (!contains(start) || !isFree(target)) return {};
  // Steps needed if nothing stood in the way: from {1, 1} to {3, 2} it is 2 + 1 = 3.
  const auto estimate = [&](TileVo cell) { return std::abs(target.ix - cell.ix) + std::abs(target.iy - cell.iy); };
  std::vector<Sign> signs{{start, 0, 0, estimate(start)}};
  for (size_t current = 0; current < signs.size();) {
    signs[current].closed = true;
    const TileVo at = signs[current].cell;
    if (at == target) return trace(signs, current);
    for (const TileVo next : {TileVo{at.ix + 1, at.iy}, {at.ix, at.iy + 1}, {at.ix - 1, at.iy}, {at.ix, at.iy - 1}}) {
      // A cell is entered once and keeps the parent that found it first, so signs can't outgrow
      // the 66 cells of the field.
      if (isFree(next) && std::ranges::find(signs, next, &Sign::cell) == signs.end())
        signs.push_back({next, current, signs[current].steps + 1, estimate(next)});
    }
    // signs.size() means that no candidate has been found. If no open entry replaces it, the outer
    // loop ends without a road. On equal cost the earlier entry wins.
    current = signs.size();
    for (size_t i = 0; i < signs.size(); ++i) {
      const auto cost = [&](size_t index) { return signs[index].steps + signs[index].estimate; };
      if (!signs[i].closed && (current == signs.size() || cost(i) < cost(current))) current = i;
    }
  }
  return {};
}

void Grid::startAStarMove(const Ref<FieldUnit>& unit, int x, int y) {
  const ArmyVo& mover = *unit->armyVo();
  std::vector<TileVo> enemies;
  for (const Ref<FieldUnit>& other : BattleFacade::armyData.armyLists) {
    if (opposed(mover.belongType, other->armyVo()->belongType)) enemies.push_back(other->cell());
  }
  const std::vector<TileVo> road = seekRoad(enemies, unit->cell(), {x, y});
  // A road of one cell means that start and target are the same: no walk, and no log either, since
  // only an empty road is a failure.
  if (road.size() > 1) return unit->movePath(road);
  if (road.empty()) AneFace::logcat("未找到路，终止移动: " + std::to_string(mover.id));
  App::gameBus.sendMsg(BattleMsg::MOVE_END, unit->armyVo());
}
