#include "runtime/core/Time.h"

#include <cmath>
#include <ctime>

namespace {
bool isHeld = false;
double passed = 0;

// The steady clock would stand still while the device sleeps, and the server's time that is counted by it with it.
double sinceBoot() {
  timespec now;
  clock_gettime(CLOCK_BOOTTIME, &now);
  return static_cast<double>(now.tv_sec) * 1e3 + static_cast<double>(now.tv_nsec) / 1e6;
}

double real() {
  static const double start = sinceBoot();  // other statics ask for the time before main() does
  return sinceBoot() - start;
}
}  // namespace

Milliseconds Clock::now() { return isHeld ? passed : real(); }

void Clock::hold() {
  if (!isHeld) passed = std::floor(real());  // whole, so that sums of whole times are exact
  isHeld = true;
}

void Clock::pass(Milliseconds time) { passed += time.count; }
bool Clock::held() { return isHeld; }
