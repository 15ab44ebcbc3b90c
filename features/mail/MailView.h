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
  BitmapButton& back_ = content().add(UITools::createBitmapButton("common/window/btn_Back", {.x = 10, .y = 2}));
  GameText& full_;
  Scale9Image& ground_;
  std::vector<ScrollScreen*> lists_;
};
