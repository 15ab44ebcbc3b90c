#pragma once
#include "game/ui/UITools.h"

// The badge of an official rank: its medal, and the step on it. Most lists have both among their own pictures.
class CareerImageItem : public Sprite {
 public:
  static constexpr Point size{52, 70};
  explicit CareerImageItem(const char* medals = "common/career/icon_Medal", const char* steps = "common/career/icon_MedalLev")
      : medals_(medals), steps_(steps) {}
  void setHonor(int64_t honor);  // the player's prestige

 private:
  const char *medals_, *steps_;  // up to their numbers
  Image& medal_ = add(make<Image>());
  Image& step_ = add(make<Image>());
};
