#pragma once
#include "game/ui/Scroller.h"
#include "runtime/display/DisplayObject.h"

// A map larger than the screen, under a finger. There is nothing beyond its edges to show: pulled further, it swells a little.
class MapScroll {
 public:
  void setRoom(Point map, Point view);
  void centre();  // across; how far down it was stays

  void bring(const Rect& box, const Rect& room);  // what stands there now on the screen, into its free part

  void hold() { across_.hold(), down_.hold(); }
  void follow(Point way);
  void release() { across_.release(), down_.release(); }
  bool rushes() const;  // still in the swing that a finger gave it
  void step(Seconds passed) { across_.step(passed), down_.step(passed); }

  Point corner() const;                               // of the map on the screen, within its edges
  void place(DisplayObject& map, float scale) const;  // scale: its own

 private:
  Scroller across_, down_;
  Point view_;
};
