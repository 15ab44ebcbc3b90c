#include "sample/Scenes.h"
#include "sample/art/Buildings.h"
#include "sample/art/Figures.h"
#include "sample/art/Frames.h"
#include "sample/art/Scenery.h"

namespace {
// The launcher's page: the city gate at night, the title above it.
void gateAtNight(Canvas& c) {
  sky(c, 0x0B121E, 0x1E2F42, 0x5A6468, 560);
  moon(c, 905, 130, 56);
  const Ridge far{400, 150, 260, 0x2C3E4C, 0x4A5C68, 170, 17};
  mountains(c, far);
  drift(c, 430, 70, Colour(0x7C8C94, 0.45), 4);
  for (int i = 0; i < 40; ++i) c.box(-10 + i * 30, 456, 19, 16).fill(0x2A3238);
  c.box(0, 470, 1138, 90).fill(down(0x3A444A, 0x1A2024));
  cityGate(c, 569, 560, 430, nightTimber);
  c.box(0, 556, 1138, 84).fill(down(0x2A2A2A, 0x0C0C0E));
  c.lines({{500, 558}, {638, 558}, {760, 640}, {378, 640}}).fill(down(0x5A4A3C, 0x221A16));
  for (const double x : {290.0, 362.0, 776.0, 848.0}) {
    c.box(x - 2.5, 478, 5, 84).fill(across({{0, 0x6A3A26}, {1, 0x24120E}}));
    c.lines({{static_cast<float>(x), 481}, {static_cast<float>(x) + 17, 481}, {static_cast<float>(x) + 17, 490}}, false)
        .stroke(0x4A261A, 3.4);
    lantern(c, x + 17, 508, 13);
  }
  banner(c, 196, 566, 190, "汉", 0x7E1F16, 0.8, 2);
  banner(c, 930, 566, 190, "汉", 0x7E1F16, 0.8, 6);
  drift(c, 590, 50, Colour(0x5C6E76, 0.35), 9);
  vignette(c, 0.6);
  c.oval(569, 502, 260, 26)  // what is being done is written there
      .fill(Paint(Paint::radial, {{0, Colour(0x05080C, 0.8)}, {0.5, Colour(0x05080C, 0.7)}, {1, Colour(0x05080C, 0)}}));
  Canvas title(440, 198);
  logo(title);
  c.put(title, 1, CAIRO_OPERATOR_OVER, 349, 2);
}

// Shown while the game loads: the road at dawn.
void roadAtDawn(Canvas& c) {
  dawn(c);
  const std::vector<Point> cliff{{640, 600},  {720, 566},  {820, 560},  {930, 552},
                                 {1040, 560}, {1180, 550}, {1180, 700}, {600, 700}};
  rock(c, cliff, 0x3A2826, 0x120B0C, 8);
  c.place({.x = 880, .y = 566, .scale = 0.92}, [&] { sentinel(c); });
  Canvas title(540, 243);
  logo(title);
  c.put(title, 1, CAIRO_OPERATOR_OVER, 56, 66);
}

void barBed(Canvas& c) {
  groove()(c);
  emboss(c, bronzeMetal, 1.3, [&](Canvas& rim) { rim.box(1.5, 1.5, c.width() - 3, c.height() - 3, 8).stroke(ink::black, 3); });
}

void barHead(Canvas& c) { flame(c, c.width() / 2.0, c.height() * 0.66, c.height() * 0.3, 3, 1.6); }

void confirmBox(Canvas& c) {
  const double w = c.width(), h = c.height();
  panel(0x1E1512, bronze::mid, 8, 0.97)(c);
  emboss(c, bronzeMetal, 1.3, [&](Canvas& rim) {
    rim.box(2, 2, w - 4, h - 4, 8).stroke(ink::black, 3);
    for (const bool right : {false, true})
      rim.place({.x = right ? w - 10 : 10, .y = 10, .mirror = right}, [&] { cornerFret(rim, 26); });
  });
  lettering(c, "更 新", 30, w / 2, 36, down(0xFFF6D0, 0xE8963C), 4);
}

// The application's: the first sign of its name, burning on a lacquered seal.
void icon(Canvas& c) {
  const double side = c.width(), middle = side / 2;
  c.box(4, 4, side - 8, side - 8, side * 0.2).fill(down(0xB8341F, 0x4E0F0A));
  light(c, middle, side * 0.62, side * 0.42, glow::ember, 0.7);
  emboss(c, bronzeMetal, 3, [&](Canvas& rim) { rim.box(8, 8, side - 16, side - 16, side * 0.17).stroke(ink::black, 9); });
  Canvas sign = c.blank();
  sign.text("烽", Font::brush, side * 0.7, middle, middle);
  Canvas dark = sign;
  dark.fill(Colour(0x140706)).stroke(Colour(0x140706), 16);
  c.put(dark);
  const Paint face = down(0xFFFDF0, 0xFFD27A, 0xF08A2C);
  c.put(sign.fill(face).stroke(face, 5));
}
}  // namespace

UiPictures launcherPictures() {
  return {
      {"gameStart/bg", 1138, 640, gateAtNight},
      {"gameStart/barBg", 720, 30, barBed},
      {"gameStart/bar", 706, 16, filling(0xFFD27A, 0xB04A1E)},
      {"gameStart/barHead", 70, 70, barHead},
      {"gameStart/tipBg", 720, 40, ribbon(0x120C0A, 0.75)},
      {"gameStart/confirmBg", 480, 280, confirmBox},
      {"gameStart/confirmBtn", 150, 56, button("确 定")},
      {"gameStart/cancelBtn", 150, 56, button("取 消", Look::plain)},
  };
}

FilePictures loadingPictures() {
  return {{"loading/loading_after_logo.png", "loading_after_logo", 1138, 640, roadAtDawn}, {"icon.png", "icon", 256, 256, icon}};
}
