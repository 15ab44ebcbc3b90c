/*
 * Tests what a lord gains from his arsenal and his alliance: technologies, the treasury, the shop
 * and the forge. The fixture gives each test the same well-supplied member of an alliance, and the
 * tests then compare fighting strength and goods before and after a request. Refusals are checked
 * by their wording, so that a request turned down for the wrong reason fails the test. Orders set
 * the alliance's buildings, stores and posts directly, without playing for them.
 */
#include <gmock/gmock.h>

#include "game/protocol/AllianceSupport.h"
#include "game/protocol/Army.h"
#include "game/protocol/Arsenal.h"
#include "game/protocol/Building.h"
#include "game/protocol/Shop.h"
#include "game/tables/Alliance.h"
#include "game/tables/Growth.h"
#include "tests/standin/TestClient.h"

using testing::HasSubstr;

namespace {
// The framework builds a new fixture for each test, so goods spent in one are there again in the
// next. The orders run one by one as listed, the alliance last.
struct StandinFacilities : NewLord {
  StandinFacilities() {
    for (const char* line : {"level 30", "buildings 30", "give 2 90000", "give 4 20000", "give 1 5000", "alliance enters 1 20"})
      order(line);
  }
  // Asks the server anew on each call; a value needed for comparison has to be stored before the
  // change.
  uint32_t fight() { return client.ask<U11500>(P11500()).army.at(0).fight; }
  U10000 owns() { return client.ask<U10000>(P10000()); }
  // Takes any reply that has ret and msg. A part of the message is enough, so the rest of its
  // wording may change.
  void refused(const auto& reply, const char* why) {
    EXPECT_FALSE(reply.ret);
    EXPECT_THAT(reply.msg, HasSubstr(why));
  }
};
}  // namespace

TEST_F(StandinFacilities, TechnologiesMakeTheArmyStronger) {
  const uint32_t troop = client.ask<U11500>(P11500()).army.at(0).troop, before = fight(), materials = owns().mate;
  // Row 0 holds the price of the step from level 0 to 1, which is the one bought below.
  const int price = troopUp.row(static_cast<int>(troop), 0).needFood;
  EXPECT_TRUE(client.ask<U10201>(P10201{.troop = troop}).ret);
  EXPECT_EQ(client.hears<U10200>().list.at(troop - 1).lev, 1u);
  EXPECT_EQ(owns().mate, materials - static_cast<uint32_t>(price));
  EXPECT_GT(fight(), before);
  refused(client.ask<U10201>(P10201{.troop = 8}), "兵种");

  order("arsenal 10 10900");
  // Measured after the arsenal has been set, so the later gain in strength comes from the alliance
  // alone.
  const uint32_t city = fight(), diamonds = owns().gold;
  refused(client.ask<U10201>(P10201{.troop = troop}), "冷却");
  EXPECT_TRUE(client.ask<U10204>(P10204{.queueIdx = 1}).ret);
  EXPECT_EQ(client.hears<U10200>().queue.at(0).ts.seconds, 0u);
  EXPECT_EQ(owns().gold, diamonds - 55);
  refused(client.ask<U10204>(P10204{.queueIdx = 1}), "无需");

  order("alliance buildings 3"), order("research 2 0"), order("alliance given 1000");
  EXPECT_GT(fight(), city) << "the alliance's strengthen those of the city";
  const P10251 ask{.troop = troop, .tech = 1};
  EXPECT_TRUE(client.ask<U10251>(ask).ret);
  // The 1000 points given above, less the price of this one step, must be left.
  EXPECT_EQ(client.hears<U10850>().donateVal,
            1000u - static_cast<uint32_t>(leagueArsenal.row(static_cast<int>(troop), 1, 3).price));
  refused(client.ask<U10251>(ask), "等级不够");
  const uint32_t allied = fight();
  order("alliance expels");
  EXPECT_LT(fight(), allied) << "they end with the alliance";
}

TEST_F(StandinFacilities, TheTreasuryTakesGiftsAndPays) {
  EXPECT_EQ(client.ask<U10354>(P10354()).curVal, 0u);
  const uint32_t silver = owns().coin;
  EXPECT_TRUE(client.ask<U10355>(P10355{.type = 1, .val = 15000}).ret);
  EXPECT_EQ(client.hears<U10354>().curVal, 20u);
  EXPECT_EQ(owns().coin, silver - 15000);
  // The amount has to be one of those on offer: 15000 was, 9000 is not. The next request fails for
  // another reason, the limit.
  refused(client.ask<U10355>(P10355{.type = 1, .val = 9000}), "选择");
  refused(client.ask<U10355>(P10355{.type = 2, .val = 4000}), "上限");

  EXPECT_TRUE(client.ask<U10356>(P10356()).ret);
  EXPECT_TRUE(client.hears<U10354>().ret);
  refused(client.ask<U10356>(P10356()), "已经领取");
  // 86400 seconds are one day, after which both the payment and the treasury's value start afresh.
  order("pass 86400");
  EXPECT_FALSE(client.ask<U10354>(P10354()).ret) << "another day";
  EXPECT_EQ(client.hears<U10354>().curVal, 0u);

  order("alliance stores 30"), order("alliance troops 0");
  EXPECT_TRUE(client.ask<U10357>(P10357{.type = 2}).ret);
  EXPECT_GT(client.hears<U10851>().troops, 0u);
  EXPECT_TRUE(client.ask<U10357>(P10357{.type = 3}).ret);
  refused(client.ask<U10357>(P10357{.type = 3}), "上限");
  // Without the leader's post the same kind of request is refused, whatever the stores hold.
  order("alliance post 0");
  refused(client.ask<U10357>(P10357{.type = 1}), "盟主");
}

TEST_F(StandinFacilities, ShopAndForgeTakeWhatTheAllianceEarns) {
  const AllianceShopConfig& silver = leagueData.row(1);
  order("alliance given 1000");
  for (int i = 0; i < silver.exchangeCount; ++i) EXPECT_TRUE(client.ask<U10651>(P10651{.idx = 1}).ret);
  EXPECT_EQ(client.hears<U10650>().limitBuyList.at(0).buyNum, static_cast<uint32_t>(silver.exchangeCount));
  // Each of the allowed purchases costs the same, so the points left are 1000 less count times
  // price; the table has to keep that product within 1000.
  EXPECT_EQ(client.hears<U10850>().donateVal, static_cast<uint32_t>(1000 - silver.exchangeCount * silver.price));
  refused(client.ask<U10651>(P10651{.idx = 1}), "次数已满");
  refused(client.ask<U10651>(P10651{.idx = 12}), "等级不够");
  refused(client.ask<U10651>(P10651{.idx = 200}), "没有");

  order("alliance buildings 2"), order("alliance steel 30");
  const U10861ClanEqmList piece = client.ask<U10861>(P10861()).clanEqmList.at(0);
  EXPECT_EQ(piece.lev, 1u);
  const uint32_t before = fight();
  EXPECT_TRUE(client.ask<U10862>(P10862{.id = piece.id}).ret);
  // The step has used 20 of the 30 steel.
  EXPECT_EQ(client.hears<U10861>().mate, 10u);
  EXPECT_GT(fight(), before);
  // Two things are lacking now, the forge's level and steel, and the level is named first. Only
  // when the buildings are raised does the shortage of steel show.
  refused(client.ask<U10862>(P10862{.id = piece.id}), "锻造所等级不够");
  order("alliance buildings 3");
  refused(client.ask<U10862>(P10862{.id = piece.id}), "百炼钢不足");
  refused(client.ask<U10862>(P10862{.id = 9999}), "激活");
}
