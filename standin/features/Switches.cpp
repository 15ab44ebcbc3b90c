/*
 * Keeps the player's switches in the same message that reports them, so a request for them is
 * answered from the stored state as it is. Other features ask here whether mail or requests may
 * come through.
 */
#include "standin/features/Switches.h"

#include "game/protocol/Player.h"
#include "standin/Features.h"
#include "standin/features/People.h"

namespace standin {
namespace {

struct Switches {
  static constexpr const char* part = "switches";
  U9996 set;
  // Until the player changes them, all four are on.
  Switches() { set.music1 = set.music2 = set.mail = set.friends = 1; }
  void wire(auto& io) { set.wire(io); }
};
}  // namespace

// Friends get through even while mail is off.
bool takesMail(Player& player, const PlayerId& from) { return player.state<Switches>().set.mail || areFriends(player, from); }
bool takesRequests(Player& player) { return player.state<Switches>().set.friends; }

void features::switches() {
  on<P9996>([](Player& player) { player.send(player.state<Switches>().set); });
  on<P9997>([](Player& player, const P9997& ask) {
    U9996& set = player.state<Switches>().set;
    set.music1 = ask.music1, set.music2 = ask.music2, set.mail = ask.mail, set.friends = ask.friends;
  });
}
}  // namespace standin
