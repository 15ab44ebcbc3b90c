/*
 * Paints the window that asks a player whether to leave, and lists its pictures with their names
 * and sizes. The scene is built from the sky forwards, so later strokes cover earlier ones, while
 * board, speech bubble and strips are separate pictures.
 */
#include "sample/Scenes.h"
#include "sample/art/Buildings.h"
#include "sample/art/Frames.h"
#include "sample/art/Scenery.h"

// Who wants to leave stands at the city gate at dusk, where the lanterns are being lit.
namespace {
void gateAtDusk(Canvas& c) {
  const double w = c.width(), h = c.height();
  sky(c, 0x2A2A4E, 0x8A4A4A, 0xF0A060, h * 0.62);
  // The first range is the farther one; the second stands lower and darker in front of it.
  mountains(c, {330, 120, 300, 0x6A4A5A, 0xC07A5A, 150, 4});
  mountains(c, {400, 110, 380, 0x3A2A3E, 0x8A5448, 160, 9});
  drift(c, 430, 70, Colour(0xE8A070, 0.4), 3);
  c.box(0, 420, w, h - 420).fill(down(0x5A3A34, 0x1A1014));
  c.box(0, 300, w, 150).fill(down(0x6A5048, 0x2E2024));  // the wall
  // Battlements 26 wide with gaps of 18. They reach 4 rows into the wall, which begins at 300, so
  // no seam shows.
  for (double x = 0; x < w; x += 44) c.box(x, 284, 26, 20).fill(0x5E463E);
  for (double y = 322; y < 450; y += 22) c.box(0, y, w, 1.4).fill(Colour(0x1A1014, 0.4));
  // Comes after the wall and its joints, which would otherwise run across the gate.
  cityGate(c, 330, 470, 420, nightTimber);
  // The road is 160 wide at the gate's foot, at 470, and 500 at the lower edge, which makes it
  // lead towards the viewer.
  c.lines({{250, 470}, {410, 470}, {560, 640}, {60, 640}}).fill(down(Colour(0xC88A5A, 0.7), Colour(0x4A2E28, 0.7)));
  for (const auto& [x, y, size] :
       {std::tuple{120.0, 372.0, 18.0}, {540.0, 372.0, 18.0}, {36.0, 350.0, 13.0}, {640.0, 350.0, 13.0}})
    lantern(c, x, y, size);
  // Last, so that it darkens the lanterns' surroundings and the road too.
  vignette(c, 0.6);
}

void board(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(2, 2, w - 4, h - 4, 10).fill(down(Colour(0x1E1210, 0.9), Colour(0x120A0A, 0.94)));
  emboss(c, bronzeMetal, 1.5, [&](Canvas& rim) {
    rim.box(3, 3, w - 6, h - 6, 10).stroke(ink::black, 4);
    // One corner ornament serves for both sides, mirrored on the right and set 10 from the edge.
    for (const bool right : {false, true})
      rim.place({.x = right ? w - 10 : 10, .y = 10, .mirror = right}, [&] { cornerFret(rim, 22); });
  });
}

void speech(Canvas& c) {
  const double w = c.width(), h = c.height();
  // Bubble and tail form one outline and are filled together. The canvas is returned so that the
  // fill can follow directly.
  const auto outline = [&](Canvas& to) -> Canvas& {
    // One row above the bubble's lower edge: at a height of 96 the bubble ends at 75 and the tail
    // begins at 74, so they overlap and no gap opens.
    const auto foot = static_cast<float>(h - 22);
    return to.box(3, 3, w - 6, h - 24, 14).lines({{52, foot}, {84, foot}, {46, foot + 18}});
  };
  // Painted apart first, because the shadow is taken from the finished shape. It then goes under
  // the bubble.
  Canvas bubble = c.blank();
  outline(bubble).fill(0xF6E8C8);
  c.shadow(bubble, 0, 3, 4).put(bubble);
  c.text("主公要歇息了吗？", Font::text, 21, w / 2, 28).fill(0x3A1A10);
  c.text("还有些事没做完呢！", Font::text, 21, w / 2, 56).fill(0x3A1A10);
}

void tomorrow(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 8)
      .fill(across({{0, Colour(Accent::daily, 0.15)}, {0.5, Colour(Accent::daily, 0.5)}, {1, Colour(Accent::daily, 0.15)}}));
  // The second line starts 1.6 above the lower edge, its own thickness, and so stays inside the
  // picture.
  for (const double y : {0.0, h - 1.6})
    c.box(0, y, w, 1.6).fill(across({{0, Colour(0xE0BE78, 0)}, {0.5, Colour(0xE0BE78, 0.8)}, {1, Colour(0xE0BE78, 0)}}));
}

void downwards(Canvas& c) {
  const auto w = static_cast<float>(c.width()), h = static_cast<float>(c.height());
  // An open line, stroked twice: the dark one is 8 wide and the gold one 4, which leaves a dark
  // rim of 2 on either side.
  c.lines({{3, 4}, {w / 2, h - 4}, {w - 3, 4}}, false).stroke(0x2A0A06, 8).stroke(silk::gold, 4);
}
}  // namespace

UiPictures leavingPictures() {
  return {{"returns/returnBG", 1138, 640, gateAtDusk},
          {"returns/board", 490, 454, board},
          {"returns/notice", 236, 96, speech},
          {"returns/unfinished", 180, 36, caption("今日未完成", 25)},
          {"returns/line", 430, 3, divider()},
          {"returns/canGetBG", 470, 172, tomorrow},
          {"returns/canGet", 180, 30, caption("明日可领取", 22)},
          {"returns/down", 40, 24, downwards},
          {"returns/btn_leaveFor", 104, 46, button("前 往", Look::jade, 22)},
          {"returns/btn_leave", 180, 56, button("离开游戏", Look::plain, 25)},
          {"returns/btn_return", 180, 56, button("返回游戏", Look::red, 25)}};
}
