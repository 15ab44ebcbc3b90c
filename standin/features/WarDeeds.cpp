/*
 * Turns the kills, credits and gifts that the fighters of a war have gathered into its result, its
 * rewards and a ranking of alliances. deedsOf only reads and builds the lists, while reward
 * changes players and alliances; both take their sums from the same fighters, so they agree as
 * long as the war isn't changed between them. Guards have no lord and are left out of the lists
 * and sums. Credits count for the alliance a lord fought for, even if he has left it since.
 */
#include <algorithm>
#include <cmath>

#include "game/core/StringTool.h"
#include "game/tables/Alliance.h"
#include "game/tables/TypeCodes.h"
#include "standin/features/Mail.h"
#include "standin/features/Technology.h"
#include "standin/features/WarField.h"

// What was done in a war, and what it earns.
namespace standin {
namespace {
// No fighter gives an empty record, so each honour keeps its position in the list. A fighter given
// here must have a lord, and his honor is capped: 70000 goes out as 65535.
U13050RoleList honoured(const WarFighter* fighter) {
  if (!fighter) return {};
  const U13002RoleList& is = fighter->is;
  const U10000& lord = fighter->lord->record;
  return {.player = is.player,
          .clan = is.clan,
          .name = is.name,
          .portrait = lord.portrait,
          .lev = lord.lev,
          .fight = lord.fight,
          .honor = std::min(lord.honor, 65535u),
          .killNum = is.killNum,
          .credits = is.credits,
          .donateNum = is.donateNum};
}

// Nobody while all have nothing of it.
const WarFighter* mostOf(const War& war, uint32_t U13002RoleList::* deed) {
  const WarFighter* most = nullptr;
  for (const WarFighter& fighter : war.fighters) {
    // Only a higher figure replaces the leader, so in a tie the one who joined the war earlier
    // stays ahead.
    if (fighter.lord && fighter.is.*deed > (most ? most->is.*deed : 0)) most = &fighter;
  }
  return most;
}

const WarFighter* breakerOf(const War& war) {
  const auto found = std::ranges::find(war.fighters, war.breaker, [](const WarFighter& fighter) { return fighter.is.player; });
  return war.breaker && found != war.fighters.end() ? &*found : nullptr;
}

std::map<ClanId, uint32_t> creditsOf(const War& war) {
  std::map<ClanId, uint32_t> sums;
  for (const WarFighter& fighter : war.fighters) {
    if (fighter.lord) sums[fighter.is.clan] += fighter.is.credits;
  }
  return sums;
}

// The same as the result promises him. Contribution is no letter's to carry.
void pay(Player& lord, Clan* clan, uint32_t credits) {
  // Null if the alliance is gone or he has left it. He then gets coins and jewels but no
  // contribution, and a letter that doesn't mention any.
  ClanMember* member = clan ? clan->find(lord.record.player) : nullptr;
  if (member) {
    member->given += 2 * credits, member->contribution += 2 * credits;
    lord.send(U10850{.donateVal = member->contribution});
  }
  // Grows slowly with the level and is rounded down. For 100 credits, level 1 brings 100 jewels
  // and level 50 about 3.92 times as many, 392; the coins are 20000 for both.
  const auto jewels = static_cast<uint32_t>(credits * std::pow(lord.record.lev, 0.3495));
  deliver(lord, "联盟战奖励",
          StringTool::changeTxt(member ? "主公在联盟战中获得{0}积分，{1}联盟贡献已经发放，其余奖励请笑纳！"
                                       : "主公在联盟战中获得{0}积分，奖励请笑纳！",
                                credits, 2 * credits),
          {{GoodsType::COIN, 200 * credits}, {GoodsType::JEWEL, jewels}});
}

void supply(Realm& realm, Clan& clan, uint32_t credits) {
  // Filling stops at the storage's capacity, but a stock already above it isn't cut. With room for
  // 1000 and 500 credits, 950 coins become 1000 and 1200 stay 1200. The mate below has no such
  // limit.
  clan.coin = std::max(clan.coin, std::min(capacity(clan, AllianceBuildType::STORAGE), clan.coin + credits / 5));
  clan.mate += credits / 10;
  tellStores(realm, clan);
}
}  // namespace

WarDeeds deedsOf(Realm& realm, const War& war) {
  WarDeeds deeds;
  deeds.honours = {honoured(mostOf(war, &U13002RoleList::killNum)), honoured(breakerOf(war)),
                   honoured(mostOf(war, &U13002RoleList::donateNum))};
  Clans& clans = realm.state<Clans>();
  for (const WarFighter& fighter : war.fighters) {
    if (!fighter.lord) continue;
    const U13002RoleList& is = fighter.is;
    const Clan* clan = clans.find(is.clan);
    deeds.lords.push_back({.player = is.player,
                           .name = is.name,
                           .clan = is.clan,
                           .clanName = clan ? clan->name : "",
                           .lev = is.lev,
                           .honor = std::min(fighter.lord->record.honor, 65535u),
                           .killNum = is.killNum,
                           .credits = is.credits,
                           .donateNum = is.donateNum});
  }
  for (const auto& [id, credits] : creditsOf(war)) {
    const Clan* clan = clans.find(id);
    // An alliance that no longer exists drops out of this list, while its lords stay in theirs
    // without an alliance name.
    if (!clan) continue;
    const Player* leader = realm.find(clan->head().player);
    deeds.clans.push_back({.clan = id,
                           .name = clan->name,
                           .leaderName = leader ? leader->record.name : "",
                           .honor = std::min(honorOf(realm, *clan) / 2, 65535u),
                           .credits = credits});
  }
  std::ranges::stable_sort(deeds.lords, std::greater(), &U13051RoleList::credits);
  // placeInWar reads places from this order. Equal credits keep the order of the alliance ids.
  std::ranges::stable_sort(deeds.clans, std::greater(), &U13052ClanList::credits);
  return deeds;
}

// Must run once per war: nothing here marks the credits as paid, so a second call would pay them
// again.
void reward(Realm& realm, const War& war) {
  Clans& clans = realm.state<Clans>();
  for (const WarFighter& fighter : war.fighters) {
    if (fighter.lord && fighter.is.credits) pay(*fighter.lord, clans.find(fighter.is.clan), fighter.is.credits);
  }
  for (const auto& [id, credits] : creditsOf(war)) {
    if (Clan* clan = clans.find(id)) supply(realm, *clan, credits);
  }
}

// Gifts count only while a war runs and only for a lord who takes part in it; otherwise nothing
// happens.
void countGift(Player& lord, uint32_t troops) {
  if (!annalsOf(lord.realm).runs) return;
  if (WarFighter* fighter = lord.realm.state<War>().find(lord.record.player)) fighter->is.donateNum += troops;
}

uint32_t placeInWar(Realm& realm, const ClanId& clan) {
  const auto& clans = annalsOf(realm).last.clans;
  const auto found = std::ranges::find(clans, clan, &U13052ClanList::clan);
  // The first in the list has place 1, and 0 means that the alliance isn't in it.
  return found == clans.end() ? 0 : static_cast<uint32_t>(found - clans.begin()) + 1;
}
}  // namespace standin
