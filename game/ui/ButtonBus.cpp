#include "game/ui/ButtonBus.h"

#include "game/core/App.h"
#include "runtime/Screen.h"

namespace {
constexpr float dragStep = 5;             // pixels between two reports
constexpr Milliseconds longestSwipe = 240;

SpriteButton* buttonOf(const Touch& touch) {
  for (DisplayObject* up = touch.target.get(); up; up = up->parent()) {
    if (auto* button = dynamic_cast<SpriteButton*>(up)) return button;
  }
  return nullptr;
}
}  // namespace

void ButtonBus::start() {
  static ButtonBus bus;
  if (Screen* screen = Screen::current()) screen->stage().touched().add({&bus, &ButtonBus::onTouch});
}

void ButtonBus::onTouch(Touch& touch) {
  SpriteButton* button = buttonOf(touch);
  switch (touch.phase) {
    case Touch::Moved: {
      const Point step = touch.at - touch.before;
      if (std::abs(step.y) > dragStep || std::abs(step.x) > dragStep) hasDrag_ = true;
      pressed_ = button;
      return;
    }
    case Touch::Hover: pressed_ = button; return;
    case Touch::Wheel: return;
    case Touch::Began:
      began_ = Clock::now();
      pressed_ = button;
      return;
    case Touch::Ended:
      if (touch.dragged) return forget();
      released_ = button;
      releasedAt_ = touch.at;
      if (hasDrag_ || !pressed_) {
        App::timer.doFrameOnce(1, {this, &ButtonBus::decideDrag});
      } else if (const Ref<SpriteButton> clicked = pressed_.lock()) {
        forget();
        clicked->click({.at = touch.at});
      }
  }
}

void ButtonBus::decideDrag() {
  const Ref<SpriteButton> released = released_.lock();
  const bool clicks = released && released_ == pressed_ && Clock::now() - began_ <= longestSwipe;
  const ButtonEvent event{.hasDrag = hasDrag_, .at = releasedAt_};
  forget();
  if (clicks && released->onStage()) released->click(event);
}
