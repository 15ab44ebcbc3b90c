#include "game/ui/MapDragGestures.h"

namespace {
// Where a map's edge may be at most: a long one covers the room, a short one lies in it.
float held(float edge, float length, float start, float room) {
  const float other = start + room - length;
  return std::clamp(edge, std::min(start, other), std::max(start, other));
}
}  // namespace

MapDragGestures::MapDragGestures(DisplayObject& map, Point size, const Rect& room) : map_(map), size_(size), room_(room) {
  map.touched().add({this, &MapDragGestures::onTouch});
}

void MapDragGestures::hold() {
  DisplayObject& map = *map_.get();
  const Point pivot{map.pivotX() * map.scaleX(), map.pivotY() * map.scaleY()};
  map.moveTo(held(map.x() - pivot.x, size_.x * map.scaleX(), room_.x, room_.w) + pivot.x,
             held(map.y() - pivot.y, size_.y * map.scaleY(), room_.y, room_.h) + pivot.y);
}

void MapDragGestures::onTouch(Touch& touch) {
  if (touch.phase == Touch::Began) began_ = touch.at;
  if ((touch.phase == Touch::Moved || touch.phase == Touch::Wheel) && touch.at != touch.before) {
    DisplayObject& map = *map_.get();
    const Point way = touch.at - touch.before;
    map.moveTo(map.x() + way.x, map.y() + way.y);
    hold();
    onMove();
  }
  if (touch.phase != Touch::Ended) return;
  const Point way = touch.at - began_;
  if (std::hypot(way.x, way.y) >= Touch::tapReach) touch.drag();
  onEnd();
}
