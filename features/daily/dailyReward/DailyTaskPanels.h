#pragma once
#include "features/daily/dailyReward/DailyReward.h"
#include "game/card/HeadImage.h"
#include "game/card/StarRow.h"
#include "game/list/RewardRow.h"
#include "game/ui/ProgressBar.h"
#include "game/ui/ToggleButton.h"
#include "game/window/BaseWindow.h"

// What both affair windows show; each has the pictures of its own atlas.
struct DailyTaskUi {
  static constexpr float text = 326, wide = 530;  // where the words begin, beside whoever speaks
  Sprite& at;
  std::string atlas;
  Image& ground = at.add(UITools::createImage(atlas + "/desk", {.x = 14, .y = 58}));
  GameText& name = at.add(UITools::createTxt("", {.x = text, .y = 74, .w = 320, .h = 40}, Style::title.sized(27)));
  StarRow& stars =
      at.add(UITools::createStars(atlas + "/star", atlas + "/star_bg", {text + 354, 76}, {.places = 5, .pitch = 34}));
  GameText& content = at.add(UITools::createAutoTxt("", {.x = text, .y = 122, .w = wide, .h = 84}, Style::body));
  ProgressBar& bar = at.add(UITools::createBar({.x = text, .y = 222, .w = 180}));
  GameText& reward =
      at.add(UITools::createTxt("奖励：", {.x = text, .y = 368, .w = 80, .h = 30}, Style::body.in(ColorUtils::GOLD)));
  RewardRow& rewards = at.add(UITools::createRewards({.x = text + 76, .y = 338, .w = wide - 76},
                                                     {.side = 88, .gap = 14, .named = false, .middle = false}));
  BitmapButton& ignore = at.add(UITools::createBitmapButton(atlas + "/btn_ignore", {.x = text, .y = 462}));
};

// An affair in hand. Closing the window leaves it there.
class DailyTaskPanel : public BaseWindow {
 protected:
  explicit DailyTaskPanel(const std::string& atlas);
  void open() override;
  void clear() override { ui_.rewards.clear(); }
  virtual void show(const DailyRewardConfig& task) = 0;

  DailyTaskUi ui_;

 private:
  void update(const DailyTaskVo& task);
  void heard();
  void ignore();
};

class DailyRewardTaskPanel : public DailyTaskPanel {
 public:
  DailyRewardTaskPanel();

 protected:
  void show(const DailyRewardConfig& task) override { goto_ = toNumber(task.gotoWindow); }

 private:
  Image& woman_ = content().add(UITools::createImage("common/task/woman", {.x = 40, .y = 112}));
  BitmapButton& go_ = content().add(UITools::createBitmapButton("dailyRewardTask/btn_go", {.x = 560, .y = 462}));
  int goto_ = 0;
};

class DailyRewardQuestionPanel : public DailyTaskPanel {
 public:
  DailyRewardQuestionPanel();

 protected:
  void show(const DailyRewardConfig& task) override;
  void clear() override;

 private:
  Ref<ToggleButton> box(float y);

  HeadImage& speaker_ = content().add(make<HeadImage>());
  BitmapButton& answer_ = content().add(UITools::createBitmapButton("dailyRewardQuestion/btn_answer", {.x = 560, .y = 462}));
  ToggleButton &first_ = content().add(box(0)), &second_ = content().add(box(1));
  Ref<TogglePool> choice_;
  Ref<Sprite> lines_ = make<Sprite>();
};
