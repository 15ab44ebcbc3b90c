#include <gmock/gmock.h>

#include "features/battle/BattleFacade.h"
#include "features/plunder/Plunder.h"
#include "features/snatch/Snatch.h"
#include "game/core/ServerClock.h"
#include "game/goods/Army.h"
#include "game/tables/TypeCodes.h"
#include "game/window/names/Contests.h"
#include "tests/support/Lord.h"
#include "tests/support/Owner.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
struct Raiders : Owner {
  static void SetUpTestSuite() {
    Owner::SetUpTestSuite();
    PvpMatchFacade::init(), SnatchFacade::init();
  }
  void SetUp() override { Lord{.lev = 40, .fight = 1000}.enter(); }
  static U10508 cities(std::vector<std::pair<uint32_t, uint32_t>> beaten) {  // place, and whether it is
    U10508 message;
    for (const auto& [place, isFail] : beaten)
      message.playerList.push_back({.player = {place, "dev", 14}, .idx = place, .isFail = isFail});
    return message;
  }
  static std::string offered(int tab) {
    std::string list;
    SnatchFacade::dataManager.currentInTabIndex = tab;
    for (const SnatchVo& recipe : SnatchFacade::dataManager.tabList()) list += std::to_string(recipe.config->eqmid) + " ";
    return list;
  }
};
}  // namespace

TEST_F(Raiders, OnlyACityThatFallsWhileTheyAreKnownShakesTheMap) {
  PvpMatchDataManager& data = PvpMatchFacade::dataManager;
  const struct {
    U10508 batch;
    bool shakes;
    const char* stamps;
  } steps[] = {{cities({{1, 1}, {2, 0}, {3, 0}, {10, 1}}), false, ""},
               {cities({{3, 1}, {10, 0}}), true, "3 "},
               {cities({{2, 2}, {3, 1}}), false, ""}};
  for (const auto& [batch, shakes, stamps] : steps) {
    data.setData(batch);
    std::string due;
    for (auto& [place, city] : data.cities) {
      if (std::exchange(city.isNeedFail, false)) due += std::to_string(place) + " ";
    }
    EXPECT_EQ(due, stamps);
    EXPECT_EQ(std::exchange(data.isNeedShake, false), shakes);
  }
  EXPECT_EQ(data.cities.size(), 4u);
  EXPECT_TRUE(data.isFail({1, "dev", 14}));
  EXPECT_FALSE(data.isFail({1, "dev", 4})) << "another lord with this number";
}

TEST_F(Raiders, OtherCitiesAreAskedForOncePerCoolDown) {
  ScriptedServer server;
  open(WindowName::PVPMATCH_VIEW);
  EXPECT_THAT(server.heard(), ElementsAre("P10508[0]"));
  server.say(cities({{1, 0}, {2, 1}}));
  for (int i = 0; i < 2; ++i) tap("pvpMatch/changeBatch"), Loop::pass(0.5);
  EXPECT_THAT(server.heard(), ElementsAre("P10508[1]"));
  server.say(cities({{1, 0}, {2, 0}}));
  tap("pvpMatch/changeBatch");
  EXPECT_THAT(server.heard(), IsEmpty());
  Loop::pass(2);
  tap("pvpMatch/changeBatch");
  EXPECT_THAT(server.heard(), ElementsAre("P10508[1]"));
}

TEST_F(Raiders, TenDefencesMakeARate) {
  for (const uint32_t defences : {9, 10}) {
    open(WindowName::PVPMATCH_INFO_VIEW, PvpMatchInfoVo{{.player = {1, "dev", 14}, .defCnt = defences, .defWinCnt = 6}});
    EXPECT_TRUE(shows(defences < 10 ? "防守胜率: 暂无" : "防守胜率: 60%"));
    WindowManager::closeAllWindows();
  }
}

TEST_F(Raiders, ARaidTakesFood) {
  ScriptedServer server;
  armyStore.u11500 = U11500();
  const PvpMatchInfoVo rival{{.player = {1, "dev", 14}}};
  for (const int food : {BattleUtils::attackFood - 1, BattleUtils::attackFood}) {
    Lord{.food = static_cast<uint32_t>(food)}.enter();
    open(WindowName::PVPMATCH_INFO_VIEW, rival);
    tap("pvpMatchInfo/pvpBtn");
    EXPECT_EQ(server.heard().size(), food == BattleUtils::attackFood) << food;
    WindowManager::closeAllWindows();
  }
}

TEST_F(Raiders, TheChanceGrowsWithTheHoldersStrength) {
  const struct {
    uint32_t fight;
    const char* band;
  } cases[] = {{1500, "高概率"}, {1499, "较高概率"}, {1200, "较高概率"}, {1000, "一般概率"}, {500, "较低概率"}, {499, "低概率"}};
  for (const auto& [fight, band] : cases) EXPECT_EQ(SnatchPVPVo{{.fight = fight}}.probability().text, band) << fight;
  Lord{.fight = 0}.enter();
  EXPECT_EQ(SnatchPVPVo{{.fight = 1}}.probability().text, "高概率");
  EXPECT_EQ(SnatchPVPVo{}.probability().text, "");
}

TEST_F(Raiders, WhatCanBeHadAreThePurpleHeroesAndBetter) {
  constexpr int hero = 10013;
  const std::string name = goodsData.row(hero).name;
  PvpMatchInfoVo rival{{.player = {1, "dev", 1}}};
  for (const int quality : {QualityType::BLUE_QUALITY, QualityType::PURPLE_QUALITY, QualityType::ORANGE_QUALITY}) {
    rival.is.army = {{.idx = 1, .baseId = uint32_t{hero}, .quality = static_cast<uint32_t>(quality)}};
    EXPECT_EQ(rival.dropNames(), quality == QualityType::BLUE_QUALITY ? "珍稀武将" : name) << quality;
  }
}

TEST_F(Raiders, ATreasureIsOfferedAsLongAsOneOfItsPiecesIsHeld) {
  const std::string always = offered(SnatchTabType::BOOK);
  EXPECT_EQ(always, "34010 34000 ");
  bag({}, {}, {item(1, 44072)});
  EXPECT_EQ(offered(SnatchTabType::BOOK), "34070 34010 34000 ");
  SnatchDataManager& data = SnatchFacade::dataManager;
  data.selectedList[SnatchTabType::BOOK] = 34070;
  GameDataManager::disposeLoginData(), bag({}, {}, {item(1, 44072)});  // the line has come back
  EXPECT_EQ(data.targetSnatchVo().config->eqmid, 34070);
  EXPECT_EQ(data.targetSnatchVo().chipList().size(), 5u);
  bag({});
  EXPECT_EQ(data.targetSnatchVo().config->eqmid, 34010);
}

TEST(SnatchVo, EachPieceOfATreasureHasItsPlace) {
  for (size_t pieces = 0; pieces < 8; ++pieces)
    EXPECT_EQ(SnatchVo::places(pieces).size(), pieces >= 3 && pieces <= 5 ? pieces : 0) << pieces;
}

TEST_F(Raiders, TwoTapsMakeOneTreasure) {
  ScriptedServer server;
  bag({}, {}, {item(1, 45001), item(2, 45002), item(3, 45003)});
  SnatchFacade::dataManager.selectedList[SnatchTabType::TREASURE] = 35000;
  open(WindowName::SNATCH_VIEW, SnatchTabType::TREASURE);
  server.heard();
  for (int i = 0; i < 2; ++i) tap("snatch/btn_mix"), Loop::pass(0.5);
  const auto recipe = std::to_string(equipCombineGem.row(35000).index);
  EXPECT_THAT(server.heard(), ElementsAre("P10123[" + recipe + "]"));
}

TEST_F(Raiders, OtherHoldersAreAskedForOncePerCoolDown) {
  ScriptedServer server;
  SnatchFacade::dataManager.targetSnatchChip = 45001;
  open(WindowName::SNATCH_PVP_VIEW);
  server.say(U11801());
  const auto isGrey = [] { return findShown(screen->stage(), "snatchPVP/btn_change")->filter().kind == Filter::Kind::Grey; };
  for (int time = 0; time < 2; ++time) {
    server.heard();
    EXPECT_FALSE(isGrey());
    for (int i = 0; i < 2; ++i) tap("snatchPVP/btn_change"), server.say(U11801()), Loop::pass(0.5);
    EXPECT_THAT(server.heard(), ElementsAre("P11801[]"));
    EXPECT_TRUE(isGrey());
    Loop::pass(3);
  }
}

TEST_F(Raiders, NoTimeRunsOnceAllTriesAreBack) {
  ScriptedServer server;
  open(WindowName::SNATCH_PVP_VIEW);
  server.say(U11800{.cnt = 3, .ts = {ServerClock::now.seconds + 3600}});
  EXPECT_FALSE(shows("00:00:00"));
  server.say(U11800{.cnt = 5});
  EXPECT_TRUE(shows("00:00:00"));
}

TEST_F(Raiders, WhoseTriesAreUnknownAsksForThem) {
  ScriptedServer server;
  open(WindowName::SNATCH_VIEW);
  EXPECT_THAT(server.heard(), ElementsAre("P11800[]"));
  server.say(U11800{.cnt = 3});
  WindowManager::closeAllWindows();
  open(WindowName::SNATCH_VIEW);
  EXPECT_THAT(server.heard(), IsEmpty());
}
