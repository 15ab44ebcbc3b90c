#include "features/ladder/Ladder.h"

#include "game/core/GameEvent.h"
#include "game/socket/GameSocketManager.h"
#include "tests/support/Client.h"
#include "tests/support/ScriptedServer.h"

namespace {
struct LadderTest : Client {
  Ladder& ladder = LadderFacade::of(LadderKind::THROUGH);

  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    std::vector<GateRow> gates;
    for (int id = 1; id <= 60; ++id) gates.push_back({.id = id, .rewardStr = id % 2 ? "{2,100,0,0}" : "{12,1,0,0}"});
    gates.back().rewardStr = "{12,1,0,0}{16,5,0,0}{1,5,0,0}";
    towerData.fill(gates);
    LadderFacade::init();
  }
  static void tell(auto fields) {
    MessageOf<decltype(fields)> message;
    message.message = std::move(fields);
    App::socket.dispatch(message);
  }
  static U12200 run(uint32_t best, uint32_t last, uint32_t state = 0) {
    U12200 run;
    run.maxLevel = best, run.lastLevel = last, run.state = state, run.dayAllCnt = 3, run.dayCnt = 1;
    return run;
  }
  void TearDown() override { ladder.dispose(), Client::TearDown(); }
};
}  // namespace

TEST_F(LadderTest, KnowsWhatTheRunAllows) {
  EXPECT_FALSE(ladder.mayFight()) << "nothing is known yet";
  EXPECT_EQ(ladder.resets(), 0);
  const struct {
    uint32_t best, last, state;
    int current;
    bool fight, sweep;
  } cases[] = {{0, 0, 0, 1, true, false},   {40, 0, 1, 1, true, true},    {40, 25, 1, 26, true, true}, {40, 26, 1, 27, false, true},
               {40, 40, 0, 41, true, false}, {60, 60, 0, 60, false, false}, {10, 3, 1, 4, false, true}};
  for (const auto& is : cases) {
    tell(run(is.best, is.last, is.state));
    EXPECT_EQ(ladder.current(), is.current) << is.best << " " << is.last;
    EXPECT_EQ(ladder.canFight(), is.fight) << is.best << " " << is.last;
    EXPECT_EQ(ladder.canSweep(), is.sweep) << is.best << " " << is.last;
  }
}

TEST_F(LadderTest, OwesWhatHasBeenClearedAndNotCollected) {
  U12200 told = run(9, 5);
  told.list = {{1, 1}, {2, 1}, {3, 0}};
  tell(told);
  EXPECT_EQ(ladder.owed(), (std::map<int, int64_t>{{1, 0}, {2, 200}, {12, 1}, {16, 0}}));  // 3 and 5, and 4
  EXPECT_EQ(ladder.counted(), (std::vector{2, 12, 16})) << "the first three of the table";
  told = run(9, 0);
  for (uint32_t id = 1; id <= 60; ++id) told.list.push_back({id, 0});
  tell(told);
  EXPECT_FALSE(ladder.hasReward());
  told.lastLevel = 2;
  tell(told);
  EXPECT_EQ(ladder.owed(), (std::map<int, int64_t>{{1, 0}, {2, 100}, {12, 1}, {16, 0}})) << "a new run pays again";
}

TEST_F(LadderTest, SweepsAStepASecondAndNoFasterThanTheServer) {
  struct Purse {
    uint32_t food = 5000, foodMax = 9000;
  };
  GameManager::playerVo.concat(Purse());
  tell(run(30, 10));
  int steps = 0;
  const auto accept = [&] {
    tell(run(30, 10 + ++steps));
    U12207 reply;
    reply.ret = 1, reply.type = 2;
    tell(reply);
  };
  ladder.sweep(12);
  accept();
  EXPECT_TRUE(ladder.isSweeping()) << "the next one waits for its second";
  Loop::pass(1.1);
  accept();
  Loop::pass(1.1);
  EXPECT_FALSE(ladder.isSweeping()) << "it has come as far as it should";
  ladder.sweep(30);
  U12207 refusal;
  refusal.type = 2, refusal.msg = "您的粮草不足";
  tell(refusal);
  EXPECT_FALSE(ladder.isSweeping());
  EXPECT_TRUE(shows("您的粮草不足"));
}

TEST_F(LadderTest, TheArmyIsKnownBeforeItsFightHoweverFastItWasChanged) {
  struct Purse {
    uint32_t food = 5000, foodMax = 9000;
  };
  GameManager::playerVo.concat(Purse());
  tell(run(30, 10));
  ScriptedServer server;
  int shown = 0;
  const auto editor = make<Sprite>();
  App::gameBus.registerMsg(LadderMsg::LINE_UP, {editor.get(), [&shown] { ++shown; }});
  const auto place = [this](uint32_t at) { ladder.save({{.idx = 1, .cardId = 7, .atkPos = at}}); };
  place(1), place(5), place(1);
  ladder.fight();
  EXPECT_EQ(server.heard(),
            (std::vector<std::string>{"P12205[[[1,7,1]]]", "P12205[[[1,7,5]]]", "P12205[[[1,7,1]]]", "P12207[1,11]"}));
  server.say(U12205{.ret = 1}, U12205{.ret = 1});
  EXPECT_EQ(shown, 0);
  server.say(U12205{.ret = 0});
  EXPECT_EQ(shown, 1) << "the server's own army shows again";
}

TEST_F(LadderTest, KeepsTheArmyAndItsWounds) {
  U12202 lineUp;
  lineUp.army = {{.idx = 1, .cardId = 7}, {.idx = 2, .cardId = 8}};
  tell(lineUp);
  U12201 log;
  log.armyLog = {{7, 0, 40}, {8, 1, 0}};
  tell(log);
  EXPECT_EQ(ladder.hpPer(7), 40);
  EXPECT_TRUE(ladder.isDead(8));
  EXPECT_EQ(ladder.hpPer(9), 100);
  EXPECT_TRUE(LadderFacade::serves(8));
  ladder.dispose();
  EXPECT_FALSE(LadderFacade::serves(8));
  EXPECT_EQ(ladder.hpPer(7), 100);
}

TEST_F(LadderTest, TheTowerKeepsTheRanksThatALaterListLeavesOut) {
  Ladder& tower = LadderFacade::of(LadderKind::CLIMBTOWER);
  const auto names = [](const Ladder& of) {
    std::string names;
    for (const U11109RankList& rank : of.ranking()) names += rank.name;
    return names;
  };
  const auto tellBoth = [](const std::vector<std::pair<uint32_t, std::string>>& ranks) {
    U11109 gates;
    for (const auto& [idx, name] : ranks) gates.rankList.emplace_back().idx = idx, gates.rankList.back().name = name;
    U11110 tower;
    tower.rankList = gates.rankList;
    tell(gates), tell(tower);
  };
  tellBoth({{3, "c"}, {1, "a"}, {2, "b"}});
  tellBoth({{2, "d"}});
  EXPECT_EQ(names(ladder), "d");
  EXPECT_EQ(names(tower), "adc");
  tower.dispose();
  EXPECT_EQ(names(tower), "");
}
