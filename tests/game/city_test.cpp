#include <gmock/gmock.h>

#include "features/city/BuildInfo.h"
#include "features/city/BuildQueues.h"
#include "features/city/BuildUpgrade.h"
#include "features/city/City.h"
#include "features/city/CityHarvest.h"
#include "features/city/CityPanel.h"
#include "features/city/CityRule.h"
#include "features/guide/functionOpen/FunctionOpen.h"
#include "features/hud/MainFacade.h"
#include "game/assets/Asset.h"
#include "game/assets/ModuleAssetManager.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/core/GameEvent.h"
#include "game/core/ServerClock.h"
#include "game/core/StringTool.h"
#include "game/protocol/Building.h"
#include "game/protocol/Player.h"
#include "game/shop/PriceAlerts.h"
#include "game/sound/GameSoundManager.h"
#include "game/tables/Vip.h"
#include "game/window/Alert.h"
#include "game/window/SystemOpen.h"
#include "game/window/names/Heroes.h"
#include "game/window/names/Store.h"
#include "sample/tables/SampleTables.h"
#include "tests/support/Client.h"
#include "tests/support/Lord.h"
#include "tests/support/ScriptedServer.h"
#include "tests/support/TestFiles.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
constexpr uint32_t noon = 1'000'000, hours = 3600;

WorkQueue queue(uint32_t idx, bool open, int64_t booked = 0) {
  return {idx, open, 0, {booked ? static_cast<uint32_t>(noon + booked) : 0}};
}

U10300 city(uint32_t level = 10, std::vector<WorkQueue> queues = {queue(1, true)}) {
  U10300 message;
  for (const uint32_t id : {100u, 101u, 104u, 105u, 106u, 130u, 200u, 300u})
    message.buildList.push_back({id, id, 0, level, id >= 200 ? 1000u : 0, id >= 200 ? 20'000u : 0});
  message.buildList.push_back({120, 120});
  for (uint32_t i = 0; i < 20; ++i) message.buildList.push_back({400 + i, 400 + i % 4, 0, 1});
  message.queueList = std::move(queues);
  return message;
}
U10301 changed(uint32_t id, uint32_t level, uint32_t store = 0) {
  U10301 message;
  message.updateList.push_back({id, id, level, store, 20'000});
  return message;
}

// White pictures of the right size for what can be tapped, and for one who walks.
class TownPictures {
 public:
  TownPictures() {
    std::string atlas = "<atlas>" + picture("common/citybuild/bg_Green", {60, 60}) +
                        picture("common/citybuild/bg_Red", {60, 60}) + picture("common/main/icon_MianZhan", {150, 52});
    for (const BuildRow& row : buildData.rows()) {
      if (row.level % 50 < 2) atlas += picture(row.resUrl(), CityRule::getBuildWH(row.id));
    }
    for (int step = 1; step <= 24; ++step)
      atlas += picture("common/cityElement/element_build400_" + std::to_string(step), {36, 46});
    files.picture("assets/ui/town.atf", 4, 4);
    files.write("assets/ui/town.xml", atlas + "</atlas>");
    ModuleAssetManager::instance().loadAssets(url);
    Loop::turn();
  }
  ~TownPictures() { ModuleAssetManager::instance().disposeOneTextureAtlas(url); }
  const TestFiles files;

 private:
  static std::string picture(const std::string& name, Point size) {
    return StringTool::changeTxt("<picture name='{0}' w='4' h='4' fullWidth='{1}' fullHeight='{2}'/>", name,
                                 static_cast<int>(size.x), static_cast<int>(size.y));
  }
  const std::string url = Asset::url + "ui/town" + Asset::SUFFIX;
};

struct City : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    fillTables();
    Alert::init();
    PriceAlert::init();
    static const bool once = (CityFacade::init(), FunctionOpenFacade::init(), true);
    static_cast<void>(once);
    WindowManager::regist({.windowName = WindowName::HEROHOME_VIEW}, makes<&WindowName::HEROHOME_VIEW>);
    WindowManager::regist({.windowName = WindowName::STORE_VIEW}, makes<&WindowName::STORE_VIEW>);
  }
  void SetUp() override {
    ServerClock::now = {noon};
    opened.clear();
    Lord().enter();
    server.emplace();
    App::gameBus.sendMsg(GameEvent::GAME_START);
    EXPECT_THAT(server->heard(), ElementsAre("P10010[]", "P10300[]"));
  }
  void TearDown() override {
    logOff();
    server.reset();
  }
  template <auto* name>
  static Ref<BaseWindow> makes() {
    opened = *name;
    return make<BaseWindow>();
  }
  static void logOff() {
    App::gameBus.sendMsg(CityMsg::CLOSE_CITY);
    WindowManager::disposeAllWindow();
    GameDataManager::disposeGameData();
  }
  static const DisplayObject* shown(const std::string& name) { return findShown(*LayerManager::cityLayer, name); }
  template <class Kind>
  static size_t visible(const DisplayObject& among = *LayerManager::cityLayer) {
    size_t sum = dynamic_cast<const Kind*>(&among) && among.visible();
    if (const auto* group = dynamic_cast<const Sprite*>(&among)) {
      for (size_t i = 0; i < group->count(); ++i) sum += visible<Kind>(group->child(i));
    }
    return sum;
  }
  static Rect bubbleBox() {
    const auto& map = dynamic_cast<const Sprite&>(LayerManager::cityLayer->child(0));
    const auto& life = dynamic_cast<const Sprite&>(map.child(1));
    const DisplayObject& bubble = life.child(2);
    return bubble.toStage().bounds(bubble.area());
  }
  TownPictures pictures;
  std::optional<ScriptedServer> server;
  static inline std::string opened;  // the last window
};
}  // namespace

TEST_F(City, ShowsWhatIsUnlockedAndAsManyPeopleAsThereAreStreets) {
  EXPECT_EQ(CityFacade::dataManager.getBuildVo(BuildId::FORGE).level, 0) << "not come yet";
  App::gameBus.sendMsg(CityMsg::CHARGE_TIP_NUM, BuildId::BARRACK, 37);
  Lord{.lev = 5}.enter();
  server->say(city(), U10010{.isTruce = 1, .endTs = {noon + 100}}, U10010{.isTruce = 1, .endTs = {noon + 90'061}});
  for (const int id : {100, 101, 105, 120, 130, 200, 300}) EXPECT_TRUE(shown("build_" + std::to_string(id))) << id;
  for (const int id : {104, 106}) EXPECT_FALSE(shown("build_" + std::to_string(id))) << id;
  server->say(changed(999, 5));
  EXPECT_FALSE(shown("build_999")) << "it has no place in the city";
  EXPECT_EQ(visible<CityPeopleItem>(), buildMove.rows().size());
  EXPECT_TRUE(shown("37"));
  EXPECT_TRUE(GameManager::playerVo.isTruce);
  Loop::pass(1.1);
  EXPECT_TRUE(shown("1天1时1分"));
  tap("1天1时1分");
  EXPECT_EQ(opened, WindowName::STORE_VIEW) << "where more of it can be had";
  WindowManager::closeAllWindows();
  ServerClock::now = {noon + 100}, Loop::pass(1.1);
  EXPECT_TRUE(GameManager::playerVo.isTruce) << "a longer one has taken its place";
  ServerClock::now = {noon + 90'061}, Loop::pass(1.1);
  EXPECT_FALSE(GameManager::playerVo.isTruce);

  Lord{.lev = 6}.enter();
  Loop::pass(0.05);
  EXPECT_TRUE(shown("build_106")) << "unlocked";
  server->say(changed(BuildId::FORGE, 11));
  EXPECT_TRUE(shown("11"));
  server->say(changed(BuildId::FORGE, 51));
  const auto& forge = dynamic_cast<const Sprite&>(*shown("build_" + std::to_string(BuildId::FORGE)));
  EXPECT_EQ(dynamic_cast<const Image&>(forge.child(0)).texture(),
            ModuleAssetManager::instance().getTexture(buildData.row(BuildId::FORGE, 51).resUrl()));
  U10300 few = city();
  std::erase_if(few.buildList, [](const auto& one) { return one.id >= 402; });
  GameDataManager::disposeGameData();
  server->say(few, changed(402, 1), changed(402, 1));
  EXPECT_EQ(visible<CityPeopleItem>(), 3u) << "one has come later";
}

TEST_F(City, ANewBuildingStaysHiddenUntilItIsSeenToRise) {
  GameManager::playerVo.concat(Lord{.lev = 5});
  server->say(city());
  App::gameBus.sendMsg(CityMsg::EXIT_CITY);
  GameManager::playerVo.concat(Lord{.lev = 6});
  App::gameBus.sendMsg(CityMsg::ENTER_CITY);
  EXPECT_TRUE(shown("build_100"));
  EXPECT_FALSE(shown("build_106"));
  Loop::pass(0.5);
  EXPECT_TRUE(shown("build_106"));
}

TEST_F(City, AnAnnouncedBuildingRisesOnceWhereItCanBeSeen) {
  GameManager::viewRect = {0, 0, 1138, 512};
  logOff();
  GameManager::playerVo.concat(Lord{.lev = 5});
  App::gameBus.sendMsg(GameEvent::GAME_START);
  server->say(city());
  Lord{.lev = 6}.enter();
  App::gameBus.sendMsg(FunctionOpenMsg::OPEN, SystemOpenType::FORGING);
  Loop::pass(1);
  EXPECT_FALSE(shown("build_106")) << "behind the card that announces it";
  dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "common/task/knowBtn")).click({});
  for (int frame = 0; frame < 180 && !shown("build_106"); ++frame) Loop::pass(1 / 60.0);
  ASSERT_TRUE(shown("build_106"));
  for (int frame = 0; frame < 180; ++frame) {
    Loop::pass(1 / 60.0);
    ASSERT_TRUE(shown("build_106")) << "it is built twice";
  }
  for (const int building : {BuildId::FORGE, BuildId::FARM, BuildId::STORAGE, BuildId::HERO_HALL}) {
    App::gameBus.sendMsg(CityMsg::SHOW_BUILDING, building);
    Loop::pass(1);
    const Point middle = CityFacade::dataManager.getBuildPoint(building);
    EXPECT_TRUE((Rect{50, 150, 1038, 260}).contains(middle)) << building << " at " << middle.x << "," << middle.y;
  }
  GameManager::viewRect = {0, 0, 1138, 640};
}

TEST_F(City, ABuildingThatGetsAnotherPictureWhileItRisesCanBeTapped) {
  server->say(city());
  App::gameBus.sendMsg(CityMsg::ADD_ONE_BUILD, BuildId::HERO_HALL);
  server->say(changed(BuildId::HERO_HALL, 51));
  Loop::pass(1);
  tap("build_101");
  EXPECT_EQ(opened, WindowName::HEROHOME_VIEW);
}

TEST_F(City, AHarvestGoesWhereThereIsRoom) {
  const struct {
    const char* why;
    Lord lord;
    std::string field, says;
    bool asks;
  } cases[] = {{"full", {.food = 60'000}, "200", "仓库已满", false},
               {"runs over", {.food = 59'500}, "200", "您收获后的粮食将大于仓库粮食存储上限，确定要收获吗？", true},
               {"fits exactly", {.food = 59'000}, "200", "", true},
               {"silver fits, food wouldn't", {.coin = 60'000, .food = 60'000}, "300", "", true},
               {"silver runs over", {.coin = 60'500}, "300", "您收获后的白银将大于仓库白银存储上限，确定要收获吗？", true}};
  server->say(city());
  for (const auto& c : cases) {
    c.lord.enter();
    tap("harvest_" + c.field);
    EXPECT_EQ(WindowManager::targetWindow().empty(), c.says.empty() || !c.asks) << c.why;
    if (!c.says.empty()) EXPECT_TRUE(shows(c.says)) << c.why;
    if (!c.says.empty() && c.asks) tap("确 定");
    EXPECT_EQ(server->heard(), c.asks ? std::vector{"P10320[" + c.field + "]"} : std::vector<std::string>{}) << c.why;
    server->say(U10320{});
  }
  server->say(changed(BuildId::FARM, 10));
  EXPECT_EQ(LayerManager::mainUILayer->count(), 0u) << "refused";
  EXPECT_FALSE(shown("harvest_200"));
  U10320 done;
  done.ret = 1, done.msg = "收获粮草1000";
  harvest(BuildId::FARM);
  server->say(done);
  EXPECT_TRUE(shows("收获粮草1000"));
  EXPECT_GT(LayerManager::mainUILayer->count(), 0u) << "it flies";
  std::vector<int> harvested;
  App::gameBus.registerMsg(CityMsg::HARVESTED, {&*server, [&](int building) { harvested.push_back(building); }});
  const auto harvestBoth = [] {
    for (const int id : {BuildId::FARM, BuildId::FARM, BuildId::MARKET}) harvest(id);
  };
  harvestBoth();
  server->say(done, U10320{});
  EXPECT_THAT(harvested, ElementsAre(BuildId::FARM)) << "the other was refused";
  server->heard();
  harvestBoth();
  Loop::pass(11);
  EXPECT_TRUE(shows("服务器没有回应，请稍后再试！"));
  harvestBoth();
  server->say(done, done);
  EXPECT_THAT(server->heard(), ElementsAre("P10320[200]", "P10320[200]", "P10320[300]"));
  EXPECT_THAT(harvested, ElementsAre(BuildId::FARM, BuildId::FARM, BuildId::MARKET));

  const auto stock = [] { return CityFacade::dataManager.getBuildVo(BuildId::FARM).store(); };
  const int before = stock();
  ServerClock::now.seconds -= 1000;  // set right
  Clock::pass(60'000);               // the stock grows with the time, up to what there is room for
  EXPECT_EQ(stock(), before + buildOut.row(BuildId::FARM, 10).timeOut);
  Clock::pass(1e8);
  EXPECT_EQ(stock(), 20'000);
  Loop::pass(1);
  EXPECT_TRUE(shown("harvest_200"));
}

TEST_F(City, AStockIsWorthTheWayFromAThousandthOn) {
  server->say(city());
  for (const auto& [stock, shows] : {std::pair{19u, false}, {20u, true}}) {
    server->say(changed(BuildId::FARM, 10, stock));
    EXPECT_EQ(shown("harvest_200") != nullptr, shows) << stock;
  }
}

TEST_F(City, AFingerDragsThrowsAndTapsTheMap) {
  server->say(city());
  const auto top = [] { return CityPanel::onScreen({}).y; };
  const auto swipe = [&](float from, float to, int steps) {
    drag({569, from}, {569, to}, steps);
    finger(Touch::Ended, {569, to});
  };
  swipe(300, 264, 3);
  const float left = top();
  EXPECT_LE(left, -36);
  Loop::pass(0.1);
  EXPECT_LT(top(), left) << "it glides on";
  Loop::pass(3);
  EXPECT_EQ(top(), std::round(top()));

  drag({569, 300}, {569, 280});
  const float held = top();
  finger(Touch::Began, {569, 230}, 1), finger(Touch::Moved, {569, 330}, 1), finger(Touch::Ended, {569, 330}, 1);
  EXPECT_EQ(top(), held) << "another finger";
  finger(Touch::Ended, {569, 280});
  Loop::pass(3);

  swipe(300, 600, 10);
  EXPECT_EQ(top(), 0);
  EXPECT_GT(LayerManager::cityLayer->child(0).scaleY(), 1) << "pulled beyond its edge";
  Loop::pass(2);
  EXPECT_EQ(LayerManager::cityLayer->child(0).scaleY(), 1);
  EXPECT_EQ(opened, "") << "a drag is no tap";

  screen->stage().wheel({569, 300}, {0, -30});
  Loop::pass(3);
  EXPECT_LE(top(), -30);
  EXPECT_GT(top(), -60);
  screen->stage().wheel({569, 300}, {0, 100});
  Loop::pass(3);
  EXPECT_EQ(top(), 0);

  tap("build_101");
  EXPECT_EQ(opened, WindowName::HEROHOME_VIEW);
  WindowManager::closeAllWindows();
  opened.clear();
  finger(Touch::Began, {569, 230});
  Loop::pass(0.25);
  finger(Touch::Ended, {569, 230});
  EXPECT_EQ(opened, "") << "too long for a tap";
}

TEST_F(City, ATapMaySlideAsideOnWhatItTaps) {
  server->say(city());
  for (const auto& [x, window] : {std::pair{610.f, WindowName::HEROHOME_VIEW}, {900.f, ""}}) {
    opened.clear();
    finger(Touch::Began, {569, 230});
    for (const auto phase : {Touch::Moved, Touch::Ended}) finger(phase, {x, 230});
    EXPECT_EQ(opened, window) << x;
    WindowManager::closeAllWindows();
  }
}

TEST_F(City, ACallForSupportTellsOnlyTheGuide) {
  static std::string told;
  App::gameBus.registerMsg(GameEvent::BUTTON_CLICK, [](const std::string& click) { told += click; });
  server->say(city());
  App::gameBus.sendMsg(CityMsg::ADD_HARVEST_EFFECT, BuildId::ALLIANCE);
  tap("harvest_120");
  EXPECT_EQ(told, "bh10");
  EXPECT_EQ(WindowManager::targetWindow(), "");
  App::gameBus.sendMsg(CityMsg::REMOVE_HARVEST_IMAGE, BuildId::ALLIANCE);
  EXPECT_FALSE(shown("harvest_120"));
}

TEST_F(City, PeopleWalkToAndFro) {
  const struct {
    const char *from, *to;
    size_t there, back;  // the first pictures of these directions
  } cases[] = {{"{100,100}", "{ 70, 60 }", 0, 18},
               {"{100,100}", "{70,140}", 6, 12},
               {"{100,100}", "{100,60}", 0, 6},
               {"{100,100}", "{70,100}", 0, 12},
               {"{5,5}", "{5,5}", 0, 0}};
  for (const auto& c : cases) {
    const BuildMoveRow street{c.from, c.to};
    const auto walker = make<CityPeopleItem>(400, street);
    const auto at = [&] { return Point{walker->x(), walker->y()}; };
    EXPECT_EQ(at(), street.start());
    EXPECT_EQ(walker->frame(), c.there) << c.to;
    for (int frame = 0; frame < 600 && at() != street.target(); ++frame) walker->walk(1000 / 60.0);
    EXPECT_EQ(at(), street.target());
    EXPECT_EQ(walker->frame(), c.back) << c.to;
    for (int frame = 0; frame < 600 && at() != street.start(); ++frame) walker->walk(1000 / 60.0);
    EXPECT_EQ(at(), street.start());
    EXPECT_EQ(walker->frame(), c.there) << c.to;
  }
}

TEST_F(City, IsSilentInAPocket) {
  GameSoundManager& sounds = GameSoundManager::getInstance();
  pictures.files.sound("assets/sound/market.mp3", 1);
  sounds.switches.music = true;
  sounds.playBgSound("market");
  Loop::turn();
  const auto plays = [&] { return ResidentAssetManager::instance().getSound("market")->rounds(); };
  EXPECT_EQ(plays(), 1u);
  App::gameBus.sendMsg(GameEvent::DEACTIVATE);
  EXPECT_EQ(plays(), 0u);
  App::gameBus.sendMsg(GameEvent::ACTIVATE);
  EXPECT_EQ(plays(), 1u);
  sounds.switches = {};
  sounds.stopAll();
}

TEST_F(City, EveryMinuteSomebodySpeaksWhereHeCanBeRead) {
  server->say(city());
  for (const auto& [seconds, speaking] : {std::pair{59.5, 0}, {1.0, 1}, {9.0, 1}, {2.0, 0}}) {
    Loop::pass(seconds);
    EXPECT_EQ(visible<PeopleBubbleView>(), speaking) << seconds;
  }
  const auto icons = make<Quad>(1138.f, 200.f);
  LayerManager::mainUILayer->add(icons);
  for (int speech = 0; speech < 5; ++speech) {
    while (!visible<PeopleBubbleView>()) Loop::pass(1);
    for (const double later : {0.6, 4.5, 4.0}) {
      Loop::pass(later);
      const Rect words = bubbleBox();
      EXPECT_TRUE((Rect{0, 200, 1138, 440}).contains(words)) << words.x << "," << words.y << " " << words.w << "x" << words.h;
    }
    Loop::pass(2);
  }
  icons->setSize(1138, 640);
  Loop::pass(70);
  EXPECT_FALSE(visible<PeopleBubbleView>()) << "there is no room for words";
  icons->removeFromParent();
  Loop::pass(2);
  EXPECT_TRUE(visible<PeopleBubbleView>()) << "somebody has waited for it";
}

TEST_F(City, TenLoginsLeaveNothingBehind) {
  const auto login = [this] {
    Lord().enter();
    App::gameBus.sendMsg(GameEvent::GAME_START);
    server->say(city(), U10010{.isTruce = 1, .endTs = {noon + 100}});
    App::gameBus.sendMsg(CityMsg::ADD_MESSAGE_EFFECT, BuildId::ALLIANCE);
    App::gameBus.sendMsg(CityMsg::ADD_HARVEST_EFFECT, BuildId::ALLIANCE);
    App::gameBus.sendMsg(CityMsg::CHARGE_TIP_NUM, BuildId::BARRACK, 37);
    tap("harvest_200");
    U10320 done;
    done.ret = 1;
    server->say(done, changed(BuildId::HALL, 11));
    logOff();
    Loop::pass(3);
    return living();
  };
  logOff();
  const auto first = login();
  for (int i = 0; i < 9; ++i) EXPECT_EQ(login(), first) << i;
  EXPECT_FALSE(GameManager::playerVo.isTruce);
  EXPECT_FALSE(CityFacade::dataManager.truceLeft());
  EXPECT_THAT(BuildFacade::dataManager.queueList(), IsEmpty());
  Lord().enter();
  App::gameBus.sendMsg(GameEvent::GAME_START);
  server->say(city());
  EXPECT_TRUE(shown("build_105"));
  EXPECT_FALSE(shown("37")) << "another player's";
}

TEST_F(City, AnUpgradeNeedsAQueueAndItsPrice) {
  static int full;
  App::gameBus.registerMsg(BuildMsg::QUEUE_FULL, [] { ++full; });
  const WorkQueue one = queue(1, true, 9 * hours), two = queue(2, true, 9 * hours), three = queue(3, true, 9 * hours);
  const struct {
    const char* why;
    std::vector<WorkQueue> queues;
    int building;
    std::string heard, says;
    Lord lord = {};
    uint32_t level = 10;
    bool full = false;
  } cases[] = {
      {"idle", {queue(1, true)}, 101, "P10306[101]", ""},
      {"done long ago", {queue(1, true, -5 * hours)}, 101, "P10306[101]", ""},
      {"a second short of eight hours", {queue(1, true, 8 * hours - 1), queue(2, false)}, 101, "P10306[101]", ""},
      {"eight hours", {queue(1, true, 8 * hours), queue(2, false)}, 101, "", "500"},
      {"two are full", {one, two, queue(3, false)}, 101, "", "5000"},
      {"the fourth is a gift", {one, two, three, queue(4, false)}, 101, "", "", {}, 10, true},
      {"all are full", {one}, 101, "", "", {}, 10, true},
      {"for food", {queue(1, true)}, 300, "P10306[300]", ""},
      {"too dear", {queue(1, true)}, 101, "", "要购买所缺的", {.coin = 0}},
      {"highest", {queue(1, true)}, 101, "", "已升级到最高等级", {}, 150},
      {"ruins", {queue(1, true)}, 120, "", "主城等级达到16级开放", {.lev = 15}},
  };
  for (const auto& c : cases) {
    full = 0;
    GameDataManager::disposeGameData();
    c.lord.enter();
    server->say(U10306(), city(c.level, c.queues), changed(BuildId::HALL, c.level + 1));
    BuildUpgrade::request(CityFacade::dataManager.getBuildVo(c.building));
    EXPECT_EQ(testing::PrintToString(server->heard()), c.heard.empty() ? "{}" : "{ \"" + c.heard + "\" }") << c.why;
    if (!c.says.empty()) EXPECT_TRUE(shows(c.says)) << c.why;
    EXPECT_EQ(full, c.full) << c.why;
    WindowManager::closeAllWindows();
  }
  server->say(city(), changed(BuildId::HALL, 10));
  BuildUpgrade::request(CityFacade::dataManager.getBuildVo(BuildId::FORGE));
  EXPECT_TRUE(shows("您需要升级主城至11级!"));
}

TEST_F(City, ARuinIsRebuiltOnce) {
  server->say(city());
  const auto rebuild = [this](uint32_t lordLevel, uint32_t meanwhile) {
    Lord{.lev = lordLevel}.enter();
    server->say(U10306(), changed(BuildId::ALLIANCE, 0));
    tap("build_120");
    server->say(changed(BuildId::ALLIANCE, meanwhile));
    tap("重 建");
    return server->heard();
  };
  EXPECT_THAT(rebuild(15, 0), IsEmpty());
  EXPECT_TRUE(shows("主城等级达到16级开放"));
  EXPECT_THAT(rebuild(16, 0), ElementsAre("P10306[120]"));
  EXPECT_THAT(rebuild(16, 1), IsEmpty()) << "the first request has done it";
}

TEST_F(City, OnlyTheNextQueueIsForSale) {
  const struct {
    const char* why;
    std::vector<uint32_t> open;
    uint32_t tapped, vip;
    std::string says;
  } cases[] = {
      {"the next", {1}, 2, 0, "500"},
      {"one after it", {1}, 3, 0, "500"},
      {"one after it, for VIPs", {1}, 5, 4, "500"},
      {"the last", {1, 2, 3, 4}, 5, 4, "10000"},
      {"a gift is never sold", {1, 2, 3}, 5, 4, "10000"},
      {"VIPs only", {1, 2, 3, 4}, 5, 3, "购买该建筑队列需要VIP4，是否前往查看VIP特权？"},
      {"a gift", {1}, 4, 2, "该建筑队列为VIP3免费赠送，是否前往查看VIP特权？"},
      {"a gift that will come", {1}, 4, 3, ""},
      {"his own", {1, 2}, 2, 0, ""},
  };
  for (const auto& c : cases) {
    Lord{.vipLev = c.vip}.enter();
    U10302 message;
    for (uint32_t i = 1; i <= 5; ++i) message.queueList.push_back(queue(i, std::ranges::count(c.open, i) > 0));
    server->say(message);
    BuildUtils::openQueue(BuildFacade::dataManager.queueList()[c.tapped - 1]);
    EXPECT_EQ(WindowManager::targetWindow().empty(), c.says.empty()) << c.why;
    if (!c.says.empty()) EXPECT_TRUE(shows(c.says)) << c.why;
    server->say(U10302{.queueList = {queue(2, true)}});
    Loop::pass(1.1);
    if (c.says == "500") EXPECT_EQ(WindowManager::targetWindow(), "") << c.why << " is sold meanwhile";
    WindowManager::closeAllWindows();
  }
}

TEST_F(City, AQueueIsMarkedWhenItTakesWorkAgain) {
  int free = -1;
  Object listener;
  App::gameBus.registerMsg(MainIconMsg::CHANGE_ICON_NUM, {&listener, [&](int, int count) { free = count; }});
  server->say(U10302{.queueList = {queue(1, true, 9 * hours), queue(2, true, 10 * hours), queue(3, false)}});
  for (const auto& [later, usable] : {std::pair{0u, 0}, {hours, 0}, {hours + 1, 1}, {2 * hours, 1}, {2 * hours + 1, 2}}) {
    ServerClock::now = {noon + later}, Loop::pass(1.1);
    EXPECT_EQ(free, usable) << later;
  }
}

TEST_F(City, TimeOnAQueueHasAPrice) {
  const std::tuple<int64_t, uint32_t, int> cases[] = {{1, 0, 1},      {3600, 0, 90}, {8 * hours, 0, 720},
                                                      {3600, 12, 54}, {4800, 8, 97}, {-7, 0, 0}};
  for (const auto& [seconds, vip, price] : cases) {
    Lord{.vipLev = vip}.enter();
    EXPECT_EQ((BuildQueueVo{1, true, {static_cast<uint32_t>(noon + seconds)}}.getSpeedGold()), price) << seconds;
  }
}

TEST_F(City, TheQueueThatWasTappedIsEnded) {
  server->say(U10302{.queueList = {queue(1, true, hours), queue(2, true, 2 * hours)}});
  BuildUtils::speedQueue(BuildFacade::dataManager.queueList()[1]);
  Loop::pass(0.5);
  EXPECT_TRUE(shows("是否花费 180 钻石加速队列"));
  tap("购买");
  EXPECT_THAT(server->heard(), ElementsAre("P10322[2]"));
}

TEST_F(City, BarsStayWithinTheirFrame) {
  const auto bars = [](int id, uint32_t level) {
    U10301 message = changed(id, level);
    return getBuildBarList(CityBuildVo(message.updateList[0]));
  };
  buildInfo.fill({{200, "{2, 14}{3}", "{a,b}", "{粮草,产粮}", "{30000,0}"}, {104, "{8,8}", "{a}", "{}", "{50}"}});
  const std::vector<BuildBarVo> farm = bars(200, 10);
  ASSERT_EQ(farm.size(), 2u);
  EXPECT_GT(farm[0].barPercentage(), 0);
  EXPECT_GT(farm[0].pushBarPercentage(), farm[0].barPercentage()) << "what the next level brings";
  EXPECT_LE(farm[0].pushBarPercentage(), 1);
  EXPECT_THAT(farm[1].barTxt(), testing::MatchesRegex("产粮：[1-9][0-9]*每小时"));
  EXPECT_EQ(farm[1].barPercentage(), 0) << "no maximum";
  EXPECT_EQ(bars(104, 60)[0].pushBarPercentage(), 1);
  EXPECT_EQ(bars(104, 150)[0].addValue, 0);
  EXPECT_EQ(bars(104, 60)[1].wordName, "");
  EXPECT_THAT(bars(106, 10), IsEmpty());
}
