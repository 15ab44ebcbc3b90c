/*
 * Paints the pictures for the VIP levels, their gifts and the first recharge. vipPictures lists
 * names, sizes and drawing functions, then appends one numeral for each level. The large offer is
 * built in layers inside a rounded clip, and its band, lettering and gold rim are laid on after
 * the clip has ended.
 */
#include "sample/Catalogue.h"
#include "sample/art/Frames.h"
#include "sample/art/Noise.h"
#include "sample/art/Portrait.h"

// The VIP levels and their gifts, and the offer for the first recharge.
namespace {
// A hero before the sun, and beside him room for what he brings.
void offer(Canvas& c) {
  const double w = c.width(), h = c.height(), middle = w * 0.715;
  constexpr double sunX = 200, sunY = 190;
  c.box(4, 4, w - 8, h - 8, 14).clipped([&] {
    c.box(0, 0, w, h).fill(Paint(Paint::linear, {{0, 0xA8321E}, {0.5, 0x6E1A12}, {1, 0x2A0C08}}, 40));
    // Rays of 900 outrun the farthest corner, some 690 from the sun on a picture of 818 by 499, so
    // their ends stay out of sight.
    for (int i = 0; i < 20; ++i)
      c.place({.x = sunX, .y = sunY, .turn = i * 18.0},
              [&] { c.lines({{0, 0}, {900, -46}, {900, 46}}).fill(Colour(0xFFC860, i % 2 ? 0.05 : 0.16)); });
    c.disc(sunX, sunY, 250).fill(round(Colour(0xFFE9A0, 0.95), Colour(0xFF9A3A, 0)));
    // The hero comes after the sun and before the dark strip, which therefore shades his lower
    // part as well. Put at -58, his canvas of 512 has its middle at 198, almost on sunX; the clip
    // trims what hangs below the frame.
    Canvas hero(512, 512);
    drawHero(hero, heroOf(10001), Mood::glad);
    c.put(hero, 1, CAIRO_OPERATOR_OVER, -58, -4);
    c.box(0, h - 60, w, 60).fill(down(Colour(0x2A0C08, 0), Colour(0x2A0C08, 0.9)));
  });
  c.place({.x = middle - 200, .y = 0}, [&] {
    // The ribbon is drawn on a canvas of its own, 400 by 110, to keep it to that part of the
    // picture. Put at 30, it has its middle at 85, level with the heading at 84.
    Canvas band(400, 110);
    ribbon(0x9C2A1C, 0.95)(band);
    c.put(band, 1, CAIRO_OPERATOR_OVER, 0, 30);
  });
  lettering(c, "首充豪礼", 64, middle, 84, gilded(), 8);
  lettering(c, "首次充值任意金额，即可领取", 23, middle, 172, down(0xFFFFFF, 0xFFE9B0), 1);
  c.box(middle - 206, 202, 412, 156, 10).fill(Colour(0x140806, 0.62)).stroke(Colour(0xE0A63C, 0.55), 1.6);
  emboss(c, goldMetal, 1.8, [&](Canvas& rim) {
    rim.box(4, 4, w - 8, h - 8, 14).stroke(ink::black, 5);
    for (const bool right : {false, true})
      rim.place({.x = right ? w - 14 : 14, .y = 14, .mirror = right}, [&] { cornerFret(rim, 30); });
  });
}

constexpr int levels = 12;

void privileges(Canvas& c) {
  ribbon(0x7E2418, 0.95)(c);
  lettering(c, "等级特权", 26, c.width() / 2.0, c.height() / 2.0, gilded(), 3);
}

Draw level(bool chosen) {
  // chosen is captured by value because the drawing runs after level has returned. The gold rim
  // goes over the plate.
  return [chosen](Canvas& c) {
    plate(chosen ? 0x9C2A1C : 0x2E1E18)(c);
    if (chosen)
      emboss(c, goldMetal, 1.3, [&](Canvas& rim) { rim.box(2, 2, c.width() - 4, c.height() - 4, 8).stroke(ink::black, 3); });
  };
}
}  // namespace

UiPictures vipPictures() {
  UiPictures all{{"vip/title", 160, 42, caption("VIP特权", 30)},
                 {"vip/vip", 66, 36, caption("VIP", 26, 1)},
                 {"vip/vipTabBG", 9, 9, recess()},
                 {"vip/vipContentBG", 9, 9, recess()},
                 {"vip/vipInfoTitleBG", 220, 44, privileges},
                 {"vip/vipBtn1", 146, 56, level(false)},
                 {"vip/vipBtn2", 146, 56, level(true)},
                 {"vip/vipOpen", 150, 56, button("充 值", Look::red, 25)},
                 {"vip/vipGift", 160, 56, button("领取礼包", Look::red, 24)},
                 {"vip/vipGift2", 160, 56, button("查看礼包", Look::plain, 24)},
                 {"vipGift/title_vipGift", 150, 36, caption("VIP礼包", 24)},
                 {"vipGift/btn_get", 150, 52, button("领 取", Look::red, 24)},
                 {"vipGift/btn_get2", 150, 52, button("已领取", Look::plain, 24)},
                 {"firstCharge/bg", 818, 499, offer},
                 {"firstCharge/rechange", 190, 64, button("前往充值", Look::red, 28)},
                 {"firstCharge/promptlyGet", 190, 64, button("立即领取", Look::jade, 28)}};
  // Both ends count: 0 to 12 makes thirteen numerals. The width of 38 is meant for two digits, so
  // levels from 100 on would need a third width.
  for (int number = 0; number <= levels; ++number)
    all.push_back({"vip/lev" + std::to_string(number), number < 10 ? 22 : 38, 36, caption(std::to_string(number), 29)});
  return all;
}
