#include "sample/Scenes.h"
#include "sample/art/Desk.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"

// Activity points and achievements.
namespace {
void shutBox(Canvas& c) {
  lift(c, {.x = 6, .y = 8, .scale = (c.width() - 12) / 100.0}, 2, [](Canvas& box) { gear::casket(box, ironMetal); });
}

void fullBox(Canvas& c) {
  const double m = c.width() / 2.0;
  c.disc(m, m, m).fill(round(Colour(0xFFE08A, 0.95), Colour(0xFF9A2A, 0)));
  for (int i = 0; i < 10; ++i)
    c.place({.x = m, .y = m, .turn = i * 36.0 + 12}, [&] {
      c.lines({{0, 0}, {static_cast<float>(m), -5}, {static_cast<float>(m), 5}})
          .fill(Paint(Paint::linear, {{0, Colour(0xFFF6D0, 0.7)}, {1, Colour(0xFFE08A, 0)}}, 0));
    });
  lift(c, {.x = 8, .y = 9, .scale = (c.width() - 16) / 100.0}, 2, [](Canvas& box) { gear::casket(box, goldMetal); });
}

void emptyBox(Canvas& c) {
  lift(c, {.x = 6, .y = 8, .scale = (c.width() - 12) / 100.0}, 2, [](Canvas& box) {
    box.curve({{12, 42}, {14, 16}, {50, 4}, {86, 16}, {88, 42}}).fill(down(0x4A3220, 0x1A0F0A)).stroke(gear::outline, 4);
    box.curve({{20, 40}, {22, 22}, {50, 13}, {78, 22}, {80, 40}}).fill(0x120A07);
    box.box(10, 46, 80, 44, 5).fill(down(bronze::mid, bronze::dark, bronze::shade)).stroke(gear::outline, 4);
    box.oval(50, 46, 40, 9).fill(0x0C0705).stroke(bronze::mid, 3);
    for (const double x : {18.0, 74.0}) box.box(x, 54, 8, 36, 2).fill(bronze::shade).stroke(gear::outline, 2);
  });
}

void marker(Canvas& c) {
  const auto w = static_cast<float>(c.width()), h = static_cast<float>(c.height());
  c.lines({{1, 1}, {w - 1, 1}, {w / 2, h - 1}}).fill(down(silk::gold, bronze::mid)).stroke(0x2A1408, 1.4);
}

void points(Canvas& c) {
  medallion(c, c.width() / 2.0, c.height() / 2.0, c.height() / 2.0 - 4, 0x4A2A18, [](Canvas&) {});
}

void shelf(Canvas& c) {
  desk(c, 96, false);  // the medal stands there
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 6).fill(across({{0, Colour(0x120B08, 0.25)}, {0.3, Colour(0x120B08, 0.55)}, {1, Colour(0x120B08, 0.45)}}));
}
}  // namespace

UiPictures pointPictures() {
  return {{"vitality/title_vitality", 180, 42, titled("活跃度", emblem::torch)},
          {"vitality/desk", 924, 172, shelf},
          {"vitality/logo_bg", 130, 100, points},
          {"vitality/arrow", 18, 12, marker},
          {"vitality/box_ungetable", 76, 76, shutBox},
          {"vitality/box_getable", 76, 76, fullBox},
          {"vitality/box_geted", 76, 76, emptyBox},
          {"vitality/btn_goto", 120, 48, button("前 往", Look::jade, 23)},
          {"vitality/btn_get", 120, 48, button("领 取", Look::red, 23)},
          {"vitality/inage_done", 120, 62, stamp("已领取", 0x8A4A3A)},

          {"achievement/achieve", 160, 42, titled("成 就", gear::tripod)},
          {"achievement/label_Battle", 80, 36, caption("征战", 26)},
          {"achievement/label_Build", 80, 36, caption("建筑", 26)},
          {"achievement/label_Hero", 80, 36, caption("武将", 26)},
          {"achievement/label_Eqm", 80, 36, caption("装备", 26)},
          {"achievement/label_Social", 80, 36, caption("社交", 26)},
          {"achievement/icon_Star", 28, 28, star(true)},
          {"achievement/icon_Goto", 92, 50, button("前往", Look::jade, 22)}};
}
