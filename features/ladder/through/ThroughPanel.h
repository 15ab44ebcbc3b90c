/*
 * Joins the shared ladder window to a scrolling map of gates, which gets each showRun() as an
 * update().
 */
#pragma once
#include "features/ladder/LadderPanel.h"
#include "features/ladder/through/ThroughStepView.h"

class ThroughPanel : public LadderPanel {
 public:
  ThroughPanel();
  const char* kind() const override { return "ThroughPanel"; }

 private:
  void showRun(bool settled) override { map_.update(settled); }
  ThroughStepView& map_ = stage_.addAt(make<ThroughStepView>(ladder_), 0);
};
