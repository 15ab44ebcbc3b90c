/*
 * Lets lords attack each other's cities for coin and honor. scout draws a list of targets, tell
 * sends it, and attack accepts only a city on that list, then starts a battle that carries settle
 * and report along as callbacks. In the other direction lookForBooty, run at Moment::lives, sends
 * lords against players' cities through raid, which fights at once and books the result itself.
 * Both ways use bootyOf, count the city's Defences and leave a report with a played defender.
 */
#include "standin/features/Plunder.h"

#include "game/protocol/Player.h"
#include "game/tables/BattleCodes.h"
#include "game/tables/Plunder.h"
#include "game/tables/TypeCodes.h"
#include "game/window/SystemOpen.h"
#include "sample/tables/World.h"
#include "standin/Features.h"
#include "standin/Lords.h"
#include "standin/battle/Records.h"
#include "standin/features/Alliances.h"
#include "standin/features/Army.h"
#include "standin/features/Opening.h"
#include "standin/features/Quests.h"
#include "standin/features/Truce.h"

// Each lord knows ten cities of his own rank that he may plunder, each of them once.
namespace standin {
namespace {
constexpr size_t cityCount = 10, amongNearest = 40;
constexpr uint32_t plunderScene = 2, attackFood = 250, share = 25;  // of the rival's stores one part in so many
constexpr int honorWon = 5, honorLost = 3;

struct City {
  PlayerId lord;
  uint32_t beaten = 0;
  void wire(auto& io) { io.part(lord).u32(beaten); }
};

struct Plunder {
  static constexpr const char* part = "plunder";
  std::vector<City> cities;
  City* find(const PlayerId& lord) {
    const auto found = std::ranges::find(cities, lord, &City::lord);
    return found == cities.end() ? nullptr : &*found;
  }
  void wire(auto& io) { io.list(cities); }
};

// How often a city was attacked. Those whom nobody plays have a past.
struct Defences {
  static constexpr const char* part = "defences";
  uint32_t count = 0, held = 0;
  explicit Defences(Player& owner) {
    if (owner.isPlayed()) return;
    const uint32_t id = owner.record.player.id;
    // At level 40 with id 100 the count is 20 + 1 = 21 and the held part 20 + 40 = 60 percent, so
    // 12. The percentage runs from 20 to 89, so held can't exceed count.
    count = owner.record.lev / 2 + id % 9, held = count * (20 + id * 13 % 70) / 100;
  }
  void wire(auto& io) { io.u32(count, held); }
};

void tell(Player& player) {
  U10508 message;
  for (const City& city : player.state<Plunder>().cities) {
    Player* lord = player.realm.find(city.lord);
    // Such a city is left out of the message but stays on the list, and shows again once the
    // alliance ends.
    if (!lord || areAllies(player, *lord)) continue;
    U10508PlayerList& entry = message.playerList.emplace_back();
    // The entry is already in the list when its size is read, so idx starts at 1 and has no gaps.
    entry.player = city.lord, entry.idx = static_cast<uint32_t>(message.playerList.size()), entry.isFail = city.beaten;
    entry.name = lord->record.name, entry.lev = lord->record.lev, entry.fight = lord->record.fight;
    entry.clanName = clanNameOf(*lord);
  }
  player.send(message);
}

void scout(Player& player) {
  Plunder& plunder = player.state<Plunder>();
  std::vector<Player*> near = player.realm.everybody();
  std::erase_if(near, [&](Player* lord) {
    // Lords on the present list are left out, so a new list shares none with the old. That is why
    // it is cleared only after this filter.
    return lord == &player || plunder.find(lord->record.player) || isAtPeace(*lord) || areAllies(player, *lord);
  });
  // A player with fight 9000 looks around 6000: a lord with 5800 comes before one with 6500.
  const int64_t wanted = player.record.fight * 2 / 3;  // who attacks his like loses
  std::ranges::stable_sort(near, {}, [wanted](const Player* lord) { return std::abs(lord->record.fight - wanted); });
  near.resize(std::min(near.size(), amongNearest));
  plunder.cities.clear();
  while (!near.empty() && plunder.cities.size() < cityCount) {
    // Drawn without putting back, so no lord comes twice. When fewer than ten are left the list is
    // just shorter.
    const auto any = near.begin() + player.realm.roll(static_cast<uint32_t>(near.size()));
    plunder.cities.push_back({(*any)->record.player});
    near.erase(any);
  }
}

void tellCities(Player& player, const P10508& ask) {
  const bool wantsOthers = ask.flag && !player.state<Plunder>().cities.empty();
  // pay returns a Refusal, so its negation means that the coin was taken. The first list is free,
  // and who can't pay for another gets the old one again.
  const bool pays = wantsOthers && !player.pay({{GoodsType::COIN, pvpData.row(static_cast<int>(player.record.lev)).needCoin}});
  if (pays || player.state<Plunder>().cities.empty()) scout(player);
  tell(player);
}

// A whole-number division: 10000 coin yield 400, fewer than 25 yield none.
uint32_t bootyOf(Player& rival) { return rival.record.coin / share; }

void tellDetails(Player& player, const P10021& ask) {
  Player* rival = player.realm.find(ask.player);
  if (!rival) return;
  const U10000& lord = rival->record;
  U10021 message;
  message.player = lord.player, message.name = lord.name, message.lev = lord.lev, message.portrait = lord.portrait;
  message.honor = lord.honor, message.fight = lord.fight, message.vipLev = static_cast<uint32_t>(rival->lord.vipLev);
  message.clanName = clanNameOf(*rival);
  message.defCnt = rival->state<Defences>().count, message.defWinCnt = rival->state<Defences>().held;
  // The same constants and the same bootyOf serve the settlement, so what is shown here and what
  // is won follow one rule.
  message.honorWin = honorWon, message.honorLose = -honorLost, message.robCoin = bootyOf(*rival);
  for (const U11500Army& hero : armyOf(*rival).army) {
    U10021Army& entry = message.army.emplace_back();
    entry.idx = hero.idx, entry.cardId = hero.cardId, entry.baseId = hero.baseId, entry.name = hero.name, entry.type = hero.type;
    entry.lev = hero.lev, entry.extLev = hero.extLev, entry.starLev = hero.starLev, entry.quality = hero.quality;
    entry.troop = hero.troop, entry.subTroop = hero.subTroop, entry.equip = hero.equip;
    entry.hpMax = hero.hpMax, entry.atk = hero.atk, entry.def = hero.def;
    entry.critpoint = hero.critpoint, entry.blockpoint = hero.blockpoint;
  }
  player.send(message);
}

Refusal mayPlunder(Player& player, const City* city, Player* rival) {
  // Must come first, since the later checks read city and rival. An empty Refusal at the end means
  // that he may attack.
  if (!city || !rival || areAllies(player, *rival)) return "这座城池已经不在您的掠夺范围内";
  if (city->beaten) return "您已经攻破过这座城池了";
  if (isAtPeace(*rival)) return "对方处于免战状态，无法掠夺";
  if (player.record.food < attackFood) return "您的粮草不足";
  return player.record.troops < ownArmy(player).troops() ? "当前兵力不足，无法出战" : Refusal();
}

// Of the rare heroes whom the rival's details promise a part of the soul comes along now and then, seldom the hero himself. Who
// has none promises any.
void winOver(Player& player, Player& rival, U10530& result) {
  constexpr int rare = 4;
  constexpr uint32_t soulIn100 = 25, heroIn100 = 2;
  std::vector<int> heroes;
  for (const U11500Army& hero : armyOf(rival).army)
    if (hero.type && hero.quality >= rare) heroes.push_back(static_cast<int>(hero.baseId));
  if (heroes.empty()) {
    for (const BaseGoodsItem& card : goodsData.rows())
      if (card.goodsType == ItemType::HERO && card.quality == rare) heroes.push_back(card.baseId);
  }
  // A hero without a soul in the goods table drops out, so whatever is chosen below exists there.
  std::erase_if(heroes, [](int hero) { return !goodsData.find(World::soulOf(hero)); });
  // One roll decides both questions: 0 and 1 bring the hero himself, 2 to 24 his soul, 25 to 99
  // nothing.
  const uint32_t luck = player.realm.roll(100);
  if (heroes.empty() || luck >= soulIn100) return;
  const int hero = heroes[player.realm.roll(static_cast<uint32_t>(heroes.size()))];
  const RewardTuple won{GoodsType::ITEM, static_cast<uint32_t>(luck < heroIn100 ? hero : World::soulOf(hero)), 1, 1};
  receive(player, {won});
  result.dropList.push_back({won});
}

void settle(Player& player, Player& rival, U10530& result) {
  did(player, Deed::plunder);
  Defences& defences = rival.state<Defences>();
  ++defences.count, defences.held += !result.ret;
  // The rival is charged with what gain returned for the player and not with the promised sum, so
  // both sides book the same amount: +5 and -5 after a victory, -3 and +3 after a defeat. The coin
  // below works alike.
  result.cup = player.gain({GoodsType::MEDAL, result.ret ? honorWon : -honorLost});
  rival.gain({GoodsType::MEDAL, -result.cup});
  // Spent whether he wins or loses. The cast is needed before the minus: as a uint32_t, -250 would
  // be 4294967046.
  player.gain({GoodsType::FOOD, -int64_t{attackFood}});
  if (!result.ret) return;
  result.coin = player.gain({GoodsType::COIN, bootyOf(rival)});
  rival.gain({GoodsType::COIN, -result.coin});
  winOver(player, rival, result);
  if (City* city = player.state<Plunder>().find(rival.record.player)) city->beaten = 1;
  tell(player);
}

// Whoever is played finds it among his reports, and may take revenge.
void report(Player& player, Player& rival) {
  if (!rival.isPlayed()) return;
  BattleRecord record = lastRecord(player);
  // Turns the attacker's own record into the defender's view. The raiders are kept on DEFEND_SIDE
  // although they attacked, because in a revenge the roles are exchanged.
  record.defended = true, record.raider = onReports(player), record.raiders = ownArmy(player, DEFEND_SIDE);
  keepRecord(rival, std::move(record));
  tellReports(rival, 2);
}

void attack(Player& player, const P10506& ask) {
  Player* rival = player.realm.find(ask.player);
  const Refusal refusal = mayPlunder(player, player.state<Plunder>().find(ask.player), rival);
  // Answered in either case; an empty refusal tells the client that the attack is accepted.
  player.answer<U10506>(refusal);
  if (refusal) return;
  // An attacker gives up his own truce, but only once nothing can refuse the attack any more.
  endTruce(player);
  BattleOrder order{.type = BattleType::PVP, .sceneId = plunderScene, .seed = player.realm.roll(1u << 30)};
  order.attacker = ownArmy(player), order.defender = ownArmy(*rival, DEFEND_SIDE);
  order.coin = bootyOf(*rival), order.honorWin = honorWon, order.honorLose = -honorLost;
  // Both callbacks hold just the pointer, so the rival has to stay in the realm until they have
  // run.
  order.settle = [rival](Player& winner, U10530& result) { settle(winner, *rival, result); };
  order.told = [rival](Player& fighter) { report(fighter, *rival); };
  startBattle(player, std::move(order));
}
// When the next one may come.
struct Besieged {
  static constexpr const char* part = "besieged";
  ServerTime next;
  void wire(auto& io) { io.u32(next); }
};

// Whoever is about as strong comes for the silver, some three times a day; also while the server slept.
void lookForBooty(Player& lord) {
  constexpr uint32_t rest = 6 * 3600, remembered = 24 * 3600;
  const ServerTime now = lord.realm.now();
  const uint64_t strength = lord.record.fight;
  for (Player* city : lord.realm.players([](const Player& player) { return player.isPlayed(); })) {
    const uint64_t other = city->record.fight;
    if (city->record.name.empty() || !isOpen(*city, SystemOpenType::PVPBTN)) continue;
    // Between 0.8 and 1.4 times the city's strength, in whole numbers: a city with 1000 draws
    // lords from 800 to 1400.
    if (10 * strength < 8 * other || 10 * strength > 14 * other || areAllies(*city, lord)) continue;
    ServerTime& next = city->state<Besieged>().next;
    // The latest of three times: the one planned, a day ago, and six hours after the peace ended.
    // If the plan lies three days back, the raid is dated a day ago, so a long sleep brings no
    // more than the last day's raids.
    const ServerTime due{std::max({next.seconds, now.seconds - remembered, endOfPeace(*city).seconds + rest})};
    if (due > now) continue;
    // Counted from due and not from now, so missed raids are caught up one after another, each 6
    // to 12 hours after the last.
    next = {due.seconds + rest + lord.realm.roll(rest)};
    // One raid is enough for this lord; the other cities wait for the next call.
    return void(raid(*city, lord, ownArmy(lord), due));
  }
}
}  // namespace

bool raid(Player& city, Player& by, BattleArmy army, ServerTime when) {
  army.name = by.record.name;
  BattleOrder order{.type = BattleType::PVP, .sceneId = plunderScene, .seed = city.realm.roll(1u << 30)};
  // The army is copied here, as it is needed again below for the report, where it is moved away.
  order.attacker = onSide(ATTACK_SIDE, army), order.defender = ownArmy(city, DEFEND_SIDE);
  BattleRecord record = fightOut(std::move(order));
  const bool plundered = record.result.ret == 1;
  record.defended = true, record.when = when;
  record.raider = onReports(by), record.raiders = onSide(DEFEND_SIDE, std::move(army));
  record.result.coin = plundered ? static_cast<int32_t>(bootyOf(city)) : 0;
  // The result is told from the raider's side, hence the minus: if the city loses 5, cup is 5; if
  // it holds and wins 3, cup is -3. The raider then gets exactly this.
  record.result.cup = -city.gain({GoodsType::MEDAL, plundered ? -honorWon : honorLost});
  by.gain({GoodsType::MEDAL, record.result.cup});
  city.gain({GoodsType::COIN, -record.result.coin}), by.gain({GoodsType::COIN, record.result.coin});
  Defences& defences = city.state<Defences>();
  ++defences.count, defences.held += !plundered;
  keepRecord(city, std::move(record));
  return plundered;
}

void features::plunder() {
  at(Moment::lives, lookForBooty);
  on<P10508>(tellCities);
  on<P10021>(tellDetails);
  on<P10506>(attack);
  command("plundered", "N: of the cities on the player's map so many are beaten", [](Player& player, std::istream& words) {
    uint32_t wanted = 0;
    words >> wanted;
    if (player.state<Plunder>().cities.empty()) scout(player);
    uint32_t beaten = 0;
    // The first N are set to beaten and the rest to unbeaten, so an earlier state doesn't remain.
    for (City& city : player.state<Plunder>().cities) city.beaten = beaten++ < wanted;
    tell(player);
    return "told";
  });
}
}  // namespace standin
