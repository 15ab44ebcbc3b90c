/*
 * Paints landscapes straight onto a canvas, from sky and mountains to walls, beacons, banners and
 * rocks. Sky, mountains and mist compute each pixel from noise and blend it in, while the built
 * things are outlines filled with paint. A Ridge gives the height of its line at any x, which both
 * the mountains and the wall ask for, so a wall given the same ridge follows its crest. Nothing
 * here sorts by distance: the caller draws far things first.
 */
#include "sample/art/Scenery.h"

#include "sample/art/Noise.h"

namespace {
// The colour's own alpha is not used; the caller passes the strength. The pixel's alpha moves
// towards full along with the colour: 100 at a strength of 0.5 becomes 178.
void blend(uint32_t& pixel, const Colour& c, double alpha) {
  const auto channel = [&](int shift, double value) {
    const double old = pixel >> shift & 255;
    return static_cast<uint32_t>(std::clamp(old + (value * 255 - old) * alpha + 0.5, 0.0, 255.0)) << shift;
  };
  pixel = channel(24, 1) | channel(16, c.r) | channel(8, c.g) | channel(0, c.b);
}

template <class Shade>
void everyPixel(Canvas& to, int top, int bottom, Shade shade) {
  // The band is cut to the picture, so callers may pass rows above or below it.
  for (int y = std::max(0, top); y < std::min(to.height(), bottom); ++y) {
    uint32_t* line = to.row(y);
    for (int x = 0; x < to.width(); ++x) shade(x, y, line[x]);
  }
}
}  // namespace

double Ridge::height(double x) const {
  const double broad = cloud(x / width, seed * 3.7, 2, seed), fine = cloud(x / width * 4, seed * 1.3, 4, seed + 9);
  // A peak stands where the broad noise passes 0.5: there this is 1, at 0.2 it is 0.31, and near 0
  // or 1 it drops below zero and is cut off in the next line.
  const double peak = 1 - std::abs(2 * broad - 1) * 1.15;
  // Rows count downwards, so rising means subtracting. The fine noise can push the line a little
  // below the base.
  return base - rise * (std::max(0.0, peak) * 0.82 + (fine - 0.5) * 0.36);
}

void sky(Canvas& to, const Colour& zenith, const Colour& middle, const Colour& horizon, double horizonY) {
  everyPixel(to, 0, to.height(), [&](int x, int y, uint32_t& pixel) {
    const double t = y / horizonY, veil = cloud(x / 260.0, y / 60.0, 4, 21) - 0.5;
    // With the horizon at 200, row 50 gives t = 0.25 and lies halfway between zenith and middle;
    // from row 100 on the middle passes into the horizon colour.
    Colour c = t < 0.5 ? mix(zenith, middle, smooth(0, 1, t * 2)) : mix(middle, horizon, smooth(0, 1, t * 2 - 1));
    // Only the upper half of the noise shows, as negative veils are clamped to 0. They are weakest
    // at the top of the sky.
    c = mix(c, horizon, std::clamp(veil * 0.7 * std::min(1.0, t + 0.2), 0.0, 1.0));
    blend(pixel, c, 1);
  });
}

void light(Canvas& to, double x, double y, double radius, const Colour& colour, double strength) {
  Paint paint(Paint::radial, {{0, colour.alpha(strength)},
                              {0.25, colour.alpha(strength * 0.5)},
                              {0.55, colour.alpha(strength * 0.14)},
                              {1, colour.alpha(0)}});
  Canvas layer = to.blank();
  layer.disc(x, y, radius).fill(paint);
  // SCREEN can only brighten, so the glow never darkens what it lies on.
  to.put(layer, 1, CAIRO_OPERATOR_SCREEN);
}

void moon(Canvas& to, double x, double y, double radius, const Colour& colour) {
  // The glow goes first, so that the disc lies on top of it.
  light(to, x, y, radius * 3.2, colour, 0.5);
  Canvas disc = to.blank();
  disc.disc(x, y, radius)
      .fill(Paint(Paint::radial, {{0, colour}, {0.8, mix(colour, silk::sand, 0.25)}, {1, mix(colour, silk::sand, 0.5)}}));
  disc.grain(0.10, 3.2 / radius, 3.2 / radius, 5);
  to.put(disc, 0.95);
}

void mountains(Canvas& to, const Ridge& r) {
  std::vector<double> line(to.width());
  double highest = to.height();
  // The line is stored while its topmost row is sought, because the slope below needs neighbours
  // on both sides.
  for (int x = 0; x < to.width(); ++x) highest = std::min(highest, line[x] = r.height(x));
  everyPixel(to, static_cast<int>(highest) - 1, to.height(), [&](int x, int y, uint32_t& pixel) {
    const double depth = y + 0.5 - line[x];
    if (depth <= -0.5) return;
    // The slope is taken over 18 pixels, fewer at the borders, which keeps the fine noise from
    // making it flicker.
    const int left = std::max(0, x - 9), right = std::min(to.width() - 1, x + 9);
    const double slope = (line[right] - line[left]) / (right - left);  // falling to the right lies in shadow
    const double strokes =
        cloud((x + slope * depth * 0.5) / 9.0, depth / 60.0, 3, r.seed + 40) - 0.5;  // the dry brush down the rock
    // Both terms fade with depth, the light of the slope about twice as fast as the brush strokes.
    const double shade =
        strokes * 0.55 * std::exp(-depth / r.fade) - std::clamp(slope, -1.0, 1.0) * 0.42 * std::exp(-depth / (r.fade * 0.45));
    Colour c = shade > 0 ? mix(r.colour, r.mist, std::min(0.6, shade)) : mix(r.colour, ink::black, std::min(0.5, -shade));
    c = mix(c, r.mist, smooth(0, r.fade, depth) * 0.96);
    // This softens the crest: with the line at 100.3, row 100 has a depth of 0.2 and is covered by
    // 0.7.
    blend(pixel, c, std::min(1.0, depth + 0.5));
  });
}

void drift(Canvas& to, double y, double height, const Colour& colour, uint32_t seed) {
  everyPixel(to, static_cast<int>(y - height), static_cast<int>(y + height), [&](int x, int py, uint32_t& pixel) {
    // The bank is densest on its middle row and ends at height above and below it.
    const double across = 1 - std::abs(py - y) / height, shape = cloud(x / 190.0, py / 26.0, 4, seed);
    blend(pixel, colour, colour.a * smooth(0, 1, across) * smooth(0.32, 0.72, shape));
  });
}

void flame(Canvas& to, double x, double foot, double size, uint32_t seed, double halo) {
  Dice dice(seed);
  light(to, x, foot - size * 0.5, size * halo, glow::fire, 0.85);
  // Each tongue throws the dice once for its lean, always to the right. The calls go from the
  // widest and darkest to the smallest and brightest, each painted over the last.
  const auto tongue = [&](double height, double width, const Colour& low, const Colour& high) {
    const float lean = static_cast<float>(dice.between(0.05, 0.3) * size), w = static_cast<float>(width * size),
                h = static_cast<float>(height * size);
    const float px = static_cast<float>(x), py = static_cast<float>(foot);
    to.curve({{px - w, py - h * 0.12f},
              {px - w * 0.8f, py - h * 0.42f},
              {px - w * 0.1f + lean * 0.3f, py - h * 0.7f},
              {px + lean, py - h},
              {px + w * 0.5f, py - h * 0.6f},
              {px + w, py - h * 0.3f},
              {px + w * 0.7f, py},
              {px - w * 0.6f, py}})
        .fill(down(high, low));
  };
  tongue(1.25, 0.44, glow::ember, Colour(0xE2451E, 0.2));
  tongue(0.95, 0.32, 0xFF9A2E, Colour(0xFF7A1E, 0.6));
  tongue(0.6, 0.2, 0xFFF2B0, Colour(0xFFC850, 0.8));
  for (int i = 0; i < 9; ++i)
    to.disc(x + dice.between(-0.7, 1.4) * size, foot - dice.between(0.9, 2.6) * size, dice.between(0.012, 0.04) * size + 0.3)
        .fill(Colour(0xFFC070, dice.between(0.3, 0.9)));
}

void beacon(Canvas& to, double x, double foot, double s, const Colour& stone, bool lit) {
  // Measures are in units of s and count upwards from the foot.
  const auto at = [&](double px, double py) { return Point{static_cast<float>(x + px * s), static_cast<float>(foot - py * s)}; };
  const Paint face = across({{0, mix(stone, silk::sand, 0.18)}, {0.45, stone}, {1, mix(stone, ink::black, 0.55)}});
  to.lines({at(-0.36, -0.1), at(-0.27, 1), at(0.27, 1), at(0.36, -0.1)}).fill(face);
  to.lines({at(-0.34, 0.98), at(-0.34, 1.22), at(-0.2, 1.22), at(-0.2, 1.12), at(-0.07, 1.12), at(-0.07, 1.22), at(0.07, 1.22),
            at(0.07, 1.12), at(0.2, 1.12), at(0.2, 1.22), at(0.34, 1.22), at(0.34, 0.98)})
      .fill(face);
  to.box(x - 0.05 * s, foot - 0.75 * s, 0.1 * s, 0.18 * s, 0.05 * s).fill(lit ? Colour(0xFFB050) : mix(stone, ink::black, 0.7));
  // The fire starts at 1.14, between the battlements, which reach from 1.12 to 1.22, and is drawn
  // last so that it stands before them.
  if (lit) flame(to, x, foot - 1.14 * s, s * 0.62, static_cast<uint32_t>(x * 7));
}

void wall(Canvas& to, const Ridge& along, double from, double until, double size, const Colour& stone) {
  std::vector<Point> top, low;
  for (double x = from; x <= until; x += 2) {
    const float y = static_cast<float>(along.height(x));
    // Merlons and gaps are each 0.3 of the size wide: at size 20, x from 0 to 4 is a gap and from
    // 6 to 10 a merlon.
    const bool merlon = static_cast<int>(x / (size * 0.3)) % 2;
    top.push_back({static_cast<float>(x), y - static_cast<float>(size * (merlon ? 0.42 : 0.3))});
    low.push_back({static_cast<float>(x), y + static_cast<float>(size * 0.25)});
  }
  // The lower edge is added backwards so that the two lines close into one ring.
  top.insert(top.end(), low.rbegin(), low.rend());
  to.lines(top).fill(down(mix(stone, silk::sand, 0.15), stone));
}

void banner(Canvas& to, double x, double foot, double s, const std::string& sign, const Colour& cloth, double wind,
            uint32_t seed) {
  const auto at = [&](double px, double py) { return Point{static_cast<float>(x + px * s), static_cast<float>(foot - py * s)}; };
  to.lines({at(0, 0), at(0.01, 1)}, false).stroke(mix(cloth, ink::black, 0.7), std::max(1.2, s * 0.018));
  to.lines({at(-0.02, 1), at(0.01, 1.07), at(0.04, 1)}).fill(mix(cloth, ink::black, 0.4));
  // The cloth is one ring: along the top, down the free end, back along the bottom. A negative
  // wind lets it fly to the left.
  std::vector<Point> edge;
  for (int i = 0; i <= 10; ++i) edge.push_back(at(0.02 + i * 0.042 * wind, 0.96 + 0.018 * std::sin(i * 0.9 + seed)));
  // Each third point is drawn in by 0.045, which frays the free end.
  for (int i = 0; i <= 12; ++i)
    edge.push_back(at((0.44 + 0.03 * std::sin(i * 1.1 + seed) - (i % 3 == 2 ? 0.045 : 0)) * wind, 0.94 - i * 0.042));
  for (int i = 10; i >= 0; --i) edge.push_back(at(0.02 + i * 0.042 * wind, 0.42 + 0.02 * std::sin(i * 0.9 + seed + 1)));
  to.lines(edge).fill(Paint(Paint::linear,
                            {{0, cloth},
                             {0.3, mix(cloth, ink::black, 0.28)},
                             {0.55, mix(cloth, silk::sand, 0.08)},
                             {0.8, mix(cloth, ink::black, 0.35)},
                             {1, cloth}},
                            8));
  if (!sign.empty()) to.text(sign, Font::brush, s * 0.3, x + 0.23 * wind * s, foot - 0.7 * s).fill(mix(silk::cream, cloth, 0.15));
}

void rock(Canvas& to, std::span<const Point> outline, const Colour& lit, const Colour& dark, uint32_t seed) {
  Dice dice(seed);
  to.curve(outline).fill(down(lit, dark));
  // Strokes start near the outline and may run past it; the clip keeps them on the rock. The
  // outline must not be empty, since points are picked from it by dice. One stroke in three is
  // light.
  to.curve(outline).clipped([&] {
    for (int i = 0; i < 90; ++i) {
      const Point from = outline[dice.below(static_cast<int>(outline.size()))];
      const float x = from.x + static_cast<float>(dice.between(-70, 70)), y = from.y + static_cast<float>(dice.between(-4, 60)),
                  length = static_cast<float>(dice.between(14, 70));
      const float lean = static_cast<float>(dice.between(-0.35, 0.35)) * length;
      to.brush({{x, y}, {x + lean * 0.6f, y + length * 0.5f}, {x + lean, y + length}}, dice.between(2, 9),
               i % 3 ? dark.alpha(0.5) : mix(lit, silk::sand, 0.25).alpha(0.22));
    }
  });
}

void vignette(Canvas& to, double strength) {
  const double w = to.width(), h = to.height();
  // The middle stays clear up to 0.6 of the gradient; the darkness gathers beyond it.
  to.box(0, 0, w, h)
      .fill(Paint(Paint::radial,
                  {{0, Colour(0, 0)}, {0.6, Colour(0, 0)}, {0.85, Colour(0, strength * 0.35)}, {1, Colour(0, strength)}}));
}
