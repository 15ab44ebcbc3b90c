#pragma once
#include <map>

#include "features/alliance/Alliance.h"
#include "game/ui/GameTab.h"
#include "game/ui/TabPanel.h"
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

// All about alliances. Which pages there are depends on whether the player belongs to one.
class AlliancePanel : public BaseWindow {
 public:
  AlliancePanel();

 protected:
  void open() override;
  void close() override;

 private:
  void showTabs();
  void showPage(int page);  // an AllianceTabType
  void showNotice();

  std::vector<int> pages_;
  Ref<GameTab> tab_;
  std::map<int, Ref<TabPanel>> panels_;
  Sprite& room_ = content().add(make<Sprite>());
};
