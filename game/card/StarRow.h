#pragma once
#include "game/ui/UITools.h"

// Places for stars, the first of them lit.
//   StarRow& stars = at.add(UITools::createStars("strive/icon_Star", "strive/bg_Star", {600, 80}, {.pitch = 40}));
//   stars.show(log.star);
class StarRow : public Sprite {
 public:
  struct Options {
    int places = 3;
    float pitch;
  };
  StarRow(std::string lit, std::string unlit, const Options& options) : lit_(std::move(lit)), unlit_(std::move(unlit)) {
    for (int i = 0; i < options.places; ++i) add(UITools::createImage(unlit_, {.x = options.pitch * static_cast<float>(i)}));
  }
  void show(int64_t lit) {
    for (size_t i = 0; i < count(); ++i)
      UITools::setTexture(static_cast<Image&>(child(i)), static_cast<int64_t>(i) < lit ? lit_ : unlit_);
  }

 private:
  const std::string lit_, unlit_;  // an empty name shows nothing
};

namespace UITools {
inline Ref<StarRow> createStars(const std::string& lit, const std::string& unlit, Point at, const StarRow::Options& options) {
  auto stars = make<StarRow>(lit, unlit, options);
  stars->moveTo(at.x, at.y);
  return stars;
}
}  // namespace UITools
