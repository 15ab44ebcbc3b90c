/*
 * Keeps the realm's ladder as one list of player ids, best first, and lets lords fight for places
 * on it. A challenge runs from challenge() through mayChallenge() to the battle, whose callback
 * settle() swaps the two places after a win and reports; climb() moves the other lords and may set
 * one on a player through attacked(). Go to the order through ranksOf(), which first turns the
 * day: rewards and yesterday's lucky ranks rest on the copy it keeps then. Chances to challenge
 * are each player's own and come back with time.
 */
#include "standin/features/RankLadder.h"

#include <algorithm>
#include <random>

#include "game/protocol/RankLadder.h"
#include "game/tables/BattleCodes.h"
#include "game/tables/TypeCodes.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/Lords.h"
#include "standin/battle/Records.h"
#include "standin/features/Alliances.h"
#include "standin/features/Bag.h"
#include "standin/features/Quests.h"

// The rank ladder: whoever beats a lord above him takes his place.
namespace standin {
namespace {
constexpr uint32_t challengesADay = 10, recovery = 3600, scene = 3;
constexpr size_t top = 10, near = 5, luckyRanks = 10, luckyAmong = 100;

struct Ranks {
  static constexpr const char* part = "rank ladder";
  std::vector<PlayerId> order, yesterday;  // from the first rank on
  uint32_t day = 0;

  // The ladder starts with the lords nobody plays; a played one is added at the foot when
  // placeOf() first meets him. Yesterday starts as a copy, so the reward and lucky lists have
  // something to read on the first day.
  explicit Ranks(Realm& realm) : day(realm.today()) {
    for (Player* lord : ranked(realm)) {
      if (!lord->isPlayed()) order.push_back(lord->record.player);
    }
    yesterday = order;
  }
  void wire(auto& io) { io.list(order, yesterday).u32(day); }
};

struct Challenges {
  static constexpr const char* part = "rank challenges";
  uint32_t left = challengesADay;
  ServerTime next;  // one more from then on
  Daily refills, claimed;
  void wire(auto& io) { io.u32(left, next), refills.wire(io), claimed.wire(io); }
};

Ranks& ranksOf(Realm& realm) {
  Ranks& ranks = realm.state<Ranks>();
  // The old day is read and the new one stored in one step, so the copy is made once a day, at the
  // first call. It has to come before that day's first change of order, or the change would slip
  // into yesterday's ranks.
  if (std::exchange(ranks.day, realm.today()) != realm.today()) ranks.yesterday = ranks.order;
  return ranks;
}

uint32_t placeIn(const std::vector<PlayerId>& order, const PlayerId& lord) {  // 0: nowhere
  const auto found = std::ranges::find(order, lord);
  return found == order.end() ? 0 : static_cast<uint32_t>(found - order.begin() + 1);
}

uint32_t placeOf(Player& lord) {  // a new one begins at the foot
  Ranks& ranks = ranksOf(lord.realm);
  if (!placeIn(ranks.order, lord.record.player)) ranks.order.push_back(lord.record.player);
  return placeIn(ranks.order, lord.record.player);
}

// Takes him out and puts him in again, so those between shift by one: in A B C D, D moved to 2
// gives A D B C. The place is held between 1 and the length of the list.
void moveTo(Player& lord, uint32_t place) {
  const uint32_t from = placeOf(lord);
  std::vector<PlayerId>& order = ranksOf(lord.realm).order;
  place = std::clamp<uint32_t>(place, 1, static_cast<uint32_t>(order.size()));
  order.erase(order.begin() + from - 1);
  order.insert(order.begin() + place - 1, lord.record.player);
}

// The two trade places and those between stay: if 9 beats 5, the loser stands at 9. A winner who
// is already ahead keeps his better rank, and false is returned.
bool overtakes(Player& winner, Player& loser) {
  const uint32_t own = placeOf(winner), other = placeOf(loser);
  if (own < other) return false;
  std::vector<PlayerId>& order = ranksOf(winner.realm).order;
  std::swap(order[own - 1], order[other - 1]);
  return true;
}

// A day's lucky ranks are the same for everybody.
std::vector<uint32_t> luckyOf(uint32_t day) {
  std::vector<uint32_t> all(luckyAmong);
  for (uint32_t i = 0; i < luckyAmong; ++i) all[i] = i + 1;
  // With the day as seed nothing need be stored: day - 1 gives yesterday's ranks again, in the
  // same order, which bonusOf() needs for its first three.
  std::ranges::shuffle(all, std::mt19937(day));
  all.resize(luckyRanks);
  return all;
}
uint32_t bonusOf(const std::vector<uint32_t>& lucky, uint32_t place) {
  const auto found = std::ranges::find(lucky, place);
  return found == lucky.end() ? 0 : found - lucky.begin() < 3 ? 50 : 30;
}

template <class Entry>
Entry describe(Player& lord, uint32_t place) {
  const U10000& is = lord.record;
  Entry entry;
  entry.idx = place, entry.player = is.player, entry.name = is.name;
  if (const Clan* clan = clanOf(lord)) entry.clan = clan->id, entry.clanName = clan->name;
  entry.lev = is.lev, entry.fight = is.fight, entry.honor = is.honor;
  return entry;
}

// Far down he climbs with wide steps, so that he soon stands among his like.
size_t stepFrom(size_t place) { return std::max<size_t>(1, place / 12); }

// Whom the player sees there, and may challenge.
void tellRanks(Player& player) {
  const size_t own = placeOf(player);
  const Ranks& ranks = ranksOf(player.realm);
  U11701 reply;
  const auto add = [&](size_t place, std::vector<U11701ListTop>& into) {
    Player* lord = place <= ranks.order.size() ? player.realm.find(ranks.order[place - 1]) : nullptr;
    if (!lord) return;
    into.push_back(describe<U11701ListTop>(*lord, static_cast<uint32_t>(place)));
    into.back().lastIdx = placeIn(ranks.yesterday, lord->record.player);
  };
  for (size_t place = 1; place <= top; ++place) add(place, reply.listTop);
  // From 120 the step is 10, so he sees 70, 80, 90, 100 and 110, farthest first. The test keeps
  // the top ten from showing twice and own - up from wrapping below zero: at 14 it leaves 11, 12
  // and 13.
  for (size_t up = near * stepFrom(own); up > 0; up -= stepFrom(own))
    if (own > top + up) add(own - up, reply.listNear);
  for (size_t place = std::max(top + 1, own); place <= own + near; ++place) add(place, reply.listNear);
  player.send(reply);
}

template <class Reply, class List>
void tellLucky(Player& player, uint32_t day, const std::vector<PlayerId>& order, List Reply::* into) {
  Reply reply;
  for (const uint32_t place : luckyOf(day)) {
    Player* lord = place <= order.size() ? player.realm.find(order[place - 1]) : nullptr;
    if (lord) (reply.*into).push_back(describe<U11703ListLucky>(*lord, place));
  }
  player.send(reply);
}

// Makes up for all the time passed: with 5 left and next 4000 seconds ago he gets 7, and the
// following one is due in 3200 seconds. An empty next stops the loop, and a full count empties it.
// Returns whether the count changed, so the tick each second sends nothing needlessly.
bool recover(Player& player) {
  Challenges& own = player.state<Challenges>();
  const uint32_t before = own.left;
  while (own.left < challengesADay && own.next.seconds && own.next <= player.realm.now())
    ++own.left, own.next.seconds += recovery;
  if (own.left >= challengesADay) own.next = {};
  return own.left != before;
}

void tellChances(Player& player) {
  recover(player);
  const Challenges& own = player.state<Challenges>();
  player.send(U11700{.cnt = own.left, .ts = own.next, .dayBuyNum = own.refills.done(player.realm)});
}

std::vector<RewardTuple> rewardOf(Player& player) {
  const Ranks& ranks = ranksOf(player.realm);
  const uint32_t place = placeIn(ranks.yesterday, player.record.player);
  if (!place) return {};
  // The cap at 390 keeps the subtraction above zero: rank 1 gives 399 steps, so 41900 coins and
  // 409 merits; from rank 390 down it stays at 10 steps, 3000 coins and 20 merits.
  const uint32_t steps = 400 - std::min(place, 390u);
  std::vector<RewardTuple> gains{{GoodsType::COIN, 2000 + 100 * steps}, {GoodsType::FEAT, 10 + steps}};
  if (const uint32_t bonus = bonusOf(luckyOf(ranks.day - 1), place)) gains.push_back({GoodsType::GOLD, bonus});
  return gains;
}

void tellReward(Player& player) {
  U11702 reply;
  reply.gain = rewardOf(player);
  reply.idx = placeIn(ranksOf(player.realm).yesterday, player.record.player);
  reply.isGet = player.state<Challenges>().claimed.done(player.realm);
  player.send(reply);
}

Refusal claim(Player& player) {
  const std::vector<RewardTuple> gains = rewardOf(player);
  Daily& claimed = player.state<Challenges>().claimed;
  if (gains.empty()) return "您昨日未上榜，暂无奖励";
  if (claimed.done(player.realm)) return "今日奖励已领取";
  claimed.doAgain(player.realm);
  receive(player, gains);
  return {};
}

Refusal refill(Player& player) {
  Challenges& own = player.state<Challenges>();
  const uint32_t bought = own.refills.done(player.realm);
  if (own.left >= challengesADay) return "您的挑战次数已满";
  // He may buy once more than his VIP level: level 0 once a day, level 2 three times, at 20, 40
  // and 60.
  if (bought > static_cast<uint32_t>(player.lord.vipLev)) return "您今日的购买次数已达上限";
  if (const Refusal refusal = player.pay({{GoodsType::GOLD, 20 * (bought + 1)}})) return refusal;
  own.refills.doAgain(player.realm);
  own.left = challengesADay, own.next = {};
  return {};
}

// The rival's side of a fight, if he is somebody who looks at his reports.
void reportTo(Player& rival, Player& challenger, BattleRecord record) {
  if (!rival.isPlayed()) return;
  record.defended = true, record.raider = onReports(challenger), record.rank = placeOf(rival);
  keepRecord(rival, std::move(record));
  tellReports(rival, BattleType::RACING);
}

// Runs when the battle is told. The deed counts even for a lost fight or a rival no longer found;
// the swap comes before the ranks are read, so the reports show the new ones.
void settle(Player& player, const PlayerId& id) {
  did(player, Deed::challenge);
  Player* rival = player.realm.find(id);
  if (!rival) return;
  BattleRecord& record = lastRecord(player);
  if (record.result.ret == 1) overtakes(player, *rival);
  record.raider = onReports(*rival), record.rank = placeOf(player);
  tellChances(player), tellReports(player, BattleType::RACING);
  reportTo(*rival, player, record);
}

Refusal mayChallenge(Player& player, Player* rival) {
  recover(player);
  if (!rival || rival == &player) return "找不到该对手";
  const uint32_t own = placeOf(player), other = placeOf(*rival);
  // The list he chose from may be out of date. The top ten are open from any rank; otherwise the
  // rival must be within five ranks below or five steps above: from 120, ranks 70 to 125.
  if (other > top && (other > own + near || other + near * stepFrom(own) < own)) return "对手的排名已发生变化，请重新选择";
  if (!player.state<Challenges>().left) return "您的挑战次数不足";
  return ownArmy(player).units.empty() ? "请先在部队面板上阵武将" : "";
}

void challenge(Player& player, const P11710& ask) {
  Player* rival = player.realm.find(ask.player);
  const Refusal refusal = mayChallenge(player, rival);
  player.answer<U11710>(refusal);
  if (refusal) return tellRanks(player);
  Challenges& own = player.state<Challenges>();
  // The clock starts when the count leaves 10; with fewer left it already runs and must not be
  // pushed back. mayChallenge() has made sure that there is one to take, so the count cannot wrap.
  if (own.left-- == challengesADay) own.next = {player.realm.now().seconds + recovery};
  BattleOrder order{.type = BattleType::RACING, .sceneId = scene, .seed = player.realm.roll(1u << 30)};
  order.attacker = ownArmy(player), order.defender = ownArmy(*rival, DEFEND_SIDE);
  // Holds the id, not the pointer: settle() looks the rival up again when the fight is told.
  order.told = [id = ask.player](Player& challenger) { settle(challenger, id); };
  startBattle(player, std::move(order));
}

// The player is challenged while he does something else. By wild heroes if
// their strength is given, in percent of his own.
bool attacked(Player& player, Player& by, int percent = 0) {
  const uint32_t seed = player.realm.roll(1u << 30);
  BattleArmy army =
      percent ? wildArmy(player.record.fight * percent / 100.0, 4, seed, static_cast<int>(by.record.lev)) : ownArmy(by);
  army.name = by.record.name;
  BattleOrder order{.type = BattleType::RACING, .sceneId = scene, .seed = seed};
  order.attacker = onSide(ATTACK_SIDE, army), order.defender = ownArmy(player, DEFEND_SIDE);
  BattleRecord record = fightOut(std::move(order));
  const bool lost = record.result.ret == 1;
  if (lost) overtakes(by, player);
  reportTo(player, by, std::move(record));
  return lost;
}

// Now and then one of the others tries whoever stands a little above him.
void climb(Player& lord) {
  Realm& realm = lord.realm;
  const uint32_t own = placeOf(lord), step = 1 + realm.roll(3);
  if (realm.roll(3) || own <= step) return;
  // The index is one less than the rank: from 20 with step 2 it reads index 17, rank 18. Ranks not
  // greater than the step were turned away above, so it stays within the list.
  Player* above = realm.find(ranksOf(realm).order[own - step - 1]);
  if (!above) return;
  if (above->isPlayed()) return void(attacked(*above, lord));
  if (lord.record.fight > above->record.fight) overtakes(lord, *above);
}

std::string consoleLine(Player& player, std::istream& words) {
  std::string what;
  int number = 0;
  words >> what >> number;
  if (what == "rank") {
    moveTo(player, static_cast<uint32_t>(std::max(1, number)));
    ranksOf(player.realm).yesterday = ranksOf(player.realm).order;
    tellRanks(player), tellReward(player);
    return "rank " + std::to_string(placeOf(player));
  }
  if (what == "left") {
    Challenges& own = player.state<Challenges>();
    own.left = static_cast<uint32_t>(std::clamp(number, 0, static_cast<int>(challengesADay)));
    own.next = own.left < challengesADay ? ServerTime{player.realm.now().seconds + recovery} : ServerTime{};
    tellChances(player);
    return std::to_string(own.left) + " challenges left";
  }
  if (what != "attacked") return "rank, left or attacked";
  const uint32_t below = placeOf(player);  // as an index
  const std::vector<PlayerId>& order = ranksOf(player.realm).order;
  // His rank, counted from one, read as an index from zero is the lord just below him; at the foot
  // it falls back to the first.
  Player* by = player.realm.find(order[below < order.size() ? below : 0]);
  return by && attacked(player, *by, number ? number : 150) ? "he was overtaken" : "he has held his rank";
}
}  // namespace

// Does not enter him as placeOf() would: for one not found, the search ends past the last entry
// and gives the length plus 1.
uint32_t rankOnLadder(Player& lord) {
  const std::vector<PlayerId>& order = ranksOf(lord.realm).order;
  return static_cast<uint32_t>(std::ranges::find(order, lord.record.player) - order.begin() + 1);
}

void features::rankLadder() {
  on<P11700>(tellChances), on<P11701>(tellRanks), on<P11702>(tellReward);
  on<P11703>([](Player& player) {
    const Ranks& ranks = ranksOf(player.realm);
    tellLucky(player, ranks.day, ranks.order, &U11703::listLucky);
  });
  on<P11704>([](Player& player) {
    const Ranks& ranks = ranksOf(player.realm);
    tellLucky(player, ranks.day - 1, ranks.yesterday, &U11704::lastListLucky);
  });
  on<P11705>([](Player& player) { player.answer<U11705>(refill(player)), tellChances(player); });
  on<P11706>([](Player& player) { player.answer<U11706>(claim(player)), tellReward(player); });
  on<P11710>(challenge);
  at(Moment::second, [](Player& player) {
    if (recover(player)) tellChances(player);
  });
  at(Moment::day, [](Player& player) { tellChances(player), tellReward(player); });
  at(Moment::lives, climb);
  command("strive",
          "rank N | left N | attacked [STRENGTH]: his place on the rank "
          "ladder; his challenges; the next lord below tries him",
          [](Player& player, std::istream& words) { return consoleLine(player, words); });
}

}  // namespace standin
