/*
 * Lists the troop technology messages: 10200 to 10220 the city's, 10250 onwards the alliance's.
 */
#include "game/protocol/Arsenal.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::arsenal>() {
  return commands<P10200, U10200, P10201, U10201, P10202, U10202, P10204, U10204, P10220, U10220, P10250, U10250, P10251, U10251,
                  P10252, U10252>;
}
