/*
 * Turns spans of seconds and server moments into text. Spans are split by division and remainder
 * alone; moments first pass through local(), so their dates follow the device's time zone.
 */
#include "game/core/DateUtil.h"

#include <algorithm>
#include <array>
#include <chrono>
#include <ctime>

#include "game/core/ServerClock.h"
#include "game/core/StringTool.h"

namespace {
using StringTool::changeTxt;

// Pads to at least two digits: 5 gives "05", 123 stays "123".
std::string formatTime(int64_t number) { return (number < 10 ? "0" : "") + std::to_string(number); }

std::tm local(ServerTime moment) {
  const std::time_t seconds = moment.seconds;
  std::tm parts{};
  localtime_r(&seconds, &parts);
  return parts;
}
}  // namespace

// Hours are not wrapped into days: 90061 gives "25:01:01".
std::string DateUtil::clockString(int64_t seconds) { return formatTime(seconds / 3600) + ":" + minutesAndSeconds(seconds); }
std::string DateUtil::daysAndTime(int64_t seconds) {
  return (seconds >= 86400 ? std::to_string(seconds / 86400) + "天" : "") + clockString(seconds % 86400);
}
std::string DateUtil::minutesAndSeconds(int64_t seconds) {
  return formatTime(seconds / 60 % 60) + ":" + formatTime(seconds % 60);
}

// The hours are left out when zero, the days never: 90000 gives "1天1时", 3599 gives "0天".
std::string DateUtil::secondToDayStr(int64_t seconds) {
  const int64_t hours = seconds / 3600 % 24;
  return hours ? changeTxt("{0}天{1}时", seconds / 86400, hours) : changeTxt("{0}天", seconds / 86400);
}

// The early returns take the spans that one or two units can tell, so maxShow counts only for the
// rest. 3661 gives "1时1分1秒" with 3 and "1时1分" with 2.
std::string DateUtil::secondToNewStr(int64_t seconds, int maxShow) {
  const int64_t d = seconds / 86400, h = seconds / 3600 % 24, m = seconds / 60 % 60, s = seconds % 60;
  if (!d && !h && !m) return s ? changeTxt("{0}秒", s) : "00:00秒";
  if (!d && !h) return s ? changeTxt("{0}分{1}秒", m, s) : changeTxt("{0}分钟", m);
  if (!d && !s) return m ? changeTxt("{0}时{1}分", h, m) : changeTxt("{0}小时", h);
  // Without minutes, a span of days also drops its seconds: 86405 gives "1天".
  if (d && !m) return h ? changeTxt("{0}天{1}时", d, h) : changeTxt("{0}天", d);
  if (maxShow == 2) return d ? changeTxt("{0}天{1}时", d, h) : changeTxt("{0}时{1}分", h, m);
  if (maxShow == 3) return d ? changeTxt("{0}天{1}时{2}分", d, h, m) : changeTxt("{0}时{1}分{2}秒", h, m, s);
  return changeTxt("{0}天{1}时{2}分{3}秒", d, h, m, s);
}

std::string DateUtil::secondToStr(ServerTime day) {
  // tm_year counts from 1900 and tm_mon from 0, hence the additions.
  const std::tm parts = local(day);
  return std::to_string(parts.tm_year + 1900) + "-" + formatTime(parts.tm_mon + 1) + "-" + formatTime(parts.tm_mday);
}

std::string DateUtil::monthOf(ServerTime day) {
  using namespace std::chrono;
  const std::tm parts = local(day);
  // The calendar finds the month's last day, leap years included: 29 for February 2028.
  const year_month_day_last end = year(parts.tm_year + 1900) / (parts.tm_mon + 1) / last;
  return changeTxt("{0}-{1}-1 到 {0}-{1}-{2}", parts.tm_year + 1900, formatTime(parts.tm_mon + 1),
                   static_cast<unsigned>(end.day()));
}

std::string DateUtil::timeSpan4(ServerTime end) { return minutesAndSeconds(ServerClock::left(end)); }

std::string DateUtil::toStringToYMDHMS(ServerTime moment) {
  const std::tm parts = local(moment);
  return changeTxt("{0}年{1}月{2}日", parts.tm_year + 1900, parts.tm_mon + 1, parts.tm_mday) + formatTime(parts.tm_hour) + ":" +
         formatTime(parts.tm_min);
}
