/*
 * Covers the home city: raising buildings, harvesting, spending diamonds, and the army that goes
 * with the bag. Costs, times and yields are worked out from the same tables that the game uses,
 * and compared with the purse and the messages that follow a request. Levels, goods and time are
 * set by orders, and since each step builds on the last, their order is part of the test.
 */
#include <gmock/gmock.h>

#include "game/protocol/Army.h"
#include "game/protocol/Bag.h"
#include "game/protocol/Building.h"
#include "game/protocol/Shop.h"
#include "game/protocol/Vip.h"
#include "game/protocol/Welfare.h"
#include "game/tables/City.h"
#include "game/tables/TypeCodes.h"
#include "tests/standin/TestClient.h"

namespace {
using testing::HasSubstr;

struct StandinCity : NewLord {
  U10306 raise(uint32_t id) {
    P10306 request;
    request.id = id;
    return client.ask<U10306>(request);
  }
  U10320 harvest(uint32_t id) {
    P10320 request;
    request.id = id;
    return client.ask<U10320>(request);
  }
  U10635 buy(uint32_t type, uint32_t amount) {
    P10635 request;
    request.type = type, request.num = amount;
    return client.ask<U10635>(request);
  }
};
}  // namespace

TEST_F(StandinCity, BuildingsRiseForSilverAndTimeOnAQueue) {
  EXPECT_EQ(raise(BuildId::FARM).msg, "您需要升级主城至2级!");
  // The row of the present level holds the price of leaving it, so level 1 is looked up for the
  // rise to 2.
  const uint32_t price = buildData.row(BuildId::HALL, 1).upCoin;
  EXPECT_EQ(raise(BuildId::HALL).ret, 1u);
  EXPECT_EQ(client.hears<U10002>().coin, lord.coin - price);
  EXPECT_EQ(client.hears<U10001>().lev, 2u) << "the lord is as high as his hall";
  EXPECT_EQ(raise(BuildId::STORAGE).msg, "主城等级达到4级开放");
  EXPECT_EQ(raise(BuildId::FARM).ret, 1u);
  EXPECT_EQ(client.hears<U10301>().updateList.at(0).lev, 2u);

  const ServerTime end = client.hears<U10302>().queueList.at(0).ts;
  // Both works share one queue, so their times add up: the second begins where the first ends.
  EXPECT_EQ(end - client.hears<U1198>().time, buildData.row(BuildId::HALL, 1).upTime + buildData.row(BuildId::FARM, 1).upTime);
  order("pass 3600");
  EXPECT_EQ(client.hears<U10302>().queueList.at(0).ts.seconds, 0u) << "the work has ended";

  server("give 2 -1000000");
  EXPECT_EQ(raise(BuildId::HALL).msg, "您的白银不足");
}

TEST_F(StandinCity, HarvestsGrowAndFindRoomOrNot) {
  const U10320 first = harvest(BuildId::FARM);
  // The amount is taken from the purse, and the message then has to name the same number.
  const uint32_t food = client.hears<U10002>().food - lord.food;
  EXPECT_EQ(first.msg, "收获粮草" + std::to_string(food));
  EXPECT_EQ(client.hears<U10301>().updateList.at(0).store, 0u);
  EXPECT_THAT(harvest(BuildId::FARM).msg, HasSubstr("还没有可收获"));
  EXPECT_EQ(harvest(BuildId::FORGE).ret, 0u);

  server("pass 120");
  // timeOut is the yield of a minute: 120 seconds bring twice as much.
  EXPECT_EQ(harvest(BuildId::FARM).msg, "收获粮草" + std::to_string(2 * buildOut.row(BuildId::FARM, 1).timeOut));
  // Fills the silver store, so the market's harvest finds no room.
  server("give 2 1000000");
  EXPECT_THAT(harvest(BuildId::MARKET).msg, HasSubstr("银库已满"));

  order("vip 12");
  EXPECT_EQ(client.hears<U10301>().updateList.at(0).volume, 2u * buildOut.row(BuildId::MARKET, 1).tableVolume);
}

TEST_F(StandinCity, DiamondsBuyQueuesTimeAndSupplies) {
  const auto gold = [this] { return client.ask<U10000>(P10000()).gold; };
  EXPECT_EQ(client.ask<U10321>(P10321()).ret, 1u);
  EXPECT_EQ(client.hears<U10302>().queueList.at(1).open, 1u);
  EXPECT_EQ(gold(), lord.gold - 500);
  EXPECT_EQ(client.ask<U10321>(P10321()).msg, "您的钻石不足") << "the third costs 5000";

  // At level 60 the hall costs more than he has; level 10 and the gift below bring it within
  // reach.
  server("level 60");
  EXPECT_EQ(raise(BuildId::HALL).msg, "您的白银不足");
  server("level 10");
  server("give 2 100000");
  ASSERT_EQ(raise(BuildId::HALL).ret, 1u);
  EXPECT_EQ(client.hears<U11400>().lev, 1u) << "the hall's sixth level brings the first of VIP";
  order("vip 0");
  P10322 speedUp;
  speedUp.queueIdx = 1;
  const int seconds = buildData.row(BuildId::HALL, 10).upTime;
  EXPECT_EQ(client.ask<U10322>(speedUp).ret, 1u);
  // One diamond for every 40 seconds begun; adding 199 rounds the division up. For 100 seconds:
  // (500 + 199) / 200 = 3.
  EXPECT_EQ(gold(), lord.gold - 500 - (seconds * 5 + 199) / 200);
  EXPECT_EQ(client.ask<U10322>(speedUp).ret, 0u);

  const uint32_t food = client.ask<U10000>(P10000()).food;
  EXPECT_EQ(buy(GoodsType::FOOD, 12500).ret, 1u);
  EXPECT_EQ(client.ask<U10000>(P10000()).food, food + 12500);
  EXPECT_THAT(buy(GoodsType::FOOD, 12500).msg, HasSubstr("今日购买次数"));
  // The amount still fits into 32 bits, so it is the server's limit that refuses it and not an
  // overflow on the way.
  EXPECT_THAT(buy(GoodsType::COIN, 4000000000u).msg, HasSubstr("超过上限"));
  order("pass 86400");
  // foodBuyCnt is what he may still buy: the one purchase used up above has come back.
  EXPECT_EQ(client.hears<U11204>().foodBuyCnt, 1u) << "another day";
}

TEST_F(StandinCity, TheArmyStandsOnTheBag) {
  const std::vector<U10100Items> cards = client.ask<U10100>(P10100()).packages.at(0).items;
  EXPECT_EQ(cards.at(0).name, "刘备");
  const std::vector<U11500Army> army = client.ask<U11500>(P11500()).army;
  ASSERT_EQ(army.size(), 3u);
  uint32_t fight = 0;
  for (size_t i = 0; i < army.size(); ++i) {
    // The army's places and the bag's first cards run in the same order.
    EXPECT_EQ(army[i].cardId, cards[i].id);
    fight += army[i].fight;
  }
  EXPECT_EQ(client.hears<U10003>().fight, fight);
  EXPECT_EQ(army[0].equip.size(), 3u) << "a weapon, armour, and a free place for a horse";

  order("level 20");
  EXPECT_GT(client.hears<U11500>().army.at(0).fight, army[0].fight);
  const std::string soul = std::to_string(client.ask<U10100>(P10100()).packages.at(1).items.at(0).baseId);
  order("item " + soul + " 4");
  // He held 6 of them: 4 more are reported as a new total of 10, not as the amount added. Taking
  // away 10 then removes the entry itself.
  EXPECT_EQ(client.hears<U10103>().upList.at(0).items.at(0).num, 10u);
  order("item " + soul + " -10");
  // Package types count from 1, while the list of packages is indexed from 0, so the souls at(1)
  // have type 2.
  EXPECT_EQ(client.hears<U10102>().delList.at(0).type, 2u);
  order("item 10001 2");
  // Heroes don't pile up as souls do: two of the same card make two entries.
  EXPECT_EQ(client.hears<U10101>().addList.at(0).items.size(), 2u);
}
