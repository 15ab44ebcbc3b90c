/*
 * Draws the rows of the server page's lists. Each builds its pictures and text once, and update()
 * writes in the data the row now stands for, so nothing from the former data may be left behind
 * there.
 */
#pragma once
#include "features/login/LoginDataManager.h"
#include "game/ui/ScrollScreen.h"

// The rows of the server lists.

struct LoginServerGroupItem : ListRender {
  static constexpr Point size{200, 50};
  // Added first, so that the line and the name lie over it.
  Image& light = add(UITools::createImage("login/light"));
  Image& line = add(UITools::createImage("login/listLine", {.y = 47}));
  GameText& name = add(UITools::createTxt("", {.y = 10, .w = 200}, Style::body.middle()));
  void update() override { name.setText(data<LoginServerGroupVo>().name()); }
  void select(bool selected) override { light.setVisible(selected); }
};

struct LoginServerItem : ListRender {
  static constexpr Point size{276, 50};
  Image& line = add(UITools::createImage("login/listLine", {.x = 38, .y = 47}));
  GameText& name = add(UITools::createTxt("", {.y = 10, .w = 276}, Style::body.middle()));
  // The label is Html because the busy mark may hold markup; setText in the group row takes a
  // plain name.
  void update() override { name.setHtml(data<RegionalVo>().regionalNameLabel()); }
};

struct LoginRecentItem : ListRender {
  static constexpr Point size{276, 50};
  GameText& name = add(UITools::createTxt("", {.x = 10, .y = 10, .w = 256}, Style::body));
  void update() override { name.setHtml(data<RegionalVo>().regionalNameLabel()); }
};
