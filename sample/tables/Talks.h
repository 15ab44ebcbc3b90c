#pragma once
#include <span>
#include <vector>

#include "sample/art/Portrait.h"

// What heroes say in the stories of the campaign. Apart from the tables, for the pictures need it too.
namespace World {

enum Side { left = 1, right = 2 };
struct Line {
  const char* hero;
  Side side;
  Mood mood;
  const char* text;
};
struct Scene {
  int id;
  std::vector<Line> lines;
};
std::span<const Scene> scenes();
std::vector<int> speakers();  // ids of heroes

}  // namespace World
