/*
 * Listens to the stage twice, before a touch is handed out and after it, and decides at the lift
 * whether it was a click. The first listener forgets the button before, the second remembers the
 * new one with its time and watches for movement. A plain tap clicks at once, a quick swipe one
 * frame later.
 */
#include "game/ui/ButtonBus.h"

#include "game/core/App.h"
#include "game/ui/ButtonAround.h"
#include "runtime/Screen.h"

namespace {
constexpr float dragStep = 5;  // pixels between two reports
constexpr Milliseconds longestSwipe = 240;
}  // namespace

void ButtonBus::start() {
  static ButtonBus bus;
  Screen* screen = Screen::current();
  if (!screen) return;
  screen->stage().touches().add({&bus, &ButtonBus::beforeTouch});
  screen->stage().touched().add({&bus, &ButtonBus::onTouch});
}

// A touch may be stopped before the bus hears of it, and the button before is pressed no longer.
void ButtonBus::beforeTouch(Touch& touch) {
  if (touch.phase == Touch::Began) pressed_ = {};
}

void ButtonBus::onTouch(Touch& touch) {
  if (touch.phase == Touch::Began) {
    pressed_ = buttonAround(touch.target.get());
    began_ = touch.time;
    hasDrag_ = false;
  }
  if (touch.phase == Touch::Moved) {
    const Point step = touch.at - touch.before;
    // Measured between two reports, not from the start: steps of 4 and 4 make no drag, a single
    // step of 6 does, for the rest of the touch.
    hasDrag_ |= std::abs(step.y) > dragStep || std::abs(step.x) > dragStep;
  }
  if (touch.phase == Touch::Ended) lift(touch);
}

bool ButtonBus::hasChanged(const DisplayObject* object, Milliseconds since) {
  while (object && object->meantSince() <= since) object = object->parent();
  // Null means that the walk went past the topmost parent and found nothing newer. A time equal to
  // since counts as unchanged.
  return object;
}

void ButtonBus::lift(const Touch& touch) {
  const Ref<SpriteButton> button(buttonAround(touch.target.get()));
  if (!button || button.get() != pressed_.get()) return;
  pressed_ = {};
  if (touch.dragged || !touch.endsOn(*button) || hasChanged(button.get(), began_)) return;
  if (!hasDrag_) return button->click({.at = touch.at});
  if (touch.time - began_ > longestSwipe) return;
  // Held weakly, as the button may be gone or off the stage by the next frame.
  swiped_ = button, swipedAt_ = touch.at;
  App::timer.doFrameOnce(1, {this, &ButtonBus::clickSwiped});
}

void ButtonBus::clickSwiped() {
  const Ref<SpriteButton> button = swiped_.lock();
  if (button && button->onStage()) button->click({.hasDrag = true, .at = swipedAt_});
}
