/*
 * Paints the campaign screens in code and hands them over as two lists. campaignPictures pairs
 * names and sizes with functions that draw on a Canvas, then lets signs append the numbered stage
 * signs; campaignEffects delivers one chest animation as 24 single pictures. Functions with
 * parameters, such as steps, marker and plaque, return a Draw that runs later and therefore
 * carries copies of its arguments. Small motifs are laid out on a square of about 100 and scaled
 * where they are used. Within a picture the order of calls is the order of layers, so swapping two
 * calls can hide one of them.
 */
#include <numbers>

#include "sample/Scenes.h"
#include "sample/art/Arms.h"
#include "sample/art/Buildings.h"
#include "sample/art/ChapterMap.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"
#include "sample/art/Yard.h"

// The campaign's maps, stages, chests and reports.
namespace {
using gear::outline;

// One sabre is drawn twice at the same point, turned by -45 and then mirrored and turned by 45, so
// that the blades cross. The layout counts on a square of 100: fight_count scales it by 0.2 to
// fill 20 pixels.
void crossedBlades(Canvas& c) {
  for (const bool right : {false, true})
    c.place({.x = 50, .y = 62, .scale = 0.52, .turn = right ? 45.0 : -45.0, .mirror = right}, [&] { arms::sabre(c, {}); });
}

void tents(Canvas& c) {
  const View v{c, 54, 42};
  yard::tent(v, {-22, 0}, 26, 0xD8C8A0), yard::tent(v, {2, 2}, 36, 0xC8543A);
  yard::flag(v, {42, 18}, 32, lacquer::vermilion);
}

void gate(Canvas& c) {
  c.box(0, 0, 100, 90).clipped([&] { cityGate(c, 50, 90, 74, {0x4A86A0, 0xB8543A, 0xDCC9A4, 0xB8A68C}); });
}
void blaze(Canvas& c) { flame(c, 44, 92, 54, 4, 0); }

void junk(Canvas& c) {
  c.curve({{8, 62}, {22, 84}, {74, 84}, {94, 58}, {76, 68}, {26, 68}}).fill(slanted(0xC08050, 0x5A3018)).stroke(outline, 3.4);
  c.lines({{46, 66}, {46, 10}}, false).stroke(outline, 5);
  c.curve({{49, 12}, {82, 24}, {80, 56}, {49, 60}}).fill(slanted(0xFFF6DC, 0xD0A470)).stroke(outline, 3);
  // Points in braces hold floats, so the loop runs over floats too; a double here would be a
  // narrowing error. Each batten falls by 5 towards the right.
  for (const float y : {26.f, 38.f, 49.f}) c.lines({{49, y}, {81, y + 5}}, false).stroke(0x9A6A3E, 2);
}

void scheme(Canvas& c) {  // a scroll half unrolled
  c.box(20, 22, 60, 58).fill(down(0xFFFAEA, 0xDCC898)).stroke(outline, 3.4);
  // The rods come after the sheet because they hide its cut ends: the sheet spans y 22 to 80, the
  // rods 14 to 27 and 74 to 87.
  for (const double y : {14.0, 74.0}) c.box(10, y, 80, 13, 6).fill(slanted(0xD8603E, 0x6E1A12)).stroke(outline, 3.4);
  c.text("计", Font::brush, 42, 50, 50).fill(0x3A1E10);
}

// Where the client lays its pictures: a disc of 100 in a frame of 140.
void socket(Canvas& c, const Colour& field) {
  // The shadow is cast from a separate black disc, so that only its shape counts and not the
  // colours of the field. At 58 it is 2 wider than the field.
  Canvas disc = c.blank();
  disc.disc(70, 70, 58).fill(ink::black);
  c.shadow(disc, 0, 4, 4);
  c.disc(70, 70, 56)
      .fill(Paint(Paint::radial, {{0, mix(field, silk::cream, 0.55)}, {0.65, field}, {1, mix(field, ink::black, 0.6)}}));
}

// The rim is 7 wide around a radius of 55 and so covers 51.5 to 58.5, which hides the edge of the
// socket's field at 56. Draw the socket first.
void commonFrame(Canvas& c) {
  socket(c, 0x7A5A3C);
  emboss(c, bronzeMetal, 2, [](Canvas& rim) { rim.disc(70, 70, 55).stroke(ink::black, 7); });
}

// Flames of gold around a portrait that shows through.
void bossFrame(Canvas& c) {
  // No socket is laid here, which is what keeps the middle transparent. The shadow comes from a
  // ring of its own, 49 to 61, a little wider than the gold one above it.
  Canvas ring = c.blank();
  ring.disc(70, 70, 55).stroke(ink::black, 12);
  c.shadow(ring, 0, 4, 4);
  emboss(c, goldMetal, 2.4, [](Canvas& rim) {
    rim.disc(70, 70, 54).stroke(ink::black, 9);
    // Twelve flames, one every 30 degrees. Their feet at 55 sink into the ring and their tips
    // reach 67 from the centre, which leaves 3 pixels to the edge of a frame of 140.
    for (int i = 0; i < 12; ++i)
      rim.place({.x = 70, .y = 70, .turn = i * 30.0},
                [&] { rim.curve({{-8, -55}, {-3, -62}, {3, -67}, {6, -61}, {8, -55}}).fill(ink::black); });
  });
  // Drawn last, since it lies on the inner edge of the gold, which ends at 49.5.
  c.disc(70, 70, 49.5).stroke(0x8E1E16, 2.4);
}

void lockedFrame(Canvas& c) {
  socket(c, 0x5E6266);
  emboss(c, ironMetal, 2, [](Canvas& rim) { rim.disc(70, 70, 55).stroke(ink::black, 7); });
  // The lock is laid out on 100 with its middle at x 50; scaled by 0.72 and moved by 34 it lands
  // at 70, the middle of the frame.
  lift(c, {.x = 34, .y = 30, .scale = 0.72}, 3, [](Canvas& lock) {
    // The same outline is stroked 15 wide in dark and 9 wide in light, which leaves a dark edge of
    // 3 on both sides. The shackle is a whole rounded box; the body drawn next covers its lower
    // part.
    lock.box(28, 10, 44, 56, 22).stroke(0x1E1418, 15).stroke(0xB4BEC4, 9);
    lock.box(16, 42, 68, 48, 8).fill(slanted(0xD8B070, 0x6A4420)).stroke(0x1E1418, 4);
    lock.disc(50, 62, 8).fill(0x1E1418).box(46.5, 62, 7, 18, 2).fill(0x1E1418);
  });
}

// The glow is blurred on a canvas of its own so that the sharp line above it stays sharp. The 14
// pixels kept free outside the ring give the blur room to fade; at a width of 150 the ring has a
// radius of 61.
void selection(Canvas& c) {
  const double m = c.width() / 2.0;
  Canvas soft = c.blank();
  soft.disc(m, m, m - 14).stroke(glow::fire, 9);
  c.put(soft.blur(5));
  c.disc(m, m, m - 14).stroke(0xFFF3C0, 3.4);
}

// The road between two stages, strewn on an arch.
Draw steps(const Colour& lit, const Colour& deep) {
  // The colours arrive as references, but capturing by value copies them, so the Draw may outlive
  // the call to steps.
  return [=](Canvas& c) {
    for (int i = 0; i < 4; ++i) {
      // t takes the values -1, -1/3, 1/3 and 1, so x is about 11.5, 32.2, 52.8 and 73.5, and y is
      // 32, 16.9, 16.9 and 32. As y grows downwards, the outer stones lie lower, and each is
      // turned along the arch.
      const double t = (i - 1.5) / 1.5, x = 42.5 + t * 31, y = 15 + t * t * 17;
      c.place({.x = x, .y = y, .turn = t * 32}, [&] {
        c.oval(0, 1.5, 8.5, 6).fill(Colour(0x2A1A10, 0.5));
        c.oval(0, 0, 7.6, 5.2).fill(slanted(lit, deep)).stroke(Colour(0x2A1A10, 0.85), 1.6);
      });
    }
  };
}

Draw marker(const char* sign, const Colour& cloth) {  // a pennant beside the frame
  // The capture copies the pointer and not the letters of sign, so pass a literal or other text
  // that lives as long as the Draw. The same holds for the words of plaque.
  return [=](Canvas& c) {
    c.lines({{6, 4}, {6, 54}}, false).stroke(outline, 5).stroke(0xE0BE78, 2.4);
    c.lines({{8, 6}, {46, 6}, {38, 21}, {46, 36}, {8, 36}})
        .fill(slanted(mix(cloth, silk::white, 0.25), cloth))
        .stroke(outline, 2.6);
    c.text(sign, Font::title, 22, 24, 21).fill(0xFFF3D0);
  };
}

void nameStrip(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(1, 1, w - 2, h - 2, 7).fill(Colour(0x140D0A, 0.86)).stroke(Colour(0xC89A58, 0.9), 1.6);
  c.box(10, 26, w - 20, 1).fill(Colour(0xC89A58, 0.5));
}

// One of the two sets of stages: the one that is shown burns in red.
Draw plaque(const char* words, Draw thing, bool chosen) {
  // Only colours and metals depend on chosen; the geometry is shared, so the two states of a
  // button can replace one another without a jump.
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    Canvas body = c.blank();
    body.box(30, 16, w - 34, h - 30, 10).fill(ink::black);
    c.shadow(body, 0, 3, 3);
    c.box(30, 16, w - 34, h - 30, 10).fill(chosen ? down(0xD8563A, 0x7A1C12) : down(0x5A4638, 0x2A1D16));
    emboss(c, chosen ? goldMetal : bronzeMetal, 1.5,
           [&](Canvas& rim) { rim.box(31, 17, w - 36, h - 32, 9).stroke(ink::black, 3); });
    // The seal is made at full size and scaled as a whole, rim and sign alike. At 0.78 it covers x
    // 1 to 79 and overlaps the left end of the bar, so it has to follow the bar.
    Canvas seal(100, 100);
    medallion(seal, 50, 50, 46, chosen ? Colour(0xB02A1C) : Colour(0x4A4038), thing);
    c.place({.x = 1, .y = 3, .scale = 0.78}, [&] { c.put(seal); });
    // The height follows the bar's middle, which for a height of 88 is y 45, but x is fixed at 116
    // and suits a width of 165.
    lettering(c, words, 27, 116, h / 2 + 1, chosen ? gilded() : down(0xE0D4BC, 0xA08E70), 3);
  };
}

// It falls open at a tap.
void chapterBar(Canvas& c) {
  // The right end is cut aslant, from w - 4 at the top to w - 26 near the foot. The gold runs
  // along the foot and up this slant, so its points must move together with those of the fill.
  const float w = c.width(), h = c.height();
  c.lines({{0, 0}, {w - 4, 0}, {w - 26, h - 3}, {0, h - 3}}).fill(down(0x8E2718, 0x3E100B));
  emboss(c, goldMetal, 1.3,
         [&](Canvas& rim) { rim.lines({{0, h - 5}, {w - 27, h - 5}, {w - 6, 0}}, false).stroke(ink::black, 3); });
  c.lines({{w - 50, h / 2 - 6}, {w - 34, h / 2 - 6}, {w - 42, h / 2 + 6}}).fill(silk::gold).stroke(outline, 1.6);
}

// Dark at its edges, so that what lies over the map can be read; its middle stretches. The stars' bar has a ground of its own.
void mask(Canvas& c) {
  const double w = c.width(), h = c.height();
  // The clear end of the fades is the dark colour itself at zero alpha, so the hue stays the same
  // while it vanishes.
  const Colour dark(0x0A0605, 0.36), none = dark.alpha(0);
  c.box(0, 0, w, 84).fill(Paint(Paint::linear, {{0, dark}, {0.5, dark.alpha(0.12)}, {1, none}}));
  // This fade is clear at both ends and darkest at 0.3 of its height. At 402 × 262 it begins at y
  // 152, the upper one ends at 84 and the sides are 70 wide, so a field of 262 × 68 stays
  // untouched.
  c.box(0, h - 110, w, 110).fill(Paint(Paint::linear, {{0, none}, {0.3, dark.alpha(0.12)}, {1, none}}));
  c.box(0, 0, 70, h)
      .fill(across({{0, dark.alpha(0.3)}, {1, none}}))
      .box(w - 70, 0, 70, h)
      .fill(across({{0, none}, {1, dark.alpha(0.3)}}));
}

void chest(Canvas& c, bool open) {  // on 67 × 62
  // An open chest is built from back to front: the dark hollow, the raised lid, then the body,
  // whose top at 31 covers the lower edge of the hollow at 32.
  if (open) c.box(9, 12, 49, 20, 4).fill(down(0x2A120C, 0x5A2A18)).stroke(outline, 2.6);
  const auto lid = [&] {
    c.curve({{6, 32}, {7, 18}, {20, 10}, {47, 10}, {60, 18}, {61, 32}}).fill(slanted(0xE0644A, 0x7E1E14)).stroke(outline, 2.8);
  };
  if (open)
    c.place({.x = 0, .y = -9, .scale = 1},
            [&] { c.box(8, 10, 51, 12, 5).fill(slanted(0xB8543A, 0x5A160E)).stroke(outline, 2.6); });
  else lid();
  c.box(6, 31, 55, 26, 4).fill(slanted(0xC84A34, 0x6A1810)).stroke(outline, 2.8);
  // The straps end at y 57 with the body in both states: 12 + 45 when closed, where they also
  // cross the lid, and 31 + 26 when open.
  for (const double x : {13.0, 47.0}) c.box(x, open ? 31 : 12, 7, open ? 26 : 45).fill(sheen(goldMetal)).stroke(outline, 1.4);
  c.box(27, 27, 13, 15, 3).fill(sheen(goldMetal)).stroke(outline, 2).disc(33.5, 34, 2.6).fill(outline);
}

// A full chest that shakes in its own light.
void readyChest(Canvas& c, double t) {
  // t runs from 0 up to, but not including, 1. The sine goes through two full waves in that time
  // and is zero at 0, 0.5 and 1; it drives both the light, whose strength moves between 0.55 and
  // 0.95, and the shaking.
  const double m = c.width() / 2.0, swing = std::sin(t * 4 * std::numbers::pi);
  c.disc(m, m, m - 2).fill(round(Colour(0xFFE08A, 0.75 + 0.2 * swing), Colour(0xFFB040, 0)));
  // Eight rays stand 45 degrees apart and turn by 45 degrees in one round, so the last picture
  // leads into the first without a jump. Another number of rays needs another turn.
  for (int i = 0; i < 8; ++i)
    c.place({.x = m, .y = m, .turn = t * 45 + i * 45.0}, [&] {
      c.lines({{0, 0}, {-7, static_cast<float>(3 - m)}, {7, static_cast<float>(3 - m)}})
          .fill(down(Colour(0xFFF6C8, 0), Colour(0xFFF6C8, 0.55)));
    });
  // The chest rocks through one wave in the first half and rests in the second; it stops where
  // swing is zero, so nothing jerks. The inner offset puts the point (33.5, 53) of the chest, the
  // middle near its foot, on the pivot.
  c.place({.x = m, .y = m + 22, .turn = t < 0.5 ? 5 * swing : 0},
          [&] { c.place({.x = -33.5, .y = -53}, [&] { chest(c, false); }); });
}

void boxArrow(Canvas& c) {
  const float w = c.width(), h = c.height();
  c.lines({{2, 2}, {w - 2, 2}, {w / 2, h - 2}}).fill(down(0xFFE79A, 0xC87A2E)).stroke(outline, 2);
}

void starStrip(Canvas& c) {
  // panel returns a Draw, which is called on the spot.
  panel(0x120C0A, 0x120C0A, 8, 0.72)(c);
  c.box(0, 0, c.width(), 1.6).fill(bronze::light.alpha(0.8));
}

void signs(UiPictures& all) {
  // The number in the name comes from the place in the list, crossedBlades being step_1 and scheme
  // step_6, so reordering the list renames the pictures. The motifs' 100 units scaled by 0.84 fill
  // the 84 pixels.
  int number = 0;
  for (const auto thing : {crossedBlades, tents, gate, blaze, junk, scheme})
    all.push_back({"match/step_" + std::to_string(++number), 84, 84, [=](Canvas& c) { lift(c, {.scale = 0.84}, 2, thing); }});
}

// Two armies before dusk, as the heading of a stage.
void battleBanner(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 5).clipped([&] {
    sky(c, 0x2A1C24, 0x8A3A24, 0xF0A850, h);
    mountains(c, {h * 0.8, h * 0.6, 120, 0x5A3430, 0xC87848, 40, 7});
    c.box(0, h - 12, w, 12).fill(0x1E120E);
    Dice dice(9);
    for (int i = 0; i < 60; ++i) {
      // Sixty spears share the width, about 10 pixels apart at 610, each shifted by up to 3. They
      // lean 4 pixels towards the middle, where a gap of 60 on either side parts the armies.
      const double x = i * w / 60 + dice.between(-3, 3), size = dice.between(20, 34);
      if (std::abs(x - w / 2) < 60) continue;
      c.lines({{static_cast<float>(x), static_cast<float>(h)},
               {static_cast<float>(x + (x < w / 2 ? 4 : -4)), static_cast<float>(h - size)}},
              false)
          .stroke(0x1A0E0C, 1.6);
      // Standards fall on 4, 13, 22, 31 and so on up to 58. At a width of 610 the one at 31 lies
      // in the gap and is skipped, which leaves three red ones on the left and three blue ones on
      // the right.
      if (i % 9 == 4) banner(c, x, h, size * 1.5, "", i < 30 ? 0x9C2A1C : 0x2A4A6A, x < w / 2 ? 0.8 : -0.8, i);
    }
  });
  emboss(c, bronzeMetal, 1.1, [&](Canvas& rim) { rim.box(1, 1, w - 2, h - 2, 5).stroke(ink::black, 2.4); });
}

void reportTitle(Canvas& c) {
  sash(c, c.height() / 2.0 - 4, 44, 0xA82F1E);
  lettering(c, "扫荡战报", 32, c.width() / 2.0, c.height() / 2.0 - 4, gilded(), 6);
}

void completed(Canvas& c) {
  const double w = c.width(), m = c.height() / 2.0;
  c.oval(w / 2, m, w / 2, m).fill(round(Colour(0xFFC850, 0.55), Colour(0xFF8A2A, 0)));
  for (const bool right : {false, true})
    c.place({.x = w / 2 + (right ? -24 : 24), .y = m + 20, .scale = 0.86, .turn = right ? 54.0 : -54.0, .mirror = right},
            [&] { arms::sabre(c, {.blade = silverMetal}); });
  // The sash lies over the crossed sabres and under the words, so it belongs between the two.
  sash(c, m, 58, 0x8E2418);
  lettering(c, "扫荡完成", 42, w / 2, m, gilded(), 5);
}
}  // namespace

// An entry holds name, width, height and Draw. Many of the functions use fixed coordinates that
// fit the size given here, so change a size together with its drawing.
UiPictures campaignPictures() {
  UiPictures all{
      {"match/bg_map_1", 1536, 768, [](Canvas& c) { chapterMap(c, 0); }},
      {"match/bg_map_2", 1536, 768, [](Canvas& c) { chapterMap(c, 1); }},
      {"match/match_mask", 402, 262, mask},
      {"match/icon_Switch", 44, 60, arrow(40)},
      {"match/common_btn", 165, 88, plaque("普通", crossedBlades, false)},
      {"match/common_select_btn", 165, 88, plaque("普通", crossedBlades, true)},
      {"match/elite_btn", 165, 88,
       plaque(
           "精英", [](Canvas& c) { emblem::monster(c, 0x5A3A6A); }, false)},
      {"match/elite_selected_btn", 165, 88,
       plaque(
           "精英", [](Canvas& c) { emblem::monster(c, 0xC8452B); }, true)},
      {"match/chapter_bar", 316, 52, chapterBar},
      {"match/chapter_list_bg", 24, 24, panel(0x17100E, 0xA87C3C, 5, 0.9)},
      {"match/box_bg", 40, 76, starStrip},
      {"match/bar_bg", 21, 22, groove()},
      {"match/step_image_2", 150, 22, caption("距下个宝箱", 17, 2)},
      {"match/icon_large_star", 42, 42, star(true)},
      {"match/icon_BoxArrow", 20, 12, boxArrow},
      {"match/open_box", 67, 62, [](Canvas& c) { chest(c, true); }},
      {"match/disable_box", 67, 62, [](Canvas& c) { chest(c, false); }},

      {"match/common_bg", 140, 140, commonFrame},
      {"match/boss_frame", 140, 140, bossFrame},
      {"match/lock_step", 140, 140, lockedFrame},
      {"match/selected_image", 150, 150, selection},
      {"match/underway", 50, 58, marker("战", 0xC8452B)},
      {"match/break", 50, 58, marker("破", 0x3E7A6A)},
      {"match/step_name_info", 160, 54, nameStrip},
      {"match/icon_star", 24, 24, star(true)},
      {"match/icon_gray_star", 24, 24, star(false)},
      {"match/fight_count", 20, 20, [](Canvas& c) { c.place({.scale = 0.2}, [&] { crossedBlades(c); }); }},
      {"match/point_green", 85, 50, steps(0xC8F0B0, 0x2E8A4A)},
      {"match/point_gray", 85, 50, steps(0xD0CCC4, 0x6A655E)},

      {"matchStep/step_image_1", 610, 56, battleBanner},
      {"matchStep/attack_btn", 190, 62, button("出 征", Look::red, 30)},
      {"matchStep/wipeOut", 170, 62, button("扫荡一次", Look::jade, 26)},
      {"matchStep/allWipeOut", 170, 62, button("全部扫荡", Look::red, 26)},

      {"matchWipeOut/window_bg", 142, 130, windowFrame()},
      {"matchWipeOut/window_title", 300, 64, reportTitle},
      {"matchWipeOut/resource_bg", 260, 40, ribbon(0x7E2418, 0.95)},
      {"matchWipeOut/reward_bg", 32, 62, panel(0x2A1E19, 0x8A683C, 5, 0.9)},
      {"matchWipeOut/complete_img", 305, 173, completed},
  };
  signs(all);
  return all;
}

FilePictures campaignEffects() {
  FilePictures all;
  // The cast to double below comes before the division by count; in whole numbers every t would be
  // 0. Numbering from 100 gives all names three digits, getReward_100 to getReward_123, so they
  // also sort in order.
  constexpr int count = 24;
  for (int i = 0; i < count; ++i)
    all.push_back({"effect/getReward", "getReward_" + std::to_string(100 + i), 104, 104,
                   [=](Canvas& c) { readyChest(c, static_cast<double>(i) / count); }});
  return all;
}
