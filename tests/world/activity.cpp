/*
 * Begins all activities, then has the panel opened at every tab.
 */
#include "features/activity/Activity.h"
#include "game/window/names/Daily.h"
#include "tests/support/World.h"

static const World::Part activity{[](World& world) {
  world.tell("activity all begin");
  for (const ActivityTabVo& tab : ActivityTabRule::tabVos()) {
    // The panel's type must suit the tab: UPLEV counts as welfare although its id isn't below
    // CHARGE_RATIO.
    const bool isWelfare = tab.tabId < ActivityType::CHARGE_RATIO || tab.tabId == ActivityType::UPLEV;
    const int type = isWelfare ? ActivityType::OPENTYPE : ActivityType::NORMALTYPE;
    world.opens(WindowName::ACTIVITY_PANEL, ActivityOpening{type, tab.tabId});
  }
}};
