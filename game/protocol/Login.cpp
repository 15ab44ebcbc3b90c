#include "game/protocol/Login.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::login>() {
  return commands<P1011, U1011, U1100, P1101, U1101, P1105, U1105, P1110, U1110, U1198, P1199, U1199, U9910, P10000, U10000,
                  U10001, U10002, U10003, P10090, U10090>;
}
