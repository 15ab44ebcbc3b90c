#include "game/tables/BattleCodes.h"

const char* ArmyType::getByArmyName(int code) {
  constexpr const char* names[] = {"", "刀兵", "枪兵", "弓兵", "骑兵", "策士", "医者", "器械"};
  return code >= KNIFE && code <= MACHINE ? names[code] : "";
}
