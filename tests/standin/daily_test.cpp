#include "game/protocol/Daily.h"
#include "game/protocol/Achievement.h"
#include "game/protocol/Shop.h"
#include "game/protocol/Welfare.h"
#include "game/tables/Administrative.h"
#include "tests/standin/TestClient.h"

using StandinDaily = NewLord;

TEST_F(StandinDaily, AnErrandIsFollowedFromItsBeginningToItsReward) {
  order("level 60");
  order("affairs 0 4 101");  // two fights, and a question
  // Errand 9 is not among those the order laid out, so only 4 can be begun; 101 is on offer too,
  // but has to wait while 4 runs.
  EXPECT_EQ(client.ask<U11901>(P11901{.id = 9}).ret, 0u);
  EXPECT_EQ(client.ask<U11901>(P11901{.id = 4}).ret, 1u);
  EXPECT_EQ(client.hears<U11900>().nowId, 4u);
  EXPECT_EQ(client.ask<U11901>(P11901{.id = 101}).ret, 0u) << "one at a time";
  EXPECT_EQ(client.ask<U11904>(P11904()).ret, 0u);
  order("did battle");  // a sweep is no fight of his own
  // Progress that does not change must not be told, so the mere absence of the news is the proof
  // here.
  EXPECT_FALSE(client.heard.contains(U11900::commandId));
  order("did fight");
  EXPECT_EQ(client.hears<U11900>().progress, 1u);
  order("did fight");
  EXPECT_EQ(client.hears<U11900>().isFinish, 1u);
  EXPECT_EQ(client.ask<U11904>(P11904()).ret, 1u);
  // Paying the reward frees the place (nowId 0) and only now counts the errand for the day.
  EXPECT_EQ(client.hears<U11900>().nowId, 0u);
  EXPECT_EQ(client.hears<U11906>().dayCnt, 1u);
  EXPECT_EQ(client.ask<U11904>(P11904()).ret, 0u) << "once";
}

TEST_F(StandinDaily, QuestionsAreAnsweredOnceAndThirtyAffairsMakeADay) {
  order("level 60");
  // 28 affairs are already done and two questions are on offer: the wrong answer makes 29, the
  // right one with its reward makes 30, which is the day's limit.
  order("affairs 28 101 102");
  client.ask<U11901>(P11901{.id = 101});
  EXPECT_EQ(client.ask<U11903>(P11903{.choseItem = 2}).ret, 0u) << "wrong: it is over";
  EXPECT_EQ(client.hears<U11906>().dayCnt, 29u);
  client.ask<U11901>(P11901{.id = 102});
  EXPECT_EQ(client.ask<U11903>(P11903{.choseItem = 2}).ret, 1u);
  EXPECT_EQ(client.ask<U11904>(P11904()).ret, 1u);
  // The id comes from the list on offer now, so the refusal below is due to the limit and not to
  // an unknown errand. The same id must still be good after midnight.
  const uint32_t next = client.hears<U11900>().list.at(0).id;
  EXPECT_EQ(client.ask<U11901>(P11901{.id = next}).msg, "今日的事务已全部处理完毕");
  order("hour 0");
  EXPECT_EQ(client.hears<U11906>().dayCnt, 0u);
  EXPECT_FALSE(client.heard.contains(U11900::commandId)) << "it would close what the player does at midnight";
  EXPECT_EQ(client.ask<U11901>(P11901{.id = next}).ret, 1u);
}

TEST_F(StandinDaily, TheQueueFillsAndDiamondsClearIt) {
  order("level 60");
  for (int i = 0; i < 6; ++i) {
    const uint32_t first = client.ask<U11900>(P11900()).list.at(0).id;
    ASSERT_EQ(client.ask<U11901>(P11901{.id = first}).ret, 1u);
    // Ends the errand just begun; without it the next round would be refused because only one may
    // run at a time, and the queue would not fill.
    client.ask<U11902>(P11902());
  }
  const uint32_t first = client.ask<U11900>(P11900()).list.at(0).id;
  order("pass 0");
  EXPECT_EQ(client.ask<U11901>(P11901{.id = first}).msg, "事务队列已满，请主公先加速队列");
  // Takes away whatever diamonds the lord has. The 1000 given afterwards suffice only because the
  // balance does not sink below zero.
  order("give 1 -999999");
  EXPECT_EQ(client.ask<U11905>(P11905()).ret, 0u);
  order("give 1 1000");
  EXPECT_EQ(client.ask<U11905>(P11905()).ret, 1u);
  EXPECT_EQ(client.ask<U11905>(P11905()).ret, 0u) << "there is nothing left to clear";
  EXPECT_EQ(client.ask<U11901>(P11901{.id = first}).ret, 1u);
}

TEST_F(StandinDaily, SevenDaysBringSixRewardsAndTwoDraws) {
  EXPECT_EQ(client.ask<U11206>(P11206{.day = 1}).ret, 1u);
  EXPECT_EQ(client.ask<U11206>(P11206{.day = 1}).ret, 0u);
  EXPECT_EQ(client.ask<U11206>(P11206{.day = 2}).ret, 0u);
  EXPECT_EQ(client.ask<U11206>(P11206{.day = 7, .extra = 1}).ret, 0u);
  // Each order runs on to the next midnight, so six of them lead from day 1 to day 7.
  for (int i = 0; i < 6; ++i) order("hour 0");
  EXPECT_EQ(client.hears<U11205>().dayList.at(6).isSign, 1u);
  EXPECT_EQ(client.ask<U11206>(P11206{.day = 7, .extra = 3}).ret, 0u);
  for (const uint32_t draw : {1u, 2u}) {
    // Both draws answer with the same kind of news; clearing keeps the second round from reading
    // the ten items' count off the first one's message.
    client.heard.clear();
    EXPECT_EQ(client.ask<U11206>(P11206{.day = 7, .extra = draw}).ret, 1u);
    EXPECT_EQ(client.hears<U10611>().items.size(), draw == 1 ? 1u : 10u);
    EXPECT_EQ(client.ask<U11206>(P11206{.day = 7, .extra = draw}).ret, 0u);
  }
  EXPECT_EQ(client.ask<U11205>(P11205()).card2, 1u);
}

TEST_F(StandinDaily, FoodIsFreeAtItsHoursAndBoxesAtTheirPoints) {
  order("level 60");
  order("buildings 60");
  // The rows run in this order on one clock. At 22 the second meal is refused but marked as taken;
  // going on to 16 crosses midnight, so the first meal, eaten at 12, is shown as not taken again.
  // Event 7 does not exist.
  const struct {
    int hour;
    uint32_t event, ret, isGet;
  } meals[] = {{11, 101, 0, 0}, {12, 101, 1, 1}, {15, 102, 0, 0}, {21, 102, 1, 1},
               {22, 102, 0, 1}, {16, 101, 0, 0}, {13, 7, 0, 0}};
  for (const auto& [hour, event, ret, isGet] : meals) {
    SCOPED_TRACE(hour);
    order("hour " + std::to_string(hour));
    const U12101 reply = client.ask<U12101>(P12101{.eventId = event});
    EXPECT_EQ(reply.ret, ret);
    EXPECT_EQ(reply.isGet, isGet);
  }
  EXPECT_EQ(client.ask<U12102>(P12102{.rewardId = 1}).ret, 0u);
  order("did battle 7");
  EXPECT_EQ(client.hears<U12100>().point, 30u);
  EXPECT_EQ(client.ask<U12102>(P12102{.rewardId = 1}).ret, 1u);
  // Both refusals have ret 0; isGet tells a box already emptied from one whose points are not
  // reached.
  const U12102 again = client.ask<U12102>(P12102{.rewardId = 1});
  EXPECT_TRUE(!again.ret && again.isGet);
  order("hour 0");
  EXPECT_EQ(client.hears<U12100>().point, 0u);
}

TEST_F(StandinDaily, OfEachChainOnlyTheStepReachedIsTold) {
  // Gives the end of the list when the id is missing, which is how the absence of step 11 is
  // shown.
  const auto one = [](const auto& list, uint32_t id) { return std::ranges::find(list, id, &U10700List::id); };
  const U10700 all = client.ask<U10700>(P10700());
  EXPECT_TRUE(one(all.list, 10) != all.list.end() && one(all.list, 11) == all.list.end());
  EXPECT_EQ(client.ask<U10710>(P10710{.id = 10}).ret, 0u);
  order("did battle 5");
  EXPECT_EQ(client.hears<U10701>().list.at(0).progress, 5u);
  // The battles have already brought a U10701 with the progress of step 10; the one read below has
  // to come from the claim, which puts step 11 in its place.
  client.heard.clear();
  EXPECT_EQ(client.ask<U10710>(P10710{.id = 10}).ret, 1u);
  const U10701 news = client.hears<U10701>();
  EXPECT_EQ(news.cnt, 1u);
  ASSERT_EQ(news.list.size(), 1u);
  EXPECT_EQ(news.list[0].id, 11u);
  EXPECT_EQ(client.ask<U10710>(P10710{.id = 10}).ret, 0u);
}

TEST_F(StandinDaily, TheSalaryIsPaidOnceADay) {
  EXPECT_EQ(client.ask<U11203>(P11203()).ret, 0u);
  order("level 12");
  EXPECT_EQ(client.ask<U11202>(P11202()).salaryTime.seconds, 0u);
  order("give 7 600");
  EXPECT_EQ(client.ask<U11203>(P11203()).ret, 1u);
  EXPECT_GT(client.hears<U11202>().salaryTime.seconds, 0u);
  EXPECT_EQ(client.ask<U11203>(P11203()).ret, 0u);
  // Leads into another day, after which the salary can be drawn again.
  order("hour 1");
  client.hears<U11202>();
  EXPECT_EQ(client.ask<U11203>(P11203()).ret, 1u);
}
