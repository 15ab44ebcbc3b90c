#pragma once
#include "runtime/core/Geometry.h"
#include "runtime/core/Ref.h"

class DisplayObject;

// One report of one finger; the mouse is a finger too.
struct Touch {
  enum Phase : uint8_t { Began, Moved, Ended, Hover };
  int finger = 0;
  Phase phase = Hover;
  Point at, before;  // in stage units
  Ref<DisplayObject> target;

  void stop() { stopped = true; }  // who is further up does not hear of it
  Point in(const DisplayObject& space) const;
  Point beforeIn(const DisplayObject& space) const;

  bool stopped = false;
};
