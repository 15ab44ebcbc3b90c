#include <gmock/gmock.h>

#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/protocol/Login.h"
#include "game/socket/GameSocket.h"
#include "game/socket/GameSocketManager.h"
#include "tests/runtime/net/LoopbackServer.h"

namespace {
using testing::ElementsAre;

struct Game : Object {
  GameSocket link;
  std::vector<std::string> heard;
  Game() {
    link.onConnect = {this, [this] { heard.push_back("connected"); }};
    link.onClose = {this, [this] { heard.push_back("closed"); }};
    link.onIoError = {this, [this] { heard.push_back("error"); }};
    link.receivedHandle = {this,
                           [this](const AnyMessage& message) { heard.push_back("U" + std::to_string(message.commandId())); }};
  }
  bool hears(const std::string& last) {
    return turnUntil([&] { return !heard.empty() && heard.back() == last; });
  }
};

template <class Message>
std::string frame(const Message& message) {
  return withLength(*CommandCollector::encode(message));
}

const auto request = CommandCollector::encode(P10000());
}  // namespace

TEST(GameSocket, TakesMessagesHoweverTheyArriveAndLeavesOutDamagedOnes) {
  const std::string unknown("\0\0\0\2\0\1", 6), cut("\0\0\0\3\x27\x11\0", 7), empty("\0\0\0\0", 4),
      endless("\xFF\xFF\xFF\xFF", 4);
  std::atomic<int> round = 0;
  LoopbackServer server([&](int client) {
    const std::string good = frame(U1198{});
    if (round++ == 0) {
      LoopbackServer::write(client, good + unknown + cut + empty + frame(U10001{}) + good.substr(0, 2));
    } else {
      LoopbackServer::write(client, good + endless);
      LoopbackServer::read(client);
    }
  });
  Game game;
  for (const char* end : {"closed", "error"}) {  // the second connection begins with a clean buffer
    EXPECT_TRUE(game.link.connect("127.0.0.1", server.port()));
    ASSERT_TRUE(game.hears(end));
  }
  EXPECT_THAT(game.heard, ElementsAre("connected", "U1198", "U10001", "closed", "connected", "U1198", "error"));
  EXPECT_EQ(Faults::take(), "U10001 ends before its last field");
}

TEST(GameSocket, AServerThatGoesWithoutReadingHasGone) {
  LoopbackServer server([](int client) {
    LoopbackServer::read(client, 1);
    const linger atOnce{1, 0};
    setsockopt(client, SOL_SOCKET, SO_LINGER, &atOnce, sizeof atOnce);
  });
  Game game;
  game.link.connect("127.0.0.1", server.port());
  ASSERT_TRUE(game.hears("connected"));
  game.link.writeUTFBytes(greeting);
  ASSERT_TRUE(game.hears("closed") || game.heard.back() == "error");
  EXPECT_THAT(game.heard, ElementsAre("connected", "closed"));
}

TEST(GameSocket, SendsFramesWithinItsBudget) {
  Clock::hold();
  std::promise<std::string> sent;
  LoopbackServer server([&](int client) {
    std::string bytes, more;
    while (!(more = LoopbackServer::read(client)).empty()) bytes += more;
    sent.set_value(bytes);
  });
  Game game;
  EXPECT_FALSE(game.link.send(request));
  game.link.connect("127.0.0.1", server.port());
  ASSERT_TRUE(game.hears("connected"));
  EXPECT_FALSE(game.link.connect("127.0.0.1", server.port()));
  game.link.writeUTFBytes(greeting);
  int count = 0;
  while (game.link.send(request)) ++count;
  Clock::pass(1000);
  P1105 tooLong;
  tooLong.nickname = std::string(70000, 'a');
  EXPECT_FALSE(game.link.send(CommandCollector::encode(tooLong)));
  EXPECT_EQ(Faults::take(), "a message is too long to be sent");
  EXPECT_TRUE(game.link.send(request));
  game.link.close();
  std::string expected(greeting);
  for (int i = 0; i < 501; ++i) expected += std::string("\0\0\0\2\x27\x10", 6);
  EXPECT_EQ(count, 500);
  EXPECT_EQ(sent.get_future().get(), expected);
  Loop::turn();
  EXPECT_THAT(game.heard, ElementsAre("connected")) << "closing from this side reports nothing";
}

namespace {
struct Session : Object {
  GameSocketManager manager;
  std::vector<std::string> heard;
  Session() {
    Clock::hold();
    App::timer.start();
    manager.onConnecting = {this, [this] { heard.push_back(GameManager::systemVo.serverIp); }};
    manager.onConnected = {this, [this] { heard.push_back("connected"); }};
    manager.onFailed = {this, [this] { heard.push_back("failed"); }};
    manager.onClosed = {this, [this] { heard.push_back("closed"); }};
  }
  void reach(const std::string& host, uint16_t port, const std::string& remembered = "") {
    manager.addresses = [=] { return GameSocketManager::Addresses{host, "127.0.0.2", remembered}; };
    GameManager::systemVo.serverPort = port;
    manager.conn();
  }
};
}  // namespace

TEST(GameSocketManager, LogsInAndHandsEachMessageToItsHandlersInOrder) {
  std::promise<std::string> sent;
  LoopbackServer server([&](int client) {
    std::string bytes;
    while (bytes.size() < greeting.size() + 6) bytes += LoopbackServer::read(client);
    U10001 level;
    level.lev = 7;
    LoopbackServer::write(client, frame(level) + frame(U1198{}) + frame(level));
    LoopbackServer::read(client);
    sent.set_value(bytes);
  });
  Session session;
  GameManager::systemVo.account = "ann";
  session.manager.addCMD<U10001>([](const U10001&) { throw std::runtime_error("a faulty screen"); });
  session.manager.addCMD<U10001>(
      {&session, [&](const U10001& message) { session.heard.push_back("level " + std::to_string(message.lev)); }});
  session.manager.addCMD<U1198>({&session, [&] { session.manager.closeSocket(); }});
  session.reach("127.0.0.1", server.port());
  ASSERT_TRUE(turnUntil([&] { return session.heard.size() > 2; }));
  Loop::turn();
  EXPECT_THAT(session.heard, ElementsAre("127.0.0.1", "connected", "level 7")) << "nothing comes after the close";
  EXPECT_EQ(Faults::take(), "U10001: a faulty screen");

  const std::string bytes = sent.get_future().get();
  const auto login = CommandCollector::decode('P', std::string_view(bytes).substr(greeting.size() + 4));
  EXPECT_TRUE(bytes.starts_with(greeting));
  ASSERT_TRUE(login.message) << login.fault;
  EXPECT_EQ(login.message->as<P1011>().account, "ann");
}

TEST(GameSocketManager, TriesWhereTheLastRoleHasPlayed) {
  Session session;
  session.reach("127.0.0.1", 1, "127.0.0.3");
  GameManager::systemVo.serverIp = "127.0.0.1";  // as the enter screen does
  Loop::pass(4.5);
  GameManager::systemVo.serverIp = "127.0.0.1";
  Loop::pass(4);
  EXPECT_THAT(session.heard, ElementsAre("127.0.0.1", "127.0.0.3", "127.0.0.3"));
}

TEST(GameSocketManager, TriesTenTimesBeforeItGivesUp) {
  Session session;
  int lost = 0;
  App::gameBus.registerMsg(GameEvent::CONNECTION_LOST, {&session, [&] { ++lost; }});
  session.reach("127.0.0.1", 1);
  Loop::pass(35.5);
  std::vector<std::string> attempts(9, "127.0.0.2");
  attempts[0] = "127.0.0.1";
  EXPECT_EQ(session.heard, attempts);
  EXPECT_GT(lost, 0) << "whoever waits for an answer hears that none will come";
  Loop::pass(10);
  attempts.insert(attempts.end(), {"127.0.0.2", "failed"});
  EXPECT_EQ(session.heard, attempts);
  session.manager.isAlert = true;
  session.manager.conn();
  EXPECT_EQ(session.heard, attempts);
  session.manager.isAlert = false;
  session.manager.conn();
  EXPECT_EQ(session.heard.back(), "127.0.0.1") << "from the beginning";
}
