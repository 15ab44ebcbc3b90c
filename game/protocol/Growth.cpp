#include "game/protocol/Growth.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::growth>() {
  return commands<P10110, U10110, P10111, U10111, P10112, U10112, P10113, U10113, P10115, U10115, P10117, U10117, P10120, U10120,
                  P10121, U10121, P10122, U10122, P10123, U10123, P10124, U10124, P10130, U10130, P10131, U10131, P10132, U10132,
                  P10133, U10133, P10140, U10140, P10141, U10141, P10142, U10142, P12000, U12000, P12001, U12001>;
}
