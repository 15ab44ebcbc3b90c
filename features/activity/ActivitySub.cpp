/*
 * Merges server messages about activities and shop offers into maps keyed by id. A description
 * replaces texts and rewards but leaves the counts of claims as they are. Pages then read the
 * outcome from state() and the lists built here.
 */
#include "features/activity/ActivitySub.h"

#include <algorithm>

#include "game/tables/Texts.h"

Html ActivityText::time(const Html& words) { return "<font color='#00ffd7'>活动时间：</font>" + words; }
Html ActivityText::desc(const Html& words) { return heading("活动描述：") + words; }
Html ActivityText::heading(const Html& words) { return "<font color='#fec901'>" + words + "</font>"; }

// The order matters: mail wins over both counts, and zero earned claims must be caught before the
// comparison, or 0 == 0 would read as CLAIMED. With canGetNum 3 and cnt 1 the reward is CLAIMABLE.
ActivitySubItemVo::State ActivitySubItemVo::state() const {
  if (isMail) return MAIL;
  if (!canGetNum) return UNREACHED;
  return cnt == canGetNum ? CLAIMED : CLAIMABLE;
}

void ActivitySubVo::setData(const U12801ActSubList& next) {
  data = next;
  for (const U12801Reward& reward : next.reward) {
    ActivitySubItemVo& item = items[reward.id];
    item.reward = reward, item.subId = next.subId, item.subType = next.subType, item.isMail = next.isMail;
  }
}

bool ActivitySubVo::canGet() const {
  return std::ranges::any_of(items, [](const auto& item) { return item.second.canGet(); });
}

std::vector<ActivityChargeDoubleItemVo> ActivitySubVo::chargeDoubleList() const {
  std::vector<ActivityChargeDoubleItemVo> list;
  if (items.empty()) return list;
  for (const auto& group : braceGroups(items.begin()->second.reward.contDesc)) {
    // A group may be short: one that holds just 100 and 50 has no third field and gets the ratio
    // "0%".
    const auto field = [&](size_t i) { return i < group.size() ? group[i] : std::string("0"); };
    list.push_back({toNumber(field(0)), toNumber(field(1)), field(2) + "%"});
  }
  return list;
}

void ActivitySubStoreVo::setData(uint32_t type, const std::vector<U12810ShopList>& goods) {
  for (const U12810ShopList& good : goods) {
    ActivitySubStoreItemVo& item = items[good.id];
    item.type = static_cast<int>(type), item.good = good, item.buyNum = good.buyNum;
  }
}

void ActivitySubStoreVo::setOwn(const std::vector<U12811ShopInfo>& bought) {
  // Cleared first, since an offer that the list leaves out would otherwise keep its old count.
  for (auto& [id, item] : items) item.roleBuyNum = 0;
  for (const U12811ShopInfo& own : bought)
    if (const auto item = items.find(own.id); item != items.end()) item->second.roleBuyNum = own.num;
}

void ActivitySubStoreVo::updateData(const U12812& bought) {
  const auto item = items.find(bought.itemId);
  if (item == items.end()) return;
  item->second.buyNum = bought.buyNum, item->second.roleBuyNum = bought.roleBuyNum;
}
