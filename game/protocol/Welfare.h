#pragma once
#include "game/protocol/Message.h"

// Free recruits left today
using P11200 = Outgoing<11200>;
struct U11200TroopFreeCnt {
  uint32_t type = 0, cnt = 0;
  void wire(auto& io) { io.u8(type, cnt); }
};
struct U11200 : Incoming<11200> {
  std::vector<U11200TroopFreeCnt> troopFreeCnt;
  void wire(auto& io) { io.list(troopFreeCnt); }
};

// The month's sign-in days, latest first
using P11201 = Outgoing<11201>;
struct U11201SignList {
  uint32_t signTimes = 0, flag = 0;
  uint32_t isAward = 0;  // has been claimed
  void wire(auto& io) { io.u16(signTimes).u8(flag, isAward); }
};
struct U11201 : Incoming<11201> {
  std::vector<U11201SignList> signList;
  uint32_t signMonth = 0;
  void wire(auto& io) { io.list(signList).u8(signMonth); }
};

// When the next salary is due
using P11202 = Outgoing<11202>;
struct U11202 : Incoming<11202> {
  ServerTime salaryTime;
  void wire(auto& io) { io.u32(salaryTime); }
};

// Claims the salary
using P11203 = Outgoing<11203>;
using U11203 = Reply<11203>;

// Food purchases left today
using P11204 = Outgoing<11204>;
struct U11204 : Incoming<11204> {
  uint32_t foodBuyCnt = 0;
  void wire(auto& io) { io.u8(foodBuyCnt); }
};

// The rewards of the first seven days
using P11205 = Outgoing<11205>;
struct U11205DayList {
  uint32_t day = 0, isSign = 0, isGet = 0;
  void wire(auto& io) { io.u8(day, isSign, isGet); }
};
struct U11205 : Incoming<11205> {
  std::vector<U11205DayList> dayList;
  uint32_t card1 = 0, card2 = 0;  // the seventh day's draws have been taken
  void wire(auto& io) { io.list(dayList).u8(card1, card2); }
};

// Claims the reward of one of these days
struct P11206 : Outgoing<11206> {
  uint32_t day = 0;
  uint32_t extra = 0;  // 1 or 2: which draw of day 7
  void wire(auto& io) { io.u8(day, extra); }
};
using U11206 = Reply<11206>;

// The player's invitations
using P11210 = Outgoing<11210>;
struct U11210 : Incoming<11210> {
  uint32_t cnt = 0;
  std::string inviteCode;
  std::string last;  // code of who invited the player
  void wire(auto& io) { io.u8(cnt).str(inviteCode, last); }
};

// Enters the code of who invited the player
struct P11211 : Outgoing<11211> {
  std::string inviteCode;
  void wire(auto& io) { io.str(inviteCode); }
};
using U11211 = Reply<11211>;

// Claims a sign-in reward
struct P11212SignList {
  uint32_t signTimes = 0;
  void wire(auto& io) { io.u16(signTimes); }
};
struct P11212 : Outgoing<11212> {
  std::vector<P11212SignList> SignList;
  void wire(auto& io) { io.list(SignList); }
};
using U11212 = Reply<11212>;

// Claims the reward of the first recharge
using P11215 = Outgoing<11215>;
using U11215 = Reply<11215>;

// Whether there was a first recharge
using P11220 = Outgoing<11220>;
struct U11220 : Incoming<11220> {
  uint32_t first = 0, isGetFirstReward = 0, allPay = 0;
  std::string rewards;  // {2,10000,0,0}, {8,5,0,0}
  void wire(auto& io) { io.u8(first, isGetFirstReward).u32(allPay).str(rewards); }
};
