/*
 * Turns the points into a dense list of marks that know how far along the way they lie; at() then
 * finds a place by distance walked, which gives the even pace. Each pair of neighbouring points is
 * joined by a cubic piece, and two pieces share one direction where they meet.
 */
#include "runtime/motion/Curve.h"

namespace {
constexpr int marksApiece = 24;  // fine enough that an arc across the screen looks round

float distance(Point a, Point b) { return std::hypot(b.x - a.x, b.y - a.y); }

// The direction at `b`, per unit of way: that of the circle through the three points, nearly.
Point directionAt(Point a, Point b, Point c) {
  const float before = distance(a, b), after = distance(b, c), all = before + after;
  // Each stretch's unit direction is weighed by the length of the other: with lengths 1 and 3, the
  // shorter one counts 3/4 and the longer 1/4.
  return (b - a) * (after / before / all) + (c - b) * (before / after / all);
}
}  // namespace

Curve::Curve(const std::vector<Point>& through) {
  std::vector<Point> points;
  for (const Point p : through) {
    // Equal neighbours would make a length of 0, by which the code below divides.
    if (points.empty() || !(points.back() == p)) points.push_back(p);
  }
  if (points.empty()) points.emplace_back();
  marks_.push_back({points[0], 0});
  for (size_t i = 0; i + 1 < points.size(); ++i) {
    const Point from = points[i], to = points[i + 1];
    const float length = distance(from, to);
    const Point straight = (to - from) * (1 / length);
    const Point leaving = (i > 0 ? directionAt(points[i - 1], from, to) : straight) * length;
    const Point arriving = (i + 2 < points.size() ? directionAt(from, to, points[i + 2]) : straight) * length;
    for (int step = 1; step < marksApiece; ++step) {
      const float t = static_cast<float>(step) / marksApiece, s = 1 - t;
      walkTo(from * (s * s * (1 + 2 * t)) + leaving * (t * s * s) - arriving * (t * t * s) + to * (t * t * (3 - 2 * t)));
    }
    walkTo(to);
  }
}

void Curve::walkTo(Point next) {
  const float step = distance(marks_.back().at, next);
  // A step of 0 adds no mark, since at() divides by the gap between two marks.
  if (step > 0) marks_.push_back({next, marks_.back().walked + step});
}

Point Curve::at(double share) const {
  if (marks_.size() == 1) return marks_[0].at;
  const double walked = share * marks_.back().walked;
  // The search runs from the second mark up to the last, so there is a mark before `next`, and a
  // share outside 0 to 1 extends the stretch at that end. With marks at 0, 10 and 30, a share of
  // 0.5 means 15 walked, so t is 0.25 between the last two.
  const auto next = std::ranges::lower_bound(marks_.begin() + 1, marks_.end() - 1, walked, {}, &Mark::walked);
  const Mark &a = next[-1], &b = *next;
  const float t = static_cast<float>((walked - a.walked) / (b.walked - a.walked));
  return {std::lerp(a.at.x, b.at.x, t), std::lerp(a.at.y, b.at.y, t)};
}
