/*
 * Lists the friends' messages for the command table, including those the server sends unasked,
 * such as U11001.
 */
#include "game/protocol/Friend.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::friends>() {
  return commands<P11000, U11000, U11001, P11010, U11010, U11011, P11012, U11012, P11013, U11013, U11014, U11015, P11020, U11020,
                  P11021, U11021, U11022, P11030, U11030, P11031, U11031, U11032>;
}
