#include "game/goods/GoodsFacade.h"

#include "game/core/App.h"
#include "game/core/GameEvent.h"
#include "game/goods/BagController.h"
#include "game/goods/CardBook.h"
#include "game/protocol/Bag.h"
#include "game/socket/GameSocketManager.h"

void GoodsFacade::init() {
  App::gameBus.registerMsg(GameEvent::GAME_START, [] { App::socket.send(P10100()), App::socket.send(P10114()); });
  App::socket.addCMD<U10100>(BagController::onBag);
  App::socket.addCMD<U10101>(BagController::onAdd);
  App::socket.addCMD<U10102>(BagController::onDelete);
  App::socket.addCMD<U10103>(BagController::onUpdate);
  App::socket.addCMD<U10114>(CardBookController::onCardBook);
}
