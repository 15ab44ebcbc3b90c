/*
 * Lays out the tab for smelting: a row that shows the price of a piece beside a coin, and the
 * panel that lists such rows, with a resource bar, a tick bar, a text and a button. The children
 * come from member initialisers, so they are added in the order of declaration.
 */
#pragma once
#include "features/forging/ForgingTickItem.h"
#include "features/forging/armoury/ForgingPanels.h"
#include "game/list/TickBar.h"

class ForgingRefiningItem : public ForgingTickItem {
 protected:
  void update() override;

 private:
  Image& coinIcon_ = add(UITools::createImage("common/goods/small_coin", {.x = 330, .y = 112}));
  GameText& price_ = add(UITools::createTxt("", {.x = 360, .y = 111, .w = 82, .h = 28}, Style::body));
};

// Pieces are given up for silver and polishing essence, one by one or a whole quality.
class ForgingRefiningPanel : public TabPanel {
 public:
  ForgingRefiningPanel();
  void panelRefresh() override;

 private:
  void bottomRefresh();
  void refine();

  ScrollScreen& equips_ = add(UITools::createList<ForgingRefiningItem>(
      {.x = 23, .y = 118, .w = 910, .h = 440},
      {.layout = ScrollType::ROWS, .gap = {13, 10}, .none = "您当前没有任何装备可炼化"}));
  ResourceBar& bar_ = add(make<ResourceBar>(std::vector<int>()));
  // Has no initialiser here, so the constructor has to bind it; equips_ and bar_ already exist by
  // then.
  TickBar& ticks_;
  GameText& bottomTxt_ = add(UITools::createTxt("", {.x = 450, .y = 581, .w = 320, .h = 30}, Style::body.middle()));
  BitmapButton& refiningBtn_ = add(UITools::createBitmapButton("forging/refiningBtn", {.x = 780, .y = 567}));
};
