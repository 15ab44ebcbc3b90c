#pragma once
#include <string_view>

#include "game/ui/Shown.h"
#include "runtime/display/Sprite.h"

// What a window shows below one of its tabs, mostly a list.
class TabPanel : public Shown<Sprite> {
 public:
  virtual void panelRefresh() = 0;

 protected:
  void showNone(bool none, std::string_view words);  // an empty list says what would stand there

 private:
  Ref<Sprite> none_;
};

namespace UITools {
Ref<Sprite> createNone(std::string_view words);  // what stands in the middle of a window in place of an empty list
}
