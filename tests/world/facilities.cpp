/*
 * Builds a World::Part that tells the world about buildings and steel, opens the alliance view on
 * its possession tab and picks a furnace target.
 */
#include "features/alliance/Alliance.h"
#include "features/alliance/furnace/Furnace.h"
#include "game/window/names/Alliance.h"
#include "tests/support/World.h"

static const World::Part facilities{[](World& world) {
  for (const char* line : {"arsenal 12 5400", "research 2 7000"}) world.tell(line);
  world.tell("alliance steel " + std::to_string(world.amount(400u)));
  world.opens(WindowName::ALLIANCE_VIEW, AllianceTabType::POSSESSION);
  // front() needs itemAry() to hold at least one entry.
  FurnaceFacade::dataManager.targetFacadeVo = FurnaceRule::itemAry().front();
}};
