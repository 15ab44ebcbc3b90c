/*
 * Takes one lord through life in an alliance, using the client's own messages: founding, joining,
 * lending heroes, raising buildings and giving. Orders make the other side act (someone applies,
 * calls for help, expels him), requests are what the player does himself, and the checks read
 * either the answer or a message that came along with it. Much of the state carries on within a
 * test, so the steps of a test can't be reordered.
 */
#include "game/protocol/Alliance.h"

#include "game/protocol/AllianceSupport.h"
#include "game/protocol/Army.h"
#include "game/protocol/Bag.h"
#include "game/protocol/Building.h"
#include "tests/standin/TestClient.h"

namespace {
// GoogleTest builds a new fixture for each test, so these orders run again before every body and
// no test inherits another's alliance.
struct StandinAlliance : NewLord {
  StandinAlliance() { order("level 30"), order("buildings 30"), order("give 2 90000"); }
  // Looks the name up and applies to the first hit. With no hit it still sends the request, with a
  // default ClanId, so that a refusal comes from the server's answer and not from the search.
  U10815 join(const std::string& name) {
    const auto& found = client.ask<U10831>(P10831{.clanName = name}).clanList;
    return client.ask<U10815>(P10815{.clan = found.empty() ? ClanId() : found.front().clan});
  }
};
}  // namespace

TEST_F(StandinAlliance, IsFoundedOnceAndEndsWithItsLastMember) {
  const P10810 terms{.name = "新盟", .applyType = 1};
  const uint32_t before = client.ask<U10000>(P10000()).coin;
  // A closing brace is refused because it ends a figure such as {donate,...} in message text.
  for (const char* name : {"", " ", "新}盟"}) EXPECT_FALSE(client.ask<U10810>(P10810{.name = name}).ret) << name;
  EXPECT_TRUE(client.ask<U10810>(terms).ret);
  EXPECT_TRUE(client.hears<U10800>().clan);
  EXPECT_EQ(client.hears<U10800>().post, 20u);
  EXPECT_FALSE(client.ask<U10810>(terms).ret) << "a second one";
  // The exact difference also shows that the three bad names and the second founding cost nothing.
  EXPECT_EQ(client.ask<U10000>(P10000()).coin, before - 10000);

  order("alliance asks");
  const U10805 board = client.hears<U10805>();
  ASSERT_EQ(board.mq.front().type, 1u);
  const P10809 accept{.mqType = 1, .mqId = board.mq.front().id, .actionId = 1};
  EXPECT_TRUE(client.ask<U10809>(accept).ret);
  EXPECT_FALSE(client.ask<U10809>(accept).ret) << "the entry has gone";
  // The id is fetched while he is still a member, because the last check looks at the alliance
  // after he has left it.
  const P10830 look{.clan = client.ask<U10800>(P10800()).clan};
  EXPECT_EQ(client.ask<U10830>(look).members.size(), 2u);

  EXPECT_TRUE(client.ask<U10812>(P10812()).ret);
  EXPECT_FALSE(client.ask<U10812>(P10812()).ret);
  EXPECT_EQ(client.ask<U10830>(look).members.front().post, 20u) << "the other one leads now";
}

TEST_F(StandinAlliance, TakesInWhoeverFitsItsTerms) {
  EXPECT_FALSE(join("没有这个名字").ret);
  EXPECT_TRUE(join("虎牢铁骑").ret);  // by approval
  // The application was accepted as such, but he belongs to nobody until the time passed below has
  // brought the approval.
  EXPECT_FALSE(client.ask<U10800>(P10800()).clan);
  EXPECT_FALSE(join("虎牢铁骑").ret) << "he has applied already";
  server("pass 6");
  EXPECT_TRUE(client.ask<U10800>(P10800()).clan);
  EXPECT_FALSE(join("桃园义盟").ret) << "he belongs to one";
  order("alliance expels");
  EXPECT_EQ(client.hears<U10802>().player, lord.player);
  EXPECT_TRUE(join("桃园义盟").ret);  // open to all
  EXPECT_TRUE(client.hears<U10800>().clan);
}

TEST_F(StandinAlliance, AlliesLendEachOtherHeroes) {
  order("alliance enters 1");
  // The text he types imitates a figure of the game's own. It has to reach the board without
  // counting as a second one, which would make find and rfind differ below.
  const P10836 call{.msg = "救我{donate,9,9,9,9}"};
  EXPECT_TRUE(client.ask<U10836>(call).ret);
  EXPECT_FALSE(client.ask<U10836>(call).ret) << "not again so soon";
  order("alliance helps");
  EXPECT_EQ(client.hears<U11500>().boost.size(), 1u);
  EXPECT_EQ(client.hears<U10835>().nowNum, 1u);
  const std::string entry = client.hears<U10805>().mq.front().msg;
  EXPECT_EQ(entry.find("{donate,"), entry.rfind("{donate,")) << "what he types is no figure: " << entry;
  order("alliance calls");
  P10837 lend{.mqId = client.hears<U10805>().mq.front().id};
  server("own 90000");
  uint32_t lent = 0;
  // Offers the heroes one at a time, since a single one may be refused. If none is taken, lent
  // stays 0 and the check after the loop fails.
  for (const U10100Items& hero : client.ask<U10100>(P10100()).packages.at(0).items) {
    lend.ItemList = {{hero.id}};
    if (client.ask<U10837>(lend).ret) lent = client.hears<U10801>().members.front().donate;
  }
  EXPECT_GT(lent, 0u);
  // Whole thousands count: a gift of 4500 would give 4.
  EXPECT_EQ(client.hears<U10850>().donateVal, lent / 1000);
  order("alliance expels");
  EXPECT_TRUE(client.hears<U11500>().boost.empty());
}

TEST_F(StandinAlliance, RaisesItsBuildingsFromItsStores) {
  order("alliance enters 1 10");
  const P10353 raise{.id = 100};
  order("alliance stores 0");
  EXPECT_FALSE(client.ask<U10353>(raise).ret);
  order("alliance stores 900000");
  // Read after the refusal, so the step of one level belongs to the paid raise alone.
  const uint32_t before = client.ask<U10350>(P10350()).buildList.front().lev;
  EXPECT_TRUE(client.ask<U10353>(raise).ret);
  EXPECT_EQ(client.hears<U10351>().updateList.front().lev, before + 1);
  EXPECT_LT(client.hears<U10851>().coin, 900000u);
  // The answers are ignored, for the queue may fill up at any point in the loop; what counts is
  // that it refuses afterwards.
  for (int i = 0; i < 20; ++i) client.ask<U10353>(raise);
  EXPECT_FALSE(client.ask<U10353>(raise).ret) << "the queue has to rest";
}

TEST_F(StandinAlliance, GrowsWithoutThePlayerAndHasRoomForHisGifts) {
  order("alliance enters 1");
  const uint32_t before = client.ask<U10350>(P10350()).buildList.front().lev;
  server("live 10000");
  server("pass 90000");
  server("live 10000");
  EXPECT_GT(client.ask<U10350>(P10350()).buildList.front().lev, before);
  EXPECT_EQ(client.ask<U10355>(P10355{.type = 1, .val = 50000}).msg, "捐献成功");
}
