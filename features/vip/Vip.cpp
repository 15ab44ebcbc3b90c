#include "features/vip/Vip.h"

#include <algorithm>

#include "features/vip/FirstChargePanel.h"
#include "features/vip/VipGiftPanel.h"
#include "features/vip/VipPanel.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/effects/ParticleType.h"
#include "game/tables/Vip.h"
#include "game/ui/GetAssetsManager.h"
#include "game/ui/LayerManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Store.h"

namespace {
void stateCame(const U11400& state) {
  VipDataManager& data = VipFacade::dataManager;
  data.getVipLev = static_cast<int>(state.lev), data.vipGold = state.gold;
  for (const U11400Reward& gift : state.reward) data.vipGiftReward.insert(static_cast<int>(gift.lev));
  App::gameBus.sendMsg(GameEvent::VIP_UPDATE);
}

void celebrate() {
  const auto effect = make<ParticleEffectNew>(ParticleType::VIP_UP_20039);
  effect->moveTo(GameManager::viewRect.w / 2, 120);
  LayerManager::guideLayer->add(effect);
  effect->createParticle({effect.get(), &ParticleEffectNew::dispose});
}

void tellWindows() { App::gameBus.sendMsg(VipMsg::VIP_GIFT_UPDATE); }

void giftCame(const U11402&, const P11402& asked) {
  GetAssetsManager::showGetAssetsEffect(vipInfo.row(static_cast<int>(asked.lev)).reward.list());
  tellWindows();
}
}  // namespace

int VipFacade::vipMaxLevel() {
  const auto& rows = vipInfo.rows();
  return rows.empty() ? 0 : std::ranges::max(rows, {}, &VipInfoRow::lev).lev;
}

Request<P11402, U11402> VipFacade::claim{
    {.done = "成功领取VIP等级特权礼包", .succeeded = giftCame, .refused = tellWindows, .anyButZero = true}};

void VipFacade::init() {
  App::gameBus.registerMsg(GameEvent::GAME_START, [] { App::socket.send(P11400()); });
  App::socket.addCMD<U11400>(&stateCame);
  App::socket.addCMD<U11401>([](const U11401&) { celebrate(); });
  WindowManager::bind<VipPanel>(WindowName::VIP_VIEW);
  WindowManager::bind<VipGiftPanel>(WindowName::VIP_GIFT_PANEL);
  WindowManager::bind<FirstChargePanel>(WindowName::FIRST_CHARGE_PANEL);
}
