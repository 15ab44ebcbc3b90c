/*
 * Lists the task family's messages, four requests each with its answer.
 */
#include "game/protocol/Task.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::task>() {
  return commands<P11300, U11300, P11301, U11301, P11302, U11302, P11303, U11303>;
}
