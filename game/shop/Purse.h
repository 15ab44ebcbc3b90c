#pragma once
#include <vector>

#include "game/ui/Shown.h"
#include "game/ui/UITools.h"

// What the player holds of some currencies, each on its plate; it follows his purse while it shows.
//   at.add(make<Purse>(std::vector{GoodsType::COIN, GoodsType::GOLD}, 190.f)).moveTo(200, 567);
class Purse : public Shown<Sprite> {
 public:
  explicit Purse(const std::vector<int>& goodsTypes, float pitch = 190);
  void refresh();  // what isn't the lord's own has changed: his alliance's
  const char* kind() const override { return "Purse"; }

 protected:
  void addedToStage() override { refresh(); }

 private:
  std::vector<std::pair<int, GameText*>> numbers_;
};
