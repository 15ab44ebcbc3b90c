/*
 * Runs the climb itself: fighting or sweeping the next gate, collecting rewards and starting over.
 * A fight goes from fight through startBattle to settle, which takes the food, writes the wounds
 * into the run and, after a victory, lets pass move it on. A sweep does all this at once without a
 * battle, but only up to the best gate. Everything lives in the LadderRun of the side, and the
 * client is told of it after each change.
 */
#include "standin/features/Ladders.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"

namespace standin {
namespace {
constexpr uint32_t food = 250;

bool hasCollected(const LadderRun& run, uint32_t gate) {
  return std::ranges::find(run.collected, gate, &LadderGate::id) != run.collected.end();
}

// The run goes on to the next gate; a new best one counts from then on.
void pass(LadderRun& run, uint32_t rounds, uint32_t troops) {
  ++run.last, run.round += rounds, run.troops += troops;
  // Compares two things in one go: a farther gate always wins, the same gate only with fewer
  // rounds, then fewer troops. With best 5 in 20 rounds, reaching gate 5 in 18 is a new record; at
  // gate 4 the left side is larger and nothing changes.
  if (std::tuple(run.best, run.round, run.troops) < std::tuple(run.last, run.bestRound, run.bestTroops))
    run.best = run.last, run.bestRound = run.round, run.bestTroops = run.troops;
}

// The wounds stay.
template <class Side>
void settle(Player& player, const Fight& fight) {
  LadderRun& run = runOn<Side>(player);
  player.gain({GoodsType::FOOD, -int64_t{food}});
  uint32_t lost = 0;
  for (const Troops& unit : fight.units()) {
    // A unit's id is the slot that fight gave it, counted from 1, and leads back to the fighter.
    // Defenders are passed over.
    if (unit.is.group != ATTACK_SIDE || unit.is.id > run.army.size()) continue;
    LadderFighter& hero = run.army[unit.is.id - 1];
    const auto left = static_cast<uint32_t>(std::clamp<int64_t>(unit.is.hp, 0, unit.is.hpMax));
    // Losses count from what he brought along, not from full strength. With hpMax 1000, 80 percent
    // before and 300 left, 500 are lost and he goes on at 30 percent.
    lost += unit.is.hpMax * hero.hpPer / 100 - std::min(left, unit.is.hpMax * hero.hpPer / 100);
    hero.dead = !left;
    // A survivor keeps at least 1 percent: 5 of 1000 would round down to 0, which stands for the
    // dead.
    hero.hpPer = left ? std::max(1u, left * 100 / unit.is.hpMax) : 0;
  }
  did(player, Side::deed);
  // Rounds and losses enter the run's total only after a victory; the food and the wounds are the
  // price of a defeat too.
  if (fight.won()) pass(run, static_cast<uint32_t>(fight.round()), lost);
  tellAll<Side>(player);
}

template <class Side>
Refusal fight(Player& player, uint32_t gate) {
  LadderRun& run = runOn<Side>(player);
  // Only the gate right after the last one cleared will do, so a repeated request for a gate
  // already won is refused.
  if (gate != run.last + 1 || gate > highestGate<Side>()) return "请从当前关卡开始挑战";
  if (player.record.food < food) return "您的粮草不足";
  const std::vector<GoodsItemVo> heroes = ladderArmy(player, run);
  BattleOrder order{
      .type = Side::battle, .sceneId = static_cast<uint32_t>(Side::table().row(static_cast<int>(gate)).sceneId), .levelId = gate};
  order.seed = player.realm.roll(1u << 30);
  order.attacker.name = player.record.name;
  for (size_t i = 0; i < heroes.size(); ++i) {
    // The dead stay behind but keep their slot: if the second of three is dead, units 1 and 3 go
    // out, and settle still finds the right men.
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
  LadderRun& run = runOn<Side>(player);
  if (gate != run.last + 1 || gate > run.best) return "您需要闯关至更高关卡，才可以扫荡更多。";
  if (player.record.food < food) return "您的粮草不足";
  player.gain({GoodsType::FOOD, -int64_t{food}});
  // Shares out the record so that the parts add up to it exactly in spite of the rounding. 10
  // rounds over 4 gates give 2, 3, 2 and 3; a plain 10 / 4 for each would lose two. The division
  // is sound because gate is at least 1 and no higher than best.
  const auto share = [&](uint32_t whole) { return whole * gate / run.best - whole * (gate - 1) / run.best; };  // of his best run
  ++run.last, run.round += share(run.bestRound), run.troops += share(run.bestTroops);
  run.sweeps = run.last < run.best;  // at the best gate the fight goes on
  tellAll<Side>(player);
  return {};
}

template <class Side>
Refusal reset(Player& player) {
  LadderRun& run = runOn<Side>(player);
  if (run.resets.done(player.realm) >= Side::resetsADay) return "您今日的重置次数已用完";
  run.resets.doAgain(player.realm);
  // Only the run begins again; the record stays, and with it the right to sweep up to it. As
  // collected is emptied too, the gates pay once more.
  run.last = run.round = run.troops = run.sweeps = 0;
  run.collected.clear(), run.spent.clear();
  for (LadderFighter& hero : run.army) hero.hpPer = 100, hero.dead = 0;
  tellAll<Side>(player);
  return {};
}

template <class Side>
Refusal collect(Player& player) {
  LadderRun& run = runOn<Side>(player);
  bool any = false;
  // Goes through all gates cleared in this run, so one request fetches everything still open. Each
  // gate is noted as it is paid, which keeps a second request from paying it again.
  for (uint32_t gate = 1; gate <= run.last; ++gate) {
    if (hasCollected(run, gate)) continue;
    receive(player, Side::table().row(static_cast<int>(gate)).rewardStr.list());
    run.collected.push_back({gate}), any = true;
  }
  tellRun<Side>(player);
  return any ? "" : "没有可领取的奖励";
}

template <class Side, class Stepped>
void step(Player& player, const auto& ask) {
  constexpr uint32_t swept = 2;
  // Any type other than 2 is taken as a fight.
  const Refusal refusal = ask.type == swept ? sweep<Side>(player, ask.id) : fight<Side>(player, ask.id);
  Stepped reply;
  reply.ret = !refusal, reply.type = ask.type, reply.msg = refusal.text();
  player.send(reply);
}
}  // namespace

template <class Side>
void tellRun(Player& player) {
  const LadderRun& run = runOn<Side>(player);
  typename Side::Info info;
  info.maxLevel = run.best, info.minRound = run.bestRound, info.minTroops = run.bestTroops;
  info.state = run.sweeps, info.dayCnt = run.resets.done(player.realm), info.dayAllCnt = Side::resetsADay;
  info.lastLevel = run.last, info.nowRound = run.round, info.nowUseTroops = run.troops;
  // Lists every gate of the table, also those not yet reached; these show as not collected.
  for (const GateRow& gate : Side::table().rows()) {
    const auto id = static_cast<uint32_t>(gate.id);
    info.list.push_back({id, hasCollected(run, id)});
  }
  player.send(info);
}
template void tellRun<GateSide>(Player& player);
template void tellRun<TowerSide>(Player& player);

void features::ladders() {
  on<P12200>(tellRun<GateSide>), on<P12500>(tellRun<TowerSide>);
  on<P12206>([](Player& player) { player.answer<U12206>(reset<GateSide>(player)); });
  on<P12506>([](Player& player) { player.answer<U12506>(reset<TowerSide>(player)); });
  on<P12207>([](Player& player, const P12207& ask) { step<GateSide, U12207>(player, ask); });
  on<P12507>([](Player& player, const P12507& ask) { step<TowerSide, U12507>(player, ask); });
  on<P12208>([](Player& player) { player.answer<U12208>(collect<GateSide>(player), "领取成功"); });
  on<P12508>([](Player& player) { player.answer<U12508>(collect<TowerSide>(player), "领取成功"); });
  at(Moment::day, [](Player& player) { tellRun<GateSide>(player), tellRun<TowerSide>(player); });
}

}  // namespace standin
