/*
 * Tells the world of a conquest, sends a campaign request, then opens the wipe-out view on a
 * hand-built result of twelve fights.
 */
#include "game/window/names/Match.h"
#include "game/protocol/BattleStart.h"
#include "game/protocol/Campaign.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/TypeCodes.h"
#include "tests/support/World.h"

static const World::Part match{[](World& world) {
  world.tell("conquer 1107");  // more chapters than the list can show at once
  App::socket.send(P10410{.id = 1, .type = 1, .star = 10});
  U10509 sweep{.ret = 1};
  for (int fight = 0; fight < 12; ++fight) sweep.resultList.push_back({3, world.amount(123456), world.amount(9876)});
  // Only the first fight gets drops, seven with ids 10001 to 10007; front() relies on the loop
  // above.
  for (uint32_t drop = 0; drop < 7; ++drop) sweep.resultList.front().dropList.push_back({GoodsType::ITEM, 10001 + drop, 1, 1});
  world.opens(WindowName::MATCH_WIPE_OUT_VIEW, sweep);
}};
