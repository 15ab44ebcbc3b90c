#pragma once
#include "features/forging/ForgingBaseItem.h"
#include "features/forging/ResourceBar.h"
#include "game/ui/TabPanel.h"
#include "game/ui/TapTooMany.h"

// A row of tall cards, and below it what the player has to spend on them.
class ForgingRowPanel : public TabPanel {
 protected:
  explicit ForgingRowPanel(const Ref<ScrollScreen>& list);
  ScrollScreen& list_;
};

class ForgingEquipItem : public ForgingBaseItem {
 public:
  ForgingEquipItem() : ForgingBaseItem("forging", "forgeBtn") {}

 private:
  void update() override;
  void chosen(const ForgingEquipVo& entry) override;
};

class ForgingEquipPanel : public ForgingRowPanel {
 public:
  ForgingEquipPanel();
  void panelRefresh() override;
};

class ForgingTreasuresItem : public ForgingBaseItem {
 public:
  ForgingTreasuresItem() : ForgingBaseItem("forging", "forgeBtn") {}

 private:
  void chosen(const ForgingEquipVo& entry) override;
};

class ForgingTreasuresPanel : public ForgingRowPanel {
 public:
  ForgingTreasuresPanel();
  void panelRefresh() override;
};

class ForgingChipItem : public ListRender {
 public:
  static constexpr Point size{448, 155};
  ForgingChipItem();

 protected:
  void update() override;
  void clean() override { equip_.cleanHead(); }

 private:
  Scale9Image& frame_ = add(UITools::createScale9Image("common/window/item_frame_1", {.w = size.x, .h = size.y}));
  GoodsHead& equip_ = add(UITools::createHead({.x = 18, .y = 8}, {.showName = true, .openTips = true}));
  GameText& typeText_ = add(UITools::createTxt("", {.x = 150, .y = 20, .w = 170, .h = 30}, Style::body));
  GameText& qualityText_ = add(UITools::createTxt("", {.x = 150, .y = 58, .w = 170, .h = 30}, Style::body));
  GameText& numText_ = add(UITools::createTxt("", {.x = 150, .y = 100, .w = 290, .h = 30}, Style::body));
  Image& notCollect_ = add(UITools::createImage("forging/icon_NoCollect", {.x = 316, .y = 34}));
  BitmapButton& compoundBtn_ = add(UITools::createBitmapButton("forging/commonBtn", {.x = 318, .y = 40}));
  TapTooMany tapTooMany_;
};

// Chips: so many of them make a piece of equipment.
class ForgingChipPanel : public TabPanel {
 public:
  void panelRefresh() override;

 private:
  ScrollScreen& chips_ = add(UITools::createList<ForgingChipItem>({.x = 23, .y = 122, .w = 910, .h = 496},
                                                                  {.layout = ScrollType::ROWS, .gap = {13, 15}}));
};
