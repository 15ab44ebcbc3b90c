#pragma once
#include "game/protocol/Message.h"

// The ladder challenges left today
using P11700 = Outgoing<11700>;
struct U11700 : Incoming<11700> {
  uint32_t cnt = 0;
  ServerTime ts;  // one more from then on
  uint32_t dayBuyNum = 0;
  void wire(auto& io) { io.u8(cnt).u32(ts).u8(dayBuyNum); }
};

// The top of the ladder, and the ranks around the player
using P11701 = Outgoing<11701>;
struct U11701ListTop {
  uint32_t idx = 0, lastIdx = 0;
  PlayerId player;
  std::string name;
  ClanId clan;
  std::string clanName;
  uint32_t lev = 0, fight = 0, honor = 0;
  void wire(auto& io) {
    io.u32(idx, lastIdx).part(player).str(name).part(clan);
    io.str(clanName).u8(lev).u32(fight, honor);
  }
};
using U11701ListNear = U11701ListTop;
struct U11701 : Incoming<11701> {
  std::vector<U11701ListTop> listTop;
  std::vector<U11701ListNear> listNear;
  void wire(auto& io) { io.list(listTop, listNear); }
};

// The reward for yesterday's rank
using P11702 = Outgoing<11702>;
using U11702Gain = RewardTuple;
struct U11702 : Incoming<11702> {
  uint32_t idx = 0;  // 0 without one
  uint32_t isGet = 0;
  std::vector<U11702Gain> gain;
  void wire(auto& io) { io.u32(idx).u8(isGet).list(gain); }
};

// Today's lucky ranks
using P11703 = Outgoing<11703>;
struct U11703ListLucky {
  uint32_t idx = 0;
  PlayerId player;
  std::string name;
  ClanId clan;
  std::string clanName;
  uint32_t lev = 0, fight = 0, honor = 0;
  void wire(auto& io) {
    io.u32(idx).part(player).str(name).part(clan);
    io.str(clanName).u8(lev).u32(fight, honor);
  }
};
struct U11703 : Incoming<11703> {
  std::vector<U11703ListLucky> listLucky;
  void wire(auto& io) { io.list(listLucky); }
};

// Yesterday's lucky ranks
using P11704 = Outgoing<11704>;
using U11704LastListLucky = U11703ListLucky;
struct U11704 : Incoming<11704> {
  std::vector<U11704LastListLucky> lastListLucky;
  void wire(auto& io) { io.list(lastListLucky); }
};

// Buys ladder challenges
using P11705 = Outgoing<11705>;
using U11705 = Reply<11705>;

// Claims the reward for yesterday's rank
using P11706 = Outgoing<11706>;
using U11706 = Reply<11706>;

// A rank; nothing comes of it
struct U11707 : Incoming<11707> {
  uint32_t rankIdx = 0;
  void wire(auto& io) { io.u32(rankIdx); }
};

// Challenges a rival
using P11710 = PlayerRequest<11710>;
using U11710 = Reply<11710>;
