#pragma once
#include "features/activity/pages/ActivityPage.h"
#include "game/list/ClaimItem.h"
#include "game/list/RewardRow.h"

// A condition and what meeting it brings.
class ActivityClaimItem : public ClaimItem {
 public:
  static constexpr Point size{690, 104};

 protected:
  ActivityClaimItem() : ClaimItem(size) {}
  GameText& condition_ = add(UITools::createAutoTxt("", {.x = 14, .y = 12, .w = 182, .h = 80}, Style::body.level()));
  RewardRow& rewards_ = add(UITools::createRewards({.x = 196, .y = 6, .w = 320}, {.side = 72, .gap = 6}));
};
