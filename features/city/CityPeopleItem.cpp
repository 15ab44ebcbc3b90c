/*
 * Moves a figure between the two ends of its street and foretells its place. walk brings at_
 * towards target_ and turns at the end; placeIn works out the path ahead without moving him.
 */
#include "features/city/CityPeopleItem.h"

#include "game/ui/UITools.h"

namespace {
constexpr float pace = 30;  // map units a second
constexpr int paces = 6;    // pictures for each direction: to the upper left, lower left, upper right and lower right
constexpr Milliseconds stride = 130;
}  // namespace

CityPeopleItem::CityPeopleItem(int kind, const BuildMoveRow& street) : street_(street) {
  setSource(UITools::getTextures("common/cityElement/element_build" + std::to_string(kind)));
  setTouchable(false);
  at_ = street.start();
  turn(street.target());
}

void CityPeopleItem::turn(Point target) {
  target_ = target;
  // Right adds 2 and down adds 1: a target to the lower right gives 3, so frames 19 to 24.
  const int direction = (target.x > at_.x ? 2 : 0) + (target.y > at_.y ? 1 : 0);
  play({.startFrame = direction * paces + 1, .endFrame = (direction + 1) * paces, .delay = stride});
  moveTo(at_.x, at_.y);
}

Point CityPeopleItem::placeIn(Seconds time) const {
  const Point ends[] = {target_, target_ == street_.target() ? street_.start() : street_.target()};
  const Point street = ends[1] - ends[0], left = target_ - at_;
  const float length = std::hypot(street.x, street.y);
  if (length <= 0) return at_;
  const float way = pace * static_cast<float>(time.count) - std::hypot(left.x, left.y),
              passed = std::fmod(std::abs(way), 2 * length);
  // On a street of 100 with 40 left, 5 seconds make 150, so way is 110: he has turned twice and is
  // 90 from the first end.
  const float off = way < 0 ? -way : std::min(passed, 2 * length - passed);  // from the end that he walks to now
  return ends[0] + street * (off / length);
}

void CityPeopleItem::walk(Milliseconds passed) {
  step(passed);
  const Point way = target_ - at_;
  const float left = std::hypot(way.x, way.y), now = pace * static_cast<float>(Seconds(passed).count);
  if (now < left) {
    at_ = at_ + way * (now / left);
    return moveTo(at_.x, at_.y);
  }
  // What is left of the step is dropped, so at_ lies exactly on the end.
  at_ = target_;
  turn(target_ == street_.target() ? street_.start() : street_.target());
}
