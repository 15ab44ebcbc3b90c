#pragma once
#include "game/protocol/Message.h"

// The day's affairs
using P11900 = Outgoing<11900>;
using U11900Queue = WorkQueue;
using U11900Reward = WideRewardTuple;
struct U11900List {
  uint32_t id = 0;
  std::vector<U11900Reward> reward;
  void wire(auto& io) { io.u16(id).list(reward); }
};
struct U11900 : Incoming<11900> {
  uint32_t nowId = 0;     // 0 when none is under way
  uint32_t progress = 0;  // of the affair under way
  uint32_t isFinish = 0;
  std::vector<U11900Queue> queue;
  std::vector<U11900List> list;
  void wire(auto& io) { io.u16(nowId).u32(progress).u8(isFinish).list(queue, list); }
};

// Starts an affair
struct P11901 : Outgoing<11901> {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
using U11901 = Reply<11901>;

// Gives the affair up
using P11902 = Outgoing<11902>;
using U11902 = Reply<11902>;

// Answers the affair's question
struct P11903 : Outgoing<11903> {
  uint32_t choseItem = 0;  // 1 or 2, 0 neither
  void wire(auto& io) { io.u8(choseItem); }
};
using U11903 = Reply<11903>;

// Claims the affair's reward
using P11904 = Outgoing<11904>;
using U11904 = Reply<11904>;

// Ends the wait for the next affair
using P11905 = Outgoing<11905>;
using U11905 = Reply<11905>;

// Affairs done today
using P11906 = Outgoing<11906>;
struct U11906 : Incoming<11906> {
  uint32_t dayCnt = 0;
  void wire(auto& io) { io.u8(dayCnt); }
};

// Activity points
using P12100 = Outgoing<12100>;
struct U12100Event {
  uint32_t id = 0, curFinTimes = 0;
  void wire(auto& io) { io.u16(id, curFinTimes); }
};
struct U12100FoodEvent {
  uint32_t eventId = 0;  // 101 at noon, 102 in the evening
  ServerTime deadline;   // open for the four hours before it
  uint32_t isGet = 0;
  void wire(auto& io) { io.u16(eventId).u32(deadline).u8(isGet); }
};
struct U12100Reward {
  uint32_t rewardId = 0, isGet = 0;
  void wire(auto& io) { io.u16(rewardId).u8(isGet); }
};
struct U12100 : Incoming<12100> {
  uint32_t point = 0;
  std::vector<U12100Event> event;
  std::vector<U12100FoodEvent> foodEvent;
  std::vector<U12100Reward> reward;
  void wire(auto& io) { io.u16(point).list(event, foodEvent, reward); }
};

// Claims free food
struct P12101 : Outgoing<12101> {
  uint32_t eventId = 0;
  void wire(auto& io) { io.u16(eventId); }
};
struct U12101 : Incoming<12101> {
  uint32_t ret = 0, rewardId = 0, isGet = 0;
  std::string msg;
  void wire(auto& io) { io.u8(ret).u16(rewardId).u8(isGet).str(msg); }
};

// Claims a box of the activity points
struct P12102 : Outgoing<12102> {
  uint32_t rewardId = 0;
  void wire(auto& io) { io.u16(rewardId); }
};
using U12102 = Like<U12101, 12102>;
