/*
 * Ties the building windows to their names and keeps the number of food purchases current: two
 * game events send a request, and the reply is stored in ClientTools::stock.
 */
#include "features/city/build/CityWindows.h"

#include "features/city/build/BuildPanel.h"
#include "features/city/build/PoliticalPanel.h"
#include "features/city/build/StockPanels.h"
#include "game/core/App.h"
#include "game/core/GameEvent.h"
#include "game/goods/ClientTools.h"
#include "game/protocol/Welfare.h"
#include "game/socket/GameSocketManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/City.h"

void CityWindows::init() {
  WindowManager::bind<BuildPanel>(WindowName::BUILDLIST_VIEW);
  WindowManager::bind<FarmPanel>(WindowName::FARM_PANEL);
  WindowManager::bind<MarketPanel>(WindowName::MARKET_PANEL);
  WindowManager::bind<WareHousePanel>(WindowName::WARE_HOUSE_PANEL);
  WindowManager::bind<PoliticalPanel>(WindowName::POLITICAL_PANEL);

  // How often food can still be bought today; VIP levels grant more.
  for (const Msg<>& news : {GameEvent::GAME_START, GameEvent::VIP_UPDATE})
    App::gameBus.registerMsg(news, [] { App::socket.send(P11204()); });
  // The number is written when the reply comes in, so after a VIP change the old one stands until
  // the server has answered.
  App::socket.addCMD<U11204>(
      [](const U11204& message) { ClientTools::stock.foodPurchases = static_cast<int>(message.foodBuyCnt); });
}
