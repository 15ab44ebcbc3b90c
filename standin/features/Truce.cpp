#include "standin/features/Truce.h"

#include "game/protocol/Player.h"
#include "standin/Features.h"

namespace standin {
namespace {

// While it lasts nobody can plunder the city. A new player has three days of it, those whom nobody plays had theirs long ago.
struct Truce {
  static constexpr const char* part = "truce";
  ServerTime until;   // also once it is past
  bool told = false;  // his client believes that it lasts
  explicit Truce(Player& owner) : until{owner.isPlayed() ? owner.realm.now().seconds + 3 * 86400 : 0} {}
  void wire(auto& io) { io.u32(until); }
};

void tell(Player& player) {
  Truce& truce = player.state<Truce>();
  truce.told = isAtPeace(player);
  player.send(U10010{.isTruce = truce.told, .endTs = truce.told ? truce.until : ServerTime()});
}

void setTruce(Player& player, ServerTime until) {
  player.state<Truce>().until = until;
  tell(player);
}
}  // namespace

void grantTruce(Player& player, uint32_t seconds) {
  const ServerTime now = player.realm.now(), until = player.state<Truce>().until;
  setTruce(player, {std::max(now, until).seconds + seconds});
}

void endTruce(Player& player) { setTruce(player, std::min(player.realm.now(), endOfPeace(player))); }

ServerTime endOfPeace(Player& lord) { return lord.state<Truce>().until; }

bool isAtPeace(Player& lord) { return lord.realm.now() < endOfPeace(lord); }

void features::truce() {
  on<P10010>(tell);
  at(Moment::second, [](Player& player) {
    if (player.state<Truce>().told && !isAtPeace(player)) tell(player);
  });
  command("truce", "SECONDS: how long the city is safe from now on", [](Player& player, std::istream& words) {
    uint32_t seconds = 0;
    words >> seconds;
    endTruce(player);
    if (seconds) grantTruce(player, seconds);
    return seconds ? "at peace" : "no truce";
  });
}
}  // namespace standin
