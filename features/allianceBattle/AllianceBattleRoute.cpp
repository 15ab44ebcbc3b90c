/*
 * Chooses the way from the city where the player stands to the clicked one, out of the ways
 * clanWarPath lists for that pair. A clear way goes before a blocked one, and the shorter before
 * the longer. An empty result means that there is no move to make. Who holds each city is asked
 * through isEnemys on every call, so nothing is kept between calls.
 */
#include <algorithm>

#include "features/allianceBattle/AllianceBattleData.h"

namespace {
using Way = std::vector<int>;

// Of equally long ways the first wins; null if none has the least number of cities. The result
// points into ways and lives no longer than it.
const Way* shortest(const std::vector<Way>& ways, size_t least = 0) {
  const Way* best = nullptr;
  for (const Way& way : ways) {
    if (way.size() >= least && (!best || way.size() < best->size())) best = &way;
  }
  return best;
}
}  // namespace

bool AllianceBattleProceedDataManager::isEnemys(int city) {
  const AllianceBattleBuildVo* build = getBuildVo(city);
  return build && build->realm() == enemyRealm();
}

Way AllianceBattleProceedDataManager::selectPath() {
  const AllianceBattleBuildVo* here = oneselfVo();
  if (!here || !getBuildVo(targetClickId) || targetClickId == here->is.id) return {};
  const int start = here->is.id, end = targetClickId;
  const AllianceBattlePathConfig* row = clanWarPath.find(start, end);
  if (!row) return {};

  // Who besieges a city needn't turn back from it.
  if (isEnemys(start) && isEnemys(end) && isSiege(*here) && clanWarMove.find(start, end)) return {start, end};

  const AllianceBattleBuildVo* camp = campVo(enemyRealm());
  std::vector<Way> clear, blocked;  // of the blocked ones, as far as the first enemy's city
  for (const Way& way : row->path()) {
    Way walk;
    bool isClear = true, grows = true;
    for (size_t i = 0; i < way.size() && isClear; ++i) {
      const int city = way[i];
      // Once a way reaches the enemy's camp between its two ends, its walk is emptied for good, so
      // a blocked one is then too short for the least of 2 below.
      if (camp && city == camp->is.id && city != start && i && i + 1 < way.size()) walk.clear(), grows = false;
      if (city == end) continue;
      if (grows) walk.push_back(city);
      if (!isEnemys(city)) continue;
      // Take the way 1, 4, 7, 9 to target 9: if the enemy holds 7, the walk ends as {1, 4, 7}; if
      // he holds only 9, the way is clear. A start in his hands is no hindrance unless the next
      // city is his too; then the walk is just {1} and is dropped.
      isClear = city == start && i + 1 < way.size() && !isEnemys(way[i + 1]);
    }
    (isClear ? clear : blocked).push_back(isClear ? way : walk);
  }
  if (const Way* way = shortest(clear)) return *way;
  const Way* walk = shortest(blocked, 2);
  return walk ? *walk : Way();
}
