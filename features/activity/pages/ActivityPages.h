#pragma once
#include "game/ui/TabPanel.h"

// What each tab of the window shows, 730 × 560.
namespace ActivityPages {
Ref<TabPanel> make(int tabId);  // null for a tab that there isn't
}
