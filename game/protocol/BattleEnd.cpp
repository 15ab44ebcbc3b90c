/*
 * Lists the messages around a battle's end and its replays; U10531 has no request.
 */
#include "game/protocol/BattleEnd.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::battleEnd>() {
  return commands<P10530, U10530, U10531, P10544, U10544, P10545, U10545, P10546, U10546, P10549, U10549>;
}
