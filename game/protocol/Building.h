#pragma once
#include "game/protocol/Message.h"

// The city's buildings and build queues
using P10300 = Outgoing<10300>;
struct U10300BuildList {
  uint32_t id = 0;
  uint32_t baseId = 0;  // the kind; 400 to 403 walk about the city
  uint32_t type = 0, lev = 0;
  uint32_t store = 0, volume = 0;  // ready to harvest, and the most there can be
  void wire(auto& io) { io.u16(id, baseId, type).u8(lev).u32(store, volume); }
};
using U10300QueueList = WorkQueue;
struct U10300 : Incoming<10300> {
  std::vector<U10300BuildList> buildList;
  std::vector<U10300QueueList> queueList;
  void wire(auto& io) { io.list(buildList, queueList); }
};

// Buildings added or changed
struct U10301UpdateList {
  uint32_t id = 0, baseId = 0, lev = 0, store = 0, volume = 0;
  void wire(auto& io) { io.u16(id, baseId).u8(lev).u32(store, volume); }
};
struct U10301 : Incoming<10301> {
  std::vector<U10301UpdateList> updateList;
  void wire(auto& io) { io.list(updateList); }
};

// Build queues changed
using U10302QueueList = WorkQueue;
struct U10302 : Incoming<10302> {
  std::vector<U10302QueueList> queueList;
  void wire(auto& io) { io.list(queueList); }
};

// Raises a building
struct P10306 : Outgoing<10306> {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
using U10306 = Reply<10306>;

// What a building has brought in
using U10315AddList = WideRewardTuple;
struct U10315 : Incoming<10315> {
  uint32_t id = 0, x = 0, y = 0;
  std::vector<U10315AddList> addList;
  void wire(auto& io) { io.u32(id).u8(x, y).list(addList); }
};

// Harvests the farm (200) or the market (300)
struct P10320 : Outgoing<10320> {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
using U10320 = Reply<10320>;

// Buys the next build queue
using P10321 = Outgoing<10321>;
using U10321 = Reply<10321>;

// Ends what a build queue works on
struct P10322 : Outgoing<10322> {
  uint32_t queueIdx = 0;
  void wire(auto& io) { io.u8(queueIdx); }
};
using U10322 = Reply<10322>;

// Recruits for the city's barracks
struct P10323 : Outgoing<10323> {
  uint32_t type = 0;  // 1 a tenth, 2 half, 3 all of the barracks
  void wire(auto& io) { io.u16(type); }
};
using U10323 = Reply<10323>;

// The alliance's buildings and upgrade queues
using P10350 = Outgoing<10350>;
struct U10350BuildList {
  uint32_t id = 0, baseId = 0, type = 0, lev = 0, store = 0, volume = 0;
  void wire(auto& io) { io.u16(id, baseId, type).u8(lev).u32(store, volume); }
};
using U10350QueueList = WorkQueue;
struct U10350 : Incoming<10350> {
  std::vector<U10350BuildList> buildList;
  std::vector<U10350QueueList> queueList;
  void wire(auto& io) { io.list(buildList, queueList); }
};

// Alliance buildings changed
using U10351UpdateList = U10301UpdateList;
using U10351 = Like<U10301, 10351>;

// Alliance queues changed
using U10352QueueList = WorkQueue;
using U10352 = Like<U10302, 10352>;

// Raises an alliance building
struct P10353 : Outgoing<10353> {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
using U10353 = Reply<10353>;

// The player and the alliance's treasury
using P10354 = Outgoing<10354>;
struct U10354 : Incoming<10354> {
  uint32_t curVal = 0;  // given today
  uint32_t ret = 0;     // not 0: today's salary has been collected
  void wire(auto& io) { io.u32(curVal).u8(ret); }
};

// Gives to the alliance's treasury
struct P10355 : Outgoing<10355> {
  uint32_t type = 0;  // 1 silver, 2 diamonds
  uint32_t val = 0;
  void wire(auto& io) { io.u8(type).u32(val); }
};
using U10355 = Reply<10355>;

// Collects the alliance's salary
using P10356 = Outgoing<10356>;
using U10356 = Reply<10356>;

// Recruits for the alliance's barracks
struct P10357 : Outgoing<10357> {
  uint32_t type = 0;  // 1 a tenth, 2 half, 3 all of the barracks
  void wire(auto& io) { io.u8(type); }
};
using U10357 = Reply<10357>;
