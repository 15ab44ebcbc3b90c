/*
 * Plays the daily features against fixed server time. A test hands a server message to a data
 * manager, or lets a ScriptedServer say it, passes some loop time and then looks at the open
 * window, the texts shown, the requests sent and the badge of an icon. Tables and facades are set
 * up once for the suite, while player and clock are set again before each test. What a test
 * changes in tables, bindings or the battle flag therefore has to be put back.
 */
#include <gmock/gmock.h>

#include "features/battle/BattleFacade.h"
#include "features/city/City.h"
#include "features/daily/achievement/Achievement.h"
#include "features/daily/administrative/Administrative.h"
#include "features/daily/dailyReward/DailyReward.h"
#include "features/daily/returns/Returns.h"
#include "features/daily/vitality/Vitality.h"
#include "features/daily/weeklyReward/WeeklyReward.h"
#include "features/hud/MainFacade.h"
#include "features/reward/GetReward.h"
#include "game/core/ServerClock.h"
#include "game/protocol/Building.h"
#include "game/shop/Cooldown.h"
#include "game/tables/City.h"
#include "game/tables/Daily.h"
#include "game/window/Alert.h"
#include "game/window/GotoWindow.h"
#include "game/window/Unfinished.h"
#include "game/window/names/Common.h"
#include "game/window/names/Daily.h"
#include "sample/tables/SampleTables.h"
#include "tests/support/Client.h"
#include "tests/support/Lord.h"
#include "tests/support/News.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;
using namespace WindowName;

namespace {
// The tables are filled before the facades are initialised. SetUp sets the clock before the lord
// enters, and TearDown disposes of the game data before the client goes.
struct DailyTest : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    fillTables();
    Alert::init();
    GetRewardFacade::init();
    for (const auto init : {AdministrativeFacade::init, DailyRewardFacade::init, AchievementFacade::init,
                            WeeklyRewardFacade::init, VitalityFacade::init, ReturnsFacade::init})
      init();
  }
  void SetUp() override {
    ServerClock::now = {1000000};
    Lord{.lev = 40}.enter();
  }
  void TearDown() override {
    BattleFacade::dataManager.isBattleScene = false;
    GameDataManager::disposeGameData();
    Client::TearDown();
  }
  // A control of that name which is no SpriteButton makes the cast throw, so the test fails there
  // and not at a later expectation.
  static void press(const char* button) { dynamic_cast<SpriteButton&>(*findShown(screen->stage(), button)).click({}); }
  // Half a second passes before it returns, so callers can look at the window at once.
  static void open(const char* window, const Value& data = {}) {
    WindowManager::openWindow(window, data);
    Loop::pass(0.5);
  }
};

// The list knows 1, 4 and 101. An id in hand outside it, such as 77, is how a test gets an affair
// that is not listed.
U11900 affairs(uint32_t inHand, bool finished = false) {
  return {.nowId = inHand, .isFinish = finished, .list = {{1, {}}, {4, {{{2, 5000}}}}, {101, {}}}};
}
}  // namespace

// The rules in order of strength: a battle shows nothing; with nothing in hand the reward panel
// comes, finished or not; a finished affair shows its reward; 101 shows the question; whatever
// else is in hand, even the unknown 77, shows the task.
TEST_F(DailyTest, EachStateOfTheAffairsShowsTheWindowThatFits) {
  const struct {
    U11900 state;
    bool battle;
    std::string window;
  } cases[] = {{affairs(0), false, DAILY_REWARD_PANEL},
               {affairs(0, true), false, DAILY_REWARD_PANEL},
               {affairs(4), false, DAILY_REWARD_TASK_PANEL},
               {affairs(101), false, DAILY_REWARD_QUESTION_PANEL},
               {affairs(4, true), false, GETREWARD_VIEW},
               {affairs(77), false, DAILY_REWARD_TASK_PANEL},  // neither the list nor the table knows it
               {affairs(77, true), false, GETREWARD_VIEW},
               {affairs(0), true, ""},
               {affairs(4), true, ""},
               {affairs(4, true), true, ""}};
  for (const auto& [state, battle, window] : cases) {
    SCOPED_TRACE(std::to_string(state.nowId) + (state.isFinish ? " finished" : "") + (battle ? " in battle" : ""));
    // Otherwise the window of the case before could pass for the result of this one, above all
    // where none is expected.
    WindowManager::closeAllWindows();
    BattleFacade::dataManager.isBattleScene = battle;
    DailyRewardFacade::dataManager.politicalVoLoaded(state);
    Loop::pass(0.5);
    EXPECT_EQ(WindowManager::targetWindow(), window);
  }
  BattleFacade::dataManager.isBattleScene = false;
  // The last case left a finished affair that was held back by the battle. It is still there, so
  // it can be fetched now without a new message.
  EXPECT_TRUE(DailyRewardFacade::dataManager.tryToGetReward()) << "after the battle";
  Loop::pass(0.5);
  EXPECT_TRUE(shows("恭喜您获得以下奖励"));
}

// The window depends on the answer: after the request alone nothing is open, and the panel comes
// once the server has told the state.
TEST_F(DailyTest, AllRoadsToTheAffairsAskForThemFirst) {
  ScriptedServer server;
  GotoWindow::openWindow(TaskWindowType::DAILY_REWARD);
  Loop::pass(0.5);
  EXPECT_EQ(WindowManager::targetWindow(), "");
  EXPECT_THAT(server.heard(), ElementsAre("P11900[]"));
  server.say(affairs(0));
  Loop::pass(0.5);
  EXPECT_EQ(WindowManager::targetWindow(), DAILY_REWARD_PANEL);
}

// The price is one for each 200 seconds begun: 200 costs 1, 201 costs 2 and 10799 costs 54. The
// queue takes more as long as less than 10800 seconds, three hours, are left; at exactly 10800 it
// is full.
TEST_F(DailyTest, AFullQueueOffersToBeClearedInPlaceOfTakingMore) {
  const struct {
    uint32_t busy;
    bool usable;
    int price;
  } cases[] = {{0, true, 0}, {200, true, 1}, {201, true, 2}, {10799, true, 54}, {10800, false, 54}, {10801, false, 55}};
  for (const auto& [busy, usable, price] : cases) {
    U11900 state = affairs(0);
    if (busy) state.queue = {{1, 1, 1, {ServerClock::now.seconds + busy}}};  // none: nothing is known of a queue
    const PoliticalVo now(state);
    EXPECT_EQ(now.isUsable(), usable) << busy;
    EXPECT_EQ(Cooldown::price(now.ts), price) << busy;
  }
}

TEST_F(DailyTest, SevenDaysMarkTheirIconUntilAllIsTaken) {
  // Days up to came can be had, and days up to taken have been had already.
  const auto days = [](uint32_t came, uint32_t taken) {
    std::vector<U11205DayList> list;
    for (uint32_t day = 1; day <= 7; ++day) list.push_back({day, day <= came, day <= taken});
    return list;
  };
  // The first six days count one each while they wait. The seventh counts through its two cards:
  // days(7, 6) gives 2 with neither card taken, 1 with one and 0 with both. With days(3, 0) the
  // cards don't count yet, so the result is 3. The icon goes only when the six days and both cards
  // are taken, hence not for days(7, 5).
  const struct {
    U11205 state;
    int num;
    bool gone;
  } cases[] = {{{.dayList = days(3, 0)}, 3, false},
               {{.dayList = days(3, 3)}, 0, false},
               {{.dayList = days(7, 6)}, 2, false},
               {{.dayList = days(7, 6), .card1 = 1}, 1, false},
               {{.dayList = days(7, 6), .card1 = 1, .card2 = 1}, 0, true},
               {{.dayList = days(7, 5), .card1 = 1, .card2 = 1}, 1, false},
               {{.dayList = {{1, 1, 0}}}, 1, false},  // fewer than seven
               {{}, 0, false}};
  for (const auto& [state, num, gone] : cases) {
    SCOPED_TRACE(testing::PrintToString(&state - &cases[0].state));
    // A new icon for each case, so that one which has gone doesn't spoil the next.
    Icon icon(MainIconId::WEEKLY_REWARD);
    WeeklyRewardFacade::dataManager.weeklyDataLoaded(state);
    EXPECT_EQ(icon.num, num);
    EXPECT_EQ(icon.glows, num > 0);
    EXPECT_EQ(icon.gone, gone);
    // Six entries even for a short or empty list, since the seventh day is kept apart.
    EXPECT_EQ(WeeklyRewardFacade::dataManager.weeklyData.size(), 6u);
  }
}

// Food can be had in the last 14400 seconds before its end, the first of them included and the end
// itself not: 14401 left is early, 14400 and 1 are open, 0 is missed. Once taken it is Taken, even
// with 3600 left. The badge counts the open state alone.
TEST_F(DailyTest, FreeFoodTurnsFromRedToGreenAndCountsWhileItCanBeHad) {
  const struct {
    int64_t left;  // until it is gone
    bool taken;
    VitalityTaskVo::Food food;
  } cases[] = {{18000, false, VitalityTaskVo::Early}, {14401, false, VitalityTaskVo::Early}, {14400, false, VitalityTaskVo::Open},
               {1, false, VitalityTaskVo::Open},      {0, false, VitalityTaskVo::Missed},    {3600, true, VitalityTaskVo::Taken}};
  for (const auto& [left, taken, food] : cases) {
    Icon icon(MainIconId::DAILY_VITALITY);
    // Left is signed and wider than the server's seconds, so the sum has to be cast back before it
    // fits the braces.
    const ServerTime end{static_cast<uint32_t>(ServerClock::now.seconds + left)};
    VitalityFacade::dataManager.vitalityInfoLoaded({.foodEvent = {{VitalityTaskVo::noon, end, taken}}});
    EXPECT_EQ(VitalityFacade::dataManager.VitalityInfo->taskArr.front().food(), food) << left;
    EXPECT_EQ(icon.num, food == VitalityTaskVo::Open) << left;
  }

  Icon icon(MainIconId::DAILY_VITALITY);
  VitalityFacade::dataManager.vitalityInfoLoaded({.foodEvent = {{VitalityTaskVo::noon, {ServerClock::now.seconds + 14401}, 0}}});
  // No new message comes here. One second brings 14401 down to 14400 and the badge appears; 14400
  // more bring it to 0 and the badge goes.
  for (const int waits : {1, 0}) {
    ServerClock::now.seconds += waits ? 1 : 14400, Loop::pass(1.1);
    EXPECT_EQ(icon.num, waits) << "the badge comes and goes with it";
  }

  VitalityFacade::dataManager.vitalityInfoLoaded({.foodEvent = {{VitalityTaskVo::noon, {ServerClock::now.seconds + 14400}, 0}}});
  open(VITALITY_PANEL);
  EXPECT_TRUE(shows("04:00:00")) << "a count that begins at its end turns at once";
}

// Relies on rows whose need rises from one to the next. The first chest gives 0, 1 and 0 for one
// point short, just enough and taken; the second gives 1, 2 and 1, because the first still waits.
TEST_F(DailyTest, AChestCountsFromItsLastPointUntilItIsTaken) {
  int reached = 0;
  for (const VitalityBoxConfig& row : activeReward.rows()) {
    const auto points = static_cast<uint32_t>(row.need), id = static_cast<uint32_t>(row.id);
    const Icon icon(MainIconId::DAILY_VITALITY);
    const auto marked = [&icon](const U12100& state) {
      VitalityFacade::dataManager.vitalityInfoLoaded(state);
      EXPECT_EQ(icon.glows, icon.num > 0);
      return icon.num;
    };
    EXPECT_EQ(marked({.point = points - 1}), reached) << points;
    EXPECT_EQ(marked({.point = points}), ++reached) << points;
    EXPECT_EQ(marked({.point = points, .reward = {{id, 1}}}), reached - 1) << points;
  }
  // Keeps the test from passing on a table with hardly a row.
  EXPECT_GT(reached, 2);
}

TEST_F(DailyTest, ATaskLeadsOnlyWhereThePlayerMayGo) {
  // Put back at the end, since the tables are filled once and later tests need their rows.
  const auto rows = dailyActive.rows();
  dailyActive.fill({{.id = 1, .task = "在联盟中发言", .total = 1, .window = TaskWindowType::CHAT, .openLevel = 10}});
  // Each case fails exactly one condition, in the order level, building, alliance, so the text
  // told can come from that one alone.
  const struct {
    uint32_t level, building;
    bool allied;
    const char* told;
  } cases[] = {{9, 1, true, "您的等级未达到10，尚未开启该功能。"},
               {10, 0, true, "主公，请您建造联盟建筑后再进行操作"},
               {10, 1, false, "主公，请您加入联盟后再进行操作"}};
  for (const auto& [level, building, allied, told] : cases) {
    Lord{.lev = level}.enter();
    CityFacade::dataManager.initCityList({{.id = BuildId::ALLIANCE, .baseId = BuildId::ALLIANCE, .lev = building}});
    // A bool as id: 0 is a player without an alliance, 1 one who has joined.
    GameManager::alliance.clan.id = allied;
    VitalityFacade::dataManager.vitalityInfoLoaded({});
    open(VITALITY_PANEL);
    press("vitality/btn_goto");
    EXPECT_TRUE(shows(told));
    EXPECT_TRUE(WindowManager::isOpen(VITALITY_PANEL));
  }
  dailyActive.fill(rows);
}

// The claim's answer and the list that follows it arrive either together or five seconds apart.
// Both ways must end with the next achievement on show and its progress still following the
// server.
TEST_F(DailyTest, AClaimedAchievementShowsWhatFollowsWheneverItComes) {
  for (const bool late : {false, true}) {
    SCOPED_TRACE(late ? "after the glow" : "during the glow");
    Lord{.coin = 0}.enter();
    ScriptedServer server;
    const Icon icon(MainIconId::ACHIEVEICON);
    server.say(U10700{.maxCnt = 2, .list = {{10, 1, 0, 5}}});
    EXPECT_EQ(icon.num, 1);
    open(ACHIEVEMENT_VIEW);
    // Pressed twice, but one request goes out: the second press must not claim again before the
    // answer.
    for (int i = 0; i < 2; ++i) press("achievement/receive");
    EXPECT_THAT(server.heard(), ElementsAre("P10710[10]"));
    const U10701 next{.cnt = 1, .list = {{11, 0, 0, 5}}};
    const U10710 claimed{.ret = 1, .id = 10};
    late ? server.say(claimed) : server.say(claimed, next);
    Loop::pass(5);
    if (late) server.say(next), Loop::pass(0.1);
    EXPECT_TRUE(shows("身经百战"));
    EXPECT_TRUE(shows("5/50"));
    server.say(U10701{.cnt = 1, .list = {{11, 0, 0, 8}}});
    EXPECT_TRUE(shows("8/50"));
    EXPECT_FALSE(shows("achievement/receive"));
    EXPECT_TRUE(shows("已获得成就数: 1 / 2"));
    EXPECT_EQ(icon.num, 0);
    // The second round starts from the beginning, so neither data nor windows of the first may be
    // left.
    GameDataManager::disposeGameData();
    WindowManager::disposeAllWindow();
  }
}

TEST_F(DailyTest, ARefusedSalaryStillWaits) {
  ScriptedServer server;
  Icon icon(MainIconId::POSITION);
  open(ADMINISTRATIVE_VIEW);
  EXPECT_TRUE(shows("position/btn_gainSalary")) << "nobody has said that it is taken";
  server.say(U11202{.salaryTime = {ServerClock::now.seconds - 5}});
  // A refusal, 0, leaves the badge at 1 and the button in place, so the second round can press it
  // again. With 1 the salary is taken and the badge falls to 0.
  for (const uint32_t ret : {0u, 1u}) {
    press("position/btn_gainSalary");
    EXPECT_THAT(server.heard(), ElementsAre("P11203[]"));
    MessageOf<U11203> reply;
    reply.message.ret = ret;
    App::socket.dispatch(reply);
    EXPECT_EQ(icon.num, 1 - static_cast<int>(ret));
  }
  server.say(U11202{.salaryTime = {ServerClock::now.seconds + 5}});
  EXPECT_FALSE(shows("position/btn_gainSalary"));
  // The clock is moved up to the salary time and no message comes: button and badge must return by
  // themselves.
  ServerClock::now.seconds += 5, Loop::pass(1.1);
  EXPECT_TRUE(shows("position/btn_gainSalary")) << "the next one is due";
  EXPECT_EQ(icon.num, 1);
}

TEST_F(DailyTest, ThePromptListsWhatIsLeftAndNothingElse) {
  const auto lines = [] {
    std::vector<std::string> all;
    for (const UnfinishedVo& row : ReturnsFacade::unfinished()) all.push_back(row.desc1);
    return all;
  };
  int explorations = 0, tokens = 0;
  // The bound functions are asked anew each time the list is made, so changing the two variables
  // is enough. They refer to locals of this test and must be replaced before it ends.
  Unfinished::bind(TaskWindowType::EXPLORE, [&] { return explorations; });
  Unfinished::bind(TaskWindowType::MYSTERYSHOP, [&] { return tokens; });
  DailyRewardFacade::dataManager.dayCnt = 30;
  EXPECT_TRUE(lines().empty());
  open(RETURN_PANEL);
  EXPECT_TRUE(shows("恭喜主公，您今天已经完成了所有事情，你好厉害哦。"));

  // 28 of 30 leaves 2 for the first line. The other two lines show the bound numbers as they are.
  DailyRewardFacade::dataManager.dayCnt = 28, explorations = 3, tokens = 7;
  EXPECT_THAT(lines(), ElementsAre("1、今日还可以参与<font color='#ffc900'>每日酬军玩法2</font>次",
                                   "2、今日还可以<font color='#ffc900'>探险3</font>次",
                                   "3、今日还有刷新令<font color='#ffc900'>7</font>个"));
  Lord{.lev = 5}.enter();
  // At level 5 the first two lines drop out and the remaining one is numbered 1: numbers are given
  // after the choice.
  EXPECT_THAT(lines(), ElementsAre("1、今日还有刷新令<font color='#ffc900'>7</font>个"))
      << "the stall is for whoever has found it";
  for (const int page : {TaskWindowType::EXPLORE, TaskWindowType::MYSTERYSHOP}) Unfinished::bind(page, [] { return 0; });

  EXPECT_EQ(ReturnsFacade::tomorrow().size(), 2u);
  WeeklyRewardFacade::dataManager.showIcon = true;
  EXPECT_EQ(ReturnsFacade::tomorrow().size(), 1u);
}
