/*
 * Writes a line to the device's log with the local time to the millisecond in front.
 */
#include "game/socket/TraceSocket.h"

#include <chrono>
#include <ctime>

#include "game/platform/AneFace.h"

void traceSocketLine(const std::string& text) {
  using namespace std::chrono;
  const auto now = system_clock::now();
  const std::time_t seconds = system_clock::to_time_t(now);
  char time[16], line[32];
  std::strftime(time, sizeof time, "%H:%M:%S", std::localtime(&seconds));
  // Seven milliseconds past 14:03:09 gives "14:03:09:007"; these 12 characters fit the buffer with
  // room to spare.
  std::snprintf(line, sizeof line, "%s:%03d", time,
                static_cast<int>(duration_cast<milliseconds>(now.time_since_epoch()).count() % 1000));
  AneFace::logcat(line + ("--Socket连接-" + text));
}
