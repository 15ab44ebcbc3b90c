/*
 * Lists the treasure messages; P11803 and U11810 stand without a counterpart.
 */
#include "game/protocol/TreasurePlunder.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::treasurePlunder>() {
  return commands<P11800, U11800, P11801, U11801, P11803, P11805, U11805, U11810>;
}
