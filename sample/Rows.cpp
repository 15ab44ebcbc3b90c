/*
 * Builds the row marks that many lists share: frames, grounds for chosen rows, claim and buy
 * buttons, stamps, laurels for the first three places and colours of quality. rowPictures makes a
 * drawing once and enters it under several paths, so that windows with their own folders still
 * look the same. A change to one drawing therefore shows in every window listed beside it.
 */
#include <numbers>

#include "sample/Scenes.h"
#include "sample/art/Frames.h"

// What all lists share: the marks of rows about players, of rewards to claim and of offers.
namespace {
// Two branches around the place.
Draw laurel(const std::string& place, const Metal& metal) {
  // The copy keeps the text of the place as well as the metal; both belong to a loop that has
  // ended when the picture is drawn.
  return [=](Canvas& c) {
    const double x = c.width() / 2.0, y = c.height() / 2.0 - 1;
    emboss(c, metal, 1.1, [&](Canvas& branch) {
      for (const bool right : {false, true})
        branch.place({.x = x, .y = y, .mirror = right}, [&] {
          for (int leaf = 0; leaf < 6; ++leaf) {
            // Six leaves go from 112 to 237 degrees and shrink from 1 to 0.65 on the way. The
            // other branch is the same one mirrored.
            const double turn = 112 + leaf * 25, size = 1 - leaf * 0.07;
            branch.place({.turn = turn}, [&] {
              branch.oval(24, 0, 3.2 * size, 8 * size, -24).fill(ink::black);
              branch.oval(17.5, 3, 2.4 * size, 6 * size, 30).fill(ink::black);
            });
          }
          // The knot lies on the mirror's axis, so both passes draw it on the same spot.
          branch.disc(0, 23, 3).fill(ink::black);
        });
    });
    lettering(c, place, 27, x, y - 1, down(metal.shine, metal.light, metal.mid));
  };
}

// A line of light that runs around the row.
Draw edge(const Metal& metal, const Colour& shine) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    // A stroke lies half inside its line and the clip cuts off the outer half, so doubled widths
    // show as 9, 6 and 3. They overlap: the outermost 3 get all three layers, about 0.41 opaque,
    // the next 3 about 0.29 and the last 3 just 0.16. That makes the glow fade inwards.
    for (const double deep : {9.0, 6.0, 3.0})
      c.box(1.5, 1.5, w - 3, h - 3, 5).clipped([&] { c.box(1.5, 1.5, w - 3, h - 3, 5).stroke(shine.alpha(0.16), deep * 2); });
    emboss(c, metal, 0.9, [&](Canvas& rim) { rim.box(1.3, 1.3, w - 2.6, h - 2.6, 5).stroke(ink::black, 2.4); });
  };
}

Draw chosen(const Colour& tone) {
  return [tone](Canvas& c) {
    const double w = c.width(), h = c.height();
    // Two halves mirror each other and meet at 0.12 in the middle, where equal strength hides the
    // seam. At a height of 40 they cover 2 to 20 and 20 to 38.
    c.box(2, 2, w - 4, h / 2 - 2).fill(down(tone.alpha(0.5), tone.alpha(0.12)));
    c.box(2, h / 2, w - 4, h / 2 - 2).fill(down(tone.alpha(0.12), tone.alpha(0.5)));
    for (const double y : {1.0, h - 4}) c.box(1, y, w - 2, 3, 1).fill(tone);
  };
}

// The friend to whom the player talks. No row there is his own, which would look the same.
void partner(Canvas& c) { chosen(Accent::friends)(c), edge(goldMetal, silk::gold)(c); }

void farPlate(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(1, 0, w - 2, h - 3, 9).fill(0x1E0F0A);
  emboss(c, bronzeMetal, 1, [&](Canvas& rim) { rim.box(2.2, 1.2, w - 4.4, h - 5.4, 8).stroke(ink::black, 2.2); });
  c.box(4, 3.5, w - 8, h - 10, 6).fill(down(0x2A1A12, 0x3A261B));
}

void notYet(Canvas& c) {
  farPlate(c);
  // The plate ends 3 above the foot of the picture, so its middle, and that of the words, is 1.5
  // higher.
  c.text("未达成", Font::text, 20, c.width() / 2.0, c.height() / 2.0 - 1.5).fill(silk::white);
}

Draw qualityGround(int level) {
  return [=](Canvas& c) {
    const Colour tone = quality(level);
    // The colour runs out to nothing at the right end, so the strip has no hard edge there.
    c.box(0, 0, c.width(), c.height()).fill(across({{0, tone.alpha(0.62)}, {0.55, tone.alpha(0.3)}, {1, tone.alpha(0)}}));
  };
}
}  // namespace

// Many windows show the same thing, each from its own folder.
UiPictures rowPictures() {
  UiPictures all{{"common/list/lit", 40, 40, edge(goldMetal, glow::fire)},
                 {"common/list/chosen", 24, 40, chosen(0xFFFFFF)},  // some areas lend it their colours
                 {"ranking/bg_seleted", 24, 40, chosen(Accent::ranks)},
                 {"throughRanking/bg_seleted", 24, 40, chosen(Accent::gates)},
                 {"allianceBattle/bg_seleted", 24, 40, chosen(Accent::war)},
                 {"alliance/item_select", 24, 40, chosen(Accent::alliance)},
                 {"alliance/icon_Choice", 24, 40, chosen(Accent::alliance)},
                 {"friend/icon_Choice", 40, 40, partner},
                 {"activitys/getBg", 92, 116, edge(goldMetal, glow::fire)},
                 {"activitys/btn/btn_limitBuy2", 116, 64, stamp("已购买", 0xC8301E)},
                 {"activitys/btn/btn_limitBuy0", 116, 64, stamp("已售罄", 0xC8301E)},
                 {"strive/btn_buy", 116, 46, button("兑 换", Look::red, 22)}};
  // Enters one drawing in one size under each of the names. It writes into the list above, so it
  // must not be used once that list is gone.
  const auto offer = [&all](int width, int height, const Draw& draw, std::initializer_list<const char*> names) {
    for (const char* name : names) all.push_back({name, width, height, draw});
  };
  offer(40, 40, edge(goldMetal, silk::gold), {"common/list/own", "strive/bg_seleted"});
  offer(
      140, 54, button("领 取", Look::red, 25),
      {"activitys/btn/btn_get", "activitys/btn/gotoGet", "weeklyReward/btn_getable", "achievement/receive", "strive/canReceive"});
  offer(140, 54, notYet, {"activitys/btn/btn_getBlack", "activitys/btn/gotoGet2", "weeklyReward/btn_ungetable"});
  offer(126, 70, stamp("已领取", 0xA8341E),
        {"common/list/stamp_taken", "activitys/btn/btn_get2", "weeklyReward/imge_get", "achievement/label_AllComplete"});
  offer(116, 46, button("购 买", Look::red, 22), {"mysteryShop/btn_buy", "activitys/btn/btn_limitBuy1", "activitys/btn/buy2"});
  constexpr Metal copper{0x4A2410, 0x7E421E, 0xB86E3A, 0xE8A878, 0xFFE6D0};
  // The count is raised before use, so gold becomes 1, silver 2 and copper 3. Their order here
  // decides who gets which metal.
  for (int place = 0; const Metal& metal : {goldMetal, silverMetal, copper}) {
    const std::string number = std::to_string(++place);
    for (const char* name : {"allianceBattle/no", "worldBossRanking/number_", "festivalBoss/number_"})
      all.push_back({name + number, 64, 56, laurel(number, metal)});
    // Here the number stands inside the name, as in ranking/num1Bg; the names above end with it.
    for (const std::string folder : {"alliance", "ranking", "throughRanking", "strive"})
      all.push_back({folder + "/num" + number + "Bg", 64, 56, laurel(number, metal)});
  }
  // Levels run from 1 to 5 inclusive and go into both the name and the colour.
  for (int level = 1; level <= 5; ++level)
    all.push_back({"common/list/quality_" + std::to_string(level), 230, 8, qualityGround(level)});
  return all;
}
