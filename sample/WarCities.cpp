/*
 * Paints five small pictures of cities, seen aslant from above, for the alliance war.
 * warCityPictures pairs the end of each name with a method of Town, and built turns that method
 * into a drawing function. Town draws on a spare canvas and notes in lit_ where windows and gates
 * are. built then lays a dark edge under the drawing and adds the lights on top. Within a method
 * the order of calls is the depth: what stands nearer is drawn later.
 */
#include "sample/Catalogue.h"
#include "sample/art/Gear.h"
#include "sample/art/Scenery.h"
#include "sample/art/Yard.h"

// The five kinds of city that the alliances fight for.
namespace {
using yard::Leaves;
constexpr Colour lamp = 0xFFC868;

// Drawn for 130 × 84; the city's plate covers the foot.
class Town {
 public:
  explicit Town(Canvas& c) : c_(c) {}
  void capital() {
    const View v = plot(56);
    wall(v, 56, 9, false);
    house(v, {6, 12, 13, 11, 3, 8}, roofs::slate), house(v, {12, 38, 13, 11, 3, 8}, roofs::slate);
    block(v, {15, 13, 28, 26, 3, 5}, 0xD8CCB0);
    house(v, {19, 17, 20, 18, 8, 8}, roofs::gilded, 3);
    // The near walls have to follow the houses, whose feet they hide; the far walls came before
    // them.
    wall(v, 56, 9, true);
    // Towers of 11 set at 45 end flush with the side of 56. The far corner at (0, 0) gets none.
    for (const auto& [a, d] : {std::pair{0.0, 45.0}, {45.0, 0.0}, {45.0, 45.0}}) {
      block(v, {a, d, 11, 11, 3, 13}, stone);
      house(v, {a + 1, d + 1, 9, 9, 16, 5}, roofs::gilded);
    }
  }
  void town() {
    const View v = plot(52);
    wall(v, 52, 7, false);
    house(v, {6, 8, 16, 12, 3, 9}, roofs::teal), house(v, {30, 8, 15, 12, 3, 9}, roofs::slate);
    house(v, {7, 29, 14, 13, 3, 9}, roofs::slate);
    yard::tree(v, {27, 27, 3}, 12, Leaves::autumn, 6);
    house(v, {30, 28, 14, 12, 3, 9}, roofs::teal);
    wall(v, 52, 7, true);
    house(v, {16, 44, 20, 9, 10, 7}, roofs::red);
  }
  void pass() {
    crag({{3, 62}, {6, 44}, {13, 30}, {19, 13}, {25, 5}, {33, 17}, {39, 33}, {46, 46}, {50, 62}, {38, 69}, {14, 69}}, 26);
    const View v{c_, 40, 47};
    block(v, {-8, 0, 56, 12, 0, 21}, stone);
    // Eight merlons from -7 to 42; the last ends at 46, just inside the wall's end at 48.
    for (double a = -7; a < 46; a += 7) block(v, {a, 9, 4, 3, 21, 4}, stone);
    v.leftWall({12, 12}, [&] { c_.box(0, -15, 14, 15.5, 7).fill(0x1A1014).stroke(0xE0C48A, 1.4); });
    house(v, {5, -2, 25, 13, 22, 8}, roofs::red, 2);
    lit_.push_back(v.at({19, 12, 7}));
    // The second rock comes after the wall and covers its right end, while the first one stands
    // behind the wall.
    crag({{72, 78}, {76, 58}, {85, 42}, {92, 19}, {100, 6}, {107, 16}, {114, 34}, {122, 52}, {127, 76}, {112, 82}, {86, 82}},
         101);
  }
  void harbour() {
    c_.curve({{4, 58}, {24, 44}, {66, 40}, {106, 46}, {126, 60}, {108, 76}, {64, 81}, {22, 76}})
        .fill(down(0x5A98A8, 0x24566A))
        .stroke(0xC8A468, 2.6);
    for (const auto& [x, y] : {std::pair{28.f, 68.f}, {74.f, 74.f}, {100.f, 62.f}})
      c_.brush({{x - 12, y}, {x, y - 1.5f}, {x + 12, y}}, 1.8, Colour(0xFFE8C0, 0.6), 0.2, 0.2);
    const View v{c_, 66, 29};
    block(v, {0, 6, 40, 30, 0, 5}, 0xB08A5A);
    house(v, {4, 9, 19, 16, 5, 8}, roofs::teal, 2), house(v, {27, 12, 12, 12, 5, 7}, roofs::slate);
    yard::crates(v, {20, 27, 5}, 3);
    boat(33, 68, 0.92), boat(96, 74, 1.04);
  }
  void depot() {
    const View v = plot(50);
    block(v, {0, 0, 50, 50, 0, 3}, 0x9A7A4C);
    yard::fence(v, {0, 0, 3}, {50, 0, 3}), yard::fence(v, {0, 0, 3}, {0, 50, 3});
    const Style straw{0xD8A848, 0x7A4A2A, 0xE8D4A4, 0x9A8E78};
    yard::silo(v, {14, 14, 3}, 27, straw), yard::silo(v, {38, 12, 3}, 23, straw), yard::silo(v, {13, 38, 3}, 23, straw);
    house(v, {28, 26, 17, 14, 3, 9}, roofs::straw);
    yard::sacks(v, {24, 44, 3}, 5);
  }
  // Call it after the method that builds the city, since that is what fills lit_, and under the
  // same placing, since the points are in the city's own measures.
  void glow(Canvas& to) const {
    for (const Point& window : lit_) light(to, window.x, window.y, 12, lamp, 0.65);
  }

 private:
  struct roofs {
    static constexpr Style gilded{0xE8A838, 0xB83424, 0xF4E2B8, 0xD2C6AA, 0xFFE48A},
        slate{0x5E6A7C, 0x7A3A2A, 0xDCC8A0, 0xA89C88}, teal{0x2E8C8A, 0xA63A26, 0xEAD9B0, 0xC0B49A, 0xA8E0CC},
        red{0xC8452B, 0x8A2A1E, 0xF0DCB0, 0xC0B49A, 0xFFD27A}, straw{0xC89A4A, 0x6A4426, 0xD8C08E, 0x9A8E78};
  };
  // Puts the far corner of a square plot in the middle of the picture, high enough for the near
  // corner to end 4 above the lower edge. For a side of 56 and a height of 84 that is 84 - 4 - 56
  // = 24.
  View plot(double side) { return {c_, c_.width() / 2.0, c_.height() - 4 - side}; }
  // Each house adds one light, however many storeys it has: on its front at deep + length, three
  // tenths along and halfway up the storey. {30, 28, 14, 12, 3, 9} gives 34.2, 40 and 7.5.
  void house(const View& v, const Room& room, const Style& style, int storeys = 1) {
    pavilion(v, room, style, storeys);
    lit_.push_back(v.at({room.across + room.width * 0.3, room.deep + room.length, room.up + room.high * 0.5}));
  }
  // Called twice for a city, with near false before the houses and true after them. The first call
  // also lays the ground slab, 3 high, on which the walls stand; the second adds the gate and its
  // light. With a side of 56 the near walls begin at 52.
  void wall(const View& v, double side, double high, bool near) {
    constexpr double thick = 4;
    if (!near) block(v, {0, 0, side, side, 0, 3}, 0xB09A74);
    const double at = near ? side - thick : 0;
    for (const Room& room : {Room{0, at, side, thick, 3, high}, Room{at, 0, thick, side, 3, high}})
      battlement(v, room, {.first = 1, .pitch = 7, .wide = 4, .high = 2.6}, stone);
    if (!near) return;
    v.leftWall({side * 0.5 - 6, side, 3}, [&] { c_.box(0, -high + 0.5, 11, high, 5).fill(0x1A1014).stroke(0xE0C48A, 1.2); });
    lit_.push_back(v.at({side * 0.5, side, 6}));
  }
  // The outline must not be empty, as its highest point is looked up. Everything right of the
  // ridge is shaded, and the clip keeps shade and cracks within the rock.
  void crag(const std::vector<Point>& outline, float ridge) {
    c_.lines(outline).fill(slanted(0xD8B488, 0x5A4640)).stroke(gear::outline, 1.6);
    c_.lines(outline).clipped([&] {
      const float top = std::ranges::min(outline, {}, &Point::y).y;
      c_.lines({{ridge, top}, {ridge - 4, 40}, {ridge + 5, 60}, {ridge, 84}, {ridge + 60, 84}, {ridge + 60, top}})
          .fill(Colour(0x2E2430, 0.5));
      for (int i = 0; i < 5; ++i) {
        // The remainder scatters the cracks without chance: y comes to 26, 49, 38, 27 and 50.
        const float x = ridge - 16 + i * 8.f, y = 26.f + i * 23 % 34;
        c_.brush({{x, y}, {x - 2, y + 9}, {x - 6, y + 20}}, 3, Colour(0x4A342C, 0.5), 0.6, 0);
      }
    });
  }
  void boat(double x, double y, double size) {
    c_.place({.x = x, .y = y, .scale = size}, [&] {
      c_.curve({{-24, -5}, {-14, 5}, {13, 5}, {25, -7}, {14, -1}, {-12, -1}})
          .fill(down(0xB87444, 0x5A3018))
          .stroke(gear::outline, 1.5);
      // The narrow stroke over the wide one leaves a dark edge of 0.8 on either side of the mast.
      c_.lines({{0, -1}, {0, -46}}, false).stroke(gear::outline, 3.4).stroke(0xA0703C, 1.8);
      c_.curve({{1, -44}, {18, -37}, {20, -22}, {17, -7}, {1, -6}}).fill(slanted(0xFFF2D0, 0xD08A4A)).stroke(gear::outline, 1.5);
      for (const float rib : {-34.f, -25.f, -16.f}) c_.lines({{1, rib}, {19, rib + 3}}, false).stroke(Colour(0x7A4A2A, 0.7), 1.1);
    });
  }

  static constexpr Colour stone = 0xB4A082;
  Canvas& c_;
  std::vector<Point> lit_;
};

// The function returned keeps only the method pointer. Town is made anew on each call, so lit_
// starts empty every time.
Draw built(void (Town::*kind)()) {
  return [kind](Canvas& c) {
    // At 0.96 a width of 130 shrinks to 124.8, which with 2.6 on the left leaves 2.6 on the right:
    // room for the dark edge, which reaches out 1.2.
    const Place inset{.x = c.width() * 0.02, .y = 3, .scale = 0.96};
    Canvas drawn = c.blank();
    Town town(drawn);
    drawn.place(inset, [&] { (town.*kind)(); });
    Canvas edge = drawn;
    edge.tint(Colour(0x140C0A));
    for (const auto& [x, y] : {std::pair{-1.2, 0.0}, {1.2, 0.0}, {0.0, -1.2}, {0.0, 1.2}})
      c.put(edge, 0.8, CAIRO_OPERATOR_OVER, x, y);
    c.put(drawn);
    // The lights use the same inset as the drawing, or they would miss their windows.
    c.place(inset, [&] { town.glow(c); });
  };
}
}  // namespace

UiPictures warCityPictures() {
  UiPictures all;
  // The first pair sets the type for the others, so every method listed must take nothing and
  // return nothing.
  for (const auto& [kind, draw] : {std::pair{"capital", &Town::capital},
                                   {"town", &Town::town},
                                   {"pass", &Town::pass},
                                   {"harbour", &Town::harbour},
                                   {"depot", &Town::depot}})
    all.push_back({std::string("allianceBattleProceed/build/build_") + kind, 130, 84, built(draw)});
  return all;
}
