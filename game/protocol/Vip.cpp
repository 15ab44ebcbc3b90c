/*
 * Lists the VIP messages; U11401 is the one without a request.
 */
#include "game/protocol/Vip.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::vip>() {
  return commands<P11400, U11400, U11401, P11402, U11402>;
}
