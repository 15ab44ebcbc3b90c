#include "game/core/TimerManager.h"

#include <algorithm>

#include "runtime/Loop.h"

namespace {
// After an hour's sleep a timer of 1 ms is 3.6 million calls behind: it makes them up over the next passes, not in one.
constexpr int mostCallsAPass = 5000;

int64_t wholeMilliseconds() { return static_cast<int64_t>(Clock::now().count); }
}  // namespace

void TimerManager::start() { Loop::frames().add({this, &TimerManager::advanceTime}); }
void TimerManager::stop() { Loop::frames().remove({this, &TimerManager::advanceTime}); }

int TimerManager::arm(double delay, Callback<Seconds> method, bool cover, bool repeat, bool byFrame) {
  if (cover) drop(method);
  const auto whole = static_cast<int64_t>(delay);
  if (whole < 1) {
    method({});
    return calledAtOnce;
  }
  timers_.push_back({std::move(method), whole, whole + (byFrame ? frame_ : wholeMilliseconds()), nextKey_, repeat, byFrame, cover});
  return nextKey_++;
}

void TimerManager::drop(const Callback<Seconds>& method) {
  for (Timer& timer : timers_) {
    if (timer.live && timer.cover && timer.method == method) timer.live = false;
  }
}

void TimerManager::clearTimer(int key) {
  for (Timer& timer : timers_) {
    if (timer.key == key) timer.live = false;
  }
}

void TimerManager::clearAllTimer() {
  for (Timer& timer : timers_) timer.live = false;
}

int TimerManager::count() const {
  return static_cast<int>(std::ranges::count_if(timers_, [](const Timer& timer) { return timer.live && timer.method; }));
}

void TimerManager::advanceTime(Seconds time) {
  if (passing_) return;
  struct Pass {
    TimerManager& manager;
    explicit Pass(TimerManager& manager) : manager(manager) { manager.passing_ = true; }
    ~Pass() {
      manager.passing_ = false;
      std::erase_if(manager.timers_, [](const Timer& timer) { return !timer.live || !timer.method; });
    }
  } pass{*this};
  ++frame_;
  const int64_t clock = wholeMilliseconds();
  const size_t count = timers_.size();  // those armed meanwhile wait for the next pass
  for (size_t i = 0; i < count; ++i) run(i, timers_[i].byFrame ? frame_ : clock, time);
}

// By index: a callback may arm others and move the list.
void TimerManager::run(size_t index, int64_t now, Seconds time) {
  for (int calls = 0; calls < mostCallsAPass; ++calls) {
    Timer& timer = timers_[index];
    if (!timer.live || now < timer.due) return;
    timer.due += timer.delay;
    if (!timer.repeat) timer.live = false;
    const Callback<Seconds> method = timer.method;
    method(time);
  }
}
