/*
 * Draws men's hair, caps, hats and crowns in layers on the same head, centred on x = 0 with the
 * brow near y = -60. Most begin with hairline(), often with knot(), and set cloth or metal over
 * them. Tails, wings and feathers come before the piece that has to hide their roots; pins, gems
 * and borders come last. Some build on others: feathers() ends in headband(), and official() and
 * eaves() share the tall hat of gauze(). The hero's trim usually colours the cloth.
 */
#include "sample/art/Portrait.h"

// What men wear on their heads apart from helmets, and how they comb their hair; the women's hair is in Hairstyles.cpp.
void hairline(Sitter& s) {
  // outer runs from the left temple over the crown to the right one, inner back from right to
  // left. Joined in this order they enclose a band of hair; if both ran the same way, the outline
  // would cross itself.
  const std::vector<Point> outer{{-55, 14}, {-61, -18}, {-58, -56}, {-38, -88}, {0, -99},
                                 {38, -88}, {57, -56},  {58, -18},  {52, 14}};
  const std::vector<Point> inner{{47, -18}, {44, -43}, {26, -61}, {0, -65}, {-28, -61}, {-48, -43}, {-51, -18}};
  std::vector<Point> all = outer;
  all.insert(all.end(), inner.begin(), inner.end());
  // Filled with an outline of 0, because a contour along the brow would look like a cap; only the
  // outer edge is stroked afterwards.
  s.shape(all, s.hairPaint(), 0);
  s.to.curve(outer, false).stroke(contour, 2.5);
  // Seven points from right to left, matching those of inner, so the strands run from the brow up
  // to the crown without crossing.
  const std::vector<Point> crown{{34, -84}, {22, -92}, {8, -98}, {0, -98}, {-8, -98}, {-22, -92}, {-34, -84}};
  s.strands(inner, crown, 34, 3.4, s.hero.is.hair);  // single hairs soften its edge
  s.strands(inner, crown, 17, 1.7, mix(s.hero.is.hair, silk::sand, 0.42).alpha(0.7));
}

void sideLocks(Sitter& s) {
  // Narrow locks in front of the ears, for headgear such as hood() that does without hairline().
  s.both([&] { s.to.brush({{-53, -30}, {-55, 0}, {-50, 22}}, 7, s.hero.is.hair, 0.8, 0.2); });
}

void knot(Sitter& s) { s.shape({{-16, -94}, {-22, -112}, {-10, -128}, {10, -128}, {22, -112}, {16, -94}}, s.hairPaint()); }

void gem(Sitter& s, double y, double size) {
  // y is the centre and size half the width; the stone is 1.3 times as high, so 5 gives 10 by 13.
  s.to.oval(0, y, size, size * 1.3).fill(round(0xFF9A80, 0x9C1E18)).stroke(bronze::shade, 1.3);
}

namespace {
void band(Sitter& s, const Paint& paint) {
  // In the middle it covers -67 to -51 and so hides the edge of the hair at -65.
  s.shape({{-59, -30}, {-57, -46}, {-30, -62}, {0, -67}, {28, -62}, {56, -46}, {57, -30}, {28, -47}, {0, -51}, {-30, -47}}, paint,
          1.3);
}

const Paint gauzeBlack = slanted(0x6A605C, 0x1E1A1A);

void gauzeCap(Sitter& s) {
  // The cap ends at -61 in the middle, just below the hair, and the border in the trim's colour
  // covers the seam. beads() uses this cap without the tall part.
  hairline(s);
  s.shape({{-58, -40}, {-56, -82}, {-36, -104}, {0, -108}, {36, -104}, {56, -82}, {57, -40}, {28, -57}, {0, -61}, {-30, -57}},
          gauzeBlack);
  s.to.brush({{-58, -42}, {-30, -58}, {0, -62}, {28, -58}, {57, -42}}, 5, s.hero.wears.trim, 1, 1);
}

void gauze(Sitter& s) {  // the black hat of officials, with its beams
  // The tall part comes before the cap, whose top at -108 hides its foot at -92. The beams lean
  // outwards with it, from x = 20 to 22.
  s.shape({{-34, -92}, {-40, -140}, {0, -148}, {42, -138}, {36, -92}}, gauzeBlack);
  for (const float x : {-20.f, 0.f, 20.f}) s.to.brush({{x, -98}, {x * 1.1f, -142}}, 3.4, goldMetal.mid, 1, 1);
  gauzeCap(s);
}
}  // namespace

namespace headgear {
void topknot(Sitter& s) {
  hairline(s), knot(s);
  // A strip of cloth across the foot of the knot, covering where it meets the hair.
  s.shape({{-17, -94}, {0, -90}, {17, -94}, {17, -102}, {0, -98}, {-17, -102}}, s.hero.wears.trim, 1.2);
}

void coronet(Sitter& s) {
  hairline(s), knot(s);
  // The pin is drawn before the crown, so it seems to pass through it, with only the ends showing.
  s.to.lines({{-38, -116}, {40, -112}}, false).stroke(bronze::shade, 5).stroke(bronze::light, 3);
  s.to.lines({{-20, -92}, {-26, -118}, {-13, -110}, {0, -134}, {13, -110}, {26, -118}, {20, -92}, {0, -88}})
      .fill(sheen(goldMetal))
      .stroke(contour, 1.5);
  gem(s, -106, 5);
}

void headband(Sitter& s) {
  hairline(s), knot(s);
  // The loose ends start at (54, -40), beneath the band drawn after them, so they appear to be
  // tied behind the head.
  s.to.brush({{54, -40}, {74, -30}, {84, 0}, {78, 34}}, 10, s.hero.wears.trim, 0.6)
      .brush({{54, -40}, {70, -24}, {70, 6}}, 8, mix(s.hero.wears.trim, ink::black, 0.25), 0.6);
  band(s, slanted(mix(s.hero.wears.trim, silk::white, 0.25), s.hero.wears.trim));
  gem(s, -58, 6);
}

void feathers(Sitter& s) {
  // turn both tilts a feather and shifts its root: -34 degrees stands at x = -20.4, 12 at 7.2,
  // which opens the fan. Only the first entry names its type; the rest take it from there.
  for (const auto& [turn, length] : {std::pair{-34.0, 1.0}, {-14.0, 1.15}, {12.0, 1.05}})
    s.to.place({.x = turn * 0.6, .y = -84, .scale = length, .turn = turn}, [&] {
      s.shape({{-4, 0}, {-12, -30}, {-8, -58}, {2, -72}, {11, -54}, {11, -26}, {4, 0}},
              down(s.hero.wears.trim, silk::white, mix(s.hero.wears.cloth, silk::white, 0.3)), 1.2);
      s.to.brush({{0, 0}, {1, -30}, {2, -64}}, 2.4, ink::soft, 1, 0.2);
    });
  // Called last, since its hair and band cover the roots at y = -84.
  headband(s);
}

void scarf(Sitter& s) {  // the tall pleated one of scholars
  hairline(s);
  const Colour& cloth = s.hero.wears.trim;
  s.shape({{-57, -44}, {-50, -88}, {-30, -124}, {0, -130}, {32, -124}, {50, -88}, {56, -44}, {28, -58}, {0, -62}, {-30, -58}},
          slanted(mix(cloth, silk::white, 0.4), mix(cloth, ink::soft, 0.5)));
  // The pleats draw together upwards: one at x = 24 on top starts at 28.8 at the brow.
  for (const float x : {-24.f, -8.f, 8.f, 24.f})
    s.to.brush({{x * 1.2f, -62}, {x * 1.1f, -92}, {x, -124}}, 2.4, mix(cloth, ink::deep, 0.55), 0.5, 0.4);
  s.to.brush({{-57, -46}, {-30, -60}, {0, -64}, {28, -60}, {56, -46}}, 8, s.hero.wears.cloth, 1, 1);
}

void softCap(Sitter& s) {  // its end falls over one shoulder
  hairline(s);
  const Colour& cloth = s.hero.wears.trim;
  const Paint folds = slanted(mix(cloth, silk::white, 0.3), mix(cloth, ink::black, 0.4));
  // The hanging end shares its paint with the cap and goes first, so that the cap covers its upper
  // edge and both look like one cloth.
  s.shape({{40, -92}, {66, -84}, {80, -40}, {84, 20}, {74, 66}, {62, 30}, {58, -30}}, folds);
  s.shape({{-59, -40}, {-62, -80}, {-44, -112}, {-6, -126}, {34, -118}, {58, -86}, {58, -40}, {28, -56}, {0, -60}, {-30, -56}},
          folds);
  s.to.brush({{-40, -66}, {-34, -94}, {-8, -116}}, 3, mix(cloth, ink::black, 0.5), 0.3)
      .brush({{-8, -68}, {10, -92}, {36, -104}}, 3, mix(cloth, ink::black, 0.5), 0.3);
  // The lighter band is narrower and lies 1 higher, which leaves more of the dark gold below, like
  // a shadow.
  s.to.brush({{-59, -42}, {-30, -58}, {0, -62}, {28, -58}, {57, -42}}, 11, goldMetal.dark, 1, 1)
      .brush({{-59, -43}, {-30, -59}, {0, -63}, {28, -59}, {57, -43}}, 6, goldMetal.light, 1, 1);
  gem(s, -66, 8);
}

void official(Sitter& s) {
  gauze(s);
  s.to.lines({{-62, -98}, {62, -94}}, false).stroke(bronze::shade, 6).stroke(bronze::light, 3.6);
}

void beads(Sitter& s) {  // a ruler's board, strings of jade before the brow
  gauzeCap(s);
  // The board is 132 wide at the back and 172 in front, as if seen at a slant; the golden strip
  // below is its front edge.
  s.to.lines({{-66, -134}, {66, -134}, {86, -108}, {-86, -108}}).fill(slanted(0x7A3A2E, 0x2A1412)).stroke(contour, 2);
  s.to.lines({{-86, -108}, {86, -108}, {86, -99}, {-86, -99}}).fill(goldMetal.mid).stroke(contour, 1.6);
  // Nine strings from x = -80 to 80, each with seven beads from -93 down to -47.4, red first and
  // last. At 7.6 apart and 3.1 in radius, 1.4 remains between them.
  for (int i = 0; i < 9; ++i)
    for (int bead = 0; bead < 7; ++bead)
      s.to.disc(-80 + i * 20.0, -93 + bead * 7.6, 3.1).fill(bead % 2 ? Colour(0xF4ECD9) : Colour(0xC8382C)).stroke(contour, 0.9);
}

void turban(Sitter& s) {
  hairline(s);
  const Colour& cloth = s.hero.wears.trim;
  s.shape({{-60, -34}, {-68, -70}, {-46, -108}, {0, -120}, {46, -108}, {66, -70}, {59, -34}, {28, -52}, {0, -56}, {-30, -52}},
          slanted(mix(cloth, silk::white, 0.35), mix(cloth, ink::black, 0.35)));
  // Each fold rises towards the middle and sinks at both ends. The cloth knot drawn next covers
  // the folds at the front.
  for (const float y : {-56.f, -74.f, -92.f})
    s.to.brush({{-60, y + 12}, {-20, y - 6}, {22, y - 4}, {60, y + 14}}, 3.2, mix(cloth, ink::black, 0.45), 0.4, 0.4);
  s.shape({{-12, -64}, {-16, -90}, {0, -102}, {16, -90}, {12, -64}, {0, -58}}, slanted(mix(cloth, silk::white, 0.5), cloth), 1.4);
}

void lotus(Sitter& s) {  // the crown of the Taoists
  hairline(s), knot(s);
  const Paint petal = slanted(mix(s.hero.wears.trim, silk::white, 0.4), s.hero.wears.trim);
  // The side petals come first, so the tall middle one overlaps their inner edges.
  s.both([&] { s.shape({{-6, -88}, {-34, -96}, {-38, -124}, {-20, -116}, {-6, -100}}, petal, 1.3); });
  s.shape({{-16, -90}, {-18, -118}, {0, -140}, {18, -118}, {16, -90}, {0, -86}}, petal, 1.3);
  s.to.lines({{-44, -108}, {44, -106}}, false).stroke(bronze::shade, 5).stroke(bronze::light, 3);
}

void hood(Sitter& s) {  // wound around head and neck
  sideLocks(s);
  const Colour& cloth = s.hero.wears.trim;
  const Colour crease = mix(cloth, ink::black, 0.55);
  // One outline goes over the outside of the head to the right shoulder, back along the opening
  // for the face and down to the left shoulder. It stays open below the chin, and it must follow
  // the locks, which it partly covers.
  s.shape({{-56, -28}, {-70, -50}, {-62, -96}, {-34, -120}, {-6, -136}, {22, -126}, {58, -104}, {70, -50},
           {56, -28},  {70, 30},   {88, 92},   {54, 88},    {52, 10},   {48, -30},  {26, -54},  {0, -60},
           {-28, -54}, {-50, -30}, {-54, 10},  {-56, 88},   {-90, 92},  {-72, 30}},
          slanted(mix(cloth, silk::white, 0.3), mix(cloth, ink::black, 0.45)));
  // Each higher fold is shorter, as the head narrows: the left end moves from x = -60 to -46, the
  // right one from 60 to 54.
  for (const float up : {0.f, 1.f, 2.f})
    s.to.brush({{-60 + up * 7, -46 - up * 16}, {-20, -72 - up * 17}, {24 + up * 4, -76 - up * 12}, {60 - up * 3, -56 - up * 5}},
               4, crease.alpha(0.7), 0.2, 0.2);
  s.both([&] {
    s.to.brush({{-64, -30}, {-62, 30}, {-72, 84}}, 4, crease.alpha(0.8), 0.3);
    s.to.brush({{-56, -10}, {-60, 40}, {-58, 84}}, 3, crease.alpha(0.6), 0.3);
  });
  s.to.brush({{-52, -32}, {-28, -55}, {0, -61}, {26, -55}, {50, -32}}, 7, crease, 1, 1)
      .brush({{-52, -33}, {-28, -56}, {0, -62}, {26, -56}, {50, -33}}, 4, mix(cloth, silk::white, 0.6), 1, 1);
}

void crown(Sitter& s) {  // a ruler's, like a cloud of gold, with a pin of jade
  hairline(s), knot(s);
  s.shape({{-30, -84},
           {-46, -104},
           {-50, -128},
           {-36, -146},
           {-18, -142},
           {0, -168},
           {18, -142},
           {36, -146},
           {50, -128},
           {46, -104},
           {30, -84},
           {0, -78}},
          sheen(goldMetal));
  // The red lining lies within the gold, which remains around it as a frame.
  s.shape({{-18, -92}, {-26, -116}, {-12, -130}, {0, -146}, {12, -130}, {26, -116}, {18, -92}, {0, -87}},
          slanted(0x9C2A1C, 0x3A0E0A), 1.4);
  // Unlike the pin in coronet(), this one crosses in front. The gem sits at -106, halfway between
  // the heights of its ends, -108 and -104.
  s.to.lines({{-78, -108}, {78, -104}}, false).stroke(contour, 8).stroke(jadeMetal.light, 4.6);
  for (const float x : {-78.f, 78.f}) s.to.disc(x, -106, 6).fill(round(jadeMetal.shine, jadeMetal.mid)).stroke(contour, 1.4);
  gem(s, -106, 8);
}

void squareCap(Sitter& s) {
  hairline(s);
  const Colour& cloth = s.hero.wears.trim;
  // The two points close together at each upper corner keep it tight; with one alone the top would
  // look rounder.
  s.shape({{-57, -42},
           {-58, -84},
           {-52, -120},
           {-46, -122},
           {0, -126},
           {46, -122},
           {52, -120},
           {58, -84},
           {56, -42},
           {28, -57},
           {0, -61},
           {-30, -57}},
          slanted(mix(cloth, silk::white, 0.25), mix(cloth, ink::black, 0.5)));
  for (const float x : {-1.f, 1.f})
    s.to.brush({{x * 34, -66}, {x * 36, -92}, {x * 34, -120}}, 3, mix(cloth, ink::black, 0.55), 0.4);
  s.to.brush({{-57, -43}, {-30, -58}, {0, -62}, {28, -58}, {56, -43}}, 9, mix(cloth, ink::black, 0.45), 1, 1);
  s.to.box(-11, -90, 22, 20, 5).fill(sheen(jadeMetal)).stroke(goldMetal.mid, 2.6);
}

void wrapped(Sitter& s) {  // a cloth knotted above the ear
  // Both ends of the knot come before hair and cloth, so their roots vanish beneath them; the disc
  // at the end covers the place where they meet.
  s.shape({{34, -92}, {52, -138}, {72, -144}, {66, -112}, {48, -82}},
          slanted(s.hero.wears.trim, mix(s.hero.wears.trim, ink::black, 0.5)));
  s.shape({{44, -88}, {80, -112}, {102, -104}, {86, -84}, {54, -72}},
          slanted(s.hero.wears.trim, mix(s.hero.wears.trim, ink::black, 0.4)));
  hairline(s);
  const Colour& cloth = s.hero.wears.trim;
  s.shape({{-60, -32}, {-61, -72}, {-42, -104}, {0, -114}, {42, -104}, {61, -72}, {58, -32}, {28, -50}, {0, -54}, {-30, -50}},
          slanted(mix(cloth, silk::white, 0.3), mix(cloth, ink::black, 0.4)));
  // The folds gather towards the knot: 32 apart at the left, less than 10 at x = 46.
  for (const float y : {0.f, 16.f, 32.f})
    s.to.brush({{-58, -44 - y}, {-10, -66 - y * 1.1f}, {46, -82 - y * 0.3f}}, 3.4, mix(cloth, ink::black, 0.5), 0.3, 0.4);
  s.to.disc(48, -84, 12).fill(slanted(mix(cloth, silk::white, 0.35), mix(cloth, ink::black, 0.3))).stroke(contour, 1.8);
}

void eaves(Sitter& s) {  // a minister's hat with two long wings
  // The wings begin at x = 50, within the cap's half width of about 56, so gauze() has to follow
  // to hide their roots.
  s.both([&] {
    s.shape({{50, -80}, {96, -96}, {146, -96}, {154, -84}, {144, -74}, {96, -76}, {50, -66}}, slanted(0x5A5452, 0x141012));
    s.to.brush({{56, -74}, {100, -86}, {148, -85}}, 2.4, goldMetal.mid, 1, 0.6);
  });
  gauze(s);
  gem(s, -76, 7);
}

void strawHat(Sitter& s) {
  hairline(s);
  // The same outline serves three times: to fill, to clip the straw and for the contour. The
  // contour comes last, or the straw would run over its inner half.
  const std::initializer_list<Point> cone{{-128, -40}, {-72, -84}, {-22, -128}, {0, -140}, {22, -128},
                                          {72, -84},   {128, -40}, {70, -42},   {0, -48},  {-70, -42}};
  s.to.curve(cone).fill(slanted(0xF0D898, 0x8A6430));
  s.to.curve(cone).clipped([&] {
    // The outermost stalks aim at x = 144, beyond the brim at 128, so the straw reaches the edge
    // everywhere and the clip cuts off the rest.
    for (int i = -8; i <= 8; ++i) s.to.brush({{0, -142}, {i * 8.f, -92}, {i * 18.f, -30}}, 2, Colour(0x6A4418, 0.6), 1, 1);
    for (const float y : {0.f, 26.f, 52.f, 76.f})
      s.to.brush({{-24 - y * 1.4f, -112 + y}, {0, -122 + y * 1.1f}, {24 + y * 1.4f, -112 + y}}, 2.6, Colour(0x6A4418, 0.55), 1,
                 1);
  });
  s.to.curve(cone).stroke(contour, 2.2);
  s.both([&] { s.to.brush({{-58, -44}, {-54, 20}, {-38, 60}}, 3, 0x7A3A22, 1, 0.7); });
}

void ribbons(Sitter& s) {  // hair and ribbons fall from a silver crown
  const Colour trim = s.hero.wears.trim;
  // Drawn to the right, and mirrored when side() is positive. Each ribbon is brushed twice on the
  // same path, 17 and then 13 wide, which leaves a contour of 2 on both sides.
  s.to.place({.mirror = s.side() > 0}, [&] {  // in the wind
    for (const auto& way : {std::vector<Point>{{6, -104}, {46, -128}, {84, -104}, {120, -120}, {158, -96}},
                            {{6, -98}, {44, -100}, {78, -74}, {112, -84}, {146, -52}}})
      s.to.brush(way, 17, contour, 0.5, 0.35)
          .brush(way, 13, slanted(mix(trim, silk::white, 0.3), mix(trim, s.hero.wears.cloth, 0.4)), 0.5, 0.35);
  });
  // The long locks go under hairline(), so they seem to grow from beneath the hair at the temples.
  s.both([&] { s.to.brush({{-52, -46}, {-63, 20}, {-56, 84}, {-70, 160}}, 17, s.hero.is.hair, 0.7); });
  hairline(s), knot(s);
  s.to.lines({{-30, -86}, {-40, -118}, {-16, -112}, {0, -156}, {16, -112}, {40, -118}, {30, -86}, {0, -78}})
      .fill(sheen(silverMetal))
      .stroke(contour, 2);
  gem(s, -104, 7);
}

void highTail(Sitter& s) {  // a young lord's, held by a golden ring
  // The tail and its light strands share one mirrored place, so they stay together on either side.
  // Hair, knot and crown follow and cover its root.
  s.to.place({.mirror = s.side() > 0}, [&] {
    s.shape({{-8, -112},
             {16, -152},
             {62, -158},
             {104, -124},
             {122, -54},
             {112, 20},
             {118, 76},
             {94, 40},
             {88, -30},
             {72, -86},
             {36, -104}},
            s.hairPaint());
    for (const float in : {0.f, 12.f, 24.f})
      s.to.brush({{14, -132 + in}, {62, -140 + in * 1.3f}, {98 - in * 0.6f, -92 + in}, {106 - in * 0.8f, 0}}, 2,
                 mix(s.hero.is.hair, silk::sand, 0.35).alpha(0.7), 0.4);
  });
  hairline(s), knot(s);
  s.to.lines({{-24, -92}, {-30, -116}, {-12, -112}, {0, -138}, {12, -112}, {30, -116}, {24, -92}, {0, -86}})
      .fill(sheen(goldMetal))
      .stroke(contour, 2);
  // As in softCap(), a narrow light band lies 1 above a wider dark one; the first gem sits on this
  // ring, the second on the crown.
  s.to.brush({{-52, -42}, {-28, -56}, {0, -60}, {28, -56}, {50, -42}}, 7, goldMetal.dark, 1, 1)
      .brush({{-52, -43}, {-28, -57}, {0, -61}, {28, -57}, {50, -43}}, 3.6, goldMetal.light, 1, 1);
  gem(s, -60, 7), gem(s, -104, 5);
}
}  // namespace headgear
