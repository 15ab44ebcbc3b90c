#pragma once
#include <algorithm>

#include "game/core/Days.h"
#include "standin/Realm.h"

namespace standin {

// How often something has been done today.
struct Daily {
  uint32_t day = 0, count = 0;
  uint32_t done(Realm& realm) const { return day == realm.today() ? count : 0; }
  void doAgain(Realm& realm) { *this = {realm.today(), done(realm) + 1}; }
  void wire(auto& io) { io.u32(day, count); }
};

// 1970 began with a Thursday.
constexpr uint32_t weekday(ServerTime moment) { return (Days::of(moment) + 4) % 7; }
// The next time that it is so many seconds after midnight on one of these days.
constexpr ServerTime nextOn(std::initializer_list<uint32_t> weekdays, uint32_t second, ServerTime now) {
  ServerTime next{Days::begin(Days::of(now)).seconds + second};
  while (next <= now || std::ranges::find(weekdays, weekday(next)) == weekdays.end()) next.seconds += Days::length;
  return next;
}

}  // namespace standin
