#pragma once
#include "game/tables/Table.h"

// The city's buildings by their levels.

namespace BuildId {
inline constexpr int HALL = 100, HERO_HALL = 101, ARSENAL = 104, BARRACK = 105, FORGE = 106, ALLIANCE = 120, STORAGE = 130,
                     FARM = 200, MARKET = 300;
}

struct BuildRow {
  int32_t id = 0;
  std::string name;
  int32_t buildType = 0, level = 0, levelMilit = 0, upTime = 0;
  int32_t upFood = 0, upCoin = 0, upGold = 0;  // to the next level
  int32_t relyBuild = 0, relyLevel = 0;        // the building that must be that high first
  int32_t resId = 0;                           // its picture
  int32_t gridX = 0, gridY = 0;
  std::string buttonId, desc;
  int32_t sort = 0;
  std::string effectIds, imageIds, choSound;  // choSound: when it is tapped
  void wire(auto& io) {
    io.i32(id).str(name).i32(buildType, level, levelMilit, upTime, upFood, upCoin, upGold, relyBuild, relyLevel, resId, gridX,
                             gridY);
    io.str(buttonId, desc).i32(sort).str(effectIds, imageIds, choSound);
  }
};
inline Table<&BuildRow::id, &BuildRow::level> buildData{"build_data"};

struct BuildOutRow {
  int32_t id = 0, level = 0, outAssetsType = 0;
  int32_t timeOut = 0;  // made in a minute
  int32_t consumeAssetsType = 0, timeConsume = 0;
  int32_t tableVolume = 0, tableFoodVolume = 0;
  void wire(auto& io) { io.i32(id, level, outAssetsType, timeOut, consumeAssetsType, timeConsume, tableVolume, tableFoodVolume); }
  int32_t volume() const;  // what it holds at the player's VIP level
  int32_t foodVolume() const;
};
inline Table<&BuildOutRow::id, &BuildOutRow::level> buildOut{"build_out"};

struct BuildHeroRow {
  int32_t level = 0, num = 0;  // places in the army by the hero hall's level
  void wire(auto& io) { io.i32(level, num); }
};
inline Table<&BuildHeroRow::level> buildHero{"build_hero"};

struct BuildDonateRow {
  int32_t level = 0;
  int32_t maxNum = 0, maxUp = 0;  // heroes and troops that allies may send
  void wire(auto& io) { io.i32(level, maxNum, maxUp); }
};
inline Table<&BuildDonateRow::level> buildDonate{"build_donate"};
