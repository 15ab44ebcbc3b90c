#pragma once
#include "features/match/MatchDataManager.h"
#include "features/match/MatchRewardDataManager.h"
#include "game/assets/MatchAssetManager.h"

// The campaign: chapters of ten stages against the computer, each in a normal and an elite set.
struct MatchFacade {
  static void init();
  static inline MatchDataManager dataManager;
  static inline MatchRewardDataManager rewardData;
  static MatchAssetManager& assetManager();  // portraits and effects of its maps
};

namespace MatchRequest {
void load10411(int stepId);  // buys a refill of its attempts
void getReward(const MatchBoxVo& box);
void wipOut(int stepId, bool all);  // sweeps it once, or as often as can be today
}  // namespace MatchRequest
