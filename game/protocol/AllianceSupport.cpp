/*
 * Gathers the messages on lent heroes, donations and forge; U10838, U10850 and U10851 have no
 * request of their number.
 */
#include "game/protocol/AllianceSupport.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::allianceSupport>() {
  return commands<P10835, U10835, P10836, U10836, P10837, U10837, U10838, P10839, U10839, P10840, U10840, P10841, U10841, U10850,
                  U10851, P10860, U10860, P10861, U10861, P10862, U10862>;
}
