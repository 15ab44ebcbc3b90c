#include "features/heroes/heroHome/HeroHome.h"

#include "features/heroes/heroHome/HeroHomeView.h"
#include "features/heroes/heroInfo/HeroInfoView.h"
#include "features/heroes/rebornAlert/RebornAlertView.h"
#include "features/heroes/smeltAlert/SmeltAlertView.h"
#include "game/core/GameEvent.h"
#include "game/goods/GoodsUtils.h"
#include "game/protocol/Growth.h"
#include "game/tables/Growth.h"
#include "game/ui/Message.h"
#include "game/window/Request.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Forging.h"
#include "game/window/names/Growth.h"
#include "game/window/names/Heroes.h"

namespace {
Request<P10115, U10115> smelting;
Request<P10141, U10141> rebirth;
Request<P10111, U10111> recruitment{{.succeeded = [](const U10111& reply) {
  const Ref<GoodsItemVo> hero = GoodsUtils::getItemVoByBaseId(static_cast<int32_t>(reply.baseId));
  WindowManager::openWindow(WindowName::COMBINE_SUCCEED_VIEW, hero);
}}};
}  // namespace

void HeroHomeFacade::init() {
  WindowManager::bind<HeroHomeView>(WindowName::HEROHOME_VIEW);
  WindowManager::bind<SmeltAlertView>(WindowName::HEROHOME_REFINING_ALERT_VIEW);
  WindowManager::bind<SmeltAlertView>(WindowName::FORGING_REFINING_ALERT_VIEW);
  WindowManager::bind<HeroInfoView>(WindowName::HEROES_INFO_VIEW);
  WindowManager::bind<RebornAlertView>(WindowName::REBORNALERT_PANEL);

  App::gameBus.registerMsg(GameEvent::BAG_UPDATE, [] {
    if (dataManager.grown()) Message::show("当前武将府武将超过上限，将无法获得新的武将，请及时清理。");
  });
}

void HeroHomeFacade::smelt(const P10115& cards, BitmapButton* button) { smelting.send(cards, button); }
void HeroHomeFacade::reborn(int32_t card, BitmapButton& button) {
  P10141 request;
  request.cardId = static_cast<uint32_t>(card);
  rebirth.send(request, &button);
}
void HeroHomeFacade::combine(const GoodsItemVo& soul, BitmapButton& button) {
  P10111 request;
  request.index = static_cast<uint32_t>(cardCombine.row(soul.baseId).index);
  recruitment.send(request, &button);
}
