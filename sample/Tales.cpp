/*
 * Paints the pictures for the generals' tales: three chapter cards, the reading hall with its foot
 * and name slip, and the titles and buttons around them. slips lays the bamboo ground for both the
 * cards and the hall, and light and darkened edges go over it before the things in front. A small
 * table in talesPictures pairs each chapter's name with the thing on its card, and a loop makes
 * three pictures from every row. The lists hold painters, so nothing painted here is drawn until
 * they are called.
 */
#include "sample/Catalogue.h"
#include "sample/Scenes.h"
#include "sample/art/Arms.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Headline.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

// The tales of famous generals: written on bamboo, read by lamplight.
namespace {
// Tints the bamboo, the ribbon and the fine lines alike, so a change here shows in all of them.
constexpr Colour leaf = Accent::tales;

// Strips of bamboo, tied side by side; the lamp stands below.
void slips(Canvas& c, double x, double y, double w, double h, int count) {
  // The number of strips also starts the dice, so another count changes the irregularities along
  // with the widths.
  Dice dice(count);
  for (int i = 0; i < count; ++i) {
    // Leaves a gap of 1.6 between strips: 246 across 13 strips gives steps of about 18.9 and
    // strips of about 17.3.
    const double at = x + i * w / count, wide = w / count - 1.6;
    const Colour tone = mix(0xC8B070, leaf, dice.between(0.05, 0.3));
    c.box(at, y + dice.between(-2, 2), wide, h, 3)
        .fill(across({{0, mix(tone, silk::white, 0.25)}, {0.6, tone}, {1, mix(tone, ink::black, 0.45)}}));
    for (const double joint : {0.3, 0.72})
      c.box(at, y + h * (joint + dice.between(-0.05, 0.05)), wide, 1.6).fill(Colour(0x5A4A20, 0.5));
    // Marks 10 high at steps of 17, kept clear of both ends. Some are left out and the rest vary
    // in strength, so the columns look worn.
    for (double line = y + 26; line < y + h - 24; line += 17)  // faded writing
      if (dice.unit() < 0.8) c.box(at + wide * 0.35, line, wide * 0.3, 10, 1.5).fill(Colour(0x3A2A12, dice.between(0.12, 0.34)));
  }
  // Tied last, across all strips, from 2 before the first one to the right end.
  for (const double cord : {0.07, 0.92})
    c.box(x - 2, y + h * cord, w + 2, 5, 2).fill(down(0xC8452B, 0x6E1A12)).stroke(Colour(0x2A0A06, 0.7), 1);
}

void map(Canvas& c) {  // of the whole country, on silk
  // Moves the origin to (50, 50), so the map is drawn around zero in the 100 by 100 space that
  // chapter enlarges.
  c.place({.x = 50, .y = 50, .turn = -5}, [&] {
    c.box(-44, -34, 88, 68, 3).fill(slanted(0xF8ECC8, 0xC8A86A)).stroke(gear::outline, 3);
    c.brush({{-38, -8}, {-16, -16}, {4, -4}, {22, -12}, {40, -4}}, 5, 0x4C8AB0, 0.8, 0.8);
    c.brush({{-38, 18}, {-12, 10}, {10, 20}, {40, 14}}, 4.4, 0x4C8AB0, 0.8, 0.8);
    for (const auto& [x, y] : {std::pair{-24.0, -24.0}, {-14.0, -26.0}, {18.0, 4.0}, {28.0, 5.0}})
      c.lines({{static_cast<float>(x - 7), static_cast<float>(y + 6)},
               {static_cast<float>(x), static_cast<float>(y - 6)},
               {static_cast<float>(x + 7), static_cast<float>(y + 6)}})
          .fill(0x7A8A50)
          .stroke(Colour(0x2A3014, 0.8), 1.4);
    for (const auto& [x, y] : {std::pair{-6.0, 0.0}, {24.0, -22.0}, {-28.0, 26.0}})
      c.disc(x, y, 3.6).fill(0xC8301E).stroke(gear::outline, 1.2);
    // Passes through the three red marks above; move a mark and its point here together.
    c.lines({{-28, 26}, {-6, 0}, {24, -22}}, false).stroke(Colour(0xC8301E, 0.7), 2);
    // The rods reach from 43 to 51 on either side and so cover the silk's edges at 44.
    for (const double side : {-47.0, 47.0})
      c.box(side - 4, -39, 8, 78, 4).fill(across({{0, 0xC07840}, {1, 0x5A2A14}})).stroke(gear::outline, 2.4);
  });
}
void blade(Canvas& c) {
  c.place({.x = 42, .y = 60, .scale = 0.6, .turn = 45}, [&] { arms::sword(c, {.blade = silverMetal, .grip = lacquer::wine}); });
}

Draw chapter(const Draw& thing) {
  return [thing](Canvas& c) {
    const double w = c.width(), h = c.height();
    // Keeps all layers inside the rounded card, also those that run over its edge. Their order
    // counts: bamboo, lamplight, dark edges, glow, the thing, then the dark ground for the text.
    c.box(3, 3, w - 6, h - 6, 10).clipped([&] {
      c.box(0, 0, w, h).fill(down(0x1E2010, 0x2E2A14));
      slips(c, 14, 18, w - 28, h - 36, 13);
      light(c, w / 2, h * 0.42, w * 0.95, 0xFFD88A, 0.75);
      c.box(0, 0, w, h).fill(Paint(Paint::radial, {{0.35, Colour(0x0E0C04, 0)}, {1, Colour(0x0E0C04, 0.82)}}));
      c.oval(w / 2, 180, 96, 92).fill(round(Colour(0xFFF6D0, 0.85), Colour(0xFFE0A0, 0)));
      // 50 * 1.84 = 92 puts the thing's middle at half the width and at 88 + 92 = 180, the centre
      // of the glow just painted.
      lift(c, {.x = w / 2 - 92, .y = 88, .scale = 1.84}, 7, thing);
      c.box(0, 288, w, 76)
          .fill(Paint(Paint::linear, {{0, Colour(0x12140A, 0)}, {0.2, Colour(0x12140A, 0.88)}, {1, Colour(0x12140A, 0.88)}}));
      // Starts at 362 while the fading band ends at 364; the bright line drawn next lies over this
      // overlap. The height of h is more than is left, and the clip cuts it.
      c.box(0, 362, w, h).fill(Colour(0x12140A, 0.88));
      c.box(30, 362, w - 60, 1.6).fill(across({{0, leaf.alpha(0)}, {0.5, mix(leaf, silk::gold, 0.6)}, {1, leaf.alpha(0)}}));
    });
    emboss(c, goldMetal, 1.6, [&](Canvas& rim) {
      rim.box(4, 4, w - 8, h - 8, 10).stroke(ink::black, 4);
      // Only the upper corners get a fret; the right one is the left one mirrored, 12 from its own
      // edge.
      for (const bool right : {false, true})
        rim.place({.x = right ? w - 12 : 12, .y = 12, .mirror = right}, [&] { cornerFret(rim, 26); });
    });
  };
}

Draw chapterTitle(const char* words) {
  return [words](Canvas& c) { lettering(c, words, 42, c.width() / 2.0, c.height() / 2.0, gilded(), 6); };
}

// A reading room at night: whoever the tale is about steps out of the lamplight.
void hall(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 6).clipped([&] {
    c.box(0, 0, w, h).fill(down(0x1A1C0E, 0x34301A));
    // Wider than the room by 6 on each side, so no strip's end shows. At 560 high the strips end
    // at about 451, just below the floor's edge at 448, which hides their feet.
    slips(c, -6, 14, w + 12, h * 0.78, 17);
    c.box(0, 0, w, h).fill(Colour(0x10100A, 0.45));
    light(c, w / 2, h * 0.4, w * 0.8, 0xFFD890, 0.8);
    c.box(0, h * 0.8, w, h * 0.2).fill(down(0x4A2E1A, 0x1E120A));
    // At a scale of 0.7 a tripod's middle is 35 from its left side, so 8 + 35 = 43 and w - 78 + 35
    // = w - 43 are where the flames stand. They come after the tripods and burn in front of them.
    for (const bool right : {false, true}) {
      lift(c, {.x = right ? w - 78 : 8, .y = h * 0.8 - 66, .scale = 0.7}, 3, gear::tripod);
      flame(c, right ? w - 43 : 43, h * 0.8 - 58, 34, right ? 5 : 8, 5);
    }
    c.box(0, 0, w, h).fill(Paint(Paint::radial, {{0.5, Colour(0x080804, 0)}, {1, Colour(0x080804, 0.7)}}));
  });
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 6).stroke(ink::black, 3.4); });
}

void foot(Canvas& c) {
  const double w = c.width(), h = c.height();
  // Fades in over the top 12 percent, about 14 of 118, so the panel has no hard upper edge against
  // the picture behind.
  c.box(0, 0, w, h)
      .fill(Paint(Paint::linear, {{0, Colour(0x100E08, 0)}, {0.12, Colour(0x100E08, 0.88)}, {1, Colour(0x100E08, 0.94)}}));
  c.box(24, 44, w - 48, 1.4).fill(across({{0, leaf.alpha(0)}, {0.5, mix(leaf, silk::gold, 0.5)}, {1, leaf.alpha(0)}}));
}

void nameSlip(Canvas& c) {  // hangs from the ceiling
  const double w = c.width(), h = c.height();
  c.box(2, 2, w - 4, h - 4, 5)
      .fill(across({{0, 0x2A2410}, {0.5, 0x221C0E}, {1, 0x14100A}}))
      .stroke(mix(leaf, silk::gold, 0.4), 1.8);
  for (const double y : {9.0, h - 11}) c.box(2, y, w - 4, 2.6).fill(lacquer::vermilion);
}

// The middle of the words is given apart from the ribbon's: 84 on a ribbon 526 wide sets them near
// its left end.
Draw banner(const char* words, double middle) {
  return [=](Canvas& c) {
    ribbon(mix(leaf, ink::black, 0.5), 0.95)(c);
    lettering(c, words, 24, middle, c.height() / 2.0, gilded(), 3);
  };
}
}  // namespace

UiPictures talesPictures() {
  const Draw book = [](Canvas& c) { gear::book(c, "名将", lacquer::red, false); };
  // The row decides the number in the picture names: the first becomes icon_1, text_1 and title_1.
  // A new row also needs the loop's bound of 3 raised, and a name of another length another
  // headlineWidth.
  const struct {
    const char* name;
    Draw thing;
  } chapters[] = {{"谋略篇", blade}, {"策略篇", gear::featherFan}, {"天下篇", map}};
  UiPictures all{
      {"heroStory/title", headlineWidth(3), 44, headline(book, "名将传")},
      {"heroStory/label_collected", 98, 40, caption("已激活", 25)},
      {"heroStory/label_closed", 160, 72, stamp("未开启", 0x5A5E4A)},
      {"heroStory/btn_add", 100, 46, button("购 买", Look::jade, 22)},
      {"heroStoryChapter/hall", 388, 560, hall},
      {"heroStoryChapter/foot", 384, 118, foot},
      {"heroStoryChapter/nameBg", 46, 262, nameSlip},
      {"heroStoryChapter/btn_change", 132, 48, button("换一位", Look::jade, 22)},
      {"heroStoryChapter/btn_fight", 152, 58, button("挑 战", Look::red, 27)},
      {"heroStoryChapter/achievements", 526, 40, banner("奇谭成就", 84)},
      {"heroStoryChapter/btn_activate", 124, 50, button("激 活", Look::red, 24)},
      {"heroStoryChapter/btn_missing", 124, 50, button("激 活", Look::plain, 24)},
      {"heroStoryChapter/activated", 124, 70, stamp("已激活", 0x6A7A34)},
      {"heroStoryChapter/label_fight", 150, 42, caption("附加战力", 25)},
      {"heroStoryChapter/btn_heroHome", 150, 52, button("武将府", Look::plain, 24)},
  };
  for (int i = 0; i < 3; ++i) {
    const std::string number = std::to_string(i + 1);
    all.push_back({"heroStory/icon_" + number, 274, 440, chapter(chapters[i].thing)});
    all.push_back({"heroStory/text_" + number, 190, 58, chapterTitle(chapters[i].name)});
    all.push_back({"heroStoryChapter/title_" + number, headlineWidth(3), 44, headline(book, chapters[i].name)});
  }
  return all;
}
