/*
 * Gathers the notice board, activity, shop and wheel messages into one family; U9922, U12803 and
 * U12810 have no request of their number.
 */
#include "game/protocol/Activity.h"

#include "game/protocol/Command.h"

template <>
Commands messagesOf<Family::activity>() {
  return commands<P9920, U9920, P9921, U9921, U9922, P9923, U9923, P9930, U9930, P12800, U12800, P12801, U12801, P12802, U12802,
                  U12803, P12805, U12805, U12810, P12811, U12811, P12812, U12812, P12813, U12813, P12814, U12814>;
}
