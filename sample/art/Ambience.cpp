/*
 * Draws one moment of five small looping scenes: a banner, smoke, cranes, a boat and falling
 * petals. Nothing is kept between calls, so a picture depends on t and the canvas size alone. A
 * loop closes in one of two ways: movement follows wave, which has a period of 1, or a thing is
 * fully transparent at the moment it jumps back to its start.
 */
#include "sample/art/Ambience.h"

#include <numbers>

#include "sample/art/Noise.h"

namespace ambience {
namespace {
constexpr Colour line(0x241814, 0.8);
float wave(double t, double phase = 0) { return static_cast<float>(std::sin((t + phase) * 2 * std::numbers::pi)); }
}  // namespace

void banner(Canvas& c, double t) {
  const float h = static_cast<float>(c.height());
  c.lines({{3, h - 3}, {3, 3}}, false).stroke(line, 3).stroke(0xC89A58, 1.8);
  c.disc(3, 2.5, 2.2).fill(0xF0C468);
  std::vector<Point> edge;
  // The swing grows with i, from 0 at the pole to 3 at the free end, and the lag of 0.16 a step
  // sends the wave outwards. The second loop returns along the lower edge to close the shape.
  for (int i = 0; i <= 6; ++i) edge.push_back({4 + i * 4.4f, 6 + wave(t, -i * 0.16) * 0.5f * i});
  for (int i = 6; i >= 0; --i) edge.push_back({4 + i * 4.4f - (i == 6 ? 3.f : 0), 24 + wave(t, -i * 0.16) * 0.6f * i});
  // Moves between 0.2 and 0.8, which keeps the stops below in rising order: 0.02 at the least for
  // the second, 1 at the most for the fourth.
  const double ripple = 0.5 + 0.3 * wave(t);
  c.lines(edge)
      .fill(across(
          {{0, 0xD8553C}, {ripple - 0.18, 0xC8392B}, {ripple, 0x8E2016}, {std::min(1.0, ripple + 0.2), 0xD8553C}, {1, 0xB02E20}}))
      .stroke(line, 0.9);
  // The lag of 0.4 is that of the cloth at x = 15, so the sign rides with the fold beneath it.
  c.text("汉", Font::title, 13, 16, 15.5 + wave(t, -0.4) * 1.4).fill(0xFFE9A8);
}

void smoke(Canvas& c, double t) {
  const double w = c.width(), h = c.height();
  for (int i = 0; i < 6; ++i) {
    // Six puffs, a sixth of a loop apart. Strength is 0 at both ends of a life, which hides the
    // jump from the top back to the bottom.
    const double life = std::fmod(t + i / 6.0, 1), strength = std::sin(life * std::numbers::pi) * 0.5;
    c.disc(w * 0.3 + life * w * 0.42 + wave(life, i * 0.3) * 2, h - 5 - life * (h - 16), 3 + life * 7)
        .fill(round(Colour(0xFFF8EC, strength), Colour(0xFFF8EC, 0)));
  }
}

void cranes(Canvas& c, double t) {  // three of them cross the picture, fading in and out
  // Zero at t = 0 and t = 1, so the flock can return to the left unseen.
  const double w = c.width(), h = c.height(), seen = std::sin(t * std::numbers::pi);
  for (const auto& [lag, low, size] : {std::tuple{0.0, 0.3, 1.0}, {26.0, 0.52, 0.85}, {50.0, 0.26, 0.75}}) {
    // Three whole beats in a loop; a broken number would make the wings jump at the seam.
    const float beat = wave(t * 3, lag * 0.013) * 6;
    c.place({.x = w * 0.3 + t * w * 0.64 - lag, .y = h * low + 16 - t * 10, .scale = size}, [&] {
      const Colour white(0xFFFFFF, seen), black(0x2A2A30, seen);
      for (const float side : {-1.f, 1.f}) {
        c.brush({{0, 0}, {-3, side * 4 - beat * 0.6f}, {-8, side * 9 - beat * 1.4f}}, 4, white, 0.9)
            .brush({{-5, side * 7 - beat}, {-8, side * 10 - beat * 1.5f}}, 2, black, 0.8);
      }
      c.brush({{-8, 1}, {0, 0}, {11, -1}}, 3.4, white, 0.4, 0.3).disc(11, -1, 1.2).fill(Colour(0xD8392B, seen));
      c.lines({{-8, 1}, {-14, 2}}, false).stroke(black, 0.9);
    });
  }
}

void boat(Canvas& c, double t) {
  // One value drives both rise and tilt, so the boat heels in time with the water.
  const double sway = wave(t);
  c.place({.x = c.width() / 2.0, .y = c.height() - 12.0 + sway * 0.7, .turn = sway * 1.6}, [&] {
    c.brush({{-24, 6}, {0, 9}, {25, 5}}, 4, Colour(0xFFFFFF, 0.4), 0.2, 0.2);
    c.curve({{-22, -4}, {-14, 1}, {12, 1}, {23, -6}, {15, 6}, {-13, 6}}).fill(down(0xC08A50, 0x6A3E22)).stroke(line, 1.1);
    c.curve({{-9, 0}, {-8, -11}, {0, -14}, {7, -11}, {8, 0}})
        .fill(Paint(Paint::linear, {{0, 0xF0D898}, {1, 0x9A7240}}, 30))
        .stroke(line, 1.1);
    for (const float x : {-4.f, 0.f, 4.f}) c.lines({{x, -12.6f}, {x * 1.2f, 0}}, false).stroke(Colour(0x6A4A2A, 0.5), 0.8);
    c.lines({{16, -22}, {21, 9}}, false).stroke(0x8A6A3A, 1.3);
    c.curve({{11, -3}, {12, -11}, {16, -11}, {17, -3}}).fill(0x4A7A8A).stroke(line, 0.9);
    c.disc(14, -14, 2.8).fill(0xF2C8A0).curve({{9, -14.6f}, {14, -19}, {19, -14.6f}}).fill(0xE8CC88).stroke(line, 0.8);
  });
}

void petals(Canvas& c, double t) {
  // Made anew with the same seed for each picture, so a petal gets the same start, column and
  // angle in every frame. Dice that lived on between calls would scatter them afresh each time.
  Dice dice(5);
  for (int i = 0; i < 9; ++i) {
    // A petal turns by 300 degrees in its life, not a full circle, but it is transparent when the
    // angle jumps.
    const double life = std::fmod(t + dice.unit(), 1), from = dice.between(0.35, 0.95);
    c.oval(c.width() * from - life * 22 + wave(life, i * 0.2) * 4, 4 + life * (c.height() - 8), 2, 1.3,
           dice.between(0, 360) + life * 300)
        .fill(Colour(i % 2 ? 0xFFC4D0 : 0xFF9CB4, std::sin(life * std::numbers::pi)));
  }
}
}  // namespace ambience
