#include "game/ui/ListArrows.h"

#include "game/ui/ScrollScreen.h"

void addArrows(Sprite& at, ScrollScreen& row) {
  Image& previous = at.add(UITools::createImage("common/window/arrow", {.x = 2, .y = 178}));
  Image& next = at.add(UITools::createImage("common/window/arrow", {.x = 954, .y = 178}));
  next.setScaleX(-1);
  for (Image* arrow : {&previous, &next}) arrow->setTouchable(false);
  row.setArrows(previous, next);
}
