/*
 * Lists the achievement messages, requests and answers, as one family's commands.
 */
#include "game/protocol/Achievement.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::achievement>() {
  return commands<P10700, U10700, U10701, U10702, P10710, U10710>;
}
