#pragma once
#include "features/messageCard/MessageCard.h"
#include "features/settings/SettingFacade.h"
#include "game/ui/GameTab.h"
#include "game/ui/ScrollView.h"
#include "game/ui/ToggleButton.h"
#include "game/window/BaseWindow.h"

// The player himself, his options, and help.
class SettingPanel : public BaseWindow {
 public:
  SettingPanel();

 protected:
  void open() override;

 private:
  static constexpr float frameW = 480, frameH = 620;
  void buildPlayer();
  void buildOptions();
  void buildHelp();
  void addOption(const char* label, Point at, bool SettingVo::* option);
  void updateCardInfo();
  void updateOptions();

  GameTab& tab_;
  Sprite* pages_[3];
  MessageCard* card_ = nullptr;
  std::vector<std::pair<ToggleButton*, bool SettingVo::*>> options_;
};
