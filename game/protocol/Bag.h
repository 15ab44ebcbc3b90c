/*
 * Describes the messages that carry the bag: its whole contents, then additions, removals and
 * changes, besides items shown in chat and the kinds ever owned. Each struct with fields hands
 * them to io in wire(), and the order and widths of those calls are the message layout, so neither
 * may change on one side of the connection alone. Lists nest, with each element type describing
 * itself in its own wire(). The full, added and changed lists share U10100Items, so an edit to it
 * alters all three messages.
 */
#pragma once
#include "game/protocol/Message.h"

// The whole bag
using P10100 = Outgoing<10100>;
struct U10100PolishAttr {
  uint32_t type = 0;  // 1 troops, 2 attack, 3 defence, 4 critical, 5 block
  uint32_t value = 0, star = 0;
  void wire(auto& io) { io.u8(type).u32(value).u8(star); }
  // Equal only when type, value and star all match; a field added later joins the comparison by
  // itself.
  bool operator==(const U10100PolishAttr&) const = default;
};
using U10100Extra = ExtraValue;
struct U10100Items {
  uint32_t id = 0, baseId = 0;
  std::string name;
  uint32_t lev = 0;
  uint32_t extLev = 0;  // advance level of a hero, refine level of an equipment
  uint32_t starLev = 0, quality = 0, num = 0;
  uint32_t hasSoul = 0;   // experience gathered for the next level
  uint32_t subTroop = 0;  // 0 the item table's own
  uint32_t hpMax = 0, atk = 0, def = 0, critpoint = 0, blockpoint = 0;
  std::vector<U10100PolishAttr> polishAttr;
  std::vector<U10100Extra> extra;
  // The order of these calls counts, not that of the declarations: num and hasSoul go ahead of
  // subTroop, and the two lists come last.
  void wire(auto& io) {
    io.u32(id, baseId).str(name).u8(lev, extLev, starLev, quality).u16(num).u32(hasSoul).u16(subTroop);
    io.u32(hpMax, atk, def, critpoint, blockpoint).list(polishAttr, extra);
  }
};
struct U10100Packages {
  uint32_t type = 0;  // 1 heroes, 2 hero souls, 3 equipment, 4 chips
  std::vector<U10100Items> items;
  // The type is a u32 here but a u8 in the added, removed and changed lists, so this struct cannot
  // stand in for theirs.
  void wire(auto& io) { io.u32(type).list(items); }
};
struct U10100 : Incoming<10100> {
  std::vector<U10100Packages> packages;
  void wire(auto& io) { io.list(packages); }
};

// Items added
using U10101PolishAttr = U10100PolishAttr;
using U10101Extra = ExtraValue;
using U10101Items = U10100Items;
struct U10101AddList {
  uint32_t type = 0;
  std::vector<U10101Items> items;
  void wire(auto& io) { io.u8(type).list(items); }
};
struct U10101 : Incoming<10101> {
  std::vector<U10101AddList> addList;
  void wire(auto& io) { io.list(addList); }
};

// Items removed
struct U10102Items {
  uint32_t id = 0;
  // Only the id travels for a removed item; the type is given once, in the enclosing list.
  void wire(auto& io) { io.u32(id); }
};
struct U10102DelList {
  uint32_t type = 0;
  std::vector<U10102Items> items;
  void wire(auto& io) { io.u8(type).list(items); }
};
struct U10102 : Incoming<10102> {
  std::vector<U10102DelList> delList;
  void wire(auto& io) { io.list(delList); }
};

// Items changed
using U10103PolishAttr = U10100PolishAttr;
using U10103Extra = ExtraValue;
using U10103Items = U10100Items;
struct U10103UpList {
  uint32_t type = 0;
  // Carries whole items, not just the fields that differ.
  std::vector<U10103Items> items;
  void wire(auto& io) { io.u8(type).list(items); }
};
struct U10103 : Incoming<10103> {
  std::vector<U10103UpList> upList;
  void wire(auto& io) { io.list(upList); }
};

// Shows an item in a chat channel
struct P10106 : Outgoing<10106> {
  uint32_t channel = 0;  // 1 world, 2 alliance
  uint32_t packageType = 0, id = 0;
  void wire(auto& io) { io.u8(channel, packageType).u32(id); }
};
struct U10106 : Incoming<10106> {
  uint32_t ret = 0;
  void wire(auto& io) { io.u8(ret); }
};

// An item that somebody has shown
struct P10107 : Outgoing<10107> {
  std::string showId;
  void wire(auto& io) { io.str(showId); }
};
using U10107PolishAttr = U10100PolishAttr;
using U10107Extra = ExtraValue;
// U10100Items cannot serve here: this layout opens with showId and has no id, num or hasSoul.
struct U10107 : Incoming<10107> {
  std::string showId;
  uint32_t baseId = 0;
  std::string name;
  uint32_t lev = 0, extLev = 0, starLev = 0, quality = 0, subTroop = 0;
  uint32_t hpMax = 0, atk = 0, def = 0, critpoint = 0, blockpoint = 0;
  std::vector<U10107PolishAttr> polishAttr;
  std::vector<U10107Extra> extra;
  void wire(auto& io) {
    io.str(showId).u32(baseId).str(name).u8(lev, extLev, starLev, quality).u16(subTroop);
    io.u32(hpMax, atk, def, critpoint, blockpoint).list(polishAttr, extra);
  }
};

// The kinds ever owned
using P10114 = Outgoing<10114>;
struct U10114CardbookList {
  uint32_t id = 0;
  void wire(auto& io) { io.u32(id); }
};
struct U10114List {
  // Numbered apart from the packages: equipment is 2 here but 3 in U10100Packages.
  uint32_t type = 0;  // 1 heroes, 2 equipment
  std::vector<U10114CardbookList> cardbookList;
  void wire(auto& io) { io.u8(type).list(cardbookList); }
};
struct U10114 : Incoming<10114> {
  std::vector<U10114List> list;
  void wire(auto& io) { io.list(list); }
};
