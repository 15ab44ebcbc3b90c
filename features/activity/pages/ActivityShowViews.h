#pragma once
#include "features/activity/pages/ActivityPage.h"
#include "game/ui/ScrollView.h"

// What the server has to tell at length.
class ActivityShowView : public TabPanel {
 public:
  void panelRefresh() override;

 private:
  ActivityPageUi ui_{*this, "activitys/panelTitle/title_creation"};
  Image& picture_ = add(UITools::createImage("activitys/creation", {.x = 20, .y = 330}));
  ScrollView& scroll_ = add(UITools::createScroll({.x = 25, .y = 66, .w = 680, .h = 256}, {.stillIfFits = true}));
  GameText& text_ = scroll_.content().add(UITools::createAutoTxt("", {.x = 10, .w = 660, .h = 30}, Style::body, Grow::Down));
};

// These two have no tab.
class ActivityTroopGiveView : public TabPanel {
 public:
  ActivityTroopGiveView();
  void panelRefresh() override;

 private:
  ActivityPageUi ui_{*this, "activitys/panelTitle/title_troops"};
  Image& buildBg_ = add(UITools::createImage("activitys/buildBg", {.x = 235, .y = 180}));
  Image& building_ = add(make<Image>());
  GameText& name_ =
      add(UITools::createTxt("兵  营", {.x = 215, .y = 424, .w = 300, .h = 34}, Style::name.middle().in(ColorUtils::GOLD)));
  BitmapButton& gotoBtn_ = add(UITools::createBitmapButton("activitys/btn/gotoBtn", {.x = 275, .y = 480}));
};

class ActivitySlotView : public TabPanel {
 public:
  void panelRefresh() override {}

 private:
  Image& slotBg_ = add(UITools::createImage("activitys/slot/slotBg", {.x = 115, .y = 20}));
};
