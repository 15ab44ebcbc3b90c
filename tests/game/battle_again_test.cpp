/*
 * Checks that what a fight leaves behind doesn't disturb what comes next: its fury, its round, its
 * fallen and its heroes' turns. A scripted server says messages to the client and hears what it
 * sends. Reading what was heard also empties it, so tests that look for a request first drop what
 * the start has sent.
 */
#include <gmock/gmock.h>

#include "features/battle/BattleMsg.h"
#include "features/battle/controls/BattleActionItem.h"
#include "game/protocol/BattleStart.h"
#include "tests/support/Client.h"
#include "tests/support/ScriptedServer.h"
#include "tests/support/Skirmish.h"
#include "tests/support/Within.h"

using testing::ElementsAre;
using testing::IsEmpty;

// What goes wrong only the second time.
namespace {
struct BattleAgain : Client {
  Skirmish skirmish;
  ScriptedServer server;

  // If the hero isn't found, the text returned matches neither an expected request nor an empty
  // list, so the test fails instead of passing unnoticed.
  std::vector<std::string> press(int unit) {
    for (BattleActionItem* hero : within<BattleActionItem>(screen->stage()))
      if (hero->unit().id == unit) return hero->click({}), server.heard();
    return {"he isn't there"};
  }
};
}  // namespace

TEST_F(BattleAgain, AHeroLetsHisFuryGoAsOftenAsItSuffices) {
  ASSERT_TRUE(Skirmish::begin());
  server.heard();
  for (uint32_t time = 1; time <= 3; ++time) {
    SCOPED_TRACE(time);
    server.say(U10528{.atkFury = 100 * time});
    EXPECT_THAT(press(1), ElementsAre("P10519[1]"));
    server.say(U10519{.unitId = 1, .fury = 80});
    // Of 100, 200 and 300 fury, 80 are spent each time. From the second round on 120 or more are
    // left, and 100 sufficed before, so it is the skill under way that keeps him silent.
    EXPECT_THAT(press(1), IsEmpty()) << "it comes already";
    server.say(U10529{.id = 1}, Skirmish::attacks(2 * time, {Skirmish::hit(1, 3, 1, 11)}));
    Loop::pass(3);
    server.say(U10529{.id = 2}, Skirmish::attacks(2 * time + 1, {Skirmish::hit(2, 3, 2, 12)}));
    Loop::pass(3);
    server.heard();
  }
  server.say(U10530{.ret = 2});
  ASSERT_TRUE(Skirmish::begin());
  EXPECT_EQ(BattleFacade::dataManager.furyTotal(), 100) << "the next fight begins with what its heroes bring";
}

TEST_F(BattleAgain, TheFallenLetNoFuryGo) {
  ASSERT_TRUE(Skirmish::begin());
  server.heard();
  BattleFacade::dataManager.currentSellId = 0;
  // In HeroesWhoFightByThemselvesTakeTurns, with the same 300 fury, the first order goes to hero
  // 1. Here he is dead, so it must go to hero 2.
  server.say(U10528{.atkFury = 300}, Skirmish::attacks(1, {}, {{.id = 1, .hpMax = 100, .isDie = 1}}));
  Loop::pass(0.5);
  server.heard();
  App::gameBus.sendMsg(BattleUiMsg::BATTLE_AUTO_SKILL);
  EXPECT_THAT(server.heard(), ElementsAre("P10519[2]"));
}

TEST_F(BattleAgain, WhoLeavesGivesUpAFightThatStillGoesOn) {
  for (const bool over : {false, true}) {
    ASSERT_TRUE(Skirmish::begin());
    if (over) server.say(U10530{.ret = 1});
    server.heard();
    BattleUtils::leave();
    EXPECT_EQ(server.heard(), over ? std::vector<std::string>() : std::vector<std::string>{"P10530[]"});
  }
}

TEST_F(BattleAgain, TheNextOneBeginsWithItsFirstRound) {
  ASSERT_TRUE(Skirmish::begin());
  server.say(U10513{.round = 7});
  EXPECT_TRUE(Client::shows("7/10"));
  server.say(U10530{.ret = 2});
  ASSERT_TRUE(Skirmish::begin());
  EXPECT_TRUE(Client::shows("1/10"));
}

TEST_F(BattleAgain, HeroesWhoFightByThemselvesTakeTurns) {
  ASSERT_TRUE(Skirmish::begin());
  server.heard();
  server.say(U10528{.atkFury = 300});
  BattleFacade::dataManager.currentSellId = 0;  // nobody's turn
  for (const char* order : {"P10519[1]", "P10519[2]"}) {
    App::gameBus.sendMsg(BattleUiMsg::BATTLE_AUTO_SKILL);
    EXPECT_THAT(server.heard(), ElementsAre(order));
    // The answer names unit 1 both times and leaves 220, then 140, so fury isn't what moves the
    // turn on to hero 2.
    server.say(U10519{.unitId = 1, .fury = 80});
  }
}
