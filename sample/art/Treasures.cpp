/*
 * Paints small pictures of objects, each composed around the middle of a square of about 100 units
 * with y growing downward. The code keeps no state between calls, so statement order is the
 * layering: a later shape covers an earlier one, and joints are often hidden under the piece
 * painted next. Thin parts are made by stroking one path twice, wide in the outline colour and
 * then narrower in their own, which leaves a dark edge on both sides. A few pictures share the
 * helpers at the top for a hanging cord, a tassel and a highlight.
 */
#include "sample/art/Gear.h"

namespace gear {
namespace {
// The 6 wide outline under the 3.4 wide colour leaves 1.3 of dark edge per side. Callers let the
// lower end run under the shape painted next, so its cut end doesn't show.
void cord(Canvas& c, const Colour& colour, double from, double until) {
  c.lines({{50, static_cast<float>(from)}, {50, static_cast<float>(until)}}, false).stroke(outline, 6).stroke(colour, 3.4);
}

void fringe(Canvas& c, const Colour& colour, float y) {
  c.disc(50, y, 5).fill(goldMetal.light).stroke(outline, 1.8);
  // Five strands start at one point and spread as they fall: for i = -2 the strand passes x = 44
  // and ends at x = 42, 26 below y. In C++ -1 % 2 is -1, which counts as true, so the strands at i
  // = -1 and i = 1 both get the darker tone.
  for (int i = -2; i <= 2; ++i)
    c.brush({{50, y + 4}, {50.f + i * 3, y + 14}, {50.f + i * 4, y + 26}}, 4.4, i % 2 ? mix(colour, ink::black, 0.25) : colour,
            0.8, 0.5);
}

// The white is part transparent, so the material below still shows through. Callers paint it after
// the surface it shines on, or that surface would cover it.
void gloss(Canvas& c, double x, double y, double size) { c.oval(x, y, size, size * 0.55, -32).fill(Colour(0xFFFFFF, 0.7)); }
}  // namespace

void pendant(Canvas& c, const Metal& jade, const Colour& thread, const char* sign) {
  // Both go first because the disc below spans y 16 to 72: it hides the cord's end at 22 and the
  // top of the tassel's bead, which starts at 69.
  cord(c, thread, 2, 22), fringe(c, thread, 74);
  c.disc(50, 44, 28).fill(sheen(jade)).stroke(outline, 4);
  c.disc(50, 44, 20).stroke(jade.dark, 2.4);
  // The first character is read here, so sign must not be null. An empty string gives the ring a
  // dark centre hole instead of a written sign.
  if (*sign) c.text(sign, Font::title, 25, 50, 44).fill(jade.shade);
  else c.disc(50, 44, 8.5).fill(0x1E1512).stroke(outline, 2.5);
  gloss(c, 37, 28, 8);
}

void fang(Canvas& c) {
  c.curve({{14, 8}, {34, 26}, {50, 30}, {66, 26}, {86, 8}}, false).stroke(outline, 7).stroke(0x8A4A2C, 4);
  c.curve({{38, 34}, {62, 34}, {64, 54}, {54, 80}, {36, 95}, {43, 74}, {38, 54}})
      .fill(Paint(Paint::linear, {{0, 0xFFFFFF}, {0.5, 0xF0E4C4}, {1, 0xA88A5A}}, 20))
      .stroke(outline, 4);
  // The silver cap spans y 26 to 39, so it has to follow both the cord, whose lowest point is y =
  // 30, and the fang, whose root starts at y = 34; it covers the joint between them.
  c.box(34, 26, 32, 13, 5).fill(sheen(silverMetal)).stroke(outline, 3);
  c.brush({{46, 44}, {48, 62}, {44, 80}}, 4, Colour(0xFFFFFF, 0.8), 0.6);
}

void twinFish(Canvas& c) {
  cord(c, lacquer::vermilion, 2, 20);
  // One fish is described around the shared centre and drawn again half a turn round, so a change
  // to its points alters both alike. The eye at (-10, -22) lands on (40, 26) for the first and on
  // (60, 70) for the second.
  for (const bool right : {false, true})
    c.place({.x = 50, .y = 48, .turn = right ? 180.0 : 0.0}, [&] {
      c.curve({{-4, -32}, {-26, -24}, {-32, 2}, {-22, 26}, {-12, 34}, {-8, 24}, {0, 30}, {-8, 12}, {-4, -6}, {4, -22}})
          .fill(slanted(0xFFFFFF, 0xB8C8BC))
          .stroke(outline, 3.4);
      c.disc(-10, -22, 2.6).fill(outline);
      for (int i = 0; i < 3; ++i)
        c.curve({{-24, -6.f + i * 9}, {-16, -2.f + i * 9}, {-10, -8.f + i * 9}}, false).stroke(0x8AA090, 2);
    });
  fringe(c, lacquer::vermilion, 80);
}

void bells(Canvas& c) {
  c.curve({{10, 10}, {50, 30}, {90, 10}}, false).stroke(outline, 8).stroke(lacquer::vermilion, 5);
  // The first entry names the tuple type and the others take it over. The large bell comes last so
  // that it overlaps the two behind it.
  for (const auto& [x, y, r] : {std::tuple{28.0, 50.0, 19.0}, {72.0, 50.0, 19.0}, {50.0, 70.0, 22.0}}) {
    c.disc(x, y, r).fill(sheen(goldMetal)).stroke(outline, 3.6);
    // The casts are needed because a braced point does not accept a double variable where it holds
    // a float.
    c.lines({{static_cast<float>(x - r * 0.8), static_cast<float>(y + 2)},
             {static_cast<float>(x + r * 0.8), static_cast<float>(y + 2)}},
            false)
        .stroke(goldMetal.shade, 2.6);
    // The slit scales with the bell and stays inside it: for y = 70 and r = 22 it runs from 75.5
    // to 90.9, while the bell ends at 92.
    c.box(x - 2, y + r * 0.25, 4, r * 0.7, 2).disc(x, y + r * 0.3, 3.4).fill(0x2A1408);
    gloss(c, x - r * 0.35, y - r * 0.45, r * 0.34);
  }
}

void hairOrnament(Canvas& c) {
  c.lines({{16, 92}, {56, 40}}, false).stroke(outline, 8).stroke(goldMetal.light, 4.4);
  // The petals turn about (56, 42) in steps of 26, from -62 to 68, each lapping over the one
  // before it.
  for (int i = 0; i < 6; ++i)
    c.place({.x = 56, .y = 42, .turn = -62.0 + i * 26}, [&] {
      c.curve({{-4, 0}, {-8, -24}, {0, -42}, {8, -24}, {4, 0}})
          .fill(down(goldMetal.shine, goldMetal.light, goldMetal.dark))
          .stroke(outline, 2.4);
      c.oval(0, -29, 3.2, 5).fill(i % 2 ? Colour(0x3FB4A4) : Colour(0xD0303C));
    });
  // Painted after the petals, this stone covers the point where their roots meet.
  c.disc(56, 42, 9).fill(round(0xFFB0A0, 0x9C1E28)).stroke(outline, 2.6);
  for (const float x : {66.f, 76.f, 86.f})
    c.lines({{x, 46}, {x, 74}}, false).stroke(goldMetal.light, 2).disc(x, 77, 4).fill(0xF4ECD9).stroke(outline, 1.5);
}

void pearl(Canvas& c) {
  // The last colour stop has zero opacity, so the glow fades out at its rim without a visible
  // edge. It comes first to stay behind the gold and the pearl.
  c.disc(50, 44, 42)
      .fill(Paint(Paint::radial, {{0, Colour(0xBFF4FF, 0.9)}, {0.6, Colour(0x7FD0FF, 0.35)}, {1, Colour(0x7FD0FF, 0)}}));
  c.curve({{22, 66}, {34, 78}, {50, 82}, {66, 78}, {78, 66}, {84, 78}, {70, 94}, {30, 94}, {16, 78}})
      .fill(sheen(goldMetal))
      .stroke(outline, 3.4);
  c.disc(50, 46, 26).fill(Paint(Paint::linear, {{0, 0xFFFFFF}, {0.5, 0xCFEFF4}, {1, 0x6AA4C0}}, 50)).stroke(outline, 3.4);
  gloss(c, 40, 33, 9);
}

void book(Canvas& c, const char* title, const Colour& cover, bool glowing) {
  if (glowing)
    c.disc(50, 50, 49)
        .fill(Paint(Paint::radial, {{0, Colour(0xFFE9A0, 0.9)}, {0.7, Colour(0xFFC24A, 0.35)}, {1, Colour(0xFFC24A, 0)}}));
  // Inside this block coordinates count from the middle of the book, so the whole volume tilts
  // together while the halo above is left out of the turn.
  c.place({.x = 50, .y = 50, .turn = -7}, [&] {
    // The pages have the same size as the cover but sit 6 further right and 5 lower. Once the
    // cover is painted over them, just a strip on the right and one along the bottom remain in
    // sight.
    c.box(-27, -38, 62, 82, 3).fill(across({{0, 0xCDB68A}, {1, 0xF4ECD9}})).stroke(outline, 3.4);
    c.box(-33, -43, 62, 82, 3).fill(slanted(mix(cover, silk::white, 0.25), mix(cover, ink::black, 0.35))).stroke(outline, 3.6);
    for (int i = 0; i < 5; ++i) c.lines({{-33, -34.f + i * 16}, {-24, -34.f + i * 16}}, false).stroke(silk::cream, 2.2);
    c.lines({{-24, -42}, {-24, 38}}, false).stroke(silk::cream, 2.2);
    c.box(-12, -34, 30, 60, 2).fill(0xF4ECD9).stroke(outline, 2);
    // The 3 is the middle of the label, which runs from x = -12 to 18; move both together.
    c.column(title, Font::title, 25, 3, -32, 28).fill(0x241410);
  });
}

void strips(Canvas& c, const char* title) {
  // Slips are 10 wide and set 10.5 apart, which leaves a gap of 0.5. The last one ends at x =
  // 82.5, under the rolled end that starts at 78.
  for (int i = 0; i < 6; ++i)
    c.box(20 + i * 10.5, 16, 10, 68, 2.5).fill(across({{0, 0xEBD8A6}, {1, 0xB8935A}})).stroke(outline, 2);
  for (const float y : {26.f, 74.f}) c.lines({{18, y}, {84, y}}, false).stroke(outline, 5).stroke(lacquer::red, 2.8);
  c.disc(84, 50, 4).fill(outline);
  c.box(78, 12, 14, 76, 7).fill(across({{0, 0xF0DCA8}, {0.4, 0xCDA465}, {1, 0x7E5A30}})).stroke(outline, 3);
  // The label follows the binding cords because it lies across both of them, at y = 26 and y = 74.
  c.box(32, 22, 24, 56, 2).fill(0xF4ECD9).stroke(outline, 2);
  c.column(title, Font::title, 21, 44, 26, 25).fill(0x3A1C10);
}

void tripod(Canvas& c) {
  for (const float x : {24.f, 50.f, 76.f})
    c.lines({{x - 6, 66}, {x + 6, 66}, {x + 4, 95}, {x - 4, 95}}).fill(sheen(bronzeMetal)).stroke(outline, 3);
  // The handles are stroked without a fill, so they stay open loops. Their lower ends, at y = 32,
  // go behind the rim painted from y = 25 to 36.
  for (const float x : {24.f, 76.f}) c.box(x - 8, 6, 16, 26, 6).stroke(outline, 10).stroke(bronze::mid, 5);
  c.curve({{12, 30}, {88, 30}, {86, 62}, {66, 78}, {34, 78}, {14, 62}})
      .fill(Paint(Paint::linear, {{0, 0x9AC0A4}, {0.4, 0x5A8A70}, {1, 0x1E4036}}, 50))
      .stroke(outline, 4);
  c.box(8, 25, 84, 11, 4).fill(sheen(bronzeMetal)).stroke(outline, 3);
  // One unbroken line makes each hooked ornament: for x = 50 it climbs from (42, 58), crosses to
  // (58, 46), drops, returns to (50, 58) and turns up to end at (50, 52).
  for (const float x : {28.f, 50.f, 72.f})
    c.lines({{x - 8, 58}, {x - 8, 46}, {x + 8, 46}, {x + 8, 58}, {x, 58}, {x, 52}}, false).stroke(0xE0BE78, 2.8);
}

void horn(Canvas& c) {
  // The named list keeps its points alive for the whole function, so both brushes below can follow
  // the same spine. Separate copies could drift apart and make the dark edge uneven.
  const std::initializer_list<Point> curve{{88, 22}, {76, 52}, {52, 74}, {22, 80}, {12, 74}};
  c.brush(curve, 40, outline, 1, 0.2)
      .brush(curve, 33, Paint(Paint::linear, {{0, 0xF4DCA8}, {0.5, 0xB0783C}, {1, 0x4A2A14}}, 110), 1, 0.2);
  c.oval(88, 21, 17, 8, 20).fill(0x2A140A).stroke(outline, 5).stroke(goldMetal.light, 3);
  // The bands are centred on their own origin, so x and y give a place on the horn and turn sets
  // them across it.
  for (const auto& [x, y, turn] : {std::tuple{74.0, 50.0, 40.0}, {46.0, 74.0, 70.0}})
    c.place({.x = x, .y = y, .turn = turn}, [&] { c.box(-15, -4, 30, 8, 3).fill(sheen(goldMetal)).stroke(outline, 2); });
  c.brush({{72, 56}, {60, 26}, {40, 40}, {44, 70}}, 4, lacquer::vermilion, 1, 1);
}

void lamp(Canvas& c) {
  c.disc(50, 30, 34)
      .fill(Paint(Paint::radial, {{0, Colour(0xFFE9A0, 0.9)}, {0.5, Colour(0xFF9A3A, 0.35)}, {1, Colour(0xFF8A2A, 0)}}));
  c.box(46, 44, 8, 42).fill(sheen(bronzeMetal, 0)).stroke(outline, 2.6);
  c.curve({{24, 88}, {50, 78}, {76, 88}, {78, 95}, {22, 95}}).fill(sheen(bronzeMetal)).stroke(outline, 3);
  // For each flame the arm is painted before the dish, which hides where they join, and the flame
  // comes last. The arm meets the stem 18 below the dish: the one at (26, 46) runs to (50, 64).
  for (const auto& [x, y] : {std::pair{50.f, 36.f}, {26.f, 46.f}, {74.f, 46.f}, {14.f, 62.f}, {86.f, 62.f}}) {
    c.lines({{x, y + 4}, {50, y + 18}}, false).stroke(outline, 5).stroke(bronze::light, 2.6);
    c.curve({{x - 10, y}, {x + 10, y}, {x + 5, y + 8}, {x - 5, y + 8}}).fill(sheen(goldMetal)).stroke(outline, 2.2);
    c.curve({{x, y - 20}, {x + 6, y - 6}, {x, y + 1}, {x - 6, y - 6}}).fill(down(0xFFF6C0, 0xFFB03A, 0xE8501E));
  }
}

void tally(Canvas& c) {  // a crouching tiger in bronze and gold
  c.curve({{8, 46},
           {14, 30},
           {30, 24},
           {44, 34},
           {66, 28},
           {84, 36},
           {94, 26},
           {97, 34},
           {90, 50},
           {90, 76},
           {76, 80},
           {72, 66},
           {44, 68},
           {40, 80},
           {24, 80},
           {24, 64},
           {12, 60}})
      .fill(Paint(Paint::linear, {{0, 0xFFE9A0}, {0.45, 0xC08A34}, {1, 0x5A3A14}}, 60))
      .stroke(outline, 4);
  // The stripes lie over the finished body, 9 apart, with their tops from x = 46 to x = 82.
  for (int i = 0; i < 5; ++i) c.brush({{46.f + i * 9, 34}, {43.f + i * 9, 44}, {46.f + i * 9, 54}}, 4.6, 0x2E1A0C, 0.4, 0.1);
  c.disc(20, 40, 3).fill(0x2A1008);
  c.brush({{9, 50}, {18, 53}, {26, 50}}, 2.6, 0x2A1008, 0.6, 0.4);
  // The ear's fill repeats the middle tone of the body's gradient so that it blends in; change the
  // two together.
  c.lines({{24, 24}, {20, 15}, {32, 22}}).fill(0xC08A34).stroke(outline, 2.6);
  c.text("兵符", Font::title, 15, 58, 60).fill(0xFFF0B8);
}

void featherFan(Canvas& c) {
  // The turns run from -64 through 0 at i = 4 to 64, so the fan is even about its handle. The jade
  // disc painted afterwards hides the quills, which start 6 from the pivot.
  for (int i = 0; i < 9; ++i)
    c.place({.x = 50, .y = 70, .turn = -64.0 + i * 16}, [&] {
      c.curve({{-3, -6}, {-9, -36}, {-7, -56}, {0, -64}, {7, -56}, {9, -36}, {3, -6}})
          .fill(down(0xFFFFFF, 0xF4F0E4, 0xB8BEC0))
          .stroke(outline, 2);
      c.lines({{0, -10}, {0, -56}}, false).stroke(0x9AA0A0, 1.4);
    });
  c.disc(50, 68, 11).fill(sheen(jadeMetal)).stroke(outline, 2.6);
  c.box(46, 76, 8, 21, 3).fill(across({{0, 0xA86A3A}, {1, 0x4A2412}})).stroke(outline, 2.6);
}

void zither(Canvas& c) {
  c.place({.x = 50, .y = 50, .turn = -38}, [&] {
    c.curve({{-46, -14}, {-20, -17}, {30, -15}, {47, -9}, {47, 10}, {30, 16}, {-20, 17}, {-46, 14}})
        .fill(down(0xA8623A, 0x6A3018, 0x34140A))
        .stroke(outline, 4);
    c.curve({{34, -15}, {47, -9}, {47, 10}, {34, 16}}).fill(Colour(0x0E0806, 0.75));  // the burnt end
    // The strings draw together toward the right: they start 3 apart and end 2.4 apart. They
    // follow the burnt end so that they stay visible across it.
    for (int i = 0; i < 7; ++i) c.lines({{-42, -9.f + i * 3}, {44, -7.f + i * 2.4f}}, false).stroke(Colour(0xF4ECD9, 0.9), 0.9);
    for (int i = 0; i < 7; ++i) c.disc(-30 + i * 10, 13, 1.7).fill(0xFFF3CC);
    c.box(-38, -13, 5, 26, 2).fill(0xE0BE78);
  });
}

void seal(Canvas& c) {
  c.disc(50, 52, 48)
      .fill(Paint(Paint::radial, {{0, Colour(0xBFFFD8, 0.7)}, {0.8, Colour(0x7FE0BE, 0.2)}, {1, Colour(0x7FE0BE, 0)}}));
  c.curve({{24, 47}, {20, 34}, {28, 27}, {26, 16}, {36, 18}, {44, 8}, {54, 14}, {64, 14}, {74, 26}, {84, 22}, {82, 36}, {74, 46}})
      .fill(sheen(jadeMetal))
      .stroke(outline, 3.6);
  c.curve({{40, 44}, {36, 32}, {46, 24}, {56, 30}, {66, 28}, {72, 38}}, false).stroke(jadeMetal.shade, 2.6);
  c.disc(32, 27, 2.4).fill(0xD0303C).stroke(outline, 1);
  // This silhouette of the whole block carries the thick outer outline. The front and side faces
  // are then painted inside it with thinner lines, so the inner edges look lighter than the outer
  // one.
  c.lines({{18, 46}, {62, 46}, {82, 42}, {82, 86}, {62, 92}, {18, 92}}).fill(jadeMetal.mid).stroke(outline, 4);
  c.box(18, 46, 44, 46).fill(slanted(jadeMetal.light, jadeMetal.mid)).stroke(outline, 2.4);
  c.lines({{62, 46}, {82, 42}, {82, 86}, {62, 92}}).fill(jadeMetal.dark).stroke(outline, 2.4);
  c.lines({{18, 78}, {34, 92}, {18, 92}}).fill(goldMetal.light).stroke(outline, 2);  // the mended corner
  c.text("玺", Font::title, 31, 41, 67).fill(0x8A1E18);
}

void compass(Canvas& c) {
  c.lines({{10, 60}, {74, 60}, {92, 52}, {34, 52}}).fill(0xB07A40).stroke(outline, 3);
  // The two sides are chained so that one fill and one stroke serve both.
  c.lines({{10, 60}, {74, 60}, {74, 72}, {10, 72}})
      .lines({{74, 60}, {92, 52}, {92, 64}, {74, 72}})
      .fill(0x7A4A26)
      .stroke(outline, 3);
  for (const double x : {26.0, 66.0}) {
    c.disc(x, 78, 17).fill(0x3A2214).stroke(outline, 3).disc(x, 78, 14).stroke(bronze::light, 2.4);
    // A line through the hub makes two spokes, so four turns of 45 give eight. Turning on to 180
    // would merely repeat the first.
    for (int i = 0; i < 4; ++i)
      c.place({.x = x, .y = 78, .turn = i * 45.0}, [&] { c.lines({{-13, 0}, {13, 0}}, false).stroke(bronze::light, 2); });
    c.disc(x, 78, 4).fill(goldMetal.light).stroke(outline, 1.4);
  }
  c.curve({{42, 54}, {40, 34}, {48, 24}, {56, 24}, {62, 36}, {62, 54}}).fill(slanted(0xC8452B, 0x6E1A12)).stroke(outline, 3);
  c.lines({{50, 32}, {16, 26}}, false)
      .stroke(outline, 9)
      .stroke(lacquer::vermilion, 5.5)
      .disc(14, 26, 4)
      .fill(0xEBC4A0)
      .stroke(outline, 1.6);
  c.disc(52, 15, 10).fill(slanted(0xF6D8BC, 0xC08A62)).stroke(outline, 3);
  c.box(42, 3, 20, 8, 3).fill(0x1E1816).stroke(outline, 2);
}

void casket(Canvas& c, const Metal& metal) {
  c.curve({{10, 46}, {14, 24}, {50, 14}, {86, 24}, {90, 46}}).fill(sheen(metal)).stroke(outline, 4);
  c.box(10, 44, 80, 46, 5).fill(down(metal.light, metal.mid, metal.dark)).stroke(outline, 4);
  c.box(8, 40, 84, 9, 3).fill(metal.light).stroke(outline, 2.6);
  // The straps sit evenly about x = 50, at 18 to 26 and 74 to 82. They follow the lid, body and
  // rim because they run over all three, and the lock is painted after them.
  for (const double x : {18.0, 74.0}) c.box(x, 22, 8, 68, 2).fill(mix(metal.dark, ink::black, 0.2)).stroke(outline, 2);
  c.disc(50, 50, 13).fill(sheen(goldMetal)).stroke(outline, 3).box(47.5, 46, 5, 11, 2).fill(0x2A1408);
  c.disc(50, 28, 5).fill(round(0xFFB0A0, 0x9C1E28)).stroke(outline, 2);
}

void herb(Canvas& c) {
  for (const double turn : {-52.0, 0.0, 52.0})
    c.place({.x = 50, .y = 72, .turn = turn},
            [&] { c.curve({{0, 9}, {-17, -25}, {0, -66}, {17, -25}}).fill(down(0xE8FFC8, 0x6AC07A)).stroke(outline, 5); });
  // The stem comes last to cover the leaf bases, which reach 9 past the pivot at (50, 72).
  c.lines({{50, 70}, {50, 98}}, false).stroke(outline, 12).stroke(0xC8E8A0, 6);
}

void catapult(Canvas& c) {
  // Very heavy outlines, 3.5 on each side here, surround just three simple parts. The stone is
  // painted last and hides the arm's upper end.
  c.lines({{8, 80}, {90, 20}}, false).stroke(outline, 18).stroke(0xD0A060, 11);
  c.lines({{17, 92}, {52, 42}, {87, 92}}).stroke(outline, 15).stroke(0xB07A40, 8);
  c.disc(91, 17, 18).fill(slanted(0xE8E4DC, 0x7A746C)).stroke(outline, 5);
}
}  // namespace gear
