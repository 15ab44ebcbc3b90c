#pragma once
#include "standin/Player.h"

namespace standin {
Refusal attackHidden(Player& player, int stageId);  // a stage that an exploration has come upon
}
