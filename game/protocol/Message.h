#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "runtime/core/Time.h"

using Amount = int64_t;  // of whatever is counted: 32 bits without a sign on the wire, and differences may be negative
constexpr Amount remaining(Amount most, Amount used) { return std::max<Amount>(0, most - used); }

// What the server sends (U...) and what the client sends (P...). A message states its fields once, in wire order: reading,
// writing, the log and the tests all walk that one list.
template <uint16_t Id>
struct Incoming {
  static constexpr char direction = 'U';
  static constexpr uint16_t commandId = Id;
  void wire(auto&) {}
};

template <uint16_t Id>
struct Outgoing {
  static constexpr char direction = 'P';
  static constexpr uint16_t commandId = Id;
  void wire(auto&) {}
};

// The same message under a second id: who takes the first takes it too.
template <class Twin, uint16_t Id>
struct Like : Twin {
  static constexpr uint16_t commandId = Id;
};

// The common answer to a request: 1 is success as a rule, the text is for the player.
template <uint16_t Id>
struct Reply : Incoming<Id> {
  uint32_t ret = 0;
  std::string msg;
  void wire(auto& io) { io.u8(ret).str(msg); }
};

// Who a player or an alliance is: on merged servers two may have the same id.
template <class Of>
struct Identity {
  uint32_t id = 0;
  std::string platform;
  uint32_t srvId = 0;
  auto operator<=>(const Identity&) const = default;
  explicit operator bool() const { return id; }  // is there one
  void wire(auto& io) { io.u32(id).str(platform).u16(srvId); }
};
using PlayerId = Identity<struct Player>;
using ClanId = Identity<struct Clan>;

// A request about another player.
template <uint16_t Id>
struct PlayerRequest : Outgoing<Id> {
  PlayerId player;
  void wire(auto& io) { io.part(player); }
};

// Records that many messages carry, there under names of their own.

// The values of an item (type 10) are its base id, level and count; otherwise the first is an amount.
struct RewardTuple {
  uint32_t type = 0, val1 = 0, val2 = 0, val3 = 0;
  void wire(auto& io) { io.u8(type).u32(val1).u16(val2, val3); }
};
struct WideRewardTuple : RewardTuple {
  void wire(auto& io) { io.u8(type).u32(val1, val2, val3); }
};

struct WornEquip {
  uint32_t id = 0, baseId = 0;
  uint32_t type = 0;  // the slot: 3 weapon, 4 armour, 5 ornament, 6 book, 7 treasure, 8 mount
  uint32_t lev = 0, extLev = 0, quality = 0;
  void wire(auto& io) { io.u32(id, baseId).u8(type, lev, extLev, quality); }
};

// Codes 101 to 105 are polish results that wait: "p_attr" the amount, "p_star" its stars.
struct ExtraValue {
  uint32_t name = 0, value = 0;
  std::string str;
  void wire(auto& io) { io.u8(name).u32(value).str(str); }
};

struct ActiveUnion {
  uint32_t unionIdx = 0;
  void wire(auto& io) { io.u32(unionIdx); }
};

struct WorkQueue {
  uint32_t idx = 0, open = 0, canUse = 0;
  ServerTime ts;  // until when it works, 0 when idle
  void wire(auto& io) { io.u8(idx, open, canUse).u32(ts); }
};
