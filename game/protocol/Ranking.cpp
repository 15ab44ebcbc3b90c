#include "game/protocol/Ranking.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::ranking>() {
  return commands<P11101, U11101, P11103, U11103, P11106, U11106, P11107, U11107, P11108, U11108, P11109, U11109, P11110, U11110,
                  P11120, U11120, P11121, U11121, P11122, U11122, P11123, U11123>;
}
