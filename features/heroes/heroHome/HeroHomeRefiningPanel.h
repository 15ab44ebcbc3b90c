#pragma once
#include "features/heroes/heroHome/HeroHomePanels.h"
#include "game/list/TickBar.h"

class HeroHomeRefiningItem : public HeroCardItem {
  void update() override;
};

// Heroes are given up for silver and tokens, one by one or a whole quality.
class HeroHomeRefiningPanel : public HeroHomePanel {
 public:
  HeroHomeRefiningPanel();
  void panelRefresh() override;

 private:
  void refine();

  ScrollScreen& heroes_ = add(UITools::createList<HeroHomeRefiningItem>(cards, cardRows));
  Scale9Image& bar_ = add(bar());
  TickBar& ticks_;
  BitmapButton& refiningBtn_ = add(UITools::createBitmapButton("heroHome/refiningBtn", {.x = 776, .y = 573}));
};
