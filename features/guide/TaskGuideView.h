#pragma once
#include "game/tables/Tasks.h"
#include "game/ui/UITools.h"

// The guide's arrow with a bubble of words. It swings beside its control, follows it wherever that goes, and is gone while that
// can't be seen. Touches pass through.
class TaskGuideView : public Sprite {
 public:
  TaskGuideView();
  void open(const TaskActionRow& action);
  void close();
  std::optional<Point> target() const;  // where it points on the stage, while it can be seen
  const char* kind() const override { return "TaskGuideView"; }

 private:
  enum Direction { LEFT = 1, RIGHT, UP, DOWN };  // arraw_type
  void step();
  void follow();
  void place(const Rect& target);
  void layBubble(Point corner);

  Scale9Image& bubble_ = add(UITools::createScale9Image("common/task/icon_TaskBubble", {.w = 140, .h = 60}));
  GameText& text_ = add(UITools::createTxt("", {}, Style::body.middle().in(0x33240D)));
  Image& arrow_ = add(UITools::createImage("common/task/icon_TaskArrow"));
  const TaskActionRow* action_ = nullptr;
  Point home_, tip_, way_;
  float swing_ = 0, speed_ = 1;  // along its way, from home
};
