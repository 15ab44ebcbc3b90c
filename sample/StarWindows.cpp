/*
 * Paints the pictures for raising a hero's stars and for changing a hero, and lists them with
 * their names and pixel sizes. The painters lay themselves out from the canvas size, from
 * discRadius or from fixed numbers, so a size in the table and its painter have to be changed
 * together. The disc and the chains are painted whole and cut by half into two pictures that fit
 * together. starWindowPictures only collects the painters; those defined here run when somebody
 * calls them with a canvas.
 */
#include <numbers>

#include "sample/art/Frames.h"
#include "sample/art/Icons.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

// A hero gains a star: a wheel of trigrams under the night sky.
namespace {
// Shared by gossip, which paints around it, and by the table, whose disc is 2 * 104 = 208 wide. A
// whole number keeps the cast to int there exact.
constexpr double discRadius = 104;

void heavens(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 8).clipped([&] {
    sky(c, 0x0C1226, 0x16223C, 0x1E2840, h * 0.9);
    Dice dice(11);
    // Squaring the brightness keeps most stars small: at 0.5 the radius is 0.5 + 1.1 * 0.25 =
    // 0.775, at 1 it is 1.6.
    for (int i = 0; i < 240; ++i) {
      const double bright = dice.between(0, 1);
      c.disc(dice.between(0, w), dice.between(0, h * 0.86), 0.5 + 1.1 * bright * bright)
          .fill(Colour(0xE8F0FF, 0.25 + 0.6 * bright));
    }
    for (const double y : {h * 0.8, h * 0.92}) drift(c, y, 90, Colour(0x4A5A7C, 0.3), static_cast<uint32_t>(y));
    light(c, w / 2, 242, 330, 0x5A8ACA, 0.5);
  });
  // Comes after the clipped sky so that nothing covers it. The inset of 2 leaves room for the
  // outer half of the stroke, 1.7.
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 8).stroke(ink::black, 3.4); });
}

// The left half of a map of the heavens, around its right edge.
void starMap(Canvas& c) {
  // The centre lies on the right edge, so the right half of each circle falls off the canvas.
  const double x = c.width(), y = 212;
  for (const double radius : {216.0, 240.0, 268.0}) c.disc(x, y, radius).stroke(Colour(0xC8A060, radius > 250 ? 0.2 : 0.4), 1.6);
  for (int i = 0; i < 36; ++i)
    c.place({.x = x, .y = y, .turn = 90 + i * 5.0}, [&] {
      // Every third mark is 24 long and bridges the circles at 216 and 240; the others stop at
      // 226.
      c.box(216, -0.7, i % 3 ? 10 : 24, 1.4).fill(Colour(0xE0BE78, 0.5));
      // Hits i = 4, 13, 22 and 31; 254 is midway between the circles at 240 and 268.
      if (i % 9 == 4) c.disc(254, 0, 3.4).fill(Colour(0xFFE9B0, 0.8));
    });
}

// Three lines each, the lowest bit outermost; a set bit is a whole line, a clear one a broken
// line. 0b110 has its outer line broken and the two inner ones whole.
constexpr int trigrams[] = {0b111, 0b110, 0b101, 0b100, 0b000, 0b001, 0b010, 0b011};

void wheel(Canvas& c) {
  const double m = c.width() / 2.0, middle = 156, wide = 88;
  Canvas body = c.blank();
  body.disc(m, m, middle).stroke(0x141A26, wide);
  // The ring has its own canvas because the shadow is made from its shape; the shadow goes down
  // first, the ring over it.
  c.shadow(body, 0, 3, 5).put(body);
  c.disc(m, m, middle).stroke(Colour(0x2E4A66, 0.7), wide - 14);
  emboss(c, goldMetal, 1.7, [&](Canvas& metal) {
    for (const double edge : {middle - wide / 2, middle + wide / 2}) metal.disc(m, m, edge).stroke(ink::black, 5);
    for (int i = 0; i < 8; ++i)
      metal.place({.x = m, .y = m, .turn = i * 45.0}, [&] {
        for (int line = 0; line < 3; ++line) {
          // Up is outwards here, as the canvas is turned about the wheel's centre. The lines start
          // at -172, -159 and -146, inside the ring, which runs from 112 to 200.
          const double y = -middle - 16 + line * 13;
          trigrams[i] >> line & 1 ? void(metal.box(-21, y, 42, 7, 2).fill(ink::black))
                                  : void(metal.box(-21, y, 18, 7, 2).box(3, y, 18, 7, 2).fill(ink::black));
        }
      });
  });
  for (int i = 0; i < 8; ++i)
    c.place({.x = m, .y = m, .turn = i * 45 + 22.5}, [&] { c.disc(0, -middle, 4).fill(round(0xFFFFFF, 0x6AC8FF)); });
}

// Light and dark, each with a seed of the other.
void gossip(Canvas& c) {
  const double m = discRadius, r = m - 7;
  const Colour day = 0xF2E6C4, night = 0x16283E;
  c.disc(m, m, m - 2).fill(0x120E0C);
  c.disc(m, m, r).fill(slanted(0x2C4A6C, night));
  // The order makes the curved border: first the right half turns light, then a light disc reaches
  // into the dark half above and a dark one into the light half below. Both have half the radius,
  // so they meet in the centre.
  c.disc(m, m, r).clipped([&] {
    c.box(m, 0, m, 2 * m).fill(slanted(0xFFF8E0, 0xD8BE88));
    c.disc(m, m - r / 2, r / 2).fill(slanted(0xFFF8E0, mix(day, 0xD8BE88, 0.5)));
    c.disc(m, m + r / 2, r / 2).fill(slanted(0x2C4A6C, night));
  });
  c.disc(m, m - r / 2, r * 0.15).fill(night).disc(m, m + r / 2, r * 0.15).fill(day);
  emboss(c, goldMetal, 1.7, [&](Canvas& rim) { rim.disc(m, m, m - 4.5).stroke(ink::black, 6); });
}

// Paints the whole picture on a canvas of its own, then shifts it so that (x, y) lands on the
// corner of the part. With x = 104 the disc's column 104 becomes column 0 of the right half. The
// painter therefore runs once for each part, and must paint the same each time for the cut to
// match.
Draw half(const Draw& whole, int width, int height, int x, int y) {
  return [=](Canvas& c) {
    Canvas all(width, height);
    whole(all);
    c.put(all, 1, CAIRO_OPERATOR_OVER, -x, -y);
  };
}

void freePlace(Canvas& c) {
  const double m = c.width() / 2.0;
  c.disc(m, m, m - 3).fill(Paint(Paint::radial, {{0, 0x3A4A62}, {1, 0x0E1420}}));
  emboss(c, goldMetal, 1.6, [&](Canvas& rim) {
    rim.disc(m, m, m - 4).stroke(ink::black, 5);
    rim.box(m - 4, m - 17, 8, 34, 3).box(m - 17, m - 4, 34, 8, 3).fill(ink::black);
  });
}

// Chains across a card, held by a lock in their middle. It breaks in two.
void chains(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 8).fill(Colour(0x080B12, 0.45));
  for (const bool falling : {false, true})
    emboss(c, steelMetal, 1.6, [&](Canvas& iron) {
      constexpr int links = 13;
      for (int i = 0; i < links; ++i) {
        // The half step centres the links in their thirteenths of the diagonal. On a card of 195
        // by 278 the chains lean by about 55 degrees either way, and links 30 long, some 26 apart,
        // overlap a little.
        const double t = (i + 0.5) / links, turn = std::atan2(falling ? h : -h, w) * 180 / std::numbers::pi;
        iron.place({.x = w * t, .y = falling ? h * t : h * (1 - t), .turn = turn}, [&] {
          i % 2 ? void(iron.box(-15, -3, 30, 6, 3).fill(ink::black)) : void(iron.box(-15, -8, 30, 16, 8).stroke(ink::black, 5));
        });
      }
    });
  // The lock is drawn around (50, 50); 50 * 0.88 = 44 brings that point to the middle of the card,
  // where the cut goes through.
  lift(c, {.x = w / 2 - 44, .y = h / 2 - 44, .scale = 0.88}, 6, [](Canvas& lock) {
    lock.disc(50, 50, 46).fill(slanted(0xF0C878, 0x6A3E12)).stroke(0x1E1008, 4);
    lock.disc(50, 50, 33).fill(slanted(0x6A3E12, 0xB8843A)).stroke(0x3A200A, 3);
    lock.disc(50, 44, 10).fill(0x140A06).lines({{45, 46}, {55, 46}, {59, 70}, {41, 70}}).fill(0x140A06);
  });
}

void onwards(Canvas& c) {
  Canvas back = c.blank();
  arrow(26)(back);
  c.place({.x = static_cast<double>(c.width()), .mirror = true}, [&] { c.put(back); });
}

void success(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.oval(w / 2, h / 2, w * 0.48, h * 0.42).fill(round(Colour(0xFFB84A, 0.5), Colour(0xFF8A2A, 0)));
  lettering(c, "升星成功", 54, w / 2, h / 2, gilded(), 10);
}
}  // namespace

UiPictures starWindowPictures() {
  // cardHigh should stay even: each lock half is 278 / 2 = 139 high, and an odd height would lose
  // a row.
  constexpr int disc = static_cast<int>(2 * discRadius), cardWide = 195, cardHigh = 278;
  UiPictures all{
      {"upStar/title", 180, 42, caption("武将升星", 29)},
      {"upStar/bigBg", 936, 566, heavens},
      {"upStar/gossipBg", 277, 490, starMap},
      {"upStar/wheel", 420, 420, wheel},
      {"upStar/gossipLeft", disc / 2, disc, half(gossip, disc, disc, 0, 0)},
      {"upStar/gossipRight", disc / 2, disc, half(gossip, disc, disc, disc / 2, 0)},
      {"upStar/headBg", 92, 92, freePlace},
      {"upStar/headLevBg", 34, 22, panel(0x14100E, 0xE0A63C, 9)},
      {"upStar/starBg", 140, 40, ribbon(0x0E0907, 0.9)},
      {"upStar/num/xin", 32, 32, icon("star")},
      {"upStar/topLock", cardWide, cardHigh / 2, half(chains, cardWide, cardHigh, 0, 0)},
      {"upStar/downLock", cardWide, cardHigh / 2, half(chains, cardWide, cardHigh, 0, cardHigh / 2)},
      {"upStar/label_Success", 340, 90, success},
      {"upStar/icon_Arrow", 40, 26, onwards},
      {"upStar/upStarBtn", 158, 58, button("升 星", Look::red, 25)},
      {"upChangeHero/label_TitleChangeHero", 180, 42, caption("更换武将", 29)},
      {"upChangeHero/changeBtn", 150, 52, button("更 换", Look::red, 25)},
  };
  for (int i = 0; i < 10; ++i) {
    all.push_back({"upStar/num/num_" + std::to_string(i), 24, 34,
                   digit(std::to_string(i), 31, Paint(Paint::linear, {{0.1, 0xFFFBE0}, {0.5, 0xFFD070}, {0.9, 0xD0762A}}))});
  }
  return all;
}
