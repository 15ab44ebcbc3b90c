#include "standin/features/Truce.h"

#include "game/protocol/Player.h"
#include "standin/Features.h"

namespace standin {
namespace {

// While it lasts nobody can plunder the city. A new player has three days of it, those whom nobody plays had theirs long ago.
struct Truce {
  static constexpr const char* part = "truce";
  ServerTime until;
  explicit Truce(Player& owner) : until{owner.isPlayed() ? owner.realm.now().seconds + 3 * 86400 : 0} {}
  void wire(auto& io) { io.u32(until); }
};

void tell(Player& player) {
  U10010 message;
  message.endTs = player.state<Truce>().until;
  message.isTruce = message.endTs.seconds != 0;
  player.send(message);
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

void endTruce(Player& player) { setTruce(player, {}); }

bool isAtPeace(Player& lord) { return lord.realm.now() < lord.state<Truce>().until; }

void features::truce() {
  on<P10010>(tell);
  at(Moment::second, [](Player& player) {
    const ServerTime until = player.state<Truce>().until;
    if (until.seconds && until <= player.realm.now()) setTruce(player, {});
  });
  command("truce", "SECONDS: how long the city is safe from now on", [](Player& player, std::istream& words) {
    uint32_t seconds = 0;
    words >> seconds;
    setTruce(player, seconds ? ServerTime{player.realm.now().seconds + seconds} : ServerTime{});
    return seconds ? "at peace" : "no truce";
  });
}
}  // namespace standin
