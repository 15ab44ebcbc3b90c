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
      const double bend = 90 * (cloud(x / 90, y / 90, 2, hero.id + 9) - 0.5);
      const double deep = cover * (0.25 + 0.75 * cloud((x + bend) / 64, (y - bend) / 80, 4, hero.id + 3));
      const auto channel = [&](double v) { return static_cast<uint32_t>(v * deep * 255 + 0.5); };
      line[column] = channel(1) << 24 | channel(tone.r) << 16 | channel(tone.g) << 8 | channel(tone.b);
    }
  }
  to.place({.scale = coarse}, [&] { to.put(wash); });
}
}  // namespace

void Sitter::shape(std::span<const Point> outline, const Paint& paint, double line) {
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
// How much of its depth a point of the head moves aside: what faces forward most, its edge and the crown not at all.
Point turnedHead(const Sitter& s, Point p) {
  const float across = std::max(0.f, 1 - p.x * p.x / (68 * 68)), high = std::max(0.f, -20 - p.y) / 105;
  return {p.x + s.turned() * 70 * across * std::max(0.f, 1 - high * high), p.y};
}

// The chest turns too; the near shoulder comes forward and down.
Point turnedBody(const Sitter& s, Point p) {
  const float low = static_cast<float>(smooth(84, 170, p.y)), t = s.turned();
  const float across = std::max(0.f, 1 - p.x * p.x / (205 * 205)), near = -p.x * t;
  const float width = std::lerp(1.f, 0.86f + near * 0.0014f, low);
  return {p.x * width + t * 75 * across * low, p.y + near * 0.2f * low};
}

void figure(Canvas& to, const Hero& hero, Mood mood, const Place& place, bool armed) {
  Canvas layer = to.blank();
  Sitter sitter{layer, hero, mood};
  const auto head = [&](const std::function<void()>& parts) {
    const double tilt = mood == Mood::calm ? 0 : mood == Mood::glad ? -5 : 5;
    layer.place({.y = 80, .turn = tilt * sitter.side()},
                [&] { layer.place({.y = -80}, [&] { layer.bend([&](Point p) { return turnedHead(sitter, p); }, parts); }); });
  };
  const auto glaze = [&](const Paint& paint, const Rect& on) {
    Canvas light = to.blank();
    light.place(place, [&] { light.box(on.x, on.y, on.w, on.h).fill(paint); });
    layer.put(light, 1, CAIRO_OPERATOR_ATOP);
  };
  layer.place(place, [&] {
    if (hero.is.woman) head([&] { loosenedHair(sitter); });
    layer.bend([&](Point p) { return turnedBody(sitter, p); }, [&] { hero.dress(sitter); });
  });
  glaze(round(Colour(0x3A140A, 0.6), Colour(0x3A140A, 0)), {-84.f + 20 * sitter.turned(), 30, 190, 140});  // below the head
  layer.place(place, [&] {
    head([&] {
      for (const Piece part : {Piece(face), hero.beard, hero.headgear}) part(sitter);
    });
    if (armed) layer.place({.mirror = hero.is.turn < 0}, [&] { hero.weapon(sitter); });
  });
  glaze(Paint(Paint::linear,
              {{0.2, Colour(0xFFF0D0, 0.22)},
               {0.43, Colour(0xFFF0D0, 0)},
               {0.54, Colour(0x0A0814, 0)},
               {0.85, Colour(0x0A0814, 0.48)}},
              60),
        {-350, -310, 720, 740});
  to.shadow(layer, 4 * place.scale, 6 * place.scale, 9 * place.scale, Colour(0x000000, 0.45)).put(layer);
}
}  // namespace

float Sitter::turned() const { return static_cast<float>(std::sin(hero.is.turn * 0.01745)); }

void drawHero(Canvas& to, const Hero& hero, Mood mood) {
  veil(to, hero);
  drawBareHero(to, hero, mood);
}

void drawBareHero(Canvas& to, const Hero& hero, Mood mood) { figure(to, hero, mood, {.x = 243, .y = 218, .scale = 0.72}, true); }

void drawFace(Canvas& to, const Hero& hero) {
  const double w = to.width(), h = to.height();
  to.box(0, 0, w, h)
      .fill(Paint(Paint::radial, {{0, mix(hero.wears.cloth, silk::sand, 0.62)}, {1, mix(hero.wears.cloth, ink::black, 0.55)}}));
  figure(to, hero, Mood::calm, {.x = w / 2, .y = h * 0.645, .scale = std::min(w, h) / 255}, false);
}
