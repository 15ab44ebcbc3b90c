/*
 * Shows the codex: the toggles choose a kind of equipment, and the list then holds each piece of
 * that kind, with a dark sheet over those the player has not had. Both a refresh and a new choice
 * run through panelRefresh(). Leaving the stage notes the scroll position, empties the list and
 * drops the pictures.
 */
#include "features/forging/armoury/ForgingBookPanel.h"

#include "features/forging/armoury/Armoury.h"
#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"
#include "game/tips/TipsManager.h"

namespace {
constexpr int bookTypes[] = {ItemType::WEAPON, ItemType::ARMOR, ItemType::RIDE,
                             ItemType::ARTS,   ItemType::BOOK,  ItemType::TREASURE};
}

ForgingBookItem::ForgingBookItem() {
  showEffect = true;
  blackBg_.setAlpha(0.6f);
  // Cards and their tips draw from the codex's own store, so it can be purged as a whole without
  // touching the pictures of other views.
  equip_.setAssetManager(ArmouryFacade::assetsManager());
  onClick = [this] {
    TipsManager::showTip({.item = data<ForgingEquipVo>().equipVo,
                          .at = toStage(Point{50, 50}),
                          .isShowGet = false,
                          .assets = ArmouryFacade::assetsManager(),
                          .from = this});
  };
}

void ForgingBookItem::update() {
  const ForgingEquipVo& entry = data<ForgingEquipVo>();
  equip_.setItemVo(entry.equipVo);
  blackBg_.setVisible(!entry.bookShow);
}

ForgingBookPanel::ForgingBookPanel() {
  const auto button = [this](int i) -> ToggleButton& {
    const float x = 20 + 106 * static_cast<float>(i);
    return add(UITools::createTextToggle(ItemType::getDescByGoodsType(bookTypes[i]), {.x = x, .y = 570}));
  };
  using Buttons = std::initializer_list<std::reference_wrapper<ToggleButton>>;
  // The buttons stand in the order of bookTypes, since the pool's index is used to look up the
  // kind there. A new kind needs an entry in both.
  types_ = make<TogglePool>(Buttons{button(0), button(1), button(2), button(3), button(4), button(5)});
  types_->onChange = [this] { choose(); };
}

void ForgingBookPanel::panelRefresh() {
  const ForgingDataManager& armoury = ForgingFacade::dataManager;
  openText_.setText(StringTool::changeTxt("开启个数：{0}/{1}", armoury.openNum(), armoury.totalNum()));
  equips_.setDataSource(armoury.getBookListByGoodType(bookTypes[types_->index()]));
  // exchange() sets place_ back to 0, so the position is restored once after a return and later
  // refreshes leave the scrolling alone. It has to follow setDataSource(), as the list was emptied
  // on leaving.
  if (const float place = std::exchange(place_, 0); place > 0) equips_.scrollToPosition(place);
}

// Its pictures are many, and no other tab has them.
void ForgingBookPanel::removedFromStage() {
  place_ = equips_.scrollPosition();
  // The list is emptied before the purge, so that no card still holds a picture from the store
  // when it is dropped.
  equips_.setDataSource(ForgingDataManager::List());
  ArmouryFacade::assetsManager().purge();
}

void ForgingBookPanel::choose() {
  TipsManager::closeTips();
  panelRefresh();
  equips_.scrollToPosition(0);
}
