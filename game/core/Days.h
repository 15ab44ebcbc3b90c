#pragma once
#include "runtime/core/Time.h"

// The game's days begin at midnight in China, wherever the player is.
namespace Days {
inline constexpr uint32_t length = 86400;
constexpr uint32_t of(ServerTime moment) { return (moment.seconds + 8 * 3600) / length; }  // counted since 1970
constexpr ServerTime begin(uint32_t day) { return {day * length - 8 * 3600}; }
constexpr uint32_t passed(ServerTime moment) { return moment.seconds - begin(of(moment)).seconds; }  // seconds since midnight
}  // namespace Days
