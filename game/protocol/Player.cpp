#include "game/protocol/Player.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::player>() {
  return commands<P9996, U9996, P9997, P10005, U10005, P10010, U10010, P10019, U10019, P10020, U10020, P10021, U10021>;
}
