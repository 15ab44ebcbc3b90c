#pragma once
#include <array>

#include "features/forging/promote/PromoteParts.h"
#include "game/ui/GameTab.h"
#include "game/window/BaseWindow.h"

// One piece of equipment or one treasure, and all that raises it, a tab each.
class EquipPromoteView : public BaseWindow {
 public:
  EquipPromoteView();
  const char* kind() const override { return "EquipPromoteView"; }

 protected:
  void open() override;
  void clear() override { EquipPromoteFacade::dataManager.replaceAimedEquipVo.reset(); }

 private:
  void buildTabs(bool isTreasure);
  void showTab(int index);
  void goOn();
  void lose();
  void panelUpdate();

  Sprite& room_ = content().add(make<Sprite>());
  Ref<GameTab> tab_;
  std::array<Ref<EquipPromotePanel>, 5> panels_;  // each made when it is first looked at
  Ref<EquipPromotePanel> shown_;                  // null while the tab isn't open to the player
};
