#pragma once
#include <vector>

#include "game/protocol/Message.h"

// What the player has just gained rises in the middle of the screen and pops, one resource after another.
namespace GetAssetsManager {
void showGetAssetsEffect(const std::vector<RewardTuple>& rewards);  // takes the place of what still shows; items aren't shown
void showFight(Amount change);                                      // likewise; combat power may fall too
}  // namespace GetAssetsManager
