#pragma once
#include "game/protocol/Message.h"

// A battle has ended; the client asks for it to leave before the fight
using P10530 = Outgoing<10530>;
using U10530DropList = WideRewardTuple;
struct U10530Extra {
  uint32_t type = 0;
  int32_t val1 = 0, val2 = 0, val3 = 0;
  void wire(auto& io) { io.u8(type).i32(val1, val2, val3); }
};
struct U10530AtkUnits {
  uint32_t id = 0, boostType = 0, extLev = 0, dmgStatistics = 0;
  void wire(auto& io) { io.u16(id).u8(boostType, extLev).u32(dmgStatistics); }
};
using U10530DefUnits = U10530AtkUnits;
struct U10530 : Incoming<10530> {
  uint32_t ret = 0;                                    // 0 lost, 1 won, 2 left
  uint32_t start = 0;                                  // stars won
  int32_t cup = 0, food = 0, coin = 0, useTroops = 0;  // won, or lost below 0
  std::vector<U10530DropList> dropList;
  std::vector<U10530Extra> extra;
  std::vector<U10530AtkUnits> atkUnits;
  std::vector<U10530DefUnits> defUnits;
  void wire(auto& io) { io.u8(ret, start).i8(cup).i32(food, coin, useTroops).list(dropList, extra, atkUnits, defUnits); }
};

// The end of a replay, sent ahead
using U10531DropList = WideRewardTuple;
using U10531Extra = U10530Extra;
using U10531AtkUnits = U10530AtkUnits;
using U10531DefUnits = U10530DefUnits;
using U10531 = Like<U10530, 10531>;

// The replay has loaded
using P10544 = Outgoing<10544>;
using U10544 = Reply<10544>;

// Replays a recorded battle
struct P10545 : Outgoing<10545> {
  uint32_t logId = 0;
  void wire(auto& io) { io.u32(logId); }
};
using U10545 = Reply<10545>;

// Recorded battles
struct P10546 : Outgoing<10546> {
  uint32_t type = 0;  // 2 the player's defences, 4 the rank ladder
  void wire(auto& io) { io.u8(type); }
};
struct U10546Attacker {
  PlayerId player;
  uint32_t lev = 0;
  std::string name, clanName;
  uint32_t fight = 0, honor = 0;
  void wire(auto& io) { io.part(player).u8(lev).str(name, clanName).u32(fight).u16(honor); }
};
using U10546Defender = U10546Attacker;
struct U10546AtkUnits {
  uint32_t baseId = 0;
  std::string name;
  uint32_t lev = 0, hp = 0, hpMax = 0;
  void wire(auto& io) { io.u32(baseId).str(name).u8(lev).u16(hp, hpMax); }
};
using U10546DefUnits = U10546AtkUnits;
struct U10546AtkPlots {
  uint32_t baseId = 0;
  void wire(auto& io) { io.u16(baseId); }
};
using U10546Drop = WideRewardTuple;
using U10546Extra = U10530Extra;
struct U10546List {
  uint32_t id = 0;
  ServerTime ts;
  uint32_t side = 0;  // the player's: 1 attacked, 2 defended
  uint32_t flag = 0;  // can be replayed
  uint32_t veng = 0;  // can be avenged
  std::vector<U10546Attacker> attacker;
  std::vector<U10546Defender> defender;
  std::vector<U10546AtkUnits> atkUnits;
  std::vector<U10546DefUnits> defUnits;
  std::vector<U10546AtkPlots> atkPlots;
  uint32_t result = 0;  // 1 the attacker won
  uint32_t star = 0, pers = 0;
  int32_t robFood = 0, robCoin = 0, robHonor = 0;  // taken from the defender
  std::vector<U10546Drop> drop;
  std::vector<U10546Extra> extra;
  void wire(auto& io) {
    io.u32(id, ts, side).u8(flag, veng).list(attacker, defender, atkUnits, defUnits, atkPlots);
    io.u8(result, star, pers).i32(robFood, robCoin, robHonor).list(drop, extra);
  }
};
struct U10546 : Incoming<10546> {
  uint32_t type = 0, newCnt = 0;
  std::vector<U10546List> list;
  void wire(auto& io) { io.u8(type, newCnt).list(list); }
};

// Avenges a recorded battle
struct P10549 : Outgoing<10549> {
  uint32_t logId = 0;
  PlayerId player;
  void wire(auto& io) { io.u32(logId).part(player); }
};
using U10549 = Reply<10549>;
