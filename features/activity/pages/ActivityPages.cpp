/*
 * Creates the page that belongs to a tab id. Activities with a rule share one view and are looked
 * up first; the rest have a case of their own. Each call builds a new page, so keeping and reusing
 * it is up to the caller.
 */
#include "features/activity/pages/ActivityPages.h"

#include "features/activity/pages/ActivityInviteFriendView.h"
#include "features/activity/pages/ActivityNoticeView.h"
#include "features/activity/pages/ActivityOpenView.h"
#include "features/activity/pages/ActivityRatioView.h"
#include "features/activity/pages/ActivityShowViews.h"
#include "features/activity/pages/ActivitySignView.h"
#include "features/activity/pages/ActivitySpecialGiftView.h"
#include "features/activity/pages/ActivityStoreViews.h"
#include "features/activity/pages/ActivityTurnplateView.h"
#include "features/activity/pages/ActivityVipGiftView.h"

Ref<TabPanel> ActivityPages::make(int tabId) {
  using namespace ActivityType;
  // The leading :: is needed, since a plain make would find this function instead of the global
  // template.
  if (const ActivityOpenRule* rule = ActivityOpenView::find(tabId)) return ::make<ActivityOpenView>(*rule);
  switch (tabId) {
    case NOTICE: return ::make<ActivityNoticeView>();
    case SIGN: return ::make<ActivitySignView>();
    // TROOPS, CHARGEREBATE and SLOT have pages here though tabVos() has no row for them.
    case TROOPS: return ::make<ActivityTroopGiveView>();
    case INVITEFRIEND: return ::make<ActivityInviteFriendView>();
    case SPECIALGIFT: return ::make<ActivitySpecialGiftView>();
    case CHARGEREBATE: return ::make<ActivityChargeRebateView>();
    case VIPGIFT: return ::make<ActivityVipGiftView>();
    case SLOT: return ::make<ActivitySlotView>();
    case SHOW: return ::make<ActivityShowView>();
    case CHARGE_RATIO_FIRST:
    // Both recharge tabs use one view, which learns from the id which of them it shows.
    case CHARGE_RATIO: return ::make<ActivityChargeRatioView>(tabId);
    case SHOP_LIMIT_NUM: return ::make<ActivityShopLimitNumView>();
    case SHOP_LIMIT_TIME: return ::make<ActivityShopLimitTimerView>();
    case TURNPLATE: return ::make<ActivityTurnplateView>();
    // An unknown id gives an empty Ref, so check the result before using it.
    default: return {};
  }
}
