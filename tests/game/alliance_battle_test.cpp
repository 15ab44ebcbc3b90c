/*
 * Checks the alliance war from its rules up to its windows: routes, states, sieges and pairings
 * are worked out from the server's city and role lists, then marches and whole scenes are played
 * against a scripted server. Most rules are asked of the shared data manager behind war(), which
 * needs cities and roles set before a question makes sense. The fixtures build on one another: the
 * base enters a lord, and others add a small map, a marching army or a running war. Scenes drive
 * the game by server answers, clicks and passing time, and read the screen and the requests.
 */
#include <gmock/gmock.h>

#include "features/alliance/Alliance.h"
#include "features/allianceBattle/AllianceBattle.h"
#include "features/allianceBattle/AllianceBattleOverType.h"
#include "features/allianceBattle/map/AllianceBattleProceedBtnView.h"
#include "features/allianceBattle/map/AllianceBattleProceedBuildItem.h"
#include "features/allianceBattle/map/AllianceBattleProceedMoveView.h"
#include "game/shop/PriceAlerts.h"
#include "game/window/names/Alliance.h"
#include "game/window/names/AllianceWar.h"
#include "tests/support/Lord.h"
#include "tests/support/News.h"
#include "tests/support/Owner.h"
#include "tests/support/ScriptedServer.h"
#include "tests/support/Within.h"

namespace {
using namespace WarRealm;

AllianceBattleProceedDataManager& war() { return AllianceBattleFacade::proceedDataManager; }

// City 0 stands for no city given. The queueId decides the order of fighting, so tests of pairings
// have to set it.
U13002RoleList soldier(uint32_t id, uint32_t realm, uint32_t troops, uint32_t city = 0, uint32_t queue = 0) {
  U13002RoleList role;
  role.player = {id}, role.name = "兵" + std::to_string(id), role.realm = realm, role.troops = troops, role.cityId = city;
  role.queueId = queue;
  return role;
}
// The id 7 is just a filler: the player's own id and clan replace it, so the data manager
// recognises the role as his.
U13002RoleList self(uint32_t realm, uint32_t city) {
  U13002RoleList role = soldier(7, realm, 1000, city);
  role.player = GameManager::self(), role.clan = GameManager::alliance.clan;
  return role;
}
U13003CityList held(uint32_t id, uint32_t realm) { return {.id = id, .realm = realm}; }

struct AllianceBattleTest : Owner {
  void SetUp() override { Lord().enter(); }
  static void listen() {
    // The static runs both inits through the comma operator at the first call and skips them
    // afterwards, however many tests call listen(). The cast keeps the compiler from complaining
    // about an unused variable.
    static const bool once = (PriceAlert::init(), AllianceBattleFacade::init(), true);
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
    // Each row gives start, target and up to three ways between them. A column may be empty even
    // if a later one is filled, as from 1 to 4, and there is no row that leads to 6.
    clanWarPath.fill({{1, 5, "1,3,4,5", "1,2,5", ""}, {1, 4, "1,3,4", "", "1,2,4"}, {1, 3, "1,6,3"}, {1, 2, "1,2"}});
  }
};

TEST_F(RouteTest, AWalkLeadsThroughNoEnemysCity) {
  // An enemy's city ends a way unless it is the target. With 2, 4 and 5 hostile, one way is
  // stopped at 4 and the other at 2, so he goes to 2, the nearer. A base can't be such a halt,
  // which leaves nothing for the way 1, 6, 3. Starting in an enemy's city he may go to an own one,
  // but to another enemy's only during a siege.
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
    // Cities are listed by id from 1, so index 0 is the city he stands in. His 1000 troops face
    // 100 of soldier 8, more than three times as many, which makes it a siege.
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

TEST_F(RouteTest, WhoMayNotMarchIsToldWhy) {
  const struct {
    const char* why;
    int target;
    std::vector<uint32_t> enemys;
    // The start counts too: 1, 2, 5 makes 3, and the halt at 2 makes 2. A march that is refused
    // yields an empty way.
    size_t cities = 0;  // that he marches through
    uint32_t status = 0;
  } cases[] = {{"当前已经在这位置", 1, {}},
               {"当前正在交战中", 4, {}, 0, 1},
               {"通往该据点的道路已被敌军阻断", 6, {}},
               {"道路受阻，部队先行攻打城", 5, {2, 4, 5}, 2},
               {"", 5, {}, 3}};
  for (const auto& [why, target, enemys, way, status] : cases) {
    U13003 cities;
    for (uint32_t id = 1; id <= 6; ++id) cities.cityList.push_back(held(id, std::ranges::count(enemys, id) ? DEFEND : ATTACK));
    cities.cityList.front().status = status;
    war().setCityBuildData(cities);
    war().setJoinRoleData({.roleList = {self(ATTACK, 1)}});
    war().targetClickId = target;
    EXPECT_EQ(AllianceBattleFacade::march().size(), way) << why;
    // The last case has no text because nothing is wrong, so there the length of the way is all
    // that is checked.
    EXPECT_TRUE(!*why || shows(why)) << why;
    Loop::pass(10);
  }
}

TEST_F(AllianceBattleTest, HisStateIsThatOfHisCity) {
  using State = AllianceBattleProceedDataManager::State;
  const struct {
    uint32_t holder, status;
    bool faced;  // by an enemy
    State state;
  } cases[] = {{ATTACK, 0, false, State::standing},
               {ATTACK, 0, true, State::queuing},
               {ATTACK, 1, true, State::queuing},
               {DEFEND, 0, true, State::queuing},
               {DEFEND, 1, true, State::fighting}};
  // This has to be asked before the loop, whose first round puts him into city 3. Without a city
  // he counts as moving.
  EXPECT_EQ(war().oneSelfState(), State::moving);
  // An enemy in the city makes him queue, whoever holds it. Among these cases he fights just where
  // the defenders hold the city and its status is 1.
  for (const auto& [holder, status, faced, state] : cases) {
    U13003CityList city = held(3, holder);
    city.status = status, city.atkRole = {{{7}}};
    if (faced) city.defRole = {{{8}}};
    war().setCityBuildData({.cityList = {city}});
    war().setJoinRoleData({.roleList = {self(ATTACK, 3)}});
    EXPECT_EQ(war().oneSelfState(), state) << holder << status << faced;
  }
}

TEST_F(AllianceBattleTest, ASiegeNeedsMoreThanThreeTimesTheHoldersTroops) {
  // The holder's side is the one besieged, so with ATTACK as holder the defenders need the
  // numbers: 300 against 100 is exactly three times and not enough, 301 is. Against no known
  // troops, 10 men make a siege at status 1 but not at status 0.
  const struct {
    uint32_t holder, status, attack, defend;
    bool isSiege;
  } cases[] = {{ATTACK, 0, 100, 300, false}, {ATTACK, 0, 100, 301, true}, {DEFEND, 0, 301, 100, true},
               {DEFEND, 0, 100, 301, false}, {DEFEND, 0, 10, 0, false},   {DEFEND, 1, 10, 0, true}};
  for (const auto& [holder, status, attack, defend, isSiege] : cases) {
    U13003CityList city = held(3, holder);
    // Role 99 is missing from the role list. It must add no troops and must not break the sum.
    city.status = status, city.atkRole = {{{1}}}, city.defRole = {{{2}}, {{99}}};  // of the last nothing is known
    war().setCityBuildData({.cityList = {city}});
    war().setJoinRoleData({.roleList = {soldier(1, ATTACK, attack), soldier(2, DEFEND, defend)}});
    EXPECT_EQ(war().isSiege(*war().getBuildVo(3)), isSiege) << holder << " " << attack << ":" << defend;
  }
}

TEST_F(AllianceBattleTest, FightersPairUpInTheOrderOfTheirArrival) {
  U13003CityList city = held(3, DEFEND);
  // Nothing is known of 99, so it gets no row. The others are ordered by queueId and not by their
  // place here: 2 has 3, 3 has 5 and 1 has 7.
  city.atkRole = {{{99}}, {{1}}, {{2}}, {{3}}}, city.defRole = {{{4}}};
  // The logs come out of order as well. Their idx counts rows from 1, so log 11 belongs to the
  // first pair and 22 to the second.
  city.battleLog = {{.idx = 2, .logId = 22}, {.idx = 1, .logId = 11}};
  war().setCityBuildData({.cityList = {city}});
  war().setJoinRoleData({.roleList = {soldier(1, ATTACK, 10, 3, 7), soldier(2, ATTACK, 10, 3, 3), soldier(3, ATTACK, 10, 3, 5),
                                      soldier(4, DEFEND, 40, 3, 1)}});
  const AllianceBattleClash clash = war().clashOf(*war().getBuildVo(3));
  std::string pairs;
  // Each row becomes attacker, defender and log, with "-" or 0 for what is missing. Three
  // attackers still give five rows, the rest of them empty.
  for (const AllianceBattleClashItemVo& row : clash.list)
    pairs += (row.atkVo ? row.atkVo->name : "-") + ":" + (row.defVo ? row.defVo->name : "-") + ":" +
             std::to_string(row.battleLog ? row.battleLog->logId : 0) + " ";
  EXPECT_EQ(pairs, "兵2:兵4:11 兵3:-:22 兵1:-:0 -:-:0 -:-:0 ");
  EXPECT_EQ(clash.attkTotalTroops, 30u);
}

// Where all its parts stand, and how clearly they are seen.
std::string standing(const Sprite& whole) {
  std::string all;
  // Groups are entered recursively, so a part left displaced or faded deep inside also changes the
  // text. Horizontal positions are not recorded.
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
  // No time passes between the two changes, so the second arrives while the effect of the first
  // has just begun. After one second every part must be back at the height and alpha it had
  // before.
  isHeldBy(DEFEND);
  isHeldBy(ATTACK);
  for (int i = 0; i < 20; ++i) Loop::pass(0.05);
  EXPECT_EQ(standing(*city), before);
  // The layer outlives the test, so the city has to be taken off it.
  city->removeFromParent();
}

TEST(AllianceBattleOverTypeTest, NamesWhoHasWonAndHow) {
  using namespace AllianceBattleOverType;
  // A war without a winner counts as a win of the defenders. If they won, the holder of the
  // attackers' base decides between the variants: DEFEND gives ATTK_LOSE_3 and DEFEND_WIN_1,
  // ATTACK gives ATTK_LOSE_2 and DEFEND_WIN_2. If the attackers won, defenders get DEFEND_LOSE_3
  // with either base listed.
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
    // The army is driven by these two messages, so without them a granted leg would not go on and
    // a cleared march would keep its dots.
    App::gameBus.registerMsg(AllianceBattleMsg::CONTINUE_MOVE, {army, &AllianceBattleProceedMoveView::continueMove});
    App::gameBus.registerMsg(AllianceBattleMsg::CLEAR_MOVE_DOT, {army, &AllianceBattleProceedMoveView::clear});
    war().setJoinRoleData({.roleList = {self(ATTACK, 1)}});
    army->update();
  }
  void TearDown() override {
    army->removeFromParent();
    AllianceBattleTest::TearDown();
  }
  // Time goes in small steps, as frames would, and the requests made on the way are returned.
  // Eight seconds are enough for a leg in these tests.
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
  // The first leg is asked for at once, but walking eight seconds without an answer brings no
  // further request.
  EXPECT_EQ(server.heard(), Heard{"P13011[1,4]"});
  EXPECT_EQ(walk(8), Heard{});
  // Each grant lets him walk one leg and ask for the next. The last request starts with 2 instead
  // of 1 and names the final city again: it reports the arrival, and the march is over without
  // waiting for its answer.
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
  // The request of the first leg is dropped here, so the silence that follows shows that no second
  // one is sent.
  server.heard();
  EXPECT_EQ(walk(8), Heard{});
}

TEST_F(MarchTest, ItEndsWithTheWar) {
  listen();
  server.say(U13000{.status = 1});
  army->startMove({1, 4, 5});
  ASSERT_TRUE(army->isMarching());
  // A default U13000 has status 0, which means that the war is over.
  server.say(U13000{});
  EXPECT_FALSE(army->isMarching());
}

TEST_F(MarchTest, AnAnswerToAMarchThatWasBrokenOffMovesNobody) {
  army->startMove({1, 4, 5});
  army->clear();
  server.heard();
  // The answer to the first march is still due. A new march must not start now, or that late grant
  // would be taken for its own.
  army->startMove({1, 2});  // the server hasn't answered yet
  EXPECT_FALSE(army->isMarching());
  server.say(U13011{.ret = 1});
  // As the list was emptied before the second start, this also proves that the second start sent
  // nothing.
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
    // The role and the cities come after the status, because a war that begins drops the role kept
    // from the one before.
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
  // The end is told a second time while the result is on screen. Closing the result must still
  // lead to the panel, with the map gone.
  server.say(ended);
  dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "close")).click({});
  arrives(WindowName::ALLIANCE_BATTLE_PANEL);
  EXPECT_FALSE(WindowManager::isOpen(WindowName::ALLIANCE_BATTLE_PROCEED));
}

TEST_F(WarsEndTest, NobodyJoinsAWarOfWhichTheServerHasntToldYet) {
  AllianceBattleFacade::dataManager.u13000.reset();
  open(WindowName::ALLIANCE_BATTLE_PANEL);
  // The reference holds on to this one button, so the check after the answer shows that the open
  // panel updates it in place.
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
    // The member's refusal has to vanish before the next round, where the same text must not be on
    // screen.
    Loop::pass(10);
  }
}

TEST_F(WarsEndTest, EachStratagemHasItsPriceWhichGrowsWithItsUse) {
  Lord{.vipLev = 12}.enter();
  war().targetClickId = 3;
  // The price is a base times the number of this use: 50000 x 1, 50000 x 2 and 50 x 3. After four
  // uses none is left at this vip level.
  const struct {
    uint32_t type, used;
    const char* says;
  } cases[] = {{1, 0, "花费50000白银使用坚守之计吗？这是本次联盟战的第1次"},
               {2, 1, "花费100000白银使用振奋之计吗？这是本次联盟战的第2次"},
               {3, 2, "花费150钻石使用募兵之计吗？这是本次联盟战的第3次"},
               {3, 4, "当前计谋次数已用完"}};
  for (const auto& [type, used, says] : cases) {
    SCOPED_TRACE(says);
    U13002RoleList own = self(ATTACK, 1);
    // A second entry, for another type, claims nine uses. If the uses were read from the wrong
    // entry, both price and number would be off.
    own.buff = {{type, used}, {type % 3 + 1, 9}};
    Lord{.vipLev = 12, .coin = 150'000}.enter();
    server.say(U13002{.roleList = {own}});
    server.heard();
    AllianceBattleFacade::useStratagem(static_cast<int>(type));
    Loop::pass(0.1);
    EXPECT_TRUE(shows(says));
    // With no uses left there is a notice and nothing to buy, so the rest of the round doesn't
    // apply.
    if (used == 4) continue;
    tap("购买");
    EXPECT_EQ(server.heard(), std::vector{"P13022[3," + std::to_string(type) + "]"});
    server.say(U13022{.ret = 1});
    Loop::pass(10);
  }
}

TEST_F(WarsEndTest, ACallIsHeardAgainAfterFiveSeconds) {
  war().targetClickId = 3;
  GameManager::alliance.post = AlliancePost::LEADER;
  server.heard();
  // The calls fall at 0, 4.9 and 5.1 seconds. The one at 4.9 is refused and doesn't start the wait
  // anew, or the last would fail too. Each round is answered, so the time alone holds a call back.
  for (const auto& [wait, calls] : {std::pair(0., 1u), std::pair(4.9, 0u), std::pair(0.2, 1u)}) {
    Loop::pass(wait);
    AllianceBattleFacade::rally();
    EXPECT_EQ(server.heard().size(), calls) << wait;
    server.say(U13013{.ret = 1});
  }
}

TEST_F(WarsEndTest, FromTheStratagemsTheRingLeadsBackToWhatCanBeDoneThere) {
  // He stands in city 3 both times. Its holder decides the order offered: march if it is his
  // side's, attack if it is the enemy's.
  for (const auto& [realm, order] : {std::pair(ATTACK, "moveBtn"), std::pair(DEFEND, "attackBtn")}) {
    server.say(U13003{.cityList = {held(3, realm)}}, U13002{.roleList = {self(ATTACK, 3)}});
    war().targetClickId = 3;
    AllianceBattleProceedBtnView& ring = LayerManager::windowLayer->add(make<AllianceBattleProceedBtnView>());
    const std::string button = "allianceBattleProceed/btn/";
    ring.open();
    for (int i = 0; i < 10; ++i) Loop::pass(0.05);
    EXPECT_TRUE(shows(button + order));
    dynamic_cast<SpriteButton&>(*findShown(ring, button + "plotBtn")).click({});
    for (int i = 0; i < 10; ++i) Loop::pass(0.05);
    EXPECT_TRUE(shows(button + "buff_3") && !shows(button + order));
    // Stepping back goes one level at a time, first from the stratagems to the orders and then out
    // of the ring. The half seconds between let the buttons finish moving.
    ring.stepBack();
    for (int i = 0; i < 10; ++i) Loop::pass(0.05);
    EXPECT_TRUE(shows(button + order));
    ring.stepBack();
    EXPECT_FALSE(ring.isOpen());
    ring.removeFromParent();
  }
}

TEST_F(WarsEndTest, WhoMayNotJoinIsToldWhy) {
  // Waiting first lets the notice of the previous attempt go, so the text found afterwards belongs
  // to this one.
  const auto join = [&] {
    Loop::pass(10);
    AllianceBattleFacade::join();
    return server.heard();
  };
  const ClanId own = GameManager::alliance.clan;
  using testing::IsEmpty;
  // The conditions are met one after another, so each attempt gets exactly one step further: an
  // alliance, its enlistment, then a fight value of 6000, where 5999 is still too little.
  GameManager::alliance.clan = {};
  EXPECT_THAT(join(), IsEmpty());
  EXPECT_TRUE(shows("您当前没有加入联盟"));
  GameManager::alliance.clan = own;
  EXPECT_THAT(join(), IsEmpty());
  EXPECT_TRUE(shows("您的联盟未报名本次联盟战"));
  server.say(U13001{.clanList = {{.clan = own}}});
  Lord{.fight = 5999}.enter();
  EXPECT_THAT(join(), IsEmpty());
  EXPECT_TRUE(shows("您的战斗力不足6000"));
  Lord{.fight = 6000}.enter();
  EXPECT_THAT(join(), testing::Contains("P13010[]"));
}

TEST_F(WarsEndTest, TroopsAreRecruitedForTheOwnSideOnly) {
  // A plain window stands in for the barracks, as it matters here only that it is opened.
  WindowManager::bind<BaseWindow>(WindowName::ALLIANCE_BARRACK);
  war().targetClickId = 1;
  open(WindowName::ALLIANCE_BATTLE_CLASH);
  std::vector<BitmapButton*> buttons = within<BitmapButton>(screen->stage());
  std::erase_if(buttons, [](const BitmapButton* button) { return button->name() != "allianceBattleClash/addBtn"; });
  // The presses below index into this list, so the test has to stop if it doesn't hold both
  // buttons. Index 0 is his own side, 1 the enemy's.
  ASSERT_EQ(buttons.size(), 2u);
  const auto press = [&](size_t side) { buttons[side]->click({}); };
  press(1);
  EXPECT_TRUE(shows("不能给敌方阵营招募兵力"));
  press(0);
  arrives(WindowName::ALLIANCE_BARRACK);
}

TEST_F(WarsEndTest, OnlyStatusZeroEndsIt) {
  open(WindowName::ALLIANCE_BATTLE_PROCEED);
  // A winner is named here too, so a check of lastWinRealm instead of the status would end the war
  // wrongly.
  server.say(U13000{.status = 2, .lastWinRealm = ATTACK});
  Loop::pass(1);
  EXPECT_TRUE(WindowManager::isOpen(WindowName::ALLIANCE_BATTLE_PROCEED));
  EXPECT_FALSE(WindowManager::isOpen(WindowName::ALLIANCE_BATTLE_OVER));
}

TEST_F(WarsEndTest, OthersAreLeftInPeace) {
  const Icon icon(MainIconId::ALLIANCE_BATTLE);
  // The war was already running, so hearing status 1 once more must not drop his role. It even
  // survives the end, and goes when the status changes from 0 to 1 again.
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
  // Leaving the alliance first asks the server to let him out of the war. The map closes on its
  // answer.
  EXPECT_EQ(server.heard(), std::vector<std::string>{"P13012[]"});
  server.say(U13012{.ret = 1});
  arrives(WindowName::ALLIANCE_BATTLE_PANEL);
  EXPECT_FALSE(WindowManager::isOpen(WindowName::ALLIANCE_BATTLE_PROCEED));

  open(WindowName::ALLIANCE_BATTLE_PROCEED);
  GameManager::alliance.dispose();
  App::gameBus.sendMsg(AllianceMsg::ALLIANCE_QUIT_SUCCESS);
  // If the answer stays away, a time limit of less than these eleven seconds has to close the map,
  // or he would be stuck on it.
  Loop::pass(11);
  EXPECT_FALSE(WindowManager::isOpen(WindowName::ALLIANCE_BATTLE_PROCEED)) << "though no answer came";
}

TEST_F(WarsEndTest, RankingsAreAskedForAnewWhileItRunsAndAfterIt) {
  const U13051 ranking{.roleList = {{.player = {3}, .name = "张辽", .credits = 80}}};
  // The ranking was answered in the first round, yet opening the panel again has to ask anew,
  // since credits change while the war runs.
  for (int i = 0; i < 2; ++i) {
    WindowManager::closeWindow(WindowName::ALLIANCE_BATTLE_PANEL);
    server.heard();
    open(WindowName::ALLIANCE_BATTLE_PANEL, 2);
    EXPECT_EQ(server.heard(), std::vector<std::string>{"P13051[]"});
    server.say(ranking);
  }
  // The panel is still open, and the end of the war alone makes it ask for the final ranking.
  server.say(ended);
  EXPECT_EQ(server.heard(), std::vector<std::string>{"P13051[]"});
}
}  // namespace
