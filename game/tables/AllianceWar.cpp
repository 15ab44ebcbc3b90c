#include "game/tables/AllianceWar.h"

decltype(clanWarCity) clanWarCity{"clan_war_city"};
decltype(clanWarMove) clanWarMove{"clan_war_move"};
decltype(clanWarPath) clanWarPath{"clan_war_path", TableFile::OnFirstUse};

std::vector<int32_t> AllianceBattleMoveTable::getMoveList(int32_t id) {
  std::vector<int32_t> neighbours;
  for (const AllianceBattleMoveConfig* leg : where(&AllianceBattleMoveConfig::id, id)) neighbours.push_back(leg->targetId);
  return neighbours;
}

std::vector<std::vector<int32_t>> AllianceBattlePathConfig::path() const {
  std::vector<std::vector<int32_t>> ways;
  for (const IdText* way : {&first, &second, &third}) {
    if (!way->empty()) ways.push_back(way->list());
  }
  return ways;
}
