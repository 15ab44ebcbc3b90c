#pragma once
#include "features/activity/ActivityDataManager.h"
#include "game/core/GameBus.h"
#include "game/protocol/Activity.h"
#include "game/window/Request.h"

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

  // What changes by them comes as news of its own.
  static Request<P11212, U11212> signIn;
  static Request<P9921, U9921> claimNotice;
  static Request<P11210, U11210> askInvitation;
  static Request<P11211, U11211> redeemInvitation;
  static Request<P9930, U9930> redeemGift;
  static Request<P12805, U12805> claim;
  static Request<P12812, U12812> buy;
  static Request<P12814, U12814> spin;
};
