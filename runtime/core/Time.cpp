#include "runtime/core/Time.h"

#include <chrono>
#include <cmath>

namespace {
bool isHeld = false;
double passed = 0;

double real() {
  static const auto start = std::chrono::steady_clock::now();  // other statics ask for the time before main() does
  return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}
}  // namespace

Milliseconds Clock::now() { return isHeld ? passed : real(); }

void Clock::hold() {
  if (!isHeld) passed = std::floor(real());  // whole, so that sums of whole times are exact
  isHeld = true;
}

void Clock::pass(Milliseconds time) { passed += time.count; }
bool Clock::held() { return isHeld; }
