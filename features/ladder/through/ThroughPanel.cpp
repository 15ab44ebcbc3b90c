#include "features/ladder/through/ThroughPanel.h"

ThroughPanel::ThroughPanel() : LadderPanel(LadderKind::THROUGH, "through") {
  map_.moveTo(363, 20);
  stage_.addAt(UITools::createScale9Image("common/window/bg_Window", {.x = 355, .y = 12, .w = 776, .h = 616}), 0);
  stage_.add(UITools::createImage("through/map_top", {.x = 613, .y = 0}));
  info_.moveTo(16, 150);
  stage_.addAt(UITools::createImage("through/yesterday_rankBg", {.x = 16, .y = 40}), 0);
  placeButtons({926, 190}, {940, 390}, {940, 480}, {30, 50});
}
