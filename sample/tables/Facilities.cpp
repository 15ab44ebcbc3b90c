#include <algorithm>

#include "game/core/StringTool.h"
#include "game/tables/Alliance.h"
#include "game/tables/TypeCodes.h"
#include "sample/tables/Curves.h"
#include "sample/tables/Fill.h"
#include "sample/tables/World.h"

using StringTool::changeTxt;

namespace {
constexpr int highest = 20;  // level of the alliance's buildings

int itemNamed(std::string_view name) {
  const auto& all = World::equips();
  const auto found = std::ranges::find(all, name, &World::Equip::name);
  if (found == all.end()) throw std::runtime_error("no item is called " + std::string(name));
  return World::equipId(*found);
}

void fillTreasury() {
  std::vector<AllianceLevelConfig> volumes;
  std::vector<SalaryConfig> salaries;
  for (int lev = 1; lev <= highest; ++lev) {
    volumes.push_back({AllianceBuildType::STORAGE, lev, 5000 + 15000 * lev * lev / 2});
    salaries.push_back({lev, changeTxt("{2,{0},0,0},{4,{1},0,0},{8,{2},0,0}", 1000 + 800 * lev, 200 + 100 * lev, 1 + lev / 4)});
  }
  for (int lev = 1; lev <= highest; ++lev) volumes.push_back({AllianceBuildType::BARRACK, lev, 20000 * lev + 1000 * lev * lev});
  std::vector<ContributeConfig> gifts;
  for (int lev = 1; lev <= Curves::levels; ++lev) gifts.push_back({lev, 400 + 20 * lev});
  leagueVolume.fill(std::move(volumes)), leagueSalary.fill(std::move(salaries)), leagueDonate.fill(std::move(gifts));
}

void fillTechnologies() {
  constexpr const char* troops[] = {"刀兵", "枪兵", "弓兵", "骑兵", "策士", "医者", "器械"};
  std::vector<AllianceArsenalConfig> rows;
  for (int type = 1; type <= Curves::families; ++type) {
    for (const int tech : {1, 2}) {
      for (int lev = 1; lev <= highest; ++lev) {
        rows.push_back({type, troops[type - 1] + std::string(tech == 1 ? "强体" : "锐兵"), tech, lev, 60 * lev + 10 * lev * lev,
                        1800 + 600 * lev, changeTxt("{{0},{1}}", tech, 15 * lev + lev * lev / 2)});
      }
    }
  }
  leagueArsenal.fill(std::move(rows));
}

void fillShop() {
  struct Article {
    int type, what, num, price, daily, lev;
  };
  const auto thing = [](const char* name) { return itemNamed(name); };
  const Article articles[] = {
      {GoodsType::COIN, 0, 5000, 60, 5, 1},
      {GoodsType::GOODS, 0, 800, 80, 5, 1},
      {GoodsType::WILL, 0, 2, 160, 3, 1},
      {GoodsType::REFRESH, 0, 3, 90, 3, 2},
      {GoodsType::ADVANCE, 0, 5, 200, 3, 2},
      {GoodsType::ITEM, World::soulOf(World::heroId("赵云")), 1, 600, 2, 3},
      {GoodsType::ITEM, thing("点钢枪"), 1, 800, 1, 3},
      {GoodsType::ITEM, thing("明光铠"), 1, 800, 1, 4},
      {GoodsType::PSTONE, 0, 30, 240, 3, 4},
      {GoodsType::ITEM, thing("古锭刀"), 1, 2600, 1, 6},
      {GoodsType::ITEM, World::heroId("赵云"), 1, 9000, 1, 10},
      {GoodsType::ITEM, thing("青龙偃月刀"), 1, 12000, 1, 14},
  };
  std::vector<AllianceShopConfig> rows;
  for (const auto& [type, what, num, price, daily, lev] : articles) {
    AllianceShopConfig row{.index = static_cast<int>(rows.size()) + 1, .goodID = what, .count = num};
    row.priceType = GoodsType::CONTRIBUTE, row.price = price, row.exchangeCount = daily, row.buildLevel = lev;
    row.asset = what ? changeTxt("{10,{0},0,{1}}", what, num) : changeTxt("{{0},{1},0,0}", type, num);
    rows.push_back(std::move(row));
  }
  leagueData.fill(std::move(rows));
}

// One piece of each quality from green to orange; each kind strengthens something of its own.
void fillForge() {
  constexpr struct {
    int type;
    double hp, atk, def, crit, block;
  } kinds[] = {{ItemType::WEAPON, 0, 12, 0, 2, 0}, {ItemType::ARMOR, 0, 0, 12, 0, 2}, {ItemType::RIDE, 60, 6, 0, 0, 0},
               {ItemType::ARTS, 70, 0, 0, 2, 0},   {ItemType::BOOK, 0, 8, 8, 0, 0},   {ItemType::TREASURE, 50, 0, 0, 1, 2}};
  constexpr int opens[] = {1, 3, 6, 10};  // the forge's level
  std::vector<FurnaceEqmBaseConfig> pieces;
  std::vector<FurnaceLevelConfig> levels;
  for (const auto& kind : kinds) {
    int strength = 0;
    for (const World::Equip& equip : World::equips()) {
      if (equip.type != kind.type || equip.quality != strength + 2) continue;
      const int id = kind.type * 10 + ++strength, open = opens[strength - 1];
      pieces.push_back({id, equip.name, kind.type, changeTxt("主公，锻造所达到{0}级后方可锻造此物", open),
                        std::to_string(World::equipId(equip))});
      for (int lev = 1; lev <= highest; ++lev) {
        const auto at = [&](double each) { return static_cast<int32_t>(each * strength * lev); };
        levels.push_back(
            {id, lev, open, 20 * strength * lev, at(kind.hp), at(kind.atk), at(kind.def), at(kind.crit), at(kind.block)});
      }
    }
  }
  clanEqmBase.fill(std::move(pieces)), clanEqmLevup.fill(std::move(levels));
}
}  // namespace

// What there is to have in the alliance's buildings.
void tables::fillFacilities() { fillTreasury(), fillTechnologies(), fillShop(), fillForge(); }
