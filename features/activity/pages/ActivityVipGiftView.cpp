#include "features/activity/pages/ActivityVipGiftView.h"

#include <algorithm>

#include "features/vip/Vip.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/tables/Vip.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Daily.h"
#include "game/window/names/Store.h"

ActivityVipGiftItem::ActivityVipGiftItem()
    : ActivityClaimItem({.ready = "activitys/btn/gotoGet", .far = "activitys/btn/gotoGet2", .taken = "activitys/btn/btn_get2"}) {}

void ActivityVipGiftItem::update() {
  const int lev = data<int>();
  UITools::setTexture(level_, "activitys/num/num_" + std::to_string(lev));
  rewards_.show(vipInfo.row(lev).reward.list());
  const bool taken = VipFacade::dataManager.vipGiftReward.contains(lev);
  show(taken ? Claim::Taken : lev <= GameManager::playerVo->vipLev ? Claim::Ready : Claim::Far);
}

void ActivityVipGiftItem::claim(BitmapButton& /*button*/) {
  WindowManager::openWindow(WindowName::VIP_VIEW, data<int>(), WindowName::ACTIVITY_PANEL);
}

ActivityVipGiftView::ActivityVipGiftView() {
  ActivityPage::addHeadings(*this, 160,
                            {{52, "activitys/getCondition"}, {326, "activitys/rewardContent"}, {572, "activitys/operate"}});
  hearWhileShown(GameEvent::VIP_UPDATE, {this, &ActivityVipGiftView::panelRefresh});
}

void ActivityVipGiftView::panelRefresh() {
  ui_.setTexts(ActivityText::time("永久"),
               ActivityText::desc(" 活动期间，只要达到指定VIP等级，即可获得VIP豪华大礼，请各位主公抓紧时间。<br/>") +
                   ActivityText::heading("当前VIP等级：") + " 主公，您是尊贵的VIP" +
                   std::to_string(GameManager::playerVo->vipLev));
  std::vector<int> levels;
  for (const VipInfoRow& row : vipInfo.rows()) levels.push_back(row.lev);
  std::ranges::sort(levels);
  gifts_.setDataSource(levels);
}
