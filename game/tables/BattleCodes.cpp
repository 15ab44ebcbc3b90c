#include "game/tables/BattleCodes.h"

#include <cstdlib>

const char* ArmyType::getByArmyName(int code) {
  constexpr const char* names[] = {"", "刀兵", "枪兵", "弓兵", "骑兵", "策士", "医者", "器械"};
  return code >= KNIFE && code <= MACHINE ? names[code] : "";
}

const char* BattleSkillType::getSkillTypeName(int type) {
  constexpr const char* names[] = {"", "主动技能", "被动技能", "效果附加", "普攻", "反击", "连击"};
  return type >= FURY && type <= DOUBLE_HIT ? names[type] : "";
}

bool attackReaches(int attackType, int columns, int rows) {
  const int dx = std::abs(columns), dy = std::abs(rows), steps = dx + dy;
  switch (attackType) {
    case 11: return steps <= 1;
    case 12: return steps <= 2;
    case 21: return steps == 2;
    case 22: return steps == 3;
    case 31: return dx <= 1 && dy <= 1;
    case 41: return steps == 2 && (dx == 0 || dy == 0);
    case 51: return steps <= 2 && (dx == 0 || dy == 0);
    case 61: return steps == 2 || steps == 3;
    case 62: return steps == 3 || steps == 4;
    default: return false;
  }
}
