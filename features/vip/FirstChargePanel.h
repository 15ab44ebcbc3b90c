#pragma once
#include "game/list/CommonItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// The gift for the first recharge: it leads to the mall, or gives what waits.
class FirstChargePanel : public BaseWindow {
 public:
  FirstChargePanel();

 protected:
  void open() override { update(); }

 private:
  void update();
  void claim();

  Image& ground_ = content().add(UITools::createImage("firstCharge/bg"));
  ScrollScreen& rewards_ = content().add(
      UITools::createList<CommonRewardItem>({.x = 380, .y = 214, .w = 410, .h = 130},
                                            {.layout = ScrollType::HORIZONTAL, .gap = 3, .centred = true, .stillIfFits = true}));
  BitmapButton& recharge_ = content().add(UITools::createBitmapButton("firstCharge/rechange", {.x = 495, .y = 382}));
  BitmapButton& get_ = content().add(UITools::createBitmapButton("firstCharge/promptlyGet", {.x = 495, .y = 382}));
};
