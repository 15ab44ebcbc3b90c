/*
 * Plays a battle one turn per call of next(), which takes a unit from the round's queue, lets its
 * burdens hurt it, lets it heal, strike or walk, and returns the steps with the new state of those
 * concerned. Units live in field_, and the queue holds only their ids. Arming pays for a fury
 * skill beforehand, and the unit's next attack or heal uses it up. All chances come from one
 * generator, so a roll added, dropped or moved changes the rolls after it and with them the fight.
 */
#include "standin/battle/Fight.h"

#include <algorithm>
#include <cmath>

#include "game/tables/SkillDeeds.h"

namespace standin {
namespace {
// Four attacks or ten wounds bring the 100 that a fury skill costs.
constexpr int furyOfAttack = 25, furyOfWound = 10, mostFury = 255;
constexpr int lasting = 2;  // turns that a buff stays

double share(uint32_t part, uint32_t whole) { return whole ? static_cast<double>(part) / whole : 0; }
uint32_t enemyOf(uint32_t group) { return group == ATTACK_SIDE ? DEFEND_SIDE : ATTACK_SIDE; }
// For gains only: what is spent goes into spent_ and never lowers a unit's own fury. At 250, a
// wound brings 5 instead of 10.
void enrage(Troops& unit, int more) { unit.is.fury = std::min<uint32_t>(mostFury, unit.is.fury + more); }

// What the plain attacks of these troops sometimes leave behind on whom they hit.
int burdenOf(const Troops& unit) {
  switch (unit.kind().baseArmyType) {
    case ArmyType::KNIFE: return BuffId::EXPOSED;
    case ArmyType::BOW: return BuffId::BURNING;
    case ArmyType::WIZARD: return BuffId::WEAKER;
    case ArmyType::MACHINE: return BuffId::BURNING;
    default: return BuffId::NONE;
  }
}

// On whom the last hit has met.
void leave(int buff, Troops& target, U10521AtkPlay& step) {
  if (!buff) return;
  target.burden(buff, lasting);
  // The target's entry must be the last in the list, so this has to follow at once on the strike
  // or heal that added it.
  step.targetList.back().targetBuffs.push_back({static_cast<uint32_t>(buff)});
}

// Whom a fury skill meets besides its target, and how hard it hits each of them.
bool reachesToo(int whom, Cell target, Cell other) {
  // AROUND counts steps along both axes: from (2,3) it takes in (3,4), two steps off, but not
  // (4,4), three off.
  switch (whom) {
    case SkillTarget::RANK: return other.x == target.x;
    case SkillTarget::COLUMN: return other.y == target.y;
    case SkillTarget::AROUND: return std::abs(other.x - target.x) + std::abs(other.y - target.y) <= 2;
    case SkillTarget::ALL: return true;
    default: return false;
  }
}
double forceOn(int whom) {
  // The wider the reach, the weaker each hit. ALL adds up to 2.8 on two enemies, less than the 3.2
  // on a single one, and to 4.2 on three.
  switch (whom) {
    case SkillTarget::ALL: return 1.4;
    case SkillTarget::AROUND: return 1.9;
    case SkillTarget::RANK:
    case SkillTarget::COLUMN: return 2.2;
    default: return 3.2;
  }
}
}  // namespace

Fight::Fight(std::vector<U10510AtkUnits> attackers, std::vector<U10510AtkUnits> defenders, uint32_t seed) : dice_(seed) {
  for (const auto& army : {attackers, defenders}) {
    // Both armies share one list and find() goes by id alone, so an id must not occur twice, not
    // even on opposite sides.
    for (const U10510AtkUnits& unit : army) field_.all.emplace_back(unit);
  }
}

bool Fight::over() const {
  const auto alive = [&](uint32_t group) {
    return std::ranges::any_of(field_.all,
                               [&](const Troops& unit) { return unit.is.group == group && unit.stands() && unit.fights(); });
  };
  // The last round is played to its end, as the limit counts only once the queue is empty. What
  // stands but doesn't fight can't keep a side alive.
  return !alive(ATTACK_SIDE) || !alive(DEFEND_SIDE) || (round_ == mostRounds && order_.empty());
}

bool Fight::won() const {
  // Asks only about the defenders, so running out of rounds with one of their fighters left is a
  // defeat.
  return std::ranges::none_of(field_.all,
                              [](const Troops& unit) { return unit.is.group == DEFEND_SIDE && unit.stands() && unit.fights(); });
}

int Fight::pool(uint32_t group) const {
  int sum = -spent_[group];
  // The fallen count too: the fury they gathered stays with their side. Units with 60, 50 and 25
  // make 135, and after one skill 35 are left.
  for (const Troops& unit : field_.all) {
    if (unit.is.group == group) sum += static_cast<int>(unit.is.fury);
  }
  return sum;
}

bool Fight::arm(uint32_t unitId) {
  Troops* unit = field_.find(unitId);
  if (!unit || !unit->stands() || unit->armed || !skillData.find(unit->attack().furySkill)) return false;
  if (unit->fury().skill_type != BattleSkillType::FURY || pool(unit->is.group) < furyCost) return false;
  // Paid now, not when the skill goes off. A unit that can only walk stays armed for a later turn;
  // one that falls first has used up the 100.
  spent_[unit->is.group] += furyCost;
  return unit->armed = true;
}

// By the line-up's cells, the attacker first.
void Fight::newRound() {
  ++round_;
  std::vector<Troops*> sides[2];
  for (const uint32_t group : {ATTACK_SIDE, DEFEND_SIDE}) {
    // The sides must be numbered 1 and 2, for this index as for spent_.
    auto& side = sides[group - 1] = field_.side(group);
    std::ranges::stable_sort(side, {}, [](const Troops* unit) { return unit->is.posIdx; });
  }
  // Sides of three and one act as attacker, defender, attacker, attacker: the longer one goes on
  // alone.
  for (size_t i = 0; i < std::max(sides[0].size(), sides[1].size()); ++i) {
    for (const auto& side : sides) {
      if (i < side.size()) order_.push_back(side[i]->is.id);
    }
  }
}

std::optional<Turn> Fight::next() {
  if (over()) return std::nullopt;
  if (order_.empty()) newRound();
  const uint32_t id = order_.front();
  order_.erase(order_.begin());
  Troops* unit = field_.find(id);
  // It fell after the round was lined up. Calling next() again also asks anew whether the fight is
  // over and opens a new round if need be.
  if (!unit->stands()) return next();
  Turn turn{.round = round_, .unit = id};
  if (unit->is.group == DEFEND_SIDE || !isLed) arm(id);
  // Burdens hurt before the unit acts, so it may fall here; the turn is still returned, with that
  // step alone. They are counted down only after the act, which they still influence.
  suffer(*unit, turn);
  if (unit->stands()) act(*unit, turn);
  tire(*unit);
  for (Troops& other : field_.all) {
    const auto concerns = [&](const U10521AtkPlay& step) {
      return std::ranges::find(step.targetList, other.is.id, &U10521TargetList::targetId) != step.targetList.end();
    };
    const bool lost = !other.fights() && other.stands() && field_.side(other.is.group).empty();  // nobody holds it any more
    // Hit points of 0 also make stands() false in later turns, so this fall is reported once.
    if (lost) other.is.hp = 0;
    if (lost || other.is.id == id || std::ranges::any_of(turn.steps, concerns)) turn.changed.push_back(other.state());
  }
  return turn;
}

// Fire and poison take their share before the unit can act.
void Fight::suffer(Troops& unit, Turn& turn) {
  // Burning goes before poison; a unit bearing both loses only one share.
  const int harm = unit.bears(BuffId::BURNING) ? BuffId::BURNING : unit.bears(BuffId::POISONED) ? BuffId::POISONED : 0;
  if (!harm) return;
  // A twentieth of the full strength, at least 1, and no more than is left, or the unsigned hp
  // would wrap: with 30 left of 1000 the loss is 30, not 50.
  const auto loss = std::min(unit.is.hp, std::max<uint32_t>(1, unit.is.hpMax / 20));
  unit.is.hp -= loss;
  U10521AtkPlay step{.id = unit.is.id,
                     .x = unit.is.x,
                     .y = unit.is.y,
                     .mod = AttackType::PASSIVE_SKILL,
                     .skill = static_cast<uint32_t>(harmOf(harm))};
  step.targetList.push_back({.targetId = unit.is.id, .targetHp = -static_cast<int32_t>(loss)});
  turn.steps.push_back(step);
}

void Fight::tire(Troops& unit) {
  for (Burden& burden : unit.burdens) --burden.turns;
  // A burden at 0 stays for one more turn: from 2 it counts 1, 0, -1 and goes at the third count.
  std::erase_if(unit.burdens, [](const Burden& burden) { return burden.turns < 0; });
}

void Fight::act(Troops& unit, Turn& turn) {
  const int family = unit.kind().baseArmyType;
  U10521AtkPlay step{.id = unit.is.id, .mod = AttackType::ATTACK, .skill = static_cast<uint32_t>(plainAttackOf(family))};
  const std::vector<Troops*> enemies = field_.side(enemyOf(unit.is.group));
  // An armed unit follows its fury skill, whatever its family; unarmed, only a DOCTOR heals.
  if (unit.armed ? SkillTarget::heals(unit.fury().target) : family == ArmyType::DOCTOR) heal(unit, step);
  // No target means nobody was healed, so a DOCTOR whose friends are well enough fights like the
  // rest.
  if (step.targetList.empty()) {
    const auto from = field_.standFor(unit, enemies, unit.attack().moveRange);
    const Cell cell = from.value_or(field_.towards(unit, enemies, unit.attack().moveRange));
    unit.is.x = cell.x, unit.is.y = cell.y;
    // Attack looks for enemies from the unit's new cell, so the move must be made before it.
    from ? attack(unit, step) : void(step.mod = AttackType::MOVE);
  }
  step.x = unit.is.x, step.y = unit.is.y;
  turn.steps.push_back(step);
}

// The weakest in reach.
void Fight::attack(Troops& unit, U10521AtkPlay& step) {
  std::vector<Troops*> inReach;
  for (Troops* enemy : field_.side(enemyOf(unit.is.group))) {
    if (unit.reaches(unit.cell(), enemy->cell())) inReach.push_back(enemy);
  }
  // Needs an enemy in reach, as an empty list has no least element to dereference; act therefore
  // calls this only when standFor has found a cell. Among equals the first is taken.
  Troops& target = **std::ranges::min_element(inReach, {}, [](const Troops* enemy) { return enemy->is.hp; });
  if (std::exchange(unit.armed, false)) {
    unleash(unit, target, step);
  } else {
    strike(unit, target, 1, step);
    // Rolled only if there is a burden to leave and the target still stands; otherwise no number
    // is drawn.
    if (const int burden = burdenOf(unit); burden && target.stands() && chance() < 0.2) leave(burden, target, step);
  }
  step.selfFury = furyOfAttack;
  enrage(unit, furyOfAttack);
}

void Fight::unleash(Troops& unit, Troops& target, U10521AtkPlay& step) {
  const SkillRow& fury = unit.fury();
  step.skill = static_cast<uint32_t>(fury.id);
  std::vector<Troops*> met{&target};  // whom he faces comes first
  for (Troops& enemy : field_.all) {
    // Asks whether a unit stands, not whether it fights, so buildings are hit too. The target is
    // left out because it is already in the list.
    const bool there = enemy.stands() && enemy.is.group == target.is.group && &enemy != &target;
    if (there && reachesToo(fury.target, target.cell(), enemy.cell())) met.push_back(&enemy);
  }
  for (Troops* enemy : met) {
    strike(unit, *enemy, forceOn(fury.target), step);
    if (enemy->stands()) leave(fury.effect_type, *enemy, step);
  }
}

void Fight::strike(Troops& unit, Troops& target, double force, U10521AtkPlay& step) {
  U10521TargetList hit{.targetId = target.is.id};
  constexpr double lifted = 0.3;  // by a buff
  // With 500 critpoint the chance is 0.05 + 500/2500 = 0.25. The buff is added after the cap, so
  // it can reach 0.65.
  const double chanceOfCrit =
      std::min(0.35, 0.05 + unit.is.critpoint / (unit.is.critpoint + 2000.0)) + lifted * unit.bears(BuffId::KEEN);
  const double chanceOfBlock =
      std::min(0.3, 0.03 + target.is.blockpoint / (target.is.blockpoint + 2500.0)) + lifted * target.bears(BuffId::PARRYING);
  // A force of 1 marks the plain attack. The fury skills' forces start at 1.4, so they can't be
  // evaded and draw no number here.
  if (force == 1 && chance() < 0.04 + lifted * target.bears(BuffId::DODGING)) {
    hit.isUndmg = 1;  // evaded
  } else {
    const UnitRow &own = unit.kind(), &his = target.kind();
    // A type of 0 restrains nobody; without this test two zeros would match.
    if (own.restrainArmyType && own.restrainArmyType == his.baseArmyType) force *= 1.3;
    if (his.restrainArmyType && his.restrainArmyType == own.baseArmyType) force *= 0.8;
    if (unit.bears(BuffId::STRONGER)) force *= 1.2;
    if (unit.bears(BuffId::WEAKER)) force *= 0.8;
    if (target.bears(BuffId::SHIELDED)) force *= 0.8;
    if (target.bears(BuffId::EXPOSED)) force *= 1.2;
    // Block is rolled only when there was no critical hit: chances of 0.25 and 0.2 make 15 blocks
    // in 100 hits.
    if (chance() < chanceOfCrit) hit.isCrit = 1, force *= 1.6;
    else if (chance() < chanceOfBlock) hit.isBlock = 1, force *= 0.5;
    // Fewer soldiers strike weaker, but never less than half as hard.
    const double strength = 0.5 + 0.5 * share(unit.is.hp, unit.is.hpMax),
                 armour = unit.is.atk / (unit.is.atk + 0.8 * target.is.def + 1);
    // 1000 atk against 500 def at full strength gives an armour of 1000/1401, about 0.71, and so a
    // loss near 535 before the last tenth up or down. Even the feeblest hit costs 1.
    const auto loss = static_cast<uint32_t>(std::max(1.0, 0.75 * unit.is.atk * armour * strength * force * between(0.9, 1.1)));
    const uint32_t dealt = std::min(target.is.hp, loss);
    target.is.hp -= dealt, unit.dealt += dealt;
    hit.targetHp = -static_cast<int32_t>(dealt);
    hit.targetFury = furyOfWound;
    enrage(target, furyOfWound);
  }
  step.targetList.push_back(hit);
}

// Whoever of his own has lost most, if he has lost enough; a fury skill always helps.
void Fight::heal(Troops& unit, U10521AtkPlay& step) {
  const bool great = std::exchange(unit.armed, false);
  std::vector<Troops*> friends = field_.side(unit.is.group);
  // A plain heal passes over friends above 85 percent and may leave the list empty.
  std::erase_if(friends, [&](const Troops* friendly) { return !great && share(friendly->is.hp, friendly->is.hpMax) > 0.85; });
  if (friends.empty()) return;
  std::ranges::stable_sort(friends, {}, [](const Troops* friendly) { return share(friendly->is.hp, friendly->is.hpMax); });
  const bool all = great && unit.fury().target == SkillTarget::FRIENDS;
  if (!all) friends.resize(1);
  step.skill = static_cast<uint32_t>(great ? unit.fury().id : unit.attack().skills.list().front());
  // With 500 atk that is 300 for a plain heal, 400 for each of many, or 900 for a single friend.
  const double power = unit.is.atk * (!great ? 0.6 : all ? 0.8 : 1.8);
  for (Troops* friendly : friends) {
    // Relies on hp never being above hpMax, or the unsigned difference would wrap.
    const auto gain = std::min(friendly->is.hpMax - friendly->is.hp, static_cast<uint32_t>(power));
    friendly->is.hp += gain;
    step.targetList.push_back({.targetId = friendly->is.id, .targetHp = static_cast<int32_t>(gain)});
    if (great) leave(unit.fury().effect_type, *friendly, step);
  }
  step.selfFury = furyOfAttack;
  enrage(unit, furyOfAttack);
}

}  // namespace standin
