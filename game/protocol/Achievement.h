/*
 * Lays out the achievement messages. Each wire passes its fields to io in the order they travel,
 * so reordering the calls changes the format.
 */
#pragma once
#include "game/protocol/Message.h"

// The achievements
using P10700 = Outgoing<10700>;
// Held in 32-bit fields but sent narrower: id goes through u16, the two flags through u8, and only
// progress through u32.
struct U10700List {
  uint32_t id = 0, isFinish = 0, isGet = 0, progress = 0;
  void wire(auto& io) { io.u16(id).u8(isFinish, isGet).u32(progress); }
};
struct U10700 : Incoming<10700> {
  uint32_t cnt = 0, maxCnt = 0;  // obtained, of all
  std::vector<U10700List> list;
  void wire(auto& io) { io.u16(cnt, maxCnt).list(list); }
};

// Achievements changed
using U10701List = U10700List;
// Shares its entries with 10700 but carries no maxCnt, so only cnt comes with a change.
struct U10701 : Incoming<10701> {
  uint32_t cnt = 0;
  std::vector<U10701List> list;
  void wire(auto& io) { io.u16(cnt).list(list); }
};

// Achievements; nothing comes of it
struct U10702List {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
struct U10702 : Incoming<10702> {
  std::vector<U10702List> list;
  void wire(auto& io) { io.list(list); }
};

// Claims an achievement's reward
struct P10710 : Outgoing<10710> {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
struct U10710 : Incoming<10710> {
  uint32_t ret = 0, id = 0;
  std::string msg;
  void wire(auto& io) { io.u8(ret).u16(id).str(msg); }
};
