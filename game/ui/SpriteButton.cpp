#include "game/ui/SpriteButton.h"

// The screens around it live until its click is done, whatever that closes.
void SpriteButton::click(const ButtonEvent& event) {
  std::vector<Ref<DisplayObject>> road;
  for (DisplayObject* up = this; up; up = up->parent()) road.emplace_back(up);
  clicked(event);
}

void SpriteButton::clicked(const ButtonEvent& event) {
  onClick(event);
  emit(CLICK, event);
}

void SpriteButton::shrink() { Tween::to(*this, 0.15, {.scale = 0.8f}); }
Tween SpriteButton::growBack() { return Tween::to(*this, 0.1, {.scale = 1}); }

void SpriteButton::stayWhole() {
  Tween::stopAll(*this);
  setScale(1);
}
