#pragma once
#include "standin/Player.h"

namespace standin {

bool isOpen(const Player& player, int system);  // a SystemOpenType

// Tells the player what his level has just opened. His client asks for it only after a rise by a single level.
void tellWhenOpen(int system, void (*tell)(Player&));

}  // namespace standin
