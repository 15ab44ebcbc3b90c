#pragma once
#include "game/tables/Campaign.h"
#include "standin/battle/Battle.h"

namespace standin {

BattleArmy campaignArmy(const LevelRow& stage);    // whom the player meets there
std::map<int, U10522> campaignStory(int stageId);  // what is said at his first visit, by round
bool hasPassed(Player& player, int stageId);
uint32_t campaignStars(Player& player);  // won on all stages

// Whether it is on the campaign's map or not. `over` hears the result, unless the player has turned back: then nothing is lost.
using Over = std::function<void(Player&, const U10530& result)>;
Refusal fightFor(Player& player, const LevelRow& stage, Over over, std::map<int, U10522> stories = {});

}  // namespace standin
