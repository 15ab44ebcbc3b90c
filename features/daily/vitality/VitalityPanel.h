#pragma once
#include "features/daily/vitality/Vitality.h"
#include "game/ui/Countdown.h"
#include "game/ui/NumberLabel.h"
#include "game/ui/ProgressBar.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// A box on the bar of points, above the place where it opens. One that can be opened breathes.
class VitalityBox : public Sprite {
 public:
  explicit VitalityBox(const VitalityBoxVo& box, int points);
  const char* kind() const override { return "VitalityBox"; }

 protected:
  void removedFromStage() override { breath_.stop(); }

 private:
  static constexpr float side = 76;
  Tween breath_;
};

struct VitalityRenderUi {
  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_1", {.w = 900, .h = 72}));
  GameText& task = at.add(UITools::createAutoTxt("", {.x = 20, .y = 6, .w = 430, .h = 60}, Style::body.level().sized(18)));
  GameText& progress = at.add(UITools::createTxt("", {.x = 470, .y = 6, .w = 130, .h = 60}, Style::body.middle().level()));
  Countdown& time = at.add(UITools::createCountdown("{0}", {.x = 470, .y = 6, .w = 130, .h = 60}, Style::body.middle().level()));
  GameText& points =
      at.add(UITools::createTxt("", {.x = 610, .y = 6, .w = 120, .h = 60}, Style::name.middle().level().in(ColorUtils::GOLD)));
  BitmapButton& go = at.add(UITools::createBitmapButton("vitality/btn_goto", {.x = 756, .y = 12}));
  BitmapButton& get = at.add(UITools::createBitmapButton("vitality/btn_get", {.x = 756, .y = 12}));
  Image& done = at.add(UITools::createImage("vitality/inage_done", {.x = 756, .y = 5}));
};

class VitalityRender : public ListRender {  // data: VitalityTaskVo
 public:
  static constexpr Point size{900, 72};
  VitalityRender();

 protected:
  void update() override;

 private:
  void showFood(const VitalityTaskVo& food);
  void goThere() const;
  VitalityRenderUi ui_{*this};
};

struct VitalityPanelUi {
  static constexpr float bar = 185, barWidth = 745, barTop = 196;
  static constexpr LabelStyle caption = Style::body.middle().in(ColorUtils::GOLD);
  Sprite& at;
  Image& desk = at.add(UITools::createImage("vitality/desk", {.x = 16, .y = 60}));
  GameText& tip = at.add(UITools::createAutoTxt(
      "<font color='#ffc900'>提示：</font>活跃度会在每天<font color='#3feb23'>24:00时</font>清零，请及时领取当日活跃度奖励。",
      {.x = 190, .y = 66, .w = 740, .h = 26}, Style::note));
  Image& logo = at.add(UITools::createImage("vitality/logo_bg", {.x = 34, .y = 80}));
  NumberLabel& points =
      at.add(UITools::createNumber("common/number/large_", {.x = 99, .y = 107, .scale = 0.8f}, {.align = Align::Middle}));
  ProgressBar& process = at.add(UITools::createBar({.x = bar, .y = barTop, .w = barWidth}, {.speed = 600, .label = false}));
  GameText& task =
      at.add(UITools::createTxt("活跃目标", {.x = 48, .y = 234, .w = 430, .h = 30}, Style::body.in(ColorUtils::GOLD)));
  GameText& progress = at.add(UITools::createTxt("进度", {.x = 498, .y = 234, .w = 130, .h = 30}, caption));
  GameText& vitality = at.add(UITools::createTxt("活跃度", {.x = 638, .y = 234, .w = 120, .h = 30}, caption));
  ScrollScreen& tasks = at.add(UITools::createList<VitalityRender>({.x = 28, .y = 268, .w = 900, .h = 352}, {.gap = 10}));
};

// What earns activity points today, and the boxes that they open.
class VitalityPanel : public BaseWindow {
 public:
  VitalityPanel();

 protected:
  void open() override;

 private:
  void update();
  VitalityPanelUi ui_{content()};
  Sprite& boxes_ = content().add(make<Sprite>());
};
