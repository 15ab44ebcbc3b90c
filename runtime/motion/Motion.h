#pragma once
#include "runtime/core/Callback.h"
#include "runtime/core/Time.h"
#include "runtime/motion/Ease.h"

class DisplayObject;

// What runs behind a Tween: its time, its passes and its calls. What is shown at a time, the kinds of motion say.
class Motion : public Object {
 public:
  explicit Motion(double length);

  const double length;  // of one pass, in seconds
  double delay = 0;
  int repeat = 0;  // further passes; below 0: without end
  bool yoyo = false;
  Easing ease = Ease::outQuad;
  Callback<> update, complete;

  void start();  // from the beginning, on the animation clock
  void stop() { running_ = false, ++run_; }
  void finish();
  bool running() const { return running_; }
  double total() const;  // all passes and the delay

  void seek(double time);  // to how things stand this long after the start
  virtual void reset();    // the next seek begins anew
  bool begun() const { return begun_; }
  bool done() const { return done_; }

  virtual bool alive() const = 0;  // false once all that it moves or calls is gone
  virtual bool concerns(const Object& object) const = 0;
  // Another motion moves these properties from now on. False: nothing is left for this one.
  virtual bool handOver(const Motion& /*heir*/, const DisplayObject& /*target*/, unsigned /*properties*/) { return true; }

  static void stopAll(const Object& object);

 protected:
  virtual void begin() {}            // how things stand now is where it starts from
  virtual void show(double at) = 0;  // `at` seconds into a pass
  double share(double at) const { return at <= 0 ? 0 : at >= length ? 1 : ease(at / length); }  // of the way
  void takeOver(const DisplayObject& target, unsigned properties);  // from whatever moves them until now
  int run() const { return run_; }                                  // changes when a call stops, ends or restarts this motion

 private:
  void showIn(double pass, double at);
  double age() const { return Seconds(Clock::now() - started_).count; }
  struct Clockwork;
  static Clockwork& clockwork();

  Milliseconds started_;
  double pass_ = 0;
  int run_ = 0;
  bool running_ = false, listed_ = false, begun_ = false, done_ = false;
};
