#pragma once
#include <cstdint>

// The numbers by which the server and the tables speak of a battle.

enum BelongType { ATTACK_SIDE = 1, DEFEND_SIDE, OTHER_SIDE };  // the attacker is shown as the own side

enum class StateType { STAND = 1, RUN, ATTACK, BEATTACK, DEFENSE };

// The `mod` of a step.
namespace AttackType {
enum { ATTACK = 0, DEFEND = 1, MOVE = 2, REPLY = 4, PASSIVE_SKILL = 5 };
}

namespace UnitType {
enum { FIGHT = 1, ALLIANCE = 7, BOSS = 8 };
}

// As the grid's axes run: on the screen UP looks up-right, LEFT_UP straight up.
enum class DirectionType { LEFT_UP = 1, LEFT_DOWN, LEFT, RIGHT_UP, RIGHT_DOWN, RIGHT, UP, DOWN };

namespace ArmyType {
enum { KNIFE = 1, SPEAR, BOW, RIDE, WIZARD, DOCTOR, MACHINE };
const char* getByArmyName(int code);
}  // namespace ArmyType

namespace BattleSkillType {
enum { FURY = 1, PASSIVE, EFFECT, PLAIN, COUNTER, DOUBLE_HIT };
const char* getSkillTypeName(int type);  // "" for any other
}  // namespace BattleSkillType

// Whether an attack of this kind hits a cell that lies so many columns and rows away.
bool attackReaches(int attackType, int columns, int rows);

namespace BoostType {
enum { BOOST_NO, BOOST_CLAN, BOOST_STORY };
}
