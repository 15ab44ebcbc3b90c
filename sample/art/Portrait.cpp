#include "sample/art/Portrait.h"

#include "sample/art/Noise.h"

namespace {
constexpr Colour contour(0x1A1210, 0.85);

// A veil of thinned ink that ties the figure to any ground.
void veil(Canvas& to, const Hero& hero) {
  const Colour wash = mix(hero.cloth, ink::haze, 0.55);
  for (int y = 0; y < to.height(); ++y) {
    uint32_t* line = to.row(y);
    for (int x = 0; x < to.width(); ++x) {
      const double dx = (x - 256) / 236.0, dy = (y - 250) / 236.0, reach = std::hypot(dx, dy);
      const double cover = 1 - smooth(0.3, 0.95, reach + (cloud(x / 70.0, y / 70.0, 4, hero.id) - 0.5) * 0.9);
      const double deep = cover * (0.25 + 0.75 * cloud(x / 28.0, y / 90.0, 3, hero.id + 3));
      const auto channel = [&](double v) { return static_cast<uint32_t>(v * deep * 255 + 0.5); };
      line[x] = channel(1) << 24 | channel(wash.r) << 16 | channel(wash.g) << 8 | channel(wash.b);
    }
  }
}
}  // namespace

void Sitter::shape(std::initializer_list<Point> outline, const Paint& paint, double line) {
  to.curve(outline).fill(paint);
  if (line > 0) to.stroke(contour, line);
}

void Sitter::both(const std::function<void()>& half) {
  half();
  to.place({.mirror = true}, half);
}

void Sitter::strands(std::span<const Point> from, std::span<const Point> until, int count, double thick, const Colour& colour) {
  Dice dice(hero.id + count);
  for (int i = 0; i < count; ++i) {
    const double t = (i + 0.5) / count;
    const auto along = [t](std::span<const Point> line) {
      const double at = t * (line.size() - 1);
      const size_t piece = std::min<size_t>(static_cast<size_t>(at), line.size() - 2);
      return line[piece] + (line[piece + 1] - line[piece]) * static_cast<float>(at - piece);
    };
    const Point a = along(from), b = along(until), bend{static_cast<float>(dice.between(-5, 5)), 0};
    to.brush({a, (a + b) * 0.5f + bend, b}, thick * dice.between(0.6, 1.2), colour, 0.4);
  }
}

void Sitter::combed(std::span<const Point> inner, std::span<const Point> outer, int count, const Colour& colour) {
  for (int i = 1; i <= count; ++i) {
    std::vector<Point> hair;
    for (size_t p = 0; p < inner.size(); ++p) hair.push_back(inner[p] + (outer[p] - inner[p]) * (i / (count + 1.f)));
    to.brush(hair, 1.5, colour, 0.5);
  }
}

void Sitter::eye(bool far) {
  const float size = far ? 0.9f : 1, fierce = static_cast<float>(hero.temper), open = hero.woman ? 8.5f : 6.5f - fierce;
  const std::initializer_list<Point> outline{{-13, 3},          {-5, -open * 0.75f}, {4, -open * 0.8f},
                                             {14, -2 - fierce}, {6, 4.5f},           {-5, 5.5f}};
  to.place({.scale = size}, [&] {
    to.curve(outline).fill(0xF7F0E4);
    to.curve(outline).clipped([&] {
      to.disc(0.5, -0.8, 6.2).fill(round(0x5A3A24, 0x1C1210));
      to.disc(0.5, -0.8, 2.6).fill(0x0C0808);
      to.disc(-1.8, -3, 1.7).fill(0xFFFFFF);
      to.curve({{-15, -9}, {0, -11}, {16, -7}, {14, -2}, {3, -open * 0.55f}, {-7, -open * 0.45f}}).fill(Colour(0x3A2018, 0.35));
    });
    to.brush({{-14, 3.5f}, {-5, -open * 0.8f}, {4, -open * 0.85f}, {15.5f, -3.5f - fierce}}, hero.woman ? 3.6 : 3.2, ink::black,
             0.5, hero.woman ? 0.5 : 0.2);
    to.brush({{-6, 6}, {3, 6.2f}, {11, 2.5f}}, 1, Colour(0x6A3A2A, 0.7), 0.3);
    if (hero.woman) to.brush({{12, -3}, {18, -7}}, 2, ink::black, 1);
    const float lift = 5 * fierce;
    if (hero.woman)
      to.brush({{-12, -15 + lift * 0.5f}, {2, -20}, {17, -16 - lift}}, 3.4, hero.hair.alpha(0.9), 0.6);
    else
      to.brush({{-13, -12 + lift}, {-2, -18 + lift * 0.4f}, {10, -22 - lift * 0.6f}, {21, -17 - lift}}, 6.4, hero.hair, 0.55);
  });
}

void Sitter::neck(float depth) {
  const Colour shade = mix(hero.skin, 0x9A4A34, 0.42);
  shape({{-24, 44}, {24, 44}, {25, 84}, {44, 108}, {20, depth - 14}, {0, depth}, {-20, depth - 14}, {-44, 108}, {-25, 84}},
        down(mix(hero.skin, shade, 0.9), mix(hero.skin, shade, 0.2)));
}

void Sitter::head() {
  const float j = static_cast<float>(hero.jaw) * 8 - (hero.woman ? 9 : 2);
  const Colour skin = hero.skin, shade = mix(skin, 0x9A4A34, 0.42);
  both([&] { shape({{-50, -14}, {-58, -16}, {-60, 2}, {-54, 20}, {-48, 20}}, mix(skin, shade, 0.3), 1.3); });
  const std::initializer_list<Point> face{{0, -74},
                                          {34, -68},
                                          {50, -38},
                                          {50, 0},
                                          {44 + j * 0.6f, 28},
                                          {30 + j, 52},
                                          {12 + j * 0.4f, 70 + j * 0.2f},
                                          {0, 73 + j * 0.2f},
                                          {-14 - j * 0.4f, 70 + j * 0.2f},
                                          {-33 - j, 52},
                                          {-48 - j * 0.6f, 28},
                                          {-54, 0},
                                          {-53, -38},
                                          {-36, -68}};
  to.curve(face).fill(Paint(Paint::linear, {{0, mix(skin, silk::white, 0.35)}, {0.55, skin}, {1, mix(skin, shade, 0.5)}}, 35));
  to.curve(face).clipped([&] {
    shape({{56, -60}, {36, -30}, {38, 8}, {30, 36}, {12, 60}, {4, 80}, {60, 80}}, shade.alpha(0.34), 0);
    shape({{-60, -80}, {60, -80}, {56, -34}, {30, -46}, {0, -44}, {-30, -46}, {-58, -30}}, shade.alpha(0.42),
          0);  // below the hair
    to.oval(-30, 26, 14, 9).fill(round(Colour(0xE0604A, hero.woman ? 0.38 : 0.16), Colour(0xE0604A, 0)));
    to.oval(32, 26, 11, 9).fill(round(Colour(0xE0604A, hero.woman ? 0.34 : 0.14), Colour(0xE0604A, 0)));
  });
  to.curve(face).stroke(contour, 1.8);
  to.place({.x = -23}, [&] { to.place({.mirror = true}, [&] { eye(false); }); });
  to.place({.x = 28}, [&] { eye(true); });
  shape({{5, -6}, {12, 18}, {14, 25}, {4, 27}, {3, 12}}, shade.alpha(0.5), 0);
  to.brush({{5, 2}, {12, 20}, {11, 26}, {3, 28}}, 2, mix(shade, ink::black, 0.35), 0.2, 0.3);
  const float set = static_cast<float>(hero.temper) * 2.4f - 1.4f;
  if (hero.woman) {
    shape({{-9, 44}, {-3, 40}, {2, 42}, {7, 40}, {13, 44}, {7, 50}, {2, 51}, {-4, 50}}, down(0xA82A2A, 0xD8605A), 0);
    to.brush({{-9, 44.5f}, {2, 45.5f}, {13, 44.2f}}, 1.5, 0x5A1418, 0.5, 0.2);
  } else {
    to.brush({{-13, 45 + set}, {-3, 43}, {2, 44.5f}, {7, 43}, {16, 44.5f + set}}, 3, 0x6E2A22, 0.4, 0.2);
    to.brush({{-5, 52}, {2, 53.5f}, {9, 52}}, 2.4, shade.alpha(0.8), 0.3);
  }
}

void Sitter::beard() {
  const Colour hair = hero.hair, light = mix(hair, silk::sand, 0.28);
  const auto moustache = [&](float length) {
    to.brush({{1, 36}, {-8, 37}, {-20, 43}, {-24, 43 + length}}, 5.5, hair, 0.6);
    to.brush({{4, 36}, {13, 37}, {23, 43}, {27, 43 + length}}, 5.5, hair, 0.6);
  };
  if (hero.beard == Beard::moustache) moustache(4);
  if (hero.beard == Beard::goatee) {
    moustache(12);
    shape({{-8, 60}, {2, 57}, {12, 60}, {11, 84}, {4, 114}, {-4, 88}}, hair, 0);
    strands(std::vector<Point>{{-5, 62}, {9, 62}}, std::vector<Point>{{-1, 96}, {7, 96}}, 4, 1.2, light.alpha(0.6));
  }
  if (hero.beard == Beard::full || hero.beard == Beard::flowing) {
    const float long_ = hero.beard == Beard::flowing ? 1 : 0.45f, tip = 70 + 145 * long_;
    shape({{-50, 8},
           {-42, 34},
           {-24, 50},
           {-8, 53},
           {2, 57},
           {12, 53},
           {26, 50},
           {42, 34},
           {48, 8},
           {50, 44},
           {40, 78},
           {26, 70 + 90 * long_},
           {10, tip - 8},
           {2, tip + 8},
           {-8, tip - 10},
           {-28, 70 + 90 * long_},
           {-44, 78},
           {-54, 44}},
          down(hair, mix(hair, ink::black, 0.4)), 1.2);
    strands(std::vector<Point>{{-46, 40}, {-20, 58}, {22, 58}, {44, 40}},
            std::vector<Point>{{-26, tip - 50}, {-4, tip}, {8, tip}, {24, tip - 50}}, 11, 1.8, light.alpha(0.55));
    moustache(30);
  }
  if (hero.beard == Beard::bristling) {
    Dice dice(hero.id);
    for (int i = 0; i < 64; ++i) {
      const double a = (15 + 150.0 * i / 63) * 0.01745, r = dice.between(20, 34);
      const Point root{static_cast<float>(-std::cos(a) * 48), static_cast<float>(16 + std::sin(a) * 50)};
      const Point end{static_cast<float>(root.x - std::cos(a) * r), static_cast<float>(root.y + std::sin(a) * r)};
      to.brush({Point{root.x * 0.86f, root.y - 6}, root, end}, 7, i % 4 ? hair : light, 0.8);
    }
    moustache(-8);
  }
}

namespace {
void figure(Canvas& to, const Hero& hero, const Place& place) {
  Canvas layer = to.blank();
  Sitter sitter{layer, hero};
  layer.place(place, [&] {
    sitter.weapon();
    sitter.backHair();
    sitter.dress();
    sitter.head();
    sitter.hair();
    sitter.beard();
    sitter.headgear();
  });
  to.shadow(layer, 4 * place.scale, 6 * place.scale, 9 * place.scale, Colour(0x000000, 0.45)).put(layer);
}
}  // namespace

void drawHero(Canvas& to, const Hero& hero) {
  veil(to, hero);
  figure(to, hero, {.x = 256, .y = 172, .scale = 1.06});
}

void drawFace(Canvas& to, const Hero& hero) {
  const double w = to.width(), h = to.height();
  to.box(0, 0, w, h).fill(Paint(Paint::radial, {{0, mix(hero.cloth, silk::sand, 0.62)}, {1, mix(hero.cloth, ink::black, 0.55)}}));
  figure(to, hero, {.x = w / 2, .y = h * 0.6, .scale = std::min(w, h) / 250});
}
