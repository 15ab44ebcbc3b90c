/*
 * Moves the armies of lords whom nobody plays, once for each second of the war. liveArmies lets
 * them start or continue a march, then picks one fighter at random who may give troops, use a
 * stratagem or talk. Goals belong to the alliance: goalOf chooses by the weights from callOf and
 * keeps the choice in war.goals for a time, where a player's rally also writes. firstStep turns
 * the goal into the next city.
 */
#include <algorithm>

#include "game/tables/Alliance.h"
#include "standin/features/People.h"
#include "standin/features/Technology.h"
#include "standin/features/WarField.h"

// What the lords do whom nobody plays. Each alliance has a goal for a while; the map lives because they differ.
namespace standin {
namespace {
constexpr uint32_t patience = 12, shortest = 40, longest = 100;  // seconds
constexpr const char* talk[] = {"兄弟们跟我上！",     "谁来帮忙守一下城",     "敌军援兵来了，小心", "这座城快拿下了！",
                                "先集合，再一起攻城", "兵力不够了，谁去募兵", "大本营还有人守吗？", "稳住，我们能赢",
                                "对面好强啊",         "别走散了，跟紧盟主"};

bool isFront(const War& war, const WarCity& city, uint32_t side) {
  return std::ranges::any_of(city.roads, [&](uint32_t road) { return war.cities.at(road).holder != side; });
}

// The first city on the shortest way that leads through no enemy's city; 0: there is none.
uint32_t firstStep(const War& war, uint32_t side, uint32_t from, uint32_t goal) {
  // Searches from the goal back, through cities of his own side; the goal itself may be the
  // enemy's. With roads 1-2-3-4, from 1 to 4, it opens 3, then 2, meets 1 and returns 2. The keys
  // of cameFrom keep a city from being opened twice.
  std::map<uint32_t, uint32_t> cameFrom{{goal, 0}};
  std::vector<uint32_t> open{goal};
  for (size_t i = 0; i < open.size(); ++i) {
    for (const uint32_t road : war.cities.at(open[i]).roads) {
      if (road == from) return open[i];
      if (war.cities.at(road).holder == side && cameFrom.emplace(road, open[i]).second) open.push_back(road);
    }
  }
  return 0;
}

// How much a city calls: bases first, then what is attacked, then what can be.
uint32_t callOf(const War& war, const WarCity& city, uint32_t side) {
  const bool isOwn = city.holder == side, isThreatened = isOwn && !city.queues[against(side)].empty();
  if (isThreatened) return city.isBase() ? 60 : 12;
  if (isOwn) return isFront(war, city, side) ? 2 : 0;
  const bool isNear = std::ranges::any_of(city.roads, [&](uint32_t road) { return war.cities.at(road).holder == side; });
  if (!isNear) return 0;
  return (city.isBase() ? 30 : 10) + (city.queues[side].empty() ? 0 : 6);
}

const WarGoal& goalOf(War& war, const WarFighter& fighter) {
  WarGoal& goal = war.goals[fighter.is.clan];
  if (goal.until > war.now) return goal;
  uint32_t sum = 0;
  for (const auto& [id, city] : war.cities) sum += callOf(war, city, fighter.is.realm);
  uint32_t chosen = war.roll(std::max(1u, sum));
  goal = {.city = fighter.at, .until = {war.now.seconds + shortest + war.roll(longest - shortest)}};
  // With calls of 12, 2 and 10 the roll is out of 24: 13 passes the first, leaves 1 and takes the
  // second. If nothing calls, the fighter's own place, set before the loop, stays the goal.
  for (const auto& [id, city] : war.cities) {
    const uint32_t call = callOf(war, city, fighter.is.realm);
    if (chosen < call) return goal.city = id, goal;
    chosen -= call;
  }
  return goal;
}

uint32_t marchTime(uint32_t from, uint32_t to) {
  return 2 + static_cast<uint32_t>(clanWarMove.row(static_cast<int>(from), static_cast<int>(to)).path.list().size()) / 3;
}

void goOn(Realm& realm, War& war, WarFighter& fighter) {
  // A marcher goes on from the city that he was heading for. If no step is open he stops there,
  // while one who stands just stays.
  const uint32_t from = fighter.marches() ? fighter.heading : fighter.at;
  const uint32_t goal = goalOf(war, fighter).city, next = goal == from ? 0 : firstStep(war, fighter.is.realm, from, goal);
  const bool mayGo = next && !mayLeave(war, fighter, from, next);
  if (mayGo) {
    depart(war, fighter, from, next);
    fighter.due = {war.now.seconds + marchTime(from, next)};
  } else if (fighter.marches()) {
    stand(realm, fighter, from);
  }
}

void live(Realm& realm, War& war, WarFighter& fighter) {
  if (fighter.marches()) {
    if (fighter.due <= war.now) goOn(realm, war, fighter);
    return;
  }
  const WarCity& city = war.cities.at(fighter.at);
  // One who stands sets out only from a quiet city of his side, and then once in twelve seconds on
  // average.
  if (fighter.is.troops && city.holder == fighter.is.realm && !city.isContested() && !war.roll(patience))
    goOn(realm, war, fighter);
}

void give(Realm& realm, War& war, WarFighter& fighter) {
  Clan* clan = realm.state<Clans>().find(fighter.is.clan);
  if (!clan) return;
  const uint32_t troops = 1000 * (1 + war.roll(4)), most = capacity(*clan, AllianceBuildType::BARRACK);
  // Fills up to the capacity, yet takes nothing away if the barracks already hold more: 9000 under
  // a capacity of 8000 stay 9000.
  clan->troops = std::max(clan->troops, std::min(most, clan->troops + troops));
  countGift(*fighter.lord, troops);
  tellStores(realm, *clan);
}
}  // namespace

void liveArmies(Realm& realm) {
  War& war = realm.state<War>();
  if (war.quiet) return;
  for (WarFighter& fighter : war.fighters) {
    if (fighter.lord && !fighter.isPlayed()) live(realm, war, fighter);
  }
  WarFighter& any = war.fighters[war.roll(static_cast<uint32_t>(war.fighters.size()))];
  if (!any.lord || any.isPlayed()) return;
  give(realm, war, any);
  // apply takes no price and sets no limit; for players, useStratagem checks those first.
  if (!any.marches() && war.cities.at(any.at).isContested() && !war.roll(8)) apply(war, any, 1 + war.roll(3));
  if (!war.roll(8) && isOnline(*any.lord)) sayAtWar(*any.lord, talk[war.roll(std::size(talk))]);
}
}  // namespace standin
