#pragma once
#include "features/forging/ForgingTickItem.h"
#include "features/forging/armoury/ForgingPanels.h"

class ForgingRebornItem : public ForgingTickItem {
 protected:
  void update() override;
};

// What has been strengthened may begin anew; most of what it has cost comes back.
class ForgingRebornPanel : public TabPanel {
 public:
  ForgingRebornPanel();
  void panelRefresh() override;

 private:
  void reborn();

  ScrollScreen& equips_ = add(
      UITools::createList<ForgingRebornItem>({.x = 23, .y = 118, .w = 910, .h = 440},
                                             {.layout = ScrollType::ROWS, .gap = {13, 10}, .none = "您当前没有任何装备可重练"}));
  ResourceBar& bar_ = add(make<ResourceBar>(std::vector<int>()));
  BitmapButton& rebornBtn_ = add(UITools::createBitmapButton("forging/rebornBtn", {.x = 780, .y = 567}));
};
