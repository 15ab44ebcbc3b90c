#pragma once
#include "game/list/CommonItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// After a gate's fight, instead of the usual result.
class ThroughWinPanel : public BaseWindow {
 public:
  ThroughWinPanel();

 protected:
  void open() override;

 private:
  ScrollScreen& rewards_ = content().add(UITools::createList<CommonRewardItem>(
      {.x = 70, .y = 80, .w = 300, .h = 128}, {.layout = ScrollType::HORIZONTAL, .centred = true, .stillIfFits = true}));
};

class ThroughFailPanel : public BaseWindow {
 public:
  ThroughFailPanel();

 protected:
  void open() override;
};
