/*
 * Lets a test play a client of the game over a real socket. Bytes that arrive are cut into frames,
 * decoded and filed in heard under their command id, and ask and hears turn the loop until the
 * wanted id is there. NewLord builds on this: it starts a server, registers an account and walks
 * one client through login, so that a test begins with a named lord.
 */
#pragma once
#include <nlohmann/json.hpp>

#include "game/protocol/BattleEnd.h"
#include "game/protocol/BattleStart.h"
#include "game/protocol/Building.h"
#include "game/protocol/CommandCollector.h"
#include "game/protocol/Framing.h"
#include "game/protocol/Login.h"
#include "game/protocol/Player.h"
#include "runtime/net/TcpSocket.h"
#include "tests/support/TestServer.h"

// Speaks to the game server message by message, and keeps the latest of each kind.
struct TestClient : Object {
  // The handlers are set before connecting, so nothing that arrives early is lost. They capture
  // this, so a client must stay where it was made.
  explicit TestClient(TestServer& server) {
    socket.onData = {this, [this](std::string_view bytes) { hear(bytes); }};
    socket.onClose = {this, [this] { closed = true; }};
    socket.connect("127.0.0.1", server.server.gamePort());
    EXPECT_TRUE(turnUntil([&] { return socket.connected(); }));
    socket.send(greeting);
  }

  void say(const auto& request) { socket.send(withLength(*CommandCollector::encode(request))); }
  template <class Reply>
  const Reply& ask(const auto& request) {
    // Without this, hears would find an earlier reply of the same kind and return at once.
    heard.erase(Reply::commandId);
    say(request);
    return hears<Reply>();
  }
  // Returns at once if the message is already there. If the wait ends without it, the test is
  // marked as failed but goes on with an empty message. The reference points into heard: the next
  // message of this kind, or a clear, destroys what it refers to, so copy what must last.
  template <class Message>
  const Message& hears() {
    static const Message none;
    turnUntil([&] { return heard.contains(Message::commandId) || closed; });
    EXPECT_TRUE(heard.contains(Message::commandId)) << "no U" << Message::commandId;
    return heard.contains(Message::commandId) ? heard[Message::commandId]->template as<Message>() : none;
  }

  U1011 logIn(const std::string& account, const std::string& session, uint32_t server = 23) {
    P1011 request;
    request.platform = "dev";
    request.srvId = server;
    request.account = account;
    request.session = session;
    return ask<U1011>(request);
  }
  // As the client does: with the first role, or with a new one.
  U10000 enter() {
    if (ask<U1101>(P1101()).roleList.empty()) ask<U1105>(P1105());
    // Asked again, so that a role just made is found in the same way as an old one.
    const U1101RoleList role = ask<U1101>(P1101()).roleList.at(0);
    P1110 request;
    request.player = role.player;
    EXPECT_TRUE(ask<U1110>(request).ret);
    return ask<U10000>(P10000());
  }
  U10005 name(const std::string& name, uint32_t portrait = 1) {
    P10005 request;
    request.name = name;
    request.portrait = portrait;
    return ask<U10005>(request);
  }

  TcpSocket socket;
  std::map<uint16_t, std::unique_ptr<AnyMessage>> heard;
  std::vector<uint16_t> order;  // in which everything has come
  bool closed = false;

 private:
  void hear(std::string_view bytes) {
    frames_.add(bytes);
    // One delivery may hold several frames or a part of one; frames_ keeps the rest for the next
    // call.
    while (const auto frame = frames_.next()) {
      auto [message, fault] = CommandCollector::decode('U', *frame);
      ASSERT_TRUE(message) << fault;
      order.push_back(message->commandId());
      // std::move is only a cast here, so the id is still read from a message that is there.
      heard[message->commandId()] = std::move(message);
    }
  }
  FrameSplitter frames_;
};

// A new lord in his city.
struct NewLord : testing::Test {
  // Declared before the client, which needs its port, and so destroyed after it.
  TestServer server{{.began = mondayMorning}};
  TestClient client{server};
  U10000 lord;
  std::string session;

  NewLord() {
    const std::string data = nlohmann::json{{"username", "ann1"}, {"passwd", "secret1"}}.dump();
    const auto reply = nlohmann::json::parse(server.fetch("/account/www/api/reg.php", {{"data", data}}));
    client.logIn("ann1", session = reply["msg"]);
    client.enter();
    client.name("刘备");
    client.ask<U10300>(P10300());
    // Taken last, as the state to compare with; it does not follow later changes.
    lord = client.ask<U10000>(P10000());
  }
  void order(const std::string& line) {  // whatever is heard from now on came of it
    client.heard.clear();
    server(line);
  }
  U10530 fight() {  // what has begun, skipped to its end
    client.heard.clear();
    client.ask<U10511>(P10511());
    client.ask<U10516>(P10516());
    // Said and not asked, since the answer wanted comes under another id.
    client.say(P10518());
    return client.hears<U10530>();
  }
};
