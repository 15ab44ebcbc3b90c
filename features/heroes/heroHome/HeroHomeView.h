#pragma once
#include "game/window/TabWindow.h"

// The mansion of the player's heroes: who they are, souls to summon more, those to give up, and every hero there is.
class HeroHomeView : public TabWindow {
 public:
  HeroHomeView();
  const char* kind() const override { return "HeroHomeView"; }
};
