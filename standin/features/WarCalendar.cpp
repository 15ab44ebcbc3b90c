#include <algorithm>

#include "game/core/StringTool.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/features/WarField.h"

// When the alliance wars are, who signs up for them, and how their time passes.
namespace standin {
namespace {
constexpr uint32_t price = 10;                                  // supplies
constexpr int64_t signingTime = 4 * 3600, rememberedFor = 120;  // before a war, and its fights after it

// It may have been due a moment ago.
ServerTime dueWar(Realm& realm) {
  const ServerTime now = realm.now(), due = nextWar({now.seconds - warTime});
  return annalsOf(realm).began < due ? due : nextWar(now);
}

bool hasSigned(const WarAnnals& annals, const ClanId& clan) { return std::ranges::count(annals.sign, clan); }

void tellEverybody(Realm& realm) {
  const U13000 summary = summaryOf(realm);
  for (const Player* player : realm.playing()) player->send(summary);
}

Refusal signUp(Realm& realm, Clan& clan) {
  WarAnnals& annals = annalsOf(realm);
  if (annals.runs) return "联盟战正在进行，请等本场战斗结束后再报名";
  if (hasSigned(annals, clan.id)) return "您的联盟已经报名";
  if (clan.coin < price) return StringTool::changeTxt("联盟物资不足，报名需要{0}联盟物资", price);
  clan.coin -= price;
  annals.sign.push_back(clan.id);
  tellStores(realm, clan);
  return {};
}

// The others do so in the hours before, one after the other.
void signUpOthers(Realm& realm, ServerTime start) {
  const WarAnnals& annals = annalsOf(realm);
  for (Clan& clan : realm.state<Clans>().all) {
    if (start - realm.now() > int64_t{clan.id.id} * 900 || hasSigned(annals, clan.id)) continue;
    const Player* leader = realm.find(clan.head().player);
    if (leader && !leader->isPlayed()) signUp(realm, clan);
  }
}

void second(Realm& realm, War& war) {
  ++war.now.seconds;
  liveArmies(realm);
  liveCities(realm);
  for (WarFighter& fighter : war.fighters) {
    if (!fighter.isPlayed()) continue;
    if (!serves(fighter)) {
      depart(war, fighter, fighter.at, 0);
      fighter.watches = false;
      continue;
    }
    if (fighter.watches && !fighter.lord->link) leaveMap(realm, fighter);
    if (fighter.marches() && fighter.due <= war.now) stand(realm, fighter, fighter.at);
    fighter.lord->state<WarService>() = {annalsOf(realm).began, fighter.is};
  }
}

void live(Realm& realm) {
  WarAnnals& annals = annalsOf(realm);
  const ServerTime now = realm.now();
  War& war = realm.state<War>();
  if (!annals.runs && realm.lives()) {
    const ServerTime start = dueWar(realm);
    if (start - now < signingTime) signUpOthers(realm, start);
    if (start <= now) beginWar(realm, start.seconds + warTime - now.seconds);
  }
  if (!annals.runs) {
    if (!war.clashes.empty() && now - annals.ends > rememberedFor) war.clashes.clear();
    return;
  }
  resumeWar(realm);
  while (!war.winner && war.now < std::min(now, annals.ends)) second(realm, war);
  if (war.winner || now >= annals.ends) return endWar(realm, war.winner ? war.winner : defenders);
  tellNews(war);
}
}  // namespace

ServerTime nextWar(ServerTime now) { return nextOn({2, 4, 6}, 21 * 3600 + 1800, now); }

Refusal signUp(Player& player) {
  Clan* clan = clanOf(player);
  if (!clan) return "主公，请先加入联盟。";
  if (clan->find(player.record.player)->post < ClanMember::deputy) return "主公，只有联盟盟主或副盟主才能报名喔";
  return signUp(player.realm, *clan);
}

// One that the server's end has broken off begins anew for the time that is left.
void resumeWar(Realm& realm) {
  if (annalsOf(realm).runs && realm.state<War>().cities.empty()) muster(realm);
}

void beginWar(Realm& realm, uint32_t seconds) {
  WarAnnals& annals = annalsOf(realm);
  annals.began = realm.now(), annals.ends = {realm.now().seconds + seconds};
  divide(realm);
  annals.runs = 1;
  muster(realm);
  tellEverybody(realm);
  cry(realm, attackers, "联盟战打响！我方为攻方，夺取敌军大本营！");
  cry(realm, defenders, "联盟战打响！我方为守方，死守大本营！");
}

// The clients read the result from who holds the bases, and from what they last heard of their own player.
void endWar(Realm& realm, uint32_t winner) {
  WarAnnals& annals = annalsOf(realm);
  War& war = realm.state<War>();
  for (const WarFighter& fighter : war.fighters) {
    if (!fighter.isPlayed()) continue;
    tellFighters(*fighter.lord, war), tellCities(*fighter.lord, war);
    fighter.lord->state<WarService>() = {};
  }
  annals.last = deedsOf(realm, war);
  const WarFighter* breaker = war.breaker ? war.find(war.breaker) : nullptr;
  annals.breaker = breaker ? breaker->is.clan : ClanId();
  annals.runs = 0, annals.winner = winner, annals.ends = realm.now();
  tellEverybody(realm);
  reward(realm, war);
}

void features::warCalendar() { eachSecond(live); }
}  // namespace standin
