#include "features/growth/troopAdvance/TroopAdvance.h"

#include "features/growth/troopAdvance/TroopAdvanceView.h"
#include "game/goods/BagManager.h"
#include "game/protocol/Arsenal.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

Ref<GoodsItemVo> TroopAdvanceDataManager::heroVo() const { return bagManager.heroDic.get(currentChooseHero); }

// Who has been sent to gain levels first comes back to what he has chosen.
void TroopAdvanceDataManager::choose(int32_t hero) {
  if (std::exchange(currentChooseHero, hero) != hero) currentChooseAdvance = 0;
}

void TroopAdvanceFacade::init() {
  WindowManager::bind<TroopAdvanceView>(WindowName::TROOP_ADVANCED_VIEW);
  App::socket.addCMD<U10202>([](const U10202& reply) {
    Message::show(reply.msg, static_cast<int>(reply.ret));
    App::gameBus.sendMsg(TroopAdvanceMsg::PANEL_UPDATE);
  });
  App::socket.addCMD<U10220>([](const U10220& reply) { Message::show(reply.msg, static_cast<int>(reply.ret)); });
}

void TroopAdvanceRequest::requestAdvance(const GoodsItemVo& hero, int toTroop) {
  P10202 request;
  request.id = hero.id, request.troop = hero.subTroop(), request.toTroop = toTroop;
  App::socket.send(request);
}

void TroopAdvanceRequest::requestReborn(int32_t id, int troop) {
  P10220 request;
  request.id = id, request.troop = troop;
  App::socket.send(request);
}
