#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

// The alliance war's map, 1138 × 768: its cities, the roads between neighbours and the ways from each city to each other.

struct AllianceBattleCityConfig {
  int32_t id = 0;
  std::string name;
  int32_t isCamp = 0;    // 1: a side's base
  int32_t oriRealm = 0;  // who has it when the war starts: 1 attackers, 2 defenders
  std::string resType;
  int32_t x = 0, y = 0;  // the upper left corner
  void wire(auto& io) { io.i32(id).str(name).i32(isCamp, oriRealm).str(resType).i32(x, y); }
  bool isBaseOf(int realm) const { return isCamp == 1 && oriRealm == realm; }
};
extern Table<&AllianceBattleCityConfig::id> clanWarCity;

// From a city to its neighbour; the way back is a row of its own.
struct AllianceBattleMoveConfig {
  int32_t id = 0, targetId = 0;
  PointsText path;
  void wire(auto& io) { io.i32(id, targetId).str(path); }
};
class AllianceBattleMoveTable : public Table<&AllianceBattleMoveConfig::id, &AllianceBattleMoveConfig::targetId> {
 public:
  using Table::Table;
  std::vector<int32_t> getMoveList(int32_t id);  // the neighbours in the table's order: at the first one's road stands who rests
};
extern AllianceBattleMoveTable clanWarMove;

struct AllianceBattlePathConfig {
  int32_t startId = 0, endId = 0;
  IdText first, second, third;
  void wire(auto& io) { io.i32(startId, endId).str(first, second, third); }
  std::vector<std::vector<int32_t>> path() const;  // the ways there are, with both ends
};
extern Table<&AllianceBattlePathConfig::startId, &AllianceBattlePathConfig::endId> clanWarPath;
