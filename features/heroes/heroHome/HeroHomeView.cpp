#include "features/heroes/heroHome/HeroHomeView.h"

#include <algorithm>

#include "features/heroes/heroHome/HeroHomeRefiningPanel.h"
#include "game/core/GameEvent.h"
#include "game/window/WindowManager.h"

namespace {
int& tabIndex() { return HeroHomeFacade::dataManager.currentInTabIndex; }

Ref<HeroHomePanel> makePanel(int index) {
  switch (index) {
    case HeroHomeTabType::SOUL: return make<HeroHomeSoulPanel>();
    case HeroHomeTabType::REFINING: return make<HeroHomeRefiningPanel>();
    case HeroHomeTabType::BOOK: return make<HeroHomeBookPanel>();
    case HeroHomeTabType::REBORN: return make<HeroHomeRebornPanel>();
    default: return make<HeroHomeHeroPanel>();
  }
}
}  // namespace

HeroHomeView::HeroHomeView() : BaseWindow({.close = true}) {
  setTitleImage("heroHome/title_heroHome");
  ui_.tab.onChange = [this](int index) { showTab(index); };
  ui_.back.onClick = [this] { WindowManager::openBackWindow(backWindow()); };
  hearWhileOpen(GameEvent::BAG_UPDATE, {this, &HeroHomeView::panelUpdate});
}

void HeroHomeView::open() {
  if (openData().isNumber()) tabIndex() = std::clamp(openData().to<int>(), 0, static_cast<int>(HeroHomeTabType::REBORN));
  ui_.back.setVisible(!backWindow().empty());
  ui_.tab.index() == tabIndex() ? panelUpdate() : ui_.tab.setIndex(tabIndex());
}

void HeroHomeView::showTab(int index) {
  tabIndex() = index;
  for (const auto& panel : panels_) {
    if (panel) panel->removeFromParent();
  }
  if (!panels_[index]) panels_[index] = makePanel(index);
  content().add(panels_[index]);
  panelUpdate();
}

void HeroHomeView::panelUpdate() { panels_[tabIndex()]->panelRefresh(); }
