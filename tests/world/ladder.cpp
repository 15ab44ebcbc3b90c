/*
 * Tells the world of climbs, enlistments and a wound, and opens no window.
 */
#include "tests/support/World.h"

static const World::Part ladder{[](World& world) {
  world.tell("climb gates 60 21");
  world.tell("climb tower 58 12");
  world.tell("enlist gates");
  world.tell("enlist tower");
  world.tell("wound gates 2 0");
}};
