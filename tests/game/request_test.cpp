#include "game/window/Request.h"

#include <gmock/gmock.h>

#include "game/core/Due.h"
#include "game/core/GameEvent.h"
#include "game/core/ServerClock.h"
#include "game/protocol/BattleStart.h"
#include "game/protocol/SideAdventures.h"
#include "game/protocol/Task.h"
#include "game/ui/Countdown.h"
#include "game/window/LoadingWindow.h"
#include "tests/support/Client.h"
#include "tests/support/ScriptedServer.h"

namespace {
std::vector<std::string> told;
void tell(const std::string& what) { told.push_back(what); }

struct RequestTest : Client {
  static inline Request<P11301, U11301> claim{
      {.succeeded = [](const U11301&, const P11301& asked) { tell("took " + std::to_string(asked.id)); },
       .refused = [] { tell("refused"); },
       .unanswered = [] { tell("lost"); },
       .covered = true}};
  static void answer(uint32_t ret, const std::string& msg) {
    MessageOf<U11301> reply;
    reply.message.ret = ret, reply.message.msg = msg;
    App::socket.dispatch(reply);
  }
  void SetUp() override { told.clear(); }
  void TearDown() override { claim.end(), Client::TearDown(); }
};
using CountdownTest = Client;
}  // namespace

TEST_F(RequestTest, WaitsForItsAnswer) {
  const auto button = UITools::createBitmapButton("");
  int taps = 0;
  button->onClick = [&] { ++taps; };
  LayerManager::uiLayer->add(button);
  EXPECT_TRUE(claim.send({.id = 7}, button.get()));
  EXPECT_FALSE(claim.send({.id = 8})) << "one is on its way";
  EXPECT_TRUE(LoadingWindow::isLoading());
  answer(1, "领取成功");
  EXPECT_TRUE(shows("领取成功"));
  EXPECT_FALSE(LoadingWindow::isLoading());

  EXPECT_TRUE(claim.send({.id = 9}));
  answer(0, "材料不足");
  answer(1, "迟到的回答");
  EXPECT_TRUE(shows("迟到的回答")) << "the player hears of it all the same";
  EXPECT_EQ(told, (std::vector<std::string>{"took 7", "refused"}));
  button->removeFromParent();
}

TEST_F(RequestTest, TheSameOrderAgainIsADoubleTapAndAnotherOneWaitsItsTurn) {
  using testing::ElementsAre;
  static Request<P11301, U11301> order{{.succeeded = [](const U11301&, const P11301& asked) { tell(std::to_string(asked.id)); },
                                        .unanswered = [](const P11301& asked) { tell("lost " + std::to_string(asked.id)); }}};
  ScriptedServer server;
  const auto button = UITools::createBitmapButton("common/btn/btn_checkBG");
  int taps = 0;
  button->onClick = [&] { ++taps; };
  button->add(make<Quad>(50, 50));
  button->moveTo(300, 300);
  LayerManager::uiLayer->add(button);
  const auto isGrey = [&] {
    const int before = taps;
    tap(Point{310, 310});
    Loop::pass(1);
    return taps == before;
  };
  EXPECT_FALSE(isGrey());
  order.send({.id = 1}, nullptr, [] { tell("out 1"); });
  EXPECT_FALSE(order.send({.id = 1}, button.get()));
  EXPECT_FALSE(isGrey());
  EXPECT_TRUE(order.send({.id = 2}, button.get(), [] { tell("out 2"); }));
  EXPECT_THAT(server.heard(), ElementsAre("P11301[1,0]"));
  EXPECT_TRUE(isGrey());
  server.say(U11301{.ret = 1});
  EXPECT_THAT(server.heard(), ElementsAre("P11301[2,0]"));
  EXPECT_TRUE(isGrey());
  order.mark(*button, {.id = 3});
  EXPECT_FALSE(isGrey()) << "its row shows another element now";
  order.mark(*button, {.id = 2});
  EXPECT_TRUE(isGrey());
  server.say(U11301{.ret = 1});
  EXPECT_FALSE(isGrey());
  EXPECT_THAT(told, ElementsAre("out 1", "1", "out 2", "2"));

  told.clear(), server.heard();
  for (const uint32_t id : {1, 2, 1, 1}) order.send({.id = id});
  for (int i = 0; i < 3; ++i) server.say(U11301{.ret = 1});
  EXPECT_THAT(server.heard(), ElementsAre("P11301[1,0]", "P11301[2,0]", "P11301[1,0]")) << "the last choice holds";

  told.clear();
  for (const uint32_t id : {4, 5, 6}) order.send({.id = id});
  Loop::pass(10.1);
  EXPECT_TRUE(shows("排在后面的操作没有执行"));
  EXPECT_FALSE(order);
  server.say(U11301{.ret = 1});
  EXPECT_THAT(server.heard(), ElementsAre("P11301[4,0]")) << "what waited isn't sent later";
  EXPECT_THAT(told, ElementsAre("lost 4", "lost 5", "lost 6"));
  button->removeFromParent();
}

TEST_F(RequestTest, SomeAreAnsweredByWhatTheyLeadTo) {
  static Request<P12701, U10510, U12701> fight{{.succeeded = [] { tell("fights"); }, .refused = [] { tell("refused"); }}};
  const auto hears = [](auto reply) {
    MessageOf<decltype(reply)> message;
    message.message = reply;
    App::socket.dispatch(message);
  };
  fight.send({});
  hears(U12701{.ret = 1});
  EXPECT_TRUE(fight) << "accepted, but the battle is still to come";
  App::socket.addCMD<U10510>([] { tell(fight ? "waits" : "free"); });
  hears(U10510());
  fight.send({});
  hears(U12701{.ret = 0, .msg = "次数不足"});
  EXPECT_TRUE(shows("次数不足"));
  EXPECT_FALSE(fight);
  EXPECT_EQ(told, (std::vector<std::string>{"fights", "free", "refused"}));
}

TEST_F(RequestTest, SucceedsWithOneOrWithAnythingButZero) {
  static Request<P11303, U11303> strict{{.succeeded = [] { tell("strict"); }}};
  static Request<P11303, U11303> lenient{{.succeeded = [] { tell("lenient"); }, .anyButZero = true}};
  for (const uint32_t ret : {0, 1, 2}) {
    strict.send({}), lenient.send({});
    MessageOf<U11303> reply;
    reply.message.ret = ret;
    App::socket.dispatch(reply);
  }
  EXPECT_EQ(told, (std::vector<std::string>{"strict", "lenient", "lenient"}));
}

TEST_F(RequestTest, IsFreeAgainWithoutOne) {
  claim.send({.id = 7});
  Loop::pass(9.9);
  EXPECT_TRUE(claim);
  Loop::pass(0.2);
  EXPECT_FALSE(claim);
  EXPECT_TRUE(shows("服务器没有回应，请稍后再试！"));
  claim.send({.id = 8});
  App::gameBus.sendMsg(GameEvent::CONNECTION_LOST);
  EXPECT_FALSE(claim);
  EXPECT_FALSE(LoadingWindow::isLoading());
  EXPECT_EQ(told, (std::vector<std::string>{"lost", "lost"}));
}

TEST_F(RequestTest, AnOrderGivenAgainIsDoneWithTheLateAnswer) {
  ScriptedServer server;
  claim.send({.id = 7});
  while (claim) Loop::pass(0.1);
  claim.send({.id = 7});
  server.say(U11301{.ret = 1}, U11301{.ret = 0, .msg = "已经领取过了"});
  EXPECT_EQ(told, (std::vector<std::string>{"lost", "took 7"}));
}

TEST_F(CountdownTest, FollowsTheServersClockWhileItShows) {
  ServerClock::now = {1000};
  const auto label = UITools::createCountdown("还有{0}", {.w = 200, .h = 30}, Style::body);
  int ends = 0;
  label->onEnd = [&] { ++ends; };
  label->show({1002});
  LayerManager::uiLayer->add(label);
  EXPECT_EQ(label->text(), "还有00:00:02");
  ServerClock::now = {1001}, Loop::pass(1.1);
  EXPECT_EQ(label->text(), "还有00:00:01");
  label->removeFromParent();
  ServerClock::now = {1005}, Loop::pass(3);
  EXPECT_EQ(ends, 0);
  LayerManager::uiLayer->add(label);
  EXPECT_EQ(ends, 1);
  Loop::pass(3);
  EXPECT_EQ(ends, 1);
  ServerClock::now = {1065}, label->show({1002}), Loop::pass(1.1);
  EXPECT_EQ(ends, 2) << "what it has asked for hasn't come: once more after a minute";
  label->show({1004});
  EXPECT_EQ(ends, 3) << "one that is past already ends at once";
  label->show({});
  EXPECT_EQ(label->text(), "");
  label->removeFromParent();
}

struct Badge : Object {
  int changes = 0;
  void change() { ++changes; }
};

TEST_F(CountdownTest, WhatFallsDueIsDoneThenOrAfterASleep) {
  Badge badge, other;
  ServerClock::now = {1000};
  Due::at({1001}, {&badge, &Badge::change});
  Due::at({1010}, {&badge, &Badge::change});
  Due::at({1010}, {&other, &Badge::change});
  ServerClock::now = {1005}, Loop::pass(1.1);
  EXPECT_EQ(badge.changes, 0) << "the later moment has taken the place of the earlier one";
  Due::at({}, {&other, &Badge::change});
  ServerClock::now = {9000}, Loop::pass(1.1), Loop::pass(1.1);
  EXPECT_EQ(badge.changes, 1);
  EXPECT_EQ(other.changes, 0);
}
