#pragma once
#include "game/window/TabWindow.h"

// The armoury: equipment, treasures, chips to make more of, every piece there is, and what may be smelted or begin anew.
class ForgingView : public TabWindow {
 public:
  ForgingView();
  const char* kind() const override { return "ForgingView"; }
};
