#pragma once
#include "game/protocol/Message.h"

// The war and who has signed up
using P13000 = Outgoing<13000>;
struct U13000Sign {
  ClanId clan;
  std::string name, leaderName;
  uint32_t troops = 0, troopsMax = 0;
  void wire(auto& io) { io.part(clan).str(name, leaderName).u32(troops, troopsMax); }
};
struct U13000 : Incoming<13000> {
  uint32_t status = 0;  // 1 while it runs
  ServerTime ts;
  uint32_t lastWinRealm = 0;  // 1 attackers, 2 defenders, 0 neither
  std::vector<U13000Sign> sign;
  void wire(auto& io) { io.u8(status).u32(ts, lastWinRealm).list(sign); }
};

// The alliances at war
using P13001 = Outgoing<13001>;
struct U13001ClanList {
  ClanId clan;
  std::string name, leaderName;
  uint32_t bLev = 0, honor = 0, realm = 0, troops = 0, troopsMax = 0;
  void wire(auto& io) { io.part(clan).str(name, leaderName).u8(bLev).u16(honor).u8(realm).u32(troops, troopsMax); }
};
struct U13001 : Incoming<13001> {
  std::vector<U13001ClanList> clanList;
  void wire(auto& io) { io.list(clanList); }
};

// The players at war
using P13002 = Outgoing<13002>;
struct U13002Buff {
  uint32_t type = 0;  // 1 hold, 2 inspire, 3 recruit
  uint32_t cnt = 0;
  void wire(auto& io) { io.u8(type, cnt); }
};
struct U13002RoleList {
  PlayerId player;
  ClanId clan;
  uint32_t isNpc = 0;
  std::string name;
  uint32_t lev = 0, fight = 0, realm = 0, troops = 0, troopsMax = 0;
  uint32_t killNum = 0, credits = 0, donateNum = 0, cityId = 0, queueId = 0;
  std::vector<U13002Buff> buff;
  void wire(auto& io) {
    io.part(player).part(clan).u8(isNpc).str(name).u8(lev).u32(fight).u8(realm);
    io.u32(troops, troopsMax, killNum, credits, donateNum).u8(cityId).u32(queueId).list(buff);
  }
};
struct U13002 : Incoming<13002> {
  std::vector<U13002RoleList> roleList;
  void wire(auto& io) { io.list(roleList); }
};

// The cities of the war map
using P13003 = Outgoing<13003>;
struct U13003AtkRole {
  PlayerId player;
  void wire(auto& io) { io.part(player); }
};
using U13003DefRole = U13003AtkRole;
struct U13003BattleLog {
  uint32_t idx = 0, result = 0;
  uint32_t logId = 0;  // replayed with 10545
  void wire(auto& io) { io.u32(idx).u8(result).u32(logId); }
};
struct U13003Buff {
  uint32_t type = 0, realm = 0, cnt = 0;
  void wire(auto& io) { io.u8(type, realm, cnt); }
};
struct U13003CityList {
  uint32_t id = 0;
  std::string label;
  uint32_t status = 0;  // 1 while there is a fight
  ServerTime ts;        // when the next fight starts
  uint32_t oriRealm = 0, realm = 0, lastResult = 0;
  std::vector<U13003AtkRole> atkRole;
  std::vector<U13003DefRole> defRole;
  std::vector<U13003BattleLog> battleLog;  // the fights
  std::vector<U13003Buff> buff;
  void wire(auto& io) {
    io.u8(id).str(label).u8(status).u32(ts).u8(oriRealm, realm).u32(lastResult).list(atkRole, defRole, battleLog, buff);
  }
};
struct U13003 : Incoming<13003> {
  std::vector<U13003CityList> cityList;
  void wire(auto& io) { io.list(cityList); }
};

// Signs the alliance up
using P13009 = Outgoing<13009>;
using U13009 = Reply<13009>;

// Enters the war map
using P13010 = Outgoing<13010>;
using U13010 = Reply<13010>;

// Moves to another city
struct P13011 : Outgoing<13011> {
  uint32_t moveType = 0;  // 1 a step of the way, 2 into the last city
  uint32_t toCityId = 0;
  void wire(auto& io) { io.u8(moveType, toCityId); }
};
using U13011 = Reply<13011>;

// Leaves the war map
using P13012 = Outgoing<13012>;
using U13012 = Reply<13012>;

// Calls the alliance to a city
struct P13013 : Outgoing<13013> {
  std::string cityName;
  void wire(auto& io) { io.str(cityName); }
};
using U13013 = Reply<13013>;

// Sends troops to the war; the client never does
struct P13020 : Outgoing<13020> {
  uint32_t type = 0, troops = 0;
  void wire(auto& io) { io.u8(type).u32(troops); }
};
using U13020 = Reply<13020>;

// Uses a stratagem on a city
struct P13022 : Outgoing<13022> {
  uint32_t cityId = 0, buffType = 0;
  void wire(auto& io) { io.u8(cityId, buffType); }
};
using U13022 = Reply<13022>;

// The three honours: most kills, the enemy's base, most troops given
using P13050 = Outgoing<13050>;
struct U13050RoleList {
  PlayerId player;
  ClanId clan;
  std::string name;
  uint32_t portrait = 0, lev = 0, fight = 0, honor = 0, killNum = 0, credits = 0, donateNum = 0;
  void wire(auto& io) {
    io.part(player).part(clan).str(name);
    io.u8(portrait, lev).u32(fight).u16(honor).u32(killNum, credits, donateNum);
  }
};
struct U13050 : Incoming<13050> {
  std::vector<U13050RoleList> roleList;
  void wire(auto& io) { io.list(roleList); }
};

// The players by what they earned in the war
using P13051 = Outgoing<13051>;
struct U13051RoleList {
  PlayerId player;
  std::string name;
  ClanId clan;
  std::string clanName;
  uint32_t lev = 0, honor = 0, killNum = 0, credits = 0, donateNum = 0;
  void wire(auto& io) {
    io.part(player).str(name).part(clan);
    io.str(clanName).u8(lev).u16(honor).u32(killNum, credits, donateNum);
  }
};
struct U13051 : Incoming<13051> {
  std::vector<U13051RoleList> roleList;
  void wire(auto& io) { io.list(roleList); }
};

// The alliances by what they earned in the war
using P13052 = Outgoing<13052>;
struct U13052ClanList {
  ClanId clan;
  std::string name, leaderName;
  uint32_t honor = 0, credits = 0;
  void wire(auto& io) { io.part(clan).str(name, leaderName).u16(honor).u32(credits); }
};
struct U13052 : Incoming<13052> {
  std::vector<U13052ClanList> clanList;
  void wire(auto& io) { io.list(clanList); }
};
