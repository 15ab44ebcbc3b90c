/*
 * Draws the buildings of a town, each function composing one picture from shared parts such as
 * pavilions, fences, trees and flags. Each calls terrace, which lays the ground and hands back a
 * view whose height 0 is the top of that ground, and then places its parts through this view in
 * plot coordinates. Later parts paint over earlier ones, so the order of calls decides what hides
 * what. A stage from 1 to 3 chooses style, sizes and extras; ruins alone has no stages.
 */
#include "sample/art/Town.h"

#include "sample/art/Scenery.h"
#include "sample/art/Yard.h"

namespace town {
using namespace yard;

namespace {
// A terrace of stone, or trodden earth for simpler places.
View terrace(Canvas& c, const Plot& plot, double high, const Colour& stone) {
  const View v = plot.on(c);
  // The shadow goes down first, so that the block covers the part of it that lies underneath.
  groundShadow(v, {0, 0, plot.width, plot.length, 0, high + 4});
  block(v, {0, 0, plot.width, plot.length, 0, high}, stone);
  // The hall alone passes more than 4 (6, 8 or 10), so only its terrace gets this line, 3 in from
  // the rim.
  if (high > 4)
    v.face({{3, 3, high}, {plot.width - 3, 3, high}, {plot.width - 3, plot.length - 3, high}, {3, plot.length - 3, high}})
        .stroke(mix(stone, ink::black, 0.25).alpha(0.5), 1);
  // A smaller y is higher in the picture. Taking off the height here lets callers count heights
  // from the terrace's surface.
  return {c, v.x, v.y - high};
}
constexpr Colour earth = 0xC8AA78;

// Six puffs rise 6 at a time and drift by 0, 5, 6, 11, 12 and 17, the odd ones pushed 2 further so
// that the column wavers. The radius grows from 3 to 9.5 while the opacity falls from 0.5 to 0.15;
// a ninth puff would take it below zero.
void smoke(const View& v, const Spot& s) {
  const Point p = v.at(s);
  for (int i = 0; i < 6; ++i)
    v.to.disc(p.x + i * 3 + i % 2 * 2, p.y - i * 6, 3 + i * 1.3)
        .fill(round(Colour(0xF0E8E0, 0.5 - i * 0.07), Colour(0xF0E8E0, 0)));
}
}  // namespace

void hall(Canvas& c, int stage) {
  const Style style = dressed(0xE0952C, stage);
  const View v = terrace(c, {92, 88}, 4 + 2.0 * stage, style.stone);
  tree(v, {8, 10}, 20, Leaves::dark, 3), tree(v, {82, 8}, 18, Leaves::green, 5);
  pavilion(v, {11, 7, 70, 58, 0, stage == 1 ? 23 : 19.0}, style, stage);
  // Stairs begin on the ground, so the view is lowered again by the height given to terrace above.
  // The three uses of 4 + 2 * stage must stay equal.
  stairs({c, v.x, v.y + 4 + 2.0 * stage}, {37, 88}, 20, 4 + 2.0 * stage, style.stone);
  for (const double a : {28.0, 66.0}) lampPost(v, {a, 82});
  flag(v, {8, 80}, 40, lacquer::vermilion, "汉"), flag(v, {84, 78}, 40, lacquer::vermilion, "汉");
}

void heroHall(Canvas& c, int stage) {
  const Style style = dressed(0x3A76A8, stage);
  const View v = terrace(c, {124, 94}, 4, style.stone);
  if (stage > 1) pavilion(v, {6, 8, 32, 32, 0, 16}, style, stage);
  // From stage 2 the side pavilion takes 6 to 38, so the main one moves from 22 to 42 and ends at
  // 118 on a plot 124 wide.
  pavilion(v, {stage > 1 ? 42.0 : 22.0, 8, 76, 50, 0, 22}, style, stage > 2 ? 2 : 1);
  for (const double a : {38.0, 100.0}) drum(v, {a, 76});
  flag(v, {60, 84}, 42, 0x2C5A8A, "将"), flag(v, {82, 84}, 42, 0x2C5A8A, "将");
  rack(v, {8, 86});
  tree(v, {116, 8}, 22, Leaves::green, 2);
}

void arsenal(Canvas& c, int stage) {
  const Style style = dressed(0x7A6AA8, stage);
  const View v = terrace(c, {110, 84}, 2, earth);
  pavilion(v, {8, 6, 62, 46, 0, 21}, style, stage > 1 ? 2 : 1);
  if (stage > 2) pavilion(v, {78, 6, 24, 24, 0, 14}, style, 2);
  catapult(v, {70, 46}, 0.95);
  if (stage > 1) catapult(v, {34, 62}, 0.8);
  crates(v, {8, 60}, 4), rack(v, {80, 78});
  fence(v, {2, 82}, {54, 82});
  flag(v, {104, 40}, 36, 0x5A3A8A);
}

void barracks(Canvas& c, int stage) {
  const Style style = dressed(0xB8543A, stage);
  const View v = terrace(c, {96, 84}, 2, earth);
  fence(v, {2, 2}, {94, 2}), fence(v, {2, 2}, {2, 82});
  pavilion(v, {8, 7, 42, 36, 0, 17}, style, stage);
  // Tents start at 6, 31 and 56 along the plot. A fourth would start at 81, with only 84 to stand
  // on.
  for (int i = 0; i < stage; ++i) tent(v, {56.0 + i % 2 * 2, 6.0 + i * 25}, 22, i % 2 ? Colour(0xD8C8A0) : Colour(0xC8543A));
  for (const double d : {52.0, 66.0}) target(v, {10, d});
  rack(v, {24, 74});
  flag(v, {50, 50}, 44, lacquer::red, "兵");
  // These front fences come last, to stand before all else; the space from 36 to 62 is left open
  // as the way in.
  fence(v, {94, 2}, {94, 82}), fence(v, {62, 82}, {94, 82}), fence(v, {2, 82}, {36, 82});
}

void forge(Canvas& c, int stage) {
  const Style style = dressed(0x5C5E6E, stage);
  const View v = terrace(c, {118, 92}, 2, earth);
  pavilion(v, {7, 6, 62, 50, 0, 23}, style, stage > 2 ? 2 : 1);
  // Stage 1 has one kiln, stages 2 and 3 have two, but the height goes on growing: 30, 34, 38.
  for (int i = 0; i < std::min(stage, 2); ++i) {  // kilns with a glow at their mouth
    const double a = 74.0 + i * 4, d = 10.0 + i * 34, high = 26 + stage * 4.0;
    groundShadow(v, {a, d, 24, 24, 0, high});
    // Each ring is set in by 2 on every side, so the widths are 24, 20, 16, 12 and 8. They are
    // laid from the bottom up, each on top of the last.
    for (int ring = 0; ring < 5; ++ring)
      block(v, {a + ring * 2.0, d + ring * 2.0, 24 - ring * 4.0, 24 - ring * 4.0, ring * high / 5, high / 5},
            mix(0xB0785A, 0x6A4438, ring * 0.16));
    v.leftWall({a + 6, d + 24}, [&] { c.box(0, -11, 12, 11, 6).fill(down(0xFFF0A0, 0xFF8A2A)).stroke(0x3A1A14, 1.6); });
    light(c, v.at({a + 12, d + 24, 5}).x, v.at({a + 12, d + 24, 5}).y, 26, glow::fire, 0.6);
    smoke(v, {a + 12, d + 12, high + 3});
  }
  block(v, {42, 66, 12, 9, 0, 6}, 0x6A4A34), block(v, {39, 68, 18, 5, 6, 4}, 0x8A949C);  // the anvil
  jars(v, {8, 62}, 3), crates(v, {8, 74}, 3), rack(v, {66, 86});
  brazier(v, {30, 80}, 2);
}

void alliance(Canvas& c, int stage) {
  const Style style = dressed(0x4A9468, stage);
  const View v = terrace(c, {84, 78}, 4, style.stone);
  pavilion(v, {16, 12, 52, 46, 0, 16}, style, stage > 1 ? 2 : 1);
  const Colour cloths[] = {0xC8392B, 0x2C6A9A, 0x3A8A5A, 0xD8962A};
  for (int i = 0; i < 4; ++i) flag(v, {10.0 + i * 21, 72}, 26 + stage * 2.0, cloths[i]);
  if (stage > 2) lampPost(v, {76, 20}), lampPost(v, {8, 30});
}

void ruins(Canvas& c) {
  const View v = terrace(c, {84, 78}, 3, 0x9A9082);
  const Colour wall = 0xB0A48E;
  block(v, {18, 16, 46, 4, 0, 18}, wall), block(v, {18, 20, 4, 34, 0, 11}, wall);
  block(v, {28, 30, 8, 6, 0, 3}, 0x7A7064), block(v, {44, 38, 10, 7, 0, 4}, 0x8A8072), block(v, {66, 60, 7, 7, 0, 5}, 0x7A7064);
  // The post at 24 still stands 20 high, the one at 58 is broken off at 9.
  for (const double a : {24.0, 58.0}) block(v, {a, 52, 4, 4, 0, a > 30 ? 9 : 20.0}, 0x8A4A34);
  scaffold(v, {14, 12, 52, 46, 0, 26});
  tree(v, {76, 16}, 15, Leaves::autumn, 4);
  crates(v, {10, 66}, 3), sacks(v, {36, 70}, 3);
}

void storage(Canvas& c, int stage) {
  const Style style = dressed(0xC08A3A, stage);
  const View v = terrace(c, {64, 58}, 3, earth);
  if (stage > 1) silo(v, {14, 14}, 21, style);
  if (stage > 2) silo(v, {52, 10}, 17, style);
  // The pavilion moves from 12, 8 to 26, 16 once the first silo needs the corner.
  pavilion(v, {stage > 1 ? 26.0 : 12.0, stage > 1 ? 16.0 : 8.0, 30, 24, 0, 15}, style, 1);
  sacks(v, {8, 46}, stage + 2), crates(v, {46, 46}, stage);
}

void farm(Canvas& c, int stage) {
  const Style style = stage == 1 ? thatched : dressed(0xA8A03E, stage);
  const Colour crops[] = {0x9AB84A, 0xC8C04A, 0xF0C048};
  const View v = terrace(c, {74, 66}, 1, earth);
  pavilion(v, {6, 4, 26, 20, 0, 12}, style, 1);
  // The stage is the index into crops, less one, so it must be 1, 2 or 3 here.
  crop(v, {38, 2, 34, 28}, crops[stage - 1], 0x8A6A42);
  if (stage > 1) waterWheel(v, {16, 36, 10}, 11);
  crop(v, {4, 34, 30, 28}, stage > 1 ? crops[stage - 1] : Colour(0x7EA04A), 0x8A6A42);
  crop(v, {38, 34, 34, 28}, stage > 2 ? Colour(0xE8B038) : Colour(0x8EB04A), 0x8A6A42);
  if (stage > 2) silo(v, {66, 8}, 12, style);
  sacks(v, {30, 60}, stage);
}

void market(Canvas& c, int stage) {
  const Style style = dressed(0x2E9496, stage);
  const View v = terrace(c, {80, 66}, 1, style.stone);
  pavilion(v, {6, 4, 46, 22, 0, 14}, style, stage > 2 ? 2 : 1);
  stall(v, {50, 12}, 0x2E7A8A);
  lampPost(v, {46, 40});
  stall(v, {6, 40}, 0xC8452B);
  if (stage > 1) stall(v, {42, 44}, 0xD8962A);
  jars(v, {34, 36}, 2), crates(v, {72, 54}, stage);
}
}  // namespace town
