#include "sample/art/Noise.h"
#include "sample/art/Portrait.h"

namespace {
const Colour contour(0x1A1210, 0.85);
Paint metalPaint(const Metal& m, double angle = 60) {
  return {Paint::linear, {{0, m.light}, {0.3, m.mid}, {0.75, m.dark}, {1, m.shade}}, angle};
}
const Metal& metalOf(const Hero& hero) { return hero.id % 3 == 1 ? steelMetal : hero.id % 3 == 2 ? bronzeMetal : goldMetal; }
}  // namespace

void Sitter::backHair() {
  if (!hero.woman) return;
  shape({{-50, -60}, {0, -92}, {50, -60}, {66, 10}, {74, 90}, {84, 190}, {50, 220}, {-50, 220}, {-86, 190}, {-76, 90}, {-68, 10}},
        down(hero.hair, mix(hero.hair, ink::black, 0.5)));
}

void Sitter::hair() {
  const Colour light = mix(hero.hair, silk::sand, 0.3);
  if (hero.headgear == Headgear::helmet || hero.headgear == Headgear::plumes) {
    both([&] { to.brush({{-53, -30}, {-55, 0}, {-50, 22}}, 7, hero.hair, 0.8, 0.2); });
    return;
  }
  if (hero.woman) {
    shape({{-58, 30},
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
          down(light, hero.hair, hero.hair));
    const Point inner[] = {{2, -64}, {-18, -56}, {-42, -38}, {-53, -8}},
                outer[] = {{0, -100}, {-36, -90}, {-60, -56}, {-64, -10}};
    combed(inner, outer, 5, light.alpha(0.7));
    to.place({.mirror = true}, [&] { combed(inner, outer, 5, light.alpha(0.5)); });
    to.brush({{-55, 0}, {-60, 40}, {-52, 84}, {-60, 130}}, 9, hero.hair, 0.8);
    to.brush({{54, 0}, {60, 40}, {54, 84}, {64, 130}}, 9, hero.hair, 0.8);
    return;
  }
  shape({{-55, 14},
         {-61, -18},
         {-58, -56},
         {-38, -88},
         {0, -99},
         {38, -88},
         {57, -56},
         {58, -18},
         {52, 14},
         {47, -18},
         {42, -42},
         {24, -56},
         {0, -61},
         {-26, -56},
         {-46, -42},
         {-51, -18}},
        down(light, hero.hair, hero.hair));
  strands(std::vector<Point>{{-46, -40}, {-20, -58}, {20, -58}, {42, -40}},
          std::vector<Point>{{-16, -92}, {-5, -97}, {5, -97}, {16, -92}}, 13, 1.6, light.alpha(0.65));
}

void Sitter::headgear() {
  const Metal& metal = metalOf(hero);
  const auto pin = [&] { to.lines({{-38, -116}, {40, -112}}, false).stroke(bronze::shade, 5).stroke(bronze::light, 3); };
  switch (hero.headgear) {
    case Headgear::topknot:
      shape({{-16, -94}, {-22, -112}, {-10, -128}, {10, -128}, {22, -112}, {16, -94}},
            down(mix(hero.hair, silk::sand, 0.3), hero.hair));
      shape({{-17, -94}, {0, -90}, {17, -94}, {17, -102}, {0, -98}, {-17, -102}}, hero.cloth, 1.2);
      break;
    case Headgear::coronet:
      shape({{-14, -94}, {-18, -114}, {0, -126}, {18, -114}, {14, -94}}, hero.hair);
      pin();
      to.lines({{-20, -92}, {-26, -118}, {-13, -110}, {0, -134}, {13, -110}, {26, -118}, {20, -92}, {0, -88}})
          .fill(metalPaint(goldMetal))
          .stroke(contour, 1.5);
      to.oval(0, -106, 5, 7).fill(round(0xFF8A70, 0x9C1E18)).stroke(bronze::shade, 1);
      break;
    case Headgear::scarf:
      shape({{-57, -44}, {-50, -88}, {-30, -124}, {0, -130}, {32, -124}, {50, -88}, {56, -44}, {28, -58}, {0, -62}, {-30, -58}},
            slanted(mix(hero.trim, silk::white, 0.4), mix(hero.trim, ink::soft, 0.5)));
      for (const float x : {-24.f, -8.f, 8.f, 24.f})
        to.brush({{x * 1.2f, -62}, {x * 1.1f, -92}, {x, -124}}, 2.4, mix(hero.trim, ink::deep, 0.55), 0.5, 0.4);
      to.brush({{-57, -46}, {-30, -60}, {0, -64}, {28, -60}, {56, -46}}, 8, hero.cloth, 1, 1);
      break;
    case Headgear::helmet:
    case Headgear::plumes: {
      if (hero.headgear == Headgear::plumes)
        both([&] {
          to.brush({{-6, -118}, {-40, -148}, {-96, -150}, {-150, -108}, {-178, -40}}, 13, mix(hero.cloth, glow::fire, 0.15), 0.5);
          to.brush({{-6, -118}, {-40, -146}, {-94, -146}, {-148, -106}}, 2, Colour(0xFFD8A0, 0.5), 0.5);
        });
      else
        to.brush({{2, -134}, {20, -150}, {50, -146}, {76, -116}, {88, -72}}, 20, hero.cloth, 0.4);
      both([&] { shape({{-50, -52}, {-64, -30}, {-72, 30}, {-62, 62}, {-50, 40}, {-52, 0}}, metalPaint(metal)); });
      shape({{-58, -36}, {-60, -72}, {-42, -108}, {0, -124}, {42, -108}, {60, -72}, {57, -36}, {30, -48}, {0, -52}, {-32, -48}},
            metalPaint(metal));
      to.brush({{-58, -38}, {-32, -51}, {0, -55}, {30, -51}, {57, -38}}, 10, metal.dark, 1, 1);
      to.brush({{-58, -39}, {-32, -52}, {0, -56}, {30, -52}, {57, -39}}, 5, goldMetal.light, 1, 1);
      to.brush({{0, -58}, {0, -90}, {0, -124}}, 7, goldMetal.mid, 1, 0.6);
      both([&] { to.brush({{-4, -62}, {-20, -74}, {-36, -70}, {-40, -58}, {-30, -56}}, 4, goldMetal.light, 1, 0.4); });
      shape({{-9, -126}, {0, -148}, {9, -126}, {0, -118}}, metalPaint(goldMetal), 1.2);
      to.oval(0, -68, 7, 9).fill(round(0xFF9A80, 0x9C1E18)).stroke(bronze::shade, 1.4);
      break;
    }
    case Headgear::buns:
      both([&] {
        to.disc(-44, -92, 23).fill(down(mix(hero.hair, silk::sand, 0.25), hero.hair)).stroke(contour, 1.5);
        to.brush({{-60, -84}, {-46, -74}, {-30, -80}}, 6, hero.cloth, 1, 1);
      });
      break;
    case Headgear::flowers:
    case Headgear::phoenix:
      shape({{-26, -92}, {-34, -122}, {-10, -146}, {16, -144}, {34, -122}, {26, -92}, {0, -86}},
            down(mix(hero.hair, silk::sand, 0.3), hero.hair));
      if (hero.headgear == Headgear::phoenix) {
        to.lines({{-30, -86}, {-40, -112}, {-18, -102}, {0, -132}, {18, -102}, {40, -112}, {30, -86}, {0, -78}})
            .fill(metalPaint(goldMetal))
            .stroke(contour, 1.4);
        to.oval(0, -98, 5, 7).fill(round(0xFF9A80, 0x9C1E18));
        both([&] {
          to.lines({{-36, -106}, {-52, -98}, {-56, -60}}, false).stroke(bronze::light, 1.6);
          to.disc(-56, -58, 4).fill(0xC8382C);
          to.disc(-56, -48, 3).fill(goldMetal.light);
        });
      } else {
        for (const Point at : {Point{-40, -88}, Point{-26, -102}, Point{-48, -72}})
          for (int petal = 0; petal < 5; ++petal)
            to.place({.x = at.x, .y = at.y, .turn = petal * 72.0}, [&] {
              to.oval(0, -6, 4.6, 6.5)
                  .fill(round(mix(hero.cloth, silk::white, 0.8), mix(hero.cloth, silk::white, 0.35)))
                  .stroke(contour.alpha(0.4), 0.7);
            });
      }
      break;
  }
}

void Sitter::collar() {
  const Colour under = silk::white;
  shape({{-34, 88}, {-22, 96}, {0, 160}, {0, 182}, {-14, 186}, {-26, 160}}, slanted(under, silk::sand), 1.4);
  const auto lapel = [&](double inset, double wide, const Paint& paint) {
    const float i = static_cast<float>(inset), w = static_cast<float>(wide);
    to.lines({{36 - i, 86}, {36 - i + w, 92}, {-40 - i + w, 250}, {-88 - i + w, 350}, {-88 - i, 350}, {-40 - i, 236}})
        .fill(paint)
        .stroke(contour, 1.3);
  };
  to.lines({{-38, 86}, {-60, 96}, {-20, 196}, {4, 190}})
      .fill(slanted(mix(hero.trim, silk::white, 0.2), hero.trim))
      .stroke(contour, 1.3);
  lapel(8, 12, slanted(under, silk::sand));
  lapel(0, 26, slanted(mix(hero.trim, silk::white, 0.25), mix(hero.trim, ink::soft, 0.35)));
  for (int i = 0; i < 9; ++i) {  // a fret along the edge
    const double t = 0.04 + i * 0.115, x = 47 - t * 122, y = 96 + t * 250;
    to.place({.x = x, .y = y, .turn = 28}, [&] {
      to.lines({{-5, 4}, {-5, -4}, {5, -4}, {5, 4}, {0, 4}, {0, 0}}, false)
          .stroke(mix(hero.cloth, ink::black, 0.35).alpha(0.8), 1.6);
    });
  }
}

void Sitter::plates() {
  const Metal& metal = metalOf(hero);
  both([&] {
    for (int row = 4; row >= 0; --row) {
      const float y = row * 24.f, out = row * 9.f;
      shape({{-62, 104 + y * 0.5f},
             {-110, 104 + y * 0.7f},
             {-152 - out, 134 + y},
             {-166 - out, 162 + y},
             {-150 - out, 172 + y},
             {-104 - out * 0.5f, 146 + y},
             {-66, 134 + y * 0.8f}},
            metalPaint(metal, 80), 1.5);
      to.brush({{-66, 133 + y * 0.8f}, {-104 - out * 0.5f, 144 + y}, {-150 - out, 170 + y}}, 3, goldMetal.light, 1, 0.7);
    }
    to.disc(-98, 124, 15).fill(metalPaint(goldMetal)).stroke(contour, 1.4);
    to.disc(-98, 124, 8).fill(round(metal.light, metal.dark)).stroke(bronze::shade, 1);
  });
}

void Sitter::scales() {
  const Metal& metal = metalOf(hero);
  const Colour leather = mix(hero.cloth, ink::deep, 0.45);
  for (int row = 0; row < 16; ++row)
    for (int i = -10; i <= 10; ++i)
      to.box(i * 17 + (row % 2) * 8.5 - 8, 112 + row * 15, 16, 19, 6)
          .fill(down(mix(leather, metal.light, 0.45), leather, mix(leather, ink::black, 0.6)))
          .stroke(mix(metal.dark, ink::black, 0.4).alpha(0.9), 1);
  to.box(-200, 90, 400, 280).fill(across({{0, Colour(0, 0.1)}, {0.35, Colour(0, 0)}, {1, Colour(0, 0.5)}}));
}

void Sitter::dress() {
  const Colour lit = mix(hero.cloth, silk::white, 0.16), deep = mix(hero.cloth, ink::black, 0.55);
  const float w = hero.woman ? 0.84f : 1;
  const bool armoured = hero.dress == Dress::lamellar || hero.dress == Dress::mirrors;
  const std::initializer_list<Point> body{{-30 * w, 92},  {-84 * w, 112}, {-142 * w, 138}, {-172 * w, 196}, {-196 * w, 360},
                                          {196 * w, 360}, {172 * w, 196}, {142 * w, 138},  {84 * w, 112},   {30 * w, 92}};
  shape(body, Paint(Paint::linear, {{0, lit}, {0.45, hero.cloth}, {1, deep}}, 50), 2);
  to.curve(body).clipped([&] {
    if (armoured) return scales();
    for (int i = 0; i < 14; ++i) {  // woven roundels
      const double x = (i % 2 ? -1 : 1) * (62 + (i / 2 % 2) * 56 + (i % 2) * 8) * w, y = 152 + i * 15;
      to.place({.x = x, .y = y, .scale = 0.9}, [&] {
        const Colour thread = hero.trim.alpha(0.42);
        to.disc(0, 0, 15).stroke(thread, 1.8);
        for (int petal = 0; petal < 4; ++petal)
          to.oval(petal % 2 ? (petal - 2) * 6.5 : 0, petal % 2 ? 0 : (petal - 1) * 6.5, 4, 4).stroke(thread, 1.6);
      });
    }
    for (const float x : {-1.f, 1.f})
      for (const float fold : {0.f, 1.f, 2.f})
        to.brush(
            {{x * (84 + fold * 26) * w, 130 + fold * 12}, {x * (104 + fold * 24) * w, 220}, {x * (112 + fold * 34) * w, 350}},
            11 - fold * 2, deep.alpha(0.45), 0, 0.3);
  });
  neck(armoured ? 134 : 186);
  if (hero.dress == Dress::mirrors) {
    to.lines({{-70, 108}, {60, 360}}, false).lines({{70, 108}, {-60, 360}}, false).stroke(0x2A1410, 14).stroke(0x8A4A2C, 9);
    both([&] {
      to.disc(-50, 212, 36).fill(metalPaint(goldMetal)).stroke(contour, 1.6);
      to.disc(-50, 212, 27).fill(metalPaint(steelMetal, 45)).stroke(bronze::shade, 1.4);
    });
  }
  if (armoured) {  // a scarf at the throat
    shape({{-42, 88}, {-66, 112}, {-34, 142}, {0, 152}, {36, 142}, {66, 112}, {42, 88}, {22, 108}, {0, 114}, {-22, 108}},
          slanted(mix(hero.trim, silk::white, 0.1), mix(hero.trim, ink::black, 0.5)));
    to.brush({{-50, 104}, {-20, 126}, {20, 128}, {52, 106}}, 3, mix(hero.trim, ink::black, 0.6).alpha(0.7), 0.2);
    to.brush({{-44, 96}, {-16, 117}, {16, 118}, {46, 98}}, 2, mix(hero.trim, ink::black, 0.6).alpha(0.5), 0.2);
  } else {
    collar();
  }
  if (armoured || hero.dress == Dress::guarded) plates();
}

void Sitter::weapon() {
  const auto shaft = [&] { to.lines({{0, -190}, {0, 380}}, false).stroke(0x2A1610, 9).stroke(0x7A4A2C, 5.5); };
  const Paint blade = slanted(0xF0F4F2, 0x6A767E);
  const auto tassel = [&] {
    to.brush({{0, -128}, {12, -104}, {6, -78}, {18, -50}}, 14, lacquer::vermilion, 0.6, 0.2)
        .brush({{0, -128}, {-8, -100}, {-4, -70}}, 10, lacquer::red, 0.6, 0.2);
  };
  to.place({.x = 134, .y = 62, .turn = 15}, [&] {
    switch (hero.weapon) {
      case Weapon::none:
      case Weapon::fan:
        break;
      case Weapon::spear:
        shaft(), tassel();
        shape({{0, -206}, {11, -170}, {5, -140}, {-5, -140}, {-11, -170}}, blade);
        break;
      case Weapon::glaive:
        shaft(), tassel();
        shape({{-6, -134}, {-16, -160}, {-20, -190}, {-6, -214}, {22, -226}, {14, -196}, {20, -170}, {10, -134}}, blade);
        break;
      case Weapon::halberd:
        shaft(), tassel();
        shape({{0, -212}, {9, -176}, {4, -140}, {-4, -140}, {-9, -176}}, blade);
        shape({{6, -176}, {26, -190}, {38, -164}, {30, -136}, {6, -146}, {20, -162}}, blade);
        break;
      case Weapon::mace:
        shaft();
        shape({{-13, -196}, {0, -206}, {13, -196}, {15, -130}, {0, -118}, {-15, -130}}, metalPaint(bronzeMetal));
        for (int i = 0; i < 5; ++i) to.lines({{-14, -186 + i * 13.f}, {14, -186 + i * 13.f}}, false).stroke(bronze::shade, 2.4);
        break;
      case Weapon::sword:
      case Weapon::twins:
      case Weapon::bow:
        break;
    }
  });
  const auto sword = [&] {  // the hilt above the shoulder
    to.lines({{0, -86}, {0, 90}}, false).stroke(0x1E1210, 13).stroke(0x5A2A1E, 8);
    shape({{-18, -84}, {0, -92}, {18, -84}, {0, -78}}, metalPaint(goldMetal));
    to.lines({{0, -92}, {0, -134}}, false).stroke(0x1E1210, 10).stroke(hero.cloth, 6);
    to.disc(0, -139, 8).fill(metalPaint(goldMetal)).stroke(contour, 1.2);
    to.brush({{0, -142}, {14, -136}, {22, -110}, {16, -84}}, 6, lacquer::vermilion, 0.6);
  };
  if (hero.weapon == Weapon::sword || hero.weapon == Weapon::twins) to.place({.x = 112, .y = 90, .turn = 32}, sword);
  if (hero.weapon == Weapon::twins) to.place({.x = -112, .y = 90, .turn = -32}, sword);
  if (hero.weapon == Weapon::bow) {
    to.brush({{96, -150}, {150, -110}, {160, -40}, {176, 20}, {168, 110}, {120, 190}}, 12, 0x5A2E1C, 0.5, 0.3);
    to.lines({{98, -148}, {122, 188}}, false).stroke(Colour(0xE8DCC0, 0.8), 1.4);
  }
}
