#include "features/forging/armoury/ForgingView.h"

#include <algorithm>

#include "features/forging/armoury/Armoury.h"
#include "features/forging/armoury/ForgingBookPanel.h"
#include "features/forging/armoury/ForgingRebornPanel.h"
#include "features/forging/armoury/ForgingRefiningPanel.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/tips/TipsManager.h"
#include "game/window/WindowManager.h"

namespace {
int& tabIndex() { return ForgingFacade::dataManager.currentInTabIndex; }

Ref<ForgingPanel> makePanel(int index) {
  switch (index) {
    case ForgingTabType::TREASURES: return make<ForgingTreasuresPanel>();
    case ForgingTabType::CHIP: return make<ForgingChipPanel>();
    case ForgingTabType::BOOK: return make<ForgingBookPanel>();
    case ForgingTabType::REFINING: return make<ForgingRefiningPanel>();
    case ForgingTabType::REBORN: return make<ForgingRebornPanel>();
    default: return make<ForgingEquipPanel>();
  }
}
}  // namespace

ForgingView::ForgingView() : BaseWindow({.close = true}) {
  setTitleImage("forging/forging_title");
  for (const int i : {0, 1, 2, 3, 4}) ui_.tab.setId(i, "dz0" + std::to_string(i + 1));
  ui_.tab.onChange = [this](int index) { showTab(index); };
  ui_.back.onClick = [this] { WindowManager::openBackWindow(backWindow()); };
  hearWhileOpen(GameEvent::BAG_UPDATE, {this, &ForgingView::panelUpdate});
  hearWhileOpen(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &ForgingView::playerVoUpdate});
}

// Only the first time: whoever comes back from another window finds the tab that he left.
void ForgingView::open() {
  if (openData().isNumber()) tabIndex() = std::clamp(openData().to<int>(), 0, static_cast<int>(ForgingTabType::REBORN));
  setOpenData({});
  ui_.back.setVisible(!backWindow().empty());
  ui_.tab.index() == tabIndex() ? panelUpdate() : ui_.tab.setIndex(tabIndex());
}

void ForgingView::showTab(int index) {
  tabIndex() = index;
  for (const auto& panel : panels_) {
    if (panel) panel->removeFromParent();
  }
  if (!panels_[index]) panels_[index] = makePanel(index);
  content().add(panels_[index]);
  panelUpdate();
}

void ForgingView::panelUpdate() { panels_[tabIndex()]->panelRefresh(); }
void ForgingView::playerVoUpdate() { panels_[tabIndex()]->buttomRefresh(); }

void ForgingView::clear() {
  TipsManager::closeTips();
  if (const auto& book = panels_[ForgingTabType::BOOK]) book->clear();
  ArmouryFacade::assetsManager().purge();
}
