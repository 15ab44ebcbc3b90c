/*
 * Paints the hall in which a hero is strengthened, the empty places around him and the ten frames
 * in which a devoured hero vanishes. The hall's floor is arranged around one point, card, and the
 * veins start from the list that places returns. The frames come from a single function of time,
 * which devouredPictures samples evenly.
 */
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

// A hero devours others, and whom he may choose from.
namespace {
// The middle of the hall, which is 936 by 336. Rings, light, places and veins are measured from
// it, so it has to change with that size.
constexpr Point card{468, 168};

// Places for those who are devoured, on both sides of the hero.
std::vector<Point> places() {
  // Eight places, left and right in turn. The first and last row stand at 279, the two between at
  // 203, so they bend around the hero; the right side mirrors this, with 2 * 468 - 279 = 657.
  std::vector<Point> all;
  for (int i = 0; i < 4; ++i) {
    const float x = i % 3 ? 203.f : 279.f, y = 47 + 80 * static_cast<float>(i);
    all.push_back({x, y}), all.push_back({2 * card.x - x, y});
  }
  return all;
}

// Their strength flows along veins in the floor.
void vein(Canvas& c, Point from) {
  const float side = from.x < card.x ? -1.f : 1.f;
  // The vein ends 100 beside the middle, with only 0.35 of its height difference left: from 47 it
  // arrives at about 126. The eight veins thus draw together without meeting in one point.
  const Point heart{card.x + side * 100, card.y + (from.y - card.y) * 0.35f};
  const std::initializer_list<Point> way{from, {(from.x + heart.x) / 2 + side * 12, from.y + (heart.y - from.y) * 0.2f}, heart};
  // The glow is blurred on a canvas of its own and put down first. The dark groove and the gold
  // line over it stay sharp.
  Canvas halo = c.blank();
  halo.brush(way, 13, glow::fire.alpha(0.55), 1, 0.6);
  c.put(halo.blur(5));
  c.brush(way, 7, 0x3A1408, 1, 0.7).brush(way, 3.4, silk::gold, 1, 0.6);
}

void hall(Canvas& c) {
  const double w = c.width(), h = c.height();
  // Rings and light reach beyond the picture, so they are clipped to its rounded corners. The rim
  // follows outside the clip.
  c.box(0, 0, w, h, 8).clipped([&] {
    c.box(0, 0, w, h).fill(Paint(Paint::radial, {{0, 0x8A5A38}, {0.35, 0x4A2C1E}, {1, 0x17100E}}));
    c.grain(0.06, 3, 1, 5);
    for (const double radius : {148.0, 214.0, 262.0})
      emboss(c, bronzeMetal, 1.3, [&](Canvas& ring) { ring.disc(card.x, card.y, radius).stroke(ink::black, 4); });
    // A mark stands at 15 degree steps, and one in three is long, which makes eight long ones, 45
    // degrees apart.
    for (int i = 0; i < 24; ++i)
      c.place({.x = card.x, .y = card.y, .turn = i * 15.0},
              [&] { c.box(225, -2, i % 3 ? 12 : 26, 4, 2).fill(bronze::mid.alpha(0.7)); });
    light(c, card.x, card.y, 250, 0xFFD89A, 0.5);
    for (const Point place : places()) vein(c, place);
    for (const bool right : {false, true}) {
      const double x = right ? w - 74 : 74;
      c.oval(x, 292, 70, 16).fill(round(Colour(0xFFC070, 0.45), Colour(0xFFC070, 0)));
      lift(c, {.x = x - 58, .y = 178, .scale = 1.16}, 5, gear::tripod);
      flame(c, x, 196, 62, right ? 4 : 9);
    }
  });
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 8).stroke(ink::black, 3.4); });
}

void freePlace(Canvas& c) {
  const double w = c.width(), m = w / 2;
  c.box(3, 3, w - 6, w - 6, 8).fill(Paint(Paint::radial, {{0, 0x4A3A2E}, {1, 0x1A1310}}));
  emboss(c, bronzeMetal, 1.5, [&](Canvas& rim) { rim.box(4, 4, w - 8, w - 8, 8).stroke(ink::black, 5); });
  // Both bars are filled as one shape, so the metal shows no joint where they cross.
  emboss(c, goldMetal, 1.6,
         [&](Canvas& plus) { plus.box(m - 5, m - 20, 10, 40, 3).box(m - 20, m - 5, 40, 10, 3).fill(ink::black); });
}

// He goes up in light: it closes over his picture, then rises and thins out.
void devoured(Canvas& c, double t) {
  // t runs from 0 to 1. The cover closes by 0.35, stays full until 0.5 and is gone by 0.95, while
  // the light rises by 16 * t.
  const double w = c.width(), m = w / 2, side = 74, cover = smooth(0, 0.35, t) * (1 - smooth(0.5, 0.95, t));
  Canvas halo = c.blank();
  halo.box(m - side / 2, m - side / 2 - 16 * t, side, side, 9).fill(Colour(0xFFC24A, 0.85 * cover));
  c.put(halo.blur(7));
  c.box(m - side / 2 + 3, m - side / 2 + 3 - 16 * t, side - 6, side - 6, 7).fill(Colour(0xFFF6D8, 0.9 * cover));
  for (int i = 0; i < 11; ++i) {
    // As 7 and 11 share no factor, i * 7 % 11 takes the values 0 to 10 once: the sparks start
    // between 0.2 and 0.5, and neighbours not one after another. Spark 1 starts at 0.41.
    const double start = 0.2 + 0.03 * (i * 7 % 11), age = (t - start) / 0.55;
    // Not yet risen or already burnt out. Beyond 1 the width and opacity below would turn
    // negative.
    if (age <= 0 || age >= 1) continue;
    const auto x = static_cast<float>(m + (i - 5) * 6.6), y = static_cast<float>(m + 26 - age * (58 + i * 5 % 17));
    c.brush({{x, y + 16}, {x, y + 7}, {x, y}}, 4.6 * (1 - age), Colour(0xFFE9A0, 1 - age), 0, 1);
  }
}
}  // namespace

UiPictures levelWindowPictures() {
  return {
      {"heroUpGrade/label_TitleLevupHero", 180, 42, caption("武将升级", 29)},
      {"heroUpGrade/ground", 936, 336, hall},
      {"heroUpGrade/chooseBg", 110, 110, freePlace},
      {"heroUpGrade/upLevBtn", 158, 58, button("升 级", Look::red, 25)},
      {"heroUpGrade/autoUpLevBtn", 158, 58, button("一键升级", Look::jade, 23)},
      {"heroUpGrade/aotuBtn", 158, 58, button("自动选择", Look::jade, 23)},
      {"heroUpGrade/infoBtn", 158, 58, button("武将信息", Look::plain, 23)},
      {"heroUpGradeSelect/chooseWJTitle", 180, 42, caption("选择武将", 29)},
      {"heroUpGradeSelect/confirmBtn", 150, 52, button("确 定", Look::red, 25)},
  };
}

FilePictures devouredPictures() {
  constexpr int pictures = 10;
  FilePictures all;
  // A frame shows the middle of its tenth, so t goes from 0.05 to 0.95. The names count from 1
  // with two digits, effect_card_01 to effect_card_10, and i is captured by value because the loop
  // ends before anything is painted.
  for (int i = 0; i < pictures; ++i)
    all.push_back({"effect/effect_card", (i < 9 ? "effect_card_0" : "effect_card_") + std::to_string(i + 1), 120, 132,
                   [i](Canvas& c) { devoured(c, (i + 0.5) / pictures); }});
  return all;
}
