#pragma once
#include "game/window/BaseWindow.h"

// Before the first fight: the ladder's army is copied from the one at home.
class ThroughEmbattleAlert : public BaseWindow {
 public:
  ThroughEmbattleAlert();

 protected:
  void open() override;
  void onCloseHandler() override;

 private:
  GameText& words_;
};
