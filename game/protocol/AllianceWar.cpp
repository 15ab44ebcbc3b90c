/*
 * Gathers the alliance war messages into one family; each request stands beside the incoming
 * message of the same number.
 */
#include "game/protocol/AllianceWar.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::allianceWar>() {
  return commands<P13000, U13000, P13001, U13001, P13002, U13002, P13003, U13003, P13009, U13009, P13010, U13010, P13011, U13011,
                  P13012, U13012, P13013, U13013, P13020, U13020, P13022, U13022, P13050, U13050, P13051, U13051, P13052, U13052>;
}
