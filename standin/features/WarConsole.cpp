/*
 * Registers two console commands to drive an alliance war by hand: one starts, fills, steers and
 * ends it, the other equips the player's army. Both read their arguments from a stream and return
 * their answer as a string. The orders change the realm's War and WarAnnals through the shared war
 * functions, such as seize, stand and addGuard. Signing up and quiet work at any time; whatever
 * touches the map needs a war that runs.
 */
#include <algorithm>

#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Army.h"
#include "standin/features/WarField.h"

namespace standin {
namespace {
constexpr uint32_t fullMap = 500;

// The players' alliances too, whoever leads them.
void signUpAll(Realm& realm) {
  // Each alliance may stand here only once: divide puts every entry on a side and would count a
  // double twice.
  std::vector<ClanId>& sign = annalsOf(realm).sign;
  for (const Clan& clan : realm.state<Clans>().all) {
    if (!std::ranges::count(sign, clan.id)) sign.push_back(clan.id);
  }
}

// Takes the first match by rising number and throws if there is none, so callers can use the city
// unchecked.
WarCity& cityOf(War& war, std::istream& words) {
  std::string name;
  words >> name;
  for (auto& [id, city] : war.cities) {
    if (name == city.is->name || name == std::to_string(id)) return city;
  }
  throw std::invalid_argument("a city's name or number is needed");
}

// Lords of that side from elsewhere, the weakest first, and guards if they don't suffice.
void send(Realm& realm, War& war, WarCity& city, uint32_t side, uint32_t count) {
  std::vector<WarFighter*> free;
  for (WarFighter& fighter : war.fighters) {
    const bool comes =
        fighter.lord && !fighter.isPlayed() && fighter.is.realm == side && fighter.at != city.id && fighter.is.troops;
    // Nobody is pulled out of a city where clashes are fought, because each WarClash points to its
    // two fighters.
    if (comes && war.cities.at(fighter.at).clashes.empty()) free.push_back(&fighter);
  }
  std::ranges::stable_sort(free, {}, [](const WarFighter* fighter) { return fighter->is.fight; });
  // If 3 are wanted and 2 lords are free, both go and one guard is added; if 5 are free, the 3
  // with the lowest fight go.
  free.resize(std::min<size_t>(free.size(), count));
  for (WarFighter* fighter : free) stand(realm, *fighter, city.id);
  for (size_t i = free.size(); i < count; ++i) addGuard(realm, side, city.id);
}

void fill(Realm& realm, War& war) {
  uint32_t turn = 0;
  for (auto& [id, city] : war.cities) {
    for (const uint32_t side : {attackers, defenders}) send(realm, war, city, side, 3);
  }
  while (war.fighters.size() < fullMap) {
    // Goes round all pairs of city and side. With 10 cities there are 20 places: place 5 is side 1
    // + 5 % 2 = 2, the defenders, in the city at index 5 / 2 = 2.
    const uint32_t place = turn++ % (2 * static_cast<uint32_t>(war.cities.size()));
    addGuard(realm, 1 + place % 2, std::next(war.cities.begin(), place / 2)->first);
  }
  // Where no clash is fought, next is when new ones begin, so every city is due at once when
  // liveCities runs below.
  for (auto& [id, city] : war.cities) city.next = war.now;
  for (const uint32_t side : {attackers, defenders})
    war.cities.begin()->second.stratagems.push_back({{1, side, 2}, {war.now.seconds + warTime}});
  liveCities(realm);
  tellNews(war);
}

// Who wins has the other's base; if neither does, the time is up.
void end(Realm& realm, War& war, uint32_t winner) {
  // Any number but 1 or 2, such as the 0 that stays when none is given, means no winner: no base
  // is seized and the defenders win.
  const bool isWon = winner == attackers || winner == defenders;
  if (isWon) seize(realm, war.cities.at(war.baseOf(against(winner)).id), winner);
  endWar(realm, isWon ? winner : uint32_t{defenders});
}

// The best heroes there are fill his army.
std::string enlist(Player& player, std::istream& words) {
  // Stays the player's own level if nothing follows the command.
  uint32_t lev = player.record.lev;
  words >> lev;
  std::vector<Army::Place>& places = player.state<Army>().places;
  std::vector<Item>& cards = player.state<Bag>().items(Package::heroes);
  for (const BaseGoodsItem& kind : goodsData.rows()) {
    const auto free = std::ranges::find(places, 0u, &Army::Place::cardId);
    // Places fill from the front. With 3 of them open, an empty one at index 3 ends the search.
    if (free == places.end() || free - places.begin() >= static_cast<std::ptrdiff_t>(openPlaces(player))) break;
    if (kind.goodsType != ItemType::HERO || kind.quality < 5 || !kind.baseArmyType) continue;
    addItem(player, kind.baseId, 1, lev);
    // Relies on addItem putting the new card last among the heroes.
    free->cardId = cards.back().id;
  }
  // Heroes who served before are set to this level too, not just the new ones.
  for (Item& card : cards) {
    if (player.state<Army>().serves(card.id)) card.lev = lev, changeItem(player, Package::heroes, card);
  }
  renewArmy(player);
  return std::to_string(player.record.fight) + " strong";
}

std::string order(Realm& realm, std::istream& words) {
  std::string what;
  words >> what;
  const WarAnnals& annals = annalsOf(realm);
  War& war = realm.state<War>();
  uint32_t number = 0;
  if (what == "sign") return signUpAll(realm), std::to_string(annals.sign.size()) + " alliances";
  // Can be set before a war as well: muster keeps the flag when it clears everything else.
  if (what == "quiet" || what == "busy") return war.quiet = what == "quiet", "so be it";
  // Without a war, "full" begins one here and then goes on to fill it below.
  if (what == "on" || (what == "full" && !annals.runs)) {
    if (annals.runs) return "it runs already";
    signUpAll(realm);
    beginWar(realm, words >> number ? number : warTime);
  }
  if (what == "on") return std::to_string(war.fighters.size()) + " take part";
  if (!annals.runs) return "there is no war";
  if (what == "full") return fill(realm, war), std::to_string(war.fighters.size()) + " take part";
  if (what == "off") return words >> number, end(realm, war, number), "it is over";
  if (what == "troops") {
    words >> number;
    for (WarFighter& fighter : war.fighters) {
      if (fighter.isPlayed()) fighter.is.troops = std::min(number, fighter.is.troopsMax);
    }
    return "done";
  }
  if (what != "take" && what != "queue") return "on, off, sign, take, troops, queue, quiet or full?";
  WarCity& city = cityOf(war, words);
  if (!(words >> number)) throw std::invalid_argument("a number is needed");
  if (what == "take") return seize(realm, city, number == attackers ? attackers : defenders), "taken";
  const auto player = std::ranges::find_if(war.fighters, &WarFighter::isPlayed);
  // The enemies are those of the first played fighter. If nobody plays, they are the holder's:
  // attackers come to a city of the defenders.
  const uint32_t side = player == war.fighters.end() ? city.holder : player->is.realm;
  return send(realm, war, city, against(side), number), "they are there";
}
}  // namespace

void features::warConsole() {
  command(
      "war",
      "on [SECONDS] | off [1|2]: ends it, won by this side | sign: all alliances do | take CITY SIDE | troops N: of the player | "
      "queue CITY N: so many enemies come | quiet | busy: the others stay where they are, or march again | full: everywhere is a "
      "fight",
      order);
  command("veterans", "[LEVEL]: the best heroes fill the player's army, all on this level", enlist);
}
}  // namespace standin
