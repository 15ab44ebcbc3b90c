#pragma once
#include <optional>

#include "game/tables/Tasks.h"
#include "game/ui/UITools.h"

// The guide's arrow with a bubble of words. It swings beside its control, follows it wherever that goes, and is gone while that
// can't be seen. Touches pass through, and so it keeps off all other buttons: rather it lies upon its own, or
// says nothing.
class TaskGuideView : public Sprite {
 public:
  TaskGuideView();
  void open(const TaskActionRow& action);
  void close();
  std::optional<Point> target() const;  // where it points on the stage, while it can be seen
  const char* kind() const override { return "TaskGuideView"; }

 private:
  enum Direction { LEFT = 1, RIGHT, UP, DOWN };  // arraw_type
  struct Side {
    int direction = LEFT;
    bool within = false;  // upon its control
    bool words = true;
    std::optional<float> apart = {};  // the arrow there, the words so far away
  };
  void step();
  void follow();
  void place(const Rect& target);
  Side freeSide(const Rect& target);
  void lay(const Rect& target, Side side);
  void layBubble(Point corner);
  Rect words() const;
  bool hides(const Rect& target) const;
  int othersUnder(Side side) const;

  Scale9Image& bubble_ = add(UITools::createScale9Image("common/task/icon_TaskBubble", {.w = 140, .h = 60}));
  GameText& text_ = add(UITools::createTxt("", {}, Style::body.middle().in(0x33240D).level()));
  Image& arrow_ = add(UITools::createImage("common/task/icon_TaskArrow"));
  const TaskActionRow* action_ = nullptr;
  Point home_, tip_, way_;
  Side side_;
  Rect placed_;                  // its control, when the side was chosen
  int looks_ = 0;                // frames until it looks again what lies around
  float swing_ = 0, speed_ = 1;  // along its way, from home
};
