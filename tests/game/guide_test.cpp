/*
 * Plays a quest list from a scripted server to the running client and checks how the guide leads
 * the player: speeches, arrows, announcements and the quest window. A typical test says a U11300
 * list, looks at what the stage shows, ends the step by a message or a click, and reads the
 * reports the client sent back. Time moves only when a test passes it to the loop, so waits and
 * timeouts are exact. Windows, dialogue and game data are global and are cleared after each test,
 * and between cases that must not affect each other.
 */
#include <gmock/gmock.h>

#include "features/battle/BattleFacade.h"
#include "features/battle/arming/Arming.h"
#include "features/city/City.h"
#include "features/guide/Guide.h"
#include "features/guide/functionOpen/FunctionOpen.h"
#include "features/hud/MainFacade.h"
#include "features/hud/MainIconClickManager.h"
#include "features/story/DialogueManager.h"
#include "features/task/Task.h"
#include "game/core/GameEvent.h"
#include "game/ui/GuideButtonManager.h"
#include "game/window/Alert.h"
#include "game/window/SystemOpen.h"
#include "game/window/names/Common.h"
#include "game/window/names/Match.h"
#include "tests/support/Client.h"
#include "tests/support/Lord.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
// The ids of the quests in taskData, named after what each one makes the guide do. Id 99, used
// further down, deliberately has no row.
constexpr uint32_t silent = 1, led = 2, closing = 3, announcing = 4, teaching = 5, daily = 1001, rich = 1002;
constexpr int city = 1, quests = 23;
// These only give names to the flags in calls of task().
constexpr uint32_t active = 1, finished = 1, over = 1;

U11300TaskList task(uint32_t id, uint32_t isActive = 1, uint32_t isFinish = 0, uint32_t isOver = 0, uint32_t progress = 0) {
  return {.id = id, .isActive = isActive, .isFinish = isFinish, .isOver = isOver, .progress = progress};
}

// The facades are set up once for all tests, since they subscribe to the game's messages; what
// belongs to a single player is made anew in SetUp and thrown away by logOff.
struct Guide : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    TaskFacade::init();
    FunctionOpenFacade::init();
    LevelOpenFacade::init();
    GuideFacade::init();
    // Action rows are referred to by id from the lists in taskData: a quest with task_actionList
    // "2,3" first points at b1 in the city and then at b2 in the quest window.
    taskAction.fill({{.id = 1, .ui_type_str = city, .pop_type = "{role,2}", .pop_msg = "说话"},
                     {.id = 2, .ui_type_str = city, .arrow_type = 1, .button_id = "b1", .arrow_msg = "出发"},
                     {.id = 3, .ui_type_str = quests, .arrow_type = 1, .button_id = "b2", .arrow_msg = "看这里"},
                     {.id = 4, .ui_type_str = city, .arrow_type = 1, .button_id = "b1", .arrow_msg = "领奖"},
                     {.id = 5, .ui_type_str = city, .pop_fun = SystemOpenType::MALLICON},
                     {.id = 6, .ui_type_str = city, .ui_label = 3, .arrow_type = 1, .button_id = "b1", .arrow_msg = "回城"},
                     {.id = 7, .ui_type_str = city, .pop_fun = 102},
                     {.id = 8, .ui_type_str = city, .pop_fun = 100}});
    const TaskRow plain{.type = 1, .finish_progress = 3, .is_need_finish = 1, .post_pop = 1};
    TaskRow first = plain, second = plain, third = plain, fourth = plain, fifth = plain;
    first.id = silent, first.title = "静";
    // This quest must be activated first: the speech of action 1 comes before it and its end is
    // reported to the server. Only then do actions 2 and 3 count.
    second.id = led, second.title = "行", second.is_need_active = 1, second.pre_actionList = "1", second.task_actionList = "2,3";
    // A copy of the one before, with a step of its own for the end: action 4 must be followed
    // before the quest counts as over.
    third = second, third.id = closing, third.post_actionList = "4";
    TaskRow news = plain;
    news.id = announcing, news.task_actionList = "5,6";
    TaskRow lessons = plain;
    lessons.id = teaching, lessons.task_actionList = "7,8";
    fourth.id = daily, fourth.type = 2, fourth.title = "每日";
    // The reward is larger than the store of a new lord can hold, which the silver test needs.
    fifth.id = rich, fifth.type = 2, fifth.rewardList = "{2,20000,0,0}";
    taskData.fill({first, second, third, news, lessons, fourth, fifth});
    Alert::init();
  }
  void SetUp() override {
    Lord().enter();
    button_ = make<Quad>(80.f, 40.f);
    button_->moveTo(300, 300);
    LayerManager::mainUILayer->add(button_);
    // The guide finds controls by name. Saving the button as b1 gives the arrows of the city
    // something to point at.
    GuideButtonManager::savePoint("b1", *button_);
  }
  void TearDown() override {
    logOff();
    button_->removeFromParent();
    Client::TearDown();
  }
  // Clears what belongs to the player but leaves the button on its layer, so a test can go on and
  // enter the next case.
  static void logOff() {
    DialogueManager::dispose();
    WindowManager::disposeAllWindow();
    GameDataManager::disposeGameData();
  }
  // Stands in for a click on the named control. An empty id ends steps that have no control, such
  // as speeches.
  static void press(const std::string& id) { App::gameBus.sendMsg(GameEvent::BUTTON_CLICK, id); }
  static void sendOff() {  // what is announced; its button has no picture here
    dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "common/task/knowBtn")).click({});
  }
  // Whatever is visible is joined into one string, so two steps showing at once fail the
  // comparison as surely as none.
  static std::string seen() {
    std::string all;
    for (const char* words : {"说话", "出发", "看这里", "领奖"}) all += shows(words) ? words : "";
    return all + (opens(WindowName::TASK_VIEW) ? "任务" : "");
  }
  // A window may need several frames to load. This gives it up to 20 passes of 0.02 seconds, with
  // a real millisecond between them, and stops as soon as it is open. For a window that should
  // stay shut it waits out all 20, so a late opening is noticed too.
  static bool opens(const char* window) {
    for (int i = 0; i < 20 && !WindowManager::isOpen(window); ++i) Loop::pass(0.02), SDL_Delay(1);
    return WindowManager::isOpen(window);
  }

  ScriptedServer server;
  Ref<Quad> button_;
};
}  // namespace

TEST_F(Guide, EachStateOfTheQuestLeadsOn) {
  // Each row is one state of a quest, from not yet active to over. Battle matters: the quest
  // window isn't opened there, so a finished quest without closing step shows nothing, and one
  // that has such a step shows its arrow again.
  const struct {
    U11300TaskList quest;
    bool battle;
    const char *seen, *id;  // what ends the step that is shown
    std::vector<std::string> told;
  } states[] = {
      {task(led, 0), false, "说话", "", {"P11302[2]"}},
      {task(led), false, "出发", "b1", {}},
      {task(led, active, finished), false, "任务", "", {}},
      {task(led, active, finished), true, "", "b1", {}},
      {task(closing, active, finished), false, "领奖", "b1", {"P11303[3]"}},
      {task(closing, active, finished, over), false, "任务", "", {}},
      {task(closing, active, finished, over), true, "领奖", "b1", {}},
      {task(silent), false, "", "b1", {}},
      {task(99), false, "", "b1", {}},
  };
  for (const auto& state : states) {
    SCOPED_TRACE(std::to_string(state.quest.id) + state.seen + (state.battle ? " in battle" : ""));
    BattleFacade::dataManager.isBattle = state.battle;
    server.say(U11300{.taskList = {state.quest}});
    EXPECT_EQ(seen(), state.seen);
    press(state.id);
    EXPECT_EQ(server.heard(), state.told);
    // Without this the step or window of one state would still be there for the next.
    logOff();
  }
}

TEST_F(Guide, AStepShowsOnItsOwnScreenAndTheArrowFollowsItsControl) {
  server.say(U11300{.taskList = {task(led)}});
  // The point is in stage coordinates. If there is none, the fallback 0,0 lies outside the button
  // at 300,300 and the check fails.
  const Point at = GuideFacade::wanted().value_or(Point{});
  EXPECT_TRUE(button_->hit(button_->fromStage(at))) << at.x << "," << at.y;
  button_->moveTo(500, 200);
  Loop::pass(0.05);
  const Point now = GuideFacade::wanted().value_or(Point{});
  // The button went from 300,300 to 500,200, and the arrow must have moved by just as much.
  EXPECT_EQ(now - at, (Point{200, -100}));
  button_->removeFromParent();
  Loop::pass(0.05);
  EXPECT_FALSE(GuideFacade::wanted()) << "there is nothing to point at";
  LayerManager::mainUILayer->add(button_);

  WindowManager::openWindow(WindowName::TASK_VIEW);
  ASSERT_TRUE(opens(WindowName::TASK_VIEW));
  EXPECT_FALSE(GuideFacade::wanted());
  // The button is registered for the second step but lies on the main layer, beneath the window.
  // Being known by name isn't enough: a control has to be within reach.
  GuideButtonManager::savePoint("b2", *button_);
  Loop::pass(0.3);
  EXPECT_FALSE(shows("看这里")) << "the window lies over it";
  GuideButtonManager::savePoint("b2", WindowManager::getWindowView(WindowName::TASK_VIEW)->add(make<Quad>(80.f, 40.f)));
  Loop::pass(0.3);
  EXPECT_TRUE(shows("看这里"));
  WindowManager::closeAllWindows();
  Loop::pass(0.2);
  EXPECT_TRUE(shows("出发")) << "back to what the city asks for";
}

TEST_F(Guide, ItsWordsStandBesideTheArrowAndNotOnItsControl) {
  const Ref<SpriteButton> neighbour = make<SpriteButton>();
  neighbour->add(make<Quad>(240.f, 300.f));
  LayerManager::mainUILayer->add(neighbour);
  const Rect& view = GameManager::viewRect;
  server.say(U11300{.taskList = {task(led)}});
  const DisplayObject* words = findShown(screen->stage(), "出发");
  ASSERT_TRUE(words);
  // Nine places, with the button in the corners, at the edges and in the middle, force the words
  // to change sides when there is no room.
  for (const float x : {0.f, view.w / 2, view.w - 80}) {
    for (const float y : {0.f, view.h / 2, view.h - 40}) {
      button_->moveTo(x, y);
      // The neighbour starts 10 to the right of the button, which is 80 wide, and covers that
      // side, so the words have to look for another.
      neighbour->moveTo(x + 90, y - 100);
      Loop::pass(0.5);
      const Rect hint = words->toStage().bounds(words->area());
      const Point arrow = GuideFacade::wanted().value_or(Point{});
      EXPECT_TRUE(button_->bounds().contains(arrow)) << x << "," << y;
      constexpr float swing = 11, near = 80;  // the arrow has no picture here, which else lies between
      // Words may touch the rim of the control, since they move with the arrow, but not its core:
      // less 11 on each side, 58 by 18 remain.
      EXPECT_TRUE(hint.intersect({x + swing, y + swing, 80 - 2 * swing, 40 - 2 * swing}).empty()) << x << "," << y;
      // At the left edge there is no room on the other side, so there the words may cover the
      // neighbour.
      EXPECT_TRUE(x == 0 || hint.intersect(neighbour->bounds()).empty()) << x << "," << y;
      // The words must also stay close: some part of them has to lie in a square of 160 around the
      // arrow.
      EXPECT_FALSE(hint.intersect({arrow.x - near, arrow.y - near, 2 * near, 2 * near}).empty()) << x << "," << y;
    }
  }
  neighbour->removeFromParent();
}

TEST_F(Guide, IsSilentUntilAClaimIsAnswered) {
  // The quest is over but its reward isn't claimed, so the guide opens the quest window by itself.
  server.say(U11300{.taskList = {task(closing, active, finished, over)}});
  ASSERT_TRUE(opens(WindowName::TASK_VIEW));
  dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "task/getReward_btn")).click({});
  Loop::pass(1);
  EXPECT_FALSE(WindowManager::isOpen(WindowName::TASK_VIEW));
  EXPECT_FALSE(GuideFacade::wanted()) << "it would lead back to what is on its way";
  server.say(U11301{.ret = 0});
  Loop::pass(1);
  EXPECT_TRUE(GuideFacade::wanted()) << "refused: it is still there";
}

TEST_F(Guide, GoesOnAfterAReportThatTheServerHasNotTaken) {
  // Both kinds of report, activation and closing, are tried with a refusal and with no answer at
  // all. In either case the client must ask for the list again, or the guide would be stuck.
  const struct {
    U11300TaskList quest;
    const char *id, *report;
    bool refused;
  } cases[] = {{task(led, 0), "", "P11302[2]", true},
               {task(led, 0), "", "P11302[2]", false},
               {task(closing, active, finished), "b1", "P11303[3]", true},
               {task(closing, active, finished), "b1", "P11303[3]", false}};
  for (const auto& [quest, id, report, refused] : cases) {
    SCOPED_TRACE(report + std::string(refused ? " refused" : " lost"));
    server.say(U11300{.taskList = {quest}});
    press(id);
    EXPECT_THAT(server.heard(), ElementsAre(report));
    // The answer must fit the report: a quest that wasn't active had sent P11302, the others
    // P11303.
    if (refused) quest.isActive ? server.say(U11303{.ret = 0}) : server.say(U11302{.ret = 0});
    // After a refusal the list is asked for within 4 seconds; a missing answer is noticed later,
    // within 14.
    Loop::pass(refused ? 4 : 14);
    EXPECT_THAT(server.heard(), testing::Contains("P11300[]"));
    logOff();
  }
}

TEST_F(Guide, SilverThatTheStoreCantHoldIsClaimedAfterAQuestion) {
  server.say(U11300{.taskList = {task(rich, active, finished)}});
  WindowManager::openWindow(WindowName::TASK_VIEW);
  ASSERT_TRUE(opens(WindowName::TASK_VIEW));
  dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "task/getReward_btn")).click({});
  // Nothing may be sent before the player has agreed, as the silver beyond the limit would be
  // lost.
  EXPECT_THAT(server.heard(), IsEmpty());
  ASSERT_TRUE(WindowManager::isOpen(WindowName::ALERT_VIEW_1));
  tap("确 定");
  EXPECT_THAT(server.heard(), ElementsAre("P11301[1002,0]"));
}

TEST_F(Guide, AnAnnouncementThatWaitsSilencesNobody) {
  std::vector<int> hidden;
  App::gameBus.registerMsg(MainIconMsg::REMOVE_ONE_ICON, {button_.get(), [&](int icon) { hidden.push_back(icon); }});
  // In battle the announcement has to wait, but the next step, the arrow of action 6, must not
  // wait with it.
  BattleFacade::dataManager.isBattle = true;
  server.say(U11300{.taskList = {task(announcing)}});
  EXPECT_FALSE(FunctionOpenFacade::isShown());
  EXPECT_TRUE(shows("回城")) << "the city has no tabs, and the way there is shown";
  EXPECT_THAT(hidden, ElementsAre(MainIconId::MALLICON)) << "its icon stands once it has landed, whatever is announced before";
  BattleFacade::dataManager.isBattle = false;
  // Entering the city is what brings the waiting announcement up.
  App::gameBus.sendMsg(CityMsg::ENTER_CITY);
  Loop::pass(0.2);
  EXPECT_TRUE(FunctionOpenFacade::isShown());
}

TEST_F(Guide, AFeatureIsAnnouncedOnce) {
  server.say(U11300{.taskList = {task(announcing)}});
  ASSERT_TRUE(FunctionOpenFacade::isShown());
  server.say(U11300{.taskList = {task(announcing)}});
  EXPECT_FALSE(shows("回城")) << "first things first";
  sendOff();
  // Five seconds frame by frame, enough for the announcement to finish and make way for the arrow.
  for (int frame = 0; frame < 300; ++frame) Loop::pass(1 / 60.0);
  EXPECT_FALSE(FunctionOpenFacade::isShown());
  EXPECT_TRUE(shows("回城"));
  server.say(U11300{.taskList = {task(announcing)}});
  EXPECT_FALSE(FunctionOpenFacade::isShown()) << "the quests may come anew at any time";
  EXPECT_TRUE(shows("回城"));
}

TEST_F(Guide, ALessonBeginsWithItsStep) {
  std::string begun;
  App::gameBus.registerMsg(ArmingMsg::GUIDE_ARMING, {button_.get(), [&] { begun += "arming "; }});
  App::gameBus.registerMsg(TaskMsg::GUIDE_RESTRAIN, {button_.get(), [&] { begun += "restraint "; }});
  server.say(U11300{.taskList = {task(teaching)}});
  EXPECT_EQ(begun, "arming ");
  // The second lesson must not begin with the first. It starts when the step before it has ended.
  press("");
  EXPECT_EQ(begun, "arming restraint ");
}

// What a level opens: with a flourish, in silence, or, if it isn't part of the game, not at all.
TEST_F(Guide, ALevelOpensWhatItsRowSays) {
  std::string opened;
  const auto hear = [&](const Msg<int>& message, const char* what) {
    // what is captured by value, since the listener lives on after hear has returned, while opened
    // belongs to the test.
    App::gameBus.registerMsg(message, {button_.get(), [&opened, what](int code) { opened += what + std::to_string(code); }});
  };
  hear(FunctionOpenMsg::OPEN, "flourish "), hear(MainIconMsg::ADD_ONE_ICON, "icon "), hear(CityMsg::ADD_ONE_BUILD, "building ");
  // An icon counts as part of the game once something is bound to it. FRIENDS in the last row has
  // nothing, so level 5 stays silent although its row asks for a flourish.
  MainIconClickManager::bind(MainIconId::MALLICON, [] {});
  systemGuide.fill({{.code = SystemOpenType::MALLICON, .minLevel = 2},
                    {.code = SystemOpenType::FORGING, .minLevel = 3},
                    {.code = SystemOpenType::FORGING, .minLevel = 4, .isEffect = 1},
                    {.code = SystemOpenType::FRIENDS, .minLevel = 5, .isEffect = 1}});
  // One entry for each level from 1. Levels 3 and 4 open the same feature, without and with
  // isEffect, and so differ only in how it is done. Level 6 has no row.
  const std::string shown[] = {"",
                               "icon " + std::to_string(MainIconId::MALLICON),
                               "building " + std::to_string(BuildId::FORGE),
                               "flourish " + std::to_string(SystemOpenType::FORGING),
                               "",
                               ""};
  for (uint32_t lev = 1; lev <= std::size(shown); ++lev) {
    // Cleared before the lord enters, so a message sent by the entering itself would count as
    // well.
    opened.clear();
    Lord{.lev = lev}.enter();
    App::gameBus.sendMsg(GameEvent::CITY_UPGRADE);
    EXPECT_EQ(opened, shown[lev - 1]) << lev;
  }
}

TEST_F(Guide, LogOffEndsSpeechesAndAnnouncementsUnheard) {
  server.say(U11300{.taskList = {task(led, 0)}});
  EXPECT_TRUE(shows("说话"));
  logOff();
  // Long enough for anything still running after the log off to send its report.
  Loop::pass(6);
  EXPECT_THAT(server.heard(), IsEmpty()) << "nobody has read it";

  App::gameBus.sendMsg(FunctionOpenMsg::OPEN, SystemOpenType::MALLICON);
  EXPECT_TRUE(FunctionOpenFacade::isShown());
  server.say(U11300{.taskList = {task(led)}});
  EXPECT_FALSE(shows("出发")) << "first things first";
  sendOff();
  // Stops while the announcement is still on its way, to show that logging off cuts it short.
  Loop::pass(0.1);
  logOff();
  EXPECT_FALSE(FunctionOpenFacade::isShown());
  server.say(U11300{.taskList = {task(led)}});
  EXPECT_TRUE(shows("出发"));
  bool touched = false;
  button_->touched().add({button_.get(), [&touched] { touched = true; }});
  // The point is inside the button at 300,300. The tap goes through the stage, so a lock left by
  // the announcement would swallow it.
  tap({310, 310});
  EXPECT_TRUE(touched) << "the screen is still locked";
}

TEST_F(Guide, QuestsAreClaimedOnceAndShownAsTheyAre) {
  WindowManager::openWindow(WindowName::TASK_VIEW);
  ASSERT_TRUE(opens(WindowName::TASK_VIEW));
  EXPECT_FALSE(shows("task/go_btn")) << "there are no quests";
  // Both quests are active, but the main one, with progress 1 of 3, is shown before the daily one.
  server.say(U11300{.taskList = {task(silent, active, 0, 0, 1), task(daily, active, 0, 0, 2)}});
  EXPECT_TRUE(shows("1/3")) << "the main quest comes first";
  TaskFacade::dataManager.choose(daily);
  // The new list has replaced the records, yet the choice holds, as it goes by id. Quest 99 is
  // finished but has no row and so can't be claimed.
  server.say(U11300{.taskList = {task(silent), task(99, active, finished), task(daily, active, finished, 0, 3)}});
  EXPECT_TRUE(shows("3/3")) << "the chosen one as it is now";
  EXPECT_THAT(TaskFacade::dataManager.finished(), ElementsAre(daily)) << "nobody can claim what isn't shown";
  const auto claim = [] {
    dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "task/getReward_btn")).click({});
    Loop::pass(0.2);
  };
  // The second click comes before the answer and must not send a second claim.
  claim(), claim();
  EXPECT_THAT(server.heard(), ElementsAre("P11301[1001,0]"));
  server.say(U11301{.ret = 0, .msg = "任务尚未完成"});
  EXPECT_TRUE(WindowManager::isOpen(WindowName::TASK_VIEW));
  EXPECT_TRUE(shows("3/3"));
  // A refusal frees the button again. The list of reports starts afresh each time it is read, so
  // one entry here is the new claim.
  claim();
  EXPECT_THAT(server.heard(), ElementsAre("P11301[1001,0]"));
  // The list arrives before the answer. The daily quest is no longer finished by then, and the
  // window moves on to the main one.
  server.say(U11300{.taskList = {task(silent, active, finished, 0, 3), task(daily)}}, U11301{.ret = 1});
  ASSERT_TRUE(shows("task/getReward_btn")) << "the next that can be claimed, not the one that was";
  claim();
  EXPECT_FALSE(WindowManager::isOpen(WindowName::TASK_VIEW)) << "the guide goes on in the city";
}
