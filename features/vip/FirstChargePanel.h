#pragma once
#include "game/list/RewardRow.h"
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
  RewardRow& rewards_ = content().add(UITools::createRewards({.x = 380, .y = 214, .w = 410}, {.gap = 3}));
  BitmapButton& recharge_ = content().add(UITools::createBitmapButton("firstCharge/rechange", {.x = 495, .y = 382}));
  BitmapButton& get_ = content().add(UITools::createBitmapButton("firstCharge/promptlyGet", {.x = 495, .y = 382}));
};
