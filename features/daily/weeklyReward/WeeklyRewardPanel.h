#pragma once
#include "features/daily/weeklyReward/WeeklyReward.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/list/ClaimItem.h"
#include "game/list/RewardRow.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

class WeeklyRewardRender : public ClaimItem {  // data: WeeklyRewardVo
 public:
  static constexpr Point size{741, 104};
  WeeklyRewardRender()
      : ClaimItem(size, {.ready = "weeklyReward/btn_getable",
                         .far = "weeklyReward/btn_ungetable",
                         .taken = "weeklyReward/imge_get",
                         .ground = "weeklyReward/item_bg"}) {}

 protected:
  void update() override;
  void clean() override { rewards_.clear(); }
  void claim(BitmapButton& button) override { WeeklyRewardFacade::claim(data<WeeklyRewardVo>(), &button); }

 private:
  Image& plate_ = add(UITools::createImage("weeklyReward/day_bg", {.x = 8, .y = 8}));
  Image& day_ = add(UITools::createImage("", {.x = 8, .y = 8}));
  RewardRow& rewards_ =
      add(UITools::createRewards({.x = 112, .y = 10, .w = 470}, {.side = 84, .gap = 9, .named = false, .middle = false}));
};

struct WeeklyRewardPanelUi {
  Sprite& at;
  GameText& caption = at.add(UITools::createTxt("连续登录可获得以下豪华奖励：", {.x = 24, .y = 62, .w = 500, .h = 32},
                                                Style::body.in(ColorUtils::GOLD)));
  ScrollScreen& days = at.add(UITools::createList<WeeklyRewardRender>({.x = 17, .y = 98, .w = 741, .h = 322}, {.gap = 3}));
  Image& banner = at.add(UITools::createImage("weeklyReward/bottom_banner", {.x = 17, .y = 428}));
  BitmapButton& excellentButton = at.add(UITools::createBitmapButton("weeklyReward/btn_hero", {.x = 182, .y = 516}));
  BitmapButton& legendButton = at.add(UITools::createBitmapButton("weeklyReward/btn_hero", {.x = 588, .y = 516}));
};

// What the first seven days bring: six rewards, and then two draws of heroes.
class WeeklyRewardPanel : public BaseWindow {
 public:
  WeeklyRewardPanel();

 protected:
  void open() override;
  void clear() override;

 private:
  void showData();
  WeeklyRewardPanelUi ui_{content()};
  Ref<ParticleEffectNew> glow_;
};
