/*
 * Checks the rules of the city's and the alliance's buildings: prices, queues, limits on gifts,
 * forged equipment and the shop. Most tests run a table of cases against the rule itself; those
 * that involve requests use a ScriptedServer, where heard() hands over what the client has sent
 * since the last call and say() delivers replies. Tables, the player and the alliance are shared
 * by the whole program, so SetUp fills them and TearDown disposes of the game's data.
 */
#include <gmock/gmock.h>

#include "features/alliance/Alliance.h"
#include "features/alliance/arsenal/AllianceArsenal.h"
#include "features/alliance/barrack/AllianceBarrack.h"
#include "features/alliance/discuss/Discuss.h"
#include "features/alliance/furnace/Furnace.h"
#include "features/alliance/shop/AllianceShop.h"
#include "features/alliance/storage/AllianceStorage.h"
#include "features/city/City.h"
#include "features/city/arsenal/Arsenal.h"
#include "features/city/barrack/Barrack.h"
#include "game/core/ServerClock.h"
#include "game/shop/Cooldown.h"
#include "game/shop/PriceAlerts.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"
#include "game/window/WindowName.h"
#include "tests/support/Client.h"
#include "tests/support/ScriptedServer.h"

using testing::HasSubstr;

namespace {
struct FacilitiesTest : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    Alert::init();
    PriceAlert::init();
  }
  struct Rich {
    uint32_t coin = 2000000, gold = 20000, lev = 10, coinMax = 3000000;
  };
  void SetUp() override {
    // Hands over just the fields the struct declares, so a test can later replace a few of them
    // with a struct of its own.
    GameManager::playerVo.concat(Rich());
    GameManager::alliance.clan = {7, "dev", 4};
    // Capacities at level 2, the level given to the buildings below: 1000 for the storage and 8000
    // for the barrack. The cases further down count on these numbers.
    leagueVolume.fill({{AllianceBuildType::STORAGE, 2, 1000}, {AllianceBuildType::BARRACK, 2, 8000}});
    // At the player's level 10, a day's gifts earn at most 1000.
    leagueDonate.fill({{10, 1000}});
    // Listed with the higher id first, so that the forge test can tell whether a group gets
    // sorted.
    clanEqmBase.fill({{.id = 10, .name = "甲", .type = ItemType::WEAPON}, {.id = 9, .name = "乙", .type = ItemType::WEAPON}});
    clanEqmLevup.fill({{.id = 9, .lev = 1, .atk = 30}, {.id = 9, .lev = 2, .atk = 70, .def = 5}, {.id = 10, .lev = 1, .hp = 8}});
    U10350 hall;
    for (const uint32_t id : {101u, 102u, 105u}) hall.buildList.push_back({.id = id, .baseId = id, .lev = 2});
    DiscussFacade::dataManager.setBuild(hall);
  }
  void TearDown() override {
    GameDataManager::disposeGameData();
    Client::TearDown();
  }
};
}  // namespace

TEST_F(FacilitiesTest, RecruitsCostByWhoseTheyAre) {
  // Ten soldiers cost one silver, rounded up: the 5 missing from 1005 cost 1. A tenth of 1005 is
  // cut to 100, or it would cost 11. Supplies are one per thousand, rounded down, so 500 cost none
  // and 4000 cost 4. A tenth or a half is taken of the whole capacity and may overflow, as 950 +
  // 100 does over 1000; "all" is just what is missing.
  const struct {
    int64_t held, most;
    int kind;
    int silver;
    int64_t supplies;
    bool overflows;
  } cases[] = {{950, 1000, Recruits::tenth, 10, 0, true}, {950, 1000, Recruits::half, 50, 0, true},
               {950, 1000, Recruits::all, 5, 0, false},   {1000, 1005, Recruits::all, 1, 0, false},
               {0, 1005, Recruits::tenth, 10, 0, false},  {7500, 8000, Recruits::half, 400, 4, true},
               {0, 8000, Recruits::half, 400, 4, false},  {0, 0, Recruits::all, 0, 0, false}};
  for (const auto& is : cases) {
    const Recruits recruits{is.held, is.most};
    EXPECT_EQ(BarrackFacade::coinPrice(recruits.troops(is.kind)), is.silver) << is.held << "/" << is.most << " " << is.kind;
    EXPECT_EQ(AllianceBarrackFacade::price(recruits.troops(is.kind)), is.supplies);
    EXPECT_EQ(recruits.overflows(is.kind), is.overflows);
  }
  EXPECT_TRUE((Recruits{9000, 8000}.full())) << "an enlarged store that has shrunk is full, too";
  EXPECT_TRUE(Recruits().full());
}

TEST_F(FacilitiesTest, AnArsenalTakesWorkUntilItsQueueIsFull) {
  ServerClock::now = {100000};
  // Copies, so the cases leave the facades' own queues alone.
  TechQueue city = ArsenalFacade::dataManager.queue, alliance = AllianceArsenalFacade::dataManager.queue;
  // 200 seconds cost one gold and a started step counts in full: 200 costs 1, 201 costs 2 and
  // 10799 costs 54. The city's queue takes work below 10800 seconds, three hours, and the
  // alliance's below 21600, six hours.
  const struct {
    uint32_t seconds;
    int price;
    bool city, alliance;
  } cases[] = {{0, 0, true, true},      {1, 1, true, true},       {200, 1, true, true},      {201, 2, true, true},
               {10799, 54, true, true}, {10800, 54, false, true}, {21599, 108, false, true}, {21600, 108, false, false}};
  for (const auto& is : cases) {
    // The queue holds the moment it ends, not what is left, so the seconds are added to the
    // clock's time.
    city.told.ts = alliance.told.ts = {100000 + is.seconds};
    EXPECT_EQ(Cooldown::price(city.told.ts), is.price) << is.seconds;
    EXPECT_EQ(city.queueUsable(), is.city) << is.seconds;
    EXPECT_EQ(alliance.queueUsable(), is.alliance) << is.seconds;
  }
  ServerClock::now = {200000};  // nobody has looked at it meanwhile
  EXPECT_TRUE(city.queueUsable());
  // The end lies far in the past by now; what is left stops at zero and doesn't go negative.
  EXPECT_EQ(city.left(), 0);
}

TEST_F(FacilitiesTest, APaidQueueIsFreeAtOnce) {
  ServerClock::now = {100000};
  ScriptedServer server;
  // References this time, as the replies have to reach the queues the facades use.
  TechQueue &city = ArsenalFacade::dataManager.queue, &alliance = AllianceArsenalFacade::dataManager.queue;
  for (const uint32_t paid : {0u, 1u}) {
    city.told.ts = alliance.told.ts = {103600};
    ArsenalFacade::offerToClear(), Loop::pass(0.5), tap("购买");
    AllianceArsenalFacade::offerToClear(), Loop::pass(0.5), tap("购买");
    // With ret 0 the purchase has failed and the 3600 seconds must stay; with 1 they are gone.
    server.say(U10204{.ret = paid}, U10252{.ret = paid});
    EXPECT_EQ(city.left(), paid ? 0 : 3600);
    EXPECT_EQ(alliance.left(), paid ? 0 : 3600);
  }
}

TEST_F(FacilitiesTest, ATechnologyRisesWhereTheArsenalAllows) {
  ServerClock::now = {100000};
  constexpr uint32_t arsenal = BuildId::ARSENAL;
  // The third number is the arsenal level that the step needs. The arsenal below has level 10, so
  // the step from 5 is allowed and the one from 6 asks for 11.
  troopUp.fill({{1, 5, 10, 60, 100}, {1, 6, 11, 60, 100}, {1, 150, 10, 60, 100}});
  CityFacade::dataManager.initCityList({{arsenal, arsenal, 0, 10}});
  ScriptedServer server;
  const struct {
    // Three hours fill the city's queue, so no request goes out and the price for clearing it, 54,
    // is shown.
    uint32_t lev, booked;
    const char *says, *heard;
  } cases[] = {{5, 0, "", "P10201[1]"},
               {6, 0, "需要兵工院达到11级,是否前往升级", ""},
               {5, 3 * 3600, "54", ""},
               {7, 0, TechText::highest, ""},     // no step follows
               {150, 0, TechText::highest, ""}};  // whatever the table says
  for (const auto& is : cases) {
    ArsenalFacade::dataManager.queue.told.ts = {100000 + is.booked};
    ArsenalFacade::upgrade({.type = 1, .lev = is.lev}, nullptr);
    Loop::pass(0.5);
    if (*is.says) EXPECT_TRUE(shows(is.says)) << is.says;
    // Compares the printed list as a whole, so a second request would fail the case, too.
    EXPECT_EQ(testing::PrintToString(server.heard()), *is.heard ? "{ \"" + std::string(is.heard) + "\" }" : "{}") << is.lev;
    server.say(U10201{.ret = 0});
    // Leaves no window whose text the next case could find.
    WindowManager::closeAllWindows();
  }
}

TEST_F(FacilitiesTest, FreeRecruitsAreATenth) {
  struct Barracks {
    uint32_t troops, troopsMax, coin;
  };
  ScriptedServer server;
  BarrackFacade::dataManager.freeCnt = {{.cnt = 1}};
  // No silver at all, so a request can go out just because of the free one.
  GameManager::playerVo.concat(Barracks{0, 1000, 0});
  BarrackFacade::recruit(Recruits::tenth);
  EXPECT_THAT(server.heard(), testing::ElementsAre("P10323[1]"));
  server.say(U10323{.ret = 1});
  BarrackFacade::recruit(Recruits::all), BarrackFacade::fill();
  EXPECT_THAT(server.heard(), testing::IsEmpty()) << "the others cost silver";
  // The 1000 missing soldiers cost exactly the 100 silver he has.
  GameManager::playerVo.concat(Barracks{0, 1000, 100});
  BarrackFacade::fill();
  EXPECT_THAT(server.heard(), testing::ElementsAre("P10323[3]"));
  server.say(U10323{.ret = 1});
  GameManager::playerVo.concat(Barracks{1000, 1000, 100});
  BarrackFacade::recruit(Recruits::tenth);
  EXPECT_TRUE(shows("您的兵力已达上限"));
}

TEST_F(FacilitiesTest, GiftsKeepToTheirLimits) {
  Amount& earned = AllianceStorageFacade::dataManager.curVal;
  // Every 10000 silver earn 20, so at 980 a gift of 10000 just reaches the day's 1000 and 20000
  // would pass it. A store at 999 of 1000 takes 10000 but not 20000. The last two rows show that
  // the store is judged before the day's limit, which is reached there as well.
  const struct {
    int coin, gold, earned, stock;
    const char* refusal;
  } cases[] = {{0, 0, 0, 0, "请选择捐赠数量"},
               {9999, 0, 0, 0, "不能小于1万"},
               {10000, 0, 0, 0, ""},
               {1000001, 0, 0, 0, "不能大于100万"},
               {0, 9, 0, 0, "不能小于10"},
               {0, 10, 0, 0, ""},
               {0, 10001, 0, 0, "不能大于1万"},
               {10000, 0, 980, 0, ""},
               {20000, 0, 980, 0, "减少数额"},
               {15000, 0, 980, 0, ""},  // 5000 of it earn nothing
               {10000, 0, 1000, 0, "已满，请明天再捐"},
               {10000, 0, 0, 999, ""},
               {20000, 0, 1000, 999, "超过银库上限"},
               {10000, 0, 1000, 1000, "联盟银库已满"}};
  for (const auto& is : cases) {
    earned = is.earned, GameManager::alliance.coin = is.stock;
    const std::string refusal = Donation{is.coin, is.gold}.refusal();
    // Needed next to the matcher below, since an empty text is part of any refusal.
    EXPECT_EQ(refusal.empty(), !*is.refusal) << is.coin << " " << is.gold << ": " << refusal;
    EXPECT_THAT(refusal, HasSubstr(is.refusal));
  }
  EXPECT_EQ((Donation{.coin = 15000}.contribution()), 20);
  // Steps end at the bounds: 995000 rises to the most that may be given, and 5000 falls to zero,
  // not below.
  EXPECT_EQ(Donation::raised(995000, Donation::coinGap, Donation::mostCoin), 1000000);
  EXPECT_EQ(Donation::lowered(5000, Donation::coinGap), 0);
}

TEST_F(FacilitiesTest, AQuestionClosesOnceHeHasLeftOrTheBuildingIsFull) {
  AllianceVo& mine = GameManager::alliance;
  for (const bool recruits : {false, true}) {
    for (const bool leaves : {false, true}) {
      SCOPED_TRACE(std::to_string(recruits) + std::to_string(leaves));
      // The round before may have disposed of the alliance, so the clan and its buildings are set
      // up anew.
      SetUp();
      mine.post = AlliancePost::LEADER, mine.coin = 100, mine.troops = 7900;
      recruits ? AllianceBarrackFacade::recruit(Recruits::tenth, nullptr) : AllianceStorageFacade::give({.coin = 10000}, nullptr);
      Loop::pass(1.1);
      EXPECT_EQ(WindowManager::targetWindow(), WindowName::ALERT_VIEW_1);
      // Either the alliance goes or both buildings reach their capacities from SetUp. The cast to
      // void gives the two branches one type.
      leaves ? GameDataManager::disposeAllianceData() : void((mine.coin = 1000, mine.troops = 8000));
      // The question is closed while the loop runs, not by the assignments themselves.
      Loop::pass(1.1);
      EXPECT_EQ(WindowManager::targetWindow(), "");
    }
  }
}

TEST_F(FacilitiesTest, TheForgeCountsWhatIsForged) {
  FurnaceDataManager& forge = FurnaceFacade::dataManager;
  EXPECT_TRUE(forge.getGroupData(ItemType::WEAPON).empty()) << "nothing has been told yet";
  U10861 told;
  // Nothing in the table has id 77, so that entry must add neither a row nor an attribute. Item 10
  // isn't told of and still appears, with level 0 and inactive.
  told.mate = 50, told.clanEqmList = {{9, 3, 1}, {77, 3, 5}};
  forge.setData(told);
  const auto group = forge.getGroupData(ItemType::WEAPON);
  ASSERT_EQ(group.size(), 2u);
  EXPECT_EQ(group[0].config->id, 9);
  EXPECT_EQ(forge.getTotalAttr(), (GoodsAttrVo{.atk = 30}));
  EXPECT_EQ(forge.getGroupAttr(ItemType::ARMOR), GoodsAttrVo());
  EXPECT_THAT(group[0].desc().markup(), HasSubstr("攻击附加：30"));
  // The next level's attack less the present one: 70 - 30.
  EXPECT_THAT(group[0].desc().markup(), HasSubstr("+ 40"));
  EXPECT_THAT(group[1].desc().markup(), HasSubstr("等级：0"));
  EXPECT_FALSE(group[1].isActive());
  // Level 2 is the last row for item 9, so no next step is offered.
  told.clanEqmList = {{9, 3, 2}};
  forge.setData(told);
  EXPECT_THAT(forge.getGroupData(ItemType::WEAPON)[0].desc().markup(), HasSubstr("最高级"));

  GameDataManager::disposeAllianceData();
  // The next alliance's data has to be asked for again.
  EXPECT_TRUE(forge.needRequest);
  EXPECT_EQ(forge.getTotalAttr(), GoodsAttrVo());
  EXPECT_EQ(GameManager::alliance.mate, 0);
}

TEST_F(FacilitiesTest, TheShopSellsWhatItsLevelAllows) {
  // Index 256 is the first that doesn't fit into one byte.
  leagueData.fill({{.index = 1, .exchangeCount = 2, .buildLevel = 2}, {.index = 2, .buildLevel = 3}, {.index = 256}});
  AllianceShopDataManager& shop = AllianceShopFacade::dataManager;
  // More bought than the 2 allowed; what is left must be 0 and not -1.
  shop.isBuyDic[1] = 3;
  ASSERT_EQ(shop.exchangeShoplist().size(), 2u) << "the request can't name the last one";
  EXPECT_EQ(shop.exchangeShoplist()[0].left(), 0);
  EXPECT_FALSE(shop.isLocked(2));
  EXPECT_TRUE(shop.isLocked(3));
  DiscussFacade::dataManager.dispose();
  EXPECT_FALSE(shop.isLocked(3)) << "nothing is known of it";
}
