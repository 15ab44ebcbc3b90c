#pragma once
#include <algorithm>

#include "game/protocol/GateLadder.h"
#include "game/protocol/Ranking.h"
#include "game/tables/Ladders.h"
#include "game/tables/TypeCodes.h"
#include "standin/Daily.h"
#include "standin/battle/Battle.h"
#include "standin/features/Quests.h"

// The gate ladder and the tower: one climb, each time with an army and a record of its own.
namespace standin {

// What a run has made of a hero.
struct LadderFighter {
  uint32_t cardId = 0, atkPos = 0, hpPer = 100, dead = 0;
  void wire(auto& io) { io.u32(cardId, atkPos, hpPer, dead); }
};
struct LadderGate {
  uint32_t id = 0;
  void wire(auto& io) { io.u32(id); }
};

struct LadderRun {
  uint32_t best = 0, bestRound = 0, bestTroops = 0, last = 0, round = 0, troops = 0, sweeps = 0;
  std::vector<LadderGate> collected;
  std::vector<LadderFighter> army;   // in the line-up, by their slots
  std::vector<LadderFighter> spent;  // who has fought and been exchanged
  Daily resets, rankReward;
  void wire(auto& io) {
    io.u32(best, bestRound, bestTroops, last, round, troops, sweeps).list(collected, army, spent);
    resets.wire(io), rankReward.wire(io);
  }
};

struct GateSide {
  using Info = U12200;
  using Log = U12201;
  using LineUp = U12202;
  using Ranking = U11109;
  using Reward = U11121;
  static constexpr const char* part = "gates";
  static constexpr int battle = BattleType::THROUGH;
  static constexpr Deed deed = Deed::gate;
  static constexpr uint32_t resetsADay = 3;
  static constexpr double strength = 1;
  static GateTable& table() { return towerData; }
};
struct TowerSide {
  using Info = U12500;
  using Log = U12501;
  using LineUp = U12502;
  using Ranking = U11110;
  using Reward = U11123;
  static constexpr const char* part = "tower";
  static constexpr int battle = BattleType::CLIMB_TOWER;
  static constexpr Deed deed = Deed::storey;
  static constexpr uint32_t resetsADay = 1;
  static constexpr double strength = 1.25;
  static GateTable& table() { return tower2Data; }
};

template <class Side>
uint32_t highestGate() {
  return static_cast<uint32_t>(Side::table().rows().back().id);
}

template <class Side>
double garrisonStrength(uint32_t gate) {
  const double step = gate - 1;
  return Side::strength * (260 + 46 * step + 1.3 * step * step);
}

template <class Side>
struct LadderRunOn : LadderRun {
  static constexpr const char* part = Side::part;
  // A lord whom nobody plays has come about as far as a player of his strength.
  explicit LadderRunOn(Player& owner) {
    if (owner.isPlayed()) return;
    const uint32_t id = owner.record.player.id;
    const double carries = owner.record.fight * (0.6 + id % 7 * 0.04);
    while (best < highestGate<Side>() && garrisonStrength<Side>(best + 1) < carries) ++best;
    bestRound = best * 4 + id % 9, bestTroops = best * 310 + id % 97;
  }
};
template <class Side>
LadderRun& runOn(Player& player) {
  return player.state<LadderRunOn<Side>>();
}

// Whoever is on the gate's picture leads them.
template <class Side>
BattleArmy garrison(uint32_t gate) {
  const GateRow& row = Side::table().row(static_cast<int>(gate));
  BattleArmy army = wildArmy(garrisonStrength<Side>(gate), 2 + static_cast<int>(gate) / 6, 1000u * Side::battle + gate,
                             20 + static_cast<int>(gate), toNumber(row.resId.substr(row.resId.find('_') + 1)));
  army.name = row.title;
  return army;
}

template <class Side>
void tellRun(Player& player);
template <class Side>
void tellArmy(Player& player);  // the line-up, and how it has come through this run
template <class Side>
void tellAll(Player& player) {
  tellRun<Side>(player), tellArmy<Side>(player);
}
// As strong as today; for whom he has given away comes the next at home.
std::vector<GoodsItemVo> ladderArmy(Player& player, LadderRun& run);

// The console says which: "tower", or the gates.
auto onLadder(std::istream& words, const auto& act) {
  std::string which;
  words >> which;
  return which == "tower" ? act(TowerSide()) : act(GateSide());
}

}  // namespace standin
