/*
 * Fights the world boss and the festival's boss through the client's messages. Orders open and
 * close the events, set hit points or move the clock; the attack itself is a request that starts
 * an ordinary battle, which is then skipped. The tests compare the damage announced with what the
 * boss has lost, and follow costs, rests, rankings and rewards by mail.
 */
#include "game/protocol/Boss.h"
#include "game/protocol/BattleEnd.h"
#include "game/protocol/BattleStart.h"
#include "game/protocol/Mail.h"
#include "tests/standin/TestClient.h"

namespace {
struct Bosses : NewLord {
  Bosses() {
    order("level 45");
    order("give 7 2000");
  }
  // Needs an attack that was just accepted, since it first waits for the battle's header. It waits
  // for the result too, so that the blow has been dealt when the caller goes on to check it.
  void fightToTheEnd() {
    client.hears<U10510>();
    client.say(P10516());
    EXPECT_TRUE(client.ask<U10518>(P10518()).ret);
    client.hears<U10530>();
  }
};
}  // namespace

TEST_F(Bosses, AFightHurtsTheWorldBossAndThenTheArmyRests) {
  EXPECT_FALSE(client.ask<U12410>(P12410()).ret) << "nobody is there yet";
  client.hears<U12403>();
  order("worldboss open 2 600");
  EXPECT_EQ(client.hears<U12400>().isOpen, 1u);
  EXPECT_EQ(client.hears<U12402>().cnt, 0u);
  // Read before the attack, so that the damage of the one fight can be checked as an exact
  // difference.
  const uint32_t whole = client.ask<U12401>(P12401()).nowHp;
  EXPECT_GT(whole, 100'000u);

  EXPECT_TRUE(client.ask<U12410>(P12410()).ret);
  fightToTheEnd();
  const uint32_t dmg = client.hears<U12404>().singleDmg;
  EXPECT_GT(dmg, 0u);
  EXPECT_EQ(client.hears<U12402>().cnt, 1u);
  EXPECT_EQ(client.ask<U12401>(P12401()).nowHp, whole - dmg);
  EXPECT_FALSE(client.ask<U12410>(P12410()).ret) << "it rests";
  // Kept as the mark to beat: the request that follows has to bring the end of the rest forward.
  const ServerTime rests = client.hears<U12403>().reviveTs;
  EXPECT_TRUE(client.ask<U12412>(P12412()).ret);
  EXPECT_LT(client.hears<U12403>().reviveTs, rests);

  EXPECT_TRUE(client.ask<U12411>(P12411()).ret);
  EXPECT_TRUE(client.hears<U12402>().isAuto);
  // The first fight left a U10510 behind, which would spoil the check that an automatic attack
  // shows no battle.
  client.heard.clear();
  EXPECT_TRUE(client.ask<U12410>(P12410()).ret);
  EXPECT_EQ(client.hears<U12402>().cnt, 2u);
  EXPECT_FALSE(client.heard.contains(U10510::commandId)) << "no battle to look at";

  order("worldboss close");
  EXPECT_EQ(client.ask<U10900>(P10900()).mailList.size(), 2u) << "he is the first, and dealt the hardest blow";
}

TEST_F(Bosses, EveryInspirationCostsMore) {
  order("worldboss open");
  // Takes far more than he owns, which leaves him with nothing.
  order("give 1 -100000");
  EXPECT_FALSE(client.ask<U12413>(P12413()).ret);
  // Pays for three inspirations exactly: the fourth is refused and the purse ends at 0.
  order("give 1 450");
  for (uint32_t step = 1; step <= 3; ++step) {
    EXPECT_TRUE(client.ask<U12413>(P12413()).ret);
    EXPECT_EQ(client.hears<U12402>().inspireCnt, step);
  }
  EXPECT_FALSE(client.ask<U12413>(P12413()).ret);
  EXPECT_EQ(client.ask<U10000>(P10000()).gold, 0u);
}

TEST_F(Bosses, HundredsFightUntilTheWorldBossFalls) {
  order("worldboss open 1 600");
  order("worldboss storm 250");
  const U12401 state = client.ask<U12401>(P12401());
  EXPECT_GT(state.roleNum, 150u);
  EXPECT_LT(state.nowHp, state.allHp);
  // With one hit point left, the next attack is certain to bring it down, whatever damage it does.
  order("worldboss hp 1");
  order("worldboss storm 1");
  order("pass 1");
  EXPECT_EQ(client.hears<U12400>().isOpen, 0u);
  EXPECT_EQ(client.hears<U12400>().nowHp, 0u);
  const U12420& ranking = client.hears<U12420>();
  EXPECT_FALSE(ranking.lastName.empty());
  // More than 150 took part, but the list holds ten.
  EXPECT_EQ(ranking.roleList.size(), 10u);
  order("worldboss open");
  EXPECT_EQ(client.ask<U12401>(P12401()).roleNum, 0u) << "a new event begins with nobody";
}

TEST_F(Bosses, TheWorldBossComesOnceAnEvening) {
  order("pace 20");
  // While the event is closed, ts is the time of its next opening; once open, it is the time of
  // its end.
  const ServerTime start = client.ask<U12400>(P12400()).ts;
  order("pass 1");
  // Goes to one minute after the opening. The shorter step before it brings a fresh server time to
  // subtract.
  order("pass " + std::to_string(start - client.hears<U1199>().time + 60));
  EXPECT_EQ(client.hears<U12400>().isOpen, 1u);
  EXPECT_LE(client.hears<U12400>().ts - start, 1800);
  order("worldboss hp 0");
  order("pass 1");
  EXPECT_EQ(client.hears<U12400>().isOpen, 0u);
  // Having fallen, the boss isn't due again within the hour in which it came, so the minute passed
  // below must leave it closed.
  EXPECT_GT(client.hears<U12400>().ts - start, 3600);
  order("pass 60");
  client.hears<U1199>();
  EXPECT_EQ(client.ask<U12400>(P12400()).isOpen, 0u);
}

TEST_F(Bosses, TheFestivalIsFoughtWithTokensAndPaysAtItsEnd) {
  EXPECT_FALSE(client.ask<U12610>(P12610()).ret);
  order("festival open 2 600");
  EXPECT_EQ(client.hears<U12600>().type, 2u);
  // Strips him of the tokens he starts with, so that the single one given next is what lets him
  // in.
  order("give 17 -100");
  EXPECT_FALSE(client.ask<U12610>(P12610()).ret) << "no token";
  order("give 17 1");
  EXPECT_TRUE(client.ask<U12610>(P12610()).ret);
  fightToTheEnd();
  EXPECT_GT(client.hears<U12602>().singleDmg, 0u);
  EXPECT_EQ(client.ask<U12601>(P12601()).list.at(0).cnt, 1u);
  // Taken before the close, because the reward must wait in the letter until it is claimed.
  const uint32_t feat = client.ask<U10000>(P10000()).feat;
  order("festival close");
  EXPECT_GT(client.hears<U12603>().nowHp, 0u);
  const uint32_t letter = client.hears<U10901>().mailList.at(0).id;  // the last one, with what he has won himself
  EXPECT_EQ(client.ask<U10000>(P10000()).feat, feat) << "not before he claims it";
  EXPECT_TRUE(client.ask<U10913>(P10913{.id = letter}).ret);
  EXPECT_GT(client.ask<U10000>(P10000()).feat, feat);

  order("festival open");
  order("give 17 1");
  EXPECT_TRUE(client.ask<U12610>(P12610()).ret);
  client.hears<U10510>();
  // The event closes after the battle has begun but before it is finished, so the fight's reward
  // has to come on its own.
  server("festival close");
  client.ask<U10000>(P10000());
  // Forgets any letter that the close itself has sent; the one checked below must come from the
  // end of the fight.
  client.heard.erase(U10901::commandId);
  fightToTheEnd();
  EXPECT_EQ(client.hears<U10901>().mailList.at(0).title, "神兽战斗奖励") << "it ended while he fought";
  order("hour 0");
  EXPECT_EQ(client.ask<U10000>(P10000()).cToken, 5u) << "for another day";
}
