/*
 * Gathers the messages on alliance membership, board and search into one family; U10801, U10802,
 * U10803 and U10806 have no request of their number.
 */
#include "game/protocol/Alliance.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::alliance>() {
  return commands<P10800, U10800, U10801, U10802, U10803, P10805, U10805, U10806, P10809, U10809, P10810, U10810, P10812, U10812,
                  P10813, U10813, P10815, U10815, P10816, U10816, P10820, U10820, P10821, U10821, P10825, U10825, P10830, U10830,
                  P10831, U10831, P10832, U10832>;
}
