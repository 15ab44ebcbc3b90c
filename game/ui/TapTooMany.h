#pragma once
#include "runtime/core/Time.h"

// After an answer an impatient finger still taps, where something else lies by now: what has just come there isn't meant.
class TapTooMany {
 public:
  void changed(Milliseconds rest = 500) { until_ = Clock::now() + rest; }
  explicit operator bool() const { return Clock::now() < until_; }

 private:
  Milliseconds until_ = 0;
};
