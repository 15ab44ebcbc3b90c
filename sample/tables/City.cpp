#include <algorithm>

#include "game/tables/City.h"
#include "game/tables/TypeCodes.h"
#include "sample/tables/Curves.h"
#include "sample/tables/Fill.h"

namespace {
using Curves::Curve;

struct Building {
  int id;
  const char *name, *sound, *desc;
  double cost;  // against the others
  int makes = 0;
  Curve aMinute{}, holds{};
};
constexpr Curve prices{8000, 2500, 60}, silverStore{50000, 2000, 60};  // the first days' gifts find room
constexpr Building buildings[] = {
    {BuildId::HALL, "主城", "hall", "全城之心。主城等级决定其他建筑的等级上限。", 1},
    {BuildId::HERO_HALL, "武将府", "heroes", "招募与培养武将之所，等级越高，可上阵武将越多，武将等级上限越高。", 0.9},
    {BuildId::ARSENAL, "兵工院", "arsenal", "研究兵种科技，提升各兵种的战力。", 0.8},
    {BuildId::BARRACK,
     "兵营",
     "barracks",
     "招募士兵。等级越高，募兵越快，可容纳兵力越多。",
     0.8,
     GoodsType::BARRACK,
     {20, 6},
     {3000, 900, 10}},
    {BuildId::FORGE, "锻造所", "forge", "强化、精炼与合成装备，装备等级不能超过锻造所等级。", 0.8},
    {BuildId::ALLIANCE, "联盟大厅", "alliance", "与盟友互助之地，等级越高，可接受的援军越多。", 0.7},
    {BuildId::STORAGE, "仓库", "storage", "存放白银与粮草，等级越高，容量越大。", 0.5, 0, {}, silverStore},
    {BuildId::FARM, "农田", "food", "出产粮草，供养大军。", 0.4, GoodsType::FOOD, {18, 4}, {9000, 2000}},
    {BuildId::MARKET, "集市", "coin", "商旅往来，出产白银。", 0.4, GoodsType::COIN, {15, 3}, {7500, 1500}},
};

BuildRow row(const Building& building, int level) {
  // At most half of what a storage one level below can hold.
  const int price =
      level < Curves::levels
          ? static_cast<int>(building.cost * 0.5 * prices.at(std::max(0, level - 1)) * std::min(0.7, 0.05 + level * 0.03))
          : 0;
  const bool eats = building.id == BuildId::MARKET || building.id == BuildId::BARRACK;
  BuildRow row;
  row.id = row.buildType = building.id;
  row.name = building.name;
  row.level = level;
  row.upTime = Curve{5, 20, 6}.whole(level);
  (eats ? row.upFood : row.upCoin) = price;
  if (building.id != BuildId::HALL) row.relyBuild = BuildId::HALL, row.relyLevel = level + 1;
  row.resId = 10 * building.id + (level == 0 ? 0 : level < 30 ? 1 : level < 70 ? 2 : 3);
  row.desc = building.desc;
  row.choSound = building.sound;
  return row;
}
}  // namespace

void tables::fillCity() {
  std::vector<BuildRow> rows;
  std::vector<BuildOutRow> outs;
  for (const Building& building : buildings) {
    for (int level = building.id == BuildId::ALLIANCE ? 0 : 1; level <= Curves::levels; ++level) {
      rows.push_back(row(building, level));
      const int holds = building.holds.whole(level),  // and half as much food as soldiers, by the second
          eaten = building.makes == GoodsType::BARRACK ? building.aMinute.whole(level) / 120 : 0;
      outs.push_back({building.id, level, building.makes, building.aMinute.whole(level), eaten ? GoodsType::FOOD : 0, eaten,
                      holds, building.id == BuildId::STORAGE ? holds : 0});
    }
  }
  buildData.fill(std::move(rows));
  buildOut.fill(std::move(outs));

  constexpr int opens[] = {1, 1, 1, 2, 12, 25, 40, 60};  // the hero hall's level for each place in the army
  std::vector<BuildHeroRow> places;
  std::vector<BuildDonateRow> helpers;
  for (int level = 1; level <= Curves::levels; ++level) {
    places.push_back({level, static_cast<int32_t>(std::ranges::count_if(opens, [level](int open) { return open <= level; }))});
    helpers.push_back({level, std::min(6, 1 + level / 20), 1000 * level});
  }
  buildHero.fill(std::move(places));
  buildDonate.fill(std::move(helpers));
}
