/*
 * Paints the two kinds of body dress, plate armour and a gown, in a square of about 100 units with
 * the middle at x = 50. armour works from the bottom layer up: skirt, hanging plates, shoulders,
 * breastplate, belt. The pattern on the breastplate is chosen by plated, whose helpers cover more
 * than the plate's area and count on the caller's clipping to trim them.
 */
#include "sample/art/Gear.h"

namespace gear {
namespace {
// Shared by the fill, both clips and the final stroke of the breastplate, so these always agree.
// It mirrors around x = 50.
constexpr std::initializer_list<Point> cuirass{{34, 16}, {42, 24}, {50, 26}, {58, 24}, {66, 16}, {76, 22},
                                               {74, 44}, {76, 62}, {50, 68}, {24, 62}, {26, 44}, {24, 22}};

void rows(Canvas& c, const Metal& m, double height, double width, double radius) {
  // Neighbouring rows are shifted by half a width: with height and width 8 the first starts at x =
  // 11, the next at 15. Each plate is 2 higher than the step, so the row below overlaps it like
  // scales.
  for (double y = 14; y < 72; y += height)
    for (double x = 18 - std::fmod(y / height, 2) * width / 2; x < 82; x += width)
      c.box(x, y, width, height + 2, radius).fill(down(m.light, m.mid, m.dark)).stroke(m.shade, 1.2);
}

void woven(Canvas& c, const Metal& m) {
  // Tiles of 7 at a step of 7.4 leave a narrow gap, and the sum of row and column decides light or
  // dark, as on a chessboard.
  for (int y = 0; y < 8; ++y)
    for (int x = 0; x < 9; ++x)
      (x + y) % 2 ? c.box(18 + x * 7.4, 14 + y * 7.4, 7, 7, 2).fill(m.light).stroke(m.shade, 1)
                  : c.box(18 + x * 7.4, 14 + y * 7.4, 7, 7, 2).fill(m.dark).stroke(m.shade, 1);
}

void chain(Canvas& c, const Metal& m) {
  // Rings of radius 3.2 at a step of 6.3 just overlap, and odd rows move by 3.1, about half a
  // step. The wide dark stroke leaves a rim around the light one.
  for (int y = 0; y < 10; ++y)
    for (int x = 0; x < 11; ++x) c.disc(19 + x * 6.3 + y % 2 * 3.1, 17 + y * 5.6, 3.2).stroke(m.shade, 2.6).stroke(m.light, 1.4);
}

void mirrors(Canvas& c, const Metal& m) {
  rows(c, m, 8, 8, 2);
  for (const double x : {37.0, 63.0})
    c.disc(x, 40, 12)
        .fill(sheen(goldMetal))
        .stroke(outline, 2)
        .disc(x, 40, 8)
        .fill(sheen(silverMetal, 40))
        .stroke(bronze::shade, 1.5);
}

void beast(Canvas& c, const Metal& m) {
  rows(c, m, 7, 9, 3);
  c.curve({{34, 34}, {30, 24}, {44, 30}, {56, 30}, {70, 24}, {66, 34}, {68, 48}, {58, 60}, {42, 60}, {32, 48}})
      .fill(sheen(goldMetal))
      .stroke(outline, 2.4);
  for (const float x : {42.f, 58.f}) c.oval(x, 40, 4, 2.8).fill(0xD8281E).stroke(outline, 1);
  c.curve({{40, 50}, {50, 47}, {60, 50}, {56, 57}, {44, 57}}).fill(0x3A1410);
  c.lines({{43, 50}, {46, 56}, {48, 49}}).lines({{57, 50}, {54, 56}, {52, 49}}).fill(silk::white);
}

void shell(Canvas& c, const Metal& m) {
  // This dark ground shows in the joints between the plates.
  c.box(15, 10, 70, 62).fill(m.dark);
  for (int y = 0; y < 4; ++y)
    for (int x = 0; x < 5; ++x)
      c.place({.x = 20.0 + x * 15 + y % 2 * 7.5, .y = 20.0 + y * 14}, [&] {
        // Six corners, 14 wide and 17 high. With rows only 14 apart and odd rows moved by 7.5, the
        // points fit between the plates of the next row.
        c.lines({{-7, -4}, {0, -8.5f}, {7, -4}, {7, 4}, {0, 8.5f}, {-7, 4}}).fill(slanted(m.light, m.mid)).stroke(m.shade, 1.6);
      });
}

// There is no default, so a kind without a case leaves the breastplate as plain metal, just as
// none does.
void plated(Canvas& c, const Metal& m, Plates plates) {
  switch (plates) {
    case Plates::none: return;
    case Plates::hide: return rows(c, m, 14, 17, 3);
    case Plates::rows: return rows(c, m, 9, 7, 1.5);
    case Plates::woven: return woven(c, m);
    case Plates::mirrors: return mirrors(c, m);
    case Plates::chain: return chain(c, m);
    case Plates::beast: return beast(c, m);
    case Plates::shell: return shell(c, m);
  }
}
}  // namespace

void armour(Canvas& c, const Suit& suit, Plates plates) {
  const Metal& m = suit.metal;
  c.curve({{26, 60}, {50, 66}, {74, 60}, {84, 92}, {66, 96}, {50, 92}, {34, 96}, {16, 92}})
      .fill(down(suit.cloth, mix(suit.cloth, ink::black, 0.5)))
      .stroke(outline, 3.6);
  for (int i = 0; i < 5; ++i) c.box(22 + i * 11.6, 68, 10, 20, 3).fill(down(m.light, m.dark)).stroke(m.shade, 1.4);
  // One shoulder is described, left of the middle, and mirrored for the other.
  for (const bool right : {false, true})
    c.place({.x = 50, .mirror = right}, [&] {
      // From the lowest plate up, so that each one lies over the one beneath it.
      for (int row = 2; row >= 0; --row)
        c.curve(
             {{-24, 16.f + row * 8}, {-38, 16.f + row * 9}, {-45, 30.f + row * 9}, {-36, 36.f + row * 8}, {-24, 30.f + row * 7}})
            .fill(sheen(m))
            .stroke(outline, 2.6);
    });
  c.curve(cuirass).fill(sheen(m));
  // Pattern and shading go on between the fill and the last stroke. If the outline came earlier,
  // they would paint over its inner half.
  c.curve(cuirass).clipped([&] { plated(c, m, plates); });
  c.curve(cuirass).clipped([&] {
    c.box(14, 8, 72, 64)
        .fill(Paint(Paint::linear, {{0, Colour(0xFFFFFF, 0.3)}, {0.45, Colour(0xFFFFFF, 0)}, {1, Colour(0x000000, 0.4)}}, 35));
  });
  c.curve(cuirass).stroke(outline, 3.6);
  // Comes after the outline because the belt has to cover the lower border of the breastplate.
  c.brush({{24, 61}, {50, 67}, {76, 61}}, 7, suit.cloth, 1, 1).brush({{24, 60}, {50, 66}, {76, 60}}, 2.4, goldMetal.light, 1, 1);
}

void gown(Canvas& c, const Colour& cloth, const Colour& trim, bool trigrams) {
  c.curve({{34, 12},
           {50, 18},
           {66, 12},
           {86, 24},
           {96, 62},
           {78, 68},
           {74, 48},
           {78, 94},
           {50, 97},
           {22, 94},
           {26, 48},
           {22, 68},
           {4, 62},
           {14, 24}})
      .fill(slanted(mix(cloth, silk::white, 0.25), mix(cloth, ink::black, 0.35)))
      .stroke(outline, 4);
  c.lines({{34, 12}, {44, 14}, {58, 58}, {56, 95}, {46, 95}, {46, 60}})
      .lines({{66, 12}, {57, 15}, {45, 50}, {52, 58}})
      .fill(trim)
      .stroke(outline, 1.6);
  c.box(25, 58, 50, 7).fill(mix(trim, ink::black, 0.45)).stroke(outline, 1.5);
  // A plain gown ends here; what follows is the sign on the chest and the bars on the sleeves.
  if (!trigrams) return;
  c.disc(50, 38, 13).fill(silk::white).stroke(outline, 2);
  // The dark half of the disc around (50, 38); the two dots then sit 6.5 above and below that
  // centre, each in the other's colour.
  c.curve({{50, 25}, {62, 38}, {50, 51}, {44, 45}, {50, 38}, {56, 31}}).fill(0x1A1614);
  c.disc(50, 31.5, 2.4).fill(0x1A1614).disc(50, 44.5, 2.4).fill(silk::white);
  // Three bars to a sleeve. The middle one is 3 wide and so leaves a gap of 2 before the second
  // box; the others are 8 wide and swallow it.
  for (const float x : {16.f, 78.f})
    for (int i = 0; i < 3; ++i) c.box(x, 48 + i * 4.5, i == 1 ? 3 : 8, 2.6).box(x + 5, 48 + i * 4.5, 3, 2.6).fill(trim);
}
}  // namespace gear
