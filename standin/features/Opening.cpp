#include "standin/features/Opening.h"

#include <set>

#include "game/window/SystemOpen.h"
#include "standin/Feature.h"

namespace standin {
namespace {
struct Opened {
  static constexpr const char* part = "opened";
  std::set<int> systems;
};
}  // namespace

bool isOpen(const Player& player, int system) { return static_cast<int>(player.record.lev) >= systemOpen.row(system).minLevel; }

void tellWhenOpen(int system, void (*tell)(Player&)) {
  at(Moment::entering, [system](Player& player) {
    if (isOpen(player, system)) player.state<Opened>().systems.insert(system);
  });
  at(Moment::raised, [system, tell](Player& player) {
    if (isOpen(player, system) && player.state<Opened>().systems.insert(system).second) tell(player);
  });
}

}  // namespace standin
