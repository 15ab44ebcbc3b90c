/*
 * Lists the controls and frames of the battle screen: the bars of both sides, the marks on the
 * ground, the action bar with its states, and the banners that open a ladder fight. battlePictures
 * starts the list with single pieces and lets three helpers append their groups, each under its
 * own folder. Entries pair a path and size with a function or closure that paints later and reads
 * its measures from the canvas. Several pictures are made to lie over one another, so their sizes
 * and offsets depend on each other and have to change together.
 */
#include "sample/Scenes.h"
#include "sample/art/Buildings.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Noise.h"

namespace {
constexpr Colour own = 0x6FD08A, ownDeep = 0x1E6A3E, foe = 0xF0785A, foeDeep = 0x8A1E16;

// The beds of both sides' hit points, pointed at their outer ends; each holds a fill of 268 × 23.
void lifeBeds(Canvas& c) {
  const float w = c.width();
  // Both sides come from one set of points: the right one starts at the far edge and runs
  // backwards. On a width of 646 the left bed ends at 300 and the right one at 646 - 300 = 346;
  // the gap between them is where the shield of commanders goes.
  for (const bool right : {false, true})
    c.place({.x = right ? w : 0.0, .mirror = right}, [&] {
      const std::initializer_list<Point> bed{{1, 23.5f}, {14, 5}, {300, 5}, {300, 42}, {14, 42}};
      c.lines(bed).fill(Colour(0x0A0605, 0.9));
      // Two px larger each way than the fill it holds, which leaves a rim of 1 px around it.
      c.box(13, 11, 270, 25, 4).fill(down(0x0C0806, 0x2C211B));
    });
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) {
    for (const bool right : {false, true})
      rim.place({.x = right ? w : 0.0, .mirror = right}, [&] {
        // Left open with false, so no metal runs down the inner end, where the shield covers the
        // joint.
        rim.lines({{300, 7}, {15, 7}, {4, 23.5f}, {15, 40}, {300, 40}}, false).stroke(ink::black, 3.4);
        rim.disc(7, 23.5, 4).fill(ink::black);
      });
  });
}

// Lies over the beds: a shield for the round between them and a ribbon for each commander's name below.
void commanders(Canvas& c) {
  const float w = c.width(), m = w / 2;
  for (const bool right : {false, true})
    c.place({.x = right ? w : 0.0, .mirror = right}, [&] {
      // The ribbon is clear at its outer end and reaches full strength at 30 % of its length,
      // about x = 102.
      c.box(16, 46, 286, 26).fill(across({{0, Colour(0x0A0605, 0)}, {0.3, Colour(0x0A0605, 0.72)}, {1, Colour(0x0A0605, 0.72)}}));
    });
  // On a width of 646 the middle is 323, so the shield spans 277 to 369 and hides the inner ends
  // of both beds at 300 and 346.
  const std::initializer_list<Point> shield{{m - 46, 7}, {m, 4}, {m + 46, 7}, {m + 43, 48}, {m, 73}, {m - 43, 48}};
  // The shadow is cast from a separate canvas that holds the bare outline. It has to be laid
  // before the shield, which then covers all but its rim.
  Canvas body = c.blank();
  body.lines(shield).fill(ink::black);
  c.shadow(body, 0, 2, 3);
  c.lines(shield).fill(down(0x7A2418, 0x3A100C, 0x1C0806));
  emboss(c, goldMetal, 1.6, [&](Canvas& rim) { rim.lines(shield).stroke(ink::black, 4); });
}

void speechBubble(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(1.5, 1.5, w - 3, h - 3, 10).fill(0x5A3A20);
  // Inset and corner radius both change by 2, from 1.5 to 3.5 and from 10 to 8, so the border
  // stays equally wide around the corners.
  c.box(3.5, 3.5, w - 7, h - 7, 8).fill(0xF8EFD8);
}

// Hangs from the bubble's lower edge, which its first five rows cover.
void speechTail(Canvas& c) {
  const float w = c.width(), h = c.height();
  c.lines({{2, 2}, {w - 2, 2}, {w * 0.4f, h - 1}}).fill(0x5A3A20);
  // The light part starts at the very top and the dark one 2 px lower, so no border crosses the
  // mouth of the tail and it opens into the bubble. At 30 × 24 the dark tip is at y = 23 and the
  // light one at 18.
  c.lines({{4.5f, 0}, {w - 4.5f, 0}, {w * 0.41f, h - 6}}).fill(0xF8EFD8);
}

void nameBed(Canvas& c) {  // below a unit's number and name
  c.box(0, 1, c.width(), c.height() - 2, 5)
      .fill(across({{0, Colour(0x0A0605, 0.4)},
                    {0.25, Colour(0x0A0605, 0.8)},
                    {0.75, Colour(0x0A0605, 0.8)},
                    {1, Colour(0x0A0605, 0.4)}}));
}

Draw sideTag(const Colour& lit, const Colour& deep) {
  return [=](Canvas& c) {
    const float w = c.width(), h = c.height();
    // The right end is notched, its middle 5 px further in than its corners. The strokes are laid
    // wide then narrow: 1.2 of light on 3.4 of dark leaves 1.1 of dark on either side.
    c.lines({{2, 3}, {w - 3, 3}, {w - 8, h / 2}, {w - 3, h - 3}, {2, h - 3}})
        .fill(down(lit, deep))
        .stroke(Colour(0x140C0A), 3.4)
        .stroke(mix(lit, silk::white, 0.5), 1.2);
  };
}

Draw cellMark(const Colour& colour) {
  return [=](Canvas& c) {
    const float w = c.width(), h = c.height(), x = w / 2, y = h / 2;
    const auto diamond = [&](float inset) -> Canvas& {
      // The sideways inset is doubled because the cell is twice as wide as it is high; that keeps
      // the sides parallel to those of the cell. On 148 × 74 an inset of 4 gives corners at x = 8
      // and 140 and at y = 4 and 70, so 132 × 66, still two to one.
      return c.lines({{2 * inset, y}, {x, inset}, {w - 2 * inset, y}, {x, h - inset}});
    };
    // Faint in the middle and strong towards the rim, so that whatever stands on the cell stays
    // readable.
    diamond(4).fill(Paint(Paint::radial, {{0, colour.alpha(0.15)}, {0.55, colour.alpha(0.4)}, {1, colour.alpha(0.8)}}));
    diamond(4).stroke(mix(colour, ink::black, 0.7).alpha(0.8), 6).stroke(mix(colour, silk::white, 0.35), 2.6);
  };
}

// One hero's place on the action bar: the head above, the name below.
void heroPlace(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(1, 1, w - 2, h - 2, 7).fill(down(0x4A2A20, 0x1C110D));
  c.box(3, h - 28, w - 6, 25, 5).fill(Colour(0x0A0605, 0.85));
  emboss(c, bronzeMetal, 1.3, [&](Canvas& rim) { rim.box(2.5, 2.5, w - 5, h - 5, 6).stroke(ink::black, 3.4); });
}

void fallenShade(Canvas& c) {
  const float w = c.width(), h = c.height();
  // Has the size of heroPlace, 96 × 123, so it can be laid straight over one.
  c.box(2, 2, w - 4, h - 4, 6).fill(Colour(0x0A0808, 0.72));
  c.brush({{w * 0.7f, 4}, {w * 0.5f, h * 0.3f}, {w * 0.62f, h * 0.5f}, {w * 0.34f, h - 6}}, 4, Colour(0xB02A1C, 0.8), 0.6);
}

// Whose turn it is: gold with light around it, 10 px larger than the place on every side.
void turnFrame(Canvas& c) {
  const double w = c.width(), h = c.height();
  // The glow is drawn on its own canvas, since blurring it in place would also smear what is
  // already there. The sharp rim follows, so that it stays crisp. Its 116 × 143 px are the 96 ×
  // 123 of heroPlace plus 10 on every side; a change to one size needs the same change to the
  // other.
  Canvas halo = c.blank();
  halo.box(10, 10, w - 20, h - 20, 8).stroke(0xFFD070, 9);
  c.put(halo.blur(5));
  emboss(c, goldMetal, 1.6, [&](Canvas& rim) {
    rim.box(10.5, 10.5, w - 21, h - 21, 7).stroke(ink::black, 4.5);
    // A marker at the top edge, its point at y = 21, reaching down into the hero's place. The
    // casts are needed because braces do not allow a double to narrow to float.
    rim.lines({{static_cast<float>(w / 2 - 13), 5}, {static_cast<float>(w / 2 + 13), 5}, {static_cast<float>(w / 2), 21}})
        .fill(ink::black);
  });
}

// Flames around a hero who could release the fury skill: they lick upwards from above his name, the middle stays free.
void readyFlames(Canvas& c) {
  // The 126 px of width are the 96 of heroPlace plus 15 on either side. Taking 30 off the height
  // keeps the flames above the name.
  const double w = c.width(), h = c.height() - 30, in = 15;
  Canvas halo = c.blank();
  halo.box(in, in, w - 2 * in, h - in - 6, 8).stroke(glow::fire, 14);
  c.put(halo.blur(6));
  for (const auto& [size, colour] :
       {std::pair{1.0, element::fire.dark}, {0.84, glow::ember}, {0.62, element::fire.deep}, {0.34, element::fire.light}}) {
    // Seeded afresh for each layer, so the four layers roll the same numbers and their flames
    // coincide. A roll of 20 for the height gives 20, 16.8, 12.4 and 6.8, each lighter flame
    // sitting inside the last. This holds as long as every layer makes the same rolls in the same
    // order; one generator outside the loop would scatter them.
    Dice dice(3);
    const auto lick = [&](double x, double y, double lean) {
      const float tall = static_cast<float>(dice.between(12, 25) * size), wide = static_cast<float>(dice.between(5, 8) * size),
                  tip = static_cast<float>(lean + dice.between(-3, 3));
      c.place({.x = x, .y = y}, [&] {
        c.curve({{0, 2}, {-wide, -2}, {-wide * 0.8f, -tall * 0.45f}, {tip, -tall}, {wide * 0.7f, -tall * 0.4f}, {wide, -2}})
            .fill(colour);
      });
    };
    // Climbs both sides in steps of 8.5, leaning outwards by 4; at a height of 129 it runs from y
    // = 96 to 28, nine pairs. Later flames overlap those below them.
    for (double y = h - 3; y > in + 8; y -= 8.5) lick(in - 3, y, -4), lick(w - in + 3, y, 4);
    for (double x = in; x < w - in + 4; x += 8.5) lick(x, in + 9, 0);
  }
}

// Before the fury bar: two clouds hold its ends, and strokes part its thirds.
void furyFrame(Canvas& c) {
  const float w = c.width();
  emboss(c, goldMetal, 1.6, [&](Canvas& rim) {
    // The frame runs from 58 to w - 54, which is 970 on a width of 1024. The right cloud therefore
    // starts at w + 4: mirrored, 1028 - 58 = 970 meets the bar's end just as the left one meets
    // 58.
    rim.box(58, 20.5, w - 112, 18, 6).stroke(ink::black, 3);
    for (const bool right : {false, true})
      rim.place({.x = right ? w + 4.0 : 0.0, .y = 29.5, .mirror = right}, [&] {
        rim.brush({{66, -9}, {46, -16}, {26, -13}, {17, -2}, {25, 7}, {34, 1}}, 7, ink::black, 0.8, 0.3);
        rim.brush({{66, 9}, {50, 17}, {36, 15}}, 6, ink::black, 0.8, 0.2);
        rim.brush({{19, 4}, {10, 7}, {3, 2}}, 4, ink::black, 0.7, 0);
      });
    // The thirds are measured on the 910 px from 60 to 970, fixed numbers that fit a width of
    // 1024. Their middles fall near 363 and 667, and 1.5 is taken off to centre a mark 3 px wide.
    for (const float third : {1.f, 2.f}) rim.box(60 + 910 * third / 3 - 1.5, 20, 3, 19, 1).fill(ink::black);
  });
}

void lentMark(Canvas& c) { medallion(c, c.width() / 2.0, c.height() / 2.0, c.width() / 2.0 - 2, 0x2C5A8A, emblem::friends); }

// A round control at the screen's edge; while it is on, its rim shines.
Draw control(const std::string& words, bool on, const Draw& thing) {
  return [=](Canvas& c) {
    const double w = c.width();
    // The glow is clear of colour up to about 27 px and fades out at 36. The medallion of radius
    // 30 comes on top, so just the outer 6 px show as a ring.
    if (on) c.disc(w / 2, 36, 36).fill(Paint(Paint::radial, {{0.75, Colour(0xFFD070, 0.9)}, {1, Colour(0xFF8A2A, 0)}}));
    medallion(c, w / 2, 36, 30, on ? 0x9C2A1C : 0x3A4450, thing);
    lettering(c, words, 17, w / 2, c.height() - 11, on ? down(0xFFFFFF, 0xFFDF8C) : down(0xFFFFFF, 0xD8D0C0));
  };
}

void eye(Canvas& c) {
  c.curve({{4, 52}, {26, 28}, {50, 20}, {74, 28}, {96, 52}, {74, 74}, {50, 80}, {26, 74}})
      .fill(0xFFF8E6)
      .stroke(gear::outline, 6);
  c.disc(50, 50, 20).fill(round(0x8AD0F0, 0x1E4A7A)).stroke(gear::outline, 4).disc(50, 50, 8).fill(0x10161E);
  c.disc(43, 43, 5).fill(0xFFFFFF);
}

void cycle(Canvas& c) {  // blades that come round again
  // One blade is drawn twice, the second time turned half way round the middle, so the two chase
  // each other.
  for (const double turn : {0.0, 180.0})
    c.place({.x = 50, .y = 50, .turn = turn}, [&] {
      c.curve({{-38, 4}, {-32, -22}, {-8, -38}, {18, -34}}, false).stroke(gear::outline, 17).stroke(0xFFD070, 9);
      c.lines({{14, -54}, {44, -26}, {8, -14}}).fill(down(0xFFF0A8, 0xE08A1E)).stroke(gear::outline, 4.5);
    });
}

void addLifeBars(UiPictures& all) {
  const std::string folder = "battle/hp_bar/";
  // The fills fit their beds: 23 px high for the large bars, and 74 × 7 inside 78 × 11, which
  // leaves 2 px around.
  all.insert(all.end(), {{folder + "bg_hpBar", 646, 47, lifeBeds},
                         {folder + "bg_NameBar", 646, 76, commanders},
                         {folder + "self_hp", 26, 23, filling(own, ownDeep)},
                         {folder + "enemy_hp", 26, 23, filling(foe, foeDeep)},
                         {folder + "army_info_bg", 122, 26, nameBed},
                         {folder + "army_hp_bg", 78, 11, panel(0x0A0605, 0x6E5030, 3)},
                         {folder + "hp_bar_self", 74, 7, filling(own, ownDeep)},
                         {folder + "hp_bar_enemy", 74, 7, filling(foe, foeDeep)},
                         {folder + "tag_blue", 34, 30, sideTag(0x5AA0E0, 0x1E4A8A)},
                         {folder + "tag_red", 34, 30, sideTag(0xE8604A, 0x8A1E16)},
                         {folder + "tag_gray", 34, 30, sideTag(0x9A968E, 0x4A4540)}});
}

void addActionBar(UiPictures& all) {
  const std::string folder = "battle/action/";
  // The frames for the turn and for a ready skill are larger than army_item_bg because their light
  // spills over its edges. The fury bed and its fill share a height of 13.
  all.insert(all.end(), {{folder + "fury_bg", 12, 13, panel(0x0C0806, 0x4A3420, 5)},
                         {folder + "fury_bar", 7, 13, filling(0xFFD24A, 0xD8401E)},
                         {folder + "fury_fill", 1024, 60, furyFrame},
                         {folder + "army_item_bg", 96, 123, heroPlace},
                         {folder + "deatf_bg", 96, 123, fallenShade},
                         {folder + "deatf", 96, 56, stamp("阵亡", 0xA8241A)},
                         {folder + "atk_image", 116, 143, turnFrame},
                         {folder + "can_skill", 126, 129, readyFlames},
                         {folder + "alliance_bg", 34, 34, lentMark}});
}

// Slides in below the banner: a number stands between its two signs.
void chapterPlate(Canvas& c) { sash(c, c.height() / 2.0 - 3, 60, 0x9C2A1C); }

void gate(Canvas& c) { cityGate(c, 50, 88, 96, {0x5A7A84, 0x9C3A26, 0xD8B88A, 0x9A948A}); }

Draw introBanner(const std::string& words, const Draw& sign) {
  return [=](Canvas& c) {
    const float w = c.width(), h = c.height(), m = h - 66;
    c.disc(w / 2, 84, 84).fill(round(Colour(0xFFC060, 0.7), Colour(0xFF8A2A, 0)));
    // At 1.16 the sign measures 116 px, so starting 58 left of the middle centres it, and its own
    // middle, 26 + 58 = 84, falls on that of the glow. The sash and the words follow, so they stay
    // in front.
    lift(c, {.x = w / 2 - 58, .y = 26, .scale = 1.16}, 3, sign);
    sash(c, m, 88, 0x9C2A1C);
    lettering(c, words, 76, w / 2, m, gilded(), 14);
  };
}

void addLadderIntro(UiPictures& all) {
  const Paint gold = gilded();
  const std::string folder = "battle/throughEffect/";
  // The two signs of the chapter number and its digits are all 100 px high, so they line up when
  // set side by side, although the digits are lettered at 80 and the signs at 46.
  all.insert(all.end(), {{folder + "through_bg", 620, 240, introBanner("过关斩将", gate)},
                         {folder + "climbTower_bg", 620, 240, introBanner("千层塔", emblem::tower)},
                         {folder + "chapter_bg", 282, 100, chapterPlate},
                         {folder + "chapter_1", 70, 100, digit("第", 46, gold)},
                         {folder + "chapter_2", 92, 100, digit("关", 46, gold)}});
  for (int i = 0; i < 10; ++i) all.push_back({folder + "num_" + std::to_string(i), 50, 100, digit(std::to_string(i), 80, gold)});
}
}  // namespace

UiPictures battlePictures() {
  // The open_ controls are drawn unlit and the close_ ones lit: the light shows the present state,
  // while the words name what a tap will do.
  UiPictures all{
      {"battle/grid_green", 148, 74, cellMark(0x5AC878)},
      {"battle/grid_red", 148, 74, cellMark(0xE8523A)},
      {"battle/story_box", 70, 70, speechBubble},
      {"common/task/talkBoxArray", 30, 24, speechTail},
      {"battle/btn_Skip", 110, 52, button("跳 过", Look::jade, 24)},
      {"battle/open_info", 80, 86, control("显示信息", false, eye)},
      {"battle/close_info", 80, 86, control("隐藏信息", true, eye)},
      {"battle/open_auto", 80, 86, control("自动技能", false, cycle)},
      {"battle/close_auto", 80, 86, control("取消自动", true, cycle)},
  };
  addLifeBars(all), addActionBar(all), addLadderIntro(all);
  return all;
}
