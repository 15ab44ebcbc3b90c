#include "features/forging/armoury/Armoury.h"

#include "features/forging/armoury/ForgingReginingAlertView.h"
#include "features/forging/armoury/ForgingView.h"
#include "game/goods/GoodsUtils.h"
#include "game/protocol/Growth.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

void ArmouryFacade::init() {
  WindowManager::bind<ForgingView>(WindowName::FORGING_VIEW);
  WindowManager::bind<ForgingReginingAlertView>(WindowName::FORING_REFINING_ALERT_VIEW);

  App::socket.addCMD<U10122>([](const U10122& reply) {
    Message::show(reply.msg, static_cast<int>(reply.ret));
    if (reply.ret != 1) return;
    const Ref<GoodsItemVo> made = GoodsUtils::getItemVoByBaseId(static_cast<int32_t>(reply.baseId));
    WindowManager::openWindow(WindowName::COMBINE_SUCCEED_VIEW, made);
  });
  App::socket.addCMD<U10117>([](const U10117& reply) { Message::show(reply.msg, static_cast<int>(reply.ret)); });
  App::socket.addCMD<U10142>([](const U10142& reply) { Message::show(reply.msg, static_cast<int>(reply.ret)); });
}

AssetManagerNew& ArmouryFacade::assetsManager() {
  static auto& manager = *new AssetManagerNew;
  return manager;
}
