#pragma once
#include "game/list/CommonItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// The gift of one VIP level, which the window is opened with.
class VipGiftPanel : public BaseWindow {
 public:
  VipGiftPanel();

 protected:
  void open() override;

 private:
  Scale9Image& frame_ =
      content().add(UITools::createScale9Image("common/window/item_frame_5", {.x = 10, .y = 60, .w = 400, .h = 260}));
  GameText& condition_ = content().add(UITools::createTxt("", {.x = 20, .y = 70, .w = 380, .h = 38}, Style::name.middle()));
  ScrollScreen& rewards_ = content().add(
      UITools::createList<CommonRewardItem>({.x = 15, .y = 112, .w = 390, .h = 130},
                                            {.layout = ScrollType::HORIZONTAL, .gap = 10, .centred = true, .stillIfFits = true}));
  BitmapButton& get_ = content().add(UITools::createBitmapButton("vipGift/btn_get", {.x = 135, .y = 257}));
};
