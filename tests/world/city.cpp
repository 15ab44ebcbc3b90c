/*
 * Raises the buildings, sets one to work through the client's own socket, and opens three tabs.
 */
#include "game/window/names/City.h"
#include "game/protocol/Building.h"
#include "game/socket/GameSocketManager.h"
#include "tests/support/World.h"

static const World::Part city{[](World& world) {
  world.tell("buildings 30");
  App::socket.send(P10306{.id = 101});  // one queue is at work
  for (const int tab : {0, 1, 2}) world.opens(WindowName::BUILDLIST_VIEW, tab);
}};
