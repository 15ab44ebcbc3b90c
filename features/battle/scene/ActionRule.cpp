#include "features/battle/scene/ActionRule.h"

#include <numbers>

namespace {
using enum DirectionType;

// But for attacks, four pictures serve the eight directions.
DirectionType quarter(DirectionType direction) {
  switch (direction) {
    case LEFT_UP: return UP;
    case RIGHT_UP: return RIGHT;
    case LEFT_DOWN: return LEFT;
    case RIGHT_DOWN: return DOWN;
    default: return direction;
  }
}

int firstAttackFrame(DirectionType direction) {
  switch (direction) {
    case LEFT_UP: return 7;
    case UP:
    case LEFT: return 15;
    case RIGHT_UP:
    case LEFT_DOWN: return 23;
    case RIGHT_DOWN: return 39;
    default: return 31;
  }
}
}  // namespace

ActionVo ActionRule::getActionVo(StateType state, DirectionType direction) {
  if (state == StateType::ATTACK) {
    const int first = firstAttackFrame(direction);
    return {direction, 220, first, first + 7, direction == LEFT || direction == LEFT_DOWN || direction == DOWN};
  }
  const DirectionType seen = quarter(direction);
  const bool fromFront = seen == RIGHT || seen == DOWN, mirrored = seen == LEFT || seen == DOWN;
  const auto action = [&](double delay, int first, int count) {
    const int start = first + fromFront * count;
    return ActionVo{seen, delay, start, start + count - 1, mirrored};
  };
  switch (state) {
    case StateType::RUN: return action(1000, 5, 1);
    case StateType::BEATTACK: return action(700, 47, 2);
    case StateType::DEFENSE: return action(500, 51, 1);
    default: return action(800, 1, 2);
  }
}

double ActionRule::getAttackSpeed(int armyType) {
  switch (armyType) {
    case ArmyType::KNIFE:
    case ArmyType::BOW:
    case ArmyType::WIZARD:
    case ArmyType::DOCTOR: return 1.3;
    case ArmyType::MACHINE: return 1.6;
    default: return 1;
  }
}

float RotationType::getScaleValue(DirectionType direction) {
  return direction == RIGHT_UP || direction == RIGHT_DOWN || direction == RIGHT || direction == UP ? -1 : 1;
}

float RotationType::getRotationValue(DirectionType direction) {
  constexpr float degrees[] = {0, -63, -155, -126, -335, -243, -306, 0, -180};
  return (degrees[static_cast<int>(direction)] - 180) * std::numbers::pi_v<float> / 180;
}
