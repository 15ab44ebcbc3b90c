#pragma once
#include "game/tables/Table.h"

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
