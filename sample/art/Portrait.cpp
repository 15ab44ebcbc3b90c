#include "sample/art/Portrait.h"

#include "sample/art/Noise.h"

namespace {
// A veil of thinned ink that ties the figure to any ground; soft enough to be drawn at a quarter of its size.
void veil(Canvas& to, const Hero& hero) {
  constexpr int coarse = 4;
  Canvas wash(to.width() / coarse, to.height() / coarse);
  const Colour tone = mix(hero.wears.cloth, ink::haze, 0.55);
  for (int row = 0; row < wash.height(); ++row) {
    uint32_t* line = wash.row(row);
    for (int column = 0; column < wash.width(); ++column) {
      const double x = coarse * (column + 0.5), y = coarse * (row + 0.5), reach = std::hypot((x - 256) / 236, (y - 250) / 236);
      const double cover = 1 - smooth(0.3, 0.95, reach + (cloud(x / 70, y / 70, 4, hero.id) - 0.5) * 0.9);
      const double deep = cover * (0.25 + 0.75 * cloud(x / 28, y / 90, 3, hero.id + 3));
      const auto channel = [&](double v) { return static_cast<uint32_t>(v * deep * 255 + 0.5); };
      line[column] = channel(1) << 24 | channel(tone.r) << 16 | channel(tone.g) << 8 | channel(tone.b);
    }
  }
  to.place({.scale = coarse}, [&] { to.put(wash); });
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

Paint Sitter::hairPaint() const { return down(mix(hero.is.hair, silk::sand, 0.3), hero.is.hair); }

namespace {
Colour flush(const Hero& hero) { return mix(hero.is.skin, 0x9A4A34, 0.42); }  // the skin in shadow

void eye(Sitter& s, bool far) {
  Canvas& to = s.to;
  const auto& is = s.hero.is;
  const float fierce = static_cast<float>(is.temper), open = is.woman ? 8.5f : 6.5f - fierce - static_cast<float>(is.age);
  const std::initializer_list<Point> outline{{-13, 3},          {-5, -open * 0.75f}, {4, -open * 0.8f},
                                             {14, -2 - fierce}, {6, 4.5f},           {-5, 5.5f}};
  to.place({.scale = far ? 0.9 : 1.0}, [&] {
    to.curve(outline).fill(0xF7F0E4);
    to.curve(outline).clipped([&] {
      to.disc(0.5, -0.8, 6.2).fill(round(0x5A3A24, 0x1C1210));
      to.disc(0.5, -0.8, 2.6).fill(0x0C0808);
      to.disc(-1.8, -3, 1.7).fill(0xFFFFFF);
      to.curve({{-15, -9}, {0, -11}, {16, -7}, {14, -2}, {3, -open * 0.55f}, {-7, -open * 0.45f}}).fill(Colour(0x3A2018, 0.35));
    });
    to.brush({{-14, 3.5f}, {-5, -open * 0.8f}, {4, -open * 0.85f}, {15.5f, -3.5f - fierce}}, is.woman ? 3.6 : 3.2, ink::black,
             0.5, is.woman ? 0.5 : 0.2);
    to.brush({{-6, 6}, {3, 6.2f}, {11, 2.5f}}, 1, Colour(0x6A3A2A, 0.7), 0.3);
    if (is.woman) to.brush({{12, -3}, {18, -7}}, 2, ink::black, 1);
    const float lift = 5 * fierce;
    if (is.woman)
      to.brush({{-12, -15 + lift * 0.5f}, {2, -20}, {17, -16 - lift}}, 3.4, is.hair.alpha(0.9), 0.6);
    else
      to.brush({{-13, -12 + lift}, {-2, -18 + lift * 0.4f}, {10, -22 - lift * 0.6f}, {21, -17 - lift}}, 6.4 + fierce, is.hair,
               0.55);
  });
}

void mouth(Sitter& s) {
  const auto& is = s.hero.is;
  if (is.woman) {
    s.shape({{-9, 44}, {-3, 40}, {2, 42}, {7, 40}, {13, 44}, {7, 50}, {2, 51}, {-4, 50}}, down(0xA82A2A, 0xD8605A), 0);
    s.to.brush({{-9, 44.5f}, {2, 45.5f}, {13, 44.2f}}, 1.5, 0x5A1418, 0.5, 0.2);
    return;
  }
  const float set = static_cast<float>(is.temper) * 2.4f - 1.4f;
  s.to.brush({{-13, 45 + set}, {-3, 43}, {2, 44.5f}, {7, 43}, {16, 44.5f + set}}, 3, 0x6E2A22, 0.4, 0.2);
  s.to.brush({{-5, 52}, {2, 53.5f}, {9, 52}}, 2.4, flush(s.hero).alpha(0.8), 0.3);
}

void wrinkles(Sitter& s) {
  const Colour line = mix(flush(s.hero), ink::black, 0.25).alpha(0.55 * s.hero.is.age);
  for (const float y : {-52.f, -45.f}) s.to.brush({{-20, y}, {0, y - 3}, {22, y}}, 1.8, line, 0.2, 0.2);
  s.to.brush({{-14, 20}, {-22, 30}, {-25, 42}}, 2.2, line, 0.3, 0.2).brush({{20, 20}, {28, 30}, {30, 42}}, 2.2, line, 0.3, 0.2);
  for (const float x : {-23.f, 27.f}) s.to.brush({{x - 9, 12}, {x, 15}, {x + 9, 12}}, 1.6, line, 0.3, 0.2);
  for (const float y : {-4.f, 3.f})
    s.to.brush({{-39, y * 0.4f}, {-46, y * 1.4f}}, 1.6, line).brush({{43, y * 0.4f}, {48, y * 1.4f}}, 1.6, line);
}

void head(Sitter& s) {
  Canvas& to = s.to;
  const auto& is = s.hero.is;
  const float j = static_cast<float>(is.jaw) * 8 - (is.woman ? 9 : 2);
  const Colour skin = is.skin, shade = flush(s.hero);
  s.both([&] { s.shape({{-50, -14}, {-58, -16}, {-60, 2}, {-54, 20}, {-48, 20}}, mix(skin, shade, 0.3), 1.3); });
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
    s.shape({{56, -60}, {36, -30}, {38, 8}, {30, 36}, {12, 60}, {4, 80}, {60, 80}}, shade.alpha(0.34), 0);
    s.shape({{-60, -80}, {60, -80}, {56, -34}, {30, -46}, {0, -44}, {-30, -46}, {-58, -30}}, shade.alpha(0.42),
            0);  // below the hair
    const Colour blush(0xE0604A, is.woman ? 0.36 : 0.15);
    to.oval(-30, 26, 14, 9).fill(round(blush, blush.alpha(0)));
    to.oval(32, 26, 11, 9).fill(round(blush, blush.alpha(0)));
  });
  to.curve(face).stroke(contour, 1.8);
  if (is.age > 0) wrinkles(s);
  to.place({.x = -23}, [&] { to.place({.mirror = true}, [&] { eye(s, false); }); });
  to.place({.x = 28}, [&] { eye(s, true); });
  s.shape({{5, -6}, {12, 18}, {14, 25}, {4, 27}, {3, 12}}, shade.alpha(0.5), 0);
  to.brush({{5, 2}, {12, 20}, {11, 26}, {3, 28}}, 2, mix(shade, ink::black, 0.35), 0.2, 0.3);
  mouth(s);
  if (is.mark) is.mark(s);
}

void figure(Canvas& to, const Hero& hero, const Place& place) {
  Canvas layer = to.blank();
  Sitter sitter{layer, hero};
  layer.place(place, [&] {
    hero.weapon(sitter);
    if (hero.is.woman) loosenedHair(sitter);
    for (const Piece part : {hero.dress, Piece(head), hero.beard, hero.headgear}) part(sitter);
    if (hero.is.held) hero.is.held(sitter);
  });
  to.shadow(layer, 4 * place.scale, 6 * place.scale, 9 * place.scale, Colour(0x000000, 0.45)).put(layer);
}
}  // namespace

void drawHero(Canvas& to, const Hero& hero) {
  veil(to, hero);
  figure(to, hero, {.x = 246, .y = 216, .scale = 0.92});
}

void drawFace(Canvas& to, const Hero& hero) {
  const double w = to.width(), h = to.height();
  to.box(0, 0, w, h)
      .fill(Paint(Paint::radial, {{0, mix(hero.wears.cloth, silk::sand, 0.62)}, {1, mix(hero.wears.cloth, ink::black, 0.55)}}));
  figure(to, hero, {.x = w / 2, .y = h * 0.6, .scale = std::min(w, h) / 240});
}
