#pragma once
#include "game/card/GoodsHead.h"
#include "game/ui/ScrollScreen.h"

// The cells of reward lists: rewards.setDataSource(mail.attachments).
struct CommonRewardItem : ListRender {
  static constexpr Point size{100, 120};
  GoodsHead& head = add(UITools::createHead({}, {.openTips = true}));
  void update() override {
    const auto* wide = dataSource().as<WideRewardTuple>();
    head.setReward(wide ? *wide : data<RewardTuple>());
  }
  void clean() override { head.cleanHead(); }
};

// The cells of lists of hero cards and equipment.
struct CommonItemGrid : ListRender {
  static constexpr Point size{110, 110};
  GoodsHead& head = add(UITools::createHead({}, {.showName = true, .showLev = true, .openTips = true}));
  void update() override { head.setItemVo(data<Ref<GoodsItemVo>>()); }
  void clean() override { head.cleanHead(); }
};
