#pragma once
#include <optional>
#include <vector>

#include "game/protocol/BattlePlay.h"
#include "game/protocol/BattleStart.h"
#include "game/tables/Battle.h"

namespace standin {

struct Cell {
  int x = 0, y = 0;
  auto operator<=>(const Cell&) const = default;
};

struct Burden {  // a buff, and for how many of its bearer's turns
  int id = 0, turns = 0;
};

// A unit on the field: what the header says of it, and what the fight has made of it since.
struct Troops {
  U10510AtkUnits is;
  std::vector<Burden> burdens;
  uint32_t dealt = 0;  // damage
  bool armed = false;  // it uses its fury skill next

  explicit Troops(const U10510AtkUnits& unit) : is(unit) {}
  Cell cell() const { return {is.x, is.y}; }
  bool stands() const { return is.hp > 0; }
  bool fights() const { return is.type == 1; }  // a building only stands there
  const UnitRow& kind() const { return unitData.row(static_cast<int>(is.baseId)); }
  const AtkRow& attack() const { return atkData.row(static_cast<int>(is.baseId), static_cast<int>(is.subTroop)); }
  const SkillRow& fury() const { return skillData.row(attack().furySkill); }
  bool bears(int buff) const;
  void burden(int buff, int turns);
  bool reaches(Cell from, Cell target) const;
  U10521Units state() const;
};

// Who stands on the field, and where one can go.
class Field {
 public:
  static constexpr int columns = 11, rows = 6;
  std::vector<Troops> all;

  Troops* find(uint32_t id);
  const Troops* at(Cell cell) const;
  std::vector<Troops*> side(uint32_t group);  // who stands and fights

  // The nearest cell within `steps` from which one of them can be hit; enemies bar the way, friends let pass.
  std::optional<Cell> standFor(const Troops& unit, const std::vector<Troops*>& targets, int steps) const;
  Cell towards(const Troops& unit, const std::vector<Troops*>& targets, int steps) const;  // as near as one comes

 private:
  std::vector<Cell> reachable(const Troops& unit, int steps) const;  // free cells, the nearest first, its own among them
};

Cell startOf(uint32_t group, int posIdx);  // of a place in the line-up, 1 to 12

}  // namespace standin
