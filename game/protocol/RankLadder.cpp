#include "game/protocol/RankLadder.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::rankLadder>() {
  return commands<P11700, U11700, P11701, U11701, P11702, U11702, P11703, U11703, P11704, U11704, P11705, U11705, P11706, U11706,
                  U11707, P11710, U11710>;
}
