#include "game/protocol/Mail.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::mail>() {
  return commands<P10900, U10900, U10901, P10910, U10910, P10911, U10911, P10912, U10912, P10913, U10913>;
}
