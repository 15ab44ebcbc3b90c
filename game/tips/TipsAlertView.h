#pragma once
#include "game/tips/TipsManager.h"
#include "game/window/BaseWindow.h"

// Asks in which chat the player wants to show an item, the window's data.
class TipsAlertView : public BaseWindow {
 public:
  TipsAlertView();

 protected:
  void open() override;

 private:
  void showIn(TipsManager::Channel channel);
};
