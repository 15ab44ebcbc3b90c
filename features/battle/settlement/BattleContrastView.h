#pragma once
#include "features/battle/embattle/EmbattleSidePanel.h"
#include "game/window/BaseWindow.h"

// Both line-ups of the battle that has ended, side by side.
class BattleContrastView : public BaseWindow {
 public:
  BattleContrastView();

 protected:
  void open() override;
  void onCloseHandler() override;

 private:
  EmbattleSidePanel& attackers_ = content().add(make<EmbattleSidePanel>(ATTACK_SIDE, "battleContrast"));
  EmbattleSidePanel& defenders_ = content().add(make<EmbattleSidePanel>(DEFEND_SIDE, "battleContrast"));
};
