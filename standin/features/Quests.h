#pragma once
#include "sample/tables/Quests.h"
#include "standin/Player.h"

namespace standin {

void did(Player& player, Deed deed);  // his quests may be a step further

enum class Since { birth, midnight };
uint32_t progressOf(Player& player, const QuestGoal& goal, Since since = Since::birth);

}  // namespace standin
