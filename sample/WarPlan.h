#pragma once
#include <cmath>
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
    {1, "成都", "capital", 1, 10, 468}, {2, "剑阁", "pass", 1, 169, 304},     {3, "汉中", "town", 1, 394, 282},
    {4, "江州", "depot", 1, 139, 591},  {5, "白帝", "pass", 1, 318, 448},     {6, "南郡", "harbour", 1, 350, 581},
    {7, "长安", "town", 1, 210, 147},   {8, "江陵", "harbour", 2, 588, 587},  {9, "邺城", "capital", 2, 972, 270},
    {10, "许昌", "town", 2, 836, 91},   {11, "洛阳", "town", 2, 623, 190},    {12, "虎牢", "pass", 2, 743, 289},
    {13, "襄阳", "depot", 2, 613, 412}, {14, "合肥", "harbour", 2, 778, 471}, {15, "寿春", "depot", 2, 976, 498},
};
constexpr int bases[] = {1, 9};

// An army rests by the first dot of its city's first road: there its portrait covers nothing.
struct Road {
  int from, to;
  Point bend;  // on its way; three of them cross the river there
};
constexpr Road roads[] = {
    {3, 7, {454, 287}},   {2, 3, {404, 392}},   {1, 2, {143, 413}},   {4, 5, {262, 561}},   {1, 4, {182, 562}},
    {3, 5, {475, 425}},   {4, 6, {311, 682}},   {7, 11, {584, 264}},  {10, 12, {812, 236}}, {9, 12, {918, 322}},
    {10, 11, {815, 132}}, {5, 13, {537, 537}},  {12, 13, {725, 382}}, {6, 8, {544, 610}},   {9, 10, {1010, 200}},
    {11, 13, {654, 392}}, {14, 15, {973, 500}}, {9, 15, {1066, 518}}, {13, 8, {638, 556}},  {8, 14, {803, 608}},
    {12, 14, {797, 426}},
};

constexpr const City& city(int id) { return cities[id - 1]; }

// The river's middle, from north to south.
inline float riverAt(float y) { return 566 + 26 * std::sin((y - 60) / 118) + 10 * std::sin(y / 47); }

// Points at even distances from one city's middle to the other's, on a curve that touches its bend half-way.
inline std::vector<Point> track(const Road& road, float step) {
  const Point from = city(road.from).foot(), to = city(road.to).foot(), pull = road.bend * 2 - (from + to) * 0.5f;
  std::vector<Point> points{from};
  constexpr int pieces = 400;
  for (int i = 0; i <= pieces; ++i) {
    const float t = static_cast<float>(i) / pieces, u = 1 - t;
    const Point p = from * (u * u) + pull * (2 * u * t) + to * (t * t), way = p - points.back();
    if (std::hypot(way.x, way.y) >= step) points.push_back(p);
  }
  return points;
}

// The dots' upper left corners: they begin and end beside the cities' markers. Armies walk from one to the next.
inline std::vector<Point> way(const Road& road, float step = 22) {
  constexpr float dot = 14;
  const auto outside = [](Point p, const City& city) {
    const float x = (p.x - city.foot().x) / 84, y = (p.y - city.foot().y) / 63;
    return std::pow(x, 4.f) + std::pow(y, 4.f) > 1;
  };
  std::vector<Point> points;
  for (const Point& p : track(road, step))
    if (outside(p, city(road.from)) && outside(p, city(road.to)))
      points.push_back({std::round(p.x - dot / 2), std::round(p.y - dot / 2)});
  return points;
}
}  // namespace WarPlan
