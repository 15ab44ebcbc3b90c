/*
 * Lists the messages of a running battle; only P10525 is outgoing.
 */
#include "game/protocol/BattlePlay.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::battlePlay>() {
  return commands<U10513, U10521, U10522, U10523, P10525, U10526, U10527, U10528, U10529>;
}
