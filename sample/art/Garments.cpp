/*
 * Paints the neck and the clothes of a portrait, with x = 0 at the middle of the body and y
 * growing downwards. The helpers in the unnamed namespace paint single parts, and the functions in
 * dress combine them into whole garments, some of which start from another garment and add to it.
 * The order of calls is the order of layers: the body comes first with its pattern clipped to it,
 * then the neck, then what covers the neck's lower edge and the shoulders. Colours and metals are
 * read from the hero, so one garment suits different sitters.
 */
#include "sample/art/Portrait.h"

namespace {
// `depth` is the y that the bare skin reaches at the middle: 186 under the open robe, 134 under a
// neckerchief. `w` is half the neck's width, and for men it grows with the jaw: a jaw of 0.5 gives
// 30.
void neck(Sitter& s, float depth) {
  const Colour skin = s.hero.is.skin, shade = mix(skin, 0x9A4A34, 0.42);
  const float w = s.hero.is.woman ? 23 : 26 + static_cast<float>(s.hero.face.jaw) * 8;
  s.shape({{-w, 40},
           {w, 40},
           {w + 1, 80},
           {w + 22, 106},
           {20, depth - 14},
           {0, depth},
           {-20, depth - 14},
           {-w - 22, 106},
           {-w - 1, 80}},
          down(mix(skin, shade, 0.9), mix(skin, shade, 0.2)));
}

// The body in its cloth, or without; `pattern` is woven into it.
void body(Sitter& s, const Colour& cloth, const std::function<void()>& pattern) {
  // A woman's body is 0.84 as wide, so the shoulder at 172 comes to about 144. folds and roundels
  // use the same factor and must change with it, or the pattern no longer fits the body.
  const float w = s.hero.is.woman ? 0.84f : 1;
  const std::initializer_list<Point> outline{{-30 * w, 92},  {-84 * w, 112}, {-142 * w, 138}, {-172 * w, 196}, {-196 * w, 430},
                                             {196 * w, 430}, {172 * w, 196}, {142 * w, 138},  {84 * w, 112},   {30 * w, 92}};
  s.shape(outline,
          Paint(Paint::linear, {{0, mix(cloth, silk::white, 0.16)}, {0.45, cloth}, {1, mix(cloth, ink::black, 0.55)}}, 50), 2);
  // The same outline again, this time as a clip, so a pattern may paint past the edge of the body
  // without spilling over it.
  s.to.curve(outline).clipped(pattern);
}

void folds(Sitter& s) {
  const float w = s.hero.is.woman ? 0.84f : 1;
  const Colour deep = mix(s.hero.wears.cloth, ink::black, 0.55).alpha(0.45);
  for (const float x : {-1.f, 1.f})
    for (const float fold : {0.f, 1.f, 2.f})
      s.to.brush(
          {{x * (84 + fold * 26) * w, 130 + fold * 12}, {x * (104 + fold * 24) * w, 220}, {x * (112 + fold * 34) * w, 430}},
          11 - fold * 2, deep, 0, 0.3);
}

void roundels(Sitter& s) {
  const float w = s.hero.is.woman ? 0.84f : 1;
  for (int i = 0; i < 18; ++i)
    s.to.place({.x = (i % 2 ? -1 : 1) * (62 + (i / 2 % 2) * 56 + (i % 2) * 8) * w, .y = 152.0 + i * 15, .scale = 0.9}, [&] {
      const Colour thread = s.hero.wears.trim.alpha(0.42);
      s.to.disc(0, 0, 15).stroke(thread, 1.8);
      // Even petals go above and below, odd ones to the left and right: petal 0 lies at (0, -6.5),
      // petal 3 at (6.5, 0).
      for (int petal = 0; petal < 4; ++petal)
        s.to.oval(petal % 2 ? (petal - 2) * 6.5 : 0, petal % 2 ? 0 : (petal - 1) * 6.5, 4, 4).stroke(thread, 1.6);
    });
}

void scales(Sitter& s) {
  const Metal& metal = s.hero.wears.metal;
  const Colour leather = mix(s.hero.wears.cloth, ink::deep, 0.45);
  for (int row = 0; row < 21; ++row)
    for (int i = -10; i <= 10; ++i)
      s.to.box(i * 17 + (row % 2) * 8.5 - 8, 112 + row * 15, 16, 19, 6)
          .fill(down(mix(leather, metal.light, 0.45), leather, mix(leather, ink::black, 0.6)))
          .stroke(mix(metal.dark, ink::black, 0.4).alpha(0.9), 1);
  // One shade over all the scales, clear at about a third of the width and darkest on the right,
  // makes the flat pattern look round.
  s.to.box(-200, 90, 400, 350).fill(across({{0, Colour(0, 0.1)}, {0.35, Colour(0, 0)}, {1, Colour(0, 0.5)}}));
}

// A band that falls from one side of the neck to the opposite hip. `inset` moves it to the left
// and `wide` is its width, measured level.
void lapel(Sitter& s, float inset, float wide, const Paint& paint) {
  const float i = inset, w = wide;
  s.to.lines({{36 - i, 86}, {36 - i + w, 92}, {-40 - i + w, 250}, {-126 - i + w, 430}, {-126 - i, 430}, {-40 - i, 236}})
      .fill(paint)
      .stroke(contour, 1.3);
}

void collar(Sitter& s) {
  const Colour trim = s.hero.wears.trim;
  s.shape({{-34, 88}, {-22, 96}, {0, 160}, {0, 182}, {-14, 186}, {-26, 160}}, slanted(silk::white, silk::sand), 1.4);
  s.to.lines({{-38, 86}, {-60, 96}, {-20, 196}, {4, 190}}).fill(slanted(mix(trim, silk::white, 0.2), trim)).stroke(contour, 1.3);
  // This lapel spans 28 to 40 at the top, and the next one covers it from 36 on, so a white edge 8
  // wide is left.
  lapel(s, 8, 12, slanted(silk::white, silk::sand));
  lapel(s, 0, 26, slanted(mix(trim, silk::white, 0.25), mix(trim, ink::soft, 0.35)));
}

void fret(Sitter& s) {  // along the lapel's edge
  for (int i = 0; i < 9; ++i) {
    // Nine steps take t from 0.04 to 0.96, from about (42, 106) to (-70, 336). These figures
    // follow the wide lapel, so a change there has to be made here too.
    const double t = 0.04 + i * 0.115, x = 47 - t * 122, y = 96 + t * 250;
    s.to.place({.x = x, .y = y, .turn = 28}, [&] {
      s.to.lines({{-5, 4}, {-5, -4}, {5, -4}, {5, 4}, {0, 4}, {0, 0}}, false)
          .stroke(mix(s.hero.wears.cloth, ink::black, 0.35).alpha(0.8), 1.6);
    });
  }
}

void pauldrons(Sitter& s) {
  const Metal& metal = s.hero.wears.metal;
  // The points are written for the left shoulder only; both supplies the other one.
  s.both([&] {
    // Runs from the lowest plate up, so that each plate overlaps the one below it. Row 4 lies 96
    // lower and reaches 36 further out than row 0.
    for (int row = 4; row >= 0; --row) {
      const float y = row * 24.f, out = row * 9.f;
      s.shape({{-62, 104 + y * 0.5f},
               {-110, 104 + y * 0.7f},
               {-152 - out, 134 + y},
               {-166 - out, 162 + y},
               {-150 - out, 172 + y},
               {-104 - out * 0.5f, 146 + y},
               {-66, 134 + y * 0.8f}},
              sheen(metal, 80), 1.5);
      s.to.brush({{-66, 133 + y * 0.8f}, {-104 - out * 0.5f, 144 + y}, {-150 - out, 170 + y}}, 3, goldMetal.light, 1, 0.7);
    }
    s.to.disc(-98, 124, 15).fill(sheen(goldMetal)).stroke(contour, 1.4);
    s.to.disc(-98, 124, 8).fill(round(metal.light, metal.dark)).stroke(bronze::shade, 1);
  });
}

void broadPlates(Sitter& s) {  // two to a shoulder
  const Metal& metal = s.hero.wears.metal;
  s.both([&] {
    // The lower plate comes first here too, so the upper one lies over its edge.
    for (const float row : {1.f, 0.f}) {
      const float y = row * 40, out = row * 14;
      s.shape({{-58, 102 + y * 0.5f},
               {-104, 98 + y * 0.8f},
               {-152 - out, 122 + y},
               {-174 - out, 172 + y},
               {-150 - out, 196 + y},
               {-104, 178 + y},
               {-66, 140 + y}},
              sheen(metal, 70));
      s.to.brush({{-68, 134 + y}, {-106, 170 + y}, {-150 - out, 187 + y}}, 6, goldMetal.mid, 1, 0.7);
      s.to.brush({{-84, 108 + y}, {-126, 116 + y}, {-150 - out, 142 + y}}, 6, metal.shine.alpha(0.4), 0.4);
      // Three rivets in a slanting row: x = -92, -118 and -144, each 11 lower than the one before.
      for (const float t : {0.f, 1.f, 2.f})
        s.to.disc(-92 - t * 26, 148 + t * 11 + y, 3.4).fill(goldMetal.light).stroke(contour, 1.2);
    }
  });
}

void neckerchief(Sitter& s) {
  const Colour trim = s.hero.wears.trim, crease = mix(trim, ink::black, 0.6);
  // At the middle the cloth covers y from 114 to 152, so a neck of depth 134 ends out of sight
  // beneath it.
  s.shape({{-42, 88}, {-66, 112}, {-34, 142}, {0, 152}, {36, 142}, {66, 112}, {42, 88}, {22, 108}, {0, 114}, {-22, 108}},
          slanted(mix(trim, silk::white, 0.1), mix(trim, ink::black, 0.5)));
  s.to.brush({{-50, 104}, {-20, 126}, {20, 128}, {52, 106}}, 3, crease.alpha(0.7), 0.2);
  s.to.brush({{-44, 96}, {-16, 117}, {16, 118}, {46, 98}}, 2, crease.alpha(0.5), 0.2);
}
}  // namespace

namespace dress {
void robe(Sitter& s) {
  // The folds come after the roundels, so that their shade falls on the woven pattern as well.
  body(s, s.hero.wears.cloth, [&] { roundels(s), folds(s); });
  // The collar has to cover the edges of the skin, and the fret lies on the collar's lapel.
  neck(s, 186), collar(s), fret(s);
}

void tunic(Sitter& s) {  // plain and belted
  body(s, s.hero.wears.cloth, [&] {
    folds(s);
    // The belt reaches 210 to each side, beyond the body, and the clip cuts off its ends.
    s.to.brush({{-210, 262}, {0, 284}, {210, 262}}, 30, slanted(0x7A4A2C, 0x2E1A10), 1, 1);
  });
  neck(s, 170), collar(s);
}

void guarded(Sitter& s) { robe(s), pauldrons(s); }

void lamellar(Sitter& s) {
  body(s, s.hero.wears.cloth, [&] { scales(s); });
  neck(s, 134), neckerchief(s), pauldrons(s);
}

void breastplate(Sitter& s) {  // one polished plate with clouds, above a belt
  const Metal& metal = s.hero.wears.metal;
  body(s, s.hero.wears.cloth, [&] {
    folds(s);
    const std::initializer_list<Point> plate{{-96, 118}, {-40, 146}, {0, 152}, {40, 146},  {96, 118},   {122, 190},
                                             {112, 262}, {62, 298},  {0, 308}, {-62, 298}, {-112, 262}, {-122, 190}};
    s.shape(plate, sheen(metal, 50));
    // Gold of 5.4 over a contour of 9 leaves a dark line of 1.8 on either side. The scrolls, belts
    // and edges below are built in the same way.
    s.to.curve(plate).stroke(contour, 9).stroke(goldMetal.mid, 5.4);
    s.to.brush({{0, 156}, {0, 230}, {0, 302}}, 5, metal.dark, 1, 0.6)
        .brush({{-4, 160}, {-4, 230}, {-3, 296}}, 3, metal.shine.alpha(0.7), 1, 0.3);
    s.both([&] {
      const std::initializer_list<Point> scroll{{-8, 268},  {-48, 272}, {-86, 248}, {-92, 208},
                                                {-66, 188}, {-44, 204}, {-58, 224}};
      s.to.brush(scroll, 9, contour, 0.5, 0.6).brush(scroll, 5.4, goldMetal.light, 0.5, 0.6);
    });
    s.to.brush({{-210, 318}, {0, 340}, {210, 318}}, 30, contour, 1, 1)
        .brush({{-210, 318}, {0, 340}, {210, 318}}, 26, 0x5A3422, 1, 1);
    s.to.disc(0, 332, 20).fill(sheen(goldMetal)).stroke(contour, 2).disc(0, 332, 11).fill(round(jadeMetal.shine, jadeMetal.mid));
  });
  // The neckerchief has to follow the neck to hide its lower edge, and the shoulder plates lie
  // over both.
  neck(s, 134), neckerchief(s), broadPlates(s);
}

void halfRobed(Sitter& s) {  // a robe over armour, one arm free of it
  lamellar(s);
  const Colour cloth = s.hero.wears.trim, deep = mix(cloth, ink::black, 0.55);
  // The robe is written for the left shoulder; a negative side() flips it to the other.
  s.to.place({.mirror = s.side() < 0}, [&] {
    const std::initializer_list<Point> robe{{-36, 88}, {-92, 98}, {-154, 126}, {-190, 190}, {-214, 430},
                                            {84, 430}, {34, 300}, {-22, 190},  {-44, 130}};
    s.shape(robe, slanted(mix(cloth, silk::white, 0.2), mix(cloth, ink::black, 0.45)));
    s.to.curve(robe).clipped([&] {
      for (const float fold : {0.f, 1.f, 2.f, 3.f})
        s.to.brush({{-70 - fold * 24, 112 + fold * 8}, {-90 - fold * 22, 220}, {-40 - fold * 46, 430}}, 10, deep.alpha(0.45), 0,
                   0.3);
    });
    // Repeats the robe's inner border to within 2 units, so the two lists have to change together.
    // It is drawn outside the clip, which would cut the band to half its width.
    const std::initializer_list<Point> edge{{-38, 90}, {-42, 132}, {-20, 190}, {36, 300}, {86, 430}};
    s.to.brush(edge, 20, contour, 0.8, 1).brush(edge, 16, goldMetal.dark, 0.8, 1).brush(edge, 7, goldMetal.light, 0.8, 1);
  });
}

void mirrors(Sitter& s) {  // two polished discs over the chest
  body(s, s.hero.wears.cloth, [&] { scales(s); });
  neck(s, 134);
  // The straps go on before the discs, which lie over them, and before the neckerchief and
  // pauldrons, which cover their upper ends.
  s.to.lines({{-70, 108}, {96, 430}}, false).lines({{70, 108}, {-96, 430}}, false).stroke(0x2A1410, 14).stroke(0x8A4A2C, 9);
  s.both([&] {
    s.to.disc(-50, 212, 36).fill(sheen(goldMetal)).stroke(contour, 1.6);
    s.to.disc(-50, 212, 27).fill(sheen(steelMetal, 45)).stroke(bronze::shade, 1.4);
  });
  neckerchief(s), pauldrons(s);
}

void furred(Sitter& s) {  // a pelt around the shoulders
  lamellar(s);
  const Colour fur = mix(s.hero.wears.trim, silk::white, 0.55);
  s.both([&] {
    for (int row = 0; row < 3; ++row)
      for (int i = 0; i < 30; ++i) {
        // t runs from the neck to the shoulder, and its square lets the pelt drop slowly at first:
        // 16.5 at the half, 66 at the end. Each row starts half a tuft later. `lean` varies
        // between -5 and 5 by arithmetic, not chance, so the fur comes out the same each time.
        const float t = (i + row * 0.5f) / 30, x = -20 - t * 148, y = 88 + t * t * 66 + row * 13, lean = (i * 7 % 5 - 2) * 2.5f;
        s.to.brush({{x + 7, y - 8}, {x, y + 10}, {x - 9 + lean, y + 27}}, 9, mix(fur, ink::soft, 0.12 * (i * 3 % 4)), 0.9);
      }
  });
}

void beast(Sitter& s) {  // a tiger's head at each shoulder and on the chest
  mirrors(s);
  // Draws the head around its own origin, so one set of points serves the chest and, a little
  // larger, the shoulders.
  const auto mask = [&](double x, double y, double scale) {
    s.to.place({.x = x, .y = y, .scale = scale}, [&] {
      s.shape({{-24, -22},
               {-33, -40},
               {-13, -31},
               {0, -35},
               {13, -31},
               {33, -40},
               {24, -22},
               {31, 0},
               {20, 24},
               {0, 34},
               {-20, 24},
               {-31, 0}},
              sheen(goldMetal), 1.6);
      s.shape({{-19, 9}, {-8, 4}, {8, 4}, {19, 9}, {12, 25}, {0, 29}, {-12, 25}}, 0x2A0C0A, 1.2);
      // Within place the mirror line is the middle of the head, so one eye, brow and fang are
      // enough.
      s.both([&] {
        s.to.oval(-12, -8, 5.5, 3.4, 24).fill(0xC8281E).stroke(contour, 1);
        s.to.brush({{-1, -11}, {-10, -17}, {-25, -16}}, 6, goldMetal.shade, 0.9, 0.1)
            .brush({{-2, -14}, {-11, -20}, {-25, -19}}, 4, goldMetal.shine, 0.9, 0.1);
        s.to.lines({{-15, 8}, {-10.5f, 20}, {-6, 6}}).fill(silk::white).lines({{-13, 25}, {-9, 16}, {-5, 27}}).fill(silk::white);
      });
      s.shape({{-7, -4}, {0, -8}, {7, -4}, {5, 3}, {-5, 3}}, goldMetal.dark, 1);
    });
  };
  s.both([&] { mask(-104, 136, 1.1); });
  // About 31 to each side, this head overlaps the mirrors, which begin 14 from the middle, so it
  // has to come after them.
  mask(0, 214, 1);
}

void caped(Sitter& s) {
  const Colour trim = s.hero.wears.trim, deep = mix(trim, ink::black, 0.5);
  lamellar(s);
  s.both([&] {
    s.shape({{-44, 92}, {-84, 96}, {-150, 122}, {-186, 180}, {-206, 430}, {-128, 430}, {-118, 250}, {-92, 172}, {-56, 128}},
            slanted(mix(trim, silk::white, 0.12), deep), 2.2);
    for (const float fold : {0.f, 1.f, 2.f})
      s.to.brush({{-92 - fold * 24, 124 + fold * 6}, {-126 - fold * 20, 210}, {-140 - fold * 18, 420}}, 9, deep.alpha(0.55), 0,
                 0.3);
    // Follows the cape's inner border a few units further out, so it has to move with the outline
    // above.
    s.to.brush({{-48, 100}, {-60, 130}, {-96, 174}, {-121, 250}, {-131, 430}}, 7, goldMetal.mid, 1, 1);
    s.to.disc(-62, 126, 14).fill(sheen(goldMetal)).stroke(contour, 2);
    s.to.disc(-62, 126, 6).fill(round(0xFF9A80, 0x9C1E18));
  });
  // The cord's ends at 56 lie on the clasps, which reach from 48 to 76, so the cord seems fastened
  // to them.
  s.to.brush({{-56, 132}, {0, 154}, {56, 132}}, 5, goldMetal.light, 1, 1);
}

void bare(Sitter& s) {  // strength shows itself: a strap and a sash are enough
  const Colour skin = s.hero.is.skin, shade = mix(s.flush(), ink::black, 0.25), light(0xFFF0DC, 0.35);
  // A spot that fades to nothing at its rim, so muscles can be modelled without a hard edge.
  const auto soft = [&](double x, double y, double rx, double ry, const Colour& c) {
    s.to.oval(x, y, rx, ry).fill(round(c, c.alpha(0)));
  };
  body(s, skin, [&] {
    s.both([&] {
      // The shade goes first, so that the chest painted next stands out against it.
      soft(-62, 254, 74, 34, shade.alpha(0.75)), soft(-140, 230, 34, 110, shade.alpha(0.7)),
          soft(-14, 300, 20, 90, shade.alpha(0.5));
      s.shape({{-4, 166}, {-50, 150}, {-104, 160}, {-122, 196}, {-100, 228}, {-50, 238}, {-4, 226}},
              slanted(mix(skin, silk::white, 0.2), skin), 0);
      s.to.brush({{-124, 186}, {-102, 230}, {-50, 241}, {-3, 227}}, 5, shade.alpha(0.9), 0.2, 0.4);
      for (const float y : {264.f, 296.f, 328.f}) soft(-26, y, 24, 15, light);
      s.to.brush({{-12, 120}, {-56, 132}, {-108, 128}}, 5, shade.alpha(0.6), 0.4);
      soft(-154, 168, 26, 34, light);
    });
    // Outside both, so only the left side of the chest gets this light, which gives the body a lit
    // side.
    soft(-66, 176, 44, 24, light);
    s.to.brush({{0, 150}, {0, 230}, {0, 340}}, 5, shade.alpha(0.8), 0.3, 0.4);
    s.to.brush({{-210, 350}, {0, 374}, {210, 350}}, 74, slanted(s.hero.wears.cloth, mix(s.hero.wears.cloth, ink::black, 0.5)), 1,
               1);
    // The strap crosses from one shoulder to the opposite hip, so it can't stand inside both. The
    // body's clip trims its edges.
    const std::initializer_list<Point> sash{{-150, 104}, {-96, 150}, {-20, 236}, {80, 330}, {140, 400}};
    s.to.brush(sash, 50, contour, 1, 1)
        .brush(sash, 46, slanted(mix(s.hero.wears.trim, silk::white, 0.1), mix(s.hero.wears.trim, ink::black, 0.5)), 1, 1);
  });
  neck(s, 124);
  s.both([&] { s.to.disc(-16, 136, 7).disc(-34, 126, 6).fill(round(0xFFF8E0, 0xB89A60)).stroke(contour, 1.5); });
  // The middle bead is drawn on its own, as both would paint it twice.
  s.to.disc(0, 142, 9).fill(round(0xFFF8E0, 0xB89A60)).stroke(contour, 1.5);
}
}  // namespace dress
