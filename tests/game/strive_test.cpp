/*
 * Checks the ranking contests: the reports on them, the lists the manager keeps, the icon's
 * number, and the requests for challenges, exchanges and restocking. Some tests hand server
 * messages directly to the manager and read its lists. Others go through StriveFacade and compare
 * what a scripted server heard. Both work on the one shared manager, which is emptied after each
 * test.
 */
#include "features/strive/Strive.h"

#include <gmock/gmock.h>

#include "features/battle/BattleFacade.h"
#include "features/strive/StriveReport.h"
#include "game/core/ServerClock.h"
#include "game/tables/TypeCodes.h"
#include "tests/support/Client.h"
#include "tests/support/News.h"
#include "tests/support/ScriptedServer.h"

namespace {
struct StriveTest : Client {
  StriveManager& manager = StriveFacade::dataManager;
  // The manager is shared by the whole program, so its lists and times would otherwise reach the
  // next test.
  void TearDown() override { manager.dispose(), Client::TearDown(); }

  // The attacker has unit 1 and the defender unit 2, so a mix-up of the sides shows. The names
  // carry a tag to prove that they are escaped in the story, and 57 is the new rank.
  static U10546List log(uint32_t side, uint32_t result) {
    U10546List log{.side = side, .result = result};
    log.attacker = {{.name = "甲<b>"}}, log.defender = {{.name = "乙<b>"}};
    log.atkUnits = {{.baseId = 1}}, log.defUnits = {{.baseId = 2}};
    log.extra = {{.val1 = 57}};
    return log;
  }
};
}  // namespace

TEST_F(StriveTest, AReportTellsWhoWonAndWhereThePlayerStands) {
  // The result tells whether the attacker won, and side 1 means that the player attacked. So he
  // has won when both are 1, or when he was raided and the result is 0. The rank moves just with
  // result 1.
  const struct {
    uint32_t side, result;
    bool won;
    const char* rival;
    uint32_t unit;
    const char* story;
  } cases[] = {
      {1, 1, true, "乙<b>", 2, "您对乙&lt;b&gt;发起了挑战，一举击溃了乙&lt;b&gt;，排名升至 <font color='#3feb23'>57</font>"},
      {1, 0, false, "乙<b>", 2, "您对乙&lt;b&gt;发起了挑战，挑战失败了，排名不变"},
      {2, 1, false, "甲<b>", 1, "甲&lt;b&gt;趁您不在偷袭了您，您的部队不敌，排名降至 <font color='#09bcff'>57</font>"},
      {2, 0, true, "甲<b>", 1, "甲&lt;b&gt;趁您不在偷袭了您，却被您狠狠击败了，排名不变"}};
  for (const auto& is : cases) {
    const StriveReport report(log(is.side, is.result));
    EXPECT_EQ(report.won, is.won) << is.story;
    // The name is kept as it came; the escaping belongs to the story, which is marked-up text.
    EXPECT_EQ(report.rival.name, is.rival);
    EXPECT_EQ(report.units.at(0).baseId, is.unit);
    EXPECT_EQ(report.story, is.story);
  }
  // Attacker, defender and units are all empty lists here, so the report must not reach for their
  // first entries.
  const StriveReport empty(U10546List{.side = 1, .result = 1});
  EXPECT_TRUE(empty.rival.name.empty()) << "a report without its first entries is neutral";
}

TEST_F(StriveTest, KeepsWhatTheServerTells) {
  // The type decides: a list of type 2 is passed over, one of type 4 is kept.
  U10546 reports{.type = 2, .list = {log(1, 1)}};
  manager.challengeListLoaded(reports);
  EXPECT_TRUE(manager.challengeList.empty()) << "raids are the mail's";
  reports.type = 4, reports.list = {log(1, 1), log(2, 1)};
  // The later report is second in the list, and has to come out first.
  reports.list[0].ts = {10}, reports.list[1].ts = {20};
  manager.challengeListLoaded(reports);
  EXPECT_EQ(manager.challengeList.at(0).side, 2u) << "the latest first";

  // The two lists are joined and sorted by rank. Rank 2 is in both and stays twice.
  manager.zhuluRankListLoaded({.listTop = {{.idx = 2}, {.idx = 1}}, .listNear = {{.idx = 3}, {.idx = 2}}});
  std::vector<uint32_t> ranks;
  for (const StriveRankVo& lord : manager.zhuluRankList) ranks.push_back(lord.idx);
  EXPECT_EQ(ranks, (std::vector<uint32_t>{1, 2, 2, 3}));

  // Article 3 has two entries in the limits, and the last one counts: 3 allowed less 2 bought
  // leaves 1. Article 1 has no entry and keeps its full 1. The articles come out sorted by index,
  // as 1, 3, 5.
  manager.shopInfoLoaded({.nextTime = {9},
                          .limit = {{3, 1}, {3, 2}},
                          .items = {{.index = 5, .lOther = 1}, {.index = 3, .lOther = 3}, {.index = 1, .lOther = 1}}});
  ASSERT_EQ(manager.exchangeShoplist.size(), 3u);
  EXPECT_EQ(manager.exchangeShoplist[1].index, 3u);
  EXPECT_EQ(manager.exchangeShoplist[1].left(), 1u);
  EXPECT_EQ(manager.exchangeShoplist[0].left(), 1u);
  manager.dispose();
  EXPECT_FALSE(manager.nextTime.seconds) << "it ends with the login";
}

TEST_F(StriveTest, TheIconCountsTheChallengesThatAreLeft) {
  const Icon icon(MainIconId::STRIVE);
  // The 0 matters too: the icon must not keep the last number when no challenge is left.
  for (const uint32_t left : {5, 4, 0}) {
    manager.myChallengeInfoLoaded({.cnt = left});
    EXPECT_EQ(icon.num, left);
  }
}

TEST_F(StriveTest, AnArticleThatTheRequestCantNameIsNotExchanged) {
  BitmapButton button(make<Sprite>());
  // 259 is 256 + 3, so cut down to one byte it would name article 3. It is turned away although
  // one exchange is left.
  StriveExchangeVo good{{.index = 259, .lOther = 1}};
  StriveFacade::exchange(good, button);
  EXPECT_TRUE(shows("该商品暂时无法兑换"));
  // Now the index is fine, but the one exchange allowed is used up, and the message is a different
  // one.
  good.index = 3, good.buyNum = 1;
  StriveFacade::exchange(good, button);
  EXPECT_TRUE(shows("您今日的可兑换次数已用完"));
}

TEST_F(StriveTest, AgainMeansTheLastRival) {
  StriveFacade::init();
  ScriptedServer server;
  BitmapButton button(make<Sprite>());
  U10510 header;
  header.type = BattleType::RACING;
  // The running battle decides which kind current() gives, so it has to be set before the question
  // for another round.
  BattleFacade::dataManager.u10510 = header;
  EXPECT_FALSE(BattleKinds::current().again(header)) << "he has met nobody";
  // The second rival shows that the last one is remembered, not the first. Another round must send
  // the very request of the challenge before it, and each request gets its answer so that the next
  // can go out.
  for (const uint32_t rival : {8, 9}) {
    StriveFacade::challenge({rival, "dev", 1}, button);
    const std::vector<std::string> asked = server.heard();
    ASSERT_EQ(asked.size(), 1u);
    server.say(U11710());
    EXPECT_TRUE(BattleKinds::current().again(header));
    EXPECT_EQ(server.heard(), asked);
    server.say(U11710());
  }
  // This belongs to the battle's manager, which the fixture does not empty.
  BattleFacade::dataManager.u10510.reset();
}

TEST_F(StriveTest, NothingIsExchangedWhileTheGoodsChange) {
  ScriptedServer server;
  BitmapButton button(make<Sprite>());
  const StriveExchangeVo good{{.index = 3, .lOther = 1}};
  // A time long past, so that the restocking is due at once.
  manager.nextTime = {1};
  StriveFacade::restockInTime();
  StriveFacade::exchange(good, button);
  EXPECT_TRUE(shows("店家正忙"));
  server.say(U10641{.ret = 1});
  StriveFacade::exchange(good, button);
  // While the exchange waits for its answer the restocking keeps still. So just one P10641 is
  // heard, and of the two exchanges just the one made after the goods had come.
  StriveFacade::restockInTime();
  server.say(U10642{.ret = 1});
  EXPECT_THAT(server.heard(), testing::ElementsAre("P10641[0]", "P10642[3]"));
}
