/*
 * Lists the messages of two id ranges, 119xx and 121xx, as one family for the command table.
 */
#include "game/protocol/Daily.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::daily>() {
  return commands<P11900, U11900, P11901, U11901, P11902, U11902, P11903, U11903, P11904, U11904, P11905, U11905, P11906, U11906,
                  P12100, U12100, P12101, U12101, P12102, U12102>;
}
