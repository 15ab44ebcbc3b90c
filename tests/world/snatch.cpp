/*
 * Tells the world of six pieces and a snatch count, chooses a target chip, sends a request and
 * opens the three snatch tabs.
 */
#include "features/snatch/Snatch.h"
#include "game/socket/GameSocketManager.h"
#include "game/window/names/Contests.h"
#include "tests/support/World.h"

static const World::Part snatch{[](World& world) {
  for (const char* piece : {"43001", "43002 12", "43003", "44071", "44072", "45061"}) world.tell(std::string("item ") + piece);
  world.tell("snatches 3");
  // The target, 45062, is not among the pieces told above.
  SnatchFacade::dataManager.targetSnatchChip = 45062;
  App::socket.send(P11801());
  for (const int tab : {SnatchTabType::ORNAMENT, SnatchTabType::BOOK, SnatchTabType::TREASURE})
    world.opens(WindowName::SNATCH_VIEW, tab);
}};
