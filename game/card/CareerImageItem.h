#pragma once
#include "game/ui/UITools.h"

// The badge of an official rank: its medal, and the step on it.
class CareerImageItem : public Sprite {
 public:
  static constexpr Point size{52, 70};
  void setHonor(int64_t honor);  // the player's prestige

 private:
  Image& medal_ = add(make<Image>());
  Image& step_ = add(make<Image>());
};
