/*
 * Drives the client's real App::socket from a server in the same process. The server side gets its
 * turns from Loop::arrivals, so traffic moves while say or heard waits in turnUntil. Both end
 * their exchange with a marker message, U1199 one way and P9996 the other, and wait for it, so
 * whatever was sent before it has been handled when they return. What the client sends is decoded
 * by Line and kept as text in heard_ until heard takes it.
 */
#pragma once
#include "game/core/GameManager.h"
#include "game/protocol/CommandCollector.h"
#include "game/protocol/FramePrinter.h"
#include "game/protocol/Framing.h"
#include "game/protocol/Login.h"
#include "game/protocol/Player.h"
#include "game/socket/GameSocketManager.h"
#include "standin/Sockets.h"
#include "tests/runtime/net/LoopbackServer.h"

// The other end of the client's connection, in the test's hand: it says what the test tells it, and keeps what the client says.
class ScriptedServer : public Object {
 public:
  ScriptedServer() {
    // Port 0 lets the system pick a free one. The client has to know it before conn.
    GameManager::systemVo.serverPort = sockets_.listen(0, [this] { return std::make_unique<Line>(*this); });
    Loop::arrivals().add({this, [this] { sockets_.turn(0); }});
    App::socket.addresses = [] { return GameSocketManager::Addresses{"127.0.0.1", "", ""}; };
    App::socket.addCMD<U1199>({this, [this] { ++echoes_; }});
    App::socket.conn();
    EXPECT_TRUE(turnUntil([this] { return line_ && App::socket.isSocketConnected(); }));
    // Dropped here, so that a test's first call doesn't find it.
    heard();  // its login
  }
  ~ScriptedServer() override { App::socket.closeSocket(); }

  void say(const auto&... messages) {
    std::string bytes;
    ((bytes += withLength(*CommandCollector::encode(messages))), ...);
    // Sent last in the same bytes, so when echoes_ grows the messages before it have been
    // dispatched.
    line_->send(bytes + withLength(*CommandCollector::encode(U1199())));  // nobody else here listens to it
    const int before = echoes_;
    EXPECT_TRUE(turnUntil([&] { return echoes_ > before; }));
  }

  // What has come since the last call: "P10306[200]".
  std::vector<std::string> heard() {
    App::socket.send(P9996());
    const std::string last = "P9996[]";
    EXPECT_TRUE(turnUntil([&] { return !heard_.empty() && heard_.back() == last; }));
    std::vector<std::string> all = std::exchange(heard_, {});
    std::erase(all, last);
    return all;
  }

 private:
  struct Line : standin::Peer {
    explicit Line(ScriptedServer& server) : server(server) { server.line_ = this; }
    ~Line() override { server.line_ = nullptr; }
    void received(std::string_view bytes) override {
      // The greeting comes before the frames and may arrive in pieces. Were it 20 bytes long and
      // 12 came first, those 12 are skipped now and 8 of the next bytes later.
      const size_t hello = std::min(bytes.size(), greeting.size() - greeted);
      greeted += hello;
      frames.add(bytes.substr(hello));
      while (const auto frame = frames.next()) {
        const auto [message, fault] = CommandCollector::decode('P', *frame);
        server.heard_.push_back(message ? "P" + std::to_string(message->commandId()) + toJson(*message) : fault);
      }
    }
    ScriptedServer& server;
    size_t greeted = 0;
    FrameSplitter frames;
  };

  std::vector<std::string> heard_;
  int echoes_ = 0;
  Line* line_ = nullptr;
  // Declared last to be destroyed first, as a Line still writes line_ when it goes.
  standin::Sockets sockets_;
};
