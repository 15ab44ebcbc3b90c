#pragma once
#include "standin/Player.h"

namespace standin {
uint32_t rankOnLadder(Player& lord);  // 0: he has never been on it
}
