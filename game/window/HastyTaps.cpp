#include "game/window/HastyTaps.h"

#include <cmath>

#include "game/ui/ButtonAround.h"
#include "game/ui/ButtonBus.h"
#include "runtime/display/Stage.h"

namespace {
constexpr Milliseconds haste = 350;
constexpr float sameSpot = 24;

struct Taps {
  Point at;
  Milliseconds time = 0;
  WeakRef<DisplayObject> meant;
  std::optional<int> swallowed;  // a finger; the mouse has a number, too
};
Taps taps;

// The button or row, whichever of its pictures lies under the finger.
DisplayObject* meantBy(DisplayObject* touched) {
  SpriteButton* button = buttonAround(touched);
  return button ? button : touched;
}

bool isHasty(const Touch& touch) {
  if (touch.time - taps.time >= haste || std::hypot(touch.at.x - taps.at.x, touch.at.y - taps.at.y) > sameSpot) return false;
  DisplayObject* target = touch.target.get();
  return meantBy(target) != taps.meant.get() || ButtonBus::hasChanged(target, touch.time - haste);
}

void hear(Touch& touch) {
  if (touch.phase == Touch::Began) {
    if (isHasty(touch)) taps.swallowed = touch.finger;
    else taps.meant = meantBy(touch.target.get()), taps.swallowed.reset();
  }
  if (touch.phase == Touch::Ended) taps.at = touch.at, taps.time = touch.time;
  if (touch.finger == taps.swallowed) touch.stop();
}
}  // namespace

void HastyTaps::swallow(Stage& stage) { stage.touches().add(&hear); }
