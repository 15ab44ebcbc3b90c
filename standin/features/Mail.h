#pragma once
#include "standin/Player.h"

namespace standin {

// The system's letter. He claims what it brings; one whom nobody plays has it at once.
void deliver(Player& player, const std::string& title, const std::string& words, const std::vector<RewardTuple>& gain);

}  // namespace standin
