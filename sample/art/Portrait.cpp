/*
 * Paints a hero as a half figure out of separate parts. They gather on one blank layer from back
 * to front: loosened hair, dress, the shade below the head, face and beard, headgear, weapon. Each
 * part draws itself as seen from the front, and bends around the calls turn the head and chest.
 * The Sitter handed to the parts carries that layer, the hero, the mood and his measures, and its
 * helpers lay down forms and hair. A last glaze and a shadow finish the layer before it reaches
 * the picture.
 */
#include "sample/art/Portrait.h"

#include "sample/art/Noise.h"

void Sitter::shape(std::span<const Point> outline, const Paint& paint, double line) {
  to.curve(outline).fill(paint);
  if (line > 0) to.stroke(contour, line);
}

void Sitter::both(const std::function<void()>& half) {
  // The half runs twice, so whatever it changes outside itself changes twice.
  half();
  to.place({.mirror = true}, half);
}

void Sitter::strands(std::span<const Point> from, std::span<const Point> until, int count, double thick, const Colour& colour) {
  // The seed comes from the hero and the count, so two calls with the same count for one hero
  // throw the same dice.
  Dice dice(hero.id + count);
  for (int i = 0; i < count; ++i) {
    const double t = (i + 0.5) / count;
    const auto along = [t](std::span<const Point> line) {
      // With t = 0.625 and five points this is 2.5, halfway from point 2 to point 3. Both lines
      // need at least two points, or size - 2 wraps around.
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
    // Outer is read at inner's indices and so needs at least as many points. Three hairs lie at
    // 0.25, 0.5 and 0.75, none on the edges.
    for (size_t p = 0; p < inner.size(); ++p) hair.push_back(inner[p] + (outer[p] - inner[p]) * (i / (count + 1.f)));
    to.brush(hair, 1.5, colour, 0.5);
  }
}

Paint Sitter::hairPaint() const { return down(mix(hero.is.hair, silk::sand, 0.3), hero.is.hair); }

namespace {
Measures measuresOf(const Hero& hero) {
  constexpr int firstLord = 19100;
  if (hero.id >= firstLord) return {};
  Dice dice(hero.id);
  const double much = hero.is.woman ? 0.5 : 1;
  const auto about = [&](double middle, double most) { return static_cast<float>(middle + dice.between(-most, most) * much); };
  // The fields throw the dice in this order; a new one in between would change the looks of all
  // that follow it.
  Measures own{.length = about(1, 0.17),
               .cheeks = about(1, 0.15),
               .nose = about(1, 0.2),
               .mouth = about(1, 0.22),
               .eyes = about(1, 0.2),
               .brows = about(1, 0.5),
               .shoulders = about(1, 0.12),
               .apart = about(25, 4.5),
               .tilt = about(0, 4)};
  // Eyes of 1.2 allow at most 23.6, eyes of 1 allow 27.
  own.apart = std::min(own.apart, 44 - 17 * own.eyes);  // the hair at the temples leaves them free
  return own;
}

// The face in his own measures. What the headgear covers stays as it is.
Point measured(const Measures& own, Point p) {
  // Points above -4 keep their height; with a length of 1.1 a point at 56 sinks to 62.
  const float below = std::max(0.f, p.y + 4), wide = std::lerp(1.f, own.cheeks, static_cast<float>(smooth(-22, 24, p.y)));
  return {p.x * wide, p.y + below * (own.length - 1)};
}

// How much of its depth a point of the head moves aside: what faces forward most, its edge and the crown not at all.
Point turnedHead(const Sitter& s, Point p) {
  // The shift fades to nothing 68 to either side, and upwards from -20 until it ends at -125. A
  // turn of 12 degrees moves the middle by about 14.6.
  const float across = std::max(0.f, 1 - p.x * p.x / (68 * 68)), high = std::max(0.f, -20 - p.y) / 105;
  return {p.x + s.turned() * 70 * across * std::max(0.f, 1 - high * high), p.y};
}

// The chest turns too; the near shoulder comes forward and down.
Point turnedBody(const Sitter& s, Point p) {
  const float low = static_cast<float>(smooth(84, 170, p.y)), t = s.turned();
  const float across = std::max(0.f, 1 - p.x * p.x / (205 * 205)), near = -p.x * t;
  const float width = std::lerp(1.f, (0.86f + near * 0.0014f) * s.own.shoulders, low);
  return {p.x * width + t * 75 * across * low, p.y + near * 0.2f * low};
}

void figure(Canvas& to, const Hero& hero, Mood mood, const Place& place, bool armed) {
  Canvas layer = to.blank();
  Sitter sitter{layer, hero, mood, measuresOf(hero)};
  const Canvas::Bend turned = [&](Point p) { return turnedHead(sitter, p); };
  const auto head = [&](const Canvas::Bend& shape, const std::function<void()>& parts) {
    const double tilt = mood == Mood::calm ? 0 : mood == Mood::glad ? -5 : 5;
    // Moving to 80, turning and moving back makes (0, 80) the point around which the head tilts.
    layer.place({.y = 80, .turn = tilt * sitter.side() + sitter.own.tilt},
                [&] { layer.place({.y = -80}, [&] { layer.bend(shape, parts); }); });
  };
  const auto glaze = [&](const Paint& paint, const Rect& on) {
    Canvas light = to.blank();
    light.place(place, [&] { light.box(on.x, on.y, on.w, on.h).fill(paint); });
    // ATOP colours only what the layer already holds, so the ground around the figure stays clear.
    layer.put(light, 1, CAIRO_OPERATOR_ATOP);
  };
  layer.place(place, [&] {
    if (hero.is.woman) head(turned, [&] { loosenedHair(sitter); });
    layer.bend([&](Point p) { return turnedBody(sitter, p); }, [&] { hero.dress(sitter); });
  });
  glaze(round(Colour(0x3A140A, 0.6), Colour(0x3A140A, 0)), {-84.f + 20 * sitter.turned(), 30, 190, 140});  // below the head
  layer.place(place, [&] {
    // The measures belong to the front view and so come before the turn.
    head([&](Point p) { return turned(measured(sitter.own, p)); }, [&] { face(sitter), hero.beard(sitter); });
    head(turned, [&] { hero.headgear(sitter); });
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

void drawHero(Canvas& to, const Hero& hero, Mood mood) { figure(to, hero, mood, {.x = 243, .y = 224, .scale = 0.72}, true); }

void drawFace(Canvas& to, const Hero& hero) {
  const double w = to.width(), h = to.height();
  to.box(0, 0, w, h)
      .fill(Paint(Paint::radial, {{0, mix(hero.wears.cloth, silk::sand, 0.62)}, {1, mix(hero.wears.cloth, ink::black, 0.55)}}));
  figure(to, hero, Mood::calm, {.x = w / 2, .y = h * 0.645, .scale = std::min(w, h) / 255}, false);
}
