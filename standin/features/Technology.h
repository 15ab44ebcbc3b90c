#pragma once
#include "game/protocol/AllianceSupport.h"
#include "game/protocol/Arsenal.h"
#include "game/tables/Attributes.h"
#include "standin/features/Alliances.h"

namespace standin {

// The queue of an arsenal takes work until it has enough for some hours, and diamonds end it.
struct ResearchQueue {
  ServerTime busy;
  int64_t left(Realm& realm) const { return std::max<int64_t>(0, busy - realm.now()); }
  void begin(Realm& realm, int64_t seconds) { busy = {std::max(busy, realm.now()).seconds + static_cast<uint32_t>(seconds)}; }
  Refusal clear(Player& player);  // he pays for it
  WorkQueue told() const { return {.idx = 1, .open = 1, .canUse = 1, .ts = busy}; }
  void wire(auto& io) { io.u32(busy); }
};

// What an alliance has researched and forged.
struct ClanWorks {
  ClanId clan;
  std::vector<U10250List> technologies;
  ResearchQueue queue;
  std::vector<U10861ClanEqmList> forged;
  void wire(auto& io) { queue.wire(io.part(clan).list(technologies, forged)); }
};
ClanWorks& worksOf(Realm& realm, const Clan& clan);
uint32_t levelOf(const Clan& clan, uint32_t building);  // 0: it has none
uint32_t capacity(const Clan& clan, int building);      // of its treasury or barracks
void tellForge(Realm& realm, Clan& clan);
void renewArmies(Realm& realm, Clan& clan);  // of all members

GoodsAttrVo technologyBonus(Player& player, int troop);  // of the city, strengthened by that of the alliance
GoodsAttrVo forgeBonus(Player& player);
int allianceTechnology(Player& player, int troop, uint32_t tech);  // in tenths of a percent

}  // namespace standin
