/*
 * Paints an emblem from back to front: two laurel branches, then the whole stag as a dark
 * silhouette, the same stag in colour on top, and its eye last.
 */
#include "sample/art/Stag.h"

#include <cmath>
#include <numbers>

#include "sample/art/Gear.h"

void emblem::stag(Canvas& c) {
  using gear::outline;
  for (const bool right : {false, true})
    c.place({.x = 50, .y = 52, .mirror = right}, [&] {
      // The angles run from 96 down to -19 degrees. As y grows downward, the first leaf lies just
      // past the middle of the foot, where the mirrored halves meet.
      for (int i = 0; i < 6; ++i) {
        const double angle = (96 - i * 23) * std::numbers::pi / 180, x = 43 * std::cos(angle), y = 43 * std::sin(angle);
        c.oval(x, y, 10, 5, 128 - i * 23).fill(slanted(0x9CC46A, 0x3E6A32)).stroke(outline, 2.4);
      }
    });
  const std::vector<std::vector<Point>> limbs{{{64, 54}, {78, 62}, {88, 56}},
                                              {{60, 57}, {70, 70}, {82, 70}},
                                              {{32, 54}, {22, 66}, {10, 64}},
                                              {{36, 56}, {30, 71}, {18, 76}}};
  const std::vector<std::vector<Point>> antlers{
      {{72, 31}, {64, 18}, {67, 5}}, {{67, 22}, {56, 18}, {53, 9}}, {{75, 30}, {78, 17}, {87, 9}}, {{77, 20}, {76, 12}, {78, 5}}};
  // The first pass widens all parts in the outline colour, the second covers them at true size. So
  // the rim stays outside only, with no lines where limbs join the body.
  const auto draw = [&](double more, const Paint& body, const Paint& horn) {
    for (const auto& limb : limbs) c.brush(limb, 8 + more, body, 1, 0.5);
    for (const auto& antler : antlers) c.brush(antler, 4.4 + more, horn, 1, 0.6);
    c.curve({{26, 44}, {42, 40}, {58, 41}, {68, 30}, {78, 28}, {88, 36}, {78, 41}, {72, 52}, {58, 58}, {40, 56}, {28, 56}});
    if (more > 0) c.stroke(body, more);
    c.fill(body);
  };
  draw(5, outline, outline);
  draw(0, slanted(0xFFE9A0, 0xC8812E), 0xFFF4D0);
  c.disc(78, 33, 1.8).fill(outline);
}
