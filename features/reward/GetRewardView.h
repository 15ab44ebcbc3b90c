#pragma once
#include "features/reward/GetReward.h"
#include "game/list/RewardRow.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

struct GetRewardViewUi {
  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_5", {.x = 10, .y = 60, .w = 400, .h = 260}));
  GameText& contentText = at.add(UITools::createTxt("", {.x = 10, .y = 70, .w = 400, .h = 42}, Style::name.middle().sized(35)));
  RewardRow& rewards = at.add(UITools::createRewards({.x = 18, .y = 118, .w = 384}));
  BitmapButton& getBtn = at.add(UITools::createBitmapButton("getReward/btn_reward", {.x = 135, .y = 257}));
};

class GetRewardView : public BaseWindow {
 public:
  GetRewardView();

 protected:
  void open() override;
  void close() override;

 private:
  void claim();
  GetRewardViewUi ui_{content()};
};
