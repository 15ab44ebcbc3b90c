#pragma once
#include <cstdint>
#include <string>

#include "runtime/core/Time.h"

// Spans of seconds and moments as the screens write them.
namespace DateUtil {
std::string clockString(int64_t seconds);                      // "01:02:03", hours without end
std::string daysAndTime(int64_t seconds);                      // "3天01:02:03"
std::string minutesAndSeconds(int64_t seconds);                // "02:03", whole hours left out
std::string secondToDayStr(int64_t seconds);                   // "1天1时"
std::string secondToNewStr(int64_t seconds, int maxShow = 3);  // "1时1分1秒"; maxShow: the most units
std::string secondToStr(ServerTime day);                       // "2026-12-22", as the device counts days
std::string monthOf(ServerTime day);                           // "2026-12-1 到 2026-12-31", likewise

std::string timeSpan4(ServerTime end);  // left until then: "02:03"

std::string toStringToYMDHMS(ServerTime moment);  // "2026年12月22日19:05"
}  // namespace DateUtil
