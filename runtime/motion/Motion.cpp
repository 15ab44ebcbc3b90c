#include "runtime/motion/Motion.h"

#include <limits>
#include <vector>

#include "runtime/Loop.h"

namespace {
constexpr double tolerance = 1e-6;  // sixty sixtieths make a second, whatever their sum says
constexpr double endless = std::numeric_limits<double>::infinity();
}  // namespace

// All that runs, in the order it was started.
struct Motion::Clockwork {
  std::vector<Ref<Motion>> motions;

  Clockwork() {
    Loop::frames().add([] { clockwork().step(); });
  }
  void step() {
    const size_t count = motions.size();  // what a call starts waits for the next frame
    for (size_t i = 0; i < count; ++i) {
      const Ref<Motion> motion = motions[i];
      if (!motion->alive()) motion->stop();
      if (motion->running_) Faults::guarded([&] { motion->seek(motion->age()); });
    }
    std::erase_if(motions, [](const Ref<Motion>& motion) { return !(motion->listed_ = motion->running_); });
  }
};

Motion::Clockwork& Motion::clockwork() {
  static auto* clockwork = new Clockwork;  // outlives every static that moves
  return *clockwork;
}

Motion::Motion(double length) : length(std::max(length, tolerance)) {}

void Motion::start() {
  reset();
  running_ = true;
  started_ = Clock::now();
  if (!std::exchange(listed_, true)) clockwork().motions.emplace_back(this);
}

void Motion::reset() {
  ++run_;
  pass_ = 0;
  begun_ = done_ = false;
}

void Motion::finish() {
  if (done_) return;
  ++run_;
  seek(endless);
}

double Motion::total() const { return repeat < 0 ? endless : delay + length * (repeat + 1); }

void Motion::seek(double time) {
  const bool ends = time >= total() - tolerance;
  if (time < delay - tolerance && !begun_) return;
  const int run = run_;
  const bool ended = std::exchange(done_, ends);  // from now on: a call made here may ask for the end itself
  if (!std::exchange(begun_, true)) begin();

  const double passed = std::max(time - delay, 0.0);
  const double pass = ends ? std::max(repeat, 0) : std::floor(passed / length);
  const double at = ends ? length : pass > 0 ? std::max(passed - pass * length, 0.0) : passed;
  if (pass > pass_) {  // the pass before is played out first: its parts may have calls to make
    showIn(std::exchange(pass_, pass), length);
    if (run == run_) showIn(pass, 0);
  }
  if (run == run_) showIn(pass, at);
  if (run == run_) update();
  if (run != run_ || ended || !ends) return;
  running_ = false;
  complete();
}

void Motion::showIn(double pass, double at) { show(yoyo && std::fmod(pass, 2) == 1 ? length - at : at); }

void Motion::takeOver(const DisplayObject& target, unsigned properties) {
  for (const auto& motion : clockwork().motions) {
    if (!motion->running_ || motion->age() >= motion->total() - tolerance) continue;  // one that ends in this frame may do so
    if (!motion->handOver(*this, target, properties)) motion->stop();
  }
}

void Motion::stopAll(const Object& object) {
  for (const auto& motion : clockwork().motions) {
    if (motion->concerns(object)) motion->stop();
  }
}
