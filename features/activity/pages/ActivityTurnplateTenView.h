#pragma once
#include "features/activity/ActivityLookRewardView.h"

// The ten prizes of one go, over everything.
class ActivityTurnplateTenView : public Sprite {
 public:
  ActivityTurnplateTenView();
  Action<> onConfirm;
  void open(const std::vector<RewardTuple>& prizes);
  const char* kind() const override { return "ActivityTurnplateTenView"; }

 private:
  Quad& veil_ = add(make<Quad>(1.f, 1.f, ColorUtils::BLACK));
  Sprite& sheet_ = add(make<Sprite>());
  Image& ground_ = sheet_.add(UITools::createImage("activitys/turnplate/tenBg"));
  ScrollScreen& prizes_ = sheet_.add(UITools::createList<ActivityLookRewardItem>(
      {.x = 30, .y = 92, .w = 590, .h = 254}, {.layout = ScrollType::ROWS, .gap = 4, .centred = true, .stillIfFits = true}));
  BitmapButton& confirm_ = sheet_.add(UITools::createBitmapButton("common/btn/confirmBtn", {.x = 255, .y = 366}));
};
