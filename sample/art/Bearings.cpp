#include "sample/art/Arms.h"
#include "sample/art/Portrait.h"

// What heroes carry: weapons behind the shoulder, other things in the hand.
namespace {
void pole(Sitter& s, Arm arm, Forged forged = {}) {
  s.to.place({.x = 98, .y = -34, .turn = 7}, [&] { arm(s.to, forged); });
}

void slung(Sitter& s, double side) {
  s.to.place({.x = side * 92, .y = 44, .turn = side * 24 + 180}, [&] { arms::sword(s.to, {.grip = s.hero.wears.trim}); });
}

void grasp(Sitter& s, double x, double y, double turn, const std::function<void()>& thing) {
  s.to.place({.x = x, .y = y, .turn = turn}, thing);
  const Colour skin = s.hero.is.skin, shade = mix(skin, 0x9A4A34, 0.42);
  s.to.place({.x = x, .y = y}, [&] {
    s.shape({{12, -13}, {40, -14}, {92, 22}, {96, 96}, {40, 74}, {10, 22}},
            slanted(mix(s.hero.wears.cloth, silk::white, 0.16), mix(s.hero.wears.cloth, ink::black, 0.4)));
    s.to.brush({{14, -14}, {8, 4}, {12, 24}}, 9, s.hero.wears.trim, 1, 1);
    s.shape({{-15, -14}, {4, -17}, {13, -6}, {12, 14}, {-2, 19}, {-16, 14}}, slanted(skin, shade), 1.4);
    for (const float y1 : {-6.f, 3.f, 11.f}) s.to.brush({{-14, y1}, {-4, y1 - 1}, {2, y1}}, 1.4, shade, 0.5, 0.5);
  });
}
}  // namespace

namespace weapon {
void unarmed(Sitter&) {}
void spear(Sitter& s) { pole(s, arms::spear, {.tassel = s.hero.wears.trim}); }
void serpent(Sitter& s) { pole(s, arms::serpent, {.grip = 0x3A3434}); }
void glaive(Sitter& s) { pole(s, arms::glaive, {.grip = 0x3E6A52}); }
void halberd(Sitter& s) { pole(s, arms::halberd, {.grip = 0x5A2A22}); }
void axe(Sitter& s) { pole(s, arms::axe); }
void mace(Sitter& s) { pole(s, arms::mace, {.blade = bronzeMetal}); }
void staff(Sitter& s) { pole(s, arms::staff, {.grip = 0x8A6238}); }
void sword(Sitter& s) { slung(s, 1); }
void twins(Sitter& s) { slung(s, 1), slung(s, -1); }
void shortHalberds(Sitter& s) {
  s.both([&] { s.to.place({.x = 92, .y = -4, .scale = 0.9, .turn = 14}, [&] { arms::halberd(s.to, {.grip = 0x3A2A22}); }); });
}
void bow(Sitter& s) {
  s.to.place({.x = 96, .y = 24, .turn = 14}, [&] { arms::bow(s.to, {.grip = 0x7A3E22, .tassel = s.hero.wears.trim}); });
}
}  // namespace weapon

namespace held {
void fan(Sitter& s) {  // white crane feathers
  grasp(s, 34, 212, -22, [&] {
    for (int i = 0; i < 9; ++i)
      s.to.place({.turn = -56.0 + i * 14}, [&] {
        s.shape({{-4, -10}, {-13, -60}, {-10, -98}, {0, -112}, {10, -98}, {13, -60}, {4, -10}},
                down(0xFFFFFF, 0xF4F0E4, 0xC8CCC8), 1);
        s.to.brush({{0, -18}, {0, -100}}, 1.6, Colour(0x8A8C88, 0.8), 1, 0.3);
        s.to.brush({{-7, -96}, {0, -108}, {7, -96}}, 5, Colour(0x5A6068, 0.55), 0.2, 0.2);
      });
    s.to.disc(0, -12, 17).fill(slanted(0x8A5A2E, 0x3A2214)).stroke(contour, 1.5);
    s.to.lines({{0, 0}, {0, 44}}, false).stroke(0x1E1210, 10).stroke(0x8A5A2E, 6);
  });
}

void scroll(Sitter& s) {  // bamboo strips
  grasp(s, 22, 206, -10, [&] {
    for (int i = 0; i < 8; ++i)
      s.to.box(-58 + i * 13, -46 + i * 0.8, 12, 62, 3).fill(across({{0, 0xE8D4A0}, {1, 0xB08A52}})).stroke(contour, 1);
    for (const float y : {-34.f, -2.f}) s.to.lines({{-58, y}, {46, y + 6}}, false).stroke(0x8A3222, 2.6);
  });
}

void whisk(Sitter& s) {
  grasp(s, 40, 210, -28, [&] {
    s.to.lines({{0, 60}, {0, -62}}, false).stroke(0x1E1210, 9).stroke(0x6A3A22, 5.5);
    for (int i = 0; i < 7; ++i)
      s.to.brush({{0, -62}, {-14.f - i * 3, -84.f + i * 2}, {-34.f - i * 2, -56.f + i * 4}, {-38.f + i * 2, 6.f + i * 3}}, 8,
                 i % 2 ? silk::white : silk::cream, 0.7);
    s.to.disc(0, -62, 7).fill(sheen(goldMetal)).stroke(contour, 1.2);
  });
}

void gourd(Sitter& s) {
  grasp(s, 30, 214, 0, [&] {
    s.to.disc(-22, 8, 32).disc(-22, -34, 20).fill(slanted(0xF0C070, 0x8A5020)).stroke(contour, 1.8);
    s.to.disc(-22, 8, 31).disc(-22, -34, 19).fill(slanted(0xF0C070, 0x8A5020));
    s.to.box(-28, -66, 12, 14, 3).fill(0x6A3A22).stroke(contour, 1.4);
    s.to.brush({{-40, -20}, {-22, -14}, {-4, -20}}, 7, lacquer::vermilion, 1, 1);
  });
}

void lute(Sitter& s) {
  grasp(s, 46, 196, 34, [&] {
    s.shape({{-12, -60}, {-40, 0}, {-44, 50}, {0, 80}, {44, 50}, {40, 0}, {12, -60}}, slanted(0xC88A4A, 0x6A3A1C), 2);
    s.to.box(-10, -150, 20, 96, 4).fill(across({{0, 0x8A4A28}, {1, 0x3A1C10}})).stroke(contour, 1.6);
    for (const float x : {-6.f, -2.f, 2.f, 6.f})
      s.to.lines({{x, -146}, {x * 1.8f, 56}}, false).stroke(Colour(0xF4ECD9, 0.85), 1.1);
    s.to.box(-20, 48, 40, 8, 3).fill(0x3A1C10);
  });
}
}  // namespace held
