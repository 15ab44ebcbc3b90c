/*
 * Tests battles on two levels. The Fight tests run the engine directly, over many fixed seeds, and
 * judge it by how often a side wins and by whether its reports add up. The StandinBattle tests go
 * through the client's messages instead: a header, batches that are acknowledged one by one, and a
 * result, then the same fight again from the log.
 */
#include <gmock/gmock.h>
#include <set>

#include "game/protocol/Army.h"
#include "game/protocol/BattleEnd.h"
#include "game/protocol/BattleStart.h"
#include "game/tables/SkillDeeds.h"
#include "game/tables/TypeCodes.h"
#include "standin/battle/Battle.h"
#include "tests/standin/TestClient.h"

using namespace standin;

namespace {
// Turns a wild army into the attacking side. Ids drop by 100, so that 101 becomes 1, and each unit
// moves to the starting cell of side 1 for its position; without that both armies would share ids
// and cells.
BattleArmy attackers(double strength, int count, uint32_t seed) {
  BattleArmy army = wildArmy(strength, count, seed, 9);
  for (U10510AtkUnits& unit : army.units) {
    const Cell start = startOf(1, unit.posIdx);
    unit.group = 1, unit.id -= 100, unit.x = start.x, unit.y = start.y;
  }
  return army;
}

// What a client that believes each turn holds for true.
struct Believer {
  // The last state believed for each unit, by id. A unit gets in with its first report, so its hit
  // points and fury can be checked from the second one on.
  std::map<uint32_t, U10521Units> known;
  // Faults are gathered as text rather than failed on the spot: an empty string means a consistent
  // fight, and otherwise one failure names them all.
  std::string fault;

  // The order matters: first whether the actor was already dead before this turn, then the hits
  // are applied to what is known, and only then are the reported states compared and taken over.
  void watch(const Turn& turn, const std::vector<Troops>& units) {
    if (known.contains(turn.unit) && known[turn.unit].isDie) fault += "a dead unit acts; ";
    for (const U10521AtkPlay& step : turn.steps) {
      for (const U10521TargetList& hit : step.targetList) {
        // targetHp is signed. A unit at 500 that is hit for -120 has to be reported with 380
        // afterwards.
        if (known.contains(hit.targetId)) known[hit.targetId].hp += hit.targetHp;
      }
    }
    for (const U10521Units& now : turn.changed) {
      if (known.contains(now.id) && known[now.id].hp != now.hp) fault += "hit points that no hit explains; ";
      if (known.contains(now.id) && now.fury < known[now.id].fury) fault += "fury falls; ";
      known[now.id] = now;
    }
    std::set<std::pair<int, int>> cells;
    for (const Troops& unit : units) {
      // emplace says false when the cell is already taken. The fallen are passed over, so a living
      // unit may step where one lies.
      if (unit.stands() && !cells.emplace(unit.is.x, unit.is.y).second) fault += "two on one cell; ";
    }
  }
};
}  // namespace

TEST(Fight, TheStrongerArmyWinsAndItsTurnsAddUp) {
  fillTables();
  int won[2] = {};
  for (uint32_t seed = 1; seed <= 100; ++seed) {
    // With 1 the attackers have 1500 against 1000, with 0 it is the other way round. The defenders
    // are five against four in both cases.
    for (const int stronger : {0, 1}) {
      Fight fight(attackers(stronger ? 1500 : 1000, 4, seed).units, wildArmy(stronger ? 1000 : 1500, 5, seed + 7, 9).units, seed);
      Believer believer;
      while (const auto turn = fight.next()) {
        believer.watch(*turn, fight.units());
        // Stays within the attackers' ids 1 to 4: seed 5 arms unit 2, seed 8 arms unit 1.
        fight.arm(1 + seed % 4);
      }
      EXPECT_EQ(believer.fault, "") << seed;
      EXPECT_LE(fight.round(), Fight::mostRounds);
      won[stronger] += fight.won();
    }
  }
  // Out of 100 seeds each. The bounds leave room for luck, but a change to the engine that blurs
  // the difference in strength will cross them.
  EXPECT_GT(won[1], 90);
  EXPECT_LT(won[0], 15);
}

// Whether the player looks on, lets them go at once, or skips the fight.
TEST(Fight, BothSidesLetTheirFuryGo) {
  fillTables();
  int won[2] = {};
  for (const bool led : {false, true}) {
    for (uint32_t seed = 1; seed <= 60; ++seed) {
      Fight fight(attackers(1000, 5, seed).units, wildArmy(1000, 5, seed + 7, 9).units, seed);
      fight.isLed = led;
      while (fight.next()) {
        // When nobody leads, the condition is false from the start and no unit is armed, so the
        // fight has to release fury by itself.
        for (uint32_t unit = 1; led && unit <= 5; ++unit) fight.arm(unit);
      }
      won[led] += fight.won();
    }
  }
  EXPECT_NEAR(won[0], won[1], 12);
  // Without this, two sides that never win would pass as being close to each other.
  EXPECT_GT(won[0], 10);
}

TEST(Fight, FurySkillsDoWhatTheirRowsSay) {
  fillTables();
  for (const BaseGoodsItem& hero : goodsData.rows()) {
    // Rows that are no heroes, and heroes without a fury skill, end up skipped below.
    const SkillRow* skill =
        hero.goodsType == ItemType::HERO ? skillData.find(atkData.row(hero.baseId, hero.baseArmyType).furySkill) : nullptr;
    if (!skill || skill->skill_type != BattleSkillType::FURY) continue;
    SCOPED_TRACE(hero.name + ": " + skill->skill_desc);
    BattleArmy army = onSide(1, enemyArmy("", {&hero, &hero, &hero}, 1000, 9));
    // Full fury from the start, against a much stronger and larger army, so that the skill can
    // come before the fight is over.
    for (U10510AtkUnits& unit : army.units) unit.fury = 100;
    Fight fight(army.units, wildArmy(4000, 6, 5, 9).units, 5);
    const U10521AtkPlay* deed = nullptr;
    // deed points into this turn's steps. The turn therefore lives outside the loop, and !deed is
    // tested first, so that no further call to next() replaces the steps while deed is still
    // needed.
    std::optional<Turn> turn;
    while (!deed && (turn = fight.next())) {
      for (const U10521AtkPlay& step : turn->steps)
        if (step.skill == static_cast<uint32_t>(skill->id)) deed = &step;
    }
    ASSERT_TRUE(deed) << "it is never used";
    const bool heals = SkillTarget::heals(skill->target);
    EXPECT_EQ(skill->skill_desc.find("友军") != std::string::npos, heals);
    // Only healers are tested here; for the others both sides are the same value.
    EXPECT_EQ(skill->res_effect3, heals ? "skill_healing_fury" : skill->res_effect3);
    if (skill->target == SkillTarget::ONE || skill->target == SkillTarget::WORST) EXPECT_EQ(deed->targetList.size(), 1u);
    for (const U10521TargetList& met : deed->targetList) {
      // Ids under 100 are the hero's own side. A healing skill must stay there and may restore 0,
      // while a harming one must reach the enemy and take something.
      EXPECT_EQ(met.targetId < 100, heals);
      EXPECT_TRUE(heals ? met.targetHp >= 0 : met.targetHp < 0);
    }
  }
}

struct StandinBattle : NewLord {
  // Plays all that comes, as a client would, and returns the commands heard until the result.
  template <class Result>
  std::vector<int> play() {
    client.say(P10516());
    std::vector<int> batches;
    // The cap ends the loop even if the result never comes; the caller's checks then fail instead
    // of the test hanging.
    while (!client.heard.contains(Result::commandId) && batches.size() < 200) {
      const auto hears = [&](uint16_t id) { return client.heard.contains(id); };
      if (!turnUntil([&] { return hears(10521) || hears(10522) || hears(10530); })) break;
      // A U10530 ends the loop whichever Result was asked for, so one left over from an earlier
      // fight would stop a replay at once.
      if (client.heard.contains(10530)) break;
      uint32_t next = 0;
      if (hears(10521)) batches.push_back(static_cast<int>(next = client.hears<U10521>().playIdx));
      if (hears(10522)) batches.push_back(static_cast<int>(next = client.hears<U10522>().playIdx));  // after the last blow, too
      // Both are forgotten before the answer goes out; otherwise the next wait would be satisfied
      // by the batch just played.
      client.heard.erase(10521), client.heard.erase(10522);
      client.say(P10525{.playIdx = next});
    }
    return batches;
  }
};

TEST_F(StandinBattle, IsToldBatchByBatchAndCanBeSeenAgain) {
  order("battle 3 60 4 5 story");
  const U10510 header = client.hears<U10510>();
  EXPECT_EQ(header.type, 3u);
  EXPECT_EQ(client.ask<U10511>(P10511()).list.size(), header.atkUnits.size());
  const std::vector<int> batches = play<U10530>();
  ASSERT_GT(batches.size(), 6u);
  for (size_t i = 0; i < batches.size(); ++i) EXPECT_EQ(batches[i], static_cast<int>(i) + 1) << "one after the other";
  const U10530 result = client.hears<U10530>();
  EXPECT_EQ(result.ret, 1u);
  EXPECT_EQ(client.ask<U10000>(P10000()).coin, lord.coin + 200);

  P10545 again;
  EXPECT_EQ(client.ask<U10545>(again).ret, 1u);
  EXPECT_EQ(client.hears<U10510>().type, 10u);
  // Clears away the first fight's messages, above all its U10530, at which play() would break off.
  client.heard.clear();
  client.say(P10544());
  client.hears<U10511>();
  play<U10531>();
  EXPECT_EQ(client.hears<U10531>().start, result.start) << "before the last batch";
  again.logId = 99;
  // A number that no logged fight has.
  EXPECT_EQ(client.ask<U10545>(again).ret, 0u);
}

// With the player's own losses and gains, though the raider stands where he stood in his own attacks.
TEST_F(StandinBattle, ADefenceIsSeenAgainFromTheDefendersSide) {
  // A raid of strength 400 breaks the defence, one of 10 fails. Both cases are needed because
  // victory, stars and signs all depend on who looks.
  const struct {
    const char* raid;
    bool held;
  } raids[] = {{"attacked 400", false}, {"attacked 10", true}};
  client.ask<U11500>(P11500());  // how strong he is
  for (const auto& [raid, held] : raids) {
    SCOPED_TRACE(raid);
    client.heard.clear();
    order(raid);
    const U10546List report = client.hears<U10546>().list.front();
    // The report's result is the raider's: 1 means that the defender lost.
    EXPECT_EQ(report.result == 1, !held);
    P10545 again;
    again.logId = report.id;
    client.ask<U10545>(again);
    client.ask<U10544>(P10544());
    play<U10531>();
    const U10531 seen = client.hears<U10531>();
    EXPECT_EQ(seen.ret == 1, held);
    EXPECT_EQ(seen.start > 0, held);
    // What the raider robbed appears as a loss: 300 taken is shown as -300.
    EXPECT_EQ(seen.coin, -report.robCoin);
    EXPECT_EQ(seen.cup, -report.robHonor);
    EXPECT_EQ(seen.useTroops, 0);
  }
  // Enough entries of the other kind to crowd a shared list; the two raids must still be there
  // afterwards.
  for (int challenge = 0; challenge < 21; ++challenge) order("strive attacked");
  client.ask<U10000>(P10000());
  EXPECT_EQ(client.ask<U10546>(P10546{.type = 2}).list.size(), std::size(raids)) << "challenges don't push raids out";
}

TEST_F(StandinBattle, CanBeSkippedGivenUpAndLost) {
  order("battle 3 60");
  client.ask<U10511>(P10511());
  client.ask<U10516>(P10516());
  EXPECT_EQ(client.ask<U10518>(P10518()).ret, 1u);
  EXPECT_EQ(client.hears<U10530>().ret, 1u);
  EXPECT_EQ(client.ask<U10518>(P10518()).ret, 0u) << "it is over";

  order("battle 1 60");
  // The results seen in this test are 1 for a victory, 0 for a defeat and 2 for a fight given up.
  EXPECT_EQ(client.ask<U10530>(P10530()).ret, 2u);

  order("battle 3 500");
  client.ask<U10511>(P10511());
  play<U10530>();
  EXPECT_EQ(client.hears<U10530>().ret, 0u);
  order("attacked 300");
  EXPECT_EQ(client.hears<U10546>().newCnt, 1u);
  EXPECT_EQ(client.ask<U10019>(P10019()).atkCnt, 2u);
}
