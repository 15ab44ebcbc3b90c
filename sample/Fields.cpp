/*
 * Paints six battlefields and writes, scene by scene, the files that tell where the armies' grid
 * lies. Spots on the ground and pixels are tied together by `below` and `field`, which use the
 * same origin, so that terrain, walls and near things agree. Each field starts with `earth`, goes
 * on to what is far with `air` over it, then strews `litter` on the clear ground, sets the `near`
 * things and ends with `evening` over all. The array `fields` fixes the scene numbers that both
 * `fieldPictures` and `writeFields` give out.
 */
#include "sample/Fields.h"

#include <fstream>

#include "runtime/data/Amf3.h"
#include "sample/Catalogue.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"
#include "sample/art/Yard.h"

// The fields that battles are fought on. The armies' grid lies on `View` as the city's ground does: what lies before 0 across is
// distance, what lies behind `nearEdge` stands close to the one who looks on.
namespace {
using yard::Spot;
// The same two numbers go into the files of `writeFields`, so a change here moves the painted
// ground and the written grid together. Near things placed by pixel stay where they are.
constexpr int gridX = 11, gridY = 85;
constexpr double originX = gridX + 814, originY = gridY, nearEdge = 444;

View field(Canvas& c) { return {c, originX, originY}; }
// Turned round, x is originX + across - deep and y is originY + (across + deep) / 2: a step across
// goes right and down, a step deep goes left and down. Pixel (1025, 185) is 200 right of the
// origin (825, 85) and 100 below it, so it lies 200 across and 0 deep.
Spot below(double x, double y) { return {y - originY + (x - originX) / 2, y - originY - (x - originX) / 2}; }  // a pixel
View at(const View& v, const Spot& s, double scale) {
  View w = v.from(s);
  w.scale = scale;
  return w;
}

struct Ground {
  Colour grass, worn;  // two tones with an edge between them, each of them quiet
  Colour distance, haze;
  uint32_t seed;
  // 0 means no road, as `trodden` asks for more than 0; the shore and the fair leave it out.
  double road = 0;  // where it crosses the ground, from the gate
};

// Shades every pixel by the place on the ground that it shows.
template <class Shade>
void everywhere(Canvas& c, Shade shade) {
  for (int y = 0; y < c.height(); ++y) {
    uint32_t* line = c.row(y);
    for (int x = 0; x < c.width(); ++x) shade(line[x], x, y, below(x, y));
  }
}

// How much of the grass is trodden away: 0 to 1.
double trodden(const Ground& g, const Spot& s) {
  const double broad = cloud(s.across / 170, s.deep / 170, 3, g.seed),
               edge = (cloud(s.across / 50, s.deep / 50, 2, g.seed + 2) - 0.5) * 44;
  // Bare within 18 of the road's middle, and grass again from 52 on. With both noises at 0.5 and
  // the road at 370, a spot 380 deep is 10 away and all road, one 430 deep is 60 away and has
  // none. Other values of the noises push the road to either side.
  const double way = 1 - smooth(18, 52, std::abs(s.deep - g.road + edge + (broad - 0.5) * 120));
  return std::max(smooth(0.4, 0.56, broad), g.road > 0 ? way : 0.0);
}

void earth(Canvas& c, const Ground& g) {
  everywhere(c, [&](uint32_t& pixel, int x, int y, const Spot& s) {
    // `ledge` compares with the pixel 7 higher: where that one is grassier, a dark edge falls
    // here. A step in bareness from 0.4 to 0.6 gives 0.2, trebled 0.6, and so 0.18 of black; from
    // a third on it stays at 0.3.
    const double fine = cloud(x / 15.0, y / 7.0, 3, g.seed + 5) - 0.5, bare = trodden(g, s),
                 ledge = std::max(0.0, bare - trodden(g, below(x, y - 7)));  // the grass above it stands a little higher
    Colour tone = mix(mix(g.grass, g.worn, bare), fine > 0 ? silk::white : ink::black, std::abs(fine) * 0.16);
    tone = mix(tone, ink::black, 0.3 * std::min(1.0, 3 * ledge));
    tone = mix(tone, g.distance, (1 - smooth(-260, 0, s.across)) * 0.8);
    pixel = packed(mix(tone, ink::night, smooth(nearEdge, nearEdge + 420, s.across) * 0.6));
  });
}

// Short strokes of grass, and pebbles where none grows: many, and hardly lighter or darker than the ground.
void litter(Canvas& c, const Ground& g) {
  Dice dice(g.seed);
  for (int i = 0; i < 9000; ++i) {
    const float x = static_cast<float>(dice.between(0, c.width())), y = static_cast<float>(dice.between(0, c.height()));
    const Spot s = below(x, y);
    // Keeps clear of the palisade at -62 and the walls behind that, since `litter` is painted
    // after them and would lie on top.
    if (s.across < -60) continue;
    const bool calm = s.across < nearEdge + 20;
    const double bare = trodden(g, s), shade = dice.unit(), dark = smooth(nearEdge - 60, nearEdge + 300, s.across) * 0.75;
    if (bare > 0.5) {
      if (i % 9) continue;
      const double size = dice.between(1, calm ? 2.2 : 4);
      c.oval(x + 0.5, y + 0.7, size, size * 0.6)
          .fill(Colour(0x14110F, 0.3))
          .oval(x, y, size, size * 0.6)
          .fill(mix(mix(g.worn, silk::white, 0.3 * shade), ink::night, dark).alpha(0.8));
      continue;
    }
    const float size = static_cast<float>(dice.between(3, calm ? 6 : 10)), lean = static_cast<float>(dice.between(-2.5, 2.5));
    c.brush({{x, y}, {x + lean * 0.4f, y - size * 0.6f}, {x + lean, y - size}}, calm ? size * 0.3 : 1.8,
            mix(mix(g.grass, shade > 0.5 ? Colour(0xE8E0A0) : Colour(0x1E2A14), 0.34), ink::night, dark).alpha(calm ? 0.5 : 0.8),
            1, 0);
  }
}

// The air before all that is far: the upper left corner is half lost in it.
void air(Canvas& c, const Colour& haze, double strength = 0.86) {
  everywhere(c, [&](uint32_t& pixel, int x, int y, const Spot& s) {
    // `drift` moves the edge of the mist to and fro so that it is no straight line. Without it the
    // haze has its full strength at -430 across and is gone from -30 on.
    const double drift = (cloud(x / 170.0, y / 40.0, 3, 71) - 0.5) * 150,
                 much = (1 - smooth(-430, -30, s.across + drift)) * strength;
    if (much <= 0) return;
    const Colour old(pixel & 0xFFFFFF);
    pixel = packed(mix(old, haze, much));
  });
}

// Warm light lies on the middle; soft shadows of clouds drift over the rest.
void evening(Canvas& c) {
  everywhere(c, [&](uint32_t& pixel, int x, int y, const Spot&) {
    // An ellipse about (600, 390), measured for a picture of 1280 by 800: the lower right corner
    // gives hypot(0.76, 0.66), about 1.0. Cloud shadows start only at 0.3, so the middle stays
    // clear of them.
    const double reach = std::hypot((x - 600) / 900.0, (y - 390) / 620.0),
                 shadow = smooth(0.5, 0.62, cloud(x / 330.0, y / 170.0, 2, 93)) * smooth(0.3, 0.6, reach) * 0.22;
    const Colour lit = mix(Colour(pixel & 0xFFFFFF), 0xFFE8A8, 0.2 * (1 - smooth(0.15, 0.75, reach)));
    pixel = packed(mix(lit, ink::night, std::min(0.6, shadow + smooth(0.55, 1.3, reach) * 0.4)));
  });
}

// A hill of ink whose foot dissolves.
void peak(Canvas& c, float x, float foot, float w, float h, const Colour& colour, const Colour& haze) {
  // `w` is half the width. The paint ends with no opacity, so the foot shows no hard edge.
  c.curve({{x - w, foot},
           {x - w * 0.62f, foot - h * 0.45f},
           {x - w * 0.3f, foot - h * 0.7f},
           {x - w * 0.06f, foot - h},
           {x + w * 0.16f, foot - h * 0.86f},
           {x + w * 0.42f, foot - h * 0.42f},
           {x + w, foot}})
      .fill(Paint(Paint::linear, {{0, colour}, {0.5, mix(colour, haze, 0.45)}, {1, haze.alpha(0)}}));
}

// A wall of rock along the far side of the ground, lit from the upper left: its right-hand slopes lie in shadow.
void cliffs(Canvas& c, double across, const Ridge& r, double gapFrom, double gapUntil) {
  // Height of the rock above its foot in column `x`, brought down to 0 inside the gap. For a gap
  // of 350 to 540 it sinks from 300 on, is 0 between the two and stands whole again at 590.
  const auto rise = [&](double x) {
    const double gap = smooth(gapFrom - 50, gapFrom, x) * (1 - smooth(gapUntil, gapUntil + 50, x));
    return (-r.height(x) + r.rise * 0.25) * (1 - gap);
  };
  for (int x = 0; x < c.width(); ++x) {
    // Solving `below` for a fixed `across` gives this line. With -70 the foot is at 215 in column
    // 425, before the noise, and half a pixel lower for each column to the left. `slope` is above
    // 0 where the rock falls to the right.
    const double foot = originY + across - (x - originX) / 2 + (noise(x / 24.0, 3, r.seed) - 0.5) * 14, high = rise(x),
                 slope = (rise(x - 9) - rise(x + 9)) / 18;
    for (int y = std::max(0, static_cast<int>(foot - high)); y < std::min<double>(c.height(), foot); ++y) {
      const double depth = y - foot + high;
      const auto relief = [&](double dx, double dy) {
        return cloud((x + dx) / 38, (y + dy) / 74, 4, r.seed) +
               0.4 * cloud((x + dx) / 90, (y + dy + x * 0.4) / 20, 2, r.seed + 7);
      };
      // The light is the change in relief from upper left to lower right of this pixel, less the
      // fall of the slope, plus a bright rim on the top 4 pixels. Above 0 it mixes in cream, below
      // 0 black.
      const double light =
          (relief(2.5, 2.5) - relief(-2.5, -2.5)) * 4.2 - std::clamp(slope, -0.7, 0.7) * 0.3 + (depth < 4 ? 0.2 : 0);
      const Colour tone =
          light > 0 ? mix(r.colour, silk::cream, std::min(0.5, light)) : mix(r.colour, ink::black, std::min(0.6, -light));
      c.row(y)[x] = packed(mix(tone, ink::black, 0.35 * smooth(high - 40, high, depth)));
    }
  }
}

// Runs down to the left, as the armies' ground does.
void rampart(const View& v, double across, double from, double until, double high, const Colour& stone) {
  // Goes from far to near, so that nearer pieces cover those behind. Pieces are 40 long whatever
  // `until` says: 190 to 270 takes two, but 416 to 900 takes thirteen and ends at 936. A wall that
  // runs up to a gatehouse must therefore span a multiple of 40, and the next one starts 96
  // further on, the depth of the gatehouse.
  for (double d = from; d < until; d += 40) {
    block(v, {across - 18, d, 18, 40, 0, high}, stone);
    for (double merlon = 2; merlon < 40; merlon += 10)
      block(v, {across - 5, d + merlon, 5, 6, high, 7}, mix(stone, silk::white, 0.12));
    for (double z = 9; z < high; z += 9)
      v.to.lines({v.at({across, d, z}), v.at({across, d + 40, z})}, false).stroke(Colour(0x2A2018, 0.2), 1);
  }
}

void gatehouse(const View& v, double across, double deep, double high, const Colour& stone, const Style& style) {
  block(v, {across - 34, deep, 44, 96, 0, high}, stone);
  v.rightWall({across + 10, deep + 66},
              [&] { v.to.box(0, -high * 0.62, 36, high * 0.62, 16).box(0, -high * 0.3, 36, high * 0.3).fill(Colour(0x1C1412)); });
  pavilion(v, {across - 26, deep + 12, 30, 72, high, 22}, style, 2);
}

// Near things: darker than all before them.
void near(Canvas& c, const std::function<void(const View&)>& draw) {
  // Drawn on a layer of its own, so that the dark tint laid over it at 0.7 covers just the things
  // and not the ground around them.
  Canvas layer = c.blank();
  draw(field(layer));
  Canvas dark = layer;
  c.put(layer).put(dark.tint(0x15120F), 0.7);
}

// Spears, a broken shield, a fallen banner: where the last battle ended.
void remains(const View& v, const Spot& s, const Colour& cloth) {
  const View w = at(v, s, 2.6);
  yard::flag(w, {0, 0}, 40, cloth);
  for (int i = 0; i < 4; ++i) {
    // Each spear stands 8 further across and 7 less deep than the last, on the screen 15 right and
    // half a step down, so the row is nearly level. Shafts and heads are measured in pixels and
    // don't follow the scale of `w`.
    const Point p = w.at({10.0 + i * 8, 8.0 - i * 7});
    const float lean = i % 2 ? 9.f : -12.f;
    v.to.lines({{p.x, p.y}, {p.x + lean, p.y - 74}}, false).stroke(0x4A2E1C, 4);
    v.to.lines({{p.x + lean * 1.3f, p.y - 98}, {p.x + lean + 5, p.y - 76}, {p.x + lean - 5, p.y - 74}}).fill(0x9AA4AA);
  }
}

void reeds(Canvas& c, const View& v, double across, double from, double until, uint32_t seed) {
  Dice dice(seed);
  for (double d = from; d < until; d += 5) {
    const Point p = v.at({across + dice.between(0, 90), d});
    const float h = static_cast<float>(dice.between(50, 112)), lean = static_cast<float>(dice.between(4, 26));
    const Colour stem = mix(0x3E4A2A, 0x6A6A3A, dice.unit());
    c.brush({{p.x, p.y}, {p.x + lean * 0.3f, p.y - h * 0.55f}, {p.x + lean, p.y - h}}, 3.4, stem, 1, 0.2);
    if (dice.unit() < 0.4) c.brush({{p.x + lean * 0.9f, p.y - h + 18}, {p.x + lean, p.y - h}}, 8, 0x7A5A34, 0.5, 0.5);
    c.brush({{p.x + lean * 0.2f, p.y - h * 0.4f}, {p.x + lean, p.y - h * 0.62f}, {p.x + lean + 22, p.y - h * 0.5f}}, 4, stem, 0.6,
            0);
  }
}

// Below a city's walls, in the late afternoon.
void plain(Canvas& c) {
  // The road at 370 meets the middle of the gate, which spans 320 to 416 deep; if one moves, the
  // other has to follow.
  const Ground g{0x8FA050, 0xC4A872, 0xA89A6A, 0xE2C79A, 11, 370};
  const Style gate{0x6E7A70, 0x8A3A28, 0xD8BE90, 0xA89A84};
  earth(c, g);
  const View v = field(c);
  peak(c, 120, 150, 190, 130, 0x8A9078, g.haze), peak(c, 360, 90, 170, 100, 0x939A80, g.haze);
  for (int i = 0; i < 26; ++i) {  // roofs behind the wall
    const Spot s{-330.0 + i % 3 * 56, -90.0 + i / 3 * 92};
    pavilion(at(v, s, 1.2), {0, 0, 26, 34, 0, 14}, gate, 1);
  }
  rampart(v, -96, -160, 320, 58, 0xA2937A), gatehouse(v, -96, 320, 72, 0xA2937A, gate), rampart(v, -96, 416, 900, 58, 0xA2937A);
  air(c, g.haze);
  litter(c, g);
  near(c, [](const View& w) { remains(w, below(1020, 716), 0x9A7A22), yard::catapult(at(w, below(1196, 640), 2.4), {0, 0}); });
  evening(c);
}

// Before a pass between red cliffs.
void pass(Canvas& c) {
  const Ground g{0xA87450, 0xD0A070, 0xB08A66, 0xE0B490, 23, 320};
  const Style gate{0x5E5A58, 0x7A3222, 0xC8A880, 0x8E7660};
  earth(c, g);
  const View v = field(c);
  peak(c, 60, 190, 170, 190, 0x8A6A5C, g.haze), peak(c, 300, 130, 200, 150, 0x94766A, g.haze),
      peak(c, 560, 60, 200, 90, 0x9C8072, g.haze);
  // The far range gets this mist and the second one; the gate and the nearer cliffs get just the
  // second. Where both are at full strength, 0.2 times 0.5 leaves a tenth of the rock's colour.
  cliffs(c, -210, {0, 190, 150, 0xA07860, g.haze, 0, 6}, 0, 0), air(c, g.haze, 0.8);
  rampart(v, -76, 190, 270, 54, 0x9A8068), gatehouse(v, -76, 270, 66, 0x9A8068, gate), rampart(v, -76, 366, 446, 54, 0x9A8068);
  // Painted over the wall, as it stands nearer. The gate at 270 to 366 deep lies near columns 383
  // to 479, inside the gap of 350 to 540, while the wall's ends near 303 and 559 go behind the
  // rock.
  cliffs(c, -70, {0, 200, 120, 0x96664C, g.haze, 0, 15}, 350, 540);
  air(c, g.haze, 0.5);
  litter(c, g);
  near(c, [](const View& w) {
    for (const auto& [x, y, size] : {std::tuple{1216.0f, 690.0f, 92.f}, {1120.0f, 730.0f, 64.f}, {850.0f, 786.0f, 56.f}}) {
      const Point p{x, y};
      rock(w.to,
           std::vector<Point>{{p.x - size, p.y + 8},
                              {p.x - size * 0.8f, p.y - size * 0.6f},
                              {p.x - size * 0.1f, p.y - size},
                              {p.x + size * 0.7f, p.y - size * 0.62f},
                              {p.x + size, p.y + 4},
                              {p.x, p.y + size * 0.4f}},
           0x8A6A50, 0x4A3226, static_cast<uint32_t>(size));
    }
    remains(w, below(1010, 730), 0x7A2A1C);
  });
  evening(c);
}

void tents(const View& v, const Colour& cloth, const Colour& captains) {
  for (int i = 0; i < 24; ++i) {
    const Spot s{-330.0 + i % 4 * 62, -110.0 + i / 4 * 150 + i % 2 * 40};
    yard::tent(at(v, s, 1.5), {0, 0}, 30, i % 5 ? cloth : captains);
    if (i % 4 == 3) yard::flag(at(v, {s.across + 50, s.deep}, 1.6), {0, 0}, 40, 0xA83A28);
  }
}

// Autumn grass before a camp behind its palisade.
void camp(Canvas& c) {
  const Ground g{0xB09040, 0xC8AC70, 0xB09A62, 0xDCD0B0, 37, 370};
  earth(c, g);
  const View v = field(c);
  peak(c, 90, 170, 230, 110, 0x8E9284, g.haze), peak(c, 420, 80, 230, 80, 0x989A8C, g.haze);
  tents(v, 0xD8C8A0, 0xB04A34);
  for (double d = -170; d < 900; d += 9) {  // the palisade, open where the road comes out
    // Leaves out the stakes from 334 to 406, so the opening runs from 325 to 415 with the road's
    // 370 in its middle.
    if (d > 330 && d < 410) continue;
    const Point p = v.at({-62, d});
    const float high = 40 + static_cast<float>(static_cast<int>(d) % 3) * 3;
    c.lines({{p.x - 4, p.y}, {p.x - 4, p.y - high}, {p.x, p.y - high - 8}, {p.x + 4, p.y - high}, {p.x + 4, p.y}})
        .fill(across({{0, 0xA8845A}, {1, 0x6A4A30}}))
        .stroke(Colour(0x2A1C14, 0.6), 1);
  }
  air(c, g.haze, 0.84);
  litter(c, g);
  near(c, [](const View& w) {
    yard::tent(at(w, below(1196, 650), 3.3), {0, 0}, 30, 0xB8A47C);
    yard::flag(at(w, below(1076, 730), 2.8), {0, 0}, 40, 0x8A2A1C);
    yard::crates(at(w, below(980, 744), 2.6), {0, 0}, 4);
  });
  evening(c);
}

void ship(const View& v, const Spot& s, double scale, const Colour& sail) {
  // The spot gives the place alone and `scale` the size, which has to grow by hand towards the
  // shore: 0.7 at -300 across, 1.15 at -150.
  const Point p = v.at(s);
  v.to.place({.x = p.x, .y = p.y, .scale = scale}, [&] {
    Canvas& c = v.to;
    c.oval(0, 6, 62, 10).fill(Colour(0x26343A, 0.35));
    c.curve({{-62, -16}, {-40, 0}, {0, 6}, {42, 0}, {66, -20}, {40, -12}, {0, -8}, {-40, -9}})
        .fill(down(0x8A5A3C, 0x3E281C))
        .stroke(Colour(0x1E1410, 0.7), 1.4);
    c.box(-22, -24, 40, 15, 2).fill(down(0xA8745A, 0x6A4432)).stroke(Colour(0x1E1410, 0.6), 1);
    c.lines({{4, -10}, {4, -108}}, false).stroke(0x4A3224, 3);
    c.curve({{6, -104}, {44, -94}, {50, -62}, {42, -32}, {6, -28}})
        .fill(across({{0, mix(sail, silk::white, 0.3)}, {1, sail}}))
        .stroke(Colour(0x2A1C14, 0.6), 1.2);
    for (const float y : {-86.f, -68.f, -48.f}) c.lines({{6, y}, {47, y + 4}}, false).stroke(Colour(0x4A3224, 0.6), 1.2);
  });
}

// The shore of the great river; a fleet lies in the mist.
void shore(Canvas& c) {
  const Ground g{0x7C9468, 0xB8AE84, 0x98A08A, 0xC8D4CC, 51};
  earth(c, g);
  const View v = field(c);
  everywhere(c, [](uint32_t& pixel, int x, int y, const Spot& s) {
    // Above 0 is land, the rest water; the noise lets the waterline wander about -66 across. This
    // has to run before the hills and ships, since it paints over each pixel of water.
    const double bank = s.across + 66 + (cloud(s.deep / 90, 0.5, 3, 4) - 0.5) * 70;
    if (bank > 0)
      return void(pixel = packed(mix(Colour(pixel & 0xFFFFFF), 0xB0A07C, 0.7 * (1 - smooth(4, 42, bank)))));  // wet sand
    const double wave = cloud(x / 46.0, y / 7.0, 3, 6) - 0.5, lap = 9 + (cloud(s.deep / 26, 2.5, 2, 8) - 0.5) * 16;
    // Two lines of foam: a bright one 3 out from the bank, and one of 0.6 at `lap` + 8, about 17
    // out with the noise at 0.5.
    const double foam = std::max(1 - smooth(0, 3, std::abs(bank + 3)), 0.6 * (1 - smooth(0, 2.5, std::abs(bank + lap + 8))));
    const Colour water = mix(mix(0x86A69C, 0x5A8086, 1 - smooth(-200, 0, bank)), silk::white, std::max(0.0, wave) * 0.8);
    pixel = packed(mix(water, 0xEEF4EA, 0.75 * foam));
  });
  peak(c, 80, 110, 180, 90, 0x7E9490, g.haze), peak(c, 330, 60, 190, 70, 0x8AA09A, g.haze);
  ship(v, {-300, -10}, 0.7, 0xC8B48A), ship(v, {-290, 200}, 0.8, 0xB8563E), ship(v, {-190, 80}, 1, 0xD0BC92),
      ship(v, {-250, 420}, 0.95, 0xC8B48A), ship(v, {-150, 560}, 1.15, 0xB04A34);
  air(c, g.haze, 0.8);
  litter(c, g);
  near(c, [](const View& w) {
    reeds(w.to, w, 560, 210, 380, 7), reeds(w.to, w, 640, 330, 620, 8), remains(w, below(930, 750), 0x2A4A62);
  });
  evening(c);
}

// Scorched earth before the camp of those who threaten the realm.
void burning(Canvas& c) {
  const Ground g{0x7A6A3E, 0xA87C56, 0x6E4030, 0xC07A4A, 67, 370};
  earth(c, g);
  const View v = field(c);
  peak(c, 90, 170, 230, 110, 0x6A4A40, g.haze), peak(c, 420, 80, 230, 80, 0x7A5244, g.haze);
  tents(v, 0x5A2E24, 0x8A4A34);
  air(c, g.haze, 0.7);
  // The flames come after `air`, so that the haze doesn't dull them, and before the smoke, which
  // drifts over them.
  for (int i = 0; i < 9; ++i) {
    const Point p = v.at({-170.0 + i % 3 * 42, -60.0 + i * 96});
    flame(c, p.x, p.y, 30 + i % 3 * 9, static_cast<uint32_t>(i));
  }
  for (int bank = 0; bank < 3; ++bank) drift(c, 30 + bank * 60, 70, Colour(0x2A2220, 0.32 - bank * 0.08), 21 + bank);
  litter(c, g);
  near(c, [](const View& w) { remains(w, below(1020, 716), 0x8A2A1C), yard::catapult(at(w, below(1196, 640), 2.4), {0, 0}); });
  evening(c);
}

void lamp(Canvas& c, const Point& p, float size, const Colour& paper) {
  light(c, p.x, p.y, size * 5, mix(paper, glow::fire, 0.5), 0.5);
  c.lines({{p.x, p.y - size * 1.7f}, {p.x, p.y + size * 2}}, false).stroke(0xC08A3A, 1.6);
  c.oval(p.x, p.y, size, size * 0.84).fill(round(0xFFF0B0, paper)).stroke(Colour(0x3A0E0A, 0.8), 1.4);
}

// A square in the town at night, hung with lanterns.
void fair(Canvas& c) {
  const Ground g{0x6A6678, 0x8C8084, 0x322E50, 0x2A2848, 83};
  const Style house{0x3A3A5A, 0x7A2A2A, 0xE8A85A, 0x4A4258};
  earth(c, g);
  const View v = field(c);
  for (int i = 0; i < 40; ++i) {
    const Spot s{-330.0 + i % 4 * 66, -130.0 + i / 4 * 96};
    // i % 5 / 4 is 1 only when the remainder is 4, so every fifth house gets 2 as its last
    // argument and the others 1.
    pavilion(at(v, s, 1.4), {0, 0, 30, 38, 0, 16}, house, 1 + i % 5 / 4);
  }
  air(c, g.haze, 0.6);
  for (int i = 0; i < 16; ++i) {  // along the houses, between posts
    const Point p = v.at({-52, -130.0 + i * 62});
    if (i % 4 == 0) c.lines({{p.x, p.y}, {p.x, p.y - 92}}, false).stroke(0x2A1A18, 4);
    // Lamps at a post hang highest; the three after them hang 11, 16 and 11 lower, which gives the
    // sag of a line between posts.
    lamp(c, {p.x, p.y - 74 + static_cast<float>(i % 4 == 0 ? 0 : i % 4 == 2 ? 16 : 11)}, 9, i % 3 == 1 ? 0xE8A03A : 0xD8392B);
  }
  litter(c, g);
  near(c, [](const View& w) {
    yard::stall(at(w, below(1180, 680), 3), {0, 0}, 0x8A2A2A), yard::jars(at(w, below(1010, 744), 2.6), {0, 0}, 4);
  });
  evening(c);
}

// A field put in between renumbers all after it, in the pictures and in the written files alike.
constexpr void (*fields[])(Canvas&) = {plain, pass, camp, shore, burning, fair};  // by scene, from 1
}  // namespace

FilePictures fieldPictures() {
  FilePictures all;
  for (const auto& draw : fields) {
    const std::string id = std::to_string(all.size() + 1);
    all.push_back({"map/" + id, id, 1280, 800, draw});
  }
  return all;
}

void writeFields(const std::filesystem::path& folder) {
  std::filesystem::create_directories(folder);
  for (int scene = 1; scene <= static_cast<int>(std::size(fields)); ++scene) {
    const Amf3Object field{
        "vo.MapData", {{"id", scene}, {"assetsId", scene}, {"gridX", gridX}, {"gridY", gridY}, {"width", 11}, {"height", 6}}};
    std::ofstream file(folder / (std::to_string(scene) + ".map"), std::ios::binary);
    file << Amf3::write(field);
    // The stream also fails here if the file couldn't be opened. The first failure throws and
    // leaves the files already written in place.
    if (!file.flush()) throw std::runtime_error("cannot write the fields to " + folder.string());
  }
}
