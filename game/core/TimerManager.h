#pragma once
#include <memory>
#include <vector>

#include "runtime/core/Callback.h"
#include "runtime/core/Time.h"

// Callbacks after or every so many milliseconds or frames. Arming a method again replaces its earlier timer, unless `cover` is
// off: then only the returned key cancels it, as with a closure. A callback may take the seconds since the last frame.
class TimerManager : public Object {
 public:
  using Method = MethodCallback<Seconds>;
  TimerManager() = default;
  TimerManager(const TimerManager&) = delete;
  ~TimerManager() override { clearAllTimer(); }

  static constexpr int calledAtOnce = -1;  // returned for a delay below 1

  int doOnce(Milliseconds delay, Callback<Seconds> method, bool cover = true) {
    return arm(delay.count, std::move(method), cover, false, false);
  }
  int doLoop(Milliseconds delay, Method method, bool cover = true) {
    return arm(delay.count, std::move(method), cover, true, false);
  }
  int doFrameOnce(int frames, Callback<Seconds> method, bool cover = true) {
    return arm(frames, std::move(method), cover, false, true);
  }
  int doFrameLoop(int frames, Method method, bool cover = true) { return arm(frames, std::move(method), cover, true, true); }
  void clearTimer(const Method& method) { drop(method); }
  void clearTimer(int key);
  void clearAllTimer();
  int count() const;

  void start();  // on the animation clock; until then its timers wait
  void stop();
  void advanceTime(Seconds time);

 private:
  struct Timer {
    Callback<Seconds> method;
    int64_t delay, due;
    int key;
    bool repeat, byFrame, cover, live = true;
  };
  int arm(double delay, Callback<Seconds> method, bool cover, bool repeat, bool byFrame);
  void drop(const Callback<Seconds>& method);

  // A callback may remove the manager with its owner: the pass it is in ends on what is held here.
  struct State {
    std::vector<Timer> timers;  // in the order they were armed
    int64_t frame = 0;
    bool passing = false;
    void run(size_t index, int64_t now, Seconds time);
  };
  const std::shared_ptr<State> state_ = std::make_shared<State>();
  int nextKey_ = 0;
};
