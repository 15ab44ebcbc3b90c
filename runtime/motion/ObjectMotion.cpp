/*
 * Moves an object's properties from the values they have when the motion begins to those of the
 * goal. The constructor makes one track for each value given, begin() reads the starting values
 * and builds the curve, and show() writes what lies between. A bit mask says which properties are
 * still this motion's to write; begin() claims them from other motions, and handOver() gives them
 * up to later ones.
 */
#include "runtime/motion/ObjectMotion.h"

namespace {
struct Property {
  float (DisplayObject::*get)() const;
  void (DisplayObject::*set)(float);
};
// A track's number is an index here and also its bit in the masks, so the order must match
// `values` in the constructor and xBit and yBit below.
constexpr Property properties[] = {
    {&DisplayObject::x, &DisplayObject::setX},
    {&DisplayObject::y, &DisplayObject::setY},
    {&DisplayObject::scaleX, &DisplayObject::setScaleX},
    {&DisplayObject::scaleY, &DisplayObject::setScaleY},
    {&DisplayObject::rotation, &DisplayObject::setRotation},
    {&DisplayObject::alpha, &DisplayObject::setAlpha},
    {&DisplayObject::width, &DisplayObject::setWidth},
    {&DisplayObject::height, &DisplayObject::setHeight},
};
constexpr unsigned xBit = 1, yBit = 2;
}  // namespace

ObjectMotion::ObjectMotion(DisplayObject& target, double length, const Tween::Goal& goal)
    : Motion(length), target_(target), through_(goal.through) {
  // The single scales go before the common one: scale 2 with scaleX 1 gives 1 across and 2 down.
  const std::optional<float> values[] = {goal.x,
                                         goal.y,
                                         goal.scaleX ? goal.scaleX : goal.scale,
                                         goal.scaleY ? goal.scaleY : goal.scale,
                                         goal.rotation,
                                         goal.alpha,
                                         goal.width,
                                         goal.height};
  for (unsigned i = 0; i < std::size(values); ++i) {
    if (values[i]) tracks_.push_back({i, 0, *values[i]});
  }
}

// Swaps goal and present value: an object at x 10 with a goal of 50 jumps to 50, and 10 becomes
// the goal. It must run before begin(), which reads the 50 as the start.
void ObjectMotion::turnRound() {
  DisplayObject& target = *target_.get();
  for (Track& track : tracks_) {
    const Property& property = properties[track.property];
    const float home = (target.*property.get)();
    (target.*property.set)(static_cast<float>(track.to));
    track.to = home;
  }
}

void ObjectMotion::reset() {
  Motion::reset();
  // A restart claims everything again, even what was handed over during the last run.
  mine_ = through_.empty() ? 0 : xBit | yBit;
  for (const Track& track : tracks_) mine_ |= track.bit();
}

bool ObjectMotion::handOver(const Motion& heir, const DisplayObject& target, unsigned properties) {
  // A motion that hasn't begun keeps its claim, as it will take the properties over itself when it
  // begins.
  if (this == &heir || target_.get() != &target || !begun() || done()) return true;
  mine_ &= ~properties;
  return mine_;
}

void ObjectMotion::begin() {
  DisplayObject& target = *target_.get();
  takeOver(target, mine_);
  for (Track& track : tracks_) track.from = (target.*properties[track.property].get)();
  if (through_.empty()) return;
  std::vector<Point> way{{target.x(), target.y()}};
  way.insert(way.end(), through_.begin(), through_.end());
  curve_.emplace(way);
}

void ObjectMotion::show(double at) {
  // The strong reference keeps the object alive while its setters run.
  const Ref<DisplayObject> target = target_.lock();
  const double gone = share(at);
  for (const Track& track : tracks_) {
    if (mine_ & track.bit()) (*target.*properties[track.property].set)(static_cast<float>(std::lerp(track.from, track.to, gone)));
  }
  if (!curve_) return;
  // Written after the tracks, so the curve wins where the goal also names x or y.
  const Point place = curve_->at(gone);
  if (mine_ & xBit) target->setX(place.x);
  if (mine_ & yBit) target->setY(place.y);
}
