#pragma once
#include <array>
#include <cmath>

// How the sample world's numbers grow.
namespace Curves {
constexpr int levels = 150, refines = 15, advances = 10, stars = 10;
constexpr int qualities = 5;

struct Curve {
  double base, each, square = 0;
  double at(double level) const { return base + each * level + square * level * level; }
  int whole(double level) const { return static_cast<int>(std::lround(at(level))); }
};

// Experience that takes a hero from level 1 to this one, and what he gives to the one who devours him.
inline double heroExp(int quality, int level) { return (level - 1) * (level + 10) * (1 + 0.2 * quality); }
inline int devoured(int quality, int level) {
  constexpr int own[] = {0, 8, 20, 50, 120, 300};
  return own[quality] + static_cast<int>(0.8 * heroExp(quality, level));
}

// Silver for the next level of a piece of equipment, and for all levels up to one.
inline int strengthen(int quality, int level) { return static_cast<int>(Curve{120, 45, 1.2}.at(level) * (0.6 + 0.2 * quality)); }
inline int strengthened(int quality, int level) {
  int sum = 0;
  for (int i = 1; i < level; ++i) sum += strengthen(quality, i);
  return sum;
}
inline int refine(int quality, int level) { return static_cast<int>(Curve{500, 400, 120}.at(level) * quality / 3); }
inline int refineCopies(int level) { return 1 + level / 5; }
// A treasure gathers experience as heroes do; what it is worth to the one that swallows it:
inline int swallowed(int quality, int level) { return static_cast<int>(heroExp(quality, level)); }
inline int treasureWorth(int quality, int level) {
  constexpr int fresh[] = {0, 5, 12, 30, 90, 240};
  return fresh[quality] + swallowed(quality, level) * 4 / 5;
}
inline int advanceTokens(int quality, int level) { return (level + 1) * quality; }  // for the next advance
constexpr int advanceSkill(int level) { return 800 + level; }                       // learnt at every third
inline int starCopies(int level) { return level < 5 ? 3 : 4; }                      // for the next star
inline int starSouls(int quality, int level) { return 20 * (level + 1) * (quality - 2); }

// Troops are numbered by their family, 1 to 7, and what they rose to: 1, 10, 110 or 120, 111 or 121.
constexpr int troopKinds[] = {0, 10, 110, 111, 120, 121};
constexpr int families = 7;
constexpr int troopId(int family, int kind) { return kind == 0 ? family : kind == 10 ? 10 * family : 100 * family + kind % 100; }
constexpr int tier(int kind) { return kind < 10 ? 0 : kind < 100 ? 1 : kind % 10 ? 3 : 2; }
inline int troopTokens(int tier) { return 20 * tier; }  // to rise to it
}  // namespace Curves
