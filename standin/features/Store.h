#pragma once
#include "standin/Player.h"

namespace standin {

void giveCards(Player& player, uint32_t kind);  // of a bag of the mall, from 0 on, with all the ceremony

}  // namespace standin
