#pragma once
#include "game/tables/Campaign.h"
#include "standin/battle/Battle.h"

namespace standin {

BattleArmy campaignArmy(const LevelRow& stage);    // whom the player meets there
std::map<int, U10522> campaignStory(int stageId);  // what is said at his first visit, by round
bool hasPassed(Player& player, int stageId);
uint32_t campaignStars(Player& player);            // won on all stages

}  // namespace standin
