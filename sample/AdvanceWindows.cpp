#include "sample/Scenes.h"
#include "sample/art/Frames.h"
#include "sample/art/Relief.h"
#include "sample/art/Scenery.h"
#include "sample/art/Soldier.h"

// Advancing a hero and his troops, and the pages that celebrate what a hero has become.
namespace {
// Two places of light, for a hero as he is and as he will be.
void drillHall(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 8).clipped([&] {
    c.box(0, 0, w, h).fill(down(0x3A261C, 0x1A110D));
    for (int i = 0; i < 9; ++i) {  // a wall of spears in their rack
      const double x = w * (0.5 + (i - 4) * 0.026);
      c.box(x - 1.5, h * 0.16, 3, h * 0.66).fill(Colour(0x8A5A34, 0.4));
      c.lines({{static_cast<float>(x), static_cast<float>(h * 0.08)},
               {static_cast<float>(x + 4), static_cast<float>(h * 0.17)},
               {static_cast<float>(x - 4), static_cast<float>(h * 0.17)}})
          .fill(Colour(0xC4D0D4, 0.35));
    }
    c.box(0, h * 0.84, w, h * 0.16).fill(down(0x4A2A1C, 0x160C08));
    for (const double x : {0.27, 0.73}) {
      light(c, w * x, h * 0.46, h * 0.62, x > 0.5 ? 0xFFB85A : 0xFFE8C8, x > 0.5 ? 0.75 : 0.4);
      c.oval(w * x, h * 0.92, w * 0.15, 16).fill(round(Colour(0xFFE0A0, 0.5), Colour(0xFFE0A0, 0)));
    }
  });
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 8).stroke(ink::black, 3.4); });
}

// Three heads of an arrow, each brighter than the one before.
void becomes(Canvas& c) {
  const float h = c.height(), step = c.width() * 0.25f;
  for (int i = 0; i < 3; ++i) {
    const float x = 6 + step * static_cast<float>(i), tip = step * 1.25f;
    const auto head = [&](Canvas& to) {
      to.lines(
            {{x, 6}, {x + tip * 0.55f, 6}, {x + tip + 4, h / 2}, {x + tip * 0.55f, h - 6}, {x, h - 6}, {x + tip * 0.5f, h / 2}})
          .fill(ink::black);
    };
    emboss(c, i == 2 ? goldMetal : bronzeMetal, 1.6, head);
  }
}

Draw smallArrow(const Metal& metal, bool left = false) {
  return [=](Canvas& c) {
    const float w = c.width(), h = c.height();
    emboss(c, metal, 1.2, [&](Canvas& to) {
      to.place({.x = left ? w : 0.0, .mirror = left}, [&] {
        to.lines({{3, h * 0.34f},
                  {w * 0.5f, h * 0.34f},
                  {w * 0.5f, 3},
                  {w - 3, h / 2},
                  {w * 0.5f, h - 3},
                  {w * 0.5f, h * 0.66f},
                  {3, h * 0.66f}})
            .fill(ink::black);
      });
    });
  };
}

void place(Canvas& c) {  // for what is paid
  const double w = c.width(), h = c.height();
  c.box(2, 2, w - 4, h - 4, 8).fill(Paint(Paint::radial, {{0, 0x5A4230}, {1, 0x1E1512}}));
  emboss(c, bronzeMetal, 1.3, [&](Canvas& rim) { rim.box(3, 3, w - 6, h - 6, 8).stroke(ink::black, 3.4); });
}

// Each kind of troops drills on its side of the ground, under its banner.
void paradeGround(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 8).clipped([&] {
    sky(c, 0x1C1A22, 0x4A3230, 0xB0784A, h * 0.6);
    mountains(c, {h * 0.56, 90, 210, 0x4A3634, 0x9A6A48, 90, 5});
    drift(c, h * 0.56, 50, Colour(0xD8A878, 0.4), 7);
    c.box(0, h * 0.66, w, h * 0.34).fill(down(0x6A4A32, 0x2A1A12));
    using soldier::Family;
    constexpr Family families[] = {Family::blade, Family::spear, Family::bow, Family::horse};
    for (int row = 0; row < 3; ++row) {
      for (int i = 0; i < 16; ++i) {
        Canvas man(260, 260);
        soldier::draw(man, {.family = families[i / 4], .rank = row}, {}, i < 8 ? soldier::Way::downRight : soldier::Way::down);
        c.put(man, 1, CAIRO_OPERATOR_OVER, (i + 0.5) * w / 16 - 130, h * (0.72 + 0.1 * row) - 130);
      }
    }
    for (const double x : {0.06, 0.94})
      banner(c, w * x, h * 0.78, 190, "", x < 0.5 ? 0x8A2418 : 0x2A4A6A, x < 0.5 ? 0.8 : -0.8, 4);
    c.box(0, 0, w, h).fill(Colour(0x140D0A, 0.42));
    vignette(c, 0.5);
  });
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 8).stroke(ink::black, 3.4); });
}

void troopCard(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(2, 2, w - 4, h - 4, 9).clipped([&] {
    c.box(0, 0, w, h).fill(down(0x3E2A20, 0x1C130F));
    light(c, 86, 78, 130, 0xFFD08A, 0.5);
    c.box(14, 154, w - 28, h - 164, 6).fill(Colour(0x0E0907, 0.55));
  });
  emboss(c, bronzeMetal, 1.5, [&](Canvas& rim) {
    rim.box(3, 3, w - 6, h - 6, 9).stroke(ink::black, 4);
    rim.place({.x = 9, .y = 9}, [&] { cornerFret(rim, 20); });
    rim.place({.x = w - 9, .y = 9, .mirror = true}, [&] { cornerFret(rim, 20); });
  });
}

void chosenLight(Canvas& c) {
  const double w = c.width(), h = c.height();
  Canvas glow = c.blank();
  glow.box(6, 6, w - 12, h - 12, 10).stroke(0xFFB84A, 9);
  c.put(glow.blur(5), 0.9);
  emboss(c, goldMetal, 1.6, [&](Canvas& rim) { rim.box(5, 5, w - 10, h - 10, 9).stroke(ink::black, 5); });
}

// Great words on a sash, with light behind them.
Draw triumph(const char* words) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    light(c, w / 2, h / 2, w * 0.42, 0xFFC86A, 0.55);
    ribbon(0x9C2A1C, 0.95)(c);
    lettering(c, words, h * 0.62, w / 2, h / 2, gilded(), 8);
  };
}

Draw heading(const char* words) {
  return [=](Canvas& c) {
    ribbon(0x7E2418, 0.95)(c);
    caption(words, 23, 4)(c);
  };
}
}  // namespace

UiPictures advancePictures() {
  return {
      {"heroAdvance/label_TitleAdvanceHero", 180, 38, caption("武将进阶", 27)},
      {"heroAdvance/ground", 936, 384, drillHall},
      {"heroAdvance/icon_Advance_1", 132, 74, becomes},
      {"heroAdvance/icon_Advance_2", 156, 60, stamp("资源不足", 0x9C2A1C)},
      {"heroAdvance/bg_AssetsNeed", 88, 88, place},
      {"heroAdvance/btn_Advance", 170, 60, button("进 阶", Look::red, 27)},

      {"heroAdvanceSucceed/label_Success", 460, 84, triumph("进阶成功")},
      {"heroAdvanceSucceed/icon_Arrow", 44, 28, smallArrow(goldMetal)},

      {"heroUpQualitySucceed/label_Success", 460, 84, triumph("升品成功")},
      {"heroUpQualitySucceed/desc1", 132, 74, becomes},
      {"heroUpQualitySucceed/label1", 240, 34, heading("属性提升")},
      {"heroUpQualitySucceed/label", 240, 34, heading("武将技能")},
      {"heroUpQualitySucceed/desc", 420, 3, divider()},
      {"heroUpQualitySucceed/icon_Arrow", 36, 22, smallArrow(goldMetal)},

      {"troopAdvance/advanceTitle", 180, 38, caption("兵种进阶", 27)},
      {"troopAdvance/ground", 936, 420, paradeGround},
      {"troopAdvance/troop_bg", 330, 412, troopCard},
      {"troopAdvance/choose_light", 330, 412, chosenLight},
      {"troopAdvance/arrow_1", 38, 46, smallArrow(bronzeMetal, true)},
      {"troopAdvance/arrow_2", 38, 46, smallArrow(bronzeMetal)},
      {"troopAdvance/bg_AssetsNeed", 88, 88, place},
      {"troopAdvance/btn_Advance", 170, 60, button("进 阶", Look::red, 27)},
      {"troopAdvance/btn_reset", 108, 56, button("重 置", Look::plain, 24)},
  };
}
