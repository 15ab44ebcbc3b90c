#pragma once
#include <vector>

#include "runtime/core/Geometry.h"

// A smooth way through points, walked at an even pace.
class Curve {
 public:
  explicit Curve(const std::vector<Point>& through);
  Point at(double share) const;  // 0 is the first point, 1 the last; beyond them it goes on straight

 private:
  struct Mark {
    Point at;
    double walked;
  };
  void walkTo(Point next);
  std::vector<Mark> marks_;
};
