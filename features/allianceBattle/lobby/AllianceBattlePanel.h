#pragma once
#include "game/window/TabWindow.h"

// The war's lobby: its honours with the way to the war, and who has earned most.
struct AllianceBattlePanel : TabWindow {
  AllianceBattlePanel();
  void open() override;
};
