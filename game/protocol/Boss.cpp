/*
 * Lists the messages of both bosses: 12400 to 12420 the world boss's, 12600 to 12620 the festival
 * boss's.
 */
#include "game/protocol/Boss.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::boss>() {
  return commands<P12400, U12400, P12401, U12401, U12402, U12403, U12404, P12410, U12410, P12411, U12411, P12412, U12412, P12413,
                  U12413, P12420, U12420, P12600, U12600, P12601, U12601, P12602, U12602, U12603, P12610, U12610, P12620, U12620>;
}
