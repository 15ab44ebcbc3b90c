#pragma once
#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"
#include "game/protocol/Ranking.h"
#include "game/window/Request.h"

// The pages of the rankings.
namespace RankingTabType {
inline constexpr int RANKING_REPUTATION = 0, RANKING_FIGHT = 1, RANKING_WEALTH = 2, RANKING_ALLIANCE = 3, RANKING_HERO = 4;
}

namespace RankingMsg {
inline constexpr Msg<> REPUTATION_DATA_LOADED{"reputation_data_loaded"};
inline constexpr Msg<> FIGHT_DATA_LOADED{"fight_data_loaded"};
inline constexpr Msg<> WEALTH_DATA_LOADED{"wealth_data_loaded"};
inline constexpr Msg<> ALLIANCE_DATA_LOADED{"alliance_data_loaded"};
inline constexpr Msg<> HERO_DATA_LOADED{"hero_data_loaded"};
}  // namespace RankingMsg

// Each list as the server last sent it, the first rank first.
struct RankingDataManager : DataManager<RankingDataManager> {
  std::vector<U11101RankList> reputationDataSource;
  std::vector<U11106RankList> fightDataSource, wealthDataSource;
  std::vector<U11103RankList> allianceDataSource;
  std::vector<U11108RankList> heroDataSource;
};

struct RankingFacade {
  static void init();

  // Asks for a list anew. As long as there is none to look at, the player waits for it.
  template <class Ask, class Reply, class Record>
  static void ask(const std::vector<Record>& held) {
    static Request<Ask, Reply> first{{.covered = true}};
    held.empty() ? void(first.send({})) : App::socket.send(Ask());
  }
  static inline RankingDataManager dataManager;
  static inline int currentIndex = RankingTabType::RANKING_REPUTATION;  // looked at last, whoever has logged in since
  static Ref<GoodsItemVo> heroOf(const U11108RankList& record);         // null: there is no such card any more
};
