/*
 * Builds the armies for battles: from a player's line-up and the heroes lent to him, from given
 * cards at a wanted strength, or from cards drawn with a seed. Units pass through placed, which
 * gives id, side, place and cell and also resets hit points, type and fury, so whatever shall
 * differ must be set after it. placeFor finds free places and notes them in the list that its
 * caller holds. fortify, lead and onSide work on an army that is already made.
 */
#include <algorithm>
#include <cmath>

#include "game/goods/GoodsItemVo.h"
#include "game/tables/BattleCodes.h"
#include "game/tables/Goods.h"
#include "game/tables/TypeCodes.h"
#include "standin/battle/Battle.h"
#include "standin/features/Army.h"

namespace standin {
namespace {
// The ids of the two sides start far apart, because a battle finds units of either side by id
// alone.
constexpr uint32_t firstOwn = 1, firstEnemy = 101, furyAtFirst = 30;

U10510AtkUnits placed(U10510AtkUnits unit, uint32_t id, uint32_t group, int posIdx) {
  const Cell start = startOf(group, posIdx);
  unit.id = id, unit.group = group, unit.posIdx = posIdx, unit.x = start.x, unit.y = start.y;
  unit.type = unit.show = 1, unit.hp = unit.hpMax, unit.fury = furyAtFirst;
  return unit;
}

// Those who strike from afar stand behind.
int placeFor(int family, std::vector<int>& taken) {
  // The twelve places form three groups of four, beginning at 1, 5 and 9.
  const int first = family == ArmyType::BOW || family == ArmyType::WIZARD || family == ArmyType::DOCTOR ? 5
                    : family == ArmyType::MACHINE                                                       ? 9
                                                                                                        : 1;
  // The middle of the unit's own group comes first, then its ends, then the other groups from the
  // front. A BOW with 6 taken gets 7; with 5 to 8 taken it gets 2. The place found is added to
  // taken, so the next call can't give it again.
  for (const int place : {first + 1, first + 2, first, first + 3, 2, 3, 1, 4, 6, 7, 5, 8, 10, 11, 9, 12}) {
    if (std::ranges::find(taken, place) == taken.end()) return taken.push_back(place), place;
  }
  // Reached only when all twelve are taken; the unit then shares place 1.
  return 1;
}
}  // namespace

U10510AtkUnits unitOf(const GoodsItemVo& hero, uint32_t id, int posIdx, uint32_t hpPer) {
  const GoodsAttrVo attr = hero.attr();
  U10510AtkUnits unit{.baseId = static_cast<uint32_t>(hero.baseId), .name = hero.name, .lev = static_cast<uint32_t>(hero.lev())};
  unit.extLev = static_cast<uint32_t>(hero.extLev), unit.starLev = static_cast<uint32_t>(hero.starLev);
  unit.subTroop = static_cast<uint32_t>(hero.subTroop());
  unit.hpMax = attr.hpMax, unit.atk = attr.atk, unit.def = attr.def, unit.critpoint = attr.critpoint,
  unit.blockpoint = attr.blockpoint;
  unit = placed(unit, id, ATTACK_SIDE, posIdx);
  // Must follow placed, which fills the hit points up. Of 1000 at 35 percent 350 remain, and at 0
  // percent the hero still has 1, so he enters alive.
  unit.hp = std::max<decltype(unit.hp)>(1, unit.hpMax * hpPer / 100);
  return unit;
}

BattleArmy ownArmy(Player& player, uint32_t side) {
  constexpr size_t most = 8;
  const uint32_t first = side == ATTACK_SIDE ? firstOwn : firstEnemy;
  BattleArmy army{.name = player.record.name};
  const U11500 told = armyOf(player);
  std::vector<int> taken;
  for (const U11500Army& entry : told.army) {
    // An entry without a card uses up no id, so the ids run on without gaps.
    if (!entry.cardId) continue;
    U10510AtkUnits unit{
        .baseId = entry.baseId, .name = entry.name, .lev = entry.lev, .extLev = entry.extLev, .starLev = entry.starLev};
    unit.subTroop = entry.subTroop;
    unit.hpMax = entry.hpMax, unit.atk = entry.atk, unit.def = entry.def;
    unit.critpoint = entry.critpoint, unit.blockpoint = entry.blockpoint;
    // The player's own choice is kept and noted, so that lent heroes are put around it.
    taken.push_back(side == ATTACK_SIDE ? entry.atkPos : entry.defPos);
    army.units.push_back(placed(unit, first + static_cast<uint32_t>(army.units.size()), side, taken.back()));
  }
  for (const U11500Boost& lent : told.boost) {  // by allies; they stand where there is room
    // Own and lent heroes count together: six own ones leave room for two.
    if (army.units.size() >= most) break;
    U10510AtkUnits unit{
        .boostType = BoostType::BOOST_CLAN, .baseId = lent.baseId, .name = lent.name, .lev = lent.lev, .extLev = lent.extLev};
    unit.starLev = lent.starLev, unit.subTroop = lent.subTroop;
    unit.hpMax = lent.hpMax, unit.atk = lent.atk, unit.def = lent.def;
    unit.critpoint = lent.critpoint, unit.blockpoint = lent.blockpoint;
    const int place = placeFor(goodsData.row(static_cast<int>(lent.baseId)).baseArmyType, taken);
    army.units.push_back(placed(unit, first + static_cast<uint32_t>(army.units.size()), side, place));
  }
  return army;
}

uint32_t BattleArmy::troops() const {
  uint32_t sum = 0;
  for (const U10510AtkUnits& unit : units) sum += unit.boostType ? 0 : unit.hpMax;  // who is lent brings his own
  return sum;
}

// Whoever they are, they are made as strong as they are wanted.
BattleArmy enemyArmy(std::string name, const std::vector<const BaseGoodsItem*>& heroes, double strength, int level) {
  BattleArmy army{.name = std::move(name)};
  std::vector<int> taken;
  for (const BaseGoodsItem* hero : heroes) {
    // The weights 0.45, 0.33 and 0.22 add up to the whole share. Strength 1000 with five heroes
    // makes a share of 1000: 450 hit points, 168 attack (330 / 1.96) and 146 defence (220 / 1.5),
    // fractions cut off. Fewer heroes are each stronger. Without heroes the loop doesn't run, so
    // nothing is divided by zero.
    const double share = 5 * strength / static_cast<double>(heroes.size());  // of hit points, defence × 1.5 and attack × 1.96
    U10510AtkUnits unit{.baseId = static_cast<uint32_t>(hero->baseId), .name = hero->name};
    unit.lev = static_cast<uint32_t>(level);
    unit.subTroop = static_cast<uint32_t>(hero->baseArmyType);
    unit.hpMax = static_cast<uint32_t>(std::max(10.0, share * 0.45));
    unit.atk = static_cast<uint32_t>(share * 0.33 / 1.96), unit.def = static_cast<uint32_t>(share * 0.22 / 1.5);
    const uint32_t id = firstEnemy + static_cast<uint32_t>(army.units.size());
    army.units.push_back(placed(unit, id, DEFEND_SIDE, placeFor(hero->baseArmyType, taken)));
  }
  return army;
}

// Adds a tower with as many hit points as the first defender has at most. An army without units
// stays as it is, since there is nobody to measure by.
void fortify(BattleArmy& defenders) {
  constexpr int watchtower = 1;
  const UnitBuildRow* row = unitBuild.find(watchtower, 1);
  if (!row || defenders.units.empty()) return;
  std::vector<int> taken;
  for (const U10510AtkUnits& unit : defenders.units) taken.push_back(unit.posIdx);
  U10510AtkUnits tower{.baseId = static_cast<uint32_t>(row->heroId), .name = unitData.row(row->heroId).name};
  tower.hpMax = defenders.units.front().hpMax;
  const uint32_t id = firstEnemy + static_cast<uint32_t>(defenders.units.size());
  tower = placed(tower, id, DEFEND_SIDE, placeFor(ArmyType::MACHINE, taken));
  // Set after placed, which would make it a soldier with fury. By this type the battle lists the
  // tower among the buildings.
  tower.type = UnitType::ALLIANCE, tower.fury = 0;
  defenders.units.push_back(tower);
}

// Puts a boss at the head of the men: a copy of the first of them, with another name and card,
// twice the attack, and the hit points of all together. An unknown name or an empty army changes
// nothing.
void lead(BattleArmy& men, const std::string& boss) {
  const auto& kinds = unitData.rows();
  const auto kind = std::ranges::find(kinds, boss, &UnitRow::name);
  if (kind == kinds.end() || men.units.empty()) return;
  U10510AtkUnits leader = men.units.front();
  leader.baseId = static_cast<uint32_t>(kind->heroId), leader.name = boss;
  leader.subTroop = static_cast<uint32_t>(kind->baseArmyType);
  // Summed before he joins them: three men of 100 each give him 300.
  leader.hpMax = men.troops(), leader.atk *= 2;
  constexpr int front = 3, before = 4;
  // Both places count as taken from the start, together with those of all the men, so whoever must
  // move lands neither there nor on a comrade. The leader gets place 3, and place 4 stays empty.
  std::vector<int> taken{front, before};
  for (const U10510AtkUnits& unit : men.units) taken.push_back(unit.posIdx);
  for (U10510AtkUnits& unit : men.units) {
    if (unit.posIdx == front || unit.posIdx == before)
      unit = placed(unit, unit.id, DEFEND_SIDE, placeFor(ArmyType::MACHINE, taken));
  }
  men.units.push_back(placed(leader, firstEnemy + static_cast<uint32_t>(men.units.size()), DEFEND_SIDE, front));
}

BattleArmy onSide(uint32_t group, BattleArmy army) {
  uint32_t id = group == ATTACK_SIDE ? firstOwn : firstEnemy;
  // The places stay, but ids and cells are those of the new side; hit points, type and fury start
  // anew.
  for (U10510AtkUnits& unit : army.units) unit = placed(unit, id++, group, unit.posIdx);
  return army;
}

// The same seed draws the same army again, as long as the tables and the library's shuffle are the
// same.
BattleArmy wildArmy(double strength, int count, uint32_t seed, int level, int leader) {
  std::mt19937 dice(seed);
  std::vector<const BaseGoodsItem*> heroes;
  for (const BaseGoodsItem& card : goodsData.rows()) {
    if (card.goodsType == ItemType::HERO && card.baseArmyType && unitData.find(card.baseId)) heroes.push_back(&card);
  }
  std::ranges::shuffle(heroes, dice);
  // After the shuffle and before the cut: the leader comes first and can't be dropped, while the
  // others keep their drawn order. If no card has his id, nothing moves.
  std::ranges::stable_partition(heroes, [leader](const BaseGoodsItem* hero) { return hero->baseId == leader; });
  // A count of 0 gives one hero and 20 gives eight, or fewer if the tables have no more.
  heroes.resize(std::min<size_t>(heroes.size(), std::clamp(count, 1, 8)));
  return enemyArmy("黄巾军", heroes, strength, level);
}

}  // namespace standin
