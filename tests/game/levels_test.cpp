/*
 * Tests how a hero is raised by levels and by stars, from the reckoning of experience and silver
 * up to the windows that show it. The fixture fills small tables for the whole suite and gives
 * each test a mansion, silver and a bag to begin with. A typical window test opens a window for a
 * hero, presses buttons, reads what the client sent to the scripted server, lets the server answer
 * and passes time. The choice of fodder lives in the facades' data managers, which windows and
 * tests share, so a test can choose without a window or check what a window chose.
 */
#include <gmock/gmock.h>

#include "features/city/City.h"
#include "features/growth/Fodder.h"
#include "features/growth/upGrade/UpGrade.h"
#include "features/growth/upGrade/UpGradeHeroItem.h"
#include "features/growth/upStar/UpStar.h"
#include "features/growth/upStar/UpStarStage.h"
#include "features/guide/TaskFlowModuleManager.h"
#include "features/heroes/heroHome/HeroHome.h"
#include "features/heroes/military/Military.h"
#include "game/goods/BagController.h"
#include "game/goods/BagManager.h"
#include "game/goods/GoodsFacade.h"
#include "game/protocol/Building.h"
#include "game/protocol/Growth.h"
#include "game/shop/PriceAlerts.h"
#include "game/tables/City.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"
#include "game/window/LoadingWindow.h"
#include "game/window/names/Growth.h"
#include "tests/support/Client.h"
#include "tests/support/ScriptedServer.h"
#include "tests/support/Within.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::IsSupersetOf;

namespace {
constexpr uint32_t green = 1, blue = 2, purple = 3;  // kinds of heroes
constexpr uint32_t target = 1;                       // the purple one who is raised

// Every level takes 100 experience and 10 silver, the second 20; a green hero is worth 40, a blue one 100, a purple one 1000.
struct Levels : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    std::vector<BaseGoodsItem> kinds;
    for (const int kind : {1, 2, 3}) {
      // Quality is the kind plus one, here and in card(), and it is the first column of the level
      // and star tables below: purple, kind 3, finds the rows that begin with 4. Keep them in step
      // when a kind is added.
      kinds.push_back({.baseId = kind, .goodsType = ItemType::HERO, .quality = kind + 1, .baseHeroid = kind});
      // Blue heroes get no soul item, and that is what sets them apart in the guide's test.
      if (kind != blue) kinds.push_back({.baseId = 10 + kind, .goodsType = ItemType::SOUL, .baseHeroid = kind});
    }
    goodsData.fill(std::move(kinds));
    std::vector<CardUpRow> ups;
    for (int lev = 1; lev <= 20; ++lev) {
      ups.push_back({4, lev, 100, lev == 2 ? 20 : 10, 1000});
      ups.push_back({2, lev, 100, 10, 40}), ups.push_back({3, lev, 100, 10, 100});
    }
    cardUp.fill(std::move(ups));
    // Without a star the purple hero needs level 1 for the next one, with one star he needs level
    // 9. The tests tell his stars by which of these levels the window asks for.
    cardUpstar.fill({{4, 0, 1, 2, 50}, {4, 1, 9, 2, 50}});
    GoodsFacade::init();
    Alert::init();
    PriceAlert::init();
    MilitaryFacade::init();
    HeroHomeFacade::init();
    UpGradeFacade::init();
    UpStarFacade::init();
  }
  void SetUp() override {
    mansion(5);
    hold(1000);
    bag({green, green, blue});
    growth.setTargetHero(*hero(target));
  }
  void TearDown() override {
    Client::TearDown();
    GameDataManager::disposeGameData();
  }

  static void mansion(uint32_t level) {
    constexpr uint32_t id = BuildId::HERO_HALL;
    CityFacade::dataManager.initCityList({{id, id, 0, level}});
  }
  static void hold(uint32_t coin, uint32_t souls = 100) {
    GameManager::playerVo.concat(U10000{.coin = coin, .mStone = souls, .coinMax = 9000});
  }
  // The experience gathered within the level travels in hasSoul.
  static U10100Items card(uint32_t id, uint32_t kind, uint32_t lev = 1, uint32_t exp = 0) {
    return {.id = id, .baseId = kind, .lev = lev, .quality = kind + 1, .hasSoul = exp};
  }
  // Besides the one who is raised; they are numbered from 2 on.
  static void bag(const std::vector<uint32_t>& kinds, uint32_t lev = 1, uint32_t exp = 0) {
    std::vector<U10100Items> heroes{card(target, purple, lev, exp)};
    // The id is taken while the list holds the target and those added before, so the first of the
    // kinds gets 1 + 1 = 2. The ids expected in the tests rest on this order.
    for (const uint32_t kind : kinds) heroes.push_back(card(static_cast<uint32_t>(heroes.size()) + 1, kind));
    BagController::onBag({.packages = {{1, heroes}}});
  }
  static Ref<GoodsItemVo> hero(int32_t id) { return bagManager.heroDic.get(id); }
  static std::vector<int32_t> ids(const std::vector<Ref<GoodsItemVo>>& heroes) {
    std::vector<int32_t> ids;
    for (const Ref<GoodsItemVo>& one : heroes) ids.push_back(one->id);
    return ids;
  }
  // This opens for the target only and throws away what the client sent meanwhile. A test that
  // must see those messages, or wants another hero, calls WindowManager itself.
  void open(const char* name) {
    WindowManager::openWindow(name, hero(target));
    ASSERT_TRUE(turnUntil([name] { return WindowManager::isOpen(name); }));
    server.heard();  // the preview
  }
  // Climbs from the named object to the button around it and calls its click directly, since
  // something without a size offers no point to tap. A button that is not touchable swallows the
  // press without a failure, which lets a test press too often on purpose.
  static void press(const char* what) {  // a picture that has no size here, or a label
    DisplayObject* at = findShown(screen->stage(), what);
    while (at && !dynamic_cast<SpriteButton*>(at)) at = at->parent();
    ASSERT_TRUE(at) << what;
    if (at->touchable()) dynamic_cast<SpriteButton&>(*at).click({});
    Loop::pass(0.1);
  }

  ScriptedServer server;
  // These refer to the facades' own managers, so a choice made through them is the one the windows
  // work with.
  UpGradeDataManager& growth = UpGradeFacade::dataManager;
  UpStarDataManager& stars = UpStarFacade::dataManager;
};
constexpr const char *levelBtn = "heroUpGrade/upLevBtn", *starBtn = "upStar/upStarBtn";
}  // namespace

TEST_F(Levels, ExperienceTakesAHeroAsFarAsTheMansionAllows) {
  const struct {
    HeroLevel from;
    int gained, highest;
    HeroLevel reached;
    int price;
  } cases[] = {
      {{1, 0}, 0, 5, {1, 0}, 10},     {{1, 30}, 69, 5, {1, 99}, 10},    {{1, 30}, 70, 5, {2, 0}, 10},
      {{1, 0}, 250, 5, {3, 50}, 30},  {{1, 0}, 450, 5, {5, 50}, 50},    {{1, 0}, 9999, 5, {5, 99}, 50},
      {{7, 20}, 500, 5, {7, 99}, 10}, {{20, 0}, 150, 99, {21, 50}, 10},
  };
  // From {1, 0}, 450 experience fills levels 1 to 4 and leaves 50 in level 5, for 10 + 20 + 10 +
  // 10 = 50 silver. With 9999 he stops at the highest level with 99, one short of full. Somebody
  // already above the highest, at 7, keeps his level and fills up to 99. The price is that of one
  // level even where none is gained, as in the first case.
  for (const auto& [from, gained, highest, reached, price] : cases) {
    EXPECT_EQ(HeroLevels::after(4, from, gained, highest), reached) << from.lev << "+" << gained;
    EXPECT_EQ(HeroLevels::price(4, from.lev, reached.lev), price) << from.lev << "+" << gained;
  }
}

TEST_F(Levels, ThePlanForAllLevelsWastesNobody) {
  const struct {
    std::vector<uint32_t> kinds;
    uint32_t mansion, coin, lev, exp;
    std::vector<int32_t> plan;
  } cases[] = {
      {{green, blue, purple, green}, 5, 1000, 1, 0, {5, 2, 3}},  // the plainest first, and no purple one
      {{blue, blue, blue}, 5, 30, 1, 0, {4, 3}},                 // silver for two levels, each paid once
      {{blue, blue, blue}, 5, 29, 1, 0, {4}},
      {{blue, blue, blue}, 2, 1000, 1, 0, {4}},  // the next one would fill the highest level
      {{green, green, green}, 1, 1000, 1, 0, {4, 3}},
      {{green, green}, 1, 1000, 1, 70, {}},
      {{purple}, 5, 1000, 1, 0, {}},
  };
  // Among equals the later id goes first. With 30 silver, hero 4 brings the second level for 10
  // and hero 3 the third for 20; the next level would cost 10 more, and 29 is enough for the first
  // only. With mansion 1, two green ones give 80, while a third would make 120 and pass 99.
  // Starting from 70, even one is too many: 70 + 40 = 110.
  for (const auto& [kinds, level, coin, lev, exp, plan] : cases) {
    mansion(level), hold(coin), bag(kinds, lev, exp);
    EXPECT_EQ(ids(growth.getAutoUpGradeList()), plan) << "mansion " << level << ", silver " << coin;
  }
}

TEST_F(Levels, WhomTheGuideTeachesDevoursRecruitsOnly) {
  TaskFlowModuleManager& guide = TaskFlowModuleManager::getInstance();
  taskAction.fill({{.id = 1, .button_id = UpGradeFacade::autoSelectId}});
  // While this task plays, its button being the automatic selection, autoSelect takes only those
  // without a soul item. Of the green 2 and 3 and the blue 4, that leaves 4.
  guide.playMainTask({1}, TaskFlowModuleManager::AtEnd::Complete, true);
  growth.autoSelect();
  EXPECT_THAT(ids(growth.selectList()), ElementsAre(4)) << "the others have a soul that one gathers";
  guide.stop();
  growth.autoSelect();
  EXPECT_EQ(growth.selectList().size(), 3u);
}

TEST_F(Levels, AnAnswerIsShownOnceAndARefusalKeepsTheChoice) {
  open(WindowName::HERO_UPGRADE_VIEW);
  press("heroUpGrade/aotuBtn");
  EXPECT_THAT(ids(growth.selectList()), ElementsAre(3, 2, 4)) << "never the hero himself";
  press(levelBtn), press(levelBtn);
  EXPECT_THAT(server.heard(), ElementsAre("P10110[1,[[3],[2],[4]]]")) << "a tap too many";
  // A refusal frees the button but leaves the three chosen, so the next press sends a request
  // again without a new selection.
  server.say(U10110{.ret = 0, .msg = "不行"});
  EXPECT_EQ(growth.selectList().size(), 3u);
  press(levelBtn);
  EXPECT_EQ(server.heard().size(), 1u);

  // The fodder is worth 40 + 40 + 100 = 180: 100 for the first level and 80 towards the next,
  // which is what the updated card says. The passing of time lets the window get to the new level
  // before it is read.
  server.say(U10110{.ret = 1, .id = target}, U10102{.delList = {{1, {{2}, {3}, {4}}}}},
             U10103{.upList = {{1, {card(1, purple, 2, 80)}}}});
  Loop::pass(5);
  EXPECT_TRUE(shows("2/150"));
  EXPECT_THAT(growth.selectList(), IsEmpty());
  BagController::onDelete({.delList = {{1, {{target}}}}});
  EXPECT_FALSE(WindowManager::isOpen(WindowName::HERO_UPGRADE_VIEW)) << "he is gone";
}

TEST_F(Levels, AnAnswerMayBeAboutAnotherHeroOrNeverCome) {
  const auto feedAndAsk = [] { press("heroUpGrade/aotuBtn"), press(levelBtn); };
  open(WindowName::HERO_UPGRADE_VIEW);
  feedAndAsk();
  // The request for the first hero is still unanswered when the window opens for hero 2. Its
  // answer must not clear the new selection, which is 3 and 4 because the purple hero is not
  // picked automatically.
  WindowManager::closeWindow(WindowName::HERO_UPGRADE_VIEW);
  WindowManager::openWindow(WindowName::HERO_UPGRADE_VIEW, hero(2));
  press("heroUpGrade/aotuBtn");
  server.say(U10110{.ret = 1});
  EXPECT_EQ(growth.selectList().size(), 2u) << "those who are chosen for the next one stay";

  server.heard();
  // The second round falls into the wait for the first answer, so one message goes out. After 11
  // seconds the request has been given up and a new one can be sent; the answer that follows
  // belongs to that one and empties the selection.
  feedAndAsk(), feedAndAsk();
  EXPECT_EQ(server.heard().size(), 1u);
  Loop::pass(11);
  feedAndAsk();
  EXPECT_EQ(server.heard().size(), 1u) << "the button works again";
  server.say(U10110{.ret = 1});
  EXPECT_THAT(growth.selectList(), IsEmpty()) << "what was given up shifts nothing";
}

TEST_F(Levels, WithoutAnAnswerTheBagTellsWhatHappened) {
  open(WindowName::HERO_UPGRADE_VIEW);
  press("heroUpGrade/aotuBtn"), press(levelBtn);
  // The bag changes arrive without the answer to the request itself. Once the wait is over, the
  // window has to show the hero as the bag knows him and to drop the chosen ones that were
  // deleted.
  server.say(U10102{.delList = {{1, {{2}, {3}, {4}}}}}, U10103{.upList = {{1, {card(target, purple, 2, 80)}}}});
  Loop::pass(11);
  EXPECT_TRUE(shows("2/150"));
  press(levelBtn);
  EXPECT_TRUE(shows("请选择吞噬武将")) << "they are gone";

  bag({purple, purple});
  open(WindowName::UPSTAR_VIEW);
  Loop::pass(1);
  EXPECT_TRUE(LoadingWindow::isLoading());
  Loop::pass(11);
  EXPECT_FALSE(LoadingWindow::isLoading()) << "the preview never came";
  press(starBtn);
  // Again the bag changes without an answer. The window goes on asking for level 1, that of a hero
  // without stars, until the wait ends, and then for level 9, that of one star.
  server.say(U10102{.delList = {{1, {{2}, {3}}}}},
             U10103{.upList = {{1, {{.id = 1, .baseId = purple, .starLev = 1, .quality = 4}}}}});
  EXPECT_TRUE(shows("升星所需等级：1级")) << "the answer may still come";
  Loop::pass(11);
  EXPECT_TRUE(shows("升星所需等级：9级"));
}

TEST_F(Levels, AtTheMansionsLevelItIsTheMansionThatIsMissing) {
  // A blue hero's 100 experience would pass the 99 that level 1 can hold, so the plan is empty
  // although there is fodder. The message has to name the mansion's limit, not a lack of heroes.
  mansion(1);
  bag({blue, blue});
  // VIP 11 is what the one-tap button asks for; below that it would give another message first.
  struct {
    uint32_t vipLev = 11;
  } vip;
  GameManager::playerVo.concat(vip);
  open(WindowName::HERO_UPGRADE_VIEW);
  press("heroUpGrade/autoUpLevBtn");
  EXPECT_TRUE(turnUntil([] { return shows("武将等级已达当前武将府的上限"); }));
}

TEST_F(Levels, WhoIsTappedIsSpared) {
  open(WindowName::HERO_UPGRADE_VIEW);
  press("heroUpGrade/aotuBtn");
  const auto* first = within<UpGradeHeroItem>(*LayerManager::windowLayer).at(0);
  ASSERT_TRUE(first && first->itemVo());
  const int32_t spared = first->itemVo()->id;
  // A tap on the head of somebody chosen takes him out, so two of the three are left.
  within<GoodsHead>(*first).at(0)->onClick();
  EXPECT_EQ(growth.selectList().size(), 2u);
  EXPECT_THAT(ids(growth.selectList()), testing::Not(testing::Contains(spared)));
}

TEST_F(Levels, LostExperienceIsToldWhereItBegins) {
  // Hero 2 gives exactly 100, so the target arrives at level 2. Where the mansion's level is 2
  // too, the question about lost experience holds the request back; at 3 the request goes out at
  // once.
  for (const auto& [level, asks] : {std::pair{2u, true}, {3u, false}}) {
    mansion(level), bag({blue}), hold(10);  // it takes him to the second level, for all his silver
    open(WindowName::HERO_UPGRADE_VIEW);
    press("heroUpGrade/aotuBtn"), press(levelBtn);
    Loop::pass(0.5);
    EXPECT_EQ(shows("多余的经验将消失"), asks) << level;
    EXPECT_EQ(server.heard().empty(), asks) << level;
    WindowManager::closeAllWindows();
  }
  mansion(2), bag({purple}), hold(1000);
  open(WindowName::HERO_UPGRADE_VIEW);
  // Chosen by hand, because the automatic selection leaves purple heroes out. His 1000 experience
  // raises the first question, and agreeing to it leads to a second one about his quality, still
  // before anything is sent.
  growth.setSelectList({hero(2)});
  press(levelBtn), Loop::pass(0.5);
  press("确 定"), Loop::pass(0.5);
  EXPECT_TRUE(shows("拥有紫、橙色武将")) << "somebody precious goes, too";
  EXPECT_THAT(server.heard(), IsEmpty());
}

TEST_F(Levels, OneTapRaisesAfterAQuestion) {
  struct Vip {
    uint32_t vipLev;
  };
  // In turn these lack the VIP level, the silver (9 where a level costs 10), a level to rise to
  // and somebody to devour. The last has everything and gets the question.
  const struct {
    std::vector<uint32_t> kinds;
    uint32_t vip, coin, lev;
    const char* says;
  } cases[] = {
      {{blue}, 10, 1000, 1, "此功能为VIP11才开放"},
      {{blue}, 11, 9, 1, "要购买所缺的"},
      {{blue}, 11, 1000, 150, "已经达到当前最高等级"},
      {{purple}, 11, 1000, 1, "暂时没有符合条件的武将可以吞噬哦"},
      {{green, blue, purple}, 11, 1000, 1, "您是否要进行一键升级"},
  };
  for (const auto& [kinds, vip, coin, lev, says] : cases) {
    bag(kinds, lev), hold(coin), GameManager::playerVo.concat(Vip{vip});
    open(WindowName::HERO_UPGRADE_VIEW);
    press("heroUpGrade/autoUpLevBtn");
    Loop::pass(0.5);
    EXPECT_TRUE(shows(says)) << says;
    // The binding names the member of the case itself, so the address tells which case it is. The
    // last question stays open for the presses after the loop.
    if (&says != &cases[4].says) WindowManager::closeAllWindows();
  }
  // Declining closes the question but not the window, and nothing is sent. Agreeing the second
  // time sends 2 and 3, and the purple hero 4 stays out.
  press("取消");
  EXPECT_TRUE(shows("heroUpGrade/chooseBg"));
  press("heroUpGrade/autoUpLevBtn");
  Loop::pass(0.5);
  press("确定");
  EXPECT_THAT(server.heard(), ElementsAre("P10110[1,[[2],[3]]]"));
}

TEST_F(Levels, QuickSelectionUnmarksBeforeItCounts) {
  bag({green, green, blue, blue, blue, blue, blue, blue, blue, blue, blue});
  open(WindowName::HERO_UPGRADE_SELECTED_VIEW);
  // Nine are blue and eight may be marked, so no place is free when the green ones are asked for.
  // Blue ones have to give way first, which leaves two green and six blue.
  press("全选蓝色"), press("全选绿色");  // the first of them has marked as many as may be
  press("heroUpGradeSelect/confirmBtn");
  EXPECT_EQ(growth.selectList().size(), 8u);
  EXPECT_THAT(ids(growth.selectList()), IsSupersetOf({2, 3})) << "the green ones";
  open(WindowName::HERO_UPGRADE_SELECTED_VIEW);
  EXPECT_THAT(FodderItem::marked, IsEmpty()) << "the next choice begins anew";
}

TEST_F(Levels, AToggleThatMarksNobodyGoesOut) {
  bag({green, green, green, green, green, green, green, green, purple});
  open(WindowName::HERO_UPGRADE_SELECTED_VIEW);
  // Eight green ones fill the places, so the toggle for purple marks nobody and goes out. Were it
  // to stay on, the second press on green would free the places and the purple hero would slip in.
  press("全选绿色"), press("全选紫色");
  EXPECT_TRUE(shows("最多吞噬显示8个"));
  press("全选绿色");
  press("heroUpGradeSelect/confirmBtn");
  EXPECT_THAT(growth.selectList(), IsEmpty()) << "nobody precious comes in where the plain ones have made room";
}

TEST_F(Levels, StarsTakeFreshCopiesButNeverTheHeroHimself) {
  bag({purple, green, purple, purple});
  // Hero 4 becomes level 7, so the automatic filling passes him over and takes 2 and 5, the two
  // purple ones still at level 1. He stays first in the list for a choice by hand.
  BagController::onUpdate({.upList = {{1, {card(4, purple, 7)}}}});
  stars.setTargetVo(*hero(target));
  stars.autoFill();
  EXPECT_FALSE(stars.isInGulpHeroDic(target));
  EXPECT_FALSE(stars.isInGulpHeroDic(4)) << "he was raised";
  EXPECT_TRUE(stars.isInGulpHeroDic(2) && stars.isInGulpHeroDic(5));
  EXPECT_EQ(ids(stars.getHeroList()).front(), 4) << "but may be chosen";
  bag({purple, purple, purple});
  stars.autoFill();
  // Three would fit but a star takes two, so one of them is left over.
  EXPECT_EQ(std::ranges::count_if(ids(stars.getHeroList()), [this](int32_t id) { return stars.isInGulpHeroDic(id); }), 2)
      << "the third can take somebody's place";
}

TEST_F(Levels, TheWheelKeepsItsPreviewWhileFodderIsChosen) {
  bag({purple, purple, purple});
  open(WindowName::UPSTAR_VIEW);
  server.say(U11590{.idx = target, .lev = 1, .starLev = 1});
  WindowManager::closeWindow(WindowName::UPSTAR_VIEW);
  stars.openUpdate = false;  // back from there
  // Not through open(), which would throw away the very message that must not be sent here: a
  // second request for the preview.
  WindowManager::openWindow(WindowName::UPSTAR_VIEW, hero(target));
  ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::UPSTAR_VIEW); }));
  EXPECT_THAT(server.heard(), IsEmpty()) << "he is still known";
}

TEST_F(Levels, ATapHoldsTheWheelForAMoment) {
  bag({purple, green});
  open(WindowName::UPSTAR_VIEW);
  server.say(U11590{.idx = target, .lev = 1, .starLev = 1});
  const auto* stage = within<UpStarStage>(*LayerManager::windowLayer).at(0);
  ASSERT_TRUE(stage);
  // Compares the place of one item before and after a tenth of a second, so asking also moves time
  // on.
  const auto turns = [stage] {
    const float before = stage->items().front()->x();
    Loop::pass(0.1);
    return stage->items().front()->x() != before;
  };
  EXPECT_FALSE(turns());
  Loop::pass(2);
  EXPECT_TRUE(turns());
  // The tap stops the wheel as the arrival of the preview did, and within two seconds it turns
  // again by itself.
  tap(stage->toStage(UpStarStageUi::wheel + Point{70, 70}));
  EXPECT_FALSE(turns());
  Loop::pass(2);
  EXPECT_TRUE(turns());
  press(starBtn);
  EXPECT_TRUE(shows("请选择吞噬武将")) << "one of two places is empty";
  EXPECT_THAT(server.heard(), IsEmpty());
}

TEST_F(Levels, WhoIsChosenForAStarIsWhoGoes) {
  bag({purple, purple, purple, purple});
  open(WindowName::UPSTAR_VIEW);
  server.say(U11590{.idx = target, .lev = 1, .starLev = 1});
  const std::vector<int32_t> offered = ids(stars.getHeroList());
  // Four are offered for two places, so somebody is free. The search runs on the stored list
  // because its iterator is used until the end of the test.
  const auto other = std::ranges::find_if(offered, [this](int32_t id) { return !stars.isInGulpHeroDic(id); });
  ASSERT_NE(other, offered.end());
  // The place to change is set before the choosing window opens; its button then puts the marked
  // hero there and leads back to the star window.
  stars.targetGulpIndex = 0;
  WindowManager::openWindow(WindowName::UPCHANGEHERO_VIEW, {}, WindowName::UPSTAR_VIEW);
  ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::UPCHANGEHERO_VIEW); }));
  FodderItem::marked = {*other};
  press("upChangeHero/changeBtn");
  ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::UPSTAR_VIEW); }));
  EXPECT_TRUE(stars.isInGulpHeroDic(*other));
}

TEST_F(Levels, TheWheelTurnsForItsOwnHeroOnly) {
  bag({purple, purple, purple});
  open(WindowName::UPSTAR_VIEW);
  // Puts hero 4 in the first place by hand, so that an automatic filling set off by a preview
  // would be noticed.
  stars.setGulpHero(0, *hero(4));
  server.say(U11590{.idx = 2, .lev = 1, .starLev = 1});
  EXPECT_EQ(stars.gulpHero(0), hero(4)) << "somebody else's preview fills no place anew";

  press(starBtn), press(starBtn);
  EXPECT_EQ(server.heard().size(), 1u);
  WindowManager::closeWindow(WindowName::UPSTAR_VIEW);
  // The window now belongs to hero 2 while the request for the target is open. Its success must
  // not start the celebration here.
  WindowManager::openWindow(WindowName::UPSTAR_VIEW, hero(2));
  server.say(U10140{.ret = 1});
  Loop::pass(10);
  EXPECT_FALSE(shows("点击任意地方继续")) << "it was about the hero before";

  WindowManager::closeWindow(WindowName::UPSTAR_VIEW);
  open(WindowName::UPSTAR_VIEW);
  press(starBtn);
  server.say(U10140{.ret = 1}, U10103{.upList = {{1, {{.id = 1, .baseId = purple, .lev = 1, .starLev = 1, .quality = 4}}}}});
  // Long enough for the celebration to begin and not to end. After the reopening nothing of it may
  // be left, but the star has been gained, so level 9 is asked for.
  Loop::pass(3);
  WindowManager::closeWindow(WindowName::UPSTAR_VIEW);
  Loop::pass(10);
  open(WindowName::UPSTAR_VIEW);
  EXPECT_FALSE(shows("点击任意地方继续")) << "closed in the middle";
  EXPECT_TRUE(shows("升星所需等级：9级"));
}
