/*
 * Splits the alliances that signed up into two sides and sets up the map on which they fight.
 * divide writes the sides into WarAnnals, and muster then clears War and fills it with cities,
 * lords and guards. Since sideOf knows no sides unless annals.runs is set, that must happen
 * between the two, or muster finds nobody to let in but the guards. join and addGuard also serve
 * later to bring in single fighters, and both end in stand, which puts the fighter into a city.
 */
#include <algorithm>

#include "standin/Lords.h"
#include "standin/features/WarField.h"

// Who takes part in a war, and on which side.
namespace standin {
namespace {
constexpr uint32_t guardsOfBase = 8, guardsOfCity = 4;

// Who can fight, by alliance.
std::map<ClanId, std::vector<Player*>> armies(Realm& realm) {
  std::map<ClanId, std::vector<Player*>> found;
  for (Player* lord : ranked(realm)) {
    // Stopping here instead of skipping relies on ranked giving the strongest first. It also
    // leaves each alliance's list in that order.
    if (lord->record.fight < powerNeeded) break;
    if (const Clan* clan = clanOf(*lord)) found[clan->id].push_back(lord);
  }
  return found;
}

uint64_t strengthOf(const std::vector<Player*>& lords) {
  uint64_t sum = 0;
  for (const Player* lord : lords) sum += lord->record.fight;
  return sum;
}

U13002RoleList described(const U10000& lord, const ClanId& clan, uint32_t side) {
  return {.player = lord.player, .clan = clan, .name = lord.name, .lev = lord.lev, .fight = lord.fight, .realm = side};
}

// Earlier in this war, for the same alliance; null: nothing.
const U13002RoleList* served(Player& lord, const ClanId& clan) {
  // Only played lords have service to resume. It counts only if both the start of the war and the
  // alliance match, so an older war or a change of alliance begins from nothing.
  if (!lord.isPlayed()) return nullptr;
  const WarService& service = lord.state<WarService>();
  return service.began == annalsOf(lord.realm).began && service.is.clan == clan ? &service.is : nullptr;
}
}  // namespace

// The strongest first, each to the side that is weaker so far. Who broke the enemy's base last time defends; otherwise the
// strongest changes sides from war to war.
void divide(Realm& realm) {
  WarAnnals& annals = annalsOf(realm);
  const auto able = armies(realm);
  std::vector<std::pair<uint64_t, ClanId>> clans;
  // Takes the list and leaves it empty, so everybody has to sign up anew for the next war. An
  // alliance without a lord of enough fight still gets a side, with strength 0.
  for (const ClanId& clan : std::exchange(annals.sign, {}))
    clans.emplace_back(able.contains(clan) ? strengthOf(able.at(clan)) : 0, clan);
  std::ranges::sort(clans, std::greater());
  std::ranges::stable_partition(clans, [&](const auto& clan) { return clan.second == annals.breaker; });
  // Has to be read before the old sides are cleared below.
  const bool defended = !clans.empty() && std::ranges::count(annals.sides[defenders], clans.front().second);
  const uint32_t first = defended && clans.front().second != annals.breaker ? attackers : defenders;
  annals.sides[attackers].clear(), annals.sides[defenders].clear();
  uint64_t strength[3] = {};
  for (const auto& [own, clan] : clans) {
    // The front alliance goes to first, as 0 <= 0, and so does any later tie. Strengths 90, 50, 30
    // and 20 with first as defenders give 90 against 50 + 30 + 20 = 100.
    const uint32_t side = strength[first] <= strength[against(first)] ? first : against(first);
    strength[side] += own;
    annals.sides[side].push_back(clan);
  }
}

uint32_t sideOf(Realm& realm, const ClanId& clan) {
  const WarAnnals& annals = annalsOf(realm);
  for (const uint32_t side : {attackers, defenders}) {
    if (annals.runs && std::ranges::count(annals.sides[side], clan)) return side;
  }
  return noSide;
}

bool serves(const WarFighter& fighter) {
  const Clan* clan = fighter.lord ? clanOf(*fighter.lord) : nullptr;
  return clan && clan->id == fighter.is.clan;
}

WarFighter& join(Realm& realm, Player& lord, const Clan& clan) {
  War& war = realm.state<War>();
  // fighters is a deque, so adding at its end leaves the pointers in queues and clashes valid; a
  // vector could move them all.
  WarFighter& fighter = war.fighters.emplace_back();
  fighter.is = described(lord.record, clan.id, sideOf(realm, clan.id));
  if (const U13002RoleList* before = served(lord, clan.id)) {
    fighter.is.killNum = before->killNum, fighter.is.credits = before->credits;
    fighter.is.donateNum = before->donateNum, fighter.is.buff = before->buff;
  }
  fighter.lord = &lord;
  fighter.army = ownArmy(lord);
  fighter.army.clanName = clan.name;
  fighter.is.troops = fighter.is.troopsMax = fighter.army.troops();
  // Comes last, because stand sends home a fighter without troops and so needs them set.
  stand(realm, fighter, war.baseOf(fighter.is.realm).id);
  return fighter;
}

WarFighter& addGuard(Realm& realm, uint32_t side, uint32_t city) {
  War& war = realm.state<War>();
  // Counted before the guard is added, so with 12 fighters he becomes number 13. It sets his id
  // apart and also goes into his army.
  const auto number = static_cast<uint32_t>(war.fighters.size()) + 1;
  WarFighter& guard = war.fighters.emplace_back();
  U10000 soldier;
  soldier.player = {number, "guard", 0};
  soldier.name = war.cities.at(city).is->name + "守军";
  // Levels run from 40 to 59, and fight from 6000 to 8900 in steps of 100.
  soldier.lev = 40 + war.roll(20), soldier.fight = powerNeeded + 100 * war.roll(30);
  guard.is = described(soldier, {}, side);
  guard.is.isNpc = 1;
  guard.army = wildArmy(soldier.fight, 5, number, static_cast<int>(soldier.lev));
  guard.army.name = soldier.name;
  guard.is.troops = guard.is.troopsMax = guard.army.troops();
  stand(realm, guard, city);
  return guard;
}

void muster(Realm& realm) {
  War& war = realm.state<War>();
  const bool quiet = war.quiet;
  // Destroys all fighters, so no pointer to one may be kept across this call.
  war = {};
  war.now = realm.now(), war.quiet = quiet;
  war.dice.seed(realm.roll(1u << 30));
  for (const AllianceBattleCityConfig& row : clanWarCity.rows()) {
    const auto id = static_cast<uint32_t>(row.id);
    WarCity& city = war.cities[id];
    city.is = &row, city.id = id, city.holder = static_cast<uint32_t>(row.oriRealm);
    for (const int32_t road : clanWarMove.getMoveList(row.id)) city.roads.push_back(static_cast<uint32_t>(road));
  }
  for (const auto& [id, lords] : armies(realm)) {
    if (!sideOf(realm, id)) continue;
    const Clan& clan = *realm.state<Clans>().find(id);
    for (Player* lord : lords) {
      // Lords whom nobody plays all come. A played one is put back only if he has already served
      // in this war, with his earlier kills and credits.
      if (!lord->isPlayed() || served(*lord, id)) join(realm, *lord, clan);
    }
  }
  for (const auto& [id, city] : war.cities) {
    for (uint32_t i = 0; i < (city.isBase() ? guardsOfBase : guardsOfCity); ++i) addGuard(realm, city.holder, id);
  }
}
}  // namespace standin
