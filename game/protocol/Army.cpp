/*
 * Gathers the army family's message types into its Commands; U11505 has no request.
 */
#include "game/protocol/Army.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::army>() {
  return commands<P11500, U11500, P11501, U11501, P11502, U11502, P11503, U11503, U11505, P11590, U11590, P12300, U12300, P12301,
                  U12301>;
}
