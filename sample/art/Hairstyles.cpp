/*
 * Draws women's hair and its ornaments as layers around a head centred on x = 0, with y growing
 * downwards. Nearly every style calls parted(), which frames the face, and its place in the order
 * decides what lies where: what is drawn before it is tucked behind the hair, what comes after
 * lies on top. Colours come from the hero, with trim for ribbons and petals, so one style suits
 * many sitters.
 */
#include "sample/art/Portrait.h"

// The women's hair and what they wear in it.
void loosenedHair(Sitter& s) {
  // One closed mass without an opening for the face, so it has to be painted before the face.
  s.shape(
      {{-50, -60}, {0, -92}, {50, -60}, {66, 10}, {74, 90}, {84, 190}, {50, 220}, {-50, 220}, {-86, 190}, {-76, 90}, {-68, 10}},
      down(s.hero.is.hair, mix(s.hero.is.hair, ink::black, 0.5)));
}

namespace {
// The outline climbs the left side, crosses the crown and returns along the brow by way of the
// parting at (2, -64), leaving the face free.
void parted(Sitter& s) {
  const Colour light = mix(s.hero.is.hair, silk::sand, 0.3);
  s.shape({{-58, 30},
           {-64, -10},
           {-60, -56},
           {-36, -90},
           {0, -100},
           {36, -90},
           {60, -56},
           {62, -10},
           {56, 30},
           {50, -8},
           {40, -38},
           {20, -56},
           {2, -64},
           {-18, -56},
           {-42, -38},
           {-53, -8}},
          down(light, s.hero.is.hair, s.hero.is.hair));
  // Both lists run from the parting to the temple with four points each, so that the combed lines
  // lead from one to the other. The mirrored call reuses them for the other half, a little
  // fainter.
  const Point inner[] = {{2, -64}, {-18, -56}, {-42, -38}, {-53, -8}}, outer[] = {{0, -100}, {-36, -90}, {-60, -56}, {-64, -10}};
  s.combed(inner, outer, 5, light.alpha(0.7));
  s.to.place({.mirror = true}, [&] { s.combed(inner, outer, 5, light.alpha(0.5)); });
  s.to.brush({{-55, 0}, {-60, 40}, {-52, 84}, {-60, 130}}, 9, s.hero.is.hair, 0.8);
  s.to.brush({{54, 0}, {60, 40}, {54, 84}, {64, 130}}, 9, s.hero.is.hair, 0.8);
}

// Its foot reaches down to -86, below the top of the hair at -100, so it has to follow parted() to
// sit on it without a gap.
void bun(Sitter& s) {
  s.shape({{-26, -92}, {-34, -122}, {-10, -146}, {16, -144}, {34, -122}, {26, -92}, {0, -86}}, s.hairPaint());
}

void blossom(Sitter& s, Point at, double size) {
  // Each petal is drawn upright and turned about the centre by 72 degrees, a fifth of a circle.
  // Its tip is 12.5 from there, so a size of 1.2 gives a radius of 15.
  for (int petal = 0; petal < 5; ++petal)
    s.to.place({.x = at.x, .y = at.y, .scale = size, .turn = petal * 72.0}, [&] {
      s.to.oval(0, -6, 4.6, 6.5)
          .fill(round(mix(s.hero.wears.trim, silk::white, 0.8), mix(s.hero.wears.trim, silk::white, 0.2)))
          .stroke(contour.alpha(0.4), 0.7);
    });
  // Outside place(), so it has to multiply by size itself.
  s.to.disc(at.x, at.y, 2.4 * size).fill(goldMetal.light);
}

void pendants(Sitter& s) {
  s.both([&] {
    s.to.lines({{-36, -106}, {-52, -98}, {-56, -60}}, false).stroke(bronze::light, 1.6);
    s.to.disc(-56, -58, 4).fill(0xC8382C);
    s.to.disc(-56, -48, 3).fill(goldMetal.light);
  });
}
}  // namespace

namespace headgear {
void phoenix(Sitter& s) {
  parted(s), bun(s);
  // Three feathers a side, spread by in: the tips go from (-82, -136) to about (-72, -100). The
  // middle one is darker to stand apart, and the crown drawn next hides their roots.
  s.both([&] {
    for (const float in : {0.f, 12.f, 24.f})
      s.to.brush({{-16, -92}, {-52, -106 + in}, {-82 + in * 0.4f, -136 + in * 1.5f}}, 13,
                 in == 12 ? goldMetal.mid : goldMetal.light, 0.6)
          .stroke(contour, 1.2);
  });
  s.to.lines({{-30, -86}, {-40, -112}, {-18, -102}, {0, -150}, {18, -102}, {40, -112}, {30, -86}, {0, -78}})
      .fill(sheen(goldMetal))
      .stroke(contour, 1.4);
  s.to.oval(0, -98, 5, 7).fill(round(0xFF9A80, 0x9C1E18));
  pendants(s);
}

void flowers(Sitter& s) {
  parted(s), bun(s);
  for (const auto& [at, size] :
       {std::pair{Point{-40, -88}, 1.5}, {Point{-24, -106}, 1.2}, {Point{-52, -68}, 1.1}, {Point{38, -92}, 1.2}})
    blossom(s, at, size);
}

void buns(Sitter& s) {
  // Before parted(), so that the hair covers the lower part of both knots.
  s.both([&] {
    s.to.disc(-42, -94, 24).fill(s.hairPaint()).stroke(contour, 1.5);
    s.to.brush({{-58, -84}, {-42, -76}, {-26, -84}}, 7, s.hero.wears.trim, 1, 1);
  });
  parted(s);
  blossom(s, {-46, -74}, 1.2);
}

void ponytail(Sitter& s) {  // tied up high with a ribbon
  // The tail goes behind the head; the ribbon follows after parted() and hides where it is tied.
  s.shape({{-8, -96}, {8, -134}, {48, -140}, {84, -104}, {98, -40}, {92, 40}, {80, 84}, {70, 30}, {66, -40}, {40, -92}},
          s.hairPaint());
  parted(s);
  s.to.brush({{0, -104}, {26, -116}, {44, -104}}, 15, s.hero.wears.trim, 0.8, 0.8);
  s.to.brush({{30, -108}, {58, -96}, {66, -60}, {84, -30}}, 9, s.hero.wears.trim, 0.8)
      .brush({{26, -108}, {44, -84}, {46, -54}}, 8, mix(s.hero.wears.trim, ink::black, 0.25), 0.8);
  s.to.brush({{-54, -40}, {-28, -58}, {0, -64}, {26, -58}, {50, -40}}, 6, s.hero.wears.trim, 1, 1);
}

void hairpin(Sitter& s) {
  parted(s), bun(s);
  s.to.lines({{-62, -122}, {56, -104}}, false).stroke(bronze::shade, 5.5).stroke(jadeMetal.light, 3.4);
  s.to.disc(-62, -122, 6).fill(round(jadeMetal.shine, jadeMetal.mid)).stroke(contour, 1);
  s.to.brush({{-22, -92}, {0, -87}, {22, -92}}, 6, s.hero.wears.trim, 1, 1);
}

void loops(Sitter& s) {  // two rings of hair, a wheel of gold between them
  s.both([&] {
    // The ring is stroked twice along the same oval, 21 and then 16.5 wide, which leaves a contour
    // of 2.25 both inside and outside.
    s.to.oval(-36, -124, 22, 31, -24).stroke(contour, 21).stroke(s.hairPaint(), 16.5);
    s.to.brush({{-34, -92}, {-22, -96}, {-12, -104}}, 9, s.hero.wears.trim, 1, 1);
  });
  parted(s);
  // Eight teeth at 45 degrees close the circle. They start 11 from the centre, under the disc of
  // 14 drawn afterwards, and stand out by 7.
  for (int tooth = 0; tooth < 8; ++tooth)
    s.to.place({.y = -96, .turn = tooth * 45.0},
               [&] { s.to.box(-3.6, -21, 7.2, 10, 1.5).fill(goldMetal.mid).stroke(contour, 1.4); });
  s.to.disc(0, -96, 14).fill(sheen(goldMetal)).stroke(contour, 1.8);
  s.to.disc(0, -96, 5.5).fill(round(jadeMetal.shine, jadeMetal.mid)).stroke(bronze::shade, 1.4);
}

void leaning(Sitter& s) {  // a heavy knot sinks to one side, with a peony
  // The knot is drawn on the right and mirrored when side() is positive. The peony's x has the
  // opposite sign of side(), so both end up on the same side.
  s.to.place({.mirror = s.side() > 0}, [&] {
    s.shape({{-6, -92}, {10, -130}, {56, -148}, {98, -126}, {104, -88}, {78, -64}, {48, -66}}, s.hairPaint());
    for (const float in : {0.f, 14.f, 28.f})
      s.to.brush({{14, -112 + in * 0.5f}, {54, -134 + in}, {88 - in * 0.4f, -108 + in * 0.7f}, {74, -76}}, 2,
                 mix(s.hero.is.hair, silk::sand, 0.35).alpha(0.7), 0.4);
  });
  parted(s);
  // Two blossoms on one centre, the smaller on the larger, make a double flower.
  s.to.place({.x = -s.side() * 46, .y = -92}, [&] { blossom(s, {}, 2.9), blossom(s, {}, 1.7); });
}

void braids(Sitter& s) {  // a girl's: looped at the ears, with ribbons
  // The loops at the ears go under the hair, the ribbons in the second both() over it.
  s.both([&] {
    s.to.oval(-75, -16, 14, 36, 8).stroke(contour, 16).stroke(s.hairPaint(), 12);
    s.to.disc(-40, -98, 23).fill(s.hairPaint()).stroke(contour, 2);
  });
  parted(s);
  s.both([&] {
    s.to.brush({{-62, -50}, {-86, -34}, {-82, 10}, {-94, 44}}, 10, s.hero.wears.trim, 0.7)
        .brush({{-62, -50}, {-72, -20}, {-70, 24}}, 8, mix(s.hero.wears.trim, ink::black, 0.2), 0.7);
    s.to.disc(-62, -50, 7).fill(goldMetal.light).stroke(contour, 1.4);
    s.to.brush({{-56, -82}, {-40, -77}, {-24, -84}}, 7, s.hero.wears.trim, 1, 1);
  });
  blossom(s, {0, -78}, 1.6);
}
}  // namespace headgear
