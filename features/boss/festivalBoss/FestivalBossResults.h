#pragma once
#include "game/list/RewardRow.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// A text and the rewards that it speaks of, over whatever is shown.
class FestivalBossSheet : public BaseWindow {
 protected:
  FestivalBossSheet(const char* atlas, Callback<> leave);
  static constexpr float frameW = 500, frameH = 410;

  Scale9Image& ground_;
  GameText& text_ = content().add(
      UITools::createAutoTxt("", {.x = 50, .y = 56, .w = frameW - 100, .h = 96}, Style::body.middle().level().sized(22)));
  RewardRow& rewards_ = content().add(UITools::createRewards({.x = 40, .y = 190, .w = frameW - 80}));
};

// A fight against the festival boss.
class FestivalBossRewardPanel : public FestivalBossSheet {
 public:
  FestivalBossRewardPanel();

 protected:
  void open() override;
};

// The event.
class FestivalBossEndPanel : public FestivalBossSheet {
 public:
  FestivalBossEndPanel();

 protected:
  void open() override;
};
