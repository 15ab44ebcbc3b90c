#pragma once
#include "runtime/core/Time.h"

// The server's time in whole seconds: set by the login sequence, advanced by a timer, 0 until then.
namespace ServerClock {
inline ServerTime now;
inline int64_t left(ServerTime until) { return std::max<int64_t>(0, until - now); }    // seconds; 0: it has come
inline int64_t passed(ServerTime since) { return std::max<int64_t>(0, now - since); }  // likewise
}  // namespace ServerClock
