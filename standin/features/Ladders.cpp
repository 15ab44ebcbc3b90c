#include <algorithm>

#include "game/protocol/GateLadder.h"
#include "game/protocol/Ranking.h"
#include "game/tables/BattleCodes.h"
#include "game/tables/Ladders.h"
#include "game/tables/TypeCodes.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/Lords.h"
#include "standin/battle/Battle.h"
#include "standin/features/Alliances.h"
#include "standin/features/Army.h"
#include "standin/features/Quests.h"

namespace standin {
namespace {
constexpr uint32_t food = 250, listed = 50;
enum { THROUGH = 1, TOWER };

// What a ladder's run has made of a hero.
struct Fighter {
  uint32_t cardId = 0, atkPos = 0, hpPer = 100, dead = 0;
  void wire(auto& io) { io.u32(cardId, atkPos, hpPer, dead); }
};
struct Collected {
  uint32_t gate = 0;
  void wire(auto& io) { io.u32(gate); }
};

struct Run {
  uint32_t best = 0, bestRound = 0, bestTroops = 0, last = 0, round = 0, troops = 0, sweeps = 0;
  std::vector<Collected> collected;
  std::vector<Fighter> army;   // in the line-up, by their slots
  std::vector<Fighter> spent;  // who has fought and been exchanged
  Daily resets, rankReward;
  void wire(auto& io) {
    io.u32(best, bestRound, bestTroops, last, round, troops, sweeps).list(collected, army, spent);
    resets.wire(io), rankReward.wire(io);
  }
  bool hasCollected(uint32_t gate) const { return std::ranges::find(collected, gate, &Collected::gate) != collected.end(); }
  Fighter* find(uint32_t cardId) {
    for (std::vector<Fighter>* list : {&army, &spent}) {
      const auto found = std::ranges::find(*list, cardId, &Fighter::cardId);
      if (found != list->end()) return &*found;
    }
    return nullptr;
  }
};

// A lord whom nobody plays has come as far as his strength carries him.
Run climbed(const Player& owner) {
  Run run;
  if (owner.isPlayed()) return run;
  run.best = std::min<uint32_t>(59, owner.record.lev / 3 + owner.record.fight / 2500 + owner.record.player.id % 7);
  run.bestRound = run.best * 4 + owner.record.player.id % 9, run.bestTroops = run.best * 310 + owner.record.player.id % 97;
  return run;
}
struct Gates : Run {
  static constexpr const char* part = "gates";
  explicit Gates(Player& owner) : Run(climbed(owner)) {}
};
struct Tower : Run {
  static constexpr const char* part = "tower";
  explicit Tower(Player& owner) : Run(climbed(owner)) { best = best * 3 / 4; }
};

struct GateSide {
  using State = Gates;
  using Info = U12200;
  using Log = U12201;
  using LineUp = U12202;
  using Ranking = U11109;
  using Reward = U11121;
  static constexpr int battle = BattleType::THROUGH;
  static constexpr Deed deed = Deed::gate;
  static constexpr uint32_t resetsADay = 3;
  static constexpr double strength = 1;
  static GateTable& table() { return towerData; }
};
struct TowerSide {
  using State = Tower;
  using Info = U12500;
  using Log = U12501;
  using LineUp = U12502;
  using Ranking = U11110;
  using Reward = U11123;
  static constexpr int battle = BattleType::CLIMB_TOWER;
  static constexpr Deed deed = Deed::storey;
  static constexpr uint32_t resetsADay = 1;
  static constexpr double strength = 1.25;
  static GateTable& table() { return tower2Data; }
};

template <class Side>
uint32_t highest() {
  return static_cast<uint32_t>(Side::table().rows().back().id);
}

// Whoever is on the gate's picture leads them.
template <class Side>
BattleArmy garrison(uint32_t gate) {
  const double step = gate - 1;
  const GateRow& row = Side::table().row(static_cast<int>(gate));
  BattleArmy army =
      wildArmy(Side::strength * (260 + 46 * step + 1.3 * step * step), 2 + static_cast<int>(gate) / 6,
               1000u * Side::battle + gate, 20 + static_cast<int>(gate), toNumber(row.resId.substr(row.resId.find('_') + 1)));
  army.name = row.title;
  return army;
}

template <class Side>
void tellRun(Player& player) {
  const Run& run = player.state<typename Side::State>();
  typename Side::Info info;
  info.maxLevel = run.best, info.minRound = run.bestRound, info.minTroops = run.bestTroops;
  info.state = run.sweeps, info.dayCnt = run.resets.done(player.realm), info.dayAllCnt = Side::resetsADay;
  info.lastLevel = run.last, info.nowRound = run.round, info.nowUseTroops = run.troops;
  for (const GateRow& gate : Side::table().rows())
    info.list.push_back({static_cast<uint32_t>(gate.id), run.hasCollected(static_cast<uint32_t>(gate.id))});
  player.send(info);
}

template <class Side>
void tellWounds(Player& player) {
  typename Side::Log log;
  const Run& run = player.state<typename Side::State>();
  for (const auto* list : {&run.army, &run.spent}) {
    for (const Fighter& hero : *list) {
      if (hero.hpPer < 100) log.armyLog.push_back({hero.cardId, hero.dead, hero.hpPer});
    }
  }
  player.send(log);
}

// As strong as he is today; one whom the player has given away fights no more.
std::vector<GoodsItemVo> armyOf(Player& player, Run& run) {
  std::vector<GoodsItemVo> heroes;
  std::erase_if(run.army, [&](const Fighter& fighter) {
    const Item* hero = player.state<Bag>().find(Package::heroes, fighter.cardId);
    if (hero) heroes.push_back(mustered(player, *hero));
    return !hero;
  });
  return heroes;
}

template <class Side>
void tellLineUp(Player& player) {
  Run& run = player.state<typename Side::State>();
  const std::vector<GoodsItemVo> heroes = armyOf(player, run);
  typename Side::LineUp lineUp;
  for (size_t i = 0; i < heroes.size(); ++i) {
    const GoodsItemVo& hero = heroes[i];
    U12202Army entry{
        .idx = static_cast<uint32_t>(i + 1), .cardId = run.army[i].cardId, .baseId = static_cast<uint32_t>(hero.baseId)};
    entry.name = hero.name, entry.lev = hero.lev(), entry.extLev = hero.extLev, entry.quality = hero.quality;
    entry.troop = hero.baseArmyType, entry.subTroop = hero.subTroop(), entry.fight = hero.fight();
    const GoodsAttrVo attr = hero.attr();
    entry.hpMax = attr.hpMax, entry.atk = attr.atk, entry.def = attr.def;
    entry.critpoint = attr.critpoint, entry.blockpoint = attr.blockpoint;
    entry.atkPos = static_cast<int32_t>(run.army[i].atkPos);
    lineUp.army.push_back(std::move(entry));
  }
  for (const U10510AtkUnits& unit : garrison<Side>(std::min(run.last + 1, highest<Side>())).units) {
    U12202DefArmy entry{.baseId = unit.baseId, .name = unit.name, .lev = unit.lev, .extLev = unit.extLev};
    entry.troop = entry.subTroop = unit.subTroop;
    entry.hpMax = unit.hpMax, entry.atk = unit.atk, entry.def = unit.def;
    entry.defPos = unit.posIdx;
    lineUp.defArmy.push_back(std::move(entry));
  }
  player.send(lineUp);
}

template <class Side>
void tellAll(Player& player) {
  tellRun<Side>(player), tellWounds<Side>(player), tellLineUp<Side>(player);
}

template <class Side>
std::vector<Player*> ranking(Player& player) {
  std::vector<Player*> all = player.realm.everybody();
  const auto best = [](Player* lord) { return lord->state<typename Side::State>().best; };
  std::erase_if(all, [&](Player* lord) { return !best(lord); });
  std::ranges::stable_sort(all, std::greater(), best);
  return all;
}

template <class Side>
void tellRanking(Player& player) {
  typename Side::Ranking message;
  for (Player* lord : ranking<Side>(player)) {
    if (message.rankList.size() == listed) break;
    const U10000& is = lord->record;
    const Run& run = lord->state<typename Side::State>();
    const auto idx = static_cast<uint32_t>(message.rankList.size() + 1);
    U11109RankList entry{.idx = idx, .lastIdx = idx, .player = is.player, .name = is.name};
    entry.portrait = is.portrait, entry.lev = is.lev, entry.fight = is.fight, entry.honor = is.honor;
    entry.clanName = clanNameOf(*lord);
    entry.level = run.best, entry.round = run.bestRound, entry.troops = run.bestTroops;
    message.rankList.push_back(std::move(entry));
  }
  player.send(message);
}

std::vector<RewardTuple> prizeFor(uint32_t place) {
  return {{GoodsType::GOLD, 10 + (listed - place)}, {GoodsType::COIN, 2000 + 400 * (listed - place)}};
}

// Every day the first fifty are paid.
template <class Side>
void tellReward(Player& player) {
  const std::vector<Player*> all = ranking<Side>(player);
  const auto place = static_cast<uint32_t>(std::ranges::find(all, &player) - all.begin() + 1);
  typename Side::Reward reward;
  if (place > std::min<size_t>(all.size(), listed)) return player.send(reward);
  reward.idx = place;
  reward.isGet = player.state<typename Side::State>().rankReward.done(player.realm);
  reward.gain = prizeFor(place);
  player.send(reward);
}

template <class Side>
Refusal claimReward(Player& player) {
  const std::vector<Player*> all = ranking<Side>(player);
  const auto place = static_cast<uint32_t>(std::ranges::find(all, &player) - all.begin() + 1);
  Run& run = player.state<typename Side::State>();
  if (place > std::min<size_t>(all.size(), listed)) return "主公尚未上榜";
  if (run.rankReward.done(player.realm)) return "今日奖励已领取";
  run.rankReward.doAgain(player.realm);
  receive(player, prizeFor(place));
  tellReward<Side>(player);
  return {};
}

template <class Side>
Refusal import(Player& player) {
  Run& run = player.state<typename Side::State>();
  if (!run.army.empty()) return "已导入过阵容";
  for (const U11500Army& entry : armyOf(player).army) {
    if (entry.cardId) run.army.push_back({entry.cardId, static_cast<uint32_t>(entry.atkPos)});
  }
  tellLineUp<Side>(player), tellWounds<Side>(player);
  return run.army.empty() ? "请先在部队面板上阵武将" : "";
}

template <class Side, class Entries>
Refusal save(Player& player, const Entries& entries) {
  Run& run = player.state<typename Side::State>();
  const auto fault = [&]() -> Refusal {
    if (entries.size() != run.army.size()) return "阵容人数不符";
    std::vector<uint32_t> cards, cells;
    for (const auto& entry : entries) {
      if (!entry.idx || entry.idx > run.army.size() || !entry.atkPos || entry.atkPos > 12) return "阵容有误";
      const Item* hero = player.state<Bag>().find(Package::heroes, entry.cardId);
      if (!hero || std::ranges::find(cards, entry.cardId) != cards.end() || std::ranges::find(cells, entry.atkPos) != cells.end())
        return "阵容有误";
      cards.push_back(entry.cardId), cells.push_back(entry.atkPos);
    }
    return {};
  }();
  if (!fault) {
    for (const auto& entry : entries) {
      Fighter& place = run.army[entry.idx - 1];
      if (place.cardId != entry.cardId) {
        const Fighter* known = run.find(entry.cardId);
        Fighter next = known ? *known : Fighter{.cardId = entry.cardId};
        std::erase_if(run.spent, [&](const Fighter& hero) { return hero.cardId == entry.cardId; });
        run.spent.push_back(std::exchange(place, next));
      }
      place.atkPos = entry.atkPos;
    }
  }
  tellLineUp<Side>(player);
  return fault;
}

// The run goes on to the next gate; a new best one counts from then on.
template <class Side>
void pass(Run& run, uint32_t rounds, uint32_t troops) {
  ++run.last, run.round += rounds, run.troops += troops;
  if (run.last > run.best || (run.last == run.best && run.round < run.bestRound))
    run.best = run.last, run.bestRound = run.round, run.bestTroops = run.troops;
}

// The wounds stay.
template <class Side>
void settle(Player& player, const Fight& fight) {
  Run& run = player.state<typename Side::State>();
  player.gain({GoodsType::FOOD, -int64_t{food}});
  uint32_t lost = 0;
  for (const Troops& unit : fight.units()) {
    if (unit.is.group != ATTACK_SIDE || unit.is.id > run.army.size()) continue;
    Fighter& hero = run.army[unit.is.id - 1];
    const auto left = static_cast<uint32_t>(std::clamp<int64_t>(unit.is.hp, 0, unit.is.hpMax));
    lost += unit.is.hpMax * hero.hpPer / 100 - std::min(left, unit.is.hpMax * hero.hpPer / 100);
    hero.dead = !left;
    hero.hpPer = left ? std::max(1u, left * 100 / unit.is.hpMax) : 0;
  }
  did(player, Side::deed);
  if (fight.won()) pass<Side>(run, static_cast<uint32_t>(fight.round()), lost);
  tellAll<Side>(player);
}

template <class Side>
Refusal fight(Player& player, uint32_t gate) {
  Run& run = player.state<typename Side::State>();
  if (gate != run.last + 1 || gate > highest<Side>()) return "请从当前关卡开始挑战";
  if (player.record.food < food) return "您的粮草不足";
  const std::vector<GoodsItemVo> heroes = armyOf(player, run);
  BattleOrder order{
      .type = Side::battle, .sceneId = static_cast<uint32_t>(Side::table().row(static_cast<int>(gate)).sceneId), .levelId = gate};
  order.seed = player.realm.roll(1u << 30);
  order.attacker.name = player.record.name;
  for (size_t i = 0; i < heroes.size(); ++i) {
    if (run.army[i].dead) continue;
    order.attacker.units.push_back(
        unitOf(heroes[i], static_cast<uint32_t>(i + 1), static_cast<int>(run.army[i].atkPos), run.army[i].hpPer));
  }
  if (order.attacker.units.empty()) return "没有可以出战的武将";
  order.defender = garrison<Side>(gate);
  order.fought = settle<Side>;
  startBattle(player, std::move(order));
  return {};
}

template <class Side>
Refusal sweep(Player& player, uint32_t gate) {
  Run& run = player.state<typename Side::State>();
  if (gate != run.last + 1 || gate > run.best) return "您需要闯关至更高关卡，才可以扫荡更多。";
  if (player.record.food < food) return "您的粮草不足";
  player.gain({GoodsType::FOOD, -int64_t{food}});
  pass<Side>(run, 3, 20);
  run.sweeps = run.last < run.best;  // at the best gate the fight goes on
  tellAll<Side>(player);
  return {};
}

template <class Side>
Refusal reset(Player& player) {
  Run& run = player.state<typename Side::State>();
  if (run.resets.done(player.realm) >= Side::resetsADay) return "您今日的重置次数已用完";
  run.resets.doAgain(player.realm);
  run.last = run.round = run.troops = run.sweeps = 0;
  run.collected.clear(), run.spent.clear();
  for (Fighter& hero : run.army) hero.hpPer = 100, hero.dead = 0;
  tellAll<Side>(player);
  return {};
}

template <class Side>
Refusal collect(Player& player) {
  Run& run = player.state<typename Side::State>();
  bool any = false;
  for (uint32_t gate = 1; gate <= run.last; ++gate) {
    if (run.hasCollected(gate)) continue;
    receive(player, Side::table().row(static_cast<int>(gate)).rewardStr.list());
    run.collected.push_back({gate}), any = true;
  }
  tellRun<Side>(player);
  return any ? "" : "没有可领取的奖励";
}

template <class Side, class Stepped>
void step(Player& player, const auto& ask) {
  constexpr uint32_t swept = 2;
  const Refusal refusal = ask.type == swept ? sweep<Side>(player, ask.id) : fight<Side>(player, ask.id);
  Stepped reply;
  reply.ret = !refusal, reply.type = ask.type, reply.msg = refusal.text();
  player.send(reply);
}

template <class Side>
void raise(Player& player, uint32_t best, uint32_t last) {
  Run& run = player.state<typename Side::State>();
  run.best = std::min(best, highest<Side>()), run.last = std::min(last, run.best);
  run.bestRound = run.best * 4, run.bestTroops = run.best * 320;
  run.sweeps = 0;
  tellAll<Side>(player);
  tellReward<Side>(player);
}
}  // namespace

void features::ladders() {
  on<P12200>(tellRun<GateSide>), on<P12500>(tellRun<TowerSide>);
  on<P12201>(tellWounds<GateSide>), on<P12501>(tellWounds<TowerSide>);
  on<P12202>(tellLineUp<GateSide>), on<P12502>(tellLineUp<TowerSide>);
  on<P12204>([](Player& player) { player.answer<U12204>(import <GateSide>(player), "导入成功"); });
  on<P12504>([](Player& player) { player.answer<U12504>(import <TowerSide>(player), "导入成功"); });
  on<P12205>([](Player& player, const P12205& ask) { player.answer<U12205>(save<GateSide>(player, ask.ArmyList)); });
  on<P12505>([](Player& player, const P12505& ask) { player.answer<U12505>(save<TowerSide>(player, ask.ArmyList)); });
  on<P12206>([](Player& player) { player.answer<U12206>(reset<GateSide>(player)); });
  on<P12506>([](Player& player) { player.answer<U12506>(reset<TowerSide>(player)); });
  on<P12207>([](Player& player, const P12207& ask) { step<GateSide, U12207>(player, ask); });
  on<P12507>([](Player& player, const P12507& ask) { step<TowerSide, U12507>(player, ask); });
  on<P12208>([](Player& player) { player.answer<U12208>(collect<GateSide>(player), "领取成功"); });
  on<P12508>([](Player& player) { player.answer<U12508>(collect<TowerSide>(player), "领取成功"); });
  on<P11109>(tellRanking<GateSide>), on<P11110>(tellRanking<TowerSide>);
  on<P11121>(tellReward<GateSide>), on<P11123>(tellReward<TowerSide>);
  on<P11120>([](Player& player) { player.answer<U11120>(claimReward<GateSide>(player), "领取成功"); });
  on<P11122>([](Player& player) { player.answer<U11122>(claimReward<TowerSide>(player), "领取成功"); });
  at(Moment::day, [](Player& player) {
    tellRun<GateSide>(player), tellReward<GateSide>(player), tellRun<TowerSide>(player), tellReward<TowerSide>(player);
  });
  command("climb", "gates|tower BEST LAST: the best gate ever, and the last one cleared in this run",
          [](Player& player, std::istream& words) -> std::string {
            std::string which;
            uint32_t best = 0, last = 0;
            words >> which >> best >> last;
            which == "tower" ? raise<TowerSide>(player, best, last) : raise<GateSide>(player, best, last);
            return "climbed";
          });
  command("enlist", "gates|tower: the army at home becomes the line-up", [](Player& player, std::istream& words) -> std::string {
    std::string which;
    words >> which;
    const Refusal refusal = which == "tower" ? import<TowerSide>(player) : import<GateSide>(player);
    return refusal ? refusal.text() : "enlisted";
  });
  command("wound", "gates|tower SLOT PERCENT: what is left of a hero in the line-up",
          [](Player& player, std::istream& words) -> std::string {
            std::string which;
            uint32_t slot = 0, left = 0;
            words >> which >> slot >> left;
            Run& run = which == "tower" ? static_cast<Run&>(player.state<Tower>()) : player.state<Gates>();
            if (!slot || slot > run.army.size()) return "nobody stands there";
            run.army[slot - 1].hpPer = std::min(left, 100u), run.army[slot - 1].dead = !left;
            which == "tower" ? tellWounds<TowerSide>(player) : tellWounds<GateSide>(player);
            return "wounded";
          });
}

}  // namespace standin
