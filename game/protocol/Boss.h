#pragma once
#include "game/protocol/Message.h"

// The world boss
using P12400 = Outgoing<12400>;
struct U12400 : Incoming<12400> {
  uint32_t isOpen = 0;
  uint32_t type = 0;  // which of the bosses
  uint32_t nowHp = 0;
  ServerTime ts;  // the end while it runs, else the next start
  void wire(auto& io) { io.u8(isOpen, type).u32(nowHp, ts); }
};

// The world boss's hit points, and who has done it the most harm
using P12401 = Outgoing<12401>;
struct U12401List {
  PlayerId player;
  std::string name;
  uint32_t dmg = 0;
  void wire(auto& io) { io.u32(player.id).str(player.platform).u32(player.srvId).str(name).u32(dmg); }
};
struct U12401 : Incoming<12401> {
  uint32_t allHp = 0, nowHp = 0, roleNum = 0;
  std::vector<U12401List> list;
  void wire(auto& io) { io.u32(allHp, nowHp).u16(roleNum).list(list); }
};

// The player's own part in the fight against the world boss
using U12402Gain = RewardTuple;
struct U12402 : Incoming<12402> {
  uint32_t cnt = 0, reviveCnt = 0;
  uint32_t inspireCnt = 0;  // attack bonus, 0 to 3
  uint32_t isAuto = 0;
  std::vector<U12402Gain> gain;
  void wire(auto& io) { io.u16(cnt).u8(reviveCnt, inspireCnt, isAuto).list(gain); }
};

// The player's army marches on the world boss again from then on
struct U12403 : Incoming<12403> {
  ServerTime reviveTs;
  void wire(auto& io) { io.u32(reviveTs); }
};

// What one battle with the world boss has brought
using U12404SingleGain = RewardTuple;
struct U12404 : Incoming<12404> {
  uint32_t singleDmg = 0;
  std::vector<U12404SingleGain> singleGain;
  void wire(auto& io) { io.u32(singleDmg).list(singleGain); }
};

// Attacks the world boss
using P12410 = Outgoing<12410>;
using U12410 = Reply<12410>;

// Switches automatic attacks on or off
using P12411 = Outgoing<12411>;
using U12411 = Reply<12411>;

// Lets the army march again at once
using P12412 = Outgoing<12412>;
using U12412 = Reply<12412>;

// Buys the next attack bonus
using P12413 = Outgoing<12413>;
using U12413 = Reply<12413>;

// The world boss's ranking
using P12420 = Outgoing<12420>;
struct U12420RoleList {
  PlayerId player;
  std::string name;
  uint32_t cnt = 0, dmg = 0, topDmg = 0;
  uint32_t idx = 0;  // rank, 0 without one
  void wire(auto& io) { io.part(player).str(name).u16(cnt).u32(dmg, topDmg).u8(idx); }
};
struct U12420 : Incoming<12420> {
  PlayerId last;
  std::string lastName;  // who dealt the final blow, empty while the boss lives
  PlayerId top;
  std::string topName;  // who dealt the hardest one
  uint32_t topDmg = 0;
  std::vector<U12420RoleList> roleList;
  void wire(auto& io) { io.part(last).str(lastName).part(top).str(topName).u32(topDmg).list(roleList); }
};

// The festival boss
using P12600 = Outgoing<12600>;
using U12600 = Like<U12400, 12600>;

// The festival boss's hit points and the player's own part
using P12601 = Outgoing<12601>;
struct U12601List {
  PlayerId player;
  std::string name;
  uint32_t cnt = 0, dmg = 0, topDmg = 0, idx = 0;
  void wire(auto& io) { io.u32(player.id).str(player.platform).u32(player.srvId).str(name).u16(cnt).u32(dmg, topDmg).u8(idx); }
};
struct U12601 : Incoming<12601> {
  uint32_t allHp = 0, nowHp = 0, roleNum = 0;
  std::vector<U12601List> list;
  void wire(auto& io) { io.u32(allHp, nowHp).u16(roleNum).list(list); }
};

// What one fight with the festival boss has brought
using P12602 = Outgoing<12602>;
using U12602SingleGain = RewardTuple;
using U12602 = Like<U12404, 12602>;

// The festival boss has been killed, or has got away
struct U12603 : Incoming<12603> {
  uint32_t isOpen = 0, type = 0, nowHp = 0;
  void wire(auto& io) { io.u8(isOpen, type).u32(nowHp); }
};

// Fights the festival boss
using P12610 = Outgoing<12610>;
using U12610 = Reply<12610>;

// The festival boss's ranking
using P12620 = Outgoing<12620>;
using U12620RoleList = U12420RoleList;
struct U12620 : Incoming<12620> {
  std::vector<U12620RoleList> roleList;
  void wire(auto& io) { io.list(roleList); }
};
