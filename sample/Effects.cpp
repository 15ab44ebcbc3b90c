#include <numbers>

#include "sample/art/Frames.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

namespace {
std::string frameName(const std::string& effect, int frame) {
  return effect + "_" + (frame < 10 ? "0" : "") + std::to_string(frame);
}

// A ripple of ink with sparks flying off; `t` runs from 0 to 1.
void touchRipple(Canvas& c, double t) {
  const double centre = c.width() / 2.0, reach = centre * (0.25 + 0.62 * (1 - (1 - t) * (1 - t)));
  Canvas halo = c.blank();
  halo.disc(centre, centre, reach).stroke(glow::fire.alpha(0.6 * (1 - t)), 9 * (1 - t) + 1);
  c.put(halo.blur(4));
  c.disc(centre, centre, reach).stroke(silk::gold.alpha(1 - t), 3.4 * (1 - t) + 0.4);
  c.disc(centre, centre, reach * 0.6).stroke(Colour(0xFFFFFF, 0.7 * (1 - t)), 1.6 * (1 - t) + 0.2);
  for (int i = 0; i < 8; ++i)
    c.place({.x = centre, .y = centre, .turn = i * 45.0 + 12}, [&] {
      const auto from = static_cast<float>(reach * 0.8), until = static_cast<float>(std::min(centre - 1, reach * 1.12));
      c.brush({{from, 0}, {(from + until) / 2, 0}, {until, 0}}, 4.4 * (1 - t), Colour(0xFFF3C0, 1 - t * 0.8), 0.2);
    });
}

// Light that runs around the rim of a round icon, with a dark glow beneath that shows it on a pale map.
void runningLight(Canvas& c, double t) {
  const double centre = c.width() / 2.0, radius = centre - 10;
  Canvas halo = c.blank(), ring = c.blank();
  for (int i = 159; i >= 0; --i) {
    const double angle = (t * 360 - i * 1.4) * std::numbers::pi / 180, strength = std::pow(1 - i / 160.0, 1.2);
    const double x = centre + std::cos(angle) * radius, y = centre + std::sin(angle) * radius;
    const double seen = 1 - smooth(0.6, 0.8, std::sin(angle));  // it passes behind the caption
    if (seen <= 0) continue;
    halo.disc(x, y, (1.5 + 5.3 * strength) * seen).fill(0xC8420E);
    ring.disc(x, y, (0.6 + 3.6 * strength) * seen).fill(mix(0xFF7A1A, 0xFFF6C8, strength));
  }
  c.put(halo.blur(2.5)).put(ring);
}

// Two lights that chase each other around a square.
void chasingLights(Canvas& c, double t) {
  const double side = c.width() - 14, m = c.width() / 2.0;
  Canvas halo = c.blank(), line = c.blank();
  for (int i = 119; i >= 0; --i)
    for (const double half : {0.0, 0.5}) {
      const double way = std::fmod(t * 0.5 + half - i / 320.0 + 2, 1.0) * 4, along = std::fmod(way, 1.0) * side - side / 2;
      const double turn = std::floor(way) * std::numbers::pi / 2, strength = std::pow(1 - i / 120.0, 1.3);
      const double x = m + along * std::cos(turn) + side / 2 * std::sin(turn),
                   y = m + along * std::sin(turn) - side / 2 * std::cos(turn);
      halo.disc(x, y, 1 + 4 * strength).fill(0xE8701A);
      line.disc(x, y, 0.5 + 2.4 * strength).fill(mix(0xFF9A2A, 0xFFFBD8, strength));
    }
  c.put(halo.blur(2)).put(line);
}

// News: three dots that light up one after another in a bubble.
void news(Canvas& c, double t) {
  const float lift = t < 0.5 ? 2.f : 0;
  c.place({.x = 4, .y = 4 - lift}, [&] {
    c.curve({{2, 18}, {8, 4}, {24, 0}, {40, 4}, {46, 18}, {40, 32}, {25, 36}, {15, 45}, {15, 35}, {8, 32}})
        .fill(down(0xFFFFFF, 0xF0DCA8))
        .stroke(0x6A3A1C, 2.6);
    for (int i = 0; i < 3; ++i)
      c.disc(13 + i * 11, 18, 4).fill(static_cast<int>(t * 4) > i ? Colour(0xD8402A) : Colour(0xC8B48A));
  });
}

using Frame = void (*)(Canvas&, double);
void frames(FilePictures& all, const std::string& effect, int count, int side, Frame draw) {
  for (int i = 0; i < count; ++i)
    all.push_back(
        {"effect/" + effect, frameName(effect, i + 1), side, side, [=](Canvas& c) { draw(c, static_cast<double>(i) / count); }});
}

Draw dot(double core) {
  return [core](Canvas& c) {
    const Colour white = 0xFFFFFF;
    c.disc(c.width() / 2.0, c.height() / 2.0, c.width() / 2.0 - 1)
        .fill(Paint(Paint::radial,
                    {{0, white}, {core, white.alpha(0.85)}, {core + (1 - core) * 0.35, white.alpha(0.28)}, {1, white.alpha(0)}}));
  };
}

void twinkle(Canvas& c) {
  const float m = c.width() / 2.f;
  dot(0.02)(c);
  for (const double turn : {0.0, 90.0})
    c.place({.x = m, .y = m, .turn = turn},
            [&] { c.lines({{0, -m + 1}, {m * 0.09f, 0}, {0, m - 1}, {-m * 0.09f, 0}}).fill(0xFFFFFF); });
  c.disc(m, m, m * 0.16).fill(0xFFFFFF);
}

void puff(Canvas& c) {
  const double m = c.width() / 2.0;
  for (int y = 0; y < c.height(); ++y) {
    uint32_t* line = c.row(y);
    for (int x = 0; x < c.width(); ++x) {
      const double reach = std::hypot(x - m, y - m) / m;
      const auto value = static_cast<uint32_t>(
          255 * (1 - smooth(0.15, 1, reach + (cloud(x / 26.0, y / 26.0, 4, 17) - 0.5) * 0.7)) * (1 - smooth(0.8, 1, reach)));
      line[x] = value * 0x01010101u;
    }
  }
}

void petal(Canvas& c) {
  const float w = c.width(), h = c.height();
  c.curve({{w * 0.5f, h * 0.06f},
           {w * 0.86f, h * 0.36f},
           {w * 0.72f, h * 0.82f},
           {w * 0.5f, h * 0.95f},
           {w * 0.26f, h * 0.8f},
           {w * 0.16f, h * 0.38f}})
      .fill(down(0xFFFFFF, 0xE8D0D4));
  c.brush({{w * 0.5f, h * 0.92f}, {w * 0.48f, h * 0.55f}, {w * 0.52f, h * 0.25f}}, w * 0.06, Colour(0xC08890, 0.6), 1, 0);
}

void ring(Canvas& c) {
  const double m = c.width() / 2.0;
  Canvas soft = c.blank();
  soft.disc(m, m, m * 0.72).stroke(0xFFFFFF, m * 0.12);
  Canvas sharp = soft;
  c.put(soft.blur(m * 0.08)).put(sharp, 0.5);
}

void ray(Canvas& c) {
  c.box(0, 0, c.width(), c.height())
      .fill(across({{0, Colour(0xFFFFFF, 0)}, {0.5, Colour(0xFFFFFF, 1)}, {1, Colour(0xFFFFFF, 0)}}));
  for (int y = 0; y < c.height(); ++y) {
    uint32_t* line = c.row(y);
    const double fade = std::sin(std::numbers::pi * (y + 0.5) / c.height());
    for (int x = 0; x < c.width(); ++x) line[x] = static_cast<uint32_t>((line[x] >> 24) * fade) * 0x01010101u;
  }
}

void streak(Canvas& c) {
  const float w = c.width(), h = c.height();
  c.brush({{2, h / 2}, {w / 2, h / 2}, {w - 2, h / 2}}, h * 0.5,
          Paint(across({{0, Colour(0xFFFFFF, 0)}, {0.7, Colour(0xFFFFFF, 0.8)}, {1, 0xFFFFFF}})), 0, 0.1);
}

// Two blades meet, and sparks fly.
void clash(Canvas& c, double t) {
  const double m = c.width() / 2.0, apart = 26 * (1 + std::cos(2 * std::numbers::pi * t)), met = std::max(0.0, 1 - apart / 16);
  for (const bool mirror : {false, true})
    c.place({.x = m, .y = m, .turn = (mirror ? 1 : -1) * (42 + apart * 0.5), .mirror = mirror}, [&] {
      c.lines({{-3, 34}, {-3, -36}, {0, -46}, {3, -36}, {3, 34}}).fill(0xF4F8FA).stroke(0x2A2420, 1.4);
      c.box(-10, 32, 20, 5, 2).fill(0xE0A63C);
    });
  c.disc(m, m - 8, 10 + 24 * met).fill(round(Colour(0xFFE9A0, met), Colour(0xFF8A2A, 0)));
}
// A star on the wheel's rim, which comes and goes.
void rimStar(Canvas& c, double at) {
  const float m = c.width() / 2.f;
  Canvas star = c.blank();
  star.disc(m, m, m - 1).fill(Paint(Paint::radial, {{0, 0xFFFFFF}, {0.3, Colour(0xFFF0B0, 0.8)}, {1, Colour(0xFFC84A, 0)}}));
  for (const double turn : {0.0, 90.0})
    star.place({.x = m, .y = m, .turn = turn},
               [&] { star.lines({{0, -m + 1}, {m * 0.12f, 0}, {0, m - 1}, {-m * 0.12f, 0}}).fill(0xFFFFFF); });
  c.put(star, 0.15 + 0.85 * std::sin(at * std::numbers::pi));
}

}  // namespace

FilePictures effectPictures() {
  FilePictures all;
  frames(all, "effect_mouse", 10, 96, touchRipple);
  frames(all, "effect_icon", 16, 108, runningLight);
  frames(all, "through_attack", 12, 120, clash);
  frames(all, "iconMessage", 4, 56, news);
  frames(all, "effect_charge", 12, 106, chasingLights);
  frames(all, "light", 20, 30, rimStar);
  for (const auto& [name, width, height, draw] :
       std::initializer_list<std::tuple<const char*, int, int, Draw>>{{"glow", 64, 64, dot(0.02)},
                                                                      {"spark", 24, 24, dot(0.35)},
                                                                      {"star", 48, 48, twinkle},
                                                                      {"smoke", 128, 128, puff},
                                                                      {"petal", 28, 32, petal},
                                                                      {"ring", 128, 128, ring},
                                                                      {"ray", 32, 128, ray},
                                                                      {"streak", 64, 12, streak}}) {
    all.push_back({"particle/img/" + std::string(name), name, width, height, draw});
    all.push_back({"res/mainScene", name, width, height, draw});  // skills find theirs in memory
  }
  return all;
}
