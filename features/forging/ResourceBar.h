#pragma once
#include "game/ui/UITools.h"

// What the player has to spend at any time, along the foot of a window. Buttons find room at its right end.
//   ResourceBar& bar = at.add(make<ResourceBar>(std::vector{GoodsType::COIN, GoodsType::FOOD}));
class ResourceBar : public Sprite {
 public:
  explicit ResourceBar(std::vector<int> goodsTypes);
  const char* kind() const override { return "ResourceBar"; }

 private:
  void refresh();
  std::vector<int> goodsTypes_;
  std::vector<GameText*> numbers_;
};
