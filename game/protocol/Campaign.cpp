/*
 * Lists the campaign's messages for the command table; an unlisted id cannot be decoded.
 */
#include "game/protocol/Campaign.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::campaign>() {
  return commands<P10400, U10400, P10401, U10401, P10402, U10402, U10405, P10410, U10410, P10411, U10411>;
}
