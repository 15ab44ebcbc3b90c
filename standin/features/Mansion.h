#pragma once
#include "standin/Player.h"

namespace standin {
Refusal isFree(Player& player, uint32_t cardId);  // is he a hero whom the player can do without
}
