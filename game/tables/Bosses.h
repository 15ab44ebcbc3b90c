#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

// The festival bosses. In their texts a "|" ends a line.
struct FestivalBossConfig {
  int32_t type = 0;
  std::string name, desc, showTime, showLevel, reward, icon, resource;
  void wire(auto& io) { io.i32(type).str(name, desc, showTime, showLevel, reward, icon, resource); }
};
extern Table<&FestivalBossConfig::type> actBossData;

struct FestivalBossRewardConfig {
  int32_t type = 0;
  RewardText winReward, failReward;  // of everybody
  void wire(auto& io) { io.i32(type).str(winReward, failReward); }
};
extern Table<&FestivalBossRewardConfig::type> actBossReward;
