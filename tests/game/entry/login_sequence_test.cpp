/*
 * Plays the whole login over a real loopback connection. A test lays out replies by command
 * number, hands them to a GameServer, connects the client and turns the loop until the expected
 * bus messages or requests have come. The server's handler and the test both reach the replies and
 * the request list, so these sit behind a mutex. What the client publishes gathers in one static
 * string, which the fixture empties before a test and which looping tests must empty themselves.
 */
#include "entry/LeaveGame.h"
#include "features/login/InitSocketCmd.h"
#include "features/login/SocketFacade.h"
#include "game/core/GameEvent.h"
#include "game/core/ServerClock.h"
#include "game/protocol/Framing.h"
#include "game/protocol/Login.h"
#include "game/protocol/Player.h"
#include "game/protocol/Vip.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/Message.h"
#include "tests/runtime/net/LoopbackServer.h"
#include "tests/support/Client.h"

namespace {
template <class Message>
std::string frame(const Message& message) {
  // Encoded messages carry no length of their own here. With it in front, several frames can be
  // joined into one string and still be told apart.
  return withLength(*CommandCollector::encode(message));
}
template <class Reply>
Reply yes(Reply reply = {}) {
  reply.ret = 1;
  return reply;
}
// Leaves ret at its default, so a refusal differs from yes() in that field and in the message.
template <class Reply>
Reply no(const char* why) {
  Reply reply;
  reply.msg = why;
  return reply;
}
// Ids count up from 7, so roles(3) holds 7, 8 and 9 and roles(0) an empty list. The loop stops
// when count reaches zero, so count must not be negative.
U1101 roles(int count) {
  auto reply = yes<U1101>();
  for (uint32_t id = 7; count--; ++id) reply.roleList.push_back({{id, "plat", 3}});
  return reply;
}
U10000 player(const char* name) {
  U10000 record;
  record.player = {7, "plat", 3}, record.lev = 9, record.fight = 500;
  record.name = name;
  return record;
}

using Replies = std::map<uint16_t, std::vector<std::string>>;
// The commands of a login that works, each with one string that goes out as it stands. 1011 is
// answered by two frames at once, the second of which the client doesn't ask for. 10090 has no
// entry: it is recorded and stays unanswered.
Replies successful() {
  auto account = yes<U1011>();
  account.ts = {90}, account.account = "ann", account.extra = "for the sdk";
  auto list = roles(3);
  list.account = "ann7";
  return {{1011, {frame(account) + frame(yes<U1100>())}},
          {1101, {frame(list)}},
          {1110, {frame(yes<U1110>())}},
          {10000, {frame(player("刘备"))}}};
}

// Compared with the laid out reply and never written to the socket.
const std::string hangUp = "the connection ends instead";

// Answers each request with what is laid ready for it, one after the other; the last answer stays.
class GameServer {
 public:
  explicit GameServer(Replies replies) : replies_(std::move(replies)) {}
  // Closes the client's end first, so that the read in serve comes back empty and its loop can
  // finish while the members still exist.
  ~GameServer() { App::socket.closeSocket(); }
  uint16_t port() const { return server_.port(); }
  std::vector<int> requests() {
    const std::scoped_lock lock(mutex_);
    return requests_;
  }

 private:
  void serve(int client) {
    // The greeting may arrive in pieces. Asking just for the bytes that are still missing keeps
    // the start of the first frame out of it.
    std::string greeted, bytes;
    while (greeted.size() < greeting.size()) greeted += LoopbackServer::read(client, greeting.size() - greeted.size());
    FrameSplitter frames;
    while (!(bytes = LoopbackServer::read(client)).empty()) {
      frames.add(bytes);
      // One read may bring several frames or part of one. A frame starts with its command, high
      // byte first: 3 and 243 make 3 * 256 + 243 = 1011. Without the casts a byte such as 243
      // could be sign-extended and spoil the number.
      while (const auto frame = frames.next())
        if (!answer(client, static_cast<uint8_t>((*frame)[0]) << 8 | static_cast<uint8_t>((*frame)[1]))) return;
    }
  }
  // Returns false just for a hang-up, which makes serve return. The request is recorded before
  // that, so a test sees it even if no reply follows.
  bool answer(int client, int command) {
    const std::scoped_lock lock(mutex_);
    requests_.push_back(command);
    const auto found = replies_.find(static_cast<uint16_t>(command));
    if (found == replies_.end()) return true;
    // Has to be a copy, as the erase below would leave a reference dangling. A list laid out for a
    // command must hold at least one string; an empty string means silence.
    const std::string reply = found->second.front();
    if (found->second.size() > 1) found->second.erase(found->second.begin());
    if (reply == hangUp) return false;
    LoopbackServer::write(client, reply);
    return true;
  }

  std::mutex mutex_;
  Replies replies_;
  std::vector<int> requests_;
  // Declared last, so the mutex and both containers are there before a client is served and
  // outlive the server.
  LoopbackServer server_{[this](int client) { serve(client); }};
};

struct LoginSequence : Client {
  // Static because the listeners are registered once for the suite. Names are added in order with
  // a space after each, so comparing the string checks order and number, too.
  static inline std::string heard;
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    static Object listener;
    InitSocketCmd::registerCmd();
    SocketFacade::socketAlert.registerEvent();
    SocketFacade::socketAlert.onLeave = reconnectOnLoss;
    for (const Msg<>& message : {GameEvent::GAME_START, GameEvent::LOG_OFF, GameEvent::CITY_UPGRADE})
      App::gameBus.registerMsg(message, {&listener, [message] { heard += std::string(message.name) + " "; }});
  }
  LoginSequence() { heard.clear(); }

  static void connect(const GameServer& server) {
    App::socket.addresses = [] { return GameSocketManager::Addresses{"127.0.0.1", "127.0.0.1", ""}; };
    GameManager::systemVo.serverPort = server.port();
    App::socket.conn();
  }
  // Succeeds the moment the log matches, so it says nothing about messages that come later.
  static bool hears(const std::string& messages) {
    return turnUntil([&] { return heard == messages; });
  }
  // The login's own; the features ask for theirs as soon as the game starts.
  static bool getsRequests(GameServer& server, const std::vector<int>& expected) {
    const auto own = [&] {
      std::vector<int> requests = server.requests();
      std::erase_if(requests, [](int id) { return id > 2000 && id != 10000 && id != 10090; });
      return requests;
    };
    // Waits for the number of requests and then compares, so a wrong order fails without waiting
    // for a match that can't come.
    return turnUntil([&] { return own().size() >= expected.size(); }) && own() == expected;
  }
};
}  // namespace

TEST_F(LoginSequence, EntersTheGameWithTheFirstRole) {
  GameServer server(successful());
  connect(server);
  ASSERT_TRUE(hears("game_start "));
  EXPECT_TRUE(getsRequests(server, {1011, 1101, 1110, 10000, 10090}));
  EXPECT_EQ(GameManager::self(), (PlayerId{7, "plat", 3}));
  // The account reply said "ann"; the later role list replaces it.
  EXPECT_EQ(GameManager::systemVo.account, "ann7");
  EXPECT_EQ(GameManager::playerVo->playerName, "刘备");
  EXPECT_EQ(ServerClock::now.seconds, 90) << "what comes with the role is told by it";
}

TEST_F(LoginSequence, MakesARoleThatItsPlayerStillHasToName) {
  Replies replies = successful();
  // The empty list makes the client ask for a role with 1105 and then for the list again, which
  // now has one.
  replies[1101] = {frame(roles(0)), frame(roles(1))};
  replies[1105] = {frame(yes<U1105>())};
  replies[10000] = {frame(player(""))};
  GameServer server(replies);
  connect(server);
  EXPECT_TRUE(getsRequests(server, {1011, 1101, 1105, 1101, 1110, 10000, 10090}));
  // Waits for the record to arrive; before that, an empty log would prove nothing.
  ASSERT_TRUE(turnUntil([] { return GameManager::playerVo->playerID == 7; }));
  EXPECT_EQ(heard, "") << "the role creation starts the game";
}

TEST_F(LoginSequence, WhateverGoesWrongLeadsBackToTheLoginPageAndTheNextAttemptIn) {
  const std::pair<uint16_t, std::string> refusals[] = {{1011, frame(no<U1011>("no account"))},
                                                       {1011, frame(yes<U1011>()) + frame(no<U1100>("not ready"))},
                                                       {1101, frame(no<U1101>("no roles"))},
                                                       {1110, frame(no<U1110>("no entry"))},
                                                       {10000, hangUp}};
  for (const auto& [command, refusal] : refusals) {
    const std::string good = successful()[command].front();
    // A complete frame with the right command but a body of one byte, so it passes the splitter
    // and fails in decoding.
    const std::string garbage = withLength(std::string{static_cast<char>(command >> 8), static_cast<char>(command), '\x7F'});
    for (const std::string& answer : {refusal, std::string(), garbage, good.substr(0, good.size() / 2), hangUp}) {
      Replies replies = successful();
      // The bad answer goes first and is used up by the first attempt, which leaves the good one
      // for the second.
      replies[command].insert(replies[command].begin(), answer);
      GameServer server(replies);
      heard.clear();
      connect(server);
      // Works because the login's command numbers rise from 1011 to 10000.
      ASSERT_TRUE(turnUntil([&] { return server.requests().size() && server.requests().back() >= command; }));
      // A refusal and a hang-up are noticed by themselves. After silence, garbage or half an
      // answer the client's waiting time has to run out first.
      if (answer != refusal && answer != hangUp) Clock::pass(15100);
      ASSERT_TRUE(turnUntil([] { return shows("确 定"); })) << command << " " << answer.size();
      Message::show("武将升级成功");
      tap("确 定");
      EXPECT_EQ(heard, "log_off ");
      EXPECT_FALSE(shows("武将升级成功")) << "nothing of it is left for the next player";
      connect(server);
      EXPECT_TRUE(hears("log_off game_start ")) << command << " " << answer.size();
    }
  }
  EXPECT_TRUE(Faults::take()) << "damaged answers are reported";
}

TEST_F(LoginSequence, EveryNoticeEndsOnTheLoginPageOrInTheGame) {
  for (const uint32_t type : {1, 3, 4, 9}) {
    U9910 notice;
    notice.type = type, notice.msg = "the server closes";
    Replies replies = successful();
    // The empty second answer keeps the notice from coming again after the next login.
    replies[10090] = {frame(notice), ""};
    GameServer server(replies);
    heard.clear();
    connect(server);
    ASSERT_TRUE(turnUntil([] { return shows("the server closes"); })) << type;
    tap("确 定");
    // After type 4 the game starts again without the test connecting; the other types log off and
    // wait for a new attempt.
    if (type != 4) connect(server);
    EXPECT_TRUE(hears(type == 4 ? "game_start game_start " : "game_start log_off game_start ")) << heard;
  }
}

TEST_F(LoginSequence, KeepsTheServersTime) {
  U1198 first, second;
  first.time = {100}, second.time = {200};
  Replies replies = successful();
  replies[10090] = {frame(first)};
  // The second time is echoed as well, hence two 1199 in the list below; the silence after it ends
  // the exchange.
  replies[1199] = {frame(second), ""};  // answers the client's echo
  GameServer server(replies);
  connect(server);
  ASSERT_TRUE(getsRequests(server, {1011, 1101, 1110, 10000, 10090, 1199, 1199}));
  EXPECT_EQ(ServerClock::now.seconds, 200);
  // Two whole seconds fit into 2.5, so 200 becomes 202. A timer for each time message would run
  // ahead of that.
  Loop::pass(2.5);
  EXPECT_EQ(ServerClock::now.seconds, 202) << "one clock ticks";
}

TEST_F(LoginSequence, KeepsThePlayersRecord) {
  U10001 same, up;
  // The record already has level 9, so the first message must not announce an upgrade and the
  // second must.
  same.lev = 9, up.lev = 10;
  U10003 stronger;
  // The record starts at 500, so the gain is 3000000000, more than a signed 32-bit number holds.
  stronger.fight = 3'000'000'500;
  U11400 vip;
  vip.lev = 4, vip.gold = 3000;
  Replies replies = successful();
  replies[10090] = {frame(same) + frame(up) + frame(stronger) + frame(vip)};
  GameServer server(replies);
  connect(server);
  // The vip frame is the last of the four, so the others have been handled once it shows.
  ASSERT_TRUE(turnUntil([] { return GameManager::playerVo->vipLev == 4; }));
  EXPECT_EQ(heard, "game_start city_upgrade ");
  EXPECT_EQ(GameManager::playerVo->level, 10);
  EXPECT_EQ(GameManager::playerVo->chargeMoGold, 3000);
  EXPECT_TRUE(shows("+3000000000"));
  Loop::pass(5);
  EXPECT_FALSE(shows("+3000000000"));
}
