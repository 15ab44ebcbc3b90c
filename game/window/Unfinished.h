#pragma once
#include <functional>

#include "game/core/GameBus.h"
#include "game/protocol/Message.h"

// What the player can still do today: the prompt lists it to who wants to leave the game. A feature says in its init() how much
// is left, under the code that leads there; the words stand in the prompt.
//   Unfinished::bind(TaskWindowType::EXPLORE, [] { return ExplorationFacade::dataManager.left(); });
namespace Unfinished {
void bind(int code, std::function<Amount()> left);
Amount left(int code);  // 0: nothing, or its feature isn't there

// Something waits there tomorrow, too.
void bindTomorrow(int code, std::function<bool()> more);
bool hasTomorrow(int code);

inline constexpr Msg<> LEAVE_GAME{"leave_game"};  // he wants to leave all the same
}  // namespace Unfinished
