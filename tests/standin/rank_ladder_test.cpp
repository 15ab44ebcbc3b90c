/*
 * Climbs the ranking ladder and looks at what hangs on it: challenges, daily pay, a shop and the
 * lists of the best. Places are read from the ladder's own answer after a battle or a command has
 * moved the player. Commands set his place and remaining challenges, and the clock is moved on to
 * see what comes back with time.
 */
#include "game/protocol/BattleEnd.h"
#include "game/protocol/BattleStart.h"
#include "game/protocol/RankLadder.h"
#include "game/protocol/Ranking.h"
#include "game/protocol/Shop.h"
#include "tests/standin/TestClient.h"

namespace {
struct StandinRankLadder : NewLord {
  // Looks through the top places and then those near him. 0 means that he is on neither list,
  // which is no real place as they count from 1.
  uint32_t rank() {
    const U11701 ranks = client.ask<U11701>(P11701());
    for (const auto* list : {&ranks.listTop, &ranks.listNear})
      for (const U11701ListTop& entry : *list)
        if (entry.player == lord.player) return entry.idx;
    return 0;
  }
  // An empty PlayerId means that nobody with this place is listed; callers can test it like a
  // bool. Only places that the server shows to this player can be found.
  PlayerId lordAt(uint32_t idx) {
    const U11701 ranks = client.ask<U11701>(P11701());
    for (const auto* list : {&ranks.listTop, &ranks.listNear})
      for (const U11701ListTop& entry : *list)
        if (entry.idx == idx) return entry.player;
    return {};
  }
  U11710 challenge(const PlayerId& rival) {
    P11710 request;
    request.player = rival;
    return client.ask<U11710>(request);
  }
};
}  // namespace

TEST_F(StandinRankLadder, WhoeverWinsTakesTheOthersPlace) {
  P10020 card;
  card.player = lord.player;
  EXPECT_GT(client.ask<U10020>(card).racingRank, 200u) << "his card names the place where he would begin";
  order("strive rank 290");
  EXPECT_EQ(rank(), 290u);
  EXPECT_EQ(challenge(lord.player).ret, 0u);
  EXPECT_EQ(challenge({99999, "dev", 4}).ret, 0u);
  const PlayerId above = lordAt(266);
  ASSERT_TRUE(above);
  EXPECT_EQ(challenge(above).ret, 1u);
  // The battle may end either way, so the checks below follow its result: a victory moves him from
  // 290 to 266, a defeat leaves him at 290.
  const bool won = fight().ret == 1;
  // Only the accepted challenge was counted, not the two refused ones.
  EXPECT_EQ(client.hears<U11700>().cnt, 9u);
  const U10546 reports = client.ask<U10546>(P10546{.type = 4});
  ASSERT_EQ(reports.list.size(), 1u);
  EXPECT_EQ(reports.list[0].defender.at(0).player, above);
  EXPECT_EQ(reports.list[0].extra.at(0).val1, won ? 266 : 290);
  EXPECT_EQ(rank(), won ? 266u : 290u);
  // Ladder battles belong to the reports of type 4 and must not turn up among those of type 2.
  EXPECT_TRUE(client.ask<U10546>(P10546{.type = 2}).list.empty());

  order("strive attacked 500");
  EXPECT_EQ(client.hears<U10546>().list.at(0).side, 2u);
  // Being beaten costs one place: 266 becomes 267, or 290 becomes 291.
  EXPECT_EQ(rank(), won ? 267u : 291u);
  EXPECT_EQ(client.ask<U10545>(P10545{.logId = client.hears<U10546>().list.at(0).id}).ret, 1u);
}

TEST_F(StandinRankLadder, ChallengesComeBackOrAreBought) {
  order("strive left 0");
  EXPECT_EQ(challenge(lordAt(1)).msg, "您的挑战次数不足");
  // A little over an hour brings back one challenge, not the whole number.
  server("pass 3700");
  EXPECT_EQ(client.ask<U11700>(P11700()).cnt, 1u);
  EXPECT_EQ(client.ask<U11705>(P11705()).ret, 1u);
  EXPECT_EQ(client.hears<U11700>().cnt, 10u);
  server("strive left 0");
  EXPECT_EQ(client.ask<U11705>(P11705()).ret, 0u) << "once a day without VIP";
}

TEST_F(StandinRankLadder, PaysYesterdaysRankOnce) {
  EXPECT_EQ(client.ask<U11706>(P11706()).ret, 0u) << "he had none";
  order("strive rank 20");
  EXPECT_EQ(client.hears<U11702>().idx, 20u);
  const uint32_t feat = client.ask<U10000>(P10000()).feat;
  EXPECT_EQ(client.ask<U11706>(P11706()).ret, 1u);
  EXPECT_GT(client.ask<U10000>(P10000()).feat, feat);
  EXPECT_EQ(client.ask<U11706>(P11706()).ret, 0u);
}

TEST_F(StandinRankLadder, SellsSoOftenADayAndRestocksInTime) {
  order("own 900000");
  const U10640 shop = client.ask<U10640>(P10640());
  ASSERT_FALSE(shop.items.empty());
  const U10640Items& good = shop.items[0];
  // Buys as often as the shop allows. If lOther is 3, three purchases succeed and the fourth is
  // refused.
  for (uint32_t i = 0; i < good.lOther; ++i) EXPECT_EQ(client.ask<U10642>(P10642{.index = good.index}).ret, 1u);
  EXPECT_EQ(client.ask<U10642>(P10642{.index = good.index}).msg, "您今日的可兑换次数已用完");
  // Flag 0 has to wait until enough time has passed, flag 1 restocks at once.
  EXPECT_EQ(client.ask<U10641>(P10641{.flag = 0}).ret, 0u);
  EXPECT_EQ(client.ask<U10641>(P10641{.flag = 1}).ret, 1u);
  server("pass 15000");
  EXPECT_EQ(client.ask<U10641>(P10641{.flag = 0}).ret, 1u);
}

TEST_F(StandinRankLadder, RanksPlayersAlliancesAndHeroes) {
  // Takes a pointer to the member to compare, so one check serves lists of different row types.
  // Equal neighbours are allowed, a rise isn't.
  const auto falls = [](const auto& list, auto value) {
    EXPECT_EQ(list.size(), 50u);
    for (size_t i = 1; i < list.size(); ++i) EXPECT_GE(list[i - 1].*value, list[i].*value);
  };
  falls(client.ask<U11101>(P11101()).rankList, &U11101RankList::honor);
  falls(client.ask<U11106>(P11106()).rankList, &U11106RankList::fight);
  falls(client.ask<U11107>(P11107()).rankList, &U11107RankList::coin);
  falls(client.ask<U11108>(P11108()).rankList, &U11108RankList::fight);
  EXPECT_FALSE(client.ask<U11103>(P11103()).rankList.empty());
}
