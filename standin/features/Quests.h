#pragma once
#include "sample/tables/Quests.h"
#include "standin/Player.h"

namespace standin {

void did(Player& player, Deed deed);  // his quests may be a step further

}  // namespace standin
