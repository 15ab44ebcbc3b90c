#pragma once
#include "game/protocol/Message.h"

// Levels a hero up with other heroes
struct P10110UseCard {
  uint32_t cardId = 0;
  void wire(auto& io) { io.u32(cardId); }
};
struct P10110 : Outgoing<10110> {
  uint32_t id = 0;
  std::vector<P10110UseCard> UseCard;
  void wire(auto& io) { io.u32(id).list(UseCard); }
};
struct U10110 : Incoming<10110> {
  uint32_t ret = 0, id = 0;
  std::string msg;
  void wire(auto& io) { io.u8(ret).u32(id).str(msg); }
};

// Makes a hero of its souls
struct P10111 : Outgoing<10111> {
  uint32_t index = 0;  // row of card_combine
  void wire(auto& io) { io.u16(index); }
};
struct U10111 : Incoming<10111> {
  uint32_t ret = 0, baseId = 0;
  std::string msg;
  void wire(auto& io) { io.u8(ret).u32(baseId).str(msg); }
};

// Strengthens an equipment once
struct P10112 : Outgoing<10112> {
  uint32_t cardId = 0;  // always 0
  uint32_t eqmId = 0;
  void wire(auto& io) { io.u32(cardId, eqmId); }
};
struct U10112 : Incoming<10112> {
  uint32_t ret = 0, cardId = 0, eqmId = 0;
  uint32_t ratio = 0;  // above 1 a critical success
  std::string msg;
  void wire(auto& io) { io.u8(ret).u32(cardId, eqmId).u8(ratio).str(msg); }
};

// Strengthens an equipment as far as it goes
struct P10113 : Outgoing<10113> {
  uint32_t cardId = 0;  // always 0
  uint32_t eqmId = 0;
  void wire(auto& io) { io.u32(cardId, eqmId); }
};
struct U10113RatioList {
  uint32_t ratio = 0;
  void wire(auto& io) { io.u8(ratio); }
};
struct U10113 : Incoming<10113> {
  uint32_t ret = 0, cardId = 0, eqmId = 0, newLev = 0;
  std::vector<U10113RatioList> ratioList;
  std::string msg;
  void wire(auto& io) { io.u8(ret).u32(cardId, eqmId).u8(newLev).list(ratioList).str(msg); }
};

// Smelts heroes
struct P10115CardList {
  uint32_t cardId = 0;
  void wire(auto& io) { io.u32(cardId); }
};
struct P10115SoulList {
  uint32_t soulId = 0, soulNum = 0;
  void wire(auto& io) { io.u32(soulId, soulNum); }
};
struct P10115 : Outgoing<10115> {
  std::vector<P10115CardList> CardList;
  std::vector<P10115SoulList> SoulList;  // always empty
  void wire(auto& io) { io.list(CardList, SoulList); }
};
using U10115 = Reply<10115>;

// Smelts equipment
struct P10117EqmList1 {
  uint32_t eqmId = 0;
  void wire(auto& io) { io.u32(eqmId); }
};
struct P10117 : Outgoing<10117> {
  std::vector<P10117EqmList1> EqmList1;
  void wire(auto& io) { io.list(EqmList1); }
};
using U10117 = Reply<10117>;

// Refines an equipment with others
struct P10120List1 {
  uint32_t eqmId = 0;
  void wire(auto& io) { io.u32(eqmId); }
};
struct P10120 : Outgoing<10120> {
  uint32_t eqmId = 0;
  std::vector<P10120List1> List1;
  void wire(auto& io) { io.u32(eqmId).list(List1); }
};
struct U10120 : Incoming<10120> {
  uint32_t ret = 0, cardId = 0, eqmId = 0;
  std::string msg;
  void wire(auto& io) { io.u8(ret).u32(cardId, eqmId).str(msg); }
};

// Advances a hero
struct P10121 : Outgoing<10121> {
  uint32_t cardId = 0;
  void wire(auto& io) { io.u32(cardId); }
};
using U10121 = Reply<10121>;

// Makes an equipment of its chips
struct P10122 : Outgoing<10122> {
  uint32_t index = 0;  // row of equip_combine
  void wire(auto& io) { io.u16(index); }
};
struct U10122 : Incoming<10122> {
  uint32_t ret = 0, baseId = 0;
  std::string msg;
  void wire(auto& io) { io.u8(ret).u32(baseId).str(msg); }
};

// Makes a treasure of its chips
struct P10123 : Outgoing<10123> {
  uint32_t index = 0;  // row of equip_combine_gem
  void wire(auto& io) { io.u16(index); }
};
struct U10123 : Incoming<10123> {
  uint32_t ret = 0, baseId = 0;
  std::string msg;
  void wire(auto& io) { io.u8(ret).u32(baseId).str(msg); }
};

// Strengthens a treasure with others
struct P10124UseGem {
  uint32_t eqmId = 0;
  void wire(auto& io) { io.u32(eqmId); }
};
struct P10124 : Outgoing<10124> {
  uint32_t id = 0;
  std::vector<P10124UseGem> UseGem;
  void wire(auto& io) { io.u32(id).list(UseGem); }
};
struct U10124 : Incoming<10124> {
  uint32_t ret = 0, id = 0;
  std::string msg;
  void wire(auto& io) { io.u8(ret).u32(id).str(msg); }
};

// Polishes an equipment; the result waits in its extra values
struct P10130 : Outgoing<10130> {
  uint32_t eqmId = 0;
  uint32_t polishType = 0;  // 1 to 3
  void wire(auto& io) { io.u32(eqmId).u8(polishType); }
};
using U10130 = Reply<10130>;

// Takes over the waiting polish result
struct P10131 : Outgoing<10131> {
  uint32_t eqmId = 0;
  void wire(auto& io) { io.u32(eqmId); }
};
using U10131 = Reply<10131>;

// Moves polish attributes to another equipment
struct P10132 : Outgoing<10132> {
  uint32_t sEqmId = 0, tEqmId = 0;  // from and to
  void wire(auto& io) { io.u32(sEqmId, tEqmId); }
};
using U10132 = Reply<10132>;

// Asks something about an equipment; the client never sends it
struct P10133 : Outgoing<10133> {
  uint32_t eqmId = 0;
  void wire(auto& io) { io.u32(eqmId); }
};
using U10133 = Reply<10133>;

// Raises a hero's star level
struct P10140UseGem {
  uint32_t eqmId = 0;  // a hero, despite its name
  void wire(auto& io) { io.u32(eqmId); }
};
struct P10140 : Outgoing<10140> {
  uint32_t cardId = 0;
  std::vector<P10140UseGem> UseGem;
  void wire(auto& io) { io.u32(cardId).list(UseGem); }
};
using U10140 = Reply<10140>;

// Takes a hero back to its beginnings
struct P10141 : Outgoing<10141> {
  uint32_t cardId = 0;
  void wire(auto& io) { io.u32(cardId); }
};
using U10141 = Reply<10141>;

// Takes an equipment back to its beginnings
struct P10142 : Outgoing<10142> {
  uint32_t eqmId = 0;
  void wire(auto& io) { io.u32(eqmId); }
};
using U10142 = Reply<10142>;

// How far the lord's own card has come
using P12000 = Outgoing<12000>;
struct U12000 : Incoming<12000> {
  uint32_t copyAllStar = 0;  // stars of the campaign
  uint32_t curStar = 0;
  uint32_t starHp = 0;  // what the stars lit so far add
  uint32_t starAtk = 0, starDef = 0, starBlock = 0, starCrit = 0;
  uint32_t qualHp = 0;  // what the next rise in quality adds
  uint32_t qualAtk = 0, qualDef = 0, qualBlock = 0, qualCrit = 0;
  uint32_t silverLoss = 0, tokenLoss = 0;  // price of the next step
  void wire(auto& io) {
    io.u16(copyAllStar, curStar);
    io.u32(starHp, starAtk, starDef, starBlock, starCrit, qualHp, qualAtk, qualDef, qualBlock, qualCrit, silverLoss, tokenLoss);
  }
};

// Lights the next star; a refusal has upStar and upQuality 0
using P12001 = Outgoing<12001>;
struct U12001 : Incoming<12001> {
  uint32_t upStar = 0, upQuality = 0, copyAllStar = 0, curStar = 0, starHp = 0, starAtk = 0;
  uint32_t starDef = 0, starBlock = 0, starCrit = 0, qualHp = 0, qualAtk = 0, qualDef = 0;
  uint32_t qualBlock = 0, qualCrit = 0, silverLoss = 0, tokenLoss = 0;
  std::string msg;
  void wire(auto& io) {
    io.u16(upStar, upQuality, copyAllStar, curStar);
    io.u32(starHp, starAtk, starDef, starBlock, starCrit, qualHp, qualAtk, qualDef, qualBlock, qualCrit, silverLoss, tokenLoss);
    io.str(msg);
  }
};
