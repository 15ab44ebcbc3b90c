/*
 * Lays out the smelting dialog and declares the steps from a tap on confirm to the smelting. The
 * widgets are built once with the window; open() fills in the amounts, the extra's icon and the
 * note. confirm() and smelt() read the same open data again instead of keeping a copy in a member.
 */
#pragma once
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

struct SmeltAlertViewUi {
  // Must stay the first member: the initializers below call at.add(), and members are initialized
  // in the order of their declaration.
  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_4", {.x = 14, .y = 64, .w = 325, .h = 184}));
  GameText& heading = at.add(UITools::createTxt("本次炼化可获得：", {.x = 30, .y = 74, .w = 290, .h = 30}, Style::body));
  Image& coinIcon = at.add(UITools::createImage("common/goods/medium_coin", {.x = 84, .y = 106}));
  GameText& coin = at.add(UITools::createTxt("", {.x = 140, .y = 112, .w = 180, .h = 30}, Style::name));
  Image& extraIcon = at.add(UITools::createImage("", {.x = 84, .y = 152}));
  GameText& extra = at.add(UITools::createTxt("", {.x = 140, .y = 158, .w = 180, .h = 30}, Style::name));
  GameText& note = at.add(UITools::createAutoTxt("", {.x = 26, .y = 196, .w = 301, .h = 46}, Style::note.middle()));
  BitmapButton& confirm = at.add(UITools::createBitmapButton("common/btn/confirmBtn_1", {.x = 40, .y = 258}));
  BitmapButton& cancel = at.add(UITools::createBitmapButton("common/btn/cancelBtn", {.x = 193, .y = 258}));
};

// What heroes or pieces will yield. Whatever was chosen when it opened is smelted.
class SmeltAlertView : public BaseWindow {
 public:
  SmeltAlertView();
  const char* kind() const override { return "SmeltAlertView"; }

 protected:
  void open() override;

 private:
  void confirm();
  void smelt();
  SmeltAlertViewUi ui_{content()};
};
