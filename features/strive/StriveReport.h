#pragma once
#include "game/protocol/BattleEnd.h"
#include "runtime/text/Html.h"

// A fight on the ladder as the player sees it, whoever has challenged whom.
struct StriveReport {
  explicit StriveReport(const U10546List& log);
  bool challenged = false;  // by him
  bool won = false;         // by him
  U10546Attacker rival;
  std::vector<U10546AtkUnits> units;  // the rival's
  Html story;
};
