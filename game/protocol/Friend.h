#pragma once
#include "game/protocol/Message.h"

// The friends
using P11000 = Outgoing<11000>;
struct U11000FriendList {
  PlayerId player;
  std::string name;
  uint32_t lev = 0, honor = 0, intimacy = 0;
  std::string clan;
  void wire(auto& io) { io.part(player).str(name).u16(lev).u32(honor, intimacy).str(clan); }
};
struct U11000 : Incoming<11000> {
  std::vector<U11000FriendList> friendList;
  void wire(auto& io) { io.list(friendList); }
};

// Friends added or changed
using U11001FriendList = U11000FriendList;
using U11001 = Like<U11000, 11001>;

// Asks a player to be friends
using P11010 = PlayerRequest<11010>;
using U11010 = Reply<11010>;

// A player asks to be friends
struct U11011 : Incoming<11011> {
  PlayerId player;
  std::string name;
  void wire(auto& io) { io.part(player).str(name); }
};

// Answers a request to be friends
struct P11012 : Outgoing<11012> {
  uint32_t isAgree = 0;
  PlayerId player;
  void wire(auto& io) { io.u8(isAgree).part(player); }
};
using U11012 = Reply<11012>;

// Ends a friendship
using P11013 = PlayerRequest<11013>;
struct U11013 : Incoming<11013> {
  uint32_t ret = 0;
  std::string msg;
  PlayerId player;  // 0 when nobody was removed
  void wire(auto& io) { io.u8(ret).str(msg).part(player); }
};

// A toast
using U11014 = Reply<11014>;

// A player's troops; nothing comes of it
struct U11015 : Incoming<11015> {
  PlayerId player;
  uint32_t troopVal = 0;
  void wire(auto& io) { io.part(player).u32(troopVal); }
};

// Players of a name
struct P11020 : Outgoing<11020> {
  std::string frename;
  void wire(auto& io) { io.str(frename); }
};
struct U11020Names {
  PlayerId player;
  std::string name;
  uint32_t lev = 0, honor = 0;
  std::string clanName;
  void wire(auto& io) { io.part(player).str(name).u8(lev).u16(honor).str(clanName); }
};
struct U11020 : Incoming<11020> {
  std::vector<U11020Names> names;
  void wire(auto& io) { io.list(names); }
};

// Writes to a friend
struct P11021 : Outgoing<11021> {
  PlayerId player;
  uint32_t isVoice = 0;  // always 0: "http://" in the text tells a voice clip
  std::string msg;
  void wire(auto& io) { io.part(player).u8(isVoice).str(msg); }
};
using U11021 = Reply<11021>;

// A friend has written
struct U11022 : Incoming<11022> {
  PlayerId player;
  std::string msg;
  void wire(auto& io) { io.part(player).str(msg); }
};

// Players online of about the same level
using P11030 = Outgoing<11030>;
using U11030Names = U11020Names;
using U11030 = Like<U11020, 11030>;

// Which friends are online
using P11031 = Outgoing<11031>;
struct U11031FriendList {
  PlayerId player;
  uint32_t online = 0;
  void wire(auto& io) { io.part(player).u8(online); }
};
struct U11031 : Incoming<11031> {
  std::vector<U11031FriendList> friendList;
  void wire(auto& io) { io.list(friendList); }
};

// Friends came or went
using U11032FriendList = U11031FriendList;
using U11032 = Like<U11031, 11032>;
