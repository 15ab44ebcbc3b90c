#pragma once
#include "game/card/GoodsHead.h"
#include "game/window/BaseWindow.h"

struct CombineSucceedViewUi {
  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_4", {.x = 14, .y = 64, .w = 325, .h = 190}));
  GameText& titleTips =
      at.add(UITools::createAutoTxt("", {.x = 24, .y = 76, .w = 305, .h = 30}, Style::body.middle(), Grow::Down));
  GoodsHead& goodsHead = at.add(UITools::createHead({.x = 121, .y = 112}, {.showName = true, .showLev = true, .openTips = true}));
  BitmapButton& confirmBtn = at.add(UITools::createBitmapButton("common/btn/confirmBtn", {.x = 106, .y = 260}));
};

// Shows the hero or the piece of equipment that was just made of souls or chips: the window's data.
class CombineSucceedView : public BaseWindow {
 public:
  CombineSucceedView();
  const char* kind() const override { return "CombineSucceedView"; }

 protected:
  void open() override;

 private:
  CombineSucceedViewUi ui_{content()};
};
