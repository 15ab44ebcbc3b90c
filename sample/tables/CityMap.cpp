#include <algorithm>

#include "game/core/StringTool.h"
#include "game/tables/City.h"
#include "game/window/SystemOpen.h"
#include "sample/CityPlan.h"
#include "sample/tables/Curves.h"
#include "sample/tables/Fill.h"

using StringTool::changeTxt;

namespace {
std::string braces(const auto&... values) {
  std::string text;
  ((text += (text.empty() ? "{" : ",") + StringTool::toText(values)), ...);
  return text + "}";
}
std::string braces(CityPlan::Place place) { return braces(place.x, place.y); }

void fillPlaces() {
  std::vector<BuildPointRow> points;
  for (const CityPlan::Site& site : CityPlan::sites) {
    const auto [x, y] = site.corner();
    points.push_back({static_cast<int32_t>(points.size() + 1), x, y, site.building});
  }
  std::vector<CityElementRow> elements;
  for (const auto& [frames, milliseconds, middle] : CityPlan::ornaments)
    elements.push_back({static_cast<int32_t>(elements.size() + 1), frames, milliseconds, middle.x, middle.y});
  std::vector<BuildMoveRow> walks;
  for (const CityPlan::Walk& walk : CityPlan::walks) walks.push_back({braces(walk.start()), braces(walk.end()), "街道"});
  buildPos.fill(std::move(points));
  cityElement.fill(std::move(elements));
  buildMove.fill(std::move(walks));
}

// A bar is full with what the building gives at its highest level.
void fillBars() {
  const auto highest = [](int building) -> const BuildOutRow& { return buildOut.row(building, Curves::levels); };
  const BuildOutRow &barrack = highest(BuildId::BARRACK), &storage = highest(BuildId::STORAGE), &farm = highest(BuildId::FARM),
                    &market = highest(BuildId::MARKET);
  const BuildDonateRow& help = buildDonate.row(Curves::levels);
  buildInfo.fill({
      {BuildId::HERO_HALL, braces(4, 5), braces("bar_heroes", "bar_heroLevel"), braces("上阵武将", "武将等级上限"),
       braces(buildHero.row(Curves::levels).num, Curves::levels)},
      {BuildId::ARSENAL, braces(8), braces("bar_troopLevel"), braces("科技等级上限"), braces(Curves::levels)},
      {BuildId::BARRACK, braces(9, 10, 11), braces("bar_troops", "bar_recruits", "bar_food"), braces("兵力上限", "募兵", "耗粮"),
       braces(barrack.tableVolume, barrack.timeOut, barrack.timeConsume * 60)},
      {BuildId::FORGE, braces(7), braces("bar_equipLevel"), braces("装备等级上限"), braces(Curves::levels)},
      {BuildId::ALLIANCE, braces(15, 16, 12), braces("bar_helpers", "bar_troops", "bar_honour"),
       braces("援军武将", "援军兵力", "联盟荣誉"), braces(help.maxNum, help.maxUp, 100000)},
      {BuildId::STORAGE, braces(1, 2), braces("bar_silver", "bar_food"), braces("白银上限", "粮草上限"),
       braces(storage.tableVolume, storage.tableFoodVolume)},
      {BuildId::FARM, braces(2, 14), braces("bar_food", "bar_foodSpeed"), braces("粮草库存", "产粮"),
       braces(farm.tableVolume, farm.timeOut * 60)},
      {BuildId::MARKET, braces(1, 13), braces("bar_silver", "bar_silverSpeed"), braces("白银库存", "产银"),
       braces(market.tableVolume, market.timeOut * 60)},
  });
}

std::string openedAt(int level) {
  std::string names;
  for (const SystemOpenConfig* feature : systemOpen.where(&SystemOpenConfig::minLevel, level)) {
    if (feature->code == SystemOpenType::RUINS) continue;  // nothing but a sight until the alliance opens
    names += (names.empty() ? "" : "、") + feature->name;
  }
  return names;
}

// What the level grants, and what the next ones worth waiting for do.
void fillHall() {
  std::vector<HallInfoRow> levels;
  std::string next, after;
  for (int level = Curves::levels; level > 0; --level) {
    const std::string opened = openedAt(level);
    levels.push_back(
        {level, 0, 0, "", changeTxt("各建筑可升至{0}级", level) + (opened.empty() ? "" : "\n开启" + opened) + next + after});
    if (!opened.empty()) after = std::exchange(next, changeTxt("\n{0}级将开启{1}", level, opened));
  }
  hallInfo.fill(std::move(levels));
}
}  // namespace

void tables::fillCityMap() {
  fillPlaces();
  fillBars();
  fillHall();
}
