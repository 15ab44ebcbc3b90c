/*
 * Drives the timers, the message bus, the player's record and a view controller directly. For the
 * timers the clock is held and moved by hand: a test arms callbacks on a Ticks, after() lets time
 * pass, and the letters in the log tell what ran and how often. The bus and player tests likewise
 * gather what listeners heard in one string and compare the whole. Those that use App::gameBus and
 * GameManager work on state that outlives a single test.
 */
#include <gtest/gtest.h>

#include "game/core/BaseController.h"
#include "game/core/GameManager.h"
#include "runtime/Loop.h"

namespace {
struct Ticks : Object {
  std::string log;
  TimerManager* timers = nullptr;
  void a() { log += "a"; }
  void b() { log += "b"; }
  void stopAfterTwo() {
    log += "s";
    if (log.size() == 2) timers->clearTimer({this, &Ticks::stopAfterTwo});
  }
  void again() { log += "o", timers->doOnce(100, {this, &Ticks::again}); }
};

struct Timers : testing::Test {
  Timers() { ticks.timers = &timers, Clock::hold(), timers.advanceTime(0); }
  // Empties the log first, so the result holds just the calls of this stretch. Clock and timers
  // move by the same amount, and a call with 0 ms still counts as a frame.
  std::string after(double ms) {
    ticks.log.clear();
    Clock::pass(ms);
    timers.advanceTime(Seconds(Milliseconds(ms)));
    return ticks.log;
  }
  TimerManager timers;
  Ticks ticks;
};
}  // namespace

TEST_F(Timers, KeepTheirPhaseAndMakeUpMissedPeriods) {
  timers.doLoop(1000, {&ticks, &Ticks::a});
  EXPECT_EQ(after(999), "");
  // 999 + 5501 = 6500 ms, so the periods that end at 1000 to 6000 are made up in one go. The 500
  // ms left over make the next call due at 7000.
  EXPECT_EQ(after(5501), "aaaaaa");
  EXPECT_EQ(after(499), "");
  EXPECT_EQ(after(1), "a");
}

TEST_F(Timers, ArmingAgainReplacesUnlessAskedNotTo) {
  timers.doOnce(500, {&ticks, &Ticks::a});
  after(300);
  timers.doOnce(500, {&ticks, &Ticks::a});
  timers.doOnce(500, {&ticks, &Ticks::b}, false);
  const int second = timers.doOnce(500, {&ticks, &Ticks::b}, false);
  // Three timers are armed by now; this call and the next together take away one, so that an a and
  // a b remain.
  timers.clearTimer({&ticks, &Ticks::b});
  timers.clearTimer(second);
  EXPECT_EQ(timers.count(), 2);
  EXPECT_EQ(after(300), "");
  EXPECT_EQ(after(200), "ab");
  EXPECT_EQ(timers.doOnce(0.7, {&ticks, &Ticks::a}), TimerManager::calledAtOnce);
  EXPECT_EQ(ticks.log, "aba");
}

TEST_F(Timers, MayBeStoppedAndArmedFromTheirOwnCallback) {
  timers.doLoop(100, {&ticks, &Ticks::stopAfterTwo});
  EXPECT_EQ(after(1000), "ss");
  timers.doOnce(100, {&ticks, &Ticks::again});
  // The callback arms itself from the present time, so one long advance gives one call and not
  // ten.
  EXPECT_EQ(after(1000), "o");
  EXPECT_EQ(after(100), "o");
  timers.doFrameLoop(2, {&ticks, &Ticks::b});
  EXPECT_EQ(after(0) + after(0) + after(0) + after(0), "bb");
  {
    Ticks gone;
    timers.doLoop(100, {&gone, &Ticks::a});
  }
  EXPECT_EQ(after(100), "o");
}

TEST_F(Timers, DoNotFreezeAfterAnHoursSleep) {
  timers.doLoop(1, {&ticks, &Ticks::a});
  const size_t calls = after(3600e3).size();
  EXPECT_GT(calls, 0u);
  EXPECT_LT(calls, 10000u);
}

TEST(GameBus, AThrowingListenerEndsThePostButNotThePoster) {
  constexpr Msg<> news{"news"}, other{"other"}, unheard{"nobody listens"};
  GameBus bus;
  std::string heard;
  Ticks owner;
  // Listens to another message while news is still being sent. That listener stays although the
  // post ends at the throw, hence "ab" without the "c".
  bus.registerMsg(news, {&owner, [&] { heard += "a", bus.registerMsg(other, {&owner, [&] { heard += "b"; }}); }});
  bus.registerMsg(news, {&owner, [&] { throw std::runtime_error("broken"); }});
  bus.registerMsg(news, {&owner, [&] { heard += "c"; }});
  bus.sendMsg(news);
  bus.sendMsg(unheard);
  bus.sendMsg(other);
  EXPECT_EQ(heard, "ab");
}

TEST(PlayerVo, ARiseIsToldBeforeTheRestIsMerged) {
  struct {
    std::string name;
    uint32_t lev, gold;
  } first{"刘备", 5, 10}, next{"刘备", 6, 20}, jump{"刘备", 9, 30};
  struct {
    uint32_t vipLev;
  } vip{3};
  PlayerVo player;
  std::string heard;
  Ticks owner;
  App::gameBus.registerMsg(
      PlayerMsg::PLAYER_LEVEL_UP,
      {&owner, [&](int before) { heard += std::to_string(before) + "-" + std::to_string(player->level) + " "; }});
  for (const auto& message : {first, next}) player.concat(message);
  EXPECT_EQ(player->goldNum, 20);
  // The same level twice tells of one rise, and the message without a level changes vipLev alone.
  // The first level, 5, was not told as a rise either.
  player.concat(jump), player.concat(jump), player.concat(vip);
  EXPECT_EQ(heard, "5-6 6-9 ");
  EXPECT_EQ(player->goldNum, 30);
  EXPECT_EQ(player->vipLev, 3);
  GameManager::systemVo.account = GameManager::systemVo.sessionId = "s1";
  GameDataManager::disposeLoginData();
  EXPECT_EQ(player->level, 0);
  EXPECT_EQ(GameManager::systemVo.account + GameManager::systemVo.sessionId, "s1s1") << "a line that comes back needs them";
  GameDataManager::disposeGameData();
  EXPECT_EQ(GameManager::systemVo.account + GameManager::systemVo.sessionId, "");
}

TEST(ViewController, KeepsItsViewUntilAskedToDropItAndTellsItNewsWhileItShows) {
  static constexpr Msg<int> turned{"turned"};
  // Static because the methods of a local class can't use the automatic variables around it.
  static bool disposed = false;
  struct View : Object {
    int tab = 0;
    void open(int newTab) { tab = newTab; }
    void close() {}
    void turn(int newTab) { tab = newTab; }
    void dispose() { disposed = true; }
  };
  struct Controller : ViewController<View> {
    using ViewController::closeHandler, ViewController::openHandler, ViewController::viewHears;
  } controller;
  controller.viewHears(turned, &View::turn);
  App::gameBus.sendMsg(turned, 1);
  controller.openHandler(2);
  EXPECT_EQ(controller.view()->tab, 2);
  App::gameBus.sendMsg(turned, 3);
  controller.closeHandler();
  App::gameBus.sendMsg(turned, 4);
  ASSERT_NE(controller.view(), nullptr);
  EXPECT_EQ(controller.view()->tab, 3);
  EXPECT_FALSE(disposed);
  controller.closeHandler(true);
  EXPECT_EQ(controller.view(), nullptr);
  EXPECT_TRUE(disposed);
}
