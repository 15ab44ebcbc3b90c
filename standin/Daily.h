#pragma once
#include "standin/Realm.h"

namespace standin {

// How often something has been done today.
struct Daily {
  uint32_t day = 0, count = 0;
  uint32_t done(Realm& realm) const { return day == realm.today() ? count : 0; }
  void doAgain(Realm& realm) { *this = {realm.today(), done(realm) + 1}; }
  void wire(auto& io) { io.u32(day, count); }
};

}  // namespace standin
