/*
 * Keeps the line-up of a climb: who stands in which cell, who has been exchanged, and how wounded
 * they are. It begins as a copy of the army at home and can then be rearranged, the wounds going
 * in and out with the hero by way of run.spent. ladderArmy has to run before run.army is read
 * beside the heroes' values, as it mends the line-up first. Gates and tower share the code through
 * Side, each with a run of its own.
 */
#include "standin/Features.h"
#include "standin/features/Army.h"
#include "standin/features/Ladders.h"

// Who climbs the ladders, and who waits there.
namespace standin {
namespace {
// Only heroes below 100 percent are sent, from the line-up and from those exchanged, so whoever is
// missing from the log is unhurt.
template <class Side>
void tellWounds(Player& player) {
  typename Side::Log log;
  const LadderRun& run = runOn<Side>(player);
  for (const auto* list : {&run.army, &run.spent}) {
    for (const LadderFighter& hero : *list) {
      if (hero.hpPer < 100) log.armyLog.push_back({hero.cardId, hero.dead, hero.hpPer});
    }
  }
  player.send(log);
}

template <class Side>
void tellLineUp(Player& player) {
  LadderRun& run = runOn<Side>(player);
  // Must come before run.army is indexed: it may replace or erase fighters, and only afterwards do
  // heroes[i] and run.army[i] mean the same man.
  const std::vector<GoodsItemVo> heroes = ladderArmy(player, run);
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
  // The enemy shown is the garrison of the next gate. Once the top gate is cleared there is no
  // next one, and the cap shows the top gate again.
  for (const U10510AtkUnits& unit : garrison<Side>(std::min(run.last + 1, highestGate<Side>())).units) {
    U12202DefArmy entry{.baseId = unit.baseId, .name = unit.name, .lev = unit.lev, .extLev = unit.extLev};
    entry.troop = entry.subTroop = unit.subTroop;
    entry.hpMax = unit.hpMax, entry.atk = unit.atk, entry.def = unit.def;
    entry.defPos = unit.posIdx;
    lineUp.defArmy.push_back(std::move(entry));
  }
  player.send(lineUp);
}

// For a cell of the line-up; he may have fought in this run before.
LadderFighter takeFrom(std::vector<LadderFighter>& spent, uint32_t cardId, uint32_t atkPos) {
  LadderFighter fighter{.cardId = cardId};
  // A known fighter is moved out of the list with his wounds, so that exchanging a hero does not
  // heal him. An unknown one starts with the defaults: 100 percent and alive.
  if (const auto known = std::ranges::find(spent, cardId, &LadderFighter::cardId); known != spent.end())
    fighter = *known, spent.erase(known);
  fighter.atkPos = atkPos;
  return fighter;
}

// Works only on an empty line-up, or a second import would put fresh copies of wounded heroes
// beside them. Places at home with card 0 are empty and skipped.
template <class Side>
Refusal import(Player& player) {
  LadderRun& run = runOn<Side>(player);
  if (!run.army.empty()) return "已导入过阵容";
  for (const U11500Army& entry : armyOf(player).army) {
    if (entry.cardId) run.army.push_back({entry.cardId, static_cast<uint32_t>(entry.atkPos)});
  }
  tellArmy<Side>(player);
  return run.army.empty() ? "请先在部队面板上阵武将" : "";
}

// Checks the whole request before save touches the run. The number of heroes can't change here,
// slots count from 1, cells run from 1 to 12, no card or cell may come twice, and each hero must
// still be in the bag.
Refusal faultIn(Player& player, const LadderRun& run, const std::vector<P12205ArmyList>& entries) {
  if (entries.size() != run.army.size()) return "阵容人数不符";
  std::vector<uint32_t> cards, cells;
  for (const auto& [idx, cardId, atkPos] : entries) {
    const bool isTwice = std::ranges::count(cards, cardId) || std::ranges::count(cells, atkPos);
    if (isTwice || !idx || idx > run.army.size() || !atkPos || atkPos > 12) return "阵容有误";
    if (!player.state<Bag>().find(Package::heroes, cardId)) return "阵容有误";
    cards.push_back(cardId), cells.push_back(atkPos);
  }
  return {};
}

template <class Side>
Refusal save(Player& player, const std::vector<P12205ArmyList>& entries) {
  LadderRun& run = runOn<Side>(player);
  const Refusal fault = faultIn(player, run, entries);
  if (!fault) {
    // Line-up and exchanged heroes go into one pool, from which each entry takes its man; whoever
    // is left over becomes spent. With A and B in the line-up and C spent, a request for C and A
    // leaves B as spent, his wounds kept.
    std::vector<LadderFighter> everybody = run.army;
    everybody.insert(everybody.end(), run.spent.begin(), run.spent.end());
    for (const auto& [idx, cardId, atkPos] : entries) run.army[idx - 1] = takeFrom(everybody, cardId, atkPos);
    run.spent = std::move(everybody);
  }
  // Sent after a refusal too, so that the client shows the line-up as it really stands.
  tellLineUp<Side>(player);
  return fault;
}
}  // namespace

// Mends run.army and returns the heroes in the same order, one for each fighter left. Callers rely
// on the shared index, for instance to find a hero's cell and wounds.
std::vector<GoodsItemVo> ladderArmy(Player& player, LadderRun& run) {
  const auto heroOf = [&](const LadderFighter& fighter) { return player.state<Bag>().find(Package::heroes, fighter.cardId); };
  for (LadderFighter& fighter : run.army) {
    if (heroOf(fighter)) continue;
    const auto isFree = [&](const Army::Place& place) {
      return place.cardId && !std::ranges::count(run.army, place.cardId, &LadderFighter::cardId);
    };
    const std::vector<Army::Place>& home = player.state<Army>().places;
    const auto next = std::ranges::find_if(home, isFree);
    // The substitute takes over the cell of the missing hero but not his wounds. If he has fought
    // in this run himself, he comes back from spent with his own.
    if (next != home.end()) fighter = takeFrom(run.spent, next->cardId, fighter.atkPos);
  }
  // Nobody at home could step in for these. The slots behind them move up, so a slot number is
  // good only until the next call.
  std::erase_if(run.army, [&](const LadderFighter& fighter) { return !heroOf(fighter); });
  std::vector<GoodsItemVo> heroes;
  for (const LadderFighter& fighter : run.army) heroes.push_back(mustered(player, *heroOf(fighter)));
  return heroes;
}

template <class Side>
void tellArmy(Player& player) {
  tellWounds<Side>(player), tellLineUp<Side>(player);
}
// The template's body is known only here, while other files call it through the header. A further
// side would need its own line, or linking fails.
template void tellArmy<GateSide>(Player& player);
template void tellArmy<TowerSide>(Player& player);

void features::ladderArmies() {
  on<P12201>(tellWounds<GateSide>), on<P12501>(tellWounds<TowerSide>);
  on<P12202>(tellLineUp<GateSide>), on<P12502>(tellLineUp<TowerSide>);
  on<P12204>([](Player& player) { player.answer<U12204>(import <GateSide>(player), "导入成功"); });
  on<P12504>([](Player& player) { player.answer<U12504>(import <TowerSide>(player), "导入成功"); });
  on<P12205>([](Player& player, const P12205& ask) { player.answer<U12205>(save<GateSide>(player, ask.ArmyList)); });
  on<P12505>([](Player& player, const P12505& ask) { player.answer<U12505>(save<TowerSide>(player, ask.ArmyList)); });
  command("enlist", "gates|tower: the army at home becomes the line-up", [](Player& player, std::istream& words) -> std::string {
    const Refusal refusal = onLadder(words, [&]<class Side>(Side) { return import <Side>(player); });
    return refusal ? refusal.text() : "enlisted";
  });
  command("wound", "gates|tower SLOT PERCENT: what is left of a hero in the line-up", [](Player& player, std::istream& words) {
    return onLadder(words, [&]<class Side>(Side) -> std::string {
      std::vector<LadderFighter>& army = runOn<Side>(player).army;
      uint32_t slot = 0, left = 0;
      words >> slot >> left;
      if (!slot || slot > army.size()) return "nobody stands there";
      // 35 leaves a hero alive at 35 percent, 250 is cut to 100, and 0 or no number at all leaves
      // him dead.
      army[slot - 1].hpPer = std::min(left, 100u), army[slot - 1].dead = !left;
      tellWounds<Side>(player);
      return "wounded";
    });
  });
}

}  // namespace standin
