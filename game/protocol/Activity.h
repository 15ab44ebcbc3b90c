#pragma once
#include "game/protocol/Message.h"

// The notice board
using P9920 = Outgoing<9920>;
struct U9920Attach {
  uint32_t type = 0;
  uint32_t term = 0;  // amount, or base id of an item
  uint32_t lev = 0, num = 0;
  void wire(auto& io) { io.u8(type).u32(term).u16(lev, num); }
};
struct U9920Boards {
  std::string nid;
  uint32_t vtime = 0;
  ServerTime stime;
  std::string subject;
  std::string content;  // may hold one link
  std::vector<U9920Attach> attach;
  void wire(auto& io) { io.str(nid).u32(vtime, stime).str(subject, content).list(attach); }
};
struct U9920 : Incoming<9920> {
  std::vector<U9920Boards> boards;
  void wire(auto& io) { io.list(boards); }
};

// Claims what is attached to a notice
struct P9921 : Outgoing<9921> {
  std::string nid;
  void wire(auto& io) { io.str(nid); }
};
struct U9921 : Incoming<9921> {
  uint32_t result = 0;
  void wire(auto& io) { io.u8(result); }
};

// Notices taken off the board
struct U9922NidList {
  std::string nid;
  void wire(auto& io) { io.str(nid); }
};
struct U9922 : Incoming<9922> {
  std::vector<U9922NidList> nidList;
  void wire(auto& io) { io.list(nidList); }
};

// Notices whose attachments have been claimed
using P9923 = Outgoing<9923>;
using U9923NidList = U9922NidList;
using U9923 = Like<U9922, 9923>;

// Redeems a gift code
struct P9930 : Outgoing<9930> {
  std::string code;
  void wire(auto& io) { io.str(code); }
};
struct U9930 : Incoming<9930> {
  uint32_t result = 0;
  std::string msg;
  void wire(auto& io) { io.u8(result).str(msg); }
};

// The groups of activities that are open
using P12800 = Outgoing<12800>;
struct U12800List {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
struct U12800ActList {
  uint32_t id = 0;
  uint32_t type = 0;  // 1 welfare window, 2 activity window
  uint32_t eTime = 0;
  std::string labelRes, titleRes;
  std::vector<U12800List> list;
  void wire(auto& io) { io.u16(id, type).u32(eTime).str(labelRes, titleRes).list(list); }
};
struct U12800 : Incoming<12800> {
  std::vector<U12800ActList> actList;
  void wire(auto& io) { io.list(actList); }
};

// Every sub-activity with its reward tiers
using P12801 = Outgoing<12801>;
using U12801Gain = RewardTuple;
using U12801GainDesc = RewardTuple;
struct U12801Reward {
  uint32_t id = 0;
  uint32_t maxNum = 0;  // most claims
  std::string contDesc;
  std::vector<U12801Gain> gain;
  std::vector<U12801GainDesc> gainDesc;  // shown on request
  void wire(auto& io) { io.u16(id, maxNum).str(contDesc).list(gain, gainDesc); }
};
struct U12801ActSubList {
  uint32_t subId = 0;
  uint32_t type = 0;     // the group, as in U12800ActList
  uint32_t subType = 0;  // its tab
  uint32_t eTime = 0;
  std::string labelRes, titleRes, timeDesc, contDesc;
  uint32_t isMail = 0;  // rewards come by mail
  std::vector<U12801Reward> reward;
  void wire(auto& io) {
    io.u16(subId, type, subType).u32(eTime).str(labelRes, titleRes, timeDesc, contDesc).u8(isMail).list(reward);
  }
};
struct U12801 : Incoming<12801> {
  std::vector<U12801ActSubList> actSubList;
  void wire(auto& io) { io.list(actSubList); }
};

// How far the player has come
using P12802 = Outgoing<12802>;
struct U12802Reward {
  uint32_t id = 0, subType = 0;
  uint32_t num = 0, cnt = 0;  // claims earned and made
  void wire(auto& io) { io.u16(id, subType, num, cnt); }
};
struct U12802 : Incoming<12802> {
  uint32_t firstCharge = 0, singleCharge = 0, totalCharge = 0;
  uint32_t totalLoss = 0;  // diamonds spent
  std::vector<U12802Reward> reward;
  void wire(auto& io) { io.u32(firstCharge, singleCharge, totalCharge, totalLoss).list(reward); }
};

// Sub-activities added or changed
using U12803Gain = RewardTuple;
using U12803GainDesc = RewardTuple;
using U12803Reward = U12801Reward;
using U12803ActSubList = U12801ActSubList;
using U12803 = Like<U12801, 12803>;

// Claims a reward tier
struct P12805 : Outgoing<12805> {
  uint32_t subId = 0, rewardId = 0;
  void wire(auto& io) { io.u16(subId, rewardId); }
};
using U12805RewardList = RewardTuple;
struct U12805 : Incoming<12805> {
  uint32_t ret = 0, subId = 0;
  std::vector<U12805RewardList> rewardList;
  std::string msg;
  void wire(auto& io) { io.u8(ret).u16(subId).list(rewardList).str(msg); }
};

// Goods of a shop changed
using U12810List = RewardTuple;
struct U12810ShopList {
  uint32_t id = 0;
  std::vector<U12810List> list;
  uint32_t prePrice = 0, price = 0;
  uint32_t svrNum = 0, roleNum = 0;  // stock of the server and limit of a player, 0 unlimited
  uint32_t buyNum = 0;
  void wire(auto& io) { io.u32(id).list(list).u32(prePrice, price).u16(svrNum, roleNum, buyNum); }
};
struct U12810 : Incoming<12810> {
  uint32_t subType = 0;
  std::vector<U12810ShopList> shopList;
  void wire(auto& io) { io.u16(subType).list(shopList); }
};

// A shop's goods
struct P12811 : Outgoing<12811> {
  uint32_t subType = 0;
  void wire(auto& io) { io.u16(subType); }
};
using U12811List = RewardTuple;
using U12811ShopList = U12810ShopList;
struct U12811ShopInfo {
  uint32_t id = 0, num = 0;
  void wire(auto& io) { io.u32(id).u16(num); }
};
struct U12811 : Incoming<12811> {
  uint32_t subType = 0;
  std::vector<U12811ShopList> shopList;
  std::vector<U12811ShopInfo> shopInfo;
  void wire(auto& io) { io.u16(subType).list(shopList, shopInfo); }
};

// Buys from a shop
struct P12812 : Outgoing<12812> {
  uint32_t subType = 0, itemId = 0;
  void wire(auto& io) { io.u16(subType).u32(itemId); }
};
struct U12812 : Incoming<12812> {
  uint32_t ret = 0;
  std::string msg;
  uint32_t subType = 0, itemId = 0;
  uint32_t buyNum = 0;  // by the whole server
  uint32_t roleBuyNum = 0;
  void wire(auto& io) { io.u8(ret).str(msg).u16(subType).u32(itemId, buyNum, roleBuyNum); }
};

// The lucky wheel
struct P12813 : Outgoing<12813> {
  uint32_t subType = 0;
  void wire(auto& io) { io.u16(subType); }
};
using U12813List = RewardTuple;
struct U12813ShopList {
  uint32_t id = 0;
  std::vector<U12813List> list;
  void wire(auto& io) { io.u32(id).list(list); }
};
struct U12813 : Incoming<12813> {
  uint32_t subType = 0;
  uint32_t hasOpen = 0;  // 0: the next draw is free
  uint32_t price = 0, priceTen = 0;
  std::vector<U12813ShopList> shopList;
  void wire(auto& io) { io.u16(subType).u8(hasOpen).u16(price, priceTen).list(shopList); }
};

// Turns the wheel
struct P12814 : Outgoing<12814> {
  uint32_t subType = 0;
  uint32_t openNum = 0;  // 1 or 10
  void wire(auto& io) { io.u16(subType).u8(openNum); }
};
using U12814List = RewardTuple;
struct U12814GainList {
  uint32_t id = 0;
  std::vector<U12814List> list;
  void wire(auto& io) { io.u32(id).list(list); }
};
struct U12814 : Incoming<12814> {
  uint32_t ret = 0;
  std::string msg;
  std::vector<U12814GainList> gainList;
  void wire(auto& io) { io.u8(ret).str(msg).list(gainList); }
};
