#pragma once
#include "game/ui/UITools.h"

// The badge of an official rank in a list, whose window has the pictures: its medal, and the step on it.
class CareerImageItem : public Sprite {
 public:
  static constexpr Point size{52, 70};
  explicit CareerImageItem(std::string folder) : folder_(std::move(folder)) {}
  void setHonor(int64_t honor);  // the player's prestige

 private:
  const std::string folder_;
  Image& medal_ = add(make<Image>());
  Image& step_ = add(make<Image>());
};

// The large one, around its middle. The rank's row names its medal and digit.
class RankBadge : public Sprite {
 public:
  explicit RankBadge(std::string folder) : folder_(std::move(folder)) {}
  void setHonor(int64_t honor);

 private:
  const std::string folder_;
  Image &medal_ = add(make<Image>()), &digit_ = add(make<Image>());
};
