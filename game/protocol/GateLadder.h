/*
 * Lays out the ladder's messages. Each wire() serves reading, writing and printing alike, so the
 * order and widths of its calls are the format itself, whatever the order of the members. The
 * tower takes most layouts from the ladder through aliases and Like, so a change to a ladder
 * record reaches the tower too.
 */
#pragma once
#include "game/protocol/Message.h"

// The gate ladder; all of it comes again for the tower, 300 ids on
using P12200 = Outgoing<12200>;
struct U12200List {
  uint32_t id = 0, isGet = 0;
  void wire(auto& io) { io.u16(id).u8(isGet); }
};
struct U12200 : Incoming<12200> {
  uint32_t maxLevel = 0, minRound = 0, minTroops = 0;  // the best run
  uint32_t state = 0;                                  // 0 normal, 1 sweeps
  uint32_t dayCnt = 0, dayAllCnt = 0;                  // resets used today, of all
  uint32_t lastLevel = 0;                              // cleared in this run
  uint32_t nowRound = 0, nowUseTroops = 0;
  std::vector<U12200List> list;
  // The fixed part takes 17 bytes before the list. Values must fit their widths, as Writer keeps
  // just the low bytes: a lastLevel of 300 would go out as 44.
  void wire(auto& io) {
    io.u8(maxLevel).u16(minRound).u32(minTroops);
    io.u8(state, dayCnt, dayAllCnt, lastLevel).u16(nowRound).u32(nowUseTroops);
    io.list(list);
  }
};

// How the heroes have come through this run
using P12201 = Outgoing<12201>;
struct U12201ArmyLog {
  uint32_t cardId = 0, isDie = 0;
  uint32_t hpPer = 0;  // per cent
  // cardId has 2 bytes here but 4 in U12202Army, so the same id fits both only up to 65535.
  void wire(auto& io) { io.u16(cardId).u8(isDie).u16(hpPer); }
};
struct U12201 : Incoming<12201> {
  std::vector<U12201ArmyLog> armyLog;
  void wire(auto& io) { io.list(armyLog); }
};

// The line-up
using P12202 = Outgoing<12202>;
using U12202Equip = WornEquip;
using U12202UnionCardIdx = ActiveUnion;
using U12202UnionEqmIdx = ActiveUnion;
// One hero of the player's side. Unlike U12202DefArmy it carries idx, cardId and three lists, so
// the two records cannot stand in for each other.
struct U12202Army {
  uint32_t idx = 0, cardId = 0, baseId = 0;
  std::string name;
  uint32_t type = 0, lev = 0, extLev = 0, quality = 0, troop = 0, subTroop = 0;
  uint32_t fight = 0, hpMax = 0, atk = 0, def = 0, critpoint = 0, blockpoint = 0;
  std::vector<U12202Equip> equip;
  std::vector<U12202UnionCardIdx> unionCardIdx;
  std::vector<U12202UnionEqmIdx> unionEqmIdx;
  int32_t atkPos = 0;
  void wire(auto& io) {
    io.u8(idx).u32(cardId, baseId).str(name).u8(type, lev, extLev, quality).u16(troop, subTroop);
    // Each list brings its own 2-byte count, so three empty ones still take 6 bytes, and atkPos
    // has no fixed offset behind them.
    io.u32(fight, hpMax, atk, def).u16(critpoint, blockpoint).list(equip, unionCardIdx, unionEqmIdx).i8(atkPos);
  }
};
struct U12202DefArmy {
  uint32_t baseId = 0;
  std::string name;
  uint32_t type = 0, lev = 0, extLev = 0, quality = 0, troop = 0, subTroop = 0;
  uint32_t fight = 0, hpMax = 0, atk = 0, def = 0, critpoint = 0, blockpoint = 0;
  int32_t defPos = 0;
  void wire(auto& io) {
    io.u32(baseId).str(name).u8(type, lev, extLev, quality).u16(troop, subTroop);
    io.u32(fight, hpMax, atk, def).u16(critpoint, blockpoint).i8(defPos);
  }
};
// The two lists hold records of different shape, so swapping them would misread everything after
// the first count.
struct U12202 : Incoming<12202> {
  std::vector<U12202Army> army;
  std::vector<U12202DefArmy> defArmy;
  void wire(auto& io) { io.list(army, defArmy); }
};

// Takes the line-up from the roster
using P12204 = Outgoing<12204>;
using U12204 = Reply<12204>;

// Saves the line-up
struct P12205ArmyList {
  uint32_t idx = 0, cardId = 0, atkPos = 0;
  // atkPos is unsigned here but signed in U12202Army; as a byte, -1 and 255 are both FF.
  void wire(auto& io) { io.u8(idx).u32(cardId).u8(atkPos); }
};
// Five entries of 6 bytes make a frame of 34 bytes: 2 for the command id, 2 for the count and 30
// for the entries.
struct P12205 : Outgoing<12205> {
  std::vector<P12205ArmyList> ArmyList;
  void wire(auto& io) { io.list(ArmyList); }
};
using U12205 = Reply<12205>;

// Begins a new run
using P12206 = Outgoing<12206>;
using U12206 = Reply<12206>;

// Fights or sweeps the next floor
struct P12207 : Outgoing<12207> {
  uint32_t type = 0;  // 1 fight, 2 sweep
  uint32_t id = 0;
  // id goes out in one byte, so 255 is the highest it can carry, though U12200List gives its id
  // two.
  void wire(auto& io) { io.u8(type, id); }
};
// Has both ret and msg, so MessageOf::refuse() can fill in a refusal; type then keeps the value it
// had.
struct U12207 : Incoming<12207> {
  uint32_t ret = 0, type = 0;
  std::string msg;
  void wire(auto& io) { io.u8(ret, type).str(msg); }
};

// Collects the rewards of the floors cleared
using P12208 = Outgoing<12208>;
using U12208 = Reply<12208>;

// The tower
using P12500 = Outgoing<12500>;
using U12500List = U12200List;
using U12500 = Like<U12200, 12500>;
using P12501 = Outgoing<12501>;
using U12501ArmyLog = U12201ArmyLog;
using U12501 = Like<U12201, 12501>;
using P12502 = Outgoing<12502>;
using U12502Equip = WornEquip;
using U12502UnionCardIdx = ActiveUnion;
using U12502UnionEqmIdx = ActiveUnion;
using U12502Army = U12202Army;
using U12502DefArmy = U12202DefArmy;
using U12502 = Like<U12202, 12502>;
using P12504 = Outgoing<12504>;
using U12504 = Reply<12504>;
using P12505ArmyList = P12205ArmyList;
using P12505 = Like<P12205, 12505>;
using U12505 = Reply<12505>;
using P12506 = Outgoing<12506>;
using U12506 = Reply<12506>;
// Declared in full rather than through Like, so a field added to P12207 does not reach it and has
// to be added here as well.
struct P12507 : Outgoing<12507> {
  uint32_t type = 0, id = 0;
  void wire(auto& io) { io.u8(type, id); }
};
using U12507 = Like<U12207, 12507>;
using P12508 = Outgoing<12508>;
using U12508 = Reply<12508>;
