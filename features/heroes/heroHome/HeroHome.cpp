#include "features/heroes/heroHome/HeroHome.h"

#include "features/heroes/heroHome/HeroHomeRefiningAlertView.h"
#include "features/heroes/heroHome/HeroHomeView.h"
#include "features/heroes/heroInfo/HeroInfoView.h"
#include "features/heroes/rebornAlert/RebornAlertView.h"
#include "game/core/GameEvent.h"
#include "game/goods/GoodsUtils.h"
#include "game/protocol/Growth.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

void HeroHomeFacade::init() {
  WindowManager::bind<HeroHomeView>(WindowName::HEROHOME_VIEW);
  WindowManager::bind<HeroHomeRefiningAlertView>(WindowName::HEROHOME_REFINING_ALERT_VIEW);
  WindowManager::bind<HeroInfoView>(WindowName::HEROS_INFO_VIEW);
  WindowManager::bind<RebornAlertView>(WindowName::REBORNALERT_PANEL);

  App::gameBus.registerMsg(GameEvent::BAG_UPDATE, [] {
    if (dataManager.grown()) Message::show("当前武将府武将超过上限，将无法获得新的武将，请及时清理。");
  });
  App::socket.addCMD<U10115>([](const U10115& reply) { Message::show(reply.msg, static_cast<int>(reply.ret)); });
  App::socket.addCMD<U10141>([](const U10141& reply) { Message::show(reply.msg, static_cast<int>(reply.ret)); });
  App::socket.addCMD<U10111>([](const U10111& reply) {
    Message::show(reply.msg, static_cast<int>(reply.ret));
    if (reply.ret != 1) return;
    const Ref<GoodsItemVo> hero = GoodsUtils::getItemVoByBaseId(static_cast<int32_t>(reply.baseId));
    WindowManager::openWindow(WindowName::COMBINE_SUCCEED_VIEW, hero);
  });
}
