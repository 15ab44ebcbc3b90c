#pragma once
#include "game/protocol/Message.h"

// A command of test builds
struct P9900 : Outgoing<9900> {
  std::string cmd;
  void wire(auto& io) { io.str(cmd); }
};
struct U9900 : Incoming<9900> {
  std::string msg;  // a new line after every '>'
  void wire(auto& io) { io.str(msg); }
};

// A chat line
struct P9901 : Outgoing<9901> {
  uint32_t channel = 0;  // 1 world, 2 alliance, 5 alliance war
  std::string msg;
  void wire(auto& io) { io.u8(channel).str(msg); }
};
struct U9901Special {
  uint32_t type = 0;
  std::string val;
  void wire(auto& io) { io.u8(type).str(val); }
};
struct U9901 : Incoming<9901> {
  uint32_t channel = 0;
  PlayerId player;
  std::string name;
  uint32_t vipLev = 0;
  std::string msg;  // "http://" in it marks a voice clip
  std::vector<U9901Special> special;
  void wire(auto& io) { io.u8(channel).part(player).str(name).u8(vipLev).str(msg).list(special); }
};

// A notice of the system
struct U9902 : Incoming<9902> {
  uint32_t channel = 0;  // 10 rumour, 11 announcement, 14 system, 15 call of the alliance war
  std::string msg;
  void wire(auto& io) { io.u8(channel).str(msg); }
};

// A toast
using U9903 = Reply<9903>;

// Posts a voice clip
struct P9905 : Outgoing<9905> {
  uint32_t channel = 0;
  std::string msg;  // address, a comma, whole seconds
  void wire(auto& io) { io.u8(channel).str(msg); }
};
using U9905 = Reply<9905>;

// What was gained, to float over the screen
using U9916AddList = WideRewardTuple;
struct U9916 : Incoming<9916> {
  uint32_t type = 0;  // 0: show the list
  uint32_t val1 = 0;
  std::string val2;
  std::vector<U9916AddList> addList;
  void wire(auto& io) { io.u8(type).u32(val1).str(val2).list(addList); }
};
