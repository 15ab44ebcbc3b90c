#pragma once
#include <memory>
#include <vector>

#include "standin/Player.h"

namespace standin {

class Lords;

struct Settings {
  uint16_t web = 0, game = 0;  // ports; 0 takes a free one
  std::string state;           // the file that keeps the players; empty: they go with the server
  std::string folder;          // what the update host hands out
  std::string salt;            // of the logins' signs; the client's settings have the same
  uint32_t pace = 0;           // steps a minute in the lives of the other lords
  ServerTime began;            // what time it is when it starts; 0: that of the machine
};

// Everything that the server knows: its clock, the players, and what belongs to none of them.
class Realm {
 public:
  explicit Realm(Settings settings);
  ~Realm();
  const Settings settings;
  const Seconds born = Seconds(Clock::now());
  uint16_t webPort = 0, gamePort = 0;
  std::string closed;  // why nobody may enter, empty while the servers are open

  ServerTime now();
  uint32_t today();  // days, as they change in China
  void pass(uint32_t seconds);
  uint32_t roll(uint32_t sides);  // 0 to sides - 1, by chance that goes on where the last server stopped

  template <class T>
  T& state() {
    return keep_.get<T>(*this);
  }

  Player& newPlayer(Keep keep = {});
  std::vector<Player*> players(auto who) const {
    std::vector<Player*> found;
    for (const auto& player : players_) {
      if (who(*player)) found.push_back(player.get());
    }
    return found;
  }
  std::vector<Player*> playing() const {
    return players([](const Player& player) { return player.link != nullptr; });
  }
  Lords& lords();
  bool lives() const;                // the other lords do something by themselves
  std::vector<Player*> everybody();  // who has a name: the players, and the other lords
  Player* find(const PlayerId& id);  // among everybody; null when there is none

  void catchUp();                    // the other lords do what they have done meanwhile
  void turn();                       // what time brings, and what the clients must be told
  bool save(bool withLords = true);  // false when the disk doesn't take it

 private:
  void load();

  Keep keep_;
  std::vector<std::unique_ptr<Player>> players_;  // by id, from 1
  ServerTime lastTurn_;
  int64_t toLive_ = 0;  // seconds, for the other lords
  uint32_t lastDay_ = 0;
  std::string saved_, savedLords_;
  ServerTime warned_;  // last, that the file can't be written
  std::unique_ptr<Lords> lords_;
};

}  // namespace standin
