#pragma once
#include "game/protocol/Message.h"

// The city's troop technology
using P10200 = Outgoing<10200>;
struct U10200List {
  uint32_t type = 0, lev = 0;
  void wire(auto& io) { io.u16(type).u8(lev); }
};
using U10200Queue = WorkQueue;
struct U10200 : Incoming<10200> {
  std::vector<U10200List> list;
  std::vector<U10200Queue> queue;
  void wire(auto& io) { io.list(list, queue); }
};

// Raises a troop technology
struct P10201 : Outgoing<10201> {
  uint32_t troop = 0;
  void wire(auto& io) { io.u16(troop); }
};
using U10201 = Reply<10201>;

// Advances a hero's troop
struct P10202 : Outgoing<10202> {
  uint32_t id = 0, troop = 0, toTroop = 0;
  void wire(auto& io) { io.u32(id).u16(troop, toTroop); }
};
using U10202 = Reply<10202>;

// Ends the cool-down of the arsenal's queue
struct P10204 : Outgoing<10204> {
  uint32_t queueIdx = 0;
  void wire(auto& io) { io.u16(queueIdx); }
};
using U10204 = Reply<10204>;

// Takes a hero's troop back to its beginnings
struct P10220 : Outgoing<10220> {
  uint32_t id = 0, troop = 0;
  void wire(auto& io) { io.u32(id).u16(troop); }
};
using U10220 = Reply<10220>;

// The alliance's troop technology
using P10250 = Outgoing<10250>;
struct U10250List {
  uint32_t troop = 0;
  uint32_t tech = 0;  // 1 troop strength, else attack
  uint32_t lev = 0;
  void wire(auto& io) { io.u16(troop, tech).u8(lev); }
};
using U10250Queue = WorkQueue;
struct U10250 : Incoming<10250> {
  std::vector<U10250List> list;
  std::vector<U10250Queue> queue;
  void wire(auto& io) { io.list(list, queue); }
};

// Raises an alliance technology
struct P10251 : Outgoing<10251> {
  uint32_t troop = 0, tech = 0;
  void wire(auto& io) { io.u16(troop).u8(tech); }
};
using U10251 = Reply<10251>;

// Ends the cool-down of the alliance's queue
struct P10252 : Outgoing<10252> {
  uint32_t queueIdx = 0;
  void wire(auto& io) { io.u16(queueIdx); }
};
using U10252 = Reply<10252>;
