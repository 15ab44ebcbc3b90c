/*
 * Works out where units on the battle grid can go and whom they can hit from there. reachable
 * spreads outward from a unit's cell, and standFor and towards choose from its list, whose
 * nearest-first order settles ties. find, at and side give pointers into the list of all units, so
 * these hold only until it changes in size.
 */
#include "standin/battle/Troops.h"

#include <algorithm>
#include <set>

#include "game/tables/BattleCodes.h"

namespace standin {

bool Troops::bears(int buff) const { return std::ranges::find(burdens, buff, &Burden::id) != burdens.end(); }

// A buff that is already borne has its turns replaced, not added up: 3 turns left and a new burden
// of 2 make 2.
void Troops::burden(int buff, int turns) {
  const auto known = std::ranges::find(burdens, buff, &Burden::id);
  known == burdens.end() ? burdens.push_back({buff, turns}) : void(known->turns = turns);
}

bool Troops::reaches(Cell from, Cell target) const {
  return attackReaches(attack().attackType, target.x - from.x, target.y - from.y);
}

U10521Units Troops::state() const {
  U10521Units state;
  state.id = is.id, state.hpMax = is.hpMax, state.hp = static_cast<int32_t>(is.hp), state.fury = is.fury, state.move = is.move;
  state.x = is.x, state.y = is.y;
  state.isDie = !stands();
  for (const Burden& burden : burdens) state.cBuffs.push_back({static_cast<uint32_t>(burden.id)});
  return state;
}

Troops* Field::find(uint32_t id) {
  const auto found = std::ranges::find(all, id, [](const Troops& unit) { return unit.is.id; });
  return found == all.end() ? nullptr : &*found;
}

const Troops* Field::at(Cell cell) const {
  const auto found = std::ranges::find_if(all, [&](const Troops& unit) { return unit.stands() && unit.cell() == cell; });
  return found == all.end() ? nullptr : &*found;
}

std::vector<Troops*> Field::side(uint32_t group) {
  std::vector<Troops*> found;
  for (Troops& unit : all) {
    if (unit.stands() && unit.fights() && unit.is.group == group) found.push_back(&unit);
  }
  return found;
}

// Goes outward one step per round. A friend's cell joins the edge but not the free cells, so the
// way leads on through it though nobody can stop there.
std::vector<Cell> Field::reachable(const Troops& unit, int steps) const {
  std::vector<Cell> free{unit.cell()}, edge = free;
  std::set<Cell> seen{unit.cell()};
  for (; steps > 0 && !edge.empty(); --steps) {
    std::vector<Cell> next;
    for (const Cell& from : edge) {
      for (const Cell to : {Cell{from.x + 1, from.y}, {from.x, from.y + 1}, {from.x - 1, from.y}, {from.x, from.y - 1}}) {
        const bool inside = to.x >= 0 && to.x < columns && to.y >= 0 && to.y < rows;
        const Troops* other = at(to);
        if (!inside || (other && other->is.group != unit.is.group) || !seen.insert(to).second) continue;
        next.push_back(to);
        if (!other) free.push_back(to);
      }
    }
    edge = std::move(next);
  }
  return free;
}

// The unit's own cell is tried first, so one that can already hit somebody stays put.
std::optional<Cell> Field::standFor(const Troops& unit, const std::vector<Troops*>& targets, int steps) const {
  for (const Cell& from : reachable(unit, steps)) {
    if (std::ranges::any_of(targets, [&](const Troops* target) { return unit.reaches(from, target->cell()); })) return from;
  }
  return std::nullopt;
}

Cell Field::towards(const Troops& unit, const std::vector<Troops*>& targets, int steps) const {
  const auto distance = [&](const Cell& from) {
    // No two cells are further apart than 10 + 5 = 15, so 17 stands for no target at all; then the
    // cells tie and the unit stays.
    int least = columns + rows;
    for (const Troops* target : targets)
      least = std::min(least, std::abs(target->is.x - from.x) + std::abs(target->is.y - from.y));
    return least;
  };
  return std::ranges::min(reachable(unit, steps), {}, distance);
}

// Place 6 becomes 5, so an attacker starts in column 3 - 1 = 2 and a defender in 7 + 1 = 8, both
// in row 1 + 1 = 2. Numbers outside 1 to 12 are pulled to the nearest.
Cell startOf(uint32_t group, int posIdx) {
  const int place = std::clamp(posIdx, 1, 12) - 1;
  return {group == ATTACK_SIDE ? 3 - place / 4 : 7 + place / 4, 1 + place % 4};
}

}  // namespace standin
