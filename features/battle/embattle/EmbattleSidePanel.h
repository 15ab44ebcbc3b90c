#pragma once
#include "features/battle/embattle/EmbattleBasePanel.h"

// An army's grid in its frame, with the leader's name above and its strength below.
class EmbattleSidePanel : public Sprite {
 public:
  static constexpr float panelWidth = 370, panelHeight = 570;
  static constexpr Point gridAt{20, 68};
  EmbattleSidePanel(BelongType side, const std::string& folder, const char* frame = "common/window/bg_Window")
      : frame_(add(UITools::createScale9Image(frame, {.w = panelWidth, .h = panelHeight}))),
        grid{add(make<EmbattleBasePanel>(side, folder))} {
    grid.moveTo(gridAt.x, gridAt.y);
  }
  void update(const std::string& name, Amount fight) {
    name_.setText(name);
    fight_.setText(std::to_string(fight));
  }

 private:
  Scale9Image& frame_;
  Scale9Image& ground_ =
      add(UITools::createScale9Image("common/window/input_bg", {.x = 12, .y = 60, .w = panelWidth - 24, .h = 436}));
  GameText& name_ =
      add(UITools::createTxt("", {.x = 40, .y = 14, .w = panelWidth - 80, .h = 36}, Style::name.middle().in(ColorUtils::YELLOW)));
  Image& plate_ = add(UITools::createImage("common/window/resources_bg_2", {.x = 100, .y = 508}));
  Image& icon_ = add(UITools::createImage("common/goods/medium_fight", {.x = 104, .y = 505}));
  GameText& fight_ = add(UITools::createTxt("", {.x = 146, .y = 508, .w = 118, .h = 38}, Style::body.middle().brush().level()));

 public:
  EmbattleBasePanel& grid;
};
