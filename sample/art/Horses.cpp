/*
 * Paints a horse's head in profile, from back to front: mane, head, shading, ear, forelock, eye,
 * nostril and bridle. A Coat supplies the colours and decides how wildly the mane flies.
 */
#include "sample/art/Gear.h"

namespace gear {
void horse(Canvas& c, const Coat& coat) {  // looks to the left
  const std::initializer_list<Point> head{{52, 12},  {60, 3},  {63, 16}, {78, 34}, {90, 62}, {98, 100},
                                          {46, 100}, {50, 78}, {46, 62}, {36, 64}, {22, 78}, {11, 80},
                                          {5, 72},   {9, 60},  {24, 42}, {34, 24}, {44, 16}};
  const Colour light = mix(coat.mane, silk::white, 0.3);
  for (int i = 0; i < 9; ++i) {  // the mane flies back from the crest
    // Along the crest t runs from 0 to 1, moving the roots from (60, 8) to (90, 66); a flaming
    // coat lifts the locks by 15 instead of 6.
    const float t = i / 8.f, x = 60 + t * 30, y = 8 + t * 58, wild = coat.flaming ? 15.f : 6.f;
    c.brush({{x - 6, y}, {x + 12, y - wild + i % 2 * 6}, {x + 24, y + 10 - wild * 0.5f}, {x + 30, y + 24}}, 13,
            i % 3 ? coat.mane : light, 0.9);
  }
  c.curve(head)
      .fill(Paint(Paint::linear,
                  {{0, mix(coat.hide, silk::white, 0.35)}, {0.5, coat.hide}, {1, mix(coat.hide, ink::black, 0.45)}}, 40))
      .stroke(outline, 4);
  // The head's outline serves again as a clip, so blaze, mouth and jaw shadow cannot spill over
  // its edge.
  c.curve(head).clipped([&] {
    c.brush({{38, 20}, {22, 46}, {8, 66}}, 10, coat.blaze, 1, 0.8);
    c.curve({{2, 66}, {14, 62}, {18, 74}, {10, 84}}).fill(mix(coat.hide, ink::black, 0.5).alpha(0.7));
    c.brush({{52, 50}, {60, 66}, {58, 98}}, 9, mix(coat.hide, ink::black, 0.5).alpha(0.4), 0.2, 0.8);
  });
  c.curve({{49, 16}, {50, 1}, {58, 12}}).fill(coat.hide).stroke(outline, 3);
  c.brush({{46, 12}, {38, 20}, {33, 32}}, 9, coat.mane, 0.9);
  c.oval(37, 37, 5, 4, -20).fill(0x1A0E0A).disc(35.4, 35.6, 1.5).fill(0xFFFFFF);
  c.oval(11, 70, 2.4, 1.8).fill(0x1A0E0A);
  // Leather of 4 over a stroke of 6.5 leaves 1.25 dark on either side.
  const auto strap = [&](std::initializer_list<Point> way) { c.lines(way, false).stroke(outline, 6.5).stroke(coat.tack, 4); };
  strap({{20, 48}, {30, 68}}), strap({{27, 58}, {50, 44}, {60, 14}}), strap({{30, 66}, {62, 90}, {96, 92}});
  c.disc(29, 62, 4.6).disc(51, 44, 4.6).fill(round(goldMetal.shine, goldMetal.mid)).stroke(outline, 1.8);
}
}  // namespace gear
