/*
 * Puts an object into the hero's hand. Each weapon goes through grasp, directly or by way of pole
 * or blade: it hands over a drawing whose origin is the grip, and grasp adds the forearm and the
 * fist at the same spot. Depth comes from the order of drawing alone. Long weapons reuse the
 * drawings of arms, shifted so that the wanted part of the shaft lies in the hand; the others are
 * drawn on the spot. Many outlines are a wide dark stroke under a narrower coloured one.
 */
#include "sample/art/Arms.h"
#include "sample/art/Portrait.h"

// What heroes carry, with the hand that holds it. Drawn for a hero turned to the right and mirrored for the others.
namespace {
// From the elbow to the hand, which is at the origin: a bracer, or a wide sleeve.
void forearm(Sitter& s) {
  const Colour cloth = s.hero.wears.cloth, trim = s.hero.wears.trim;
  const Paint stuff = across({{0, mix(cloth, silk::white, 0.2)}, {0.5, cloth}, {1, mix(cloth, ink::black, 0.5)}});
  // The arm runs from the hand down to y 320 and gets its direction only from the turn in grasp. A
  // sleeve widens from 36 at the wrist to about 142 at y 180 and hides the bracer's place
  // altogether, hence the early return.
  if (s.hero.dress == dress::robe || s.hero.dress == dress::tunic) {
    s.shape({{-18, 12}, {18, 10}, {44, 70}, {76, 180}, {66, 320}, {-60, 320}, {-66, 170}, {-40, 70}}, stuff);
    for (const float x : {-18.f, 6.f, 30.f})
      s.to.brush({{x * 0.4f, 34}, {x, 100}, {x * 1.3f, 210}}, 7, mix(cloth, ink::black, 0.55).alpha(0.4), 0, 0.3);
    // The dark band is 13 wide and the trim over it 9, which leaves a rim of 2 on either side.
    s.to.brush({{-20, 15}, {0, 20}, {20, 13}}, 13, contour, 1, 1).brush({{-19, 15}, {0, 19}, {19, 13}}, 9, trim, 1, 1);
    return;
  }
  const bool bare = s.hero.dress == dress::bare;
  s.shape({{-26, 80}, {28, 80}, {46, 160}, {46, 320}, {-40, 320}, {-42, 150}},
          bare ? slanted(mix(s.hero.is.skin, silk::white, 0.2), s.flush()) : stuff);
  // Comes after the arm so that it covers the arm's upper end, which starts at y 80; the bracer
  // reaches down to 106.
  s.shape({{-17, 12}, {17, 12}, {27, 60}, {30, 100}, {0, 106}, {-28, 100}, {-26, 60}}, sheen(s.hero.wears.metal, 20));
  // The bands follow the taper of the bracer: half as wide as 18 + y / 10, so 20 at the wrist and
  // about 27 at y 92.
  for (const float y : {20.f, 92.f}) s.to.brush({{-18 - y * 0.1f, y}, {0, y + 5}, {18 + y * 0.1f, y}}, 6, goldMetal.mid, 1, 1);
  s.to.brush({{-4, 30}, {-7, 56}, {-8, 84}}, 3.4, s.hero.wears.metal.shine.alpha(0.7), 0.3, 0.3);
}

// A fist around something upright at the origin: the fingers in front, the thumb over them.
void fist(Sitter& s) {
  const Colour skin = s.hero.is.skin, shade = s.flush();
  s.shape({{-14, -17}, {8, -21}, {20, -10}, {20, 12}, {12, 22}, {-12, 20}}, slanted(skin, shade));
  // Drawn from the lowest finger up. Each is 10.6 high but only 9.6 from the next, so the upper
  // one overlaps the lower by 1 and its outline stays whole.
  for (int i = 3; i >= 0; --i)
    s.to.box(-18 + i % 3 * 0.8, -19 + i * 9.6, 28, 10.6, 5.2)
        .fill(down(mix(skin, silk::white, 0.25), mix(skin, shade, 0.4)))
        .stroke(contour, 1.6);
  s.to.brush({{19, -4}, {14, -17}, {-4, -22}}, 12.5, contour, 1, 0.8).brush({{19, -4}, {14, -17}, {-3, -22}}, 9, skin, 1, 0.8);
}

// The thing with its middle in the fist; the arm comes from `elbow` degrees aside.
void grasp(Sitter& s, Point at, double turn, double elbow, const std::function<void()>& thing) {
  // The order makes the grip believable: the thing lies behind, the forearm crosses it, and the
  // fist closes over both. The fist turns with the thing, while the forearm has its own angle, so
  // a change of turn does not swing the arm.
  s.to.place({.x = at.x, .y = at.y, .turn = turn}, thing);
  s.to.place({.x = at.x, .y = at.y, .turn = elbow}, [&] { forearm(s); });
  s.to.place({.x = at.x, .y = at.y, .scale = s.hero.is.woman ? 0.84 : 1, .turn = turn}, [&] { fist(s); });
}

void pole(Sitter& s, Arm arm, const Forged& forged = {}) {
  // The shift of -196 cancels the height of the hand, so the weapon's origin, with the blade above
  // it, comes to about y 0 of the portrait. With the turn of -4 degrees it lies near (108, 0).
  grasp(s, {122, 196}, -4, -8, [&] { s.to.place({.y = -196}, [&] { arm(s.to, forged); }); });
}

void blade(Sitter& s, Arm arm, double scale = 1.3) {
  grasp(s, {110, 222}, 6, -14, [&] {
    // The shift is applied before the scale, so it has to be multiplied by hand: 31.2 at scale
    // 1.3, 27.6 at 1.15. That keeps the same point of the hilt, 24 of its own units below the
    // guard, in the fist at any size.
    s.to.place({.y = -24 * scale, .scale = scale}, [&] { arm(s.to, {.grip = 0x5A2A22, .tassel = s.hero.wears.trim}); });
  });
}
}  // namespace

namespace weapon {
void spear(Sitter& s) { pole(s, arms::spear, {.tassel = s.hero.wears.trim}); }
void serpent(Sitter& s) { pole(s, arms::serpent, {.grip = 0x3A3434}); }
void glaive(Sitter& s) { pole(s, arms::glaive, {.grip = 0x3E6A52}); }
void halberd(Sitter& s) { pole(s, arms::halberd, {.grip = 0x5A2A22}); }
void axe(Sitter& s) { pole(s, arms::axe); }
void mace(Sitter& s) { pole(s, arms::mace, {.blade = ironMetal, .fittings = steelMetal}); }
void staff(Sitter& s) { pole(s, arms::staff, {.grip = 0x8A6238}); }
void sword(Sitter& s) { blade(s, arms::sword); }
void sabre(Sitter& s) { blade(s, arms::sabre); }
void twins(Sitter& s) {
  s.both([&] { blade(s, arms::sword, 1.15); });
}
void shortHalberds(Sitter& s) {
  // A shift of 150 instead of the 196 in pole: the hand grips 46 nearer to the blade.
  s.both(
      [&] { grasp(s, {112, 214}, 3, -10, [&] { s.to.place({.y = -150}, [&] { arms::halberd(s.to, {.grip = 0x3A2A22}); }); }); });
}
void crossbow(Sitter& s) {
  grasp(s, {102, 222}, -5, -14, [&] {
    s.to.brush({{-56, -84}, {-36, -106}, {0, -114}, {36, -106}, {56, -84}}, 15, contour, 0.6, 0.6)
        .brush({{-56, -84}, {-36, -106}, {0, -114}, {36, -106}, {56, -84}}, 11, slanted(0xC8884A, 0x5A2E1A), 0.6, 0.6);
    // The string is drawn back to y -50. It has to come before the stock, which hides its middle,
    // and the lock at the end covers the point where string and bolt meet.
    s.to.lines({{-55, -85}, {0, -50}, {55, -85}}, false).stroke(silk::cream, 2);
    s.to.box(-9, -124, 18, 190, 5).fill(across({{0, 0xA86A3C}, {1, 0x4A2616}})).stroke(contour, 2);
    s.to.lines({{0, -50}, {0, -140}}, false).stroke(contour, 6).stroke(0xE0C890, 3);
    s.to.lines({{-8, -138}, {0, -162}, {8, -138}}).fill(sheen(steelMetal)).stroke(contour, 1.6);
    s.to.box(-12, -62, 24, 26, 4).fill(sheen(bronzeMetal)).stroke(contour, 1.8);
  });
}
void bow(Sitter& s) {
  grasp(s, {112, 160}, 6, -12,
        [&] { s.to.place({.x = -16}, [&] { arms::bow(s.to, {.grip = 0x7A3E22, .tassel = s.hero.wears.trim}); }); });
}

void fan(Sitter& s) {  // white crane feathers
  grasp(s, {40, 216}, -14, -42, [&] {
    // Nine feathers spread from -56 to 56 degrees in steps of 14, the fifth upright. Each overlaps
    // the one before, and the disc drawn after them covers their roots.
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
  grasp(s, {40, 216}, -8, -42, [&] {
    // Strips 12 wide stand 13 apart, so a gap of 1 shows between them. Each sits 0.8 lower than
    // the last, 5.6 over the whole row, and the cords fall by 6 to match.
    for (int i = 0; i < 8; ++i)
      s.to.box(-58 + i * 13, -46 + i * 0.8, 12, 62, 3).fill(across({{0, 0xE8D4A0}, {1, 0xB08A52}})).stroke(contour, 1);
    for (const float y : {-34.f, -2.f}) s.to.lines({{-58, y}, {46, y + 6}}, false).stroke(0x8A3222, 2.6);
  });
}

void whisk(Sitter& s) {
  // Kept as a function of its own so that it can be enlarged inside the grasp without enlarging
  // the hand. The knob comes last, over the roots of the hairs at (0, -62).
  const auto drawn = [&] {
    s.to.lines({{0, 60}, {0, -62}}, false).stroke(0x1E1210, 9).stroke(0x6A3A22, 5.5);
    for (int i = 0; i < 7; ++i)
      s.to.brush({{0, -62}, {-14.f - i * 3, -84.f + i * 2}, {-34.f - i * 2, -56.f + i * 4}, {-38.f + i * 2, 6.f + i * 3}}, 8,
                 i % 2 ? silk::white : silk::cream, 0.7);
    s.to.disc(0, -62, 7).fill(sheen(goldMetal)).stroke(contour, 1.2);
  };
  grasp(s, {44, 216}, -24, -42, [&] { s.to.place({.scale = 1.5}, drawn); });
}

void gourd(Sitter& s) {
  grasp(s, {44, 216}, 0, -42, [&] {
    s.to.disc(-22, 8, 32).disc(-22, -34, 20).fill(slanted(0xF0C070, 0x8A5020)).stroke(contour, 1.8);
    // The two discs overlap, and the stroke above draws both circles in full, including the arcs
    // inside the body. Filling again with radii smaller by 1 paints those arcs over and leaves the
    // outer rim.
    s.to.disc(-22, 8, 31).disc(-22, -34, 19).fill(slanted(0xF0C070, 0x8A5020));
    s.to.box(-28, -66, 12, 14, 3).fill(0x6A3A22).stroke(contour, 1.4);
    s.to.brush({{-40, -20}, {-22, -14}, {-4, -20}}, 7, lacquer::vermilion, 1, 1);
  });
}

void lute(Sitter& s) {
  grasp(s, {46, 200}, 34, -42, [&] {
    s.shape({{-12, -60}, {-40, 0}, {-44, 50}, {0, 80}, {44, 50}, {40, 0}, {12, -60}}, slanted(0xC88A4A, 0x6A3A1C), 2);
    s.to.box(-10, -150, 20, 96, 4).fill(across({{0, 0x8A4A28}, {1, 0x3A1C10}})).stroke(contour, 1.6);
    // The strings spread by 1.8 towards the bottom, the outer ones from 6 to 10.8 off the middle.
    // They end at y 56, the lower edge of the bridge that is drawn over them.
    for (const float x : {-6.f, -2.f, 2.f, 6.f})
      s.to.lines({{x, -146}, {x * 1.8f, 56}}, false).stroke(Colour(0xF4ECD9, 0.85), 1.1);
    s.to.box(-20, 48, 40, 8, 3).fill(0x3A1C10);
  });
}

void flute(Sitter& s) {
  grasp(s, {52, 210}, 44, -42, [&] {
    s.to.lines({{0, 104}, {0, -118}}, false).stroke(contour, 14).stroke(jadeMetal.mid, 10);
    s.to.lines({{-2, 104}, {-2, -118}}, false).stroke(jadeMetal.light, 3);
    for (int hole = 0; hole < 6; ++hole) s.to.disc(0.5, -96 + hole * 13.0, 2.6).fill(0x12332C);
    for (const float y : {-112.f, 96.f}) s.to.box(-7, y - 4, 14, 9, 2).fill(goldMetal.mid).stroke(contour, 1.2);
    s.to.brush({{0, 106}, {16, 122}, {12, 150}, {22, 176}}, 9, s.hero.wears.trim, 0.6, 0.3);
  });
}

void cup(Sitter& s) {
  grasp(s, {46, 212}, 4, -42, [&] {
    s.to.lines({{0, 30}, {0, -34}}, false).stroke(contour, 13).stroke(bronzeMetal.mid, 9);
    s.shape({{-27, -78}, {-25, -50}, {-12, -32}, {12, -32}, {25, -50}, {27, -78}, {0, -73}}, sheen(bronzeMetal, 20));
    // The mouth lies over the cup's upper edge and so must follow it; its half width of 27 equals
    // that of the cup at y -78.
    s.to.oval(0, -78, 27, 7).fill(0x5A1A18).stroke(contour, 4.6).stroke(goldMetal.light, 2.6);
    s.to.brush({{-22, -58}, {0, -53}, {22, -58}}, 4, goldMetal.light, 1, 1);
  });
}

void silkFan(Sitter& s) {
  grasp(s, {52, 214}, 12, -42, [&] {
    s.to.lines({{0, 44}, {0, -40}}, false).stroke(contour, 10).stroke(0xC8A060, 6);
    s.to.disc(0, -84, 48)
        .fill(round(0xFFFBF0, mix(s.hero.wears.trim, silk::white, 0.55)))
        .stroke(contour, 6)
        .stroke(goldMetal.mid, 3.4);
    s.to.lines({{0, -40}, {0, -128}}, false).stroke(Colour(0xC8A060, 0.7), 2);
    s.to.brush({{-34, -60}, {-12, -82}, {4, -88}, {26, -108}}, 4, 0x4A2C1E, 1, 0.3);
    for (const Point p : {Point{-20, -80}, {2, -96}, {18, -92}, {24, -112}, {-6, -70}})
      s.to.disc(p.x, p.y, 6).fill(round(0xFFD0D8, 0xD8506A));
    s.to.brush({{0, 46}, {10, 66}, {4, 92}}, 7, s.hero.wears.trim, 0.7, 0.3);
  });
}

void branch(Sitter& s) {  // plum in blossom
  grasp(s, {56, 212}, 16, -42, [&] {
    for (const auto& twig : {std::vector<Point>{{0, 44}, {3, -30}, {-6, -90}, {10, -150}},
                             {{0, -46}, {26, -78}, {34, -118}},
                             {{-4, -76}, {-30, -100}, {-36, -132}}})
      s.to.brush(twig, 8, contour, 1, 0.3).brush(twig, 5, 0x7A4A34, 1, 0.3);
    // Five petals at 72 degrees close the circle. Each oval is centred 6 out with a half height of
    // 6, so its inner end touches the middle of the blossom.
    for (const Point p : {Point{10, -148}, {-4, -112}, {34, -116}, {24, -80}, {-36, -130}, {-22, -96}, {4, -66}, {14, -128}})
      for (int petal = 0; petal < 5; ++petal)
        s.to.place({.x = p.x, .y = p.y, .turn = petal * 72.0},
                   [&] { s.to.oval(0, -6, 4.8, 6).fill(round(0xFFF4F4, 0xF08A9A)).stroke(contour.alpha(0.5), 0.9); });
  });
}

void lantern(Sitter& s) {
  grasp(s, {58, 216}, 34, -42, [&] { s.to.lines({{0, 40}, {0, -120}}, false).stroke(contour, 8).stroke(0xA87040, 5); });
  // Hangs outside the grasp so that it stays upright while its pole leans. The place is the tip of
  // the pole: 120 up, turned by 34 degrees from (58, 216), gives about (125, 116). Change the grip
  // or the turn and this point must be worked out again.
  s.to.place({.x = 125, .y = 116}, [&] {
    s.to.disc(0, 44, 62).fill(round(Colour(0xFFC060, 0.55), Colour(0xFF9030, 0)));
    s.to.lines({{0, 0}, {0, 14}}, false).stroke(contour, 3);
    s.to.oval(0, 46, 30, 32).fill(round(0xFFF4B0, 0xF08A2A)).stroke(contour, 2.2);
    // Ovals of the same height as the body but only 9 and 21 wide to each side look like ribs
    // running round it.
    for (const double rib : {9.0, 21.0}) s.to.oval(0, 46, rib, 32).stroke(Colour(0xA84A14, 0.55), 1.6);
    for (const double y : {12.0, 74.0}) s.to.box(-14, y, 28, 7, 2).fill(0x8A2A1A).stroke(contour, 1.6);
    s.to.brush({{0, 82}, {3, 100}, {-2, 118}}, 9, lacquer::vermilion, 0.8, 0.4);
  });
}
}  // namespace weapon
