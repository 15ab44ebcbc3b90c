/*
 * Puts the time left until a server time into words with the two largest units that fit, rounded
 * down; nothing once that time has come.
 */
#include "game/core/ServerClock.h"

std::string ServerClock::timeLeft(ServerTime until) {
  const int64_t left = until - now;
  if (left <= 0) return {};
  constexpr struct {
    int64_t seconds;
    const char* name;
  } units[] = {{86400, "天"}, {3600, "时"}, {60, "分"}, {1, "秒"}};
  for (int i = 0; i < 3; ++i) {
    if (left < units[i].seconds) continue;
    // 7325 s gives 2时, and of the remaining 125 s 2分; the last 5 s are dropped.
    return std::to_string(left / units[i].seconds) + units[i].name +
           std::to_string(left % units[i].seconds / units[i + 1].seconds) + units[i + 1].name;
  }
  return std::to_string(left) + "秒";
}
