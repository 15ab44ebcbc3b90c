#pragma once
#include <vector>

#include "game/tables/Texts.h"

namespace standin {

struct ActivityTier {
  uint32_t need = 0;
  const char* desc = "";
  RewardText gain = {}, gift = {};  // gift: one of these comes out
  uint32_t most = 1;                // claims
};

// What the activities promise.
struct ActivityKind {
  uint32_t subType = 0, group = 0;
  uint32_t days = 7, rest = 2;
  const char *titleRes = "", *desc = "";
  bool isMail = false;
  std::vector<ActivityTier> tiers = {};
};
const std::vector<ActivityKind>& activityKinds();
const ActivityKind* activityKind(uint32_t subType);

}  // namespace standin
