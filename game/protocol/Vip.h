#pragma once
#include "game/protocol/Message.h"

// The VIP level
using P11400 = Outgoing<11400>;
struct U11400Reward {
  uint32_t lev = 0;  // of a gift that has been claimed
  void wire(auto& io) { io.u8(lev); }
};
struct U11400 : Incoming<11400> {
  uint32_t lev = 0;
  uint32_t gold = 0;  // diamonds ever recharged
  std::vector<U11400Reward> reward;
  void wire(auto& io) { io.u8(lev).u32(gold).list(reward); }
};

// Plays the VIP effect
struct U11401 : Incoming<11401> {
  uint32_t ret = 0;
  void wire(auto& io) { io.u8(ret); }
};

// Claims the gift of a VIP level
struct P11402 : Outgoing<11402> {
  uint32_t lev = 0;
  void wire(auto& io) { io.u8(lev); }
};
using U11402 = Reply<11402>;
