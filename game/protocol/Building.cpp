/*
 * Lists the building messages, both directions, for CommandCollector::all() to gather; a message
 * left out here is refused as not found.
 */
#include "game/protocol/Building.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::building>() {
  return commands<P10300, U10300, U10301, U10302, P10306, U10306, U10315, P10320, U10320, P10321, U10321, P10322, U10322, P10323,
                  U10323, P10350, U10350, U10351, U10352, P10353, U10353, P10354, U10354, P10355, U10355, P10356, U10356, P10357,
                  U10357>;
}
