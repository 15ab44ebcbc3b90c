#pragma once
#include <string_view>

#include "game/ui/Shown.h"
#include "runtime/display/Sprite.h"

namespace UITools {
inline constexpr std::string_view commonSign = "common/window/tattoo_bg";
// What stands in the middle of a window in place of an empty list.
Ref<Sprite> createNone(std::string_view words, std::string_view sign = commonSign);
}  // namespace UITools

// What a window shows below one of its tabs, mostly a list.
class TabPanel : public Shown<Sprite> {
 public:
  virtual void panelRefresh() = 0;

 protected:
  // An empty list says what would stand there, under its area's sign.
  void showNone(bool none, std::string_view words, std::string_view sign = UITools::commonSign);

 private:
  Ref<Sprite> none_;
};
