#pragma once
#include "game/protocol/Message.h"

// The exploration
using P11600 = Outgoing<11600>;
struct U11600List {
  uint32_t idx = 0;  // row of explore_data
  ServerTime ts;
  void wire(auto& io) { io.u32(idx, ts); }
};
struct U11600 : Incoming<11600> {
  uint32_t cnt = 0;  // left today
  uint32_t dayBuyNum = 0;
  std::vector<U11600List> list;
  void wire(auto& io) { io.u8(cnt, dayBuyNum).list(list); }
};

// Explores once
using P11605 = Outgoing<11605>;
struct U11605 : Incoming<11605> {
  uint32_t ret = 0;
  std::string msg;
  uint32_t crit = 0, coin = 0, food = 0;
  uint32_t idx = 0;  // row of explore_data
  void wire(auto& io) { io.u8(ret).str(msg).u8(crit).u32(coin, food, idx); }
};

// Buys explorations
using P11606 = Outgoing<11606>;
using U11606 = Reply<11606>;

// The generals' tales
using P12700 = Outgoing<12700>;
struct U12700Level {
  uint32_t type = 0;  // the chapter, 1 to 3
  uint32_t levelId = 0;
  void wire(auto& io) { io.u8(type).u16(levelId); }
};
struct U12700List {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
struct U12700Active {
  uint32_t type = 0;
  std::vector<U12700List> list;
  void wire(auto& io) { io.u8(type).list(list); }
};
struct U12700 : Incoming<12700> {
  uint32_t dayCnt = 0, dayBuyCnt = 0;  // challenges and purchases left today
  uint32_t dayBuyMaxCnt = 0;
  std::vector<U12700Level> level;
  std::vector<U12700Active> active;
  void wire(auto& io) { io.u8(dayCnt, dayBuyCnt, dayBuyMaxCnt).list(level, active); }
};

// Fights a chapter's level
struct P12701 : Outgoing<12701> {
  uint32_t type = 0, levelId = 0;
  void wire(auto& io) { io.u8(type).u32(levelId); }
};
using U12701 = Reply<12701>;

// Activates an achievement of the tales
struct P12702CardList {
  uint32_t id = 0;
  void wire(auto& io) { io.u32(id); }
};
struct P12702 : Outgoing<12702> {
  uint32_t id = 0;
  std::vector<P12702CardList> CardList;
  void wire(auto& io) { io.u16(id).list(CardList); }
};
using U12702List = U12700List;
using U12702Active = U12700Active;
struct U12702 : Incoming<12702> {
  uint32_t ret = 0;
  std::vector<U12702Active> active;
  std::string msg;
  void wire(auto& io) { io.u8(ret).list(active).str(msg); }
};

// Draws another level
struct P12703 : Outgoing<12703> {
  uint32_t type = 0;
  void wire(auto& io) { io.u8(type); }
};
using U12703Level = U12700Level;
struct U12703 : Incoming<12703> {
  uint32_t ret = 0;
  std::vector<U12703Level> level;
  std::string msg;
  void wire(auto& io) { io.u8(ret).list(level).str(msg); }
};

// Buys challenges
using P12704 = Outgoing<12704>;
struct U12704 : Incoming<12704> {
  uint32_t ret = 0, dayCnt = 0, dayBuyCnt = 0;
  std::string msg;
  void wire(auto& io) { io.u8(ret, dayCnt, dayBuyCnt).str(msg); }
};

// The beauties, and what all of them add to the army
using P12900 = Outgoing<12900>;
struct U12900List {
  uint32_t id = 0;
  std::string name;
  uint32_t lev = 0, maxLev = 0, exp = 0, isConquer = 0;
  void wire(auto& io) { io.u16(id).str(name).u16(lev, maxLev).u32(exp).u8(isConquer); }
};
struct U12900 : Incoming<12900> {
  std::vector<U12900List> list;
  uint32_t hp = 0, atk = 0, def = 0, crit = 0, block = 0;
  uint32_t freeFavorCnt = 0;  // used today
  void wire(auto& io) { io.list(list).u32(hp, atk, def, crit, block).u16(freeFavorCnt); }
};

// A beauty has changed; her values come with 12900
struct U12901 : Incoming<12901> {
  uint32_t id = 0, lev = 0;
  void wire(auto& io) { io.u16(id, lev); }
};

// Fights for a beauty
struct P12910 : Outgoing<12910> {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
using U12910 = Reply<12910>;

// Gives a favour
struct P12920 : Outgoing<12920> {
  uint32_t id = 0;
  uint32_t type = 0;  // 1 for jewels, 2 for diamonds
  void wire(auto& io) { io.u16(id).u8(type); }
};
struct U12920 : Incoming<12920> {
  uint32_t ret = 0;
  uint32_t crit = 0;  // how many times over
  std::string msg;
  void wire(auto& io) { io.u8(ret, crit).str(msg); }
};

// Who has conquered which beauty
using P12930 = Outgoing<12930>;
struct U12930CList {
  PlayerId player;
  std::string name;
  uint32_t lev = 0;
  ServerTime ts;
  void wire(auto& io) { io.part(player).str(name).u16(lev).u32(ts); }
};
struct U12930BList {
  uint32_t id = 0;
  std::vector<U12930CList> cList;
  void wire(auto& io) { io.u16(id).list(cList); }
};
struct U12930 : Incoming<12930> {
  std::vector<U12930BList> bList;
  void wire(auto& io) { io.list(bList); }
};
