#include "features/ranking/Ranking.h"

#include "game/socket/GameSocketManager.h"
#include "tests/support/Client.h"

namespace {
struct RankingTest : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    RankingFacade::init();
  }
  static void tell(auto fields) {
    MessageOf<decltype(fields)> message;
    message.message = std::move(fields);
    App::socket.dispatch(message);
  }
};
}  // namespace

TEST_F(RankingTest, ListsGoByRankAndEndWithTheLoginButThePageStays) {
  U11106 strongest;
  strongest.rankList = {{.idx = 3}, {.idx = 1}, {.idx = 2}};
  U11107 richest;
  richest.rankList = {{.idx = 1}};
  tell(strongest), tell(richest);
  RankingDataManager& lists = RankingFacade::manager;
  std::vector<uint32_t> ranks;
  for (const U11106RankList& record : lists.fightDataSource) ranks.push_back(record.idx);
  EXPECT_EQ(ranks, (std::vector<uint32_t>{1, 2, 3}));
  EXPECT_EQ(lists.wealthDataSource.size(), 1u);
  RankingFacade::currentIndex = RankingTabType::RANKING_HERO;
  lists.dispose();
  EXPECT_TRUE(lists.fightDataSource.empty());
  EXPECT_EQ(RankingFacade::currentIndex, RankingTabType::RANKING_HERO);
  EXPECT_FALSE(RankingFacade::heroOf({.baseId = 99999})) << "a card that is no more";
}
