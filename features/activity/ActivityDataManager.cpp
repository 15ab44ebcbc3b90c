/*
 * Holds what the server last told and works out from it which tabs exist, which one is chosen and
 * where rewards wait. A full list rebuilds openSerDataDic, a partial one sets single kinds in it,
 * and updateActivityInfo() lays the claim counts over the items found there. The lists must
 * therefore come before the counts. shouldInTab() builds on tabList(), so a choice is kept only
 * while its tab is listed and open.
 */
#include "features/activity/ActivityDataManager.h"

#include <algorithm>

using namespace ActivityType;

const ActivitySubVo* ActivityDataManager::getActivitySubVo(int subType) const {
  const auto found = openSerDataDic.find(subType);
  return found == openSerDataDic.end() ? nullptr : &found->second;
}

std::vector<ActivityTabVo> ActivityDataManager::tabList() const {
  std::vector<ActivityTabVo> list;
  for (ActivityTabVo tab : ActivityTabRule::tabVos()) {
    const ActivitySubVo* sub = getActivitySubVo(tab.tabId);
    const bool isFixed = tab.tabId <= SHOW;
    // Without any notice data the tab stays; it goes only once a list has come and is empty.
    if (tab.tabId == NOTICE && noticeViewVo && noticeViewVo->noticeList.empty()) continue;
    // SHOW falls under both rules: it stands among the fixed tabs, yet needs a running activity.
    // Past this line a tab that isn't fixed has a sub, which the next two lines rely on.
    if (tab.tabId >= SHOW && !sub) continue;
    if (isFixed ? showActivityType == NORMALTYPE : static_cast<int>(sub->data.type) != showActivityType) continue;
    if (!isFixed) tab.labelRes = sub->data.labelRes;
    list.push_back(std::move(tab));
  }
  return list;
}

int ActivityDataManager::shouldInTab() const {
  const std::vector<ActivityTabVo> list = tabList();
  const auto has = [&](int id) {
    return std::ranges::any_of(list, [id](const ActivityTabVo& tab) { return tab.tabId == id && tab.isOpen(); });
  };
  if (has(currentSelectTabId)) return currentSelectTabId;
  // When the old choice is gone, the welfare prefers notices, then a sign-in reward that waits;
  // otherwise the first tab is taken.
  if (showActivityType == OPENTYPE) {
    if (noticeViewVo && has(NOTICE)) return NOTICE;
    if (signViewVo && !signViewVo->canGetList().empty()) return SIGN;
  }
  return list.empty() ? currentSelectTabId : list.front().tabId;
}

std::set<int> ActivityDataManager::tabsWithRewards() const {
  std::set<int> tabs;
  if (noticeViewVo && noticeViewVo->hadCanGetReward()) tabs.insert(NOTICE);
  if (signViewVo && !signViewVo->canGetList().empty()) tabs.insert(SIGN);
  for (const auto& [subType, sub] : openSerDataDic)
    if (sub.canGet()) tabs.insert(subType);
  return tabs;
}

void ActivityDataManager::setActivityData(const U12801& all) {
  openSerDataDic.clear(), stores.clear(), luckies.clear();
  for (const U12801ActSubList& sub : all.actSubList) openSerDataDic[static_cast<int>(sub.subType)].setData(sub);
}

void ActivityDataManager::updateActivityListData(const U12803& changed) {
  for (const U12803ActSubList& sub : changed.actSubList) openSerDataDic[static_cast<int>(sub.subType)].setData(sub);
}

// It is all there is: a reward that isn't named has not been reached.
void ActivityDataManager::updateActivityInfo(const U12802& state) {
  progress = state;
  for (auto& [subType, sub] : openSerDataDic)
    for (auto& [id, item] : sub.items) item.canGetNum = item.cnt = 0;
  // Kinds and ids that aren't in the table are skipped, not created.
  for (const U12802Reward& reached : state.reward) {
    const auto sub = openSerDataDic.find(static_cast<int>(reached.subType));
    if (sub == openSerDataDic.end()) continue;
    const auto item = sub->second.items.find(reached.id);
    if (item != sub->second.items.end()) item->second.canGetNum = reached.num, item->second.cnt = reached.cnt;
  }
}

// Three sign-in rewards to claim and a hadCanGetReward() of 1 make 4. A part that hasn't arrived
// counts as 0.
int ActivityDataManager::result() const {
  return (signViewVo ? static_cast<int>(signViewVo->canGetList().size()) : 0) +
         (noticeViewVo ? noticeViewVo->hadCanGetReward() : 0);
}

bool ActivityDataManager::isAllGet() const { return signViewVo && signViewVo->isAllGet(); }

void ActivityDataManager::dispose() {
  DataManager::dispose();
  // Set after the base has done its part; from here the choice starts at SIGN, not at the NOTICE
  // of a new object.
  currentSelectTabId = SIGN;
}
