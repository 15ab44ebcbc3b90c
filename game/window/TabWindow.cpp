/*
 * Shows one panel at a time below a row of tabs. A chosen tab leads to showTab, which makes the
 * panel if there is none yet, puts it in place of the other and refreshes it.
 */
#include "game/window/TabWindow.h"

#include <algorithm>

#include "game/core/GameEvent.h"
#include "game/ui/UITools.h"

TabWindow::TabWindow(const std::vector<Page>& pages, int& index)
    : BaseWindow({.close = true, .back = true}), pages_(pages), index_(index), panels_(pages.size()) {
  std::vector<GameTab::Entry> titles;
  for (const Page& page : pages) titles.push_back({page.title});
  tab_ = UITools::createTab(titles);
  content().add(tab_);
  content().add(UITools::createScale9Image("common/window/panel_frame_1", {.x = 13, .y = 109, .w = 930, .h = 520}));
  tab_->onChange = [this](int chosen) { showTab(chosen); };
  hearWhileShown(GameEvent::BAG_UPDATE, {this, &TabWindow::panelUpdate});
}

void TabWindow::open() {
  // Brought to the nearest page: of 4 pages, 9 means the last, 3.
  if (openData().isNumber()) index_ = std::clamp(openData().to<int>(), 0, static_cast<int>(pages_.size()) - 1);
  // Emptied, since the way back would else hand in the same number and undo his later choice.
  setOpenData({});
  tab_->index() == index_ ? panelUpdate() : tab_->setIndex(index_);
}

void TabWindow::showTab(int index) {
  index_ = index;
  for (const auto& panel : panels_) {
    if (panel) panel->removeFromParent();
  }
  if (!panels_[index]) panels_[index] = pages_[index].make();
  content().add(panels_[index]);
  panelUpdate();
}

void TabWindow::panelUpdate() { panels_[index_]->panelRefresh(); }
