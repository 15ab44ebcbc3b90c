#include "features/ladder/through/ThroughPanel.h"

namespace {
constexpr float mapX = 363, mapY = 20;
const LadderLook look{.atlas = "through",
                      .fight = "fight_btn",
                      .greyFight = "gray_fight_btn",
                      .ground = "panel_bg1",
                      .best = "highestText",
                      .now = "currect_step",
                      .owed = "rewardText",
                      .troops = "troops_image",
                      .rounds = "round_image"};
}  // namespace

ThroughPanel::ThroughPanel() : LadderPanel(LadderKind::THROUGH, look) {
  map_.moveTo(mapX, mapY);
  stage_
      .addAt(UITools::createScale9Image(
                 "through/vague", {.x = mapX, .y = mapY - 1, .w = ThroughStepView::width, .h = ThroughStepView::height + 2}),
             1)
      .setTouchable(false);
  stage_.add(UITools::createImage("through/map_top", {.x = 613, .y = 0}));
  info_.moveTo(16, 150);
  stage_.addAt(UITools::createImage("through/yesterday_rankBg", {.x = 16, .y = 40}), 0);
  placeButtons({926, 190}, {940, 390}, {940, 480}, {30, 50});
}
