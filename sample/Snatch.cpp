/*
 * Paints the pictures of the snatching screens and lists them with their names and sizes. The
 * functions above the table draw what is special to these screens, while buttons, captions, panels
 * and ribbons come as ready Draw values from shared helpers. The accent colour, mixed with black
 * or white, ties the two kinds together. Every function reads its size from the canvas, so the
 * sizes in the table set the proportions.
 */
#include "sample/Catalogue.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Headline.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

// Snatching: a dark vault, and one beam of light on the plinth where a treasure is put together.
namespace {
// Most tints here are mixed from this one colour, but the vault's walls, floor and light are
// written as numbers and don't follow it.
constexpr Colour accent = Accent::snatch;

void stones(Canvas& c, double foot) {
  Dice dice(9);
  const double high = 42;
  // Stones are 65 wide in steps of 68, which leaves joints of 3 pixels, and odd rows start half a
  // stone to the left. The vault passes 378 as foot, exactly nine rows of 42. With another height
  // the last row would run past the foot, and the floor painted afterwards would cover it.
  for (int row = 0; row * high < foot; ++row)
    for (double x = row % 2 ? -34 : 0; x < c.width(); x += 68) {
      const Colour stone = mix(0x241C36, 0x3A2E52, dice.unit());
      c.box(x + 1.5, row * high + 1.5, 65, high - 3, 3)
          .fill(slanted(mix(stone, silk::white, 0.07), mix(stone, ink::black, 0.35)));
    }
}

void vault(Canvas& c) {
  const float w = c.width(), h = c.height(), middle = w / 2, top = 282, floor = h - 128;
  // Everything inside the clip may run over the edge, as the outer floor lines do. The metal rim
  // is drawn after the clip has ended.
  c.box(0, 0, w, h, 6).clipped([&] {
    c.box(0, 0, w, h).fill(0x120C1E);
    stones(c, floor);
    c.box(0, floor, w, h - floor).fill(down(0x33284A, 0x140E20));
    // Thirteen joints spread from 34 apart at the wall to 78 apart at the front, which gives the
    // floor its depth. The two cross lines widen in the same way, 26 and then 40 pixels.
    for (int i = -6; i <= 6; ++i)
      c.lines({{middle + i * 34, floor}, {middle + i * 78, h}}, false).stroke(Colour(0x0C0814, 0.7), 1.6);
    for (const float y : {floor + 26, floor + 66}) c.lines({{0, y}, {w, y}}, false).stroke(Colour(0x0C0814, 0.7), 1.6);
    // The darkening comes before the beam and the plinth, so that these stay bright.
    c.box(0, 0, w, h)
        .fill(Paint(Paint::radial, {{0, Colour(0x0A0614, 0)}, {0.55, Colour(0x0A0614, 0.35)}, {1, Colour(0x0A0614, 0.9)}}));
    c.lines({{middle - 26, 0}, {middle + 26, 0}, {middle + 96, top + 12}, {middle - 96, top + 12}})
        .fill(down(Colour(0xE8D8FF, 0.5), Colour(0xD8BCFF, 0.1)));
    c.oval(middle, top + 14, 130, 34).fill(round(Colour(0xD8BCFF, 0.45), Colour(0xD8BCFF, 0)));
    // From here the plinth is built in order: shadow, body, foot, then the slab, which hides the
    // body's straight upper edge. The foot lies at top + 96, which is 378 and so just where the
    // floor begins at this height.
    c.oval(middle, top + 98, 128, 22).fill(Colour(0x06040C, 0.6));
    c.lines({{middle - 74, top + 16}, {middle + 74, top + 16}, {middle + 60, top + 96}, {middle - 60, top + 96}})
        .fill(across({{0, 0x5A4C74}, {0.35, 0x9888B4}, {1, 0x2A2040}}))
        .stroke(gear::outline, 1.6);
    c.oval(middle, top + 96, 70, 13).fill(0x2A2040);
    c.oval(middle, top + 14, 94, 19).fill(down(0xD8CCE8, 0x7A6A98)).stroke(gear::outline, 1.8);
    c.oval(middle, top + 11, 76, 13).stroke(mix(accent, silk::white, 0.2), 2);
    Dice dice(4);
    for (int i = 0; i < 46; ++i) {  // dust in the light
      // The dust spreads with the beam. At y = 282 it strays up to 84 from the middle where the
      // beam is about 93 wide to a side, and at y = 6 about 23 against 27, so no grain's centre
      // leaves the light.
      const double y = dice.between(6, top), reach = 22 + 62 * y / top;
      c.disc(middle + dice.between(-reach, reach), y, dice.between(0.6, 1.7)).fill(Colour(0xFFF4FF, dice.between(0.2, 0.7)));
    }
  });
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 6).stroke(ink::black, 3.4); });
}

void chosen(Canvas& c) {
  const double w = c.width(), h = c.height();
  // The fill reaches further out than the middle of the rim's stroke, so no gap shows between
  // them.
  c.box(1, 1, w - 2, h - 2, 9).fill(mix(accent, silk::white, 0.25));
  emboss(c, goldMetal, 1.2, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 8).stroke(ink::black, 3.2); });
}

void footLight(Canvas& c) { c.box(0, 0, c.width(), c.height()).fill(down(accent.alpha(0), accent.alpha(0.5))); }

void infoTitle(Canvas& c) {
  // The ribbon helper returns a Draw, called at once on the same canvas; the lettering has to
  // follow it.
  ribbon(mix(accent, ink::black, 0.4), 0.95)(c);
  lettering(c, "秘宝信息", 24, c.width() / 2.0, c.height() / 2.0, gilded(), 3);
}

void count(Canvas& c) {
  const double m = c.width() / 2.0;
  c.disc(m, m, m - 2).fill(slanted(mix(accent, silk::white, 0.1), mix(accent, ink::black, 0.6)));
  emboss(c, bronzeMetal, 0.9, [&](Canvas& rim) { rim.disc(m, m, m - 2).stroke(ink::black, 2.2); });
}
}  // namespace

UiPictures snatchPictures() {
  const Draw casket = [](Canvas& c) { gear::casket(c, goldMetal); };
  // The number given to headlineWidth equals the number of characters in the headline, two here
  // and four for the choice of an opponent. Change them together.
  return {{"snatch/title_snatch", headlineWidth(2), 44, headline(casket, "夺宝")},
          {"snatch/label_ornament", 80, 36, caption("饰 品", 26)},
          {"snatch/label_book", 80, 36, caption("兵 书", 26)},
          {"snatch/label_treasure", 80, 36, caption("宝 物", 26)},
          {"snatch/choose_border", 112, 112, chosen},
          {"snatch/bg_info", 40, 40, panel(0x120E1C, mix(accent, ink::black, 0.5), 5)},
          {"snatch/soft_rect", 40, 40, panel(0x1A1428, mix(accent, ink::black, 0.2), 6, 0.96)},
          {"snatch/title_info", 200, 36, infoTitle},
          {"snatch/bottom_light", 360, 115, footLight},
          {"snatch/line", 340, 6, divider()},
          {"snatch/image_bg", 414, 506, vault},
          {"snatch/btn_mix", 170, 60, button("合 成", Look::red, 28)},
          {"snatch/noNum_bg", 30, 30, count},
          {"snatch/btn_snatch", 84, 38, button("夺 取", Look::red, 18)},
          {"snatchPVP/label_choose", headlineWidth(4), 44, headline(casket, "选择对手")},
          {"snatchPVP/label_topBg", 920, 44, ribbon(mix(accent, ink::black, 0.45), 0.95)},
          {"snatchPVP/btn_change", 150, 50, button("换一批", Look::jade, 24)},
          {"snatchPVP/btn_snatch", 124, 50, button("夺 宝", Look::red, 24)}};
}
