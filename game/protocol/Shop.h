#pragma once
#include "game/protocol/Message.h"

// The mystery shop
using P10601 = Outgoing<10601>;
struct U10601Limit {
  uint32_t idx = 0, num = 0;
  void wire(auto& io) { io.u32(idx).u16(num); }
};
struct U10601Items {
  uint32_t index = 0, idx = 0, type = 0, baseId = 0, lev = 0, num = 0, priceType = 0, price = 0, lOther = 0;
  uint32_t flag = 0;  // 1 bought
  void wire(auto& io) { io.u16(index).u32(idx).u8(type).u32(baseId).u8(lev).u32(num).u8(priceType).u32(price).u16(lOther, flag); }
};
struct U10601 : Incoming<10601> {
  ServerTime nextTime;
  uint32_t index = 0;
  std::vector<U10601Limit> limit;
  std::vector<U10601Items> items;
  void wire(auto& io) { io.u32(nextTime).u8(index).list(limit, items); }
};

// A rumour for the chat
struct U10602LogList {
  std::string log;
  void wire(auto& io) { io.str(log); }
};
struct U10602 : Incoming<10602> {
  uint32_t type = 0;  // 0: show the first line
  std::vector<U10602LogList> logList;
  void wire(auto& io) { io.u8(type).list(logList); }
};

// Restocks the mystery shop
struct P10603 : Outgoing<10603> {
  uint32_t flag = 0;  // 0 free, 1 for a token, 2 for diamonds
  void wire(auto& io) { io.u8(flag); }
};
using U10603 = Reply<10603>;

// Buys from the mystery shop
struct P10604 : Outgoing<10604> {
  uint32_t index = 0;
  void wire(auto& io) { io.u16(index); }
};
using U10604 = Reply<10604>;

// The card draws
using P10610 = Outgoing<10610>;
struct U10610Log {
  uint32_t type = 0, cnt = 0;
  void wire(auto& io) { io.u16(type, cnt); }
};
struct U10610 : Incoming<10610> {
  uint32_t freeNum = 0;
  ServerTime nextFree2;  // the picked draw is free from then on
  std::vector<U10610Log> log;
  void wire(auto& io) { io.u8(freeNum).u32(nextFree2).list(log); }
};

// Draws cards
struct P10611 : Outgoing<10611> {
  uint32_t idx = 0;  // 0 for a token, 1 picked, 2 ten for diamonds, 3 ten for tokens
  void wire(auto& io) { io.u8(idx); }
};
struct U10611Items {
  uint32_t baseId = 0, lev = 0, num = 0;
  void wire(auto& io) { io.u32(baseId).u8(lev).u32(num); }
};
struct U10611 : Incoming<10611> {
  uint32_t ret = 0;
  std::string msg;
  std::vector<U10611Items> items;
  void wire(auto& io) { io.u8(ret).str(msg).list(items); }
};

// Resource goods bought today
struct U10617LimitBuyList {
  uint32_t id = 0, buyNum = 0;
  void wire(auto& io) { io.u16(id, buyNum); }
};
struct U10617 : Incoming<10617> {
  std::vector<U10617LimitBuyList> limitBuyList;
  void wire(auto& io) { io.list(limitBuyList); }
};

// The resource goods
using P10618 = Outgoing<10618>;
struct U10618ItemList {
  uint32_t id = 0, itemId = 0, lev = 0;
  std::string name;
  uint32_t priceType = 0, price = 0, label = 0, limitDay = 0, buyNum = 0;
  std::string icon, desc;
  void wire(auto& io) {
    io.u16(id).u32(itemId).u8(lev).str(name).u8(priceType).u16(price).u8(label, limitDay, buyNum).str(icon, desc);
  }
};
struct U10618 : Incoming<10618> {
  std::vector<U10618ItemList> itemList;
  void wire(auto& io) { io.list(itemList); }
};

// The recharge packs
using P10619 = Outgoing<10619>;
struct U10619Gift : RewardTuple {
  void wire(auto& io) { io.u8(type).u32(val1).u16(val2).u32(val3); }
};
struct U10619ItemList {
  uint32_t id = 0;
  std::string productId, name;
  uint32_t num = 0;  // diamonds
  uint32_t priceType = 0;
  double price = 0;  // in yuan
  uint32_t isFirstDouble = 0, label = 0, limitDay = 0, buyNum = 0;
  std::string giftDesc;
  std::vector<U10619Gift> gift;
  std::string icon, desc;
  void wire(auto& io) {
    io.u16(id).str(productId, name).u32(num).u8(priceType).f64(price);
    io.u8(isFirstDouble, label, limitDay, buyNum).str(giftDesc).list(gift).str(icon, desc);
  }
};
struct U10619 : Incoming<10619> {
  std::vector<U10619ItemList> itemList;
  void wire(auto& io) { io.list(itemList); }
};

// Orders a recharge pack
struct P10620 : Outgoing<10620> {
  uint32_t idx = 0;
  void wire(auto& io) { io.u16(idx); }
};
struct U10620 : Incoming<10620> {
  uint32_t ret = 0;
  std::string msg, notifyUrl, orderid, productId;
  uint32_t goodsid = 0;
  std::string goodsname;
  uint32_t goodsnum = 0;
  double prePay = 0, orderPay = 0;
  void wire(auto& io) {
    io.u8(ret).str(msg, notifyUrl, orderid, productId).u16(goodsid).str(goodsname).u32(goodsnum).f64(prePay, orderPay);
  }
};

// Buys resource goods
struct P10621 : Outgoing<10621> {
  uint32_t idx = 0;
  void wire(auto& io) { io.u16(idx); }
};
using U10621 = Reply<10621>;

// Peace shields that cannot be bought yet
using P10630 = Outgoing<10630>;
struct U10630FreeWarList {
  uint32_t id = 0;
  ServerTime cdTime;
  void wire(auto& io) { io.u16(id).u32(cdTime); }
};
struct U10630 : Incoming<10630> {
  std::vector<U10630FreeWarList> freeWarList;
  void wire(auto& io) { io.list(freeWarList); }
};

// Buys a peace shield
struct P10631 : Outgoing<10631> {
  uint32_t idx = 0;
  void wire(auto& io) { io.u16(idx); }
};
using U10631 = Reply<10631>;

// Buys silver (2) or food (3) with diamonds
struct P10635 : Outgoing<10635> {
  uint32_t type = 0, num = 0;
  void wire(auto& io) { io.u16(type).u32(num); }
};
using U10635 = Reply<10635>;

// The rank ladder's shop
using P10640 = Outgoing<10640>;
struct U10640Limit {
  uint32_t idx = 0, num = 0;
  void wire(auto& io) { io.u32(idx).u16(num); }
};
struct U10640Items {
  uint32_t index = 0, type = 0, baseId = 0, num = 0, priceType = 0, price = 0;
  uint32_t lOther = 0;  // exchanges allowed a day
  uint32_t lev = 0;
  void wire(auto& io) { io.u16(index).u8(type).u32(baseId, num).u8(priceType).u32(price).u16(lOther, lev); }
};
struct U10640 : Incoming<10640> {
  ServerTime nextTime;
  std::vector<U10640Limit> limit;
  std::vector<U10640Items> items;
  void wire(auto& io) { io.u32(nextTime).list(limit, items); }
};

// Restocks the rank ladder's shop
struct P10641 : Outgoing<10641> {
  uint32_t flag = 0;  // 0 free, 1 for diamonds
  void wire(auto& io) { io.u8(flag); }
};
using U10641 = Reply<10641>;

// Buys from the rank ladder's shop
struct P10642 : Outgoing<10642> {
  uint32_t index = 0;
  void wire(auto& io) { io.u8(index); }
};
using U10642 = Reply<10642>;

// Exchanges made today in the alliance's shop
using P10650 = Outgoing<10650>;
struct U10650LimitBuyList {
  uint32_t id = 0, buyNum = 0;
  void wire(auto& io) { io.u16(id, buyNum); }
};
struct U10650 : Incoming<10650> {
  std::vector<U10650LimitBuyList> limitBuyList;
  void wire(auto& io) { io.list(limitBuyList); }
};

// Buys from the alliance's shop
struct P10651 : Outgoing<10651> {
  uint32_t idx = 0;
  void wire(auto& io) { io.u8(idx); }
};
using U10651 = Reply<10651>;

// A payment has gone through
struct U10699 : Incoming<10699> {
  uint32_t goodsId = 0;
  std::string goodsName, orderId;
  double amount = 0;
  std::string extra;
  void wire(auto& io) { io.u32(goodsId).str(goodsName, orderId).f64(amount).str(extra); }
};
