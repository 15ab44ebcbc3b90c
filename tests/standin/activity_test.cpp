/*
 * Plays a lord through the activities, shops, sign-in days, codes and notices of the server. Most
 * steps follow one pattern: a console line sent with order changes the server's state or clock,
 * hears picks up what the server then tells by itself, and ask makes a request and checks its
 * reply. Refusals are told apart by their message where one is given. Amounts are compared with
 * the state read before, not with fixed totals.
 */
#include "game/protocol/Activity.h"
#include "game/protocol/Mail.h"
#include "game/protocol/Player.h"
#include "game/protocol/Welfare.h"
#include "game/tables/Activity.h"
#include "tests/standin/TestClient.h"

using StandinActivity = NewLord;

TEST_F(StandinActivity, RewardsWhatIsDoneOnceAndTellsOfIt) {
  client.ask<U12800>(P12800());
  const auto subs = client.ask<U12801>(P12801()).actSubList;
  const auto total = std::ranges::find(subs, uint32_t{ActivityType::TOTAL_CHARGE}, &U12801ActSubList::subType);
  ASSERT_NE(total, subs.end());
  // The id is taken from the list and kept, so the same claim can be tried before it is earned,
  // after it is taken and after the activity has ended.
  const P12805 claim{.subId = total->subId, .rewardId = 1};
  EXPECT_EQ(client.ask<U12805>(claim).msg, "尚未达成领取条件");

  order("pay 10002");
  // 300 are bought, 300 come from the doubling and 300 from the activity: 900 in all.
  EXPECT_EQ(client.hears<U10002>().gold, lord.gold + 3 * 300) << "the first recharge doubles, and so does the activity";
  const U12802 state = client.hears<U12802>();
  EXPECT_EQ(state.totalCharge, 300u);
  EXPECT_EQ(state.singleCharge, 300u);
  // Drops the state told after the recharge; otherwise the U12802 read below could be that one,
  // without the claim.
  client.heard.clear();
  const U12805 reply = client.ask<U12805>(claim);
  EXPECT_EQ(reply.ret, 1u);
  EXPECT_FALSE(reply.rewardList.empty());
  const auto rows = client.hears<U12802>().reward;
  EXPECT_TRUE(std::ranges::any_of(
      rows, [](const U12802Reward& row) { return row.subType == ActivityType::TOTAL_CHARGE && row.cnt == 1; }));
  EXPECT_EQ(client.ask<U12805>(claim).msg, "该奖励已经领取过了");

  order("activity 201 end");
  const auto left = client.hears<U12801>().actSubList;
  EXPECT_TRUE(std::ranges::none_of(left, [](const auto& sub) { return sub.subType == ActivityType::TOTAL_CHARGE; }));
  EXPECT_EQ(client.ask<U12805>(claim).msg, "该活动已经结束");
  order("activity 201 begin");
  // Only the activity that has just begun is in this list, unlike the full list of U12801.
  EXPECT_EQ(client.hears<U12803>().actSubList.size(), 1u);
  EXPECT_EQ(client.hears<U12802>().totalCharge, 0u) << "a new run counts anew";
}

TEST_F(StandinActivity, ComesAndGoesByItself) {
  client.ask<U12800>(P12800());
  const auto has = [](const U12801& all) {
    return std::ranges::count(all.actSubList, uint32_t{ActivityType::SHOP_LIMIT_TIME}, &U12801ActSubList::subType) != 0;
  };
  EXPECT_TRUE(has(client.ask<U12801>(P12801())));
  // 266400 seconds are three days and two hours, so the end is well behind.
  order("pass 266400");
  EXPECT_FALSE(has(client.hears<U12801>())) << "three days are over";
  order("pass 200000");
  EXPECT_TRUE(has(client.hears<U12801>())) << "after a pause";
}

TEST_F(StandinActivity, SendsItsPrizesWhenItEnds) {
  client.ask<U12800>(P12800());
  order("activity 402 end");
  EXPECT_FALSE(client.heard.contains(U10901::commandId)) << "not to everybody";
  server("alliance enters 6");
  // It was ended above, so it must run again before it can end with prizes for a lord who is now
  // in an alliance.
  server("activity 402 begin");
  order("activity 402 end");
  EXPECT_FALSE(client.hears<U10901>().mailList.at(0).gain.empty());
}

TEST_F(StandinActivity, SellsWhatThereIsToWhoMayHaveIt) {
  client.ask<U12800>(P12800());
  order("give 1 9000");
  const P12812 buy{.subType = ActivityType::SHOP_LIMIT_NUM, .itemId = 3};
  EXPECT_EQ(client.ask<U12812>(buy).roleBuyNum, 1u);
  // One per lord: the limit is reached by the first purchase.
  EXPECT_EQ(client.ask<U12812>(buy).msg, "您的购买次数已用完");
  // Here the whole stock is sold, so the refusal has another reason than the lord's own limit.
  order("sell 501 2 50");
  EXPECT_EQ(client.hears<U12810>().shopList.at(0).buyNum, 50u);
  EXPECT_EQ(client.ask<U12812>(P12812{.subType = ActivityType::SHOP_LIMIT_NUM, .itemId = 2}).msg, "该商品已经售完");
  EXPECT_EQ(client.ask<U12812>(P12812{.subType = ActivityType::SHOP_LIMIT_NUM, .itemId = 99}).ret, 0u);

  const uint32_t before = client.ask<U10000>(P10000()).gold;
  EXPECT_EQ(client.ask<U12813>(P12813{.subType = ActivityType::TURNPLATE}).hasOpen, 0u);
  // Sets where the wheel stops. It is set before both turns, so that a chance prize cannot upset
  // the comparison of gold: the first turn costs nothing, the second 50.
  order("wheel 2");
  EXPECT_EQ(client.ask<U12814>(P12814{.subType = ActivityType::TURNPLATE, .openNum = 1}).gainList.at(0).id, 2u);
  EXPECT_EQ(client.ask<U10000>(P10000()).gold, before) << "the day's first turn is free";
  EXPECT_EQ(client.ask<U12813>(P12813{.subType = ActivityType::TURNPLATE}).hasOpen, 1u);
  order("wheel 2");
  client.ask<U12814>(P12814{.subType = ActivityType::TURNPLATE, .openNum = 1});
  EXPECT_EQ(client.ask<U10000>(P10000()).gold, before - 50);
}

TEST_F(StandinActivity, TheDaysOfAMonthAreClaimedOneByOne) {
  order("sign 3");
  EXPECT_EQ(client.hears<U11201>().signList.at(0).signTimes, 3u) << "the highest first";
  // Only three days are signed, so the fourth cannot be claimed.
  EXPECT_EQ(client.ask<U11212>(P11212{.SignList = {{4}}}).ret, 0u);
  EXPECT_EQ(client.ask<U11212>(P11212{.SignList = {{2}}}).ret, 1u);
  // Highest first puts day 3 at index 0 and day 2 at index 1.
  EXPECT_EQ(client.hears<U11201>().signList.at(1).isAward, 1u);
  EXPECT_EQ(client.ask<U11212>(P11212{.SignList = {{2}}}).msg, "该奖励已经领取过了");
  // 31 days of 86400 seconds; no month is longer, so this leaves the current one from whatever
  // day.
  order("pass 2678400");
  EXPECT_EQ(client.hears<U11201>().signList.size(), 1u) << "another month";
  order("sign 0");
  EXPECT_EQ(client.hears<U11201>().signList.at(0).isAward, 1u);
}

TEST_F(StandinActivity, CodesCountOnce) {
  // The beginning of a valid code is not enough.
  EXPECT_EQ(client.ask<U9930>(P9930{.code = "SANGUO"}).result, 0u);
  EXPECT_EQ(client.ask<U9930>(P9930{.code = "SANGUO666"}).result, 1u);
  EXPECT_EQ(client.ask<U9930>(P9930{.code = "SANGUO666"}).msg, "该激活码已经使用过了");

  const std::string own = client.ask<U11210>(P11210()).inviteCode;
  EXPECT_EQ(client.ask<U11211>(P11211{.inviteCode = own}).ret, 0u);
  EXPECT_EQ(client.ask<U11211>(P11211{.inviteCode = "SG40001"}).ret, 1u) << "another lord's";
  // The U11210 asked for above is still in heard and hears does not wait for a newer one, so the
  // new state has to arrive no later than the reply to the code.
  EXPECT_EQ(client.hears<U11210>().last, "SG40001");
  EXPECT_EQ(client.ask<U11211>(P11211{.inviteCode = "SG40002"}).ret, 0u) << "nobody is invited twice";
  order("invite 5");
  EXPECT_EQ(client.hears<U11210>().cnt, 5u);
}

TEST_F(StandinActivity, ANoticesGiftIsTakenOnce) {
  // A copy, since the iterator gift and the last line use it after other messages have come.
  const auto boards = client.ask<U9920>(P9920()).boards;
  const auto gift = std::ranges::find_if(boards, [](const auto& notice) { return !notice.attach.empty(); });
  ASSERT_NE(gift, boards.end());
  EXPECT_EQ(client.ask<U9921>(P9921{.nid = gift->nid}).result, 1u);
  EXPECT_EQ(client.ask<U9923>(P9923()).nidList.at(0).nid, gift->nid);
  EXPECT_EQ(client.ask<U9921>(P9921{.nid = gift->nid}).result, 0u);
  order("board off");
  EXPECT_EQ(client.hears<U9922>().nidList.at(0).nid, boards.back().nid);
}
