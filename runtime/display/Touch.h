#pragma once
#include "runtime/core/Geometry.h"
#include "runtime/core/Ref.h"
#include "runtime/core/Time.h"

class DisplayObject;

// One report of one finger; the mouse is a finger too, and its wheel moves what lies under it.
struct Touch {
  enum Phase : uint8_t { Began, Moved, Ended, Hover, Wheel };
  static constexpr float tapReach = 8;  // a finger that stays within it taps
  int finger = 0;
  Phase phase = Hover;
  Point at, before;               // in stage units
  Milliseconds time;              // when the finger did it: after a busy frame that is heard of late
  Ref<DisplayObject> target;      // what the finger went down on
  Ref<DisplayObject> liftedFrom;  // when it ends: another thing if the finger has slid away or something has come between

  void stop() { stopped = true; }  // who is further up does not hear of it
  void drag() { dragged = true; }  // it moves something: nobody takes it for a tap
  bool endsOn(const DisplayObject& object) const;
  Point in(const DisplayObject& space) const;
  Point beforeIn(const DisplayObject& space) const;

  bool stopped = false, dragged = false;
};
