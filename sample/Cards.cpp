/*
 * Draws the parts a hero's card is put together from, along with badges, stamps and the panels and
 * buttons of tips. cardPictures gathers them into one list and repeats the parts that depend on
 * quality, refinement or troop family under numbered names. Level picks a colour through quality,
 * and enamel turns that colour into a metal for emboss, so frames, grounds and strips of one level
 * match. cardBack, troopBadge and stamp stand outside the unnamed namespace and can be used from
 * other files, as the spinning card does with cardBack.
 */
#include "sample/Scenes.h"
#include "sample/art/Arms.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Icons.h"
#include "sample/art/Noise.h"

namespace {
// Enamel of a quality's colour, to be cast like metal.
Metal enamel(int level) {
  // Five tones from nearly black to nearly white, with the plain colour in the middle.
  const Colour c = quality(level);
  return {mix(c, ink::black, 0.78), mix(c, ink::black, 0.4), c, mix(c, silk::white, 0.45), mix(c, silk::white, 0.85)};
}

// Calls corner four times with the origin moved to each corner of the canvas and the axes turned
// inwards, so corner draws towards positive x and y. It has to draw on the same canvas c, as the
// placing applies there. Quarter turns swap the two arms, so a shape that is not symmetric about
// its diagonal will look different from corner to corner.
void corners(Canvas& c, const std::function<void()>& corner) {
  for (int i = 0; i < 4; ++i) {
    const bool right = i % 2, low = i / 2;  // turned, not mirrored, where both change
    c.place({.x = right ? c.width() : 0.0,
             .y = low ? c.height() : 0.0,
             .turn = right && low ? 180.0
                     : right      ? 90.0
                     : low        ? -90.0
                                  : 0.0},
            corner);
  }
}

// Around a head of 90 × 90. Refining adds studs, then brackets, then wings and a gem.
Draw headFrame(int level, int step) {
  // The steps build on one another: 0 is the bare frame with a bronze edge, 1 turns the edge to
  // gold and adds studs, 2 adds brackets, 3 adds wings and gems. The canvas is taken to be square,
  // 110 wide for a head of 90, which leaves 10 on each side.
  return [=](Canvas& c) {
    const double w = c.width();
    // A soft dark line under the enamel makes the frame seem to stand above the head. It is
    // blurred apart so that nothing else loses its edge.
    Canvas inner = c.blank();
    inner.box(9, 9, w - 18, w - 18, 3).stroke(Colour(0x000000, 0.75), 5);
    c.put(inner.blur(2));
    emboss(c, enamel(level), 2, [&](Canvas& rim) { rim.box(5.5, 5.5, w - 11, w - 11, 6).stroke(ink::black, 8); });
    emboss(c, step ? goldMetal : bronzeMetal, 1, [&](Canvas& rim) {
      rim.box(1.6, 1.6, w - 3.2, w - 3.2, 8).stroke(ink::black, 2).box(10, 10, w - 20, w - 20, 3).stroke(ink::black, 1.6);
    });
    if (!step) return;
    emboss(c, goldMetal, 1.4, [&](Canvas& rim) {
      corners(rim, [&] {
        rim.disc(7, 7, 4.2).fill(ink::black);
        if (step > 1) rim.lines({{1, 1}, {34, 1}, {26, 9}, {9, 9}, {9, 26}, {1, 34}}).fill(ink::black);
        if (step > 2)
          rim.brush({{10, 10}, {26, 17}, {40, 8}}, 5, ink::black, 0.9).brush({{10, 10}, {17, 26}, {8, 40}}, 5, ink::black, 0.9);
      });
    });
    // These lie at the middle of the upper and lower sides, at y 6 and 104 for a width of 110, and
    // come last so that the gold does not cover them.
    if (step > 2)
      for (const double y : {6.0, w - 6}) c.oval(w / 2, y, 8, 5).fill(round(0xFFD0C0, 0xC0202A)).stroke(goldMetal.light, 1.8);
  };
}

void rewardGround(Canvas& c) {
  // Width serves for both directions, so the canvas has to be square.
  const double w = c.width();
  c.box(3, 3, w - 6, w - 6, 7).fill(Paint(Paint::radial, {{0, 0x5A4232}, {1, 0x1C1310}}));
  emboss(c, bronzeMetal, 1.6, [&](Canvas& rim) { rim.box(4, 4, w - 8, w - 8, 7).stroke(ink::black, 5); });
}

// A ribbon folded around the upper left corner.
Draw tag(const char* words, const Colour& colour) {
  return [=](Canvas& c) {
    const float w = c.width(), h = c.height();
    // The folded end goes first, under the ribbon. It takes the lowest 7 rows, so on a height of
    // 29 the ribbon is 22 high, and its notch and the words are centred at y 11.
    c.lines({{0, h - 7}, {7, h - 7}, {7, h}}).fill(mix(colour, ink::black, 0.6));
    c.lines({{0, 0}, {w, 0}, {w - 7, (h - 7) / 2}, {w, h - 7}, {0, h - 7}})
        .fill(down(mix(colour, silk::white, 0.2), colour, mix(colour, ink::black, 0.35)))
        .stroke(mix(colour, ink::black, 0.7), 1.4);
    lettering(c, words, 16, w / 2 - 2, (h - 7) / 2, 0xFFF6DC);
  };
}

// What lies behind a hero: light around the head, clouds woven into the silk.
Draw cardGround(int level) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    const Colour tint = quality(level), deep = mix(tint, ink::black, 0.68);
    c.box(0, 0, w, h, 9).fill(down(mix(tint, ink::black, 0.35), mix(tint, ink::black, 0.5), mix(tint, ink::black, 0.8)));
    // The clip repeats the rounded box of the ground, since the light and the rays reach far
    // beyond the card and would otherwise fill its corners.
    c.box(0, 0, w, h, 9).clipped([&] {
      c.oval(w / 2, h * 0.36, w * 0.72, h * 0.42).fill(round(mix(tint, silk::cream, 0.62).alpha(0.95), tint.alpha(0)));
      for (int i = 0; i < 16; ++i)
        c.place({.x = w / 2, .y = h * 0.36, .turn = i * 22.5 + 6},
                [&] { c.lines({{26, 0}, {330, -20}, {330, 20}}).fill(Colour(0xFFF6D8, 0.09)); });
      for (int i = 0; i < 9; ++i) {
        // Spreads nine clouds without chance: the remainder scatters x over 20, 87, 154, 221, 58
        // and so on, while y goes down in steps of 39 from 24 to 336. Each pass draws one large
        // curl and a smaller trail to its right.
        const float x = static_cast<float>(20 + i * 67 % 230), y = static_cast<float>(24 + i * 39);
        c.brush({{x - 44, y}, {x - 16, y - 13}, {x + 8, y - 11}, {x + 16, y + 2}, {x + 4, y + 7}, {x, y - 2}}, 5, deep.alpha(0.3),
                1, 0.4);
        c.brush({{x + 12, y - 4}, {x + 34, y - 9}, {x + 52, y}}, 4, deep.alpha(0.3), 1, 0.2);
      }
    });
  };
}

// Behind the hero's name. It stretches above its tip.
void pennant(Canvas& c) {
  c.lines({{2, 2}, {42, 2}, {42, 35}, {22, 48}, {2, 35}}).fill(Colour(0x120B09, 0.9)).stroke(goldMetal.mid, 1.6);
}

// The frame in front of the hero, with places at his feet for what he is worth and his level.
Draw cardLine(int level) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    // The shade at the foot darkens towards the bottom and goes under the rims, so that they keep
    // their brightness.
    c.box(8, h - 48, w - 16, 40).fill(down(Colour(0x120B09, 0), Colour(0x120B09, 0.85)));
    emboss(c, enamel(level), 2, [&](Canvas& rim) { rim.box(4.5, 4.5, w - 9, h - 9, 7).stroke(ink::black, 7); });
    emboss(c, goldMetal, 1, [&](Canvas& rim) {
      rim.box(1.2, 1.2, w - 2.4, h - 2.4, 9).stroke(ink::black, 1.8).box(8.4, 8.4, w - 16.8, h - 16.8, 4).stroke(ink::black, 1.4);
    });
    // The disc for the level overlaps the shade and the inner gold line, so it follows both. On
    // 130 × 260 its middle is at (100, 237) and its dark ground ends 3 pixels above the lower
    // edge.
    c.disc(w - 30, h - 23, 20).fill(0x140C0A);
    c.disc(w - 30, h - 23, 17).fill(slanted(mix(quality(level), ink::black, 0.2), mix(quality(level), ink::black, 0.7)));
    emboss(c, goldMetal, 1.4, [&](Canvas& rim) { rim.disc(w - 30, h - 23, 18).stroke(ink::black, 3.4); });
  };
}
}  // namespace

// Ornament and character have fixed sizes, such as the 92 of the letter, and only their places
// follow the canvas. It is meant for 244 × 348; for another size draw it so and scale the result,
// as back does.
void cardBack(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 9).fill(slanted(0x8E2A1C, 0x2E0C0A));
  c.box(0, 0, w, h, 9).clipped([&] {
    // Rows of circles 32 apart, every other row shifted by 16, each circle made of rings of 16, 11
    // and 6. Twelve rows and nine columns reach 352 and 256, just past the edges, and the clip
    // trims the rest.
    for (int y = 0; y < 12; ++y)
      for (int x = 0; x < 9; ++x)
        for (int ring = 0; ring < 3; ++ring)
          c.disc(x * 32 + y % 2 * 16, y * 32, 16 - ring * 5.0).stroke(Colour(0xE0A85A, 0.13), 1.6);
  });
  emboss(c, goldMetal, 1.6, [&](Canvas& rim) {
    rim.box(4, 4, w - 8, h - 8, 7).stroke(ink::black, 4).box(13, 13, w - 26, h - 26, 4).stroke(ink::black, 1.6);
    corners(rim, [&] { rim.place({.x = 18, .y = 18}, [&] { cornerFret(rim, 34); }); });
    for (const double reach : {78.0, 68.0}) rim.disc(w / 2, h / 2, reach).stroke(ink::black, reach > 70 ? 4 : 1.6);
    // Twenty-four lozenges, 15 degrees apart, reach from 82 to 100. They clear the outer ring,
    // which ends at 80, and stay inside the inner border, 109 from the middle at a width of 244.
    for (int i = 0; i < 24; ++i)
      rim.place({.x = w / 2, .y = h / 2, .turn = i * 15.0},
                [&] { rim.lines({{0, -82}, {5, -90}, {0, -100}, {-5, -90}}).fill(ink::black); });
  });
  c.disc(w / 2, h / 2, 65).fill(round(0x5A1A12, 0x1C0806));
  lettering(c, "烽", 92, w / 2, h / 2, Paint(Paint::linear, {{0.1, 0xFFF6D0}, {0.5, 0xFFCF6A}, {0.9, 0xD0762A}}));
}

namespace {
void troopSign(Canvas& c, int family) {
  // Weapons get a place of their own because each is turned and scaled differently. The other
  // signs share one that shrinks a square of 100 to 63 and centres it.
  const auto armed = [&](Arm arm, const Place& place) { c.place(place, [&] { arm(c, {.blade = silverMetal}); }); };
  const auto small = [&](const std::function<void()>& thing) { c.place({.x = 19, .y = 18, .scale = 0.63}, thing); };
  switch (family) {
    case 1: return armed(arms::sabre, {.x = 36, .y = 64, .scale = 0.5, .turn = 45});
    case 2: return armed(arms::spear, {.x = 33, .y = 67, .scale = 0.66, .turn = 45});
    case 3: return armed(arms::bow, {.x = 52, .y = 50, .scale = 0.3, .turn = 30});
    case 4: return small([&] { gear::horse(c, {0xF0E8D8, 0xC8A060}); });
    case 5: return small([&] { gear::featherFan(c); });
    case 6: return small([&] { gear::herb(c); });
    default: return small([&] { gear::catapult(c); });
  }
}
}  // namespace

// The seven families of troops.
Draw troopBadge(int family) {
  return [=](Canvas& c) {
    constexpr Colour fields[] = {0x9C2A1C, 0x2C5A8A, 0x2F7A4E, 0x8A5A1E, 0x5A3A8A, 0x2A7A7A, 0x5A5046};
    const double middle = c.width() / 2.0;
    const Colour field = fields[family - 1];
    c.disc(middle, middle, middle * 0.87).fill(slanted(mix(field, silk::white, 0.2), mix(field, ink::black, 0.5)));
    c.disc(middle, middle, middle * 0.85).clipped([&] {
      // The scale ties the sign to the badge: at 64 pixels middle is 32, so the square of 100
      // becomes about 60 and its centre falls on 32. The clip keeps long weapons inside the disc.
      lift(c, {.x = middle * 0.06, .y = middle * 0.05, .scale = middle / 53}, 1.5,
           [&](Canvas& sign) { troopSign(sign, family); });
    });
    // The rim comes last and hides the edge of the field: at 64 pixels it covers about 25 to 29.4,
    // while the field ends at 27.8.
    emboss(c, goldMetal, 1.6, [&](Canvas& rim) { rim.disc(middle, middle, middle * 0.85).stroke(ink::black, middle * 0.14); });
  };
}

// A seal pressed slantwise.
Draw stamp(const char* words, const Colour& colour) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    // The origin moves to the middle and the boxes start at negative coordinates, so that the seal
    // turns about its own centre. It leaves room for the slant: at 96 × 52 the turned seal takes
    // about 86 × 44.
    lift(c, {.x = w / 2, .y = h / 2, .turn = -9}, 2, [&](Canvas& seal) {
      seal.box(-w * 0.43, -h * 0.3, w * 0.86, h * 0.6, 5)
          .fill(colour)
          .box(-w * 0.4, -h * 0.25, w * 0.8, h * 0.5, 4)
          .stroke(0xFFF0D8, 1.6);
      seal.text(words, Font::title, h * 0.38, 0, 0, 5).fill(0xFFF6E0);
    });
  };
}

namespace {
void starStrip(Canvas& c) {
  c.box(0, 0, c.width() - 1.5, c.height(), c.height() / 2.0)
      .fill(across({{0, Colour(0x0C0806, 0)}, {0.35, Colour(0x0C0806, 0.75)}, {1, Colour(0x0C0806, 0.85)}}));
}

Draw choice(bool chosen) {
  return [=](Canvas& c) {
    const double m = c.width() / 2.0;
    c.disc(m, m, m - 4).fill(chosen ? slanted(0x7FC49A, 0x1E5A40) : slanted(0x3A2A22, 0x14100E));
    emboss(c, chosen ? goldMetal : bronzeMetal, 1.6, [&](Canvas& rim) { rim.disc(m, m, m - 5).stroke(ink::black, 5); });
    // The tick has fixed points that suit a picture of 56. It is stroked twice, so that a dark
    // edge of about 2 surrounds the light line.
    const std::initializer_list<Point> tick{{16, 28}, {24, 37}, {40, 18}};
    if (chosen) c.lines(tick, false).stroke(Colour(0x0C2A1C, 0.9), 10).stroke(0xFFFBE6, 5.6);
  };
}

Draw skillStrip(int level) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    const Colour tint = mix(quality(level), ink::black, 0.5);
    // The colour fades to nothing on the right, and the two thin lines fade with it, so the strip
    // has no visible end.
    c.box(0, 1, w, h - 2).fill(across({{0, tint.alpha(0.95)}, {0.7, tint.alpha(0.85)}, {1, tint.alpha(0)}}));
    for (const double y : {1.0, h - 2}) c.box(0, y, w, 1).fill(across({{0, bronze::light}, {1, bronze::light.alpha(0)}}));
  };
}

// The panel of an item's tip: its upper part keeps its height.
void tipPanel(Canvas& c) {
  const double w = c.width(), h = c.height();
  panel(0x1A1310, bronze::mid, 7, 0.97)(c);
  // The reddish band is 34 high whatever the height of the panel, so it belongs to the part that
  // does not stretch. It goes over the ground and under the rim.
  c.box(3, 3, w - 6, 34, 5).fill(down(Colour(0x8A3222, 0.55), Colour(0x8A3222, 0)));
  emboss(c, bronzeMetal, 1.1, [&](Canvas& rim) { rim.box(1.6, 1.6, w - 3.2, h - 3.2, 7).stroke(ink::black, 2.4); });
}
}  // namespace

UiPictures cardPictures() {
  UiPictures all{
      {"common/card/reward_bg", 110, 110, rewardGround},
      {"common/card/label_soul", 48, 29, tag("将魂", 0x7A3A9A)},
      {"common/card/label_chip", 48, 29, tag("碎片", 0x2E6A8A)},
      {"common/card/bg_Back", 244, 348, cardBack},
      {"common/card/fightingCapacity", 46, 46, icon("fight")},
      {"common/card/pennant", 44, 50, pennant},
      {"common/card/starBg", 66, 32, starStrip},
      {"common/card/icon_Star", 28, 28, icon("star")},
      {"common/card/icon_Lineup", 96, 52, stamp("上阵", 0xB02A1C)},
      {"common/card/icon_vice", 96, 52, stamp("副将", 0x2A5A8A)},
      {"common/card/icon_Chosed", 56, 56, choice(true)},
      {"common/card/icon_UnChosed", 56, 56, choice(false)},

      {"common/tips/bg_Tips", 37, 60, tipPanel},
      {"common/tips/tips2", 38, 38, panel(0x1A1310, bronze::mid, 6, 0.96)},
      {"common/tips/bg_TipsLabel", 280, 42, plate(0x33221A)},
      {"common/tips/quickGet", 130, 48, button("获取途径", Look::red, 21)},
      {"common/tips/showGoods", 130, 48, button("展 示", Look::jade, 22)},
      {"common/tips/back", 120, 48, button("返 回", Look::plain, 22)},
      {"common/tips/worldBtn", 160, 58, button("世界频道", Look::red, 25)},
      {"common/tips/allianceBtn", 160, 58, button("联盟频道", Look::jade, 25)},
  };
  for (int level = 1; level <= 5; ++level) {
    const std::string name = "common/card/", sign = std::to_string(level);
    all.push_back({name + "bg_Pannel" + sign, 244, 348, cardGround(level)});
    all.push_back({name + "bg_Line" + sign, 130, 260, cardLine(level)});
    all.push_back({name + "bg_Skill" + sign, 104, 27, skillStrip(level)});
    // Levels 1, 4 and 5 get head frames for the steps 0 to 3, levels 2 and 3 just step 0. That
    // makes 14 frames, from headBg1_0 to headBg5_3; a name such as headBg2_1 does not exist.
    const bool refined = level != 2 && level != 3;
    for (int step = 0; step <= (refined ? 3 : 0); ++step)
      all.push_back({name + "headBg" + sign + "_" + std::to_string(step), 110, 110, headFrame(level, step)});
  }
  // The bounds match the seven colours in troopBadge, so a new family needs a colour and a sign
  // there first.
  for (int family = 1; family <= 7; ++family)
    all.push_back({"common/icon/heroType" + std::to_string(family), 64, 64, troopBadge(family)});
  return all;
}
