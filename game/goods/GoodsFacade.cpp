#include "game/goods/GoodsFacade.h"

#include "game/core/App.h"
#include "game/core/GameEvent.h"
#include "game/goods/BagControler.h"
#include "game/goods/MallManager.h"
#include "game/protocol/Bag.h"
#include "game/socket/GameSocketManager.h"

void GoodsFacade::init() {
  App::gameBus.registerMsg(GameEvent::GAME_START, [] { App::socket.send(P10100()), App::socket.send(P10114()); });
  App::socket.addCMD<U10100>(BagControler::onBag);
  App::socket.addCMD<U10101>(BagControler::onAdd);
  App::socket.addCMD<U10102>(BagControler::onDelete);
  App::socket.addCMD<U10103>(BagControler::onUpdate);
  App::socket.addCMD<U10114>(MallControler::onCardBook);
}
