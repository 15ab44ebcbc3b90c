#pragma once
#include <vector>

#include "runtime/core/Geometry.h"
#include "runtime/core/Time.h"

// Who stands and marches where on the map of the world boss, in units of the screen. A place is the upper left corner of a
// figure's picture.
struct WorldBossPathVo {
  Point start, target;
};

struct WorldBossElementVo {
  Point place;
  int startFrame = 1, endFrame = 1;
};

namespace WorldBossRule {
inline constexpr size_t ARMY_MAX_NUM = 10;  // below it the map doesn't open without a new army
inline constexpr Seconds RUN_TIME = 3;      // a march counts as begun for so long
inline constexpr Milliseconds frameTime = 120;

WorldBossPathVo getRandomPath();
WorldBossPathVo getMainRolePath();                 // only the player's own army takes it
std::vector<WorldBossElementVo> getElementList();  // the enemy's, those in front last
}  // namespace WorldBossRule
