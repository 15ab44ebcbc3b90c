/*
 * Paints a torchlit rock wall with clefts in it, a moonlit valley behind and sand in front. The
 * valley is drawn first; wall() and ground() then work out a colour for each pixel and blend it
 * over what is there, so the valley stays in sight only where the wall leaves a hole. fromCleft()
 * shapes those holes, stone() gives the rock its tilt and cracks, warmth() and lit() its light.
 * Tracks, stones, rope and torches go on top. Rock, light and shore all reckon from the same pitch
 * and middle, so they move together.
 */
#include "sample/art/Gorge.h"

#include <numbers>

#include "sample/art/Gear.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

namespace {
// Cleft n is centred on middle + n * pitch: 68.5, 208.1, 347.7 and so on to 766.5 for the sixth.
// The loose stones and the rope in cave() have fixed places and do not follow a change here.
constexpr double pitch = 139.6, middle = 68.5;  // of the clefts, as the window places who stands in them
constexpr double foot = 284;                    // of the wall
constexpr int torches = 5;

// In pixels, with y growing downwards as on the canvas; a * b is the dot product, which makes
// *this * *this the squared length.
struct Space {
  double x, y, z;  // z towards who looks
  friend Space operator-(Space a, Space b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
  friend double operator*(Space a, Space b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
  double length() const { return std::sqrt(*this * *this); }
};

// Halfway between two clefts, at 138.3, 277.9 and so on; those with an odd number hang 14 lower.
// The light, the shore and between() are tied to these places too.
Point torchAt(int i) { return {static_cast<float>(middle + (i + 0.5) * pitch), 146.f + i % 2 * 14}; }

// x and y mark the top of the shaft. warmth() sets its light 12 above the same y, so flame and
// glow have to be moved together.
void torch(Canvas& c, double x, double y, uint32_t seed) {
  c.lines({{static_cast<float>(x - 2.5), static_cast<float>(y)},
           {static_cast<float>(x + 2.5), static_cast<float>(y)},
           {static_cast<float>(x + 1.6), static_cast<float>(y + 44)},
           {static_cast<float>(x - 1.6), static_cast<float>(y + 44)}})
      .fill(across({{0, 0x9A6A3E}, {1, 0x3A2212}}))
      .stroke(gear::outline, 1.4);
  c.box(x - 7, y - 2, 14, 8, 2).fill(sheen(bronzeMetal)).stroke(gear::outline, 1.4);
  flame(c, x, y, 24, seed, 4);
}

// The moonlit valley beyond the rock, with its river.
void valley(Canvas& c) {
  const double w = c.width(), horizon = 176;
  sky(c, 0x16384A, 0x4E8688, 0xC4E0CC, horizon);
  moon(c, 348, 90, 13, 0xF4FFF0);
  mountains(c, {132, 60, 120, 0x5C8C90, 0xB4D4C4, 60, 31});
  mountains(c, {172, 44, 90, 0x3A6A6C, 0x8CB8AC, 60, 8});
  c.box(0, 186, w, 120).fill(down(0x4E8478, 0x16302E));
  // The two banks are gathered from left to right; the near one is then added backwards, so that
  // the outline runs around the river instead of crossing it. Its width swings between 8 and 22.
  std::vector<Point> far, near;
  for (float x = -20; x <= w + 20; x += 20) {
    const float y = 214 + 12 * std::sin(x / 62.f);
    far.push_back({x, y}), near.push_back({x, y + 15 + 7 * std::sin(x / 31.f + 1)});
  }
  far.insert(far.end(), near.rbegin(), near.rend());
  c.curve(far).fill(across({{0, 0x6AA8A8}, {0.62, 0xF0FFF0}, {1, 0x5A98A0}}));
  Dice dice(9);
  // y grows with i, so nearer and larger trees cover the farther ones. The jump from about 206 to
  // 237 at i = 50 keeps a strip free for the river.
  for (int i = 0; i < 110; ++i) {
    const double deep = i / 110.0, size = 16 + deep * 44;
    const double y = i < 50 ? 190 + deep * 36 : 238 + (deep - 0.46) * 90;
    const Point at{static_cast<float>(dice.between(0, w)), static_cast<float>(y)};
    const Paint needles = down(mix(0x5A9088, 0x265450, deep), mix(0x2E5E5C, 0x0A1E20, deep));
    // Three tiers, each narrower and 0.26 of the size higher; the last tip is at 0.52 + 0.48,
    // exactly one size above the foot.
    for (int tier = 0; tier < 3; ++tier) {
      const auto low = static_cast<float>(at.y - size * 0.26 * tier), half = static_cast<float>(size * (0.25 - 0.06 * tier));
      const auto high = static_cast<float>(size * 0.48);
      c.lines({{at.x - half, low}, {at.x, low - high}, {at.x + half, low}, {at.x, low - high * 0.16f}}).fill(needles);
    }
  }
  drift(c, 196, 34, Colour(0xD8F0E0, 0.55), 5);
  c.box(0, 216, w, 72).fill(down(Colour(0x0A1A1C, 0), Colour(0x0A1A1C, 0.9)));  // who waits there has no feet
}

// How far a place of the wall lies from the open air of this cleft; each is broken in its own way.
double fromCleft(int place, double x, double y) {
  // The result is negative in the opening, zero on its edge and positive in the rock; wall()
  // relies on that sign. Each cleft starts as a point at top, shifted sideways by lean, and has
  // its full half width only at the foot.
  constexpr struct {
    double top, wide, lean, swell;  // where its width is reached early, it is an arch, late, a crack
  } clefts[] = {{58, 51, 10, 0.42}, {34, 46, -16, 0.7},  {72, 53, -4, 0.3},
                {44, 49, 18, 0.62}, {62, 52, -12, 0.36}, {30, 45, 6, 0.8}};
  // Only the shape is clamped, not the position below: places -1 and 6 borrow the first and last
  // shape but lie beyond their neighbours, so the rock at both margins has a cleft to measure
  // from.
  const auto& is = clefts[std::clamp(place, 0, 5)];
  const double broken = (cloud(x / 60, y / 26, 4, 90) - 0.5) * 30;
  const auto aside = [&](double at) {  // of its edge, at this height
    const double down = std::clamp((at - is.top) / (foot - is.top), 0.0, 1.0);
    // Halfway down, a half width of 51 with swell 0.42 has already reached 38, while 45 with 0.8
    // has only 26. The ragged part fades in from the tip, where it would otherwise tear the point
    // open.
    return std::abs(x - middle - place * pitch - is.lean * (1 - down) * (1 - down)) - is.wide * std::pow(down, is.swell) +
           broken * smooth(0, 0.12, down);
  };
  double nearest = y < is.top ? std::hypot(aside(is.top), is.top - y) : aside(y);
  // aside() measures only sideways, which is too far for rock just above a flat arch. So the edge
  // is also tried 4 to 16 pixels further down, and the shortest way counts; it is at least 4, so
  // rock never turns into opening here.
  for (double below = 4; below <= 16 && nearest > 0 && y < is.top + 30; below += 4)  // an arch is nearer from above
    if (y + below > is.top) nearest = std::min(nearest, std::hypot(std::max(0.0, aside(y + below)), below));
  return nearest;
}
double fromCleft(double x, double y) {
  // Picks the two clefts on either side of x: 300 / 139.6 rounds to 2, which leaves places 1 and
  // 2, centred on 208.1 and 347.7.
  const int right = static_cast<int>(std::lround(x / pitch));
  return std::min(fromCleft(right - 1, x, y), fromCleft(right, x, y));
}

// Broken stone is planes that lean this way and that, with a crack between them.
struct Plane {
  double x, y, crack;
};
// Every cell of a grid holds one scattered point, and a place belongs to the nearest, whose tilt
// it takes. crack is how much farther the second nearest is: zero on the border between two
// planes, growing inwards.
Plane hewn(double x, double y, uint32_t seed) {
  const int column = static_cast<int>(std::floor(x)), row = static_cast<int>(std::floor(y));
  double nearest = 9, next = 9;
  Plane plane{};
  for (int cell = 0; cell < 9; ++cell) {
    const int i = column - 1 + cell % 3, j = row - 1 + cell / 3;
    const double off = std::hypot(i + lattice(i, j, seed) - x, j + lattice(i, j, seed + 1) - y);
    if (off >= nearest) {
      next = std::min(next, off);
      continue;
    }
    // The former nearest becomes the second before it is replaced; the other way round, crack
    // would be zero.
    next = nearest, nearest = off;
    plane.x = 2 * lattice(i, j, seed + 2) - 1, plane.y = 2 * lattice(i, j, seed + 3) - 1;
  }
  plane.crack = next - nearest;
  return plane;
}
Plane stone(double x, double y, double wide, double high, uint32_t seed) {
  const double bent = x + 14 * (cloud(x / 40, y / 40, 3, seed + 50) - 0.5),
               sunk = y + 20 * (cloud(x / 30, y / 50, 3, seed + 51) - 0.5);
  const Plane large = hewn(bent / wide, sunk / high, seed), small = hewn(bent / wide * 2.7, sunk / high * 2.3, seed + 9);
  // The tilt of a plane fades to nothing at its border, so the light does not jump from one plane
  // to the next.
  const double rough = cloud(x / 5, y / 9, 3, seed + 20) - 0.5, a = smooth(0, 0.25, large.crack), b = smooth(0, 0.3, small.crack);
  // Small cracks never fall below 0.1, where the darkening in wall() and ground() has all but
  // ended; only borders of large planes become dark lines.
  return {large.x * a * 0.75 + small.x * b * 0.45 + rough * 0.8, large.y * a * 0.75 + small.y * b * 0.45 + rough * 0.8,
          std::min(large.crack * 1.3, 0.1 + small.crack)};
}

// out is the way the surface faces, of any length but zero. The lights hang 30 in front of the
// wall, so the distance divided by cannot vanish there; a torch behind the surface adds nothing
// rather than taking light away.
double warmth(const Space& at, Space out) {
  const double size = out.length();
  double sum = 0;
  for (int i = 0; i < torches; ++i) {
    const Space to = Space{torchAt(i).x, torchAt(i).y - 12, 30} - at;
    const double far = to.length();
    sum += std::max(0.0, out * to / size / far) * 4200 / (far * far + 900);
  }
  return sum;
}

// Moonlight favours blue, fire red. The exponential bends bright sums towards 1 without reaching
// it: 1 gives 0.63, 2 gives 0.86, so no channel is cut off near a torch.
Colour lit(const Colour& stone, double cool, double warm) {
  const auto shine = [](double v) { return 1 - std::exp(-v); };
  Colour c;
  c.r = shine(stone.r * (0.62 * cool + 1.9 * warm)), c.g = shine(stone.g * (0.95 * cool + 1.05 * warm));
  c.b = shine(stone.b * (1.05 * cool + 0.42 * warm));
  return c;
}

// Blends into the pixel already there: a part of 0 keeps it, 1 replaces it. x and y must lie on
// the canvas.
void over(Canvas& c, int x, int y, const Colour& tone, double part) {
  c.row(y)[x] = packed(mix(Colour(c.row(y)[x] & 0xFFFFFF), tone, part));
}

void wall(Canvas& c) {
  for (int y = 0; y < std::min<double>(foot + 12, c.height()); ++y)
    for (int x = 0; x < c.width(); ++x) {
      const double off = fromCleft(x, y);
      // Here the valley stays untouched; up to +0.7 the last line of the loop blends rock over it,
      // half of each at exactly 0, for a smooth edge.
      if (off < -0.7) continue;
      const Plane plane = stone(x, y, 30, 46, 15);
      // Within 13 pixels of a cleft the rock is rounded towards it. Left of an opening the
      // distance shrinks to the right, ahead is negative and out turns right, into the opening.
      const double rim = 1 - smooth(0, 13, off), ahead = fromCleft(x + 2, y) - fromCleft(x - 2, y);
      const Space out{plane.x * 0.8 - rim * std::clamp(ahead, -2.5, 2.5) * 0.28, plane.y * 0.7, 1};
      const double cool = 0.5 * (0.5 + (-0.45 * out.x - 0.6 * out.y + 0.5) / out.length()) * (0.25 + 0.75 * smooth(-30, 120, y));
      Colour tone = lit(0xB8B4AC, std::max(0.04, cool), warmth({double(x), double(y), 0}, out));
      tone = mix(tone, 0x060C0F, 0.7 * (1 - smooth(0, 0.11, plane.crack)) * smooth(0.4, 0.62, cloud(x / 44.0, y / 44.0, 2, 19)));
      tone = mix(0xBCDCC8, tone, 0.45 + 0.55 * smooth(0, 2.6, off));
      over(c, x, y, tone, smooth(-0.7, 0.7, off));
    }
}

// 1 at a torch, 0 in the middle of a cleft.
double between(double x) { return 0.5 + 0.5 * std::cos((x - torchAt(0).x) / pitch * 2 * std::numbers::pi); }  // two clefts

// White names stand on the rock, dark times on the sand; between them one reaches into the other.
double shore(double x) {
  constexpr double reach[] = {14, -24, 13, -15, -26, 15, 12};
  // The reach changes from one torch to the next in the middle of a cleft, where between() is 0,
  // so the shore has no step. At the first torch it rises by 24, to about 321.
  const long gap = std::lround((x - torchAt(0).x) / pitch) + 1;
  return 345 + reach[std::clamp(gap, 0l, 6l)] * std::pow(between(x), 5) + 18 * (cloud(x / 52, 7, 3, 61) - 0.5);
}

// The floor, coming forward from the wall's foot.
void ground(Canvas& c) {
  constexpr double nearer = 2.1;
  for (int x = 0; x < c.width(); ++x) {
    const double begins = foot - 8 + 9 * cloud(x / 17.0, 1, 3, 4), sands = shore(x);
    for (int y = static_cast<int>(begins); y < c.height(); ++y) {
      // Perspective: at 120 below the foot the scale is 2, and slabs appear twice as wide as at
      // the wall.
      const double deep = (y - foot) * nearer, scale = 1 + (y - foot) / 120, across = (x - c.width() / 2.0) / scale;
      const Plane plane = stone(across, deep * 0.8 / scale, 46, 22, 71);
      const Space out{plane.x * 0.7, -1, plane.y * 0.7};
      // Rows above the foot would give a negative depth, a place behind the wall; they count as
      // lying at it.
      const double fire = warmth({double(x), foot, std::max(0.0, deep)}, out);
      Colour rock =
          lit(0x94A0A4, 0.2 + 0.12 * plane.x, 7 * fire * fire * (0.3 + 0.9 * between(x)) * (1 - 0.85 * smooth(286, 326, y)));
      rock = mix(rock, 0x05090B, 0.6 * (1 - smooth(0, 0.1, plane.crack)));
      rock = mix(rock, mix(0x7A6040, rock, 0.4), smooth(-26, 0, y - sands));  // the sand's light
      const double fine = cloud(x / 34.0, y / 4.0, 3, 44) - 0.5, grain = noise(x / 1.3, y / 1.1, 45) - 0.5;
      Colour sand = mix(0xF6E8C4, 0xD8BE8C, std::clamp(0.25 + fine * 0.8 + grain * 0.22, 0.0, 1.0));
      sand = mix(sand, 0x9A7C50, 0.7 * smooth(384, 404, y));
      const double beyond = y - sands + 9 * (cloud(x / 5.0, y / 3.0, 2, 46) - 0.5);
      // At its edge the sand takes the same brown that the rock beside it has been tinted with,
      // which hides the seam.
      sand = mix(0x7A6040, sand, smooth(-3, 12, beyond));
      const Colour tone = mix(rock, sand, smooth(-9, 3, beyond));
      over(c, x, y, tone, smooth(begins - 1, begins + 1.5, y));
    }
  }
}

// Lit from above, with a shadow towards who looks.
void boulder(Canvas& c, double x, double y, double size, const Colour& colour, uint32_t seed) {
  Dice dice(seed);
  std::vector<Point> rim;
  constexpr int corners = 9;
  for (int i = 0; i < corners; ++i) {
    // A corner strays at most a quarter of a step, 10 degrees, so the corners keep their order and
    // the rim does not cross itself.
    const double a = (i + dice.between(-0.25, 0.25)) / corners * 2 * std::numbers::pi, far = dice.between(0.82, 1.08);
    rim.push_back({static_cast<float>(std::cos(a) * far), static_cast<float>(std::sin(a) * far * 0.62)});
  }
  c.place({.x = x, .y = y, .scale = size}, [&] {
    c.oval(0.12, 0.34, 1.25, 0.5).fill(round(Colour(0x0C0806, 0.6), Colour(0x0C0806, 0)));
    c.lines(rim).fill(mix(colour, ink::black, 0.45));
    // The lit planes are larger than the stone and are cut to its rim; what they leave free below
    // stays dark.
    c.lines(rim).clipped([&] {
      c.lines({{-1.2f, -1}, {1.2f, -1}, {0.86f, -0.1f}, {0.1f, 0.14f}, {-0.5f, 0.02f}, {-1.2f, 0.2f}}).fill(colour);
      c.lines({{-0.9f, -1}, {0.7f, -1}, {0.4f, -0.34f}, {-0.3f, -0.2f}, {-0.9f, -0.3f}}).fill(mix(colour, silk::cream, 0.35));
    });
  });
}

// What the carts have pressed into the sand.
void tracks(Canvas& c) {
  for (const float y : {390.f, 397.f}) {
    std::vector<Point> rut;
    for (float x = -20; x < c.width() + 30; x += 30) rut.push_back({x, y + 3 * std::sin(x / 90) + 2 * std::sin(x / 37 + y)});
    c.curve(rut, false).stroke(Colour(0x8A6A3E, 0.5), 4.5);
    for (Point& p : rut) p.y += 2.4f;
    c.curve(rut, false).stroke(Colour(0xFFF6DA, 0.8), 1.6);
  }
}

// Laid in a coil, its end beside it.
void rope(Canvas& c, double x, double y) {
  // Strokes the path set just before it three times, each thinner, so a dark edge and a light
  // ridge remain.
  const auto strand = [&] { c.stroke(0x2A1A0E, 5).stroke(0x9A7444, 3.4).stroke(Colour(0xE0C48C, 0.7), 1.1); };
  c.oval(x + 2, y + 5, 21, 8).fill(Colour(0x1A100A, 0.4));
  c.curve({{float(x + 14), float(y + 2)},
           {float(x + 26), float(y + 5)},
           {float(x + 34), float(y + 1)},
           {float(x + 44), float(y + 4)}},
          false),
      strand();
  for (int i = 0; i < 4; ++i) c.oval(x + (i % 2), y + 2 - i * 3, 17 - i * 0.8, 6.4 - i * 0.3), strand();
}

void gravel(Canvas& c) {
  Dice dice(12);
  for (int i = 0; i < 900; ++i) {
    // Two throws added together gather the stones at the shore and thin them out to 24 pixels on
    // either side.
    const double x = dice.between(0, c.width()), off = dice.between(-1, 1) + dice.between(-1, 1), y = shore(x) + off * 12;
    const double size = dice.between(0.9, 2.6) * (dice.below(12) ? 1 : 1.8);
    // Keeps the lower sand free except within about 20 pixels of a torch's x. A skipped stone does
    // not throw for its colour, so a change here alters the stones after it as well.
    if (y > 355 && between(x) < 0.8) continue;  // a time stands there
    const double pale = smooth(-14, 16, y - shore(x));
    boulder(c, x, y, size, mix(mix(0x4A4038, 0xC0A880, pale), 0x6E6050, dice.unit() * 0.5), static_cast<uint32_t>(i));
  }
}
}  // namespace

void gorge::cave(Canvas& c) {
  // The order matters: the wall leaves holes onto the valley, and the ground covers the wall's
  // lowest rows, which reach 12 below the foot so that no gap opens.
  valley(c), wall(c), ground(c), tracks(c), gravel(c);
  uint32_t seed = 5;
  for (int i = 0; i < torches; ++i) {
    const Point at = torchAt(i);
    boulder(c, at.x - 19, foot + 4, 9, 0x6A5440, ++seed), boulder(c, at.x + 17, foot + 3, 6, 0x6A5440, ++seed);
    torch(c, at.x, at.y, static_cast<uint32_t>(i + 2));
  }
  constexpr struct {
    double x, y, size;
  } stones[] = {{134, 332, 12}, {152, 342, 7},  {273, 349, 12}, {289, 356, 7},  {553, 331, 11},
                {566, 342, 6},  {540, 343, 5},  {692, 349, 13}, {707, 357, 7},  {8, 398, 19},
                {38, 403, 12},  {418, 405, 12}, {440, 406, 8},  {826, 396, 19}, {798, 403, 11}};
  for (const auto& is : stones) boulder(c, is.x, is.y, is.size, mix(0x7C6C58, 0x5A4A3C, smooth(340, 390, is.y)), ++seed);
  rope(c, 412, 340);
}

void gorge::cleft(Canvas& c) {
  // Drawn at the full size of the cave, since the places of moon, clefts and torchlight are
  // reckoned for it.
  Canvas whole(835, 400);
  valley(whole), wall(whole), ground(whole);
  // Moves the third cleft, centred on 347.7, to the middle of the canvas; its tip at 72 comes to
  // lie at 22.
  c.put(whole, 1, CAIRO_OPERATOR_OVER, c.width() / 2.0 - middle - 2 * pitch, -50);
}
