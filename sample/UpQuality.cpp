/*
 * Paints the screen on which a lord's stars are lit: the night sky behind him, a dark veil, the
 * stars in their three states and the lettering. upQualityPictures lists each picture with its
 * name, size and drawing function. Numbered letterings are appended in loops, where the place of a
 * word in its list decides the number in its name.
 */
#include "sample/Scenes.h"
#include "sample/art/Frames.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

// The lord's own stars: a night sky with a chart of the heavens, in which he stands.
namespace {
constexpr Colour starlight = 0xFFE6A0;

void heavens(Canvas& c) {
  const double w = c.width(), h = c.height(), x = w / 2, y = 243;
  sky(c, 0x0C1222, 0x1E2C4A, 0x5A5A78, h);
  Dice dice(7);
  for (int i = 0; i < 170; ++i)
    c.disc(dice.unit() * w, dice.unit() * h * 0.8, dice.between(0.5, 1.6)).fill(starlight.alpha(dice.between(0.25, 0.9)));
  light(c, x, y, 330, 0x8A7AE8, 0.4);
  light(c, x, y, 190, starlight, 0.3);
  // Only the ring of 236 passes the test for the thicker line; 228 is already thin.
  for (const double radius : {236.0, 228.0, 168.0, 112.0})
    c.disc(x, y, radius).stroke(starlight.alpha(0.34), radius > 230 ? 2.4 : 1.2);
  for (int i = 0; i < 28; ++i)  // the lunar houses
    c.place({.x = x, .y = y, .turn = i * 360.0 / 28}, [&] {
      // Every seventh mark is 60 long and so reaches from the ring of 228 to that of 168, which
      // quarters the chart. The dots on odd marks lie at 198, 189 or 180 from the middle, between
      // the same two rings.
      c.box(-0.6, -228, 1.2, i % 7 ? 14 : 60).fill(starlight.alpha(0.4));
      if (i % 2) c.disc(0, -198 + i % 3 * 9, 2.6).fill(starlight.alpha(0.75));
    });
  mountains(c, {h - 74, 60, 210, 0x1A2438, 0x3A4460, 90, 5});
  drift(c, h - 60, 44, Colour(0x6A7090, 0.35), 9);
  mountains(c, {h - 30, 44, 300, 0x0E1422, 0x1E2638, 60, 12});
  vignette(c, 0.5);
}

// The night comes up to the lord's chest: before it his stars can be read.
void dusk(Canvas& c) {
  const double w = c.width() / 2.0, h = c.height() / 2.0;
  constexpr Colour night = 0x0C1222;
  // The veil ends in alpha 0 at the oval's edge, so no border shows. Its colour is the first one
  // given to the sky in heavens.
  c.oval(w, h, w, h).fill(Paint(Paint::radial, {{0, night.alpha(0.92)}, {0.55, night.alpha(0.8)}, {1, night.alpha(0)}}));
}

// One that has raised the lord's quality burns in a ring of flames.
void risenStar(Canvas& c) {
  const double m = c.width() / 2.0;
  light(c, m, m, m, glow::fire, 0.8);
  emboss(c, goldMetal, 1.4, [&](Canvas& rays) {
    for (int i = 0; i < 16; ++i)
      rays.place({.x = m, .y = m, .turn = i * 22.5},
                 [&] { rays.lines({{-4, -29}, {0, i % 2 ? -36.f : -41.f}, {4, -29}}).fill(ink::black); });
    // Drawn after the rays, this ring spans 27 to 31 and covers their feet at 29.
    rays.disc(m, m, 29).stroke(ink::black, 4);
  });
  c.disc(m, m, 27).fill(round(0xC8301E, 0x5A120C));
  // The star is drawn at 54 square, twice the disc's radius of 27; that size and both offsets have
  // to change together.
  Canvas lit(54, 54);
  star(true)(lit);
  c.put(lit, 1, CAIRO_OPERATOR_OVER, m - 27, m - 27);
}

Draw glyph(const std::string& words, const Paint& face = gilded()) {
  // Words and face are captured by value, since the function returned outlives the arguments.
  return [=](Canvas& c) { lettering(c, words, 21, c.width() / 2.0, c.height() / 2.0, face); };
}
}  // namespace

UiPictures upQualityPictures() {
  UiPictures all{
      {"heroUpQuality/title", 180, 38, caption("点星升品", 27)},
      {"heroUpQuality/bg", 940, 572, heavens},
      {"heroUpQuality/dusk", 400, 170, dusk},
      {"heroUpQuality/panel", 40, 40, panel(0x0E1120, bronze::mid, 8, 0.72)},
      {"heroUpQuality/start_btn", 220, 66, button()},
      {"heroUpQuality/up_quality_btn1", 220, 66, caption("点 星", 29)},
      {"heroUpQuality/up_quality_btn2", 220, 66, caption("升 品", 29)},
      {"heroUpQuality/star/star0", 84, 84, risenStar},
      {"heroUpQuality/star/star1", 84, 84, star(false)},
      {"heroUpQuality/star/star2", 84, 84, star(true)},
      {"heroUpQuality/point_font/110", 60, 30, glyph("升品", Paint(Paint::linear, {{0.1, 0xFFE0C0}, {0.9, 0xFF6A3A}}))},
  };
  // The number is raised before use, so the seven names get 111 to 117, following the 110 listed
  // above. Set back to 0, it then gives 1 to 9.
  int number = 110;
  for (const char* name : {"天枢", "天璇", "天玑", "天权", "玉衡", "开阳", "摇光"})
    all.push_back({"heroUpQuality/point_font/" + std::to_string(++number), 50, 30, glyph(name)});
  number = 0;
  for (const char* name : {"一", "二", "三", "四", "五", "六", "七", "八", "九"})
    all.push_back({"heroUpQuality/point_font/" + std::to_string(++number), 28, 30, glyph(name)});
  return all;
}
