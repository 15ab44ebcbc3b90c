#pragma once
#include "game/protocol/Message.h"

// Players by prestige
using P11101 = Outgoing<11101>;
struct U11101RankList {
  uint32_t idx = 0;
  uint32_t lastIdx = 0;  // 0 new on the list
  PlayerId player;
  std::string name;
  uint32_t lev = 0, fight = 0, honor = 0;
  ClanId clan;
  std::string clanName;
  uint32_t clanFlag = 0;
  void wire(auto& io) {
    io.u16(idx, lastIdx).part(player).str(name).u8(lev);
    io.u32(fight, honor).part(clan).str(clanName).u8(clanFlag);
  }
};
struct U11101 : Incoming<11101> {
  std::vector<U11101RankList> rankList;
  void wire(auto& io) { io.list(rankList); }
};

// The alliances
using P11103 = Outgoing<11103>;
struct U11103RankList {
  uint32_t idx = 0, lastIdx = 0;
  uint32_t warIdx = 0;  // place in the alliance war
  ClanId clan;
  std::string name, leaderName;
  uint32_t lev = 0, num = 0, honor = 0;
  void wire(auto& io) { io.u16(idx, lastIdx).u8(warIdx).part(clan).str(name, leaderName).u8(lev, num).u32(honor); }
};
struct U11103 : Incoming<11103> {
  std::vector<U11103RankList> rankList;
  void wire(auto& io) { io.list(rankList); }
};

// Players by combat power
using P11106 = Outgoing<11106>;
struct U11106RankList {
  uint32_t idx = 0, lastIdx = 0;
  PlayerId player;
  std::string name;
  uint32_t lev = 0, fight = 0, honor = 0, coin = 0, food = 0;
  ClanId clan;
  std::string clanName;
  uint32_t clanFlag = 0;
  void wire(auto& io) {
    io.u16(idx, lastIdx).part(player).str(name).u8(lev);
    io.u32(fight, honor, coin, food).part(clan).str(clanName).u8(clanFlag);
  }
};
struct U11106 : Incoming<11106> {
  std::vector<U11106RankList> rankList;
  void wire(auto& io) { io.list(rankList); }
};

// Players by wealth
using P11107 = Outgoing<11107>;
using U11107RankList = U11106RankList;
using U11107 = Like<U11106, 11107>;

// The strongest heroes
using P11108 = Outgoing<11108>;
using U11108UnionCardIdx = ActiveUnion;
using U11108UnionEqmIdx = ActiveUnion;
using U11108Equip = WornEquip;
struct U11108RankList {
  uint32_t idx = 0, lastIdx = 0;
  PlayerId player;
  std::string roleName;
  uint32_t roleLev = 0, roleFight = 0, baseId = 0, lev = 0, extLev = 0, starLev = 0, subTroop = 0;
  uint32_t fight = 0, hpMax = 0, atk = 0, def = 0, critpoint = 0, blockpoint = 0;
  std::vector<U11108UnionCardIdx> unionCardIdx;
  std::vector<U11108UnionEqmIdx> unionEqmIdx;
  std::vector<U11108Equip> equip;
  void wire(auto& io) {
    io.u16(idx, lastIdx).part(player).str(roleName).u8(roleLev).u32(roleFight, baseId);
    io.u8(lev, extLev, starLev).u16(subTroop).u32(fight, hpMax, atk, def, critpoint, blockpoint);
    io.list(unionCardIdx, unionEqmIdx, equip);
  }
};
struct U11108 : Incoming<11108> {
  std::vector<U11108RankList> rankList;
  void wire(auto& io) { io.list(rankList); }
};

// Who has come furthest on the gate ladder
using P11109 = Outgoing<11109>;
struct U11109RankList {
  uint32_t idx = 0, lastIdx = 0;
  PlayerId player;
  std::string name;
  uint32_t portrait = 0, lev = 0, fight = 0, honor = 0;
  ClanId clan;
  std::string clanName;
  uint32_t clanFlag = 0, level = 0, round = 0, troops = 0;
  void wire(auto& io) {
    io.u16(idx, lastIdx).part(player).str(name).u8(portrait, lev).u32(fight, honor).part(clan);
    io.str(clanName).u8(clanFlag, level).u16(round).u32(troops);
  }
};
struct U11109 : Incoming<11109> {
  std::vector<U11109RankList> rankList;
  void wire(auto& io) { io.list(rankList); }
};

// Who has come furthest in the tower
using P11110 = Outgoing<11110>;
using U11110RankList = U11109RankList;
using U11110 = Like<U11109, 11110>;

// Collects the reward of the gate ladder
using P11120 = Outgoing<11120>;
using U11120 = Reply<11120>;

// The player's reward for the gate ladder
using P11121 = Outgoing<11121>;
using U11121Gain = RewardTuple;
struct U11121 : Incoming<11121> {
  uint32_t idx = 0;  // rank, 0 without one
  uint32_t isGet = 0;
  std::vector<U11121Gain> gain;
  void wire(auto& io) { io.u8(idx, isGet).list(gain); }
};

// Collects the reward of the tower
using P11122 = Outgoing<11122>;
using U11122 = Reply<11122>;

// The player's reward for the tower
using P11123 = Outgoing<11123>;
using U11123Gain = RewardTuple;
using U11123 = Like<U11121, 11123>;
