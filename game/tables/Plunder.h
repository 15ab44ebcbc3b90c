#pragma once
#include "game/tables/Table.h"

// What other cities to plunder cost a lord of this level.
struct PvpConfig {
  int32_t level = 0, needCoin = 0;  // silver
  void wire(auto& io) { io.i32(level, needCoin); }
};
extern Table<&PvpConfig::level> pvpData;
