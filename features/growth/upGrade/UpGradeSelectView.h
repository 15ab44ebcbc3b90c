/*
 * Lays out the window in which heroes are marked for devouring: a scrolling list, a bar below it
 * and a button to confirm. The tick bar belongs to the class and not to the layout, as it is built
 * upon the finished list.
 */
#pragma once
#include "features/growth/Fodder.h"
#include "game/list/TickBar.h"
#include "game/window/BaseWindow.h"

struct UpGradeSelectViewUi {
  Sprite& at;
  ScrollScreen& heroes = at.add(UITools::createList<FodderItem>({.x = 53, .y = 66, .w = 850, .h = 494},
                                                                {.layout = ScrollType::ROWS, .gap = {40, 10}, .none = noFodder}));
  Scale9Image& bar = at.add(UITools::createScale9Image("common/window/resources_bg", {.x = 18, .y = 568, .w = 920, .h = 58}));
  BitmapButton& confirm = at.add(UITools::createBitmapButton("heroUpGradeSelect/confirmBtn", {.x = 776, .y = 571}));
};

// The player marks who is to be devoured, one by one or by quality.
class UpGradeSelectView : public BaseWindow {
 public:
  UpGradeSelectView();
  const char* kind() const override { return "UpGradeSelectView"; }

 protected:
  void open() override;

 private:
  void confirm();
  // Has to stay above ticks_, which the constructor builds from ui_.heroes.
  UpGradeSelectViewUi ui_{content()};
  TickBar& ticks_;
};
