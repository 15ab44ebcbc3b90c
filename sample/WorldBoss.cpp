/*
 * Paints the pictures for the world boss: the battlefield map, the two enemies' portraits and
 * names, and the windows, titles and buttons around them. Small painters and factories stand
 * first, and worldBossPictures ties them to paths and sizes. The map is built in layers by
 * battlefield, where beyond supplies one slanting front line that both ground and litter follow.
 * Random choices come from Dice with fixed seeds, drawn in sequence, so an extra draw shifts what
 * comes after it.
 */
#include <cmath>

#include "sample/Scenes.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Noise.h"
#include "sample/art/Portrait.h"
#include "sample/art/Scenery.h"
#include "sample/art/Yard.h"

// The battle for the realm: its plain under smoke, and what stands over it.
namespace {
constexpr Colour accent = Accent::worldBoss, earth = 0x54432F, grass = 0x3C4028, scorched = 0x2A1A14, glowing = 0xB0521E;

// How far on the enemy's side: the line runs from the upper left to the lower right.
double beyond(double x, double y) { return (x * 0.5 - y + 60) / 420; }

// Writes a colour to each pixel of the canvas, so whatever was there before is lost. beyond is 0
// on the front line and grows towards the upper right: at (1138, 0) it is about 1.5, at (0, 640)
// about -1.4.
void ground(Canvas& c) {
  for (int y = 0; y < c.height(); ++y) {
    uint32_t* line = c.row(y);
    for (int x = 0; x < c.width(); ++x) {
      // Both noises are stretched more across than down, so their patches seem to lie flat. broad
      // makes the large patches and fine the grain.
      const double broad = cloud(x / 210.0, y / 120.0, 3, 5), fine = cloud(x / 17.0, y / 9.0, 3, 9) - 0.5;
      // Bends the straight front. A change of 0.1 in broad moves it by 0.05, which is 21 pixels up
      // or down.
      const double front = beyond(x, y) + (broad - 0.5) * 0.5;
      Colour tone = mix(grass, earth, smooth(0.35, 0.65, broad));
      tone = mix(tone, scorched, smooth(-0.1, 0.7, front) * 0.75);
      // Comes after the scorching, so the embers show on burnt ground and only well behind the
      // front.
      tone = mix(tone, glowing, smooth(0.5, 1.5, front) * 0.5);
      // The sign of fine picks lighter or darker, its size says how much.
      line[x] = packed(mix(tone, fine > 0 ? silk::white : ink::black, std::abs(fine) * 0.3));
    }
  }
}

// What earlier attacks have left behind.
void litter(Canvas& c) {
  Dice dice(12);
  for (int i = 0; i < 240; ++i) {
    const auto x = static_cast<float>(dice.between(0, c.width())), y = static_cast<float>(dice.between(60, c.height()));
    // The chance that a try is kept: 1 on the front line, 0 at 420 pixels above or below it. At
    // (400, 60) beyond is 0.48, so about half the tries there stay. Farther out the value is
    // negative and nothing is kept.
    const double near = 1 - std::abs(beyond(x, y));
    if (dice.unit() > near) continue;
    const auto lean = static_cast<float>(dice.between(-9, 9)), high = static_cast<float>(dice.between(9, 20));
    // i counts tries, not what was kept, so about two arrows stand for each dark hollow.
    if (i % 3) {  // arrows in the ground
      c.lines({{x, y}, {x + lean, y - high}}, false).stroke(Colour(0x16100C, 0.8), 2.6).stroke(0x8A7250, 1.2);
      c.lines({{x + lean - 2, y - high + 3}, {x + lean, y - high}, {x + lean + 2, y - high + 3}}, false).stroke(0xC8BCA0, 1.2);
    } else {
      c.oval(x, y, high * 1.3, high * 0.5).fill(round(Colour(0x0E0906, 0.6), Colour(0x0E0906, 0)));
    }
  }
}

void camp(Canvas& c) {
  const View v{c, 0, 0};
  Dice dice(3);
  // Turns a place in the picture into yard coordinates: their difference is x and half their sum
  // is y. (900, 66) becomes (516, -384), and 516 + 384 = 900, (516 - 384) / 2 = 66.
  const auto at = [](double x, double y) { return yard::Spot{y + x / 2, y - x / 2}; };
  // One draw for each of the seven tents. Another tent would also change the sizes of the fires
  // below, which use the same dice.
  for (const Point& p : {Point{900, 66}, {985, 50}, {1066, 84}, {958, 112}, {1040, 142}, {1112, 168}, {1100, 30}})
    yard::tent(v, at(p.x, p.y), 34, mix(0x5A2E24, 0x8A4A34, dice.unit()));
  for (const Point& p : {Point{938, 76}, {1022, 96}, {1090, 122}, {1004, 160}})
    flame(c, p.x, p.y, dice.between(26, 40), static_cast<uint32_t>(p.x));
}

// The order is what makes the depth. The ground has to come first because it overwrites
// everything, the firelight falls on ground and litter before the tents stand on them, and the
// smoke drifts over the camp. The vignette darkens the finished picture.
void battlefield(Canvas& c) {
  ground(c), litter(c);
  light(c, 1040, 60, 560, glow::fire, 0.42);
  camp(c);
  // Three banks at heights 40, 114 and 188, thinner as they come down: 0.4, 0.32 and 0.24.
  for (int bank = 0; bank < 3; ++bank) drift(c, 40 + bank * 74, 80, Colour(0x2A2220, 0.4 - bank * 0.08), 21 + bank);
  drift(c, 330, 90, Colour(0x4A3A30, 0.25), 31);
  vignette(c, 0.5);
}

void tusks(Sitter& s) {
  s.both([&] { s.shape({{-20, 52}, {-30, 46}, {-36, 24}, {-27, 34}, {-14, 44}}, slanted(0xFFF8E0, 0xB8965A), 2); });
}

constexpr Hero tyrant{1,
                      headgear::crown,
                      beard::bristling,
                      dress::furred,
                      weapon::sabre,
                      {0x3A2030, 0x8A5A2A, goldMetal},
                      {Eyes::narrow, Brows::bushy, Nose::broad, 1.5, 1},
                      {.age = 0.2, .skin = 0xD8A07A, .turn = -10}};
constexpr Hero southerner{2,
                          headgear::feathers,
                          beard::full,
                          dress::beast,
                          weapon::axe,
                          {0x2A4A3A, 0xC8862A, bronzeMetal},
                          {Eyes::wide, Brows::bushy, Nose::broad, 1.2, 1},
                          {.skin = 0x9A6242, .turn = -10, .mark = tusks}};

// Keeps a reference, not a copy, so the hero must outlive the painter. tyrant and southerner do,
// being constants of the namespace; a temporary passed here would dangle.
Draw portrait(const Hero& hero) {
  return [&hero](Canvas& c) { drawFace(c, hero); };
}

// Only the pointer is kept, which is enough for string literals but not for the text of a local
// string.
Draw enemyName(const char* name) {
  return [name](Canvas& c) {
    ribbon(0x1A0E0A, 0.8)(c);
    caption(name, 26, 2)(c);
  };
}

void ring(Canvas& c) {
  const double m = c.width() / 2.0;
  emboss(c, goldMetal, 1.6, [&](Canvas& rim) { rim.disc(m, m, m - 6).stroke(ink::black, 7); });
}

Draw toggle(bool on) {
  return [on](Canvas& c) {
    panel(0x1A1210, on ? 0xE0A63C : 0x6A5A48, 8, 0.9)(c);
    // Lamp and tick hang on the middle height, while their distance from the left is fixed. The
    // words are centred 17 right of the middle to make room for them.
    const double m = c.height() / 2.0;
    c.disc(26, m, 12).fill(on ? round(0xB8F0A0, 0x2E7A3A) : round(0x5A5048, 0x2A2420)).stroke(0x120C0A, 2);
    if (on)
      c.lines({{20, static_cast<float>(m)}, {25, static_cast<float>(m + 5)}, {33, static_cast<float>(m - 6)}}, false)
          .stroke(0xFFFFFF, 3);
    lettering(c, "自动攻击", 21, c.width() / 2.0 + 17, m, on ? gilded() : down(0xE8E0D4, 0xA89C8C), 1);
  };
}

// won chooses colours and nothing else, so the neutral endings in the table pass true to get the
// golden look.
Draw result(const char* words, bool won) {
  return [=](Canvas& c) {
    sash(c, c.height() / 2.0, c.height() * 0.62, won ? mix(accent, ink::black, 0.15) : Colour(0x4A4540));
    lettering(c, words, 38, c.width() / 2.0, c.height() / 2.0, won ? gilded() : down(0xF4F0E8, 0xB8B0A4), 6);
  };
}

// A window's ground for a few words: the area's sign behind them, and the glow of the fires beneath.
void sheet(Canvas& c) {
  const double w = c.width(), h = c.height();
  panel(0x20120E, 0xE0A63C, 9, 0.97)(c);
  // The glow starts at 45 percent of the height and ends 4 above the bottom: for 440 it runs from
  // 198 to 436.
  c.box(4, h * 0.45, w - 8, h * 0.55 - 4, 6).fill(down(accent.alpha(0), mix(accent, ink::black, 0.35).alpha(0.6)));
  // The sign is painted at full strength on a canvas of its own and laid down at a tenth. Parts
  // that overlap thus fade as one picture and don't show through each other.
  Canvas sign = c.blank();
  // The banner is drawn in a square of 100, so 1.84 makes it 184 wide, and starting 92 left of the
  // middle centres it.
  sign.place({.x = w / 2 - 92, .y = 30, .scale = 1.84}, [&] { emblem::warBanner(sign); });
  c.put(sign, 0.1);
}

void empty(Canvas& c) {
  Canvas sign = c.blank();
  // Leaves 5 free on each side: at a width of 220 the scale is 2.1 and the sign reaches from 5 to
  // 215.
  sign.place({.x = 5, .y = 5, .scale = (c.width() - 10) / 100.0}, [&] { emblem::warBanner(sign); });
  c.put(sign, 0.16);
}

void title(Canvas& c) {
  // About 34 wide at this scale, which is why the words are centred 18 right of the middle.
  c.place({.x = 4, .y = 5, .scale = 0.34}, [&] { emblem::warBanner(c); });
  lettering(c, "护国之战", 30, c.width() / 2.0 + 18, c.height() / 2.0, gilded(), 2);
}

void question(Canvas& c) {
  const double m = c.width() / 2.0;
  c.disc(m, m, m - 2).fill(slanted(0x8A5A2C, 0x3A2212)).stroke(0xF0C46A, 2.4);
  lettering(c, "?", 27, m, m, gilded());
}
}  // namespace

UiPictures worldBossPictures() {
  const Draw help = panel(0x140D0A, 0x7A5230, 6, 0.9), heading = ribbon(mix(accent, ink::black, 0.5), 0.95);
  // The numbers pair up: boss_img_1 belongs with boss_name_1, and 2 with 2. The two auto pictures
  // share one size, so one can replace the other without a shift.
  return {{"worldBoss/map", 1138, 640, battlefield},
          {"worldBoss/panel", 40, 40, panel(0x120C0A, 0x8A5A34, 7, 0.78)},
          {"worldBoss/help_bg", 40, 40, panel(0x140D0A, 0xC08A4A, 8, 0.96)},
          {"worldBoss/tipBtn", 44, 44, question},
          {"worldBoss/bar_bg", 60, 30, groove()},
          {"worldBoss/bar", 60, 20, filling(0xF07A4A, 0x8A1E12)},
          {"worldBoss/ring", 96, 96, ring},
          {"worldBoss/boss_img_1", 86, 86, portrait(tyrant)},
          {"worldBoss/boss_img_2", 86, 86, portrait(southerner)},
          {"worldBoss/boss_name_1", 190, 36, enemyName("董卓联军")},
          {"worldBoss/boss_name_2", 190, 36, enemyName("南蛮势力")},
          {"worldBoss/reviveBtn", 156, 58, button("立即恢复", Look::jade, 25)},
          {"worldBoss/inspireBtn", 156, 58, button("鼓 舞", Look::red, 27)},
          {"worldBoss/auto_off", 158, 48, toggle(false)},
          {"worldBoss/auto_on", 158, 48, toggle(true)},
          {"worldBossRanking/title", 210, 44, title},
          {"worldBossRanking/empty", 220, 220, empty},
          {"worldBossRanking/help_bg", 40, 40, help},
          {"worldBossRanking/banner_bg", 40, 34, heading},
          {"worldBossRanking/fightBtn", 172, 62, button("前往战场", Look::red, 27)},
          {"worldBossEnd/window_bg", 474, 440, sheet},
          {"worldBossEnd/bossEndWinTitle", 320, 76, result("守护成功", true)},
          {"worldBossEnd/bossEndLoseTitle", 320, 76, result("守护失败", false)},
          {"worldBossEnd/rankingBtn", 150, 60, button("查看排行", Look::jade, 24)},
          {"worldBossEnd/confirmBtn", 150, 60, button("确 定", Look::red, 27)},
          {"activitieSettlement/window_bg", 474, 410, sheet},
          {"activitieSettlement/bossBattleEndTitle", 320, 76, result("战斗结束", true)},
          {"activitieSettlement/bossEndTitle", 320, 76, result("活动结束", true)},
          {"activitieSettlement/confirmBtn", 150, 60, button("确 定", Look::red, 27)}};
}
