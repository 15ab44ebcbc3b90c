/*
 * Runs the window from the data in ActivityFacade::dataManager. open() turns the opening data into
 * a group and a tab; from then on each PANEL_UPDATE goes through allUpdate(), which corrects the
 * choice, rebuilds the column and refreshes the page. A tap takes the shorter way through
 * select(). Pages are made on demand and kept by tab id.
 */
#include "features/activity/ActivityPanel.h"

#include <algorithm>

#include "features/activity/pages/ActivityPages.h"
#include "game/ui/Message.h"

namespace {
ActivityDataManager& data() { return ActivityFacade::dataManager; }

// Rounded down to whole units: a picture 101 wide in a box of 178 lands at 38, not 38.5.
void centre(Image& image, const std::string& picture, Point box) {
  UITools::setTexture(image, picture);
  image.moveTo(std::floor((box.x - image.width()) / 2), std::floor((box.y - image.height()) / 2));
}
}  // namespace

void ActivityTabItem::update() {
  const auto& [tab, selected, tan] = data<Vo>();
  setName(tab.tabUrl);
  UITools::setTexture(ground_, selected ? "activitys/tab/tab_select" : "activitys/tab/tab_notSelect");
  // The picture for a locked tab is used only if the tab has one; otherwise it looks like an open
  // one.
  const bool limited = !tab.isOpen() && !tab.limitUrl.empty();
  centre(title_, limited ? tab.limitUrl : ActivityTabRule::picture(tab.labelRes, tab.tabUrl), size);
  tan_.setVisible(tan);
}

ActivityPanel::ActivityPanel() : BaseWindow({.close = true}) {
  ui_.page.moveTo(ui_.panelBg.x() + 2, ui_.panelBg.y() + 2);
  ui_.none->moveTo(96, -20);
  ui_.tabs.onTap = [this](const ActivityTabItem::Vo& entry) { select(entry.tab); };
  hearWhileShown(ActivityMsg::PANEL_UPDATE, {this, &ActivityPanel::allUpdate});
  hearWhileShown(ActivityMsg::OPEN_LOOK, {this, &ActivityPanel::openLook});
}

void ActivityPanel::open() {
  // Three kinds of data are understood: a full ActivityOpening, a bare number as the tab's id, or
  // anything else, which opens the welfare at the tab last chosen.
  const ActivityOpening asked = openData().as<ActivityOpening>() ? *openData().as<ActivityOpening>()
                                : openData().isNumber()          ? ActivityOpening{.tabId = openData().to<int>()}
                                                                 : ActivityOpening();
  data().showActivityType = asked.showActivityType;
  if (asked.tabId) data().currentSelectTabId = asked.tabId;
  setOpenData(ActivityOpening{asked.showActivityType});  // who comes back finds the tab that he has left
  setTitleImage(data().openSerDataDic.empty() ? "activitys/activity_title" : "activitys/activity_title2");
  // Comes before showTab(), because it may replace a chosen tab that is no longer there.
  allUpdate();
  showTab();
}

void ActivityPanel::showTab() {
  const std::vector<ActivityTabVo> tabs = data().tabList();
  ui_.tabs.scrollToItem(
      static_cast<int>(std::ranges::find(tabs, data().currentSelectTabId, &ActivityTabVo::tabId) - tabs.begin()));
}

void ActivityPanel::close() {
  BaseWindow::close();
  // Otherwise the rewards of the last claim would still lie over the window when it opens again.
  look_->removeFromParent();
}

void ActivityPanel::allUpdate() {
  const auto group = data().openLabelVos.find(data().showActivityType);
  const std::string title = group == data().openLabelVos.end() ? "" : ActivityTabRule::picture(group->second.titleRes, "");
  if (!title.empty()) setTitleImage(title);
  // shouldInTab() is evaluated before the exchange writes, so it still judges the old choice,
  // which before then keeps for the comparison.
  const int before = std::exchange(data().currentSelectTabId, data().shouldInTab());
  updateTabs();
  if (data().currentSelectTabId != before) showTab();  // the other one has ended
  changePanel();
}

void ActivityPanel::updateTabs() {
  const std::set<int> marked = data().tabsWithRewards();
  std::vector<ActivityTabItem::Vo> tabs;
  for (const ActivityTabVo& tab : data().tabList())
    tabs.push_back({tab, tab.tabId == data().currentSelectTabId, marked.contains(tab.tabId)});
  ui_.tabs.setDataSource(tabs);
  // The notice that all is over stands in only while there are no tabs, and lies beneath the page.
  tabs.empty() ? void(content().addBelow(ui_.none, ui_.page)) : ui_.none->removeFromParent();
}

void ActivityPanel::select(const ActivityTabVo& tab) {
  if (!tab.isOpen()) return Message::show("主公，需要主城15级才能邀请好友游戏喔");
  if (tab.tabId == data().currentSelectTabId) return;
  data().currentSelectTabId = tab.tabId;
  updateTabs();
  changePanel();
}

// Who is shown already only learns what is new: what moves in it goes on.
void ActivityPanel::changePanel() {
  // -1 stands for no tab at all. The page is emptied when no view can be made for an id.
  const int id = ui_.tabs.length() ? data().currentSelectTabId : -1;
  Ref<TabPanel>& view = views_[id];
  if (!view) view = ActivityPages::make(id);
  if (!view || view->parent() != &ui_.page) {
    // Views taken off here live on in views_, so coming back to a tab finds the same one.
    ui_.page.removeAll();
    if (!view) return;
    ui_.page.add(view);
  }
  view->panelRefresh();
}

void ActivityPanel::openLook(const std::vector<RewardTuple>& rewards, const std::string& msg) {
  // Added anew on each opening, after the window's other content, so that it lies on top.
  content().add(look_);
  look_->open(rewards, msg);
}
