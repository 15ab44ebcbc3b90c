// What the spine costs: a message on the bus, and timers that wait.
#include "bench/Measure.h"
#include "game/core/App.h"

namespace {
struct Listener : Object {
  int heard = 0;
  void hear() { ++heard; }
};
constexpr Msg<> news{"news"};
}  // namespace

int main() {
  Clock::hold();
  std::vector<Ref<Listener>> listeners;
  for (int i = 0; i < 500; ++i) listeners.push_back(make<Listener>());
  for (int i = 0; i < 10; ++i) App::gameBus.registerMsg(news, {listeners[i].get(), &Listener::hear});
  constexpr int posts = 1000;
  const double posting = Measure::best([] {
    for (int i = 0; i < posts; ++i) App::gameBus.sendMsg(news);
  });
  // One step is 1000 posts timed in milliseconds, so 0.5 ms a step comes out as 0.5 us a message.
  bool good = Measure::atMost("a bus message to 10 listeners, us", posting * 1000 / posts, 1);

  // The interval is far beyond the 160 that ten rounds of 1000 steps of 0.016 advance, so the
  // timers only wait.
  for (const auto& listener : listeners) App::timer.doLoop(1e9, {listener.get(), &Listener::hear});
  const double passing = Measure::best([] { App::timer.advanceTime(0.016); }, 1000);
  good &= Measure::atMost("a frame with 500 timers, us", passing * 1000, 20);
  return good ? 0 : 1;
}
