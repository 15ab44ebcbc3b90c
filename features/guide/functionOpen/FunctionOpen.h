#pragma once
#include <optional>

#include "game/core/GameBus.h"
#include "runtime/core/Geometry.h"

namespace FunctionOpenMsg {
inline constexpr Msg<int> OPEN{"functionOpen_Open"};  // announces what this code of the system-open table unlocks
}

// A feature that has just opened is shown to the player, and flies to its place in the city or on the main screen. That the
// flight has ended is told by MainIconMsg::FUNCTION_OPEN_COMPLETE.
namespace FunctionOpenFacade {
void init();
bool isShown();                 // until it has landed
bool announces(int building);   // it stands only then
std::optional<Point> button();  // that sends it off
}  // namespace FunctionOpenFacade

// Announces what a new level of the city unlocks.
namespace LevelOpenFacade {
void init();
}
