#include <gmock/gmock.h>

#include "features/city/BuildQueues.h"
#include "features/city/City.h"
#include "features/city/build/CityWindows.h"
#include "game/core/GameEvent.h"
#include "game/core/ServerClock.h"
#include "game/goods/ClientTools.h"
#include "game/protocol/Building.h"
#include "game/protocol/Welfare.h"
#include "game/shop/PriceAlerts.h"
#include "game/ui/GuideButtonManager.h"
#include "game/ui/MainText.h"
#include "game/window/Alert.h"
#include "game/window/names/City.h"
#include "sample/tables/SampleTables.h"
#include "tests/support/Client.h"
#include "tests/support/Lord.h"
#include "tests/support/ScriptedServer.h"
#include "tests/support/TestFiles.h"

using testing::ElementsAre;

namespace {
constexpr uint32_t noon = 1'000'000;

U10301 changed(uint32_t id, uint32_t level, uint32_t store = 0) {
  U10301 message;
  message.updateList.push_back({id, id, level, store, 20'000});
  return message;
}

struct CityWindowsTest : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    fillTables();
    Alert::init();
    PriceAlert::init();
    CityWindows::init();
  }
  CityWindowsTest() {
    files.picture("assets/ui/build.atf", 4, 4);
    files.write("assets/ui/build.xml",
                "<atlas><picture name='build/btn_up' w='4' h='4' fullWidth='150' fullHeight='52'/>"
                "<picture name='build/btn_fullLevel' w='4' h='4' fullWidth='150' fullHeight='52'/>"
                "<picture name='build/btn_rebuild' w='4' h='4' fullWidth='150' fullHeight='52'/>"
                "<picture name='build/btn_buyResource' w='4' h='4' fullWidth='140' fullHeight='48'/>"
                "<picture name='build/bg_seleted' w='4' h='4' fullWidth='162' fullHeight='70'/>"
                "<picture name='build/bg_unseleted' w='4' h='4' fullWidth='162' fullHeight='70'/></atlas>");
  }
  void SetUp() override {
    ServerClock::now = {noon};
    Lord{.lev = 60}.enter();
    std::vector<U10300BuildList> buildings;
    for (const uint32_t id : {100u, 101u, 104u, 105u, 106u, 130u, 200u, 300u})
      buildings.push_back({id, id, 0, 10, id >= 200 ? 100u : 0, 20'000});
    BuildFacade::dataManager.queueUpdate({{1, 1, 0, {noon + 3600}}, {2, 1, 0, {noon - 5000}}, {3}, {4}, {5}});
    CityFacade::dataManager.initCityList(buildings);
  }
  void TearDown() override {
    Client::TearDown();
    GameDataManager::disposeGameData();
  }
  static void open(const char* name, const Value& data = {}) {
    WindowManager::openWindow(name, data);
    for (int i = 0; i < 200 && !WindowManager::isOpen(name); ++i) Loop::pass(0.02), SDL_Delay(1);
    ASSERT_TRUE(WindowManager::isOpen(name)) << name;
  }
  static bool isPictured(const Sprite& among, const std::string& name) {
    for (size_t i = 0; i < among.count(); ++i) {
      const DisplayObject& part = among.child(i);
      const auto* image = dynamic_cast<const Image*>(&part);
      const auto* group = dynamic_cast<const Sprite*>(&part);
      if (part.visible() &&
          ((image && image->texture() == ModuleAssetManager::instance().getTexture(name)) || (group && isPictured(*group, name))))
        return true;
    }
    return false;
  }
  TestFiles files;
};
}  // namespace

TEST_F(CityWindowsTest, TheListShowsWhatTheCityHasAndRaisesIt) {
  ScriptedServer server;
  open(WindowName::BUILDLIST_VIEW);
  EXPECT_TRUE(shows("Lv.10"));
  EXPECT_TRUE(shows("50000"));
  tap("upgrade_101");
  EXPECT_THAT(server.heard(), testing::IsEmpty()) << "not above the city hall";
  CityFacade::dataManager.updateBuild(changed(BuildId::HALL, 11).updateList);
  EXPECT_TRUE(shows("Lv.11"));
  tap("upgrade_101");
  EXPECT_THAT(server.heard(), ElementsAre("P10306[101]"));
  tap("build/btn_buyResource");
  EXPECT_TRUE(WindowManager::isOpen(WindowName::BUILDLIST_VIEW)) << "there is no mall to go to";

  Lord{.lev = 1}.enter();
  WindowManager::closeAllWindows();
  open(WindowName::BUILDLIST_VIEW, 2);
  EXPECT_TRUE(shows("级开启"));
  EXPECT_FALSE(shows("upgrade_106"));
}

TEST_F(CityWindowsTest, AButtonShowsWhatCanBeDoneToItsBuilding) {
  const auto shown = [](int tab) {
    open(WindowName::BUILDLIST_VIEW, tab);
    std::string buttons;
    for (const char* button : {"up", "fullLevel", "rebuild"})
      if (isPictured(*LayerManager::windowLayer, std::string("build/btn_") + button)) buttons += button + std::string(" ");
    WindowManager::closeAllWindows();
    return buttons;
  };
  EXPECT_EQ(shown(0), "up ");
  for (const int id : {BuildId::HALL, BuildId::HERO_HALL, BuildId::BARRACK})
    CityFacade::dataManager.updateBuild(changed(static_cast<uint32_t>(id), CityBuildVo::maxLevel).updateList);
  EXPECT_EQ(shown(0), "fullLevel ");
  CityFacade::dataManager.updateBuild(changed(BuildId::ALLIANCE, 0).updateList);
  EXPECT_EQ(shown(2), "up rebuild ");
}

TEST_F(CityWindowsTest, TheGuideFindsWhatItPointsAt) {
  const std::string always = "gj31 gj32 gj33 gj41 gj43 gj44 ";
  const char* upgrades[] = {"gj42 gj45 gj51 ", "gj48 gj49 gj50 ", "gj46 gj47 "};
  for (const int tab : {0, 1, 2}) {
    open(WindowName::BUILDLIST_VIEW, tab);
    std::string found;
    for (const char* id :
         {"gj31", "gj32", "gj33", "gj41", "gj43", "gj44", "gj42", "gj45", "gj51", "gj48", "gj49", "gj50", "gj46", "gj47"})
      if (GuideButtonManager::getMainUIButtonPtById(id)) found += id + std::string(" ");
    EXPECT_EQ(found, always + upgrades[tab]);
    WindowManager::closeAllWindows();
  }
}

TEST_F(CityWindowsTest, QueuesRunOutAndNotOver) {
  open(WindowName::BUILDLIST_VIEW);
  EXPECT_TRUE(shows("1小时"));
  EXPECT_TRUE(shows("00:00秒")) << "ended long ago";
  EXPECT_TRUE(shows("VIP4可购买"));
  tap("queue_1");
  EXPECT_TRUE(shows("是否花费 90 钻石加速队列"));
  Alert::closeAlert();
  tap("queue_3");
  EXPECT_TRUE(shows("确定购买队列吗"));
  Alert::closeAlert();

  ServerClock::now.seconds += 3599;
  Loop::pass(1.1);
  EXPECT_TRUE(shows("1秒"));
  ServerClock::now.seconds += 100'000;
  Loop::pass(1.1);
  EXPECT_FALSE(shows("1秒"));
  tap("queue_1");
  EXPECT_FALSE(shows("加速队列"));
}

TEST_F(CityWindowsTest, StoresShowWhatTheyHold) {
  open(WindowName::FARM_PANEL);
  EXPECT_TRUE(shows("可收获粮草: 100 / 20000"));
  Clock::pass(1e8);
  Loop::pass(1.1);
  EXPECT_TRUE(shows("可收获粮草: 20000 / 20000"));
  constexpr uint32_t most = 4'000'000'000;
  CityFacade::dataManager.updateBuild({{BuildId::FARM, BuildId::FARM, 10, most, most}});
  EXPECT_TRUE(shows("可收获粮草: 4000000000 / 4000000000"));
  open(WindowName::MARKET_PANEL);
  EXPECT_TRUE(shows("可收获银两: "));
  open(WindowName::WARE_HOUSE_PANEL);
  EXPECT_TRUE(shows("白银库存: 50000 / 61000"));
  Lord{.food = 301}.enter();
  EXPECT_TRUE(shows("粮草库存: 301 / 60000"));
}

TEST_F(CityWindowsTest, TheCityHallHeadsWhatItGrants) {
  hallInfo.fill({{10, 0, 0, "", "开启：武将：进阶"}});
  open(WindowName::POLITICAL_PANEL);
  EXPECT_TRUE(shows("开启：\n武将：进阶"));
  EXPECT_TRUE(shows("60")) << "the lord's level";
  EXPECT_TRUE(shows("77"));
}

TEST_F(CityWindowsTest, FoodCanBeBoughtAsOftenAsTheServerSays) {
  ScriptedServer server;
  App::gameBus.sendMsg(GameEvent::VIP_UPDATE);
  EXPECT_THAT(server.heard(), ElementsAre("P11204[]"));
  server.say(U11204{.foodBuyCnt = 1});
  EXPECT_EQ(ClientTools::stock.foodPurchases, 1);
  GameDataManager::disposeGameData();
  EXPECT_EQ(ClientTools::stock.foodPurchases, 0) << "the next player asks anew";
}

TEST_F(CityWindowsTest, OpeningThemAgainAndAgainLeavesNothing) {
  const auto visit = [] {
    for (const char* name : {WindowName::BUILDLIST_VIEW, WindowName::FARM_PANEL, WindowName::MARKET_PANEL,
                             WindowName::WARE_HOUSE_PANEL, WindowName::POLITICAL_PANEL}) {
      open(name);
      App::gameBus.sendMsg(BuildMsg::UPGRADE_SUCCESS);
    }
    WindowManager::disposeAllWindow();
    Loop::pass(1);
    return living();
  };
  Loop::pass(5);  // what another test has told is gone
  const auto first = visit();
  for (int i = 0; i < 9; ++i) EXPECT_EQ(visit(), first) << i;
}

TEST_F(CityWindowsTest, ANumberRunsUpAndJumpsDown) {
  const auto text = make<MainText>();
  int told = 0;
  text->onEnd = [&told] { ++told; };
  text->setMovieTextNum(100);
  Loop::pass(0.12);
  EXPECT_EQ(text->text(), "36");
  text->setMovieTextNum(50);
  Loop::pass(2);
  EXPECT_EQ(text->text(), "50");
  text->setMovieTextNum(7);
  EXPECT_EQ(text->text(), "7");
  EXPECT_EQ(told, 1);
}
