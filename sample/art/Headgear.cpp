#include "sample/art/Portrait.h"

// What men wear on their heads; the women's hair is in Hairstyles.cpp.
namespace {
void hairline(Sitter& s) {
  s.shape({{-55, 14},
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
          s.hairPaint());
  s.strands(std::vector<Point>{{-46, -40}, {-20, -58}, {20, -58}, {42, -40}},
            std::vector<Point>{{-16, -92}, {-5, -97}, {5, -97}, {16, -92}}, 13, 1.6,
            mix(s.hero.is.hair, silk::sand, 0.3).alpha(0.65));
}

void sideLocks(Sitter& s) {
  s.both([&] { s.to.brush({{-53, -30}, {-55, 0}, {-50, 22}}, 7, s.hero.is.hair, 0.8, 0.2); });
}

void knot(Sitter& s) { s.shape({{-16, -94}, {-22, -112}, {-10, -128}, {10, -128}, {22, -112}, {16, -94}}, s.hairPaint()); }

void gem(Sitter& s, double y, double size) {
  s.to.oval(0, y, size, size * 1.3).fill(round(0xFF9A80, 0x9C1E18)).stroke(bronze::shade, 1.3);
}

void band(Sitter& s, const Paint& paint) {
  s.shape({{-59, -30}, {-57, -46}, {-30, -62}, {0, -67}, {28, -62}, {56, -46}, {57, -30}, {28, -47}, {0, -51}, {-30, -47}}, paint,
          1.3);
}

// The steel or bronze bowl of a helmet with its rim and neck guard.
void bowl(Sitter& s) {
  const Metal& metal = s.hero.wears.metal;
  sideLocks(s);
  s.both([&] { s.shape({{-50, -52}, {-64, -30}, {-72, 30}, {-62, 62}, {-50, 40}, {-52, 0}}, sheen(metal)); });
  s.shape({{-58, -36}, {-60, -72}, {-42, -108}, {0, -124}, {42, -108}, {60, -72}, {57, -36}, {30, -48}, {0, -52}, {-32, -48}},
          sheen(metal));
  s.to.brush({{-58, -38}, {-32, -51}, {0, -55}, {30, -51}, {57, -38}}, 10, metal.dark, 1, 1);
  s.to.brush({{-58, -39}, {-32, -52}, {0, -56}, {30, -52}, {57, -39}}, 5, goldMetal.light, 1, 1);
  s.to.brush({{0, -58}, {0, -90}, {0, -124}}, 7, goldMetal.mid, 1, 0.6);
}

void gauze(Sitter& s) {  // the black hat of officials, with its beams
  hairline(s);
  const Paint black = slanted(0x4A4442, 0x141012);
  s.shape({{-34, -96}, {-40, -140}, {0, -148}, {42, -138}, {36, -94}}, black);
  for (const float x : {-20.f, 0.f, 20.f}) s.to.brush({{x, -98}, {x * 1.1f, -142}}, 3.4, goldMetal.mid, 1, 1);
  s.shape({{-58, -40}, {-56, -82}, {-36, -104}, {0, -108}, {36, -104}, {56, -82}, {57, -40}, {28, -57}, {0, -61}, {-30, -57}},
          black);
  s.to.brush({{-58, -42}, {-30, -58}, {0, -62}, {28, -58}, {57, -42}}, 5, s.hero.wears.trim, 1, 1);
}

void finial(Sitter& s) { s.shape({{-9, -126}, {0, -148}, {9, -126}, {0, -118}}, sheen(goldMetal), 1.2); }
}  // namespace

namespace headgear {
void topknot(Sitter& s) {
  hairline(s), knot(s);
  s.shape({{-17, -94}, {0, -90}, {17, -94}, {17, -102}, {0, -98}, {-17, -102}}, s.hero.wears.trim, 1.2);
}

void coronet(Sitter& s) {
  hairline(s), knot(s);
  s.to.lines({{-38, -116}, {40, -112}}, false).stroke(bronze::shade, 5).stroke(bronze::light, 3);
  s.to.lines({{-20, -92}, {-26, -118}, {-13, -110}, {0, -134}, {13, -110}, {26, -118}, {20, -92}, {0, -88}})
      .fill(sheen(goldMetal))
      .stroke(contour, 1.5);
  gem(s, -106, 5);
}

void headband(Sitter& s) {
  hairline(s), knot(s);
  s.to.brush({{54, -40}, {74, -30}, {84, 0}, {78, 34}}, 10, s.hero.wears.trim, 0.6)
      .brush({{54, -40}, {70, -24}, {70, 6}}, 8, mix(s.hero.wears.trim, ink::black, 0.25), 0.6);
  band(s, slanted(mix(s.hero.wears.trim, silk::white, 0.25), s.hero.wears.trim));
  gem(s, -58, 6);
}

void feathers(Sitter& s) {
  for (const auto& [turn, length] : {std::pair{-34.0, 1.0}, {-14.0, 1.15}, {12.0, 1.05}})
    s.to.place({.x = turn * 0.6, .y = -84, .scale = length, .turn = turn}, [&] {
      s.shape({{-4, 0}, {-12, -30}, {-8, -58}, {2, -72}, {11, -54}, {11, -26}, {4, 0}},
              down(s.hero.wears.trim, silk::white, mix(s.hero.wears.cloth, silk::white, 0.3)), 1.2);
      s.to.brush({{0, 0}, {1, -30}, {2, -64}}, 2.4, ink::soft, 1, 0.2);
    });
  headband(s);
}

void scarf(Sitter& s) {  // the tall pleated one of scholars
  hairline(s);
  const Colour& cloth = s.hero.wears.trim;
  s.shape({{-57, -44}, {-50, -88}, {-30, -124}, {0, -130}, {32, -124}, {50, -88}, {56, -44}, {28, -58}, {0, -62}, {-30, -58}},
          slanted(mix(cloth, silk::white, 0.4), mix(cloth, ink::soft, 0.5)));
  for (const float x : {-24.f, -8.f, 8.f, 24.f})
    s.to.brush({{x * 1.2f, -62}, {x * 1.1f, -92}, {x, -124}}, 2.4, mix(cloth, ink::deep, 0.55), 0.5, 0.4);
  s.to.brush({{-57, -46}, {-30, -60}, {0, -64}, {28, -60}, {56, -46}}, 8, s.hero.wears.cloth, 1, 1);
}

void softCap(Sitter& s) {  // its end falls over one shoulder
  hairline(s);
  const Colour& cloth = s.hero.wears.trim;
  const Paint folds = slanted(mix(cloth, silk::white, 0.3), mix(cloth, ink::black, 0.4));
  s.shape({{40, -92}, {66, -84}, {80, -40}, {84, 20}, {74, 66}, {62, 30}, {58, -30}}, folds);
  s.shape({{-59, -40}, {-62, -80}, {-44, -112}, {-6, -126}, {34, -118}, {58, -86}, {58, -40}, {28, -56}, {0, -60}, {-30, -56}},
          folds);
  s.to.brush({{-40, -66}, {-34, -94}, {-8, -116}}, 3, mix(cloth, ink::black, 0.5), 0.3)
      .brush({{-8, -68}, {10, -92}, {36, -104}}, 3, mix(cloth, ink::black, 0.5), 0.3);
  s.to.brush({{-59, -42}, {-30, -58}, {0, -62}, {28, -58}, {57, -42}}, 11, goldMetal.dark, 1, 1)
      .brush({{-59, -43}, {-30, -59}, {0, -63}, {28, -59}, {57, -43}}, 6, goldMetal.light, 1, 1);
  gem(s, -66, 8);
}

void official(Sitter& s) {
  gauze(s);
  s.to.lines({{-62, -98}, {62, -94}}, false).stroke(bronze::shade, 6).stroke(bronze::light, 3.6);
}

void beads(Sitter& s) {  // a ruler's board, strings of jade before the brow
  gauze(s);
  s.to.lines({{-66, -140}, {-74, -150}, {70, -152}, {78, -140}, {74, -134}, {-70, -132}})
      .fill(slanted(0x5A2A22, 0x1A1012))
      .stroke(goldMetal.mid, 2);
  for (int i = 0; i < 7; ++i)
    for (int bead = 0; bead < 6; ++bead)
      s.to.disc(-60 + i * 21.0, -128 + bead * 8.0, 2.6).fill(bead % 2 ? Colour(0xF4ECD9) : Colour(0xC8382C)).stroke(contour, 0.6);
}

void turban(Sitter& s) {
  hairline(s);
  const Colour& cloth = s.hero.wears.trim;
  s.shape({{-60, -34}, {-68, -70}, {-46, -108}, {0, -120}, {46, -108}, {66, -70}, {59, -34}, {28, -52}, {0, -56}, {-30, -52}},
          slanted(mix(cloth, silk::white, 0.35), mix(cloth, ink::black, 0.35)));
  for (const float y : {-56.f, -74.f, -92.f})
    s.to.brush({{-60, y + 12}, {-20, y - 6}, {22, y - 4}, {60, y + 14}}, 3.2, mix(cloth, ink::black, 0.45), 0.4, 0.4);
  s.shape({{-12, -64}, {-16, -90}, {0, -102}, {16, -90}, {12, -64}, {0, -58}}, slanted(mix(cloth, silk::white, 0.5), cloth), 1.4);
}

void lotus(Sitter& s) {  // the crown of the Taoists
  hairline(s), knot(s);
  const Paint petal = slanted(mix(s.hero.wears.trim, silk::white, 0.4), s.hero.wears.trim);
  s.both([&] { s.shape({{-6, -88}, {-34, -96}, {-38, -124}, {-20, -116}, {-6, -100}}, petal, 1.3); });
  s.shape({{-16, -90}, {-18, -118}, {0, -140}, {18, -118}, {16, -90}, {0, -86}}, petal, 1.3);
  s.to.lines({{-44, -108}, {44, -106}}, false).stroke(bronze::shade, 5).stroke(bronze::light, 3);
}

void hood(Sitter& s) {
  sideLocks(s);
  const Colour& cloth = s.hero.wears.trim;
  const Paint folds = slanted(mix(cloth, silk::white, 0.3), mix(cloth, ink::black, 0.45));
  s.shape({{-56, -28}, {-72, -50}, {-58, -104}, {-20, -128}, {20, -128}, {58, -104}, {72, -50},
           {56, -28},  {74, 30},   {84, 98},    {54, 88},    {52, 10},   {48, -30},  {26, -54},
           {0, -60},   {-28, -54}, {-50, -30},  {-54, 10},   {-56, 88},  {-86, 98},  {-76, 30}},
          folds);
  s.to.brush({{-66, -30}, {-64, 30}, {-70, 80}}, 3, mix(cloth, ink::black, 0.5), 0.3)
      .brush({{64, -30}, {64, 30}, {70, 80}}, 3, mix(cloth, ink::black, 0.5), 0.3);
  s.to.brush({{-52, -32}, {-28, -55}, {0, -61}, {26, -55}, {50, -32}}, 4, mix(cloth, silk::white, 0.6), 1, 1);
}

void helmet(Sitter& s) {
  s.to.brush({{2, -134}, {20, -150}, {50, -146}, {76, -116}, {88, -72}}, 20, s.hero.wears.trim, 0.4);
  bowl(s);
  s.both([&] { s.to.brush({{-4, -62}, {-20, -74}, {-36, -70}, {-40, -58}, {-30, -56}}, 4, goldMetal.light, 1, 0.4); });
  finial(s), gem(s, -68, 7);
}

void winged(Sitter& s) {  // golden wings at the temples, a white plume
  s.to.brush({{0, -130}, {-6, -158}, {22, -172}, {58, -150}, {78, -106}}, 24, silk::white, 0.4)
      .brush({{2, -134}, {4, -156}, {28, -162}, {60, -136}}, 4, silk::sand, 0.4);
  bowl(s);
  s.both([&] {
    s.shape({{-48, -40}, {-70, -60}, {-98, -104}, {-96, -74}, {-88, -52}, {-74, -34}, {-54, -26}}, sheen(goldMetal), 1.3);
    s.to.brush({{-54, -36}, {-72, -54}, {-90, -84}}, 2, goldMetal.shade, 0.5);
  });
  finial(s), gem(s, -68, 7);
}

void lion(Sitter& s) {  // a beast's mask over the brow, its mane around
  for (int i = 0; i < 19; ++i) {
    const double a = (-200 + i * 12.2) * 0.01745;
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
  s.shape({{-9, -70}, {-6, -90}, {0, -96}, {6, -90}, {9, -70}, {0, -60}}, sheen(goldMetal), 1.2);
}

void plumes(Sitter& s) {  // a golden crown with two pheasant feathers
  hairline(s), knot(s);
  s.both([&] {
    s.to.brush({{-8, -112}, {-40, -146}, {-92, -146}, {-132, -100}, {-150, -30}}, 15, mix(s.hero.wears.trim, glow::fire, 0.15),
               0.5);
    s.to.brush({{-8, -112}, {-40, -144}, {-90, -142}, {-130, -98}}, 2.4, Colour(0xFFD8A0, 0.6), 0.5);
  });
  s.both([&] { s.shape({{-4, -60}, {-26, -66}, {-44, -54}, {-52, -36}, {-30, -46}, {-4, -49}}, sheen(goldMetal), 1.2); });
  s.to.lines({{-26, -90}, {-40, -122}, {-18, -112}, {0, -146}, {18, -112}, {40, -122}, {26, -90}, {0, -84}})
      .fill(sheen(goldMetal))
      .stroke(contour, 1.5);
  gem(s, -106, 7), gem(s, -57, 6);
}
}  // namespace headgear
