/*
 * Paints the pictures of a lucky wheel: the disc, its pointer, the sheet for ten turns, a price
 * label and three buttons. turnplatePictures ties a name and a size to a function that draws on a
 * canvas of that size. The drawing functions share no state. Much of their layout is in fixed
 * numbers that fit the sizes in that table, so the two have to be changed together.
 */
#include <numbers>

#include "sample/art/Frames.h"
#include "sample/art/Icons.h"

// The wheel of luck, and the sheet with what ten turns have won.
namespace {
// A fan from the centre along an arc, its angles in degrees clockwise from straight up. Taking off
// 90 does that: for 0 to 45 the first rim point lies at -90, which is (0, -radius), and the last
// at -45.
std::vector<Point> slice(double from, double until, double radius) {
  std::vector<Point> points{{0, 0}};
  for (int i = 0; i <= 12; ++i) {
    const double angle = (from + (until - from) * i / 12 - 90) * std::numbers::pi / 180;
    points.push_back({static_cast<float>(std::cos(angle) * radius), static_cast<float>(std::sin(angle) * radius)});
  }
  return points;
}

// Eight slices from straight up, vermilion and cream in turn.
void wheel(Canvas& c) {
  // Only the width is used, for both axes, so the picture has to be square. At 468 the middle is
  // 234, outer 229 and inner 199.
  const double m = c.width() / 2.0, outer = m - 5, inner = outer - 30;
  Canvas body = c.blank();
  body.disc(m, m, outer).fill(ink::black);
  c.shadow(body, 0, 3, 4, Colour(0x000000, 0.6));
  c.disc(m, m, outer).fill(slanted(0x9C2A1C, 0x4A120C));
  c.place({.x = m, .y = m}, [&] {
    for (int i = 0; i < 8; ++i) {
      const bool red = i % 2 == 0;
      c.lines(slice(i * 45, i * 45 + 45, inner))
          .fill(red ? Paint(Paint::radial, {{0, 0xF08A5A}, {0.6, 0xD0522E}, {1, 0xA8341E}})
                    : Paint(Paint::radial, {{0, 0xFFFBEA}, {0.6, 0xF4E4C0}, {1, 0xD8BE88}}));
      c.place({.turn = i * 45 + 22.5}, [&] {  // a cloud towards the rim
        const Colour line = red ? Colour(0xFFD8A0, 0.42) : Colour(0xC0703A, 0.42);
        c.curve({{-26, static_cast<float>(-inner + 16)},
                 {-12, static_cast<float>(-inner + 8)},
                 {0, static_cast<float>(-inner + 15)},
                 {12, static_cast<float>(-inner + 8)},
                 {26, static_cast<float>(-inner + 16)}},
                false)
            .stroke(line, 2.4);
      });
    }
  });
  emboss(c, goldMetal, 1.6, [&](Canvas& metal) {
    metal.disc(m, m, outer - 3).stroke(ink::black, 6).disc(m, m, inner + 1).stroke(ink::black, 5);
    for (int i = 0; i < 8; ++i)
      metal.place({.x = m, .y = m, .turn = i * 45.0}, [&] { metal.box(-1.5, -inner, 3, inner).fill(ink::black); });
    metal.disc(m, m, 64).stroke(ink::black, 5);
    for (int i = 0; i < 56; ++i)
      if (i % 8)
        metal.place({.x = m, .y = m, .turn = i * 360 / 56.0},
                    [&] { metal.disc(0, -(outer + inner) / 2 + 1, 3).fill(ink::black); });
  });
  // The spokes run right to the centre. This disc comes last to hide where they meet, and at 62 it
  // just overlaps the gold ring, whose inner edge is at 64 - 2.5 = 61.5.
  c.disc(m, m, 62).fill(round(0x6E1A12, 0x3A0E0A));
}

// It turns about a point 65 above its lower edge.
void pointer(Canvas& c) {
  const float x = c.width() / 2.f, y = c.height() - 65.f;
  // The lower corners of the head lie 43 and 47 from (x, y), inside the discs drawn below, so head
  // and disc merge into one outline.
  const std::initializer_list<Point> tip{{x, 4}, {x + 21, y - 38}, {x + 9, y - 46}, {x - 9, y - 46}, {x - 21, y - 38}};
  Canvas body = c.blank();
  body.lines(tip).fill(ink::black).disc(x, y, 54).fill(ink::black);
  c.shadow(body, 0, 3, 3);
  emboss(c, goldMetal, 2.4, [&](Canvas& metal) { metal.lines(tip).fill(ink::black).disc(x, y, 52).fill(ink::black); });
  c.lines({{x, 20}, {x + 7, y - 56}, {x - 7, y - 56}}).fill(down(0xE8452C, 0x9C2A1C));
  c.disc(x, y, 42).fill(Paint(Paint::linear, {{0, 0xD8563A}, {0.5, 0xA82F1E}, {1, 0x6E1A12}})).stroke(0x4A0E0A, 2);
  c.oval(x, y - 19, 28, 15).fill(down(Colour(0xFFE8C8, 0.36), Colour(0xFFE8C8, 0.02)));
  lettering(c, "福", 46, x, y, gilded());
}

void tenSheet(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(2, 2, w - 4, h - 4, 10).fill(down(0x5A1A12, 0x33140F, 0x1D1310));
  c.box(2, 2, w - 4, h - 4, 10).clipped([&] {
    // Twenty rays 18 degrees apart close the circle. At 700 they pass the farthest corner, about
    // 520 away on a sheet of 650 by 440, and the clip cuts off the rest.
    for (int i = 0; i < 20; ++i)
      c.place({.x = w / 2, .y = 30, .turn = i * 18.0},
              [&] { c.lines({{0, 0}, {700, -40}, {700, 40}}).fill(Colour(0xFFB04A, i % 2 ? 0.03 : 0.1)); });
  });
  emboss(c, goldMetal, 1.8, [&](Canvas& rim) {
    rim.box(4, 4, w - 8, h - 8, 10).stroke(ink::black, 5);
    for (const bool right : {false, true})
      rim.place({.x = right ? w - 13 : 13, .y = 13, .mirror = right}, [&] { cornerFret(rim, 30); });
  });
  lettering(c, "恭喜获得", 42, w / 2, 46, gilded(), 8);
}

void priceLabel(Canvas& c) {
  ribbon(0x0E0907, 0.85)(c);
  Canvas stone(24, 24);
  icon("gold")(stone);
  c.put(stone, 1, CAIRO_OPERATOR_OVER, 74, 3);
  c.text("消耗", Font::text, 19, 44, 15).fill(0xF4ECD9);
}
}  // namespace

UiPictures turnplatePictures() {
  return {{"activitys/turnplate/turnplateBg", 468, 468, wheel},
          {"activitys/turnplate/pointer", 116, 160, pointer},
          {"activitys/turnplate/take", 200, 66, button("免费转一次", Look::red, 27)},
          {"activitys/turnplate/agin", 200, 66, button("转一次", Look::jade, 27)},
          {"activitys/turnplate/ten", 200, 66, button("转十次", Look::red, 27)},
          {"activitys/turnplate/text", 170, 30, priceLabel},
          {"activitys/turnplate/tenBg", 650, 440, tenSheet}};
}
