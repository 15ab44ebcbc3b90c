#pragma once
#include <set>

#include "game/goods/GoodsItemVo.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/ToggleButton.h"

// Lets the player tick the items of a list, one by one or a whole quality. The ticks belong to the items, so they also cover what
// was never in view.
class TickBar : public Sprite {
 public:
  using Ticks = std::set<int32_t>;
  using Item = const GoodsItemVo& (*)(const Value& entry);  // of the list
  struct Choice {
    int quality;  // 0 for all
    std::string_view label;
    std::string_view nothing = {};  // told when there is no such item: it then stays off
  };
  TickBar(ScrollScreen& list, Item item, Ticks& ticks, std::vector<Choice> choices);
  void setMost(size_t most, std::string_view enough) { most_ = most, enough_ = enough; }  // told when the player wants more

  Action<> onChange;  // others are ticked
  void clear();       // none is
  const char* kind() const override { return "TickBar"; }

 private:
  bool covers(const Choice& choice, const Value& entry) const;
  void toggled(size_t index);
  bool tick(const Value& entry);  // false: there are enough

  ScrollScreen& list_;
  Item item_;
  Ticks& ticks_;
  std::vector<Choice> choices_;
  std::vector<ToggleButton*> toggles_;
  size_t most_ = SIZE_MAX;
  std::string_view enough_;
};
