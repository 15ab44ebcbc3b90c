#include "sample/Scenes.h"
#include "sample/art/Frames.h"
#include "sample/art/Portrait.h"
#include "sample/art/Scenery.h"

void dawn(Canvas& c) {
  sky(c, 0x1E1A24, 0x6A4038, 0xE0A868, 470);
  moon(c, 758, 250, 84, 0xFFE2A8);
  const Ridge far{420, 170, 240, 0x9A6C5C, 0xDCA878, 130, 23}, middle{500, 190, 300, 0x5A3A38, 0xA8765C, 170, 31},
      near{620, 170, 420, 0x281A1C, 0x5E3E38, 220, 5};
  mountains(c, far);
  drift(c, 392, 60, Colour(0xF0C898, 0.55), 3);
  mountains(c, middle);
  wall(c, middle, 0, 1138, 15, 0x4A3030);
  beacon(c, 620, middle.height(620) + 4, 34, 0x4A3030, false);
  beacon(c, 960, middle.height(960) + 4, 30, 0x4A3030, false);
  drift(c, 500, 70, Colour(0xC89070, 0.5), 9);
  mountains(c, near);
  banner(c, 620, 640, 190, "", 0x5A1813, 0.8, 4);
  banner(c, 690, 660, 230, "汉", 0x6E1D16, 0.85, 9);
  vignette(c, 0.5);
}

namespace {
// The lord stands on a lacquered floor above the hills.
void terrace(Canvas& c) {
  constexpr float edge = 550;  // on every screen the posts reach it
  const float w = c.width(), h = c.height();
  dawn(c);
  c.box(0, edge, w, h - edge).fill(down(0x7A3020, 0x2A100C));
  for (int seam = -14; seam <= 14; ++seam)
    c.lines({{w / 2 + seam * 62, edge}, {w / 2 + seam * 96, h}}, false).stroke(Colour(0x160806, 0.6), 1.6);
  c.oval(758, edge + 24, 96, 15).fill(round(Colour(0xFFE2A8, 0.5), Colour(0xFFE2A8, 0)));
  c.box(0, edge - 3, w, 7).fill(down(0xC8804A, 0x4A1E14)).box(0, edge - 3, w, 1.4).fill(Colour(0xFFE0A8, 0.8));
}

// A carved post that frames the lord's picture.
Draw post(bool right) {
  return [right](Canvas& c) {
    const double w = c.width(), h = c.height();
    c.box(9, 0, w - 18, h).fill(across({{0, 0x7A2A1C}, {0.35, 0xA83A26}, {1, 0x3A100C}}));
    emboss(c, bronzeMetal, 1.4, [&](Canvas& metal) {
      for (const double y : {0.0, 60.0, h - 72, h - 12}) metal.box(3, y, w - 6, 12, 3).fill(ink::black);
      for (double y = 96; y < h - 100; y += 44)
        metal.place({.x = right ? w - 11 : 11, .y = y, .mirror = right}, [&] { cornerFret(metal, 20); });
      metal.box(9, 0, w - 18, h).stroke(ink::black, 2);
    });
  };
}

void cloudPattern(Canvas& c) {
  emboss(c, bronzeMetal, 1.4, [&](Canvas& cloud) {
    for (const bool right : {false, true})
      cloud.place({.x = c.width() / 2.0, .y = c.height() / 2.0, .mirror = right}, [&] {
        cloud.brush({{0, 12}, {22, 12}, {34, 2}, {26, -12}, {12, -8}, {15, 1}}, 5, ink::black, 1, 0.5);
        cloud.brush({{34, 8}, {54, 12}, {68, 2}, {60, -7}, {51, -2}}, 4.4, ink::black, 1, 0.5);
        cloud.brush({{66, 8}, {82, 9}, {96, 4}}, 3.4, ink::black, 1, 0);
      });
  });
}

void dice(Canvas& c) {
  const double w = c.width();
  plate(0x8A3222)(c);
  c.place({.x = w / 2, .y = w / 2 + 1, .scale = w / 64}, [&] {
    c.lines({{0, -20}, {19, -10}, {0, 0}, {-19, -10}}).fill(0xFFF8E6).stroke(0x2A1410, 1.6);
    c.lines({{-19, -10}, {0, 0}, {0, 21}, {-19, 11}}).fill(0xDCCBA6).stroke(0x2A1410, 1.6);
    c.lines({{19, -10}, {0, 0}, {0, 21}, {19, 11}}).fill(0xB09A72).stroke(0x2A1410, 1.6);
    c.oval(0, -10, 4.6, 2.7).fill(lacquer::vermilion);
    for (const Point p : {Point{-14, -1}, Point{-5, 11}, Point{5, 11}, Point{9.5f, 5}, Point{14, -1}})
      c.oval(p.x, p.y, 2, 2.8).fill(0x2A1410);
  });
}

void chosenFrame(Canvas& c) {
  const double w = c.width(), h = c.height();
  Canvas ring = c.blank();
  ring.box(6, 6, w - 12, h - 12, 8).stroke(glow::fire, 8);
  c.put(ring.blur(4));
  emboss(c, goldMetal, 1.6, [&](Canvas& rim) {
    rim.box(6, 6, w - 12, h - 12, 8).stroke(ink::black, 5);
    for (const double x : {6.0, w - 6})
      for (const double y : {6.0, h - 6})
        rim.place({.x = x, .y = y, .turn = 45}, [&] { rim.box(-7, -7, 14, 14, 2).fill(ink::black); });
  });
}

Draw lordPortrait(int id) {
  return [id](Canvas& c) {
    const double w = c.width(), h = c.height();
    c.box(2, 2, w - 4, h - 4, 7).clipped([&] { drawFace(c, heroOf(id)); });
    c.box(2, 2, w - 4, h - 4, 7).stroke(0x120A08, 4).stroke(bronze::mid, 2.4);
  };
}
}  // namespace

UiPictures creationRolePictures() {
  return {
      {"creationRole/bigBg", 1138, 640, terrace},
      {"creationRole/roleIcon", 360, 64, caption("创 建 角 色", 42, 4)},
      {"creationRole/side1", 44, 512, post(false)},
      {"creationRole/side2", 44, 512, post(true)},
      {"creationRole/patterns", 200, 44, cloudPattern},
      {"creationRole/bg_Text", 320, 60, plate(0x1A1310)},
      {"creationRole/icon_Rand", 64, 64, dice},
      {"creationRole/role1", 190, 180, lordPortrait(19100)},
      {"creationRole/role2", 190, 180, lordPortrait(19200)},
      {"creationRole/chosen", 206, 196, chosenFrame},
      {"creationRole/toGameBtn", 230, 76, button("进入三国", Look::red, 34)},
  };
}
