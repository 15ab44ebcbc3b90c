/*
 * Paints the whole war map: land, river, roads, bridges, cities' ground, camps, mountains, hamlets
 * and woods, under evening light. The plan of roads and cities comes from WarPlan. Wilderness
 * tells how far a place is from all of these, and the ground, the mountains and the woods follow
 * it. Country first paints what lies flat, then collects upright things in things_ and sorts them
 * by their foot, so that nearer ones cover farther ones. Lights are gathered on the way and drawn
 * last.
 */
#include "sample/Catalogue.h"
#include "sample/WarPlan.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"
#include "sample/art/Yard.h"

// The country at war from above, on an autumn evening.
namespace {
using yard::Leaves;
constexpr Colour lamp = 0xFFC868, gold = 0xE8B23C, azure = 0x7CC4EA;

// Measured from the middle of the river to one bank, as toRiver is, so the water is twice as wide:
// the value grows from 19 at the top to 24 at 768.
double riverWidth(double y) { return 19 + 5 * smooth(0, 768, y); }
// The distance is taken straight sideways, not square to the river's course. The noise shifts it a
// little to make the banks uneven.
double toRiver(double x, double y) {
  return std::abs(x - WarPlan::riverAt(static_cast<float>(y)) - 5 * (cloud(y / 30, 3, 2, 4) - 0.5));
}

// Where the land may rise: 0 near a road, a city or the river, up to 1 far from them.
class Wilderness {
 public:
  Wilderness() {
    for (const WarPlan::Road& road : WarPlan::roads)
      for (const Point& p : WarPlan::track(road, 14)) kept_.push_back({p, 34});
    for (const WarPlan::City& city : WarPlan::cities) kept_.push_back({{city.x + 77.f, city.y + 54.f}, 96});
  }
  // The nearest obstacle decides. The river holds the land flat up to 40 and lets go at 90; a road
  // point does so from 34 to 94. Heights count 1.25 times, so the flat zone around a point is
  // wider than it is tall.
  double at(double x, double y) const {
    double least = std::min(1.0, (toRiver(x, y) - 40) / 50);
    for (const auto& [p, reach] : kept_) least = std::min(least, (std::hypot(p.x - x, (p.y - y) * 1.25) - reach) / 60);
    return std::max(0.0, least);
  }

 private:
  std::vector<std::pair<Point, double>> kept_;
};

// Harvested fields aslant, with hedges between them.
Colour fieldAt(double x, double y) {
  const double warp = 30 * (cloud(x / 130, y / 90, 2, 3) - 0.5), across = (x + 2 * y) / 74 + warp / 24, deep = (2 * y - x) / 60;
  // floor and not a plain cast: deep is negative where x exceeds 2 * y, and a cast would join the
  // cells on both sides of 0 into one.
  const int i = static_cast<int>(std::floor(across)), j = static_cast<int>(std::floor(deep));
  // edge is the distance to the nearest side of the cell, at most 0.5, and gives the hedges. kind
  // has to stay in 0 to below 1, as it picks one of four crops: 0.6 * 4 is cut to index 2.
  const double edge = std::min({across - i, i + 1 - across, deep - j, j + 1 - deep}), kind = lattice(i, j, 7);
  const double furrow = std::sin((kind > 0.5 ? across : deep) * 50);
  constexpr Colour crops[] = {0xC09A50, 0xDCB45C, 0x9A8A4C, 0xA46A3C};
  const Colour crop = mix(crops[static_cast<int>(kind * 4)], silk::white, 0.05 + 0.05 * furrow);
  return mix(mix(0x5A4A2C, crop, 0.75), crop, smooth(0.01, 0.08, edge));
}

Colour groundAt(double x, double y, double rise) {
  const double broad = cloud(x / 130, y / 84, 3, 11), fine = cloud(x / 6, y / 4, 2, 5) - 0.5;
  const Colour grass = mix(0x8E7E46, 0xB08A4C, cloud(x / 44, y / 26, 3, 8)),
               heath = mix(0x7A4C2A, 0xA4663A, cloud(x / 12, y / 8, 3, 21));
  // Fields appear only where broad passes about 0.5 and the land is low; from a rise of 0.5 on
  // there are none.
  Colour ground = mix(grass, fieldAt(x, y), smooth(0.5, 0.53, broad) * (1 - smooth(0.1, 0.5, rise)));
  ground = mix(heath, ground, 0.2 + 0.8 * smooth(0.36, 0.47, broad));
  const auto height = [&](double px, double py) { return cloud(px / 50, py / 36, 4, 31); };
  const double slope = (height(x + 3, y + 3) - height(x - 3, y - 3)) * (1.8 + 3 * rise);
  ground = mix(ground, slope < 0 ? Colour(0xF8D8A0) : Colour(0x34242E), std::min(0.5, std::abs(slope)));
  const double bank = toRiver(x, y), wide = riverWidth(y);
  // Past wide + 11 the blend below is all ground, so skipping it beyond wide + 12 leaves no seam.
  // With wide at 19, water gives way between 18 and 20, bare sand lasts to 21, and by 30 the land
  // has taken over.
  if (bank < wide + 12) {
    const double wave = cloud(x / 5, y / 46, 3, 2);
    const Colour water = mix(mix(0x3A6A74, 0x28505E, smooth(0, wide, bank)), 0xF4C890, smooth(0.58, 0.78, wave) * 0.6);
    ground = mix(water, mix(0xD8B478, ground, smooth(wide + 2, wide + 11, bank)), smooth(wide - 1, wide + 1, bank));
  }
  return mix(ground, fine > 0 ? silk::white : ink::black, std::abs(fine) * 0.2);
}

void road(Canvas& c, const WarPlan::Road& way) {
  const std::vector<Point> points = WarPlan::track(way, 14);
  c.lines(points, false).stroke(Colour(0x3E2C1C, 0.45), 12).stroke(Colour(0xC8A670, 0.75), 8).stroke(Colour(0xE4C890, 0.6), 4);
}

void bridge(Canvas& c, const WarPlan::Road& way) {
  const Point from = WarPlan::city(way.from).foot(), to = WarPlan::city(way.to).foot();
  // The bridge lies along the straight line between the two cities, not along the road's own curve
  // at the bend. 57.2958 turns radians into degrees.
  const double turn = std::atan2(to.y - from.y, to.x - from.x) * 57.2958;
  c.place({.x = way.bend.x, .y = way.bend.y, .turn = turn}, [&] {
    c.box(-35, 6, 70, 9, 3).fill(Colour(0x14202A, 0.5));
    c.box(-36, -9, 72, 18, 2).fill(down(0xD8BC8C, 0xA07E50)).stroke(0x2A1A12, 1.6);
    for (float x = -31; x < 34; x += 6) c.lines({{x, -8}, {x, 8}}, false).stroke(Colour(0x5A3E24, 0.55), 1);
    for (const double y : {-10.5, 7.5}) {
      c.box(-37, y, 74, 3.4, 1.5).fill(0xB84A2E).stroke(0x2A1410, 1);
      for (int i = 0; i < 5; ++i) c.box(-37 + i * 17.2, y - 2, 4, 6, 1).fill(0xE07A4A).stroke(0x2A1410, 0.9);
    }
  });
}

// Mountains, warm on the side of the evening sun, their feet lost in the land.
void crag(Canvas& c, float x, float foot, float w, float h, uint32_t seed) {
  Dice dice(seed);
  // The order of these draws is part of the shape: one more or one less changes everything after
  // it for the same seed.
  const auto about = [&](double middle, double off) { return static_cast<float>(dice.between(middle - off, middle + off)); };
  struct Peak {
    float aside, size;
  };
  const Peak peaks[] = {{0, 1}, {about(-0.42, 0.06), about(0.62, 0.12)}, {about(0.4, 0.06), about(0.56, 0.12)}};
  for (const auto& [aside, size] : peaks) {
    const float m = x + aside * w, half = w * 0.42f * size, top = foot - h * size, lean = about(0, 0.1) * w;
    const std::vector<Point> outline{{m - half, foot},
                                     {m - half * about(0.72, 0.06), foot - h * size * 0.38f},
                                     {m - half * about(0.36, 0.08) + lean, foot - h * size * 0.78f},
                                     {m + lean, top},
                                     {m + half * about(0.32, 0.08) + lean, foot - h * size * 0.8f},
                                     {m + half * about(0.64, 0.06), foot - h * size * 0.4f},
                                     {m + half, foot}};
    c.curve(outline).fill(
        Paint(Paint::linear, {{0, 0x9A8494}, {0.4, 0xA87650}, {0.78, Colour(0x9A7444, 0.85)}, {1, Colour(0x9A7A48, 0)}}));
    c.curve(outline).clipped([&] {
      c.lines({{m + lean, top},
               {m + half, top},
               {m + half, foot},
               {m + half * 0.1f, foot},
               {m + lean + half * 0.12f, top + h * size * 0.4f}})
          .fill(down(Colour(0x2E2038, 0.55), Colour(0x3A2A30, 0)));
      for (int i = 0; i < 12; ++i) {
        const float from = m + lean + about(0, 0.6) * half, y = top + about(0.32, 0.24) * h * size,
                    out = (from - m - lean) * 0.5f;
        c.brush({{from, y}, {from + out * 0.5f, y + h * 0.13f}, {from + out, y + h * 0.28f}}, w * 0.034,
                i % 2 ? Colour(0x4A3038, 0.4) : Colour(0xFFE2B0, 0.45), 0.6, 0);
      }
    });
    // The first and last points, both at the foot, are left out, so no line is drawn where the
    // mountain fades into the land.
    c.curve({outline.begin() + 1, outline.end() - 1}, false).stroke(Colour(0x3A262C, 0.5), 1.3);
  }
}

class Country {
 public:
  explicit Country(Canvas& c) : c_(c), v_{c, 0, 0} {}
  // Meant to run once per object, since the lists are filled here and not emptied. The order
  // matters: bridges and camps claim their places before wilds looks for free ones.
  void draw() {
    ground();
    for (const WarPlan::Road& way : WarPlan::roads) {
      road(c_, way);
      const bool crosses = WarPlan::city(way.from).realm != WarPlan::city(way.to).realm;
      if (crosses) stand(way.bend, [this, way] { bridge(c_, way); });
    }
    for (const WarPlan::City& city : WarPlan::cities)  // trodden ground
      c_.oval(city.x + 77, city.y + 56, 72, 38)
          .fill(Paint(Paint::radial, {{0, Colour(0xCCA870, 0.9)}, {0.7, Colour(0xCCA870, 0.6)}, {1, Colour(0xCCA870, 0)}}));
    for (const auto& [base, cloth] : {std::pair{WarPlan::bases[0], gold}, {WarPlan::bases[1], azure}}) {
      camp(WarPlan::city(base), cloth);
      lights_.push_back({WarPlan::city(base).foot(), 240, cloth, 0.2});
    }
    wilds();
    // Sorting by the foot gives the depth. Being stable, it keeps things on the same height in the
    // order they were stood.
    std::ranges::stable_sort(things_, {}, [](const Thing& thing) { return thing.at.y; });
    for (const Thing& thing : things_) thing.draw();
    evening();
  }

 private:
  struct Thing {
    Point at;
    std::function<void()> draw;
  };
  struct Light {
    Point at;
    double radius;
    Colour colour;
    double strength;
  };
  // Nothing is drawn yet. The function runs after the sort, so what it captures must still be
  // valid then; the place counts as taken at once.
  void stand(Point at, std::function<void()> draw, float reach = 24) {
    things_.push_back({at, std::move(draw)});
    taken_.push_back({at, reach});
  }
  // Both reaches are added, and heights count 1.7 times. A tree of reach 5 must stay 29 away
  // sideways from a hut of reach 24, but only about 17 above or below it.
  bool isFree(Point at, float reach) const {
    return std::ranges::all_of(
        taken_, [&](const auto& one) { return std::hypot(one.first.x - at.x, (one.first.y - at.y) * 1.7) > one.second + reach; });
  }
  // Finds the spot on the ground plan that shows at p, solving x = first - second and y = (first +
  // second) / 2. (100, 60) gives 110 and 10.
  static View::Spot spot(Point p) { return {p.y + p.x / 2, p.y - p.x / 2}; }

  void ground() {
    constexpr int step = 8;  // between them the land rises evenly
    // Wilderness::at walks through every kept point, so it is asked only once per 8 pixels each
    // way. The spare column and row let the last pixels find a right and a lower neighbour.
    const int columns = c_.width() / step + 2;
    std::vector<double> rises;
    for (int y = 0; y <= c_.height() + step; y += step)
      for (int i = 0; i < columns; ++i) rises.push_back(wilderness_.at(i * step, y));
    for (int y = 0; y < c_.height(); ++y) {
      // This writes whole pixels over whatever is there, which is why ground comes first.
      uint32_t* line = c_.row(y);
      for (int x = 0; x < c_.width(); ++x) {
        const double* at = &rises[static_cast<size_t>(y / step * columns + x / step)];
        const double u = x % step / static_cast<double>(step), w = y % step / static_cast<double>(step);
        // Blends the four corners around the pixel. At x = 20, y = 12 both u and w are 0.5, and
        // each corner counts a quarter.
        const double rise = (at[0] * (1 - u) + at[1] * u) * (1 - w) + (at[columns] * (1 - u) + at[columns + 1] * u) * w;
        line[x] = packed(groundAt(x, y, rise));
      }
    }
  }

  // Tents in the colour of their side around its base, as far as no road leads there.
  void camp(const WarPlan::City& base, const Colour& cloth) {
    const Point m{base.x + 77.f, base.y + 48.f};
    int count = 0;
    for (float y = m.y - 120; y < m.y + 130; y += 27) {
      // Rows are 27 apart, an odd number, so y % 2 changes from row to row and every other row
      // shifts by 19, about half of the 39 between tents.
      for (float x = m.x - 170 + (static_cast<int>(y) % 2) * 19; x < m.x + 175; x += 39) {
        const Point at{x, y};
        const bool underMarker = std::abs(x - m.x) < 92 && y - m.y > -62 && y - m.y < 84;
        if (underMarker || std::hypot((x - m.x) / 168, (y - m.y) / 122) > 1 || !isOffRoad(at)) continue;
        // count goes up only for places that passed the tests. Of six, number 0 is a flag and 3 a
        // brazier; 1 and 5 are tents in the full colour, 2 and 4 in a paler one.
        const int kind = count++ % 6;
        if (kind == 3) lights_.push_back({{x, y - 8}, 46, glow::fire, 0.8});
        stand(at, [=, this] {
          if (kind == 3) return yard::brazier(v_, spot(at), 3);
          if (kind == 0) return yard::flag(v_, spot(at), 46, cloth);
          yard::tent(v_, spot({at.x, at.y - 9}), 18, kind % 2 ? cloth : mix(cloth, silk::cream, 0.45));
        });
      }
    }
  }
  static bool isOffRoad(Point at) {
    for (const WarPlan::Road& road : WarPlan::roads)
      for (const Point& p : WarPlan::track(road, 14))
        if (std::hypot(p.x - at.x, (p.y - at.y) * 1.3) < 30) return false;
    // These limits are fixed numbers, not taken from the canvas, and have to follow a change of
    // the map's size, as do those in wilds.
    return at.x > 26 && at.x < 1112 && at.y > 36 && at.y < 752;
  }

  // Mountains first, then hamlets and woods between them.
  void wilds() {
    Dice dice(5);
    // Large things go first, while there is room. Each try throws the dice three times whether or
    // not anything is stood, so a changed test leaves the later places as they were.
    for (int i = 0; i < 5200; ++i) {
      const Point at{static_cast<float>(dice.between(16, 1122)), static_cast<float>(dice.between(30, 764))};
      const double wild = wilderness_.at(at.x, at.y - 10), kind = dice.unit();
      const auto seed = static_cast<uint32_t>(i);
      if (i < 900) {
        // With wild 0.8 and kind 0.5 the mountain is 78 wide and keeps about 28 free.
        const float wide = static_cast<float>(58 + 50 * wild * kind), reach = wide * 0.36f;
        if (wild > 0.6 && isFree(at, reach)) stand(at, [=, this] { crag(c_, at.x, at.y, wide, wide * 0.72f, seed); }, reach);
      } else if (i < 1200) {
        if (wild > 0.12 && wild < 0.7 && at.x > 50 && at.x < 1090 && isFree(at, 42)) hamlet(at);
      } else if (wild > 0.08 && cloud(at.x / 60, at.y / 44, 2, 77) > 0.47 && isFree(at, 5)) {
        stand(at, [=, this] { plant(at, 9 + 6 * kind, seed); }, 5);
      }
    }
  }
  void hamlet(Point at) {
    static constexpr Style hut{0xD8AE68, 0x6A3C26, 0xF4E2BC, 0x9A8E78, 0xF0CC88};
    // The caller has tested the place once for both huts. Tested singly, the second would fail:
    // they stand about 30 apart by the measure of isFree, less than their two reaches of 24.
    for (const Point& aside : {Point{-14, -5}, Point{13, 2}}) {
      const Point p = at + aside;
      lights_.push_back({{p.x - 2, p.y - 3}, 15, lamp, 0.7});
      stand(p, [=, this] { pavilion({c_, p.x, p.y - 13, 0.62}, {0, 0, 26, 20, 0, 14}, hut, 1); });
    }
  }
  void plant(Point at, double size, uint32_t seed) const {
    if (seed % 4 == 0) return yard::pine(v_, spot(at), size * 1.5);
    yard::tree(v_, spot(at), size, seed % 7 == 1 ? Leaves::green : Leaves::autumn, seed);
  }

  void evening() {  // the sun has set behind the attackers
    c_.box(0, 0, c_.width(), c_.height())
        .fill(
            Paint(Paint::linear, {{0, Colour(0x3A1A10, 0.2)}, {0.5, Colour(0x22182A, 0.34)}, {1, Colour(0x0E1C3A, 0.46)}}, -28));
    for (const double y : {150.0, 430.0, 690.0}) drift(c_, y, 46, Colour(0xE8B890, 0.14), static_cast<uint32_t>(y));
    // The lights follow the darkening and the mist, or both would dim them.
    for (const Light& each : lights_) light(c_, each.at.x, each.at.y, each.radius, each.colour, each.strength);
  }

  Canvas& c_;
  View v_;
  const Wilderness wilderness_;
  std::vector<Thing> things_;
  std::vector<std::pair<Point, float>> taken_;  // and how far around
  std::vector<Light> lights_;
};
}  // namespace

UiPictures warMapPictures() {
  // A new Country for each drawing, so its lists begin empty.
  return {{"allianceBattleProceed/map", WarPlan::width, WarPlan::height, [](Canvas& c) { Country(c).draw(); }}};
}
