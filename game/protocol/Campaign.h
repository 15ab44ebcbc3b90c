#pragma once
#include "game/protocol/Message.h"

// The campaign's stages
using P10400 = Outgoing<10400>;
struct U10400LevelList {
  uint32_t id = 0;
  uint32_t state = 0;  // 0 locked, 1 open, 2 cleared
  uint32_t star = 0;
  uint32_t dayAtkCnt = 0;  // attacks made today
  void wire(auto& io) { io.u16(id).u8(state, star, dayAtkCnt); }
};
struct U10400 : Incoming<10400> {
  std::vector<U10400LevelList> levelList;
  void wire(auto& io) { io.list(levelList); }
};

// Star boxes collected
using P10401 = Outgoing<10401>;
struct U10401Rewards {
  uint32_t star = 0;  // the box's threshold
  void wire(auto& io) { io.u8(star); }
};
struct U10401List {
  uint32_t id = 0;    // the chapter
  uint32_t type = 0;  // 1 normal, 2 elite
  std::vector<U10401Rewards> rewards;
  void wire(auto& io) { io.u16(id).u8(type).list(rewards); }
};
struct U10401 : Incoming<10401> {
  std::vector<U10401List> list;
  void wire(auto& io) { io.list(list); }
};

// Attacks bought today
using P10402 = Outgoing<10402>;
struct U10402List {
  uint32_t id = 0, buyCnt = 0;
  void wire(auto& io) { io.u16(id).u8(buyCnt); }
};
struct U10402 : Incoming<10402> {
  std::vector<U10402List> list;
  void wire(auto& io) { io.list(list); }
};

// Stages added or changed
using U10405LevelList = U10400LevelList;
using U10405 = Like<U10400, 10405>;

// Collects a chapter's star box
struct P10410 : Outgoing<10410> {
  uint32_t id = 0;
  uint32_t type = 0;  // 1 normal, 2 elite
  uint32_t star = 0;
  void wire(auto& io) { io.u16(id).u8(type, star); }
};
using U10410 = Reply<10410>;

// Buys attacks on a stage
struct P10411 : Outgoing<10411> {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
using U10411 = Reply<10411>;
