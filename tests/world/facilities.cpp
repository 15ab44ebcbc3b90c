#include "features/alliance/Alliance.h"
#include "features/alliance/furnace/Furnace.h"
#include "game/window/WindowName.h"
#include "tests/support/World.h"

static const World::Part facilities{[](World& world) {
  for (const char* line : {"arsenal 12 5400", "research 2 7000", "alliance steel 400"}) world.tell(line);
  world.opens(WindowName::ALLIANCE_VIEW, AllianceTabType::POSSESSION);
  FurnaceFacade::dataManager.targetFacadeVo = FurnaceRule::itemAry().front();
}};
