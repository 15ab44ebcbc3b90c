#pragma once
#include <string_view>

#include "game/ui/Shown.h"
#include "runtime/display/Sprite.h"

namespace UITools {
// What stands in the middle of a window that has nothing to show.
Ref<Sprite> createNone(std::string_view words);
}  // namespace UITools

// What a window shows below one of its tabs, mostly a list.
class TabPanel : public Shown<Sprite> {
 public:
  virtual void panelRefresh() = 0;
};
