#include "game/ui/GreyParts.h"

#include <algorithm>

#include "game/ui/GameText.h"

void greyParts(const Sprite& row, bool grey, std::initializer_list<const DisplayObject*> but) {
  for (size_t i = 0; i < row.count(); ++i) {
    DisplayObject& part = row.child(i);
    if (std::ranges::find(but, &part) != but.end() || dynamic_cast<SpriteButton*>(&part)) continue;
    part.setFilter(grey ? Filter::grey() : Filter());
    if (dynamic_cast<GameText*>(&part)) part.setAlpha(grey ? 0.6f : 1);  // white has no colour to lose
  }
}
