/*
 * Lists the messages of the side adventures in pairs of request and answer, except U12901, which
 * has no request.
 */
#include "game/protocol/SideAdventures.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::sideAdventures>() {
  return commands<P11600, U11600, P11605, U11605, P11606, U11606, P12700, U12700, P12701, U12701, P12702, U12702, P12703, U12703,
                  P12704, U12704, P12900, U12900, U12901, P12910, U12910, P12920, U12920, P12930, U12930>;
}
