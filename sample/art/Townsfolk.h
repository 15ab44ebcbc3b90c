#pragma once
#include "sample/art/Canvas.h"

// People on the streets, drawn for 36 × 46.
namespace townsfolk {
enum class Kind { porter, woman, scholar, pedlar };
struct Way {
  bool right, up;
};
void walk(Canvas&, Kind kind, Way way, double step);  // step from 0 to 1 is two paces
}  // namespace townsfolk
