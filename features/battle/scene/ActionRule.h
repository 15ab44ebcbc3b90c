#pragma once
#include "game/tables/BattleCodes.h"
#include "runtime/core/Time.h"

// Which pictures of a unit's atlas show a state in a direction. Those that look left are the right ones mirrored.
struct ActionVo {
  DirectionType direction;  // that the pictures are drawn for
  Milliseconds delay;       // of one of them
  int startFrame, endFrame;
  bool mirrored;
};

namespace ActionRule {
ActionVo getActionVo(StateType state, DirectionType direction);
double getAttackSpeed(int armyType);  // heavy troops are slower
}  // namespace ActionRule

// How a skill's effect follows the unit on which it plays.
namespace RotationType {
enum { NOT, SCALE, ROTATION };
float getScaleValue(DirectionType direction);
float getRotationValue(DirectionType direction);  // radians
}  // namespace RotationType
