#include "game/tables/AllianceWar.h"

#include <algorithm>

#include "sample/WarPlan.h"
#include "sample/tables/Fill.h"

namespace {
PointsText written(const std::vector<Point>& points) {
  std::string text;
  for (const Point& p : points)
    text += (text.empty() ? "" : "|") + std::to_string(static_cast<int>(p.x)) + "," + std::to_string(static_cast<int>(p.y));
  return text;
}

std::vector<AllianceBattleMoveConfig> legs() {
  std::vector<AllianceBattleMoveConfig> rows;
  for (const WarPlan::Road& road : WarPlan::roads) {
    std::vector<Point> points = WarPlan::way(road);
    rows.push_back({road.from, road.to, written(points)});
    std::ranges::reverse(points);
    rows.push_back({road.to, road.from, written(points)});
  }
  return rows;
}

using Way = std::vector<int>;

// All ways of at most so many cities that visit none twice.
void spread(const std::vector<AllianceBattleMoveConfig>& legs, Way& way, int end, size_t most, std::vector<Way>& found) {
  if (way.back() == end) return found.push_back(way);
  if (way.size() == most) return;
  for (const AllianceBattleMoveConfig& leg : legs) {
    if (leg.id != way.back() || std::ranges::count(way, leg.targetId)) continue;
    way.push_back(leg.targetId);
    spread(legs, way, end, most, found);
    way.pop_back();
  }
}

// The three shortest of each pair.
std::vector<AllianceBattlePathConfig> ways(const std::vector<AllianceBattleMoveConfig>& legs) {
  constexpr size_t longest = 9;
  std::vector<AllianceBattlePathConfig> rows;
  for (const WarPlan::City& from : WarPlan::cities) {
    for (const WarPlan::City& to : WarPlan::cities) {
      if (from.id == to.id) continue;
      std::vector<Way> found;
      Way way{from.id};
      spread(legs, way, to.id, longest, found);
      std::ranges::stable_sort(found, {}, &Way::size);
      found.resize(3);
      rows.push_back({from.id, to.id, joined(found[0]), joined(found[1]), joined(found[2])});
    }
  }
  return rows;
}
}  // namespace

void tables::fillAllianceWar() {
  std::vector<AllianceBattleCityConfig> cities;
  for (const WarPlan::City& city : WarPlan::cities) {
    const bool isBase = std::ranges::count(WarPlan::bases, city.id);
    cities.push_back({city.id, city.name, isBase, city.realm, city.kind, city.x, city.y});
  }
  clanWarCity.fill(std::move(cities));
  clanWarMove.fill(legs());
  clanWarPath.fill(ways(clanWarMove.rows()));
}
