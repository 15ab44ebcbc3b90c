/*
 * Checks the campaign's difficulty and then its rules. The first test fights Fight battles
 * directly, over fixed seeds, with a new player's army against armies built from the stage table.
 * The others play stages through the client's messages and compare what is paid, opened, swept or
 * refused with that table and with the lord's purse at the start.
 */
#include "standin/features/Campaign.h"

#include "game/protocol/BattleStart.h"
#include "game/protocol/Campaign.h"
#include "standin/Features.h"
#include "tests/standin/TestClient.h"

using namespace standin;

namespace {
// The seed is all that differs between the twenty fights, so the count shows luck alone and comes
// out the same at each run.
int victoriesOf20(const BattleArmy& own, int stage) {
  int won = 0;
  for (uint32_t seed = 1; seed <= 20; ++seed) {
    Fight fight(own.units, campaignArmy(levelData.row(stage)).units, seed);
    while (fight.next()) continue;
    won += fight.won();
  }
  return won;
}
}  // namespace

TEST(CampaignArmies, ANewLordWinsTheFirstChapterAndHasToGrowForTheThird) {
  fillTables();
  Realm realm(Settings{});
  const BattleArmy own = ownArmy(realm.newPlayer());
  for (int stage = 101; stage < 110; ++stage) EXPECT_GE(victoriesOf20(own, stage), 16) << stage;
  EXPECT_GE(victoriesOf20(own, 110), 10) << "the boss is no walk for one who has not grown at all";
  EXPECT_LE(victoriesOf20(own, 308), 2);

  double before = 0;
  for (const LevelRow& row : levelData.rows()) {
    if (row.isHide) continue;  // off the road
    double strength = 0;
    // A rough measure of a troop: 1000 hit points with 100 attack and 100 defence come to 1000 +
    // 196 + 150 = 1346. Units of another type add nothing.
    for (const U10510AtkUnits& unit : campaignArmy(row).units)
      strength += unit.type == 1 ? unit.hpMax + 1.96 * unit.atk + 1.5 * unit.def : 0;  // not what they have built
    // A stage may be up to 3% weaker than the one before: after 1000 it must be above 970. Stages
    // 101 and 5101 each begin a road, so they aren't compared with their predecessor.
    if (row.stepId != 101 && row.stepId != 5101) EXPECT_GT(strength, before * 0.97) << row.stepId;
    before = strength;
  }
}

struct StandinCampaign : NewLord {
  // Entering has to succeed before there is anything to fight; the returned result is the message
  // that ends the battle.
  U10530 fightFor(uint32_t stage) {
    EXPECT_EQ(client.ask<U10505>(P10505{.levelId = stage}).ret, 1u);
    return fight();
  }
};

TEST_F(StandinCampaign, AVictoryOpensTheNextStageAndIsPaid) {
  ASSERT_EQ(client.ask<U10400>(P10400()).levelList.size(), 1u);
  EXPECT_EQ(client.ask<U10505>(P10505{.levelId = 102}).ret, 0u) << "it isn't open";
  const U10530 result = fightFor(101);
  ASSERT_EQ(result.ret, 1u);
  const U10405 changed = client.hears<U10405>();
  // One message carries both the stage just fought, with its stars and attempts, and the one it
  // opened.
  ASSERT_EQ(changed.levelList.size(), 2u);
  EXPECT_EQ(changed.levelList[0].star, result.start);
  EXPECT_EQ(changed.levelList[0].dayAtkCnt, 1u);
  EXPECT_EQ(changed.levelList[1].id, 102u);
  const U10000 now = client.ask<U10000>(P10000());
  EXPECT_EQ(now.coin, lord.coin + levelData.row(101).coin);
  // Entering the stage costs 250 food, which is taken off before the reward.
  EXPECT_EQ(now.food, lord.food - 250 + levelData.row(101).food);
  // useTroops is the change itself and is added as it stands.
  EXPECT_EQ(now.troops, lord.troops + result.useTroops);
  order("give 2 9999999");
  EXPECT_EQ(fightFor(101).coin, 0) << "the store is full";
}

TEST_F(StandinCampaign, SweepsUntilTheDayIsOverAndRefillsForDiamonds) {
  order("conquer 101 2");
  EXPECT_EQ(client.ask<U10509>(P10509{.levelId = 101, .type = 2}).msg, "三星通关后才可扫荡");
  order("conquer 101 3");
  EXPECT_EQ(client.ask<U10509>(P10509{.levelId = 101, .type = 1}).resultList.size(), 1u);
  // One sweep was used above, so sweeping the rest yields nine: ten in all for the day, and the
  // next is refused.
  EXPECT_EQ(client.ask<U10509>(P10509{.levelId = 101, .type = 2}).resultList.size(), 9u);
  EXPECT_EQ(client.ask<U10509>(P10509{.levelId = 101, .type = 1}).msg, "今日挑战次数已用完");

  P10411 refill;
  refill.id = 101;
  EXPECT_EQ(client.ask<U10411>(refill).ret, 0u) << "not without VIP";
  order("vip 1");
  EXPECT_EQ(client.ask<U10411>(refill).ret, 1u);
  EXPECT_EQ(client.hears<U10405>().levelList.at(0).dayAtkCnt, 0u);
  EXPECT_EQ(client.hears<U10402>().list.at(0).buyCnt, 1u);
  EXPECT_EQ(client.ask<U10000>(P10000()).gold, lord.gold - 20);
  EXPECT_EQ(client.ask<U10411>(refill).ret, 0u) << "once a day";
  order("pass 86400");
  EXPECT_EQ(client.hears<U10402>().list.at(0).buyCnt, 0u);
}

TEST_F(StandinCampaign, AChestOpensOnceAndForItsStars) {
  P10410 chest;
  // With three stars a stage, 103 leaves him at 9, one short of ten, and 104 takes him to 12.
  chest.id = 1, chest.type = 1, chest.star = 10;
  order("conquer 103");
  EXPECT_EQ(client.ask<U10410>(chest).msg, "星数不足，无法领取");
  order("conquer 104");
  EXPECT_EQ(client.ask<U10410>(chest).ret, 1u);
  EXPECT_EQ(client.hears<U10401>().list.at(0).rewards.at(0).star, 10u);
  EXPECT_EQ(client.ask<U10410>(chest).ret, 0u);
  EXPECT_EQ(client.ask<U10000>(P10000()).gold, lord.gold + 10);
}
