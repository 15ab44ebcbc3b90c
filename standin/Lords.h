#pragma once
#include <map>

#include "standin/Player.h"

namespace standin {

// The lords whom nobody plays: players like any other, but without a link. They come from servers that were merged, and so some
// have the same id as another. A seed makes them when somebody first asks for them; the file keeps those who have changed.
class Lords {
 public:
  explicit Lords(Realm& realm);
  void gather(std::map<uint32_t, Keep> changed);
  const std::vector<std::unique_ptr<Player>>& all() const { return all_; }

  void live(int64_t seconds);  // at their pace
  void step();                 // of one of them: Moment::lives
  void store(std::string& file);
  static std::vector<U10090MergeList> merged();                     // the servers
  static bool owns(uint32_t owner) { return owner >= firstOwner; }  // of a frame in the file

  uint32_t pace;  // steps a minute, of all together

 private:
  static constexpr uint32_t firstOwner = 1u << 31;
  Realm& realm_;
  std::vector<std::unique_ptr<Player>> all_;
  int64_t lived_ = 0;  // seconds × pace that haven't yet become a step
};

// Everybody, the highest first.
using Figure = uint32_t U10000::*;
std::vector<Player*> ranked(Realm& realm, Figure by = &U10000::fight);
// So many others, the nearest first.
std::vector<Player*> around(Player& player, size_t count, Figure by = &U10000::fight);

}  // namespace standin
