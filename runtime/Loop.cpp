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
  bool running = false, active = true;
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
void Loop::quit() { state().running = false; }
bool Loop::running() { return state().running; }

void Loop::setActive(bool active) {
  if (std::exchange(state().active, active) != active) state().activity(active);
}

void Loop::turn() {
  State& s = state();
  Screen* screen = Screen::current();
  if (screen) screen->takeEvents();
  s.arrivals();
  for (const auto& step : std::exchange(s.later, {})) step();

  const Milliseconds now = Clock::now();
  const Seconds passed(now - std::exchange(s.last, now));
  s.frames(passed);
  s.owed = std::min(s.owed + passed.count, mostSteps * stepLength);
  for (; s.owed >= stepLength - 1e-9; s.owed -= stepLength) s.steps();

  if (screen && s.active) screen->draw();
}

void Loop::run() {
  State& s = state();
  s.running = true;
  while (s.running) {
    const Milliseconds start = Clock::now();
    turn();
    const double pause = s.active ? 1000 * stepLength : 100;
    const int left = static_cast<int>(pause - (Clock::now() - start).count);
    if (left > 0 && s.running) SDL_WaitEventTimeout(nullptr, left);
  }
}

void Loop::pass(Seconds time) {
  for (double left = time.count; left > 1e-9; left -= stepLength) {
    Clock::pass(Milliseconds(Seconds(std::min(left, stepLength))));
    turn();
  }
}
