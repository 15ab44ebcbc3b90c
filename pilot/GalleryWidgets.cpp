/*
 * Shows the small widgets in six framed sections of one window. The constructor makes each section
 * and passes it to the function that fills it, so positions in those functions count from the
 * corner of the section. States that normally need a finger or a server are forced here, by a
 * touch that never ends, a grey filter or values out of range.
 */
#include "game/ui/ChooseButton.h"
#include "game/ui/NumberLabel.h"
#include "game/ui/ProgressBar.h"
#include "game/ui/RollNumEffect.h"
#include "game/ui/TanIcon.h"
#include "game/ui/ToggleButton.h"
#include "pilot/Gallery.h"

// The small widgets, each in all its states.
namespace {
// A framed part of the window with a heading; what is in it is placed from its corner.
Sprite& section(Sprite& at, std::string_view heading, const Box& box) {
  Sprite& frame = at.add(make<Sprite>());
  frame.moveTo(box.x, box.y);
  frame.add(UITools::createScale9Image("common/window/item_frame_5", {.w = box.w, .h = box.h}));
  // Centres a heading 190 wide: in a box of 916 it starts at x 363.
  frame.add(UITools::createImage("common/window/titleBg_1", {.x = (box.w - 190) / 2, .y = 6}));
  frame.add(UITools::createTxt(heading, {.y = 11, .w = box.w}, Style::note.middle()));
  return frame;
}

void caption(Sprite& at, std::string_view text, float x, float y, float w) {
  at.add(UITools::createTxt(text, {.x = x, .y = y, .w = w, .h = 22}, Style::note.middle().in(ColorUtils::GREY)));
}

// Sends the beginning of a touch and no end, so that the button stays as it looks under a finger.
void hold(DisplayObject& button) {
  Touch finger{.phase = Touch::Began, .target = Ref<DisplayObject>(&button)};
  button.touch(finger);
}

void buttons(Sprite& at) {
  const std::string_view states[] = {"平常", "按下", "不可用", "长文字", "图片", "图片 不可用"};
  // Captions and buttons share the step of 150, which puts the third of both at x 314. The buttons
  // have their places written out, so a new step has to be changed there as well.
  for (int i = 0; i < 6; ++i) caption(at, states[i], 14 + 150.f * i, 102, 140);
  at.add(UITools::createBitmapButton2("领 取", {.x = 14, .y = 48, .w = 140}));
  BitmapButton& pressed = at.add(UITools::createBitmapButton2("领 取", {.x = 164, .y = 48, .w = 140}));
  at.add(UITools::createBitmapButton2("已领取", {.x = 314, .y = 48, .w = 140})).setFilter(FilterTools::grayFilter());
  at.add(UITools::createBitmapButton2("一键领取全部奖励", {.x = 464, .y = 48, .w = 140}));
  at.add(UITools::createBitmapButton("common/btn/confirmBtn", {.x = 614, .y = 45}));
  at.add(UITools::createBitmapButton("common/btn/confirmBtn", {.x = 764, .y = 45})).setFilter(FilterTools::grayFilter());
  hold(pressed);
}

void toggles(Sprite& at) {
  at.add(UITools::createCheckBox({.x = 20, .y = 44}));
  at.add(UITools::createCheckBox({.x = 100, .y = 44})).showSelected(true);
  ToggleButton& grey = at.add(UITools::createCheckBox({.x = 180, .y = 44}));
  grey.showSelected(true);
  grey.setFilter(FilterTools::grayFilter());
  const std::string_view names[] = {"全部", "武将", "长长的名字"};
  // Only the middle one is selected, so both looks stand next to each other.
  for (int i = 0; i < 3; ++i) {
    at.add(UITools::createTextToggle(names[i], {.x = 14 + 104.f * i, .y = 116})).showSelected(i == 1);
  }
}

void bars(Sprite& at) {
  struct Row {
    const char* name;
    int value, max;
    ProgressBar::Options options;
  };
  // The edge cases are here on purpose: a value above its maximum, 150 of 100, and a maximum of
  // zero, where a share can't be worked out by dividing.
  const Row rows[] = {{"空", 0, 100, {}},
                      {"三成半", 35, 100, {}},
                      {"满", 100, 100, {}},
                      {"溢出", 150, 100, {}},
                      {"上限为零", 0, 0, {}},
                      {"从右边", 64, 100, {.fromRight = true}},
                      {"无数字", 64, 100, {.label = false}}};
  // The bars are 30 apart, from y 46 to 226. The sliding one below is placed by hand where an
  // eighth would come, at 256, so a new row in the table needs it moved.
  for (int i = 0; i < 7; ++i) {
    caption(at, rows[i].name, 10, 48 + 30.f * i, 80);
    at.add(UITools::createBar({.x = 96, .y = 46 + 30.f * i, .w = 206}, rows[i].options)).set(rows[i].value, rows[i].max);
  }
  caption(at, "滑动", 10, 258, 80);
  // This bar is put together from its own two pictures. The fill is 196 wide, which is the 206 of
  // the background less 5 on the left and 5 on the right.
  at.add(UITools::createBar(UITools::createScale9Image("common/window/bar_bg", {.w = 206}),
                            UITools::createScale9Image("common/window/bar", {.w = 196}), {.x = 96, .y = 256},
                            {.left = 5, .top = 6, .right = 5, .slides = true}))
      .set(64, 100);
}

void numbers(Sprite& at) {
  at.add(UITools::createNumber("common/number/large_", {.x = 16, .y = 54}, {.interval = -4})).setNumber(9207);
  at.add(UITools::createNumber("common/number/g", {.x = 206, .y = 44}, {.align = Align::Middle})).setNumber(305);
  // Two digits are asked for and the number has only one.
  at.add(UITools::createNumber("common/number/v", {.x = 312, .y = 50}, {.align = Align::End, .digits = 2})).setNumber(7);
  RollNumEffect& roll = at.add(make<RollNumEffect>(110, 30, "", Style::name.in(ColorUtils::YELLOW).brush()));
  roll.moveTo(168, 92);
  roll.play({.from = 0, .to = 88120, .time = 2000, .sign = "+"});
  at.add(make<TanIcon>(284.f, 88.f));
}

void inputs(Sprite& at) {
  // Adds the background first, so that it lies beneath the text, and returns the input, so that a
  // prompt or a mask can be set on it. The text is inset by 8 on both sides: 22 against 14, and
  // 202 against 218.
  const auto field = [&](float y, std::string_view text) -> TextInput& {
    at.add(UITools::createScale9Image("common/window/input_bg", {.x = 14, .y = y, .w = 218, .h = 40}));
    return at.add(UITools::createTxtInput(text, {.x = 22, .y = y, .w = 202, .h = 40}, Style::body));
  };
  field(46, "").setPrompt("请输入名字");
  field(92, "赵子龙一身是胆，七进七出长坂坡，谁人能挡");
  field(138, "secret").setMasked(true);
  at.add(UITools::createScale9Image("common/window/input_bg", {.x = 14, .y = 184, .w = 218, .h = 108}));
  const LabelStyle style = Style::body;
  // Keeps the same inset of 8 at the sides and 6 above and below: 96 high in a frame of 108.
  at.add(make<TextInput>(202, 96, "大江东去，浪淘尽，千古风流人物。故垒西边，人道是，三国周郎赤壁。", style, true))
      .moveTo(22, 190);
}

void choosers(Sprite& at) {
  at.add(UITools::createChooser({"接受任何申请", "需要同意", "拒绝所有"}, {.x = 30, .y = 46}));
  at.add(UITools::createNumberChooser({.x = 490, .y = 46})).setIndex(300);
}

class WidgetsWindow : public BaseWindow {
 public:
  WidgetsWindow() : BaseWindow({.close = true}) {
    setTitleText("控件");
    // The boxes are laid out by hand, 8 apart downwards and 12 sideways: this one ends at 188 and
    // the next row starts at 196. Making one taller means moving those beneath it.
    buttons(section(content(), "按钮", {.x = 20, .y = 62, .w = 916, .h = 126}));
    toggles(section(content(), "开关", {.x = 20, .y = 196, .w = 330, .h = 168}));
    numbers(section(content(), "数字", {.x = 20, .y = 372, .w = 330, .h = 130}));
    bars(section(content(), "进度条", {.x = 362, .y = 196, .w = 316, .h = 306}));
    inputs(section(content(), "输入", {.x = 690, .y = 196, .w = 246, .h = 306}));
    choosers(section(content(), "选择", {.x = 20, .y = 510, .w = 916, .h = 112}));
  }
};
}  // namespace

Ref<BaseWindow> Gallery::widgets() { return make<WidgetsWindow>(); }
