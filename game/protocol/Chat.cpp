/*
 * Lists the chat messages that CommandCollector can find and decode.
 */
#include "game/protocol/Chat.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::chat>() {
  return commands<P9900, U9900, P9901, U9901, U9902, U9903, P9905, U9905, U9916>;
}
