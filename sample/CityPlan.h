#pragma once

// Where things stand on the picture of the city. Its blocks lie on a slanted grid with streets between them: `across` counts to
// the lower right, `deep` to the lower left.
namespace CityPlan {
constexpr int width = 1138, height = 768;
constexpr double left = 569, top = 250;  // the middle of the first block
constexpr double pitch = 175;            // from block to block
constexpr double outside = -122;         // where the city's far walls stand

struct Place {
  int x, y;
};
constexpr Place place(double across, double deep, int dx = 0, int dy = 0) {
  return {static_cast<int>(left + (across - deep) * pitch) + dx, static_cast<int>(top + (across + deep) * pitch / 2) + dy};
}

// A building by its kind: its block, and its picture's size.
struct Site {
  int building;
  double across, deep;
  int width, height;
  constexpr Place corner() const { return place(across, deep, -width / 2, width / 4 + 4 - height); }  // the picture's upper left
};
constexpr Site sites[] = {
    {101, 0, 0, 231, 172}, {104, 0, 1, 205, 155}, {105, 1, 0, 190, 152}, {200, 0, 2, 146, 103}, {100, 1, 1, 191, 166},
    {300, 2, 0, 154, 116}, {120, 1, 2, 171, 123}, {106, 2, 1, 221, 189}, {130, 2, 2, 129, 103},
};

// A moving ornament: its frames, how long each stays, and its middle.
struct Ornament {
  const char* frames;
  int milliseconds;
  Place middle;
};
constexpr Ornament ornaments[] = {
    {"banner_", 90, {585, 22}},  {"banner_", 90, {368, 148}}, {"banner_", 90, {800, 148}}, {"banner_", 90, {972, 236}},
    {"smoke_", 140, {900, 560}}, {"smoke_", 140, {62, 500}},  {"smoke_", 140, {722, 640}}, {"boat_", 160, {292, 622}},
    {"crane_", 110, {250, 128}}, {"crane_", 130, {900, 100}}, {"petal_", 110, {440, 640}}, {"petal_", 110, {832, 570}},
    {"petal_", 110, {140, 436}},
};

// A walk along a street; its ends are where the walker's picture has its upper left corner.
struct Walk {
  double fromAcross, fromDeep, toAcross, toDeep;
  constexpr Place start() const { return place(fromAcross, fromDeep, -18, -43); }
  constexpr Place end() const { return place(toAcross, toDeep, -18, -43); }
};
constexpr Walk walks[] = {
    {0.5, -0.4, 0.5, 2.4},   {1.5, -0.4, 1.5, 2.3},  {-0.4, 0.5, 2.4, 0.5},  {-0.3, 1.5, 2.4, 1.5},
    {0.46, 2.46, 2.5, 2.46}, {2.5, 0.4, 2.5, 2.5},   {0.46, 1.5, 0.46, 3.4}, {1.46, 0.5, 1.46, -0.5},
    {1.5, 1.46, 3.3, 1.46},  {-0.5, 0.5, -0.5, 2.4}, {0.5, 0.54, 2.3, 0.54}, {1.54, 2.4, 1.54, 0.6},
};
}  // namespace CityPlan
