#pragma once
#include <optional>

#include "runtime/display/DisplayObject.h"
#include "runtime/motion/Curve.h"
#include "runtime/motion/Tween.h"

// Moves, scales, turns, fades or sizes an object.
class ObjectMotion : public Motion {
 public:
  ObjectMotion(DisplayObject& target, double length, const Tween::Goal& goal);
  void turnRound();  // puts the object at the goal, to come back to where it is

  bool alive() const override { return static_cast<bool>(target_); }
  bool concerns(const Object& object) const override { return target_.get() == &object; }
  bool handOver(const Motion& heir, const DisplayObject& target, unsigned properties) override;
  void reset() override;

 protected:
  void begin() override;
  void show(double at) override;

 private:
  struct Track {
    unsigned property;
    double from, to;
    unsigned bit() const { return 1u << property; }
  };
  WeakRef<DisplayObject> target_;
  std::vector<Track> tracks_;
  std::vector<Point> through_;
  std::optional<Curve> curve_;
  unsigned mine_ = 0;  // the properties that no later motion has taken over
};
