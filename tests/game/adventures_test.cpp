/*
 * Plays exploration, the palace and the hero tales against a scripted server, and checks what the
 * player sees and which requests leave the game. A test fills static tables, lets the server say
 * an answer, opens a window or calls a facade, taps by image or text, and moves time on with
 * Loop::pass. Tables, player and the facades' data managers are shared state, so a test sets what
 * it relies on before it acts. Requests are compared as text, and heard() hands over those since
 * the last call, so a bare call discards earlier ones.
 */
#include <gmock/gmock.h>

#include "features/adventures/beauties/Beauties.h"
#include "features/adventures/exploration/Exploration.h"
#include "features/adventures/tales/Tales.h"
#include "features/battle/BattleFacade.h"
#include "features/heroes/military/Military.h"
#include "features/vip/Vip.h"
#include "game/core/ServerClock.h"
#include "game/goods/Army.h"
#include "game/protocol/Vip.h"
#include "game/shop/PriceAlerts.h"
#include "game/tables/TypeCodes.h"
#include "game/window/names/Adventures.h"
#include "tests/support/Lord.h"
#include "tests/support/Owner.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
// The values double as the idx of the table rows, and slots() prints them as numbers: 3 is STAGE,
// 4 is LATER_STAGE. Reordering the names changes the expected strings.
enum Event : uint32_t { SHOP = 1, OTHER_SHOP, STAGE, LATER_STAGE, FINE, PLAIN, NOTHING };

struct Adventures : Owner {
  static void SetUpTestSuite() {
    Owner::SetUpTestSuite();
    PriceAlert::init();
    VipFacade::init(), ExplorationFacade::init(), BronzeStageFacade::init(), HeroStoryFacade::init();
    explorationData.fill({{.idx = SHOP, .out_type = GoodsType::SECRETSTORE},
                          {.idx = OTHER_SHOP, .out_type = GoodsType::CONVERSTORE},
                          {.idx = STAGE, .out_type = GoodsType::CUSTOMS, .out_id = 9001, .out_cd = 3600},
                          {.idx = LATER_STAGE, .out_type = GoodsType::CUSTOMS, .out_id = 9002, .out_cd = 3600},
                          {.idx = FINE, .out_type = GoodsType::ITEM, .out_id = 31080, .talk = "宝物"},
                          {.idx = PLAIN, .out_type = GoodsType::ITEM, .out_id = 31020},
                          {.idx = NOTHING, .talk = "山间小路"}});
  }
  void SetUp() override {
    // Times of finds are measured against this second. It is set again for each test, so a
    // countdown can be checked to the second.
    ServerClock::now = {1000000};
    GameManager::playerVo.concat(
        U10000{.lev = 60, .gold = 5000, .food = 100, .coin = 100, .jewelry = 250, .foodMax = 90000, .coinMax = 90000});
  }

  // Which explorations stand in which openings: "3:9001 …".
  static std::string slots() {
    // The index also counts empty openings, so the number before the colon is a position and not a
    // running count. The "!" marks the find that counts as the newest.
    std::string text;
    int index = 0;
    for (const ExplorationSlot& slot : ExplorationFacade::dataManager.slots()) {
      if (slot.find) text += std::to_string(index) + ":" + std::to_string(slot.find->idx) + (slot.isNewest ? "! " : " ");
      ++index;
    }
    return text;
  }
};
}  // namespace

TEST_F(Adventures, FindsStandInTheirOpeningsOldestFirst) {
  // Position 0 belongs to the SHOP find, and stages stand from 3 on by time: LATER_STAGE at 7
  // takes 3 and STAGE at 9 takes 4, whatever the order of the list. If a stage and the shop are
  // equally old, the stage alone is marked as newest. Finds of an ITEM or without a table row,
  // such as 99, get no opening.
  const struct {
    std::vector<U11600List> finds;
    const char* slots;
    // Six openings are the least. Five stages from position 3 reach position 7, so there the row
    // grows to 8.
    size_t count = 6;
  } cases[] = {{{}, ""},
               {{{SHOP, {5}}}, "0:1! "},
               {{{STAGE, {9}}, {LATER_STAGE, {7}}, {SHOP, {8}}}, "0:1 3:4 4:3! "},
               {{{STAGE, {5}}, {SHOP, {5}}}, "0:1 3:3! "},
               {{{OTHER_SHOP, {5}}, {FINE, {6}}, {99, {7}}}, ""},
               {{{STAGE, {1}}, {STAGE, {2}}, {STAGE, {3}}, {STAGE, {4}}, {STAGE, {5}}}, "3:3 4:3 5:3 6:3 7:3! ", 8}};
  for (const auto& [finds, expected, count] : cases) {
    ExplorationFacade::dataManager.setState({.cnt = 3, .list = finds});
    EXPECT_EQ(slots(), expected);
    EXPECT_EQ(ExplorationFacade::dataManager.slots().size(), count);
  }
}

TEST_F(Adventures, ExploringWaitsForTheNewCounts) {
  ScriptedServer server;
  server.say(U11600{.cnt = 1});
  open(WindowName::EXPLORE_VIEW);
  // The second tap comes half a second after the first and must not send another request while the
  // first is unanswered.
  const auto taps = [&] {
    for (int i = 0; i < 2; ++i) tap("explore/btn_explore"), Loop::pass(0.5);
  };
  taps();
  EXPECT_THAT(server.heard(), ElementsAre("P11605[]"));
  // This answer alone doesn't free the button. The count still stands at 1 until U11600 brings a
  // new one, and exploring again before that could spend an exploration that is already gone.
  server.say(U11605{.ret = 1, .coin = 800, .idx = NOTHING});
  taps();
  EXPECT_THAT(server.heard(), IsEmpty()) << "the last one may be spent";
  server.say(U11600{.cnt = 0});
  taps();
  EXPECT_THAT(server.heard(), IsEmpty());
  EXPECT_TRUE(shows("您是否确定花费20钻石购买20次探险次数"));
  // The requests so far are dropped before the server speaks, so what is heard next is the
  // reaction to U11401 alone.
  server.heard(), server.say(U11401{.ret = 1});
  EXPECT_THAT(server.heard(), ElementsAre("P11600[]")) << "who is VIP now may explore more often";
}

TEST_F(Adventures, WhatTheNextExplorationBringsMustFitIntoBothStores) {
  // Room is needed for 2000 coin and 500 food: 7000 + 2000 and 8500 + 500 just fill stores of
  // 9000, and one more of either is too much.
  const struct {
    uint32_t coin, food;
    bool isTooMuch;
  } cases[] = {{7000, 8500, false}, {7001, 8500, true}, {7000, 8501, true}, {9000, 9000, true}};
  for (const auto& [coin, food, isTooMuch] : cases) {
    GameManager::playerVo.concat(U10000{.food = food, .coin = coin, .foodMax = 9000, .coinMax = 9000});
    EXPECT_EQ(ExplorationPanelVo().ifBeyondCapacity(), isTooMuch) << coin << " " << food;
  }
}

TEST_F(Adventures, TheLogKeepsTheLastExplorations) {
  ExplorationDataManager& data = ExplorationFacade::dataManager;
  // Two results more than the log holds go in, numbered by their coin, so 1 and 2 must drop out
  // and 3 is the oldest left. The texts below fit a log of 15, whose last entry is 17.
  for (uint32_t coin = 1; coin <= ExplorationDataManager::mostRecords + 2; ++coin) data.setResult({.ret = 1, .coin = coin});
  ASSERT_EQ(data.recordList.size(), ExplorationDataManager::mostRecords);
  open(WindowName::EXPLORE_VIEW);
  EXPECT_TRUE(shows("白银3"));
  EXPECT_TRUE(shows("白银17"));
}

TEST_F(Adventures, WhoLeavesBeforeHisFindIsShownSeesItWhenHeComesBack) {
  ScriptedServer server;
  server.say(U11600{.cnt = 9});
  open(WindowName::EXPLORE_VIEW);
  tap("explore/btn_explore");
  server.say(U11605{.ret = 1, .idx = STAGE});
  WindowManager::closeWindow(WindowName::EXPLORE_VIEW);
  open(WindowName::EXPLORE_VIEW);
  EXPECT_FALSE(shows("00:")) << "the list doesn't hold it yet";
  // The find is 10 seconds old at the fixed clock, so 3590 of its 3600 seconds remain, which is
  // 00:59:50.
  server.say(U11600{.cnt = 8, .list = {{STAGE, {999990}}}});
  EXPECT_TRUE(shows("00:59:50"));

  WindowManager::closeAllWindows();
  armyStore.u11500 = U11500();
  // One food too few must keep the request back, and exactly enough must let it go. The comparison
  // below yields 0 or 1, which is the number of requests expected.
  for (const uint32_t food : {BattleUtils::PVEAttackFood - 1, BattleUtils::PVEAttackFood}) {
    GameManager::playerVo.concat(U10000{.lev = 60, .food = food, .foodMax = 90000});
    open(WindowName::EXPLORE_VIEW);
    // What opening the window asked for must not be counted with the request of the tap.
    server.heard();
    tap("00:59:5");
    EXPECT_EQ(server.heard().size(), food == BattleUtils::PVEAttackFood) << food;
    WindowManager::closeAllWindows();
  }
}

TEST_F(Adventures, MenWhoExploreAloneStopForARefusalAndWhenTheyAreCalledBack) {
  ScriptedServer server;
  Lord{.lev = 60, .vipLev = 3}.enter();
  server.say(U11600{.cnt = 9});
  open(WindowName::EXPLORE_VIEW);
  // Ticking the box sends the first request at once, without a tap on the explore button.
  tap("common/window/gouNone");
  EXPECT_THAT(server.heard(), ElementsAre("P11605[]"));

  server.say(U11605{.ret = 1, .idx = STAGE});
  Loop::pass(1.5);
  EXPECT_THAT(server.heard(), IsEmpty()) << "the list doesn't hold it yet";
  server.say(U11600{.cnt = 8, .list = {{STAGE, {999990}}}});
  // In four seconds just one request goes out, because the next has to wait for the answer to this
  // one.
  for (int i = 0; i < 40; ++i) Loop::pass(0.1);
  EXPECT_THAT(server.heard(), ElementsAre("P11605[]"));

  // This time both answers are there, so only the pause before the next exploration is left.
  // Unticking after half a second has to cancel it, and the two seconds that follow would reveal a
  // request still on its way.
  server.say(U11605{.ret = 1, .idx = NOTHING}, U11600{.cnt = 7});
  Loop::pass(0.5);
  tap("common/window/gouHas");
  Loop::pass(2);
  EXPECT_THAT(server.heard(), IsEmpty()) << "called back within the second";

  tap("common/window/gouNone");
  // A refusal unticks the box by itself. It must not leave the explore button locked, which the
  // tap by hand proves.
  server.say(U11605{.ret = 0, .msg = "稍后再试"});
  EXPECT_TRUE(shows("common/window/gouNone"));
  Loop::pass(2);
  server.heard();
  tap("explore/btn_explore");
  EXPECT_THAT(server.heard(), ElementsAre("P11605[]")) << "by hand it goes on";
}

TEST_F(Adventures, TheBadgeCountsTheFavoursThatCanBeGiven) {
  // Beauty 1 has no row and beauty 3 has a normalCost of 0, so the count also has to cope with a
  // missing price and must not divide by zero.
  beautyUplev.fill({{.beautyID = 2, .lev = 3, .normalCost = 100}, {.beautyID = 3, .lev = 3}});
  const auto state = [](std::vector<U12900List> list, uint32_t used) {
    BronzeStageFacade::dataManager.setBeautyData({.list = std::move(list), .freeFavorCnt = used});
  };
  EXPECT_EQ(BronzeStageRule::getCanTrainCount(), 0) << "nothing is known yet";
  const U12900List first{1, "", 30, 30, 0, 1}, second{2, "", 3, 30, 0, 1}, third{3, "", 3, 30, 0, 1};
  // In the lists of two, second accounts for 2, as 250 jewelry covers a cost of 100 twice, while
  // first and third add nothing. With vip 5 the unused ones of three free favours are added: 3 - 1
  // + 2 = 4, 3 - 3 + 2 = 2 and 3 - 0 + 0 = 3. With vip 4 there are none.
  const struct {
    int vip;
    uint32_t used;
    std::vector<U12900List> list;
    int count;
  } cases[] = {{4, 0, {{1, "", 1, 30, 0, 0}}, 1}, {5, 0, {first}, 1},         {4, 0, {second, first}, 2},
               {5, 1, {first, second}, 4},        {5, 3, {first, second}, 2}, {5, 0, {first, third}, 3},
               {4, 0, {first, third}, 0}};
  for (const auto& [vip, used, list, count] : cases) {
    VipFacade::dataManager.getVipLev = vip;
    state(list, used);
    EXPECT_EQ(BronzeStageRule::getCanTrainCount(), count) << vip << " " << used << " " << list.size();
  }
  EXPECT_EQ(BronzeStageRule::getPropertyDesc(7, 7), "") << "a missing row promises nothing";
}

TEST_F(Adventures, ThePalaceNamesTheOnlyConquerorAndListsSeveral) {
  ScriptedServer server;
  beautyData.fill({{.beautyID = 1, .cardName = "糜贞"}});
  const U12930CList first{{7}, "甘宁", 31, {1'000'000}}, second{{8}, "周泰", 32, {1'000'000}};
  const struct {
    std::vector<U12930CList> list;
    bool none, one, several;
  } cases[] = {{{}, true, false, false}, {{first}, false, true, false}, {{first, second}, false, false, true}};
  // Each round closes its windows, so the next one is built from the new list and no name or
  // button of the round before can be found.
  for (const auto& [list, none, one, several] : cases) {
    server.say(U12930{.bList = {{1, list}}});
    open(WindowName::BRONZE_STAGE_PANEL, 1);
    EXPECT_EQ(shows("尚未有主公征服"), none) << list.size();
    EXPECT_EQ(shows("Lv.31 甘宁"), one) << list.size();
    EXPECT_EQ(shows("bronzeStage/btn_conquerors"), several) << list.size();
    WindowManager::closeAllWindows();
  }
}

TEST_F(Adventures, TheLastFreeFavourIsGivenOnce) {
  ScriptedServer server;
  beautyData.fill({{.beautyID = 1, .cardName = "糜贞"}});
  beautyUplev.fill({{.beautyID = 1, .lev = 3, .upExperience = 100, .normalCost = 10, .seniorCost = 20}});
  const auto state = [](uint32_t used) { return U12900{.list = {{1, "糜贞", 3, 30, 5, 1}}, .freeFavorCnt = used}; };
  // Two of three free favours are used, which leaves the 1/3 shown below.
  server.say(U11400{.lev = 5}, state(2));
  open(WindowName::BRONZE_STAGE_PANEL, 2);
  EXPECT_TRUE(shows("今日免费:1/3"));
  const auto taps = [] {
    for (int i = 0; i < 2; ++i) tap("bronzeStage/trained/seniorFavors"), Loop::pass(0.5);
  };
  taps();
  // Success doesn't unlock the button either. The new number of used favours comes with U12900,
  // and until then a tap could spend the last free one twice.
  server.say(U12920{.ret = 1, .crit = 2});
  taps();
  EXPECT_THAT(server.heard(), ElementsAre("P12920[1,2]"));
  server.say(state(3));
  EXPECT_FALSE(shows("今日免费"));
  // Now the favour has to be paid for, and again one request leaves for two taps. The refusal
  // unlocks the button without a new U12900, so the next pair of taps sends the second request.
  taps();
  server.say(U12920{.ret = 0, .msg = "您的钻石不足"});
  taps();
  EXPECT_THAT(server.heard(), ElementsAre("P12920[1,2]", "P12920[1,2]")) << "free again after a refusal";
}

TEST_F(Adventures, OnlyFreshCardsThatNobodyNeedsAreGivenForATale) {
  constexpr int32_t guanYu = 10001, zhangFei = 10002;
  U10100Items grown = item(4, guanYu, 2), starred = item(5, guanYu), advanced = item(6, guanYu);
  starred.starLev = 1, advanced.extLev = 1;
  // Of the guanYu cards 2, 3 and 8 may be given: 1 and 4 stand in the army below, 5 has a star and
  // 6 an extLev. Of zhangFei there is 7 alone.
  bag({item(1, guanYu), item(2, guanYu), item(3, guanYu), grown, starred, advanced, item(7, zhangFei), item(8, guanYu)});
  armyStore.u11500 = U11500{
      .army = {{.idx = 1, .cardId = 1, .baseId = guanYu, .troop = 1}, {.idx = 2, .cardId = 4, .baseId = guanYu, .troop = 1}}};
  // Cards are taken hero by hero in the order of the text, and in the order of the bag within a
  // hero. Too few cards still yield those there are, but the tale can't be activated. Spaces in
  // the text don't matter, and a tale that asks for nobody can be activated with no cards.
  const struct {
    const char* heroes;
    std::vector<uint32_t> cards;
    bool canBe;
  } cases[] = {{"{10001,2}", {2, 3}, true},
               {"{10001, 3} , {10002,1}", {2, 3, 8, 7}, true},
               {"{10001,4}", {2, 3, 8}, false},
               {"{10002,2},{10001,1}", {7, 2}, false},
               {"", {}, true}};
  for (const auto& [heroes, cards, canBe] : cases) {
    const HeroStoryActiveVo tale({.id = 9, .type = 1, .heroList = heroes});
    std::vector<uint32_t> given;
    for (const P12702CardList& card : tale.activateHeroList()) given.push_back(card.id);
    EXPECT_EQ(given, cards) << heroes;
    EXPECT_EQ(tale.isMayActivate(), canBe) << heroes;
    // A tale that can't be activated yet gets 1000 added to its id, so it sorts behind those that
    // can.
    EXPECT_EQ(tale.index(), canBe ? 9 : 1009);
  }

  // Both heroes of the army lead blades: each gains what helps them, from open chapters.
  const struct {
    const char* attribute;
    int value, troop, chapter, fight;
  } bonuses[] = {{"atk", 100, 1, 1, 78}, {"hp_max", 500, 1, 1, 200}, {"crit", 10, 1, 1, 8},
                 {"luck", 900, 1, 1, 0}, {"atk", 100, 2, 1, 0},      {"atk", 100, 1, 2, 0}};
  for (const auto& [attribute, value, troop, chapter, fight] : bonuses) {
    heroStoryData.fill({{.id = 1, .type = chapter, .troop = troop, .attrType = attribute, .attrVal = value}});
    HeroStoryDataManager data;
    // Just chapter 1 has a level and is thereby open. The tale is active in every case, so chapter
    // 2 yields 0 although its tale is active.
    data.setInfoData({.level = {{1, 5}}, .active = {{static_cast<uint32_t>(chapter), {{1}}}}});
    EXPECT_EQ(data.fight(), fight) << attribute << " " << troop << " " << chapter;
  }
}

TEST_F(Adventures, ChallengesAreSoldAsOftenAsTheServerTells) {
  ScriptedServer server;
  server.say(U12700{.dayCnt = 0, .dayBuyCnt = 2});
  HeroStoryFacade::offerChallenges();
  EXPECT_TRUE(shows("（还可以购买2轮）"));
  tap("购买");
  EXPECT_THAT(server.heard(), ElementsAre("P12704[]"));
  // Two rounds were on offer and one was bought, yet the next offer finds the limit reached: the
  // number left follows the server and isn't counted down here.
  server.say(U12704{.ret = 1, .dayCnt = 5});
  EXPECT_EQ(HeroStoryFacade::dataManager.dayCnt, 5);
  HeroStoryFacade::offerChallenges();
  EXPECT_TRUE(shows("已达每日购买挑战次数上限"));
}

TEST_F(Adventures, AFineThingIsShown) {
  ScriptedServer server;
  // The table is filled once for the whole suite, so the rows are copied here and put back at the
  // end. Otherwise later tests would find just the single row of this one.
  const std::vector<ExplorationInfo> before = explorationData.rows();
  for (const int quality : {QualityType::BLUE_QUALITY, QualityType::PURPLE_QUALITY}) {
    const auto thing = std::ranges::find_if(goodsData.rows(), [quality](const BaseGoodsItem& item) {
      return item.goodsType == ItemType::WEAPON && item.quality == quality;
    });
    explorationData.fill({{.idx = 1, .out_type = GoodsType::ITEM, .out_id = thing->baseId, .talk = "宝物"}});
    server.say(U11600{.cnt = 9});
    open(WindowName::EXPLORE_VIEW);
    tap("explore/btn_explore");
    server.say(U11605{.ret = 1, .idx = 1}, U11600{.cnt = 8});
    // One and a half seconds give the find time to appear. Both rows have the same talk, so the
    // quality alone decides: blue is passed over, purple is shown.
    for (int i = 0; i < 30; ++i) Loop::pass(0.05);
    EXPECT_EQ(shows("点击继续"), quality == QualityType::PURPLE_QUALITY);
    WindowManager::closeAllWindows();
  }
  explorationData.fill(before);
}

TEST_F(Adventures, TheLastTokenAndTheLastChallengeAreSpentOnce) {
  ScriptedServer server;
  server.say(U12700{.dayCnt = 1, .level = {{1, 1}}});
  HeroStoryFacade::dataManager.target = 1;
  armyStore.u11500 = U11500();
  GameManager::playerVo.concat(U10000{.lev = 60, .gold = 5000, .fToken = 1});
  open(WindowName::HERO_STORY_CHAPTER_PANEL);
  // A token or challenge could be spent twice between a request and its effect, so each button is
  // tapped twice and one request is expected.
  const auto taps = [](const char* button) {
    for (int i = 0; i < 2; ++i) tap(button), Loop::pass(0.5);
  };
  taps("heroStoryChapter/btn_fight");
  server.say(U12701{.ret = 1});
  taps("heroStoryChapter/btn_fight");
  EXPECT_THAT(server.heard(), ElementsAre("P12701[1,1]")) << "until the battle begins";
  server.say(U12701{.ret = 0, .msg = "该副本已经刷新"});
  taps("heroStoryChapter/btn_fight");
  EXPECT_THAT(server.heard(), ElementsAre("P12701[1,1]")) << "free again after a refusal";

  taps("heroStoryChapter/btn_change");
  EXPECT_THAT(server.heard(), ElementsAre("P12703[1]"));
  // The token is gone before the answer arrives, so the next tap on change must ask about diamonds
  // and send nothing.
  GameManager::playerVo.concat(U10000{.lev = 60, .gold = 5000, .fToken = 0});
  server.say(U12703{.ret = 1, .level = {{1, 2}}});
  EXPECT_EQ(HeroStoryFacade::dataManager.targetChapterVo()->levelId, 2);
  tap("heroStoryChapter/btn_change");
  EXPECT_THAT(server.heard(), IsEmpty());
  EXPECT_TRUE(shows("刷新令不足，是否使用钻石继续刷新"));
}
