#pragma once
#include "game/window/TabWindow.h"

// The rank ladder: its ranks, the player's fights, the lucky ranks and the shop. Who comes back from a fight or its replay finds
// the page that he has left; else it opens with the ranks.
class StrivePanel : public TabWindow {
 public:
  StrivePanel();

 protected:
  void onCloseHandler() override;
  void goBack() override;
};
