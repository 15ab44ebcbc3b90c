/*
 * Lists the bag's messages; U10101 to U10103 have no request.
 */
#include "game/protocol/Bag.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::bag>() {
  return commands<P10100, U10100, U10101, U10102, U10103, P10106, U10106, P10107, U10107, P10114, U10114>;
}
