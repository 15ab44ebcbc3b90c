#pragma once
#include <array>

#include "game/ui/UITools.h"

// What a step takes: provisions, silver and advance tokens.
struct GrowthPrice {
  int food = 0, coin = 0, jtoken = 0;
};

// The prices of the next step against what the player holds, in a row about its own middle.
class GrowthCosts : public Sprite {
 public:
  explicit GrowthCosts(std::string_view cellBg);
  void show(const GrowthPrice& price);  // anew whenever the player's resources change
  int shortages() const;                // so many of the prices the player can't pay
  bool canPay() const;                  // else he is told what is missing, or offered more
  const char* kind() const override { return "GrowthCosts"; }

 private:
  struct Cell {
    int type;  // GoodsType
    Ref<Sprite> at;
    GameText* count;
    int need = 0;
  };
  Cell makeCell(int type, std::string_view bg) const;
  std::array<Cell, 3> cells_;
};
