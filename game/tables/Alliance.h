#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

namespace AllianceBuildType {
inline constexpr int DISCUSS = 100, STORAGE = 101, BARRACK = 102, ARSENAL = 103, FORGING = 104, SHOP = 105;
}

// A level of one of the alliance's buildings.
struct DiscussBuildConfigs {
  int32_t baseId = 0;  // an AllianceBuildType
  std::string name;
  int32_t type = 0, lev = 0;
  int32_t maxLev = 0;  // 0: it can't be built yet
  int32_t upTime = 0, upAssets = 0;
  int32_t relyBuild = 0, relyLev = 0;  // the building that has to be so high before this one gets its next level
  int32_t resId = 0;
  std::string desc;
  int32_t openLev = 0;  // and so high before this one opens at all
  void wire(auto& io) {
    io.i32(baseId).str(name).i32(type, lev, maxLev, upTime, upAssets, relyBuild, relyLev, resId).str(desc).i32(openLev);
  }
};
extern Table<&DiscussBuildConfigs::baseId, &DiscussBuildConfigs::lev> leagueBuild;

// What a building holds at a level: the treasury supplies, the barracks troops.
struct AllianceLevelConfig {
  int32_t type = 0, level = 0, limit = 0;
  void wire(auto& io) { io.i32(type, level, limit); }
};
extern Table<&AllianceLevelConfig::type, &AllianceLevelConfig::level> leagueVolume;

// The most contribution that a lord of such a level can earn in a day by giving.
struct ContributeConfig {
  int32_t level = 0, limit = 0;
  void wire(auto& io) { io.i32(level, limit); }
};
extern Table<&ContributeConfig::level> leagueDonate;

struct SalaryConfig {
  int32_t level = 0;  // of the council hall
  RewardText salary;
  void wire(auto& io) { io.i32(level).str(salary); }
};
extern Table<&SalaryConfig::level> leagueSalary;

// A level of one of the alliance's technologies.
struct AllianceArsenalConfig {
  int32_t type = 0;  // of troops
  std::string name;
  int32_t techType = 0;  // 1 troop strength, else attack
  int32_t level = 0, price = 0, coldTime = 0;
  std::string attr;       // "{1,25}"
  int32_t bonus() const;  // in tenths of a percent
  void wire(auto& io) { io.i32(type).str(name).i32(techType, level, price, coldTime).str(attr); }
};
extern Table<&AllianceArsenalConfig::type, &AllianceArsenalConfig::techType, &AllianceArsenalConfig::level> leagueArsenal;

// An article of the alliance's shop.
struct AllianceShopConfig {
  int32_t index = 0, goodID = 0;
  std::string goodName;
  int32_t count = 0, priceType = 0, price = 0;
  RewardText asset;
  int32_t exchangeCount = 0;  // a day
  int32_t buildLevel = 0;     // of the shop, from which it is sold
  void wire(auto& io) {
    io.i32(index, goodID).str(goodName).i32(count, priceType, price).str(asset).i32(exchangeCount, buildLevel);
  }
};
extern Table<&AllianceShopConfig::index> leagueData;

// What the alliance's forge can make.
struct FurnaceEqmBaseConfig {
  int32_t id = 0;
  std::string name;
  int32_t type = 0;        // an ItemType
  std::string activeDesc;  // what it takes before it can be forged
  std::string resource;    // the item that it looks like
  void wire(auto& io) { io.i32(id).str(name).i32(type).str(activeDesc, resource); }
};
extern Table<&FurnaceEqmBaseConfig::id> clanEqmBase;

struct FurnaceLevelConfig {
  int32_t id = 0, lev = 0, buildLev = 0;
  int32_t expend = 0;  // steel for the next level
  int32_t hp = 0, atk = 0, def = 0, critpoint = 0, blockpoint = 0;
  void wire(auto& io) { io.i32(id, lev, buildLev, expend, hp, atk, def, critpoint, blockpoint); }
};
extern Table<&FurnaceLevelConfig::id, &FurnaceLevelConfig::lev> clanEqmLevup;
