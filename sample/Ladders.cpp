#include <cmath>
#include <numbers>

#include "sample/Scenes.h"
#include "sample/art/Buildings.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

// The gate ladder's gorge and the thousand-storey tower, with their windows.
namespace {
constexpr double tile = 938;  // the gorge repeats itself
constexpr Colour lit = 0xD98A62, rockRed = 0xA8553A, deepRed = 0x54241C, sand = 0xE6BE8C;

// Noise that is the same at the upper edge and the lower one.
double around(double x, double y, double across, double down, int octaves, uint32_t seed) {
  const double blend = smooth(tile - 240, tile, y);
  const auto here = [&](double at) { return cloud(x / across, at / down, octaves, seed); };
  return blend > 0 ? here(y) * (1 - blend) + here(y - tile) * blend : here(y);
}

// Where the river winds, far below.
double river(double y) {
  const double turn = 2 * std::numbers::pi * y / tile;
  return 545 + 16 * std::sin(turn) + 9 * std::sin(2 * turn + 1);
}

// Two walls fall to it in steps: each a sheer face, lower and darker towards the water, and a ledge above that. The light comes
// from the upper left and reaches only the far wall's faces.
void cliffs(Canvas& c) {
  constexpr double bank = 14, nearStep = 98, farStep = 62, face = 0.52;  // of the river; a step's width; a face's share of it
  for (int y = 0; y < c.height(); ++y) {
    uint32_t* row = c.row(y);
    for (int x = 0; x < c.width(); ++x) {
      const double off = x - river(y), far = std::abs(off), rough = around(x, y, 130, 84, 4, 3) - 0.5;
      const double way = std::max(0.0, (far - bank) / (off > 0 ? farStep : nearStep) + rough * 1.9 * smooth(10, 90, far));
      const double step = std::floor(way), part = way - step, grain = around(x, y, 26, 18, 3, 17) - 0.5;
      const double groove = around(x, y, 70, 7, 3, 29) - 0.5, high = std::min(1.0, way / 4.5);
      Colour tone;
      if (part < face) {
        const double up = part / face;
        tone = off > 0 ? mix(rockRed, lit, 0.25 + 0.55 * up) : mix(deepRed, rockRed, 0.1 + 0.6 * up);
        tone = mix(tone, groove > 0 ? lit : ink::black, std::abs(groove) * (groove > 0 ? 0.5 : 1.3));
        tone = mix(tone, ink::black, 0.3 * smooth(0.3, 0, up));
      } else {
        tone = mix(mix(rockRed, lit, 0.45), sand, 0.42 * (1 - smooth(face, face + 0.07, part)));  // the edge catches the sun
        if (off < 0) tone = mix(tone, deepRed, 0.75 * smooth(0.72, 1, part));                     // the next face's shadow
      }
      tone = mix(tone, grain > 0 ? silk::white : ink::black, std::abs(grain) * 0.2);
      tone = mix(tone, Colour(0x24122A), 0.72 * (1 - smooth(0, 0.75, high)));  // the depth is blue with shade
      if (far < bank + 3)
        tone = mix(mix(0x1F5562, 0x6FB0B0, smooth(0.5, 0.85, around(x, y, 7, 52, 2, 41))), tone, smooth(bank - 3, bank + 3, far));
      row[x] = packed(tone);
    }
  }
}

// A road zigzags from ledge to ledge; each has room for a gate.
void gorge(Canvas& c) {
  cliffs(c);
  constexpr Point ledges[] = {{201, 752}, {384, 582}, {158, 425}, {375, 286}, {120, 82}};
  std::vector<Point> road;
  for (const float up : {1.f, 0.f, -1.f})
    for (const Point& p : ledges) road.push_back({p.x, p.y + 30 + up * static_cast<float>(tile)});
  c.curve(road, false).stroke(Colour(0x2A0E0A, 0.5), 40).stroke(mix(sand, rockRed, 0.45), 30).stroke(sand, 22);
  for (const float up : {1.f, 0.f, -1.f}) {
    for (const Point& p : ledges) {
      const double x = p.x, y = p.y + up * tile + 34;
      if (y < -90 || y > tile + 90) continue;
      c.oval(x, y + 16, 104, 46).fill(Colour(0x2A0E0A, 0.55));
      c.oval(x, y + 9, 100, 42).fill(down(0xB8704A, 0x6A3020));
      c.oval(x, y, 100, 40).fill(slanted(0xF4D8A8, 0xD09A68)).stroke(Colour(0x5A2A1C, 0.7), 2);
    }
  }
  Dice dice(4);
  for (int i = 0; i < 15; ++i) {  // scrub in the cracks
    const float x = static_cast<float>(dice.between(20, 420)), y = static_cast<float>(dice.between(60, tile - 60));
    bool clear = true;
    for (const Point& p : ledges) clear = clear && std::hypot(p.x - x, p.y + 30 - y) > 130;
    if (!clear) continue;
    for (int leaf = 0; leaf < 5; ++leaf) {
      const float lean = static_cast<float>(dice.between(-16, 16));
      c.brush({{x, y}, {x + lean * 0.4f, y - 12}, {x + lean, y - 22}}, 7, mix(0x4A6A2E, 0x8A9A4A, dice.unit()), 1, 0.2);
    }
  }
}

void storey(Canvas& c, double x, double foot, double wide, double high) {
  c.box(x - wide / 2, foot - high, wide, high).fill(across({{0, 0x6A2E22}, {0.4, 0x9A4A30}, {1, 0x3A1A18}}));
  for (int i = -1; i <= 1; ++i) {
    const double at = x + i * wide * 0.29, w = wide * 0.15;
    c.box(at - w / 2, foot - high * 0.8, w, high * 0.56, 3).fill(down(0xFFE9A8, 0xF0A03C)).stroke(0x2A100C, 2);
    c.lines({{static_cast<float>(at), static_cast<float>(foot - high * 0.8)},
             {static_cast<float>(at), static_cast<float>(foot - high * 0.24)}},
            false)
        .stroke(0x5A2A1A, 1.6);
  }
  c.box(x - wide * 0.54, foot - 7, wide * 1.08, 7).fill(down(0xC08A4A, 0x5A3418));
}

// One pagoda above a sea of clouds, under the stars.
void towerNight(Canvas& c) {
  const double w = c.width(), h = c.height(), x = w / 2;
  sky(c, 0x0E1230, 0x262A5E, 0x6A5A92, h * 0.8);
  Dice dice(7);
  for (int i = 0; i < 190; ++i)
    c.disc(dice.between(0, w), dice.between(0, h * 0.62), dice.between(0.5, 1.7)).fill(Colour(0xF4F0FF, dice.between(0.3, 0.95)));
  moon(c, w * 0.84, 110, 42);
  mountains(c, {.base = h * 0.74, .rise = 96, .width = 240, .colour = 0x3A3A70, .mist = 0x6A5A92, .fade = 130, .seed = 3});
  drift(c, h * 0.68, 110, Colour(0xB8A8D8, 0.5), 5);
  light(c, x, 300, 330, 0xFFB45A, 0.34);
  double foot = 520, wide = 260;
  for (int level = 0; level < 7; ++level) {
    const double high = 58 - level * 3.4;
    storey(c, x, foot, wide * 0.78, high);
    roof(c, x, foot - high + 6, wide * 1.1, 30 - level * 1.6, 0x2E5A6A);
    foot -= high + 5, wide *= 0.885;
  }
  c.brush({{static_cast<float>(x), static_cast<float>(foot + 16)}, {static_cast<float>(x), static_cast<float>(foot - 40)}}, 10,
          sheen(goldMetal), 1, 0.1);
  c.disc(x, foot - 14, 8).fill(sheen(goldMetal));
  for (int bank = 0; bank < 3; ++bank)
    drift(c, h * 0.79 + bank * 42, 120, mix(0x9A8AC0, 0xE4DCF4, bank / 2.0).alpha(0.85), 11 + bank);
  vignette(c, 0.45);
}

Draw dimmed(const Draw& draw) {
  return [draw](Canvas& c) {
    Canvas bright = c.blank();
    draw(bright);
    for (int y = 0; y < bright.height(); ++y) {
      uint32_t* row = bright.row(y);
      for (int x = 0; x < bright.width(); ++x) {
        const uint32_t p = row[x], grey = ((p >> 16 & 255) * 3 + (p >> 8 & 255) * 6 + (p & 255)) / 14;
        row[x] = (p & 0xFF000000u) | grey * 0x010101u;
      }
    }
    c.put(bright);
  };
}

void chest(Canvas& c, bool full) {
  const double s = c.width() / 100.0;
  c.place({.scale = s}, [&] {
    if (full) c.disc(50, 46, 48).fill(round(Colour(0xFFD070, 0.75), Colour(0xFF9A2A, 0)));
    c.curve({{12, 48}, {14, 26}, {30, 16}, {70, 16}, {86, 26}, {88, 48}})
        .fill(slanted(full ? 0xE0644A : 0x8A6A58, full ? 0x7E1E14 : 0x3A2A22))
        .stroke(0x1A0E0A, 3);
    c.box(11, 46, 78, 38, 5).fill(slanted(full ? 0xC84A34 : 0x7A5A4A, full ? 0x6A1810 : 0x2E201A)).stroke(0x1A0E0A, 3);
    for (const double x : {22.0, 68.0})
      c.box(x, 18, 10, 66).fill(full ? sheen(goldMetal) : sheen(ironMetal)).stroke(0x1A0E0A, 1.4);
    c.box(40, 40, 20, 22, 4).fill(full ? sheen(goldMetal) : sheen(ironMetal)).stroke(0x1A0E0A, 2);
  });
}

Draw swords(const Colour& hot, const Colour& deep) {  // how the run stands to a gate
  return [=](Canvas& c) {
    const double m = c.width() / 2.0;
    c.disc(m, m, m - 2).fill(round(hot, deep)).stroke(0x1A0E0A, 2);
    for (const bool mirror : {false, true})
      c.place({.x = m, .y = m, .turn = mirror ? 45.0 : -45.0}, [&] {
        c.lines({{-2.4f, static_cast<float>(m * 0.34)},
                 {-2.4f, static_cast<float>(-m * 0.62)},
                 {0, static_cast<float>(-m * 0.78)},
                 {2.4f, static_cast<float>(-m * 0.62)},
                 {2.4f, static_cast<float>(m * 0.34)}})
            .fill(0xF4F8FA)
            .stroke(0x1A1410, 1.2);
        c.box(-6, m * 0.3, 12, 3, 1).fill(sheen(goldMetal));
        c.box(-1.6, m * 0.34, 3.2, m * 0.26).fill(0x5A2A18);
      });
  };
}

// The ring around a general, with a plate for the gate's number.
Draw badge(const Metal& metal, const Colour& cloth) {
  return [=](Canvas& c) {
    emboss(c, metal, 1.6, [](Canvas& rim) { rim.disc(64, 62, 54).stroke(ink::black, 9); });
    sash(c, 110, 32, cloth);
  };
}

void halo(Canvas& c) {
  const double m = c.width() / 2.0;
  for (const double wide : {12.0, 8.0, 4.0}) c.disc(m, m, m - 10).stroke(Colour(0xFFD878, 0.4), wide);
}

void floorLabel(Canvas& c) {
  panel(0x1A1430, 0xC8A85A, 8, 0.92)(c);
  c.box(36, 6, c.width() - 44, c.height() - 14, 5).fill(Colour(0x4A4A8C, 0.7));
}

void strip(Canvas& c) { panel(0x1E1511, bronze::mid, 6, 0.96)(c); }

void handle(Canvas& c) { button("更换武将", Look::jade, 20)(c); }

void fallen(Canvas& c) {
  const double m = c.width() / 2.0;
  c.box(0, 0, c.width(), c.height(), 6).fill(Colour(0x0C0806, 0.62));
  c.place({.x = m, .y = m - 6, .turn = -14}, [&] {
    c.box(-36, -18, 72, 36, 5).stroke(0xD8462C, 4);
    c.text("阵 亡", Font::title, 24, 0, 0).fill(0xF0684A);
  });
}

Draw result(const char* words, bool won) {
  return [=](Canvas& c) {
    sash(c, c.height() / 2.0, c.height() * 0.62, won ? Colour(0x9C2A1C) : Colour(0x4A4540));
    lettering(c, words, c.height() * 0.54, c.width() / 2.0, c.height() / 2.0, won ? gilded() : down(0xF4F0E8, 0xB8B0A4), 8);
  };
}

void addMain(UiPictures& all, const std::string& atlas) {
  const auto add = [&](const char* name, int w, int h, const Draw& draw) { all.push_back({atlas + "/" + name, w, h, draw}); };
  const auto pair = [&](const std::string& name, int w, int h, const Draw& draw) {
    all.push_back({atlas + "/" + name, w, h, draw});
    all.push_back({atlas + "/gray_" + name, w, h, dimmed(draw)});
  };
  pair("fight_btn", 164, 72, button("闯 关", Look::red, 32));
  pair("wipeOut_btn", 150, 62, button("扫 荡", Look::jade, 27));
  pair("reset_btn", 150, 62, button("重 置", Look::plain, 27));
  add("rank_icon", 76, 76, [](Canvas& c) { c.place({.scale = 0.76}, [&] { emblem::laurels(c); }); });
  add("highestText", 130, 34, caption("最高纪录", 26));
  add("currect_step", 130, 34, caption("本次闯关", 26));
  add("rewardText", 130, 34, caption("累计奖励", 26));
  add("troops_image", 120, 30, caption("消耗兵力", 21, 1));
  add("round_image", 120, 30, caption("回合数", 21, 1));
  add("has_reward", 92, 92, [](Canvas& c) { chest(c, true); });
  add("not_reward", 92, 92, [](Canvas& c) { chest(c, false); });
  add("yellow_attack", 40, 40, swords(0xFFD468, 0xC8641E));
  add("blue_attack", 40, 40, swords(0x8AB8D8, 0x2A4A6E));
  add("gray_attack", 40, 40, swords(0x9A958C, 0x44403A));
}
}  // namespace

UiPictures ladderPictures() {
  UiPictures all;
  addMain(all, "through"), addMain(all, "climbTower");
  all.insert(all.end(), {{"through/map", 760, 938, gorge},
                         {"through/map_top", 260, 60, result("过关斩将", true)},
                         {"through/yesterday_rankBg", 322, 96, ribbon(0x4A2A1E, 0.85)},
                         {"through/selected_image", 132, 132, halo},
                         {"through/underway_bg", 128, 133, badge(goldMetal, 0x9C2A1C)},
                         {"through/break_bg", 128, 133, badge(bronzeMetal, 0x5A3A28)},
                         {"climbTower/panelBg", 1138, 640, towerNight},
                         {"climbTower/title", 260, 60, result("千层塔", true)},
                         {"climbTower/labelBg", 120, 45, floorLabel}});
  const Draw common = button("普通扫荡", Look::red, 24), elite = button("精英扫荡", Look::jade, 24);
  all.insert(all.end(), {{"throughSelect/common_image", 142, 88, common},
                         {"throughSelect/elite_image", 142, 88, elite},
                         {"throughSelect/elite_gray_image", 142, 88, dimmed(elite)},
                         {"throughWin/window_bg", 40, 40, panel(0x2A1711, 0xE0A63C, 9, 0.97)},
                         {"throughWin/title_win", 300, 74, result("闯关成功", true)},
                         {"throughWin/continue_btn", 150, 60, button("继 续", Look::red, 27)},
                         {"throughFail/window_bg", 40, 40, panel(0x1E1B1A, 0x8A8078, 9, 0.97)},
                         {"throughFail/title_lose", 300, 74, result("闯关失败", false)},
                         {"throughFail/back_btn", 150, 60, button("返 回", Look::red, 27)},
                         {"throughEmbattleAlert/title_alert", 180, 38, caption("导入阵容", 27)},
                         {"throughEmbattleAlert/btn_init", 150, 60, button("导 入", Look::red, 27)},
                         {"throughEmbattle/infoBg", 40, 40, panel(0x1E1511, bronze::mid, 7, 0.96)},
                         {"throughEmbattle/changeHeroBg", 40, 40, strip},
                         {"throughEmbattle/changeHeroBtn", 150, 50, handle},
                         {"throughEmbattle/hero_die", 100, 92, fallen},
                         {"throughRanking/ranking_title", 200, 44, caption("闯关排行", 30)},
                         {"throughRanking/banner_bg", 40, 34, ribbon(mix(Accent::gates, ink::black, 0.5), 0.95)},
                         {"throughRanking/getRewardBtn", 140, 54, button("领 取", Look::red, 24)}});
  return all;
}
