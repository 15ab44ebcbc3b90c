#pragma once
#include "game/tables/BattleCodes.h"

// What a fury skill does, in its row's `target` and `effect_type`. The client only shows it.
namespace SkillTarget {
enum { ONE = 1, RANK, COLUMN, AROUND, ALL, WORST, FRIENDS };  // the last two are healed: who has lost most, or everybody
constexpr bool heals(int target) { return target >= WORST; }
}  // namespace SkillTarget

// The buffs of the tables; a skill leaves one of them on whom it meets.
namespace BuffId {
enum { NONE, STRONGER, WEAKER, KEEN, SHIELDED, EXPOSED, PARRYING, DODGING, BURNING, POISONED, BOUND };
}

// A plain attack is seen and heard as what the troops strike with.
constexpr int plainAttackOf(int armyType) {
  const bool strikesOtherwise =
      armyType == ArmyType::BOW || armyType == ArmyType::RIDE || armyType == ArmyType::WIZARD || armyType == ArmyType::MACHINE;
  return strikesOtherwise ? 99990 + armyType : 99999;
}

// What fire and poison do to their bearer at the beginning of his turn.
constexpr int harmOf(int buff) { return 99980 + buff; }
