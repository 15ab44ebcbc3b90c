#include "sample/Scenes.h"
#include "sample/art/Figures.h"
#include "sample/art/Frames.h"
#include "sample/art/Scenery.h"

// The title in brush strokes on a sweep of ink, lit by the fire below it.
void logo(Canvas& c) {
  const float w = c.width(), h = c.height();
  Canvas sweep = c.blank();
  sweep.brush({{w * 0.02f, h * 0.66f}, {w * 0.3f, h * 0.52f}, {w * 0.65f, h * 0.6f}, {w * 0.98f, h * 0.42f}}, h * 0.5,
              Colour(0x0A0708, 0.8), 0.5, 0.1);
  sweep.brush({{w * 0.1f, h * 0.82f}, {w * 0.45f, h * 0.76f}, {w * 0.9f, h * 0.72f}}, h * 0.16, Colour(0x0A0708, 0.6), 0.3, 0.1);
  c.put(sweep.blur(7).grain(0.9, 0.012, 0.16, 2));
  for (const double x : {0.26, 0.5, 0.74}) light(c, w * x, h * 0.56, h * 0.42, glow::ember, 0.34);

  const auto words = [&](Canvas& to) {
    const double size = h * 0.62;
    double x = w * 0.155;
    for (const auto& [sign, scale, rise] :
         {std::tuple{"烽", 1.04, 0.47}, {"火", 1.12, 0.53}, {"三", 0.94, 0.49}, {"国", 1.0, 0.5}}) {
      to.text(sign, Font::brush, size * scale, x, h * rise);
      x += w * 0.228;
    }
  };
  Canvas dark = c.blank();
  words(dark);
  dark.fill(Colour(0x140706)).stroke(Colour(0x140706), 15);
  c.shadow(dark, 0, 5, 6, Colour(0x000000, 0.8)).put(dark);
  words(c);
  const Paint face(Paint::linear, {{0, 0xFFFDF0}, {0.42, 0xFFE7A6}, {0.7, 0xF5A23C}, {1, 0xB63A1C}});
  c.fill(face).stroke(face, 5);
  c.place({.x = w * 0.945, .y = h * 0.22}, [&] {
    c.box(-19, -34, 38, 68, 6).fill(down(0xD0402C, 0x8E2016)).stroke(0x4A0E0A, 1.5);
    c.box(-15, -30, 30, 60, 4).stroke(Colour(0xFFE9C8, 0.8), 1.5);
    c.column("英雄", Font::title, 25, 0, -28, 28).fill(0xFFF0D8);
  });
}

namespace {
void beaconNight(Canvas& c) {
  const Colour mist = 0x7C8C92;
  sky(c, 0x0E1826, 0x2A4254, 0xA59C86, 520);
  moon(c, 330, 205, 118);
  const Ridge far{430, 150, 260, 0x5E7480, 0x93A0A0, 150, 3}, middle{500, 190, 330, 0x32485A, 0x74868C, 190, 8},
      near{610, 190, 420, 0x182632, 0x43555E, 240, 14};
  mountains(c, far);
  beacon(c, 716, far.height(716) + 4, 22, 0x4A5E6A, true);
  drift(c, 400, 60, Colour(0xB8BCB0, 0.5), 4);
  mountains(c, middle);
  wall(c, middle, 560, 1138, 16, 0x2A3A46);
  beacon(c, 1092, middle.height(1092) + 4, 36, 0x30404C, true);
  drift(c, 500, 70, mist.alpha(0.55), 6);
  mountains(c, near);
  beacon(c, 540, near.height(540) + 8, 66, 0x1C2A34, true);
  drift(c, 600, 60, Colour(0x5C6E76, 0.5), 11);
  banner(c, 172, 548, 250, "汉", 0x6E1D16, 0.85, 3);
  banner(c, 92, 566, 210, "", 0x5A1813, 0.8, 7);
  banner(c, 28, 590, 190, "", 0x4A1410, 0.75, 5);
  const std::vector<Point> cliff{{-40, 560}, {60, 566},  {150, 548}, {230, 552}, {320, 546},
                                 {400, 552}, {452, 580}, {470, 620}, {520, 700}, {-40, 700}};
  rock(c, cliff, 0x26313A, 0x0A0E13, 5);
  c.place({.x = 330, .y = 556, .scale = 0.98}, [&] { sentinel(c); });
  vignette(c, 0.5);
}
Draw label(const std::string& words) {
  return [words](Canvas& c) { lettering(c, words, 25, c.width() / 2.0, c.height() / 2.0, down(0xFFF6DC, 0xE8C684), 1); };
}

void enterButton(Canvas& c) {
  button()(c);
  const double w = c.width(), h = c.height();
  emboss(c, bronzeMetal, 1.4, [&](Canvas& corner) {
    for (const bool right : {false, true})
      corner.place({.x = right ? w - 13 : 13, .y = 12, .mirror = right}, [&] { cornerFret(corner, 19); });
  });
  lettering(c, "进入游戏", 36, w / 2, h / 2 - 2, Paint(Paint::linear, {{0.1, 0xFFFDEE}, {0.55, 0xFFD98A}, {0.95, 0xE8963C}}), 5);
}

void chevron(Canvas& c) {
  plate(0x8A3222)(c);
  c.lines({{14, 19}, {25, 31}, {36, 19}}, false).stroke(Colour(0x2A0A06, 0.8), 8).stroke(silk::gold, 4);
}

void highlight(Canvas& c) {
  ribbon(0xB0482C, 0.9)(c);
  c.oval(c.width() / 2.0, c.height() / 2.0, c.width() * 0.45, c.height() * 0.5)
      .fill(round(Colour(0xFFC070, 0.3), Colour(0xFFC070, 0)));
}
}  // namespace

UiPictures loginPictures() {
  return {
      {"login/bg", 1138, 640, beaconNight},
      {"logo/logo", 600, 270, logo},
      {"login/blackBg2", 26, 16, panel(0x0C0A0A, 0x0C0A0A, 0)},
      {"login/nameBg", 345, 54, plate(0x1A1310)},
      {"login/chatBg", 18, 18, panel(0x1A1310, 0x9C7642, 4, 0.96)},
      {"login/grey_bg", 18, 18, panel(0x15100E, 0x9C7642, 5, 0.88)},
      {"login/light", 200, 48, highlight},
      {"login/listLine", 200, 3, divider()},
      {"login/lapBtn", 50, 50, chevron},

      {"login/loginBtn", 112, 54, button("登 录")},
      {"login/btnRegist", 168, 58, button("注册账号", Look::jade)},
      {"login/btnEnter", 168, 58, button("快速进入")},
      {"login/registerBtn", 190, 60, button("立即注册", Look::red, 26)},
      {"login/enterGame", 290, 84, enterButton},

      {"login/userName", 84, 40, label("账 号")},
      {"login/userName2", 84, 40, label("账 号")},
      {"login/pwdLabel", 84, 40, label("密 码")},
      {"login/affirm", 84, 40, label("确 认")},
      {"login/server", 84, 40, label("服务器")},
      {"login/userRegister", 160, 40, caption("注册账号", 28)},
      {"login/allServer", 180, 40, caption("全部服务器", 27)},
      {"login/recentlyLogin", 180, 40, caption("最近登录", 27)},
      {"login/serverList", 180, 40, caption("服务器列表", 27)},
  };
}
