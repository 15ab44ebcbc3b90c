#pragma once
#include "game/list/RewardRow.h"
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
  RewardRow& rewards_ = content().add(UITools::createRewards({.x = 18, .y = 112, .w = 384}));
  BitmapButton& get_ = content().add(UITools::createBitmapButton("vipGift/btn_get", {.x = 135, .y = 257}));
};
