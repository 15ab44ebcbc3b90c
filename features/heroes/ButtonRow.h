#pragma once
#include <initializer_list>

#include "game/ui/BitmapButton.h"

// Puts those of the buttons that are shown side by side, in the middle of the box.
inline void standInRow(const Rect& box, float gap, std::initializer_list<BitmapButton*> buttons) {
  float width = -gap;
  for (const BitmapButton* button : buttons) width += button->visible() ? button->width() + gap : 0;
  float x = std::round(box.x + (box.w - width) / 2);
  for (BitmapButton* button : buttons) {
    if (!button->visible()) continue;
    button->placeAt(x, std::round(box.y + (box.h - button->height()) / 2));
    x += button->width() + gap;
  }
}
