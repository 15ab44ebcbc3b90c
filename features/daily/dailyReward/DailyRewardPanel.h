#pragma once
#include "features/daily/dailyReward/DailyReward.h"
#include "game/card/StarRow.h"
#include "game/list/RewardRow.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

struct DailyRewardScrollItemUi {
  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_1", {.w = 920, .h = 92}));
  GameText& name = at.add(UITools::createTxt("", {.x = 20, .y = 10, .w = 320, .h = 36}, Style::name));
  GameText& simply = at.add(UITools::createTxt("", {.x = 20, .y = 52, .w = 340, .h = 28}, Style::note.in(ColorUtils::GREY)));
  StarRow& stars = at.add(UITools::createStars("dailyReward/star", "dailyReward/star_bg", {366, 30}, {.places = 5, .pitch = 32}));
  RewardRow& rewards = at.add(UITools::createRewards({.x = 540, .y = 11, .w = 230}, {.side = 70, .named = false}));
  BitmapButton& accept = at.add(UITools::createBitmapButton("dailyReward/btn_accept", {.x = 778, .y = 21}));
};

class DailyRewardScrollItem : public ListRender {  // data: DailyTaskVo
 public:
  static constexpr Point size{920, 92};
  DailyRewardScrollItem();

 protected:
  void update() override;
  void clean() override { ui_.rewards.clear(); }

 private:
  DailyRewardScrollItemUi ui_{*this};
};

struct DailyRewardPanelUi {
  static constexpr LabelStyle caption = Style::body.middle().in(ColorUtils::GOLD);
  Sprite& at;
  Image& captions = at.add(UITools::createImage("dailyReward/captions", {.x = 18, .y = 62}));
  GameText& task = at.add(UITools::createTxt("任务", {.x = 38, .y = 68, .w = 320, .h = 30}, Style::body.in(ColorUtils::GOLD)));
  GameText& star = at.add(UITools::createTxt("星级", {.x = 384, .y = 68, .w = 160, .h = 30}, caption));
  GameText& reward = at.add(UITools::createTxt("奖励", {.x = 558, .y = 68, .w = 230, .h = 30}, caption));
  GameText& action = at.add(UITools::createTxt("操作", {.x = 796, .y = 68, .w = 124, .h = 30}, caption));
  ScrollScreen& list = at.add(UITools::createList<DailyRewardScrollItem>({.x = 18, .y = 100, .w = 920, .h = 412},
                                                                         {.gap = 5, .none = "暂无事务，请主公稍后再来"}));
  Image& desk = at.add(UITools::createImage("dailyReward/desk", {.x = 18, .y = 520}));
  GameText& done = at.add(UITools::createAutoTxt("", {.x = 40, .y = 552, .w = 240, .h = 36}, Style::name));
  GameText& cooldown = at.add(UITools::createTxt("", {.x = 470, .y = 552, .w = 290, .h = 36}, Style::name.end()));
  BitmapButton& speed = at.add(UITools::createBitmapButton("dailyReward/speedIcon", {.x = 780, .y = 542}));
};

// The affairs to choose from.
class DailyRewardPanel : public BaseWindow {
 public:
  DailyRewardPanel();
  static void offerSpeedUp();

 protected:
  void open() override { update(); }

 private:
  void update();
  void showCount();
  void showCooldown();
  DailyRewardPanelUi ui_{content()};
};
