#pragma once
#include "game/ui/GameTab.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// Raids, the system's mails and those of other players.
class MailView : public BaseWindow {
 public:
  MailView();

 protected:
  void open() override;

 private:
  void showTab(int index);
  void panelUpdate();
  int usualTab() const;

  GameTab& tab_;
  GameText& full_;
  Scale9Image& ground_;
  std::vector<ScrollScreen*> lists_;
};
