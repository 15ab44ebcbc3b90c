#include <algorithm>

#include "game/protocol/Boss.h"
#include "game/tables/TypeCodes.h"
#include "game/window/SystemOpen.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/Lords.h"
#include "standin/features/Bag.h"
#include "standin/features/Boss.h"
#include "standin/features/Mail.h"

namespace standin {
namespace {
constexpr uint32_t eventTime = 1800, restTime = 60, mostRevives = 5, attacksASecond = 4;
constexpr uint32_t inspired[] = {100, 115, 130, 150}, inspirePrices[] = {50, 100, 300};

struct WorldBoss : BossEvent {
  static constexpr const char* part = "worldBoss";
};

struct WorldDeeds : BossDeeds {
  static constexpr const char* part = "worldBossDeeds";
  uint32_t revives = 0, inspires = 0, isAuto = 0;
  ServerTime marches;  // from when on the army may attack again
  std::vector<RewardTuple> gain;
  void wire(auto& io) {
    BossDeeds::wire(io);
    io.u32(revives, inspires, isAuto, marches).list(gain);
  }
};

// What his client has asked for since he came.
struct Watching {
  static constexpr const char* part = "worldBossWatching";
  bool map = false, ranking = false;
};

const char* nameOf(const WorldBoss& boss) { return boss.type == 1 ? "董卓联军" : "南蛮势力"; }
WorldBoss& bossOf(const Player& player) { return player.realm.state<WorldBoss>(); }
WorldDeeds& deedsOf(Player& player) { return deedsOf<WorldDeeds>(player, bossOf(player)); }

ServerTime nextStart(ServerTime now) { return nextOn({1, 2, 3, 4, 5}, 21 * 3600, now); }

void tellEvent(Player& player) {
  const WorldBoss& boss = bossOf(player);
  U12400 event{.isOpen = boss.open, .type = boss.type, .nowHp = boss.nowHp};
  event.ts = boss.open ? boss.ends : nextStart(player.realm.now());
  player.send(event);
}

void tellOwn(Player& player) {
  const WorldDeeds& deeds = deedsOf(player);
  U12402 own{.cnt = deeds.cnt, .reviveCnt = deeds.revives, .inspireCnt = deeds.inspires, .isAuto = deeds.isAuto};
  own.gain = deeds.gain;
  player.send(own);
}

void tellRest(Player& player) { player.send(U12403{.reviveTs = deedsOf(player).marches}); }

void tellRanking(Player& player) {
  const WorldBoss& boss = bossOf(player);
  U12420 ranking{.last = boss.last, .lastName = boss.nameOf(boss.last, player.realm), .top = boss.top};
  ranking.topName = boss.nameOf(boss.top, player.realm), ranking.topDmg = boss.topDmg;
  ranking.roleList = rankingOf<U12420RoleList, WorldDeeds>(player, boss);
  player.send(ranking);
}

void tellFighters(Player& player, const std::vector<Player*>& fighters) {
  const WorldBoss& boss = bossOf(player);
  U12401 state{.allHp = boss.allHp, .nowHp = boss.nowHp};
  state.roleNum = static_cast<uint32_t>(fightersOf<WorldDeeds>(player.realm, boss).size());
  for (Player* lord : fighters) state.list.push_back({lord->record.player, lord->record.name, deedsOf(*lord).dmg});
  player.send(state);
}

void begin(Realm& realm, uint32_t type, uint32_t seconds) {
  uint64_t strength = 0;
  for (const auto& lord : realm.lords().all()) strength += powerOf(*lord);
  const uint64_t hp = strength / realm.lords().all().size() * attacksASecond * eventTime;
  realm.state<WorldBoss>().begin(realm, type, seconds, static_cast<uint32_t>(std::min<uint64_t>(hp, UINT32_MAX)));
  for (Player* player : realm.playing()) tellOwn(*player), tellRest(*player), tellEvent(*player);
}

// Whoever has fought finds something in his mail, the best ten more of it.
void reward(Realm& realm, const WorldBoss& boss) {
  uint32_t place = 0;
  for (Player* lord : fightersOf<WorldDeeds>(realm, boss)) {
    const uint32_t rank = std::min(++place, 11u);
    std::vector<RewardTuple> prize{{GoodsType::COIN, 60000 - 5000 * rank}};
    if (rank <= 10) prize.insert(prize.begin(), {GoodsType::GOLD, 110 - 10 * rank});
    deliver(*lord, "护国之战排名奖励", "恭喜主公在护国之战中伤害排名第" + std::to_string(place) + "名，特发奖励，请笑纳！",
            prize);
  }
  const auto honour = [&realm](const PlayerId& hero, const char* deed) {
    if (Player* lord = hero ? realm.find(hero) : nullptr)
      deliver(*lord, "护国之战特别奖励", std::string("恭喜主公在护国之战中") + deed + "，特发奖励，请笑纳！",
              {{GoodsType::GOLD, 100}});
  };
  honour(boss.top, "打出最高单次伤害");
  honour(boss.last, "给予敌军最后一击");
}

void close(Realm& realm) {
  WorldBoss& boss = realm.state<WorldBoss>();
  if (!std::exchange(boss.open, 0)) return;
  reward(realm, boss);
  for (Player* player : realm.playing()) {
    if (player->state<Watching>().map) tellFighters(*player, {player});
    tellOwn(*player), tellRanking(*player), tellEvent(*player);
  }
}

void attacks(Player& lord) {
  WorldDeeds& deeds = deedsOf(lord);
  ++deeds.cnt;
  strike(lord, bossOf(lord), deeds, powerOf(lord));
}

void storm(Realm& realm, size_t count) {
  for (Player* lord : nextFighters(realm, realm.state<WorldBoss>(), count)) attacks(*lord);
}

// Once a second, however many players are there.
void live(Realm& realm) {
  WorldBoss& boss = realm.state<WorldBoss>();
  const ServerTime now = realm.now();
  if (now == boss.lived) return;
  const int64_t passed = std::clamp<int64_t>(now - std::exchange(boss.lived, now), 1, 60);
  const bool lives = realm.lives();
  const ServerTime start = nextStart({now.seconds - eventTime});
  if (!boss.open && lives && start <= now && boss.ends <= start)  // once an evening, however soon he falls
    begin(realm, weekday(start) % 2 ? 1 : 2, start.seconds + eventTime - now.seconds);
  if (!boss.open) return;
  if (lives) storm(realm, static_cast<size_t>(passed) * attacksASecond);
  boss.news = std::exchange(boss.struck, {});
  if (!boss.nowHp || now >= boss.ends) close(realm);
}

void second(Player& player) {
  live(player.realm);
  const WorldBoss& boss = bossOf(player);
  if (!boss.open || boss.news.empty()) return;
  const Watching& watching = player.state<Watching>();
  if (watching.map) tellFighters(player, boss.news);
  if (watching.ranking && boss.lived.seconds % 5 == 0) tellRanking(player);
}

std::vector<RewardTuple> spoils(uint32_t dmg) {
  return {{GoodsType::COIN, 500 + dmg / 4}, {GoodsType::FEAT, 10 + dmg / 400}, {GoodsType::PSTONE, 5 + dmg / 900}};
}

// 12404, 12402 and 12403 in this order, before the battle's own end if there was one.
void settle(Player& player, uint32_t dmg) {
  WorldDeeds& deeds = deedsOf(player);
  strike(player, bossOf(player), deeds, dmg);
  const std::vector<RewardTuple> won = spoils(dmg);
  receive(player, won, &Player::reward);
  addUp(deeds.gain, won);
  deeds.marches = {player.realm.now().seconds + restTime};
  U12404 fight{.singleDmg = dmg};
  fight.singleGain = won;
  player.send(fight);
  if (player.state<Watching>().map) tellFighters(player, {&player});
  tellOwn(player), tellRest(player);
}

Refusal whyNot(const Player& player) {
  const SystemOpenConfig& entry = systemOpen.row(SystemOpenType::WORLD_BOSS);
  if (!bossOf(player).open) return "活动尚未开启";
  if (player.record.lev < static_cast<uint32_t>(entry.minLevel) || player.record.honor < static_cast<uint32_t>(entry.cup))
    return "主公的等级或声望不足，无法参加护国之战";
  return {};
}

void attack(Player& player) {
  WorldDeeds& deeds = deedsOf(player);
  Refusal refusal = whyNot(player);
  if (!refusal && deeds.marches > player.realm.now()) refusal = "部队正在休整，请稍后再战";
  player.answer<U12410>(refusal);
  if (refusal) return tellRest(player);
  ++deeds.cnt;
  const WorldBoss& boss = bossOf(player);
  BattleOrder order = bossBattle(player,
                                 {.battleType = BattleType::WORLD_BOSS,
                                  .type = boss.type,
                                  .scene = 5,
                                  .name = nameOf(boss),
                                  .leader = boss.type == 1 ? "董卓" : "孟获"},
                                 inspired[deeds.inspires]);
  if (deeds.isAuto) {
    Fight fight(order.attacker.units, order.defender.units, order.seed);
    while (fight.next()) continue;
    return settle(player, dealtBy(fight));
  }
  order.fought = [](Player& fighter, const Fight& fight) { settle(fighter, dealtBy(fight)); };
  startBattle(player, std::move(order));
}

Refusal revive(Player& player) {
  WorldDeeds& deeds = deedsOf(player);
  if (const Refusal refusal = whyNot(player)) return refusal;
  if (deeds.marches <= player.realm.now()) return "部队已经恢复";
  if (deeds.revives >= mostRevives) return "本次活动的恢复次数已用完";
  ++deeds.revives;
  deeds.marches = player.realm.now();
  tellOwn(player), tellRest(player);
  return {};
}

Refusal inspire(Player& player) {
  WorldDeeds& deeds = deedsOf(player);
  if (const Refusal refusal = whyNot(player)) return refusal;
  if (deeds.inspires >= std::size(inspirePrices)) return "已经是最高级鼓舞";
  if (const Refusal refusal = player.pay({{GoodsType::GOLD, inspirePrices[deeds.inspires]}})) return refusal;
  ++deeds.inspires;
  tellOwn(player);
  return {};
}

Refusal switchAuto(Player& player) {
  if (const Refusal refusal = whyNot(player)) return refusal;
  deedsOf(player).isAuto ^= 1;
  tellOwn(player);
  return {};
}

std::string order(Realm& realm, std::istream& words) {
  std::string what;
  uint32_t first = 0, then = 0;
  words >> what >> first >> then;
  WorldBoss& boss = realm.state<WorldBoss>();
  if (what == "open") return begin(realm, first ? first : 1, then ? then : eventTime), "he has come";
  if (!boss.open) return "he isn't there";
  if (what == "close") return close(realm), "it is over";
  if (what == "storm") return storm(realm, first), std::to_string(boss.nowHp) + " left";
  if (what == "hp") return boss.nowHp = std::min(first, boss.allHp), std::to_string(boss.nowHp) + " left";
  return "open, close, storm or hp?";
}
}  // namespace

void features::worldBoss() {
  on<P12400>([](Player& player) {
    tellEvent(player);
    if (bossOf(player).open) tellOwn(player), tellRest(player);
  });
  on<P12401>([](Player& player) {
    player.state<Watching>().map = true;
    tellFighters(player, fightersOf<WorldDeeds>(player.realm, bossOf(player)));
  });
  on<P12410>(attack);
  on<P12411>([](Player& player) { player.answer<U12411>(switchAuto(player)); });
  on<P12412>([](Player& player) { player.answer<U12412>(revive(player), "部队已恢复，即刻出征"); });
  on<P12413>([](Player& player) { player.answer<U12413>(inspire(player), "鼓舞成功，全军士气高涨"); });
  on<P12420>([](Player& player) {
    player.state<Watching>().ranking = true;
    tellRanking(player);
  });
  at(Moment::entering, [](Player& player) { player.state<Watching>() = {}; });
  at(Moment::second, second);
  command("worldboss", "open [TYPE SECONDS] | close | storm N: so many lords attack | hp N: what is left of him", order);
}
}  // namespace standin
