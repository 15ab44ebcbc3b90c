/*
 * Gives the console one command, alliance, whose first word picks an order that puts the player's
 * alliance into a wanted state. The orders stand in a map from name to function, and each reads
 * its own numbers from the rest of the line. Most change the data directly and then send the news
 * that fits, while others use the same calls as the game does. An order that can't be carried out
 * throws, mostly through own(), ally() and loner(), which promise a valid result to those who call
 * them.
 */
#include <algorithm>
#include <map>

#include "game/protocol/Building.h"
#include "game/tables/Alliance.h"
#include "standin/Features.h"
#include "standin/Lords.h"
#include "standin/features/Alliances.h"
#include "standin/features/Technology.h"

namespace standin {
namespace {
Clan& own(Player& player) {
  if (Clan* clan = clanOf(player)) return *clan;
  throw std::invalid_argument("he is in no alliance");
}

// One who is old enough to take part in all.
Player& loner(Player& player) {
  for (Player* lord : around(player, 400)) {
    // Takes the first who fits and remembers nobody, so two orders in a row can get the same lord
    // until he joins an alliance.
    if (!lord->isPlayed() && lord->record.lev >= 20 && !clanOf(*lord)) return *lord;
  }
  throw std::invalid_argument("everybody is in an alliance");
}

Player& ally(Player& player) {
  // The first other member whom the realm knows. This may also be somebody who plays.
  for (const ClanMember& member : own(player).members) {
    Player* lord = player.realm.find(member.player);
    if (lord && lord != &player) return *lord;
  }
  throw std::invalid_argument("he has no ally");
}

uint32_t number(std::istream& words, uint32_t usual) {
  uint32_t value = 0;
  // A missing or unreadable number gives the usual one, and the stream then stays failed, so the
  // numbers after it fall back too. The line "enters 3" means the third alliance, as a plain
  // member.
  return words >> value ? value : usual;
}

using Order = void (*)(Player&, std::istream&);
const std::map<std::string, Order> orders{
    {"enters",
     [](Player& player, std::istream& words) {
       const uint32_t index = number(words, 1), post = number(words, ClanMember::member);
       // Alliances are counted from 1 here. An index of 0 wraps around to a huge number, and at()
       // throws for that as for any other outside the list.
       Clan& clan = player.realm.state<Clans>().all.at(index - 1);
       const ClanMember* self = clan.find(player.record.player);
       if (self && self->post == post) return;
       // He leaves his old alliance first, also if it is the same one and just his post differs.
       // Already having that post ends the order above.
       leave(player, "");
       // The first member steps down before the player comes in as leader, so that there aren't
       // two.
       if (post == ClanMember::leader) clan.members.front().post = ClanMember::member;
       enter(player, clan, post);
     }},
    {"post",
     [](Player& player, std::istream& words) {
       own(player).find(player.record.player)->post = number(words, ClanMember::deputy);
       tellMembers(player.realm, own(player), {player.record.player});
     }},
    {"stores",
     [](Player& player, std::istream& words) {
       own(player).coin = number(words, 100000);
       tellStores(player.realm, own(player));
     }},
    {"troops",
     [](Player& player, std::istream& words) {
       own(player).troops = number(words, 0);
       tellStores(player.realm, own(player));
     }},
    {"steel",
     [](Player& player, std::istream& words) {
       own(player).mate = number(words, 1000);
       tellForge(player.realm, own(player));
     }},
    {"buildings",
     [](Player& player, std::istream& words) {
       U10351 news;
       const uint32_t lev = number(words, 5);
       for (ClanBuilding& building : own(player).buildings) {
         // Each building has its own highest level, so a large number brings every one to its top
         // and no further.
         building.lev = std::min(lev, static_cast<uint32_t>(leagueBuild.row(static_cast<int>(building.id), 1).maxLev));
         news.updateList.push_back({.id = building.id, .baseId = building.id, .lev = building.lev});
       }
       tell(player.realm, own(player), news);
       tellForge(player.realm, own(player));
     }},
    {"given",
     [](Player& player, std::istream& words) {
       ClanMember& self = *own(player).find(player.record.player);
       // Sets both figures to the same value: what he has given in all and what he still has to
       // spend.
       self.given = self.contribution = number(words, 5000);
       player.send(U10850{.donateVal = self.contribution});
     }},
    {"applies", [](Player& player, std::istream&) { apply(loner(player), own(player)); }},
    {"asks", [](Player& player, std::istream&) { put(loner(player), own(player), asksToJoin, "申请加入联盟"); }},
    {"calls",
     [](Player& player, std::istream&) {
       Player& lord = ally(player);
       // Without this a call made shortly before would have the new one refused. Any other fault
       // is thrown, so it shows at the console.
       endWait(lord);
       if (const Refusal fault = callForSupport(lord, "我需要支援")) throw std::invalid_argument(fault);
     }},
    {"waits",  // for the next time that he may call
     [](Player& player, std::istream&) {
       endWait(player);
       callForSupport(player, "谁来助我一臂之力");
     }},
    {"helps",
     [](Player& player, std::istream&) {
       if (!helpOnce(player)) throw std::invalid_argument("nobody can");
     }},
    {"rests", [](Player& player, std::istream&) { endWait(player); }},
    {"says",
     [](Player& player, std::istream& words) {
       std::string text;
       // Skips the blanks after the order's name and takes the rest of the line, so the words may
       // contain spaces.
       std::getline(words >> std::ws, text);
       put(ally(player), own(player), talks, text);
     }},
    {"evening",
     [](Player& player, std::istream&) {  // a full board
       // Makes repeated orders harmless: with more than five entries the board counts as full
       // enough.
       if (own(player).board.size() > 5) return;
       put(ally(player), own(player), talks, "今晚一起打联盟战！[鼓掌]");
       put(loner(player), own(player), asksToJoin, "申请加入联盟");
       put(ally(player), own(player), talks, "大家多捐点物资，议事厅该升级了");
       endWait(ally(player));
       callForSupport(ally(player), "我需要支援");
       endWait(player);
       // Must come before helpOnce(), which answers the player's own open call. Ending the wait
       // above makes sure that an earlier call doesn't block this one.
       callForSupport(player, "谁来助我一臂之力");
       helpOnce(player);
     }},
    {"invites",
     [](Player& player, std::istream& words) {
       Clan& clan = player.realm.state<Clans>().all.at(number(words, 1) - 1);
       invite(player, *player.realm.find(clan.head().player));
     }},
    {"expels", [](Player& player, std::istream&) { leave(player, "被移出了联盟"); }},
    {"dissolves",
     [](Player& player, std::istream&) {
       U10803 news;
       news.clan = own(player).id, news.msg = "联盟已解散";
       // Sent while they are still members, for afterwards there would be nobody left to hear it.
       tell(player.realm, own(player), news);
       // Goes through a copy, because leave() takes members out of the list while it is being
       // read.
       for (const ClanMember& member : std::vector(own(player).members)) leave(*player.realm.find(member.player), "");
     }},
};
}  // namespace

void features::allianceConsole() {
  std::string help = "ORDER [N]: ";
  // The help is built from the map, so a new order appears in it by itself, in alphabetical order.
  for (const auto& [name, run] : orders) help += name + " ";
  command("alliance", help, [](Player& player, std::istream& words) -> std::string {
    std::string name;
    words >> name;
    const auto found = orders.find(name);
    if (found == orders.end()) throw std::invalid_argument("no such order");
    found->second(player, words);
    // Looked up after the order has run, since that may have moved him to another alliance or out
    // of his own.
    const Clan* clan = clanOf(player);
    return clan ? clan->name : "in no alliance";
  });
}
}  // namespace standin
