#pragma once
#include "game/card/GoodsHead.h"
#include "game/protocol/BattleEnd.h"
#include "game/ui/ScrollScreen.h"

// A hero or a thing with its level.
class CommonItemGrid : public ListRender {  // data: Ref<GoodsItemVo>
 public:
  static constexpr Point size{110, 110};

 protected:
  void update() override { head_.setItemVo(data<Ref<GoodsItemVo>>()); }
  void clean() override { head_.cleanHead(); }

 private:
  GoodsHead& head_ = add(UITools::createHead({.x = 9, .w = 92}, {.showName = true, .showLev = true, .openTips = true}));
};

// Whom an attacker has led, in the report of his fight.
class ReportUnits : public Sprite {
 public:
  explicit ReportUnits(float width);
  void show(const std::vector<U10546AtkUnits>& units);

 private:
  ScrollScreen& list_;
};
