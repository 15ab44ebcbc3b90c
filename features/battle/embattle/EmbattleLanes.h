#pragma once
#include <optional>
#include <vector>

#include "game/goods/ArmyVo.h"

// Which troops face each other: the foremost of both sides in each row.
namespace EmbattleLanes {
struct Placed {
  int posIndex;  // 1 to 12
  const ArmyVo* unit;
};
using Side = std::vector<Placed>;

struct Restraint {
  int row;    // 0 to 3, from the top
  bool ours;  // the attacker beats the defender, or the other way round
  bool operator==(const Restraint&) const = default;
};
std::vector<Restraint> restraints(const Side& attackers, const Side& defenders);

// A move that would set one of the attackers against troops he beats.
struct Advice {
  int from, to;
  bool operator==(const Advice&) const = default;
};
std::optional<Advice> advice(const Side& attackers, const Side& defenders);
}  // namespace EmbattleLanes
