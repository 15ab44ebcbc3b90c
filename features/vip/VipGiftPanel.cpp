#include "features/vip/VipGiftPanel.h"

#include "features/vip/Vip.h"
#include "game/goods/ClientTools.h"
#include "game/tables/Vip.h"
#include "game/window/WindowManager.h"

VipGiftPanel::VipGiftPanel() : BaseWindow({.close = true, .type = WindowType::BASIC_SECOND_SMALL, .w = 420, .h = 330}) {
  setTitleImage("vipGift/title_vipGift");
  get_.setGuideId("zv01");
  get_.onClick = [this] {
    const auto level = openData().to<uint32_t>();
    const auto take = [this, level] {
      VipFacade::claim.send({.lev = level});
      WindowManager::closeWindow(windowName());
    };
    ClientTools::receive(vipInfo.row(static_cast<int>(level)).reward.list(), {this, take});
  };
}

void VipGiftPanel::open() {
  const int level = openData().isNumber() ? openData().to<int>() : 0;
  condition_.setText("VIP等级达到" + std::to_string(level) + "星可领取");
  rewards_.show(vipInfo.row(level).reward.list());
  get_.setImageTexture(VipFacade::dataManager.vipGiftReward.contains(level) ? "vipGift/btn_get2" : "vipGift/btn_get");
}
