/*
 * Tells who is online and finds lords by name: one who is played is online while he has a link,
 * the others by a stored Presence.
 */
#include "standin/features/People.h"

#include "standin/Realm.h"

namespace standin {
namespace {
struct Presence {
  static constexpr const char* part = "presence";
  bool here;
  // Ids divisible by 5 start absent: 10 is away, 11 is here.
  explicit Presence(Player& lord) : here(lord.record.player.id % 5 != 0) {}
};
}  // namespace

bool isOnline(Player& lord) { return lord.isPlayed() ? lord.link != nullptr : lord.state<Presence>().here; }
void setOnline(Player& lord, bool online) { lord.state<Presence>().here = online; }

Player& lordNamed(Realm& realm, const std::string& name) {
  for (Player* lord : realm.everybody()) {
    if (lord->record.name == name) return *lord;
  }
  throw std::invalid_argument("there is no lord " + name);
}

}  // namespace standin
