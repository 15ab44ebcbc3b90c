#pragma once
#include <optional>

#include "game/tables/Tasks.h"
#include "game/ui/UITools.h"

// The guide's arrow with a bubble of words. It swings upon or beside its control, follows it wherever that goes, and is gone
// while that can't be seen. Touches pass through, and so it keeps off other buttons, and off what there is to read.
class TaskGuideView : public Sprite {
 public:
  TaskGuideView();
  void open(const TaskActionRow& action);
  void close();
  std::optional<Point> target() const;  // where it points on the stage, while it can be seen
  const char* kind() const override { return "TaskGuideView"; }

 private:
  struct Stand {
    int direction = 1;  // an arrow_type
    bool deep = false;  // its tip in the middle of the control, not at its edge
    int aside = 0;      // the words: behind the arrow, or to one side of it (-1, 1)
  };
  void step();
  void follow();
  void place(const Rect& target);
  void chooseStand(const Rect& target);
  void lay(const Rect& target, const Stand& stand);
  float faults(const Rect& target, const Stand& stand, const std::vector<Rect>& texts) const;  // as it lies; 0 is perfect
  Rect arrowBox() const;                                                                       // with its swing
  Rect words() const;

  Scale9Image& bubble_ = add(UITools::createScale9Image("common/task/icon_TaskBubble", {.w = 140, .h = 60}));
  GameText& text_ = add(UITools::createTxt("", {}, Style::body.middle().in(0x33240D).level()));
  Image& arrow_ = add(UITools::createImage("common/task/icon_TaskArrow"));
  const TaskActionRow* action_ = nullptr;
  Point home_, way_;  // the arrow's middle when it doesn't swing, and where it points
  Stand stand_;
  float faults_ = 0;             // when it was chosen
  std::optional<Rect> placed_;   // its control a frame ago
  int looks_ = 0;                // frames until it looks again what lies around
  float swing_ = 0, speed_ = 1;  // along its way, from home
};
