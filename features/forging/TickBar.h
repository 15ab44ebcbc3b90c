#pragma once
#include <set>

#include "features/forging/Forging.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/ToggleButton.h"

// Lets the player tick the pieces of a list, one by one or a whole quality. The ticks belong to the pieces, so they also cover
// what was never in view.
class TickBar : public Sprite {
 public:
  using Ticks = std::set<int32_t>;
  struct Choice {
    int quality;                   // 0 for all
    std::string_view label;
    std::string_view nothing = {};  // told when there is no such piece: it then stays off
  };
  TickBar(ScrollScreen& list, Ticks& ticks, std::vector<Choice> choices);
  void setMost(size_t most, std::string_view enough) { most_ = most, enough_ = enough; }  // told when the player wants more

  Action<> onChange;  // other pieces are ticked
  void clear();       // none is
  const char* kind() const override { return "TickBar"; }

 private:
  void toggled(size_t index);
  bool tick(int32_t piece);  // false: there are enough

  ScrollScreen& list_;
  Ticks& ticks_;
  std::vector<Choice> choices_;
  std::vector<ToggleButton*> toggles_;
  size_t most_ = SIZE_MAX;
  std::string_view enough_;
};
