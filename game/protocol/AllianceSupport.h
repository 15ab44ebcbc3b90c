#pragma once
#include "game/protocol/Message.h"

// The heroes lent to the player
using P10835 = Outgoing<10835>;
struct U10835Equip {
  uint32_t baseId = 0, lev = 0, extLev = 0, quality = 0;
  void wire(auto& io) { io.u32(baseId).u8(lev, extLev, quality); }
};
using U10835Extra = ExtraValue;
struct U10835ItemList {
  uint32_t idx = 0, baseId = 0, lev = 0, quality = 0, subTroop = 0;
  uint32_t hpMax = 0, atk = 0, def = 0, critpoint = 0, blockpoint = 0;
  std::vector<U10835Equip> equip;
  std::vector<U10835Extra> extra;
  void wire(auto& io) {
    io.u32(idx, baseId).u8(lev, quality).u16(subTroop).u32(hpMax, atk, def, critpoint, blockpoint).list(equip, extra);
  }
};
struct U10835 : Incoming<10835> {
  ServerTime nextDonated;  // when the player may ask again
  uint32_t maxNum = 0, maxHp = 0, nowNum = 0, nowHp = 0;
  std::vector<U10835ItemList> itemList;
  void wire(auto& io) { io.u32(nextDonated, maxNum, maxHp, nowNum, nowHp).list(itemList); }
};

// Asks the alliance for heroes
struct P10836 : Outgoing<10836> {
  std::string msg;
  void wire(auto& io) { io.str(msg); }
};
struct U10836 : Incoming<10836> {
  uint32_t ret = 0;
  ServerTime nextDonate;
  std::string msg;
  void wire(auto& io) { io.u8(ret).u32(nextDonate).str(msg); }
};

// Lends a hero
struct P10837ItemList {
  uint32_t id = 0;
  void wire(auto& io) { io.u32(id); }
};
struct P10837ArmyList {
  uint32_t id = 0;
  void wire(auto& io) { io.u32(id); }
};
struct P10837 : Outgoing<10837> {
  uint32_t mqId = 0;  // the request's id on the board
  std::vector<P10837ItemList> ItemList;
  std::vector<P10837ArmyList> ArmyList;  // always empty
  void wire(auto& io) { io.u32(mqId).list(ItemList, ArmyList); }
};
using U10837 = Reply<10837>;

// A member has lent heroes
struct U10838ItemList {
  uint32_t baseId = 0;
  void wire(auto& io) { io.u32(baseId); }
};
struct U10838 : Incoming<10838> {
  PlayerId player;
  std::string name;
  std::vector<U10838ItemList> itemList;
  void wire(auto& io) { io.part(player).str(name).list(itemList); }
};

// Ends the wait for the next request
using P10839 = Outgoing<10839>;
using U10839 = Reply<10839>;

// How many such waits were ended today
using P10840 = Outgoing<10840>;
struct U10840 : Incoming<10840> {
  uint32_t dayBuyCnt = 0, dayMaxCnt = 0;
  void wire(auto& io) { io.u8(dayBuyCnt, dayMaxCnt); }
};

// Which members are online
using P10841 = Outgoing<10841>;
struct U10841Members {
  PlayerId player;
  uint32_t online = 0;
  void wire(auto& io) { io.part(player).u8(online); }
};
struct U10841 : Incoming<10841> {
  std::vector<U10841Members> members;
  void wire(auto& io) { io.list(members); }
};

// What the player has given to the alliance
struct U10850 : Incoming<10850> {
  uint32_t donateVal = 0;
  void wire(auto& io) { io.u32(donateVal); }
};

// What the alliance holds
struct U10851 : Incoming<10851> {
  uint32_t totalDonate = 0;
  uint32_t coin = 0;  // supplies
  uint32_t feat = 0, troops = 0;
  uint32_t mate = 0;  // refined steel
  void wire(auto& io) { io.u32(totalDonate, coin, feat, troops, mate); }
};

// Who has given how much
using P10860 = Outgoing<10860>;
struct U10860RankList {
  PlayerId player;
  std::string name;
  uint32_t lev = 0, fight = 0, honor = 0;
  ClanId clan;
  std::string clanName;
  uint32_t addDonate = 0;
  void wire(auto& io) {
    io.part(player).str(name).u8(lev).u32(fight, honor).part(clan);
    io.str(clanName).u32(addDonate);
  }
};
struct U10860 : Incoming<10860> {
  std::vector<U10860RankList> rankList;
  void wire(auto& io) { io.list(rankList); }
};

// The alliance's forge
using P10861 = Outgoing<10861>;
struct U10861ClanEqmList {
  uint32_t id = 0, type = 0, lev = 0;
  void wire(auto& io) { io.u16(id, type, lev); }
};
struct U10861 : Incoming<10861> {
  uint32_t mate = 0;  // refined steel
  std::vector<U10861ClanEqmList> clanEqmList;
  void wire(auto& io) { io.u32(mate).list(clanEqmList); }
};

// Raises an item of the forge
struct P10862 : Outgoing<10862> {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
using U10862 = Reply<10862>;
