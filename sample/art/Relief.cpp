/*
 * Turns flat shapes into raised metal and sets things off from the ground by their shadows. A
 * blurred copy of the shape's alpha serves as a height map, and its slope picks the tone of each
 * covered pixel. Things to be lifted are drawn on a layer first, because the shadow is made from
 * that layer.
 */
#include "sample/art/Relief.h"

#include "sample/art/Noise.h"

namespace {
Colour shaded(const Metal& metal, double light) {
  const Colour steps[] = {metal.shade, metal.dark, metal.mid, metal.light, metal.shine};
  // A light of 0.52, that of flat metal before the grain, gives 2.08: mid with 8% of light mixed
  // in. Capping the step at 3 keeps step + 1 inside the table.
  const double at = std::clamp(light, 0.0, 1.0) * 4;
  const int step = std::min(3, static_cast<int>(at));
  return mix(steps[step], steps[step + 1], at - step);
}
}  // namespace

Canvas cast(const Canvas& shape, const Metal& metal, double bevel) {
  const int w = shape.width(), h = shape.height();
  Canvas height = shape, out = shape;
  height.blur(bevel);
  const auto at = [&](int x, int y) {
    return static_cast<double>(height.row(std::clamp(y, 0, h - 1))[std::clamp(x, 0, w - 1)] >> 24) / 255;
  };
  for (int y = 0; y < h; ++y) {
    uint32_t* line = out.row(y);
    for (int x = 0; x < w; ++x) {
      const uint32_t alpha = line[x] >> 24;
      if (!alpha) continue;
      // Alpha that grows rightwards or downwards marks a left or top edge, which becomes lighter.
      // A wider blur flattens the slope, hence the factor of bevel.
      const double slope =
          ((at(x + 1, y) - at(x - 1, y)) * 0.6 + (at(x, y + 1) - at(x, y - 1)) * 0.8) * std::max(1.0, bevel) * 0.85;
      const Colour c = shaded(metal, 0.52 + slope + (cloud(x * 0.12, y * 0.3, 2) - 0.5) * 0.12);
      // Cairo keeps colours multiplied by their alpha.
      const auto channel = [alpha](double v) { return static_cast<uint32_t>(v * alpha + 0.5); };
      line[x] = alpha << 24 | channel(c.r) << 16 | channel(c.g) << 8 | channel(c.b);
    }
  }
  return out;
}

void emboss(Canvas& to, const Metal& metal, double bevel, const std::function<void(Canvas&)>& shape) {
  Canvas layer = to.blank();
  shape(layer);
  to.shadow(layer, 1, 1.5, 1.5, Colour(0x000000, 0.55)).put(cast(layer, metal, bevel));
}

Paint sheen(const Metal& m, double angle) {
  return {Paint::linear, {{0, m.light}, {0.3, m.mid}, {0.75, m.dark}, {1, m.shade}}, angle};
}

void lift(Canvas& to, const Place& place, double high, const std::function<void(Canvas&)>& thing) {
  Canvas layer = to.blank();
  layer.place(place, [&] { thing(layer); });
  to.shadow(layer, high / 2, high, high, Colour(0x000000, 0.55)).put(layer);
}
