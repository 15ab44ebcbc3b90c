#pragma once
#include "standin/Player.h"

namespace standin {
bool isOpen(const Player& player, int system);  // a SystemOpenType
}  // namespace standin
