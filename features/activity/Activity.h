#pragma once
#include "features/activity/ActivityDataManager.h"
#include "game/core/GameBus.h"

namespace ActivityMsg {
inline constexpr Msg<> PANEL_UPDATE{"activitypanel_update"};
inline constexpr Msg<std::vector<RewardTuple>, std::string> OPEN_LOOK{"activityopen_look"};  // rewards, and what they are
inline constexpr Msg<> TURN_RESULT_SUCCEED{"activityturn_result_succeed"};                   // the wheel may turn
}  // namespace ActivityMsg

// The window's data when one of its two icons opens it. Who comes another way, with a tab's id or without, comes for the welfare.
struct ActivityOpening {
  int showActivityType = ActivityType::OPENTYPE;
  int tabId = 0;  // 0: where he was last
};

struct ActivityFacade {
  static void init();
  static inline ActivityDataManager dataManager;
};
