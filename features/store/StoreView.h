#pragma once
#include "features/store/StorePanels.h"
#include "game/ui/GameTab.h"
#include "game/window/BaseWindow.h"

// The mall: draws, diamonds, resources and peace shields, each on its tab.
class StoreView : public BaseWindow {
 public:
  StoreView();
  const char* kind() const override { return "StoreView"; }

 protected:
  void open() override;
  void clear() override;

 private:
  void changeTab(int index);
  void panelUpdate();

  GameTab& tab_;
  Sprite& room_ = content().add(make<Sprite>());
  Ref<StorePanel> panel_;
};
