#pragma once
#include "features/task/Task.h"
#include "game/list/RewardRow.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TanIcon.h"

struct TaskTabItem : ListRender {  // data: TaskVo
  static constexpr Point size{209, 75};
  TaskTabItem() { showEffect = true; }
  void update() override;

 private:
  Image& face_ = add(UITools::createImage("task/btn_noneChoose"));
  GameText& title_ = add(UITools::createTxt("", {.x = 8, .w = 193, .h = 74}, Style::name.middle().level()));
  const Ref<TanIcon> badge_ = make<TanIcon>(160.f, 10.f);
};

struct TaskTabPanelUi {
  static constexpr float width = 215, height = 562;
  Sprite& at;
  Scale9Image& leftPanel_bg = at.add(UITools::createScale9Image("task/leftPanel_bg", {.w = width, .h = height}));
  Image& tattoo = at.add(UITools::createImage("common/window/tattoo_bg", {.x = 3, .y = height - 212, .w = 209, .h = 209}));
  Image& mainLabel = at.add(UITools::createImage("task/task_mainlabel", {.x = 3, .y = 4}));
  ScrollScreen& mains = at.add(UITools::createList<TaskTabItem>({.x = 3, .y = 43, .w = 209, .h = 75}, {.stillIfFits = true}));
  Sprite& day = at.add(make<Sprite>());
  Image& dayLabel = day.add(UITools::createImage("task/task_daylabel", {.x = 3}));
  ScrollScreen& days = day.add(UITools::createList<TaskTabItem>({.x = 3, .y = 39, .w = 209, .h = 385}, {.stillIfFits = true}));
};

class TaskTabPanel : public Sprite {
 public:
  TaskTabPanel();
  void update();
  void setSelected();
  void scrollToChosen();
  Action<int> onChoose;

 private:
  TaskTabPanelUi ui_{*this};
};

struct TaskContentPanelUi {
  static constexpr float width = 708, height = 562;
  Sprite& at;
  Scale9Image& ground = at.add(UITools::createScale9Image("common/window/item_frame_4", {.w = width, .h = height}));
  Image& title_bg = at.add(UITools::createImage("task/title_bg", {.x = 4, .y = 4}));
  GameText& title = at.add(
      UITools::createTxt("", {.x = 150, .y = 4, .w = width - 300, .h = 44}, Style::name.middle().level().in(ColorUtils::YELLOW)));
  GameText& progress = at.add(UITools::createTxt("", {.x = width - 224, .y = 4, .w = 210, .h = 44}, Style::body.end().level()));
  Image& icon_bg = at.add(UITools::createImage("task/icon_bg", {.x = 24, .y = 64}));
  Image& icon = at.add(make<Image>());
  GameText& desc = at.add(UITools::createAutoTxt("", {.x = 236, .y = 78, .w = 450}, Style::name, Grow::Down));
  GameText& action = at.add(UITools::createAutoTxt("", {.x = 236, .y = 214, .w = 450, .h = 34}, Style::name.end()));
  Image& line = at.add(UITools::createImage("common/window/line_2", {.x = 24, .y = 272, .w = width - 48}));
  Scale9Image& box = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 24, .y = 300, .w = width - 48, .h = 150}));
  Image& reward_arrow = at.add(UITools::createImage("task/reward_arrow", {.x = 274, .y = 282}));
  RewardRow& rewards = at.add(UITools::createRewards({.x = 59, .y = 322, .w = 590}, {.side = 96, .gap = 24}));
  BitmapButton& taskBtn = at.add(UITools::createBitmapButton("task/getReward_btn", {.x = 254, .y = 474}));
};

class TaskContentPanel : public Sprite {
 public:
  TaskContentPanel();
  void update(const TaskVo* task);

 private:
  void showIcon(const std::string& name);
  void press() const;
  TaskContentPanelUi ui_{*this};
  std::optional<TaskVo> task_;
};
