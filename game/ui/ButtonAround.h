#pragma once
#include "game/ui/SpriteButton.h"

// What a finger on this part presses: itself or the nearest button that holds it. Null: nothing.
inline SpriteButton* buttonAround(DisplayObject* part) {
  for (; part; part = part->parent()) {
    if (auto* button = dynamic_cast<SpriteButton*>(part)) return button;
  }
  return nullptr;
}
