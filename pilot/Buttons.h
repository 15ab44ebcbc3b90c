#pragma once
#include "game/platform/pilot/Pilot.h"

// What a finger can tap now: nothing lies over it.
std::vector<PilotedGame::Button> shownButtons(Sprite& stage);
