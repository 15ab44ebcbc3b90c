/*
 * Builds the table of interface pictures: window frames, buttons, bars, titles, icons and digits.
 * An entry holds a path, a width, a height and a painter, which is either a function that takes
 * the canvas or a closure made by a factory such as panel or button. The factories run while the
 * table is built, but the drawing waits until a painter is handed a canvas, so a painter must not
 * refer to locals of the call that made it. windowPictures lists the single pictures first, then
 * appends the icons and the runs of digits in loops.
 */
#include <numbers>

#include "sample/art/Frames.h"
#include "sample/art/Icons.h"

namespace {
// line edges panel_bg, panel_frame_1 and rectBg as well as the rows item_frame_4 and item_frame_5,
// so a new value here reaches five pictures.
constexpr Colour well = 0x17110F, box = 0x241B17, line = 0x6E5030;

// A list's row: lit from above, since rows lie close to each other.
Draw rowFrame(const Colour& fill, const Colour& edge) {
  // Copies both colours, since the arguments in the table are temporaries that are gone when the
  // closure runs. The size is read from the canvas, so one recipe serves a row 18 wide and one 741
  // wide.
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    panel(fill, edge, 5)(c);
    // Set in by 2 on each side, which leaves the edge that panel has drawn in sight.
    c.box(2, 2, w - 4, h - 4, 3).fill(down(mix(fill, 0x8A5A3A, 0.15), mix(fill, ink::black, 0.45)));
    c.box(4, 2, w - 8, 1).fill(mix(edge, silk::cream, 0.35).alpha(0.8));
  };
}

// Eight flames in a ring that the client turns.
void spinner(Canvas& c) {
  // Half the width serves as centre both across and down, so the picture has to be square.
  const double centre = c.width() / 2.0;
  for (int i = 0; i < 12; ++i)
    c.place({.x = centre, .y = centre, .turn = i * 30.0}, [&] {
      // Twelve strokes, 30 degrees apart, close the circle. At a width of 84 each runs from 21 to
      // about 39.5 from the centre. Opacity climbs from 0.25 to 0.998 at i = 11, which gives the
      // ring a bright head and a fading tail; a larger step than 0.068 would push it past 1.
      c.brush({{-3, static_cast<float>(-centre * 0.5)},
               {2, static_cast<float>(-centre * 0.72)},
               {-2, static_cast<float>(-centre * 0.94)}},
              centre * 0.17, mix(bronze::dark, silk::gold, i / 11.0).alpha(0.25 + i * 0.068), 0.6, 0.2);
    });
}

void exclamation(Canvas& c) {
  // The coordinates are fixed for a picture of 34 by 34 with its centre at 17. The red disc that
  // follows has radius 11.5, so 2.5 of this rim of 14 stays visible.
  emboss(c, goldMetal, 1.4, [](Canvas& rim) { rim.disc(17, 17, 14).fill(ink::black); });
  c.disc(17, 17, 11.5).fill(down(0xF0583C, 0x9A1E14)).stroke(0x4A0E0A, 1);
  c.lines({{14, 9}, {20, 9}, {18.6f, 19}, {15.4f, 19}}).disc(17, 23, 2.2).fill(0xFFF6DC);
}

// Solid: what it lies on mustn't show through the words. Only its ends fade.
void toast(Canvas& c) {
  // Gradient stops are fractions of the width, so 30 pixels become 0.25 at a width of 120. Below a
  // width of 60 the two inner stops would change places.
  const double w = c.width(), h = c.height(), end = 30 / w;
  const auto strip = [&](double y, double high, const Colour& tone) {
    c.box(0, y, w, high).fill(across({{0, tone.alpha(0)}, {end, tone}, {1 - end, tone}, {1, tone.alpha(0)}}));
  };
  // The ground comes first, as the two bronze lines lie on its upper and lower border.
  strip(0, h, 0x1A120F), strip(0, 1.4, bronze::mid), strip(h - 1.4, 1.4, bronze::mid);
}

// Appends ten pictures, prefix0 to prefix9, that share one box and one face, so a number put
// together from them keeps an even pitch.
void numbers(UiPictures& all, const std::string& prefix, int width, int height, double size, const Paint& face) {
  for (int i = 0; i < 10; ++i) all.push_back({prefix + std::to_string(i), width, height, digit(std::to_string(i), size, face)});
}
}  // namespace

UiPictures windowPictures() {
  UiPictures all{
      {"common/window/bg_Window", 68, 100, windowFrame()},
      {"common/window/bg_WindowTitle", 430, 58, titlePlate(44)},
      {"common/window/bg_WindowSmallTitle", 300, 54, titlePlate(38)},
      {"common/window/bg_WindowSecondSmallTitle", 250, 44, titlePlate(34)},
      {"common/window/panel_bg", 18, 19, panel(well, line, 4)},
      {"common/window/panel_frame_1", 18, 18, panel(0x1E1613, line, 4)},
      {"common/window/item_frame_0", 18, 72, rowFrame(0x33251E, 0x8A683C)},
      {"common/window/item_frame_1", 18, 72, rowFrame(0x2E221C, 0x8A683C)},
      {"weeklyReward/item_bg", 741, 104, rowFrame(0x2E221C, 0x8A683C)},
      {"common/window/item_frame_3", 18, 72, rowFrame(0x2A1E19, 0x9C7642)},
      {"common/window/item_frame_4", 18, 72, rowFrame(box, line)},
      {"common/window/item_frame_5", 18, 72, rowFrame(box, line)},
      {"common/window/item_lace_1", 20, 70, lace(26)},
      {"common/window/item_lace_2", 22, 76, lace(30)},
      {"common/window/input_bg", 9, 9, recess()},
      {"common/window/gray_bg", 18, 18, panel(0x3A3430, 0x6A625A, 3, 0.85)},
      {"common/window/blackBg2", 26, 16, panel(0x0C0A0A, 0x0C0A0A, 0)},
      {"common/public/rectBg", 147, 147, panel(0x2A2019, line, 2, 0.6)},

      {"common/window/btn_Close", 80, 60, roundButton("x", true)},
      {"common/window/btn_Back", 80, 60, roundButton("back", false)},
      {"common/window/btn_choose", 98, 45, chip(true)},
      {"common/window/btn_noneChoose", 98, 45, chip(false)},
      {"common/window/tabBtn_up", 138, 54, tab(false)},
      {"common/window/tabBtn_down", 138, 54, tab(true)},
      {"common/window/gouNone", 63, 63, checkBox(false)},
      {"common/window/gouHas", 63, 63, checkBox(true)},
      {"common/window/arrow", 44, 60, arrow(40)},
      {"common/btn/btn_checkBG", 121, 57, button()},
      {"common/btn/confirmBtn", 140, 56, button("确 定")},
      {"common/btn/confirmBtn_1", 120, 50, button("确 定", Look::red, 22)},
      {"common/btn/cancelBtn", 120, 50, button("取 消", Look::plain, 22)},
      {"alliance/poIcon", 46, 56, arrow(38)},

      {"common/window/bar_bg", 21, 26, groove()},
      {"common/window/bar", 7, 14, filling(0xFFD27A, 0xA8541E)},
      {"common/window/dragBg", 7, 496, groove()},
      {"common/window/dragButton", 21, 55, plate(0x8A3222)},
      {"common/window/line_1", 690, 3, divider()},
      {"common/window/line_2", 350, 3, divider()},
      {"activitys/line", 656, 3, divider()},
      {"common/window/line_3", 3, 48, divider(true)},

      {"common/window/nameBg", 120, 28, ribbon(0x0E0907, 0.8)},
      {"common/window/resources_bg", 24, 20, panel(0x33221A, 0x9C7642, 4)},
      {"common/window/resources_bg_1", 155, 34, plate(0x1C1411)},
      {"common/window/resources_bg_2", 170, 38, plate(0x241915)},
      {"common/window/titleBg_1", 190, 34, ribbon(0x7E2418, 0.95)},
      {"common/window/titleBg_2", 699, 48, ribbon(0x5A1A14, 0.9)},
      {"common/window/tattoo_bg", 240, 240, tattoo("汉")},
      {"common/bg_messageShow", 120, 30, toast},
      {"common/bg_getAssets", 300, 56, ribbon(0x3A120C, 0.9)},

      {"common/loading/loading_bg", 24, 24, panel(0x17100E, 0xA87C3C, 7, 0.92)},
      {"common/loading/loading_circle", 84, 84, spinner},
      {"common/task/tanIcon", 34, 34, exclamation},

      {"common/title/tipsTitle", 120, 40, caption("提 示", 28)},
      {"common/title/chipCombinTitle", 160, 40, caption("合成装备", 28)},
      {"common/title/soulCombinTitle", 160, 40, caption("武将招募", 28)},
      {"common/title/regineTitle", 120, 40, caption("炼 化", 28)},
      {"getReward/title_reward", 160, 40, caption("领取奖励", 28)},
      {"getReward/btn_reward", 150, 56, button("领 取")},

      {"common/goods/morey", 80, 80, icon("money")},
      {"common/goods/moneyIcon", 40, 40, icon("money")},
      {"common/goods/alliance", 40, 40, icon("alliance")},
      {"common/number/large_X", 36, 56, digit("×", 44, down(0xFFF6D0, 0xE8A03C))},
  };
  // Each word gives three pictures, 26, 40 and 80 to a side. Only the first pair is spelled out,
  // and it fixes the type of the others. The brackets around size + word matter: without them two
  // character pointers would be added, which doesn't compile.
  for (const std::string& word : iconWords())
    for (const auto& [size, side] : {std::pair{"small_", 26}, {"medium_", 40}, {"large_", 80}})
      all.push_back({"common/goods/" + (size + word), side, side, icon(word)});
  // Uses the same 36 by 56 box as large_X in the list above, so that the sign and these digits
  // line up.
  numbers(all, "common/number/large_", 36, 56, 49, Paint(Paint::linear, {{0.1, 0xFFFBE0}, {0.5, 0xFFD070}, {0.9, 0xD0762A}}));
  numbers(all, "common/number/small_", 14, 22, 18, down(0xFFFFFF, 0xE0D0A8));
  numbers(all, "common/number/g", 26, 38, 34, down(0xE8FFD0, 0x5AB848));
  numbers(all, "common/number/v", 18, 28, 25, Paint(Paint::linear, {{0.1, 0xFFFBE0}, {0.5, 0xFFD070}, {0.9, 0xD0762A}}));
  numbers(all, "common/card/num/num_", 16, 26, 21, down(0xFFFFFF, 0xFFD98A));
  return all;
}
