/*
 * Buys, draws and collects what the store offers, and checks what is paid, what arrives and what a
 * full house does with it. A payment is finished by fetching the address that came with the order,
 * after which the client hears of diamonds, VIP level and first reward without asking. The other
 * tests compare purse and bag before and after a request, so the old values must be read first.
 */
#include "game/protocol/Activity.h"
#include "game/protocol/Bag.h"
#include "game/protocol/Mail.h"
#include "game/protocol/Shop.h"
#include "game/protocol/Vip.h"
#include "game/protocol/Welfare.h"
#include "game/tables/Goods.h"
#include "sample/tables/World.h"
#include "tests/standin/TestClient.h"

using StandinStore = NewLord;

TEST_F(StandinStore, WhoHasPaidOnThePageOfHisOrderHasHisDiamondsAndRises) {
  EXPECT_EQ(client.ask<U10620>(P10620{.idx = 7}).ret, 0u);
  EXPECT_EQ(client.ask<U11215>(P11215()).msg, "尚未充值");
  // Only the part from /pay on is fetched, since the test server is reached directly.
  const std::string address = client.ask<U10620>(P10620{.idx = 10003}).notifyUrl;
  // What is heard after this comes from the payment, not from the login or the refused requests.
  client.heard.clear();
  server.fetch(address.substr(address.find("/pay")));
  // 980 diamonds, doubled, raise his gold by 1960.
  EXPECT_EQ(client.hears<U10002>().gold, lord.gold + 2 * 980) << "the first time it's double";
  EXPECT_EQ(client.hears<U10699>().goodsId, 10003u);
  EXPECT_EQ(client.hears<U11400>().lev, 2u);
  EXPECT_EQ(client.hears<U11220>().first, 1u);

  EXPECT_EQ(client.ask<U11215>(P11215()).ret, 1u);
  EXPECT_EQ(client.hears<U11220>().isGetFirstReward, 1u);
  EXPECT_EQ(client.ask<U11215>(P11215()).ret, 0u);
  EXPECT_EQ(client.ask<U11402>(P11402{.lev = 3}).ret, 0u);
  EXPECT_EQ(client.ask<U11402>(P11402{.lev = 2}).ret, 1u);
  EXPECT_EQ(client.hears<U11400>().reward.at(0).lev, 2u);
  EXPECT_EQ(client.ask<U11402>(P11402{.lev = 2}).ret, 0u) << "once";
}

TEST_F(StandinStore, DrawsCostWhatTheirBagsSay) {
  EXPECT_EQ(client.ask<U10611>(P10611{.idx = 1}).items.size(), 1u) << "the first one is free";
  EXPECT_GT(client.hears<U10610>().nextFree2, client.hears<U1198>().time);
  EXPECT_EQ(client.ask<U10611>(P10611{.idx = 1}).ret, 1u);
  // lord.gold dates from before both draws: the free one took nothing, the second 388.
  EXPECT_EQ(client.hears<U10002>().gold, lord.gold - 388);
  EXPECT_EQ(client.ask<U10611>(P10611{.idx = 2}).msg, "您的钻石不足");
  EXPECT_EQ(client.ask<U10611>(P10611{.idx = 3}).items.size(), 10u);
  EXPECT_EQ(client.ask<U10611>(P10611{.idx = 0}).ret, 0u) << "the ten orders are spent";
  EXPECT_EQ(client.ask<U10611>(P10611{.idx = 9}).ret, 0u);

  order("give 1 90000");
  // One draw would prove little, so many cards are looked at.
  for (int i = 0; i < 10; ++i) {
    for (const U10611Items& card : client.ask<U10611>(P10611{.idx = 2}).items)
      EXPECT_LT(card.baseId, static_cast<uint32_t>(World::recruits)) << "nobody pays for soldiers to be devoured";
  }
}

TEST_F(StandinStore, TheFirstFreeCardIsAHeroWorthHavingWhomHeLacks) {
  // Read before the draw, otherwise the new hero himself would be on the list.
  const std::vector<U10100Items> before = client.ask<U10100>(P10100()).packages.at(0).items;
  const uint32_t drawn = client.ask<U10611>(P10611{.idx = 1}).items.at(0).baseId;
  EXPECT_GE(goodsData.row(static_cast<int>(drawn)).quality, 4);
  EXPECT_EQ(std::ranges::count(before, drawn, &U10100Items::baseId), 0);
}

TEST_F(StandinStore, AFullMansionRefusesHeroesOrKeepsThemWaiting) {
  const auto heroes = [this] { return client.ask<U10100>(P10100()).packages.at(0).items.size(); };
  order("item 15700 150");
  const size_t full = heroes();
  // Drawing costs such an order. The number must stay the same when the full mansion refuses the
  // card.
  const uint32_t orders = client.ask<U10000>(P10000()).will;
  EXPECT_EQ(client.ask<U10611>(P10611{.idx = 0}).ret, 0u);
  EXPECT_EQ(client.ask<U10000>(P10000()).will, orders) << "nothing is paid";
  client.heard.clear();
  EXPECT_EQ(client.ask<U9930>(P9930{.code = "FENGHUO888"}).result, 1u);
  // The gift of the code comes in a letter. While there is no room the letter can't be emptied,
  // and it must still be there to try again.
  const uint32_t letter = client.hears<U10901>().mailList.at(0).id;
  EXPECT_EQ(client.ask<U10913>(P10913{.id = letter}).ret, 0u);
  EXPECT_EQ(heroes(), full);
  order("item 15700 -100");
  EXPECT_EQ(client.ask<U10913>(P10913{.id = letter}).ret, 1u);
  // 100 heroes leave and the one from the letter comes in: full - 100 + 1.
  EXPECT_EQ(heroes(), full - 99);
}

TEST_F(StandinStore, AFullStoreHasRoomOnlyForWhatNobodyKnewBefore) {
  order("give 2 9999999");
  const U10000 rich = client.ask<U10000>(P10000());
  // The command's silver is cut off at coinMax.
  EXPECT_EQ(rich.coin, rich.coinMax);
  EXPECT_EQ(client.ask<U9930>(P9930{.code = "SANGUO666"}).result, 1u);
  // The gift of a code may go beyond the maximum, 20000 here. The daily gift below is accepted
  // too, but adds no silver while the store is full.
  EXPECT_EQ(client.ask<U10000>(P10000()).coin, rich.coin + 20000);
  EXPECT_EQ(client.ask<U11206>(P11206{.day = 1}).ret, 1u);
  EXPECT_EQ(client.ask<U10000>(P10000()).coin, rich.coin + 20000) << "the client has asked him whether he minds";
}
