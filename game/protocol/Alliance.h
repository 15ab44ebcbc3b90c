#pragma once
#include "game/protocol/Message.h"

// The player's alliance
using P10800 = Outgoing<10800>;
struct U10800 : Incoming<10800> {
  ClanId clan;  // 0 without one
  std::string name;
  uint32_t post = 0;  // 0 member, 10 deputy, 20 leader
  void wire(auto& io) { io.part(clan).str(name).u16(post); }
};

// Members joined or changed
struct U10801Members {
  PlayerId player;
  std::string name;
  uint32_t post = 0, lev = 0, honor = 0;
  uint32_t donate = 0, donated = 0;  // troops given and received of late
  void wire(auto& io) { io.part(player).str(name).u8(post).u16(lev, honor, donate, donated); }
};
struct U10801 : Incoming<10801> {
  std::vector<U10801Members> members;
  void wire(auto& io) { io.list(members); }
};

// A member has left
struct U10802 : Incoming<10802> {
  PlayerId player;
  void wire(auto& io) { io.part(player); }
};

// The alliance has been dissolved
struct U10803 : Incoming<10803> {
  ClanId clan;
  std::string msg;
  void wire(auto& io) { io.part(clan).str(msg); }
};

// The alliance's board
using P10805 = Outgoing<10805>;
struct U10805Mq {
  uint32_t id = 0;
  PlayerId player;
  std::string name;
  uint32_t type = 0;  // 1 and 2 ask to join
  uint32_t limit = 0;
  std::string msg;
  ServerTime ts;
  void wire(auto& io) { io.u32(id).part(player).str(name).u8(type, limit).str(msg).u32(ts); }
};
struct U10805 : Incoming<10805> {
  std::vector<U10805Mq> mq;
  void wire(auto& io) { io.list(mq); }
};

// Entries taken off the board
struct U10806DelList {
  uint32_t id = 0;
  void wire(auto& io) { io.u32(id); }
};
struct U10806 : Incoming<10806> {
  std::vector<U10806DelList> delList;
  void wire(auto& io) { io.list(delList); }
};

// Answers a request on the board
struct P10809 : Outgoing<10809> {
  uint32_t mqType = 0, mqId = 0;
  uint32_t actionId = 0;  // 1 accept, 2 refuse
  void wire(auto& io) { io.u8(mqType).u32(mqId, actionId); }
};
using U10809 = Reply<10809>;

// Founds an alliance
struct P10810 : Outgoing<10810> {
  std::string name, desc;
  uint32_t applyType = 0;  // 0 open to all, 1 by approval, 2 closed
  uint32_t honorNeed = 0;
  void wire(auto& io) { io.str(name, desc).u8(applyType).u16(honorNeed); }
};
using U10810 = Reply<10810>;

// Leaves the alliance
using P10812 = Outgoing<10812>;
using U10812 = Reply<10812>;

// Changes the terms of joining
struct P10813 : Outgoing<10813> {
  uint32_t applyType = 0;
  std::string desc;
  uint32_t condHonor = 0;
  void wire(auto& io) { io.u8(applyType).str(desc).u16(condHonor); }
};
struct U10813 : Incoming<10813> {
  uint32_t applyType = 0;
  std::string desc;
  uint32_t condHonor = 0;
  void wire(auto& io) { io.u8(applyType).str(desc).u16(condHonor); }
};

// Joins an alliance
struct P10815 : Outgoing<10815> {
  ClanId clan;
  void wire(auto& io) { io.part(clan); }
};
using U10815 = Reply<10815>;

// Invites a player
using P10816 = PlayerRequest<10816>;
using U10816 = Reply<10816>;

// Makes a member the leader
using P10820 = PlayerRequest<10820>;
using U10820 = Reply<10820>;

// Makes a member a deputy, or a deputy a member
using P10821 = PlayerRequest<10821>;
using U10821 = Reply<10821>;

// Removes a member
using P10825 = PlayerRequest<10825>;
using U10825 = Reply<10825>;

// All about one alliance
struct P10830 : Outgoing<10830> {
  ClanId clan;
  void wire(auto& io) { io.part(clan); }
};
struct U10830Members {
  PlayerId player;
  std::string name;
  uint32_t post = 0, lev = 0, honor = 0, donate = 0, donated = 0;
  uint32_t donateVal = 0;  // what the member has given
  void wire(auto& io) { io.part(player).str(name).u8(post).u16(lev, honor, donate, donated).u32(donateVal); }
};
struct U10830 : Incoming<10830> {
  ClanId clan;
  std::string name;
  uint32_t applyType = 0, condHonor = 0, honor = 0;
  std::string desc;
  uint32_t totalDonate = 0;
  uint32_t coin = 0;  // supplies
  uint32_t feat = 0, troops = 0;
  std::vector<U10830Members> members;
  void wire(auto& io) {
    io.part(clan).str(name).u8(applyType).u16(condHonor, honor);
    io.str(desc).u32(totalDonate, coin, feat, troops).list(members);
  }
};

// Alliances of a name
struct P10831 : Outgoing<10831> {
  std::string clanName;
  void wire(auto& io) { io.str(clanName); }
};
struct U10831ClanList {
  ClanId clan;
  std::string name;
  uint32_t lev = 0;
  std::string leaderName;
  uint32_t applyType = 0, memberNum = 0, honor = 0;
  void wire(auto& io) { io.part(clan).str(name).u8(lev).str(leaderName).u8(applyType, memberNum).u32(honor); }
};
struct U10831 : Incoming<10831> {
  std::vector<U10831ClanList> clanList;
  void wire(auto& io) { io.list(clanList); }
};

// Alliances that would take the player
struct P10832 : Outgoing<10832> {
  uint32_t honor = 0;
  void wire(auto& io) { io.u16(honor); }
};
using U10832ClanList = U10831ClanList;
using U10832 = Like<U10831, 10832>;
