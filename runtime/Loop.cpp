/*
 * Runs the program's one loop. A turn takes the window's events, then calls arrivals, deferred
 * steps, frame listeners and as many fixed steps as time has built up, and draws last, so the
 * picture shows what all of them changed. run() paces the turns by real time, pass() by moving a
 * held clock.
 */
#include "runtime/Loop.h"

#include <SDL.h>

#include "runtime/Screen.h"

namespace {
constexpr double stepLength = 1 / 60.0;
constexpr int mostSteps = 30;  // after a long stall, motions counted in frames go on from here instead of racing

struct State {
  Listeners<> arrivals, steps;
  Listeners<Seconds> frames;
  Listeners<bool> activity;
  std::vector<Callback<>> later;
  Milliseconds last = Clock::now();
  double owed = 0;
  bool ended = false, active = true;
};
State& state() {
  static auto* state = new State;  // outlives every static that listens
  return *state;
}
}  // namespace

Listeners<>& Loop::arrivals() { return state().arrivals; }
Listeners<Seconds>& Loop::frames() { return state().frames; }
Listeners<>& Loop::steps() { return state().steps; }
Listeners<bool>& Loop::activity() { return state().activity; }
void Loop::later(Callback<> step) { state().later.push_back(std::move(step)); }
bool Loop::active() { return state().active; }
void Loop::quit() { state().ended = true; }
bool Loop::ended() { return state().ended; }

void Loop::setActive(bool active) {
  if (std::exchange(state().active, active) != active) state().activity.guarded(active);
}

// Whoever fails in a turn has lost his own, and nobody else's.
void Loop::turn() {
  State& s = state();
  Screen* screen = Screen::current();
  if (screen) screen->takeEvents();
  s.arrivals.guarded();
  // The list is emptied first, so a step that asks for another gets it in the next turn.
  for (const auto& step : std::exchange(s.later, {})) Faults::guarded(step);

  const Milliseconds now = Clock::now();
  const Seconds passed(now - std::exchange(s.last, now));
  s.frames.guarded(passed);
  // Only steps are capped, at half a second owed; frames were told the whole time.
  s.owed = std::min(s.owed + passed.count, mostSteps * stepLength);
  // 50 ms owe three steps; the tiny allowance keeps rounding from putting off the last.
  for (; s.owed >= stepLength - 1e-9; s.owed -= stepLength) s.steps.guarded();

  if (screen && s.active) Faults::guarded([screen] { screen->draw(); });
}

void Loop::run() {
  State& s = state();
  while (!s.ended) {
    const Milliseconds start = Clock::now();
    turn();
    const double pause = s.active ? 1000 * stepLength : 100;
    const int left = static_cast<int>(pause - (Clock::now() - start).count);
    // An event ends the wait early but stays queued for takeEvents().
    if (left > 0 && !s.ended) SDL_WaitEventTimeout(nullptr, left);
  }
}

void Loop::pass(Seconds time) {
  // 0.02 s makes two turns, the second with the 3.3 ms left over.
  for (double left = time.count; left > 1e-9; left -= stepLength) {
    Clock::pass(Milliseconds(Seconds(std::min(left, stepLength))));
    turn();
  }
}
