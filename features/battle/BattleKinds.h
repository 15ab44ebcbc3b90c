#pragma once
#include <functional>

#include "game/protocol/BattleEnd.h"
#include "game/protocol/BattleStart.h"
#include "game/tables/TypeCodes.h"
#include "game/window/names/Battle.h"
#include "runtime/core/Action.h"

// How a mode of the game leads its battles. What it leaves out is as in most of them.
struct BattleKind {
  const char* result = WindowName::SETTLEMENT_VIEW;  // opens over the field with the U10530, and leaves by BattleUtils::goBack()
  const char* defeat = nullptr;                      // in its place after a defeat
  Action<const U10530&> ended = {};                  // in place of both, for who shows more than a window

  bool linesUp = true;         // the player places his heroes first; else the server knows their places
  const char* gate = nullptr;  // the banner over the number of the gate or floor, before the fight begins

  std::function<bool(const U10510& battle)> canSkip = {};  // tells the player why not; left out, he always can
  std::function<bool(const U10510& battle)> again = {};    // after a defeat, asks for the same fight; false: he goes back
  const char* back = "";  // the window that shows afterwards, unless another one has asked for the battle
};

// Each mode binds its own in its facade's init():
//
//   BattleKinds::bind(BattleType::RACING, {.again = challengeAgain, .back = WindowName::STRIVE_PANEL});
namespace BattleKinds {
void bind(int battleType, BattleKind kind);
const BattleKind& current();  // of the battle whose header has come last
}  // namespace BattleKinds
