#include "game/window/HastyTaps.h"

#include <cmath>

#include "game/window/BaseWindow.h"
#include "runtime/display/Stage.h"

namespace {
constexpr Milliseconds haste = 350;
constexpr float sameSpot = 24;

struct Taps {
  Point at;
  Milliseconds time = 0;
  WeakRef<DisplayObject> target;
  std::optional<int> swallowed;  // a finger; the mouse has a number, too
};
Taps taps;

bool openedSince(DisplayObject* target, Milliseconds time) {
  for (; target; target = target->parent()) {
    if (const auto* window = dynamic_cast<BaseWindow*>(target)) return window->openedAt() >= time;
  }
  return false;
}

bool hasJustAsked(DisplayObject* target) {
  for (; target; target = target->parent()) {
    if (const auto* button = dynamic_cast<BitmapButton*>(target)) return Clock::now() - button->askedAt() < haste;
  }
  return false;
}

bool isHasty(const Touch& touch) {
  if (Clock::now() - taps.time >= haste || std::hypot(touch.at.x - taps.at.x, touch.at.y - taps.at.y) > sameSpot) return false;
  DisplayObject* target = touch.target.get();
  return target != taps.target.get() || openedSince(target, taps.time) || hasJustAsked(target);
}

void hear(Touch& touch) {
  if (touch.phase == Touch::Began) {
    if (isHasty(touch))
      taps.swallowed = touch.finger;
    else
      taps.target = touch.target, taps.swallowed.reset();
  }
  if (touch.phase == Touch::Ended) taps.at = touch.at, taps.time = Clock::now();
  if (touch.finger == taps.swallowed) touch.stop();
}
}  // namespace

void HastyTaps::swallow(Stage& stage) { stage.touches().add(&hear); }
