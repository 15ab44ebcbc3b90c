#pragma once
#include "game/protocol/Activity.h"
#include "game/tables/Activity.h"
#include "standin/Realm.h"

namespace standin {

// One run of an activity. They come and go by themselves, each in a rhythm of its own.
struct Course {
  uint32_t subId = 0;  // another one each time; 0 while it rests
  uint32_t subType = 0, group = 0;
  ServerTime from, until;
  void wire(auto& io) { io.u32(subId, subType, group, from, until); }
};
const Course* running(Realm& realm, uint32_t subType);  // null while it rests

void charged(Player& player, uint32_t diamonds);  // a recharge: some of them reward it

}  // namespace standin
