/*
 * Lets members of an alliance raise its shared technologies, each paying with his own
 * contribution, and keeps a queue of the time that the work takes. The technologies and the queue
 * are stored for the realm, one ClanWorks for each alliance, made by worksOf() when it is first
 * asked for. A successful research changes the member's contribution, the level and the queue, and
 * then answer() tells the alliance and renews the armies of its members. allianceTechnology() is
 * the way by which other code reads the resulting bonus.
 */
#include <algorithm>

#include "game/tables/Alliance.h"
#include "standin/Features.h"
#include "standin/features/Army.h"
#include "standin/features/Technology.h"

// The alliance's technologies: they strengthen those of its members' cities.
namespace standin {
namespace {
constexpr uint32_t troops = 7;
constexpr int64_t fullQueue = 6 * 3600;

struct Works {
  static constexpr const char* part = "clanWorks";
  std::vector<ClanWorks> all;
  void wire(auto& io) { io.list(all); }
};

U10250 arsenalOf(Realm& realm, const Clan& clan) {
  const ClanWorks& works = worksOf(realm, clan);
  U10250 news;
  news.list = works.technologies, news.queue = {works.queue.told()};
  return news;
}

void tellArsenal(Player& player) {
  const Clan* clan = clanOf(player);
  // Outside an alliance he still gets the message, with nothing in it.
  player.send(clan ? arsenalOf(player.realm, *clan) : U10250());
}

Refusal research(Player& player, const P10251& ask) {
  Clan* clan = clanOf(player);
  if (!clan) return "主公，请先加入联盟。";
  ClanWorks& works = worksOf(player.realm, *clan);
  const auto technology = std::ranges::find_if(
      works.technologies, [&](const U10250List& is) { return is.troop == ask.troop && is.tech == ask.tech; });
  if (technology == works.technologies.end()) return "没有此科技";
  // The row of the level to be reached holds the price, the time and the building it needs. A
  // technology at level 3 looks up level 4, and no such row means that it is at its top.
  const AllianceArsenalConfig* next =
      leagueArsenal.find(static_cast<int>(ask.troop), static_cast<int>(ask.tech), static_cast<int>(technology->lev) + 1);
  if (!next) return "该兵种科技已是最高级";
  // Work may be added as long as less than six hours are left, so the queue can run past six hours
  // with the last one.
  if (works.queue.left(player.realm) >= fullQueue) return "科技队列冷却中";
  if (levelOf(*clan, AllianceBuildType::ARSENAL) < static_cast<uint32_t>(next->level)) return "联盟军备所等级不够";
  // A reference into the member's own record, so that the subtraction below changes the real
  // value. The check against the price has to come first, because the number is unsigned and would
  // wrap around.
  uint32_t& held = clan->find(player.record.player)->contribution;
  if (held < static_cast<uint32_t>(next->price)) return "您的联盟贡献不足";
  held -= static_cast<uint32_t>(next->price);
  ++technology->lev;
  works.queue.begin(player.realm, next->coldTime);
  return {};
}

void answer(Player& player, const P10251& ask) {
  const Refusal refusal = research(player, ask);
  player.answer<U10251>(refusal, "升级成功");
  Clan* clan = clanOf(player);
  // After a refusal he alone is told the state. After a success the whole alliance hears it, since
  // the levels and the queue are shared.
  if (refusal || !clan) return tellArsenal(player);
  player.send(U10850{.donateVal = clan->find(player.record.player)->contribution});
  tell(player.realm, *clan, arsenalOf(player.realm, *clan));
  renewArmies(player.realm, *clan);
}

void speedUp(Player& player) {
  Clan* clan = clanOf(player);
  player.answer<U10252>(clan ? worksOf(player.realm, *clan).queue.clear(player) : Refusal("主公，请先加入联盟。"), "加速成功");
  // The shared state goes out even if clearing the queue was refused, which puts right a client
  // that thought otherwise.
  clan ? tell(player.realm, *clan, arsenalOf(player.realm, *clan)) : tellArsenal(player);
}
}  // namespace

ClanWorks& worksOf(Realm& realm, const Clan& clan) {
  // The entries sit in a vector, so making one for another alliance can move them. Don't keep the
  // returned reference across a call that may do so.
  std::vector<ClanWorks>& all = realm.state<Works>().all;
  const auto found = std::ranges::find(all, clan.id, &ClanWorks::clan);
  if (found != all.end()) return *found;
  ClanWorks& works = all.emplace_back();
  works.clan = clan.id;
  // Begins with 7 kinds of troops times 2 technologies, 14 entries at level 0. research() raises
  // what it finds in this list and adds none, so a kind left out here could not be researched.
  for (uint32_t troop = 1; troop <= troops; ++troop) {
    for (const uint32_t tech : {1u, 2u}) works.technologies.push_back({troop, tech, 0});
  }
  return works;
}

// A building that the alliance doesn't have counts as level 0, which fails any requirement of 1 or
// more.
uint32_t levelOf(const Clan& clan, uint32_t building) {
  const auto found = std::ranges::find(clan.buildings, building, &ClanBuilding::id);
  return found == clan.buildings.end() ? 0 : found->lev;
}

// Goes through those who are playing and not through the members, so the armies of other members
// aren't touched here.
void renewArmies(Realm& realm, Clan& clan) {
  for (Player* player : realm.playing()) {
    if (clan.find(player->record.player)) renewArmy(*player);
  }
}

int allianceTechnology(Player& player, int troop, uint32_t tech) {
  const Clan* clan = clanOf(player);
  if (!clan) return 0;
  for (const U10250List& is : worksOf(player.realm, *clan).technologies) {
    // Level 0 is looked up in the table like any other, so the bonus of an untouched technology is
    // what its row says.
    if (is.troop == static_cast<uint32_t>(troop) && is.tech == tech)
      return leagueArsenal.row(troop, static_cast<int>(tech), static_cast<int>(is.lev)).bonus();
  }
  return 0;
}

void features::allianceArsenal() {
  on<P10250>(tellArsenal);
  on<P10251>(answer);
  on<P10252>(speedUp);
  command("research", "LEVEL SECONDS: of all the alliance's technologies, and how long its queue still works",
          [](Player& player, std::istream& words) -> std::string {
            Clan* clan = clanOf(player);
            uint32_t lev = 0, seconds = 0;
            if (!clan || !(words >> lev >> seconds)) return "an alliance and two numbers are needed";
            ClanWorks& works = worksOf(player.realm, *clan);
            for (U10250List& technology : works.technologies) technology.lev = lev;
            // Emptied first, so that the seconds given are counted from now and not on top of the
            // work left over.
            works.queue = {};
            works.queue.begin(player.realm, seconds);
            tell(player.realm, *clan, arsenalOf(player.realm, *clan));
            renewArmies(player.realm, *clan);
            return "done";
          });
}
}  // namespace standin
