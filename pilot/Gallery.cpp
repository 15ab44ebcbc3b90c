/*
 * Makes the gallery's windows known to the window manager under their names. It hands over the
 * functions that build them, not finished windows, so regist() itself creates none.
 */
#include "pilot/Gallery.h"

#include "game/window/WindowManager.h"

void Gallery::regist() {
  WindowManager::regist({.windowName = "gallery_camp"}, camp);
  WindowManager::regist({.windowName = "gallery_widgets", .assetsName = "alliance"}, widgets);
  WindowManager::regist({.windowName = "gallery_pictures"}, pictures);
  WindowManager::regist({.windowName = "gallery_heads"}, heads);
  WindowManager::regist({.windowName = "gallery_cards"}, cards);
  WindowManager::regist({.windowName = "gallery_tips"}, tips);
  // Two asset names in one string, parted by a comma.
  WindowManager::regist({.windowName = "gallery_rows", .assetsName = "activitys,ranking"}, rows);
  WindowManager::regist({.windowName = "gallery_troops", .assetsName = "activitys"}, troops);
  WindowManager::regist({.windowName = "gallery_rebate", .assetsName = "activitys"}, rebate);
  WindowManager::regist({.windowName = "gallery_slot", .assetsName = "activitys"}, slot);
}
