/*
 * Drives the window manager, the alerts, the loading and login notices and the text markup through
 * a client without a player. The small windows below write to one shared string: a letter when
 * built, a bracket with their data when opened, and a closing bracket when cleared. One literal
 * can therefore check the order of building, opening and clearing. The fixture registers these
 * windows by name and empties the string last, so every test in it starts with a blank record.
 * Opening may wait for atlases, and those tests turn the loop themselves.
 */
#include "game/assets/Asset.h"
#include "game/assets/ModuleAssetManager.h"
#include "game/core/GameEvent.h"
#include "game/goods/ClientTools.h"
#include "game/shop/PriceAlerts.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/TextUtils.h"
#include "game/ui/UITools.h"
#include "game/window/Alert.h"
#include "game/window/LoadingWindow.h"
#include "game/window/LoginAlert.h"
#include "game/window/NotTipsManager.h"
#include "game/window/TabWindow.h"
#include "game/window/names/Common.h"
#include "tests/support/Client.h"

namespace {
// It outlives each test, as do the manager's static registrations, so what one test leaves here
// would be read by the next.
std::string heard;

// Opened with "1" and then cleared, the window for 'a' leaves "a(1)". Without data only the
// bracket is written, because there is nothing to convert to a string.
template <char Name>
struct Letter : BaseWindow {
  Letter() : BaseWindow({.w = 300, .h = 200}) { heard += Name; }
  void open() override { heard += std::string("(") + (openData().isNothing() ? "" : openData().template to<std::string>()); }
  void clear() override { heard += ")"; }
};

// The override replaces the one that writes the bracket. It asks for another window while the
// manager is still busy opening this one.
struct OpensAnother : Letter<'x'> {
  void open() override { WindowManager::openWindow("b"); }
};
// The window is already closed again when the manager's call to open() returns.
struct ClosesItself : Letter<'y'> {
  void open() override { WindowManager::closeWindow("y"); }
};
// Clearing runs while the manager is putting windows away, so this request for a new one arrives
// in the middle of that.
struct OpensAnotherAtItsEnd : Letter<'z'> {
  void clear() override { WindowManager::openWindow("b"); }
};

struct Page : BaseWindow {
  Page() : BaseWindow({.back = true, .w = 300, .h = 200}) {
    // The quads give both buttons an area of 20 by 20 that a finger can hit, which the test of the
    // back key depends on.
    for (BitmapButton* button : {closeBtn(), backBtn()}) button->add(make<Quad>(20.f, 20.f));
  }
};

// AT_CLOSE gives up the object when its window closes, and the next opening builds a new one.
// AT_LOG_OFF keeps the same object until all windows are disposed.
template <class Window>
void regist(std::string_view name, WindowConfig::Release release = WindowConfig::Release::AT_CLOSE) {
  WindowManager::regist({.windowName = name, .release = release}, [] { return Ref<BaseWindow>(make<Window>()); });
}

struct Windows : Client {
  void SetUp() override {
    regist<Letter<'a'>>("a", WindowConfig::Release::AT_LOG_OFF), regist<Letter<'b'>>("b"), regist<OpensAnother>("x");
    regist<ClosesItself>("y"), regist<OpensAnotherAtItsEnd>("z", WindowConfig::Release::AT_LOG_OFF);
    Alert::init();
    PriceAlert::init();
    heard.clear();
  }
};
}  // namespace

TEST_F(Windows, OneIsOpenUnlessItMayStayBeneath) {
  WindowManager::openWindow("a", "1");
  WindowManager::openWindow("b", "2");
  // The closing bracket of a stands before the letter b: the old window is cleared before the next
  // one is even built.
  EXPECT_EQ(heard, "a(1)b(2");
  Alert::showMsg("sure?");
  EXPECT_TRUE(WindowManager::isOpen("b"));
  EXPECT_EQ(WindowManager::targetWindow(), WindowName::ALERT_VIEW_1);
  EXPECT_EQ(LayerManager::windowLayer->count(), 3u);  // b, the dark, the alert
  WindowManager::openWindow("a", "3");
  WindowManager::openWindow("a", "4");
  // Opening a window that is already open hands it the new data, so the later "4" replaces "3".
  EXPECT_EQ(WindowManager::view<BaseWindow>("a")->openData().to<std::string>(), "4");
}

TEST_F(Windows, MayOpenAndCloseOthersAndThemselvesWhileTheyOpen) {
  WindowManager::openWindow("x");
  EXPECT_TRUE(WindowManager::isOpen("b"));
  // x is registered with AT_CLOSE, so being replaced from inside its own open() has also released
  // its view.
  EXPECT_EQ(WindowManager::getWindowView("x"), nullptr);
  WindowManager::openWindow("y");
  EXPECT_EQ(WindowManager::targetWindow(), "");
  EXPECT_EQ(LayerManager::windowLayer->count(), 0u);
}

TEST_F(Windows, StandInTheMiddleByTheirFrames) {
  WindowManager::openWindow("a");
  BaseWindow& window = *WindowManager::view<BaseWindow>("a");
  // The place is cut to whole units. In a view of 1138 by 640, a frame of 300 by 200 would stand
  // at 419, 220.
  const Point place{std::trunc((GameManager::viewRect.w - 300) / 2), std::trunc((GameManager::viewRect.h - 200) / 2)};
  EXPECT_EQ(Point(window.x(), window.y()), place);
  // The quad is far larger than the frame. If the place came from the contents, the second opening
  // would put the window elsewhere. The reference stays valid through the closing because a is
  // kept until log off.
  window.add(make<Quad>(2000, 2000));
  WindowManager::closeWindow("a");
  WindowManager::openWindow("a");
  EXPECT_EQ(Point(window.x(), window.y()), place);
}

TEST_F(Windows, AreAllGoneAfterLogOffAndOpenAgain) {
  WindowManager::openWindow("z");
  // Clearing z asks for b in the middle of the disposal, and still no window may be left as the
  // target. The opening afterwards shows that the manager takes requests again.
  WindowManager::disposeAllWindow();
  EXPECT_EQ(WindowManager::targetWindow(), "");
  WindowManager::openWindow("b");
  EXPECT_TRUE(WindowManager::isOpen("b"));
}

TEST_F(Windows, OneThatIsCalledOffWhileItLoadsKeepsItsAtlasesForTheNextTime) {
  const std::string atlas = Asset::url + "ui/nowhere" + Asset::SUFFIX;
  bool battle = false;
  WindowManager::regist({.windowName = "fight", .assetsName = "nowhere"}, [] { return Ref<BaseWindow>(make<Letter<'f'>>()); });
  WindowManager::setGuard("fight", [&] { return battle; });
  WindowManager::openWindow("fight");
  // The atlas has time to load, but the guard still answers false, so the window is not even
  // built.
  Loop::pass(0.2);
  EXPECT_EQ(heard, "");
  battle = true;
  WindowManager::openWindow("fight");
  // No turn of the loop lies between the opening and this check. The window can only be there at
  // once because its atlas was kept from the first attempt.
  EXPECT_EQ(heard, "f(");
  EXPECT_TRUE(ModuleAssetManager::instance().hasAsset(atlas));
  WindowManager::disposeAllWindow();
  EXPECT_FALSE(ModuleAssetManager::instance().hasAsset(atlas));
}

TEST_F(Windows, GoBackTheWayTheyCame) {
  WindowManager::openWindow("a", "1");
  // The third argument names the window to go back to. Going back restores both the data and the
  // back window that b had.
  WindowManager::openWindow("b", "2", "a");
  WindowManager::openWindow("x", {}, "b");
  WindowManager::openBackWindow("b");
  EXPECT_EQ(WindowManager::view<BaseWindow>("b")->openData().to<std::string>(), "2");
  EXPECT_EQ(WindowManager::view<BaseWindow>("b")->backWindow(), "a");
  WindowManager::openBackWindow("a");
  EXPECT_EQ(WindowManager::view<BaseWindow>("a")->openData().to<std::string>(), "1");
  // Data given on the way back replaces what was remembered, so the next return without data finds
  // "3" and not "1".
  WindowManager::openBackWindow("a", "3");
  WindowManager::openBackWindow("a");
  EXPECT_EQ(WindowManager::view<BaseWindow>("a")->openData().to<std::string>(), "3");
}

TEST_F(Windows, ReopenTwoStepsBackAsTheyWere) {
  regist<Letter<'c'>>("c");
  WindowManager::openWindow("c", "1");
  WindowManager::openWindow("b", "2", "c");
  WindowManager::openWindow("a", {}, "b");
  // The object of c is gone, so the "1" it is reopened with must have been kept outside the
  // window.
  EXPECT_EQ(WindowManager::getWindowView("c"), nullptr);
  for (const char* name : {"b", "c"}) WindowManager::openBackWindow(name);
  EXPECT_EQ(WindowManager::view<BaseWindow>("c")->openData().to<std::string>(), "1");
}

TEST_F(Windows, ShowTheTabThatWasChosenLast) {
  struct Panel : TabPanel {
    void panelRefresh() override {}
  };
  // A local class can't use automatic variables of the function around it, so these two are
  // static. The choice also outlives the window, which is released when it closes.
  static int chosen = 0;
  static const std::vector<TabWindow::Page> pages{{"", TabWindow::panel<Panel>}, {"", TabWindow::panel<Panel>}};
  struct Tabs : TabWindow {
    Tabs() : TabWindow(pages, chosen) {}
    using TabWindow::tab;
  };
  regist<Tabs>("tabs");
  WindowManager::openWindow("tabs", 1);
  EXPECT_EQ(chosen, 1);
  WindowManager::view<Tabs>("tabs")->tab().setIndex(0);
  WindowManager::openWindow("b", {}, "tabs");
  // The window was first opened with 1, but tab 0 was chosen after that. Coming back must not
  // apply the old opening data again.
  WindowManager::openBackWindow("tabs");
  EXPECT_EQ(chosen, 0);
}

TEST_F(Windows, DontGoRoundInACircle) {
  WindowManager::openWindow("a", "1");
  WindowManager::openWindow("b", "2", "a");
  WindowManager::openWindow("a", "3", "b");
  EXPECT_EQ(WindowManager::view<BaseWindow>("a")->openData().to<std::string>(), "3");
  EXPECT_EQ(WindowManager::view<BaseWindow>("a")->backWindow(), "") << "it lay further back already";
  regist<Letter<'c'>>("c", WindowConfig::Release::AT_LOG_OFF);
  WindowManager::openWindow("b", "4", "a");
  WindowManager::openWindow("c", {}, "b");
  // The way is a, b, c, and b is on it already. It is cut back to that place, so b leads to a and
  // not to c, and going back can't swing between the two for ever.
  WindowManager::openWindow("b", "5", "c");
  EXPECT_EQ(WindowManager::view<BaseWindow>("b")->backWindow(), "a");
}

TEST_F(Windows, TheBackKeyLeadsWhereAFingerCouldGo) {
  regist<Page>("p"), regist<Page>("q");
  const auto back = [] { return WayBack::take(screen->stage()); };
  WindowManager::openWindow("p");
  WindowManager::openWindow("q", {}, "p");
  // The veil covers a stage of 1138 by 640, so no finger could reach the buttons of q, and the key
  // is refused as well.
  Quad& veil = LayerManager::loadingLayer->add(make<Quad>(1138.f, 640.f));
  EXPECT_FALSE(back()) << "something lies over it";
  veil.removeFromParent();
  EXPECT_TRUE(back());
  EXPECT_EQ(WindowManager::targetWindow(), "p");
  EXPECT_TRUE(back());
  EXPECT_EQ(WindowManager::targetWindow(), "");
  EXPECT_FALSE(back());
}

TEST_F(Windows, OneStillLoadingAtLogOffNeverOpens) {
  WindowManager::regist({.windowName = "slow", .assetsName = "nowhere"}, [] { return Ref<BaseWindow>(make<Letter<'s'>>()); });
  WindowManager::openWindow("slow");
  // Asking twice while the atlas loads must not leave a second request that survives the log off.
  WindowManager::openWindow("slow");
  EXPECT_EQ(heard, "");
  WindowManager::disposeAllWindow();
  Loop::pass(0.2);
  EXPECT_EQ(heard, "");
  WindowManager::openWindow("slow");
  Loop::pass(0.2);
  EXPECT_EQ(heard, "s(");
}

TEST_F(Windows, AQuestionHasThreeAnswers) {
  Object owner;
  // The letter is captured by value, since the answer is called after this function has returned.
  const auto says = [&](char letter) { return Alert::Answer{&owner, [letter] { heard += letter; }}; };
  const auto ask = [&] { Alert::showMsg("sure?", says('y'), {.okLabel = "ok", .cancel = says('n'), .close = says('x')}); };
  ask(), tap("ok");
  ask(), tap("取消");
  // Closing the window without a button is the third answer, separate from cancel.
  ask(), WindowManager::view<BaseWindow>(WindowName::ALERT_VIEW_1)->closeThis();
  EXPECT_EQ(heard, "ynx");
}

TEST_F(Windows, AnAnswerMayAskAgainAndASilencedQuestionIsYes) {
  Object owner;
  Alert::showMsg("first", {&owner, [] { Alert::showMsg("second", {}, {.okLabel = "yes"}); }},
                 {.okLabel = "ok", .notTips = Alert::SHOP_UPDATE});
  for (int i = 0; i < 3; ++i) {
    tap("本次登陆不再提示");
    // Three taps give on, off, on, so the question ends up silenced.
    EXPECT_EQ(NotTipsManager::getNoTips(Alert::SHOP_UPDATE), i != 1) << "a second tap takes it back";
  }
  // The answer opens the second question while the first is still being closed, and that closing
  // must not take the new one with it.
  tap("ok");
  EXPECT_TRUE(shows("second"));
  Alert::closeAlert();
  int yes = 0;
  // Being silenced, the question isn't shown and its ok answer runs at once. After the game data
  // is disposed it is asked again, and the count stays at 1.
  Alert::showMsg("first", {&owner, [&] { ++yes; }}, {.okLabel = "ok", .notTips = Alert::SHOP_UPDATE});
  EXPECT_EQ(yes, 1);
  GameDataManager::disposeGameData();
  Alert::showMsg("first", {&owner, [&] { ++yes; }}, {.okLabel = "ok", .notTips = Alert::SHOP_UPDATE});
  EXPECT_EQ(yes, 1);
}

TEST_F(Windows, AQuestionHidesTheWaitingAndGivesItBack) {
  LoadingWindow::open("wait");
  LoginAlert::show("leave?", {}, LoginAlert::Cancel{});
  EXPECT_FALSE(shows("wait"));
  // It returns true because there was a question to answer. Only then do the waiting words come
  // back.
  EXPECT_TRUE(LoginAlert::answer(false));
  EXPECT_TRUE(shows("wait"));
  LoadingWindow::close();
}

TEST_F(Windows, WhoCantPayIsOfferedMoreByTheSameKindOfAlert) {
  ClientTools::stock.foodPurchases = 1;
  int paid = 0;
  Object owner;
  Alert::showRes("a feast", GoodsType::FOOD, 100, {&owner, [&] { ++paid; }});
  tap("购买");
  EXPECT_TRUE(WindowManager::isOpen(WindowName::ALERT_VIEW_3));
  EXPECT_FALSE(shows("a feast"));
  // Agreeing to the price doesn't call the answer while the food is short. The offer has taken the
  // place of the question.
  EXPECT_EQ(paid, 0);
  GameDataManager::disposeGameData();
}

TEST_F(Client, ALiftedFingerIsAnsweredUnlessTheScreenIsLocked) {
  Object owner;
  int clicks = 0;
  App::gameBus.registerMsg(BattleMsg::SCENE_CLICK, {&owner, [&] { ++clicks; }});
  const Ref<Quad> field = make<Quad>(100, 100);
  LayerManager::cityLayer->add(field);
  tap({50, 50});
  LayerManager::lockScreen(true);
  tap({50, 50});
  // The lock belongs to the layers and not to this test, so it has to be lifted again for those
  // that follow.
  LayerManager::lockScreen(false);
  EXPECT_EQ(clicks, 1);
  field->removeFromParent();
}

TEST(TextUtils, GroupsBecomeColourAndNamesNeverMarkup) {
  // The first word of a group is its kind, the second its colour, and the last field is what is
  // shown, so the 3 before 魏 is dropped. Roles and npcs are also underlined. Spaces and stray
  // braces vanish, unknown kinds and an item with too few fields give nothing, and a role without
  // a name gives an empty coloured text.
  const std::pair<const char*, const char*> cases[] = {
      {"恭 喜{string, #3feb23, ABC}", "恭喜<font color='#3feb23'>ABC</font>"},
      {"{role,#fff,1001,dev,2,<b>}x", "<u><font color='#fff'>&lt;b&gt;</font></u>x"},
      {"a{string,#fff,X}c{d", "a<font color='#fff'>X</font>cd"},
      {"{clan,#fff,3,魏}{npc,#fff,曹操}", "<font color='#fff'>魏</font><u><font color='#fff'>曹操</font></u>"},
      {"{role,#fff}{item,1}{nobody,1}{}}{", "<u><font color='#fff'></font></u>"},
  };
  for (const auto& [text, html] : cases) EXPECT_EQ(TextUtils::changeSystemStr(text).markup(), html);
}
