#pragma once
#include "runtime/core/Time.h"

// Since a request was sent: until its answer, or until there will hardly be one.
class AwaitedReply {
 public:
  static constexpr Seconds patience = 10;
  void begin() { until_ = Clock::now() + Milliseconds(patience); }
  void end() { until_ = 0; }
  explicit operator bool() const { return Clock::now() < until_; }

 private:
  Milliseconds until_ = 0;
};
