/*
 * Dresses the shared window for the ladder with the map: it names the pictures, puts the map in
 * its frame and lays grounds under what the base has built.
 */
#include "features/ladder/through/ThroughPanel.h"

namespace {
constexpr float mapX = 363, mapY = 20;
const LadderLook look{.atlas = "through",
                      .fight = "fight_btn",
                      .greyFight = "gray_fight_btn",
                      .ground = "panel_bg1",
                      .box = "rank_bg",
                      .best = "highestText",
                      .now = "currect_step",
                      .owed = "rewardText",
                      .troops = "troops_image",
                      .rounds = "round_image",
                      .plate = "successionBg"};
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
  stage_.add(UITools::createImage("through/help", {.x = 950, .y = 72}));
  stage_.addAt(UITools::createScale9Image("through/btn_bg", {.x = 907, .y = 284, .w = 216, .h = 302}), 2);
  // Each insertion at 0 pushes the rest up. From the bottom the order ends as panel_bg2, this
  // ground, the map, vague, btn_bg and then the base's parts.
  stage_.addAt(UITools::createImage("through/yesterday_rankBg", {.x = 16, .y = 40}), 0);
  // Reaches 8 beyond the map on every side: 760 + 16 and 600 + 16.
  stage_.addAt(UITools::createScale9Image("through/panel_bg2", {.x = mapX - 8, .y = mapY - 8, .w = 776, .h = 616}), 0);
  placeButtons({933, 300}, {940, 392}, {940, 476}, {30, 50});
}
