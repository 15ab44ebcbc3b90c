/*
 * Paints the pictures of the festival boss's windows and hands them over as a table of name, size
 * and drawer. Some drawers are plain functions on a canvas; others are closures from `fair` and
 * `sheetTitle`, made anew for each lantern colour or title. A scene is painted from back to front,
 * so the order of calls in `fair` is what puts the beast before the town and the crowd before the
 * beast. `string` serves scenes and sheets alike, and `accent` ties sheets, titles and banner to
 * one colour.
 */
#include <cmath>

#include "sample/Scenes.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Noise.h"
#include "sample/art/Relief.h"
#include "sample/art/Scenery.h"

// The festival boss: three beasts as paper lanterns over a fair at night.
namespace {
constexpr Colour accent = Accent::festivalBoss;

void smallLantern(Canvas& c, double x, double y, double size, const Colour& paper) {
  light(c, x, y, size * 3.4, mix(paper, glow::fire, 0.4), 0.5);
  c.lines(
       {{static_cast<float>(x), static_cast<float>(y - size * 1.5)}, {static_cast<float>(x), static_cast<float>(y + size * 1.8)}},
       false)
      .stroke(0xC08A3A, 1.3);
  c.oval(x, y, size, size * 0.84).fill(round(0xFFF0B0, paper)).stroke(Colour(0x3A0E0A, 0.8), 1.2);
  c.oval(x, y, size * 0.45, size * 0.84).stroke(Colour(0x6A1A12, 0.5), 1);
  // A box is placed by its top edge, hence 0.8 and not 1 for the lower cap. At size 7.5 the paper
  // reaches 6.3 up and down, and the caps cover -6.3 to -4.8 and 5.04 to 6.54.
  for (const double end : {-1.0, 0.8}) c.box(x - size * 0.4, y + end * size * 0.84, size * 0.8, size * 0.2, 1).fill(0xE0A63C);
}

// Lanterns on a line that sags between its ends.
void string(Canvas& c, Point from, Point until, double sag, int count, const Colour& paper) {
  // 4t(1 - t) is 0 at both ends and 1 half-way, so `sag` is the drop in pixels at the middle of
  // the line.
  const auto at = [&](double t) {
    return Point{static_cast<float>(from.x + (until.x - from.x) * t),
                 static_cast<float>(from.y + (until.y - from.y) * t + sag * 4 * t * (1 - t))};
  };
  std::vector<Point> line;
  for (int i = 0; i <= 20; ++i) line.push_back(at(i / 20.0));
  c.lines(line, false).stroke(0x2A1410, 1.6);
  for (int i = 0; i < count; ++i) {
    const Point p = at((i + 0.5) / count);
    smallLantern(c, p.x, p.y + 13, 7.5, i % 3 == 1 ? Colour(0xE8A03A) : paper);
  }
}

void roofs(Canvas& c) {
  for (const auto& [x, y, w] :
       {std::tuple{-30.f, 152.f, 130.f}, {226.f, 148.f, 130.f}, {72.f, 164.f, 80.f}, {168.f, 162.f, 84.f}}) {
    c.curve({{x - 10, y}, {x + w * 0.2f, y - 15}, {x + w * 0.5f, y - 24}, {x + w * 0.8f, y - 15}, {x + w + 10, y}})
        .fill(down(0x2E2A4A, 0x16132A));
    c.box(x, y - 1, w, 30).fill(down(0x3A2430, 0x1A1020));
    for (float window = x + 12; window < x + w - 12; window += 18) c.box(window, y + 6, 9, 13, 1).fill(0xF0A848);
  }
}

// The crowd before it, dark against the light.
void crowd(Canvas& c) {
  // A fixed seed gives the same crowd on each run, as long as the order of the draws below stays.
  Dice dice(6);
  for (int i = 0; i < 46; ++i) {
    const double x = dice.between(-4, 320), y = dice.between(196, 214), size = dice.between(5, 7);
    c.disc(x, y - size * 1.5, size * 0.72).fill(0x120B14);
    c.curve({{static_cast<float>(x - size * 1.2), 218},
             {static_cast<float>(x - size * 0.7), static_cast<float>(y - size * 0.7)},
             {static_cast<float>(x + size * 0.7), static_cast<float>(y - size * 0.7)},
             {static_cast<float>(x + size * 1.2), 218}})
        .fill(0x120B14);
  }
}

Draw fair(const Colour& paper) {
  // The colour is kept by value, since the drawer runs after `fair` has returned.
  return [paper](Canvas& c) {
    const double w = c.width(), x = w / 2;
    sky(c, 0x0C0F28, 0x1E1E46, 0x5A2E4A, 170);
    roofs(c);
    string(c, {-6, 14}, {static_cast<float>(x), 4}, 20, 5, paper),
        string(c, {static_cast<float>(x), 4}, {static_cast<float>(w + 6), 14}, 20, 5, paper);
    light(c, x, 112, 190, mix(paper, glow::fire, 0.35), 0.8);
    // The rope ends at 62 and the tassels start at 168, both hidden by the gold caps that are
    // drawn later over 58 to 67 and 164 to 173.
    c.lines({{static_cast<float>(x), 0}, {static_cast<float>(x), 62}}, false).stroke(0xC08A3A, 2);
    for (const float tassel : {-9.f, 0.f, 9.f})
      c.lines({{static_cast<float>(x) + tassel, 168}, {static_cast<float>(x) + tassel * 1.2f, 192}}, false).stroke(0xF0A848, 3);
    Canvas beast = c.blank();
    // 68 is half of 136, the emblem's 100 units at this scale, which centres the beast on `x`.
    beast.place({.x = x - 68, .y = 46, .scale = 1.36}, [&] { emblem::monster(beast, paper); });
    c.put(beast);
    for (const double cap : {58.0, 164.0}) c.box(x - 17, cap, 34, 9, 3).fill(sheen(goldMetal)).stroke(0x3A1E0C, 1.6);
    c.disc(x, 116, 60).fill(round(Colour(0xFFF2B8, 0.42), Colour(0xFFD070, 0)));  // lit from inside
    for (const double rib : {16.0, 34.0, 50.0}) c.oval(x, 122, rib, 52).stroke(Colour(0x3A0E0A, 0.16), 1.3);
    crowd(c);
    vignette(c, 0.5);
  };
}

// Lanterns hang over the words.
void sheet(Canvas& c) {
  const double w = c.width(), h = c.height();
  panel(0x1E1022, 0xE0A63C, 9, 0.97)(c);
  c.box(4, 4, w - 8, h * 0.5, 6).fill(down(mix(accent, ink::black, 0.45).alpha(0.75), accent.alpha(0)));
  // Clipped to the inside of the frame, or the glow of the lanterns would run over the border. On
  // a sheet of 500 the two lines leave 150 to 350 free.
  c.box(4, 4, w - 8, h - 8, 6).clipped([&] {
    string(c, {-6, 14}, {150, 6}, 18, 4, accent),
        string(c, {static_cast<float>(w - 150), 6}, {static_cast<float>(w + 6), 14}, 18, 4, accent);
  });
}

void empty(Canvas& c) {
  // Painted whole on its own layer and then faded at once; fading stroke by stroke would let the
  // lower ones show through.
  Canvas sign = c.blank();
  sign.place({.x = 5, .y = 5, .scale = (c.width() - 10) / 100.0}, [&] { emblem::lantern(sign); });
  c.put(sign, 0.18);
}

void title(Canvas& c) {
  c.place({.x = 4, .y = 5, .scale = 0.34}, [&] { emblem::lantern(c); });
  lettering(c, "庆典神兽", 30, c.width() / 2.0 + 18, c.height() / 2.0, gilded(), 2);
}

Draw sheetTitle(const char* words) {
  // Keeps the pointer and not the text, so `words` must outlive the drawer, as a string literal
  // does.
  return [=](Canvas& c) {
    sash(c, c.height() / 2.0, c.height() * 0.62, mix(accent, ink::black, 0.25));
    lettering(c, words, 36, c.width() / 2.0, c.height() / 2.0, gilded(), 5);
  };
}
}  // namespace

UiPictures festivalBossPictures() {
  // Shared by the reward and the end window, so that both confirm with the same button.
  const Draw sure = button("确 定", Look::red, 27);
  return {{"festivalBoss/title", 210, 44, title},
          {"festivalBoss/scene_1", 324, 218, fair(0xD8392B)},
          {"festivalBoss/scene_2", 324, 218, fair(0x3E8AC4)},
          {"festivalBoss/scene_3", 324, 218, fair(0x4A9A5A)},
          {"festivalBoss/empty", 220, 220, empty},
          {"festivalBoss/help_bg", 40, 40, panel(0x140D12, 0x7A4A50, 6, 0.9)},
          {"festivalBoss/banner_bg", 40, 34, ribbon(mix(accent, ink::black, 0.5), 0.95)},
          {"festivalBoss/bar_bg", 60, 36, groove()},
          {"festivalBoss/bar", 60, 24, filling(0xF58A6A, 0xA82438)},
          {"festivalBoss/fightBtn", 160, 60, button("挑 战", Look::red, 29)},
          {"festivalBossReward/window_bg", 500, 410, sheet},
          {"festivalBossReward/title", 320, 76, sheetTitle("挑战结束")},
          {"festivalBossReward/continueBtn", 150, 60, button("继续挑战", Look::jade, 24)},
          {"festivalBossReward/confirmBtn", 150, 60, sure},
          {"festivalBossEnd/window_bg", 500, 410, sheet},
          {"festivalBossEnd/title", 320, 76, sheetTitle("活动结束")},
          {"festivalBossEnd/confirmBtn", 150, 60, sure}};
}
