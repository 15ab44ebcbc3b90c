/*
 * Drives the icons and the lord's figures on the main screen by messages on the game bus, then
 * checks them through MainFacade and through what is shown. Which icons stand depends on the
 * lord's level and on the unlock table that the suite fills in, so a test changes the level by
 * letting another Lord enter and then posts a message that places icons. Logging on and off is
 * done by opening and closing the whole UI, and some tests do so again midway to see what
 * survives.
 */
#include <gmock/gmock.h>

#include "features/hud/MainFacade.h"
#include "features/hud/MainIconClickManager.h"
#include "features/hud/MainIconItem.h"
#include "features/hud/MainIconRule.h"
#include "game/core/GameEvent.h"
#include "game/core/ServerClock.h"
#include "game/window/SystemOpen.h"
#include "game/window/names/City.h"
#include "tests/support/Client.h"
#include "tests/support/Lord.h"
#include "tests/support/TestFiles.h"

using testing::ElementsAre;
using namespace MainIconId;

namespace {
struct MainUi : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    // The static keeps init to a single run, even if the set-up of the suite is run again in the
    // same process.
    static const bool once = (MainFacade::init(), true);
    static_cast<void>(once);
    // The last number is the level from which a feature is open. The tests lean on these: 2, 9, 20
    // and 40 are the steps they stand just below or upon.
    systemOpen.fill({{SystemOpenType::BUILDLISTICON, "", 2},
                     {SystemOpenType::MAILICON, "", 9},
                     {SystemOpenType::STRIVE, "", 20},
                     {SystemOpenType::WORLD_BOSS, "", 40}});
    // The three icons left out keep whatever a tap on them does otherwise; one of them,
    // ZHENGBAICON2, is tapped below to open its window of child icons.
    for (const MainIconVo& icon : MainIconRule::all()) {
      if (icon.iconId == DAILY_ACTIVE || icon.iconId == ZHENGBAICON2 || icon.iconId == EXPLORE) continue;
      MainIconClickManager::bind(icon.iconId, [] { done.push_back("opened"); });
    }
  }
  void SetUp() override { logIn(); }
  void TearDown() override {
    logOff();
    GameDataManager::disposeGameData();
    // One test resizes the view, so it is put back here for those that follow.
    GameManager::viewRect = {0, 0, 1138, 640};
  }
  // The second message finds the UI already open, so each test that logs in this way also covers
  // an opening that is repeated.
  static void logIn(const Lord& lord = {}) {
    lord.enter();
    App::gameBus.sendMsg(MainMsg::OPEN_MAIN_TOTAL_UI);
    App::gameBus.sendMsg(MainMsg::OPEN_MAIN_TOTAL_UI);
  }
  static void logOff() {
    App::gameBus.sendMsg(MainMsg::CLOSE_MAIN_TOTAL_UI);
    WindowManager::disposeAllWindow();
  }
  // The types are deduced from the message alone. The data is kept out of deduction, so a literal
  // or a braced list converts to what the message carries, as in {.end = ServerTime{1090}}.
  template <class... Data>
  static void post(const Msg<Data...>& message, const std::type_identity_t<Data>&... data) {
    App::gameBus.sendMsg(message, data...);
  }
  static bool placed(int icon) { return MainFacade::getIconItem(icon)->onStage(); }
  static int num(int icon) { return MainFacade::getIconItem(icon)->iconNum(); }

  // Static because the click handlers are bound once for the suite and have no fixture to write
  // to. It outlives a single test, so whoever reads it clears it first.
  static inline std::vector<std::string> done;
};
}  // namespace

TEST_F(MainUi, AnIconStandsOnceItsLevelAndItsFeatureAreThere) {
  logOff();
  logIn({.lev = 1});
  EXPECT_FALSE(placed(BUILDLISTICON));
  // The number arrives while the icon is still locked and must be kept for later. 100 then appears
  // as "N", whereas 99 is still written out.
  post(MainIconMsg::CHANGE_ICON_NUM, BUILDLISTICON, 100);
  Lord{.lev = 2}.enter();
  post(MainIconMsg::ADD_ONE_ICON, BUILDLISTICON);
  EXPECT_TRUE(placed(BUILDLISTICON));
  EXPECT_TRUE(shows("N")) << "raised before it stood";
  post(MainIconMsg::CHANGE_ICON_NUM, BUILDLISTICON, 99);
  EXPECT_TRUE(shows("99"));
  EXPECT_FALSE(placed(WORLD_BOSS_TIME)) << "only with its event";
  EXPECT_FALSE(placed(FIRST_CHARGE)) << "only for who hasn't taken its reward";

  EXPECT_FALSE(placed(MAILICON));
  Lord{.lev = 9}.enter();
  // Opening the UI again, without a message for this icon, is enough to place what the new level
  // has unlocked.
  App::gameBus.sendMsg(MainMsg::OPEN_MAIN_TOTAL_UI);
  EXPECT_TRUE(placed(MAILICON)) << "unlocked meanwhile";

  EXPECT_FALSE(MainIconRule::isIconOpen(EXPLORE)) << "there is no such feature yet";
  EXPECT_EQ(MainIconRule::getIconId(SystemOpenType::CHAT_ICON), CHAT);
  EXPECT_EQ(MainIconRule::getIconId(0), 0);
  // Nothing is expected of these but that the messages pass without harm.
  for (const int unknown : {0, 3, 999}) post(MainIconMsg::ADD_ONE_ICON, unknown), post(MainIconMsg::CHANGE_ICON_NUM, unknown, 1);
}

TEST_F(MainUi, WhatWaitsInAWindowShowsOnTheIconThatOpensIt) {
  // Both icons live in the window of ZHENGBAICON2, which shows the sum of those that are open: 3
  // at first, then 3 + 2 = 5 once level 40 opens the second.
  post(MainIconMsg::CHANGE_ICON_NUM, STRIVE, 3);
  post(MainIconMsg::CHANGE_ICON_NUM, WORLD_BOSS, 2);
  const auto glows = [] { return MainFacade::getIconItem(ZHENGBAICON2)->glows(); };
  post(MainIconMsg::ADD_ICON_EFFECT, WORLD_BOSS);
  EXPECT_EQ(num(ZHENGBAICON2), 3) << "the other is closed at this level";
  EXPECT_FALSE(glows());
  Lord{.lev = 40}.enter();
  post(MainIconMsg::ADD_ONE_ICON, WORLD_BOSS);
  EXPECT_EQ(num(ZHENGBAICON2), 5);
  EXPECT_TRUE(glows());
  // A child icon has no place of its own on the main screen, so asking for its point gives that of
  // the icon that holds it.
  EXPECT_EQ(MainFacade::getIconPoint(WORLD_BOSS), MainFacade::getIconPoint(ZHENGBAICON2));

  // The glow ends with the last child that has an effect, not with the first that loses it.
  post(MainIconMsg::ADD_ICON_EFFECT, ALLIANCE_BATTLE);
  post(MainIconMsg::REMOVE_ICON_EFFECT, WORLD_BOSS);
  EXPECT_TRUE(glows()) << "the other still runs";
  post(MainIconMsg::REMOVE_ICON_EFFECT, ALLIANCE_BATTLE);
  EXPECT_FALSE(glows());

  tap("mainIcon_45");
  ASSERT_TRUE(WindowManager::isOpen(WindowName::CHILD_ICON_VIEW));
  EXPECT_TRUE(placed(WORLD_BOSS));
  // Closing the window takes the child off the stage but leaves its number, from which the outer
  // icon's sum is made.
  WindowManager::closeTopWindow();
  EXPECT_FALSE(placed(WORLD_BOSS));
  EXPECT_EQ(num(WORLD_BOSS), 2);
  for (const int icon : {STRIVE, WORLD_BOSS}) post(MainIconMsg::CHANGE_ICON_NUM, icon, 0);
  EXPECT_EQ(num(ZHENGBAICON2), 0);
}

TEST_F(MainUi, ATapOpensAndThenTellsTheGuide) {
  done.clear();
  const Object owner;
  App::gameBus.registerMsg(GameEvent::BUTTON_CLICK,
                           {const_cast<Object*>(&owner), [](const std::string& click) { done.push_back(click); }});
  tap("mainIcon_12");
  // The order matters: the icon's own handler has run before the click is announced on the bus.
  EXPECT_THAT(done, ElementsAre("opened", "mj12"));
}

TEST_F(MainUi, AnIconMayChangeItsPicture) {
  const TestFiles files;
  files.picture("assets/ui/feast.atf", 20, 20);
  ModuleAssetManager::instance().loadAssets("assets/ui/feast.atf");
  Loop::turn();
  post(MainIconMsg::ACTIVE_ICON_UPDATE, MAILICON, "feast");
  EXPECT_TRUE(dynamic_cast<const Image&>(MainFacade::getIconItem(MAILICON)->child(0)).texture());
  ModuleAssetManager::instance().disposeOneTextureAtlas("assets/ui/feast.atf");
}

TEST_F(MainUi, ANewIconIsGivenRoom) {
  // With this icon gone its neighbour moves up into the free place, which is the place the icon
  // must win back below.
  post(MainIconMsg::REMOVE_ONE_ICON, RANKICON);
  const Point goal = *MainFacade::getIconPoint(RANKICON);
  const Ref<MainIconItem> next = MainFacade::getIconItem(HEROICON);
  EXPECT_EQ((Point{next->x(), next->y()}), goal);
  const Ref<MainIconItem> before = MainFacade::getIconItem(PVEBTN);
  const float stays = before->x();
  int complete = 0;
  App::gameBus.registerMsg(MainIconMsg::FUNCTION_OPEN_COMPLETE, {next.get(), [&] { ++complete; }});
  post(MainIconMsg::NEW_ADD_ONE_ICON, RANKICON);
  // Two looks at the same movement: after 0.52 seconds the neighbour has made way but the icon
  // isn't there yet, and by 0.62 it stands.
  Loop::pass(0.52);
  EXPECT_FALSE(placed(RANKICON));
  EXPECT_LT(next->x(), goal.x);
  EXPECT_EQ(before->x(), stays) << "only those behind it move";
  Loop::pass(0.1);
  EXPECT_TRUE(placed(RANKICON));
  EXPECT_EQ(MainFacade::getIconItem(RANKICON)->x(), goal.x);
  EXPECT_EQ(complete, 1);

  logOff();
  // Level 5 is below the 9 that mail needs. The listener from above still counts after the
  // log-off, so the total becomes 2.
  logIn({.lev = 5});
  const Ref<MainIconItem> friends = MainFacade::getIconItem(FRIENDS);
  const float place = friends->y();
  post(MainIconMsg::NEW_ADD_ONE_ICON, MAILICON);
  Loop::pass(0.6);
  EXPECT_EQ(friends->y(), place) << "no gap for one that isn't open after all";
  EXPECT_EQ(complete, 2) << "the guide goes on all the same";
}

TEST_F(MainUi, CountdownsEndAtNothing) {
  // 1090 - 1000 leaves 90 seconds, shown as 01:30. At 5000 the end is long past, and the display
  // must stop at zero instead of going negative.
  ServerClock::now = {1000};
  post(MainIconMsg::ADD_ONE_ICON, WORLD_BOSS_TIME);
  post(MainIconMsg::ADD_TEXT_MSG, WORLD_BOSS_TIME, {.end = ServerTime{1090}});
  EXPECT_TRUE(shows("01:30"));
  ServerClock::now = {5000};
  Loop::pass(1.1);
  EXPECT_TRUE(shows("00:00"));
  // A plain text takes over from the countdown. Waiting past another second shows that no later
  // tick writes over it.
  post(MainIconMsg::ADD_TEXT_MSG, WORLD_BOSS_TIME, {"已结束"});
  Loop::pass(1.1);
  EXPECT_TRUE(shows("已结束"));
}

TEST_F(MainUi, NoTwoIconsStandInEachOthersWay) {
  for (const Point view : {Point{1138, 640}, Point{1138, 525}, Point{1138, 512}, Point{1043, 695}, Point{1024, 768}}) {
    logOff();
    GameManager::viewRect = {0, 0, view.x, view.y};
    logIn({.lev = 99});
    std::vector<const MainIconItem*> shown;
    for (const MainIconVo& icon : MainIconRule::all()) {
      post(MainIconMsg::ADD_ONE_ICON, icon.iconId);
      if (placed(icon.iconId)) shown.push_back(MainFacade::getIconItem(icon.iconId).get());
    }
    // Without this count the checks below would pass on an empty screen. A changed set of icons
    // has to be reflected here.
    EXPECT_EQ(shown.size(), 24u);
    for (const auto* one : shown) {
      EXPECT_TRUE(GameManager::viewRect.contains(one->bounds())) << one->name();
      for (const auto* other : shown)
        EXPECT_TRUE(one == other || std::abs(one->x() - other->x()) > 75 || std::abs(one->y() - other->y()) > 75)
            << one->name() << " and " << other->name() << " at " << view.x << " by " << view.y;
    }
  }
}

TEST_F(MainUi, TheLordSeesWhatHeHas) {
  for (const char* text : {"刘备", "20", "1234", "567", "50000/61000", "45000/60000", "100000"}) EXPECT_TRUE(shows(text)) << text;
  tap({1020, 60});
  EXPECT_TRUE(shows("仓库的钱粮"));
  Lord{.coin = 150}.enter();
  EXPECT_TRUE(shows("150/61000"));
  done.clear();
  // This spot lies above an icon, so the tap must open the hint and leave the list of clicks
  // empty.
  tap({902, 80});
  EXPECT_TRUE(shows("仓库的钱粮"));
  EXPECT_TRUE(done.empty()) << "an icon was pressed through it";
  tap({600, 400});
  EXPECT_FALSE(shows("仓库的钱粮"));
  tap({980, 78});
  EXPECT_FALSE(shows("仓库的钱粮")) << "a finger at the upper edge of the button below means that";
  tap({150, 60});
  EXPECT_TRUE(shows("当前部队战斗力"));
  EXPECT_TRUE(shows("主公当前声望"));
}

TEST_F(MainUi, NothingOfOneLoginIsLeftInTheNext) {
  // Goes through a login with every icon placed, lit and numbered, and returns how much is still
  // alive a second after logging off.
  const auto play = [] {
    logIn();
    for (const MainIconVo& icon : MainIconRule::all()) {
      for (const Msg<int>& message : {MainIconMsg::ADD_ONE_ICON, MainIconMsg::ADD_ICON_EFFECT, MainIconMsg::ADD_MESSAGE_IMAGE})
        post(message, icon.iconId);
      post(MainIconMsg::CHANGE_ICON_NUM, icon.iconId, 7);
    }
    post(MainIconMsg::ADD_TEXT_MSG, WORLD_BOSS_TIME, {.end = ServerTime{9000}});
    post(MainIconMsg::NEW_ADD_ONE_ICON, RANKICON);
    tap("mainIcon_45");
    logOff();
    Loop::pass(1);
    return living();
  };
  // The first run may leave behind what is created once and kept. From then on a single object
  // left over per login would raise the count.
  const auto before = play();
  for (int i = 0; i < 10; ++i) EXPECT_EQ(play(), before);
  logIn();
  EXPECT_EQ(num(MAILICON), 0);
}
