#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"
#include "runtime/core/Geometry.h"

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
  std::string resUrl() const { return resId ? "common/citybuild/" + std::to_string(resId) : ""; }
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
extern Table<&BuildRow::id, &BuildRow::level> buildData;

struct BuildOutRow {
  int32_t id = 0, level = 0, outAssetsType = 0;
  int32_t timeOut = 0;  // made in a minute
  int32_t consumeAssetsType = 0, timeConsume = 0;
  int32_t tableVolume = 0, tableFoodVolume = 0;
  void wire(auto& io) { io.i32(id, level, outAssetsType, timeOut, consumeAssetsType, timeConsume, tableVolume, tableFoodVolume); }
  int32_t volume() const;  // what it holds at the player's VIP level
  int32_t foodVolume() const;
};
extern Table<&BuildOutRow::id, &BuildOutRow::level> buildOut;

struct BuildHeroRow {
  int32_t level = 0, num = 0;  // places in the army by the hero hall's level
  void wire(auto& io) { io.i32(level, num); }
};
extern Table<&BuildHeroRow::level> buildHero;

struct BuildDonateRow {
  int32_t level = 0;
  int32_t maxNum = 0, maxUp = 0;  // heroes and troops that allies may send
  void wire(auto& io) { io.i32(level, maxNum, maxUp); }
};
extern Table<&BuildDonateRow::level> buildDonate;

// What the building list tells of a building in bars: each column has one value for each bar, in braces.
struct BuildInfoRow {
  int32_t id = 0;
  std::string icon;                     // the kinds of the bars
  std::string functions, functionName;  // their pictures and names
  std::string maxINum;                  // the value that fills a bar
  std::string desc;
  void wire(auto& io) { io.i32(id).str(icon, functions, functionName, maxINum, desc); }
};
extern Table<&BuildInfoRow::id> buildInfo;

struct HallInfoRow {
  int32_t level = 0, levelChapter = 0, levelType = 0;
  std::string levelDes, funDes;  // funDes: what this level of the city hall grants
  void wire(auto& io) { io.i32(level, levelChapter, levelType).str(levelDes, funDes); }
};
extern Table<&HallInfoRow::level> hallInfo;

// Where things stand on the picture of the city.

struct BuildPointRow {
  int32_t index = 0, x = 0, y = 0;  // the upper left corner of the building's picture
  int32_t id = 0;
  void wire(auto& io) { io.i32(index, x, y, id); }
};
extern Table<&BuildPointRow::id> buildPos;

struct CityElementRow {
  int32_t id = 0;
  std::string resId;     // what the names of its pictures begin with
  int32_t delay = 0;     // of each picture, in milliseconds
  int32_t x = 0, y = 0;  // its middle
  void wire(auto& io) { io.i32(id).str(resId).i32(delay, x, y); }
};
extern Table<&CityElementRow::id> cityElement;

struct BuildMoveRow {
  std::string startPoint, targetPoint;  // "{569,250}"
  std::string desc;
  void wire(auto& io) { io.str(startPoint, targetPoint, desc); }
  Point start() const { return pointOf(startPoint); }
  Point target() const { return pointOf(targetPoint); }

 private:
  static Point pointOf(std::string_view text);
};
extern RowList<BuildMoveRow> buildMove;
