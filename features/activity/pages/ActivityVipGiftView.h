#pragma once
#include "features/activity/pages/ActivityClaimItem.h"

struct ActivityVipGiftItem : ActivityClaimItem {  // data: the VIP level
  void update() override;
  void claim(BitmapButton& button) override;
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
