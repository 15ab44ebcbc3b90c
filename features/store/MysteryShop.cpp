/*
 * Keeps the client's copy of the stall and sends the two requests that can alter it, a filling and
 * a purchase. A purchase carries nothing but a slot index, so it is turned away while a filling is
 * under way, and a filling is turned away while either runs. A stall that comes from the server
 * replaces the copy whole and is announced on the game bus; a successful purchase flags one good
 * and announces its slot.
 */
#include "features/store/MysteryShop.h"

#include <algorithm>

#include "features/store/MysteryShopPanel.h"
#include "game/goods/ClientTools.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Store.h"

using namespace MysteryShopMsg;

namespace {
constexpr const char* busy = "店家正忙，请稍候再试！";

// A purchase names a place on the stall, whatever lies there by then: no filling comes before it, or between two of them.
Request<P10603, U10603> filling;

// The slot comes from the request, as the reply is not read. If the present stall has no such
// slot, nothing is flagged or announced.
void bought(const U10604&, const P10604& asked) {
  auto& goods = MysteryShopFacade::dataManager.goods;
  const auto good = std::ranges::find(goods, asked.index, &U10601Items::index);
  if (good == goods.end()) return;
  good->flag = 1;
  App::gameBus.sendMsg(MYSTERY_BUY_SUCCESS, static_cast<int>(asked.index));
}
}  // namespace

Request<P10604, U10604> MysteryShopFacade::purchase{{.succeeded = bought, .anyButZero = true, .quiet = true}};

// When busy, the countdown's own filling is dropped silently; one that the player asked for is
// answered.
void MysteryShopFacade::refresh(Refresh how, BitmapButton* button) {
  if (!filling && !purchase) return void(filling.send({.flag = static_cast<uint32_t>(how)}, button));
  if (how != WHEN_DUE) Message::show(busy);
}

void MysteryShopFacade::buy(const U10601Items& good, BitmapButton& button) {
  if (filling) return Message::show(busy);
  if (ClientTools::canBuy(good.price, static_cast<int>(good.priceType))) purchase.send({.index = good.index}, &button);
}

void MysteryShopFacade::init() {
  App::socket.addCMD<U10601>([](const U10601& stall) {
    dataManager.nextTime = stall.nextTime, dataManager.goods = stall.items;
    App::gameBus.sendMsg(MYSTICAL_STOP_UPDATE);
  });
  WindowManager::bind<MysteryShopPanel>(WindowName::SHOP_VIEW);
}
