#pragma once
#include <deque>
#include <random>

#include "game/protocol/AllianceWar.h"
#include "game/tables/AllianceWar.h"
#include "standin/features/War.h"

// The war as it is fought. Everything here goes by the war's own clock: one second after the other, also when the server's has
// leapt.
namespace standin {

enum Side : uint32_t { noSide, attackers, defenders };
constexpr uint32_t against(uint32_t side) { return side == attackers ? defenders : attackers; }

struct WarFighter {
  U13002RoleList is;
  Player* lord = nullptr;        // none: he belongs to a garrison
  BattleArmy army;               // at full strength
  uint32_t at = 0, heading = 0;  // the city last reached, and the next one while he marches
  ServerTime due;                // when he is there; a player who says nothing until then goes back
  uint32_t streak = 0;           // wins in a row
  bool watches = false;          // his client shows the map
  std::vector<uint32_t> told;    // his figures, as the others know them
  bool isPlayed() const { return lord && lord->isPlayed(); }
  bool marches() const { return heading; }
};

struct WarClash {
  WarFighter *winner, *loser;
  uint32_t left = 0;    // of the winner's troops
  U13003BattleLog log;  // its result: the winner's side
};

// A fight that can be seen again.
struct WarMemory {
  uint32_t id = 0, winner = noSide;
  BattleOrder order;
};

struct WarStratagem {
  U13003Buff is;
  ServerTime ends;
};

struct WarCity {
  const AllianceBattleCityConfig* is = nullptr;
  uint32_t id = 0;
  std::vector<uint32_t> roads;  // to its neighbours
  uint32_t holder = noSide, lastResult = 0;
  std::vector<WarFighter*> queues[3];  // by side, in order of arrival
  std::vector<WarClash> clashes;       // while they are fought
  ServerTime next;                     // when they end or, if there are none, the next ones begin
  std::vector<WarStratagem> stratagems;
  std::string told;
  bool isBase() const { return is->isCamp; }
  bool isContested() const { return !queues[attackers].empty() && !queues[defenders].empty(); }
  uint64_t troopsOf(uint32_t side) const;
  uint32_t inForce(uint32_t stratagem, uint32_t side) const;  // how often
};

// Where the lords of an alliance go whom nobody plays.
struct WarGoal {
  uint32_t city = 0;
  ServerTime until;
};

struct War {
  static constexpr const char* part = "warField";
  ServerTime now;
  std::deque<WarFighter> fighters;
  std::map<uint32_t, WarCity> cities;
  std::map<ClanId, WarGoal> goals;
  std::deque<WarMemory> clashes;
  std::mt19937 dice;
  uint32_t arrivals = 0, lastClash = firstClash;
  uint32_t winner = noSide;  // once a base has fallen
  PlayerId breaker;          // of that base
  bool quiet = false;        // the lords whom nobody plays stay where they are
  ServerTime warned, cried;  // until then nothing is said of another attack on a base, or of another city that falls

  uint32_t roll(uint32_t sides) { return dice() % sides; }
  WarFighter* find(const PlayerId& player);
  WarCity* cityNamed(const std::string& name);
  const WarCity& baseOf(uint32_t side) const;
};

// What was done in a war: most kills, the enemy's base and most troops given, and everybody by his credits.
struct WarDeeds {
  std::vector<U13050RoleList> honours;
  std::vector<U13051RoleList> lords;
  std::vector<U13052ClanList> clans;
  void wire(auto& io) { io.list(honours, lords, clans); }
};

struct WarAnnals {
  static constexpr const char* part = "war";
  std::vector<ClanId> sign, sides[3];  // for the next war, and of the one that runs
  ServerTime began, ends;
  uint32_t runs = 0, winner = noSide;
  ClanId breaker;  // defends next time
  WarDeeds last;
  void wire(auto& io) {
    io.list(sign, sides[attackers], sides[defenders]).u32(began, ends, runs, winner).part(breaker);
    last.wire(io);
  }
};
inline WarAnnals& annalsOf(Realm& realm) { return realm.state<WarAnnals>(); }
uint32_t sideOf(Realm& realm, const ClanId& clan);  // in the war that runs

// What a player has done in the war that began then, should the server end before it.
struct WarService {
  static constexpr const char* part = "warService";
  ServerTime began;
  U13002RoleList is;
  void wire(auto& io) { io.u32(began).part(is); }
};

// WarMuster.cpp
constexpr uint32_t powerNeeded = 6000;
void divide(Realm& realm);               // those who have signed up become attackers and defenders
void muster(Realm& realm);               // everybody stands in his base
bool serves(const WarFighter& fighter);  // he is still in the alliance for which he came
WarFighter& join(Realm& realm, Player& lord, const Clan& clan);
WarFighter& addGuard(Realm& realm, uint32_t side, uint32_t city);

// WarCities.cpp
void stand(Realm& realm, WarFighter& fighter, uint32_t city);  // he enters it; without troops he goes home
void depart(War& war, WarFighter& fighter, uint32_t from, uint32_t to);
Refusal mayLeave(War& war, const WarFighter& fighter, uint32_t from, uint32_t to);
Refusal useStratagem(Player& player, const P13022& ask);
void apply(War& war, WarFighter& fighter, uint32_t stratagem);  // where he stands
void seize(Realm& realm, WarCity& city, uint32_t side);
void liveCities(Realm& realm);

// WarArmies.cpp
void liveArmies(Realm& realm);

// WarNews.cpp
void tellFighters(const Player& player, War& war);
void tellCities(const Player& player, War& war);
void tellOwn(const Player& player, War& war, const WarFighter& fighter);
void tellNews(War& war);                                          // who watches, of what has changed
void cry(Realm& realm, uint32_t side, const std::string& words);  // a notice for all of that side
void cry(const Player& player, const std::string& words);

// WarDeeds.cpp
WarDeeds deedsOf(Realm& realm, const War& war);
void reward(Realm& realm, const War& war);

// WarCalendar.cpp
constexpr uint32_t warTime = 1800;
ServerTime nextWar(ServerTime now);
Refusal signUp(Player& player);
void beginWar(Realm& realm, uint32_t seconds);
void resumeWar(Realm& realm);
void endWar(Realm& realm, uint32_t winner);

// War.cpp
U13000 summaryOf(Realm& realm);
void leaveMap(Realm& realm, WarFighter& fighter);

}  // namespace standin
