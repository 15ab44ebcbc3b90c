#pragma once
#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Welfare.h"
#include "game/window/Request.h"

namespace WeeklyRewardMsg {
inline constexpr Msg<> WEEKLY_REWARD_LOADED{"weekly_reward_loaded"};
}

// One of the first six days.
struct WeeklyRewardVo {
  int date = 0;  // from 0 on
  std::vector<RewardTuple> rewardArr;
  uint32_t day = 0;  // as the server counts it
  bool isSign = false, isGet = false;
  bool isClaimable() const { return isSign && !isGet; }
};
inline auto identityOf(const WeeklyRewardVo& is) { return is.date; }

class WeeklyRewardDataManager : public DataManager<WeeklyRewardDataManager> {
 public:
  std::vector<WeeklyRewardVo> weeklyData;
  bool showIcon = false;  // all six are signed for and claimed

  void weeklyDataLoaded(const U11205& state);
  void markIcon() const;
  int waiting() const;  // rewards and draws to be had now

 private:
  int draws_ = 0;  // of the seventh day that wait
  bool over_ = false;
};

class WeeklyRewardFacade {
  static void claimed(const P11206& asked);

 public:
  enum Draw { PICKED = 1, GOD };  // the seventh day's
  static void init();
  static inline WeeklyRewardDataManager dataManager;
  static inline Request<P11206, U11206> request{{.succeeded = [](const U11206&, const P11206& asked) { claimed(asked); }}};
  static void claim(const WeeklyRewardVo& day, BitmapButton* button);
  static void draw(Draw which, BitmapButton* button);
};
