#pragma once
#include "game/tables/Texts.h"
#include "standin/Player.h"

namespace standin {
void recharged(Player& player, uint32_t diamonds);  // he may rise
}  // namespace standin
