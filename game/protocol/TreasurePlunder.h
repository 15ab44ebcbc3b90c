#pragma once
#include "game/protocol/Message.h"

// The attempts at treasures left today
using P11800 = Outgoing<11800>;
struct U11800 : Incoming<11800> {
  uint32_t cnt = 0;
  ServerTime ts;  // one more from then on
  uint32_t dayBuyNum = 0;
  void wire(auto& io) { io.u8(cnt).u32(ts).u8(dayBuyNum); }
};

// Players who may be plundered
using P11801 = Outgoing<11801>;
struct U11801List {
  PlayerId player;
  std::string name, clanName;
  uint32_t lev = 0, fight = 0, honor = 0;
  void wire(auto& io) { io.part(player).str(name, clanName).u8(lev).u32(fight, honor); }
};
struct U11801 : Incoming<11801> {
  std::vector<U11801List> list;
  void wire(auto& io) { io.list(list); }
};

// Buys attempts; there is no reply
using P11803 = Outgoing<11803>;

// Plunders a rival
struct P11805 : Outgoing<11805> {
  PlayerId player;
  uint32_t chipId = 0;  // the treasure chip wanted
  void wire(auto& io) { io.part(player).u32(chipId); }
};
using U11805 = Reply<11805>;

// The coming battle leads back to the treasures
struct U11810 : Incoming<11810> {
  uint32_t ret = 0;
  void wire(auto& io) { io.u8(ret); }
};
