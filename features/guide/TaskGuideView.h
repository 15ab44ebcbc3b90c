#pragma once
#include <optional>

#include "game/tables/Tasks.h"
#include "game/ui/UITools.h"

// The guide's arrow with a bubble of words. It swings upon or beside its control, follows it wherever that goes, and is gone
// while that can't be seen. Its words lie on nothing that can be tapped while there is any other place, and better on
// nothing that there is to read.
class TaskGuideView : public Sprite {
 public:
  TaskGuideView();
  void open(const TaskActionRow& action);
  void close();
  std::optional<Point> target() const;  // where it points on the stage, while it can be seen
  bool hidesButtons() const;            // its words lie on something that can be tapped
  const char* kind() const override { return "TaskGuideView"; }

 private:
  struct Stand {
    int direction = 1;  // an arrow_type
    bool deep = false;  // its tip in the middle of the control, not at its edge
    Rect words = {};    // from the arrow's middle
    float strange = 0;  // how far from where one looks for them
  };
  void step();
  void follow();
  void place(const Rect& target);
  void chooseStand(const Rect& target);
  void look();  // at what lies around
  void lay(const Rect& target, const Stand& stand);
  std::vector<Stand> usualStands(int direction, bool deep) const;
  std::vector<Stand> anyPlaceFor(const Stand& stand) const;  // for its words
  float arrowFaults(const Stand& stand) const;               // as it lies; 0 is perfect
  float wordFaults(const Rect& target) const;
  float hidden(const std::vector<Rect>& others, const Rect& target) const;
  Rect arrowBox() const;  // with its swing
  Rect wordBox() const;

  Scale9Image& bubble_ = add(UITools::createScale9Image("common/task/icon_TaskBubble", {.w = 140, .h = 60}));
  GameText& text_ = add(UITools::createTxt("", {}, Style::body.middle().in(0x33240D).level()));
  Image& arrow_ = add(UITools::createImage("common/task/icon_TaskArrow"));
  const TaskActionRow* action_ = nullptr;
  Point size_;        // of the words
  Point home_, way_;  // the arrow's middle when it doesn't swing, and where it points
  Stand stand_;
  std::vector<Rect> others_, texts_;  // what can be tapped and read around it
  float faults_ = 0;                  // when it was chosen
  std::optional<Rect> placed_;        // its control a frame ago
  int looks_ = 0;                     // frames until it looks again what lies around
  float swing_ = 0, speed_ = 1;       // along its way, from home
};
