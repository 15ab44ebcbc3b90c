#pragma once
#include "game/tables/Texts.h"
#include "standin/Player.h"

namespace standin {
void recharged(Player& player, uint32_t diamonds);  // he may rise
void giveVip(Player& player, int level);            // unless he has it
}  // namespace standin
