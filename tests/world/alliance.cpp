#include "features/alliance/Alliance.h"
#include "game/window/WindowName.h"
#include "tests/support/World.h"

static const World::Part alliance{[](World& world) {
  for (const char* line : {"enters 1 20", "stores 40000", "given 5000", "evening"}) world.tell(std::string("alliance ") + line);
  for (const int page : {AllianceTabType::MY, AllianceTabType::CHAT, AllianceTabType::CONTRIBUTE, AllianceTabType::SEARCH})
    world.opens(WindowName::ALLIANCE_VIEW, page);
}};
