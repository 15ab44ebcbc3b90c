#pragma once
#include <functional>

#include "game/protocol/CommandCollector.h"
#include "runtime/core/Callback.h"

class GameSocket;

// The connection to the game server, as the whole client uses it.
class GameSocketManager : public Object {
 public:
  static constexpr int CONNECT_COUNT = 10;
  struct Addresses {
    std::string host, ip1;   // of the chosen server
    std::string remembered;  // where a role last entered the game
  };
  std::function<Addresses()> addresses = [] { return Addresses(); };  // the login knows them

  // For those who tell the player.
  Callback<> onConnecting, onConnected;
  Callback<> onFailed;   // given up, after the last attempt
  Callback<> onClosed;   // by the server
  bool isAlert = false;  // the player hasn't answered yet to what they told; nothing connects until then

  GameSocketManager();
  ~GameSocketManager() override;
  void conn();  // up to ten attempts until a login has succeeded; nothing while connected
  void loggedIn() { connectCount_ = 0; }
  void closeSocket();  // by us: the next conn() begins anew
  bool isSocketConnected() const;
  std::string remoteAddress() const;

  // Dropped without a word when there is no connection or too much was sent within a second.
  template <class Message>
  void send(const Message& message) {
    sendFrame(CommandCollector::encode(message));
  }
  bool sendFrame(const std::optional<std::string>& frame);  // false when it is dropped

  // For the whole run; several handlers of one command are called in this order, with the same message.
  template <class Message>
  void addCMD(Callback<const Message&> handler) {
    handlers_[Message::commandId].push_back([handler](const AnyMessage& message) { handler(message.as<Message>()); });
  }
  template <class Message>
  void addFirst(Callback<> handler) {  // before all that have been added so far
    std::vector<Handler>& handlers = handlers_[Message::commandId];
    handlers.insert(handlers.begin(), [handler](const AnyMessage&) { handler(); });
  }

  void dispatch(const AnyMessage& message);  // to its handlers

 private:
  using Handler = std::function<void(const AnyMessage&)>;
  void chooseAddress();
  void connected();
  void tryAgain();
  void giveUp();
  void refused();
  void closed();

  const Ref<GameSocket> link_;
  std::map<uint16_t, std::vector<Handler>> handlers_;  // by command id
  int connectCount_ = 0;
};
