#pragma once
#include "runtime/core/Action.h"
#include "runtime/display/DisplayObject.h"

// Moves a map under the finger, or by the wheel. One larger than its room always covers it, a smaller one stays within. A finger
// that has moved the map taps nothing on it.
class MapDragGestures : public Object {
 public:
  MapDragGestures(DisplayObject& map, Point size, const Rect& room);  // size: without the map's scale

  Action<> onMove, onEnd;
  void hold();  // back into its room, after others have moved or scaled it

 private:
  void onTouch(Touch& touch);

  WeakRef<DisplayObject> map_;
  Point size_;
  Rect room_;
  Point began_;
};
