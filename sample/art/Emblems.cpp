/*
 * Draws pictograms from flat shapes, without keeping anything between calls. They are painted from
 * back to front, so parts that join simply overlap and the later one hides the seam. Several
 * symmetrical parts are drawn once, in coordinates measured from the middle, and placed a second
 * time mirrored. The three buildings go through `built`, which hands the canvas and a position to
 * the block and pavilion painters as a View.
 */
#include "sample/art/Emblems.h"

#include "sample/art/Gear.h"
#include "sample/art/Town.h"

namespace emblem {
using gear::outline;

void gift(Canvas& c) {
  c.box(14, 44, 72, 48, 5).fill(slanted(0xF06A4A, 0x8E1E16)).stroke(outline, 4);
  c.box(8, 30, 84, 18, 5).fill(slanted(0xF8886A, 0xB02A1C)).stroke(outline, 4);
  c.box(42, 30, 16, 62).fill(slanted(0xFFF0A8, 0xD8922E)).stroke(outline, 2.6);
  for (const bool right : {false, true})
    c.place({.x = 50, .y = 29, .mirror = right}, [&] {
      // One loop of the bow, drawn to the left of the knot at x 50 and mirrored for the right.
      c.curve({{0, 2}, {-14, -20}, {-32, -18}, {-30, -2}, {-14, 3}}).fill(slanted(0xFFF0A8, 0xD8922E)).stroke(outline, 3.6);
    });
}

void calendar(Canvas& c) {
  c.box(12, 16, 76, 74, 7).fill(down(0xFFFFFF, 0xE8DCC0)).stroke(outline, 4);
  c.box(12, 16, 76, 23, 7).fill(down(0xE8604A, 0x9C2A1C)).stroke(outline, 4);
  for (const float x : {30.f, 70.f}) c.box(x - 4, 7, 8, 18, 4).fill(0xE0BE78).stroke(outline, 3);
  // The sign on the sheet is fixed; it does not follow the date.
  c.text("七", Font::title, 46, 50, 64).fill(0x8E2016);
}

void torch(Canvas& c) {
  c.lines({{40, 96}, {34, 56}, {66, 56}, {60, 96}}).fill(slanted(0xC08A4E, 0x5A3018)).stroke(outline, 4);
  c.box(28, 50, 44, 12, 4).fill(sheen(goldMetal)).stroke(outline, 3.4);
  c.curve({{28, 48}, {20, 30}, {34, 22}, {36, 6}, {54, 14}, {62, 2}, {72, 24}, {80, 32}, {70, 50}})
      .fill(down(0xFFD24A, 0xFF8A2A, 0xD8401E))
      .stroke(outline, 3.6);
  c.curve({{40, 49}, {38, 34}, {50, 20}, {60, 34}, {58, 49}}).fill(down(0xFFFFFF, 0xFFF0A0, 0xFFC03A));
}

void letter(Canvas& c) {
  // Inside, (0, 0) is the point (50, 52), about which everything turns, so the flap and the seal
  // tilt with the envelope.
  c.place({.x = 50, .y = 52, .turn = -6}, [&] {
    c.box(-42, -28, 84, 58, 5).fill(down(0xFFF8E6, 0xD8BE8A)).stroke(outline, 4);
    // Stroked twice along the same line: the thin light stroke leaves 1.2 of the dark one showing
    // on either side.
    c.lines({{-41, -25}, {0, 10}, {41, -25}}, false).stroke(outline, 5).stroke(0xB8935A, 2.6);
    c.disc(0, 8, 13).fill(slanted(0xF06A4A, 0x8E1E16)).stroke(outline, 3);
    c.text("信", Font::title, 15, 0, 8).fill(0xFFE9B0);
  });
}

void talk(Canvas& c) {
  c.curve({{10, 42}, {16, 20}, {50, 10}, {84, 20}, {92, 42}, {84, 64}, {52, 74}, {34, 92}, {34, 72}, {16, 62}})
      .fill(down(0xFFFFFF, 0xDCE8E4))
      .stroke(outline, 4.4);
  for (const double x : {30.0, 50.0, 70.0}) c.disc(x, 42, 6.4).fill(0x3E7A6A);
}

void crown(Canvas& c) {
  c.lines({{12, 80}, {6, 30}, {30, 50}, {50, 12}, {70, 50}, {94, 30}, {88, 80}}).fill(sheen(goldMetal)).stroke(outline, 4.4);
  c.box(12, 74, 76, 15, 4).fill(down(0xFFE79A, 0xA06A1E)).stroke(outline, 3.6);
  // Naming the type of the first pair is enough; the bare braces after it are read as the same
  // type. The beads sit on the three tips of the crown.
  for (const auto& [x, y] : {std::pair{6.0, 28.0}, {50.0, 11.0}, {94.0, 28.0}})
    c.disc(x, y, 6.4).fill(round(0xFFB0A0, 0xC0202A)).stroke(outline, 2.8);
  for (const double x : {30.0, 50.0, 70.0}) c.disc(x, 81.5, 4).fill(x == 50 ? Colour(0x4FA0E0) : Colour(0xD0303C));
}

void friends(Canvas& c) {
  // The figure behind comes first, since the two overlap between about x 41 and 65 and the front
  // one has to cover it.
  for (const auto& [x, robe, back] : {std::tuple{66.0, Colour(0x3E7FB0), true}, {37.0, Colour(0xC8452B), false}})
    c.place({.x = x, .y = back ? 46.0 : 50.0, .scale = back ? 0.9 : 1}, [&] {
      c.curve({{-28, 46}, {-26, 22}, {-10, 10}, {10, 10}, {26, 22}, {28, 46}})
          .fill(slanted(mix(robe, silk::white, 0.3), robe))
          .stroke(outline, 4);
      c.lines({{-8, 12}, {2, 30}, {10, 12}}, false).stroke(silk::white, 4.5);
      c.disc(0, -8, 19).fill(slanted(0xFFE0BE, 0xD89E72)).stroke(outline, 4);
      c.curve({{-19, -9}, {-15, -27}, {0, -31}, {15, -27}, {19, -9}, {8, -17}, {-8, -17}}).fill(0x2A1E1A);
      c.disc(0, -34, 7.5).fill(0x2A1E1A).box(-7, -30, 14, 5, 2).fill(robe);
      for (const float eye : {-7.f, 7.f}) c.oval(eye, -6, 2.2, 3).fill(0x2A1410);
    });
}

void laurels(Canvas& c) {
  for (const auto& [x, top, sign, tone] : {std::tuple{50.0, 30.0, "一", Colour(0xE8A83A)},
                                           {22.0, 48.0, "二", Colour(0xB4C0C8)},
                                           {78.0, 58.0, "三", Colour(0xB0784A)}}) {
    // Each step stands on y 92, so its height is 92 - `top`: 62 for the first, 44 for the second
    // and 34 for the third.
    c.box(x - 14, top, 28, 92 - top, 3)
        .fill(slanted(mix(tone, silk::white, 0.45), mix(tone, ink::black, 0.3)))
        .stroke(outline, 4);
    c.text(sign, Font::title, 21, x, top + 17).fill(0x3A1E10);
  }
  c.lines({{50, 3}, {55, 12}, {65, 13}, {58, 20}, {60, 29}, {50, 24}, {40, 29}, {42, 20}, {35, 13}, {45, 12}})
      .fill(0xFFD24A)
      .stroke(outline, 3);
}

void officialHat(Canvas& c) {
  for (const bool right : {false, true})
    c.place({.x = 50, .y = 66, .mirror = right}, [&] {
      // The wings reach in to 20 from the middle, and the cap painted after them hides these inner
      // ends.
      c.curve({{20, -2}, {34, -10}, {49, -6}, {46, 6}, {30, 6}}).fill(slanted(0x5A5A68, 0x1E1C26)).stroke(outline, 3.6);
    });
  c.curve({{24, 76}, {24, 54}, {34, 44}, {36, 20}, {50, 12}, {64, 20}, {66, 44}, {76, 54}, {76, 76}, {50, 82}})
      .fill(slanted(0x6A6A78, 0x1E1C26))
      .stroke(outline, 4);
  c.curve({{24, 66}, {50, 74}, {76, 66}}, false).stroke(0xE0A63C, 5);
  c.disc(50, 56, 8).fill(round(0xE0FFF0, 0x4E937C)).stroke(0xE0A63C, 3);
}

void lantern(Canvas& c) {
  c.lines({{50, 2}, {50, 98}}, false).stroke(outline, 5).stroke(0xE0A63C, 2.6);
  c.oval(50, 46, 36, 30).fill(Paint(Paint::radial, {{0, 0xFFE9A0}, {0.5, 0xF0603A}, {1, 0x9C1E16}})).stroke(outline, 4);
  for (const double r : {22.0, 9.0}) c.oval(50, 46, r, 30).stroke(Colour(0x7A1410, 0.6), 2.4);
  for (const double y : {13.0, 72.0}) c.box(34, y, 32, 9, 3).fill(sheen(goldMetal)).stroke(outline, 3);
  for (const float x : {42.f, 50.f, 58.f}) c.lines({{x, 82}, {x, 97}}, false).stroke(0xE8502E, 3.4);
}

void purse(Canvas& c) {
  c.curve({{32, 32}, {68, 32}, {88, 60}, {84, 88}, {50, 95}, {16, 88}, {12, 60}})
      .fill(slanted(0xF06A4A, 0x7E1812))
      .stroke(outline, 4.4);
  c.curve({{30, 30}, {24, 10}, {40, 16}, {50, 8}, {60, 16}, {76, 10}, {70, 30}, {50, 35}})
      .fill(slanted(0xF8886A, 0xA02A1C))
      .stroke(outline, 4);
  c.brush({{28, 31}, {50, 37}, {72, 31}}, 8, 0xFFD24A, 1, 1);
  c.disc(50, 64, 18).fill(Paint(Paint::linear, {{0, 0xFFF3B8}, {0.45, 0xEDB446}, {1, 0x93601A}}, 60)).stroke(outline, 3);
  c.box(44, 58, 12, 12).fill(0x6A3A10);
}

void shield(Canvas& c) {
  c.curve({{50, 4}, {70, 14}, {90, 16}, {88, 54}, {50, 96}, {12, 54}, {10, 16}, {30, 14}})
      .fill(sheen(goldMetal))
      .stroke(outline, 4.4);
  // The same eight-point outline drawn smaller, so that gold shows all around: the top moves from
  // 4 to 16, the foot from 96 to 82.
  c.curve({{50, 16}, {66, 24}, {79, 26}, {77, 52}, {50, 82}, {23, 52}, {21, 26}, {34, 24}})
      .fill(slanted(0x7AC0E8, 0x1E4A7A))
      .stroke(outline, 2.6);
  c.text("免", Font::title, 36, 50, 46).fill(0xFFF8E0);
}

void warBanner(Canvas& c) {  // it still stands, and the fire comes near
  c.curve({{8, 94}, {10, 66}, {22, 76}, {30, 52}, {42, 74}, {56, 60}, {66, 78}, {80, 58}, {92, 94}})
      .fill(down(0xFFD24A, 0xE2451E))
      .stroke(outline, 4);
  // The pole covers the fire, and the cloth, starting at x 28, covers the pole's right edge, so
  // these three must keep their order.
  c.lines({{26, 96}, {26, 6}}, false).stroke(outline, 10).stroke(0xC08A4A, 5);
  c.curve({{28, 12}, {52, 16}, {74, 9}, {92, 14}, {86, 36}, {92, 60}, {72, 56}, {50, 62}, {28, 58}})
      .fill(slanted(0xE85A3A, 0x8A1A14))
      .stroke(outline, 4.2);
  c.text("国", Font::title, 38, 59, 36).fill(0xFFEFB0);
  c.disc(26, 7, 5.4).fill(sheen(goldMetal)).stroke(outline, 2.6);
}

// With its second argument this does not fit `void (*)(Canvas&)` as its neighbours do; to pass it
// as such a sign, wrap it in a lambda without captures that picks the hide.
void monster(Canvas& c, const Colour& hide) {
  for (const bool right : {false, true})
    c.place({.x = 50, .mirror = right}, [&] {
      c.curve({{-18, 26}, {-34, 18}, {-46, -2}, {-44, 26}, {-32, 42}}).fill(slanted(0xFFF4D8, 0xA8783C)).stroke(outline, 3.6);
      // Four tufts of the mane on each side, in alternating colours; the head painted next hides
      // their roots at x -30.
      for (int i = 0; i < 4; ++i)
        c.brush({{-30, 40.f + i * 10}, {-44, 44.f + i * 12}, {-48, 58.f + i * 11}}, 12, i % 2 ? 0xF0B23A : 0xE8802A, 0.9);
    });
  c.curve({{50, 16}, {74, 22}, {86, 46}, {80, 74}, {62, 92}, {38, 92}, {20, 74}, {14, 46}, {26, 22}})
      .fill(slanted(mix(hide, silk::white, 0.35), mix(hide, ink::black, 0.4)))
      .stroke(outline, 4.4);
  for (const bool right : {false, true})
    c.place({.x = 50, .mirror = right}, [&] {
      // The pupil lies 2 nearer to the nose than the middle of the eye, on both sides thanks to
      // the mirror, which gives a cross-eyed stare.
      c.disc(-17, 45, 9).fill(0xFFF6C0).stroke(outline, 3).disc(-15, 46, 4).fill(0x2A0C0A);
      c.brush({{-4, 34}, {-16, 30}, {-32, 36}}, 9, 0xFFD24A, 0.9, 0.2);
      c.disc(-7, 60, 3.4).fill(0x2A0C0A);
    });
  c.curve({{26, 68}, {50, 72}, {74, 68}, {66, 86}, {34, 86}}).fill(0x3A0C0C).stroke(outline, 2.6);
  for (const float x : {34.f, 58.f}) c.lines({{x, 70}, {x + 4, 80}, {x + 8, 70}}).fill(0xFFFFFF);
}

namespace {
// `scale` reaches only what is drawn with `v` itself. The Views that the buildings make for their
// pavilions name no scale, so a value other than the present 1 has to be given there too.
void built(Canvas& c, double scale, double x, double y, const std::function<void(const View&)>& draw) { draw({c, x, y, scale}); }
}  // namespace

void house(Canvas& c) {
  built(c, 1, 50, 40, [](const View& v) {
    block(v, {0, 0, 50, 46, 0, 6}, 0xD2C6AA);
    pavilion({v.to, v.x, v.y - 6}, {7, 6, 36, 32, 0, 17}, dressed(0xE0952C, 3), 2);
  });
}

void tower(Canvas& c) {
  built(c, 1, 50, 58, [](const View& v) {
    block(v, {0, 0, 40, 40, 0, 4}, 0xD2C6AA);
    pavilion({v.to, v.x, v.y - 4}, {5, 5, 30, 30, 0, 12}, dressed(0xC8452B, 3), 5);
  });
}

void terrace(Canvas& c) {
  built(c, 1, 50, 36, [](const View& v) {
    // The second block starts at height 16, the top of the first, and is 7 high; the pavilion
    // stands on both, which is why 16 + 7 = 23 is taken from `v.y`.
    block(v, {0, 0, 52, 46, 0, 16}, 0xC89A6A), block(v, {8, 8, 36, 30, 16, 7}, 0xE0BE90);
    pavilion({v.to, v.x, v.y - 23}, {13, 12, 26, 22, 0, 12}, dressed(0x3FA08A, 3), 1);
  });
}

void brush(Canvas& c) {  // for the day's paperwork
  c.box(10, 50, 70, 42, 4).fill(down(0xFFFAEC, 0xD8C49A)).stroke(outline, 4);
  // The last line of writing, at y 80, stops at x 48 instead of 66, so the text looks unfinished.
  for (const float y : {62.f, 71.f, 80.f}) c.lines({{20, y}, {y < 80 ? 66.f : 48.f, y}}, false).stroke(0x6A5A48, 3.4);
  c.place({.x = 66, .y = 44, .turn = 35}, [&] {
    c.box(-5, -42, 10, 56, 4).fill(across({{0, 0xE8B070}, {1, 0x7A3E1E}})).stroke(outline, 3.2);
    c.box(-6, 8, 12, 8, 2).fill(0xE0A63C).stroke(outline, 2.4);
    c.curve({{-6, 16}, {6, 16}, {5, 26}, {0, 38}, {-5, 26}}).fill(0x1E1816).stroke(outline, 2);
  });
}
}  // namespace emblem
