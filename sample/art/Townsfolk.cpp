/*
 * Draws one walking figure of a chosen kind at a given moment of its step. The function walk turns
 * the step into a swing and a bob, which the parts of the figure share so that legs, arms, robe
 * and load move together. The parts are painted onto a separate layer in an order that decides
 * what covers what, and mirrored for walking right. A shadow goes onto the caller's canvas before
 * that layer is put over it.
 */
#include "sample/art/Townsfolk.h"

#include <numbers>

namespace townsfolk {
namespace {
constexpr Colour line(0x241814, 0.85), skin = 0xF2C8A0, hair = 0x2A1E1A;

struct Clothes {
  Colour robe, sash, legs;
  double length;  // how far the robe reaches
};
// Rows are found by the number of the Kind, as are the functions in attire. A new or moved kind
// needs the same change in both.
constexpr Clothes clothes[] = {{0xC8A468, 0x7A4A2C, 0x6A5A48, 11},
                               {0xE8849C, 0xFFF0D8, 0xB85A78, 16},
                               {0x5A8AB8, 0xF4ECD9, 0x3A5A7A, 16},
                               {0x6A9A5E, 0xC8452B, 0x4A4034, 12}};

// Everything is drawn walking to the left; its own coordinates start between the feet.
struct Figure {
  Canvas& c;
  Kind kind;
  bool back;
  // As walk fills them, swing lies between -1 and 1 and bob between -0.6 and 0.6.
  float swing, bob;

  void legs() const {
    const Colour cloth = clothes[static_cast<int>(kind)].legs;
    for (const float side : {-1.f, 1.f}) {
      // At swing 1 one foot is at 4.6 and raised by 1.6, the other at -4.6 on the ground. Ahead is
      // to the left, so the raised foot is the one behind.
      const float foot = side * swing * 4.6f, lift = std::max(0.f, side * swing) * 1.6f;
      // The wider dark stroke goes first; the cloth over it leaves 0.8 showing on each side as an
      // outline.
      c.lines({{side * 1.4f, -11}, {foot, -1 - lift}}, false).stroke(line, 4.6).stroke(cloth, 3);
      c.oval(foot - 1, -0.6 - lift, 2.7, 1.5).fill(0x2A1E1A);
    }
  }
  void body() const {
    const auto& [robe, sash, legs, length] = clothes[static_cast<int>(kind)];
    // The hem follows from the length: 11 gives -9, 16 gives -4, nearer the feet at 0.
    const float low = -20 + static_cast<float>(length), flare = swing * 1.3f;
    c.curve({{-4, -21}, {4, -21}, {5.6f, -14}, {6 + flare, low}, {0, low + 1.2f}, {-6 + flare, low}, {-5.6f, -14}})
        .fill(slanted(mix(robe, silk::white, 0.25), robe))
        .stroke(line, 1.1);
    c.lines({{-5, -14.6f}, {5.2f, -14.6f}}, false).stroke(sash, 2);
    if (!back) c.lines({{2, -21}, {-2.4f, -16}}, false).stroke(sash, 1.5);
  }
  void arm(float way) const {
    const Colour robe = clothes[static_cast<int>(kind)].robe;
    // The swing is taken off here but added for the legs, so each arm moves against the leg on its
    // side: at swing 1 the hand goes from 5.4 to 2.4 while that foot goes to 4.6.
    c.lines({{way * 4.6f, -19}, {way * 5.4f - swing * way * 3, -12.5f}}, false)
        .stroke(line, 4.2)
        .stroke(mix(robe, silk::white, way < 0 ? 0.2 : 0), 2.7);
    c.disc(way * 5.4 - swing * way * 3, -12, 1.4).fill(skin);
  }
  void head() const {
    c.disc(0, -26.4, 5.4).fill(back ? hair : skin).stroke(line, 1.1);
    // Seen from behind, the head is only a disc of hair, without fringe or eyes.
    if (back) return;
    c.curve({{-5.2f, -27}, {-4, -31}, {1, -32}, {5.2f, -29}, {5.2f, -24}, {3.4f, -26.6f}, {0, -29}, {-3.4f, -28.4f}}).fill(hair);
    for (const float x : {-3.2f, 0.8f}) c.oval(x, -25.6, 0.75, 1.05).fill(hair);
  }
  void attire() const;
};

void porterLoad(const Figure& f) {  // baskets on a pole
  f.c.curve({{-13, -19.5f + f.bob}, {0, -22.6f}, {13, -19.5f + f.bob}}, false).stroke(line, 2.8).stroke(0xD8B070, 1.5);
  for (const float x : {-12.5f, 12.5f}) {
    // The baskets move half as far again as the ends of the pole, so the cords stretch and slacken
    // a little with each step.
    const float y = -8 + f.bob * 1.5f;
    f.c.lines({{x, -19.5f + f.bob}, {x - 3, y - 2}}, false)
        .lines({{x, -19.5f + f.bob}, {x + 3, y - 2}}, false)
        .stroke(0x8A6A42, 0.8);
    f.c.curve({{x - 4, y - 2}, {x + 4, y - 2}, {x + 3, y + 4}, {x - 3, y + 4}})
        .fill(slanted(0xE0B878, 0x8A6034))
        .stroke(line, 0.9);
    f.c.oval(x, y - 2.4, 3.6, 1.8).fill(x < 0 ? Colour(0xE2653A) : Colour(0x8AB04A));
  }
  f.c.curve({{-8.5f, -28}, {0, -35}, {8.5f, -28}, {0, -26.4f}}).fill(slanted(0xF4DC9C, 0xB08A4A)).stroke(line, 1);
}

void parasol(const Figure& f) {
  f.c.disc(0, -32.4, 2.8).fill(hair).stroke(line, 0.9);
  f.c.lines({{5, -13}, {6, -36}}, false).stroke(0x8A5A34, 1.2);
  f.c.curve({{-4, -33}, {0.5f, -38.4f}, {6, -40.4f}, {11.5f, -37.6f}, {15.6f, -32}, {10.6f, -33.6f}, {6, -32.8f}, {0.5f, -34.2f}})
      .fill(slanted(0xFFE6D0, 0xE2583E))
      .stroke(line, 1);
  for (const float x : {1.4f, 6.f, 10.6f}) f.c.lines({{6, -40}, {x, -33.6f}}, false).stroke(Colour(0xB03A28, 0.7), 0.7);
}

void scholarHat(const Figure& f) {
  f.c.curve({{-5, -29}, {-4.4f, -36}, {4, -36.6f}, {5.2f, -29}, {0, -30}}).fill(slanted(0x5A5A66, 0x22202A)).stroke(line, 1);
  f.c.lines({{4.6f, -31}, {8.4f, -26 + f.bob}}, false).stroke(0x33303A, 1.8);
  if (!f.back) f.c.curve({{-9, -17}, {-6, -18.6f}, {-3.6f, -12}, {-7, -10.6f}}).fill(0xFFF8E6).stroke(line, 0.8);
}

void pedlarPack(const Figure& f) {
  // From behind, the pack spans the back, from -6.5 to 6.5; otherwise only a strip from 2.5 to
  // 10.5 shows on the trailing side.
  f.c.box(f.back ? -6.5 : 2.5, -27 + f.bob * 0.5, f.back ? 13 : 8, 14, 2).fill(slanted(0xD09A58, 0x7A4A26)).stroke(line, 1);
  f.c.box(f.back ? -6.5 : 2.5, -22 + f.bob * 0.5, f.back ? 13 : 8, 2).fill(0xC8452B);
  f.c.curve({{-5.8f, -28}, {-3, -33}, {3, -33}, {5.8f, -28}, {0, -29.6f}}).fill(slanted(0xE2704A, 0x8A2A1E)).stroke(line, 1);
}

void Figure::attire() const {
  constexpr void (*worn[])(const Figure&) = {porterLoad, parasol, scholarHat, pedlarPack};
  worn[static_cast<int>(kind)](*this);
}
}  // namespace

void walk(Canvas& c, Kind kind, Way way, double step) {
  // A whole step of 1 is one full cycle, so 0 and 1 give the same pose. The bob runs twice as
  // fast, once for each foot.
  const double turn = step * 2 * std::numbers::pi;
  Canvas layer = c.blank();
  const double x = c.width() / 2.0, foot = c.height() - 3.0;
  const Figure f{layer, kind, way.up, static_cast<float>(std::sin(turn)), static_cast<float>(std::cos(2 * turn)) * 0.6f};
  layer.place({.x = x, .y = foot + f.bob, .mirror = way.right}, [&] {
    // A pedlar facing us carries the pack behind him, so it must be painted before the body. In
    // the other cases the attire goes over the finished figure.
    const bool packBehind = kind == Kind::pedlar && !way.up;
    f.legs(), f.arm(1);
    if (packBehind) f.attire();
    f.body(), f.arm(-1), f.head();
    if (!packBehind) f.attire();
  });
  // The shadow uses foot without the bob, so it stays still on the ground while the figure moves
  // up and down.
  c.oval(x + 2, foot, 9, 3.4).fill(round(Colour(0x2A2234, 0.5), Colour(0x2A2234, 0)));
  c.put(layer);
}
}  // namespace townsfolk
