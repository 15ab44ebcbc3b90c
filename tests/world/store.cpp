/*
 * Tells of a payment, sends VIP and shop requests, opens the store and VIP windows at several tabs
 * and levels, then loads a card draw.
 */
#include "features/store/Store.h"
#include "features/store/ExtractCard.h"
#include "game/goods/GoodsUtils.h"
#include "game/protocol/Shop.h"
#include "game/protocol/Vip.h"
#include "game/socket/GameSocketManager.h"
#include "game/window/names/Store.h"
#include "tests/support/World.h"

static const World::Part store{[](World& world) {
  world.tell("pay 10003");
  App::socket.send(P11402{.lev = 1});
  for (const uint32_t good : {1, 2}) App::socket.send(P10621{.idx = good});
  for (const int tab : {CARDBAG, PROPS, RESOURCE, AVOIDWAR}) world.opens(WindowName::STORE_VIEW, tab);
  for (const int level : {1, 12}) world.opens(WindowName::VIP_VIEW, level);
  for (const int level : {2, 12}) world.opens(WindowName::VIP_GIFT_PANEL, level);
  ExtractCard::expect(WindowName::STORE_VIEW, COMMON_CARD);
  // Appends ten cards, 10010 to 10019, once the draw is expected from the store view.
  for (int card = 10010; card < 10020; ++card) ExtractCard::data.cards.push_back(GoodsUtils::getItemVoByBaseId(card));
}};
