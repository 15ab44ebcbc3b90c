/*
 * Keeps all timers in one list and, once a frame, calls those that are due, measured in
 * milliseconds or in passes. Cancelling only marks a timer dead; the list shrinks at the end of a
 * pass, so indexes hold while callbacks arm and cancel others.
 */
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
  // Comes before the delay is looked at: a call made at once also replaces the earlier timer.
  if (cover) drop(method);
  // Fractions are cut off, so 0.9 counts as 0; even a loop is then called just once and not
  // stored.
  const auto whole = static_cast<int64_t>(delay);
  if (whole < 1) {
    method({});
    return calledAtOnce;
  }
  const int64_t due = whole + (byFrame ? state_->frame : wholeMilliseconds());
  state_->timers.push_back({std::move(method), whole, due, nextKey_, repeat, byFrame, cover});
  return nextKey_++;
}

void TimerManager::drop(const Callback<Seconds>& method) {
  for (Timer& timer : state_->timers) {
    if (timer.live && timer.cover && timer.method == method) timer.live = false;
  }
}

void TimerManager::clearTimer(int key) {
  for (Timer& timer : state_->timers) {
    if (timer.key == key) timer.live = false;
  }
}

void TimerManager::clearAllTimer() {
  for (Timer& timer : state_->timers) timer.live = false;
}

int TimerManager::count() const {
  const auto waits = [](const Timer& timer) { return timer.live && timer.method; };
  return static_cast<int>(std::ranges::count_if(state_->timers, waits));
}

void TimerManager::advanceTime(Seconds time) {
  const std::shared_ptr<State> state = state_;
  // A callback that advances the manager itself gets no second pass inside the first.
  if (std::exchange(state->passing, true)) return;
  ++state->frame;
  const int64_t clock = wholeMilliseconds();
  const size_t count = state->timers.size();  // those armed meanwhile wait for the next pass
  for (size_t i = 0; i < count; ++i)
    Faults::guarded([&] { state->run(i, state->timers[i].byFrame ? state->frame : clock, time); });
  std::erase_if(state->timers, [](const Timer& timer) { return !timer.live || !timer.method; });
  state->passing = false;
}

// By index: a callback may arm others and move the list.
void TimerManager::State::run(size_t index, int64_t now, Seconds time) {
  for (int calls = 0; calls < mostCallsAPass; ++calls) {
    Timer& timer = timers[index];
    if (!timer.live || now < timer.due) return;
    // Counted from when it was due, not from now, so loops don't drift: due at 1000 every 100, a
    // pass at 1250 makes three calls and leaves 1300.
    timer.due += timer.delay;
    if (!timer.repeat) timer.live = false;
    // A copy, since arming another timer may move the list away under the running call.
    const Callback<Seconds> method = timer.method;
    method(time);
  }
}
