#pragma once
#include "game/protocol/CommandCollector.h"
#include "game/protocol/Framing.h"
#include "standin/Sockets.h"

namespace standin {

class Player;
class Realm;

// A client's connection to the game server.
class GameLink : public Peer {
 public:
  explicit GameLink(Realm& realm) : realm(realm) {}
  ~GameLink() override;

  Realm& realm;
  std::string account, name, platform;  // once it has logged in
  uint32_t server = 0;
  Player* player = nullptr;  // once he has entered the game

  template <class Message>
  void send(const Message& message) {
    sendFrame(CommandCollector::encode(message));
  }
  void sendFrame(const std::optional<std::string>& frame);
  void answer(std::string_view frame);                   // a request
  void leave();                                          // the player is away; the client may log in again
  void close(uint32_t notice, const std::string& text);  // 9910's types; 0 closes without a word

 private:
  void received(std::string_view bytes) override;

  std::string greeted_;  // what has come of the greeting
  FrameSplitter frames_;
};

}  // namespace standin
