/*
 * Draws the hair of the lower face, and marks such as a scar, as strokes and filled outlines in
 * the portrait's coordinates, where y grows downwards. Hair colours come from the sitter's hero.
 * Later strokes cover earlier ones, so broad masses come before their light strands, and the
 * larger beards put the moustache on last, over their upper edge.
 */
#include "sample/art/Noise.h"
#include "sample/art/Portrait.h"

namespace {
Colour lighter(const Sitter& s) { return mix(s.hero.is.hair, silk::sand, 0.28); }

// The tips end at y 43 + length: 4 gives a short moustache ending at 47, 30 lets it hang to 73,
// and -8 lifts the tips to 35, above the bend at 43.
void lip(Sitter& s, float length) {
  s.to.brush({{1, 36}, {-8, 37}, {-20, 43}, {-24, 43 + length}}, 5.5, s.hero.is.hair, 0.6);
  s.to.brush({{4, 36}, {13, 37}, {23, 43}, {27, 43 + length}}, 5.5, s.hero.is.hair, 0.6);
}

// From ear to ear, ending `length` below the chin.
void curtain(Sitter& s, float length) {
  // The chin lies at y 70, so a length of 62 puts tip at 132 and side at about 107. The outline's
  // neighbouring points stay at 78 whatever the length; under about 13, side would rise above
  // them.
  const float tip = 70 + length, side = 70 + length * 0.6f;
  s.shape({{-50, 8},
           {-42, 34},
           {-24, 50},
           {-8, 53},
           {2, 57},
           {12, 53},
           {26, 50},
           {42, 34},
           {48, 8},
           {50, 44},
           {40, 78},
           {26, side},
           {10, tip - 8},
           {2, tip + 8},
           {-8, tip - 10},
           {-28, side},
           {-44, 78},
           {-54, 44}},
          down(s.hero.is.hair, mix(s.hero.is.hair, ink::black, 0.4)), 1.2);
  s.strands(std::vector<Point>{{-46, 40}, {-20, 58}, {22, 58}, {44, 40}},
            std::vector<Point>{{-26, tip - 50}, {-4, tip}, {8, tip}, {24, tip - 50}}, 11, 1.8, lighter(s).alpha(0.55));
  lip(s, 30);
}
}  // namespace

namespace beard {
void shaven(Sitter&) {}
void stubble(Sitter& s) {
  Dice dice(s.hero.id);
  for (int i = 0; i < 700; ++i) {
    const float x = static_cast<float>(dice.between(-50, 50)), y = static_cast<float>(dice.between(31, 74));
    // Distance from (0, 16) in an oval where 1 means 48 aside or 57 down. Hairs stay in a ring
    // along the jaw: (20, 60) gives 0.88 and is kept, (0, 50) gives 0.6 and is dropped. So 700
    // counts tries, not hairs.
    const float reach = std::hypot(x / 48, (y - 16) / 57);
    const bool onLip = std::abs(x) < 21 && y < 38;
    if (onLip || (reach > 0.66f && reach < 0.98f && y > 36))
      s.to.brush({{x, y}, {x + x * 0.03f, y + 3.5f}}, 1.5, s.hero.is.hair.alpha(0.34), 1, 0.5);
  }
}
void moustache(Sitter& s) { lip(s, 4); }
void full(Sitter& s) { curtain(s, 62); }
void flowing(Sitter& s) { curtain(s, 145); }

void goatee(Sitter& s) {
  lip(s, 12);
  s.shape({{-8, 60}, {2, 57}, {12, 60}, {11, 84}, {4, 114}, {-4, 88}}, s.hero.is.hair, 0);
  s.strands(std::vector<Point>{{-5, 62}, {9, 62}}, std::vector<Point>{{-1, 96}, {7, 96}}, 4, 1.2, lighter(s).alpha(0.6));
}

void threeLocks(Sitter& s) {
  for (const float x : {-38.f, 40.f})
    s.to.brush({{x * 1.28f, -4}, {x * 1.16f, 46}, {x * 0.92f, 96}, {x * 0.94f, 142}}, 11, s.hero.is.hair, 0.3);
  s.shape({{-10, 60}, {2, 57}, {14, 60}, {15, 92}, {6, 152}, {-4, 150}, {-10, 96}},
          down(s.hero.is.hair, mix(s.hero.is.hair, ink::black, 0.4)), 0);
  s.strands(std::vector<Point>{{-6, 64}, {11, 64}}, std::vector<Point>{{-1, 138}, {8, 138}}, 6, 1.4, lighter(s).alpha(0.6));
  lip(s, 26);
}

void bristling(Sitter& s) {
  Dice dice(s.hero.id);
  for (int i = 0; i < 64; ++i) {
    // The roots run round the jaw from 15 to 165 degrees, and each hair points outwards along its
    // own angle. The first root lies at about (-46, 29).
    const double a = (15 + 150.0 * i / 63) * 0.01745, r = dice.between(20, 34);
    const Point root{static_cast<float>(-std::cos(a) * 48), static_cast<float>(16 + std::sin(a) * 50)};
    const Point end{static_cast<float>(root.x - std::cos(a) * r), static_cast<float>(root.y + std::sin(a) * r)};
    s.to.brush({Point{root.x * 0.86f, root.y - 6}, root, end}, 7, i % 4 ? s.hero.is.hair : lighter(s), 0.8);
  }
  lip(s, -8);
}
}  // namespace beard

namespace mark {
void patch(Sitter& s) {
  s.to.brush({{-54, -34}, {-20, -6}, {30, 14}, {52, 40}}, 4, 0x1A1210, 1, 1);
  s.shape({{-42, -14}, {-24, -18}, {-6, -12}, {-8, 8}, {-22, 16}, {-38, 8}}, slanted(0x5A4030, 0x1A1210), 1.4);
}
void scar(Sitter& s) {
  s.to.brush({{-44, -10}, {-36, 14}, {-30, 36}}, 4.5, 0x9A4A3A, 0.3, 0.2)
      .brush({{-43, -8}, {-35, 15}, {-30, 33}}, 1.4, 0xF0C0A8, 0.3, 0.2);
}
}  // namespace mark
