#include "game/window/Request.h"

#include "game/core/GameEvent.h"

bool AwaitedAnswer::begin(BitmapButton* button, std::string_view overlay) {
  if (waiting_) return false;
  waiting_ = true;
  button_ = button;
  if (button) button->setWaiting(true);
  covers_ = !overlay.empty();
  if (covers_) LoadingWindow::open(overlay);
  App::gameBus.registerMsg(GameEvent::CONNECTION_LOST, {this, &AwaitedAnswer::freeScreen});
  App::timer.doOnce(Milliseconds(patience), {this, &AwaitedAnswer::gaveUp});
  return true;
}

void AwaitedAnswer::end() {
  if (!std::exchange(waiting_, false)) return;
  App::timer.clearTimer({this, &AwaitedAnswer::gaveUp});
  if (const Ref<BitmapButton> button = button_.lock()) button->setWaiting(false);
  if (covers_) LoadingWindow::close();
}

void AwaitedAnswer::gaveUp() {
  Message::show(excuse());
  freeScreen();
}

void AwaitedAnswer::freeScreen() {
  if (!waiting_) return;
  end();
  lost();
}
