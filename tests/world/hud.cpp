/*
 * Builds a World::Part that opens the child icon view once for each of two main icons.
 */
#include "features/hud/MainFacade.h"
#include "game/window/names/City.h"
#include "tests/support/World.h"

static const World::Part hud{[](World& world) {
  for (const int icon : {MainIconId::DAILY_ACTIVE, MainIconId::ZHENGBAICON2}) world.opens(WindowName::CHILD_ICON_VIEW, icon);
}};
