#pragma once
#include "features/activity/pages/ActivityClaimItem.h"

struct ActivityVipGiftItem : ActivityClaimItem {  // data: the VIP level
  ActivityVipGiftItem();
  void update() override;
  void claim(BitmapButton& button) override;

 private:
  Image& vip_ = add(UITools::createImage("activitys/num/vipText", {.x = 40, .y = 34}));
  Image& level_ = add(UITools::createImage("", {.x = 44 + vip_.width(), .y = 34}));
  Image& line_ = add(UITools::createImage("activitys/line", {.x = 18, .y = size.y - 9, .w = size.x - 36}));
};

// The gifts of all VIP levels. They are claimed in the VIP window.
class ActivityVipGiftView : public TabPanel {
 public:
  ActivityVipGiftView();
  void panelRefresh() override;

 private:
  ActivityPageUi ui_{*this, "activitys/panelTitle/title_vipGift"};
  ScrollScreen& gifts_ = add(UITools::createList<ActivityVipGiftItem>({.x = 20, .y = 194, .w = 690, .h = 354}, {.gap = 6}));
};
