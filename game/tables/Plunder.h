#pragma once
#include "game/tables/Table.h"

// What other cities to plunder cost a lord of this level.
struct PvpConfig {
  int32_t level = 0, needCoid = 0;  // silver
  void wire(auto& io) { io.i32(level, needCoid); }
};
extern Table<&PvpConfig::level> pvpData;
