#include "features/store/MysteryShop.h"

#include <algorithm>

#include "features/store/MysteryShopPanel.h"
#include "game/core/GameManager.h"
#include "game/core/ServerClock.h"
#include "game/goods/ClientTools.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

using namespace MysteryShopMsg;

namespace {
constexpr int64_t patience = 10;  // seconds before a filling that is due is asked for again
}  // namespace

void MysteryShopFacade::refresh(Refresh how) {
  if (how == WHEN_DUE && ServerClock::now - manager.asked < patience) return;
  manager.asked = ServerClock::now;
  App::socket.send(P10603{.flag = static_cast<uint32_t>(how)});
}

void MysteryShopFacade::buy(const U10601Items& good) {
  if (manager.bought >= 0 || !ClientTools::canBuy(static_cast<int>(good.price), static_cast<int>(good.priceType))) return;
  manager.bought = static_cast<int>(good.index);
  App::socket.send(P10604{.index = good.index});
}

void MysteryShopFacade::bought(const U10604& reply) {
  const int slot = std::exchange(manager.bought, -1);
  if (!reply.ret) return Message::show(reply.msg);
  const auto good = std::ranges::find(manager.goods, static_cast<uint32_t>(slot), &U10601Items::index);
  if (good == manager.goods.end()) return;
  good->flag = 1;
  App::gameBus.sendMsg(MYSTERY_BUY_SUCCESS, slot);
}

void MysteryShopFacade::init() {
  App::socket.addCMD<U10601>([](const U10601& stall) {
    manager.nextTime = stall.nextTime, manager.goods = stall.items;
    App::gameBus.sendMsg(MYSTICAL_STOP_UPDATE);
  });
  App::socket.addCMD<U10603>([](const U10603& reply) { Message::show(reply.msg); });
  App::socket.addCMD<U10604>(&MysteryShopFacade::bought);
  WindowManager::bind<MysteryShopPanel>(WindowName::SHOP_VIEW);
}
