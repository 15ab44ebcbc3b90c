#pragma once
#include <optional>

#include "game/tables/Tasks.h"
#include "game/ui/GuideButtonManager.h"
#include "game/ui/UITools.h"

// The guide's arrow with a bubble of words. It swings upon or beside its control, follows it wherever that goes, and is gone
// while that can't be seen. Its words stand beside the arrow, where they hide least.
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
    int aside = 0;      // its words: behind the arrow, or to one side of it
  };
  void step();
  void follow();
  void place(const Rect& target);
  void chooseStand(const Rect& target);
  void lay(const Rect& target, const Stand& stand);
  float faults(const Rect& target, const GuideButtonManager::Others& others) const;

  Scale9Image& bubble_ = add(UITools::createScale9Image("common/task/icon_TaskBubble", {.w = 140, .h = 60}));
  GameText& text_ = add(UITools::createTxt("", {}, Style::body.middle().in(0x33240D).level()));
  Image& arrow_ = add(UITools::createImage("common/task/icon_TaskArrow"));
  const TaskActionRow* action_ = nullptr;
  Point size_;        // of the words
  Point home_, way_;  // the arrow's middle when it doesn't swing, and where it points
  Stand stand_;
  std::optional<Rect> placed_;   // its control a frame ago
  int stillFrames_ = 0;          // since that has moved
  float swing_ = 0, speed_ = 1;  // along its way, from home
};
