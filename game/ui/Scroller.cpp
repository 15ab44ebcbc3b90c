#include "game/ui/Scroller.h"

#include <algorithm>
#include <cmath>

#include "runtime/motion/Ease.h"

namespace {
constexpr float give = 0.4f;       // of the finger's way, beyond the ends
constexpr float farthest = 100;    // beyond them
constexpr float memory = 0.03f;    // seconds: how soon a finger that rests forgets its swing
constexpr float glideTime = 0.6f;  // seconds until about a third of the speed is left
constexpr float brake = 100;       // units a second that it loses besides in that time: it rests soon and doesn't creep
constexpr float spring = 16;       // per second
constexpr float slowest = 20;      // units a second
}  // namespace

float Scroller::inside(float position) const { return std::clamp(std::round(position), 0.f, limit_); }

void Scroller::setLimit(float limit) {
  limit_ = std::max(0.f, std::floor(limit));
  if (state_ == State::Still) position_ = inside(position_);
}

void Scroller::hold() {
  state_ = State::Held;
  speed_ = 0;
  sampled_ = position_;
}

void Scroller::follow(float way) {
  // Beyond an end it counts as if the finger had gone farther: so it comes back the way it went.
  const float end = std::clamp(position_, 0.f, limit_);
  const float finger = end + (position_ - end) / give + way, within = std::clamp(finger, 0.f, limit_);
  position_ = within + std::clamp((finger - within) * give, -farthest, farthest);
}

void Scroller::release() { state_ = State::Free; }

void Scroller::jumpTo(float position) {
  position_ = inside(position);
  if (state_ != State::Held) state_ = State::Still;
}

void Scroller::moveTo(float position, Seconds time) {
  if (state_ == State::Held) return;
  if (time.count <= 0) return jumpTo(position);
  state_ = State::Led;
  from_ = position_;
  to_ = position;
  led_ = 0;
  leadTime_ = static_cast<float>(time.count);
}

void Scroller::step(Seconds passed) {
  const float time = static_cast<float>(passed.count);
  if (time <= 0) return;
  switch (state_) {
    case State::Still: return;
    case State::Led: return lead(time);
    case State::Held:
      speed_ += ((position_ - sampled_) / time - speed_) * (1 - std::exp(-time / memory));
      sampled_ = position_;
      return;
    case State::Free:
      const float end = std::clamp(position_, 0.f, limit_);
      return end == position_ ? glide(time) : springBack(end, time);
  }
}

void Scroller::lead(float time) {
  led_ += time;
  if (led_ >= leadTime_) return state_ = State::Still, jumpTo(to_);
  position_ = from_ + (inside(to_) - from_) * static_cast<float>(Ease::outQuad(led_ / leadTime_));
}

// Exact for any length of a frame.
void Scroller::glide(float time) {
  const float way = speed_ < 0 ? -1 : 1, speed = std::abs(speed_) + brake;
  const float rest = glideTime * std::log(speed / brake), moved = std::min(time, rest), left = std::exp(-moved / glideTime);
  position_ += way * (speed * glideTime * (1 - left) - brake * moved);
  speed_ = way * (speed * left - brake);
  if (time >= rest && position_ >= 0 && position_ <= limit_) jumpTo(position_);
}

// A spring that doesn't swing, exact too.
void Scroller::springBack(float end, float time) {
  const float away = position_ - end, push = speed_ + spring * away, left = std::exp(-spring * time);
  position_ = end + (away + push * time) * left;
  speed_ = (speed_ - spring * push * time) * left;
  if (std::abs(position_ - end) < 0.5f && std::abs(speed_) < slowest) jumpTo(end);
}
