#pragma once
#include "game/protocol/Message.h"

// The player's tasks
using P11300 = Outgoing<11300>;
struct U11300TaskList {
  uint32_t id = 0, isActive = 0, isFinish = 0;
  uint32_t isOver = 0;  // its closing scenes have been played
  uint32_t isGet = 0, progress = 0;
  void wire(auto& io) { io.u16(id).u8(isActive, isFinish, isOver, isGet).u16(progress); }
};
struct U11300 : Incoming<11300> {
  std::vector<U11300TaskList> taskList;
  void wire(auto& io) { io.list(taskList); }
};

// Claims a task's reward
struct P11301 : Outgoing<11301> {
  uint32_t id = 0;
  uint32_t rewardIdx = 0;  // always 0
  void wire(auto& io) { io.u32(id).u8(rewardIdx); }
};
using U11301 = Reply<11301>;

// Activates the main task
struct P11302 : Outgoing<11302> {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
struct U11302 : Incoming<11302> {
  uint32_t ret = 0;
  void wire(auto& io) { io.u8(ret); }
};

// Reports the main task done
struct P11303 : Outgoing<11303> {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
struct U11303 : Incoming<11303> {
  uint32_t ret = 0;
  void wire(auto& io) { io.u8(ret); }
};
