/*
 * Turns two independent scrollers, one across and one down, into the place and scale of a map on
 * the screen. setRoom() comes first, as it gives the limits and the view that place() works with.
 * A larger position moves the map left or up, which is why finger movement and corner() change
 * sign.
 */
#include "features/city/MapScroll.h"

#include <algorithm>
#include <cmath>

namespace {
constexpr float swing = 200;       // units a second
constexpr float stiffness = 1600;  // stage units beyond an edge that would double the map

struct Axis {
  // Order matters here: beyond is computed from inside, so inside has to be initialised first.
  float inside, beyond;
  explicit Axis(const Scroller& scroller)
      : inside(std::clamp(scroller.position(), 0.f, scroller.limit())), beyond(scroller.position() - inside) {}
  // What stays in its place while the map swells: the edge that it is pulled from, else the middle.
  float fixed(float view) const { return beyond < 0 ? 0 : beyond > 0 ? view : view / 2; }
};
}  // namespace

void MapScroll::setRoom(Point map, Point view) {
  view_ = view;
  across_.setLimit(map.x - view.x), down_.setLimit(map.y - view.y);
}

void MapScroll::centre() { across_.jumpTo(across_.limit() / 2); }

void MapScroll::bring(const Rect& box, const Rect& room) {
  const auto bring = [](Scroller& axis, float from, float to, float first, float last) {
    // Only a box that sticks out moves the axis, and then middle to middle: a box from 1100 to
    // 1300 in a room from 0 to 1000 adds 700.
    if (from < first || to > last) axis.moveTo(axis.position() + (from + to - first - last) / 2, 0.4);
  };
  bring(across_, box.x, box.right(), room.x, room.right());
  bring(down_, box.y, box.bottom(), room.y, room.bottom());
}

void MapScroll::follow(Point way) {
  if (across_.limit() > 0) across_.follow(-way.x);
  if (down_.limit() > 0) down_.follow(-way.y);
}

bool MapScroll::rushes() const { return std::hypot(across_.speed(), down_.speed()) > swing; }

Point MapScroll::corner() const { return {-Axis(across_).inside, -Axis(down_).inside}; }

void MapScroll::place(DisplayObject& map, float scale) const {
  const Axis x(across_), y(down_);
  const float swell = 1 + (std::abs(x.beyond) + std::abs(y.beyond)) / stiffness;
  const float fixedX = x.fixed(view_.x), fixedY = y.fixed(view_.y);
  map.setScale(scale * swell);
  // Scales about the fixed point. With a view of 1000, inside 500 and swell 1.1, x becomes 1000 -
  // 1500 * 1.1 = -650, and the right edge of the map, now 1650 wide, stays at 1000.
  map.moveTo(fixedX - (fixedX + x.inside) * swell, fixedY - (fixedY + y.inside) * swell);
}
