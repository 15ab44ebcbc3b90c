/*
 * Paints headgear onto a sitter, in units where x 0 is the middle of the face and y shrinks
 * upwards. Each function in headgear is one complete piece, and its order of calls is its depth:
 * what hangs behind goes first, then the metal body, then crests and gems. Left halves are written
 * once and go through s.both for the other side. The metal and trim come from what the hero wears,
 * while gold parts have the same colours for everyone.
 */
#include "sample/art/Noise.h"
#include "sample/art/Portrait.h"

// What warriors wear on their heads.
namespace {
// Kept apart from bowl so that curtained can paint its curtain after the side locks and before the
// metal. The lower edge rises from y -36 at the temples to -52 in the middle, which leaves the
// brow free.
void shell(Sitter& s) {
  const Metal& metal = s.hero.wears.metal;
  s.shape({{-58, -36}, {-60, -72}, {-42, -108}, {0, -124}, {42, -108}, {60, -72}, {57, -36}, {30, -48}, {0, -52}, {-32, -48}},
          sheen(metal));
  s.to.brush({{-48, -66}, {-38, -94}, {-16, -112}}, 9, metal.shine.alpha(0.45), 0.3, 0.1);
  // The rim takes two passes: the dark one is twice as wide and lies one unit lower, so it still
  // shows around the gold, more below than above.
  s.to.brush({{-58, -38}, {-32, -51}, {0, -55}, {30, -51}, {57, -38}}, 10, metal.dark, 1, 1);
  s.to.brush({{-58, -39}, {-32, -52}, {0, -56}, {30, -52}, {57, -39}}, 5, goldMetal.light, 1, 1);
  s.to.brush({{0, -58}, {0, -90}, {0, -124}}, 7, goldMetal.mid, 1, 0.6);
}

// The steel or bronze bowl of a helmet with its rim and neck guard.
void bowl(Sitter& s) {
  // Locks, neck guard, shell: each covers the upper end of the one before, so the order matters.
  sideLocks(s);
  s.both([&] { s.shape({{-50, -52}, {-64, -30}, {-72, 30}, {-62, 62}, {-50, 40}, {-52, 0}}, sheen(s.hero.wears.metal)); });
  shell(s);
}

// Its foot reaches down to y -118 while the shell ends at -124, so it has to follow bowl to sit on
// the metal without a gap.
void finial(Sitter& s) { s.shape({{-9, -126}, {0, -148}, {9, -126}, {0, -118}}, sheen(goldMetal), 1.2); }

// Counts from the middle outwards: three pairs stand at x 9, 22 and 35. Roots sink and tips rise
// with i, so at y -57 the tips lie at -40, -42 and -44. Four pairs are the limit, as a fifth would
// point upwards; 0 draws nothing.
void fangs(Sitter& s, float y, int pairs) {
  for (int i = 0; i < pairs; ++i)
    s.both([&] {
      const float x = 9.f + i * 13;
      s.to.lines({{x - 5, y + i * 2.4f}, {x + 6, y + 1 + i * 3.2f}, {x + 1, y + 17 - i * 2}})
          .fill(silk::white)
          .stroke(contour, 1.2);
    });
}
}  // namespace

namespace headgear {
void helmet(Sitter& s) {
  // The plume goes first; the finial painted later covers its root near y -134.
  s.to.brush({{2, -134}, {20, -150}, {50, -146}, {76, -116}, {88, -72}}, 20, s.hero.wears.trim, 0.4)
      .brush({{6, -138}, {24, -149}, {50, -142}, {72, -112}}, 4, mix(s.hero.wears.trim, silk::white, 0.4), 0.4);
  bowl(s);
  s.both([&] { s.to.brush({{-4, -62}, {-20, -74}, {-36, -70}, {-40, -58}, {-30, -56}}, 4, goldMetal.light, 1, 0.4); });
  finial(s), gem(s, -68, 7);
}

void winged(Sitter& s) {  // golden wings at the temples, a white plume
  // Only the plume is one-sided. It is drawn towards positive x and mirrored when side() is above
  // 0; the rest of the helmet is symmetrical and stays outside this placement.
  s.to.place({.mirror = s.side() > 0}, [&] {
    s.to.brush({{0, -128}, {2, -148}, {36, -154}, {78, -134}, {102, -82}, {96, -20}, {112, 40}}, 30, silk::white, 0.4)
        .brush({{2, -134}, {12, -145}, {40, -147}, {78, -122}, {92, -78}, {90, -20}}, 4, silk::sand, 0.4)
        .brush({{10, -137}, {40, -140}, {70, -118}, {84, -70}}, 3, silk::sand, 0.4);
  });
  bowl(s);
  s.both([&] {
    s.shape({{-48, -40}, {-70, -60}, {-98, -104}, {-96, -74}, {-88, -52}, {-74, -34}, {-54, -26}}, sheen(goldMetal), 1.3);
    s.to.brush({{-54, -36}, {-72, -54}, {-90, -84}}, 2, goldMetal.shade, 0.5);
  });
  finial(s), gem(s, -68, 7);
}

void lion(Sitter& s) {  // a beast's mask over the brow, its mane around
  for (int i = 0; i < 19; ++i) {
    // Nineteen tufts fan from -200 to about 20 degrees, with -90 pointing up; 0.01745 turns
    // degrees into radians.
    const double a = (-200 + i * 12.2) * 0.01745;
    // Roots lie on an ellipse of 54 by 62 around (0, -44), inside the area the bowl covers
    // afterwards. Adding 44 to root.y below recovers the offset from that centre, so a tuft grows
    // outwards, and its last point drops by 6 to let it hang.
    const Point root{static_cast<float>(std::cos(a) * 54), static_cast<float>(std::sin(a) * 62 - 44)};
    s.to.brush(
        {root, root + Point{root.x * 0.3f, (root.y + 44) * 0.3f - 3}, root + Point{root.x * 0.62f, (root.y + 44) * 0.5f + 6}}, 17,
        i % 2 ? silk::white : silk::cream, 0.9);
  }
  bowl(s);
  s.both([&] {
    s.shape({{-6, -66}, {-22, -80}, {-42, -76}, {-36, -62}, {-20, -58}}, sheen(goldMetal), 1.2);
    s.to.disc(-24, -70, 4.4).fill(0xC8281E).stroke(contour, 1);
    s.to.brush({{-14, -88}, {-30, -96}, {-44, -88}}, 6, goldMetal.light, 0.6, 0.2);
  });
  // The two brows start at x -6 and 6; this piece is 18 wide and closes the gap between them, so
  // it comes last.
  s.shape({{-9, -70}, {-6, -90}, {0, -96}, {6, -90}, {9, -70}, {0, -60}}, sheen(goldMetal), 1.2);
}

void plumes(Sitter& s) {  // a golden crown with two pheasant feathers
  // There is no bowl here: the hair stays visible, and the crown painted further down hides the
  // feathers' roots at y -108.
  hairline(s), knot(s);
  s.both([&] {
    s.to.brush({{-8, -108}, {-34, -154}, {-88, -164}, {-136, -120}, {-154, -40}, {-146, 20}}, 17,
               mix(s.hero.wears.trim, glow::fire, 0.15), 0.5);
    s.to.brush({{-8, -110}, {-34, -152}, {-87, -161}, {-134, -118}, {-151, -42}}, 2.6, Colour(0xFFD8A0, 0.7), 0.5);
    // Only the first element names Point, which gives the list its type; the bare pairs after it
    // convert to that. The spots follow the feather's own curve.
    for (const Point p : {Point{-60, -163}, {-100, -156}, {-130, -128}, {-146, -88}, {-153, -48}})
      s.to.disc(p.x, p.y, 3.4).fill(ink::deep);
  });
  s.both([&] { s.shape({{-4, -60}, {-26, -66}, {-44, -54}, {-52, -36}, {-30, -46}, {-4, -49}}, sheen(goldMetal), 1.2); });
  s.to.lines({{-26, -90}, {-40, -122}, {-18, -112}, {0, -146}, {18, -112}, {40, -122}, {26, -90}, {0, -84}})
      .fill(sheen(goldMetal))
      .stroke(contour, 1.5);
  gem(s, -106, 7), gem(s, -57, 6);
}

void horsetail(Sitter& s) {  // dyed hair falls from its tip on all sides
  bowl(s);
  const Colour trim = s.hero.wears.trim;
  for (int i = 0; i < 13; ++i) {
    // Thirteen strands run from x -54 to 54. They start almost together at a tenth of x and end at
    // 1.2 times x, the outer ones lower: the middle strand ends at y -84, the outermost at about
    // -68.
    const float x = (i - 6) * 9.f;
    s.to.brush({{x * 0.1f, -152}, {x * 0.8f, -144}, {x * 1.15f, -112 + std::abs(x) * 0.1f}, {x * 1.2f, -84 + std::abs(x) * 0.3f}},
               14, mix(trim, ink::black, i % 3 * 0.22), 0.6, 0.1);
  }
  // Spike and ring follow the strands because they cover the place where these are gathered.
  s.shape({{-7, -146}, {0, -170}, {7, -146}, {0, -140}}, sheen(goldMetal), 1.6);
  s.to.brush({{-14, -146}, {0, -142}, {14, -146}}, 8, goldMetal.mid, 1, 1);
  gem(s, -64, 7);
}

void kettle(Sitter& s) {  // a brim all around, a tuft on top
  const Metal& metal = s.hero.wears.metal;
  sideLocks(s);
  s.both([&] { s.to.brush({{-57, -44}, {-56, 20}, {-38, 62}}, 4, 0x5A3422, 1, 0.7); });
  // The tuft starts at y -118, just below the crown's top at -122, so the crown must be painted
  // over it.
  for (const float x : {-12.f, 0.f, 12.f})
    s.to.brush({{0, -118}, {x, -142}, {x * 2.4f, -148}, {x * 3.2f, -126}}, 12, s.hero.wears.trim, 0.8);
  s.shape({{-58, -56}, {-54, -92}, {-30, -116}, {0, -122}, {30, -116}, {54, -92}, {58, -56}, {0, -66}}, sheen(metal));
  // The ribs close towards the top: one at x 30 runs from 36 through 30 to 9. The brim then covers
  // their lower ends.
  for (const float x : {-30.f, 0.f, 30.f}) s.to.brush({{x * 1.2f, -62}, {x, -94}, {x * 0.3f, -120}}, 5, metal.dark, 1, 0.5);
  s.shape({{-96, -34}, {-58, -62}, {0, -72}, {58, -62}, {96, -34}, {52, -46}, {0, -53}, {-52, -46}}, sheen(metal, 80));
  s.to.brush({{-90, -37}, {-52, -49}, {0, -56}, {52, -49}, {90, -37}}, 3, metal.light, 0.5, 0.5);
}

void visored(Sitter& s) {  // plates over the cheeks, clouds of iron beside the ears
  bowl(s);
  const Metal& metal = s.hero.wears.metal;
  // Cheek plates and side clouds lie over the bowl, so both come after it.
  s.both([&] {
    s.shape({{-56, -40}, {-44, -32}, {-39, -6}, {-41, 14}, {-27, 30}, {-30, 52}, {-44, 54}, {-57, 24}}, sheen(metal, 30));
    s.to.brush({{-45, -26}, {-42, 2}, {-43, 17}, {-30, 32}}, 3, goldMetal.light, 1, 0.6);
    s.to.disc(-50, 6, 3).fill(goldMetal.mid);
    s.shape({{-52, -52}, {-76, -72}, {-96, -64}, {-88, -48}, {-102, -34}, {-86, -22}, {-90, -4}, {-62, -12}}, sheen(metal, 30));
    s.to.brush({{-58, -44}, {-76, -58}, {-88, -56}}, 3, goldMetal.light, 0.8)
        .brush({{-60, -24}, {-78, -34}, {-92, -32}}, 3, goldMetal.light, 0.8);
  });
  for (const float x : {-8.f, 0.f, 8.f})
    s.to.brush({{x * 0.4f, -120}, {x, -146}, {x * 2.2f, -168}}, 15, mix(s.hero.wears.trim, ink::black, 0.15 - x * 0.02), 0.6,
               0.3);
  // The socket hides the feet of the three plumes at y -120.
  s.shape({{-9, -116}, {-11, -128}, {0, -134}, {11, -128}, {9, -116}}, sheen(goldMetal), 1.6);
  gem(s, -67, 8);
}

void horned(Sitter& s) {  // a bull's horns beside a golden sun
  // The same path serves for outline and horn: a contour pass of 29 below a coloured one of 25
  // leaves an even dark edge. Both precede the bowl, which covers the roots.
  const auto horn = [&](double thick, const Paint& paint) {
    s.to.brush({{-36, -78}, {-66, -84}, {-92, -106}, {-98, -138}, {-82, -164}}, thick, paint, 1, 0.08);
  };
  s.both([&] {
    horn(29, contour), horn(25, Paint(Paint::linear, {{0, 0x5A4434}, {0.45, silk::sand}, {1, silk::white}}, -50));
    s.to.brush({{-46, -84}, {-72, -94}, {-88, -116}, {-89, -138}}, 3, Colour(0x5A4434, 0.5), 0.6, 0.1);
  });
  bowl(s);
  s.both([&] { s.to.disc(-45, -80, 14).fill(sheen(goldMetal)).stroke(contour, 1.8); });
  // Twelve rays, 30 degrees apart, reach 42 and 34 in turn. Their bases lie 20 from the centre,
  // under the disc of radius 24 that follows.
  for (int i = 0; i < 12; ++i)
    s.to.place({.y = -104, .turn = i * 30.0},
               [&] { s.to.lines({{-6, -20}, {0, i % 2 ? -34.f : -42.f}, {6, -20}}).fill(goldMetal.mid).stroke(contour, 1.4); });
  s.to.disc(0, -104, 24).fill(round(goldMetal.shine, goldMetal.mid)).stroke(contour, 2);
  s.to.disc(0, -104, 15).fill(round(0xF0714A, 0x9C1E18)).stroke(goldMetal.dark, 1.6);
}

void curtained(Sitter& s) {  // scales hang from its rim down to the shoulders
  const Metal& metal = s.hero.wears.metal;
  sideLocks(s);
  s.both([&] {
    const std::initializer_list<Point> curtain{{-40, -56}, {-62, -42}, {-76, 0},  {-92, 56}, {-112, 104},
                                               {-84, 122}, {-52, 116}, {-46, 78}, {-47, 30}, {-50, -20}};
    s.to.curve(curtain).fill(metal.shade);
    // The curtain's outline is used three times: as a dark backing, as a clip for the scales, and
    // as a stroke at the end, because the scales would cover the stroke's inner half.
    s.to.curve(curtain).clipped([&] {
      // Rows go from the bottom up so that each overlaps the one below: scales are 20 high but
      // only 15 apart. Odd rows shift by half a scale, 6.5, and rows 0, 4 and 8 are gold.
      for (int row = 11; row >= 0; --row)
        for (int i = 0; i < 6; ++i)
          s.to.box(-46 - i * 13.0 - row % 2 * 6.5, -56 + row * 15.0, 13, 20, 6)
              .fill(down(metal.dark, row % 4 ? metal.mid : goldMetal.mid, row % 4 ? metal.light : goldMetal.light))
              .stroke(contour, 1.2);
    });
    s.to.curve(curtain).stroke(contour, 2.5);
  });
  // Calling bowl here would paint the locks again, over the curtain.
  shell(s);
  for (const float x : {-9.f, 0.f, 9.f})
    s.to.brush({{x * 0.3f, -118}, {x, -142}, {x * 3, -160}}, 13, mix(s.hero.wears.trim, ink::black, 0.15), 0.7, 0.2);
  s.to.brush({{-34, -58}, {-20, -78}, {0, -84}, {20, -78}, {34, -58}}, 6, goldMetal.light, 0.4, 0.4);
  gem(s, -68, 8);
}

void flame(Sitter& s) {  // a tongue of gold rises from an old hero's helmet
  // Size narrows the whole tongue but lowers only the middle tip: sizes 1, 0.72 and 0.4 put it at
  // y -166, about -145 and about -120. The other points keep their heights.
  const auto tongue = [&](float size, const Paint& paint) {
    const float w = size;
    s.shape({{0, -92},
             {-40 * w, -104},
             {-58 * w, -132},
             {-44 * w, -134},
             {-36 * w, -152},
             {-22 * w, -144},
             {0, -90 - 76 * w},
             {22 * w, -144},
             {36 * w, -152},
             {44 * w, -134},
             {58 * w, -132},
             {40 * w, -104}},
            paint);
  };
  // Largest first, so that the narrower tongues stay visible inside it; the bowl then hides their
  // feet.
  tongue(1, sheen(goldMetal)), tongue(0.72f, slanted(0xE0522E, 0x6A1410)), tongue(0.4f, sheen(goldMetal));
  bowl(s);
  s.both([&] { s.to.brush({{-4, -62}, {-20, -74}, {-36, -70}, {-40, -58}, {-30, -56}}, 4, goldMetal.light, 1, 0.4); });
  gem(s, -68, 9);
}

void tiger(Sitter& s) {  // the head of one, its fangs above the brow
  const Paint fur = slanted(0xF4C060, 0xA05A1C);
  const Colour stripe(0x24140E, 0.9);
  // Ears and side flaps come before the head, whose fur covers their inner ends.
  s.both([&] {
    s.shape({{-30, -112}, {-46, -146}, {-70, -140}, {-70, -108}, {-54, -88}}, fur);
    s.shape({{-42, -114}, {-50, -132}, {-62, -128}, {-60, -108}}, 0x6A2A1C, 0);
    s.shape({{-50, -44}, {-70, -52}, {-80, 10}, {-86, 74}, {-66, 92}, {-54, 60}, {-53, 0}}, fur);
    for (const float y : {-20.f, 8.f, 36.f}) s.to.brush({{-80 - y * 0.05f, y + 6}, {-70, y}, {-60, y + 4}}, 7, stripe, 0.9);
  });
  s.shape({{-58, -32},
           {-72, -64},
           {-56, -108},
           {-24, -128},
           {24, -128},
           {56, -108},
           {72, -64},
           {57, -32},
           {28, -48},
           {0, -53},
           {-30, -48}},
          fur);
  s.both([&] {
    for (const float y : {-58.f, -74.f, -90.f}) s.to.brush({{-70, y}, {-54, y - 4}, {-42, y + 4}}, 7, stripe, 0.9);
    s.to.brush({{-6, -126}, {-9, -112}, {-4, -102}}, 7, stripe, 0.9);
    s.to.brush({{-20, -124}, {-24, -112}, {-16, -106}}, 6, stripe, 0.9);
    s.to.oval(-24, -88, 10, 7, 20).fill(0xFFF0A0).stroke(contour, 2);
    s.to.disc(-22, -88, 3.6).fill(0x1A0E0A);
    s.to.brush({{-8, -94}, {-22, -102}, {-40, -98}}, 6, stripe, 0.9, 0.2);
    s.shape({{0, -78}, {-18, -80}, {-32, -66}, {-20, -54}, {0, -58}}, slanted(0xFFF4DC, 0xD8B070), 1.6);
  });
  s.shape({{-9, -84}, {0, -87}, {9, -84}, {0, -74}}, 0x5A2018, 1.4);
  // Fangs go last, over the muzzle and the lower edge of the fur.
  fangs(s, -57, 3);
}

void mane(Sitter& s) {  // hair like a leopard's, barely held by iron
  Dice dice(7);
  for (int i = 0; i < 40; ++i) {
    // Forty tufts sweep from -212 to about 34 degrees, and r makes them uneven: across, the tips
    // reach 92 to 110. The dice have a constant seed, so the lengths do not depend on the sitter.
    const double a = (-212 + i * 6.3) * 0.01745, r = dice.between(34, 52);
    const float x = static_cast<float>(std::cos(a)), y = static_cast<float>(std::sin(a));
    s.to.brush(
        {{x * 40, y * 46 - 40}, {x * 62, y * 64 - 40}, {x * static_cast<float>(58 + r), y * static_cast<float>(56 + r) - 42}}, 19,
        i % 4 ? s.hero.is.hair : mix(s.hero.is.hair, silk::sand, 0.2), 0.9);
  }
  hairline(s);
  const Metal& metal = s.hero.wears.metal;
  s.shape({{-59, -28}, {-58, -48}, {-30, -64}, {0, -84}, {30, -64}, {57, -48}, {57, -28}, {28, -46}, {0, -50}, {-30, -46}},
          sheen(metal));
  for (const float x : {-44.f, -24.f, 24.f, 44.f})
    s.to.disc(x, -54 + std::abs(x) * 0.25, 3.6).fill(goldMetal.light).stroke(contour, 1);
  gem(s, -63, 8);
  s.both([&] {
    s.to.disc(-64, -48, 15).fill(round(mix(s.hero.wears.trim, silk::white, 0.4), s.hero.wears.trim)).stroke(contour, 2);
  });
}
}  // namespace headgear
