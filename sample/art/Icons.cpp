/*
 * Maps words to small painting functions that all work on a square of 100 units, and hands them
 * out as Draw objects. icon looks its word up at once and returns a closure that fits the square
 * into whatever canvas it is given; iconSign wraps that closure to get a picture of fixed size.
 * Shapes that come in several colours take them as parameters and enter the table through small
 * lambdas. The table is the only shared state and does not change once built.
 */
#include "sample/art/Icons.h"

#include <map>
#include <numbers>
#include <stdexcept>

#include "sample/art/Relief.h"

namespace {
const Colour line(0x1A100C, 0.9);

// All icons are drawn on 100 × 100.
using Draw100 = void (*)(Canvas&);

void silver(Canvas& c) {
  c.curve({{14, 44}, {30, 58}, {50, 62}, {70, 58}, {86, 44}, {92, 52}, {82, 76}, {62, 86}, {38, 86}, {18, 76}, {8, 52}})
      .fill(Paint(Paint::linear, {{0, 0xFFFFFF}, {0.4, 0xC6D0D6}, {1, 0x66747E}}, 70))
      .stroke(line, 4);
  // The dome reaches down to y 68 and so hides the dip in the body's upper edge at 62; the ridge
  // line then passes just below it.
  c.oval(50, 48, 24, 20).fill(Paint(Paint::linear, {{0, 0xFFFFFF}, {0.5, 0xD2DADE}, {1, 0x8A98A2}}, 70)).stroke(line, 4);
  c.curve({{16, 50}, {34, 66}, {50, 69}, {66, 66}, {84, 50}}, false).stroke(Colour(0x4A5860, 0.6), 3);
  c.oval(42, 40, 8, 5, -25).fill(Colour(0xFFFFFF, 0.9));
}

void grain(Canvas& c) {
  c.curve({{34, 30}, {66, 30}, {84, 56}, {86, 80}, {68, 92}, {32, 92}, {14, 80}, {16, 56}})
      .fill(Paint(Paint::linear, {{0, 0xF0D8A0}, {0.5, 0xCDA465}, {1, 0x7E5A30}}, 60))
      .stroke(line, 4);
  c.curve({{30, 28}, {26, 12}, {42, 16}, {50, 10}, {60, 16}, {74, 12}, {70, 28}, {50, 33}})
      .fill(down(0xF7E6BC, 0xC09A60))
      .stroke(line, 4);
  // The cord covers the seam where the neck of the sack meets its body, around y 30.
  c.brush({{30, 29}, {50, 35}, {70, 29}}, 7, lacquer::vermilion, 1, 1);
  c.disc(50, 62, 20).fill(0xA3301F).stroke(0x5A1A14, 2.5);
  c.text("粮", Font::title, 27, 50, 62).fill(0xFFE9B0);
}

// Six facets share the corners (36, 42), (64, 42) and (50, 92), so they fill the outline without
// gaps. A corner moved in one of them must move in its neighbours too.
void facets(Canvas& c, const Colour& light, const Colour& mid, const Colour& deep) {
  c.lines({{28, 18}, {72, 18}, {94, 42}, {50, 92}, {6, 42}}).fill(mid).stroke(line, 5);
  c.lines({{28, 18}, {36, 42}, {6, 42}}).fill(mix(light, silk::white, 0.4));
  c.lines({{28, 18}, {72, 18}, {64, 42}, {36, 42}}).fill(mix(light, Colour(0xFFFFFF), 0.6));
  c.lines({{72, 18}, {94, 42}, {64, 42}}).fill(light);
  c.lines({{6, 42}, {36, 42}, {50, 92}}).fill(mid);
  c.lines({{36, 42}, {64, 42}, {50, 92}}).fill(mix(mid, light, 0.55));
  c.lines({{64, 42}, {94, 42}, {50, 92}}).fill(deep);
  // The facets have covered the inner half of the dark outline, so a thin pale line is laid on top
  // to mark the edge again.
  c.lines({{28, 18}, {72, 18}, {94, 42}, {50, 92}, {6, 42}}).stroke(Colour(0xFFFFFF, 0.35), 1.5);
}
void diamond(Canvas& c) { facets(c, 0x9FEAFF, 0x3FB4E4, 0x1A6CB0); }
void jewel(Canvas& c) {
  c.disc(50, 52, 40).fill(round(0xFFB0A0, 0x8A1420)).stroke(line, 4);
  c.disc(50, 52, 33).fill(Paint(Paint::linear, {{0, 0xFF8C78}, {0.5, 0xD0303C}, {1, 0x74101E}}, 60));
  c.oval(38, 36, 12, 7, -30).fill(Colour(0xFFFFFF, 0.8));
  // Five wide at radius 38, the ring spans 35.5 to 40.5 and frames the stone, leaving only the
  // outer part of the dark outline, which ends at 42.
  c.disc(50, 52, 38).stroke(bronze::light, 5);
}

void medal(Canvas& c) {
  c.lines({{30, 6}, {48, 6}, {58, 44}, {40, 50}}).fill(lacquer::vermilion).stroke(line, 3);
  c.lines({{70, 6}, {52, 6}, {42, 44}, {60, 50}}).fill(0x9C2A1C).stroke(line, 3);
  // The disc begins at y 34 and covers the ribbons' lower ends, so it follows them.
  c.disc(50, 64, 30).fill(Paint(Paint::linear, {{0, 0xFFF3B8}, {0.45, 0xEDB446}, {1, 0x93601A}}, 60)).stroke(line, 4);
  c.disc(50, 64, 21).stroke(0x8A5A1A, 2.5);
  c.text("望", Font::title, 27, 50, 64).fill(0x6A3A10);
}

void blades(Canvas& c) {
  // Each sword is drawn upright around its own origin and then turned by 42 degrees; the second
  // pass lies on top where they cross.
  for (const bool right : {false, true})
    c.place({.x = 50, .y = 50, .turn = right ? 42.0 : -42.0}, [&] {
      // The stops at 0.5 and 0.51 almost coincide, which makes a sharp ridge down the blade
      // instead of a soft gradient.
      c.lines({{-7, 22}, {-7, -36}, {0, -50}, {7, -36}, {7, 22}})
          .fill(across({{0, 0xFFFFFF}, {0.5, 0xB4C0C8}, {0.51, 0x7E8C96}, {1, 0x5A6872}}))
          .stroke(line, 3.5);
      c.box(-17, 20, 34, 8, 4).fill(down(0xFFDF8C, 0xA06A1E)).stroke(line, 3);
      c.box(-4.5, 28, 9, 18, 3).fill(lacquer::vermilion).stroke(line, 3);
      c.disc(0, 48, 5.5).fill(0xE0A63C).stroke(line, 2.5);
    });
}

void tigerTally(Canvas& c) {  // half of it lay with the emperor, half with the general
  const Paint metal(Paint::linear, {{0, 0xFFEFB0}, {0.45, 0xE0A63C}, {1, 0x8A5218}}, 60);
  // Tail and ears precede the body, which hides where they are attached. The tail's outline is the
  // wider dark pass of 15 below the metal one of 8.
  c.brush({{80, 50}, {89, 36}, {85, 15}, {70, 17}}, 15, line, 1, 0.7)
      .brush({{80, 50}, {88, 36}, {84, 17}, {72, 18}}, 8, 0xD8983A, 1, 0.7);
  for (const double x : {15.0, 38.0}) c.disc(x, 27, 8).fill(metal).stroke(line, 4);
  c.curve({{5, 52},
           {8, 34},
           {26, 24},
           {44, 34},
           {66, 33},
           {84, 42},
           {91, 66},
           {90, 86},
           {72, 87},
           {69, 74},
           {45, 74},
           {42, 87},
           {20, 87},
           {20, 68},
           {8, 64}})
      .fill(metal)
      .stroke(line, 4.5);
  for (const float x : {52.f, 65.f, 78.f}) c.brush({{x, 36}, {x + 5, 48}, {x + 1, 60}}, 6.5, 0x5A2A10, 1, 0.2);
  for (const float x : {15.f, 33.f}) c.disc(x, 44, 3.6).fill(0x2A1408);
  c.brush({{13, 60}, {25, 54}, {37, 60}}, 4, 0x5A2A10, 0.6, 0.6);
  c.lines({{8, 35}, {20, 39}}, false).lines({{41, 35}, {29, 39}}, false).stroke(0x2A1408, 3.6);
}

void hourglass(Canvas& c) {
  c.lines({{24, 14}, {76, 14}, {74, 32}, {56, 50}, {74, 68}, {76, 86}, {24, 86}, {26, 68}, {44, 50}, {26, 32}})
      .fill(Paint(Paint::linear, {{0, 0xFFFFFF}, {0.4, 0xA8DCF4}, {1, 0x3A7CB0}}, 50))
      .stroke(line, 5);
  // Sand in two heaps, at y 30 to 46 and 62 to 82; the line after it, from 44 to 66, runs through
  // the neck and joins them.
  c.lines({{33, 30}, {67, 30}, {52, 46}, {48, 46}})
      .lines({{30, 82}, {70, 82}, {66, 72}, {50, 62}, {34, 72}})
      .fill(down(0xFFD870, 0xD8862A));
  c.lines({{50, 44}, {50, 66}}, false).stroke(0xE8A03C, 3.5);
  // The end plates cover y 5 to 19 and 81 to 95, and with them the rims of the glass at 14 and 86.
  for (const double y : {5.0, 81.0}) c.box(14, y, 72, 14, 5).fill(down(0xD8683E, 0x7A2414)).stroke(line, 4.5);
}

void steps(Canvas& c) {  // to a higher rank
  c.lines({{5, 93}, {5, 69}, {29, 69}, {29, 48}, {53, 48}, {53, 27}, {95, 27}, {95, 93}})
      .fill(Paint(Paint::linear, {{0, 0xF4E2B8}, {0.5, 0xC89A58}, {1, 0x7A4E24}}, 60))
      .stroke(line, 4.5);
  // Treads start 2.5 inside the outline. The first two are 24 long, one step's run; the top one
  // needs 37 to end at 92.5, again 2.5 before the edge at 95.
  for (const Point& p : {Point{7.5f, 71.5f}, Point{31.5f, 50.5f}, Point{55.5f, 29.5f}})
    c.box(p.x, p.y, p.x > 50 ? 37 : 24, 7).fill(0xFFF6DC);
  c.lines({{74, 10}, {74, 28}}, false).stroke(line, 8).stroke(0xC89A4A, 3.6);
  c.lines({{72, 8}, {46, 14}, {72, 21}}).fill(lacquer::vermilion).stroke(line, 3.4);
}

void laurel(Canvas& c) {
  for (const bool right : {false, true})
    c.place({.x = 50, .y = 50, .mirror = right}, [&] {
      // The placements nest: turn around the centre, move 36 out, then tilt the leaf by 62. Six
      // leaves go from -8 to -143 degrees, starting at the bottom, and the mirrored pass adds the
      // other branch, so the wreath stays open at the top.
      for (int i = 0; i < 6; ++i)
        c.place({.turn = -8.0 - i * 27}, [&] {
          c.place({.y = 36, .turn = 62},
                  [&] { c.curve({{-15, 0}, {-2, -9}, {14, 0}, {-2, 8}}).fill(slanted(0xFFEE9A, 0xC8801E)).stroke(line, 3.6); });
        });
    });
  // The knot sits 36 below the centre, on the leaves' own circle, and covers the place where the
  // branches meet.
  c.disc(50, 86, 9).fill(down(0xF0583C, 0x9A1E14)).stroke(line, 3.6);
}

void warDrum(Canvas& c) {
  // Both sticks come before the drum, whose skin and body hide the ends of their handles.
  for (const bool right : {false, true})
    c.place({.x = 50, .y = 33, .turn = right ? 52.0 : -52.0}, [&] {
      c.box(-3, -34, 6, 50, 3).fill(0xE0B878).stroke(line, 3.4);
      c.disc(0, -34, 7).fill(0xF4E0B0).stroke(line, 3.4);
    });
  c.curve({{12, 40}, {8, 62}, {16, 86}, {50, 97}, {84, 86}, {92, 62}, {88, 40}, {50, 34}})
      .fill(across({{0, 0xF0785A}, {0.4, 0xC8341E}, {1, 0x5E120C}}))
      .stroke(line, 4.5);
  c.oval(50, 40, 40, 17).fill(down(0xFFF8E4, 0xDCC08C)).stroke(line, 4.5).oval(50, 40, 26, 9).stroke(0xC89A58, 2.5);
  for (const Point& p : {Point{16, 64}, Point{32, 71}, Point{50, 74}, Point{68, 71}, Point{84, 64}})
    c.disc(p.x, p.y, 4).fill(0xFFD878);
}

void jadeDisc(Canvas& c) {
  const auto around = [&](double radius, const Paint& paint, double width) { c.disc(50, 47, radius).stroke(paint, width); };
  c.brush({{50, 74}, {44, 86}, {47, 99}}, 9, lacquer::vermilion, 1, 0.6)
      .brush({{50, 74}, {57, 86}, {54, 98}}, 9, 0x9C2A1C, 1, 0.6);
  // Rings are wide strokes around radius 28. The dark one of 34 spans 11 to 45 and the jade one of
  // 25 spans 15.5 to 40.5, which leaves a rim of 4.5 on both edges and an open hole in the middle.
  around(28, line, 34), around(28, Paint(Paint::linear, {{0, 0xE4FFE8}, {0.45, 0x6CC49A}, {1, 0x1E6A50}}, 60), 25);
  around(28, Colour(0x1A5A44, 0.75), 2.4);
  // 0.785 is about an eighth of a turn, so eight knobs close each circle; radii 22 and 34.5 keep
  // them all within the jade.
  for (int i = 0; i < 8; ++i)
    for (const double radius : {22.0, 34.5})
      c.disc(50 + radius * std::cos(i * 0.785 + radius), 47 + radius * std::sin(i * 0.785 + radius), 2.4)
          .fill(Colour(0xF0FFF0, 0.75));
}

void orb(Canvas& c, const Colour& light, const Colour& mid, const Colour& deep) {
  // The glow fades to nothing at radius 46, so it ends softly within the square; it has to lie
  // under the flame.
  c.disc(50, 52, 46).fill(Paint(Paint::radial, {{0, mid.alpha(0.7)}, {0.7, mid.alpha(0.35)}, {1, mid.alpha(0)}}));
  c.curve({{50, 6}, {60, 28}, {80, 40}, {82, 66}, {64, 88}, {36, 88}, {18, 66}, {24, 42}, {40, 34}})
      .fill(down(light, mid, deep))
      .stroke(line, 3.5);
  c.curve({{50, 40}, {62, 56}, {60, 74}, {48, 80}, {36, 70}, {40, 54}}).fill(down(0xFFFFFF, light));
}

void ore(Canvas& c, const Colour& light, const Colour& mid, const Colour& deep) {
  const auto bar = [&](double x, double y) {
    c.place({.x = x, .y = y}, [&] {
      c.lines({{0, 16}, {12, 0}, {44, 0}, {54, 16}, {54, 34}, {0, 34}}).fill(mid).stroke(line, 4);
      c.lines({{0, 16}, {12, 0}, {44, 0}, {54, 16}}).fill(light);
      c.lines({{0, 16}, {54, 16}, {54, 34}, {0, 34}}).fill(down(mid, deep)).stroke(line, 2.5);
    });
  };
  // The far bar goes first. The front two overlap between x 41 and 57, where the right one,
  // painted last, wins.
  bar(22, 14), bar(3, 50), bar(41, 50);
}

void crate(Canvas& c) {
  c.lines({{8, 36}, {50, 18}, {92, 36}, {50, 54}}).fill(0xD9A765).stroke(line, 4);
  c.lines({{8, 36}, {50, 54}, {50, 94}, {8, 74}}).fill(down(0xB07A40, 0x7A4E26)).stroke(line, 4);
  c.lines({{92, 36}, {50, 54}, {50, 94}, {92, 74}}).fill(down(0x8A5A2E, 0x54341A)).stroke(line, 4);
  // Each strap is one line bent at the lid's edge: across the lid, then straight down a side.
  c.lines({{22, 30}, {64, 48}, {64, 88}}, false).lines({{78, 30}, {36, 48}, {36, 88}}, false).stroke(0xA3301F, 5);
}

void helmet(Canvas& c) {
  c.brush({{50, 18}, {66, 9}, {84, 18}, {90, 40}}, 12, lacquer::vermilion, 0.5);
  c.curve({{14, 62}, {14, 40}, {30, 20}, {50, 14}, {70, 20}, {86, 40}, {86, 62}, {50, 56}})
      .fill(Paint(Paint::linear, {{0, 0xE8F0F2}, {0.5, 0x8A99A2}, {1, 0x43525B}}, 60))
      .stroke(line, 4);
  c.curve({{12, 60}, {50, 53}, {88, 60}, {90, 72}, {78, 92}, {70, 72}, {50, 68}, {30, 72}, {22, 92}, {10, 72}})
      .fill(down(0xF0C468, 0x8A5A20))
      .stroke(line, 4);
}

void scroll(Canvas& c) {
  c.box(20, 16, 60, 68).fill(across({{0, 0xCDB68A}, {0.3, 0xF4ECD9}, {1, 0xCDB68A}})).stroke(line, 4);
  for (const double y : {10.0, 78.0}) c.box(10, y, 80, 13, 6).fill(down(0xD8563A, 0x6E1A12)).stroke(line, 4);
  c.text("经", Font::brush, 42, 50, 50).fill(0x2A1C17);
}

void flag(Canvas& c) {
  c.lines({{22, 6}, {22, 96}}, false).stroke(line, 9).stroke(0xA87C3C, 4.5);
  c.curve({{25, 12}, {52, 8}, {90, 16}, {80, 38}, {90, 62}, {54, 56}, {25, 62}})
      .fill(slanted(0xD8563A, 0x7E1E14))
      .stroke(line, 4);
  c.text("盟", Font::title, 34, 54, 36).fill(0xFFE2A0);
}

void coins(Canvas& c) {
  for (int i = 0; i < 3; ++i) {
    // Coins climb from (36, 66) to (64, 34), each lying on the one before.
    const double x = 36 + i * 14, y = 66 - i * 16;
    c.disc(x, y, 27).fill(Paint(Paint::linear, {{0, 0xFFF3B8}, {0.45, 0xEDB446}, {1, 0x93601A}}, 60)).stroke(line, 4);
    c.box(x - 7, y - 7, 14, 14).fill(0x6A4010).stroke(0xFFE9A0, 2);
  }
}

void star(Canvas& c, const Colour& lit, const Colour& deep) {
  std::vector<Point> points;
  for (int i = 0; i < 10; ++i) {
    // Starting at -90 degrees puts the first tip on top; even points reach 48 and odd ones 21. The
    // centre is at y 53 because a five-pointed star reaches less far down: its tips end at y 5 and
    // about 92.
    const double angle = (i * 36 - 90) * std::numbers::pi / 180, reach = i % 2 ? 21 : 48;
    points.push_back({static_cast<float>(50 + reach * std::cos(angle)), static_cast<float>(53 + reach * std::sin(angle))});
  }
  c.lines(points).fill(down(lit, deep)).stroke(line, 4.5);
  // Brightens one half of each ray: the triangle of centre, tip and the notch after it. The last i
  // is 8, so i + 1 stays within the ten points.
  for (int i = 0; i < 10; i += 2) c.lines({{50, 53}, points[i], points[i + 1]}).fill(Colour(0xFFFFFF, 0.28));
}

const std::map<std::string, Draw100>& icons() {
  // Built on the first call and kept until the program ends, so references and iterators into it
  // stay valid. Lambdas here must capture nothing, or they would not convert to the plain function
  // pointer Draw100. Several words may share one drawing, as goods and item do.
  static const std::map<std::string, Draw100> all{
      {"gold", diamond},
      {"coin", silver},
      {"food", grain},
      {"goods", crate},
      {"item", crate},
      {"barracks", helmet},
      {"exp", scroll},
      {"medal", medal},
      {"fight", blades},
      {"gem", jewel},
      {"will", tigerTally},
      {"refresh", hourglass},
      {"advance", steps},
      {"feat", laurel},
      {"challenge", warDrum},
      {"contri", jadeDisc},
      {"contribute", jadeDisc},
      {"append", [](Canvas& c) { orb(c, 0xC8FFE8, 0x4EC49A, 0x1A6A5A); }},
      {"godSoul", [](Canvas& c) { orb(c, 0xF2D8FF, 0xB06ADC, 0x54248A); }},
      {"copy_star", [](Canvas& c) { star(c, 0xFFF0A8, 0xE08A1E); }},
      {"materials", [](Canvas& c) { ore(c, 0xE8B87A, 0xA8733A, 0x5A3818); }},
      {"mate", [](Canvas& c) { ore(c, 0xE4EEF2, 0x8FA0AA, 0x43525B); }},
      {"star", [](Canvas& c) { star(c, 0xFFF0A8, 0xE08A1E); }},
      {"alliance", flag},
      {"money", coins},
  };
  return all;
}
}  // namespace

std::vector<std::string> iconWords() {
  std::vector<std::string> words;
  // The words come out sorted, as the map keeps its keys in order.
  for (const auto& [word, draw] : icons()) words.push_back(word);
  return words;
}

Draw icon(const std::string& word) {
  const auto found = icons().find(word);
  // An unknown word fails here, when the icon is asked for, and not later while painting.
  if (found == icons().end()) throw std::runtime_error("no icon is called " + word);
  return [draw = found->second](Canvas& c) {
    // The smaller side decides, and 2 units are kept free. On a canvas of 52 × 60 the size is 52,
    // so the scale is 0.5, at x 1 and y 4.
    const double size = std::min(c.width(), c.height());
    lift(c, {.x = (c.width() - size) / 2 + 1, .y = (c.height() - size) / 2, .scale = (size - 2) / 100}, 1, draw);
  };
}

Draw iconSign(const std::string& word) {
  return [draw = icon(word)](Canvas& c) {
    // icon measures the canvas it gets, so a canvas of its own fixes the scale at 0.98 whatever c
    // measures; c then receives the finished picture.
    Canvas drawn(100, 100);
    draw(drawn);
    c.put(drawn);
  };
}
