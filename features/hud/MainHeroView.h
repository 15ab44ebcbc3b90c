/*
 * Lays out the player's corner of the main screen. The widgets are children of the view itself,
 * and the struct keeps references to them so that refresh() can fill them in.
 */
#pragma once
#include "features/hud/TipsMain.h"
#include "game/ui/UITools.h"

struct MainHeroViewUi {
  Sprite& at;
  Image& background = at.add(UITools::createImage("common/main/bar_bg_role"));
  // Declared ahead of the texts that derive their style from it.
  LabelStyle style = Style::note.middle().strong();
  GameText& name =
      at.add(UITools::createTxt("", {.x = 96, .y = 9, .w = 148, .h = 26}, Style::body.middle().in(ColorUtils::YELLOW).level()));
  Image& fightIcon = at.add(UITools::createImage("common/main/dao", {.x = 98, .y = 38, .w = 25, .h = 25}));
  GameText& fight = at.add(UITools::createTxt("", {.x = 126, .y = 38, .w = 118, .h = 25}, style.level()));
  Image& cupIcon = at.add(UITools::createImage("common/goods/large_medal", {.x = 98, .y = 67, .w = 25, .h = 25}));
  GameText& cup = at.add(UITools::createTxt("", {.x = 126, .y = 67, .w = 118, .h = 25}, style.level()));
  // Has no initializer, so the view's constructor must supply it. Its place in the order puts it
  // above the strength and cup widgets and below the portrait.
  TipsMain& tips;
  BitmapButton& portrait = at.add(UITools::createBitmapButton("common/portrait/icon_head1", {.x = 6, .y = 6}));
  GameText& level = at.add(UITools::createTxt("", {.x = 18, .y = 88, .w = 60, .h = 23}, style.level()));
};

// The lord: who he is, and what he is worth.
class MainHeroView : public Sprite {
 public:
  MainHeroView();
  void refresh();
  const char* kind() const override { return "MainHeroView"; }

 private:
  MainHeroViewUi ui;
};
