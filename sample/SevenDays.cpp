/*
 * Builds the pictures for the first week's rewards: a calendar leaf, the signs of the days, a
 * title, a button and a wide banner with cards. The leaf and the signs are separate pictures of
 * the same size, 88 × 88, so that a sign laid over the leaf falls on its paper. The banner is
 * painted from back to front: ground and light within a clip, then cards, words and frame.
 */
#include <cmath>
#include <numbers>

#include "sample/Scenes.h"
#include "sample/art/Desk.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"

// The first seven days: a leaf of the calendar for each, and two draws of heroes at their end.
namespace {
void leaf(Canvas& c) {
  const double w = c.width(), h = c.height();
  // The paper gets a canvas of its own because the shadow is made from what is drawn on it.
  Canvas paper = c.blank();
  paper.box(4, 6, w - 8, h - 10, 6).fill(down(0xF6E8C8, 0xD8BC88));
  c.shadow(paper, 0, 3, 3).put(paper);
  c.box(4, 6, w - 8, 24, 6).fill(down(0xC8452B, 0x8A2416));
  c.text("第", Font::title, 17, w * 0.3, 18).fill(0xFFF0D0).text("天", Font::title, 17, w * 0.7, 18).fill(0xFFF0D0);
  for (const double x : {w * 0.3, w * 0.7})
    c.box(x - 2.5, 2, 5, 10, 2).fill(down(bronze::shine, bronze::dark)).stroke(0x2A1408, 1);
  c.box(4, 6, w - 8, h - 10, 6).stroke(0x5A3A1C, 1.6);
}

Draw dayNumber(const char* sign) {
  return [sign](Canvas& c) { c.text(sign, Font::brush, 50, c.width() / 2.0, c.height() * 0.62).fill(0x3A1A10); };
}

void card(Canvas& c, double x, double y, double turn) {
  c.place({.x = x, .y = y, .turn = turn}, [&] {
    Canvas back(244, 348);
    cardBack(back);
    // 244 × 348 at 0.345 is about 84 × 120, so -42 and -60 put the card's middle at x, y and the
    // turn goes around it.
    c.place({.x = -42, .y = -60, .scale = 0.345}, [&] { c.put(back); });
  });
}

void banner(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(1, 1, w - 2, h - 2, 8).clipped([&] {
    c.box(0, 0, w, h).fill(down(0x7A2A1A, 0x2A100C));
    for (const double x : {86.0, w * 0.5 + 88}) {
      c.disc(x, h / 2, 130).fill(round(Colour(0xFFD070, 0.75), Colour(0xFF8A2A, 0)));
      for (int i = 0; i < 14; ++i) {
        const double turn = i * 360.0 / 14, steep = std::abs(std::sin(turn * std::numbers::pi / 180));
        // Rays stop at 69 above or below the middle, or at a length of 190. At 0 degrees the floor
        // of 0.01 avoids a division by zero and 190 wins; at about 77 degrees the length is 70.8.
        const auto end = static_cast<float>(std::min(190.0, (h / 2 - 6) / std::max(0.01, steep)));  // inside the frame
        c.place({.x = x, .y = h / 2, .turn = turn}, [&] {
          c.lines({{0, 0}, {end, -end / 21}, {end, end / 21}})
              .fill(across({{0, Colour(0xFFE0A0, 0.2)}, {0.5, Colour(0xFFE0A0, 0.14)}, {1, Colour(0xFFE0A0, 0)}}));
        });
      }
    }
    c.box(w / 2 - 1, 14, 2, h - 28).fill(down(Colour(0xFFD898, 0), Colour(0xFFD898, 0.7), Colour(0xFFD898, 0)));
  });
  card(c, 86, h / 2, -5);
  // The fan is drawn from left to right, so the right card lies on top. The outer two stand 24
  // aside and 4.5 lower.
  for (const double turn : {-15.0, 0.0, 15.0}) card(c, w / 2 + 88 + turn * 1.6, h / 2 + std::abs(turn) * 0.3, turn);
  // The first pair fixes the types for the second, so its place has to be written as 240.0.
  for (const auto& [words, x] : {std::pair{"精锐点将", 240.0}, {"橙将十连抽", w / 2 + 280}}) {
    c.text("第七天", Font::title, 18, x, 28).fill(0xFFE9B0);
    lettering(c, words, 26, x, 60, gilded(), 1);
  }
  emboss(c, goldMetal, 1.4, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 8).stroke(ink::black, 3.4); });
}
}  // namespace

UiPictures weekPictures() {
  UiPictures all{{"weeklyReward/title_weekly", 200, 42, titled("七日登录", emblem::calendar)},
                 {"weeklyReward/day_bg", 88, 88, leaf},
                 {"weeklyReward/bottom_banner", 741, 150, banner},
                 {"weeklyReward/btn_hero", 150, 54, button("领取武将", Look::red, 24)}};
  // The count goes up before use: the six signs become num_1 to num_6.
  for (int day = 0; const char* sign : {"一", "二", "三", "四", "五", "六"})
    all.push_back({"weeklyReward/num_" + std::to_string(++day), 88, 88, dayNumber(sign)});
  return all;
}
