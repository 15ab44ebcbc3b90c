#include "features/battle/embattle/EmbattleLanes.h"

#include <algorithm>

namespace {
using namespace EmbattleLanes;
constexpr int rows = 4;
constexpr int laneOrder[rows] = {3, 0, 1, 2};  // advice begins with the lowest row

int rowOf(const Placed& placed) { return (placed.posIndex - 1) % rows; }

const Placed* front(const Side& side, int row) {
  const Placed* first = nullptr;
  for (const Placed& placed : side) {
    if (rowOf(placed) == row && (!first || placed.posIndex < first->posIndex)) first = &placed;
  }
  return first;
}

bool beats(const ArmyVo& unit, const ArmyVo& other) {
  const int beaten = unit.petConfig().restrainArmyType;
  return beaten && beaten == other.petConfig().baseArmyType;
}
}  // namespace

std::vector<Restraint> EmbattleLanes::restraints(const Side& attackers, const Side& defenders) {
  std::vector<Restraint> found;
  for (int row = 0; row < rows; ++row) {
    const Placed *ours = front(attackers, row), *theirs = front(defenders, row);
    if (!ours || !theirs) continue;
    if (beats(*ours->unit, *theirs->unit)) found.push_back({row, true});
    if (beats(*theirs->unit, *ours->unit)) found.push_back({row, false});
  }
  return found;
}

std::optional<Advice> EmbattleLanes::advice(const Side& attackers, const Side& defenders) {
  const auto isUseful = [&](int row) {  // already
    const Placed *ours = front(attackers, row), *theirs = front(defenders, row);
    return ours && theirs && beats(*ours->unit, *theirs->unit);
  };
  for (const int target : laneOrder) {
    const Placed* theirs = front(defenders, target);
    if (!theirs || isUseful(target)) continue;
    for (const int row : laneOrder) {
      Side lane;
      std::ranges::copy_if(attackers, std::back_inserter(lane), [&](const Placed& placed) { return rowOf(placed) == row; });
      std::ranges::sort(lane, {}, &Placed::posIndex);
      for (const Placed& candidate : lane) {
        const bool stays = isUseful(row) && &candidate == &lane.front();
        if (!stays && beats(*candidate.unit, *theirs->unit)) return Advice{candidate.posIndex, target + 1};
      }
    }
  }
  return {};
}
