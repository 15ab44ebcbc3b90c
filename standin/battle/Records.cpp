#include "standin/battle/Records.h"

#include <algorithm>
#include <deque>

#include "game/core/StringTool.h"
#include "game/protocol/Player.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Alliances.h"
#include "standin/features/War.h"

namespace standin {
namespace {
constexpr size_t mostRecords = 20;

struct Records {
  static constexpr const char* part = "battle records";
  std::deque<std::shared_ptr<BattleRecord>> all;  // the latest first
  uint32_t lastId = 0, unseen = 0;
  std::shared_ptr<BattleRecord> playing;
  size_t next = 0;  // batch
};

std::shared_ptr<BattleRecord> find(const Records& records, uint32_t id) {  // 0: the latest
  const auto found = std::ranges::find_if(records.all, [id](const auto& record) { return !id || record->id == id; });
  return found == records.all.end() ? nullptr : *found;
}

Refusal replay(Player& player, uint32_t id) {
  Records& records = player.state<Records>();
  const auto found = id < firstClash ? find(records, id) : clashRecord(player, id);
  if (!found) return "战报已经失效";
  records.playing = found, records.next = 0;
  return {};
}

void tellHeader(Player& player) {
  U10510 header = player.state<Records>().playing->header;
  header.type = BattleType::REPLAY;
  player.send(header);
}

bool hasWon(const BattleRecord& record) { return record.result.ret == (record.defended ? 0 : 1); }

bool isRaid(const BattleRecord& record) { return record.defended && record.header.type == BattleType::PVP; }

// Both kinds of reports go by the number of their kind of battle.
bool belongsTo(const BattleRecord& record, uint32_t type) {
  return record.header.type == type && (isRaid(record) || type == BattleType::RACING);
}

U10546List report(const Player& player, const BattleRecord& record) {
  U10546List entry{.id = record.id, .ts = record.when, .side = record.defended ? 2u : 1u, .flag = 1};
  entry.veng = isRaid(record) && !record.avenged;
  if (record.rank) entry.extra.push_back({.type = GoodsType::RANKING, .val1 = static_cast<int32_t>(record.rank)});
  const U10000& lord = player.record;
  const U10546Attacker self{.player = lord.player, .lev = lord.lev, .name = lord.name};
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

U10019 statistics(Player& player) {
  U10019 sum;
  uint32_t streak = 0;
  const auto& all = player.state<Records>().all;
  for (auto at = all.rbegin(); at != all.rend(); ++at) {
    const BattleRecord& record = **at;
    const bool won = hasWon(record);
    streak = won ? streak + 1 : 0;
    sum.winningMax = std::max(sum.winningMax, streak);
    uint32_t* stars[] = {&sum.atkStar1Cnt, &sum.atkStar2Cnt, &sum.atkStar3Cnt,
                         &sum.defStar1Cnt, &sum.defStar2Cnt, &sum.defStar3Cnt};
    ++(record.defended ? sum.defCnt : sum.atkCnt);
    if (record.result.start) ++*stars[(record.defended ? 3 : 0) + record.result.start - 1];
    if (!record.defended && won) sum.killHeroCnt += static_cast<uint32_t>(record.result.defUnits.size());
    const auto coin = static_cast<uint32_t>(std::max(0, record.defended ? 0 : record.result.coin));
    sum.allRobCoin += coin, sum.maxRobCoin = std::max(sum.maxRobCoin, coin);
  }
  return sum;
}
}  // namespace

void keepRecord(Player& player, BattleRecord record) {
  Records& records = player.state<Records>();
  record.id = ++records.lastId;
  if (!record.when.seconds) record.when = player.realm.now();
  if (isRaid(record)) ++records.unseen;
  if (record.defended) record.defence.useTroops = 0;  // who defends his home is back on his feet soon
  records.all.push_front(std::make_shared<BattleRecord>(std::move(record)));
  if (records.all.size() > mostRecords) records.all.pop_back();
}

BattleRecord* findRecord(Player& player, uint32_t id) { return id ? find(player.state<Records>(), id).get() : nullptr; }

BattleRecord& lastRecord(Player& player) { return *player.state<Records>().all.front(); }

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
  for (const auto& record : player.state<Records>().all) {
    ++(record->defended ? card.defCnt : card.atkCnt);
    if (hasWon(*record)) ++(record->defended ? card.defWinCnt : card.atkWinCnt);
  }
}

void tellReports(Player& player, uint32_t type) {
  Records& records = player.state<Records>();
  U10546 message{.type = type, .newCnt = type == BattleType::PVP ? std::exchange(records.unseen, 0) : 0};
  for (const auto& record : records.all) {
    if (belongsTo(*record, type)) message.list.push_back(report(player, *record));
  }
  player.send(message);
}

namespace {
// As the player has fared, whichever side was his: what an attacker has taken, he has lost.
U10531 seenBy(const BattleRecord& record) {
  U10531 told;
  static_cast<U10530&>(told) = record.defended ? record.defence : record.result;
  if (record.defended) told.coin = -record.result.coin, told.food = -record.result.food, told.cup = -record.result.cup;
  return told;
}
}  // namespace

void beginReplay(Player& player) { goOnWithReplay(player, 0); }

void goOnWithReplay(Player& player, uint32_t) {
  Records& records = player.state<Records>();
  if (!records.playing || records.next >= records.playing->batches.size()) return records.playing.reset();
  if (records.next + 1 == records.playing->batches.size()) player.send(seenBy(*records.playing));
  for (const std::string& frame : records.playing->batches[records.next++])
    if (player.link) player.link->sendFrame(frame);
}

void features::battleRecords() {
  on<P10545>([](Player& player, const P10545& ask) {
    const Refusal refusal = replay(player, ask.logId);
    player.answer<U10545>(refusal);
    if (!refusal) tellHeader(player);
  });
  on<P10544>([](Player& player) {
    const auto record = player.state<Records>().playing;
    player.answer<U10544>(record ? Refusal() : "战报已经失效");
    if (record) player.send(record->lineUp);
  });
  on<P10546>([](Player& player, const P10546& ask) { tellReports(player, ask.type); });
  on<P10019>([](Player& player) { player.send(statistics(player)); });
  at(Moment::entering, [](Player& player) { player.state<Records>().playing.reset(); });

  command("replay", "[ID]: the battle of this record, or the last one", [](Player& player, std::istream& words) {
    uint32_t id = 0;
    words >> id;
    if (const Refusal refusal = replay(player, id)) throw std::invalid_argument(refusal.text());
    tellHeader(player);
    return "replaying";
  });
}

}  // namespace standin
