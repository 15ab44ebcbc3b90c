/*
 * Lists the shop family's messages; U10602, U10617 and U10699 have no request of the same number,
 * while the others come in pairs.
 */
#include "game/protocol/Shop.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::shop>() {
  return commands<P10601, U10601, U10602, P10603, U10603, P10604, U10604, P10610, U10610, P10611, U10611, U10617, P10618, U10618,
                  P10619, U10619, P10620, U10620, P10621, U10621, P10630, U10630, P10631, U10631, P10635, U10635, P10640, U10640,
                  P10641, U10641, P10642, U10642, P10650, U10650, P10651, U10651, U10699>;
}
