/*
 * Sends the state of the war to clients, either whole or as what has changed, along with notices
 * and the war's chat. tellFighters and tellCities give everything; tellNews compares each fighter
 * and city with what was told last and sends only the differences. That memory is kept once per
 * fighter and city, not per client, so somebody who begins to watch needs the whole state first.
 */
#include <algorithm>

#include "game/protocol/Chat.h"
#include "standin/features/WarField.h"

// What the clients hear of the war.
namespace standin {
namespace {
// Only a change in one of these figures makes a fighter news; a new level or name alone does not.
std::vector<uint32_t> figuresOf(const U13002RoleList& is) {
  std::vector<uint32_t> figures{is.troops, is.troopsMax, is.killNum, is.credits, is.donateNum, is.cityId, is.queueId};
  for (const U13002Buff& used : is.buff) figures.push_back(used.cnt);
  return figures;
}

U13003CityList described(const WarCity& city) {
  U13003CityList told{.id = city.id, .status = !city.clashes.empty(), .ts = city.next};
  told.oriRealm = static_cast<uint32_t>(city.is->oriRealm), told.realm = city.holder, told.lastResult = city.lastResult;
  if (city.isBase()) told.label = told.oriRealm == attackers ? "攻方大本营" : "守方大本营";
  for (const WarFighter* fighter : city.queues[attackers]) told.atkRole.push_back({fighter->is.player});
  for (const WarFighter* fighter : city.queues[defenders]) told.defRole.push_back({fighter->is.player});
  for (const WarClash& clash : city.clashes) told.battleLog.push_back(clash.log);
  for (const WarStratagem& used : city.stratagems) told.buff.push_back(used.is);
  return told;
}

bool isNews(WarCity& city, const U13003CityList& record) {
  Writer bytes;
  U13003CityList copy = record;
  copy.wire(bytes);
  // Stores the new bytes and compares the old ones with them. The right side is a reference, so it
  // is read after the exchange.
  return std::exchange(city.told, bytes.take().value_or("")) != city.told;
}
}  // namespace

void tellFighters(const Player& player, War& war) {
  U13002 all;
  for (const WarFighter& fighter : war.fighters) all.roleList.push_back(fighter.is);
  player.send(all);
}

void tellCities(const Player& player, War& war) {
  U13003 all;
  for (const auto& [id, city] : war.cities) all.cityList.push_back(described(city));
  player.send(all);
}

void tellOwn(const Player& player, War& war, const WarFighter& fighter) {
  player.send(U13002{.roleList = {fighter.is}});
  const auto city = war.cities.find(fighter.at);
  if (city != war.cities.end()) player.send(U13003{.cityList = {described(city->second)}});
}

void tellNews(War& war) {
  std::vector<const Player*> watching;
  for (const WarFighter& fighter : war.fighters) {
    if (fighter.watches) watching.push_back(fighter.lord);
  }
  // Leaves before anything is marked as told, so changes made while nobody watches are still news
  // later.
  if (watching.empty()) return;
  U13002 fighters;
  U13003 cities;
  for (WarFighter& fighter : war.fighters) {
    std::vector<uint32_t> figures = figuresOf(fighter.is);
    // A fighter never told of has an empty list here, so he is always sent the first time.
    if (figures == fighter.told) continue;
    fighter.told = std::move(figures);
    fighters.roleList.push_back(fighter.is);
  }
  for (auto& [id, city] : war.cities) {
    U13003CityList record = described(city);
    if (isNews(city, record)) cities.cityList.push_back(std::move(record));
  }
  // All watchers get the same two messages, built once: comparing anew for each would leave
  // nothing for the second.
  for (const Player* player : watching) {
    if (!fighters.roleList.empty()) player->send(fighters);
    if (!cities.cityList.empty()) player->send(cities);
  }
}

void cry(Realm& realm, uint32_t side, const std::string& words) {
  // Reaches everybody who is playing and whose alliance is on that side, whether or not he has
  // joined the fight.
  for (Player* player : realm.playing()) {
    const Clan* clan = clanOf(*player);
    if (clan && sideOf(realm, clan->id) == side) cry(*player, words);
  }
}

void cry(const Player& player, const std::string& words) {
  constexpr uint32_t call = 15;
  player.send(U9902{.channel = call, .msg = words});
}

void sayAtWar(Player& lord, const std::string& text) {
  constexpr uint32_t allianceWar = 5;
  War& war = lord.realm.state<War>();
  const WarFighter* speaker = war.find(lord.record.player);
  // Whoever isn't in the war is not heard, and he gets no answer.
  if (!speaker) return;
  const U9901 line{.channel = allianceWar,
                   .player = lord.record.player,
                   .name = lord.record.name,
                   .vipLev = static_cast<uint32_t>(lord.lord.vipLev),
                   .msg = text};
  for (const WarFighter& fighter : war.fighters) {
    // The speaker is among them, so he gets his own line back too.
    if (fighter.isPlayed() && fighter.is.realm == speaker->is.realm) fighter.lord->send(line);
  }
}
}  // namespace standin
