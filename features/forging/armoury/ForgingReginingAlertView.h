/*
 * Describes the window that asks before smelting and what it remembers between opening and
 * sending. The layout struct adds its parts to the sprite it is given. The window holds the
 * request and the sums as members, because a question may come between the tap on confirm and the
 * sending.
 */
#pragma once
#include "game/protocol/Growth.h"
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

struct ForgingReginingAlertViewUi {
  // Stays the first member: the initialisers below use it, and members are made in the order of
  // declaration.
  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_4", {.x = 14, .y = 64, .w = 325, .h = 184}));
  GameText& heading = at.add(UITools::createTxt("本次炼化可获得：", {.x = 30, .y = 74, .w = 290, .h = 30}, Style::body));
  Image& coinIcon = at.add(UITools::createImage("common/goods/medium_coin", {.x = 84, .y = 106}));
  GameText& silverNum = at.add(UITools::createTxt("", {.x = 140, .y = 112, .w = 180, .h = 30}, Style::name));
  Image& appendIcon = at.add(UITools::createImage("common/goods/medium_append", {.x = 84, .y = 152}));
  GameText& appendNum = at.add(UITools::createTxt("", {.x = 140, .y = 158, .w = 180, .h = 30}, Style::name));
  GameText& note = at.add(UITools::createAutoTxt("", {.x = 66, .y = 196, .w = 222, .h = 46}, Style::note.middle()));
  BitmapButton& confirm = at.add(UITools::createBitmapButton("common/btn/confirmBtn_1", {.x = 40, .y = 258}));
  BitmapButton& cancel = at.add(UITools::createBitmapButton("common/btn/cancelBtn", {.x = 193, .y = 258}));
};

// What the ticked pieces will yield. Whatever is ticked when it opens is smelted.
class ForgingReginingAlertView : public BaseWindow {
 public:
  ForgingReginingAlertView();
  const char* kind() const override { return "ForgingReginingAlertView"; }

 protected:
  void open() override;

 private:
  void askForQuality();
  void refine();

  ForgingReginingAlertViewUi ui_{content()};
  P10117 request_;
  int coin_ = 0, refine_ = 0;
  // One piece of purple quality or better is enough to set it; askForQuality then asks before it
  // smelts.
  bool hasHighQuality_ = false;
};
