/*
 * Plays whole boss events against the client, the war of the realm and the festival beast, and
 * checks what the player is told, which windows open and which requests leave. A test sends server
 * messages through the socket's own dispatch, turns the loop, then reads the data managers, the
 * screen or what the scripted server has heard. Server time and loop time are separate here: a
 * test that waits for a moment on the server's clock must move that clock itself and also let the
 * loop pass. The managers are statics shared by the tests, so the fixture empties them after each
 * one.
 */
#include "game/window/names/Boss.h"
#include "features/battle/BattleFacade.h"
#include "features/battle/BattleMsg.h"
#include "features/boss/BossRankItem.h"
#include "features/boss/festivalBoss/FestivalBoss.h"
#include "features/boss/worldBoss/WorldBoss.h"
#include "features/boss/worldBoss/WorldBossArmyLayer.h"
#include "features/boss/worldBoss/WorldBossInfoView.h"
#include "features/boss/worldBoss/WorldBossResults.h"
#include "game/core/GameEvent.h"
#include "game/core/ServerClock.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"
#include "game/window/SystemOpen.h"
#include "tests/support/Client.h"
#include "tests/support/News.h"
#include "tests/support/ScriptedServer.h"

namespace {
struct BossTest : Client {
  WorldBossDataManager& world = WorldBossFacade::dataManager;
  WorldBossInfo& info = world.worldBossInfo;
  FestivalBossDataManager& festival = FestivalBossFacade::dataManager;

  // The tables are filled once for the suite, and later expectations lean on their numbers: level
  // 30 and honor 800 come back in the refusals, and the two rewards against one tell a victory
  // over the beast from a defeat.
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    systemOpen.fill({{SystemOpenType::WORLD_BOSS, "护国之战", 30, 800}});
    actBossData.fill({{1, "年兽"}, {2, "妖兽"}});
    actBossReward.fill({{1, "{2,500,0,0}{10,30001,1,2}", "{2,7,0,0}"}});
    WorldBossFacade::init(), FestivalBossFacade::init(), Alert::init();
  }
  // Encoding and decoding again before the dispatch makes a message take the form it has after the
  // wire, so a value that its field can't carry shows up here too.
  static void tell(const auto& message) {
    App::socket.dispatch(*CommandCollector::decode('U', *CommandCollector::encode(message)).message);
  }
  // The end lies 600 seconds ahead of the server's clock as it stands at the call, so a test that
  // moves the clock afterwards comes nearer to it.
  static U12400 event(uint32_t isOpen, uint32_t hp = 100) {
    return {.isOpen = isOpen, .type = 1, .nowHp = hp, .ts = {ServerClock::now.seconds + 600}};
  }
  // Both totals fit an unsigned 32-bit number but not a signed one, whose highest is
  // 2,147,483,647; a signed detour would turn them negative.
  static void fighters(std::vector<U12401List> list) {
    tell(U12401{.allHp = 4'000'000'000, .nowHp = 3'500'000'000, .list = std::move(list)});
  }
  void SetUp() override {
    // Level 40 and honor 900 lie above the 30 and 800 that the table asks for, so the player may
    // fight unless a test lowers them.
    struct {
      PlayerId player{7, "dev", 1};
      uint32_t lev = 40, honor = 900, gold = 500;
    } lord;
    GameManager::playerVo.concat(lord);
    GameManager::systemVo.zoneId = 1;
  }
  void TearDown() override {
    Client::TearDown();
    world.dispose(), festival.dispose(), WorldBossFacade::rankManager.dispose();
  }
};
}  // namespace

// Two fighters share id 7 and server "dev" and differ in the last part alone. The player's harm
// must be his own 1,000,000,000, which is 25.00% of 4,000,000,000, and not the other's
// 3,000,000,000.
TEST_F(BossTest, TellsWhoFightsByHisWholeIdentity) {
  tell(event(1));
  fighters({{{7, "dev", 1}, "我", 1'000'000'000}, {{7, "dev", 2}, "别人", 3'000'000'000}, {{8, "dev", 1}, "<b>王</b>", 5}});
  EXPECT_EQ(world.myPlayerVo().harm, 1'000'000'000u);
  EXPECT_EQ(world.myPlayerVo().harmRatio(info.allHp), "[25.00%]");
  // A second message adds to the first instead of replacing it: the fighter with id 8 rises from 5
  // to 3,900,000,000 and id 9 is new, which makes four in all, though this list names two.
  fighters({{{8, "dev", 1}, "<b>王</b>", 3'900'000'000}, {{9, "dev", 1}, "四", 1}});
  const std::vector<WorldBossPlayerVo> best = world.top10List();
  ASSERT_EQ(best.size(), 4u);
  EXPECT_EQ(best[0].harm, 3'900'000'000u);
  EXPECT_EQ(best[1].name, "别人");
  EXPECT_EQ(world.gotoBattleList(), (std::vector<std::string>{"别人", "<b>王</b>", "四"})) << "the last three, each once";
  // The names of those who joined last fade by loop time; after 10.5 seconds none may be left.
  Loop::pass(10.5);
  EXPECT_TRUE(world.gotoBattleList().empty());
}

TEST_F(BossTest, KnowsWhatEachInspirationCosts) {
  // From a count of 3 there is no next step, so the next strength reads 100 and the price 0. A
  // count outside the table, such as 9, counts as not inspired.
  const struct {
    uint32_t count;
    int now, next, gold;
  } cases[] = {{0, 100, 115, 50}, {1, 115, 130, 100}, {2, 130, 150, 300}, {3, 150, 100, 0}, {9, 100, 100, 0}};
  for (const auto& is : cases) {
    info.own.inspireCnt = is.count;
    EXPECT_EQ(info.inspireFight(), is.now) << is.count;
    EXPECT_EQ(info.tipInspireFight(), is.next) << is.count;
    EXPECT_EQ(info.inspireGold(), is.gold) << is.count;
  }
}

// The question for 50 is still open when the server reports one inspiration, after which the next
// costs 100. The old question has to vanish, and the second tap has to ask anew, so that one yes
// sends exactly one request.
TEST_F(BossTest, AnInspirationIsNotPaidForAtThePriceOfTheOneBefore) {
  ScriptedServer server;
  tell(event(1));
  WorldBossInfoView& view = screen->stage().add(make<WorldBossInfoView>());
  view.ui.inspireBtn.onClick({});
  ASSERT_TRUE(shows("主公是否花费50钻石提升部队至115% 攻击力？"));
  tell(U12402{.inspireCnt = 1});
  Loop::pass(1.5);
  EXPECT_FALSE(shows("确 定")) << "nor can it be answered";
  view.ui.inspireBtn.onClick({});
  tap("确 定");
  EXPECT_EQ(server.heard(), (std::vector<std::string>{"P12413[]"}));
  view.removeFromParent();
}

// With three inspirations the tap gives a notice in place of a question, so there is no button to
// agree with.
TEST_F(BossTest, WhoIsInspiredMostIsOfferedNoMore) {
  tell(event(1));
  tell(U12402{.inspireCnt = 3});
  WorldBossInfoView& view = screen->stage().add(make<WorldBossInfoView>());
  view.ui.inspireBtn.onClick({});
  EXPECT_TRUE(shows("您已经使用过最高级鼓舞"));
  EXPECT_FALSE(shows("确 定"));
  view.removeFromParent();
}

// The reasons have an order: an event that isn't open comes first, then the level, then the honor.
// With level 29 and honor 799 both fall short, and the level is what he hears.
TEST_F(BossTest, SaysWhyThePlayerCannotFight) {
  EXPECT_EQ(WorldBossFacade::whyNot(), "活动尚未开启");
  tell(event(1));
  EXPECT_EQ(WorldBossFacade::whyNot(), "");
  const auto become = [](uint32_t level, uint32_t honor) {
    struct {
      uint32_t lev, honor;
    } lord{level, honor};
    GameManager::playerVo.concat(lord);
    return WorldBossFacade::whyNot();
  };
  EXPECT_EQ(become(40, 799), "参加护国之战需要声望值达到800");
  EXPECT_EQ(become(29, 799), "参加护国之战需要玩家等级达到30 级");
}

// The end of the event arrives during a battle, so the result must wait and take the panel's place
// once the scene is left. Confirming it clears the player's harm but keeps the event's time, which
// the ranking still needs; that goes with the logout.
TEST_F(BossTest, TheRecordEndsWithTheLoginAndNotWithTheEvent) {
  tell(event(1));
  fighters({{{7, "dev", 1}, "我", 50}});
  world.isEnterActive = true;
  BattleFacade::dataManager.isBattleScene = true;  // in the middle of a fight
  tell(event(0, 0));
  EXPECT_FALSE(WindowManager::isOpen(WindowName::WORLD_BOSS_END_PANEL));
  BattleFacade::dataManager.isBattleScene = false;
  WorldBossFacade::openWorldBossPanel();
  ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::WORLD_BOSS_END_PANEL); }));
  EXPECT_TRUE(shows("成功守护了大汉江山"));
  // The callback is called directly, in place of a tap on the window's button.
  WindowManager::getWindowView(WindowName::WORLD_BOSS_END_PANEL)->openData().to<BossResultVo>().confirmed();
  EXPECT_EQ(world.myPlayerVo().harm, 0u);
  EXPECT_GT(info.event.ts, ServerClock::now) << "the ranking counts down to it";
  App::gameBus.sendMsg(GameEvent::LOG_OFF);
  GameDataManager::disposeGameData();
  EXPECT_EQ(info.event.ts, ServerTime());
}

TEST_F(BossTest, TheOwnArmyAttacksOnceWhenItArrives) {
  ScriptedServer server;
  const auto layer = make<WorldBossArmyLayer>();
  WorldBossArmyLayer& armies = *layer;
  armies.update();
  armies.mainRoleStartMove();
  EXPECT_TRUE(armies.isUnderWay());
  // 240 steps of a sixtieth make four seconds, enough for the army to arrive and to stand there
  // for a while, during which it must not ask again.
  for (int i = 0; i < 240; ++i) armies.step(1 / 60.0);
  EXPECT_EQ(server.heard(), (std::vector<std::string>{"P12410[]"}));
  EXPECT_FALSE(armies.isUnderWay()) << "it waits for what the server says";
  bool turnsBack = false;
  App::gameBus.registerMsg(WorldBossMsg::REVIVE_START, {layer.get(), [&turnsBack] { turnsBack = true; }});
  // An answer left at its defaults counts as a refusal, and so the march back, which REVIVE_START
  // would begin, must not start.
  server.say(U12410());
  EXPECT_FALSE(turnsBack) << "refused, it waits where it stands";
  const size_t before = armies.armies();
  // One step of an hour must not bring out all the armies that would have set out in that time; at
  // most one may be on the map afterwards.
  armies.step(3600);
  EXPECT_LE(armies.armies(), 1u) << "of the " << before << " all have arrived, and an hour's are not made up for";
}

TEST_F(BossTest, TheArmySetsOutAgainWhenItHasRecovered) {
  tell(event(1));
  WorldBossInfoView& view = screen->stage().add(make<WorldBossInfoView>());
  int recovered = 0;
  App::gameBus.registerMsg(WorldBossMsg::REVIVE_COMPLETE, {&view, [&recovered] { ++recovered; }});
  tell(U12403{.reviveTs = {ServerClock::now.seconds + 5}});
  for (int second = 1; second <= 7; ++second) {
    // The clock moves by a full second and the loop by slightly more, so that a timer of one
    // second gets its turn in each round.
    ++ServerClock::now.seconds, Loop::pass(1.01);
    // The bool counts as 0 or 1, so this asks for no recovery in seconds 1 to 4 and for a single
    // one that isn't repeated in seconds 5 to 7.
    EXPECT_EQ(recovered, second >= 5) << second;
  }
  view.removeFromParent();
}

// Each of the two visits lasts one second, too short to arrive, and is followed by five seconds
// away from the map. The third lasts five seconds and must bring one attack, not one for each
// march begun before.
TEST_F(BossTest, WhoLeavesTheMapAndComesBackMarchesAgain) {
  ScriptedServer server;
  tell(event(1));
  for (int visit = 0; visit < 2; ++visit) {
    SCOPED_TRACE(visit);
    WindowManager::openWindow(WindowName::WORLD_BOSS_PANEL);
    ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::WORLD_BOSS_PANEL); }));
    // What opening the window has asked for is taken away here, so that the next look finds
    // requests from the march alone.
    server.heard();
    for (int i = 0; i < 20; ++i) Loop::pass(0.05);
    EXPECT_EQ(server.heard(), std::vector<std::string>());
    dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "common/window/btn_Back")).click({});
    EXPECT_FALSE(WindowManager::isOpen(WindowName::WORLD_BOSS_PANEL));
    for (int i = 0; i < 100; ++i) Loop::pass(0.05);
    EXPECT_EQ(server.heard(), std::vector<std::string>()) << "nobody attacks unseen";
  }
  WindowManager::openWindow(WindowName::WORLD_BOSS_PANEL);
  ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::WORLD_BOSS_PANEL); }));
  for (int i = 0; i < 100; ++i) Loop::pass(0.05);
  const std::vector<std::string> heard = server.heard();
  EXPECT_EQ(std::ranges::count(heard, "P12410[]"), 1);
}

TEST_F(BossTest, TheRankingHoldsTheTenBest) {
  std::vector<U12420RoleList> list;
  // The ranks come out of order and run from 0 to 12. Rank 0 means no rank, so 0, 11 and 12 must
  // drop out and 1 to 10 remain, sorted.
  for (const uint32_t idx : {5, 0, 2, 12, 1, 3, 4, 6, 7, 8, 9, 10, 11})
    list.push_back({.player = {idx + 100, "dev", 1}, .idx = idx});
  list[1].player = {7, "dev", 1}, list[1].cnt = 3;
  U12420 ranking;
  ranking.roleList = list;
  tell(ranking);
  const WorldBossRankingDataManager& held = WorldBossFacade::rankManager;
  ASSERT_EQ(held.playerList.size(), 10u);
  EXPECT_EQ(held.playerList.front().idx, 1u);
  EXPECT_EQ(held.playerList.back().idx, 10u);
  ASSERT_TRUE(held.myPlayerVo) << "also without a rank";
  EXPECT_EQ(held.myPlayerVo->cnt, 3u);
  // The limit goes by rank and not by how many there are: of two entries, the one ranked 11 is
  // left out although eight places are free.
  EXPECT_EQ(bestTen({{.idx = 11}, {.idx = 2}}, 10).size(), 1u);
}

TEST_F(BossTest, OnlyNoHitPointsAtAllAreAVictoryOverTheBeast) {
  festival.over = U12603{.type = 1, .nowHp = 0};
  EXPECT_EQ(festival.overDescribe(), "恭喜您所在的服务器成功击败了年兽。全服玩家可以获得以下奖励：");
  EXPECT_EQ(festival.actOverReward().size(), 2u);
  // Read as a signed 32-bit number, 4,000,000,000 would be below zero and pass for a beaten beast.
  festival.over->nowHp = 4'000'000'000;
  EXPECT_EQ(festival.overDescribe(), "很遗憾，您所在服务器没有在规定时间内击败年兽。年兽的实力已经重新恢复。");
  EXPECT_EQ(festival.actOverReward().size(), 1u);
}

// The same event told again must keep the player's record, and the later message with 4 fights
// replaces the one with 3. Once an end has come in between, the same message opens a new event and
// the record must be gone.
TEST_F(BossTest, TheNextBeastKnowsNothingOfTheLastFights) {
  U12600 event;
  event.isOpen = event.type = 1;
  tell(event);
  for (const uint32_t fights : {3, 4}) tell(U12601{.nowHp = 5, .list = {{.player = {7, "dev", 1}, .cnt = fights}}});
  tell(event);
  ASSERT_TRUE(festival.own && festival.own->cnt == 4) << "still the same event";
  tell(U12603());
  EXPECT_EQ(festival.bossHp, 0u);
  tell(event);
  EXPECT_FALSE(festival.own);
}

TEST_F(BossTest, TheBeastsIconGoesWithItsTime) {
  const Icon icon(MainIconId::FESTIVAL_BOSS2);
  U12600 event;
  event.isOpen = 1, event.type = 2, event.ts = {ServerClock::now.seconds + 600};
  tell(event);
  EXPECT_TRUE(!icon.gone && icon.glows);
  WindowManager::openWindow(WindowName::FESTIVAL_BOSS);
  ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::FESTIVAL_BOSS); }));
  // One second past the end and one turn of the timer are enough; no message tells the client that
  // the time is over.
  ServerClock::now = {event.ts.seconds + 1}, Loop::pass(1.1);
  EXPECT_TRUE(icon.gone && !icon.glows);
  EXPECT_FALSE(WindowManager::isOpen(WindowName::FESTIVAL_BOSS));
}

TEST_F(BossTest, TheBeastsEndIsShownAtOnceUnlessHeFights) {
  U12600 event;
  event.isOpen = event.type = 1, event.ts = {ServerClock::now.seconds + 600};
  const auto isTold = [] {
    // Waits for up to 50 turns of 0.02 seconds, so a false means that a whole second has passed
    // without the window.
    for (int i = 0; i < 50 && !WindowManager::isOpen(WindowName::FESTIVAL_BOSS_END); ++i) Loop::pass(0.02), SDL_Delay(1);
    return WindowManager::isOpen(WindowName::FESTIVAL_BOSS_END);
  };
  U10510 header;
  header.type = BattleType::FESTIVAL_BOSS;
  // Without a battle the end shows by itself. During one it must stay away for that whole second
  // and appear when the battle reports its end.
  for (const bool fights : {false, true}) {
    SCOPED_TRACE(fights);
    tell(event);
    BattleFacade::dataManager.isBattle = fights;
    tell(U12603{.type = 1});
    EXPECT_EQ(isTold(), !fights);
    if (fights) {
      BattleFacade::dataManager.u10510 = header;
      BattleFacade::dataManager.isBattle = false;
      BattleKinds::current().ended(U10530());
      EXPECT_TRUE(isTold());
    }
    EXPECT_TRUE(shows("成功击败了年兽"));
    WindowManager::closeAllWindows();
  }
}

TEST_F(BossTest, ADoubleTapAsksForOneFight) {
  ScriptedServer server;
  FestivalBossFacade::fight();
  EXPECT_TRUE(server.heard().empty()) << "it isn't open";
  festival.event.isOpen = 1;
  // Both calls come before any answer, so the second must be held back by the client itself.
  FestivalBossFacade::fight(), FestivalBossFacade::fight();
  EXPECT_EQ(server.heard(), (std::vector<std::string>{"P12610[]"}));
}

TEST_F(BossTest, AFightWhoseResultDoesNotComeLetsThePlayerOut) {
  U12600 event;
  event.isOpen = event.type = 1, event.ts = {ServerClock::now.seconds + 600};
  tell(event);
  U10510 header;
  header.type = BattleType::FESTIVAL_BOSS;
  BattleFacade::dataManager.u10510 = header;
  bool left = false;
  const auto listener = make<Sprite>();
  App::gameBus.registerMsg(BattleMsg::EXIT_BATTLE, {listener.get(), [&left] { left = true; }});
  BattleKinds::current().ended(U10530());
  // The wait for a missing result must run out between 2.5 and 3.5 seconds after the battle's end.
  Loop::pass(2.5);
  EXPECT_FALSE(left) << "it may still come";
  Loop::pass(1);
  EXPECT_TRUE(left);

  left = false;
  BattleFacade::dataManager.u10510 = header;
  // With the result already there, the same wait must not throw the player out while he has it
  // open, even after five seconds.
  tell(U12602());  // ahead of the end
  BattleKinds::current().ended(U10530());
  Loop::pass(5);
  EXPECT_FALSE(left) << "he still reads it";
  WindowManager::closeAllWindows();
}
