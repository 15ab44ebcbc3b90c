#pragma once
#include "game/protocol/Message.h"

// Attacks a stage
struct P10505 : Outgoing<10505> {
  uint32_t levelId = 0;
  void wire(auto& io) { io.u16(levelId); }
};
using U10505 = Reply<10505>;

// Plunders a player's city
using P10506 = PlayerRequest<10506>;
using U10506 = Reply<10506>;

// The cities that may be plundered
struct P10508 : Outgoing<10508> {
  uint32_t flag = 0;  // 0 the first list, 1 a new one
  void wire(auto& io) { io.u8(flag); }
};
struct U10508PlayerList {
  PlayerId player;
  uint32_t idx = 0;
  uint32_t isFail = 0;  // has been beaten
  std::string name;
  uint32_t lev = 0;
  std::string clanName;
  uint32_t fight = 0;
  void wire(auto& io) { io.part(player).u8(idx, isFail).str(name).u8(lev).str(clanName).u32(fight); }
};
struct U10508 : Incoming<10508> {
  std::vector<U10508PlayerList> playerList;
  void wire(auto& io) { io.list(playerList); }
};

// Sweeps a stage
struct P10509 : Outgoing<10509> {
  uint32_t levelId = 0;
  uint32_t type = 0;  // 1 once, 2 all
  void wire(auto& io) { io.u32(levelId).u8(type); }
};
using U10509DropList = WideRewardTuple;
struct U10509ResultList {
  int32_t star = 0, coin = 0, useTroops = 0;
  std::vector<U10509DropList> dropList;
  void wire(auto& io) { io.i8(star).i32(coin, useTroops).list(dropList); }
};
struct U10509 : Incoming<10509> {
  uint32_t ret = 0;
  std::string msg;
  std::vector<U10509ResultList> resultList;
  void wire(auto& io) { io.u8(ret).str(msg).list(resultList); }
};

// A battle is about to begin
struct U10510Defender {
  std::string name, clanName;
  uint32_t fight = 0;
  void wire(auto& io) { io.str(name, clanName).u32(fight); }
};
using U10510Attacker = U10510Defender;
struct U10510AtkUnits {
  uint32_t id = 0;
  uint32_t group = 0;      // 1 attacks, 2 defends
  uint32_t boostType = 0;  // 1 lent by an ally
  uint32_t type = 0, baseId = 0;
  std::string name;
  uint32_t lev = 0, extLev = 0, starLev = 0, subTroop = 0, hpMax = 0, hp = 0;
  uint32_t atk = 0, def = 0, critpoint = 0, blockpoint = 0, move = 0, fury = 0;
  uint32_t show = 0;     // 1 takes part
  int32_t posIdx = 0;    // line-up cell, 1 to 12
  int32_t x = 0, y = 0;  // cell on the field
  void wire(auto& io) {
    io.u16(id).u8(group, boostType, type).u32(baseId).str(name).u8(lev, extLev, starLev).u16(subTroop);
    io.u32(hpMax, hp, atk, def).u16(critpoint, blockpoint).u8(move, fury, show).i8(posIdx, x, y);
  }
};
struct U10510DefUnits {
  uint32_t id = 0, group = 0, boostType = 0, type = 0, baseId = 0;
  std::string name;
  uint32_t lev = 0, extLev = 0, starLev = 0, subTroop = 0, hpMax = 0, atk = 0, def = 0;
  uint32_t hp = 0, critpoint = 0, blockpoint = 0, move = 0, fury = 0, show = 0;
  int32_t posIdx = 0, x = 0, y = 0;
  void wire(auto& io) {
    io.u16(id).u8(group, boostType, type).u32(baseId).str(name).u8(lev, extLev, starLev).u16(subTroop);
    io.u32(hpMax, atk, def, hp).u16(critpoint, blockpoint).u8(move, fury, show).i8(posIdx, x, y);
  }
};
struct U10510DefElems {
  uint32_t id = 0, group = 0, type = 0, baseId = 0;
  std::string name;
  uint32_t hpMax = 0, hp = 0;
  int32_t posIdx = 0, x = 0, y = 0;
  void wire(auto& io) { io.u16(id).u8(group, type).u32(baseId).str(name).u32(hpMax, hp).i8(posIdx, x, y); }
};
using U10510AtkElems = U10510DefElems;
struct U10510DefBoost {
  uint32_t id = 0, baseId = 0, hpMax = 0, hp = 0, show = 0;
  void wire(auto& io) { io.u16(id).u32(baseId, hpMax, hp).u8(show); }
};
struct U10510 : Incoming<10510> {
  // 1 campaign, 2 plunder, 4 rank ladder, 6 gate ladder, 7 world boss, 8 tower, 9 festival boss, 10 replay, 11 tale, 12 beauty
  uint32_t type = 0;
  uint32_t tms = 0;
  std::vector<U10510Defender> defender;
  std::vector<U10510Attacker> attacker;
  uint32_t round = 0;
  int32_t honorWin = 0, honorLose = 0;  // the attacker's stake
  uint32_t food = 0, coin = 0, sceneId = 0;
  uint32_t levelId = 0;  // gate or floor of the ladders
  std::vector<U10510AtkUnits> atkUnits;
  std::vector<U10510DefUnits> defUnits;
  std::vector<U10510AtkElems> atkElems;
  std::vector<U10510DefElems> defElems;
  std::vector<U10510DefBoost> defBoost;
  void wire(auto& io) {
    io.u8(type).u32(tms).list(defender, attacker).u8(round).i8(honorWin, honorLose).u32(food, coin);
    io.u16(sceneId).u32(levelId).list(atkUnits, defUnits, atkElems, defElems, defBoost);
  }
};

// The attackers' line-up; an empty request takes the one that the server holds
struct P10511List {
  uint32_t id = 0;
  int32_t posIdx = 0;
  void wire(auto& io) { io.u16(id).i8(posIdx); }
};
struct P10511 : Outgoing<10511> {
  std::vector<P10511List> List;
  void wire(auto& io) { io.list(List); }
};
struct U10511List {
  uint32_t id = 0, group = 0, type = 0, baseId = 0;
  std::string name;
  uint32_t lev = 0, subTroop = 0, hpMax = 0, hp = 0, atk = 0, move = 0, fury = 0, show = 0;
  int32_t posIdx = 0, x = 0, y = 0;
  void wire(auto& io) {
    io.u16(id).u8(group, type).u32(baseId).str(name).u8(lev).u16(subTroop).u32(hpMax, hp);
    io.u16(atk).u8(move, fury, show).i8(posIdx, x, y);
  }
};
struct U10511 : Incoming<10511> {
  std::vector<U10511List> list;
  void wire(auto& io) { io.list(list); }
};

// Orders a unit; the client never sends it
struct P10515 : Outgoing<10515> {
  uint32_t id = 0, act = 0, toX = 0, toY = 0, targetId = 0;
  void wire(auto& io) { io.u16(id).u8(act, toX, toY).u16(targetId); }
};
using U10515 = Reply<10515>;

// Starts the fight
using P10516 = Outgoing<10516>;
struct U10516 : Incoming<10516> {
  uint32_t isAuto = 0;
  void wire(auto& io) { io.u8(isAuto); }
};

// Skips the rest of the battle
using P10518 = Outgoing<10518>;
using U10518 = Reply<10518>;

// Arms a unit's fury skill
struct P10519 : Outgoing<10519> {
  uint32_t unitId = 0;
  void wire(auto& io) { io.u16(unitId); }
};
struct U10519 : Incoming<10519> {
  uint32_t unitId = 0, fury = 0;
  void wire(auto& io) { io.u16(unitId, fury); }
};
