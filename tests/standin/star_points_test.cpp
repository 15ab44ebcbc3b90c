/*
 * Lights the lord's star points one after the other and compares his army, silver and stars with
 * what the tables and the server promised. Points must be lit in the order of the table, up to the
 * first one that raises his quality and costs tokens too.
 */
#include <gmock/gmock.h>

#include "game/protocol/Army.h"
#include "game/protocol/Bag.h"
#include "game/protocol/Growth.h"
#include "game/tables/StarData.h"
#include "tests/standin/TestClient.h"

namespace {
struct StarPoints : NewLord {
  U11500Army lordInArmy() { return client.ask<U11500>(P11500()).army.at(0); }
  // Gives silver first, so that a refusal has another reason. The loop below asks directly
  // instead, because this gift would spoil its comparison of silver.
  U12001 light() {
    order("give 2 99999");
    return client.ask<U12001>(P12001());
  }
};
}  // namespace

TEST_F(StarPoints, AreLitWithTheStarsOfTheCampaignAndKeepWhatTheyPromise) {
  EXPECT_EQ(light().upStar, 0u) << "nothing won yet";
  server("conquer 110");
  uint32_t stars = client.ask<U12000>(P12000()).copyAllStar;
  EXPECT_EQ(stars, 30u);
  int id = 1;
  // Stops at the first quality step and leaves id there. If that were row 6, curStar would be 5
  // until it succeeds.
  for (; !starData.row(id).isQualityStep(); ++id) {
    const uint32_t troops = lordInArmy().hpMax, coin = client.ask<U10000>(P10000()).coin;
    const U12001 reply = client.ask<U12001>(P12001());
    ASSERT_EQ(reply.upStar, 1u) << reply.msg;
    const StarDataRow& star = starData.row(id);
    // The running total falls within the check itself, which evaluates its arguments once.
    EXPECT_EQ(reply.copyAllStar, stars -= static_cast<uint32_t>(star.starCost));
    EXPECT_EQ(client.ask<U10000>(P10000()).coin, coin - static_cast<uint32_t>(star.coinCost));
    EXPECT_EQ(lordInArmy().hpMax, troops + (star.addType == "1" ? star.addValue : 0));
    order("give 2 99999");
  }

  server("give 12 -999");
  EXPECT_EQ(light().upQuality, 0u) << "without tokens";
  EXPECT_EQ(client.ask<U12000>(P12000()).curStar, static_cast<uint32_t>(id) - 1);
  server("give 12 99");
  // Holds the promised gains, so it must be read before the step is taken.
  const U12000 before = client.ask<U12000>(P12000());
  const U11500Army was = lordInArmy();
  EXPECT_EQ(light().upQuality, 1u);
  const U11500Army is = lordInArmy();
  EXPECT_EQ(is.baseId, static_cast<uint32_t>(starData.row(id).upQualityM));
  EXPECT_EQ(is.quality, was.quality + 1);
  EXPECT_EQ(is.hpMax - was.hpMax, before.qualHp);
  EXPECT_EQ(is.critpoint - was.critpoint, before.qualCrit);
  EXPECT_EQ(is.name, was.name);
}
