#include "game/protocol/Boss.h"
#include "game/tables/Bosses.h"
#include "game/tables/TypeCodes.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/Lords.h"
#include "standin/features/Bag.h"
#include "standin/features/Boss.h"
#include "standin/features/Mail.h"

namespace standin {
namespace {
constexpr uint32_t eventTime = 3600, attacksASecond = 1, level = 20;

struct FestivalBoss : BossEvent {
  static constexpr const char* part = "festivalBoss";
};

struct FestivalDeeds : BossDeeds {
  static constexpr const char* part = "festivalDeeds";
  std::vector<RewardTuple> gain;  // handed out at the end
  void wire(auto& io) {
    BossDeeds::wire(io);
    io.list(gain);
  }
};

FestivalBoss& bossOf(const Player& player) { return player.realm.state<FestivalBoss>(); }
FestivalDeeds& deedsOf(Player& player) { return deedsOf<FestivalDeeds>(player, bossOf(player)); }

void tellEvent(Player& player) {
  const FestivalBoss& boss = bossOf(player);
  U12600 event;
  event.isOpen = boss.open, event.type = boss.type, event.nowHp = boss.nowHp, event.ts = boss.ends;
  player.send(event);
}

void tellBoss(Player& player) {
  const FestivalBoss& boss = bossOf(player);
  U12601 state{.allHp = boss.allHp, .nowHp = boss.nowHp};
  state.list = rankingOf<U12601List, FestivalDeeds>(player, boss);
  state.roleNum = static_cast<uint32_t>(fightersOf<FestivalDeeds>(player.realm, boss).size());
  player.send(state);
}

void tellRanking(Player& player) {
  player.send(U12620{.roleList = rankingOf<U12620RoleList, FestivalDeeds>(player, bossOf(player))});
}

void begin(Realm& realm, uint32_t type, uint32_t seconds) {
  uint64_t strength = 0;
  for (const auto& lord : realm.lords().all()) strength += powerOf(*lord);
  const uint64_t hp = strength / realm.lords().all().size() * attacksASecond * eventTime * 4 / 5;
  realm.state<FestivalBoss>().begin(realm, type, seconds, static_cast<uint32_t>(std::min<uint64_t>(hp, UINT32_MAX)));
  for (Player* player : realm.playing()) tellEvent(*player);
}

void handOutSpoils(Player& lord, const FestivalBoss& boss) {
  FestivalDeeds& deeds = lord.state<FestivalDeeds>();
  if (deeds.event != boss.number || deeds.gain.empty()) return;
  const std::string& name = actBossData.row(static_cast<int>(boss.type)).name;
  deliver(lord, "神兽战斗奖励", "主公挑战" + name + "所得战利品，请查收！", std::exchange(deeds.gain, {}));
}

// Everybody has his share, whether he has fought or not.
void close(Realm& realm) {
  FestivalBoss& boss = realm.state<FestivalBoss>();
  if (!std::exchange(boss.open, 0)) return;
  const FestivalBossRewardConfig& rewards = actBossReward.row(static_cast<int>(boss.type));
  const std::string name = actBossData.row(static_cast<int>(boss.type)).name;
  for (Player* lord : realm.everybody()) {
    deliver(*lord, "神兽活动奖励",
            (boss.nowHp ? "未能在规定时间内击败" : "全服勇士合力击败了") + name + "，特发奖励，请主公查收！",
            (boss.nowHp ? rewards.failReward : rewards.winReward).list());
    handOutSpoils(*lord, boss);
  }
  for (Player* player : realm.playing()) player->send(U12603{.type = boss.type, .nowHp = boss.nowHp});
}

void storm(Realm& realm, size_t count) {
  FestivalBoss& boss = realm.state<FestivalBoss>();
  for (Player* lord : nextFighters(realm, boss, count)) {
    FestivalDeeds& deeds = deedsOf(*lord);
    ++deeds.cnt;
    strike(*lord, boss, deeds, powerOf(*lord));
  }
}

void live(Realm& realm) {
  FestivalBoss& boss = realm.state<FestivalBoss>();
  const ServerTime now = realm.now();
  if (now == boss.lived) return;
  const int64_t passed = std::clamp<int64_t>(now - std::exchange(boss.lived, now), 1, 60);
  const bool lives = realm.lords().pace;
  const uint32_t hour = Days::passed(now) / 3600;
  if (!boss.open && lives && hour == 12 && Days::of(boss.ends) != realm.today())
    begin(realm, realm.today() % 3 + 1, eventTime - now.seconds % 3600);
  if (!boss.open) return;
  if (lives) storm(realm, static_cast<size_t>(passed) * attacksASecond);
  if (!boss.nowHp || now >= boss.ends) close(realm);
}

// The result comes after the battle's own end: it opens over the field.
void settle(Player& player, uint32_t dmg) {
  FestivalDeeds& deeds = deedsOf(player);
  strike(player, bossOf(player), deeds, dmg);
  const std::vector<RewardTuple> won{{GoodsType::COIN, 800 + dmg / 3}, {GoodsType::FEAT, 15 + dmg / 300}};
  addUp(deeds.gain, won);
  if (!bossOf(player).open) handOutSpoils(player, bossOf(player));  // it ended while he fought
  U12602 result;
  result.singleDmg = dmg, result.singleGain = won;
  player.send(result);
}

void fight(Player& player) {
  const FestivalBoss& boss = bossOf(player);
  Refusal refusal;
  if (!boss.open) refusal = "今天的神兽已经被击败";
  if (!refusal && player.record.lev < level) refusal = "主公等级不足，无法挑战神兽";
  if (!refusal) refusal = player.pay({{GoodsType::CHALLENGE, 1}});
  player.answer<U12610>(refusal);
  if (refusal) return;
  ++deedsOf(player).cnt;
  const std::string& beast = actBossData.row(static_cast<int>(boss.type)).name;
  BattleOrder order = bossBattle(
      player, {.battleType = BattleType::FESTIVAL_BOSS, .type = boss.type, .scene = 6, .name = beast, .leader = beast});
  const auto dealt = std::make_shared<uint32_t>(0);
  order.fought = [dealt](Player&, const Fight& fight) { *dealt = dealtBy(fight); };
  order.told = [dealt](Player& fighter) { settle(fighter, *dealt); };
  startBattle(player, std::move(order));
}

// Every day he has five of them again, whether he was there at midnight or comes later.
struct Orders {
  static constexpr const char* part = "festivalOrders";
  Daily filled;
  void wire(auto& io) { filled.wire(io); }
};
void fillOrders(Player& player) {
  constexpr uint32_t aDay = 5;
  Daily& filled = player.state<Orders>().filled;
  if (filled.done(player.realm)) return;
  filled.doAgain(player.realm);
  player.record.cToken = std::max(aDay, player.record.cToken);
}

std::string order(Realm& realm, std::istream& words) {
  std::string what;
  uint32_t first = 0, then = 0;
  words >> what >> first >> then;
  FestivalBoss& boss = realm.state<FestivalBoss>();
  if (what == "open") return begin(realm, first ? first : 1, then ? then : eventTime), "the beast has come";
  if (!boss.open) return "there is none";
  if (what == "close") return close(realm), "it is over";
  if (what == "storm") return storm(realm, first), std::to_string(boss.nowHp) + " left";
  if (what == "hp") return boss.nowHp = std::min(first, boss.allHp), std::to_string(boss.nowHp) + " left";
  return "open, close, storm or hp?";
}
}  // namespace

void features::festivalBoss() {
  on<P12600>(tellEvent), on<P12601>(tellBoss), on<P12620>(tellRanking);
  on<P12610>(fight);
  at(Moment::second, [](Player& player) { live(player.realm); });
  at(Moment::entering, fillOrders), at(Moment::day, fillOrders);
  command("festival", "open [TYPE SECONDS] | close | storm N: so many lords attack | hp N: what is left of the beast", order);
}
}  // namespace standin
