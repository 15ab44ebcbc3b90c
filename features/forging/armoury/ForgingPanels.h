/*
 * Declares three of the armoury's tabs and the cards in their lists. ForgingRowPanel gives
 * equipment and treasures a common row with arrows and a resource bar, while chips have a grid of
 * their own. The cards take their looks from ForgingBaseItem or CombineItem and add what their
 * button does.
 */
#pragma once
#include "features/forging/ForgingBaseItem.h"
#include "features/forging/ResourceBar.h"
#include "game/card/CombineItem.h"
#include "game/ui/TabPanel.h"

// A row of tall cards, and below it what the player has to spend on them.
class ForgingRowPanel : public TabPanel {
 protected:
  explicit ForgingRowPanel(const Ref<ScrollScreen>& list);
  ScrollScreen& list_;
};

// A card for a piece of equipment. It overrides update() only to let the guide point at the button
// of the first card.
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

// Uses the same pictures and button as the equipment card, but leads to another tab of the
// promotion window and has no part in the guide.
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

class ForgingChipItem : public CombineItem {
 public:
  // Two fit in a row: 2 cards of 448 and a gap of 13 make 909 of the 910 that the list below has.
  static constexpr Point size{448, 155};
  ForgingChipItem() : CombineItem(size, "forging/icon_NoCollect", "forging/commonBtn") {}

 private:
  void update() override;
  void combine(BitmapButton& button) override;
};

// Chips: so many of them make a piece of equipment.
class ForgingChipPanel : public TabPanel {
 public:
  void panelRefresh() override;

 private:
  ScrollScreen& chips_ = add(UITools::createList<ForgingChipItem>(
      {.x = 23, .y = 122, .w = 910, .h = 496}, {.layout = ScrollType::ROWS, .gap = {13, 15}, .none = "您当前没有任何装备碎片"}));
};
