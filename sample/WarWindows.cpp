/*
 * Draws the headings, banners, flags and results for the alliance war's windows and hands them out
 * in three lists, for the lobby, the clash and the outcome. Small helpers paint cloth, rod, tassel
 * and rays; larger drawings call them in order from back to front, as a later layer hides the ends
 * of an earlier one. Makers such as merit, sideHeading and outcome return a drawing with its words
 * kept inside, so that one design serves several labels. Plain buttons, captions and panels come
 * from the shared art helpers.
 */
#include "sample/Scenes.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Headline.h"
#include "sample/art/Icons.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

// The alliance war's windows: silk banners, whole and torn.
namespace {
// silkRed dyes the hanging banners, ashen the torn cloth of a defeat; gold and azure mark
// attackers and defenders.
constexpr Colour accent = Accent::war, silkRed = 0x5A1E14, gold = 0xE8B23C, azure = 0x6CBCE4, ashen = 0x5A403A;

// Hangs from a rod; its lower edge runs out into a point, as deep as it says.
void bannerCloth(Canvas& c, float low, float point) {
  // The sides end at low - point: honour, 456 high, gives 451 and 12, so they end at 439. A point
  // of 0 makes the lower edge straight.
  const float w = c.width(), side = low - point;
  // The list's points live as long as this local does, so it may be used by the drawing steps
  // below but not kept in a returned drawing.
  const std::initializer_list<Point> shape{{9, 8}, {w - 9, 8}, {w - 9, side}, {w / 2, low}, {9, side}};
  Canvas body = c.blank();
  body.lines(shape).fill(ink::black);
  c.shadow(body, 0, 3, 4);
  c.lines(shape).fill(
      Paint(Paint::linear,
            {{0, mix(silkRed, silk::white, 0.1)}, {0.5, mix(silkRed, ink::black, 0.3)}, {1, mix(silkRed, ink::black, 0.45)}}));
  c.lines(shape).clipped([&] {
    // Place and breadth of a fold are shares of the width. Its colours are clear at both ends, so
    // no hard edge shows, and the clip trims what passes the cloth.
    for (const auto& [x, wide] : {std::pair{0.02, 0.2}, {0.24, 0.16}, {0.56, 0.18}, {0.78, 0.2}})  // folds
      c.box(w * x, 0, w * wide, low)
          .fill(across({{0, Colour(0xFFC890, 0)},
                        {0.35, Colour(0xFFC890, 0.09)},
                        {0.5, Colour(0x000000, 0)},
                        {0.68, Colour(0x000000, 0.2)},
                        {1, Colour(0x000000, 0)}}));
  });
  // Two cords run 2 and 8 inside the cloth's sides. They are left open at the top, where the rod
  // hides their ends; rod must therefore be called after this function.
  emboss(c, goldMetal, 1.1, [&](Canvas& cord) {
    cord.lines({{11, 9}, {11, side - 2}, {w / 2, low - 2}, {w - 11, side - 2}, {w - 11, 9}}, false).stroke(ink::black, 3);
    cord.lines({{17, 9}, {17, side - 6}, {w / 2, low - 6}, {w - 17, side - 6}, {w - 17, 9}}, false).stroke(ink::black, 1.2);
  });
}

void rod(Canvas& c) {
  const double w = c.width();
  c.box(4, 4, w - 8, 7, 3).fill(down(0xC07A44, 0x4A2414)).stroke(0x140C0A, 1.4);
  emboss(c, goldMetal, 1.2, [&](Canvas& ends) {
    // The knobs' height of 7.5 is the middle of the rod, which runs from 4 to 11.
    for (const double x : {6.5, w - 6.5}) ends.disc(x, 7.5, 5).fill(ink::black);
  });
}

void tassel(Canvas& c, double x, double y, double size, const Colour& silk) {
  // Drawn around the knot, with the cord 6 above and the threads 28 below, all scaled by size.
  c.place({.x = x, .y = y, .scale = size}, [&] {
    c.lines({{0, -6}, {0, 0}}, false).stroke(0xE0A63C, 2);
    // The parameter silk doesn't hide the namespace here: before :: the language looks just for
    // namespaces and types.
    c.lines({{-3, 4}, {-4.4f, 14}, {-6, 28}, {6, 28}, {4.4f, 14}, {3, 4}})
        .fill(down(mix(silk, silk::white, 0.2), mix(silk, ink::black, 0.35)))
        .stroke(0x1A0C08, 1.2);
    for (const float x : {-1.f, 1.f}) c.lines({{x, 8}, {x * 2.6f, 27}}, false).stroke(Colour(0x1A0C08, 0.45), 0.9);
    // The knot comes last, to cover the joint of cord and threads.
    c.disc(0, 2, 4.6).fill(sheen(goldMetal)).stroke(0x1A0C08, 1.2);
  });
}

void honour(Canvas& c) {
  bannerCloth(c, c.height() - 5, 12);
  rod(c);
  // The sign gets its own layer so that it can be faded to 0.8 as a whole. On a width of 298 it
  // starts at 29, which centres it.
  Canvas sign(240, 240);
  tattoo("勋", silk::gold)(sign);
  c.put(sign, 0.8, CAIRO_OPERATOR_OVER, (c.width() - 240) / 2.0, 76);
}

Draw merit(const char* words) {
  return [=](Canvas& c) {
    // Sash and words share one middle line, 3 above the canvas's own: 26 on a height of 58.
    sash(c, c.height() / 2.0 - 3, c.height() * 0.66, mix(accent, lacquer::red, 0.5));
    lettering(c, words, 29, c.width() / 2.0, c.height() / 2.0 - 3, gilded(), 3);
  };
}

// A side's name on its own flag.
Draw sideHeading(const char* words, const Colour& cloth) {
  return [=](Canvas& c) {
    const float w = c.width(), h = c.height(), m = h / 2;
    // The notch at m - 1 is half-way between 5 and h - 7, and the words below use the same height.
    const std::initializer_list<Point> flag{{12, 5}, {w - 3, 5}, {w - 17, m - 1}, {w - 3, h - 7}, {12, h - 7}};
    Canvas body = c.blank();
    body.lines(flag).fill(ink::black);
    c.shadow(body, 0, 2, 2);
    c.lines(flag)
        .fill(across({{0, mix(cloth, ink::black, 0.35)}, {0.6, mix(cloth, ink::black, 0.55)}, {1, mix(cloth, ink::black, 0.7)}}))
        .stroke(mix(cloth, ink::black, 0.15), 1.8);
    // The pole follows the flag and covers its straight edge at 12, as its dark stroke reaches
    // 12.2.
    c.lines({{9, 3}, {9, h - 3}}, false).stroke(gear::outline, 6.4).stroke(0xD8A45A, 3.6);
    lettering(c, words, 25, (w - 4) / 2, m - 1, down(0xFFFFFF, mix(cloth, silk::white, 0.5)), 3);
  };
}

void resultBanner(Canvas& c) {
  bannerCloth(c, c.height() - 31, 0);
  rod(c);
  // A soft dark patch that is clear at its rim, so the box's edges don't show on the cloth.
  c.box(20, 40, c.width() - 40.0, 170).fill(Paint(Paint::radial, {{0, Colour(0x120A08, 0.35)}, {1, Colour(0x120A08, 0)}}));
}

void fringe(Canvas& c) {
  const int count = 22;
  // There is one gap fewer than tassels: 460 / 21 makes about 21.9, and the last hangs at 480 on a
  // width of 500.
  const double pitch = (c.width() - 40.0) / (count - 1);
  for (int i = 0; i < count; ++i) tassel(c, 20 + i * pitch, 9, i % 2 ? 0.82 : 1, i % 2 ? Colour(0xC8452B) : Colour(0xE0A63C));
  // The band goes over the tassels to hide the tops of their cords.
  emboss(c, goldMetal, 1.1, [&](Canvas& cord) { cord.box(10, 3, c.width() - 20.0, 4.6, 2).fill(ink::black); });
}

void rays(Canvas& c, double x, double y) {
  // Twenty-four rays, 15 degrees apart, close the circle; long and short ones take turns.
  for (int i = 0; i < 24; ++i)
    c.place({.x = x, .y = y, .turn = i * 15.0}, [&] {
      const float reach = i % 2 ? 200 : 150;
      c.lines({{0, 0}, {reach, -9}, {reach, 9}}).fill(across({{0, Colour(0xFFE08A, 0.5)}, {1, Colour(0xFFB040, 0)}}));
    });
}

void won(Canvas& c, const char* words) {
  const double w = c.width(), h = c.height(), m = h / 2;
  // The rays need a layer of their own, because the mask below wipes whatever lies outside it and
  // would do so to the picture itself.
  Canvas glow = c.blank();
  rays(glow, w / 2, m);
  Canvas soft = c.blank();  // so that no ray ends at the picture's edge
  soft.oval(w / 2, m, w / 2 - 2, m - 2).fill(Paint(Paint::radial, {{0, 0xFFFFFF}, {0.55, 0xFFFFFF}, {1, Colour(0xFFFFFF, 0)}}));
  // DEST_IN keeps the rays in proportion to the mask's opacity; its white colour has no effect.
  // They stay whole up to 0.55 of the way and then fade out.
  glow.put(soft, 1, CAIRO_OPERATOR_DEST_IN);
  c.oval(w / 2, m, w / 2 - 2, m - 2).fill(round(Colour(0xFFC850, 0.7), Colour(0xFF9A2A, 0)));
  c.put(glow);
  sash(c, m, 62, 0xB4361F);
  lettering(c, words, 46, w / 2, m, gilded(), 8);
}

// The cloth is torn at both ends, and cut by blades.
void lost(Canvas& c, const char* words) {
  // The torn cloth is 62 high, like the sash in won, so both results hold the same size of
  // lettering.
  const float w = c.width(), m = c.height() / 2.f, top = m - 31, low = m + 31;
  Dice dice(9);
  // The points go once around, along the top, down the right end, back along the foot and up the
  // left end. In another order the outline would cross itself.
  std::vector<Point> edge;
  const auto off = [&](double most) { return static_cast<float>(dice.between(-most, most)); };
  for (float x = 34; x < w - 30; x += 17) edge.push_back({x, top + off(1.6)});
  // Ten points swing between 16 and 46 from the edge, give or take 9; nine steps of 6.9 make the
  // 62 from top to foot.
  for (int i = 0; i <= 9; ++i) edge.push_back({w - (i % 2 ? 46 : 16) + off(9), top + i * 6.9f});
  for (float x = w - 38; x > 34; x -= 17) {
    // Steps of 17 make every fifth point a rip: on a width of 420 these are 365, 280, 195 and 110,
    // cut about 15 deep.
    const bool rip = static_cast<int>(x) % 5 == 0;
    edge.push_back({x, low - (rip ? 15.f : 0) + off(3)});
  }
  for (int i = 9; i >= 0; --i) edge.push_back({(i % 2 ? 46 : 16) + off(9), top + i * 6.9f});
  Canvas body = c.blank();
  body.lines(edge).fill(ink::black);
  c.shadow(body, 0, 3, 4);
  c.lines(edge)
      .fill(Paint(Paint::linear, {{0, mix(ashen, silk::white, 0.16)}, {0.4, ashen}, {1, mix(ashen, ink::black, 0.5)}}))
      .stroke(0x1A1210, 1.8);
  // The clip keeps the thread and the cuts within the ragged outline.
  c.lines(edge).clipped([&] {
    c.box(0, top + 5, w, 1.8).fill(Colour(0xB8A88C, 0.55));
    for (const auto& [x, y] : {std::pair{66.f, top + 8}, {w - 92, top + 20}, {w - 64, top + 6}})
      c.lines({{x, y}, {x + 9, y + 12}, {x + 24, y + 29}, {x + 12, y + 18}}).fill(Colour(0x0E0A0A, 0.85)).stroke(0x8A7468, 1);
  });
  lettering(c, words, 46, w / 2.0, m, down(0xF2ECE4, 0xB8A8A0), 8);
}

Draw outcome(const char* words, bool isWon) {
  // The choice depends on whether the side named in the words succeeded, not on which side it is.
  return [=](Canvas& c) { isWon ? won(c, words) : lost(c, words); };
}

Draw well() { return panel(0x150E0B, mix(accent, bronze::mid, 0.5), 6, 0.88); }

Draw tabWord(const char* words) { return caption(words, 23, 1); }
}  // namespace

UiPictures warLobbyPictures() {
  // headlineWidth takes the number of characters in the title, not its bytes: 3 for 联盟战, 4 for
  // 战场规则. Change it along with the words.
  return {{"allianceBattle/title", headlineWidth(3), 44, headline(iconSign("alliance"), "联盟战")},
          {"allianceBattle/tab_rank", 110, 32, tabWord("荣誉")},
          {"allianceBattle/tab_alliance", 110, 32, tabWord("联盟排行")},
          {"allianceBattle/tab_person", 110, 32, tabWord("个人排行")},
          {"allianceBattle/itemBg", 298, 456, honour},
          {"allianceBattle/lab_1", 264, 58, merit("万人敌")},
          {"allianceBattle/lab_2", 264, 58, merit("破城先锋")},
          {"allianceBattle/lab_3", 264, 58, merit("点兵大将")},
          {"allianceBattle/methodBtn", 152, 52, button("战场规则", Look::plain, 24)},
          {"allianceBattle/allianceBtn", 152, 52, button("参战联盟", Look::jade, 24)},
          {"allianceBattle/applyBtn", 152, 52, button("报名参战", Look::jade, 24)},
          {"allianceBattle/joinBtn", 152, 52, button("进入战场", Look::red, 24)},
          {"allianceBattleIntro/title", headlineWidth(4), 44, headline([](Canvas& c) { gear::strips(c, "规则"); }, "战场规则")},
          {"allianceBattleChat/title_chat", headlineWidth(4), 44, headline(emblem::talk, "战场聊天")},
          {"allianceBattleChat/label_lmz", 100, 36, caption("联盟战", 26)},
          {"allianceBattleChat/label_World", 80, 36, caption("世界", 26)}};
}

UiPictures warClashPictures() {
  // Two windows share this list, told apart by the prefix of the names; they use the same flags,
  // so a side keeps its colour in both.
  return {{"allianceBattleClash/title", headlineWidth(4), 44, headline(iconSign("fight"), "城池交战")},
          {"allianceBattleClash/attkTxt", 132, 46, sideHeading("攻方", gold)},
          {"allianceBattleClash/defendTxt", 132, 46, sideHeading("守方", azure)},
          {"allianceBattleClash/attk", 46, 46, icon("fight")},
          {"allianceBattleClash/line", 240, 4, divider()},
          {"allianceBattleClash/bg", 32, 32, well()},
          {"allianceBattleClash/btnBg", 32, 32, panel(0x2A1A13, mix(accent, bronze::mid, 0.5), 6, 0.95)},
          {"allianceBattleClash/addBtn", 112, 48, button("募 兵", Look::jade, 24)},
          {"allianceBattleClanClash/title", headlineWidth(4), 44, headline(iconSign("alliance"), "参战联盟")},
          {"allianceBattleClanClash/bg", 32, 32, well()},
          {"allianceBattleClanClash/line", 290, 4, divider()},
          {"allianceBattleClanClash/attkTxt", 132, 46, sideHeading("攻方", gold)},
          {"allianceBattleClanClash/defendTxt", 132, 46, sideHeading("守方", azure)},
          {"allianceBattleClanClash/attk", 56, 56, icon("fight")}};
}

UiPictures warResultPictures() {
  // Attack and defence each have a bright picture and a torn one, all of one size, so they can
  // take each other's place.
  return {{"allianceBattleOver/bg", 500, 460, resultBanner},
          {"allianceBattleOver/bg_1", 500, 40, fringe},
          {"allianceBattleOver/back", 150, 46, button("返 回", Look::red, 24)},
          {"allianceBattleOver/line", 400, 4, divider()},
          {"allianceBattleOver/attkWin", 420, 110, outcome("攻占成功", true)},
          {"allianceBattleOver/attkLose", 420, 110, outcome("攻占失败", false)},
          {"allianceBattleOver/defWin", 420, 110, outcome("防守成功", true)},
          {"allianceBattleOver/defLose", 420, 110, outcome("防守失败", false)}};
}
