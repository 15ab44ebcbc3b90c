#pragma once
#include <set>

#include "game/goods/GoodsItemVo.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/ToggleButton.h"

// Lets the player tick the items of a list, one by one or a whole quality. The ticks belong to the items, so they also cover what
// was never in view.
//   TickBar& ticks_ = add(make<TickBar>(equips_, &ForgingTickItem::piece, ticked(), std::vector{BLUE_QUALITY, 0}, "装备"));
class TickBar : public Sprite {
 public:
  using Ticks = std::set<int32_t>;
  using Item = const GoodsItemVo& (*)(const Value& entry);  // of the list
  // The toggles stand for these qualities, 0 for all.
  TickBar(ScrollScreen& list, Item item, Ticks& ticks, std::vector<int> qualities, std::string_view itemName);
  void setMost(size_t most, std::string_view enough) { most_ = most, enough_ = enough; }  // told when the player wants more

  Action<> onChange;  // others are ticked
  void clear();       // none is
  const char* kind() const override { return "TickBar"; }

 private:
  bool covers(size_t toggle, const Value& entry) const;
  void toggled(size_t index);
  bool tick(const Value& entry);  // false: there are enough
  void changed();

  ScrollScreen& list_;
  Item item_;
  Ticks& ticks_;
  const std::vector<int> qualities_;
  const std::string_view itemName_;
  std::vector<ToggleButton*> toggles_;
  size_t most_ = SIZE_MAX;
  std::string_view enough_;
};
