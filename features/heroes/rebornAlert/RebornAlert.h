#pragma once
#include <string>
#include <vector>

#include "game/protocol/Message.h"
#include "runtime/core/Callback.h"

// What WindowName::REBORNALERT_PANEL is opened with: it names what comes back, and its price in diamonds.
struct RebornAlert {
  enum Kind { HERO = 1, EQUIP, TROOP } kind = HERO;
  std::vector<RewardTuple> rewards;
  std::string title;
  Callback<> callback;  // when the player agrees
};
