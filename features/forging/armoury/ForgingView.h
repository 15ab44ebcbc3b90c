#pragma once
#include <array>

#include "features/forging/armoury/ForgingPanels.h"
#include "game/ui/GameTab.h"
#include "game/window/BaseWindow.h"

struct ForgingViewUi {
  Sprite& at;
  GameTab& tab = at.add(UITools::createTab({{"forging/title/label_Eqm"}, {"forging/title/label_Treasure"},
                                            {"forging/title/label_Chip"}, {"forging/title/label_Cardbook"},
                                            {"forging/title/label_Refine"}, {"forging/title/label_reborn"}}));
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/panel_frame_1", {.x = 13, .y = 109, .w = 930, .h = 520}));
  BitmapButton& back = at.add(UITools::createBitmapButton("common/window/btn_Back", {.x = 10, .y = 2}));
};

// The armoury: equipment, treasures, chips to make more of, every piece there is, and what may be smelted or begin anew.
class ForgingView : public BaseWindow {
 public:
  ForgingView();
  const char* kind() const override { return "ForgingView"; }

 protected:
  void open() override;
  void clear() override;

 private:
  void showTab(int index);
  void panelUpdate();
  void playerVoUpdate();

  ForgingViewUi ui_{content()};
  std::array<Ref<ForgingPanel>, 6> panels_;  // each made when it is first looked at
};
