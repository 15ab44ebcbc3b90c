#pragma once
#include "standin/Player.h"

namespace standin {

// Of a bag of the mall, from 0 on, with all the ceremony. The first free one is worth having.
void giveCards(Player& player, uint32_t kind, bool isFirst = false);

}  // namespace standin
