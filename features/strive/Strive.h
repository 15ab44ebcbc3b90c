#pragma once
#include <optional>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/BattleEnd.h"
#include "game/protocol/RankLadder.h"
#include "game/protocol/Shop.h"
#include "game/window/Request.h"

class BitmapButton;

namespace StriveMsg {
inline constexpr Msg<> MY_CHALLENGE_INFO_LOADED{"my_challenge_info_loaded"};
inline constexpr Msg<> MY_REWARD_INFO_LOADED{"my_reward_info_loaded"};
inline constexpr Msg<> ZHULU_RANK_LOADED{"zhulu_rank_loaded"};
inline constexpr Msg<> TODAY_LUCKY_LOADED{"today_lucky_loaded"};
inline constexpr Msg<> YESTERDAY_LUCKY_LOADED{"yesterday_lucky_loaded"};
inline constexpr Msg<> EXCHANGE_SHOP_LOADED{"exchange_shop_loaded"};
inline constexpr Msg<> CHALLENGE_RECORD_LOADED{"challenge_record_loaded"};
}  // namespace StriveMsg

using StriveRankVo = U11701ListTop;

struct StriveExchangeVo : U10640Items {
  uint32_t buyNum = 0;  // exchanged today
  uint32_t left() const { return lOther - std::min(lOther, buyNum); }
};
inline auto identityOf(const StriveExchangeVo& is) { return std::tuple(is.type, is.baseId, is.num, is.priceType, is.price); }

// The rank ladder, as the server last told of it.
class StriveManager : public DataManager<StriveManager> {
 public:
  std::vector<U10546List> challengeList;  // the latest first
  std::optional<U11700> myChallengeInfo;
  std::optional<U11702> myRewardInfoVo;
  std::vector<StriveRankVo> zhuluRankList;  // who is at the top and near the player stands there twice
  std::vector<U11703ListLucky> todayLuckyList, yesterLuckyList;
  std::vector<StriveExchangeVo> exchangeShoplist;
  ServerTime nextTime;    // of the shop's goods
  PlayerId lastTargetVo;  // whom he challenged last
  int page = 0;           // of the window, until he closes it

  uint32_t challengesLeft() const { return myChallengeInfo ? myChallengeInfo->cnt : 0; }

  void challengeListLoaded(const U10546& reports);
  void myChallengeInfoLoaded(const U11700& info);
  void myRewardInfoLoaded(const U11702& reward);
  void zhuluRankListLoaded(const U11701& ranks);
  void todayLuckyListLoaded(const U11703& lucky);
  void yesterLuckyListLoaded(const U11704& lucky);
  void shopInfoLoaded(const U10640& shop);

 private:
  void showLeft() const;  // at the ladder's icon
};

struct StriveFacade {
  static constexpr int restockPrice = 50, challengesADay = 10;
  static constexpr uint32_t reports = 4;  // the kind of battle reports
  static inline StriveManager dataManager;
  static void init();

  static void challenge(const PlayerId& rival, BitmapButton& button);  // or offers to buy more challenges
  static Request<P11706, U11706> claim;                                // the reward for yesterday's rank
  static Request<P10642, U10642> purchase;
  static void exchange(const StriveExchangeVo& good, BitmapButton& button);
  static void restock(BitmapButton& button);  // for diamonds
  static void restockInTime();                // once the goods' time is over
};
