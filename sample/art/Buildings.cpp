/*
 * Builds houses out of flat shapes, each sized as a share of the width or height it is given, so
 * that one drawing serves at any scale. cityGate is the largest: it lays a stone wall and its
 * doorway, then stacks storeys and roofs upwards, each new piece hiding the joint with the one
 * below. The drawing order therefore matters as much as the measures.
 */
#include "sample/art/Buildings.h"

#include "sample/art/Scenery.h"

void roof(Canvas& to, double x, double y, double width, double height, const Colour& tiles) {
  // Across runs from -1 to 1 over the width at the eaves, up from 0 at the foot to 1 at the ridge.
  const auto at = [&](double across, double up) {
    return Point{static_cast<float>(x + across * width / 2), static_cast<float>(y - up * height)};
  };
  std::vector<Point> outline;
  for (int i = 0; i <= 8; ++i) {  // the slope hangs through, the eaves turn up
    const double t = i / 8.0;
    // Halfway, t 0.5, the point is at -0.85 across and 0.4 up, while a straight slope would be at
    // 0.6. The right slope mirrors this from the ridge down, so the outline runs round in one
    // direction.
    outline.push_back(at(-1.08 + 0.46 * t, 0.2 + 0.8 * t * t));
  }
  for (int i = 8; i >= 0; --i) outline.push_back(at(1.08 - 0.46 * i / 8.0, 0.2 + 0.8 * (i / 8.0) * (i / 8.0)));
  for (int i = 0; i <= 12; ++i) {
    const double t = 1 - i / 6.0;
    // The lower edge goes back from right to left. The fourth power keeps it almost flat in the
    // middle and lifts it only near the corners, to 0.14.
    outline.push_back(at(t * 1.04, 0.14 * t * t * t * t));
  }
  to.lines(outline).fill(down(mix(tiles, silk::white, 0.22), tiles, mix(tiles, ink::black, 0.45)));
  // The outline is set up again because clipping uses up the path; the stroke after it needs it a
  // third time.
  to.lines(outline).clipped([&] {
    const int rows = std::max(6, static_cast<int>(width / 9));
    for (int i = -rows; i <= rows; ++i) {
      // The tile lines fan out from 0.6 at the ridge to 1.06 at the eaves. A width of 200 gives
      // rows 22 and thus 45 lines; small roofs keep at least 13.
      const double t = static_cast<double>(i) / rows;
      to.lines({at(t * 0.6, 1), at(t * 0.78, 0.45), at(t * 1.06, 0)}, false)
          .stroke(mix(tiles, ink::black, 0.55).alpha(0.6), std::max(0.8, width / 160));
    }
  });
  to.lines(outline).stroke(mix(tiles, ink::black, 0.7), std::max(1.0, width / 150));
  to.box(x - width * 0.32, y - height * 1.06, width * 0.64, height * 0.12, 2)
      .fill(mix(tiles, silk::white, 0.12))
      .stroke(mix(tiles, ink::black, 0.7), 1);
  for (const double side : {-1.0, 1.0})
    to.brush({at(side * 0.6, 0.98), at(side * 0.66, 1.14), at(side * 0.58, 1.3)}, height * 0.12, mix(tiles, bronze::mid, 0.5), 1,
             0.2);
}

void lantern(Canvas& to, double x, double y, double s) {
  // The glow goes under everything, and the body then hides the middle of the cord, so that it
  // seems to enter above and leave below.
  light(to, x, y, s * 3.2, glow::fire, 0.7);
  to.lines({{static_cast<float>(x), static_cast<float>(y - s * 1.3)}, {static_cast<float>(x), static_cast<float>(y + s * 1.5)}},
           false)
      .stroke(0x3A1A10, s * 0.1);
  to.oval(x, y, s * 0.62, s * 0.72).fill(Paint(Paint::radial, {{0, 0xFFE9A0}, {0.5, 0xF4703A}, {1, 0xA3281A}}));
  for (const double side : {-0.72, 0.72}) to.box(x - s * 0.3, y + side * s - s * 0.07, s * 0.6, s * 0.14).fill(bronze::mid);
}

namespace {
void storey(Canvas& to, double x, double foot, double width, double height, const Timber& t) {
  to.box(x - width / 2, foot - height, width, height).fill(down(mix(t.posts, ink::black, 0.55), t.posts));
  const int bays = 5;
  for (int i = 0; i < bays; ++i) {
    const double w = width / bays, left = x - width / 2 + i * w;
    to.box(left + w * 0.14, foot - height * 0.82, w * 0.72, height * 0.62)
        .fill(Paint(Paint::linear, {{0, 0xFFD890}, {1, 0xD8742C}}));
    for (int bar = 1; bar < 4; ++bar)
      to.box(left + w * (0.14 + 0.18 * bar) - 0.6, foot - height * 0.82, 1.2, height * 0.62).fill(mix(t.posts, ink::black, 0.5));
    to.box(left + w * 0.14, foot - height * 0.52, w * 0.72, 1.2).fill(mix(t.posts, ink::black, 0.5));
  }
  // One post more than there are bays, each centred on a border between bays. The rail drawn next
  // is wider than the storey and covers their feet.
  for (int i = 0; i <= bays; ++i)
    to.box(x - width / 2 + i * width / bays - width * 0.011, foot - height, width * 0.022, height).fill(t.posts);
  to.box(x - width * 0.53, foot - height * 0.16, width * 1.06, height * 0.16)
      .fill(mix(t.posts, ink::black, 0.35))
      .stroke(bronze::dark, 0.8);
}
}  // namespace

void cityGate(Canvas& to, double x, double foot, double w, const Timber& t) {
  const double wallHeight = w * 0.36, top = foot - wallHeight;
  const auto at = [&](double px, double py) { return Point{static_cast<float>(x + px * w), static_cast<float>(foot - py * w)}; };
  to.lines({at(-0.56, 0), at(-0.5, 0.36), at(0.5, 0.36), at(0.56, 0)})
      .fill(Paint(Paint::linear, {{0, mix(t.stone, silk::sand, 0.2)}, {0.5, t.stone}, {1, mix(t.stone, ink::black, 0.45)}}, 60));
  // The clip lets courses and joints run past the slanting sides. Joints are 2.2 courses apart,
  // and odd rows shift by half a stone.
  to.lines({at(-0.56, 0), at(-0.5, 0.36), at(0.5, 0.36), at(0.56, 0)}).clipped([&] {
    const double course = w * 0.024;
    for (int row = 0; row * course < wallHeight; ++row) {
      to.box(x - w, top + row * course, 2 * w, 1).fill(Colour(0x000000, 0.22));
      for (int i = -14; i < 14; ++i)
        to.box(x + (i + (row % 2) * 0.5) * course * 2.2, top + row * course, 1, course).fill(Colour(0x000000, 0.18));
    }
  });
  for (int i = 0; i < 17; ++i)
    to.box(x - w * 0.505 + i * w * 0.0606, top - w * 0.045, w * 0.04, w * 0.055)
        .fill(slanted(mix(t.stone, silk::sand, 0.22), mix(t.stone, ink::black, 0.3)));
  const double arch = w * 0.1;
  // A radius of half the width makes the top a half circle. The box goes on below foot, which
  // keeps its lower rounding out of the doorway.
  to.box(x - arch - w * 0.02, foot - w * 0.25, 2 * arch + w * 0.04, w * 0.4, arch + w * 0.02).fill(mix(t.stone, silk::sand, 0.3));
  to.box(x - arch, foot - w * 0.23, 2 * arch, w * 0.4, arch).fill(0x1A0E0A);
  to.box(x - arch * 0.92, foot - w * 0.22, arch * 1.84, w * 0.4, arch * 0.92)
      .fill(Paint(Paint::linear, {{0, 0x7A2A1C}, {1, 0x3A120C}}));
  to.box(x - 0.8, foot - w * 0.22, 1.6, w * 0.22).fill(0x140806);
  for (int row = 0; row < 5; ++row)
    for (int i = -3; i <= 3; ++i)
      if (i)
        to.disc(x + (i - (i > 0 ? 0.4 : -0.4)) * arch * 0.27, foot - w * 0.155 + row * w * 0.034, w * 0.0052).fill(bronze::light);
  // Each piece overlaps the last: the lower storey is 0.12 w high, but its roof starts at 0.11,
  // and the upper storey stands at 0.195 inside that roof, whose ridge is at 0.22.
  storey(to, x, top, w * 0.66, w * 0.12, t);
  roof(to, x, top - w * 0.11, w * 0.86, w * 0.11, t.tiles);
  storey(to, x, top - w * 0.195, w * 0.46, w * 0.09, t);
  roof(to, x, top - w * 0.275, w * 0.64, w * 0.13, t.tiles);
  to.box(x - w * 0.055, top - w * 0.115 - w * 0.012, w * 0.11, w * 0.045, 2).fill(0x14203A).stroke(bronze::light, 1.2);
  to.text("洛阳", Font::title, w * 0.034, x, top - w * 0.105, w * 0.008).fill(silk::gold);
}
