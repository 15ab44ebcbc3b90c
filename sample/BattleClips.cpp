/*
 * Draws the frames of short battle animations: signs that loop on a unit and the gathering and
 * release of fury. Each drawing function gets a canvas and a time t and keeps nothing between
 * calls, so frames may be drawn in any order. add turns one such function into a numbered series
 * of pictures, each with its own t bound in. The looping functions use whole turns of sine or the
 * fraction from turned, so that t = 1 would look like t = 0 and the series closes.
 */
#include <numbers>

#include "sample/Catalogue.h"
#include "sample/art/Noise.h"

// Frame by frame: what loops on a unit, and the fury on the action bar. `t` runs from 0 to 1.
namespace {
// The fraction of t, which puts shifted phases back into 0 to 1: 1.25 gives 0.25.
double turned(double t) { return t - std::floor(t); }

// Chevrons that rise on both sides of the figures, or sink.
void drifting(Canvas& c, double t, bool rising, const Colour& lit, const Colour& deep) {
  for (int i = 0; i < 6; ++i) {
    // On each side the three chevrons run a third of the loop apart, and the right side is shifted
    // by a further constant. fade is 0 at both ends of the way, which hides the jump back to the
    // start.
    const double way = turned(t + i / 3.0 + (i % 2) * 0.17), fade = std::sin(way * std::numbers::pi);
    const double x = c.width() * (i % 2 ? 0.87 : 0.13) + (i / 2 - 1) * 6,
                 y = c.height() * (0.95 - 0.8 * (rising ? way : 1 - way));
    c.place({.x = x, .y = y, .turn = rising ? 0.0 : 180.0}, [&] {
      c.lines({{-9, 5}, {0, -5}, {9, 5}, {9, 11}, {0, 1}, {-9, 11}})
          .fill(down(lit.alpha(fade), deep.alpha(fade)))
          .stroke(mix(deep, ink::black, 0.7).alpha(fade * 0.8), 1.4);
    });
  }
}
void boost(Canvas& c, double t) { drifting(c, t, true, 0xFFF6C0, 0xF0A030); }
void decline(Canvas& c, double t) { drifting(c, t, false, 0xD8A0F0, 0x7A2A9A); }

void breeze(Canvas& c, double t) {
  for (int i = 0; i < 3; ++i) {
    const double way = turned(t + i / 3.0), fade = std::sin(way * std::numbers::pi);
    const float y = c.height() * (0.85f - 0.28f * i), x = static_cast<float>((way - 0.5) * c.width() * 0.5), m = c.width() / 2.f;
    const std::initializer_list<Point> wisp{
        {m - 46 + x, y + 6}, {m - 16 + x, y - 5}, {m + 20 + x, y + 2}, {m + 38 + x, y - 8}, {m + 28 + x, y - 14}};
    // The same stroke twice: the wider dark one must come first to remain as an outline around the
    // light one.
    c.brush(wisp, 6, Colour(0x2A5A6A, fade * 0.5), 0.2).brush(wisp, 3.6, Colour(0xE8FAFF, fade), 0.2);
  }
}

void burning(Canvas& c, double t) {
  for (int i = 0; i < 5; ++i) {
    const double flicker = std::sin((t + i * 0.37) * 2 * std::numbers::pi), x = c.width() * (0.14 + 0.18 * i),
                 high = 26 + 7 * flicker + (i % 2) * 6;
    // The lean swings twice per loop. The factor on t has to stay whole, or the last frame
    // wouldn't lead back into the first.
    const float h = static_cast<float>(high), lean = static_cast<float>(4 * std::sin((t * 2 + i * 0.21) * 2 * std::numbers::pi));
    // The two outermost flames stand 12 higher than the middle three, which suggests a curve
    // around the feet.
    c.place({.x = x, .y = c.height() - 6.0 - (i == 0 || i == 4 ? 12 : 0)}, [&] {
      const auto flame = [&](float s, const Colour& colour) {
        c.curve({{0, 1}, {-9 * s, -3}, {-8 * s, -h * 0.45f * s}, {lean * s, -h * s}, {8 * s, -h * 0.4f * s}, {9 * s, -3}})
            .fill(colour);
      };
      // From the largest and darkest to the smallest and lightest; in another order the big shape
      // would cover the others.
      flame(1, element::fire.dark), flame(0.84f, glow::ember), flame(0.62f, element::fire.deep),
          flame(0.34f, element::fire.light);
    });
  }
}

void poisoned(Canvas& c, double t) {
  for (int i = 0; i < 7; ++i) {
    // A bubble grows as it rises and shrinks over the last fifth of its way: at 0.9 it measures
    // 7.5 * 0.5 = 3.75. It reaches 0 before it starts again below.
    const double way = turned(t + i * 0.29), size = (3 + 5 * way) * std::min(1.0, (1 - way) * 5);
    const double x = c.width() * (0.12 + 0.127 * i) + 4 * std::sin(way * 9 + i), y = c.height() * (0.92 - 0.62 * way);
    if (size < 0.5) continue;
    c.disc(x, y, size).fill(round(element::poison.light, element::poison.deep)).stroke(element::poison.dark, 1.6);
    c.disc(x - size * 0.3, y - size * 0.35, size * 0.24).fill(0xFAFFE0);
  }
}

// A chain around the feet that tightens and gives.
void bound(Canvas& c, double t) {
  const double rx = c.width() * 0.42 * (1 - 0.04 * std::sin(t * 2 * std::numbers::pi)), y = c.height() * 0.68;
  for (int i = 0; i < 22; ++i) {
    // The chain moves on by two links per loop, not one, because broad and narrow links alternate:
    // after two, each link lies where one of its own kind lay. The count of 22 must stay even for
    // the same reason.
    const double angle = (i + t * 2) * 2 * std::numbers::pi / 22, x = c.width() / 2.0 + rx * std::cos(angle),
                 cy = y + rx * 0.42 * std::sin(angle);
    // 57.3 turns radians into degrees, and the 90 sets the link along the chain.
    c.oval(x, cy, i % 2 ? 6 : 4, i % 2 ? 4 : 2.4, angle * 57.3 + 90)
        .stroke(0x14181C, 4.4)
        .stroke(i % 2 ? 0xC4D0D8 : 0x8494A0, 2.2);
  }
}

// Power gathers around a hero whose fury skill is to come: embers circle and rise along the frame.
void gathering(Canvas& c, double t) {
  const double w = c.width(), h = c.height();
  Canvas light = c.blank();
  for (int i = 0; i < 3; ++i) {
    // 2 * (w + h - 24) is the length of the path, a rectangle 6 inside the edges; on 100 by 108
    // that is 368. Three heads follow it a third apart.
    const double start = turned(t + i / 3.0) * 2 * (w + h - 24);
    for (int k = 0; k < 26; ++k) {
      // k steps back along the tail. The added 4 * (w + h) keeps the value positive for a head
      // near the start, as fmod would return a negative rest; it shifts all discs alike.
      double s = std::fmod(start - k * 3.2 + 4 * (w + h), 2 * (w + h - 24));
      const double wide = w - 12, high = h - 12;
      // s runs along the top, down the right side, back along the bottom and up the left. On 100
      // by 108, wide is 88 and high 96, so s = 100 lies at x = 94, y = 18.
      const double x = s < wide ? 6 + s : s < wide + high ? 6 + wide : s < 2 * wide + high ? 6 + 2 * wide + high - s : 6;
      const double y = s < wide ? 6 : s < wide + high ? 6 + s - wide : s < 2 * wide + high ? 6 + high : 6 + 2 * (wide + high) - s;
      const double strong = 1 - k / 26.0;
      light.disc(x, y, 1 + 3.4 * strong).fill(mix(glow::ember, 0xFFF0B0, strong).alpha(0.25 + 0.75 * strong));
    }
  }
  // A copy is blurred because the sharp discs are still needed on top of their glow.
  Canvas soft = light;
  c.put(soft.blur(4)).put(light);
  for (int i = 0; i < 9; ++i) {
    const double way = turned(t + i * 0.317);
    c.disc(w * (0.14 + 0.09 * i), h * (0.96 - 0.8 * way), 2.4 * (1 - way) + 0.4)
        .fill(mix(0xFFE9A0, glow::ember, way).alpha(std::sin(way * std::numbers::pi)));
  }
}

// Its release: flames burst outwards behind a ring of light.
void release(Canvas& c, double t) {
  // out starts fast and slows down: at t = 0.5 it has already reached 0.75.
  const double m = c.width() / 2.0, out = 1 - (1 - t) * (1 - t), fade = 1 - smooth(0.5, 1, t);
  c.disc(m, m, m * (0.6 + 0.38 * out))
      .fill(Paint(Paint::radial,
                  {{0, Colour(0xFFF3C0, 0.9 * (1 - t))}, {0.5, glow::fire.alpha(0.55 * fade)}, {1, glow::ember.alpha(0)}}));
  for (const auto& [size, colour] :
       {std::pair{1.0, element::fire.dark}, {0.8, glow::ember}, {0.58, element::fire.deep}, {0.3, element::fire.light}}) {
    // Starting the dice from the same number for each colour and frame gives each tongue the same
    // angle and length factor, so the colours nest and the flames don't jump between frames.
    Dice dice(7);
    for (int i = 0; i < 18; ++i)
      c.place({.x = m, .y = m, .turn = i * 20 + dice.between(-6, 6) + t * 20}, [&] {
        const float near = static_cast<float>(m * (0.12 + 0.5 * out)),
                    length = static_cast<float>(m * dice.between(0.26, 0.46) * size * (1 - 0.45 * t)),
                    wide = static_cast<float>(m * 0.12 * size * fade + 0.4);
        c.curve({{near, -wide * 0.6f},
                 {near + length * 0.3f, -wide},
                 {near + length, 0},
                 {near + length * 0.35f, wide},
                 {near, wide * 0.6f}})
            .fill(colour.alpha(fade));
      });
  }
  c.disc(m, m, m * (0.14 + 0.66 * out)).stroke(Colour(0xFFF3C0, 0.9 * fade), 5 * (1 - t) + 0.6);
}

using Frame = void (*)(Canvas&, double);
void add(FilePictures& all, const std::string& file, int count, int width, int height, Frame draw, bool loops = true) {
  const std::string name = file.substr(file.find('/') + 1);
  for (int i = 0; i < count; ++i)
    all.push_back({file, name + (i < 9 ? "_0" : "_") + std::to_string(i + 1), width, height,
                   [=](Canvas& c) { draw(c, static_cast<double>(i) / (loops ? count : count - 1)); }});
}
}  // namespace

FilePictures battleClips() {
  FilePictures all;
  for (const auto& [name, draw] : std::initializer_list<std::pair<const char*, Frame>>{{"boost", boost},
                                                                                       {"decline", decline},
                                                                                       {"breeze", breeze},
                                                                                       {"burning", burning},
                                                                                       {"poisoned", poisoned},
                                                                                       {"bound", bound}})
    add(all, std::string("buff/") + name, 8, 132, 108, draw);
  add(all, "effect/fire", 8, 132, 108, burning);
  add(all, "effect/xuqi", 12, 100, 108, gathering);
  add(all, "effect/baoqi", 12, 150, 150, release, false);
  return all;
}
