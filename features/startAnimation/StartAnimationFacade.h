#pragma once
#include "game/core/GameBus.h"

namespace StartAnimationMsg {
inline constexpr Msg<> START_PLAY_CARTOON{"start_play_cartoon"};  // the naming follows it
}

// The story's opening in pictures, for a new lord.
namespace StartAnimationFacade {
void init();
}
