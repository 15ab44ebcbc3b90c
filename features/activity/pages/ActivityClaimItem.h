#pragma once
#include "features/activity/pages/ActivityPage.h"
#include "game/list/ClaimItem.h"
#include "game/list/RewardRow.h"

// What the player has to reach, which each list shows in its own way, and what that brings.
class ActivityClaimItem : public ClaimItem {
 public:
  static constexpr Point size{690, 104};

 protected:
  explicit ActivityClaimItem(const ClaimLook& look, float room = 320)
      : ClaimItem(size, look), rewards_(add(UITools::createRewards({.x = 196, .y = 6, .w = room}, {.side = 72, .gap = 6}))) {}
  RewardRow& rewards_;
};
