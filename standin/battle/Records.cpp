/*
 * Keeps a player's finished battles with the sums of his whole life, and serves them as reports
 * and replays. keepRecord takes a battle in, counts it and trims the list. A replay is chosen
 * first, then its header goes out, and the frames follow batch by batch with each call of
 * goOnWithReplay. Results are stored as the attacker saw them, so whatever speaks for a defender
 * has to turn them round.
 */
#include "standin/battle/Records.h"

#include <algorithm>

#include "game/protocol/Player.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Alliances.h"
#include "standin/features/War.h"

namespace standin {
namespace {
constexpr int mostRecords = 20;  // of a kind: many challenges don't cost a raid its revenge

struct Records {
  static constexpr const char* part = "battle records";
  std::vector<BattleRecord> all;  // the latest first: what the reports tell of, and the last battle
  // Ids begin at 1, which leaves 0 free to mean the last battle in replay().
  uint32_t lastId = 0, unseen = 0;
  U10019 sum;           // of his whole life
  uint32_t streak = 0;  // battles won since the last defeat
  void wire(auto& io) { io.list(all).u32(lastId, unseen).part(sum).u32(streak); }
};

struct Replay {
  static constexpr const char* part = "replay";
  // Holds the battle by itself, so it can be played to its end even if the list drops it
  // meanwhile.
  std::shared_ptr<const BattleRecord> is;
  size_t next = 0;  // batch
};

Refusal replay(Player& player, uint32_t id) {
  const std::vector<BattleRecord>& all = player.state<Records>().all;
  std::shared_ptr<const BattleRecord> found;
  // Ids from firstClash on are looked up among the clashes; lower ones belong to the player's own
  // list, where 0 takes the newest, if there is one.
  if (id >= firstClash) found = clashRecord(player, id);
  else if (const BattleRecord* kept = id ? findRecord(player, id) : all.empty() ? nullptr : &all.front())
    found = std::make_shared<BattleRecord>(*kept);
  if (!found) return "战报已经失效";
  // Also sets the batch back to 0, so choosing a battle again starts it from the beginning.
  player.state<Replay>() = {found};
  return {};
}

void tellHeader(Player& player) {
  // A copy, as the kept record must not lose its real type, by which reports are sorted. A replay
  // must have been chosen before.
  U10510 header = player.state<Replay>().is->header;
  header.type = BattleType::REPLAY;
  player.send(header);
}

// ret is 1 when the attacker has won, so a defender has won at 0.
bool hasWon(const BattleRecord& record) { return record.result.ret == (record.defended ? 0 : 1); }

bool isRaid(const BattleRecord& record) { return record.defended && record.header.type == BattleType::PVP; }

// Both kinds of reports go by the number of their kind of battle.
bool isReported(const BattleRecord& record) { return isRaid(record) || record.header.type == BattleType::RACING; }

U10546List report(const Player& player, const BattleRecord& record) {
  U10546List entry{.id = record.id, .ts = record.when, .side = record.defended ? 2u : 1u, .flag = 1};
  entry.veng = isRaid(record) && !record.avenged;
  if (record.rank) entry.extra.push_back({.type = GoodsType::RANKING, .val1 = static_cast<int32_t>(record.rank)});
  const U10000& lord = player.record;
  const U10546Attacker self{.player = lord.player, .lev = lord.lev, .name = lord.name};
  // Without a raider's player number the other side gets the name of the header's first defender
  // and the player's own level, so that list must not be empty.
  const U10546Attacker stranger =
      record.raider.player ? record.raider : U10546Attacker{.lev = lord.lev, .name = record.header.defender.front().name};
  entry.attacker.push_back(record.defended ? stranger : self);
  entry.defender.push_back(record.defended ? self : stranger);
  for (const auto& unit : record.header.atkUnits)
    entry.atkUnits.push_back({unit.baseId, unit.name, unit.lev, unit.hp, unit.hpMax});
  for (const auto& unit : record.header.defUnits)
    entry.defUnits.push_back({unit.baseId, unit.name, unit.lev, unit.hp, unit.hpMax});
  entry.result = record.result.ret, entry.star = record.result.start;
  entry.robCoin = record.result.coin, entry.robFood = record.result.food, entry.robHonor = record.result.cup;
  return entry;
}

void count(Records& records, const BattleRecord& record) {
  U10019& sum = records.sum;
  const bool won = hasWon(record);
  records.streak = won ? records.streak + 1 : 0;
  sum.winningMax = std::max(sum.winningMax, records.streak);
  uint32_t* stars[] = {&sum.atkStar1Cnt, &sum.atkStar2Cnt, &sum.atkStar3Cnt,
                       &sum.defStar1Cnt, &sum.defStar2Cnt, &sum.defStar3Cnt};
  ++(record.defended ? sum.defCnt : sum.atkCnt);
  // Attacks fill places 0 to 2 and defences 3 to 5: two stars in an attack go to place 1, three
  // against a defender to place 5. More than three stars would leave the array; none are not
  // counted.
  if (record.result.start) ++*stars[(record.defended ? 3 : 0) + record.result.start - 1];
  if (!record.defended && won) sum.killHeroCnt += static_cast<uint32_t>(record.result.defUnits.size());
  // Only booty from his own attacks counts. A negative sum becomes 0 before the cast, which would
  // otherwise make it huge.
  const auto coin = static_cast<uint32_t>(std::max(0, record.defended ? 0 : record.result.coin));
  sum.allRobCoin += coin, sum.maxRobCoin = std::max(sum.maxRobCoin, coin);
}
}  // namespace

void keepRecord(Player& player, BattleRecord record) {
  Records& records = player.state<Records>();
  record.id = ++records.lastId;
  if (!record.when.seconds) record.when = player.realm.now();
  if (isRaid(record)) ++records.unseen;
  if (record.defended) record.defence.useTroops = 0;  // who defends his home is back on his feet soon
  // Counted before the record is moved into the list; its type is copied below for the same
  // reason.
  count(records, record);
  // Drops earlier battles that no report tells of. The new one isn't in the list yet, so it stays
  // for a replay whatever its kind, until the next battle comes.
  std::erase_if(records.all, [](const BattleRecord& earlier) { return !isReported(earlier); });
  const uint32_t type = record.header.type;
  records.all.insert(records.all.begin(), std::move(record));
  int room = mostRecords;
  // Goes from the newest to the oldest: the twentieth of this kind brings room to 0 and stays, the
  // twenty-first to -1 and is dropped. Other kinds don't use up room.
  std::erase_if(records.all,
                [&](const BattleRecord& kept) { return kept.header.type == type && isReported(kept) && --room < 0; });
}

BattleRecord* findRecord(Player& player, uint32_t id) {
  std::vector<BattleRecord>& all = player.state<Records>().all;
  const auto found = std::ranges::find(all, id, &BattleRecord::id);
  // Points into the list, so it holds only until the next keepRecord.
  return found == all.end() ? nullptr : &*found;
}

// At least one battle must have been kept, as front() of an empty list is undefined.
BattleRecord& lastRecord(Player& player) { return player.state<Records>().all.front(); }

U10546Attacker onReports(Player& lord) {
  const U10000& is = lord.record;
  return {.player = is.player,
          .lev = is.lev,
          .name = is.name,
          .clanName = clanNameOf(lord),
          .fight = is.fight,
          .honor = std::min(is.honor, 65535u)};
}

void countBattles(Player& player, U10020& card) {
  const U10019& sum = player.state<Records>().sum;
  card.atkCnt = sum.atkCnt, card.atkWinCnt = sum.atkStar1Cnt + sum.atkStar2Cnt + sum.atkStar3Cnt;
  // A defence is won when the attacker got no star: ten defences, three of them with stars, make
  // seven.
  card.defCnt = sum.defCnt, card.defWinCnt = sum.defCnt - sum.defStar1Cnt - sum.defStar2Cnt - sum.defStar3Cnt;
}

void tellReports(Player& player, uint32_t type) {
  Records& records = player.state<Records>();
  // Asking for raids takes the count of new ones and sets it to 0, so each is announced as new
  // once; other types leave it alone.
  U10546 message{.type = type, .newCnt = type == BattleType::PVP ? std::exchange(records.unseen, 0) : 0};
  for (const BattleRecord& record : records.all) {
    if (record.header.type == type && isReported(record)) message.list.push_back(report(player, record));
  }
  player.send(message);
}

namespace {
// As the player has fared, whichever side was his: what an attacker has taken, he has lost.
U10531 seenBy(const BattleRecord& record) {
  U10531 told;
  static_cast<U10530&>(told) = record.defended ? record.defence : record.result;
  // 500 coins taken by the raider are shown to the defender as -500.
  if (record.defended) told.coin = -record.result.coin, told.food = -record.result.food, told.cup = -record.result.cup;
  return told;
}
}  // namespace

void beginReplay(Player& player) { goOnWithReplay(player, 0); }

void goOnWithReplay(Player& player, uint32_t) {
  auto& [record, next] = player.state<Replay>();
  // With nothing chosen or all batches sent, the battle is let go, and further calls do nothing.
  if (!record || next >= record->batches.size()) return record.reset();
  // The result goes out just ahead of the last batch.
  if (next + 1 == record->batches.size()) player.send(seenBy(*record));
  // The batch counts as sent even when no link is there to take its frames.
  for (const BattleFrame& frame : record->batches[next++].frames)
    if (player.link) player.link->sendFrame(frame.bytes);
}

void features::battleRecords() {
  on<P10545>([](Player& player, const P10545& ask) {
    const Refusal refusal = replay(player, ask.logId);
    player.answer<U10545>(refusal);
    if (!refusal) tellHeader(player);
  });
  on<P10544>([](Player& player) {
    const auto record = player.state<Replay>().is;
    player.answer<U10544>(record ? Refusal() : "战报已经失效");
    if (record) player.send(record->lineUp);
  });
  on<P10546>([](Player& player, const P10546& ask) { tellReports(player, ask.type); });
  on<P10019>([](Player& player) { player.send(player.state<Records>().sum); });
  // A replay left from before is forgotten, so the player has to choose one anew.
  at(Moment::entering, [](Player& player) { player.state<Replay>().is.reset(); });
  at(Moment::second, [](Player& player) {
    // tellReports sets unseen back to 0, so this stays quiet until another raid is kept.
    if (player.state<Records>().unseen) tellReports(player, BattleType::PVP);
  });

  command("replay", "[ID]: the battle of this record, or the last one", [](Player& player, std::istream& words) {
    uint32_t id = 0;
    // Without a number the id is 0, which means the last battle.
    words >> id;
    if (const Refusal refusal = replay(player, id)) throw std::invalid_argument(refusal.text());
    tellHeader(player);
    return "replaying";
  });
}

}  // namespace standin
