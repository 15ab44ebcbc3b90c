#pragma once
#include <compare>
#include <cstdint>

// Three clocks that must not be mixed up: screen motions count in seconds, timers in milliseconds, the server in whole
// seconds since 1970. A plain number becomes what the parameter asks for; one of them never becomes another by itself.
struct Milliseconds {
  double count = 0;
  constexpr Milliseconds(double count = 0) : count(count) {}
  friend constexpr auto operator<=>(Milliseconds, Milliseconds) = default;
  friend constexpr Milliseconds operator+(Milliseconds a, Milliseconds b) { return a.count + b.count; }
  friend constexpr Milliseconds operator-(Milliseconds a, Milliseconds b) { return a.count - b.count; }
};

struct Seconds {
  double count = 0;
  constexpr Seconds(double count = 0) : count(count) {}
  constexpr explicit Seconds(Milliseconds time) : count(time.count / 1000) {}
  constexpr explicit operator Milliseconds() const { return count * 1000; }
  friend constexpr auto operator<=>(Seconds, Seconds) = default;
  friend constexpr Seconds operator+(Seconds a, Seconds b) { return a.count + b.count; }
  friend constexpr Seconds operator-(Seconds a, Seconds b) { return a.count - b.count; }
};

// Differences are signed, so that a time that has passed is below zero and not four billion seconds away.
struct ServerTime {
  uint32_t seconds = 0;
  friend constexpr auto operator<=>(ServerTime, ServerTime) = default;
  friend constexpr int64_t operator-(ServerTime a, ServerTime b) { return int64_t{a.seconds} - int64_t{b.seconds}; }
};

// The one clock of the process: milliseconds since it started. Tests and the pilot move it by hand.
namespace Clock {
Milliseconds now();
void hold();                   // from now on it stands still but for pass()
void pass(Milliseconds time);  // only while held
bool held();
}  // namespace Clock
