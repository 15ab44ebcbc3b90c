#pragma once
#include <optional>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/core/ServerClock.h"
#include "game/protocol/Daily.h"
#include "game/tables/Daily.h"
#include "game/window/Request.h"

namespace DailyRewardMsg {
inline constexpr Msg<> POLITICAL_LOADED{"political_loaded"};    // the affairs have changed
inline constexpr Msg<> COUNT_LOADED{"political_count_loaded"};  // how many are done today
}  // namespace DailyRewardMsg

// One of the affairs that wait.
struct DailyTaskVo {
  int id = 0;
  std::vector<RewardTuple> rewardList = {};
  const DailyRewardConfig& config() const { return affairData.row(id); }
};

// All affairs, as the server last told them.
struct PoliticalVo {
  int nowId = 0, progress = 0;  // of the one in hand; 0: none is
  bool isFinish = false;        // its reward waits
  std::vector<DailyTaskVo> list;
  ServerTime ts;  // until when the queue is busy

  explicit PoliticalVo(const U11900& state);
  bool isUsable() const { return ServerClock::left(ts) < 3 * 3600; }  // it takes another affair
  DailyTaskVo inHand() const;
};

class DailyRewardDataManager : public DataManager<DailyRewardDataManager> {
 public:
  static constexpr int mostADay = 30;
  std::optional<PoliticalVo> politicalVo;
  int dayCnt = 0;  // done today

  // The one way in: to the list, to the affair in hand, or to its reward.
  void openDailyReward() const;
  bool tryToGetReward() const;  // after a battle; true when a reward waited

  void politicalVoLoaded(const U11900& state);
  void dayCntLoaded(const U11906& count);
  void markIcon() const;
};

class DailyRewardFacade {
  static void accepted(uint32_t id);
  static void claimed();

 public:
  static void init();
  static inline DailyRewardDataManager dataManager;

  static inline Request<P11901, U11901> accept{
      {.succeeded = [](const U11901&, const P11901& asked) { accepted(asked.id); }, .anyButZero = true, .quiet = true}};
  static inline Request<P11902, U11902> ignore;
  static inline Request<P11903, U11903> answer;
  static inline Request<P11904, U11904> claim{{.succeeded = [] { claimed(); }}};
  static inline Request<P11905, U11905> speedUp;
};
