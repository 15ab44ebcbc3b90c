#pragma once
#include "features/battle/controls/BattleActionView.h"
#include "features/battle/controls/BattleBottomView.h"
#include "features/battle/controls/BattleHpView.h"

// What lies over the field: both armies' strength, the switches, and the own heroes with their fury.
class BattleUiLayer : public Sprite {
 public:
  BattleUiLayer();
  void update();  // a battle opens
  void clear();
  const char* kind() const override { return "BattleUiLayer"; }

 private:
  void openLesson();

  BattleHpView& hpView_ = add(make<BattleHpView>());
  BattleBottomView& bottom_ = add(make<BattleBottomView>());
  BattleActionView& actionView_ = add(make<BattleActionView>());
};
