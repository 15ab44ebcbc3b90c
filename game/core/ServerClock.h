#pragma once
#include "runtime/core/Time.h"

// The server's time in whole seconds: set by the login sequence, advanced by a timer, 0 until then.
namespace ServerClock {
inline ServerTime now;
}  // namespace ServerClock
