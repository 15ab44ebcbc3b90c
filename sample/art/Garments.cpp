#include "sample/art/Portrait.h"

namespace {
void neck(Sitter& s, float depth) {
  const Colour skin = s.hero.is.skin, shade = mix(skin, 0x9A4A34, 0.42);
  s.shape({{-24, 44}, {24, 44}, {25, 84}, {44, 108}, {20, depth - 14}, {0, depth}, {-20, depth - 14}, {-44, 108}, {-25, 84}},
          down(mix(skin, shade, 0.9), mix(skin, shade, 0.2)));
}

// The body in its cloth; `pattern` is woven into it.
void body(Sitter& s, const std::function<void()>& pattern) {
  const Colour cloth = s.hero.wears.cloth;
  const float w = s.hero.is.woman ? 0.84f : 1;
  const std::initializer_list<Point> outline{{-30 * w, 92},  {-84 * w, 112}, {-142 * w, 138}, {-172 * w, 196}, {-196 * w, 360},
                                             {196 * w, 360}, {172 * w, 196}, {142 * w, 138},  {84 * w, 112},   {30 * w, 92}};
  s.shape(outline,
          Paint(Paint::linear, {{0, mix(cloth, silk::white, 0.16)}, {0.45, cloth}, {1, mix(cloth, ink::black, 0.55)}}, 50), 2);
  s.to.curve(outline).clipped(pattern);
}

void folds(Sitter& s) {
  const float w = s.hero.is.woman ? 0.84f : 1;
  const Colour deep = mix(s.hero.wears.cloth, ink::black, 0.55).alpha(0.45);
  for (const float x : {-1.f, 1.f})
    for (const float fold : {0.f, 1.f, 2.f})
      s.to.brush(
          {{x * (84 + fold * 26) * w, 130 + fold * 12}, {x * (104 + fold * 24) * w, 220}, {x * (112 + fold * 34) * w, 350}},
          11 - fold * 2, deep, 0, 0.3);
}

void roundels(Sitter& s) {
  const float w = s.hero.is.woman ? 0.84f : 1;
  for (int i = 0; i < 14; ++i)
    s.to.place({.x = (i % 2 ? -1 : 1) * (62 + (i / 2 % 2) * 56 + (i % 2) * 8) * w, .y = 152.0 + i * 15, .scale = 0.9}, [&] {
      const Colour thread = s.hero.wears.trim.alpha(0.42);
      s.to.disc(0, 0, 15).stroke(thread, 1.8);
      for (int petal = 0; petal < 4; ++petal)
        s.to.oval(petal % 2 ? (petal - 2) * 6.5 : 0, petal % 2 ? 0 : (petal - 1) * 6.5, 4, 4).stroke(thread, 1.6);
    });
}

void scales(Sitter& s) {
  const Metal& metal = s.hero.wears.metal;
  const Colour leather = mix(s.hero.wears.cloth, ink::deep, 0.45);
  for (int row = 0; row < 16; ++row)
    for (int i = -10; i <= 10; ++i)
      s.to.box(i * 17 + (row % 2) * 8.5 - 8, 112 + row * 15, 16, 19, 6)
          .fill(down(mix(leather, metal.light, 0.45), leather, mix(leather, ink::black, 0.6)))
          .stroke(mix(metal.dark, ink::black, 0.4).alpha(0.9), 1);
  s.to.box(-200, 90, 400, 280).fill(across({{0, Colour(0, 0.1)}, {0.35, Colour(0, 0)}, {1, Colour(0, 0.5)}}));
}

void lapel(Sitter& s, float inset, float wide, const Paint& paint) {
  const float i = inset, w = wide;
  s.to.lines({{36 - i, 86}, {36 - i + w, 92}, {-40 - i + w, 250}, {-88 - i + w, 350}, {-88 - i, 350}, {-40 - i, 236}})
      .fill(paint)
      .stroke(contour, 1.3);
}

void collar(Sitter& s) {
  const Colour trim = s.hero.wears.trim;
  s.shape({{-34, 88}, {-22, 96}, {0, 160}, {0, 182}, {-14, 186}, {-26, 160}}, slanted(silk::white, silk::sand), 1.4);
  s.to.lines({{-38, 86}, {-60, 96}, {-20, 196}, {4, 190}}).fill(slanted(mix(trim, silk::white, 0.2), trim)).stroke(contour, 1.3);
  lapel(s, 8, 12, slanted(silk::white, silk::sand));
  lapel(s, 0, 26, slanted(mix(trim, silk::white, 0.25), mix(trim, ink::soft, 0.35)));
}

void fret(Sitter& s) {  // along the lapel's edge
  for (int i = 0; i < 9; ++i) {
    const double t = 0.04 + i * 0.115, x = 47 - t * 122, y = 96 + t * 250;
    s.to.place({.x = x, .y = y, .turn = 28}, [&] {
      s.to.lines({{-5, 4}, {-5, -4}, {5, -4}, {5, 4}, {0, 4}, {0, 0}}, false)
          .stroke(mix(s.hero.wears.cloth, ink::black, 0.35).alpha(0.8), 1.6);
    });
  }
}

void pauldrons(Sitter& s) {
  const Metal& metal = s.hero.wears.metal;
  s.both([&] {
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

void neckerchief(Sitter& s) {
  const Colour trim = s.hero.wears.trim, crease = mix(trim, ink::black, 0.6);
  s.shape({{-42, 88}, {-66, 112}, {-34, 142}, {0, 152}, {36, 142}, {66, 112}, {42, 88}, {22, 108}, {0, 114}, {-22, 108}},
          slanted(mix(trim, silk::white, 0.1), mix(trim, ink::black, 0.5)));
  s.to.brush({{-50, 104}, {-20, 126}, {20, 128}, {52, 106}}, 3, crease.alpha(0.7), 0.2);
  s.to.brush({{-44, 96}, {-16, 117}, {16, 118}, {46, 98}}, 2, crease.alpha(0.5), 0.2);
}
}  // namespace

namespace dress {
void robe(Sitter& s) {
  body(s, [&] { roundels(s), folds(s); });
  neck(s, 186), collar(s), fret(s);
}

void tunic(Sitter& s) {  // plain and belted
  body(s, [&] {
    folds(s);
    s.to.brush({{-210, 262}, {0, 284}, {210, 262}}, 30, slanted(0x7A4A2C, 0x2E1A10), 1, 1);
  });
  neck(s, 170), collar(s);
}

void guarded(Sitter& s) { robe(s), pauldrons(s); }

void lamellar(Sitter& s) {
  body(s, [&] { scales(s); });
  neck(s, 134), neckerchief(s), pauldrons(s);
}

void mirrors(Sitter& s) {  // two polished discs over the chest
  body(s, [&] { scales(s); });
  neck(s, 134);
  s.to.lines({{-70, 108}, {60, 360}}, false).lines({{70, 108}, {-60, 360}}, false).stroke(0x2A1410, 14).stroke(0x8A4A2C, 9);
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
        const float t = (i + row * 0.5f) / 30, x = -20 - t * 148, y = 88 + t * t * 66 + row * 13, lean = (i * 7 % 5 - 2) * 2.5f;
        s.to.brush({{x + 7, y - 8}, {x, y + 10}, {x - 9 + lean, y + 27}}, 9, mix(fur, ink::soft, 0.12 * (i * 3 % 4)), 0.9);
      }
  });
}

void beast(Sitter& s) {  // a tiger's head at each shoulder and on the chest
  mirrors(s);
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
  mask(0, 214, 1);
}
}  // namespace dress
