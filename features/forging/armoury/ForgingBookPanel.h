/*
 * Declares the codex tab and its card: a grid of pieces, toggles for the kinds and a count of what
 * has been opened. The panel gives the list its entries, and each card draws its own.
 */
#pragma once
#include "features/forging/armoury/ForgingPanels.h"
#include "game/ui/ToggleButton.h"

class ForgingBookItem : public ListRender {
 public:
  // Six fit in a row: 6 cards of 110 and 5 gaps of 28 make exactly the 800 of the panel's list.
  static constexpr Point size{110, 140};
  ForgingBookItem();

 protected:
  void update() override;
  void clean() override { equip_.cleanHead(); }

 private:
  GoodsHead& equip_ = add(UITools::createHead({.x = 5, .w = 100}, {.showName = true}));
  // Declared after equip_ and therefore added later, so that it lies over the picture and darkens
  // it.
  Image& blackBg_ = add(UITools::createImage("common/window/blackBg2", {.x = 14, .y = 9, .w = 82, .h = 82}));
};

// The codex: every piece there is, those in the dark that the player has never had.
class ForgingBookPanel : public TabPanel {
 public:
  ForgingBookPanel();
  void panelRefresh() override;

 protected:
  void removedFromStage() override;

 private:
  void choose();
  // It is 0 when there is nothing to restore.
  float place_ = 0;  // where the player comes back to

  ScrollScreen& equips_ = add(UITools::createList<ForgingBookItem>({.x = 78, .y = 120, .w = 800, .h = 440},
                                                                   {.layout = ScrollType::ROWS, .gap = {28, 10}}));
  // Without goods types it is only a background. The toggles are added later, in the constructor's
  // body, and so lie on top of it.
  ResourceBar& bar_ = add(make<ResourceBar>(std::vector<int>()));
  Ref<TogglePool> types_;
  GameText& openText_ = add(UITools::createTxt("", {.x = 670, .y = 581, .w = 260, .h = 30}, Style::body.end()));
};
