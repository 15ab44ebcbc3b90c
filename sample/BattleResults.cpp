/*
 * Supplies the pictures shown after a battle: the result with its stars and titles, the damage and
 * battle statistics, and the notice of a raid. The upper functions draw on a canvas at once, while
 * star and sideLabel return a drawing for later. The add functions pair such drawings with paths
 * and sizes and append them to one list, which battleResultPictures returns. Most shapes are
 * placed relative to the canvas, so the sizes in those tables decide how they come out.
 */
#include <numbers>

#include "sample/Scenes.h"
#include "sample/art/Arms.h"
#include "sample/art/Frames.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

namespace {
// A star of ten facets under the light of all pictures.
void facetedStar(Canvas& c, bool lit) {
  const double m = c.width() / 2.0, reach = m - 4;
  std::vector<Point> tips;
  for (int i = 0; i < 10; ++i) {
    // Point 0 is the upper tip and the rest follow clockwise, outer and inner in turn. The centre
    // lies at 1.05 m because the lower tips reach less far than the upper one: on 72 the star
    // spans about 5.8 to 63.7.
    const double angle = i * 36 * std::numbers::pi / 180, r = i % 2 ? reach * 0.46 : reach;
    tips.push_back({static_cast<float>(m + r * std::sin(angle)), static_cast<float>(m * 1.05 - r * std::cos(angle))});
  }
  Canvas body = c.blank();
  body.lines(tips).fill(ink::black);
  c.shadow(body, 0, 2, 3);
  // Drawn before the facets, which cover the inner half of this stroke and leave the outer half as
  // a rim.
  c.lines(tips).stroke(lit ? 0x5A2A0C : 0x0C0806, reach * 0.2);
  const Point middle{static_cast<float>(m), static_cast<float>(m * 1.05)};
  for (int i = 0; i < 10; ++i) {
    const Point a = tips[i], b = tips[(i + 1) % 10];
    // Grows towards the lower right, where the facets get darker. The alternating 0.28 sets the
    // two facets beside each tip apart, even where both face the same way.
    const double facing = ((a.x + b.x) / 2 - m) * 0.5 + ((a.y + b.y) / 2 - m) * 0.5 + (i % 2 ? -0.28 : 0.28) * reach;
    const double shade = smooth(-0.6, 0.7, facing / reach);
    c.lines({middle, a, b}).fill(lit ? mix(0xFFF8C8, 0xD8741C, shade) : mix(0x5A5048, 0x241C18, shade));
  }
  if (lit) c.lines(tips).stroke(Colour(0xFFF3CC, 0.7), 1.4);
}
}  // namespace

// Stands outside the unnamed namespaces around it and so has external linkage, unlike facetedStar.
Draw star(bool lit) {
  return [lit](Canvas& c) { facetedStar(c, lit); };
}

namespace {
// A shelf for three stars, the middle one larger.
void starShelf(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, h - 62, w, 54).fill(across({{0, Colour(0x5A120C, 0)}, {0.2, 0x7E2418}, {0.8, 0x7E2418}, {1, Colour(0x5A120C, 0)}}));
  for (const double y : {h - 62, h - 10})
    c.box(0, y, w, 2).fill(across({{0, bronze::light.alpha(0)}, {0.5, bronze::light}, {1, bronze::light.alpha(0)}}));
  // facetedStar takes its size from the whole canvas, so each socket is drawn on a square of its
  // own and put down by its centre.
  const auto socket = [&](double x, double y, int side) {
    Canvas drawn(side, side);
    facetedStar(drawn, false);
    c.put(drawn, 0.9, CAIRO_OPERATOR_OVER, x - side / 2.0, y - side / 2.0);
  };
  // Sides 72 and 94 equal those of star_small and star_big, so lit stars cover the sockets
  // exactly. With centres 86 apart and half sides of 36 + 47 = 83, neighbours keep clear of each
  // other.
  socket(w / 2 - 86, h - 42, 72), socket(w / 2 + 86, h - 42, 72), socket(w / 2, h - 52, 94);
}

// Crossed poles rise behind a title.
void crossed(Canvas& c, Arm left, Arm right, const Forged& forged, double turn) {
  const double middle = c.width() / 2.0;
  // The clip ends at h - 59, the height that both titles pass to sash. Whatever of the poles would
  // reach below it is cut off, so the sash has to be drawn afterwards to hide the cut.
  c.box(0, 0, c.width(), c.height() - 59).clipped([&] {
    c.place({.x = middle - 120, .y = 63, .scale = 0.57, .turn = -turn}, [&] { left(c, forged); });
    c.place({.x = middle + 120, .y = 63, .scale = 0.57, .turn = turn}, [&] { right(c, forged); });
  });
}

void victory(Canvas& c) {
  const double w = c.width(), h = c.height(), m = h - 59;
  // Light first, then poles, sash and words: each step paints over the one before.
  c.oval(w / 2, h / 2, w / 2, h / 2).fill(round(Colour(0xFFC850, 0.85), Colour(0xFF8A2A, 0)));
  crossed(c, arms::glaive, arms::halberd, {.blade = silverMetal}, 46);
  sash(c, m, 78, 0xA82F1E);
  lettering(c, "大获全胜", 68, w / 2, m, gilded(), 8);
}

void defeat(Canvas& c) {
  const double w = c.width(), h = c.height(), m = h - 59;
  crossed(c, arms::spear, arms::halberd, {.blade = ironMetal, .fittings = ironMetal, .tassel = 0x5A5650}, 64);
  sash(c, m, 78, 0x3E444C);
  lettering(c, "败北", 68, w / 2, m, down(0xFFFFFF, 0xB8C4CC, 0x6E7E8A), 26);
}

void versus(Canvas& c) {
  const double w = c.width(), h = c.height();
  // The two sabres share one foot and lean 40 degrees to either side; the letters go over them
  // last.
  for (const bool right : {false, true})
    c.place({.x = w / 2, .y = h - 31, .scale = 0.35, .turn = right ? 40.0 : -40.0},
            [&] { arms::sabre(c, {.blade = silverMetal}); });
  lettering(c, "VS", 40, w / 2, h / 2, gilded(), 2);
}

// Behind a battle's result: dusk that deepens downwards from its upper edge.
void verdict(Canvas& c) {
  const double w = c.width(), h = c.height();
  // panel returns a drawing, which the second pair of brackets runs at once on this canvas.
  panel(0x0C0908, 0x8A683C, 8, 0.9)(c);
  // The red fades out at three quarters of the height, so the lower quarter shows the bare panel.
  c.box(3, 3, w - 6, h * 0.75, 6).fill(down(Colour(0x7E2418, 0.75), Colour(0x7E2418, 0)));
}

// A way to grow stronger: the picture above, its name on the dark foot.
void improvement(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(1, 1, w - 2, h - 2, 8).fill(Paint(Paint::radial, {{0, 0x8A6A4A}, {0.6, 0x4A3426}, {1, 0x241813}}));
  // A strip 42 high that ends 4 above the lower edge; it is painted before the rim so that the
  // metal stays on top.
  c.box(4, h - 46, w - 8, 42, 5).fill(Colour(0x0A0605, 0.8));
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.box(3, 3, w - 6, h - 6, 7).stroke(ink::black, 3.6); });
}

Draw sideLabel(const char* words, const Colour& colour) {
  // Copies the colour but only the pointer to the words, which must therefore outlive the drawing;
  // string literals do.
  return [=](Canvas& c) {
    ribbon(colour, 0.95)(c);
    lettering(c, words, 24, c.width() / 2.0, c.height() / 2.0, down(0xFFFFFF, 0xFFDF8C), 3);
  };
}

void addSettlement(UiPictures& all) {
  const std::string folder = "settlement/";
  all.insert(all.end(), {{folder + "bg_black", 40, 90, verdict},
                         {folder + "title_win", 460, 150, victory},
                         {folder + "title_lose", 460, 150, defeat},
                         {folder + "bg_star", 320, 106, starShelf},
                         {folder + "star_small", 72, 72, star(true)},
                         {folder + "star_big", 94, 94, star(true)},
                         {folder + "vs", 88, 72, versus},
                         {folder + "bg_splitline", 220, 3, divider()},
                         {folder + "contrastBtn", 150, 56, button("阵容对比", Look::jade, 23)},
                         {folder + "againBtn", 150, 56, button("再次挑战", Look::plain, 23)},
                         {folder + "confirmBtn", 150, 56, button("确 定", Look::red, 25)},
                         {folder + "harmBtn", 130, 50, button("伤害统计", Look::plain, 21)},
                         {folder + "icon_arrow", 44, 60, arrow(40)},
                         {folder + "bg_Improve", 119, 148, improvement}});
}

void addCounts(UiPictures& all) {
  // star and star_bg have the same size and so the same outline, which lets a lit star lie exactly
  // over a dark one.
  all.insert(all.end(), {{"harmCount/harmTitle", 160, 40, caption("伤害统计", 28)},
                         {"harmCount/attk_label", 130, 36, sideLabel("进攻方", 0x1E4A8A)},
                         {"harmCount/def_label", 130, 36, sideLabel("防守方", 0x8A1E16)},
                         {"harmCount/bar_bg", 21, 26, groove()},
                         {"harmCount/attk_bar", 12, 16, filling(0x5AA0E0, 0x1E4A8A)},
                         {"harmCount/def_bar", 12, 16, filling(0xE8604A, 0x8A1E16)},

                         {"battleStats/title_battle", 160, 40, caption("战斗统计", 28)},
                         {"battleStats/total_Image", 130, 36, sideLabel("总战绩", 0x6A4426)},
                         {"battleStats/attack_Image", 130, 36, sideLabel("进 攻", 0x8A1E16)},
                         {"battleStats/defend_Imge", 130, 36, sideLabel("防 守", 0x1E4A8A)},
                         {"battleStats/bar_bg", 21, 30, groove()},
                         {"battleStats/rate_bar", 12, 20, filling(0xB0702E, 0x6A3014)},
                         {"battleStats/star", 30, 30, star(true)},
                         {"battleStats/star_bg", 30, 30, star(false)}});
}

// Fire behind the walls while the lord was away; below it there is room for the list.
void raided(Canvas& c) {
  // foot divides the picture: the scene fills the upper 118 of 480 and the rest stays window.
  const double w = c.width(), h = c.height(), foot = 118;
  windowFrame()(c);
  c.box(6, 6, w - 12, foot - 6, 5).clipped([&] {
    c.box(0, 0, w, foot).fill(down(0x1A1014, 0x5A1E14, 0xB8461E));
    // Flames stand 122 apart, from x = 70 to 558. As * and % work from left to right, the sizes
    // are 30, 47, 40, 33 and 50, uneven yet the same each time.
    for (int i = 0; i < 5; ++i) flame(c, 70 + i * 122, foot - 14, 30 + i * 17 % 24, i + 3, 3);
    // Wall and ground come after the flames and hide their feet, so that the fire seems to burn
    // behind them.
    wall(c, {foot - 12, 6, 240, ink::black, ink::black, 1, 5}, 0, w, 34, 0x120A0A);
    c.box(0, foot - 14, w, 20).fill(0x120A0A);
  });
  emboss(c, bronzeMetal, 1.2,
         [&](Canvas& rim) { rim.box(4, foot, w - 8, 2.4).fill(ink::black).box(3, 3, w - 6, h - 6, 7).stroke(ink::black, 3); });
}

void addRaid(UiPictures& all) {
  all.insert(all.end(), {{"battleSneak/Bg", 620, 480, raided},
                         {"battleSneak/theEnemyAttack", 260, 60, caption("敌军来袭", 46, 6)},
                         {"battleSneak/see", 140, 56, button("查 看", Look::red)},
                         {"battleSneak/sure", 140, 56, button("知道了", Look::jade)}});
}
}  // namespace

UiPictures battleResultPictures() {
  UiPictures all;
  // Each call appends to the same list, so the pictures keep this order.
  addSettlement(all), addCounts(all), addRaid(all);
  return all;
}
