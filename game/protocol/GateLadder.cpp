/*
 * Lists the gate ladder's messages and the tower's as one family; each id needs its own entry,
 * even where layouts are shared.
 */
#include "game/protocol/GateLadder.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::gateLadder>() {
  return commands<P12200, U12200, P12201, U12201, P12202, U12202, P12204, U12204, P12205, U12205, P12206, U12206, P12207, U12207,
                  P12208, U12208, P12500, U12500, P12501, U12501, P12502, U12502, P12504, U12504, P12505, U12505, P12506, U12506,
                  P12507, U12507, P12508, U12508>;
}
