#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

// A gate of the ladder, or a floor of the tower. They are numbered from 1 without gaps.
struct GateRow {
  int32_t id = 0;
  std::string armyStr;
  RewardText rewardStr;
  int32_t sceneId = 0;
  std::string resId;  // the general's head
  std::string title, desc;
  int32_t isBoss = 0;
  void wire(auto& io) { io.i32(id).str(armyStr, rewardStr).i32(sceneId).str(resId, title, desc).i32(isBoss); }
};
using GateTable = Table<&GateRow::id>;
extern GateTable towerData, tower2Data;
