#pragma once
#include <string>
#include <vector>

#include "game/tables/Daily.h"

// A line of the prompt: what is still to be done today.
struct UnfinishedVo {
  std::string desc1, desc;  // html; what the feature offers
  int returnPageID = 0;
};
inline auto identityOf(const UnfinishedVo& is) { return is.returnPageID; }

// What waits tomorrow.
struct ReturnTomorrowRewardVo {
  const char *icon, *modelName, *desc;
  int returnPageID;
};
inline auto identityOf(const ReturnTomorrowRewardVo& is) { return is.returnPageID; }

struct ReturnsFacade {
  static void init();
  static std::vector<UnfinishedVo> unfinished();  // numbered, in the table's order
  static std::vector<ReturnTomorrowRewardVo> tomorrow();
};
