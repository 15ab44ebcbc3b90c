#pragma once
#include "features/activity/pages/ActivityPage.h"

struct ActivityChargeRatioItem : ListRender {  // data: ActivityChargeDoubleItemVo
  static constexpr Point size{560, 44};
  void update() override;

 private:
  static constexpr float columns[] = {90, 280, 470};  // their middles
  GameText& column(int index) {
    return add(UITools::createTxt("", {.x = columns[index] - 80, .y = 9, .w = 160, .h = 28}, Style::body.middle()));
  }
  GameText& buy_ = column(0);
  GameText& rebate_ = column(1);
  GameText& ratio_ = column(2);
  Image& buyIcon_ = add(UITools::createImage("common/goods/small_gold", {.y = 9}));
  Image& rebateIcon_ = add(UITools::createImage("common/goods/small_gold", {.y = 9}));
  Image& line_ = add(UITools::createImage("common/window/line_1", {.y = 41, .w = size.x}));
};

// What recharges bring beside their diamonds, and the way to them.
struct ActivityRatioUi : ActivityPageUi {
  ActivityRatioUi(Sprite& at, std::string_view title);

  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_5", {.x = 75, .y = 160, .w = 580, .h = 322}));
  ScrollScreen& scrollScreen =
      at.add(UITools::createList<ActivityChargeRatioItem>({.x = 85, .y = 202, .w = 560, .h = 272}, {.stillIfFits = true}));
  BitmapButton& buyBtn = at.add(UITools::createBitmapButton("activitys/btn/buy", {.x = 275, .y = 494}));
};

class ActivityChargeRatioView : public TabPanel {
 public:
  explicit ActivityChargeRatioView(int tabId) : tabId_(tabId) {}
  void panelRefresh() override;

 private:
  int tabId_;
  ActivityRatioUi ui_{*this, "activitys/panelTitle/title_double"};
};

// The mall's packs in the same way. It has no tab.
class ActivityChargeRebateView : public TabPanel {
 public:
  void panelRefresh() override;

 private:
  ActivityRatioUi ui_{*this, "activitys/panelTitle/title_charge"};
};
