#pragma once
#include "game/protocol/Message.h"

// The player's settings
using P9996 = Outgoing<9996>;
struct U9996 : Incoming<9996> {
  uint32_t music1 = 0, music2 = 0, mail = 0, friends = 0, push = 0;
  void wire(auto& io) { io.u8(music1, music2, mail, friends, push); }
};

// Changes the settings; there is no reply
struct P9997 : Outgoing<9997> {
  uint32_t music1 = 0, music2 = 0, mail = 0, friends = 0, push = 0;
  void wire(auto& io) { io.u8(music1, music2, mail, friends, push); }
};

// Names a new lord
struct P10005 : Outgoing<10005> {
  std::string name;
  uint32_t portrait = 0;  // 1 a man, 2 a woman
  void wire(auto& io) { io.str(name).u8(portrait); }
};
struct U10005 : Incoming<10005> {
  uint32_t ret = 0;
  std::string msg, name;
  uint32_t portrait = 0;
  void wire(auto& io) { io.u8(ret).str(msg, name).u8(portrait); }
};

// Whether the city is safe from plunder
using P10010 = Outgoing<10010>;
struct U10010 : Incoming<10010> {
  uint32_t isTruce = 0;
  ServerTime endTs;  // 0 without a truce
  void wire(auto& io) { io.u8(isTruce).u32(endTs); }
};

// A player's battles
struct P10019 : Outgoing<10019> {
  PlayerId player;
  void wire(auto& io) { io.part(player); }
};
struct U10019HeroList {
  uint32_t baseId = 0, lev = 0, cnt = 0;
  void wire(auto& io) { io.u32(baseId).u8(lev).u32(cnt); }
};
struct U10019 : Incoming<10019> {
  PlayerId player;
  uint32_t atkCnt = 0, defCnt = 0, atkStar1Cnt = 0, atkStar2Cnt = 0;
  uint32_t atkStar3Cnt = 0, defStar1Cnt = 0, defStar2Cnt = 0, defStar3Cnt = 0, winningMax = 0;
  uint32_t killHeroCnt = 0, allRobFood = 0, allRobCoin = 0, maxRobFood = 0, maxRobCoin = 0;
  std::vector<U10019HeroList> heroList;
  void wire(auto& io) {
    io.part(player);
    io.u32(atkCnt, defCnt, atkStar1Cnt, atkStar2Cnt, atkStar3Cnt, defStar1Cnt, defStar2Cnt, defStar3Cnt, winningMax, killHeroCnt,
           allRobFood, allRobCoin, maxRobFood, maxRobCoin);
    io.list(heroList);
  }
};

// A player's card
using P10020 = PlayerRequest<10020>;
struct U10020 : Incoming<10020> {
  PlayerId player;
  std::string name;
  uint32_t lev = 0, portrait = 0, honor = 0, fight = 0, vipLev = 0, armyNum = 0, armyAllNum = 0, racingRank = 0;
  ClanId clan;
  std::string clanName;
  uint32_t atkCnt = 0, defCnt = 0, atkWinCnt = 0, defWinCnt = 0;
  void wire(auto& io) {
    io.part(player).str(name).u8(lev, portrait).u32(honor, fight).u8(vipLev, armyNum, armyAllNum);
    io.u32(racingRank).part(clan).str(clanName).u32(atkCnt, defCnt, atkWinCnt, defWinCnt);
  }
};

// A city that may be plundered
using P10021 = PlayerRequest<10021>;
using U10021Equip = WornEquip;
using U10021UnionCardIdx = ActiveUnion;
using U10021UnionEqmIdx = ActiveUnion;
struct U10021Army {
  uint32_t idx = 0, cardId = 0;
  uint32_t baseId = 0;  // 0 an empty slot
  std::string name;
  uint32_t type = 0, lev = 0, extLev = 0, starLev = 0, quality = 0, troop = 0;
  uint32_t subTroop = 0, hpMax = 0, atk = 0, def = 0, critpoint = 0, blockpoint = 0;
  std::vector<U10021Equip> equip;
  std::vector<U10021UnionCardIdx> unionCardIdx;
  std::vector<U10021UnionEqmIdx> unionEqmIdx;
  void wire(auto& io) {
    io.u8(idx).u32(cardId, baseId).str(name).u8(type, lev, extLev, starLev, quality).u16(troop, subTroop);
    io.u32(hpMax, atk, def).u16(critpoint, blockpoint).list(equip, unionCardIdx, unionEqmIdx);
  }
};
using U10021Extra = ExtraValue;
struct U10021BoostList {
  uint32_t idx = 0, baseId = 0;
  std::string name;
  uint32_t lev = 0, extLev = 0, starLev = 0, quality = 0, subTroop = 0;
  uint32_t hpMax = 0, atk = 0, def = 0, critpoint = 0, blockpoint = 0;
  std::vector<U10021Equip> equip;
  std::vector<U10021Extra> extra;
  void wire(auto& io) {
    io.u32(idx, baseId).str(name).u8(lev, extLev, starLev, quality).u16(subTroop);
    io.u32(hpMax, atk, def, critpoint, blockpoint).list(equip, extra);
  }
};
struct U10021 : Incoming<10021> {
  PlayerId player;
  std::string name;
  uint32_t lev = 0, portrait = 0, honor = 0, fight = 0, vipLev = 0;
  std::string clanName;
  uint32_t atkCnt = 0, defCnt = 0, atkWinCnt = 0, defWinCnt = 0;
  int32_t honorWin = 0, honorLose = 0;  // at stake
  uint32_t robFood = 0, robCoin = 0;
  std::vector<U10021Army> army;
  std::vector<U10021BoostList> boostList;
  void wire(auto& io) {
    io.part(player).str(name).u8(lev, portrait).u32(honor, fight).u8(vipLev).str(clanName);
    io.u32(atkCnt, defCnt, atkWinCnt, defWinCnt).i8(honorWin, honorLose).u32(robFood, robCoin).list(army, boostList);
  }
};
