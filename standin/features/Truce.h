#pragma once
#include "standin/Player.h"

namespace standin {
void grantTruce(Player& player, uint32_t seconds);  // on top of what is left
void endTruce(Player& player);
bool isAtPeace(Player& lord);
ServerTime endOfPeace(Player& lord);  // past or to come; 0: he never had any
}  // namespace standin
