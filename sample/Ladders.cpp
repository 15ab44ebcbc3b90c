/*
 * Paints the pictures for two ladder windows and returns them as a list of names, sizes and
 * drawing functions. The climb is worked out from a gate's number: gateOf fixes the gate, lip and
 * foot the rock before it, stairOf its stair, and the painters of rock, path, stairs and trees ask
 * these same functions, so their work fits together with no shared state. Gate numbers may run
 * below 0 and above 4, and what they yield repeats after one map height, so copies of the map
 * join. The tower, badges, buttons and panels are painted independently of the climb.
 */
#include <cmath>
#include <numbers>

#include "sample/Scenes.h"
#include "sample/art/Buildings.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"
#include "sample/art/Yard.h"

// The gate ladder's climb and the thousand-storey tower, with their windows.
namespace {
// Noise, brook and gates come round again after this many rows. It has to equal the height given
// for through/map in ladderPictures, or the upper edge no longer fits the lower one.
constexpr double tile = 938;  // the climb repeats itself
constexpr int gates = 5;
// The middles of their signs, upwards.
constexpr Point ledges[gates] = {{201, 747}, {384, 577}, {158, 420}, {375, 281}, {120, 77}};
constexpr Colour ground = 0xE0A468, worn = 0xC98450, sunlit = 0xFFE6B8, rockLit = 0xD07A4C, rockDark = 0x7A3426;

// Noise that is the same at the upper edge and the lower one.
double around(double x, double y, double across, double down, int octaves, uint32_t seed) {
  // Over the last 240 rows the noise passes into the noise from one tile higher. At y = 938 only
  // here(0) is left, which is what the upper edge shows. Above that band the second, costly sample
  // is skipped.
  const double blend = smooth(tile - 240, tile, y);
  const auto here = [&](double at) { return cloud(x / across, at / down, octaves, seed); };
  return blend > 0 ? here(y) * (1 - blend) + here(y - tile) * blend : here(y);
}

// The remainder of a negative number is negative in C++, so gates is added before a second
// remainder: -1 gives 4, and 5 gives 0.
int placeOf(int number) { return (number % gates + gates) % gates; }
Point gateOf(int number) {
  // The number less its place is a multiple of gates, so the shift is a whole number of tiles.
  // Gate 5 has place 0 and lies at 747 - 938 = -191, above the picture; gate -1 has place 4 and
  // lies at 77 + 938 = 1015, below it.
  const int place = placeOf(number);
  return {ledges[place].x, ledges[place].y - static_cast<float>(tile * (number - place) / gates)};
}

// A gate's terrace ends before it at a lip, from which the rock falls sheer to the terrace below.
double lip(int number, double x) {
  // The noise depends on the place, not on the number, so gates one tile apart get the same edge.
  // Taking off the noise at the gate's own x puts the lip exactly 80 below the gate there, however
  // rough it is elsewhere. Odd places slope down to the right, even ones down to the left.
  const Point gate = gateOf(number);
  const int place = placeOf(number);
  const auto rough = [&](double at) { return (cloud(at / 110, place * 7.3, 4, 61) - 0.5) * 74; };
  return gate.y + 80 + rough(x) - rough(gate.x) + (x - gate.x) * (place % 2 ? 0.05 : -0.04);
}
// The lower end of the rock face, about 58 below the lip. It must stay below the lip, since rocks
// and stair divide by the distance between the two.
double foot(int number, double x) { return lip(number, x) + 58 + (cloud(x / 60, placeOf(number) * 3.1, 2, 62) - 0.5) * 20; }

// The middle of the brook at a given height, at most 24 to either side of 508. Both waves fit a
// whole number of times into a tile, once and three times, so the brook meets itself at the edges;
// another factor has to be whole too.
double brook(double y) {
  const double turn = 2 * std::numbers::pi * y / tile;
  return 508 + 15 * std::sin(turn) + 9 * std::sin(3 * turn + 1);
}

// The sand of a terrace. belowRock is the distance from the foot of the rock above, which shades
// the first 15 rows; aboveLip is the distance to the next lip down, which catches light over the
// last 22.
Colour floorAt(double x, double y, double belowRock, double aboveLip) {
  const double patch = smooth(0.5, 0.58, around(x, y, 64, 30, 4, 3)), grain = around(x, y, 9, 5, 2, 17) - 0.5;
  Colour tone = mix(mix(ground, worn, patch * 0.75), grain > 0 ? silk::white : ink::black, std::abs(grain) * 0.16);
  tone = mix(tone, rockDark, 0.5 * (1 - smooth(0, 15, belowRock)));
  return mix(tone, sunlit, 0.35 * (1 - smooth(0, 22, aboveLip)));
}

// Here down runs from 0 at the lip to 1 at the foot, and the rock darkens with it. Noise stretched
// downwards gives grooves, noise stretched sideways gives layers; together they can leave the
// range from 0 to 1, hence the clamp before mixing.
Colour rockAt(double x, double y, double down) {
  const double groove = around(x, y, 11, 70, 3, 29) - 0.5, layer = around(x, y, 90, 6, 2, 31) - 0.5;
  const double shade = std::clamp(down - groove * 1.1 - layer * 0.35, 0.0, 1.0);
  return mix(rockLit, rockDark, shade);
}

// Turquoise where it flows, white where it falls and for some way below.
Colour waterAt(double x, double y, double fallen, bool falls) {
  // Falling water takes long upright streaks, flowing water short ones. Where it falls, foam is at
  // least 0.25. Where it flows, foam is thick just below the fall and gone some 17 rows further
  // on, with the streaks fraying that border, while strong streaks keep a little white further
  // down.
  const double streak = falls ? around(x, y, 2.6, 60, 2, 41) : around(x, y, 8, 15, 2, 43);
  const double foam = falls ? 0.25 + 0.75 * smooth(0.35, 0.7, streak)
                            : std::max(0.9 * (1 - smooth(2, 17, fallen + (streak - 0.5) * 18)), 0.4 * smooth(0.62, 0.8, streak));
  return mix(0x36B2B4, 0xF0FFFA, foam);
}

// Goes down column by column, because the number of the rock is carried from one row to the next.
void rocks(Canvas& c) {
  for (int x = 0; x < c.width(); ++x) {
    int number = gates + 1;  // whose rock the pixel lies on or below
    // Lips lie lower as numbers fall, so the number only has to go down as y grows. In the first
    // row it drops from 6 to 5, whose lip is above the picture, and at the bottom it has reached
    // 0. Both have place 0, so the two edges show the same terrace.
    for (int y = 0; y < c.height(); ++y) {
      while (lip(number - 1, x) <= y) --number;
      // From top to low lies the rock face, below low the terrace of the gate before.
      const double top = lip(number, x), low = foot(number, x);
      const bool falls = y < low;
      Colour tone = falls ? rockAt(x, y, (y - top) / (low - top)) : floorAt(x, y, y - low, lip(number - 1, x) - y);
      if (y - top < 2.5) tone = sunlit;
      // The distance from the middle of the brook, roughened so that the banks are uneven; on the
      // rock face less so, to keep the fall narrow.
      const double rough = around(x, y, 22, 16, 3, 47) - 0.5, off = std::abs(x - brook(y)) + rough * (falls ? 3 : 9);
      // Half the width of the water. Below a fall it starts as a pool of 23 and narrows to 10
      // within 34 rows.
      const double wide = falls ? 9 : 10 + 13 * (1 - smooth(4, 34, y - low));
      if (!falls)
        tone = mix(tone, mix(0x6E8C3C, 0xA4B050, rough + 0.5), 0.85 * (1 - smooth(wide + 5, wide + 17, off + rough * 26)));
      // Water goes over into a darkened bank within two pixels around wide, and the dark rim lasts
      // until wide + 3. This comes after grass and sunlit edge, so the water covers both.
      if (off < wide + 3)
        tone = mix(waterAt(x, y, y - low, falls), mix(tone, 0x3A2A20, 0.5), smooth(wide - 0.5, wide + 1.5, off));
      c.row(y)[x] = packed(tone);
    }
  }
}

// The stair stands 74 beside the gate. Gate 1 is at 384 and gate 0 at 201, so the stair to gate 1
// is at 310. Path, stair and trees all take the place from here.
double stairOf(int number) {  // that leads up to this gate, on the side of the one before
  return gateOf(number).x + (gateOf(number - 1).x > gateOf(number).x ? 74 : -74);
}

// The way to a gate from the one before it, trodden into the sand.
void way(Canvas& c, int number) {
  // The path meets the rock at the foot and at the lip, both taken at the stair's x, where stair
  // takes them as well.
  const auto x = static_cast<float>(stairOf(number)), low = static_cast<float>(foot(number, x)),
             top = static_cast<float>(lip(number, x));
  const Point from = gateOf(number - 1), until = gateOf(number);
  // Leads the path out of the old gate towards the stair, whichever side that is on.
  const float side = x > from.x ? 1 : -1;
  // One stroke ends at the foot and the other begins at the lip. The rock face between them is
  // left to the stair.
  c.brush({{from.x, from.y + 64}, {from.x + side * 50, from.y + 56}, {x - side * 14, low + 34}, {x, low}}, 24, 0xF6D29C, 1, 1);
  c.brush({{x, top}, {x * 0.7f + until.x * 0.3f, until.y + 68}, {until.x, until.y + 62}}, 24, 0xF6D29C, 1, 1);
}

void stair(Canvas& c, int number) {
  const auto x = static_cast<float>(stairOf(number)), low = static_cast<float>(foot(number, x)),
             top = static_cast<float>(lip(number, x));
  // The shadow goes down first, then the dark body, and the steps cover most of that body, leaving
  // its edges as a border.
  c.lines({{x + 14, top}, {x + 30, top + 12}, {x + 28, low + 4}, {x + 14, low + 4}}).fill(Colour(0x4A1A14, 0.4));
  c.lines({{x - 17, top - 3}, {x + 17, top - 3}, {x + 20, low + 6}, {x - 20, low + 6}}).fill(0x7A3A26);
  // A step takes 11 rows, the upper 6.5 of them light as the tread. Half its width grows from
  // about 14 at the lip to about 17 at the foot, so the stair widens towards the viewer.
  for (float y = top - 3; y < low + 2; y += 11) {
    const float half = 14 + 3 * (y - top) / (low - top);
    c.box(x - half, y, 2 * half, 11).fill(0xB0643E).box(x - half, y, 2 * half, 6.5).fill(down(0xFFEDC4, 0xF0C890));
  }
}

// p is the middle of the stone's foot, not of the stone, so sorting by y puts stones and firs in
// the right order of depth.
void boulder(Canvas& c, const Point& p, float size) {
  c.oval(p.x + size * 0.4, p.y, size * 1.2, size * 0.45).fill(Colour(0x5A2418, 0.35));
  c.curve({{p.x - size, p.y},
           {p.x - size * 0.7f, p.y - size * 0.8f},
           {p.x + size * 0.1f, p.y - size},
           {p.x + size, p.y - size * 0.2f},
           {p.x + size * 0.7f, p.y + size * 0.25f}})
      .fill(slanted(0xF0B484, 0x7A3A28));
}

// Firs and boulders, wherever nobody has to pass.
void scatter(Canvas& c) {
  // A fixed seed, so the same places are tried whenever the map is painted.
  Dice dice(8);
  std::vector<Point> all;
  // Many throws are refused, so their number is limited too: if room runs out, there are fewer
  // than 84 and the loop still ends.
  for (int tries = 0; tries < 900 && all.size() < 84; ++tries) {
    const Point p{static_cast<float>(dice.between(12, c.width() - 12)), static_cast<float>(dice.between(0, tile))};
    bool clear = std::abs(p.x - brook(p.y)) > 30;
    // Goes one gate below and two above those on the map, as their rock or stair may reach into
    // the picture.
    for (int number = -1; number <= gates + 1; ++number) {
      const Point gate = gateOf(number);
      const double x = stairOf(number);
      // Keeps off the rock face with a small margin, out of an oval around the gate and its
      // forecourt, and away from the stair's foot, where the path bends.
      clear = clear && (p.y < lip(number, p.x) - 4 || p.y > foot(number, p.x) + 5) &&
              std::hypot((p.x - gate.x) / 92, (p.y - gate.y - 20) / 78) > 1 &&
              (std::abs(p.x - x) > 42 || std::abs(p.y - foot(number, x)) > 74);
    }
    if (clear) all.push_back(p);
  }
  // Painted from the top down, so whatever stands nearer covers what is behind it.
  std::ranges::sort(all, {}, &Point::y);
  // The same places are painted a tile higher and a tile lower as well. A fir cut off by one edge
  // then goes on at the other, and the order from top to bottom still holds across the three
  // rounds.
  for (const double up : {-tile, 0.0, tile})
    for (const Point& p : all) {
      const Point at{p.x, p.y + static_cast<float>(up)};
      // Kind and size come from the place within the tile, not from the shifted one, so the three
      // copies are alike.
      const int kind = static_cast<int>(p.x);
      cloud(p.x / 60, p.y / 40, 2, 12) > 0.46 ? yard::pine({c, at.x, at.y}, {0, 0}, 20 + kind % 15)
                                              : boulder(c, at, 3.f + kind % 5);
    }
}

// Red rock at noon: a way zigzags up from terrace to terrace, each with room for a gate.
void climb(Canvas& c) {
  // The order matters: rock first, then the path on it, then shadows and stairs over the path's
  // ends, and last the trees.
  rocks(c);
  // The path gets a canvas of its own, so that blur and grain soften its edges and leave the rock
  // sharp.
  Canvas trodden = c.blank();
  for (int number = -1; number <= gates + 1; ++number) way(trodden, number);
  c.put(trodden.blur(3).grain(0.12, 0.12, 0.2), 0.85);
  for (int number = -1; number <= gates + 1; ++number) {
    const Point gate = gateOf(number);
    c.oval(gate.x + 5, gate.y + 62, 76, 17).fill(round(Colour(0x4A1A14, 0.55), Colour(0x4A1A14, 0)));
    stair(c, number);
  }
  scatter(c);
}

// x is the middle of the storey and foot its lower edge, from which everything is measured
// upwards.
void storey(Canvas& c, double x, double foot, double wide, double high) {
  c.box(x - wide / 2, foot - high, wide, high).fill(across({{0, 0x6A2E22}, {0.4, 0x9A4A30}, {1, 0x3A1A18}}));
  for (int i = -1; i <= 1; ++i) {
    const double at = x + i * wide * 0.29, w = wide * 0.15;
    c.box(at - w / 2, foot - high * 0.8, w, high * 0.56, 3).fill(down(0xFFE9A8, 0xF0A03C)).stroke(0x2A100C, 2);
    c.lines({{static_cast<float>(at), static_cast<float>(foot - high * 0.8)},
             {static_cast<float>(at), static_cast<float>(foot - high * 0.24)}},
            false)
        .stroke(0x5A2A1A, 1.6);
  }
  // A ledge a little wider than the wall, painted last so that it covers the wall's lower edge.
  c.box(x - wide * 0.54, foot - 7, wide * 1.08, 7).fill(down(0xC08A4A, 0x5A3418));
}

// A sea of clouds under the stars, lit by the tower that stands in it.
void towerNight(Canvas& c) {
  // From far to near: sky, stars, moon, mountains, mist. The warm light comes before the three
  // nearest banks of cloud, so they lie in front of it.
  const double w = c.width(), h = c.height(), x = w / 2;
  sky(c, 0x0E1230, 0x262A5E, 0x6A5A92, h * 0.8);
  Dice dice(7);
  for (int i = 0; i < 190; ++i)
    c.disc(dice.between(0, w), dice.between(0, h * 0.62), dice.between(0.5, 1.7)).fill(Colour(0xF4F0FF, dice.between(0.3, 0.95)));
  moon(c, w * 0.74, 110, 42);
  mountains(c, {.base = h * 0.74, .rise = 96, .width = 240, .colour = 0x3A3A70, .mist = 0x6A5A92, .fade = 130, .seed = 3});
  drift(c, h * 0.68, 110, Colour(0xB8A8D8, 0.5), 5);
  light(c, x, 300, 330, 0xFFB45A, 0.34);
  // The banks lie 42 lower one after the other and grow paler, with bank / 2.0 giving 0, 0.5 and
  // 1; an integer division would give the second the colour of the first.
  for (int bank = 0; bank < 3; ++bank)
    drift(c, h * 0.79 + bank * 42, 120, mix(0x9A8AC0, 0xE4DCF4, bank / 2.0).alpha(0.85), 11 + bank);
  vignette(c, 0.45);
}

// One pagoda. The clouds hide its foot.
void pagoda(Canvas& c) {
  const double x = c.width() / 2.0, base = c.height() - 20;
  double foot = base, wide = 244;
  // Built from the ground up. Storeys lose 3.2 in height and keep 0.885 of the width from level to
  // level, so the seventh is 34.8 high and wide has gone from 244 to about 117.
  for (int level = 0; level < 7; ++level) {
    const double high = 54 - level * 3.2;
    storey(c, x, foot, wide * 0.78, high);
    // The roof starts 6 below the top of its storey and hides the joint. The next storey is
    // painted later and stands on it.
    roof(c, x, foot - high + 6, wide * 1.08, 28 - level * 1.5, 0x2E5A6A);
    foot -= high + 4.6, wide *= 0.885;
  }
  // foot is now where an eighth storey would begin. In a picture 400 high that is 37, so the spire
  // ends at 3, just inside the upper edge; more or higher storeys would push it out.
  c.brush({{static_cast<float>(x), static_cast<float>(foot + 16)}, {static_cast<float>(x), static_cast<float>(foot - 34)}}, 10,
          sheen(goldMetal), 1, 0.1);
  c.disc(x, foot - 12, 8).fill(sheen(goldMetal));
  for (int y = static_cast<int>(base) - 60; y < c.height(); ++y)
    for (int at = 0; at < c.width(); ++at) {
      // Falls from 1 to 0 between 46 and 6 above the base. The noise moves that border up and
      // down, which makes it look like cloud.
      const double seen = 1 - smooth(base - 46, base - 6, y + (cloud(at / 34.0, y / 22.0, 3, 5) - 0.5) * 50);
      uint32_t& pixel = c.row(y)[at];
      uint32_t faded = 0;
      // Alpha is scaled along with the three colours. The pixels hold colours already multiplied
      // by alpha, so fading one without the others would make the edge glow or darken.
      for (int channel = 0; channel < 32; channel += 8)
        faded |= static_cast<uint32_t>((pixel >> channel & 255) * seen) << channel;
      pixel = faded;
    }
}

// Wraps another drawing function and paints it in dark grey, for buttons that can't be used. The
// wrapped function is captured by value, because the result outlives this call.
Draw dimmed(const Draw& draw) {
  return [draw](Canvas& c) {
    // A canvas of its own, so that nothing already on c is turned grey.
    Canvas bright = c.blank();
    draw(bright);
    for (int y = 0; y < bright.height(); ++y) {
      uint32_t* row = bright.row(y);
      for (int x = 0; x < bright.width(); ++x) {
        // The weights add up to 10 but the sum is divided by 14, which darkens as well: white,
        // 255, becomes 182. Grey thus stays below alpha, as colours multiplied by alpha must.
        const uint32_t p = row[x], grey = ((p >> 16 & 255) * 3 + (p >> 8 & 255) * 6 + (p & 255)) / 14;
        // Alpha is kept, and the multiplication copies the grey into the three colour bytes.
        row[x] = (p & 0xFF000000u) | grey * 0x010101u;
      }
    }
    c.put(bright);
  };
}

void chest(Canvas& c, bool full) {
  // The chest is drawn on a field 100 wide and scaled to the canvas.
  const double s = c.width() / 100.0;
  c.place({.scale = s}, [&] {
    if (full) c.disc(50, 46, 48).fill(round(Colour(0xFFD070, 0.75), Colour(0xFF9A2A, 0)));
    c.curve({{12, 48}, {14, 26}, {30, 16}, {70, 16}, {86, 26}, {88, 48}})
        .fill(slanted(full ? 0xE0644A : 0x8A6A58, full ? 0x7E1E14 : 0x3A2A22))
        .stroke(0x1A0E0A, 3);
    c.box(11, 46, 78, 38, 5).fill(slanted(full ? 0xC84A34 : 0x7A5A4A, full ? 0x6A1810 : 0x2E201A)).stroke(0x1A0E0A, 3);
    // The bands run over lid and box alike, so they follow both, and the lock follows the bands.
    for (const double x : {22.0, 68.0})
      c.box(x, 18, 10, 66).fill(full ? sheen(goldMetal) : sheen(ironMetal)).stroke(0x1A0E0A, 1.4);
    c.box(40, 40, 20, 22, 4).fill(full ? sheen(goldMetal) : sheen(ironMetal)).stroke(0x1A0E0A, 2);
  });
}

Draw swords(const Colour& hot, const Colour& deep) {  // how the run stands to a gate
  return [=](Canvas& c) {
    const double m = c.width() / 2.0;
    c.disc(m, m, m - 2).fill(round(hot, deep)).stroke(0x1A0E0A, 2);
    // One sword, painted twice around the middle of the disc and turned 45 degrees to either side,
    // so the blades cross. Lengths follow the size of the canvas, but widths are fixed and suit a
    // sign of about 40.
    for (const bool mirror : {false, true})
      c.place({.x = m, .y = m, .turn = mirror ? 45.0 : -45.0}, [&] {
        c.lines({{-2.4f, static_cast<float>(m * 0.34)},
                 {-2.4f, static_cast<float>(-m * 0.62)},
                 {0, static_cast<float>(-m * 0.78)},
                 {2.4f, static_cast<float>(-m * 0.62)},
                 {2.4f, static_cast<float>(m * 0.34)}})
            .fill(0xF4F8FA)
            .stroke(0x1A1410, 1.2);
        c.box(-6, m * 0.3, 12, 3, 1).fill(sheen(goldMetal));
        c.box(-1.6, m * 0.34, 3.2, m * 0.26).fill(0x5A2A18);
      });
  };
}

// The ring around a general, with a plate for the gate's number.
Draw badge(const Metal& metal, const Colour& cloth) {
  return [=](Canvas& c) {
    // The middle of the ring is fixed for a picture of 128 by 133, the size both badges are listed
    // with.
    emboss(c, metal, 1.6, [](Canvas& rim) { rim.disc(64, 62, 54).stroke(ink::black, 9); });
    sash(c, 110, 32, cloth);
  };
}

void halo(Canvas& c) {
  const double m = c.width() / 2.0;
  // The strokes lie on one another, so the ring fades outwards: about 0.78 opaque in the middle,
  // where three meet, then 0.64, then 0.4.
  for (const double wide : {12.0, 8.0, 4.0}) c.disc(m, m, m - 10).stroke(Colour(0xFFD878, 0.4), wide);
}

void towerSign(Canvas& c) { lift(c, {.x = 2, .y = 2, .scale = 0.26}, 1, emblem::tower); }

void floorLabel(Canvas& c) {
  panel(0x1A1430, 0xC8A85A, 8, 0.92)(c);
  c.box(36, 6, c.width() - 44, c.height() - 14, 5).fill(Colour(0x4A4A8C, 0.7));
}

void strip(Canvas& c) { panel(0x1E1511, bronze::mid, 6, 0.96)(c); }

void yesterdaysRank(Canvas& c) {  // which stands below the words
  ribbon(0x4A2A1E, 0.85)(c);
  lettering(c, "昨日排名", 19, 159, 17, gilded(), 1);
}

void handle(Canvas& c) { button("更换武将", Look::jade, 20)(c); }

void fallen(Canvas& c) {
  const double m = c.width() / 2.0;
  c.box(0, 0, c.width(), c.height(), 6).fill(Colour(0x0C0806, 0.62));
  // The veil lies straight over the head, while frame and words are turned together around one
  // point like a stamp.
  c.place({.x = m, .y = m - 6, .turn = -14}, [&] {
    c.box(-36, -18, 72, 36, 5).stroke(0xD8462C, 4);
    c.text("阵 亡", Font::title, 24, 0, 0).fill(0xF0684A);
  });
}

// Keeps the pointer, not a copy of the words, so they have to live as long as the drawing
// function; string literals do.
Draw result(const char* words, bool won) {
  return [=](Canvas& c) {
    sash(c, c.height() / 2.0, c.height() * 0.62, won ? Colour(0x9C2A1C) : Colour(0x4A4540));
    lettering(c, words, c.height() * 0.54, c.width() / 2.0, c.height() / 2.0, won ? gilded() : down(0xF4F0E8, 0xB8B0A4), 8);
  };
}

// The edge of the map: it goes on behind the frame.
void vague(Canvas& c) {
  const double w = c.width(), h = c.height();
  // Half of a stroke along the edge falls outside and is clipped away, so twice the depth is asked
  // for. The three layers add up towards the edge, where the outer 6 pixels are darkest.
  for (const double deep : {14.0, 10.0, 6.0})
    c.box(0, 0, w, h).clipped([&] { c.box(0, 0, w, h).stroke(Colour(0x0A0604, 0.25), deep * 2); });
  emboss(c, bronzeMetal, 1.1, [&](Canvas& rim) { rim.box(1.5, 1.5, w - 3, h - 3, 3).stroke(ink::black, 3); });
}

// What the swords beside a gate mean.
void legend(Canvas& c) {
  panel(0x1A100C, bronze::mid, 6, 0.7)(c);
  double y = 6;
  // The colours are those of yellow_attack, blue_attack and gray_attack in addMain. Whoever
  // changes one place has to change the other, or the legend no longer matches the signs.
  for (const auto& [words, hot, deep] :
       {std::tuple{"下一关", 0xFFD468, 0xC8641E}, {"未到达", 0x8AB8D8, 0x2A4A6E}, {"已攻破", 0x9A958C, 0x44403A}}) {
    // swords fills the canvas it is given, so a sign is painted on a small one and then put in
    // place at 30 pixels; y + 15 is its middle.
    Canvas sign(40, 40);
    swords(hot, deep)(sign);
    c.place({.x = 14, .y = y, .scale = 0.75}, [&] { c.put(sign); });
    c.text(words, Font::text, 20, 96, y + 15).fill(silk::white);
    y += 32;
  }
}

// What both windows have, each under names of its own.
void addMain(UiPictures& all) {
  // Made once and used for the bright and the grey button, so both keep the same words and shape.
  const Draw fight = button("闯 关", Look::red, 32), sweep = button("扫 荡", Look::jade, 27),
             reset = button("重 置", Look::plain, 27);
  // A row holds the name in the gate window, the name in the tower window, the size and the
  // drawing. The member gates hides the constant of that name, here and in the loop below.
  const struct {
    const char *gates, *tower;
    int width, height;
    Draw draw;
  } both[] = {{"fight_btn", "fightBtn", 164, 72, fight},
              {"gray_fight_btn", "gray_fightBtn", 164, 72, dimmed(fight)},
              {"wipeOut_Btn", "wipeOut_Btn", 150, 62, sweep},
              {"gray_wipeOut_btn", "gray_wipeOut_btn", 150, 62, dimmed(sweep)},
              {"reset_btn", "reset_btn", 150, 62, reset},
              {"gray_reset_btn", "gray_reset_btn", 150, 62, dimmed(reset)},
              {"rank_icon", "rank_icon", 76, 76, [](Canvas& c) { c.place({.scale = 0.76}, [&] { emblem::laurels(c); }); }},
              {"panel_bg1", "leftBg", 18, 18, panel(0x1E1613, 0x6E5030, 4)},
              {"rank_bg", "bg", 18, 18, panel(0x2A1E19, 0x4E3824, 5)},
              {"line", "line", 282, 3, divider()},
              {"highestText", "quzgzj", 130, 34, caption("最高纪录", 26)},
              {"currect_step", "dqzj", 130, 34, caption("本次闯关", 26)},
              {"rewardText", "ljjl", 130, 34, caption("累计奖励", 26)},
              {"troops_image", "xhbl", 120, 30, caption("消耗兵力", 21, 1)},
              {"round_image", "hhs", 120, 30, caption("回合数", 21, 1)},
              {"has_reward", "has_reward", 92, 92, [](Canvas& c) { chest(c, true); }},
              {"not_reward", "not_reward", 92, 92, [](Canvas& c) { chest(c, false); }},
              {"yellow_attack", "yellow_attack", 40, 40, swords(0xFFD468, 0xC8641E)},
              {"blue_attack", "blue_attack", 40, 40, swords(0x8AB8D8, 0x2A4A6E)},
              {"gray_attack", "gray_attack", 40, 40, swords(0x9A958C, 0x44403A)}};
  for (const auto& [gates, tower, width, height, draw] : both) {
    // Two entries with one drawing, differing only in folder and name.
    all.push_back({std::string("through/") + gates, width, height, draw});
    all.push_back({std::string("climbTower/") + tower, width, height, draw});
  }
}
}  // namespace

UiPictures ladderPictures() {
  UiPictures all;
  addMain(all);
  // The map's size is bound to the code above: 938 is tile, and gates, brook and stairs have fixed
  // places across its width.
  all.insert(all.end(), {{"through/map", 760, 938, climb},
                         {"through/panel_bg2", 18, 18, panel(0x1E1613, 0x6E5030, 4)},
                         {"through/btn_bg", 24, 24, panel(0x1A100C, bronze::mid, 7, 0.55)},
                         {"through/help", 158, 106, legend},
                         {"through/successionBg", 142, 46, ribbon(0x9C2A1C, 0.9)},
                         {"through/map_top", 260, 60, result("过关斩将", true)},
                         {"through/yesterday_rankBg", 322, 96, yesterdaysRank},
                         {"through/selected_image", 132, 132, halo},
                         {"through/underway_bg", 128, 133, badge(goldMetal, 0x9C2A1C)},
                         {"through/break_bg", 128, 133, badge(bronzeMetal, 0x5A3A28)},
                         {"through/vague", 40, 40, vague},
                         {"climbTower/panelBg", 1138, 640, towerNight},
                         {"climbTower/tower", 270, 400, pagoda},
                         {"climbTower/zrpm", 110, 24, caption("昨日排名", 19, 1)},
                         {"climbTower/title", 260, 60, result("千层塔", true)},
                         {"climbTower/labelBg", 120, 45, floorLabel},
                         {"climbTower/chatIcon", 30, 32, towerSign},
                         {"climbTower/assetsBg", 9, 9, recess()}});
  // Digits are separate pictures, num_0 to num_9, of one size.
  for (int i = 0; i < 10; ++i)
    all.push_back({"through/num/num_" + std::to_string(i), 34, 46, digit(std::to_string(i), 38, gilded())});
  const Draw common = button("普通扫荡", Look::red, 24), elite = button("精英扫荡", Look::jade, 24);
  all.insert(all.end(), {{"throughSelect/common_image", 142, 88, common},
                         {"throughSelect/elite_image", 142, 88, elite},
                         {"throughSelect/elite_gray_image", 142, 88, dimmed(elite)},
                         {"throughWin/window_bg", 40, 40, panel(0x2A1711, 0xE0A63C, 9, 0.97)},
                         {"throughWin/title_win", 300, 74, result("闯关成功", true)},
                         {"throughWin/continue_btn", 150, 60, button("继 续", Look::red, 27)},
                         {"throughFail/window_bg", 40, 40, panel(0x1E1B1A, 0x8A8078, 9, 0.97)},
                         {"throughFail/title_lose", 300, 74, result("闯关失败", false)},
                         {"throughFail/back_btn", 150, 60, button("返 回", Look::red, 27)},
                         {"throughEmbattleAlert/bg", 500, 360, windowFrame()},
                         {"throughEmbattle/windowBg", 370, 570, windowFrame()},
                         {"throughEmbattleAlert/title_alert", 180, 38, caption("导入阵容", 27)},
                         {"throughEmbattleAlert/btn_init", 150, 60, button("导 入", Look::red, 27)},
                         {"throughEmbattle/infoBg", 40, 40, panel(0x1E1511, bronze::mid, 7, 0.96)},
                         {"throughEmbattle/changeHeroBg", 40, 40, strip},
                         {"throughEmbattle/changeHeroBtn", 150, 50, handle},
                         {"throughEmbattle/hero_die", 100, 92, fallen},
                         {"throughRanking/ranking_title", 200, 44, caption("闯关排行", 30)},
                         {"throughRanking/banner_bg", 40, 34, ribbon(mix(Accent::gates, ink::black, 0.5), 0.95)},
                         {"throughRanking/getRewardBtn", 140, 54, button("领 取", Look::red, 24)}});
  return all;
}
