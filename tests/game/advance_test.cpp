/*
 * Checks how heroes and their troops are advanced: the estimates made from tables, the previews
 * asked from the server, and the two windows whose buttons send the requests. Small tables are
 * filled once for the whole suite, and the expected numbers below follow from them. Before each
 * test heroes 2 and 3 are put in the bag with 50 tokens and 1000 coins, and tests that need
 * something else call bag() or hold() again.
 */
#include <gmock/gmock.h>

#include "features/growth/HeroPreview.h"
#include "features/growth/heroAdvance/HeroAdvance.h"
#include "features/growth/succeed/GrowthSucceed.h"
#include "features/growth/troopAdvance/TroopAdvance.h"
#include "features/growth/troopAdvance/TroopAdvanceVo.h"
#include "features/heroes/military/Military.h"
#include "game/goods/BagController.h"
#include "game/goods/BagManager.h"
#include "game/goods/GoodsUtils.h"
#include "game/protocol/Arsenal.h"
#include "game/protocol/Growth.h"
#include "game/tables/Goods.h"
#include "game/tables/Growth.h"
#include "game/tables/Reborn.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"
#include "game/window/names/Growth.h"
#include "tests/support/Client.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
constexpr uint32_t kind = 10001;
constexpr int spears = 2, guards = 20, lancers = 210, halberds = 220;

template <class Row>
Row factors(int index, int hundredths) {
  // Gives every attribute the same factor in hundredths, so 145 stands for 1.45.
  Row row{index};
  for (const GoodsAttrVo::Member x : GoodsAttrVo::all) row.factors.*x = hundredths;
  return row;
}

struct Advance : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    goodsData.fill({{.baseId = kind,
                     .name = "关羽",
                     .goodsType = ItemType::HERO,
                     .quality = 5,
                     .baseHeroid = kind,
                     .baseArmyType = spears}});
    // The first step costs 200 coins and 5 tokens, the limits that ARefusalKeepsAllChecks tries.
    cardAdvance.fill({{5, 0, 100, 200, 5}, {5, 1, 150, 300, 10}});
    attrAdvance.fill({{0, {.atk = 100}}, {1, {.atk = 160}}});
    attrLev.fill({{30, {.hpMax = 200}}});
    attrQuality.fill({factors<AttrQualityRow>(5, 145)});
    // The halberds are left out, so an estimate for them has no factor to work with.
    attrTroop.fill({factors<AttrTroopRow>(spears, 110), factors<AttrTroopRow>(guards, 130), factors<AttrTroopRow>(lancers, 150)});
    troopAdvance.fill({{spears, guards, 10, 100, 100, 20},
                       {guards, halberds, 30, 900, 100, 20, "halberds"},
                       {guards, lancers, 30, 500, 100, 20, "lances"}});
    rebornTroop.fill({{guards, 16}});
    Alert::init();
    MilitaryFacade::init();
    HeroAdvanceFacade::init();
    GrowthSucceedFacade::init();
    TroopAdvanceFacade::init();
  }
  void SetUp() override {
    hold(50, 1000);
    bag({2, 3});
  }
  void TearDown() override {
    Client::TearDown();
    GameDataManager::disposeGameData();
  }

  static U10100Items card(uint32_t id, uint32_t troop = 0) {
    return {.id = id,
            .baseId = kind,
            .name = "关羽",
            .lev = 30,
            .quality = 5,
            .subTroop = troop,
            .hpMax = 5000,
            .atk = 1000,
            .def = 1,
            .critpoint = 1,
            .blockpoint = 1};
  }
  // With troop 0 a hero has the troops of his base row, the spears.
  static void bag(const std::vector<uint32_t>& ids, uint32_t troop = 0) {
    std::vector<U10100Items> heroes;
    for (const uint32_t id : ids) heroes.push_back(card(id, troop));
    BagController::onBag({.packages = {{1, heroes}}});
  }
  static void hold(uint32_t tokens, uint32_t coin) {
    GameManager::playerVo.concat(U10000{.food = 1000, .coin = coin, .jToken = tokens, .coinMax = 9000});
  }
  void open(const char* name, int32_t hero) {
    WindowManager::openWindow(name, bagManager.heroDic.get(hero));
    // A failed ASSERT leaves only this helper; the test itself goes on.
    ASSERT_TRUE(turnUntil([name] { return WindowManager::isOpen(name); }));
    // Reading empties the list, so later checks hear just what the buttons send.
    server.heard();  // the previews
  }
  static void press(const char* button) {
    dynamic_cast<SpriteButton&>(*findShown(screen->stage(), button)).click({});
    Loop::pass(0.1);
  }
  ScriptedServer server;
};
constexpr const char *advanceBtn = "heroAdvance/btn_Advance", *troopBtn = "troopAdvance/btn_Advance";
}  // namespace

TEST_F(Advance, OnlyTheSumOfAnEstimateIsRounded) {
  const Ref<GoodsItemVo> next = HeroAdvanceDataManager::nextLevHeroVo(*bagManager.heroDic.get(2));
  // The gain is 160 * 1.45 * 1.10 = 255.2 less 100 * 1.45 * 1.10 = 159.5. The sum of 1095.7 loses
  // its fraction at the end; cutting both parts before would give 1096.
  EXPECT_EQ(next->atk(), 1095) << "1000 + 255.2 - 159.5";
  EXPECT_EQ(next->extLev, 1);
}

TEST_F(Advance, AHeroSeesOnlyHisOwnPreview) {
  const GoodsItemVo& hero = *bagManager.heroDic.get(2);
  HeroStage next = HeroStage::of(hero);
  ++next.extLev;
  HeroPreview preview;
  preview.ask(hero, next);
  // The last field is 2, the spears: the card's 0 has been replaced by the base troops before
  // asking.
  EXPECT_THAT(server.heard(), ElementsAre("P11590[2,30,1,0,2]"));
  const U11590 own{.idx = 2, .lev = 30, .extLev = 1, .starLev = 0, .subTroop = spears, .atk = 1111};
  // Each change spoils one of the five fields that were asked for, and one wrong field is enough
  // to ignore an answer.
  for (const auto change : std::initializer_list<void (*)(U11590&)>{
           [](U11590& m) { m.idx = 3; }, [](U11590& m) { m.lev = 31; }, [](U11590& m) { m.extLev = 2; },
           [](U11590& m) { m.starLev = 1; }, [](U11590& m) { m.subTroop = guards; }}) {
    U11590 foreign = own;
    change(foreign);
    server.say(foreign);
    EXPECT_FALSE(preview.hero());
  }
  server.say(own);
  ASSERT_TRUE(preview.hero());
  server.say(U11590{.idx = 3, .lev = 30});
  EXPECT_EQ(preview.hero()->atk(), 1111) << "he stays whatever comes later";
}

TEST_F(Advance, ARefusalKeepsAllChecks) {
  open(WindowName::HEROADVANCE_VIEW, 2);
  press(advanceBtn), press(advanceBtn);
  EXPECT_THAT(server.heard(), ElementsAre("P10121[2]")) << "once, until the answer";
  // The refusal frees the button again, but the next press must still go through the checks of
  // tokens and coins.
  server.say(U10121{.ret = 0, .msg = "不行"});
  hold(4, 1000);
  press(advanceBtn);
  EXPECT_TRUE(shows("您没有足够的进阶令"));
  // Now both are lacking and the coins are named, so they are checked before the tokens.
  hold(4, 0);
  press(advanceBtn);
  EXPECT_TRUE(shows("您的进阶资源不足"));
  EXPECT_THAT(server.heard(), IsEmpty());
  hold(5, 200);
  press(advanceBtn);
  EXPECT_THAT(server.heard(), ElementsAre("P10121[2]")) << "just enough is enough";
}

TEST_F(Advance, ALateSuccessIsNotPlayedOnAnotherHero) {
  open(WindowName::HEROADVANCE_VIEW, 2);
  press(advanceBtn);
  WindowManager::closeWindow(WindowName::HEROADVANCE_VIEW);
  open(WindowName::HEROADVANCE_VIEW, 3);
  press(advanceBtn);
  EXPECT_THAT(server.heard(), IsEmpty()) << "one after the other";
  // This answers the request for hero 2, though hero 3 is on show. The window has to stay, and the
  // button becomes free for hero 3's own request.
  server.say(U10121{.ret = 1});
  Loop::pass(5);
  EXPECT_TRUE(WindowManager::isOpen(WindowName::HEROADVANCE_VIEW));
  press(advanceBtn);
  server.say(U10121{.ret = 1});
  EXPECT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::HEROADVANCE_SUCCEED_VIEW); })) << "this one is his";
}

TEST_F(Advance, WhoIsGoneIsNoLongerShown) {
  for (const char* window : {WindowName::HEROADVANCE_VIEW, WindowName::TROOP_ADVANCED_VIEW}) {
    // The round before has deleted both heroes, so the second window needs them back.
    bag({2, 3});
    open(window, 2);
    BagController::onDelete({.delList = {{1, {{3}}}}});
    EXPECT_TRUE(WindowManager::isOpen(window));
    BagController::onDelete({.delList = {{1, {{2}}}}});
    EXPECT_FALSE(WindowManager::isOpen(window));
  }
}

TEST_F(Advance, TroopsGainWhatTheTablesSay) {
  const auto gain = [](uint32_t troop) {
    bag({2}, troop);
    std::vector<int> gains;
    // Level 30 gives 200 * 1.45 = 290, times the troop factor: 319 for spears, 377 for guards, 435
    // for lancers and 0 for halberds, which have no factor. The lancers are listed first although
    // the table was filled with the halberds before them.
    for (const TroopAdvanceVo& option : TroopAdvanceVo::troopsList(bagManager.heroDic.get(2)))
      gains.push_back(option.isHighest() ? 0 : option.estimate().hpMax);
    return gains;
  };
  EXPECT_THAT(gain(0), ElementsAre(377 - 319)) << "both are rounded before";
  EXPECT_THAT(gain(guards), ElementsAre(435 - 377, -377)) << "nothing is known of the halberds";
  EXPECT_THAT(gain(lancers), ElementsAre(0)) << "there is nothing higher";
}

TEST_F(Advance, OnlyTroopsThatHaveRisenBringTokensBack) {
  // 0 and spears are both the troops he began with. Lancers have risen, but rebornTroop has a row
  // for guards alone.
  const struct {
    uint32_t troop;
    std::vector<uint32_t> tokens;
  } cases[] = {{0, {}}, {spears, {}}, {guards, {16}}, {lancers, {}}};
  for (const auto& c : cases) {
    bag({2}, c.troop);
    std::vector<uint32_t> tokens;
    for (const RewardTuple& reward : GoodsUtils::getTroopRewardList(*bagManager.heroDic.get(2))) tokens.push_back(reward.val1);
    EXPECT_EQ(tokens, c.tokens) << c.troop;
  }
}

TEST_F(Advance, TheTroopsThatThePlayerHasChosenArePaidFor) {
  // Guards have two ways up, so there is a choice to remember.
  bag({2, 3}, guards);
  open(WindowName::TROOP_ADVANCED_VIEW, 2);
  EXPECT_TRUE(shows("1000/500")) << "the first";
  tap("halberds");
  EXPECT_TRUE(shows("1000/900"));
  WindowManager::closeAllWindows();
  open(WindowName::TROOP_ADVANCED_VIEW, 2);
  // The choice outlives the window and, below, a change of the bag that doesn't concern this hero.
  // Falling back to the first option would show 500 and send 210.
  EXPECT_TRUE(shows("1000/900")) << "he has been away to gain levels";
  BagController::onDelete({.delList = {{1, {{3}}}}});
  EXPECT_TRUE(shows("1000/900")) << "somebody else has gone";
  press(troopBtn), press(troopBtn);
  EXPECT_THAT(server.heard(), ElementsAre("P10202[2,20,220]")) << "once, until the answer";
  server.say(U10202{.ret = 0, .msg = "不行"});
  // The refusal allows another request and leaves the halberds chosen.
  press(troopBtn);
  EXPECT_THAT(server.heard(), ElementsAre("P10202[2,20,220]"));
}
