/*
 * Declares a window whose one field, the scrolling area, gets its chapters in the constructor.
 */
#pragma once
#include "game/ui/ScrollView.h"
#include "game/window/BaseWindow.h"

// The rules of the war.
class AllianceBattleIntroPanel : public BaseWindow {
 public:
  AllianceBattleIntroPanel();

 private:
  ScrollView& rules_ = content().add(UITools::createScroll({.x = 14, .y = 76, .w = 928, .h = 546}, {.gap = 14, .bar = true}));
};
