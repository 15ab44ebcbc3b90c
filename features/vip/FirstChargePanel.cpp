#include "features/vip/FirstChargePanel.h"

#include "features/store/Store.h"
#include "game/goods/ClientTools.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Store.h"

FirstChargePanel::FirstChargePanel() : BaseWindow({.close = true, .type = WindowType::NON, .w = 818, .h = 499}) {
  content().add(Ref<BitmapButton>(closeBtn()));
  recharge_.onClick = [] { WindowManager::visit(WindowName::STORE_VIEW, PROPS); };
  get_.onClick = [this] { claim(); };
  hearWhileShown(FirstChargeMsg::PANEL_UPDATE, {this, &FirstChargePanel::update});
}

void FirstChargePanel::update() {
  const StoreDataManager& mall = StoreFacade::dataManager;
  rewards_.show(mall.firstReward);
  recharge_.setVisible(!mall.isFirstCharge);
  get_.setVisible(mall.isFirstCharge && !mall.isGetFirstReward);
}

void FirstChargePanel::claim() {
  ClientTools::claim(StoreFacade::claimFirstGift, {}, &get_, StoreFacade::dataManager.firstReward);
}
