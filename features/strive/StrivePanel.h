#pragma once
#include "game/window/TabWindow.h"

// The rank ladder: its ranks, the player's fights, the lucky ranks and the shop.
class StrivePanel : public TabWindow {
 public:
  StrivePanel();

 protected:
  void open() override;
};
