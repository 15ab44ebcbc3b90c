/*
 * Feeds ranking lists in as messages and checks what the data manager keeps of them, and what the
 * panel shows before and after its list arrives.
 */
#include "features/ranking/Ranking.h"

#include "game/socket/GameSocketManager.h"
#include "game/window/LoadingWindow.h"
#include "game/window/names/Contests.h"
#include "tests/support/Owner.h"
#include "tests/support/ScriptedServer.h"

namespace {
struct RankingTest : Owner {
  static void SetUpTestSuite() {
    Owner::SetUpTestSuite();
    RankingFacade::init();
  }
  // Picks the message type from the fields and dispatches it on the socket directly, so no
  // ScriptedServer is needed.
  static void tell(auto fields) {
    MessageOf<decltype(fields)> message;
    message.message = std::move(fields);
    App::socket.dispatch(message);
  }
};
}  // namespace

TEST_F(RankingTest, ListsGoByRankAndEndWithTheLoginButThePageStays) {
  U11106 strongest;
  // Sent as 3, 1, 2, so the 1, 2, 3 expected below can't come from the order of arrival.
  strongest.rankList = {{.idx = 3}, {.idx = 1}, {.idx = 2}};
  U11107 richest;
  richest.rankList = {{.idx = 1}};
  tell(strongest), tell(richest);
  RankingDataManager& lists = RankingFacade::dataManager;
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

TEST_F(RankingTest, NobodyIsToldThatHeIsUnrankedBeforeTheListHasCome) {
  ScriptedServer server;
  open(WindowName::RANK_PANEL, RankingTabType::RANKING_FIGHT);
  EXPECT_TRUE(LoadingWindow::isLoading());
  EXPECT_FALSE(shows("未上榜"));
  // A reply without entries still counts as the list: it ends the loading, and only then may the
  // text appear.
  server.say(U11106());
  EXPECT_FALSE(LoadingWindow::isLoading());
  EXPECT_TRUE(shows("未上榜"));
}
