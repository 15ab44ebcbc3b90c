/*
 * Checks the tip that pops up for an item: its texts, where it lands, what closes it, which stages
 * it leads to and when it can be shown to others. The fixture fills the goods, stage and chapter
 * tables with a few rows, and the tests read the result back from the layers and the words on
 * stage. Tips, bag and windows are shared by the whole program, so a test's steps build on one
 * another and their order matters. Time is moved by hand before a touch, because a tip ignores
 * touches that come too soon after it opens.
 */
#include <gmock/gmock.h>

#include "game/goods/BagManager.h"
#include "game/tables/Battle.h"
#include "game/tables/Campaign.h"
#include "game/tips/TipsManager.h"
#include "game/tips/TipsTexts.h"
#include "game/ui/GameTab.h"
#include "game/window/names/Common.h"
#include "game/window/names/Match.h"
#include "tests/support/Client.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;

namespace {
struct Tips : Client {
  Tips() {
    // Item 2 drops in stages 101 and 102, which are filled in below; item 3 names stage 999, which
    // has no row and so stands for an unknown one.
    goodsData.fill({{.baseId = 1, .name = "关羽", .goodsType = 1, .quality = 5, .describe = "义薄云天"},
                    {.baseId = 2, .name = "青龙刀", .goodsType = 3, .quality = 5, .dropSource = "{101,2},{102,2}"},
                    {.baseId = 3, .name = "青龙刀碎片", .goodsType = 9, .quality = 5, .dropSource = "{999,3}"}});
    levelData.fill({{.stepId = 101, .stepName = "桃园", .chapterId = 1, .type = 1},
                    {.stepId = 102, .stepName = "涿郡", .chapterId = 1, .type = 1}});
    chapterData.fill({{.chapterId = 1, .type = 1, .chapterName = "第一章：桃园结义"}});
    TipsManager::init();
  }
  ~Tips() override {
    GameDataManager::disposeGameData();
    goodsData.fill({});
  }

  // A new object at each call: two items made from one row share their baseId but not their
  // identity or id.
  static Ref<GoodsItemVo> item(int32_t baseId) { return make<GoodsItemVo>(goodsData.row(baseId)); }
  // Counts on the tip being the first child of the UI layer.
  static Rect tip() { return LayerManager::uiLayer->child(0).bounds(); }
  // Clicks the button directly, with no touch on the stage, so the rule that the next touch closes
  // a tip does not come into it.
  static void press(const std::string& name) {
    auto* button = dynamic_cast<SpriteButton*>(findShown(screen->stage(), name));
    ASSERT_TRUE(button) << name;
    button->click({});
  }
  static void touchAfter(Milliseconds time, Point at) {
    Clock::pass(time);
    tap(at);
  }
};
}  // namespace

TEST_F(Tips, TellAttributesPolishAndBonds) {
  GoodsItemVo glaive = *item(2);
  glaive.stored.attr = {.hpMax = 5, .atk = 4, .def = 0, .critpoint = 2, .blockpoint = 1};
  glaive.isClone = true;
  // Type 3 has no value and type 9 has no name, so neither gets a line. The others come out from
  // type 4 down to type 1, not as they are stored.
  glaive.currentPolishVo = {
      {.type = 1, .value = 9}, {.type = 2, .value = 8}, {.type = 3}, {.type = 9, .value = 7}, {.type = 4, .value = 6}};
  EXPECT_THAT(TipsTexts::attributes(glaive), ElementsAre("兵力 : 5", "攻击 : 4", "格挡 : 1", "暴击 : 2"));
  EXPECT_THAT(TipsTexts::polish(glaive), ElementsAre("暴击 : 6", "攻击 : 8", "兵力 : 9"));
  glaive.extLev = 3, glaive.starLev = 2;
  EXPECT_EQ(TipsTexts::title(glaive), "青龙刀 +3 （2星）");

  unitData.fill({{.heroId = 1, .name = "关羽"}, {.heroId = 4, .name = "关平"}});
  // The first number is the hero, the second the item. Three rows concern item 2, and the two that
  // read alike become one line; the last row is about item 5 and must not appear.
  unionEqm.fill({{1, 2, 1, "冷艳锯", "攻击"}, {1, 2, 2, "冷艳锯", "攻击"}, {4, 2, 1, "传家", "防御"}, {4, 5, 1, "其他", ""}});
  unionHero.fill({{1, 1, "4", "父子", "格挡"}, {1, 2, "4", "父子", "格挡"}});
  EXPECT_EQ(TipsTexts::bonds(glaive), "装备联携：<br>【关羽】冷艳锯 攻击<br>【关平】传家 防御") << "each line once";
  // Hero bonds, unlike those of equipment, are not merged: two equal rows give two lines.
  EXPECT_EQ(TipsTexts::bonds(*item(1)), "武将联携：<br>【父子】格挡<br>【父子】格挡");
  EXPECT_EQ(TipsTexts::bonds(*item(3)), "");
}

TEST_F(Tips, StayOnTheScreenWhereverTheyOpen) {
  const Rect screen = GameManager::viewRect;
  // Corners and edges, where a tip drawn simply at its point would run off the screen.
  for (const Point at : {Point{0, 0}, {600, 100}, {1137, 5}, {5, 639}, {1137, 639}}) {
    TipsManager::showTip({.item = item(2), .at = at});
    // The empty name stands for the tip as it opens; then its list is opened and shut again, as
    // each changes its size.
    for (const char* toggled : {"", "tips_QuickGetBtn", "tips_BackBtn"}) {
      if (*toggled) press(toggled);
      EXPECT_TRUE(screen.contains(tip())) << at.x << "," << at.y << " " << toggled;
      // A new tip replaces the one before, so there is still one child after several openings.
      EXPECT_EQ(LayerManager::uiLayer->count(), 1u);
    }
    // To fit, a tip may move left of its point but not right of it.
    EXPECT_LE(tip().x, at.x);
  }
  GoodsItemVo endless = *item(1);
  for (int i = 0; i < 200; ++i) endless.describe += "滚滚长江东逝水，";
  TipsManager::showTip({.item = make<GoodsItemVo>(endless)});
  EXPECT_TRUE(screen.contains(tip()));
}

TEST_F(Tips, CloseWithTheNextTouchButNotWithTheirOwnButtons) {
  const Ref<GoodsItemVo> glaive = item(2);
  // Opens the tip anew for each trial, so the time counts from that opening.
  const auto isOpenAfter = [&](Milliseconds time, Point at) {
    TipsManager::showTip({.item = glaive, .at = {100, 100}});
    touchAfter(time, at);
    return TipsManager::isOpen();
  };
  // Fills the screen behind the tip, so that a tap beside the tip still lands on something.
  Quad& window = LayerManager::windowLayer->add(make<Quad>(1138.f, 640.f));
  // Too soon at 150 ms, late enough at 250 ms: the limit lies somewhere between.
  EXPECT_TRUE(isOpenAfter(150, {900, 600}));
  EXPECT_FALSE(isOpenAfter(250, {900, 600}));
  EXPECT_FALSE(isOpenAfter(250, {110, 110})) << "on its own ground";
  TipsManager::showTip({.item = glaive, .at = {100, 100}});
  auto& button = dynamic_cast<Sprite&>(*findShown(screen->stage(), "tips_QuickGetBtn"));
  // Gives the button ground to be hit; the tap at 60,20 falls within these 130 by 48.
  button.add(make<Quad>(130.f, 48.f));
  touchAfter(250, button.toStage(Point{60, 20}));
  EXPECT_TRUE(TipsManager::isOpen());
  EXPECT_TRUE(shows("第一章 : 涿郡"));
  window.removeFromParent();
  GameDataManager::disposeGameData();
  EXPECT_FALSE(TipsManager::isOpen()) << "another player may log in";
  TipsManager::showTip({.item = item(2)});
  App::gameBus.sendMsg(GameTab::TAB_EVENT, 1);
  EXPECT_FALSE(TipsManager::isOpen()) << "what it describes is out of sight";
}

TEST_F(Tips, LeadToTheStagesThatAreOpen) {
  // Static because the methods of a local class cannot use the ordinary variables of the function
  // around it.
  static Value opened;
  struct Campaign : BaseWindow {
    void open() override { opened = openData(); }
  };
  // Stands in for the real match window and keeps just what it was opened with.
  WindowManager::regist({.windowName = WindowName::MATCH_VIEW}, [] { return Ref<BaseWindow>(make<Campaign>()); });
  TipsManager::isStageOpen = [](int32_t stage) { return stage == 101; };
  TipsManager::showTip({.item = item(2)});
  press("tips_QuickGetBtn");
  // What is found by its words is the label; the button that takes the click is its parent.
  const auto go = [](const char* stage) { dynamic_cast<SpriteButton&>(*findShown(screen->stage(), stage)->parent()).click({}); };
  // Stage 102 is not open: the player gets a message, and the tip stays for another choice.
  go("第一章 : 涿郡");
  EXPECT_TRUE(shows("此关卡尚未开启"));
  EXPECT_TRUE(TipsManager::isOpen());
  go("第一章 : 桃园");
  EXPECT_FALSE(TipsManager::isOpen());
  // The stage's id comes first in what the window is opened with.
  EXPECT_EQ(opened.at(0).to<int>(), 101);
  TipsManager::showTip({.item = item(3)});
  // The link closed the tip before, so this one starts with its list shut.
  EXPECT_FALSE(shows("获取途径"));
  press("tips_QuickGetBtn");
  EXPECT_TRUE(shows("未知关卡"));
  TipsManager::showTip({.item = item(2)});
  EXPECT_TRUE(shows("第一章 : 桃园")) << "the list stays open for the next item of a kind";
  // Hides the list even though it was open in the tip this one replaces.
  TipsManager::showTip({.item = item(2), .isShowGet = false});
  EXPECT_FALSE(shows("获取途径"));
}

TEST_F(Tips, ShowOnlyThePlayersOwnToOthers) {
  const auto offers = [](const Ref<GoodsItemVo>& item, bool isShowGet = true) {
    TipsManager::showTip({.item = item, .isShowGet = isShowGet});
    return shows("tips_ShowGoodsBtn");
  };
  const Ref<GoodsItemVo> mine = item(1), lord = make<GoodsItemVo>(BaseGoodsItem{.baseId = 9, .name = "主公甲"});
  mine->id = 70;
  // Nothing is in the bag yet, so having an id is not enough.
  EXPECT_FALSE(offers(mine));
  bagManager.heroDic[70] = mine, bagManager.heroDic[71] = lord;
  bagManager.equipChipDic[5] = item(3);
  lord->id = 71;
  bagManager.playerItemVo = lord;
  EXPECT_TRUE(offers(mine));
  EXPECT_FALSE(offers(mine, false));
  EXPECT_FALSE(offers(item(1))) << "another player's";
  EXPECT_TRUE(offers(item(3))) << "of pieces any will do";
  EXPECT_TRUE(offers(lord));
  // heroDic still holds the first lord under 71, but he is no longer the player's own, and that
  // decides.
  bagManager.playerItemVo = make<GoodsItemVo>(BaseGoodsItem{.name = "主公乙"});
  EXPECT_FALSE(offers(lord));
}

TEST_F(Tips, PraiseOnlyWhatWasSent) {
  const auto choose = [](const char* button) {
    // Clears older messages, so that shows() can find only what this press brings up.
    LayerManager::messageLayer->removeAll();
    press(button);
  };
  // Two objects of one kind: `shown` is what the window is about, `own` is what the player will
  // have.
  const Ref<GoodsItemVo> shown = item(2), own = item(2);
  WindowManager::openWindow(WindowName::TIPS_ALERT_VIEW, shown);
  choose("common/tips/allianceBtn");
  EXPECT_TRUE(shows("请先加入联盟"));
  EXPECT_TRUE(WindowManager::isOpen(WindowName::TIPS_ALERT_VIEW));
  choose("common/tips/worldBtn");
  EXPECT_FALSE(shows("您已经把物品展示到世界频道")) << "the player has none";
  EXPECT_FALSE(WindowManager::isOpen(WindowName::TIPS_ALERT_VIEW));

  own->id = 7, own->packagesType = PackageType::EQUIP;
  bagManager.equipDic[7] = own;
  ScriptedServer server;
  GameManager::alliance.clan = {1, "dev", 2};
  TipsManager::showTip({.item = shown});
  WindowManager::openWindow(WindowName::TIPS_ALERT_VIEW, shown);
  EXPECT_FALSE(TipsManager::isOpen());
  choose("common/tips/allianceBtn");
  EXPECT_TRUE(shows("您已经把物品展示到联盟频道"));
  // The 7 is the id of `own`, though the window was opened with `shown`: what is sent is the
  // player's own item of that kind.
  EXPECT_THAT(server.heard(), ElementsAre("P10106[2,3,7]"));
}
