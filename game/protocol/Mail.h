#pragma once
#include "game/protocol/Message.h"

// The player's mails
using P10900 = Outgoing<10900>;
using U10900Gain = RewardTuple;
struct U10900MailList {
  uint32_t id = 0;
  PlayerId player;
  std::string fromName;
  uint32_t fromHonor = 0;
  std::string fromClan;
  uint32_t type = 0;  // 1 of a player, 2 of the system
  uint32_t state = 0;
  ServerTime ts;
  std::string title;
  std::string cont;  // with simple HTML
  std::vector<U10900Gain> gain;
  void wire(auto& io) {
    io.u32(id).part(player).str(fromName).u16(fromHonor).str(fromClan);
    io.u8(type, state).u32(ts).str(title, cont).list(gain);
  }
};
struct U10900 : Incoming<10900> {
  uint32_t newCnt = 0;  // not yet read
  std::vector<U10900MailList> mailList;
  void wire(auto& io) { io.u16(newCnt).list(mailList); }
};

// New mails
using U10901Gain = RewardTuple;
using U10901MailList = U10900MailList;
using U10901 = Like<U10900, 10901>;

// Writes to a player
struct P10910 : Outgoing<10910> {
  PlayerId player;
  std::string title, cont;
  void wire(auto& io) { io.part(player).str(title, cont); }
};
struct U10910 : Incoming<10910> {
  uint32_t ret = 0;
  void wire(auto& io) { io.u8(ret); }
};

// Deletes a mail
struct P10911 : Outgoing<10911> {
  uint32_t id = 0;
  void wire(auto& io) { io.u32(id); }
};
struct U10911 : Incoming<10911> {
  uint32_t ret = 0, id = 0;
  void wire(auto& io) { io.u8(ret).u32(id); }
};

// Marks the mails read
using P10912 = Outgoing<10912>;
struct U10912 : Incoming<10912> {
  uint32_t ret = 0;
  void wire(auto& io) { io.u8(ret); }
};

// Claims what is attached to a mail
struct P10913 : Outgoing<10913> {
  uint32_t id = 0;
  void wire(auto& io) { io.u32(id); }
};
using U10913 = Reply<10913>;
