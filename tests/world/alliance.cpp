/*
 * Fills an alliance through the console and opens four of its pages.
 */
#include "features/alliance/Alliance.h"
#include "game/window/names/Alliance.h"
#include "tests/support/World.h"

static const World::Part alliance{[](World& world) {
  // The stores are 40000 as usual and 4000000000 in the enlarged world, which still fits 32 bits.
  for (const std::string& line : {std::string("enters 1 20"), "stores " + std::to_string(world.amount(40000u)),
                                  "given " + std::to_string(world.amount(5000u)), std::string("evening")})
    world.tell("alliance " + line);
  for (const int page : {AllianceTabType::MY, AllianceTabType::CHAT, AllianceTabType::CONTRIBUTE, AllianceTabType::SEARCH})
    world.opens(WindowName::ALLIANCE_VIEW, page);
}};
