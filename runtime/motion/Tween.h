#pragma once
#include <initializer_list>
#include <optional>
#include <vector>

#include "runtime/core/Geometry.h"
#include "runtime/motion/Motion.h"

// A motion that runs by itself until it has ended; keep the Tween only to stop, end or repeat it. It holds weakly what it moves
// and whom it calls: an object that dies takes its tweens along. Any call may start, stop and restart any tween.
//   Tween::to(card, 0.15, {.scale = 0.8, .alpha = 1}).ease(Ease::outBack).delay(0.1).onComplete({this, &Panel::done});
//   pulse_ = Tween::sequence({Tween::to(icon, 0.15, {.scale = 1.3}), Tween::to(icon, 0.15, {.scale = 1})}).stop();
//   pulse_.restart();
class Tween {
 public:
  struct Goal {  // any of them, in this order
    std::optional<float> x, y, scale, scaleX, scaleY, rotation, alpha, width, height;
    std::vector<Point> through = {};  // places to pass in a smooth curve, the last of them the end
  };

  Tween() = default;
  // From where it stands when its delay is over. What an earlier tween moves as well is taken over from it; one that has nothing
  // left to move stops.
  static Tween to(DisplayObject& object, Seconds time, const Goal& goal);
  // Put there at once, it comes back to where it stood.
  static Tween from(DisplayObject& object, Seconds time, const Goal& start);
  static Tween number(double from, double to, Seconds time, Callback<double> set);
  // One after the other, or all at once. From then on the group alone starts and stops them.
  static Tween sequence(std::initializer_list<Tween> parts);
  static Tween together(std::initializer_list<Tween> parts);
  static void stopAll(const Object& object);  // whatever moves or calls it

  Tween& ease(Easing easing);  // outQuad unless told; the parts of a group have their own
  Tween& delay(Seconds time);
  Tween& repeat(int more = -1);  // without end unless told
  Tween& yoyo();                 // every second pass runs back
  Tween& onUpdate(Callback<> call);
  Tween& onComplete(Callback<> call);

  Tween& stop();  // where it is, without its last call
  Tween& restart();
  void complete();  // at once: the end values, and the last call
  bool running() const { return motion_ && motion_->running(); }
  bool operator==(const Tween&) const = default;

 private:
  friend Tween after(Seconds time, Callback<> call);
  explicit Tween(Ref<Motion> motion);
  template <class Place> static Tween group(std::initializer_list<Tween> parts, Place place);
  Ref<Motion> motion_;
};

Tween after(Seconds time, Callback<> call);
