#pragma once
#include "runtime/core/Time.h"

// How a thing moves along a line under a finger and after it: it follows, glides on when it is let go, and springs back from
// beyond its ends. At rest it stands at a whole number from 0 to the limit.
class Scroller {
 public:
  float position() const { return position_; }
  float limit() const { return limit_; }
  float speed() const { return speed_; }  // units a second
  float goal() const { return state_ == State::Led ? inside(to_) : position_; }
  bool moving() const { return state_ != State::Still; }
  void setLimit(float limit);

  void hold();  // a finger stops it
  void follow(float way);
  void release();
  void jumpTo(float position);
  void moveTo(float position, Seconds time);
  void step(Seconds time);

 private:
  enum class State { Still, Held, Free, Led };
  float inside(float position) const;
  void glide(float time);
  void springBack(float end, float time);
  void lead(float time);

  State state_ = State::Still;
  float position_ = 0, limit_ = 0, speed_ = 0;
  float sampled_ = 0;                                 // where it was a frame ago, under the finger
  float from_ = 0, to_ = 0, led_ = 0, leadTime_ = 0;  // the way that a program asked for
};
