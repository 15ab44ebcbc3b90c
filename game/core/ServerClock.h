#pragma once
#include <string>

#include "runtime/core/Time.h"

// The server's time in whole seconds: set by the login sequence, advanced by a timer, 0 until then.
namespace ServerClock {
inline ServerTime now;
std::string timeLeft(ServerTime until);  // "1天1时", "5分3秒"; empty when nothing is left
}  // namespace ServerClock
