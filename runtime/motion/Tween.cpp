/*
 * Builds the kinds of motion that a Tween can hold and passes its calls on to them. Each factory
 * makes a motion, and the Tween constructor starts it at once on the shared clock. A group takes
 * its parts off that clock and seeks them itself from its own time, so only the group is stepped
 * by frames.
 */
#include "runtime/motion/Tween.h"

#include "runtime/motion/ObjectMotion.h"

namespace {
class NumberMotion : public Motion {
 public:
  NumberMotion(double from, double to, double length, Callback<double> set)
      : Motion(length), from_(from), to_(to), set_(std::move(set)) {}
  bool alive() const override { return set_.alive(); }
  bool concerns(const Object& object) const override { return set_.belongsTo(object); }

 protected:
  void show(double at) override { set_(std::lerp(from_, to_, share(at))); }

 private:
  double from_, to_;
  Callback<double> set_;
};

// Shows nothing and only lets time pass until `complete` is called, so it lives as long as the
// receiver of that call.
class Wait : public Motion {
 public:
  using Motion::Motion;
  bool alive() const override { return complete.alive(); }
  bool concerns(const Object& object) const override { return complete.belongsTo(object); }

 protected:
  void show(double) override {}
};

class Group : public Motion {
 public:
  struct Part {
    Ref<Motion> motion;
    double start;
  };
  Group(std::vector<Part> parts, double length) : Motion(length), parts_(std::move(parts)) {}
  bool alive() const override {
    // A group without parts counts as alive, so it still reaches its end and makes its last call.
    return parts_.empty() || std::ranges::any_of(parts_, [](const Part& part) { return part.motion->alive(); });
  }
  bool concerns(const Object& object) const override {
    return std::ranges::any_of(parts_, [&](const Part& part) { return part.motion->concerns(object); });
  }
  void reset() override {
    Motion::reset();
    shown_ = 0;
    for (const Part& part : parts_) part.motion->reset();
  }
  bool handOver(const Motion& heir, const DisplayObject& target, unsigned properties) override {
    // The answers of the parts are dropped: a part with nothing left to move goes on with its
    // time, and its calls still come.
    for (const Part& part : parts_) part.motion->handOver(heir, target, properties);
    return true;
  }

 protected:
  // Forwards each part takes up what the one before it left; backwards the last that moved is the first to return.
  void show(double at) override {
    // A part's call may stop or restart this group, which changes run(); the loop then leaves the
    // remaining parts alone.
    const int started = run();
    const bool back = at < std::exchange(shown_, at);
    for (size_t i = 0; i < parts_.size() && started == run(); ++i) {
      const Part& part = parts_[back ? parts_.size() - 1 - i : i];
      Motion& motion = *part.motion;
      // Forwards, a part is moved from its start until it is done; backwards, only if it has
      // begun. With two parts of 0.15 in sequence, a step to 0.2 brings the first to its end and
      // the second to 0.05.
      if (motion.alive() && (back ? motion.begun() : at >= part.start && !motion.done()))
        motion.seek(std::max(at - part.start, 0.0));
    }
  }

 private:
  std::vector<Part> parts_;
  double shown_ = 0;
};
}  // namespace

// `place` answers where a part begins and where the group then ends.
template <class Place>
Tween Tween::group(std::initializer_list<Tween> parts, Place place) {
  std::vector<Group::Part> placed;
  double end = 0;
  for (const Tween& part : parts) {
    if (!part.motion_) continue;
    part.motion_->stop();  // from now on the group moves it
    // The total is asked once, here, so a part's delay and repeats must be set before it is
    // grouped to count for the places of the others.
    const auto [start, newEnd] = place(end, part.motion_->total());
    placed.push_back({part.motion_, start});
    end = newEnd;
  }
  return Tween(make<Group>(std::move(placed), end));
}

// Starting only puts the motion on the clock's list, and its first seek comes with a later frame.
// Settings chained onto the new Tween are therefore in place in time.
Tween::Tween(Ref<Motion> motion) : motion_(std::move(motion)) { motion_->start(); }

Tween Tween::to(DisplayObject& object, Seconds time, const Goal& goal) {
  return Tween(make<ObjectMotion>(object, time.count, goal));
}

Tween Tween::from(DisplayObject& object, Seconds time, const Goal& start) {
  const Ref<ObjectMotion> motion = make<ObjectMotion>(object, time.count, start);
  // Must come before the Tween is made, so that the object already stands at the given values
  // while a delay runs.
  motion->turnRound();
  return Tween(motion);
}

Tween Tween::number(double from, double to, Seconds time, Callback<double> set) {
  return Tween(make<NumberMotion>(from, to, time.count, std::move(set)));
}

Tween after(Seconds time, Callback<> call) { return Tween(make<Wait>(time.count)).onComplete(std::move(call)); }

Tween Tween::sequence(std::initializer_list<Tween> parts) {
  // Each part begins where the one before ends: lengths 0.2 and 0.3 start at 0 and 0.2, and the
  // group lasts 0.5.
  return group(parts, [](double end, double length) { return std::pair{end, end + length}; });
}

Tween Tween::together(std::initializer_list<Tween> parts) {
  // All begin at 0, and the longest part sets the length.
  return group(parts, [](double end, double length) { return std::pair{0.0, std::max(end, length)}; });
}

void Tween::stopAll(const Object& object) { Motion::stopAll(object); }

// The setters from here to onComplete() need a Tween that holds a motion; stop(), restart() and
// complete() do nothing on an empty one.
Tween& Tween::ease(Easing easing) { return motion_->ease = easing, *this; }
Tween& Tween::delay(Seconds time) { return motion_->delay = time.count, *this; }
Tween& Tween::repeat(int more) { return motion_->repeat = more, *this; }
Tween& Tween::yoyo() { return motion_->yoyo = true, *this; }
Tween& Tween::onUpdate(Callback<> call) { return motion_->update = std::move(call), *this; }
Tween& Tween::onComplete(Callback<> call) { return motion_->complete = std::move(call), *this; }

Tween& Tween::stop() {
  if (motion_) motion_->stop();
  return *this;
}
Tween& Tween::restart() {
  if (motion_) motion_->start();
  return *this;
}
void Tween::complete() {
  if (motion_) motion_->finish();
}
