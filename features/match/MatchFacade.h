#pragma once
#include "features/match/MatchDataManager.h"
#include "features/match/MatchRewardDataManager.h"
#include "game/assets/MatchAssetManager.h"
#include "game/window/Request.h"

// The campaign: chapters of ten stages against the computer, each in a normal and an elite set.
struct MatchFacade {
  static void init();
  static inline MatchDataManager dataManager;
  static inline MatchRewardDataManager rewardData;
  static MatchAssetManager& assetManager();  // portraits and effects of its maps

  static Request<P10411, U10411> buyAttempts;
  static void openBox(const MatchBoxVo& box, BitmapButton* button = nullptr);
  static void sweep(int stepId, bool all);  // once, or as often as can be today
};
