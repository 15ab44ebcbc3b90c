#pragma once
#include "features/ladder/Ladder.h"
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

// How far a sweep goes: up to the best gate, or so far below it that the fight goes on from there.
class LadderSelectPanel : public BaseWindow {
 protected:
  explicit LadderSelectPanel(LadderKind kind);
  void open() override;

 private:
  void sweep(int gate);
  Ladder& ladder_;
  BitmapButton& common_ = content().add(UITools::createBitmapButton("throughSelect/common_image", {.x = 36, .y = 122}));
  BitmapButton& elite_ = content().add(UITools::createBitmapButton("throughSelect/elite_image", {.x = 200, .y = 122}));
};

struct ThroughSelectPanel : LadderSelectPanel {
  ThroughSelectPanel() : LadderSelectPanel(LadderKind::THROUGH) {}
};
struct ClimbTowerSelectPanel : LadderSelectPanel {
  ClimbTowerSelectPanel() : LadderSelectPanel(LadderKind::CLIMBTOWER) {}
};
