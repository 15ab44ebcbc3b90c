#pragma once
#include "game/list/RewardRow.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// After a gate's fight, instead of the usual result.
class ThroughWinPanel : public BaseWindow {
 public:
  ThroughWinPanel();

 protected:
  void open() override;

 private:
  RewardRow& rewards_ = content().add(UITools::createRewards({.x = 40, .y = 80, .w = 360}));
};

class ThroughFailPanel : public BaseWindow {
 public:
  ThroughFailPanel();

 protected:
  void open() override;
};
