#pragma once
#include "game/protocol/Message.h"

// Answers on the way into the game: anything but 0 is a yes.
template <uint16_t Id>
struct LoginReply : Incoming<Id> {
  int32_t ret = 0;
  std::string msg;
  void wire(auto& io) { io.i8(ret).str(msg); }
};

// Logs the account in: the first message after the greeting
struct P1011 : Outgoing<1011> {
  uint32_t clientType = 0;
  std::string platform;
  uint32_t srvId = 0;
  std::string account, accPlat, mediaPlat, session, extra, deviceId, device, clientVer;
  void wire(auto& io) {
    io.u8(clientType).str(platform).u16(srvId).str(account, accPlat, mediaPlat, session, extra, deviceId, device, clientVer);
  }
};
struct U1011 : Incoming<1011> {
  int32_t ret = 0;  // anything but 0 is a yes
  std::string msg;
  ServerTime ts;
  std::string account, extra;
  void wire(auto& io) { io.i8(ret).str(msg).u32(ts).str(account, extra); }
};

// The server is ready to be asked for the roles
using U1100 = LoginReply<1100>;

// The account's roles: the first one is entered, without one 1105 makes it
struct P1101 : Outgoing<1101> {
  std::string account, platform, platformMedia;
  void wire(auto& io) { io.str(account, platform, platformMedia); }
};
struct U1101RoleList {
  PlayerId player;
  std::string name;
  void wire(auto& io) { io.part(player).str(name); }
};
struct U1101 : Incoming<1101> {
  int32_t ret = 0;
  std::string msg, account, platform;
  std::vector<U1101RoleList> roleList;
  void wire(auto& io) { io.i8(ret).str(msg, account, platform).list(roleList); }
};

// Makes a role
struct P1105 : Outgoing<1105> {
  std::string nickname;
  uint32_t client = 0;
  std::string deviceId, device, clientVer, platMedia, other;
  void wire(auto& io) { io.str(nickname).u8(client).str(deviceId, device, clientVer, platMedia, other); }
};
using U1105 = LoginReply<1105>;

// Enters the game with a role
struct P1110 : Outgoing<1110> {
  PlayerId player;
  std::string deviceId, device, clientVer, other;
  void wire(auto& io) { io.part(player).str(deviceId, device, clientVer, other); }
};
using U1110 = LoginReply<1110>;

// The server clock; each of the two is answered with P1199
struct U1198 : Incoming<1198> {
  ServerTime time;
  void wire(auto& io) { io.u32(time); }
};
struct P1199 : Outgoing<1199> {
  ServerTime time;
  void wire(auto& io) { io.u32(time); }
};
using U1199 = Like<U1198, 1199>;

// The server is about to close the connection
struct U9910 : Incoming<9910> {
  uint32_t type = 0;  // 1 to 3 back to the login page, 4 connect again
  std::string title, msg;
  void wire(auto& io) { io.u8(type).str(title, msg); }
};

// The player record; an empty name asks for the role creation
using P10000 = Outgoing<10000>;
struct U10000 : Incoming<10000> {
  PlayerId player;
  std::string name;
  uint32_t portrait = 0, lev = 0, fight = 0, gold = 0, food = 0, coin = 0;
  uint32_t mate = 0;  // materials of arsenal and city hall
  uint32_t troops = 0, honor = 0;
  uint32_t will = 0;    // pays the common card draws
  uint32_t fToken = 0;  // refresh tokens
  uint32_t jToken = 0;  // advance tokens
  uint32_t feat = 0, seal = 0;
  uint32_t pStone = 0;  // polishing stones
  uint32_t mStone = 0;  // god souls
  uint32_t cToken = 0;  // challenge tokens
  uint32_t jewelry = 0, foodMax = 0, coinMax = 0, honorMax = 0, troopsMax = 0;
  void wire(auto& io) {
    io.part(player).str(name).u8(portrait, lev);
    io.u32(fight, gold, food, coin, mate, troops, honor, will, fToken, jToken, feat).u16(seal).u32(pStone, mStone).u16(cToken);
    io.u32(jewelry, foodMax, coinMax, honorMax, troopsMax);
  }
};

// The lord's level
struct U10001 : Incoming<10001> {
  uint32_t lev = 0;
  void wire(auto& io) { io.u32(lev); }
};

// The player's resources
struct U10002 : Incoming<10002> {
  uint32_t exp = 0, gold = 0, food = 0, coin = 0, mate = 0, troops = 0, will = 0;
  uint32_t fToken = 0, jToken = 0, feat = 0, seal = 0, pStone = 0, mStone = 0, cToken = 0;
  uint32_t jewelry = 0, foodMax = 0, coinMax = 0, honor = 0, honorMax = 0, troopsMax = 0;
  void wire(auto& io) {
    io.u32(exp, gold, food, coin, mate, troops, will, fToken, jToken, feat).u16(seal).u32(pStone, mStone);
    io.u16(cToken).u32(jewelry, foodMax, coinMax, honor, honorMax, troopsMax);
  }
};

// The player's combat power
struct U10003 : Incoming<10003> {
  uint32_t fight = 0;
  void wire(auto& io) { io.u32(fight); }
};

// Whether servers have been merged
using P10090 = Outgoing<10090>;
struct U10090MergeList {
  std::string platform;
  uint32_t svrId = 0;
  void wire(auto& io) { io.str(platform).u16(svrId); }
};
struct U10090 : Incoming<10090> {
  uint32_t isMerge = 0;  // the player's own server
  uint32_t isMerged = 0;
  std::vector<U10090MergeList> mergeList;
  void wire(auto& io) { io.u8(isMerge, isMerged).list(mergeList); }
};
