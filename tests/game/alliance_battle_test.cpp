#include "features/alliance/Alliance.h"
#include "features/allianceBattle/AllianceBattle.h"
#include "features/allianceBattle/AllianceBattleOverType.h"
#include "features/allianceBattle/map/AllianceBattleProceedBuildItem.h"
#include "features/allianceBattle/map/AllianceBattleProceedMoveView.h"
#include "game/window/WindowName.h"
#include "tests/support/Lord.h"
#include "tests/support/News.h"
#include "tests/support/Owner.h"
#include "tests/support/ScriptedServer.h"

namespace {
using namespace WarRealm;

AllianceBattleProceedDataManager& war() { return AllianceBattleFacade::proceedDataManager; }

U13002RoleList soldier(uint32_t id, uint32_t realm, uint32_t troops, uint32_t city = 0, uint32_t queue = 0) {
  U13002RoleList role;
  role.player = {id}, role.name = "兵" + std::to_string(id), role.realm = realm, role.troops = troops, role.cityId = city;
  role.queueId = queue;
  return role;
}
U13002RoleList self(uint32_t realm, uint32_t city) {
  U13002RoleList role = soldier(7, realm, 1000, city);
  role.player = GameManager::self(), role.clan = GameManager::alliance.clan;
  return role;
}
U13003CityList held(uint32_t id, uint32_t realm) { return {.id = id, .realm = realm}; }

struct AllianceBattleTest : Owner {
  void SetUp() override { Lord().enter(); }
  static void listen() {
    static const bool once = (AllianceBattleFacade::init(), true);
    static_cast<void>(once);
  }
};

// A small land: from 1 to 5 by 2, or by 3 and 4. 6 is the defenders' base, behind 2.
struct RouteTest : AllianceBattleTest {
  void SetUp() override {
    AllianceBattleTest::SetUp();
    std::vector<AllianceBattleCityConfig> cities;
    for (int id = 1; id <= 6; ++id) cities.push_back({id, "城", id == 6, 2, "town", 0, 0});
    clanWarCity.fill(std::move(cities));
    clanWarMove.fill({{1, 2, "0,0"}, {1, 3, "0,0"}, {1, 5, "0,0"}});
    clanWarPath.fill({{1, 5, "1,3,4,5", "1,2,5", ""}, {1, 4, "1,3,4", "", "1,2,4"}, {1, 3, "1,6,3"}, {1, 2, "1,2"}});
  }
};

TEST_F(RouteTest, AWalkLeadsThroughNoEnemysCity) {
  const struct {
    const char* what;
    int target;
    std::vector<uint32_t> enemys;
    std::vector<int> way;
    bool besieged = false;
  } cases[] = {
      {"the fewest cities", 5, {}, {1, 2, 5}},
      {"of two alike the first", 4, {}, {1, 3, 4}},
      {"the target may be the enemy's", 5, {5}, {1, 2, 5}},
      {"around him", 5, {2, 5}, {1, 3, 4, 5}},
      {"blocked everywhere: to the nearest of his cities", 5, {2, 4, 5}, {1, 2}},
      {"from his city back to an own one", 5, {1, 5}, {1, 2, 5}},
      {"from his city on to his next one", 2, {1, 2}, {}},
      {"which a siege allows", 2, {1, 2}, {1, 2}, true},
      {"his base is no place to halt", 3, {6}, {}},
      {"no way is known", 6, {}, {}},
      {"he stands there", 1, {}, {}},
  };
  for (const auto& [what, target, enemys, way, besieged] : cases) {
    U13003 cities;
    for (uint32_t id = 1; id <= 6; ++id) cities.cityList.push_back(held(id, std::ranges::count(enemys, id) ? DEFEND : ATTACK));
    if (besieged) {
      cities.cityList[0].atkRole = {{GameManager::self()}};
      cities.cityList[0].defRole = {{{8}}};
    }
    war().setCityBuildData(cities);
    war().setJoinRoleData({.roleList = {self(ATTACK, 1), soldier(8, DEFEND, 100)}});
    war().targetClickId = target;
    EXPECT_EQ(war().selectPath(), way) << what;
  }
}

TEST_F(AllianceBattleTest, ASiegeNeedsMoreThanThreeTimesTheHoldersTroops) {
  const struct {
    uint32_t holder, status, attack, defend;
    bool isSiege;
  } cases[] = {{ATTACK, 0, 100, 300, false}, {ATTACK, 0, 100, 301, true}, {DEFEND, 0, 301, 100, true},
               {DEFEND, 0, 100, 301, false}, {DEFEND, 0, 10, 0, false},   {DEFEND, 1, 10, 0, true}};
  for (const auto& [holder, status, attack, defend, isSiege] : cases) {
    U13003CityList city = held(3, holder);
    city.status = status, city.atkRole = {{{1}}}, city.defRole = {{{2}}, {{99}}};  // of the last nothing is known
    war().setCityBuildData({.cityList = {city}});
    war().setJoinRoleData({.roleList = {soldier(1, ATTACK, attack), soldier(2, DEFEND, defend)}});
    EXPECT_EQ(war().isSiege(*war().getBuildVo(3)), isSiege) << holder << " " << attack << ":" << defend;
  }
}

TEST_F(AllianceBattleTest, FightersPairUpInTheOrderOfTheirArrival) {
  U13003CityList city = held(3, DEFEND);
  city.atkRole = {{{99}}, {{1}}, {{2}}, {{3}}}, city.defRole = {{{4}}};
  city.battleLog = {{.idx = 2, .logId = 22}, {.idx = 1, .logId = 11}};
  war().setCityBuildData({.cityList = {city}});
  war().setJoinRoleData({.roleList = {soldier(1, ATTACK, 10, 3, 7), soldier(2, ATTACK, 10, 3, 3), soldier(3, ATTACK, 10, 3, 5),
                                      soldier(4, DEFEND, 40, 3, 1)}});
  const AllianceBattleClash clash = war().clashOf(*war().getBuildVo(3));
  std::string pairs;
  for (const AllianceBattleClashItemVo& row : clash.list)
    pairs += (row.atkVo ? row.atkVo->name : "-") + ":" + (row.defVo ? row.defVo->name : "-") + ":" +
             std::to_string(row.battleLog ? row.battleLog->logId : 0) + " ";
  EXPECT_EQ(pairs, "兵2:兵4:11 兵3:-:22 兵1:-:0 -:-:0 -:-:0 ");
  EXPECT_EQ(clash.attkTotalTroops, 30u);
}

// Where all its parts stand, and how clearly they are seen.
std::string standing(const Sprite& whole) {
  std::string all;
  for (size_t i = 0; i < whole.count(); ++i) {
    const DisplayObject& part = whole.child(i);
    all += std::to_string(part.y()) + "/" + std::to_string(part.alpha()) + " ";
    if (const auto* group = dynamic_cast<const Sprite*>(&part)) all += standing(*group);
  }
  return all;
}

TEST_F(AllianceBattleTest, ACityThatFallsTwiceInAMomentStandsAgain) {
  const AllianceBattleCityConfig& is = clanWarCity.row(3);
  const Ref<AllianceBattleProceedBuildItem> city = make<AllianceBattleProceedBuildItem>(is);
  LayerManager::windowLayer->add(city);
  const auto isHeldBy = [&](uint32_t realm) { city->update({is, held(3, realm)}); };
  isHeldBy(ATTACK);
  const std::string before = standing(*city);
  isHeldBy(DEFEND);
  isHeldBy(ATTACK);
  for (int i = 0; i < 20; ++i) Loop::pass(0.05);
  EXPECT_EQ(standing(*city), before);
  city->removeFromParent();
}

TEST(AllianceBattleOverTypeTest, NamesWhoHasWonAndHow) {
  using namespace AllianceBattleOverType;
  const struct {
    uint32_t winner, own, attackersBase;
    int type;
  } cases[] = {{ATTACK, ATTACK, ATTACK, ATTK_WIN_1},           {WarRealm::NONE, ATTACK, ATTACK, ATTK_LOSE_2},
               {DEFEND, ATTACK, ATTACK, ATTK_LOSE_2},          {DEFEND, ATTACK, DEFEND, ATTK_LOSE_3},
               {DEFEND, DEFEND, DEFEND, DEFEND_WIN_1},         {DEFEND, DEFEND, ATTACK, DEFEND_WIN_2},
               {WarRealm::NONE, DEFEND, ATTACK, DEFEND_WIN_2}, {ATTACK, DEFEND, ATTACK, DEFEND_LOSE_3},
               {ATTACK, DEFEND, WarRealm::NONE, DEFEND_LOSE_3}};
  for (const auto& [winner, own, base, type] : cases)
    EXPECT_EQ(AllianceBattleOverType::of(winner, own, base), type) << winner << own << base;
}

// The map isn't there: a march alone, as the server sees it.
struct MarchTest : AllianceBattleTest {
  void SetUp() override {
    AllianceBattleTest::SetUp();
    army = &LayerManager::windowLayer->add(make<AllianceBattleProceedMoveView>(*dots));
    App::gameBus.registerMsg(AllianceBattleMsg::CONTINUE_MOVE, {army, &AllianceBattleProceedMoveView::continueMove});
    App::gameBus.registerMsg(AllianceBattleMsg::CLEAR_MOVE_DOT, {army, &AllianceBattleProceedMoveView::clear});
    war().setJoinRoleData({.roleList = {self(ATTACK, 1)}});
    army->update();
  }
  void TearDown() override {
    army->removeFromParent();
    AllianceBattleTest::TearDown();
  }
  std::vector<std::string> walk(double seconds) {
    for (double passed = 0; passed < seconds; passed += 0.05) Loop::pass(0.05);
    return server.heard();
  }
  using Heard = std::vector<std::string>;
  ScriptedServer server;
  Ref<Sprite> dots = make<Sprite>();
  AllianceBattleProceedMoveView* army = nullptr;
};

TEST_F(MarchTest, EachLegWaitsUntilTheServerHasGrantedIt) {
  const U13011 granted{.ret = 1};
  army->startMove({1, 4, 5, 13});
  EXPECT_GT(dots->count(), 10u);
  EXPECT_EQ(server.heard(), Heard{"P13011[1,4]"});
  EXPECT_EQ(walk(8), Heard{});
  for (const char* next : {"P13011[1,5]", "P13011[1,13]", "P13011[2,13]"}) {
    server.say(granted);
    EXPECT_EQ(walk(8), Heard{next});
  }
  EXPECT_FALSE(army->isMarching());
  EXPECT_EQ(dots->count(), 0u);
}

TEST_F(MarchTest, ARefusedLegEndsIt) {
  army->startMove({1, 4, 5});
  server.say(U13011{.ret = 0});
  EXPECT_FALSE(army->isMarching());
  server.heard();
  EXPECT_EQ(walk(8), Heard{});
}

TEST_F(MarchTest, ItEndsWithTheWar) {
  listen();
  server.say(U13000{.status = 1});
  army->startMove({1, 4, 5});
  ASSERT_TRUE(army->isMarching());
  server.say(U13000{});
  EXPECT_FALSE(army->isMarching());
}

TEST_F(MarchTest, AnAnswerToAMarchThatWasBrokenOffMovesNobody) {
  army->startMove({1, 4, 5});
  army->clear();
  server.heard();
  army->startMove({1, 2});  // the server hasn't answered yet
  EXPECT_FALSE(army->isMarching());
  server.say(U13011{.ret = 1});
  EXPECT_EQ(walk(8), Heard{});
}

struct WarsEndTest : AllianceBattleTest {
  void SetUp() override {
    AllianceBattleTest::SetUp();
    listen();
    GameManager::alliance.clan = {1, "dev", 2};
    server.say(U13000{.status = 1, .ts = {600}});
    U13002RoleList own = self(ATTACK, 1);
    own.credits = 100;
    server.say(U13002{.roleList = {own}}, U13003{.cityList = {held(1, ATTACK), held(9, ATTACK)}});
  }
  const U13000 ended{.status = 0, .lastWinRealm = ATTACK};
  ScriptedServer server;
};

TEST_F(WarsEndTest, WhoIsAboutTheWarSeesHowItEnds) {
  open(WindowName::ALLIANCE_BATTLE_PROCEED);
  server.say(ended);
  arrives(WindowName::ALLIANCE_BATTLE_OVER);
  EXPECT_TRUE(shows(AllianceBattleOverType::getOverTips(AllianceBattleOverType::ATTK_WIN_1)));
  for (int i = 0; i < 30; ++i) Loop::pass(0.05);  // they are counted
  EXPECT_TRUE(shows("20000"));
  server.say(ended);
  dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "close")).click({});
  arrives(WindowName::ALLIANCE_BATTLE_PANEL);
  EXPECT_FALSE(WindowManager::isOpen(WindowName::ALLIANCE_BATTLE_PROCEED));
}

TEST_F(WarsEndTest, NobodyJoinsAWarOfWhichTheServerHasntToldYet) {
  AllianceBattleFacade::dataManager.u13000.reset();
  open(WindowName::ALLIANCE_BATTLE_PANEL);
  const Ref<DisplayObject> join(findShown(screen->stage(), "allianceBattle/joinBtn"));
  EXPECT_FALSE(join->touchable());
  server.say(U13000{.status = 1});
  EXPECT_TRUE(join->touchable());
}

TEST_F(WarsEndTest, WhoLeadsAnAllianceMayEnlistIt) {
  server.say(ended);
  for (const int post : {AlliancePost::MEMBER, AlliancePost::DEPUTY, AlliancePost::LEADER}) {
    GameManager::alliance.post = post;
    AllianceBattleFacade::enlist(nullptr);
    EXPECT_EQ(shows("主公，只有联盟盟主或副盟主才能报名参加联盟战"), post == AlliancePost::MEMBER) << post;
    Loop::pass(10);
  }
}

TEST_F(WarsEndTest, OnlyStatusZeroEndsIt) {
  open(WindowName::ALLIANCE_BATTLE_PROCEED);
  server.say(U13000{.status = 2, .lastWinRealm = ATTACK});
  Loop::pass(1);
  EXPECT_TRUE(WindowManager::isOpen(WindowName::ALLIANCE_BATTLE_PROCEED));
  EXPECT_FALSE(WindowManager::isOpen(WindowName::ALLIANCE_BATTLE_OVER));
}

TEST_F(WarsEndTest, OthersAreLeftInPeace) {
  const Icon icon(MainIconId::ALLIANCE_BATTLE);
  server.say(U13000{.status = 1, .ts = {600}});
  EXPECT_TRUE(icon.glows);
  server.say(ended);
  EXPECT_FALSE(icon.glows);
  Loop::pass(1);
  EXPECT_EQ(WindowManager::targetWindow(), "");
  EXPECT_TRUE(war().myJoinRoleVo);
  server.say(U13000{.status = 1});
  EXPECT_FALSE(war().myJoinRoleVo);
}

TEST_F(WarsEndTest, WhoIsThrownOutOfHisAllianceLeavesTheMap) {
  open(WindowName::ALLIANCE_BATTLE_PROCEED);
  server.heard();
  App::gameBus.sendMsg(AllianceMsg::ALLIANCE_QUIT_SUCCESS);
  EXPECT_EQ(server.heard(), std::vector<std::string>{"P13012[]"});
  server.say(U13012{.ret = 1});
  arrives(WindowName::ALLIANCE_BATTLE_PANEL);
  EXPECT_FALSE(WindowManager::isOpen(WindowName::ALLIANCE_BATTLE_PROCEED));
}

TEST_F(WarsEndTest, RankingsAreAskedForAnewWhileItRunsAndAfterIt) {
  const U13051 ranking{.roleList = {{.player = {3}, .name = "张辽", .credits = 80}}};
  for (int i = 0; i < 2; ++i) {
    WindowManager::closeWindow(WindowName::ALLIANCE_BATTLE_PANEL);
    server.heard();
    open(WindowName::ALLIANCE_BATTLE_PANEL, 2);
    EXPECT_EQ(server.heard(), std::vector<std::string>{"P13051[]"});
    server.say(ranking);
  }
  server.say(ended);
  EXPECT_EQ(server.heard(), std::vector<std::string>{"P13051[]"});
}
}  // namespace
