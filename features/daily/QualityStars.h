/*
 * Makes the star images once, all unlit, and lights them by changing textures, so show() can be
 * called again whenever the quality changes.
 */
#pragma once
#include "game/ui/UITools.h"

// Five places for stars, the first of them lit.
class QualityStars : public Sprite {
 public:
  static constexpr int places = 5;
  QualityStars(std::string lit, std::string unlit, float pitch) : lit_(std::move(lit)), unlit_(std::move(unlit)) {
    for (int i = 0; i < places; ++i) stars_[i] = &add(UITools::createImage(unlit_, {.x = pitch * static_cast<float>(i)}));
  }
  void show(int quality) {
    // Each place is set either way, so going from 4 to 2 also puts out the third and fourth star.
    for (int i = 0; i < places; ++i) UITools::setTexture(*stars_[i], i < quality ? lit_ : unlit_);
  }

 private:
  std::string lit_, unlit_;
  Image* stars_[places];
};

namespace UITools {
inline Ref<QualityStars> createStars(const std::string& atlas, Point at, float pitch) {
  auto stars = make<QualityStars>(atlas + "/star", atlas + "/star_bg", pitch);
  stars->moveTo(at.x, at.y);
  return stars;
}
}  // namespace UITools
