/*
 * Runs the window around the promotion panels. A table ties each panel to its tab index, its
 * success message and, where there is one, the condition for opening it. open finds the piece and
 * builds the tabs for its kind, and showTab then puts a panel or a notice into the room. Answers
 * arrive as messages and are passed to the panel on show, while the current index is kept in the
 * data manager and so outlives the window.
 */
#include "features/forging/promote/EquipPromoteView.h"

#include "features/city/City.h"
#include "features/forging/promote/EquipPromoteIntensifyPanel.h"
#include "features/forging/promote/EquipPromotePolishPanel.h"
#include "features/forging/promote/EquipPromoteRefinePanel.h"
#include "features/forging/promote/EquipPromoteReplacePanel.h"
#include "features/forging/promote/EquipPromoteSwallowPanel.h"
#include "game/ui/TabPanel.h"
#include "game/window/SystemOpen.h"

namespace {
// Gives every panel type a maker of the same signature, so that the table can hold plain function
// pointers.
template <class Panel>
Ref<EquipPromotePanel> panel() {
  return make<Panel>();
}

const struct {
  // A reference and not a copy, so that the table follows the numbers when setType changes them
  // for the other kind of piece.
  const int& index;  // among the tabs that there are now
  Msg<> success;
  Ref<EquipPromotePanel> (*make)();
  // Zero means that the tab has no condition; tooEarly is read only when there is a code.
  int openCode = 0;
  const char* tooEarly = nullptr;
} tabs[] = {
    {EquipPromoteTabType::INTENSIFY, EquipPromoteMsg::INTENSIFY_SUCCEED, panel<EquipPromoteIntensifyPanel>},
    {EquipPromoteTabType::REFINE, EquipPromoteMsg::REFINE_SUCCEED, panel<EquipPromoteRefinePanel>},
    {EquipPromoteTabType::SWALLOW, EquipPromoteMsg::SWALLOW_SUCCEED, panel<EquipPromoteSwallowPanel>},
    {EquipPromoteTabType::POLISH, EquipPromoteMsg::POLISH_SUCCEED, panel<EquipPromotePolishPanel>, SystemOpenType::POLISH,
     "主公，主城35级才能开启洗练喔"},
    {EquipPromoteTabType::REPLACE, EquipPromoteMsg::REPLACE_SUCCEED, panel<EquipPromoteReplacePanel>, SystemOpenType::REPLACE,
     "主公，主城35级才能开启属性转移喔"},
};

int& tabIndex() { return EquipPromoteFacade::dataManager.currentInTabIndex; }

// The order has to agree with the indices that setType gives out for the same kind.
std::vector<GameTab::Entry> titles(bool isTreasure) {
  if (isTreasure)
    return {{"equipPromote/title/label_swallow"}, {"equipPromote/title/label_append"}, {"equipPromote/title/label_remove"}};
  return {{"equipPromote/title/label_streng"},
          {"equipPromote/title/label_refine"},
          {"equipPromote/title/label_append"},
          {"equipPromote/title/label_remove"}};
}
}  // namespace

// Whatever tab is looked at by then, an answer may have changed what it shows.
EquipPromoteView::EquipPromoteView() : BaseWindow({.close = true, .back = true, .type = WindowType::BASIC_SECOND_SMALL}) {
  setTitleImage("equipPromote/title_euiqpPromote");
  for (const auto& tab : tabs)
    hearWhileShown(tab.success, {this, [this, &tab] {
                                   if (shown_) tabIndex() == tab.index ? shown_->showParticle() : shown_->panelUpdate();
                                 }});
  hearWhileShown(EquipPromoteMsg::PANEL_UPDATE, {this, &EquipPromoteView::panelUpdate});
  hearWhileShown(EquipPromoteMsg::PROMOTE_LOSE, {this, &EquipPromoteView::lose});
  hearWhileShown(CityMsg::CITY_BUILD_UPDATE, {this, &EquipPromoteView::panelUpdate});
}

void EquipPromoteView::open() {
  const Ref<GoodsItemVo> piece = EquipPromoteFacade::dataManager.targetPromoteEquip();
  if (!piece) return closeThis();
  // No data keeps the tab of last time, a number selects one with negatives raised to 0, and data
  // of another type selects the first.
  if (!openData().isNothing()) tabIndex() = openData().isNumber() ? std::max(0, openData().to<int>()) : 0;
  buildTabs(piece->isTreasure());
  tab_->setIndex(tabIndex());
}

void EquipPromoteView::buildTabs(bool isTreasure) {
  if (tab_) tab_->removeFromParent();
  // Must precede any use of the table's indices, which depend on the kind of piece.
  EquipPromoteTabType::setType(isTreasure);
  tab_ = UITools::createTab(titles(isTreasure));
  for (const int i : {0, 1}) tab_->setId(i, "zq0" + std::to_string(i));
  closeBtn()->setGuideId("zq02");
  tab_->onChange = [this](int index) { showTab(index); };
  content().add(tab_);
}

void EquipPromoteView::showTab(int index) {
  tabIndex() = index;
  room_.removeAll();
  // Emptied before the search, so that a locked tab leaves nothing behind for later messages to
  // act on.
  shown_.reset();
  for (size_t i = 0; i < std::size(tabs); ++i) {
    if (tabs[i].index != index) continue;
    if (tabs[i].openCode && !systemOpen.isOpen(tabs[i].openCode)) {
      room_.add(UITools::createNone(tabs[i].tooEarly));
      continue;
    }
    // Kept by position in the table, not by tab index, because the same index may mean another
    // panel for the other kind.
    if (!panels_[i]) panels_[i] = tabs[i].make();
    shown_ = panels_[i];
    room_.add(shown_);
    goOn();
  }
}

void EquipPromoteView::goOn() {
  if (shown_) shown_->goOn(), shown_->panelUpdate();
}

// The order matters: goOn cancels a waiting wake and allows touches at once, so it would undo a
// rest that came before it.
void EquipPromoteView::lose() {
  goOn();
  if (shown_) shown_->rest();
}

void EquipPromoteView::panelUpdate() {
  if (shown_) shown_->panelUpdate();
}
