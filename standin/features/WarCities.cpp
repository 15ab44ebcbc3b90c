/*
 * Runs the fights for the war's cities. liveCities passes each city to live, which lets the queues
 * face each other for a rest, has clash decide the first pairs, and applies the results through
 * settle when the fight's time is over. stand and depart lead into and out of the queues, goHome
 * sends the beaten back, and refill finds them troops. Queues and clashes hold pointers into
 * war.fighters, so a fighter must stay where he is in memory. A fallen base sets war.winner, and
 * the cities stand still from then on.
 */
#include <algorithm>

#include "game/core/StringTool.h"
#include "game/tables/BattleCodes.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Vip.h"
#include "standin/features/WarField.h"

using StringTool::changeTxt;

// What happens in the war's cities. The first in both queues fight; who loses goes home, and who finds nobody against him takes
// the city.
namespace standin {
namespace {
constexpr uint32_t restTime = 4, fightTime = 12, atOnce = 3, longestStreak = 5, recovery = 90;
constexpr uint32_t leastLoss = 8;                                             // percent
constexpr uint32_t forAttack = 2, forVictory = 5, forCity = 8, forBase = 50;  // credits
constexpr size_t mostClashes = 300;
enum Stratagem : uint32_t { hold = 1, rouse, recruit };
constexpr uint32_t lasting = 180, strengthening = 5, recruited = 20;  // seconds, percent

void leaveQueue(War& war, WarFighter& fighter) {
  // A garrison that has scattered is at 0, which is no city, hence find. This has to run before at
  // changes, or he stays in the old queue.
  const auto city = war.cities.find(fighter.at);
  if (city != war.cities.end()) std::erase(city->second.queues[fighter.is.realm], &fighter);
}

// From his alliance's barracks. The lords whom nobody plays bring their own, fewer as their side loses its cities.
void refill(Realm& realm, WarFighter& fighter) {
  U13002RoleList& is = fighter.is;
  if (is.isNpc) return;
  if (!fighter.isPlayed()) {
    const auto held =
        std::ranges::count(realm.state<War>().cities, is.realm, [](const auto& city) { return city.second.holder; });
    // With 4 cities held it is 70 percent: 7000 of 10000. He keeps what he has if that is more.
    is.troops = std::max(is.troops, is.troopsMax / 100 * std::min(100u, 30 + 10 * static_cast<uint32_t>(held)));
    return;
  }
  fighter.army.units = ownArmy(*fighter.lord).units;
  // His present army sets the new maximum, and troops beyond it are cut first; otherwise the
  // subtraction below would wrap round.
  is.troopsMax = fighter.army.troops(), is.troops = std::min(is.troops, is.troopsMax);
  Clan* clan = realm.state<Clans>().find(is.clan);
  const uint32_t taken = clan ? std::min(is.troopsMax - is.troops, clan->troops) : 0;
  if (!taken) return;
  clan->troops -= taken, is.troops += taken;
  tellStores(realm, *clan);
}

// A garrison scatters. Who is beaten in his own base gathers new troops once the enemy has left it, and not at once.
void goHome(Realm& realm, WarFighter& fighter) {
  War& war = realm.state<War>();
  leaveQueue(war, fighter);
  const uint32_t base = war.baseOf(fighter.is.realm).id;
  fighter.is.troops = fighter.streak = 0;
  if (!fighter.lord) return void(fighter.at = fighter.is.cityId = 0);
  if (fighter.at == base) return void(fighter.due = {war.now.seconds + recovery});
  refill(realm, fighter);
  stand(realm, fighter, base);
}

void recover(Realm& realm, War& war, WarCity& base) {
  for (WarFighter& fighter : war.fighters) {
    const bool waits = !fighter.is.troops && fighter.at == base.id && fighter.is.realm == base.holder && !fighter.marches();
    if (!waits || fighter.due > war.now) continue;
    refill(realm, fighter);
    if (fighter.is.troops) stand(realm, fighter, base.id);
  }
}

BattleArmy drawnUp(const WarFighter& fighter, const WarCity& city) {
  const uint32_t side = fighter.is.realm;
  BattleArmy army = onSide(side == city.holder ? DEFEND_SIDE : ATTACK_SIDE, fighter.army);
  for (U10510AtkUnits& unit : army.units) {
    // With 2500 of 10000 troops, a unit of 800 starts with 200; 1 is the least.
    unit.hp = static_cast<uint32_t>(std::max<uint64_t>(1, uint64_t{unit.hpMax} * fighter.is.troops / fighter.is.troopsMax));
    // Each use in force adds 5 percent: two turn a defence of 200 into 220.
    unit.def += unit.def * strengthening * city.inForce(hold, side) / 100;
    unit.atk += unit.atk * strengthening * city.inForce(rouse, side) / 100;
  }
  return army;
}

// Healers bring nobody back, and even an easy victory costs something.
uint32_t troopsLeft(const Fight& fight, const U13002RoleList& winner) {
  uint64_t left = 0, once = 0;
  for (const Troops& unit : fight.units()) {
    if (unit.is.group == (fight.won() ? ATTACK_SIDE : DEFEND_SIDE)) left += unit.is.hp, once += unit.is.hpMax;
  }
  // With a maximum of 10000 the price is 800: a winner who came with 6000 keeps at most 5200, even
  // if the fight would leave him more. Who had no more than the price keeps 1, so the range for
  // clamp stays valid.
  const uint32_t price = winner.troopsMax / 100 * leastLoss, most = winner.troops > price ? winner.troops - price : 1;
  return std::clamp(static_cast<uint32_t>(left * winner.troopsMax / std::max<uint64_t>(1, once)), 1u, most);
}

// It is decided as it begins. Whoever wants to see it has it fought again, with the same seed.
WarClash clash(War& war, const WarCity& city, size_t place) {
  WarFighter &invader = *city.queues[against(city.holder)][place], &holder = *city.queues[city.holder][place];
  BattleOrder order{.type = BattleType::PVP, .sceneId = 2, .seed = static_cast<uint32_t>(war.dice())};
  order.attacker = drawnUp(invader, city), order.defender = drawnUp(holder, city);
  Fight fight(order.attacker.units, order.defender.units, order.seed);
  while (fight.next()) continue;
  WarFighter &winner = fight.won() ? invader : holder, &loser = fight.won() ? holder : invader;
  war.clashes.push_back({++war.lastClash, winner.is.realm, std::move(order)});
  if (war.clashes.size() > mostClashes) war.clashes.pop_front();
  return {.winner = &winner,
          .loser = &loser,
          .left = troopsLeft(fight, winner.is),
          .log = {static_cast<uint32_t>(place) + 1, winner.is.realm, war.lastClash}};
}

void settle(Realm& realm, War& war, WarCity& city) {
  for (const WarClash& clash : std::exchange(city.clashes, {})) {
    WarFighter &winner = *clash.winner, &loser = *clash.loser;
    (winner.is.realm == city.holder ? loser : winner).is.credits += forAttack;
    // The attacker has had 2 credits already, won or lost, so an invader's victory brings 7 and a
    // holder's 5.
    winner.is.credits += forVictory, ++winner.is.killNum;
    winner.is.troops = clash.left;
    city.lastResult = clash.log.result;
    if (loser.isPlayed()) cry(*loser.lord, changeTxt("我军在{0}不敌{1}，退回大本营重整旗鼓！", city.is->name, winner.is.name));
    goHome(realm, loser);
    std::vector<WarFighter*>& queue = city.queues[winner.is.realm];
    // After five victories in a row he goes to the end and the next one fights. With nobody behind
    // him he keeps his place and his streak, and moves back after a later victory.
    if (++winner.streak < longestStreak || queue.size() < 2) continue;
    winner.streak = 0, winner.is.queueId = ++war.arrivals;
    std::erase(queue, &winner), queue.push_back(&winner);
  }
}

void live(Realm& realm, War& war, WarCity& city) {
  std::erase_if(city.stratagems, [&](const WarStratagem& used) { return used.ends <= war.now; });
  if (!city.clashes.empty()) {
    if (war.now < city.next) return;
    settle(realm, war, city);
    city.next = {};
  }
  const uint32_t enemy = against(city.holder);
  if (!city.isContested()) {
    city.next = {};
    if (!city.queues[enemy].empty()) seize(realm, city, enemy);
    // enemy is still the side from before seize, so a base that has just fallen has a filled queue
    // there and nobody recovers in it.
    if (city.isBase() && city.queues[enemy].empty()) recover(realm, war, city);
    return;
  }
  // Contested at second 100, the city rests until 104, fights until 116 and, if both sides are
  // still there, rests until 120. A next of 0 means that no time is set.
  if (!city.next.seconds) city.next = {war.now.seconds + restTime};
  if (war.now < city.next) return;
  const size_t pairs = std::min({size_t{atOnce}, city.queues[attackers].size(), city.queues[defenders].size()});
  for (size_t place = 0; place < pairs; ++place) city.clashes.push_back(clash(war, city, place));
  city.next = {war.now.seconds + fightTime};
}

// Strictly more: 3000 against 1000 aren't enough, 3001 are.
bool isBesieged(const WarCity& city) { return city.troopsOf(against(city.holder)) > 3 * city.troopsOf(city.holder); }

// Those of his alliance in the city who lack troops.
std::vector<WarFighter*> shortOfTroops(const WarFighter& fighter, const WarCity& city) {
  std::vector<WarFighter*> found = city.queues[fighter.is.realm];
  std::erase_if(
      found, [&](const WarFighter* ally) { return ally->is.clan != fighter.is.clan || ally->is.troops >= ally->is.troopsMax; });
  return found;
}

uint32_t usesOf(const WarFighter& fighter, uint32_t stratagem) {
  const auto used = std::ranges::find(fighter.is.buff, stratagem, &U13002Buff::type);
  return used == fighter.is.buff.end() ? 0 : used->cnt;
}
}  // namespace

uint64_t WarCity::troopsOf(uint32_t side) const {
  uint64_t sum = 0;
  for (const WarFighter* fighter : queues[side]) sum += fighter->is.troops;
  return sum;
}

uint32_t WarCity::inForce(uint32_t stratagem, uint32_t side) const {
  for (const WarStratagem& used : stratagems) {
    if (used.is.type == stratagem && used.is.realm == side) return used.is.cnt;
  }
  return 0;
}

void stand(Realm& realm, WarFighter& fighter, uint32_t id) {
  War& war = realm.state<War>();
  WarCity& city = war.cities.at(id);
  const uint32_t side = fighter.is.realm;
  leaveQueue(war, fighter);
  fighter.at = fighter.is.cityId = id, fighter.heading = 0;
  fighter.is.queueId = ++war.arrivals;
  const bool fights = city.holder != side || !city.queues[against(side)].empty();
  // Troops are drawn only for a fight or for an army with nothing left; passing through a quiet
  // city takes none from the barracks.
  if (fights || !fighter.is.troops) refill(realm, fighter);
  // Without troops he stays out of the queue. goHome leads back here with the base, where this
  // line doesn't call it again, so the two can't go round in a circle.
  if (!fighter.is.troops) return fights && war.baseOf(side).id != id ? goHome(realm, fighter) : void();
  if (city.isBase() && city.holder != side && city.queues[side].empty() && war.warned <= war.now) {
    war.warned = {war.now.seconds + 60};
    cry(realm, city.holder, changeTxt("敌军兵临{0}，速速回援大本营！", city.is->name));
  }
  city.queues[side].push_back(&fighter);
}

void depart(War& war, WarFighter& fighter, uint32_t from, uint32_t to) {
  leaveQueue(war, fighter);
  fighter.at = from, fighter.heading = to;
  // He stands in no city from now on, so seize passes over him and useStratagem refuses him.
  fighter.is.cityId = 0;
}

// An enemy's city is no way through, unless it is besieged.
Refusal mayLeave(War& war, const WarFighter& fighter, uint32_t from, uint32_t to) {
  const auto city = war.cities.find(from), next = war.cities.find(to);
  if (city == war.cities.end() || next == war.cities.end() || !std::ranges::count(city->second.roads, to))
    return "两地之间没有道路，无法行军";
  const auto& queue = city->second.queues[fighter.is.realm];
  // While fights are undecided nobody in the queue may march off, whether he fights or waits.
  if (!fighter.marches() && !city->second.clashes.empty() && std::ranges::count(queue, &fighter))
    return "主公，当前正在交战中，不可移动到别的据点喔";
  const bool isEnemys = city->second.holder != fighter.is.realm, goesOn = next->second.holder != fighter.is.realm;
  // From an enemy's city he may step back to his own side freely if he stands there; to go on, or
  // to pass without stopping, his side needs the siege.
  if (isEnemys && (goesOn || fighter.marches()) && !isBesieged(city->second))
    return changeTxt("{0}有敌军把守，我军兵力不足敌军三倍，无法通过", city->second.is->name);
  return {};
}

void apply(War& war, WarFighter& fighter, uint32_t stratagem) {
  WarCity& city = war.cities.at(fighter.at);
  if (stratagem == recruit) {
    // A fifth of the maximum for each: 5000 of 10000 become 7000, 9000 become 10000.
    for (WarFighter* ally : shortOfTroops(fighter, city))
      ally->is.troops = std::min(ally->is.troopsMax, ally->is.troops + ally->is.troopsMax * recruited / 100);
  }
  // uses counts for the fighter and sets his next price; now is the strength in the city, which
  // his side builds up together and each use renews for 180 seconds.
  const uint32_t side = fighter.is.realm, uses = usesOf(fighter, stratagem) + 1, now = city.inForce(stratagem, side) + 1;
  std::erase_if(fighter.is.buff, [=](const U13002Buff& used) { return used.type == stratagem; });
  fighter.is.buff.push_back({stratagem, uses});
  std::erase_if(city.stratagems, [=](const auto& used) { return used.is.type == stratagem && used.is.realm == side; });
  city.stratagems.push_back({{stratagem, side, now}, {war.now.seconds + lasting}});
}

Refusal useStratagem(Player& player, const P13022& ask) {
  War& war = player.realm.state<War>();
  WarFighter* fighter = war.find(player.record.player);
  if (ask.buffType < hold || ask.buffType > recruit) return "没有此计谋";
  if (!fighter || !isAtWar(player)) return "主公，您不在联盟战中。";
  if (!ask.cityId || ask.cityId != fighter->is.cityId) return "只能在所在的城池施展计谋";
  WarCity& city = war.cities.at(ask.cityId);
  const uint32_t uses = usesOf(*fighter, ask.buffType);
  const std::string privilege = VipFunctionType::CLAN_WAR_BUFF_CNT + std::to_string(ask.buffType);
  if (static_cast<int>(uses) >= vipData.count(privilege, player.lord.vipLev))
    return "主公，当前计谋次数已用完，提升VIP等级可增加计谋使用次数";
  const bool recruits = ask.buffType == recruit;
  if (recruits && shortOfTroops(*fighter, city).empty()) return "城中盟军兵力充足，无需募兵";
  // The price grows with his uses: 50, 100, 150 gold, or 50000, 100000, 150000 coins.
  const Cost price{recruits ? GoodsType::GOLD : GoodsType::COIN, (recruits ? 50 : 50000) * (int64_t{uses} + 1)};
  if (const Refusal poor = player.pay({price})) return poor;
  apply(war, *fighter, ask.buffType);
  return {};
}

// A base decides the war.
void seize(Realm& realm, WarCity& city, uint32_t side) {
  War& war = realm.state<War>();
  const uint32_t loser = against(side);
  city.clashes.clear();
  // They leave before the holder changes, so refill still counts this city for the lords whom
  // nobody plays.
  for (WarFighter& fighter : war.fighters) {
    if (fighter.is.cityId == city.id && fighter.is.realm == loser) goHome(realm, fighter);
  }
  city.holder = side;
  std::erase_if(city.stratagems, [side](const WarStratagem& used) { return used.is.realm != side; });
  for (WarFighter* fighter : city.queues[side]) fighter->is.credits += city.isBase() ? forBase : forCity;
  if (city.isBase() || war.cried <= war.now) {  // not each of them: a notice runs for half a minute
    war.cried = {war.now.seconds + 60};
    cry(realm, side, changeTxt("我军攻占了{0}！", city.is->name));
    cry(realm, loser, changeTxt("{0}失守，落入敌军之手！", city.is->name));
  }
  if (!city.isBase()) return;
  war.winner = side;
  for (const WarFighter* fighter : city.queues[side]) {
    if (fighter->lord && !war.breaker) war.breaker = fighter->is.player;
  }
}

void liveCities(Realm& realm) {
  War& war = realm.state<War>();
  for (auto& [id, city] : war.cities) {
    // Asked again for each city, as a base may fall in the middle of the round.
    if (!war.winner) live(realm, war, city);
  }
}
}  // namespace standin
