#pragma once
#include <vector>

#include "runtime/core/Geometry.h"

// Where things stand on the alliance war's map, for the picture and for the tables. A river parts the two sides, west and east.
namespace WarPlan {
constexpr int width = 1138, height = 768;

// Its marker takes 154 × 113 from the upper left corner, with the plate and what is bought for it.
struct City {
  int id;
  const char *name, *kind;  // capital, town, pass, harbour or depot
  int realm;                // who has it at first: 1 attackers, 2 defenders
  int x, y;
  constexpr Point foot() const { return {static_cast<float>(x) + 77, static_cast<float>(y) + 58}; }  // where its roads meet
};
constexpr City cities[] = {
    {1, "成都", "capital", 1, 16, 532}, {2, "剑阁", "pass", 1, 22, 384},      {3, "汉中", "town", 1, 212, 290},
    {4, "江州", "depot", 1, 206, 470},  {5, "白帝", "pass", 1, 384, 392},     {6, "南郡", "harbour", 1, 386, 556},
    {7, "长安", "town", 1, 276, 124},   {8, "江陵", "harbour", 2, 606, 524},  {9, "邺城", "capital", 2, 964, 250},
    {10, "许昌", "town", 2, 778, 190},  {11, "洛阳", "town", 2, 590, 112},    {12, "虎牢", "pass", 2, 784, 344},
    {13, "襄阳", "depot", 2, 606, 300}, {14, "合肥", "harbour", 2, 778, 502}, {15, "寿春", "depot", 2, 964, 412},
};
constexpr int bases[] = {1, 9};

struct Road {
  int from, to;
  Point bend;  // on its way; three of them cross the river there
};
constexpr Road roads[] = {
    {1, 2, {104, 510}},   {1, 4, {200, 574}},   {2, 3, {190, 388}},  {3, 7, {330, 270}},   {3, 5, {390, 380}},
    {4, 5, {374, 490}},   {4, 6, {362, 572}},   {7, 11, {510, 168}}, {5, 13, {572, 408}},  {6, 8, {574, 596}},
    {9, 10, {946, 276}},  {9, 15, {1046, 402}}, {9, 12, {952, 356}}, {10, 11, {760, 196}}, {10, 12, {850, 326}},
    {12, 13, {770, 386}}, {11, 13, {676, 276}}, {13, 8, {690, 468}}, {8, 14, {770, 590}},  {14, 15, {950, 524}},
    {12, 14, {872, 480}},
};

constexpr const City& city(int id) { return cities[id - 1]; }

// Points at even distances, from the edge of one city to that of the other: dots lie on them, and armies walk from one to the
// next.
inline std::vector<Point> way(const Road& road, float step = 22) {
  const Point from = city(road.from).foot(), to = city(road.to).foot();
  const auto outside = [](Point p, Point foot) { return std::hypot((p.x - foot.x) / 62, (p.y - foot.y) / 44) > 1; };
  std::vector<Point> points;
  Point last = from;
  constexpr int pieces = 400;
  for (int i = 0; i <= pieces; ++i) {  // a curve that touches its bend half-way
    const float t = static_cast<float>(i) / pieces, u = 1 - t;
    const Point pull = road.bend * 2 - (from + to) * 0.5f, p = from * (u * u) + pull * (2 * u * t) + to * (t * t);
    if (std::hypot(p.x - last.x, p.y - last.y) < step) continue;
    last = p;
    if (outside(p, from) && outside(p, to)) points.push_back({std::round(p.x), std::round(p.y)});
  }
  return points;
}
}  // namespace WarPlan
