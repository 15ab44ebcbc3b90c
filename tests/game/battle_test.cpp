/*
 * Drives whole battles by the server's messages and checks what they show and what is left of
 * them. A U10510 header opens a fight, loads its units and, for kinds that line up, waits for a
 * U10511. Batches then play in the order they came, and their numbers are reported back; U10530
 * ends the fight, or U10531 in a replay. Between the messages Loop::pass() lets time run, since
 * loading, blows and talk all need it. The battle data outlives a single fight, so settings of one
 * reach the next unless they are put back.
 */
#include "game/window/names/Battle.h"
#include "features/battle/grid/Grid.h"
#include "features/battle/scene/ArmyFigures.h"
#include "features/battle/settlement/Settlement.h"
#include "features/daily/dailyReward/DailyReward.h"
#include "features/story/DialogueView.h"
#include "game/assets/ArmyAssetManager.h"
#include "game/assets/VersionData.h"
#include "game/core/GameEvent.h"
#include "game/core/ServerClock.h"
#include "game/goods/Army.h"
#include "game/protocol/Login.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/ToggleButton.h"
#include "game/ui/WayBack.h"
#include "game/window/Alert.h"
#include "game/window/names/Adventures.h"
#include "game/window/names/Common.h"
#include "game/window/names/Contests.h"
#include "tests/support/Client.h"
#include "tests/support/Skirmish.h"
#include "tests/support/Within.h"

namespace {
struct Battle : Client {
  Skirmish skirmish;
  BattleDataManager& battle = BattleFacade::dataManager;

  // -1 stands for a unit without a record, which tells one that has left from one with 0.
  static int hpOf(int unit) {
    const Ref<ArmyVo> record = BattleFacade::armyData.getOneArmyVo(unit);
    return record ? record->curHp() : -1;
  }
  static std::string shownHp() {
    return std::to_string(hpOf(1)) + " " + std::to_string(hpOf(2)) + " " + std::to_string(hpOf(11)) + " " +
           std::to_string(hpOf(12));
  }
  void expectOver() {
    EXPECT_FALSE(battle.isBattle);
    EXPECT_FALSE(battle.isBattleScene);
    EXPECT_FALSE(WindowManager::isOpen(WindowName::BATTLE_SCENE_VIEW));
    EXPECT_EQ(battle.timer.count(), 0);
    EXPECT_TRUE(BattleFacade::armyData.allArmies().empty());
  }
};

using Index = std::vector<int>;
// The fold says the messages from left to right, with no Loop::pass() between them.
constexpr auto say = [](const auto&... messages) { (Skirmish::say(messages), ...); };
}  // namespace

TEST_F(Battle, PlaysAllThatComesAndTellsHowFar) {
  using S = Skirmish;
  const auto talk = [](uint32_t unit, uint32_t line) {
    U10522 story;
    story.playIdx = 5, story.storyTalkPlay = {{unit, line}};
    return story;
  };
  U10522 arrival, effects;
  arrival.playIdx = 5,
  arrival.storyUnitPlay = {
      {.playType = 1, .unitPlay = {{.id = 3, .baseId = 1, .group = 1, .hpMax = 60, .hp = 60, .x = 2, .y = 2}}}};
  effects.playIdx = 5, effects.storyEffectPlay = {{0, 1}, {0, 99}};
  // The blow alone would leave 70; the server says 55, and its word must win over what the client
  // has reckoned.
  const std::vector<U10521Units> hurt{{.id = 11, .hpMax = 100, .hp = 55, .x = 7, .y = 1}};

  // Each row is a fight of its own. The seconds are a limit within which all must have played,
  // told holds the batch numbers reported back, and hp the units 1, 2, 11 and 12. A plain blow
  // takes 30 of 100. Steps that can't be played, for want of a road, a unit, a line or an effect,
  // are passed over, but their batch is still told of.
  const struct {
    const char* name;
    std::function<void()> server;
    double seconds;  // it takes less
    Index told;
    const char* hp;
  } cases[] = {
      {"a blow", [&] { say(S::attacks(5, {S::hit(1, 3, 1, 11)})); }, 2, {5}, "100 100 70 100"},
      {"what the server says of a unit holds",
       [&] { say(S::attacks(5, {S::hit(1, 3, 1, 11)}, hurt)); },
       2,
       {5},
       "100 100 55 100"},
      {"a blow is returned, and a fire takes its share",
       [&] {
         // Both take 30 from unit 11, the returned blow and its own fire alike: 100 - 30 - 30 =
         // 40.
         U10521AtkPlay returned = S::hit(1, 3, 1, 11), burns = S::hit(11, 7, 1, 11);
         returned.mod = AttackType::REPLY, burns.mod = AttackType::PASSIVE_SKILL;
         say(S::attacks(5, {returned, burns}));
       },
       4,
       {5},
       "100 100 40 100"},
      {"a walk and a blow", [&] { say(S::attacks(5, {S::hit(1, 6, 1, 11)})); }, 2, {5}, "100 100 70 100"},
      {"no road there", [&] { say(S::attacks(5, {S::hit(1, 7, 1, 11), S::hit(2, 20, 9, 12)})); }, 2, {5}, "100 100 100 100"},
      {"a fury skill without a picture",
       [&] { say(S::attacks(5, {S::hit(1, 3, 1, 11, S::furySkill)})); },
       6,
       {5},
       "100 100 70 100"},
      {"no effect, no such skill",
       [&] { say(S::attacks(5, {S::hit(1, 3, 1, 11, S::silent), S::hit(1, 3, 1, 11, 4711)})); },
       3,
       {5},
       "100 100 40 100"},
      {"nobody there", [&] { say(S::attacks(5, {S::hit(77, 3, 1, 11), S::hit(1, 3, 1, 78)})); }, 3, {5}, "100 100 100 100"},
      {"several batches are told of once",
       [&] {
         // Batches 7 and 8 are both waiting, so only the last number is told. The U10526 between
         // them doesn't split them, and blows from both sides have played: 70 for unit 1 and for
         // unit 11.
         say(U10513{.round = 2}, S::attacks(7, {S::hit(1, 3, 1, 11)}), U10526(), S::attacks(8, {S::hit(11, 7, 1, 1)}),
             U10529{.id = 1});
       },
       3,
       {8},
       "70 100 70 100"},
      {"somebody speaks", [&] { say(talk(1, 1)); }, 3, {5}, "100 100 100 100"},
      {"nobody speaks", [&] { say(talk(77, 1), talk(1, 99)); }, 1, {5}, "100 100 100 100"},
      {"somebody comes", [&] { say(arrival); }, 2, {5}, "100 100 100 100"},
      {"effects play, one is unknown", [&] { say(effects); }, 1, {5}, "100 100 100 100"},
      {"a lesson holds what comes meanwhile",
       [&] {
         // The lesson ends at 105 on a clock that stands at 100. After two seconds unit 11 must be
         // unhurt; the six that follow cover the three left and the blow.
         ServerClock::now = {100};
         say(U10523{.ts = {105}}, S::attacks(5, {S::hit(1, 3, 1, 11)}));
         Loop::pass(2);
         EXPECT_EQ(hpOf(11), 100);
       },
       6,
       {5},
       "100 100 70 100"},
      {"a lesson without an end",
       [&] { say(U10523{.ts = {4'000'000'000}}, S::attacks(5, {S::hit(1, 3, 1, 11)})); },
       62,
       {5},
       "100 100 70 100"},
  };
  for (const auto& [name, server, seconds, told, hp] : cases) {
    SCOPED_TRACE(name);
    ASSERT_TRUE(Skirmish::begin());
    skirmish.told.clear();
    server();
    // The lesson that lasts until 4'000'000'000 would never end here by its own time; the 62
    // seconds of its row show that the client lets go by itself.
    Loop::pass(seconds);
    EXPECT_EQ(skirmish.told, told);
    EXPECT_EQ(shownHp(), hp);
    say(U10530{.ret = 2});
    expectOver();
  }
}

TEST_F(Battle, EndsWholeInWhateverWay) {
  const struct {
    const char* name;
    void (*end)();
  } ends[] = {
      {"lost", [] { say(U10530()); }},
      {"left, with a result nobody knows", [] { say(U10530{.ret = 9}); }},
      {"log-off", [] { WindowManager::disposeAllWindow(), GameDataManager::disposeGameData(); }},
      {"the connection is gone", [] { App::gameBus.sendMsg(GameEvent::CONNECTION_LOST), WindowManager::disposeWindow(); }},
  };
  for (const auto& [name, end] : ends) {
    SCOPED_TRACE(name);
    Skirmish::begin();
    say(Skirmish::attacks(1, {Skirmish::hit(1, 3, 1, 11), Skirmish::hit(2, 3, 2, 12)}));
    Loop::pass(0.35);  // in the middle of a blow
    end();
    expectOver();
    // A blow that went on after the end would report its batch later, and five seconds are enough
    // for that to show.
    const size_t heard = skirmish.told.size();
    Loop::pass(5);
    EXPECT_EQ(skirmish.told.size(), heard) << "something of it still plays";
  }
}

TEST_F(Battle, TheNextOneTakesItsPlace) {
  Skirmish::begin();
  say(Skirmish::attacks(1, {Skirmish::hit(1, 3, 1, 11)}));
  U10510 next = Skirmish::header();
  // With one attacker in the new header, unit 2 must be gone and reads -1; unit 11 reads 100 and
  // not 70, as the blow belonged to the fight before.
  next.atkUnits.resize(1);
  EXPECT_TRUE(Skirmish::begin(next));
  EXPECT_EQ(shownHp(), "100 -1 100 100");

  say(Skirmish::header(), Skirmish::header(), U10530{.ret = 2});  // called off while it loads
  Loop::pass(2);
  // The confirmation comes when the fight is already called off and must not start it after all.
  say(U10511());
  Loop::pass(2);
  expectOver();
}

TEST_F(Battle, ALineUpThatIsConfirmedEarlyIsNotAskedFor) {
  constexpr int linedUp = 40, atOnce = 41;
  BattleKinds::bind(linedUp, {});
  BattleKinds::bind(atOnce, {.linesUp = false});
  for (const int kind : {linedUp, atOnce}) {
    SCOPED_TRACE(kind);
    // Each kind gets a picture name of its own. With a shared one the second round would find it
    // loaded, and the confirmation would no longer be early.
    atkData.fill({{.heroId = 1, .assetsId = "early" + std::to_string(kind)}, {.heroId = 2}});  // has to be loaded
    ASSERT_TRUE(Skirmish::begin(Skirmish::header(kind)));
    // An unanswered wait is given up within 11 seconds, as WhoGetsNoAnswerIsToldAndMayTryAgain
    // shows, so after 12 a missed confirmation would have come to light.
    Loop::pass(12);
    EXPECT_TRUE(battle.isBattle) << "an answer was missed";
    EXPECT_FALSE(WindowManager::isOpen(WindowName::EMBATTLE_VIEW));
    say(U10530{.ret = 2});
    expectOver();
  }
}

TEST_F(Battle, EachKindEndsAndReturnsAsItsModeWants) {
  using namespace WindowName;
  for (const char* window : {THROUGH_WIN_PANEL, THROUGH_FAIL_PANEL, THROUGH_PANEL, EXPLORE_VIEW})
    WindowManager::bind<BaseWindow>(window);
  uint32_t told = 0;
  BattleKinds::bind(BattleType::THROUGH,
                    {.result = THROUGH_WIN_PANEL, .defeat = THROUGH_FAIL_PANEL, .linesUp = false, .back = THROUGH_PANEL});
  BattleKinds::bind(BattleType::WORLD_BOSS, {.ended = [&](const U10530& result) { told = result.cup; }, .linesUp = false});
  // An empty result means that the battle scene stays on top until goBack(). A window the attack
  // was asked from takes precedence over the kind's own way back, but for that one fight only: the
  // row after it returns to THROUGH_PANEL again.
  const struct {
    int type;
    uint32_t won;
    const char *askedFrom, *result, *back;
  } fights[] = {{BattleType::THROUGH, 1, "", THROUGH_WIN_PANEL, THROUGH_PANEL},
                {BattleType::THROUGH, 0, "", THROUGH_FAIL_PANEL, THROUGH_PANEL},
                {BattleType::THROUGH, 1, EXPLORE_VIEW, THROUGH_WIN_PANEL, EXPLORE_VIEW},
                {BattleType::THROUGH, 1, "", THROUGH_WIN_PANEL, THROUGH_PANEL},
                {BattleType::WORLD_BOSS, 0, "", "", ""}};
  for (const auto& [type, won, askedFrom, result, back] : fights) {
    SCOPED_TRACE(std::to_string(type) + " from " + askedFrom);
    if (*askedFrom) BattleFacade::attackStage(1, askedFrom);
    ASSERT_TRUE(Skirmish::begin(Skirmish::header(type)));
    say(U10530{.ret = won, .cup = 7});
    EXPECT_TRUE(Skirmish::until([&] { return WindowManager::targetWindow() == (*result ? result : BATTLE_SCENE_VIEW); }));
    BattleUtils::goBack();
    EXPECT_TRUE(Skirmish::until([&] { return WindowManager::targetWindow() == back; }));
    expectOver();
  }
  EXPECT_EQ(told, 7u);
}

// Whenever the end comes, only the result lies over the screen, and that can be left.
TEST_F(Battle, AllThatBelongsToItEndsWithIt) {
  using namespace WindowName;
  // The delays are far longer than the half second tell() lets pass, so the scene is still playing
  // when the end comes.
  storyEff.fill({{.id = 2, .type = 1, .delay = 9000, .actionList = "1"}});
  storyViewAction.fill({{.id = 1, .sceneAction = "{1,500}", .delay = 9000}});
  WindowManager::bind<BaseWindow>(THROUGH_WIN_PANEL);
  constexpr int linedUp = 40, atOnce = 41;
  BattleKinds::bind(linedUp, {.result = THROUGH_WIN_PANEL});
  BattleKinds::bind(atOnce, {.result = THROUGH_WIN_PANEL, .linesUp = false});
  const auto editor = [] {
    say(Skirmish::header(linedUp));
    EXPECT_TRUE(Skirmish::until([] { return WindowManager::isOpen(EMBATTLE_VIEW); }));
  };
  const auto fight = [] { EXPECT_TRUE(Skirmish::begin(Skirmish::header(atOnce))); };
  const auto tell = [](uint32_t speaker, uint32_t scene) {
    U10522 story;
    if (speaker) story.storyTalkPlay = {{speaker, 1}};
    if (scene) story.storyEffectPlay = {{0, scene}};
    say(story);
    Loop::pass(0.5);
  };
  // From loading to a scene in mid-fight. Each reach() runs twice, once for an end by result and
  // once for a lost connection, so it has to work from a clean start and may not rely on an
  // earlier row.
  const struct {
    const char* when;
    std::function<void()> reach;
  } moments[] = {
      {"its units load", [] { say(Skirmish::header(atOnce)); }},
      {"nobody has confirmed the line-up", editor},
      {"the line-up is on its way", [&] { editor(), BattleFacade::lineUp({{1, 1}}); }},
      {"the line-up stands", [&] { editor(), say(U10511()); }},
      {"the fury lesson", [&] { fight(), say(U10523{.ts = {ServerClock::now.seconds + 100}}), Loop::pass(1); }},
      {"somebody speaks", [&] { fight(), tell(1, 0); }},
      {"a scene plays", [&] { fight(), tell(0, 2); }},
  };
  const auto covered = [] {
    return LayerManager::loadingLayer->count() + LayerManager::guideLayer->count() + LayerManager::storyLayer->count();
  };
  for (const auto& [when, reach] : moments) {
    SCOPED_TRACE(when);
    reach();
    // Something must lie over the screen first, or the zero below would prove nothing. The line-up
    // editor is a window, so it is counted apart, as 0 or 1.
    EXPECT_GT(covered() + WindowManager::isOpen(EMBATTLE_VIEW), 0u);
    say(U10530{.ret = 1});
    EXPECT_TRUE(Skirmish::until([] { return WindowManager::isOpen(THROUGH_WIN_PANEL); }));
    Loop::pass(2);
    EXPECT_EQ(covered(), 0u);
    BattleUtils::goBack();
    EXPECT_EQ(WindowManager::targetWindow(), "");
    expectOver();

    reach();
    App::gameBus.sendMsg(GameEvent::CONNECTION_LOST), WindowManager::disposeWindow();
    Loop::pass(2);
    EXPECT_EQ(covered(), 0u) << "the connection is gone";
    EXPECT_EQ(WindowManager::targetWindow(), "");
    GameDataManager::disposeLoginData();
    expectOver();
  }
}

TEST_F(Battle, TheBackKeySkipsASceneLineByLineAndTheBattleGoesOn) {
  // The action list names the same action twice, so the scene has two lines to skip: the first
  // press leaves the story layer covered, the second clears it.
  storyEff.fill({{.id = 2, .type = 1, .delay = 9000, .actionList = "1,1"}});
  storyViewAction.fill({{.id = 1, .chatAction = "{1,1,0}", .delay = 4500}});
  ASSERT_TRUE(Skirmish::begin());
  U10522 scene, answer;
  scene.playIdx = 1, scene.storyEffectPlay = {{0, 2}};
  answer.playIdx = 2, answer.storyTalkPlay = {{1, 1}};
  // The answer comes along with the scene but has to wait until that is over; it shows only after
  // the second press.
  say(scene, answer);
  for (const size_t scenes : {1, 0}) {
    Loop::pass(0.5);
    EXPECT_TRUE(WayBack::take(screen->stage()));
    EXPECT_EQ(LayerManager::storyLayer->count(), scenes);
  }
  Loop::pass(0.5);
  EXPECT_TRUE(shows("来者何人"));
  say(U10530{.ret = 2});
}

TEST_F(Battle, WhoGetsNoAnswerIsToldAndMayTryAgain) {
  const auto waits = [] { return LayerManager::loadingLayer->count() > 0; };
  // Eleven seconds without an answer end the wait. The second attempt shows that the first has
  // left nothing behind that blocks it.
  for (int attempt = 0; attempt < 2; ++attempt) {
    BattleFacade::attackStage(1);
    EXPECT_TRUE(waits());
    Loop::pass(11);
    EXPECT_FALSE(waits());
    EXPECT_TRUE(shows("服务器没有回应"));
  }
  say(Skirmish::header(1));
  EXPECT_TRUE(Skirmish::until([&] { return WindowManager::isOpen(WindowName::EMBATTLE_VIEW); }));
  // Here too the wait ends, but the editor stays open and a late U10511 still starts the fight.
  BattleFacade::lineUp({{1, 1}});
  Loop::pass(11);
  EXPECT_FALSE(waits());
  EXPECT_TRUE(WindowManager::isOpen(WindowName::EMBATTLE_VIEW));
  say(U10511());
  EXPECT_TRUE(Skirmish::until([&] { return battle.isStartBattle; }));
  say(U10530{.ret = 2});

  say(Skirmish::header(BattleType::REPLAY));  // which goes no further
  EXPECT_TRUE(Skirmish::until(waits));
  // Unlike the line-up, a replay that doesn't get on is given up altogether.
  Loop::pass(12);
  expectOver();
  EXPECT_FALSE(waits());
}

TEST_F(Battle, AReplayEndsByItself) {
  for (const bool late : {false, true}) {
    SCOPED_TRACE(late);
    Skirmish::begin(Skirmish::header(BattleType::REPLAY));
    // If the result is known early, the battle ends when the batch has played; otherwise it stays
    // until the result comes. The second U10531 is sent in both cases, so it also meets a battle
    // that is over and must not disturb it.
    if (!late) say(U10531{{.ret = 1}});
    say(Skirmish::attacks(1, {Skirmish::hit(1, 3, 1, 11)}));
    Loop::pass(3);
    EXPECT_EQ(battle.isBattle, late);
    say(U10531{{.ret = 1}});
    Loop::pass(4);
    expectOver();
  }
}

TEST_F(Battle, AReplayEndsWithItsLastWordToo) {
  Skirmish::begin(Skirmish::header(BattleType::REPLAY));
  U10522 farewell;
  farewell.playIdx = 1, farewell.storyTalkPlay = {{1, 1}};
  // The result is there before the last line is. The line must be shown all the same, and the tap
  // that dismisses it ends the battle at once.
  say(U10531{{.ret = 1}}, farewell);
  Loop::pass(0.5);
  EXPECT_TRUE(shows("来者何人"));
  tap(Point{500, 300});
  expectOver();
  EXPECT_FALSE(shows("来者何人"));
}

// Where a unit poses for a story it faces whom it is told to, and soon stands as before.
TEST_F(Battle, AStoryPosesItsUnitsAndSendsThemAway) {
  const auto tell = [](uint32_t type, uint32_t how) {
    U10522 story;
    story.storyUnitPlay = {{.playType = type,
                            .playSubType1 = how,
                            .playSubType3 = 300,
                            .playSubType4 = 3,
                            .playSubType5 = 5,
                            .unitPlay = {{.id = 1}}}};
    say(story);
  };
  const auto figures = [] { return within<ArmyFigures>(*BattleFacade::armyData.getOneArmy(1)).at(0); };
  const auto frameOf = [](StateType state) { return ActionRule::getActionVo(state, DirectionType::RIGHT).startFrame; };
  constexpr uint32_t REMOVE = 2, ACT = 3;
  // For each way to act the unit takes its pose and stands again within 35 * 0.05 = 1.75 seconds.
  // 3 is standing itself, so nothing changes there.
  for (const auto& [how, state] :
       {std::pair(1u, StateType::ATTACK), std::pair(2u, StateType::DEFENSE), std::pair(4u, StateType::RUN),
        std::pair(5u, StateType::BEATTACK), std::pair(3u, StateType::STAND)}) {
    SCOPED_TRACE(how);
    ASSERT_TRUE(Skirmish::begin());
    tell(ACT, how);
    EXPECT_EQ(figures()->action().startFrame, frameOf(state));
    for (int i = 0; i < 35; ++i) Loop::pass(0.05);
    EXPECT_EQ(figures()->action().startFrame, frameOf(StateType::STAND));
    say(U10530{.ret = 2});
  }
  // Ways 1 and 2 take the unit off the field within a second; with 3 it stays.
  for (const auto& [how, leaves] : {std::pair(1u, true), std::pair(2u, true), std::pair(3u, false)}) {
    SCOPED_TRACE(how);
    ASSERT_TRUE(Skirmish::begin());
    tell(REMOVE, how);
    for (int i = 0; i < 20; ++i) Loop::pass(0.05);
    EXPECT_EQ(BattleFacade::armyData.getOneArmy(1) == nullptr, leaves);
    say(U10530{.ret = 2});
  }
}

TEST_F(Battle, WhoFightsByHimselfReadsFaster) {
  for (const bool alone : {true, false}) {
    ASSERT_TRUE(Skirmish::begin());
    battle.isAutoSkill = alone;
    U10522 story;
    story.storyTalkPlay = {{1, 1}};
    say(story);
    // After 1.75 seconds the line has gone if he fights by himself, and is still there if not.
    for (int i = 0; i < 35; ++i) Loop::pass(0.05);
    EXPECT_EQ(shows("来者何人"), !alone);
    say(U10530{.ret = 2});
  }
  // The switch outlives the fight, as TheNextOneGoesOnAsHeHasSwitchedIt shows, so it is put back
  // for the tests that follow.
  battle.isAutoSkill = false;
}

TEST_F(Battle, WhoSpeaksStandsOnHisSide) {
  for (const uint32_t speaker : {1, 11}) {
    ASSERT_TRUE(Skirmish::begin());
    U10522 story;
    story.storyTalkPlay = {{speaker, 1}};
    say(story);
    // Unit 1, an attacker, has its card in the left half of the view; unit 11, a defender, in the
    // right.
    EXPECT_EQ(within<BigCardImage>(*LayerManager::guideLayer).at(0)->x() < GameManager::viewRect.w / 2, speaker == 1);
    say(U10530{.ret = 2});
  }
}

TEST_F(Battle, NobodyReadsInTheBackground) {
  ASSERT_TRUE(Skirmish::begin());
  U10522 story;
  story.storyTalkPlay = {{1, 1}};
  say(story);
  App::gameBus.sendMsg(GameEvent::DEACTIVATE);
  // Three seconds in the background don't count, although 2.25 in the foreground are enough to end
  // the line.
  for (int i = 0; i < 60; ++i) Loop::pass(0.05);
  EXPECT_TRUE(shows("来者何人"));
  App::gameBus.sendMsg(GameEvent::ACTIVATE);
  for (int i = 0; i < 45; ++i) Loop::pass(0.05);
  EXPECT_FALSE(shows("来者何人"));
  say(U10530{.ret = 2});
}

TEST_F(Battle, TheResultTellsOfEachGainAndOfTheRank) {
  [[maybe_unused]] static const bool opens = (SettlementFacade::init(), true);
  // A rank line appears only if RANKING is among the extras: 3 says that it rose by 3, 0 that it
  // stayed, and without it nothing is said of rank. Losses bring their own minus, gains get "+ "
  // before them.
  const struct {
    U10530 result;
    std::vector<const char*> says, silent;
  } cases[] = {{{.ret = 1, .food = -250, .extra = {{GoodsType::RANKING, 3}}}, {"排名赛排名上升3", "-250"}, {"排名不变"}},
               {{.ret = 1, .coin = 3500, .extra = {{GoodsType::RANKING, 0}}}, {"排名赛排名不变", "+ 3500"}, {"上升"}},
               {{.ret = 0, .useTroops = -77, .extra = {{GoodsType::FEAT, 12}}}, {"-77", "+ 12"}, {"排名"}}};
  for (const auto& [result, says, silent] : cases) {
    ASSERT_TRUE(Skirmish::begin());
    say(result);
    EXPECT_TRUE(Skirmish::until([] { return WindowManager::isOpen(WindowName::SETTLEMENT_VIEW); }));
    for (int i = 0; i < 50; ++i) Loop::pass(0.05);  // they are counted
    for (const char* line : says) EXPECT_TRUE(shows(line)) << line;
    for (const char* line : silent) EXPECT_FALSE(shows(line)) << line;
    BattleUtils::goBack();
  }
}

TEST_F(Battle, OnlyWhoHasLostMayTryAgain) {
  [[maybe_unused]] static const bool opens = (SettlementFacade::init(), true);
  constexpr int repeatable = 42;
  // again always agrees here, so the result alone decides whether the button shows.
  BattleKinds::bind(repeatable, {.linesUp = false, .again = [](const U10510&) { return true; }});
  for (const uint32_t won : {0, 1}) {
    ASSERT_TRUE(Skirmish::begin(Skirmish::header(repeatable)));
    say(U10530{.ret = won});
    EXPECT_TRUE(Skirmish::until([] { return WindowManager::isOpen(WindowName::SETTLEMENT_VIEW); }));
    Loop::pass(0.5);
    EXPECT_EQ(shows("settlement/againBtn"), !won);
    BattleUtils::goBack();
  }
}

TEST_F(Battle, TheNextOneGoesOnAsHeHasSwitchedIt) {
  for (const bool on : {true, false}) {
    ASSERT_TRUE(Skirmish::begin());
    // Looked up anew each time, because the next fight has buttons of its own.
    const auto toggles = [] { return within<ToggleButton>(screen->stage()); };
    ASSERT_EQ(toggles().size(), 2u);
    toggles().at(1)->setSelected(on);
    EXPECT_EQ(battle.isAutoSkill, on);
    say(U10530{.ret = 2});
    ASSERT_TRUE(Skirmish::begin());
    EXPECT_EQ(toggles().at(1)->selected(), on);
    say(U10530{.ret = 2});
  }
}

TEST_F(Battle, WhoHasFinishedAnAffairInItIsOfferedItsReward) {
  auto& affair = DailyRewardFacade::dataManager.politicalVo;
  for (const bool finished : {false, true}) {
    ASSERT_TRUE(Skirmish::begin());
    battle.backWindow = WindowName::EXPLORE_VIEW;
    WindowManager::bind<BaseWindow>(WindowName::EXPLORE_VIEW), WindowManager::bind<BaseWindow>(WindowName::GETREWARD_VIEW);
    affair.emplace(U11900{.nowId = 1, .isFinish = finished});
    BattleUtils::goBack();
    EXPECT_TRUE(Skirmish::until(
        [&] { return WindowManager::targetWindow() == (finished ? WindowName::GETREWARD_VIEW : WindowName::EXPLORE_VIEW); }));
    WindowManager::closeAllWindows();
  }
  // The data is shared, and an affair left here could turn up on the way back in other tests.
  affair.reset();
}

TEST_F(Battle, AReplayThatIsSkippedShowsItsResultOnlyIfThatIsKnown) {
  [[maybe_unused]] static const bool opens = (SettlementFacade::init(), true);
  for (const bool known : {true, false}) {
    Skirmish::begin(Skirmish::header(BattleType::REPLAY));
    say(Skirmish::attacks(1, {Skirmish::hit(1, 3, 1, 11)}));
    if (known) say(U10531{{.ret = 1}});
    tap("battle/btn_Skip");
    // until() must find the window when the result is known and must run out of time when it
    // isn't.
    EXPECT_EQ(Skirmish::until([] { return WindowManager::isOpen(WindowName::SETTLEMENT_VIEW); }), known);
    BattleUtils::goBack();
    expectOver();
  }
}

TEST_F(Battle, ReinforcementsBringTheirPictures) {
  atkData.fill({{.heroId = 1}, {.heroId = 2}, {.heroId = 3, .assetsId = "riders"}});
  ASSERT_TRUE(Skirmish::begin());
  U10522 arrival;
  arrival.storyUnitPlay = {
      {.playType = 1, .unitPlay = {{.id = 3, .baseId = 3, .group = 1, .hpMax = 60, .hp = 60, .x = 2, .y = 2}}}};
  // Unit 3 arrives in the middle of the fight, so its picture has to be loaded then.
  say(arrival);
  const std::string riders = BattleFacade::armyData.getOneArmyVo(3)->assetsUrl();
  EXPECT_TRUE(Skirmish::until([&] { return ArmyAssetManager::instance().hasAsset(riders); }));
}

TEST_F(Battle, TheLargestArmiesCanBeCompared) {
  U10510 header = Skirmish::header();
  constexpr uint32_t most = 4'000'000'000;
  // 4'000'000'000 fits into 32 bits without a sign but is above INT32_MAX, 2'147'483'647. Sums of
  // such values need a wider type, and a loss of 1 must still leave 3'999'999'999.
  for (auto& unit : header.atkUnits) unit.hpMax = unit.hp = most, unit.atk = unit.def = INT32_MAX;
  header.defUnits.clear();
  say(header);
  EXPECT_GT(BattleFacade::embattle.attackFight(), INT32_MAX);
  EXPECT_EQ(BattleFacade::embattle.defendFight(), 0);
  ArmyVo giant(header.atkUnits.front());
  giant.changeHp(-1);
  EXPECT_EQ(giant.curHp(), most - 1);
  say(U10530{.ret = 2});
}

TEST_F(Battle, AFieldWithoutAMapIsGivenUp) {
  U10510 header = Skirmish::header();
  header.sceneId = 99;
  // Even a confirmed fight can't begin without its map; it has to end without a U10530 and take
  // its loading screen along.
  say(header, U10511());
  EXPECT_TRUE(Skirmish::until([&] { return !battle.isBattle; }));
  expectOver();
  EXPECT_FALSE(LayerManager::loadingLayer->count());
}

TEST_F(Battle, ADamagedMapMakesWayForTheShippedOne) {
  const std::string map = "assets/map/mapData/1.map";
  Files::write(map, "damaged");
  VersionData::instance().tagInStorage(map);
  EXPECT_TRUE(Skirmish::begin());
  EXPECT_FALSE(Files::isStored(map)) << "the next start fetches it again";
  say(U10530{.ret = 2});
}

TEST_F(Battle, FurySkillsAreLetGoByATapOrInTurn) {
  Skirmish::begin();
  EXPECT_EQ(battle.furyTotal(), 100);
  // Fury spent is taken off, 100 - 80 = 20, whereas U10528 sets the sum outright: 150, not 170.
  say(U10519{.unitId = 1, .fury = 80});
  EXPECT_EQ(battle.furyTotal(), 20);
  say(U10528{.atkFury = 150});
  EXPECT_EQ(battle.furyTotal(), 150);
  say(Skirmish::attacks(1, {{.id = 1, .x = 3, .y = 1, .selfFury = -80, .targetList = {{.targetId = 11, .targetFury = 25}}}}));
  Loop::pass(2);
  EXPECT_EQ(BattleFacade::armyData.getOneArmyVo(1)->fury, 0u) << "it never falls below";
}

TEST(Grid, RoadsLeadRoundWhatIsInTheWay) {
  using namespace Grid;
  const std::vector<TileVo> wall{{5, 0}, {5, 1}, {5, 2}, {5, 3}, {5, 4}}, closed{{5, 0}, {5, 1}, {5, 2}, {5, 3}, {5, 4}, {5, 5}};
  // cells counts both ends, so standing still is 1, and 0 means no road. The wall leaves row 5
  // open: 3 down, 2 across and 3 up are 8 steps and 9 cells. There is no road to a blocked cell or
  // to column 11.
  const struct {
    std::vector<TileVo> blocked;
    TileVo from, to;
    size_t cells;
  } roads[] = {{{}, {1, 2}, {9, 2}, 9},     {{}, {3, 3}, {3, 3}, 1},   {wall, {4, 2}, {6, 2}, 9},
               {closed, {4, 2}, {6, 2}, 0}, {wall, {4, 2}, {5, 2}, 0}, {{}, {1, 1}, {11, 1}, 0}};
  for (const auto& [blocked, from, to, cells] : roads) {
    const std::vector<TileVo> road = seekRoad(blocked, from, to);
    ASSERT_EQ(road.size(), cells) << from.ix << "," << from.iy << " to " << to.ix << "," << to.iy;
    for (size_t i = 1; i < road.size(); ++i)
      EXPECT_EQ(std::abs(road[i].ix - road[i - 1].ix) + std::abs(road[i].iy - road[i - 1].iy), 1);
  }
  // Ten columns give 740 to the right. Five rows give 555 down and an x of 370 as well, though the
  // column is 0.
  EXPECT_EQ(getPoint({10, 0}), (Point{740, 0}));
  EXPECT_EQ(getPoint({0, 5}), (Point{370, 555}));
}

TEST_F(Battle, AsksForTroopsBeforeAnAttack) {
  Alert::init();
  EXPECT_FALSE(BattleUtils::getByBarrackNum("match_view")) << "nobody knows the army yet";
  // Two heroes of 300 each ask for 600 troops.
  armyStore.u11500.emplace().army.resize(2);
  for (U11500Army& hero : armyStore.u11500->army) hero.hpMax = 300;
  // getByBarrackNum wants the whole 600 and refuses more troops than the barracks hold.
  // getByBarrackFill is content with full barracks: 599 of 599 may go, though one is lacking, and
  // 598 may not.
  const struct {
    uint32_t troops, most;
    bool goes;
    const char* told;
    bool (*may)(const std::string& window) = &BattleUtils::getByBarrackNum;
  } barracks[] = {{600, 900, true, ""},
                  {599, 900, false, "当前兵力不足无法出战"},
                  {900, 599, false, "当前兵力已超过兵营上限"},
                  {599, 599, true, "", &BattleUtils::getByBarrackFill},
                  {598, 599, false, "当前兵力不足无法出战", &BattleUtils::getByBarrackFill}};
  for (const auto& [troops, most, goes, told, may] : barracks) {
    GameManager::playerVo.concat(U10000{.troops = troops, .troopsMax = most});
    EXPECT_EQ(may("match_view"), goes);
    Loop::pass(0.1);
    if (!goes) EXPECT_TRUE(shows(told));
    WindowManager::closeAllWindows();
  }
}
