/*
 * Fills the tabs for equipment, treasures and chips. Each panelRefresh() takes a newly made list
 * from ForgingDataManager, so calling it again is enough to show a changed bag. The tall cards
 * open the promotion window for their piece, while a chip card sends a request to combine.
 */
#include "features/forging/armoury/ForgingPanels.h"

#include "features/forging/armoury/Armoury.h"
#include "features/forging/promote/EquipPromote.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/ListArrows.h"
#include "game/window/names/Forging.h"

namespace {
constexpr const char* guideId = "dz10";  // of the first card's button
}  // namespace

// The derived panel makes the list, since only it knows the type of card. list_ is set before the
// body runs, so the arrows can be tied to it there.
ForgingRowPanel::ForgingRowPanel(const Ref<ScrollScreen>& list) : list_(add(list)) {
  add(make<ResourceBar>(std::vector{GoodsType::COIN, GoodsType::FOOD}));
  addArrows(*this, list_);
}

// The base class fills the card first; the button is then matched with the guide again on each
// update, as a card may have been given another entry.
void ForgingEquipItem::update() {
  ForgingBaseItem::update();
  guideToFirst(button(), guideId);
}

void ForgingEquipItem::chosen(const ForgingEquipVo& entry) {
  // Equipment opens on INTENSIFY and treasures, below, on SWALLOW; the two cards are otherwise
  // filled alike.
  EquipPromoteFacade::open(entry, EquipPromoteTabType::INTENSIFY, WindowName::FORGING_VIEW);
}

ForgingEquipPanel::ForgingEquipPanel() : ForgingRowPanel(createCardRow<ForgingEquipItem>()) {}
void ForgingEquipPanel::panelRefresh() { list_.setDataSource(ForgingFacade::dataManager.equipList()); }

void ForgingTreasuresItem::chosen(const ForgingEquipVo& entry) {
  EquipPromoteFacade::open(entry, EquipPromoteTabType::SWALLOW, WindowName::FORGING_VIEW);
}

ForgingTreasuresPanel::ForgingTreasuresPanel() : ForgingRowPanel(createCardRow<ForgingTreasuresItem>()) {}
void ForgingTreasuresPanel::panelRefresh() { list_.setDataSource(ForgingFacade::dataManager.treasuresList()); }

// Meant for a chip that has a recipe: what is sent is the recipe's index, not the id of the chip.
void ForgingChipItem::combine(BitmapButton& button) { ArmouryFacade::combine(data<ForgingEquipVo>().combineVo()->index, button); }

void ForgingChipItem::update() {
  const ForgingEquipVo& entry = data<ForgingEquipVo>();
  const EquipCombineRow* recipe = entry.combineVo();
  // The type shown is that of the finished piece, not of the chip. A chip that is a part of
  // nothing gets type 0 and a needed number of 0.
  const int makes = recipe ? goodsData.row(recipe->eqm_id).goodsType : 0;
  show(entry.equipVo, ItemType::getDescByGoodsType(makes), recipe ? recipe->num : 0);
}

void ForgingChipPanel::panelRefresh() { chips_.setDataSource(ForgingFacade::dataManager.equipChipList()); }
