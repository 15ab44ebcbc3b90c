/*
 * Lists the welfare family's messages; each request here has an answer of the same number, either
 * data or a Reply.
 */
#include "game/protocol/Welfare.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::welfare>() {
  return commands<P11200, U11200, P11201, U11201, P11202, U11202, P11203, U11203, P11204, U11204, P11205, U11205, P11206, U11206,
                  P11210, U11210, P11211, U11211, P11212, U11212, P11215, U11215, P11220, U11220>;
}
