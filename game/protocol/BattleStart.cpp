/*
 * Lists the messages that set up, start and steer a battle; U10510 has no request.
 */
#include "game/protocol/BattleStart.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::battleStart>() {
  return commands<P10505, U10505, P10506, U10506, P10508, U10508, P10509, U10509, U10510, P10511, U10511, P10515, U10515, P10516,
                  U10516, P10518, U10518, P10519, U10519>;
}
