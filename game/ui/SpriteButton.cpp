#include "game/ui/SpriteButton.h"

#include <cmath>

namespace {
// A mirrored button stays mirrored.
Tween scaleTo(DisplayObject& button, float size, Seconds time) {
  return Tween::to(button, time, {.scaleX = std::copysign(size, button.scaleX()), .scaleY = size});
}
}  // namespace

// The screens around it live until its click is done, whatever that closes.
void SpriteButton::click(const ButtonEvent& event) {
  std::vector<Ref<DisplayObject>> road;
  for (DisplayObject* up = this; up; up = up->parent()) road.emplace_back(up);
  clicked(event);
}

void SpriteButton::clicked(const ButtonEvent& event) { onClick(event); }

void SpriteButton::shrink() { scaleTo(*this, 0.8f, 0.15); }
Tween SpriteButton::growBack() { return scaleTo(*this, 1, 0.1); }

void SpriteButton::stayWhole() {
  Tween::stopAll(*this);
  setScaleX(std::copysign(1.f, scaleX())), setScaleY(1);
}
