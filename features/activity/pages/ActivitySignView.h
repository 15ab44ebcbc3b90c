#pragma once
#include "features/activity/pages/ActivityPage.h"
#include "game/card/GoodsHead.h"
#include "game/ui/TanIcon.h"

struct ActivitySignRewardItem : ListRender {  // data: ActivitySignRewardVo
  static constexpr Point size{92, 116};
  ActivitySignRewardItem();
  void update() override;
  void clean() override { head_.cleanHead(); }

 private:
  Scale9Image& frame_ = add(UITools::createScale9Image("common/window/item_frame_1", {.w = size.x, .h = size.y}));
  Image& getBg_ = add(UITools::createImage("activitys/getBg"));
  GameText& day_ = add(UITools::createTxt("", {.x = 9, .y = 5, .w = 64, .h = 22}, Style::note));
  GoodsHead& head_ =
      add(UITools::createHead({.x = 8, .y = 30, .w = 76}, {.showName = false, .openTips = true, .isShowGet = false}));
  Image& receive_ = add(UITools::createImage("activitys/recieve", {.x = 2, .y = 46}));
  TanIcon& tan_ = add(make<TanIcon>(67.f, 0.f));
};

// The month's gifts: one for each day on which the lord has been here.
class ActivitySignView : public TabPanel {
 public:
  ActivitySignView();
  void panelRefresh() override;

 private:
  void claim();

  ActivityPageUi ui_{*this, "activitys/panelTitle/title_sign"};
  ScrollScreen& days_ = add(UITools::createList<ActivitySignRewardItem>(
      {.x = 31, .y = 112, .w = 668, .h = 360}, {.layout = ScrollType::ROWS, .gap = 4, .stillIfFits = true}));
  BitmapButton& getRewardBtn_ = add(UITools::createBitmapButton("activitys/btn/receive", {.x = 275, .y = 486}));
  int month_ = 0;
};
