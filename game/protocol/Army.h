#pragma once
#include "game/protocol/Message.h"

// The army: replaces all that was known
using P11500 = Outgoing<11500>;
using U11500Equip = WornEquip;
using U11500UnionCardIdx = ActiveUnion;
using U11500UnionEqmIdx = ActiveUnion;
struct U11500Army {
  uint32_t idx = 0;     // slot, from 1
  uint32_t cardId = 0;  // 0 an empty slot
  uint32_t baseId = 0;
  std::string name;
  uint32_t type = 0;  // 0 the lord, 1 a hero
  uint32_t lev = 0, extLev = 0, starLev = 0, quality = 0, troop = 0, subTroop = 0;
  uint32_t fight = 0, hpMax = 0, atk = 0, def = 0, critpoint = 0, blockpoint = 0;
  std::vector<U11500Equip> equip;
  std::vector<U11500UnionCardIdx> unionCardIdx;
  std::vector<U11500UnionEqmIdx> unionEqmIdx;
  int32_t defPos = 0;  // cell of the defence, 1 to 12
  int32_t atkPos = 0;
  void wire(auto& io) {
    io.u8(idx).u32(cardId, baseId).str(name).u8(type, lev, extLev, starLev, quality).u16(troop, subTroop);
    io.u32(fight, hpMax, atk, def).u16(critpoint, blockpoint).list(equip, unionCardIdx, unionEqmIdx).i8(defPos, atkPos);
  }
};
struct U11500Elem {
  int32_t defPos = 0;
  uint32_t id = 0;  // a building
  void wire(auto& io) { io.i8(defPos).u32(id); }
};
using U11500Extra = ExtraValue;
struct U11500Boost {
  uint32_t idx = 0, baseId = 0;
  std::string name;
  uint32_t lev = 0, extLev = 0, starLev = 0, quality = 0, subTroop = 0, fight = 0;
  uint32_t hpMax = 0, atk = 0, def = 0, critpoint = 0, blockpoint = 0;
  std::vector<U11500Equip> equip;
  std::vector<U11500Extra> extra;
  void wire(auto& io) {
    io.u32(idx, baseId).str(name).u8(lev, extLev, starLev, quality).u16(subTroop);
    io.u32(fight, hpMax, atk, def, critpoint, blockpoint).list(equip, extra);
  }
};
struct U11500 : Incoming<11500> {
  std::vector<U11500Army> army;
  std::vector<U11500Elem> elem;
  std::vector<U11500Boost> boost;  // heroes lent by allies
  void wire(auto& io) { io.list(army, elem, boost); }
};

// Saves the defence
struct P11501Army {
  int32_t defPos = 0;
  uint32_t idx = 0;
  void wire(auto& io) { io.i8(defPos).u8(idx); }
};
struct P11501Elem {
  int32_t defPos = 0;
  uint32_t id = 0;
  void wire(auto& io) { io.i8(defPos).u32(id); }
};
struct P11501 : Outgoing<11501> {
  std::vector<P11501Army> Army;
  std::vector<P11501Elem> Elem;
  void wire(auto& io) { io.list(Army, Elem); }
};
using U11501 = Reply<11501>;

// Puts a hero into a slot
struct P11502 : Outgoing<11502> {
  uint32_t idx = 0, cardId = 0;
  void wire(auto& io) { io.u8(idx).u32(cardId); }
};
using U11502 = Reply<11502>;

// Puts equipment on a hero
struct P11503 : Outgoing<11503> {
  uint32_t idx = 0;
  uint32_t type = 0;  // the equipment slot, 3 to 8
  uint32_t eqmId = 0;
  void wire(auto& io) { io.u8(idx, type).u32(eqmId); }
};
using U11503 = Reply<11503>;

// A toast about the defence
using U11505 = Reply<11505>;

// What a hero would be at other levels
struct P11590 : Outgoing<11590> {
  uint32_t idx = 0, lev = 0, extLev = 0, starLev = 0, subTroop = 0;
  void wire(auto& io) { io.u32(idx).u8(lev, extLev, starLev).u16(subTroop); }
};
struct U11590 : Incoming<11590> {
  uint32_t idx = 0, lev = 0, extLev = 0, starLev = 0, subTroop = 0, fight = 0;
  uint32_t hpMax = 0, atk = 0, def = 0, critpoint = 0, blockpoint = 0;
  void wire(auto& io) { io.u32(idx).u8(lev, extLev, starLev).u16(subTroop).u32(fight, hpMax, atk, def, critpoint, blockpoint); }
};

// The deputies' slots
using P12300 = Outgoing<12300>;
struct U12300Formation {
  uint32_t idx = 0, cardId = 0, baseId = 0;
  void wire(auto& io) { io.u8(idx).u32(cardId, baseId); }
};
struct U12300 : Incoming<12300> {
  std::vector<U12300Formation> formation;
  void wire(auto& io) { io.list(formation); }
};

// Puts a hero into a deputy's slot
struct P12301 : Outgoing<12301> {
  uint32_t idx = 0, cardId = 0;
  void wire(auto& io) { io.u8(idx).u32(cardId); }
};
using U12301 = Reply<12301>;
