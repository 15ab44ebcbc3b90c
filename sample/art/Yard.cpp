/*
 * Paints the things that stand around buildings onto the canvas held by a view. A spot on the
 * ground is turned into a canvas point by the view; from there a piece is either drawn upright in
 * local units around its foot, or built from blocks, faces and lines given in ground coordinates.
 * Painting is immediate and nothing sorts by depth, so shadows go first, far parts before near
 * ones, and a larger deep value is nearer the viewer. Callers that place several things have to
 * follow the same order.
 */
#include "sample/art/Yard.h"

#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

namespace yard {
namespace {
// The line colour is part transparent, so edges take on some of the tone beneath them instead of
// being flat black.
constexpr Colour wood = 0x9A6A3C, gilt = 0xF0C468, line(0x1E1418, 0.75);

void drop(const View& v, const Spot& s, double rx, double ry) {  // its shadow on the ground
  const Point p = v.at({s.across, s.deep, s.up});
  // The point is already in canvas units, so just the sizes are scaled. With rx = 8 and a scale of
  // 2 the shadow is 16 in radius and its centre moves 4 to the right; its rim fades to nothing.
  v.to.oval(p.x + rx * 0.25 * v.scale, p.y, rx * v.scale, ry * v.scale).fill(round(Colour(0x2A2234, 0.55), Colour(0x2A2234, 0)));
}

// Draws directly on the canvas, outside any placing, so the widths have to be multiplied by the
// scale here. The outline is 1 unit wider than the stick, half a unit on each side.
void stick(const View& v, const Spot& s, double high, double thick, const Colour& colour) {
  v.to.lines({v.at(s), v.at({s.across, s.deep, s.up + high})}, false)
      .stroke(line, (thick + 1) * v.scale)
      .stroke(colour, thick * v.scale);
}

// Draws upright things in pixels around their foot.
void standing(const View& v, const Spot& s, const std::function<void(Canvas&)>& thing) {
  // Inside the callback (0, 0) is the foot and heights are negative, since y grows downward. The
  // scale is already applied there, so multiplying by it again would enlarge the thing twice.
  const Point p = v.at(s);
  v.to.place({.x = p.x, .y = p.y, .scale = v.scale}, [&] { thing(v.to); });
}
}  // namespace

void tree(const View& v, const Spot& s, double size, Leaves leaves, uint32_t seed) {
  // The enum value is the index, so these tones must stay in the order of Leaves: blossom is 2 and
  // picks 0xF0A0A8. A new kind of leaves needs its own entry here.
  constexpr Colour tones[] = {0x7E9A3E, 0x4E7A48, 0xF0A0A8, 0xDC8A36};
  const Colour tone = tones[static_cast<int>(leaves)];
  drop(v, s, size * 0.62, size * 0.26);
  standing(v, s, [&](Canvas& c) {
    // The generator is rebuilt from the seed on each call, so a tree keeps its shape when it is
    // painted again.
    Dice dice(seed * 977 + 13);
    c.lines({{0, 0}, {0, static_cast<float>(-size * 0.5)}}, false).stroke(0x4A3020, size * 0.11);
    struct Clump {
      double x, y, r;
    };
    std::vector<Clump> clumps;
    for (int i = 0; i < 7; ++i)
      clumps.push_back({dice.between(-0.36, 0.36) * size, -size * dice.between(0.45, 1.02), size * dice.between(0.2, 0.3)});
    // Heights are negative, so the highest clumps come first and the lower ones overlap them.
    std::ranges::sort(clumps, {}, [](const Clump& k) { return k.y; });
    // The dark discs, shifted right and down, get a loop of their own. Painted together with the
    // lit ones, a clump's shade would fall on the bright face of a neighbour already done.
    for (const Clump& k : clumps) c.disc(k.x + size * 0.04, k.y + size * 0.06, k.r * 1.08).fill(mix(tone, 0x2A2A44, 0.55));
    for (const Clump& k : clumps)
      c.disc(k.x, k.y, k.r)
          .fill(Paint(Paint::linear, {{0, mix(tone, 0xFFF4B8, 0.5)}, {0.5, tone}, {1, mix(tone, 0x2A2A44, 0.45)}}, 55));
    for (const Clump& k : clumps)
      for (int i = 0; i < 3; ++i)
        c.disc(k.x - k.r * dice.between(-0.1, 0.6), k.y - k.r * dice.between(0, 0.65), k.r * 0.15)
            .fill(mix(tone, 0xFFF8D0, 0.7).alpha(0.6));
  });
}

void pine(const View& v, const Spot& s, double size) {
  drop(v, s, size * 0.4, size * 0.18);
  standing(v, s, [&](Canvas& c) {
    const float h = static_cast<float>(size);
    c.lines({{0, 0}, {0, -h * 0.3f}}, false).stroke(0x4A3020, size * 0.1);
    // Tiers go from the bottom up, each narrower and covering the tip of the one below. For h =
    // 100 their bases lie at -16, -40 and -64 with half widths of 34, 26.5 and 19, and the top one
    // ends at -106.
    for (int i = 0; i < 3; ++i) {
      const float y = -h * (0.16f + 0.24f * i), w = h * (0.34f - 0.075f * i);
      c.curve({{-w, y}, {-w * 0.4f, y - h * 0.16f}, {0, y - h * 0.42f}, {w * 0.4f, y - h * 0.16f}, {w, y}, {0, y + h * 0.07f}})
          .fill(Paint(Paint::linear, {{0, 0x8AA85A}, {0.45, 0x4A7048}, {1, 0x243A3A}}, 20));
    }
  });
}

void fence(const View& v, const Spot& from, const Spot& until) {
  const double length = std::hypot(until.across - from.across, until.deep - from.deep);
  // This counts the gaps, and the loop below places one stick more. A length of 30 gives 3 gaps
  // and 4 sticks; the minimum of 2 also keeps the division by posts valid when both ends coincide.
  const int posts = std::max(2, static_cast<int>(length / 8));
  for (const double up : {4.0, 7.5})
    v.to.lines({v.at({from.across, from.deep, up}), v.at({until.across, until.deep, up})}, false)
        .stroke(line, 2.2)
        .stroke(wood, 1.3);
  // The sticks follow the rails so that they stand in front of them. Heights are measured from the
  // ground, as the up value of either end is not read.
  for (int i = 0; i <= posts; ++i) {
    const double t = static_cast<double>(i) / posts;
    stick(v, {from.across + (until.across - from.across) * t, from.deep + (until.deep - from.deep) * t}, 10, 1.7,
          mix(wood, silk::sand, 0.25));
  }
}

void flag(const View& v, const Spot& s, double high, const Colour& cloth, const char* sign) {
  stick(v, s, high, 1.6, 0xB08A52);
  standing(v, s, [&](Canvas& c) {
    // The cloth's size follows from the pole: with high = 40 it starts at -40, is 16.8 wide and
    // hangs 20 down. The pole is painted with the same height, so the two meet at the top.
    const float top = static_cast<float>(-high), w = static_cast<float>(high * 0.42), h = static_cast<float>(high * 0.5);
    c.curve({{1, top + 2},
             {w * 0.5f, top + 4},
             {w, top + 1},
             {w * 0.88f, top + h * 0.5f},
             {w, top + h},
             {w * 0.5f, top + h + 2},
             {1, top + h}})
        .fill(across({{0, mix(cloth, silk::white, 0.2)}, {0.4, cloth}, {0.65, mix(cloth, ink::black, 0.3)}, {1, cloth}}))
        .stroke(line, 0.8);
    // An empty sign leaves the cloth plain, but the first character is read, so the pointer must
    // not be null.
    if (*sign) c.text(sign, Font::title, h * 0.62, w * 0.5, top + h * 0.52).fill(0xFFE9A8);
    c.disc(0, top - 1, 1.8).fill(gilt);
  });
}

void lampPost(const View& v, const Spot& s, double high) {
  stick(v, s, high, 1.8, 0x7A3222);
  standing(v, s, [&](Canvas& c) {
    // The halo goes before the lamp, which would otherwise be tinted by it. Both are centred at
    // the top of the post.
    c.disc(0, -high, 10).fill(round(Colour(0xFFC45A, 0.55), Colour(0xFF9A3A, 0)));
    c.oval(0, -high, 3.6, 4.2).fill(down(0xFFF0A8, 0xF0582E)).stroke(0x5A1A12, 0.8);
  });
}

void brazier(const View& v, const Spot& s, uint32_t seed) {
  drop(v, s, 8, 4);
  standing(v, s, [&](Canvas& c) {
    c.lines({{-5, 0}, {-3, -7}, {3, -7}, {5, 0}}, false).stroke(0x2A2422, 1.8);
    c.curve({{-6, -11}, {6, -11}, {4, -6}, {-4, -6}}).fill(0x4A3E3A).stroke(line, 0.8);
    c.disc(0, -15, 14).fill(round(Colour(0xFFB04A, 0.6), Colour(0xFF7A2A, 0)));
    // The flame's tip leans by -1, 0 or 1 depending on the seed. Subtracting a float matters: with
    // an integer 1 the unsigned result for seed 0 would wrap to a huge number.
    const float lean = seed % 3 - 1.f;
    c.curve({{-4.5f, -10}, {-3, -15}, {lean, -22}, {3.4f, -15}, {4.5f, -10}}).fill(down(0xFFE9A0, 0xFF8A2A, 0xE2451E));
  });
}

void sacks(const View& v, const Spot& s, int count) {
  for (int i = 0; i < count; ++i) {
    // Rows of three, 8 apart; each further row is 7 nearer and shifted 2 to the left. Sack i = 4
    // therefore stands at across + 6 and deep + 7, painted after the row behind it.
    const Spot at{s.across + i % 3 * 8.0 - i / 3 * 2, s.deep + i / 3 * 7.0};
    drop(v, at, 6, 3);
    standing(v, at, [](Canvas& c) {
      c.curve({{-4.5f, 0}, {-5.5f, -5}, {-2, -9}, {2, -9}, {5.5f, -5}, {4.5f, 0}, {0, 1.6f}})
          .fill(Paint(Paint::linear, {{0, 0xF6E2B0}, {0.6, 0xCDA465}, {1, 0x7E5A38}}, 30))
          .stroke(line, 0.8);
      c.lines({{-2.4f, -8.6f}, {2.4f, -8.6f}}, false).stroke(0xA3301F, 1.5);
    });
  }
}

void crates(const View& v, const Spot& s, int count) {
  // Two to a row on a grid of 9 with crates 8 wide, which leaves a gap of 1. Height and tone
  // repeat every three: i = 3 is 7 high again and has the plain wood colour.
  for (int i = 0; i < count; ++i)
    block(v, {s.across + i % 2 * 9.0, s.deep + i / 2 * 9.0, 8, 8, 0, 7.0 + i % 3}, mix(wood, silk::sand, 0.15 * (i % 3)));
}

void jars(const View& v, const Spot& s, int count) {
  for (int i = 0; i < count; ++i)
    standing(v, {s.across + i * 6.5, s.deep}, [&](Canvas& c) {
      c.curve({{-2, 0}, {-4, -5}, {-2, -9}, {2, -9}, {4, -5}, {2, 0}})
          .fill(Paint(Paint::linear, {{0, 0xE0A070}, {1, 0x6A3422}}, 20))
          .stroke(line, 0.8);
      c.oval(0, -9, 2.2, 1.1).fill(0x3A1A12);
    });
}

void rack(const View& v, const Spot& s) {
  const Colour tips[] = {0xE8EEF0, 0xFFDF8C, 0xC4D0D4};
  for (int i = 0; i < 5; ++i) {
    const Spot at{s.across + i * 5.0, s.deep};
    stick(v, at, 19, 1.1, 0x7A3E26);
    // The blade reaches down to 18 while the shaft ends at 19, so the two overlap and no gap opens
    // between them.
    standing(v, at,
             [&](Canvas& c) { c.lines({{0, -26}, {2.2f, -20}, {0, -18}, {-2.2f, -20}}).fill(tips[i % 3]).stroke(line, 0.7); });
  }
  // The rail comes last and 1 nearer, so it passes in front of the shafts. It sticks out 3 beyond
  // the first and the fifth.
  v.to.lines({v.at({s.across - 3, s.deep + 1, 9}), v.at({s.across + 23, s.deep + 1, 9})}, false)
      .stroke(line, 3)
      .stroke(wood, 1.8);
}

void target(const View& v, const Spot& s) {
  drop(v, s, 7, 3);
  standing(v, s, [](Canvas& c) {
    c.lines({{-4, 0}, {0, -12}, {4, 0}}, false).stroke(0x5A3A22, 1.8);
    // The rings go from large to small, because a larger one painted later would cover those
    // inside it.
    for (const auto& [r, tone] : {std::pair{7.0, Colour(0xF0E4C4)}, {4.8, Colour(0xC0392B)}, {2.4, Colour(0xF6D860)}})
      c.oval(0, -13, r * 0.86, r).fill(tone).stroke(line, 0.6);
  });
}

void drum(const View& v, const Spot& s) {
  drop(v, s, 8, 4);
  standing(v, s, [](Canvas& c) {
    c.lines({{-6, 0}, {-4, -8}}, false).lines({{6, 0}, {4, -8}}, false).stroke(0x5A2A1E, 2);
    // The same oval shifted 2.4 to the right forms the drum's far side; the front painted over it
    // leaves just a crescent, which gives the depth.
    c.oval(2.4, -11, 7, 8).fill(0x6A1A14).stroke(line, 0.9);
    c.oval(0, -11, 7, 8).fill(0xC8392B).stroke(line, 0.9).oval(0, -11, 5.2, 6.2).fill(slanted(0xFFF0D0, 0xD8B888));
    c.oval(0, -11, 1.8, 2.2).fill(0xC8392B);
  });
}

// The spot is the far left corner of a square base. Just the two faces turned to the viewer are
// painted, the right one darker.
void tent(const View& v, const Spot& s, double size, const Colour& cloth) {
  const double a = s.across, d = s.deep, h = size * 0.95;
  groundShadow(v, {a, d, size, size, 0, h * 0.5});
  const Spot top{a + size / 2, d + size / 2, h};
  v.face({{a, d + size}, {a + size, d + size}, top}).fill(slanted(mix(cloth, silk::white, 0.45), cloth)).stroke(line, 1);
  v.face({{a + size, d + size}, {a + size, d}, top})
      .fill(slanted(mix(cloth, 0x3A2E44, 0.3), mix(cloth, 0x3A2E44, 0.55)))
      .stroke(line, 1);
  // The opening's tip moves back with the slope of the wall. At 0.52 of the height the wall stands
  // at 0.74 of the depth, and the tip at 0.78 is slightly in front of it.
  v.face({{a + size * 0.38, d + size}, {a + size * 0.62, d + size}, {a + size / 2, d + size * 0.78, h * 0.52}}).fill(0x2A1A1C);
  v.to.lines({v.at({a, d + size, 1.5}), v.at({a + size, d + size, 1.5}), v.at({a + size, d, 1.5})}, false).stroke(gilt, 1.2);
  standing(v, top, [&](Canvas& c) {
    c.lines({{0, 0}, {0, -7}}, false).stroke(0xB08A52, 1.4).lines({{0, -7}, {7, -5}, {0, -3}}).fill(lacquer::vermilion);
  });
}

void stall(const View& v, const Spot& s, const Colour& awning) {
  const double a = s.across, d = s.deep, w = 26, l = 15;
  groundShadow(v, {a, d, w, l, 0, 10});
  // The far posts go before the counter and goods, the near ones after them, and the awning over
  // everything.
  for (const Spot& post : {Spot{a, d}, Spot{a + w, d}}) stick(v, post, 18, 1.5, wood);
  block(v, {a + 2, d + 3, w - 4, l - 5, 0, 6}, mix(wood, silk::sand, 0.2));
  const Colour goods[] = {0xE2653A, 0xF2C24A, 0x7FA84A, 0xD8D0C0};
  for (int i = 0; i < 8; ++i)
    standing(v, {a + 5 + i % 4 * 5.0, d + 5 + i / 4 * 4.0, 7},
             [&](Canvas& c) { c.disc(0, 0, 2).fill(goods[i % 4]).stroke(line, 0.5); });
  for (const Spot& post : {Spot{a, d + l}, Spot{a + w, d + l}}) stick(v, post, 14, 1.5, wood);
  const int stripes = 6;
  for (int i = 0; i < stripes; ++i) {
    // The awning hangs 2 over on either side, so 30 units make six stripes of 5: with a = 0 the
    // first runs from -2 to 3 and the last from 23 to 28.
    const double from = a - 2 + i * (w + 4) / stripes, until = from + (w + 4) / stripes;
    const Colour cloth = i % 2 ? Colour(0xF6EAD0) : awning;
    v.face({{from, d - 2, 20}, {until, d - 2, 20}, {until, d + l + 3, 14}, {from, d + l + 3, 14}})
        .fill(slanted(mix(cloth, silk::white, 0.25), cloth));
    v.face({{from, d + l + 3, 14}, {until, d + l + 3, 14}, {(from + until) / 2, d + l + 3, 10}})
        .fill(mix(cloth, ink::black, 0.15));
  }
}

void silo(const View& v, const Spot& s, double size, const Style& style) {
  drop(v, {s.across + size * 0.2, s.deep}, size * 0.8, size * 0.4);
  standing(v, s, [&](Canvas& c) {
    const float r = static_cast<float>(size * 0.5), h = static_cast<float>(size * 0.8);
    const Paint clay =
        across({{0, mix(style.plaster, silk::white, 0.4)}, {0.4, style.plaster}, {1, mix(style.plaster, 0x3A2E44, 0.6)}});
    // The box and the oval share one fill, so the rounded foot continues the wall's shading
    // without a seam.
    c.box(-r, -h, 2 * r, h).oval(0, 0, r, r * 0.5).fill(clay);
    for (const float y : {0.35f, 0.75f})
      c.curve({{-r, -h * y}, {0, -h * y + r * 0.5f}, {r, -h * y}}, false).stroke(mix(style.posts, ink::black, 0.2), 1.6);
    c.box(-r * 0.3, -h * 0.62 + r * 0.5, r * 0.6, h * 0.4, 1).fill(0x4A2A1E).stroke(style.posts, 1);
    c.curve({{-r * 1.35f, -h + r * 0.2f},
             {-r * 0.5f, -h - r * 0.55f},
             {0, -h - r * 1.25f},
             {r * 0.5f, -h - r * 0.55f},
             {r * 1.35f, -h + r * 0.2f},
             {0, -h + r * 0.75f}})
        .fill(Paint(Paint::linear,
                    {{0, mix(style.tiles, silk::white, 0.4)}, {0.5, style.tiles}, {1, mix(style.tiles, 0x3A2E44, 0.6)}}, 15))
        .stroke(line, 1);
    for (int i = -3; i <= 3; ++i)
      c.lines({{0, -h - r * 1.1f}, {r * 0.4f * i, -h + r * (0.66f - 0.045f * i * i)}}, false)
          .stroke(mix(style.tiles, ink::black, 0.5).alpha(0.5), 0.9);
    c.disc(0, -h - r * 1.25, r * 0.16).fill(style.ridge).stroke(line, 0.7);
  });
}

void waterWheel(const View& v, const Spot& s, double radius, double turn) {
  const Point p = v.at(s);
  v.to.place({.x = p.x, .y = p.y, .scale = v.scale, .slope = 0.5}, [&] {
    Canvas& c = v.to;
    for (const double r : {1.0, 0.72}) c.oval(0, 0, radius * r * 0.8, radius * r).stroke(line, 4).stroke(wood, 2.4);
    for (int i = 0; i < 8; ++i) {
      // The turn is in degrees, and 0.01745 is close to pi / 180. Adding 45 gives the same eight
      // directions, so a full cycle of the picture needs no more than that.
      const double a = (turn + i * 45) * 0.01745, x = std::cos(a) * radius * 0.8, y = std::sin(a) * radius;
      c.lines({{0, 0}, {static_cast<float>(x * 1.12), static_cast<float>(y * 1.12)}}, false)
          .stroke(line, 3)
          .stroke(mix(wood, silk::sand, 0.2), 1.7);
    }
    c.disc(0, 0, 3).fill(0x4A2E1C);
  });
}

void catapult(const View& v, const Spot& s, double size) {
  // A second view has its origin at the spot and its scale multiplied by size. The parts below can
  // then use fixed measures from zero, and blocks, lines and stones grow together.
  const View w{v.to, v.at(s).x, v.at(s).y, v.scale * size};
  groundShadow(w, {0, 0, 30, 16, 0, 8});
  block(w, {0, 0, 30, 4, 4, 4}, wood), block(w, {0, 12, 30, 4, 4, 4}, wood);
  for (const double a : {5.0, 25.0})
    standing(w, {a, 16, 4},
             [](Canvas& c) { c.oval(0, 0, 4.2, 5).fill(0x6A4426).stroke(line, 1).oval(0, 0, 1.4, 1.7).fill(0xD0A060); });
  w.to.lines({w.at({4, 8, 8}), w.at({14, 8, 24}), w.at({24, 8, 8})}, false).stroke(line, 4).stroke(wood, 2.6);
  w.to.lines({w.at({30, 8, 8}), w.at({-2, 8, 34})}, false).stroke(line, 4).stroke(0xC08A4E, 2.6);
  standing(w, {-2, 8, 35}, [](Canvas& c) { c.disc(0, 0, 4).fill(slanted(0xD8D4CC, 0x6A6460)).stroke(line, 0.9); });
}

void scaffold(const View& v, const Room& r) {
  const Colour bamboo = 0xD8B460;
  const auto pole = [&](const Spot& from, const Spot& until) {
    v.to.lines({v.at(from), v.at(until)}, false).stroke(line, 2.6).stroke(bamboo, 1.6);
  };
  const double A = r.across + r.width, D = r.deep + r.length, top = r.up + r.high;
  // The slack of 1 keeps the last pole when rounding carries x slightly past the edge. A width of
  // 40 gives five poles, 10 apart. Width and length must be above zero, since otherwise the step
  // is zero and the loop does not end.
  for (double x = r.across; x <= A + 1; x += r.width / 4) pole({x, D}, {x, D, top + 5});
  for (double y = r.deep; y <= D + 1; y += r.length / 3) pole({A, y}, {A, y, top + 5});
  // Two levels, at half and at full height; a high of 20 gives 10 and 20. Like the width, it has
  // to be above zero for the loop to advance.
  for (double z = r.high / 2; z <= r.high + 1; z += r.high / 2) {
    pole({r.across - 3, D, z}, {A + 3, D, z}), pole({A, D + 3, z}, {A, r.deep - 3, z});
    v.face({{r.across, D, z}, {A, D, z}, {A, D + 4, z}, {r.across, D + 4, z}})
        .fill(mix(wood, silk::sand, 0.35))
        .stroke(line, 0.7);
  }
  pole({r.across, D}, {r.across + r.width / 4, D, r.high / 2}), pole({A, D}, {A, D - r.length / 3, r.high / 2});
}

void crop(const View& v, const Room& r, const Colour& leaves, const Colour& earth) {
  block(v, {r.across, r.deep, r.width, r.length, 0, 2}, earth);
  // Planting starts 3 in from the edge and stops 1 short of the other: a length of 20 gives rows
  // at 3, 8, 13 and 18, far to near. A bed of length 4 or less stays bare earth.
  for (double d = 3; d < r.length - 1; d += 5)
    for (double a = 3; a < r.width - 1; a += 3.4)
      standing(v, {r.across + a, r.deep + d, 2}, [&](Canvas& c) {
        c.lines({{0, 0}, {-1.6f, -5}}, false)
            .lines({{0, 0}, {1.8f, -4.6f}}, false)
            .lines({{0, 0}, {0, -6}}, false)
            .stroke(mix(leaves, static_cast<int>(a + d) % 2 ? silk::white : ink::black, 0.16), 1.3);
      });
}
}  // namespace yard
