#pragma once
#include "standin/Player.h"

namespace standin {
uint32_t rankOnLadder(Player& lord);  // who has never been there would begin at its foot
}
