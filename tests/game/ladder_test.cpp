#include "features/ladder/Ladder.h"

#include <gmock/gmock.h>

#include "features/battle/BattleFacade.h"
#include "features/battle/throughEmbattle/ThroughEmbattleHeroes.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/TypeCodes.h"
#include "game/window/names/Contests.h"
#include "runtime/text/TextField.h"
#include "tests/support/Lord.h"
#include "tests/support/Owner.h"
#include "tests/support/ScriptedServer.h"
#include "tests/support/Within.h"

using testing::ElementsAre;
using testing::IsEmpty;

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
  static void begin() {
    struct Purse {
      uint32_t food = 5000, foodMax = 9000;
    };
    GameManager::playerVo.concat(Purse());
    tell(run(30, 10));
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
  } cases[] = {{0, 0, 0, 1, true, false},    {40, 0, 1, 1, true, true},    {40, 25, 1, 26, true, true},
               {40, 26, 1, 27, false, true}, {40, 40, 0, 41, true, false}, {60, 60, 0, 60, false, false},
               {10, 3, 1, 4, false, true}};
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
  begin();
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

TEST_F(LadderTest, TheTowerIsAskedForItsRankRewardAfterEachClaim) {
  ScriptedServer server;
  tell(U11122{.msg = "今日奖励已领取"});
  tell(U11120());
  EXPECT_THAT(server.heard(), ElementsAre("P11123[]"));
}

TEST_F(LadderTest, TheArmyIsKnownBeforeItsFightHoweverFastItWasChanged) {
  begin();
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

TEST_F(LadderTest, WhoseFightIsRefusedMayAskAgain) {
  begin();
  ScriptedServer server;
  for (int attempt = 0; attempt < 2; ++attempt) {
    ladder.fight(), ladder.fight();
    EXPECT_THAT(server.heard(), ElementsAre("P12207[1,11]"));
    U12207 refusal;
    refusal.type = 1, refusal.msg = "稍后再试";
    server.say(refusal);
    EXPECT_FALSE(ladder.isGoingToFight());
  }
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

namespace {
// Its windows. Two heroes stand in the line-up, of four that the lord has; the first one he has twice.
struct LadderWindows : Owner {
  static constexpr uint32_t guanYu = 10001, zhangFei = 10002, another = 10003;
  static void SetUpTestSuite() {
    Owner::SetUpTestSuite();
    BattleFacade::init(), LadderFacade::init();
  }
  void SetUp() override {
    Lord().enter();
    bag({item(1, guanYu), item(2, zhangFei), item(3, guanYu), item(4, another)});
    LadderFacade::embattleType = LadderKind::THROUGH;
  }
  void climbs(uint32_t last, std::vector<uint32_t> dead = {}) {
    U12200 run{.maxLevel = last, .lastLevel = last};
    U12202 lineUp;
    for (const auto& [card, kind, place] : {std::tuple(1u, guanYu, 1), std::tuple(2u, zhangFei, 6)})
      lineUp.army.push_back({.idx = card, .cardId = card, .baseId = kind, .name = nameOf(kind), .atkPos = place});
    U12201 log;
    for (const uint32_t card : dead) log.armyLog.push_back({card, 1, 0});
    server.say(run, log, lineUp);
    server.heard();
  }
  static std::string nameOf(uint32_t kind) { return goodsData.row(static_cast<int>(kind)).name; }
  // Where his name stands: the strip of those who may come lies below the line-up.
  static Point where(uint32_t kind, bool inStrip) {
    std::vector<Point> places;
    for (const TextField* text : within<TextField>(screen->stage())) {
      if (text->shownText() == nameOf(kind)) places.push_back(text->toStage({20, 10}));
    }
    if (places.empty()) return {};
    std::ranges::sort(places, {}, &Point::y);
    return inStrip ? places.back() : places.front();
  }
  std::vector<std::string> exchange(uint32_t kind, uint32_t by) {
    const Point from = where(by, true), to = where(kind, false);
    drag(from, to), finger(Touch::Ended, to);
    return server.heard();
  }
  ScriptedServer server;
};
}  // namespace

TEST_F(LadderWindows, AHeroServesOnceAmongTheLiving) {
  climbs(3);
  open(WindowName::THROUGH_EMBATTLE_PANEL);
  tap("changeHero");
  for (int i = 0; i < 12; ++i) Loop::pass(0.05);
  EXPECT_THAT(exchange(zhangFei, guanYu), IsEmpty());
  EXPECT_TRUE(shows("已有相同武将上阵了"));
  EXPECT_THAT(exchange(zhangFei, another), ElementsAre("P12205[[[1,1,1],[2,4,6]]]"));
  climbs(3, {1});
  EXPECT_THAT(exchange(guanYu, guanYu), ElementsAre("P12205[[[1,3,1],[2,2,6]]]")) << "the other one has fallen";
}

TEST_F(LadderWindows, WhoHasNobodyLeftOrNothingAboveHimDoesNotFight) {
  const struct {
    uint32_t last;
    std::vector<uint32_t> dead;
    const char* told;
  } cases[] = {{3, {1, 2}, "请布置新的武将上阵"},
               {3, {1, 2, 3, 4}, "您已没有可上阵武将"},
               {static_cast<uint32_t>(towerData.rows().back().id), {}, "已经挑战至最高关卡"}};
  for (const auto& [last, dead, told] : cases) {
    SCOPED_TRACE(told);
    climbs(last, dead);
    open(WindowName::THROUGH_EMBATTLE_PANEL);
    Loop::pass(10);
    tap("throughEmbattle/btn_OpenFight");
    EXPECT_TRUE(shows(told));
    EXPECT_THAT(server.heard(), IsEmpty());
    WindowManager::closeAllWindows();
  }
  open(WindowName::THROUGH_PANEL);
  tap("fight");
  EXPECT_TRUE(shows("您已闯关至最高关卡"));
}

TEST_F(LadderWindows, ASweepEndsWithItsWindowAndTheShortOneIsForWhoIsFarBelow) {
  Ladder& ladder = LadderFacade::of(LadderKind::THROUGH);
  for (const auto& [last, isFar] : {std::pair(4u, true), std::pair(5u, false)}) {
    server.say(U12200{.maxLevel = 20, .state = 1, .lastLevel = last});
    open(WindowName::THROUGH_PANEL);
    open(WindowName::THROUGH_SELECT_PANEL);
    EXPECT_EQ(findShown(screen->stage(), "elite")->touchable(), isFar) << last;
    ladder.sweep(20);
    EXPECT_TRUE(ladder.isSweeping());
    WindowManager::closeAllWindows();
    EXPECT_FALSE(ladder.isSweeping());
  }
}

TEST_F(LadderWindows, TheBetterStandFirstUnlessTheyHaveFallen) {
  const auto green = std::ranges::find_if(goodsData.rows(), [](const BaseGoodsItem& item) {
    return item.goodsType == ItemType::HERO && item.quality == QualityType::GREEN_QUALITY;
  });
  bag({item(1, static_cast<uint32_t>(green->baseId)), item(2, guanYu)});
  const Ladder& ladder = LadderFacade::of(LadderKind::THROUGH);
  const auto first = [&] { return ThroughEmbattleHeroes::bag(ladder, {}).front().armyVo->cardId; };
  climbs(3);
  EXPECT_EQ(first(), 2);
  climbs(3, {2});
  EXPECT_EQ(first(), 1);
}

TEST_F(LadderWindows, TheRanksRewardIsTakenOnce) {
  for (const uint32_t taken : {0, 1}) {
    server.say(U11121{.idx = 3, .isGet = taken, .gain = {{GoodsType::COIN, 5}}});
    open(WindowName::THROUGH_RANKING_PANEL);
    EXPECT_EQ(findShown(screen->stage(), "throughRanking/getRewardBtn")->touchable(), !taken);
    WindowManager::closeAllWindows();
  }
}

TEST_F(LadderWindows, EachLaddersVictoryBringsItsOwnReward) {
  towerData.fill({{.id = 3, .rewardStr = "{2,111,0,0}"}});
  tower2Data.fill({{.id = 3, .rewardStr = "{2,222,0,0}"}});
  for (const auto& [type, reward] : {std::pair(BattleType::THROUGH, "111"), std::pair(BattleType::CLIMB_TOWER, "222")}) {
    U10510 header;
    header.type = type, header.levelId = 3;
    BattleFacade::dataManager.u10510 = header;
    open(WindowName::THROUGH_WIN_PANEL);
    EXPECT_TRUE(shows(reward));
    WindowManager::closeAllWindows();
  }
}
