/*
 * Paints the map of the city on one canvas, from the ground up. Earth is computed pixel by pixel,
 * the hills are blended into its upper rows, and country, haze, lake and building sites follow.
 * Walls, homes and street trees are collected in a Scene as closures with a depth, then run from
 * far to near so that near things cover far ones. Positions are ground coordinates, across and
 * deep, which a View turns into picture points. The colour grading comes last because it reworks
 * the finished pixels.
 */
#include "sample/art/Landscape.h"

#include "sample/CityPlan.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"
#include "sample/art/Yard.h"

namespace {
using namespace CityPlan;
using yard::Leaves;

constexpr Colour haze = 0xF6DDB8, paving = 0xDEC79C, soil = 0xC9B183, lawn = 0xA9B368, meadow = 0x98A85A, far = 0xC9C08C;

// How far a place lies inside the block around it: below 0 it is a street.
double intoBlock(double across, double deep) {
  // Blocks are centred on multiples of pitch. In a block's centre this gives pitch / 2 - 15,
  // halfway between two centres -15, so streets are 30 wide. The smaller of both directions
  // counts: a street in either one is a street.
  const auto edge = [](double v) { return pitch / 2 - 15 - std::abs(v - std::round(v / pitch) * pitch); };
  return std::min(edge(across), edge(deep));
}

// Turns a picture point back into ground at height 0. With x 20 right of left and y 30 below top,
// across is 40 and deep 20; their difference gives x again, half their sum y.
View::Spot onGround(double x, double y) { return {y - top + (x - left) / 2, y - top - (x - left) / 2}; }

Colour groundAt(double x, double y) {
  const auto [across, deep, up] = onGround(x, y);
  const double broad = cloud(x / 120, y / 60, 3, 5), fine = cloud(x / 9, y / 5, 2, 9) - 0.5;
  const double inside = std::min(across, deep) - outside;
  // Beyond either wall there is only countryside, which pales into the haze towards the top of the
  // picture.
  if (inside < 0) {
    const double near = smooth(70, 330, y);
    return mix(mix(far, mix(meadow, 0x7E9A50, smooth(0.35, 0.7, broad)), near), haze, (1 - near) * 0.25);
  }
  // The broad noise shifts the border between street and block, so that it looks worn and not
  // ruled.
  const double block = intoBlock(across, deep) + (broad - 0.5) * 7;
  const Colour street = mix(paving, silk::white, 0.12 + fine * 0.22),
               ground = mix(mix(soil, lawn, smooth(0.32, 0.62, broad) * 0.75 + 0.2), ink::soft, fine * 0.12 + 0.02);
  // A darker seam grows along the street's edge before the block's own ground takes over, from
  // -1.5 to 3.
  return mix(mix(street, 0x8A7A58, smooth(-3.5, 0, block) * 0.45), ground, smooth(-1.5, 3, block));
}

void ground(Canvas& c) {
  // Rows above 60 can be left out: horizon replaces everything down to row 84.
  for (int y = 60; y < c.height(); ++y) {
    uint32_t* line = c.row(y);
    for (int x = 0; x < c.width(); ++x) line[x] = packed(groundAt(x, y));
  }
}

void skyline(Canvas& c) {
  sky(c, 0x9CC4D4, 0xE8DCC0, haze, 90);
  mountains(c, {84, 100, 120, 0x9CB4BC, haze, 80, 12});
  drift(c, 74, 22, Colour(0xFFF0D0, 0.7), 5);
  mountains(c, {104, 76, 150, 0x6E937E, 0xD8CC98, 66, 31});
}

// Everything upright, from the far end of the ground to the near one.
class Scene {
 public:
  // The closure runs only in draw, so whatever it holds by reference must live until then. Callers
  // copy their values and refer only to the view, which outlives the scene's drawing.
  void add(double depth, std::function<void()> draw) { things_.emplace_back(depth, std::move(draw)); }
  void draw() {
    // Stable, so things of equal depth keep the order in which they were added. The corner tower
    // relies on it: it has the depth of the first wall parts and is added after them.
    std::ranges::stable_sort(things_, {}, [](const auto& thing) { return thing.first; });
    for (const auto& thing : things_) thing.second();
  }

 private:
  std::vector<std::pair<double, std::function<void()>>> things_;
};

// One of the two far walls: `right` runs to the lower right, the other to the lower left.
struct Rampart {
  const View& v;
  bool right;
  static constexpr double high = 25, thick = 13, step = 40;

  // Swaps across and deep for the left wall, so that both walls share the code below. The face
  // towards the city lies at outside + inwards.
  Room room(double from, double length, double inwards, double deep, double up, double tall) const {
    return right ? Room{from, outside - deep + inwards, length, deep, up, tall}
                 : Room{outside - deep + inwards, from, deep, length, up, tall};
  }
  View::Spot spot(double along, double up) const {
    return right ? View::Spot{along, outside, up} : View::Spot{outside, along, up};
  }

  void part(double from) const {
    block(v, room(from, step, 0, thick, 0, high), stone);
    // Merlons are only 3 deep and stand on the wall's city side.
    for (double merlon = 3; merlon < step; merlon += 9)
      block(v, room(from + merlon, 5, 0, 3, high, 5), mix(stone, silk::white, 0.15));
    for (double z = 6; z < high; z += 6)
      v.to.lines({v.at(spot(from, z)), v.at(spot(from + step, z))}, false).stroke(Colour(0x4A3E34, 0.22), 0.8);
  }
  void gate(double at) const {
    // The gatehouse is 24 deep against the wall's 13, so it stands out by 5 towards the city and 6
    // behind.
    block(v, room(at - 17, 34, 5, 24, 0, high + 4), stone);
    const auto arch = [&] { v.to.box(10, -18, 14, 18, 7).fill(0x3A2420).stroke(mix(stone, silk::white, 0.3), 1.6); };
    // Either wall is measured from its left end in the picture: at - 17 on one, at + 17 on the
    // other. The offset 5 matches the gatehouse's face.
    right ? v.leftWall({at - 17, outside + 5}, arch) : v.rightWall({outside + 5, at + 17}, arch);
    pavilion(v, room(at - 15, 30, 3, 20, high + 4, 11), dressed(0x4A86A0, 1), 1);
  }
  static constexpr Colour stone = 0xB8A68C;
};

void cityWall(Scene& scene, const View& v) {
  for (const bool right : {true, false}) {
    const Rampart rampart{v, right};
    for (double from = outside; from < 900; from += Rampart::step) scene.add(from + outside, [=] { rampart.part(from); });
    // Halves of pitch are the middles of the streets, as in intoBlock.
    for (const double at : {pitch / 2, pitch * 1.5, pitch * 2.5})
      scene.add(at + outside, [=] { rampart.gate(at); });  // at each street's end
  }
  scene.add(2 * outside, [&v] {
    block(v, {outside - 22, outside - 22, 30, 30, 0, 33}, Rampart::stone);
    pavilion(v, {outside - 20, outside - 20, 26, 26, 33, 13}, dressed(0xC8452B, 2), 2);
  });
}

// Must stay in step with lake, which paints around the same point; homes and street trees ask here
// to keep off the water.
bool isLake(double across, double deep) { return std::abs(across - pitch) < 84 && std::abs(deep - 3 * pitch) < 84; }

void home(const View& v, double across, double deep, uint32_t seed) {
  Dice dice(seed);
  const double width = dice.between(26, 36), length = dice.between(20, 27);
  const int storeys = dice.unit() < 0.14 ? 2 : 1;
  // Roughly 30 of 100 homes are thatched, 14 dressed and 56 plainly tiled, since the second throw
  // happens only if the first fails.
  const Style style = dice.unit() < 0.3 ? thatched : dice.unit() < 0.2 ? dressed(0x4A86A0, 1) : plainTiles;
  const Room room{across - width / 2, deep - length / 2, width, length, 0, dice.between(10, 13)};
  groundShadow(v, room);
  pavilion(v, room, style, storeys);
}

// Where no great building stands people live: their homes stand close, with trees between them.
void quarters(Scene& scene, const View& v) {
  for (int plot = 0; plot < 15 * 15; ++plot) {
    const int i = plot / 15, j = plot % 15;
    // Each block holds 3 × 3 plots, 45 apart. For i 10 and j 4 that is block 3 by 1, middle plot:
    // across 3 * pitch, deep pitch.
    const double across = (i / 3) * pitch + (i % 3 - 1) * 45.0, deep = (j / 3) * pitch + (j % 3 - 1) * 45.0;
    // The first three blocks each way are left to the great buildings.
    if ((i < 9 && j < 9) || isLake(across, deep)) continue;
    const auto seed = static_cast<uint32_t>(i * 43 + j * 19 + 4);
    scene.add(across + deep, [=, &v] {
      seed % 4 ? home(v, across, deep, seed)
               : yard::tree(v, {across, deep}, 24, seed % 8 ? Leaves::green : Leaves::blossom, seed);
    });
  }
}

void avenues(Scene& scene, const View& v) {
  for (int street = 0; street < 5; ++street)
    for (double along = outside + 26; along < 800; along += 43) {
      // Trees stand 21 from the street's middle, 6 inside the block. remainder gives the signed
      // distance to the nearest crossing street, and spots closer than 24 stay free.
      const double beside = (street + 0.5) * pitch - 21, crossing = std::remainder(along - pitch / 2, pitch);
      if (std::abs(crossing) < 24) continue;
      const auto seed = static_cast<uint32_t>(street * 100 + along - outside);
      const Leaves leaves = seed % 5 == 0 ? Leaves::blossom : seed % 4 == 0 ? Leaves::dark : Leaves::green;
      // Swapping the coordinates plants both directions of streets in one pass.
      for (const View::Spot& s : {View::Spot{beside, along}, View::Spot{along, beside}})
        if (!isLake(s.across, s.deep))
          scene.add(s.across + s.deep, [=, &v] { yard::tree(v, s, 13 + seed * 7 % 9, leaves, seed); });
    }
}

// Where a building will rise: trodden earth within pegs and rope, and what the builders have brought. It covers them later.
class BuildingSite {
 public:
  BuildingSite(const View& map, const Site& site)
      : v_(map.from({site.across * pitch, site.deep * pitch})), half_(site.width * 0.2), seed_(site.building) {}
  void draw() const {
    earth(1.16, mix(soil, 0xA88858, 0.45).alpha(0.55)), earth(1, mix(soil, 0x9A7648, 0.62).alpha(0.9));
    timber();
    seed_ % 3 ? yard::crates(v_, {half_ * 0.25, -half_ * 0.55}, 2) : yard::sacks(v_, {half_ * 0.25, -half_ * 0.55}, 3);
    cart({-half_ * 0.1, half_ * 0.3});
    rope();
  }

 private:
  void earth(double share, const Colour& colour) const {
    std::vector<Point> rim;
    for (int i = 0; i < 24; ++i) {
      // 1 on the axes and 1.41 on the diagonals would trace a square; the cap at 1.24 rounds its
      // corners, and the noise roughens the rim.
      const double angle = i * 0.2618, square = 1 / std::max(std::abs(std::cos(angle)), std::abs(std::sin(angle)));
      const double reach = half_ * share * std::min(square, 1.24) * (0.97 + 0.1 * lattice(i, seed_, 3));
      rim.push_back(v_.at({std::cos(angle) * reach, std::sin(angle) * reach}));
    }
    v_.to.curve(rim).fill(colour);
  }
  void rope() const {
    // The first corner is repeated at the end so that eight stretches close the rope. Each hangs
    // from height 6 to 3.5 in its middle and sets only its first peg.
    constexpr double corners[][2] = {{-1, -1}, {0, -1}, {1, -1}, {1, 0}, {1, 1}, {0, 1}, {-1, 1}, {-1, 0}, {-1, -1}};
    const double reach = half_ * 0.92;
    for (int i = 0; i < 8; ++i) {
      const auto [a, d] = corners[i];
      const auto [b, e] = corners[i + 1];
      v_.to
          .curve({v_.at({a * reach, d * reach, 6}), v_.at({(a + b) / 2 * reach, (d + e) / 2 * reach, 3.5}),
                  v_.at({b * reach, e * reach, 6})},
                 false)
          .stroke(0xF4E2B0, 1);
      v_.to.lines({v_.at({a * reach, d * reach}), v_.at({a * reach, d * reach, 8})}, false)
          .stroke(0x5A3A22, 3)
          .stroke(0xB8854C, 1.8);
    }
  }
  void timber() const {
    const double length = half_ * 0.95;
    // Three beams below, two in the gaps on top; the lower ones must come first.
    for (const auto& [deep, up] : std::initializer_list<std::pair<double, double>>{{0, 0}, {5, 0}, {10, 0}, {2.5, 4}, {7.5, 4}})
      block(v_, {-half_ * 0.75, -half_ * 0.7 + deep, length, 4, up, 4}, mix(0xB8854C, silk::sand, up ? 0.35 : 0.15));
  }
  void cart(const View::Spot& s) const {
    const View w = v_.from(s);
    block(w, {0, 0, 20, 11, 5, 5}, 0xA8703C);
    w.to.lines({w.at({20, 2, 6}), w.at({32, 2, 2})}, false)
        .lines({w.at({20, 9, 6}), w.at({32, 9, 2})}, false)
        .stroke(0x5A3A22, 2.6)
        .stroke(0xC08A4E, 1.4);
    const Point hub = w.at({9, 12, 5});
    w.to.oval(hub.x, hub.y, 4.6, 5.6).fill(0x6A4426).stroke(0x2A1A12, 1).oval(hub.x, hub.y, 1.5, 1.8).fill(0xD8A868);
  }

  const View v_;
  const double half_;
  const int seed_;
};

void lotus(Canvas& c, float x, float y, bool flower) {
  c.oval(x, y, 8, 3.8).fill(slanted(0x9CC070, 0x4E8048));
  c.lines({{x, y}, {x + 8, y - 1.6f}, {x + 8, y + 1.2f}}).fill(0x6FB0B4);
  if (flower) c.disc(x - 2, y - 3, 2.8).fill(down(0xFFE0E8, 0xF08AA4));
}

void water(Canvas& c, Point middle) {
  // Sets the shore's path and returns the canvas, so that each caller adds its own fill. Wider
  // shores go first: sand, bank, then water.
  const auto shore = [&](double grow) -> Canvas& {
    std::vector<Point> rim;
    for (int i = 0; i < 14; ++i) {
      const double a = i * 0.449, r = 1 + 0.09 * std::sin(i * 2.3);
      rim.push_back(middle + Point{static_cast<float>(std::cos(a) * (116 + grow) * r),
                                   static_cast<float>(std::sin(a) * (52 + grow * 0.6) * r)});
    }
    return c.curve(rim);
  };
  shore(10).fill(0xE8D8A6), shore(3).fill(0x84845A);
  shore(0).fill(Paint(Paint::linear, {{0, 0xCDE6D2}, {0.45, 0x84BFBC}, {1, 0x4E929E}}, 60));
  for (int i = 0; i < 18; ++i) {
    // The remainders scatter the ripples without dice, within 84 to either side of the middle.
    const float x = middle.x - 84 + i * 41 % 168, y = middle.y - 30 + i * 23 % 62;
    c.brush({{x - 12, y}, {x, y - 1.4f}, {x + 12, y}}, 1.5, Colour(0xFFFFFF, 0.4), 0.2, 0.2);
  }
  for (int i = 0; i < 9; ++i)
    lotus(c, middle.x - 74 + i * 17 + i % 3 * 5, middle.y + 30 + (i * 5 % 4) * 4 - std::abs(i - 4) * 2.5f, i % 3 == 0);
  for (int i = 0; i < 4; ++i) lotus(c, middle.x + 70 + i % 2 * 14, middle.y - 14 + i * 6, i == 1);
}

// The calm place of the picture's lower left, with a pavilion over the water.
void lake(const View& v) {
  water(v.to, v.at({pitch, 3 * pitch}));
  const View island = v.from({pitch - 62, 3 * pitch + 8});
  // The zigzag walk ends under the island, so it precedes the island's block.
  v.to.lines({island.at({10, 10, 3}), island.at({10, 34, 3}), island.at({-8, 34, 3}), island.at({-8, 62, 3})}, false)
      .stroke(0x5A3A2A, 8)
      .stroke(0xD8B890, 5.4);
  block(island, {0, 0, 22, 22, -2, 5}, 0xC8BCA0);
  pavilion(island, {4, 4, 14, 14, 3, 12}, dressed(0xC8452B, 2), 1);
}

// Before the walls: a river down from the hills, roads to the gates, and groves.
void country(Canvas& c) {
  const auto road = [&](std::initializer_list<Point> way) { c.brush(way, 12, Colour(0xEAD8A8, 0.9), 0.15, 1); };
  road({{300, 92}, {262, 128}, {330, 160}, {352, 214}});
  road({{820, 92}, {850, 130}, {770, 168}, {786, 214}});
  road({{1090, 110}, {1010, 190}, {962, 300}});
  const std::initializer_list<Point> river{{180, 90}, {226, 112}, {120, 140}, {150, 186}, {60, 224}, {70, 286}, {-40, 330}};
  c.brush(river, 46, 0xD8C890, 0.1, 1).brush(river, 36, down(0xE8F0E0, 0x9CCAC8, 0x5C9EAA), 0.08, 1);
}

void groves(const View& v) {
  for (int i = 0; i < 34 * 110; ++i) {
    Dice dice(i);
    // Rows are 8 apart and shift by at most 3, so trees are already painted from far to near and
    // need no Scene.
    const double x = i % 110 * 10.6 + dice.between(-5, 5), y = 96 + i / 110 * 8 + dice.between(-3, 3);
    const View::Spot spot = onGround(x, y);
    // Keeps 40 units free before the walls and leaves clearings where the noise is low.
    if (std::min(spot.across, spot.deep) > outside - 40 || cloud(x / 75, y / 34, 2, 77) < 0.56) continue;
    const double size = 7 + 13 * smooth(90, 330, y);
    if (i % 4 == 0) yard::pine(v, spot, size * 1.5);
    else yard::tree(v, spot, size, i % 23 == 1 ? Leaves::autumn : i % 3 ? Leaves::green : Leaves::dark, i);
  }
}

// Distance: all before the walls pales towards the hills.
void air(Canvas& c) {
  // Strongest near y 114 and clear at both ends, so the box shows no edge.
  c.box(0, 70, width, 340)
      .fill(Paint(
          Paint::linear,
          {{0, Colour(0xF8E6C0, 0)}, {0.13, Colour(0xF6E2BC, 0.6)}, {0.5, Colour(0xF0DCB0, 0.32)}, {1, Colour(0xF0DCB0, 0)}}));
}

// An afternoon's warmth over everything: a little more colour and contrast.
void sunlight(Canvas& c) {
  light(c, 150, -80, 1000, 0xFFD080, 0.3);
  for (int y = 0; y < c.height(); ++y) {
    uint32_t* line = c.row(y);
    for (int x = 0; x < c.width(); ++x) {
      const double r = (line[x] >> 16 & 255) / 255.0, g = (line[x] >> 8 & 255) / 255.0, b = (line[x] & 255) / 255.0,
                   grey = 0.3 * r + 0.59 * g + 0.11 * b;
      // Colours move away from their grey by 1.22, contrast grows by 1.1 around the middle, and
      // the gains warm the tone: a grey of 0.5 becomes about 0.49 red, 0.48 green and 0.45 blue.
      const auto graded = [&](double v, double gain) { return (0.5 + (grey + (v - grey) * 1.22 - 0.5) * 1.1) * gain - 0.015; };
      Colour out;
      out.r = graded(r, 1.015), out.g = graded(g, 0.985), out.b = graded(b, 0.93);
      line[x] = packed(out);
    }
  }
}

// The hills sink into the ground's haze.
void horizon(Canvas& c) {
  // The hills get a canvas of their own because they are blended with ground already painted; c
  // needs at least 130 rows.
  Canvas above(c.width(), 130);
  skyline(above);
  for (int y = 0; y < above.height(); ++y) {
    // All hills down to row 84, half at 104, all ground from 124, before the strip ends.
    const double share = 1 - smooth(84, 124, y);
    uint32_t *to = c.row(y), *from = above.row(y);
    for (int x = 0; x < c.width(); ++x) {
      uint32_t out = 0xFF000000u;
      for (int shift = 0; shift < 24; shift += 8)
        out |= static_cast<uint32_t>((from[x] >> shift & 255) * share + (to[x] >> shift & 255) * (1 - share)) << shift;
      to[x] = out;
    }
  }
}
}  // namespace

void cityMap(Canvas& c) {
  const View v{c, left, top};
  // Country follows horizon, which would wash out the roads' upper ends; the lake follows air to
  // keep its colours clear.
  ground(c), horizon(c), country(c), groves(v), air(c), lake(v);
  for (const Site& site : sites) BuildingSite(v, site).draw();
  Scene scene;
  cityWall(scene, v), avenues(scene, v), quarters(scene, v);
  scene.draw();
  sunlight(c);
}
